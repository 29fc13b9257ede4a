namespace VoxelEngine;

/// <summary>
/// A block that connects to some of its neighbours: fences, walls, panes, bars and wires. The cell does not store its
/// connections; they follow from the neighbouring cells.
/// </summary>
/// <param name="shapes">The shapes from <see cref="Joints.Model"/>, shared by all blocks that look alike. Their number
/// determines whether a block connects to four neighbours or also to those above and below.</param>
public abstract class JoinedBlock(CellShape[] shapes) : ShapedBlock
{
    private readonly int _sides = BitOperations.Log2((uint)shapes.Length);

    public abstract bool Joins(DataBlock neighbour);

    public override CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around)
    {
        var joints = 0;
        for (var side = 0; side < _sides; side++)
        {
            if (Joins(around[side]))
                joints |= 1 << side;
        }
        return shapes[joints];
    }

    /// <summary>A single block, such as an item, is drawn like the middle of a row from left to right.</summary>
    public override DataBlock GetLoneNeighbour(BoxSide side) =>
        BoxSideUtils.IsAxisX(side) ? new DataBlock(this) { subId = subId } : DataBlock.empty;
}
