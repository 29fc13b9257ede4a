using MessagePack;

namespace Quorvanel;

/// <summary>The record of a member in cops and robbers. The master's word on the flags holds for all.</summary>
[MessagePackObject]
public sealed class VavoRIdudePlayerData : TwoTeamsRecord
{
    /// <summary>The id of the player who carries the red flag, who is a cop; empty while it stands at its base.</summary>
    [Key(3)] public string? teamRedFlagCarrier;

    /// <inheritdoc cref="teamRedFlagCarrier"/>
    [Key(4)] public string? teamBlueFlagCarrier;
}
