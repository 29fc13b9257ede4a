namespace VoxelEngine;

/// <summary>
/// A wire. It carries power to wires of its own colour, and through cubes to all other electric blocks. Its shape is a small
/// core with an arm to each block that it is connected to.
/// </summary>
public sealed class WireBlock : JoinedBlock
{
    /// <summary>The indices of the textures for an unpowered wire. Each is followed by the texture for a powered one.</summary>
    private const int Core = 0, Arm = 2;

    private static readonly Box _coreBox = Box.CenterSize(new(0.5f), new(0.28f));

    private static readonly ShapePart
        _corePart = new(_coreBox) { Images = [Core, Core, Core, Core, Core, Core], IsStretched = true },
        _armPart = new(new Box(new(0.47f, 0.47f, 0.64f), new(0.53f, 0.53f, 1)))
        {
            Images = [Arm, Arm, Arm, Arm, Arm, Arm],
            IsStretched = true,
        };

    private static readonly CellShape[] _shapes = Joints.Model(6, joints =>
        new CellShape([_corePart, .. joints.Arms(_armPart)], [_coreBox]));

    /// <param name="part">
    /// The name of the texture of the arms. The texture of the core has the same name with "_core" at the end.
    /// </param>
    public WireBlock(string part) : base(_shapes) =>
        faces = [Face.OfPart($"{part}_core"), Face.OfPart($"{part}_core_a"), Face.OfPart(part), Face.OfPart($"{part}_a")];

    public override bool isElectric => true;

    public override bool Joins(DataBlock neighbour) => neighbour.block switch
    {
        WireBlock wire => wire.subId == subId,
        CubeBlock => true,
        var block => block is { isElectric: true },
    };

    public override Face GetFace(MeshBuilder builder, BlockPosition pos, int image) =>
        faces[builder.HasPower(pos) ? image + 1 : image];

    /// <summary>A single wire, such as an item, is drawn with one arm, which points down.</summary>
    public override DataBlock GetLoneNeighbour(BoxSide side) =>
        side == BoxSide.Bottom ? new DataBlock(this) { subId = subId } : DataBlock.empty;
}
