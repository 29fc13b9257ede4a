namespace Quorvanel;

/// <summary>
/// Everybody builds the same subject, alone on his own copy of the site. Then all visit one build after the other and rate
/// it, and the most stars win.
/// </summary>
public sealed partial class BuildBattleLogic : RoundLogicWithRecords<BuildBattlePlayerData>
{
    /// <summary>The seconds for which the screen is blocked at most, while the first build is on its way.</summary>
    private const double MaxBlockingSeconds = 5;

    /// <summary>Flies over the builds of the others.</summary>
    private static readonly PlayerRole _visitor = new() { CanFly = true };

    private BuildBattleMapMeta _site = null!;
    private Vector3 _entrance;
    private bool _isAlone;

    /// <summary>The English word, as the master has told it.</summary>
    public string? Subject { get; private set; }

    public BuildBattleStatus Phase => _localData.status;

    public override bool CanNewcomerLead => false;

    private static HUDBuildBattle Part => Hud.GetPart<HUDBuildBattle>();

    public override bool SetGameMap(MapManager gameMap)
    {
        _site = MetaOf<BuildBattleMapMeta>(gameMap);
        _entrance = gameMap.map.spawnPosition;
        return base.SetGameMap(gameMap);
    }

    public override byte[] GetParametersForStartGame() => Records.Encode(BuildSubjects.All.GetRandomItem());

    protected override void OnRoundAnnounced()
    {
        base.OnRoundAnnounced();
        Subject = Records.TryDecode<string>(StartParameters, "The subject", out var subject) ? subject : null;
        ForgetReviews();
    }

    protected override IEnumerable<Wait> PlayRound()
    {
        var subject = BuildSubjects.DisplayName(Subject);
        BeginBuilding(subject);
        while (IsPlaying && Phase == BuildBattleStatus.Building)
        {
            _localData.hasBuiltSomething |= _gameMap!.hasBlocksChanged;
            Part.UpdateRemainingTimeProgress(subject, timer);
            yield return Supervise();
        }
        Player.canCraft = false;
        if (!IsPlaying)
            yield break;

        yield return RoomTasks.Start(PackBuild());
        var blockingEnd = Time.Real + MaxBlockingSeconds;
        while (IsPlaying && _nextBuild == null && Time.Real < blockingEnd)
            yield return Supervise();
        if (IsPlaying && _nextBuild == null)
            ShowWaitingHud();

        while (IsPlaying)
        {
            if (_nextBuild is { } build)
                yield return RoomTasks.Start(Visit(build.Builder, build.Artwork));
            Part.UpdateProgress(_reviewingTimer.percentLeft);
            yield return Supervise();
        }
    }

    protected override NetworkMsgFinish? Judge() => _localData is { status: BuildBattleStatus.Reviewing, reviewingPlayer: null }
        ? ResultByPoints(player => _ratings.ScoreOf(player.identify!))
        : null;

    protected override IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryBuildBattle>();

    /// <summary>The site is read from its file again, whatever was built on it.</summary>
    protected override IEnumerable<Wait> ClearRound()
    {
        PanelsManager.HideAllUIPanels();
        SetAlone(false);
        SetPlayerStandOnMap(StandOnMapCategory.WaitingRoom);
        MapsManager.instance.DestroyMap(_gameMap!);
        _gameMap = null;
        yield return RoomTasks.Start(RoomMaps.Load(_site, MapsManager.instance.DoLoadMap(_site, SpreadOverFrames)));
        SetGameMap(MapsManager.instance.GetMap(_site) ?? throw new InvalidDataException("Failed to load the game map."));
    }

    protected override void OnRecordReceived(string playerId, BuildBattlePlayerData record)
    {
        if (playerId == NetworkRoom.MasterClientId)
            FollowPhase(record);
        if (PlayersManager.GetRemotePlayer(playerId) is { } player)
        {
            player.isHidden = _isAlone;
            player.instantMoveTo |= record.instantTo;
        }
        TakeArtwork(playerId, record.artworkData);
        CountRating(record.reviewingPlayer, playerId, record.rateForPlayerStars);
    }

    /// <summary>A map whose progress is listened to is built over several frames.</summary>
    private static void SpreadOverFrames(float progress) { }

    private void BeginBuilding(string subject)
    {
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        SetAlone(true);
        EnterRole(PlayerRole.Builder, Hud.ShowHUDForBuildBattleBuilding);
        Hud.information.ShowInformations(subject, VELocalization.Get("bb_build_tips"));
        FadeIn();
    }

    /// <summary>The others are not seen by one who is still on his own copy of the site.</summary>
    private void SetAlone(bool isAlone)
    {
        _isAlone = isAlone;
        foreach (var player in PlayersManager.remotePlayers.Values)
            player.isHidden = isAlone;
    }

    private IEnumerator<Wait> PackBuild()
    {
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<PanelBlocking>();
        if (_gameMap!.SaveMapDataQuicklyToBytes() is { } packing)
        {
            yield return Wait.For(packing);
            if (BuildBattlePlayerData.CanCarry(packing.Result))
                _artworkData = packing.Result;
            else
                Hud.messages.AddSystemMessage(VELocalization.Get("bb_too_large"));
        }
        _localData.hasBuiltSomething = _artworkData != null;
        _localData.hasCompressed = true;
    }

    /// <summary>What is done in every frame of every phase.</summary>
    private Wait Supervise()
    {
        // Nobody dies or gets lost here, whatever lava or holes a build has.
        if (Player.IsKilled)
            Player.OnRevive();
        if (!_site.IsValidPosition(Player.position))
            Player.Teleport(_entrance);
        if (IsReferee)
            AdvancePhase();
        Referee();
        return Wait.Frame;
    }
}
