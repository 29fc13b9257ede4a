namespace VoxelEngine;

/// <summary>Draws the visible sides of a cube.</summary>
public class CubeBlockBuilder(CubeBlock block) : BlockBuilder(block)
{
    public override Face[]? CubeFaces => _block.isDirected ? null : _block.faces;

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (IsSeenThrough(prev, BoxSide.Right))
            BuildSide(builder, cell, pos, BoxSide.Left);
        if (IsSeenThrough(next, BoxSide.Left))
            BuildSide(builder, cell, pos, BoxSide.Right);
    }

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (IsSeenThrough(prev, BoxSide.Top))
            BuildSide(builder, cell, pos, BoxSide.Bottom);
        if (IsSeenThrough(next, BoxSide.Bottom))
            BuildSide(builder, cell, pos, BoxSide.Top);
    }

    public override void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        if (IsSeenThrough(prev, BoxSide.Front))
            BuildSide(builder, cell, pos, BoxSide.Back);
        if (IsSeenThrough(next, BoxSide.Back))
            BuildSide(builder, cell, pos, BoxSide.Front);
    }

    /// <summary>Returns the texture of a side, as if the block faced forward.</summary>
    protected virtual Face GetFace(MeshBuilder builder, BlockPosition pos, BoxSide side) => _block.faces[(int)side];

    /// <summary>
    /// Whether this cube's face is visible through a neighbour. The side is the one of the neighbour that touches the cube.
    /// </summary>
    private bool IsSeenThrough(DataBlock neighbour, BoxSide side)
    {
        if (!neighbour.isTransparent)
            return false;
        if (neighbour.isEmpty)
            return true;
        // Faces between two panes of glass are not drawn, whatever their colours.
        return neighbour.blockID != _block.id && neighbour.block?.CoversSide(neighbour, side) != true;
    }

    protected virtual void BuildSide(MeshBuilder builder, DataBlock cell, BlockPosition pos, BoxSide side)
    {
        if (!_block.isDirected)
        {
            BoxFaceBuilder.standard.BuildFace(builder, side, pos, GetFace(builder, pos, side));
        }
        else if (side is BoxSide.Top or BoxSide.Bottom)
        {
            BoxFaceBuilder.standard.BuildFaceY(builder, side, pos, cell.direction, GetFace(builder, pos, side));
        }
        else
        {
            BoxFaceBuilder.standard.BuildFace(builder, side, pos,
                GetFace(builder, pos, BlockDirectionUtils.InverseTransformBoxSide(cell.direction, side)));
        }
    }
}
