namespace Quorvanel;

/// <summary>
/// The build battle: all players build the same subject, each on a site of their own. Then they visit and rate all builds, and
/// the one with the most stars wins.
/// </summary>
public sealed partial class BuildBattleLogic : RoundLogicWithRecords<BuildBattlePlayerData>
{
    /// <summary>The maximum time in seconds for which input is blocked while the first build is being received.</summary>
    private const double MaxBlockingSeconds = 5;

    /// <summary>The role of players who visit the builds of others: they can fly, but not build.</summary>
    private static readonly PlayerRole _visitor = new() { CanFly = true };

    private BuildBattleMapMeta _site = null!;
    private bool _isAlone;

    /// <summary>The subject of the round, as an English word that the master has chosen at random.</summary>
    public string? Subject { get; private set; }

    public BuildBattleStatus Phase => _localData.status;

    public override bool CanLatecomerLead => false;

    private static HUDBuildBattle Part => Hud.GetPart<HUDBuildBattle>();

    public override bool SetGameMap(MapManager gameMap)
    {
        _site = MetaOf<BuildBattleMapMeta>(gameMap);
        return base.SetGameMap(gameMap);
    }

    /// <summary>Each player builds on a site alone. They only share the build under review.</summary>
    public override MapManager? GetSharedMap(StandOnMapCategory category) =>
        category != StandOnMapCategory.Game || ShownBuilder != null && ShownBuilder == _localData.reviewingPlayer
            ? GetMap(category)
            : null;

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

        yield return RoomTasks.Start(CompressBuild());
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

    /// <summary>Loads the site from its file again, which removes everything that was built.</summary>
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

    /// <summary>
    /// An empty progress callback. Maps that are loaded with a progress callback are built over several frames.
    /// </summary>
    private static void SpreadOverFrames(float progress) { }

    private void BeginBuilding(string subject)
    {
        SetPlayerStandOnMap(StandOnMapCategory.Game);
        SetAlone(true);
        Hud.building.SetCraftingMapMeta(null);
        EnterRole(PlayerRole.Builder, BuildBattleMode.Building);
        Hud.information.ShowInformations(subject, VELocalization.Get("bb_build_tips"));
        FadeIn();
    }

    /// <summary>Hides or shows all other players. They are hidden while the local player is building.</summary>
    private void SetAlone(bool isAlone)
    {
        _isAlone = isAlone;
        foreach (var player in PlayersManager.remotePlayers.Values)
            player.isHidden = isAlone;
    }

    private IEnumerator<Wait> CompressBuild()
    {
        PanelsManager.HideAllUIPanels();
        PanelsManager.ShowUIPanel<PanelBlocking>();
        if (_gameMap!.SaveMapDataQuicklyToBytes() is { } compression)
        {
            yield return Wait.For(compression);
            if (BuildBattlePlayerData.CanCarry(compression.Result))
                _artworkData = compression.Result;
            else
                Hud.messages.AddSystemMessage(VELocalization.Get("bb_too_large"));
        }
        _localData.hasBuiltSomething = _artworkData != null;
        _localData.hasCompressed = true;
    }

    /// <summary>Does what every phase needs in each frame.</summary>
    private Wait Supervise()
    {
        // Lava and holes in a build must not kill a player or lead out of the map.
        if (Player.IsKilled)
            Player.OnRevive();
        if (!_site.IsValidPosition(Player.position))
            Player.Teleport(_gameMap!.map.spawnPosition);
        if (IsReferee)
            AdvancePhase();
        Referee();
        return Wait.Frame;
    }
}
