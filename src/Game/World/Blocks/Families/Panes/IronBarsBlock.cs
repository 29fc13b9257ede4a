namespace VoxelEngine;

/// <summary>Iron bars without thickness, which are visible from both sides.</summary>
public sealed class IronBarsBlock : PaneBlock
{
    private static readonly ShapePart _arm = new(Box.Pixels(8, 0, 8, 8, 16, 16))
    {
        Images = [ShapePart.None, ShapePart.None, ShapePart.None, 0, ShapePart.None, ShapePart.None],
    };

    /// <summary>Bars without a neighbour to connect to are drawn like the middle of a row.</summary>
    private static readonly CellShape[] _shapes = Joints.Model(4, joints =>
    {
        if (joints.Count == 0)
            joints = Joints.On(BoxSide.Left, BoxSide.Right);
        return new CellShape([.. joints.Arms(_arm)], joints.Cut(Beam));
    });

    public IronBarsBlock(string tile) : base(_shapes) => faces = [Face.TwoSided(tile)];
}
