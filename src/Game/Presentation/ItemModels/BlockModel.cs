namespace Quorvanel;

/// <summary>
/// Shows a single block with a renderer, whose origin is the corner of the block's cell. The methods return
/// false if the block is invisible.
/// </summary>
public static class BlockModel
{
    private static readonly Color32 _daylight = new(255, 0, 0);

    /// <summary>Shows the block with the world's materials, lit as under the open sky.</summary>
    public static bool FillInDaylight(VERenderer renderer, Block block) => Fill(renderer, block, _daylight);

    /// <summary>
    /// Shows a block that moves about, in a hand or as a disguise. It gets its own materials, which are lit like those of
    /// figures, because tinting the shared ones would tint the whole world.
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
