using MessagePack;

namespace Quorvanel;

/// <summary>
/// Tells whether a player is still on the floor. Each member detects its own fall, and reports it to the others.
/// </summary>
[MessagePackObject]
public class FallRecord
{
    /// <summary>Whether the player has stood on the floor in this round. A player who joins late may fall past it.</summary>
    [Key(0)] public bool hasStood;

    [Key(1)] public bool hasFellDown;

    /// <summary>The time of the player's fall by the server's clock; 0 before that.</summary>
    [Key(2)] public double fellDownTime;

    [IgnoreMember] public bool IsStanding => hasStood && !hasFellDown;

    /// <summary>
    /// Ranks the players: first those still standing, then by the time of their fall, latest first. The last place gives one
    /// point, and each higher one an additional point.
    /// </summary>
    public static IEnumerable<NetworkMsgFinishPlayer> Rank<T>(IReadOnlyDictionary<string, T> records) where T : FallRecord
    {
        var order = records.OrderByDescending(entry => entry.Value.IsStanding)
            .ThenByDescending(entry => entry.Value.fellDownTime);
        return order.Select((entry, place) =>
            new NetworkMsgFinishPlayer { id = entry.Key, points = entry.Value.hasStood ? records.Count - place : 0 });
    }
}
