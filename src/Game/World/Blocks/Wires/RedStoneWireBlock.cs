/*
 * Models dust as flat parts with a picture only on top: a dot, and a half line that is repeated
 * for each joint.
 */
namespace VoxelEngine;

/// <summary>A line of red dust on the floor. It only looks like a wire.</summary>
public class RedStoneWireBlock : JoinedBlock
{
    private const int Dot = 0, Line = 1;

    private static readonly ShapePart
        DotPart = new(Box.Pixels(6, 0, 6, 10, 1, 10)) { Pictures = OnTop(Dot) },
        LinePart = new(Box.Pixels(0, 0, 8, 16, 0.5f, 16)) { Pictures = OnTop(Line) };

    /// <summary>
    /// A straight run needs no dot. Elsewhere the dot, one pixel high, covers the half-pixel lines
    /// where they meet.
    /// </summary>
    private static readonly CellShape[] Shapes = Joints.Model(4, joints => new CellShape(
        joints.AreStraight ? [.. joints.Reach(LinePart)] : [DotPart, .. joints.Reach(LinePart)], [Box.Pixels(0, 0, 0, 16, 1, 16)]));

    public RedStoneWireBlock() : base(Shapes) => faces = new Face[2];

    public string dotTexture
    {
        set => faces[Dot] = new Face(BlockMaterial.Standard_Alpha_CullOff, value);
    }

    public string lineTexture
    {
        set => faces[Line] = new Face(BlockMaterial.Standard_Alpha_CullOff, value);
    }

    /// <summary>
    /// Empty cells are ruled out first; other blocks need no electric function to be joined.
    /// </summary>
    public override bool Joins(DataBlock neighbour) => neighbour.hasValue && neighbour.block is not (FenceBlock or PartialBlock);

    private static int[] OnTop(int picture) =>
        [ShapePart.None, ShapePart.None, ShapePart.None, ShapePart.None, picture, ShapePart.None];
}
