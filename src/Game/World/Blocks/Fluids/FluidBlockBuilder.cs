/*
 * Draws a fluid cell as up to six full faces, two for each axis. Each pass takes the neighbours
 * before and after the cell on its axis and leaves the decision to BuildSide.
 */
namespace VoxelEngine;

/// <summary>Draws the sides of a body of fluid, none between its cells.</summary>
public class FluidBlockBuilder(Block block, Face fluid) : BlockBuilder(block)
{
    public override void BuildX(MeshBuilder builder, DataBlock blockData, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        BuildSide(builder, pos, BoxSide.Left, prev);
        BuildSide(builder, pos, BoxSide.Right, next);
    }

    public override void BuildY(MeshBuilder builder, DataBlock blockData, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        BuildSide(builder, pos, BoxSide.Bottom, prev);
        BuildSide(builder, pos, BoxSide.Top, next);
    }

    public override void BuildZ(MeshBuilder builder, DataBlock blockData, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        BuildSide(builder, pos, BoxSide.Back, prev);
        BuildSide(builder, pos, BoxSide.Front, next);
    }

    /// <summary>
    /// A face needs a transparent neighbour that is not fluid itself. Water beside water or lava
    /// therefore gets none, nor does water beside an opaque cube; a neighbour with a null block
    /// passes the second test.
    /// </summary>
    private void BuildSide(MeshBuilder builder, BlockPosition pos, BoxSide side, DataBlock neighbour)
    {
        if (neighbour is { isTransparent: true, block: not { isFluid: true } })
            BoxFaceBuilder.standard.BuildFace(builder, side, pos, fluid);
    }
}
