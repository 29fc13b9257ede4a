/*
 * Adds the faces of a cactus axis by axis. BuildX and BuildZ add both of their sides without a
 * look at the neighbours, while BuildY asks IsEnd whether the top and bottom can be seen. The
 * vertices all come from the shared _sides.
 */
namespace VoxelEngine;

/// <summary>
/// Draws a cactus. Its sides are one pixel inside the cell but as wide as the cell, so their spikes stand out at the corners.
/// </summary>
public sealed class CactusBlockBuilder(CactusBlock block) : BlockBuilder(block)
{
    /// <summary>
    /// Only the four sides are moved inwards. Top and bottom stay on the boundary of the cell.
    /// </summary>
    private static readonly BoxFaceBuilder _sides = new(
        BuildUtils.CreateFaceVertices(BoxSide.Front, 0, 1, _15P), BuildUtils.CreateFaceVertices(BoxSide.Back, 0, 1, _15P),
        BuildUtils.CreateFaceVertices(BoxSide.Right, 0, 1, _15P), BuildUtils.CreateFaceVertices(BoxSide.Left, 0, 1, _15P),
        BuildUtils.CreateFaceVertices(BoxSide.Top, 0, 1, 1), BuildUtils.CreateFaceVertices(BoxSide.Bottom, 0, 1, 1));

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        _sides.BuildFace(builder, BoxSide.Left, pos, _block.faces[0]);
        _sides.BuildFace(builder, BoxSide.Right, pos, _block.faces[0]);
    }

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (IsEnd(next))
            _sides.BuildFace(builder, BoxSide.Top, pos, _block.faces[1]);
        if (IsEnd(prev))
            _sides.BuildFace(builder, BoxSide.Bottom, pos, _block.faces[2]);
    }

    public override void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        _sides.BuildFace(builder, BoxSide.Back, pos, _block.faces[0]);
        _sides.BuildFace(builder, BoxSide.Front, pos, _block.faces[0]);
    }

    /// <summary>
    /// With two cacti on opaque ground and air above, only the upper top is drawn: the cacti share
    /// an id, and the ground is not transparent.
    /// </summary>
    private bool IsEnd(DataBlock neighbour) => neighbour.isTransparent && neighbour.blockID != _block.id;
}
