using static Quorvanel.BlockPartyStageStatus;

namespace Quorvanel;

/// <summary>
/// The block party: players must reach the called colour before the rest of the floor vanishes. Each stage has more colours and
/// less time than the last.
/// </summary>
public sealed class BlockPartyLogic() : LastStandingLogic<BlockPartyPlayerData>(spectator: Runner)
{
    /// <summary>
    /// The speed of other members' clocks, relative to the master's. Slower clocks are only ever corrected forwards.
    /// </summary>
    private const float FollowerPace = 0.8f;

    private (BlockPartyStageStatus Status, int Second) _lastBeat;

    public BlockPartyStage Stage { get; private set; } = null!;

    /// <summary>The current stage; null before the first round.</summary>
    public BlockPartyStageData? CurrentStage { get; private set; }

    public override bool SetGameMap(MapManager gameMap)
    {
        base.SetGameMap(gameMap);
        Stage = new BlockPartyStage(gameMap, MetaOf<BlockPartyMapMeta>(gameMap));
        return true;
    }

    public override byte[] GetParametersForStartGame() => Records.Encode(Stage.CreateStageData(0));

    public override byte[]? GetParametersForStartGameLater(string playerId) =>
        CurrentStage == null ? null : Records.Encode(CurrentStage);

    public override byte[]? GetGameRelatedData()
    {
        _localData.stage = CurrentStage;
        return CurrentStage == null ? null : base.GetGameRelatedData();
    }

    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        // Without valid data, start with a random floor until the master's next state arrives.
        if (!Records.TryDecode<BlockPartyStageData>(StartParameters, "The stage", out var stage) || !Stage.CanBuild(stage))
            stage = Stage.CreateStageData(0);
        CurrentStage = stage;
        _lastBeat = (stage.status, 0);
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        Player.Teleport(Stage.stageCenterPosition);
        Stage.BuildStage(CurrentStage!);
        if (CurrentStage!.status == SingleColor)
            AppearAboveFloor(Stage.Cells);
        EnterRole(Runner, BlockPartyMode.Layout);
        WatchIfFallenBefore();
        ShowStage(CurrentStage!);
        ExplainGame();
        yield return FadeIn();

        while (IsPlaying)
        {
            CheckFall();
            AdvanceStage(CurrentStage!);
            ShowStage(CurrentStage!);
            Referee();
            yield return Wait.Frame;
        }
    }

    protected override void OnRecordReceived(string playerId, BlockPartyPlayerData record)
    {
        if (playerId != NetworkRoom.MasterClientId || record.stage is not { } received || !Stage.CanBuild(received))
            return;
        if (CurrentStage is { } known && known.round == received.round && known.status == received.status)
            received.statusTimeElapsed = Math.Max(received.statusTimeElapsed, known.statusTimeElapsed);
        CurrentStage = received;
    }

    /// <summary>
    /// Whether a player is still in the game. A player who has just joined and not yet landed on the floor counts.
    /// </summary>
    protected override bool IsRemaining(BlockPartyPlayerData record) => !record.hasFellDown;

    private void CheckFall()
    {
        if (_localData.hasFellDown)
            return;
        var isBelowFloor = Player.position.Y < Stage.stageCenterPosition.Y - 1;
        if (Player.isGrounding ? isBelowFloor : Player.position.Y <= 0)
            DropOut();
        else
            _localData.hasStood |= Player.isGrounding;
    }

    /// <summary>Advances the clock of the stage. Only the master starts the next status.</summary>
    private void AdvanceStage(BlockPartyStageData stage)
    {
        var step = NetworkRoom.IsMasterClient ? Time.Delta : Time.Delta * FollowerPace;
        stage.statusTimeElapsed = Math.Min(stage.statusTimeElapsed + step, stage.statusTime);
        if (!NetworkRoom.IsMasterClient || stage.SecondsLeft > 0)
            return;
        if (stage.status == Preview)
            stage.Begin(Countdown, BlockPartyStageData.CountdownIn(stage.round));
        else if (stage.status == Countdown)
            stage.Begin(SingleColor, BlockPartyStageData.SingleColorSeconds);
        else
            CurrentStage = Stage.CreateStageData(stage.round + 1);
    }

    private void ShowStage(BlockPartyStageData stage)
    {
        Stage.BuildStage(stage);
        Hud.GetPart<HUDBlockParty>().SetStageStatus(stage);
        PlayBeat(stage);
    }

    /// <summary>Plays a note for each square that disappears from the count-down, and a chime when the floor vanishes.</summary>
    private void PlayBeat(BlockPartyStageData stage)
    {
        var beat = (stage.status, stage.status == Countdown ? Math.Max((int)MathF.Ceiling(stage.SecondsLeft), 1) : 0);
        if (beat != _lastBeat && stage.status != Preview)
            VEAudioPlayer.instance?.PlayUISound(stage.status == Countdown ? UI_Effect.Harp : UI_Effect.Orb);
        _lastBeat = beat;
    }
}
