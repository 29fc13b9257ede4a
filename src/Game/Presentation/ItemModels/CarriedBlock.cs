namespace Quorvanel;

/// <summary>
/// A block that moves about, in a hand or as a disguise. It has materials of its own, which take the light of its place
/// as those of figures do: tinting the materials of the blocks would tint the whole world.
/// </summary>
public static class CarriedBlock
{
    /// <summary>Lets a renderer show a block in its cell, whose corner is the origin. False if nothing of it can be seen.</summary>
    public static bool Fill(VERenderer renderer, Block block)
    {
        var builder = MeshBuilder.instance;
        builder.Clear();
        block.builder.Build(builder);
        builder.ValidateThirdPartyModels();
        var modelCorners = builder.third_party_models.Sum(model => model.Data!.Vertices.Length);
        builder.AddColors(Color32.White, builder.vertices.count + modelCorners);
        if (builder.ToMesh() is not { } mesh)
            return false;
        renderer.mesh = mesh;
        renderer.sharedMaterials = Array.ConvertAll(builder.GetMaterials(BlocksManager.materials), Lit);
        return true;
    }

    private static Material Lit(Material ofWorld) =>
        new(ofWorld.Queue >= Queue.Transparent ? Shaders.LitSeeThrough : Shaders.LitCutOut) { Texture = ofWorld.Texture };
}
