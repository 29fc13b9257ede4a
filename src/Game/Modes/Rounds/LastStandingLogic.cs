using MessagePack;

namespace Quorvanel;

/// <summary>
/// Tells whether a player is still on the floor. Each member detects its own fall, and reports it to the others.
/// </summary>
[MessagePackObject]
public class FallRecord
{
    /// <summary>Whether the player has stood on the floor in this round. A player who joins above a hole never does.</summary>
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

/// <summary>The base for games in which the floor vanishes until at most one player is left on it.</summary>
public abstract class LastStandingLogic<TRecord> : RoundLogicWithRecords<TRecord> where TRecord : FallRecord, new()
{
    /// <summary>The role of players on the floor. It has no pet, because pets can't cross holes.</summary>
    protected static readonly PlayerRole Runner = new() { Look = static () => ProfileAppearance.Create(ignorePet: true) };

    private readonly Spectator _spectator;

    /// <param name="spectator">The role of players who have fallen.</param>
    protected LastStandingLogic(PlayerRole spectator) =>
        _spectator = new Spectator(spectator, () => _gameMap!.map.spawnPosition);

    /// <summary>The number of players who can still win.</summary>
    public int RemainingPlayers
    {
        get
        {
            var count = 0;
            foreach (var record in _playerDatas.Values)
                count += IsRemaining(record) ? 1 : 0;
            return count;
        }
    }

    protected virtual bool IsRemaining(TRecord record) => record.IsStanding;

    protected sealed override NetworkMsgFinish? Judge() => RemainingPlayers > 1 ? null : ResultOf(FallRecord.Rank(_playerDatas));

    /// <summary>Turns the local player into a spectator at the map's spawn point.</summary>
    protected void DropOut()
    {
        _localData.hasFellDown = true;
        _localData.fellDownTime = NetworkRoom.ServerTime;
        _spectator.Begin();
    }
}
