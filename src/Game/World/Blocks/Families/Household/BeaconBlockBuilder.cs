/*
 * Draws a beacon as a glass cube around a smaller core. Each method handles the two glass sides on
 * its axis, and BuildY adds the core as well.
 */
namespace VoxelEngine;

public sealed class BeaconBlockBuilder(BeaconBlock block) : BlockBuilder(block)
{
    /// <summary>
    /// A size of 0.6 around the centre 0.5 reaches from 0.2 to 0.8, which leaves a gap of 0.2 to
    /// the glass.
    /// </summary>
    private static readonly SheetBuilder _core = SheetBuilder.Around(Box.CenterSize(new Vector3(0.5f), new Vector3(0.6f)));

    public override void BuildX(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        BuildOutside(builder, pos, BoxSide.Left, prev);
        BuildOutside(builder, pos, BoxSide.Right, next);
    }

    public override void BuildY(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        BuildOutside(builder, pos, BoxSide.Bottom, prev);
        BuildOutside(builder, pos, BoxSide.Top, next);
        // The core belongs to no axis, so only one of the three methods may draw it. It doesn't
        // depend on the neighbours.
        _core.Build(builder, pos, _block.faces[1]);
    }

    public override void BuildZ(MeshBuilder builder, DataBlock cell, BlockPosition pos, DataBlock prev, DataBlock next)
    {
        BuildOutside(builder, pos, BoxSide.Back, prev);
        BuildOutside(builder, pos, BoxSide.Front, next);
    }

    private void BuildOutside(MeshBuilder builder, BlockPosition pos, BoxSide side, DataBlock neighbour)
    {
        if (neighbour.isTransparent)
            BoxFaceBuilder.standard.BuildFace(builder, side, pos, _block.faces[0]);
    }
}
