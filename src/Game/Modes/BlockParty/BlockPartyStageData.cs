using MessagePack;

namespace Quorvanel;

/// <summary>The phases of a stage: the whole pattern is shown, a colour has been called, or only that colour is left.</summary>
public enum BlockPartyStageStatus { Preview, Countdown, SingleColor }

/// <summary>The state of a stage. The master's is authoritative.</summary>
[MessagePackObject]
public sealed class BlockPartyStageData : ICheckedRecord
{
    public const float PreviewSeconds = 5, SingleColorSeconds = 3;

    private const float MaxCountdownSeconds = 5, MinCountdownSeconds = 1;
    private const int RoundWithAllColors = 30, RoundWithMinCountdown = 40;

    /// <summary>The limits for validating received data. No real game reaches them.</summary>
    private const int MaxRounds = 1_000_000, MaxSeconds = 60;

    /// <summary>The index of the stage, starting at 0.</summary>
    [Key(0)] public int round;

    [Key(1)] public BlockPartyStageStatus status;

    /// <summary>The duration of the present status, in seconds.</summary>
    [Key(2)] public float statusTime;

    [Key(3)] public float statusTimeElapsed;

    /// <summary>The number of colours in the pattern.</summary>
    [Key(4)] public int colors;

    /// <summary>The index of the pattern among those with the same number of colours.</summary>
    [Key(5)] public int colorsSub;

    /// <summary>The offset that is added to every colour of the pattern.</summary>
    [Key(6)] public int colorsShift;

    /// <summary>The called colour, with the offset applied.</summary>
    [Key(7)] public int colorKept;

    [IgnoreMember] public float SecondsLeft => Math.Max(statusTime - statusTimeElapsed, 0);

    public static int ColorsIn(int round) => BlockPartyFloorDatas.MinColors
        + (BlockPartyFloorDatas.AllColors - BlockPartyFloorDatas.MinColors) * Math.Min(round, RoundWithAllColors)
        / RoundWithAllColors;

    /// <summary>Returns the seconds in which players have to reach the called colour.</summary>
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
            throw new InvalidDataException("The stage's round or colours are out of range.");
        if (statusTime is not (>= MinCountdownSeconds and <= MaxSeconds) || statusTimeElapsed is not (>= 0 and <= MaxSeconds))
            throw new InvalidDataException("The stage's time is out of range.");
    }

    private static bool IsColor(int color) => color is >= 0 and < BlockPartyFloorDatas.AllColors;
}
