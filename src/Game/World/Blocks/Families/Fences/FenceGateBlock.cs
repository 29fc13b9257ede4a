namespace VoxelEngine;

/// <summary>
/// A gate, which is placed across the direction of the player's view. Its wings open in the direction of the gate.
/// </summary>
public class FenceGateBlock : ShapedBlock, IBlockWithStatus
{
    private static readonly ShapePart[]
        _posts = [new(Box.Pixels(0, 3, 7, 2, 14, 9)), new(Box.Pixels(14, 3, 7, 16, 14, 9))],
        _bars = [new(Box.Pixels(2, 4, 7, 14, 7, 9)), new(Box.Pixels(2, 10, 7, 14, 13, 9)), new(Box.Pixels(6, 7, 7, 10, 10, 9))],
        _wings =
        [
            new(Box.Pixels(0, 4, 9, 2, 7, 15)), new(Box.Pixels(0, 10, 9, 2, 13, 15)), new(Box.Pixels(0, 7, 13, 2, 10, 15)),
            new(Box.Pixels(14, 4, 9, 16, 7, 15)), new(Box.Pixels(14, 10, 9, 16, 13, 15)), new(Box.Pixels(14, 7, 13, 16, 10, 15)),
        ];

    /// <summary>
    /// The shapes by direction. The boxes of an open gate are thinner than the gate, so that players fit through.
    /// </summary>
    private static readonly CellShape[]
        _closed = CellShape.Turn([.. _posts, .. _bars], [Box.Pixels(0, 0, 6, 16, 16, 10)]),
        _open = CellShape.Turn([.. _posts, .. _wings], [Box.Pixels(0, 0, 6, 1, 16, 15), Box.Pixels(15, 0, 6, 16, 16, 15)]);

    public override bool isDirected => true;

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) =>
        (GetStatus(cell) ? _open : _closed)[(int)cell.direction];

    public bool GetStatus(DataBlock mainPart) => mainPart.additional;

    public DataBlock SetStatus(DataBlock mainPart, bool status) => mainPart with { additional = status };
}
