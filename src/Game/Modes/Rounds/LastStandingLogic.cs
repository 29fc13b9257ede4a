using MessagePack;

namespace Quorvanel;

/// <summary>Whether a player is still up. Each member watches his own feet, and tells the others.</summary>
[MessagePackObject]
public class FallRecord
{
    /// <summary>He has stood on the floor in this round. One who joins over a hole never does.</summary>
    [Key(0)] public bool hasStood;

    [Key(1)] public bool hasFellDown;

    /// <summary>On the server's clock; 0 until then.</summary>
    [Key(2)] public double fellDownTime;

    [IgnoreMember] public bool IsStanding => hasStood && !hasFellDown;

    /// <summary>Who stands comes first, then who fell last. The last place gives one point, and each above it one more.</summary>
    public static IEnumerable<NetworkMsgFinishPlayer> Rank<T>(IReadOnlyDictionary<string, T> records) where T : FallRecord
    {
        var order = records.OrderByDescending(entry => entry.Value.IsStanding)
            .ThenByDescending(entry => entry.Value.fellDownTime);
        return order.Select((entry, place) =>
            new NetworkMsgFinishPlayer { id = entry.Key, points = entry.Value.hasStood ? records.Count - place : 0 });
    }
}

/// <summary>A game in which the floor gives way, until one player at most is left on it.</summary>
public abstract class LastStandingLogic<TRecord> : RoundLogicWithRecords<TRecord> where TRecord : FallRecord, new()
{
    /// <summary>Without a pet, which could not follow over a floor that gives way.</summary>
    protected static readonly PlayerRole Runner = new() { Look = static () => ProfileAppearance.Create(ignorePet: true) };

    private readonly Spectator _spectator;

    /// <param name="spectator">What one who has fallen may do.</param>
    protected LastStandingLogic(PlayerRole spectator) =>
        _spectator = new Spectator(spectator, () => _gameMap!.map.spawnPosition);

    /// <summary>How many players may still win.</summary>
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

    /// <summary>The local player is out, and looks on from the map's spawn.</summary>
    protected void DropOut()
    {
        _localData.hasFellDown = true;
        _localData.fellDownTime = NetworkRoom.ServerTime;
        _spectator.Begin();
    }
}
