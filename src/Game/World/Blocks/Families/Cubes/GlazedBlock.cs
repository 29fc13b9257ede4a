namespace VoxelEngine;

/// <summary>A glazed tile. Its texture is mirrored from cell to cell, so that four tiles form a larger pattern.</summary>
public sealed class GlazedBlock : CubeBlock
{
    public GlazedBlock(string mosaic) =>
        sharedFace = new Face(BlockMaterial.Additional_Standard, BlocksManager.AdditionalUvs[mosaic]);

    public override void Init()
    {
        base.Init();
        builder = new GlazedBlockBuilder(this);
    }
}

/// <summary>Mirrors the texture of a side in cells with an odd coordinate along that side.</summary>
public class GlazedBlockBuilder(GlazedBlock block) : CubeBlockBuilder(block)
{
    private const int TopToBottom = 1, LeftToRight = 2;

    public override Face[]? CubeFaces => null;

    protected override void BuildSide(MeshBuilder builder, DataBlock cell, BlockPosition pos, BoxSide side)
    {
        var place = BuildUtils.ComputeTexCoord(pos, side);
        var flips = (place.X % 2 == 0 ? 0 : LeftToRight) | (place.Y % 2 == 0 ? 0 : TopToBottom);
        BoxFaceBuilder.standard.BuildFaceFlips(builder, side, pos, GetFace(builder, pos, side), flips);
    }
}
