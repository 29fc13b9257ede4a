using MessagePack;

namespace Quorvanel;

/// <summary>The phases of a build battle, in their order.</summary>
public enum BuildBattleStatus
{
    Building = 0,
    Compressing = 1,
    Reviewing = 2,
}

/// <summary>A member's view of a build battle. The master's first three values lead everybody.</summary>
[MessagePackObject]
public sealed class BuildBattlePlayerData : ICheckedRecord
{
    /// <summary>The bytes of a build, packed, which a state must have room for, and unpacked.</summary>
    private const int MaxArtworkBytes = 448 << 10, MaxPlainArtworkBytes = 16 << 20;

    [Key(0)] public BuildBattleStatus status;

    /// <summary>Whose build is under review.</summary>
    [Key(1)] public string? reviewingPlayer;

    [Key(2)] public int reviewingPlayerSecondsLeft;

    /// <summary>He has just been put on another map.</summary>
    [Key(3)] public bool instantTo;

    [Key(4)] public bool hasBuiltSomething;
    [Key(5)] public bool hasCompressed;

    /// <summary>His build has had its turn.</summary>
    [Key(6)] public bool hasReviewed;

    /// <summary>What he gives the build under review; 0 also while he has not rated it.</summary>
    [Key(7)] public int rateForPlayerStars;

    [Key(8)] public int receivedScores;

    /// <summary>His map, packed with LZMA, in some of the records that he sends while it is under review.</summary>
    [Key(9)] public byte[]? artworkData;

    public static bool CanCarry(byte[] artwork) =>
        artwork.Length <= MaxArtworkBytes && LzmaFormat.ReadLength(artwork) is > 0 and <= MaxPlainArtworkBytes;

    public void Check()
    {
        if (!Enum.IsDefined(status) || !PeerLimits.IsName(reviewingPlayer) || rateForPlayerStars is < 0 or > BuildRatings.Best)
            throw new InvalidDataException("There is no such phase, builder or rating.");
        if (artworkData != null && !CanCarry(artworkData))
            throw new InvalidDataException("The build is empty or too large.");
    }
}
