using MessagePack;

namespace Quorvanel;

/// <summary>The data that each player sends to the others during a round.</summary>
[MessagePackObject]
public sealed class SkyrendPlayerData : ICheckedRecord
{
    [Key(0)] public bool IsOnParachute { get; set; }

    /// <summary>The seconds until the next crate. Only the master's value is used.</summary>
    [Key(1)] public float NextTimeSpawnSupply { get; set; }

    public void Check()
    {
        if (!float.IsFinite(NextTimeSpawnSupply))
            throw new InvalidDataException("The time of the next crate is invalid.");
    }
}
