using MessagePack;

namespace VoxelEngine;

/// <summary>The region of cells that a region block hides while it is powered.</summary>
[MessagePackObject]
public sealed class RegionVisibleBlocksData : ICheckedRecord
{
    /// <summary>The maximum length of the region's sides.</summary>
    public const int MaxSize = 16;

    [Key(0)] public Vector3i Pos;
    [Key(1)] public BlockDirection Direction;
    [Key(2)] public Vector3i Min;
    [Key(3)] public Vector3i Max;

    /// <summary>The width, height and depth of the region in cells, seen from behind its block.</summary>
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
            // The region starts in front of its block, on the same ground, and extends equally to both sides.
            var front = Pos + Direction.ToVector3i();
            var end = front + Direction.ToVector3i() * (value.z - 1) + Vector3i.up * (value.y - 1);
            var across = Direction.IsAxisX() ? Vector3i.forward : Vector3i.right;
            Min = Vector3i.Min(front, end) - across * (value.x / 2);
            Max = Vector3i.Max(front, end) + across * ((value.x - 1) / 2);
        }
    }

    /// <summary>
    /// Whether a region is valid. Its size is limited, because all of its cells change at once when it is switched.
    /// </summary>
    public static bool Accepts(Vector3i min, Vector3i max) =>
        IsSideAccepted(min.x, max.x) && IsSideAccepted(min.y, max.y) && IsSideAccepted(min.z, max.z);

    // The region of a block at the edge of the world extends beyond that edge.
    private static bool IsSideAccepted(int min, int max) =>
        -MaxSize <= min && min <= max && max < Map.SizeX + MaxSize && max - min < MaxSize;

    public RegionVisibleBlocksData Copy() => (RegionVisibleBlocksData)MemberwiseClone();

    public void Check()
    {
        if (!Accepts(Min, Max))
            throw new InvalidDataException($"A region reaches from {Min} to {Max}.");
    }
}
