/*
 * Draws small worlds and looks for pixels of a colour that should not be there. Draw loads the
 * atlas, puts one renderer into the scene for each built chunk and adds a camera; the tests then
 * examine the image.
 */
using System.Numerics;
using Quorvanel.Engine.Tests;

namespace Quorvanel.Game.Tests;

/// <summary>Tests that compare the drawn pixels of a world.</summary>
[Collection(GameScene.Name)]
public class DrawnWorldTests
{
    [DrawnFact]
    public void DistantGroundShowsNothingButItsOwnTile()
    {
        var map = new Map();
        Map.ExecuteForBlocks(new(0, 20, 0), new(79, 20, 79), (x, y, z) => map.SetBlock(x, y, z, new DataBlock(2)));

        var image = Draw(map, new Vector3(78, 24, 2), new Vector3(3, -45, 0));

        // Pixel rows run from the bottom up, so the first half of the array is the lower half of
        // the image, where the ground is.
        var lowerHalf = image.Pixels[..(DrawnScene.Width * DrawnScene.Height / 2)].ToArray();
        // The ground is green; a pixel at least as red as green would come from a neighbouring
        // tile of the atlas.
        Assert.DoesNotContain(lowerHalf, pixel => pixel.G <= pixel.R);
    }

    [DrawnFact]
    public void WaterDoesNotFlickerOnWhatStandsInIt()
    {
        var map = new Map();
        Map.ExecuteForBlocks(new(0, 20, 0), new(15, 23, 15), (x, y, z) => map.SetBlock(x, y, z, TestBlocks.Water));
        // A wall at z 8 replaces one layer of the water. The eye at z 7.3 is in the water close
        // before it, so strongly blue pixels would be water drawn over the wall.
        Map.ExecuteForBlocks(new(0, 20, 8), new(15, 23, 8), (x, y, z) => map.SetBlock(x, y, z, new DataBlock(33, 0x10)));

        var image = Draw(map, new Vector3(8, 21.5f, 7.3f), new Vector3(0, 20, 0));

        Assert.DoesNotContain(image.Pixels.ToArray(), pixel => pixel.B > pixel.R + 60);
    }

    private static Texture Draw(Map map, Vector3 eye, Vector3 angles) => DrawnScene.Draw(() =>
    {
        AtlasesManager.LoadCurrentAtlas(null);
        Rendering.Ambient = Color.White;
        foreach (var (chunk, mesh, materials) in ColumnBuilder.Build(map, map.chunks.OfType<Chunk>()))
        {
            var renderer = new GameObject("Chunk").AddComponent<MeshRenderer>();
            (renderer.Mesh, renderer.Materials) = (mesh, materials);
            // Mesh vertices are relative to their chunk, so the renderer has to carry the offset.
            renderer.Transform.Position = WorldPosition.ToWorldPosition(chunk.position);
        }
        var camera = new GameObject("Camera").AddComponent<Camera>();
        camera.Transform.Position = eye;
        camera.Transform.LocalEuler = angles;
    });
}
