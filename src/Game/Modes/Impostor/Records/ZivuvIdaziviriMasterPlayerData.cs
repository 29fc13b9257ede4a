using MessagePack;

namespace Quorvanel;

/// <summary>The stages of a meeting. The master reports <see cref="None"/> while there is no meeting.</summary>
public enum MeetingStage : byte
{
    None = 0,

    /// <summary>The banner that announces the meeting is shown.</summary>
    Opening = 1,

    Voting = 2,
    Result = 3,
}

/// <summary>
/// The shared state of a round, which the master sends. Every member
/// has a copy, and continues with it when becoming the master.
/// </summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriMasterPlayerData : ICheckedRecord
{
    /// <summary>The cooldown of the emergency button in seconds, at the start of a round and after each meeting.</summary>
    public const float ButtonFreezeSeconds = 30;

    /// <summary>The number of tasks that all players together have finished.</summary>
    [Key(0)] public ushort FinishedTasks;

    [Key(1)] public MeetingStage MeetingStage;

    /// <summary>The time until the end of the vote, in seconds.</summary>
    [Key(2)] public float MeetingTimeRemains;

    /// <summary>The time until the emergency button can be used again, in seconds.</summary>
    [Key(3)] public float MeetingButtonTimeRemains;

    /// <summary>The votes; null while there is no meeting.</summary>
    [Key(4)] public ZivuvIdaziviriVoteDataMaster? VoteData;

    public void Check()
    {
        if (!Enum.IsDefined(MeetingStage) || !float.IsFinite(MeetingTimeRemains) || !float.IsFinite(MeetingButtonTimeRemains))
            throw new InvalidDataException("The meeting's stage or a time is out of range.");
        MeetingTimeRemains = Math.Min(MeetingTimeRemains, Meeting.VotingSeconds);
        MeetingButtonTimeRemains = Math.Min(MeetingButtonTimeRemains, ButtonFreezeSeconds);
    }
}
