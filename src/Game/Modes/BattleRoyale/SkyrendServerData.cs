using MessagePack;

namespace Quorvanel;

/// <summary>How a round of the battle royale begins, as the master has drawn it by lot.</summary>
[MessagePackObject]
public sealed record SkyrendServerData : ICheckedRecord
{
    private const int MaxStaffs = 256, MaxCircles = 8;

    /// <summary>The loot. One who joins late is told apart from this what still lies on the ground.</summary>
    [Key(0)] public List<SkyrendStaffSpawnData?>? Staffs { get; init; }

    /// <summary>A number from 1 for each player of the round. Who is not in the table watches.</summary>
    [Key(1)] public Dictionary<string, int> TeamIds { get; set; } = [];

    [Key(2)] public Vector3 PlanePosition { get; init; }
    [Key(3)] public Vector3 PlaneDirection { get; init; }
    [Key(4)] public List<SkyrendServerDataCircle> Circles { get; set; } = [];

    public void Check()
    {
        if (Staffs?.Count > MaxStaffs || TeamIds == null || Circles is not { Count: <= MaxCircles } || Circles.Contains(null!))
            throw new InvalidDataException("The round's tables are missing or too long.");
        if (!PeerLimits.IsPlace(PlanePosition) || !PeerLimits.IsDirection(PlaneDirection with { Y = 0 }))
            throw new InvalidDataException("The plane is nowhere.");
    }
}

/// <summary>A circle on the map that is dangerous, or the only one that is not. It grows or shrinks with the clock.</summary>
[MessagePackObject]
public sealed record SkyrendServerDataCircle : ICheckedRecord
{
    private const float FirstSafeRadius = 60, LastSafeRadius = 10;

    /// <summary>In seconds from the start of the round.</summary>
    [Key(0)] public float StartTime { get; init; }

    /// <summary>Whether it hurts to be inside, and not to be outside.</summary>
    [Key(1)] public bool Nuclear { get; init; }

    /// <summary>In blocks a second.</summary>
    [Key(2)] public float GrowSpeed { get; init; }

    /// <summary>Its x and z.</summary>
    [Key(3)] public Vector2 Center { get; init; }

    public bool HasStarted(float elapsed) => elapsed >= StartTime;

    public float RadiusAt(float elapsed)
    {
        var change = (elapsed - StartTime) * GrowSpeed;
        return Nuclear ? change : MathF.Max(LastSafeRadius, FirstSafeRadius - change);
    }

    /// <summary>Whether a place lies in the circle, or on its edge.</summary>
    public bool IsInCircle(Vector3 place, float elapsed) =>
        Vector2.Distance(new Vector2(place.X, place.Z), Center) <= RadiusAt(elapsed);

    public void Check()
    {
        if (!float.IsFinite(StartTime) || !float.IsFinite(GrowSpeed) || !PeerLimits.IsPlace(new Vector3(Center, 0)))
            throw new InvalidDataException("A circle is nowhere, or never.");
    }
}

/// <summary>A thing on the map at the start of a round.</summary>
[MessagePackObject]
public sealed record SkyrendStaffSpawnData
{
    /// <summary>Which of the map's <see cref="SkyrendMapMeta.ValidStaffRegions"/>, and which cell of that.</summary>
    [Key(0)] public ushort RegionIndex { get; init; }

    [Key(1)] public ushort RegionSubIndex { get; init; }
    [Key(2)] public string? Id { get; init; }

    /// <summary>What it is: see <see cref="SkyrendLoot"/>.</summary>
    [Key(3)] public string? StaffId { get; init; }

    /// <summary>0 is one, too.</summary>
    [Key(4)] public byte StaffCount { get; init; }
}

/// <summary>What each member tells of himself during a round.</summary>
[MessagePackObject]
public sealed class SkyrendPlayerData : ICheckedRecord
{
    [Key(0)] public bool IsOnParachute { get; set; }

    /// <summary>The seconds until the next crate. Only the master's count.</summary>
    [Key(1)] public float NextTimeSpawnSupply { get; set; }

    public void Check()
    {
        if (!float.IsFinite(NextTimeSpawnSupply))
            throw new InvalidDataException("The next crate comes never.");
    }
}
