namespace VoxelEngine;

/// <summary>Draws a piston, including the plate of an extended one, which is in the cell in front.</summary>
public sealed class PistonBlockBuilder(PistonBlock block) : BlockBuilder(block)
{
    private static readonly BoxSide[] _sides = Enum.GetValues<BoxSide>();

    /// <summary>
    /// How many quarter turns the texture of a side is rotated, so that its upper edge points to the plate. The first index is
    /// the piston's direction, the second the side.
    /// </summary>
    private static readonly int[][] _quarters =
    [
        [0, 0, 3, 1, 2, 0],
        [0, 0, 1, 3, 0, 2],
        [1, 3, 0, 0, 1, 1],
        [3, 1, 0, 0, 3, 3],
        [0, 0, 0, 0, 0, 0],
        [2, 2, 2, 2, 0, 0],
    ];

    private static readonly BoxFaceBuilder[]
        _bodies = Turn(Box.Pixels(0, 0, 0, 16, 16, 12)),
        _sticks = Turn(Box.Pixels(6, 6, 12, 10, 10, 28)),
        _plates = Turn(Box.Pixels(0, 0, 28, 16, 16, 32));

    /// <summary>Draws a piston that faces up, for an item.</summary>
    public override void Build(MeshBuilder builder) =>
        BuildY(builder, new DataBlock(_block) { upperValue = 1 }, BlockPosition.zero, DataBlock.empty, DataBlock.empty);

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (PistonBlock.GetFacing(cell) is not { } facing)
            return;
        if (!block.GetStatus(cell))
        {
            BuildBox(builder, pos, BoxFaceBuilder.standard, facing, block.Plate, block.Back);
            return;
        }
        BuildBox(builder, pos, _bodies[(int)facing], facing, block.Inside, block.Back);
        BuildBox(builder, pos, _plates[(int)facing], facing, block.Plate, block.Inside);
        foreach (var side in _sides)
        {
            if (side == facing || side == BoxSideUtils.GetOpposite(facing))
                continue;
            // The strip in the texture is horizontal, so it is rotated on sides where the stick runs vertically.
            var isAcross = facing >= BoxSide.Top || side >= BoxSide.Top && BoxSideUtils.IsAxisZ(facing);
            _sticks[(int)facing].BuildFace(builder, side, pos, block.Stick, isAcross ? 1 : 0);
        }
    }

    private static BoxFaceBuilder[] Turn(Box box) => Array.ConvertAll(_sides, side => new BoxFaceBuilder(box.TransformBox(side)));

    private void BuildBox(MeshBuilder builder, BlockPosition pos, BoxFaceBuilder box, BoxSide facing, Face front, Face back)
    {
        foreach (var side in _sides)
        {
            if (side == facing)
                box.BuildFace(builder, side, pos, front);
            else if (side == BoxSideUtils.GetOpposite(facing))
                box.BuildFace(builder, side, pos, back);
            else
                box.BuildFaceWithAutoTexCoords(builder, side, pos, block.Side, _quarters[(int)facing][(int)side]);
        }
    }
}
