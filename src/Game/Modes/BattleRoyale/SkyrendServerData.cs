using MessagePack;

namespace Quorvanel;

/// <summary>The random start data of a battle royale round, which the master generates and sends to all.</summary>
[MessagePackObject]
public sealed record SkyrendServerData : ICheckedRecord
{
    private const int MaxStaffs = 256, MaxCircles = 8;

    /// <summary>The loot on the map. Players who join later receive the remaining loot separately.</summary>
    [Key(0)] public List<SkyrendStaffSpawnData?>? Staffs { get; init; }

    /// <summary>The players' numbers by id, starting at 1. Players who are not listed are spectators.</summary>
    [Key(1)] public Dictionary<string, int> TeamIds { get; set; } = [];

    [Key(2)] public Vector3 PlanePosition { get; init; }
    [Key(3)] public Vector3 PlaneDirection { get; init; }
    [Key(4)] public List<SkyrendServerDataCircle> Circles { get; set; } = [];

    public void Check()
    {
        if (Staffs?.Count > MaxStaffs || TeamIds == null || Circles is not { Count: <= MaxCircles } || Circles.Contains(null!))
            throw new InvalidDataException("The round's tables are missing or too long.");
        if (!PeerLimits.IsPlace(PlanePosition) || !PeerLimits.IsDirection(PlaneDirection with { Y = 0 }))
            throw new InvalidDataException("The plane's position or direction is invalid.");
    }
}

/// <summary>A circular area that is dangerous, or the only safe one. Its radius changes with time.</summary>
[MessagePackObject]
public sealed record SkyrendServerDataCircle : ICheckedRecord
{
    private const float FirstSafeRadius = 60, LastSafeRadius = 10;

    /// <summary>The time when the circle appears, in seconds from the start of the round.</summary>
    [Key(0)] public float StartTime { get; init; }

    /// <summary>Whether the inside of the circle is dangerous; otherwise the outside is.</summary>
    [Key(1)] public bool Nuclear { get; init; }

    /// <summary>The change of the radius, in blocks per second.</summary>
    [Key(2)] public float GrowSpeed { get; init; }

    /// <summary>The x and z of the circle's centre.</summary>
    [Key(3)] public Vector2 Center { get; init; }

    public bool HasStarted(float elapsed) => elapsed >= StartTime;

    public float RadiusAt(float elapsed)
    {
        var change = (elapsed - StartTime) * GrowSpeed;
        return Nuclear ? change : MathF.Max(LastSafeRadius, FirstSafeRadius - change);
    }

    /// <summary>Whether a position is within the circle, or on its edge.</summary>
    public bool IsInCircle(Vector3 place, float elapsed) =>
        Vector2.Distance(new Vector2(place.X, place.Z), Center) <= RadiusAt(elapsed);

    public void Check()
    {
        if (!float.IsFinite(StartTime) || !float.IsFinite(GrowSpeed) || !PeerLimits.IsPlace(new Vector3(Center, 0)))
            throw new InvalidDataException("A circle's position or time is invalid.");
    }
}

/// <summary>An item of loot on the map at the start of a round.</summary>
[MessagePackObject]
public sealed record SkyrendStaffSpawnData
{
    /// <summary>
    /// The index in the map's <see cref="SkyrendMapMeta.ValidStaffRegions"/>. The next field is the cell's index in that region.
    /// </summary>
    [Key(0)] public ushort RegionIndex { get; init; }

    [Key(1)] public ushort RegionSubIndex { get; init; }
    [Key(2)] public string? Id { get; init; }

    /// <summary>The loot's id: see <see cref="SkyrendLoot"/>.</summary>
    [Key(3)] public string? StaffId { get; init; }

    /// <summary>The number of items; 0 counts as 1.</summary>
    [Key(4)] public byte StaffCount { get; init; }
}
