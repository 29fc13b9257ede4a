/*
 * Builds the shapes of walls from a post and arms, and decides which neighbours a wall connects
 * to.
 */
namespace VoxelEngine;

/// <summary>A low wall, with a post at corners, junctions and ends.</summary>
public class CobblestoneWallBlock() : JoinedBlock(_shapes)
{
    private static readonly ShapePart
        _post = new(Box.Pixels(4, 0, 4, 12, 16, 12)),
        _arm = new(Box.Pixels(5, 0, 8, 11, 13, 16));

    private static readonly Box _beam = Box.Pixels(4, 0, 0, 12, 16, 16);

    /// <summary>
    /// Has to stay below the parts and the beam, as static fields are initialised in textual order.
    /// A straight run gets arms only, 13 pixels high; other joints add the post of 16.
    /// </summary>
    private static readonly CellShape[] _shapes = Joints.Model(4, joints =>
        new CellShape(joints.AreStraight ? [.. joints.Arms(_arm)] : [_post, .. joints.Arms(_arm)], joints.Cut(_beam)));

    public override bool Joins(DataBlock neighbour) =>
        !neighbour.isTransparent || neighbour.block is CobblestoneWallBlock or FenceGateBlock;

    public override bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour) =>
        face.Side < BoxSide.Top && neighbour.block is CobblestoneWallBlock || base.IsHidden(cell, face, neighbour);
}
