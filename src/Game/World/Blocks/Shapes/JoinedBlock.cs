namespace VoxelEngine;

/// <summary>
/// A block that reaches out to some of its neighbours: fences, walls, panes, bars and wires. Nothing of it is kept in the
/// cell; the joints come and go with what stands beside it.
/// </summary>
/// <param name="shapes">
/// What <see cref="Joints.Model"/> made, shared by all blocks that look alike. Their number tells whether only the four
/// neighbours around count or also those above and below.
/// </param>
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

    /// <summary>A piece of a long row, from left to right.</summary>
    public override DataBlock GetLoneNeighbour(BoxSide side) =>
        BoxSideUtils.IsAxisX(side) ? new DataBlock(this) { subId = subId } : DataBlock.empty;
}
