using MessagePack;

namespace Quorvanel;

/// <summary>
/// The data that a player of cops and robbers sends to the others. Only the master's flag carriers are used.
/// </summary>
[MessagePackObject]
public sealed class VavoRIdudePlayerData : TwoTeamsRecord
{
    /// <summary>The id of the cop who carries the red flag; empty while it stands at its base.</summary>
    [Key(3)] public string? teamRedFlagCarrier;

    /// <summary>The id of the robber who carries the blue flag; empty while it stands at its base.</summary>
    [Key(4)] public string? teamBlueFlagCarrier;
}
