using MessagePack;

namespace VoxelEngine;

/// <summary>The box of cells that a region block hides while it is under power.</summary>
[MessagePackObject]
public sealed class RegionVisibleBlocksData : ICheckedRecord
{
    /// <summary>The longest side of the box.</summary>
    public const int MaxSize = 16;

    [Key(0)] public Vector3i Pos;
    [Key(1)] public BlockDirection Direction;
    [Key(2)] public Vector3i Min;
    [Key(3)] public Vector3i Max;

    /// <summary>How many cells the box is wide, high and deep, seen from behind its block.</summary>
    [IgnoreMember]
    public Vector3i Size
    {
        get
        {
            var size = Max - Min + Vector3i.one;
            return Direction.IsAxisX() ? new Vector3i(size.z, size.y, size.x) : size;
        }
        set
        {
            // It begins in front of the block, stands on the same ground, and reaches out alike to both sides.
            var front = Pos + Direction.ToVector3i();
            var end = front + Direction.ToVector3i() * (value.z - 1) + Vector3i.up * (value.y - 1);
            var across = Direction.IsAxisX() ? Vector3i.forward : Vector3i.right;
            Min = Vector3i.Min(front, end) - across * (value.x / 2);
            Max = Vector3i.Max(front, end) + across * ((value.x - 1) / 2);
        }
    }

    /// <summary>Whether a box may be hidden. All its cells are copied when that happens.</summary>
    public static bool Accepts(Vector3i min, Vector3i max) =>
        IsSideAccepted(min.x, max.x) && IsSideAccepted(min.y, max.y) && IsSideAccepted(min.z, max.z);

    // The box of a block at the edge of the world reaches out of it.
    private static bool IsSideAccepted(int min, int max) =>
        -MaxSize <= min && min <= max && max < Map.SizeX + MaxSize && max - min < MaxSize;

    public RegionVisibleBlocksData Copy() => (RegionVisibleBlocksData)MemberwiseClone();

    public void Check()
    {
        if (!Accepts(Min, Max))
            throw new InvalidDataException($"A region reaches from {Min} to {Max}.");
    }
}
