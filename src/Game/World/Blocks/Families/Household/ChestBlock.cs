/*
 * Gives chests a box that is narrower and lower than a cell, turned to the direction of the block.
 */
namespace VoxelEngine;

public sealed class ChestBlock : ShapedBlock
{
    /// <summary>
    /// Leaves one pixel free at each side and two at the top.
    /// </summary>
    private static readonly CellShape[] _shapes = CellShape.Turn(new ShapePart(Box.Pixels(1, 0, 1, 15, 14, 15)));

    public override bool isDirected => true;
    public override bool CanBlockParticle => true;

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around) => _shapes[(int)cell.direction];

    public override bool HasFlatTop(DataBlock cell) => true;
}
