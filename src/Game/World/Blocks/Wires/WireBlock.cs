namespace VoxelEngine;

/// <summary>
/// Carries power to wires of its own colour and through cubes to everything electric. A small core, with an arm to all it
/// leads to.
/// </summary>
public class WireBlock : JoinedBlock
{
    /// <summary>The pictures, each followed by the one of a wire under power.</summary>
    private const int Core = 0, Arm = 2;

    private static readonly Box CoreBox = Box.CenterSize(new(0.5f), new(0.28f));

    private static readonly ShapePart
        CorePart = new(CoreBox) { Pictures = [Core, Core, Core, Core, Core, Core], IsStretched = true },
        ArmPart = new(new Box(new(0.47f, 0.47f, 0.64f), new(0.53f, 0.53f, 1))) { Pictures = [Arm, Arm, Arm, Arm, Arm, Arm], IsStretched = true };

    private static readonly CellShape[] Shapes = Joints.Model(6, joints =>
        new CellShape([CorePart, .. joints.Reach(ArmPart)], [CoreBox]));

    public WireBlock() : base(Shapes) => faces = new Face[4];

    /// <summary>The picture of the core.</summary>
    public string FaceStr
    {
        set => SetFaces(Core, value);
    }

    /// <summary>The picture of the arms.</summary>
    public string FaceWireStr
    {
        set => SetFaces(Arm, value);
    }

    public override bool isElectric => true;

    public override bool Joins(DataBlock neighbour) => neighbour.block switch
    {
        WireBlock wire => wire.subId == subId,
        CubeBlock => true,
        var block => block is { isElectric: true },
    };

    public override Face GetFace(MeshBuilder builder, BlockPosition pos, int picture) =>
        faces[builder.HasPower(pos) ? picture + 1 : picture];

    /// <summary>Alone, it stands on something.</summary>
    public override DataBlock GetLoneNeighbour(BoxSide side) =>
        side == BoxSide.Bottom ? new DataBlock(this) { subId = subId } : DataBlock.empty;

    private void SetFaces(int picture, string texture)
    {
        faces[picture] = Face.OfPart(texture);
        faces[picture + 1] = Face.OfPart($"{texture}_a");
    }
}
