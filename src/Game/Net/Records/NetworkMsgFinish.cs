using MessagePack;

namespace Quorvanel;

/// <summary>The reasons why a round has ended.</summary>
public enum NetworkMsgFinishReason
{
    Timeout = 0,
    NoPlayers = 1,
    NoEnemies = 2,

    /// <summary>A rule of the game has ended the round.</summary>
    Logic = 3,
}

/// <summary>The result of a round. The meaning of its texts depends on the game.</summary>
[MessagePackObject]
public sealed class NetworkMsgFinish : ICheckedRecord
{
    /// <summary>The maximum number of groups, and of players in a group.</summary>
    internal const int MaxEntries = 256;

    [Key(0)] public NetworkMsgFinishReason reason;
    [Key(1)] public string? parameters;

    /// <summary>The groups of the result: one for each team, or one for all players.</summary>
    [Key(2)] public List<NetworkMsgFinishGroup> groups = [];

    public void Check()
    {
        groups ??= [];
        if (groups.Count > MaxEntries || groups.Exists(group => group == null))
            throw new InvalidDataException("The result has too many groups, or one is missing.");
    }
}

/// <summary>A group of players who won or lost together.</summary>
[MessagePackObject]
public sealed class NetworkMsgFinishGroup : ICheckedRecord
{
    [Key(0)] public string? parameters;

    /// <summary>The players of the group, the best first.</summary>
    [Key(1)] public List<NetworkMsgFinishPlayer> players = [];

    public void Check()
    {
        players ??= [];
        if (players.Count > NetworkMsgFinish.MaxEntries || players.Exists(player => player?.id == null))
            throw new InvalidDataException("A group has too many players, or one is missing.");
    }
}

/// <summary>The points that a player has earned in a round.</summary>
[MessagePackObject]
public sealed class NetworkMsgFinishPlayer : ICheckedRecord
{
    /// <summary>
    /// The maximum number of points, which no honest round reaches. Points are paid out, and a cheating master or killer may send
    /// any number.
    /// </summary>
    public const int MaxPoints = 1000;

    [Key(0)] public string id = "";
    [Key(1)] public int points;
    [Key(2)] public string? parameters;

    public void Check() => points = Math.Clamp(points, -MaxPoints, MaxPoints);
}
