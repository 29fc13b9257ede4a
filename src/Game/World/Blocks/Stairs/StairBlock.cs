namespace VoxelEngine;

/// <summary>
/// Half a block with a step at its back, so that the low side looks where the block is turned to. Stairs that meet at a
/// right angle make a corner.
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

    /// <summary>The back is as high as the cell.</summary>
    public override bool CoversSide(DataBlock cell, BoxSide side, float from = 0, float to = 1) =>
        base.CoversSide(cell, side, from, to) || side == BlockDirectionUtils.TransformBoxSide(cell.direction, BoxSide.Back);

    public override bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour)
    {
        // Stairs at a right angle cut each other's steps: only their slabs hide something then.
        var isStep = face.Top > 0.5f != cell.upsideDown;
        var isCorner = neighbour.block is StairBlock && !BlockDirectionUtils.IsAxisTheSame(cell.direction, neighbour.direction);
        return !(isStep && isCorner) && base.IsHidden(cell, face, neighbour);
    }

    private static CellShape[] GetForm(DataBlock cell, ReadOnlySpan<DataBlock> around)
    {
        var front = GetTurn(cell, around, BoxSide.Front);
        var back = GetTurn(cell, around, BoxSide.Back);
        // Where a row of stairs goes on, its step does too.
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

    /// <summary>Where the stair on one side looks, seen from this one; null when there is none of the same half.</summary>
    private static BlockDirection? GetTurn(DataBlock cell, ReadOnlySpan<DataBlock> around, BoxSide side)
    {
        var neighbour = around[(int)BlockDirectionUtils.TransformBoxSide(cell.direction, side)];
        return neighbour.block is StairBlock && neighbour.upsideDown == cell.upsideDown
            ? BlockDirectionUtils.InverseTransformBlockDirection(cell.direction, neighbour.direction)
            : null;
    }

    /// <summary>The shapes for the four directions, and again upside down.</summary>
    private static CellShape[] Model(params Box[] boxes) =>
    [
        .. Enum.GetValues<BlockDirection>().Select(dir => Turn(boxes, dir)),
        .. Enum.GetValues<BlockDirection>().Select(dir => Turn(Array.ConvertAll(boxes, TurnOver), dir)),
    ];

    private static CellShape Turn(Box[] boxes, BlockDirection dir) =>
        new(Array.ConvertAll(boxes, box => new ShapePart(box.TransformBox(Vector3.Zero, dir))));

    private static Box TurnOver(Box box) => Box.MinMax(box.min with { Y = 1 - box.max.Y }, box.max with { Y = 1 - box.min.Y });
}
