/*
 * Models a wall from a central post and an arm towards each joined neighbour, leaving out the post
 * on straight runs. The collision boxes are cut from a separate beam as high as the cell, although
 * the arms end at pixel 13.
 */
namespace VoxelEngine;

/// <summary>A low wall, with a post wherever it does not run straight on.</summary>
public class CobblestoneWallBlock() : JoinedBlock(Shapes)
{
    private static readonly ShapePart
        Post = new(Box.Pixels(4, 0, 4, 12, 16, 12)),
        Arm = new(Box.Pixels(5, 0, 8, 11, 13, 16));

    private static readonly Box Beam = Box.Pixels(4, 0, 0, 12, 16, 16);

    private static readonly CellShape[] Shapes = Joints.Model(4, joints =>
        new CellShape(joints.AreStraight ? [.. joints.Reach(Arm)] : [Post, .. joints.Reach(Arm)], joints.Cut(Beam)));

    public override bool Joins(DataBlock neighbour) =>
        !neighbour.isTransparent || neighbour.block is CobblestoneWallBlock or FenceGateBlock;

    /// <summary>
    /// &amp;&amp; binds before ||: upright sides vanish against another wall, and the base class
    /// decides the rest.
    /// </summary>
    public override bool IsHidden(DataBlock cell, ShapeFace face, DataBlock neighbour) =>
        face.Side < BoxSide.Top && neighbour.block is CobblestoneWallBlock || base.IsHidden(cell, face, neighbour);
}
