namespace Quorvanel;

/// <summary>
/// The TNT run: every block that a player steps on vanishes a moment later, floor after floor. Each member removes the blocks
/// under its own player, and reports them to the others.
/// </summary>
public sealed class TNTRunLogic()
    : LastStandingLogic<TNTRunPlayerData>(spectator: Runner with { IsForceFlying = true })
{
    /// <summary>The time in seconds between a step and the hole.</summary>
    private const double Fuse = 0.8;

    /// <summary>The volume at which a block breaks away. It is low, because a runner hears several a second.</summary>
    private const float HoleVolume = 0.4f;

    /// <summary>The offsets of the neighbouring blocks, one of which may carry a player whose centre is above a hole.</summary>
    private static readonly Vector3i[] _around =
        [new(1, 0, 0), new(1, 0, -1), new(0, 0, -1), new(-1, 0, -1), new(-1, 0, 0), new(-1, 0, 1), new(0, 0, 1), new(1, 0, 1)];

    /// <summary>The blocks that the local player has stepped on, in the order in which they will vanish.</summary>
    private readonly Queue<TNTRunBlockRemoved> _fuses = [];

    /// <summary>All blocks that the local player has stepped on in this round.</summary>
    private readonly HashSet<Step> _steps = [];

    /// <summary>The members from whom data has arrived in this round.</summary>
    private readonly HashSet<string> _arrived = [];

    public TNTRunFloors Floors { get; private set; } = null!;

    private static HUDTNTRun Part => Hud.GetPart<HUDTNTRun>();

    public override bool SetGameMap(MapManager gameMap)
    {
        base.SetGameMap(gameMap);
        Floors = new TNTRunFloors(gameMap, MetaOf<TNTRunMapMeta>(gameMap));
        return true;
    }

    public override byte[] GetParametersForStartGameLater(string playerId) => Floors.ToBytes();

    public override byte[]? GetGameRelatedData()
    {
        var data = base.GetGameRelatedData();
        _localData.tntBlocks.Clear();
        return data;
    }

    /// <summary>
    /// Restores the floors at once, because the first holes of other players may arrive before the screen is black.
    /// </summary>
    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        _fuses.Clear();
        _steps.Clear();
        _arrived.Clear();
        Floors.Reset(StartParameters);
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        Floors.RedrawAll();
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        // Only players who join late receive the state of the floors.
        if (StartParameters is { Length: > 0 })
            AppearAboveFloor(Floors.Cells);
        EnterRole(Runner, TNTRunMode.Layout);
        WatchIfFallenBefore();
        Part.UpdateRemainingPlayersProgress(PlayersManager.GetAllPlayersCount(), PlayersManager.GetAllPlayersCount());
        ExplainGame();
        yield return FadeIn();

        while (IsPlaying)
        {
            CheckFloor();
            RemoveDueBlocks();
            Floors.RedrawNearest(Player.position);
            Part.UpdateRemainingPlayersProgress(CountRunners(), PlayersManager.GetAllPlayersCount());
            Referee();
            yield return Wait.Frame;
        }
    }

    protected override void OnRecordReceived(string playerId, TNTRunPlayerData record)
    {
        foreach (var (height, indexes) in record.tntBlocks)
        {
            if (Floors.At(height) is not { } floor || indexes == null)
                continue;
            foreach (var index in indexes)
                floor.RemoveTntBlock(index);
        }
        record.tntBlocks.Clear();
        if (_arrived.Add(playerId))
            ResendHoles();
    }

    public override void OnRemotePlayerDisconnected(string playerId)
    {
        base.OnRemotePlayerDisconnected(playerId);
        _arrived.Remove(playerId);
    }

    /// <summary>Returns the block that carries the local player; null if the player stands on something else.</summary>
    private static Step? FindStep(TNTRunFloor floor)
    {
        var below = Vector3i.Floor(Player.position) with { y = floor.tntPosY };
        if (floor.IsTntBlock(floor.IndexOf(below)))
            return new Step(floor, floor.IndexOf(below));
        foreach (var offset in _around)
        {
            var index = floor.IndexOf(below + offset);
            if (floor.IsTntBlock(index) && Player.IsIntersectedWithBlockPos(below + offset + Vector3i.up * 2))
                return new Step(floor, index);
        }
        return null;
    }

    /// <summary>Counts the players who have not fallen, including those who are still loading the round.</summary>
    private int CountRunners()
    {
        var count = PlayersManager.GetAllPlayersCount();
        foreach (var record in _playerDatas.Values)
            count -= record.hasFellDown ? 1 : 0;
        return count;
    }

    private void CheckFloor()
    {
        if (_localData.hasFellDown)
            return;
        if (Player.position.Y < 0)
            BecomeSpectator();
        else if (Player.isGrounding)
            LightFuse();
    }

    private void LightFuse()
    {
        _localData.hasStood = true;
        if (Floors.Below(Player.position.Y) is { } floor && FindStep(floor) is { } step && _steps.Add(step))
            _fuses.Enqueue(new TNTRunBlockRemoved(Time.Real + Fuse, step));
    }

    private void RemoveDueBlocks()
    {
        while (_fuses.TryPeek(out var fuse) && fuse.Time <= Time.Real)
        {
            var (floor, index) = _fuses.Dequeue().Step;
            if (!floor.RemoveTntBlock(index))
                continue;
            _localData.AddTntBlock(floor.tntPosY, index);
            VEAudioPlayer.instance?.Play3DSound("break_stone", Player.position, HoleVolume);
        }
    }

    private void BecomeSpectator()
    {
        DropOut();
        PanelsManager.ShowUIPanel<PanelPopupRank>([$"{RemainingPlayers + 1}"]);
    }

    /// <summary>
    /// Sends all holes of the local player again. A player who has just joined may have missed those that were made while the
    /// master sent the floors.
    /// </summary>
    private void ResendHoles()
    {
        _localData.tntBlocks.Clear();
        foreach (var (floor, index) in _steps.Where(step => !step.Floor.IsTntBlock(step.Index)))
            _localData.AddTntBlock(floor.tntPosY, index);
    }

    private readonly record struct Step(TNTRunFloor Floor, int Index);

    private readonly record struct TNTRunBlockRemoved(double Time, Step Step);
}
