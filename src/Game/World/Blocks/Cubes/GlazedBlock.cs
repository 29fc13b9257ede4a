namespace VoxelEngine;

/// <summary>A tile whose picture is mirrored from cell to cell, so that four of them make a larger one.</summary>
public class GlazedBlock : CubeBlock
{
    /// <summary>One mosaic on all six sides.</summary>
    public string mosaic
    {
        set => UnifiedFaces = new Face(BlockMaterial.Additional_Standard, BlocksManager.AdditionalUvs[value]);
    }

    public override void Init()
    {
        base.Init();
        builder = new GlazedBlockBuilder(this);
    }
}
