/*
 * Draws a pane from a post and arms, chosen by how many of its four sides are joined. The shapes
 * are one static table for all panes, while each block sets its own two pictures.
 */
namespace VoxelEngine;

/// <summary>A pane of glass with a visible edge.</summary>
public class GlassPaneBlock : PaneBlock
{
    /// <summary>
    /// Slots in faces. The parts name their pictures by these numbers, so the setters must fill the
    /// same slots.
    /// </summary>
    private const int Glass = 0, Edge = 1;

    private static readonly ShapePart
        LonePost = new(Box.Pixels(7, 0, 7, 9, 16, 9)) { Pictures = [Edge, Edge, Edge, Edge, Edge, Edge] },
        Post = new(Box.Pixels(7, 0, 7, 9, 16, 9)) { Pictures = [Glass, Glass, Glass, Glass, Edge, Edge] },
        Arm = new(Box.Pixels(7, 0, 9, 9, 16, 16)) { Pictures = [ShapePart.None, Edge, Glass, Glass, Edge, Edge] };

    /// <summary>
    /// One joint gives an arm alone; from two on, a post fills the middle. This must stay below the
    /// parts, since static fields are set in the order of the text.
    /// </summary>
    private static readonly CellShape[] Shapes = Joints.Model(4, joints =>
        new CellShape(joints.Count switch
        {
            0 => [LonePost],
            1 => [.. joints.Reach(Arm)],
            _ => [Post, .. joints.Reach(Arm)],
        }, joints.Cut(Beam)));

    /// <summary>
    /// Both slots must exist before a setter writes to one.
    /// </summary>
    public GlassPaneBlock() : base(Shapes) => faces = new Face[2];

    public string faceTexture
    {
        set => faces[Glass] = new Face(BlockMaterial.Standard_Alpha, value);
    }

    public string borderTexture
    {
        set => faces[Edge] = new Face(BlockMaterial.Standard_Alpha_CullOff, value);
    }

    public override byte lightAlpha => AirAlpha;
}
