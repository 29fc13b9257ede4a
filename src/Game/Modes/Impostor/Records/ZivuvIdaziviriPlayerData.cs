using MessagePack;

namespace Quorvanel;

/// <summary>
/// The data that each player of the round sends with every state. Its counters only increase, so that a receiver reacts exactly
/// once to each change, even if some states were lost.
/// </summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriPlayerData
{
    /// <summary>Whether the player is a living impostor; false for ghosts.</summary>
    [Key(0)] public bool IsImpostor;

    /// <summary>The number of tasks that the player has finished.</summary>
    [Key(1)] public ushort Tasks;

    /// <summary>The number of meetings that the player has called.</summary>
    [Key(2)] public ushort CallMeetingIndex;

    /// <summary>
    /// The colour of the body that the player has reported in the last call; null if it was the emergency button.
    /// </summary>
    [Key(3)] public string? CallMeetingBodyColor;

    /// <summary>The number of voice messages that the player has uploaded.</summary>
    [Key(4)] public ushort VoiceMessageIndex;

    /// <summary>The player's vote; null while there is no meeting.</summary>
    [Key(5)] public ZivuvIdaziviriVoteData? VoteData;

    /// <summary>The shared state of the round; null unless the sender is the master.</summary>
    [Key(6)] public ZivuvIdaziviriMasterPlayerData? MasterData;
}
