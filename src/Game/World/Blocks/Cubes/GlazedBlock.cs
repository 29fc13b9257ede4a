namespace VoxelEngine;

/// <summary>A tile whose picture is mirrored from cell to cell, so that four of them make a larger one.</summary>
public sealed class GlazedBlock : CubeBlock
{
    public GlazedBlock(string mosaic) =>
        UnifiedFaces = new Face(BlockMaterial.Additional_Standard, BlocksManager.AdditionalUvs[mosaic]);

    public override void Init()
    {
        base.Init();
        builder = new GlazedBlockBuilder(this);
    }
}
