namespace Quorvanel;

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

    public override PlayerCondition DescribeCondition() =>
        _localData.hasFellDown ? new PlayerCondition { fall = _localData } : base.DescribeCondition();

    protected virtual bool IsRemaining(TRecord record) => record.IsStanding;

    protected sealed override NetworkMsgFinish? Judge() => RemainingPlayers > 1 ? null : ResultOf(FallRecord.Rank(_playerDatas));

    /// <summary>
    /// Moves the local player above the nearest block of the floor. Without it, players who join late could appear above a hole.
    /// </summary>
    /// <param name="floor">The cells of the floor, including those whose blocks have vanished.</param>
    protected void AppearAboveFloor(IEnumerable<Vector3i> floor)
    {
        var start = Player.position;
        var nearest = floor.Where(cell => _gameMap!.map.GetBlock(cell).hasValue)
            .Select(cell => cell + new Vector3(0.5f))
            .DefaultIfEmpty(start)
            .MinBy(place => Vector3.DistanceSquared(place, start));
        Player.Teleport(nearest with { Y = start.Y });
    }

    /// <summary>Turns the local player into a spectator at the map's spawn point.</summary>
    protected void DropOut()
    {
        _localData.fellDownTime = NetworkRoom.ServerTime;
        Watch();
    }

    /// <summary>
    /// Lets the local player only watch, if the player has left the room after a fall and come back. The player's place stays.
    /// </summary>
    protected void WatchIfFallenBefore()
    {
        if (Conditions.GetValueOrDefault(VEPlayerData.Identify)?.fall is not { } fall)
            return;
        _localData.hasStood = fall.hasStood;
        _localData.fellDownTime = fall.fellDownTime;
        Watch();
    }

    private void Watch()
    {
        _localData.hasFellDown = true;
        _spectator.Begin();
    }
}
