namespace VoxelEngine;

/// <summary>
/// A block whose cells are made of boxes. What stands around a cell may have a say in its shape; whatever comes of it is
/// drawn, stops players, is outlined by the cursor and catches shadows.
/// </summary>
public abstract class ShapedBlock : SidedBlock
{
    public override void Init()
    {
        builder = new ShapedBlockBuilder(this);
        collider = new ShapedBlockCollider(this);
    }

    /// <param name="cell">A cell of this block.</param>
    /// <param name="around">The six cells beside it, in the order of <see cref="BoxSide"/>.</param>
    public abstract CellShape GetShape(DataBlock cell, ReadOnlySpan<DataBlock> around);

    /// <summary>What a face shows that has this place among the block's pictures.</summary>
    public virtual Face GetFace(MeshBuilder builder, BlockPosition pos, int image) => faces[image];

    /// <summary>Whether a face at the side of the cell lies against something in the next one.</summary>
    public virtual bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour) =>
        neighbour.block?.CoversSide(neighbour, BoxSideUtils.GetOpposite(face.Side), face.Bottom, face.Top) == true;

    /// <summary>What a lone block, as it lies in a hand, is shaped by.</summary>
    public virtual DataBlock GetLoneNeighbour(BoxSide side) => DataBlock.empty;

    public override bool HasFlatTop(DataBlock cell) => false;
}
