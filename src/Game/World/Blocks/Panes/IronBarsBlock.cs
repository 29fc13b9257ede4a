namespace VoxelEngine;

/// <summary>Bars without thickness, that can be seen from both sides.</summary>
public class IronBarsBlock() : PaneBlock(Shapes)
{
    private static readonly ShapePart Arm = new(Box.Pixels(8, 0, 8, 8, 16, 16))
    {
        Pictures = [ShapePart.None, ShapePart.None, ShapePart.None, 0, ShapePart.None, ShapePart.None],
    };

    /// <summary>Bars that join nothing stand there like a piece of a row.</summary>
    private static readonly CellShape[] Shapes = Joints.Model(4, joints =>
    {
        if (joints.Count == 0)
            joints = Joints.On(BoxSide.Left, BoxSide.Right);
        return new CellShape([.. joints.Reach(Arm)], joints.Cut(Beam));
    });

    public string faceTexture
    {
        set => faces = [new Face(BlockMaterial.Standard_Alpha_CullOff, value)];
    }
}
