/*
 * Decodes each shipped model file and checks that its arrays fit together.
 */
namespace Quorvanel.Game.Tests;

public class ShippedModelTests
{
    [Theory]
    [InlineData("ThirdPartyModels")]
    [InlineData("JsonBlocks")]
    public void EveryModelReadsAndHasItsTextures(string folder)
    {
        var files = Directory.GetFiles(Path.Combine(Folders.Assets, folder), "model", SearchOption.AllDirectories);

        Assert.NotEmpty(files);
        Assert.All(files, file =>
        {
            var model = VoxelEngine.Records.Decode<VEThirdPartyModel>(File.ReadAllBytes(file));
            // Two levels up from the model file is the pack, which also holds the textures folder.
            var pack = Path.GetDirectoryName(Path.GetDirectoryName(file))!;

            // An index past the vertices would fail only when drawn; normals and uvs must match
            // the vertices one to one.
            Assert.All(model.Indices.SelectMany(corners => corners), corner =>
                Assert.InRange(corner, 0, model.Vertices.Length - 1));
            Assert.Equal((model.Vertices.Length, model.Vertices.Length), (model.Normals.Length, model.Uvs.Length));
            if (folder == "ThirdPartyModels")
                Assert.All(model.Textures, texture => Assert.True(File.Exists(Path.Combine(pack, "textures", texture + ".png"))));
        });
    }
}
