using MessagePack;

namespace Quorvanel;

/// <summary>How far a meeting has come. <see cref="None"/> is what the master reports without one.</summary>
public enum MeetingStage : byte
{
    None = 0,

    /// <summary>The banner that announces it.</summary>
    Opening = 1,

    Voting = 2,
    Result = 3,
}

/// <summary>What holds for the whole room. Every member has a copy of the master's, and goes on from it as the next master.</summary>
[MessagePackObject]
public sealed class ZivuvIdaziviriMasterPlayerData : ICheckedRecord
{
    /// <summary>For how many seconds the emergency button is frozen, at the start of a round and after each meeting.</summary>
    public const float ButtonFreezeSeconds = 30;

    /// <summary>By all players together.</summary>
    [Key(0)] public ushort FinishedTasks;

    [Key(1)] public MeetingStage MeetingStage;

    /// <summary>Until the vote ends, in seconds.</summary>
    [Key(2)] public float MeetingTimeRemains;

    /// <summary>Until the emergency button works again, in seconds.</summary>
    [Key(3)] public float MeetingButtonTimeRemains;

    /// <summary>Only during a meeting.</summary>
    [Key(4)] public ZivuvIdaziviriVoteDataMaster? VoteData;

    public void Check()
    {
        if (!Enum.IsDefined(MeetingStage) || !float.IsFinite(MeetingTimeRemains) || !float.IsFinite(MeetingButtonTimeRemains))
            throw new InvalidDataException("There is no such stage or time.");
        MeetingTimeRemains = Math.Min(MeetingTimeRemains, Meeting.VotingSeconds);
        MeetingButtonTimeRemains = Math.Min(MeetingButtonTimeRemains, ButtonFreezeSeconds);
    }
}
