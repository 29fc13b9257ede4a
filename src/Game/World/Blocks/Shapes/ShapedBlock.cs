namespace VoxelEngine;

/// <summary>
/// A block whose cells consist of boxes. The shape of a cell can depend on its neighbours, and defines how the cell is drawn,
/// what players collide with, what the cursor outlines and where shadows fall.
/// </summary>
public abstract class ShapedBlock : SidedBlock
{
    public override void Init()
    {
        builder = new ShapedBlockBuilder(this);
        collider = new ShapedBlockCollider(this);
    }

    /// <param name="cell">A cell of this block.</param>
    /// <param name="around">The six neighbouring cells, in the order of <see cref="BoxSide"/>.</param>
    public abstract CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around);

    /// <summary>Returns the texture for an index of the block's faces. It can depend on the state of the cell.</summary>
    public virtual Face GetFace(MeshBuilder builder, BlockPosition pos, int image) => faces[image];

    /// <summary>Whether a face at the edge of the cell is covered by the neighbouring cell.</summary>
    public virtual bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour) =>
        neighbour.block?.CoversSide(neighbour, BoxSideUtils.GetOpposite(face.Side), face.Bottom, face.Top) == true;

    /// <summary>Returns the neighbours that a single block is drawn with, for example as an item.</summary>
    public virtual DataBlock GetLoneNeighbour(BoxSide side) => DataBlock.empty;

    public override bool HasFlatTop(DataBlock cell) => false;
}
