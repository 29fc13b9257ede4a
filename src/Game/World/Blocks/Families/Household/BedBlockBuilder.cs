namespace VoxelEngine;

public sealed class BedBlockBuilder(BedBlock block) : BlockBuilder(block)
{
    private static readonly BoxFaceBuilder _frame = new(BedBlock.Frame);

    /// <summary>
    /// The texture coordinates of the sides, whose tiles are transparent above the bed. The left side is mirrored.
    /// </summary>
    private static readonly Vector2[]
        _uvs = BuildUtils.CreateFaceTexCoords(0, 0, 1, _9P),
        _mirroredUvs = BuildUtils.CreateFaceTexCoords(1, 0, 0, _9P);

    /// <summary>Draws both halves of the bed, for an item.</summary>
    public override void Build(MeshBuilder builder)
    {
        var feet = new DataBlock(block);
        BuildY(builder, feet, BlockPosition.zero, default, default);
        BuildY(builder, feet with { additional = true }, new BlockPosition(0, 0, 1), default, default);
    }

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        var (end, side, top) = (block.GetFace(cell, 0), block.GetFace(cell, 1), block.GetFace(cell, 2));
        BuildSide(BedBlock.IsHead(cell) ? BoxSide.Front : BoxSide.Back, end, _uvs);
        BuildSide(BoxSide.Right, side, _uvs);
        BuildSide(BoxSide.Left, side, _mirroredUvs);
        _frame.BuildFaceRotateUV(builder, BoxSide.Top, pos, cell.direction, top, 3);

        void BuildSide(BoxSide to, Face face, Vector2[] uvs)
        {
            _frame.BuildFace(builder, to, pos, cell.direction, face.materialID, partial: true);
            builder.AddTexCoords(uvs, face.uvRect);
        }
    }
}
