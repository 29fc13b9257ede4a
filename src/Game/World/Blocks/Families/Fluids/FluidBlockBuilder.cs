/*
 * Adds a face for each side of a fluid cell behind which there is something transparent that isn't
 * fluid. BuildX, BuildY and BuildZ each handle the two neighbours on their axis, and all faces end
 * in BuildSide. BuildY also stores the cells below and above for the upright sides, so it has to
 * run before the other two for the same cell.
 */
namespace VoxelEngine;

/// <summary>Draws the surfaces of water and lava. There are no faces between cells of fluid.</summary>
public class FluidBlockBuilder(Block block, Face fluid) : BlockBuilder(block)
{
    /// <summary>The normals of each side. The shader moves vertices up and down whose normals point upward.</summary>
    private static readonly Vector3[]
        _still = BoxFaceBuilder.normals,
        _moving = Array.ConvertAll(_still, normal => normal + Vector3.UnitY);

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        // BuildUprightSide reads these two entries later, because it is only given the neighbour
        // at its own side.
        var around = builder.GetNeighbours(pos);
        around[(int)BoxSide.Bottom] = prev;
        around[(int)BoxSide.Top] = next;
        if (IsSeenThrough(prev))
            BuildSide(builder, pos, BoxSide.Bottom, _still, _still);
        if (IsSeenThrough(next))
            BuildSide(builder, pos, BoxSide.Top, _moving, _moving);
    }

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        BuildUprightSide(builder, pos, BoxSide.Left, prev);
        BuildUprightSide(builder, pos, BoxSide.Right, next);
    }

    public override void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        BuildUprightSide(builder, pos, BoxSide.Back, prev);
        BuildUprightSide(builder, pos, BoxSide.Front, next);
    }

    /// <summary>
    /// A cell without a block passes the second test, since null is not a fluid block.
    /// </summary>
    private static bool IsSeenThrough(DataBlock neighbour) => neighbour is { isTransparent: true, block: not { isFluid: true } };

    /// <summary>Draws a vertical side. Its edges follow the waves, except on the ground and below a ceiling.</summary>
    private void BuildUprightSide(MeshBuilder builder, BlockPosition pos, BoxSide side, DataBlock neighbour)
    {
        if (!IsSeenThrough(neighbour))
            return;
        var around = builder.GetNeighbours(pos);
        // Anything but fluid counts as ground here, even an empty cell, so a lower edge moves only
        // above more fluid.
        var isOnGround = around[(int)BoxSide.Bottom].block is not { isFluid: true };
        var isUnderCeiling = !around[(int)BoxSide.Top].isTransparent;
        // On a moving edge a normal of (1, 0, 0) becomes (1, 1, 0), which points upward enough for
        // the shader to move it.
        BuildSide(builder, pos, side, isOnGround ? _still : _moving, isUnderCeiling ? _still : _moving);
    }

    private void BuildSide(MeshBuilder builder, BlockPosition pos, BoxSide side, Vector3[] lowerEdge, Vector3[] upperEdge)
    {
        builder.AddFace(fluid.materialID);
        builder.AddVertices(BoxFaceBuilder.standard.vertices[(int)side], pos);
        // The order follows the corners of the face: the first and last are on the lower edge, the
        // middle two on the upper.
        builder.AddNormals([lowerEdge[(int)side], upperEdge[(int)side], upperEdge[(int)side], lowerEdge[(int)side]]);
        builder.AddTexCoords(fluid.uvs);
        builder.topology.Add(new BlockTopology(pos, side, partial: false));
    }
}
