namespace Quorvanel;

/// <summary>Lets a renderer show one block in its cell, whose corner is the origin. False if there is nothing to see.</summary>
public static class BlockModel
{
    private static readonly Color32 _daylight = new(255, 0, 0);

    /// <summary>With the materials of the world, as it looks under the open sky.</summary>
    public static bool FillInDaylight(VERenderer renderer, Block block) => Fill(renderer, block, _daylight);

    /// <summary>
    /// For a block that moves about, in a hand or as a disguise. It gets materials of its own, which take the light of its
    /// place as those of figures do: tinting the materials of the blocks would tint the whole world.
    /// </summary>
    public static bool FillCarried(VERenderer renderer, Block block)
    {
        if (!Fill(renderer, block, Color32.White))
            return false;
        renderer.sharedMaterials = Array.ConvertAll(renderer.sharedMaterials, Lit);
        return true;
    }

    private static bool Fill(VERenderer renderer, Block block, Color32 corners)
    {
        var builder = MeshBuilder.instance;
        builder.Clear();
        block.builder.Build(builder);
        builder.ValidateThirdPartyModels();
        var modelCorners = builder.third_party_models.Sum(model => model.Data!.Vertices.Length);
        builder.AddColors(corners, builder.vertices.count + modelCorners);
        if (builder.ToMesh() is not { } mesh)
            return false;
        renderer.mesh = mesh;
        renderer.sharedMaterials = builder.GetMaterials(BlocksManager.materials);
        return true;
    }

    private static Material Lit(Material ofWorld) =>
        new(ofWorld.Queue >= Queue.Transparent ? Shaders.LitSeeThrough : Shaders.LitCutOut) { Texture = ofWorld.Texture };
}
