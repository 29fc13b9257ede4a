namespace VoxelEngine;

/// <summary>Half a bed: its feet, or its head, which lies one cell further where the bed faces.</summary>
public sealed class BedBlock : Block
{
    /// <param name="feet">The tiles of the end, the long side and the top.</param>
    /// <param name="head">The same for the other half.</param>
    public BedBlock(string[] feet, string[] head) => faces = [.. feet.Select(MakeFace), .. head.Select(MakeFace)];

    public static bool IsHead(DataBlock cell) => cell.additional;

    /// <summary>Where the other half lies.</summary>
    public static Vector3i GetOtherHalf(DataBlock cell, Vector3i pos) =>
        IsHead(cell) ? pos - cell.direction.ToVector3i() : pos + cell.direction.ToVector3i();

    /// <summary>The end, the long side or the top of a half.</summary>
    public Face GetFace(DataBlock cell, int part) => faces[IsHead(cell) ? part + 3 : part];

    public override void Init()
    {
        builder = new BedBlockBuilder(this);
        collider = new BedBlockCollider(this);
        controller = new BedBlockController(this);
    }

    /// <summary>One can see below the bed, between its legs.</summary>
    private static Face MakeFace(string tile) => new(BlockMaterial.Standard_Alpha_CullOff, tile);
}
