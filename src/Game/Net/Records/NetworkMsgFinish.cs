using MessagePack;

namespace Quorvanel;

/// <summary>Why a round has ended.</summary>
public enum NetworkMsgFinishReason
{
    Timeout = 0,
    NoPlayers = 1,
    NoEnemies = 2,

    /// <summary>By a rule of its game.</summary>
    Logic = 3,
}

/// <summary>The result of a round. What its texts mean is up to the game.</summary>
[MessagePackObject]
public sealed class NetworkMsgFinish : ICheckedRecord
{
    /// <summary>Of groups, and of players in a group.</summary>
    internal const int MaxEntries = 256;

    [Key(0)] public NetworkMsgFinishReason reason;
    [Key(1)] public string? parameters;

    /// <summary>One for each team, or one for all players.</summary>
    [Key(2)] public List<NetworkMsgFinishGroup> groups = [];

    public void Check()
    {
        groups ??= [];
        if (groups.Count > MaxEntries || groups.Exists(group => group == null))
            throw new InvalidDataException("Its groups are too many, or one is missing.");
    }
}

/// <summary>Those who won or lost together.</summary>
[MessagePackObject]
public sealed class NetworkMsgFinishGroup : ICheckedRecord
{
    [Key(0)] public string? parameters;

    /// <summary>The best first.</summary>
    [Key(1)] public List<NetworkMsgFinishPlayer> players = [];

    public void Check()
    {
        players ??= [];
        if (players.Count > NetworkMsgFinish.MaxEntries || players.Exists(player => player?.id == null))
            throw new InvalidDataException("A group's players are too many, or one is nobody.");
    }
}

/// <summary>What a player has earned in a round.</summary>
[MessagePackObject]
public sealed class NetworkMsgFinishPlayer : ICheckedRecord
{
    /// <summary>More than any round brings. Points are paid out, and both the master and a killer may lie about them.</summary>
    public const int MaxPoints = 1000;

    [Key(0)] public string id = "";
    [Key(1)] public int points;
    [Key(2)] public string? parameters;

    public void Check() => points = Math.Clamp(points, -MaxPoints, MaxPoints);
}
