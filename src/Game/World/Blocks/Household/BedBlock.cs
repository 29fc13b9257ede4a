namespace VoxelEngine;

/// <summary>Half a bed: its feet, or its head, which lies one cell further where the bed faces.</summary>
public sealed class BedBlock : Block
{
    public static readonly Box Frame = Box.Pixels(0, 0, 0, 16, 9, 16);

    /// <summary>One can see below the bed, between its legs.</summary>
    /// <param name="feet">The tiles of the end, the long side and the top.</param>
    /// <param name="head">The same for the other half.</param>
    public BedBlock(string[] feet, string[] head) => faces = [.. feet.Select(Face.TwoSided), .. head.Select(Face.TwoSided)];

    public override bool CanBlockParticle => true;

    public static bool IsHead(DataBlock cell) => cell.additional;

    /// <summary>Where the other half lies.</summary>
    public static Vector3i GetOtherHalf(DataBlock cell, Vector3i pos) =>
        IsHead(cell) ? pos - cell.direction.ToVector3i() : pos + cell.direction.ToVector3i();

    /// <summary>The end, the long side or the top of a half.</summary>
    public Face GetFace(DataBlock cell, int part) => faces[IsHead(cell) ? part + 3 : part];

    public override void Init()
    {
        builder = new BedBlockBuilder(this);
        collider = new TurnedBoxCollider(this, Frame);
        controller = new BedBlockController(this);
    }
}
