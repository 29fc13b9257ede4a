namespace VoxelEngine;

/// <summary>Half of a bed. The head is one cell further than the feet, in the direction of the bed.</summary>
public sealed class BedBlock : Block
{
    public static readonly Box Frame = Box.Pixels(0, 0, 0, 16, 9, 16);

    /// <summary>Creates a bed from the tiles of its halves. The tiles have holes below the bed, between its legs.</summary>
    /// <param name="feet">The tiles of the foot end, the long side and the top.</param>
    /// <param name="head">The tiles of the head end, the long side and the top.</param>
    public BedBlock(string[] feet, string[] head) => faces = [.. feet.Select(Face.TwoSided), .. head.Select(Face.TwoSided)];

    public override bool CanBlockParticle => true;

    public static bool IsHead(DataBlock cell) => cell.additional;

    /// <summary>Returns the position of the other half.</summary>
    public static Vector3i GetOtherHalf(DataBlock cell, Vector3i pos) =>
        IsHead(cell) ? pos - cell.direction.ToVector3i() : pos + cell.direction.ToVector3i();

    /// <summary>Returns the face of a half: 0 is the end, 1 the long side and 2 the top.</summary>
    public Face GetFace(DataBlock cell, int part) => faces[IsHead(cell) ? part + 3 : part];

    public override void Init()
    {
        builder = new BedBlockBuilder(this);
        collider = new TurnedBoxCollider(this, Frame);
        controller = new BedBlockController(this);
    }
}
