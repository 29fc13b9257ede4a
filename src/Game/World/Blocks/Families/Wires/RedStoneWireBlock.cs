/*
 * Lays flat pictures on the ground: a line towards each joined neighbour, and a dot in the middle
 * unless the line runs straight through. The shapes are modelled once for the combinations of four
 * joints and shared by all blocks of this class.
 */
namespace VoxelEngine;

/// <summary>A line of red dust on the ground. It looks like a wire, but carries no power.</summary>
public sealed class RedStoneWireBlock : JoinedBlock
{
    private const int Dot = 0, Line = 1;

    /// <summary>
    /// The dot lies at one pixel and the line at half a pixel, so they never share a plane where
    /// they overlap.
    /// </summary>
    private static readonly ShapePart
        _dotPart = new(Box.Pixels(6, 0, 6, 10, 1, 10)) { Images = OnTop(Dot) },
        _linePart = new(Box.Pixels(0, 0, 8, 16, 0.5f, 16)) { Images = OnTop(Line) };

    private static readonly CellShape[] _shapes = Joints.Model(4, joints => new CellShape(
        joints.AreStraight ? [.. joints.Arms(_linePart)] : [_dotPart, .. joints.Arms(_linePart)],
        [Box.Pixels(0, 0, 0, 16, 1, 16)]));

    public RedStoneWireBlock(string dotTile, string lineTile) : base(_shapes) =>
        faces = [Face.TwoSided(dotTile), Face.TwoSided(lineTile)];

    public override bool Joins(DataBlock neighbour) => neighbour.hasValue && neighbour.block is not (FenceBlock or PartialBlock);

    private static int[] OnTop(int image) =>
        [ShapePart.None, ShapePart.None, ShapePart.None, ShapePart.None, image, ShapePart.None];
}
