using MessagePack;

namespace Quorvanel;

/// <summary>The phases of a build battle, in order.</summary>
public enum BuildBattleStatus
{
    Building = 0,
    Compressing = 1,
    Reviewing = 2,
}

/// <summary>
/// The data that a player of a build battle sends to the others. The first three values of the master control the round.
/// </summary>
[MessagePackObject]
public sealed class BuildBattlePlayerData : ICheckedRecord
{
    /// <summary>The maximum size of a build in bytes: compressed, so that it fits into a state, and decompressed.</summary>
    private const int MaxArtworkBytes = 448 << 10, MaxPlainArtworkBytes = 16 << 20;

    [Key(0)] public BuildBattleStatus status;

    /// <summary>The id of the player whose build is under review.</summary>
    [Key(1)] public string? reviewingPlayer;

    [Key(2)] public int reviewingPlayerSecondsLeft;

    /// <summary>Whether the player was just moved to another map, so that others don't see the figure fly there.</summary>
    [Key(3)] public bool instantTo;

    [Key(4)] public bool hasBuiltSomething;
    [Key(5)] public bool hasCompressed;

    /// <summary>Whether the player's build was reviewed already.</summary>
    [Key(6)] public bool hasReviewed;

    /// <summary>The player's rating for the build under review; 0 also if it is not rated yet.</summary>
    [Key(7)] public int rateForPlayerStars;

    [Key(8)] public int receivedScores;

    /// <summary>
    /// The player's map, compressed with LZMA. It is only included in some of the states that are sent during its review.
    /// </summary>
    [Key(9)] public byte[]? artworkData;

    public static bool CanCarry(byte[] artwork) =>
        artwork.Length <= MaxArtworkBytes && LzmaFormat.ReadLength(artwork) is > 0 and <= MaxPlainArtworkBytes;

    public void Check()
    {
        if (!Enum.IsDefined(status) || !PeerLimits.IsName(reviewingPlayer) || rateForPlayerStars is < 0 or > BuildRatings.MaxRating)
            throw new InvalidDataException("The phase, the builder or the rating is out of range.");
        if (artworkData != null && !CanCarry(artworkData))
            throw new InvalidDataException("The build is empty or too large.");
    }
}
