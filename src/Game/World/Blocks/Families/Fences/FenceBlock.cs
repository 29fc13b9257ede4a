namespace VoxelEngine;

/// <summary>
/// A fence: a post with two rails to each neighbour that it connects to. Fences of all materials connect to each other.
/// </summary>
public class FenceBlock() : JoinedBlock(_shapes)
{
    private static readonly ShapePart
        _post = new(new Box(new(0.4f, 0, 0.4f), new(0.6f, 1, 0.6f))),
        _upperRail = new(new Box(new(0.45f, 0.65f, 0.5f), new(0.55f, 0.85f, 1))),
        _lowerRail = new(new Box(new(0.45f, 0.2f, 0.5f), new(0.55f, 0.4f, 1)));

    /// <summary>The collision box, which is thicker than the fence, so that players can aim at it easily.</summary>
    private static readonly Box _beam = new(new(0.325f, 0, 0), new(0.675f, 1, 1));

    private static readonly CellShape[] _shapes = Joints.Model(4, joints =>
        new CellShape([_post, .. joints.Arms(_upperRail, _lowerRail)], joints.Cut(_beam)));

    public override bool Joins(DataBlock neighbour) =>
        !neighbour.isTransparent || neighbour.block is FenceBlock or FenceGateBlock;

    public override bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour) =>
        neighbour.block is FenceBlock || base.IsHidden(cell, face, neighbour);
}
