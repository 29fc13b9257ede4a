namespace VoxelEngine;

/// <summary>Mirrors the picture of a side wherever the cell has an odd place along it.</summary>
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
