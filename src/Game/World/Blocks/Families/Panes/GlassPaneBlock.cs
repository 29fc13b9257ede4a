/*
 * Builds glass panes from a thin post in the middle and an arm towards each joined neighbour, with
 * one prepared shape per combination of joints.
 */
namespace VoxelEngine;

/// <summary>A pane of glass with a visible edge.</summary>
public sealed class GlassPaneBlock : PaneBlock
{
    /// <summary>
    /// Indices into the faces that the constructor sets, so their order must match.
    /// </summary>
    private const int Glass = 0, Edge = 1;

    private static readonly ShapePart
        _lonePost = new(Box.Pixels(7, 0, 7, 9, 16, 9)) { Images = [Edge, Edge, Edge, Edge, Edge, Edge] },
        _post = new(Box.Pixels(7, 0, 7, 9, 16, 9)) { Images = [Glass, Glass, Glass, Glass, Edge, Edge] },
        _arm = new(Box.Pixels(7, 0, 9, 9, 16, 16)) { Images = [ShapePart.None, Edge, Glass, Glass, Edge, Edge] };

    /// <summary>
    /// A single arm is drawn without the post. Beam is the wider collision box: 0.35 of a cell,
    /// while the glass is 2 of 16 pixels, or 0.125.
    /// </summary>
    private static readonly CellShape[] _shapes = Joints.Model(4, joints =>
        new CellShape(joints.Count switch
        {
            0 => [_lonePost],
            1 => [.. joints.Arms(_arm)],
            _ => [_post, .. joints.Arms(_arm)],
        }, joints.Cut(Beam)));

    public GlassPaneBlock(string glassTile, string edgeTile) : base(_shapes) =>
        faces = [new Face(BlockMaterial.Standard_Alpha, glassTile), Face.TwoSided(edgeTile)];

    public override byte lightAlpha => AirAlpha;
}
