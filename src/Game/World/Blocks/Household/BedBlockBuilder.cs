namespace VoxelEngine;

/// <summary>The sides are as high as the cell; their pictures leave free what the bed does not fill.</summary>
public sealed class BedBlockBuilder(BedBlock block) : BlockBuilder(block)
{
    private static readonly BoxFaceBuilder _mattress = new(Box.Pixels(0, 0, 0, 16, 9, 16));

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var (end, side, top) = (block.GetFace(cell, 0), block.GetFace(cell, 1), block.GetFace(cell, 2));
        var dir = cell.direction;
        var walls = BoxFaceBuilder.standard;
        walls.BuildFace(builder, BedBlock.IsHead(cell) ? BoxSide.Front : BoxSide.Back, pos, dir, end);
        walls.BuildFace(builder, BoxSide.Right, pos, dir, side);
        // Seen from the left, the head lies on the other hand.
        walls.BuildFace(builder, BoxSide.Left, pos, dir, side.materialID, partial: false);
        builder.AddTexCoordsFlips(side.uvs, 2);
        _mattress.BuildFaceRotateUV(builder, BoxSide.Top, pos, dir, top, 3);
    }
}
