namespace VoxelEngine;

/// <summary>
/// A stair: half a block with a step at its back, so that the low side is in front. Stairs that meet at
/// a right angle form a corner.
/// </summary>
public class StairBlock : HalfBlock
{
    private static readonly Box
        _slab = Box.Pixels(0, 0, 0, 16, 8, 16),
        _step = Box.Pixels(0, 8, 0, 16, 16, 8),
        _backLeft = Box.Pixels(0, 8, 0, 8, 16, 8),
        _backRight = Box.Pixels(8, 8, 0, 16, 16, 8),
        _frontLeft = Box.Pixels(0, 8, 8, 8, 16, 16),
        _frontRight = Box.Pixels(8, 8, 8, 16, 16, 16);

    private static readonly CellShape[]
        _straight = Model(_slab, _step),
        _innerLeft = Model(_slab, _step, _frontLeft),
        _innerRight = Model(_slab, _step, _frontRight),
        _outerLeft = Model(_slab, _backLeft),
        _outerRight = Model(_slab, _backRight);

    public override bool isDirected => true;
    public override bool CanBlockParticle => true;

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) =>
        GetForm(cell, around)[(int)cell.direction + (cell.upsideDown ? 4 : 0)];

    /// <summary>The back side of a stair is covered completely, including its upper half.</summary>
    public override bool CoversSide(DataBlock cell, BoxSide side, float from = 0, float to = 1) =>
        base.CoversSide(cell, side, from, to) || side == BlockDirectionUtils.TransformBoxSide(cell.direction, BoxSide.Back);

    public override bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour)
    {
        // Steps of stairs at a right angle do not cover each other, but their lower halves do.
        var isStep = face.Top > 0.5f != cell.upsideDown;
        var isCorner = neighbour.block is StairBlock && !BlockDirectionUtils.IsAxisTheSame(cell.direction, neighbour.direction);
        return !(isStep && isCorner) && base.IsHidden(cell, face, neighbour);
    }

    private static CellShape[] GetForm(DataBlock cell, ReadOnlySpan<DataBlock> around)
    {
        var front = GetTurn(cell, around, BoxSide.Front);
        var back = GetTurn(cell, around, BoxSide.Back);
        // A stair within a row of parallel stairs does not become a corner.
        var endsLeft = GetTurn(cell, around, BoxSide.Left) != BlockDirection.Forward;
        var endsRight = GetTurn(cell, around, BoxSide.Right) != BlockDirection.Forward;
        return (front, back) switch
        {
            (BlockDirection.Left, _) when endsRight => _innerRight,
            (BlockDirection.Right, _) when endsLeft => _innerLeft,
            (_, BlockDirection.Right) when endsRight => _outerLeft,
            (_, BlockDirection.Left) when endsLeft => _outerRight,
            _ => _straight,
        };
    }

    /// <summary>
    /// Returns the direction of the neighbouring stair relative to this one. Null if there is none, or if
    /// only one of them is upside down.
    /// </summary>
    private static BlockDirection? GetTurn(DataBlock cell, ReadOnlySpan<DataBlock> around, BoxSide side)
    {
        var neighbour = around[(int)BlockDirectionUtils.TransformBoxSide(cell.direction, side)];
        return neighbour.block is StairBlock && neighbour.upsideDown == cell.upsideDown
            ? BlockDirectionUtils.InverseTransformBlockDirection(cell.direction, neighbour.direction)
            : null;
    }

    /// <summary>Creates the shapes for the four directions, followed by those of upside-down stairs.</summary>
    private static CellShape[] Model(params Box[] boxes) =>
    [
        .. Enum.GetValues<BlockDirection>().Select(dir => Turn(boxes, dir)),
        .. Enum.GetValues<BlockDirection>().Select(dir => Turn(Array.ConvertAll(boxes, TurnOver), dir)),
    ];

    private static CellShape Turn(Box[] boxes, BlockDirection dir) =>
        new(Array.ConvertAll(boxes, box => new ShapePart(box.TransformBox(Vector3.Zero, dir))));

    private static Box TurnOver(Box box) => Box.MinMax(box.min with { Y = 1 - box.max.Y }, box.max with { Y = 1 - box.min.Y });
}
