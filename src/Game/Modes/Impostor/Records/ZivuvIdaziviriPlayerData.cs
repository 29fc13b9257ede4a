using MessagePack;

namespace Quorvanel;

/// <summary>
/// What a member tells the others of the round with each of its states. Its counters only grow, so that a receiver reacts
/// once to each change, however many states it has missed.
/// </summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriPlayerData
{
    /// <summary>False for a ghost, whoever it was.</summary>
    [Key(0)] public bool IsImpostor;

    /// <summary>How many tasks the player has finished.</summary>
    [Key(1)] public ushort Tasks;

    /// <summary>How many meetings the player has called.</summary>
    [Key(2)] public ushort CallMeetingIndex;

    /// <summary>The colour of the body that led to the last call; null if it was the button.</summary>
    [Key(3)] public string? CallMeetingBodyColor;

    /// <summary>How many voice messages the player has uploaded.</summary>
    [Key(4)] public ushort VoiceMessageIndex;

    /// <summary>Only during a meeting.</summary>
    [Key(5)] public ZivuvIdaziviriVoteData? VoteData;

    /// <summary>Only from the room's master.</summary>
    [Key(6)] public ZivuvIdaziviriMasterPlayerData? MasterData;
}
