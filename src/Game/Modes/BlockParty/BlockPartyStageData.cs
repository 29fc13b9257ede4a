using MessagePack;

namespace Quorvanel;

/// <summary>The whole pattern is shown; a colour has been called; only that colour is left.</summary>
public enum BlockPartyStageStatus { Preview, Countdown, SingleColor }

/// <summary>One pattern's turn on the floor, and how far it has come. The master's holds for everybody.</summary>
[MessagePackObject]
public sealed class BlockPartyStageData : ICheckedRecord
{
    public const float PreviewSeconds = 5, SingleColorSeconds = 3;

    private const float MaxCountdownSeconds = 5, MinCountdownSeconds = 1;
    private const int RoundWithAllColors = 30, RoundWithMinCountdown = 40;

    /// <summary>More than any game reaches.</summary>
    private const int MaxRounds = 1_000_000, MaxSeconds = 60;

    /// <summary>The number of the stage, from 0.</summary>
    [Key(0)] public int round;

    [Key(1)] public BlockPartyStageStatus status;

    /// <summary>The seconds that the status lasts.</summary>
    [Key(2)] public float statusTime;

    [Key(3)] public float statusTimeElapsed;

    /// <summary>The pattern's number of colours.</summary>
    [Key(4)] public int colors;

    /// <summary>Which of the patterns with that many.</summary>
    [Key(5)] public int colorsSub;

    /// <summary>Is added to every colour of the pattern.</summary>
    [Key(6)] public int colorsShift;

    /// <summary>The called colour, as it lies on the floor.</summary>
    [Key(7)] public int colorKept;

    [IgnoreMember] public float SecondsLeft => Math.Max(statusTime - statusTimeElapsed, 0);

    public static int ColorsIn(int round) => BlockPartyFloorDatas.MinColors
        + (BlockPartyFloorDatas.AllColors - BlockPartyFloorDatas.MinColors) * Math.Min(round, RoundWithAllColors)
        / RoundWithAllColors;

    /// <summary>The seconds in which the players must reach the called colour.</summary>
    public static float CountdownIn(int round) =>
        float.Lerp(MaxCountdownSeconds, MinCountdownSeconds, Math.Min((float)round / RoundWithMinCountdown, 1));

    public void Begin(BlockPartyStageStatus next, float seconds)
    {
        status = next;
        statusTime = seconds;
        statusTimeElapsed = 0;
    }

    public void Check()
    {
        if (round is < 0 or > MaxRounds || !IsColor(colorsShift) || !IsColor(colorKept))
            throw new InvalidDataException("There is no such stage.");
        if (statusTime is not (>= MinCountdownSeconds and <= MaxSeconds) || statusTimeElapsed is not (>= 0 and <= MaxSeconds))
            throw new InvalidDataException("The stage's clock is wrong.");
    }

    private static bool IsColor(int color) => color is >= 0 and < BlockPartyFloorDatas.AllColors;
}

/// <summary>What a member of a block party tells the others.</summary>
[MessagePackObject]
public sealed class BlockPartyPlayerData : FallRecord, ICheckedRecord
{
    /// <summary>The stage as he knows it. Only the master's counts.</summary>
    [Key(3)] public BlockPartyStageData? stage;

    public void Check()
    {
        if (stage == null)
            throw new InvalidDataException("The stage is missing.");
    }
}
