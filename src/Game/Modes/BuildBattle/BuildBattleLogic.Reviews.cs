namespace Quorvanel;

/// <content>Sends builds to the other players, and lets everyone visit and rate them.</content>
public sealed partial class BuildBattleLogic
{
    /// <summary>
    /// The interval in seconds at which a build under review is sent again, for players who have joined meanwhile.
    /// </summary>
    private const double ArtworkInterval = 2;

    private BuildRatings _ratings = new();

    /// <summary>The local player's compressed build; null if there is none.</summary>
    private byte[]? _artworkData;

    private double _nextArtworkTime;

    /// <summary>Whether the build under review was received. Further ones from the same builder are ignored.</summary>
    private bool _hasArtwork;

    /// <summary>The build that was received and will be visited next.</summary>
    private (string Builder, byte[] Artwork)? _nextBuild;

    /// <summary>The id of the builder whose build the local player is visiting; null on the player's own site.</summary>
    public string? ShownBuilder { get; private set; }

    public override byte[]? GetGameRelatedData()
    {
        _localData.reviewingPlayerSecondsLeft = _reviewingTimer.secondsLeft;
        if (_localData.reviewingPlayer == VEPlayerData.Identify && Time.Real >= _nextArtworkTime)
        {
            _nextArtworkTime = Time.Real + ArtworkInterval;
            _localData.artworkData = _artworkData;
        }
        var bytes = base.GetGameRelatedData();
        _localData.artworkData = null;
        _localData.instantTo = false;
        return bytes;
    }

    public override void OnRemotePlayerDisconnected(string playerId)
    {
        base.OnRemotePlayerDisconnected(playerId);
        if (playerId == ShownBuilder)
            Part.EndRating();
    }

    private static void ShowWaitingHud()
    {
        EnterRole(_visitor, BuildBattleMode.Reviewing);
        Part.ShowWaiting();
    }

    private void ForgetReviews()
    {
        _ratings = new BuildRatings();
        _artworkData = null;
        _nextBuild = null;
        ShownBuilder = null;
    }

    private void PutUnderReview(string? builder)
    {
        _localData.reviewingPlayer = builder;
        _localData.rateForPlayerStars = 0;
        _hasArtwork = false;
        _nextBuild = null;
        _waitingChanges.Clear();
        if (PlayersManager.GetPlayerById(builder) != null)
            _ratings.Open(builder!);
        if (builder != VEPlayerData.Identify)
            return;
        _localData.hasReviewed = true;
        TakeArtwork(builder, _artworkData);
    }

    private void TakeArtwork(string sender, byte[]? artwork)
    {
        if (artwork == null || _hasArtwork || sender != _localData.reviewingPlayer)
            return;
        _hasArtwork = true;
        _nextBuild = (sender, artwork);
    }

    private IEnumerator<Wait> Visit(string builder, byte[] artwork)
    {
        _nextBuild = null;
        yield return FadeOut();
        PanelsManager.HideAllUIPanels();
        var maps = MapsManager.instance;
        var meta = new MapMetaRemote($"{Guid.NewGuid()}")
        {
            game = GameIds.BuildBattle,
            sun_night_mode = _site.DayNightMode,
            minBlock = _site.minBlock,
            maxBlock = _site.maxBlock,
        };
        var steps = maps.DoLoadRemoteMap(meta, artwork, CompressAlgorithm.LZMA, SpreadOverFrames);
        yield return RoomTasks.Start(RoomMaps.Load(meta, steps));

        var build = maps.GetMap(meta);
        if (build != null)
            Enter(build, builder);
        else
            ShowWaitingHud();
        if (NetworkRoom.IsMasterClient)
            _reviewingTimer.ResetTimer(ReviewingSeconds, build != null ? ReviewingSeconds : 0);
        FadeIn();
    }

    // The builder's last position is stored as the build's spawn point.
    private void Enter(MapManager build, string builder)
    {
        MapsManager.instance.DestroyMap(MapsManager.instance.HideMap(_gameMap!));
        ShownBuilder = builder;
        base.SetGameMap(MapsManager.instance.ShowMap(build));
        Player.Spawn(build.map, build.map.spawnPosition);
        _localData.instantTo = true;
        SetAlone(false);
        if (PlayersManager.GetPlayerById(builder) is not { } player)
        {
            ShowWaitingHud();
            return;
        }
        EnterRole(_visitor, player == Player ? BuildBattleMode.ReviewingSelf : BuildBattleMode.Reviewing);
        Part.SetReviewingPlayer(player, BuildSubjects.DisplayName(Subject));
        Hud.buttons.UpdateRateReceived(_localData.receivedScores);
        var popup = PanelsManager.GetUIPanel<PanelPopupRate>();
        popup.remotePlayer = player as RemotePlayer;
        popup.onRate = rating => Rate(builder, rating);
    }

    private void Rate(string builder, int rating)
    {
        // The next build may be under review already.
        if (builder != _localData.reviewingPlayer)
            return;
        Player.AddChatMessage(PanelPopupRate.GetStarsInformation(rating, force_english: true));
        _localData.rateForPlayerStars = rating;
        CountRating(builder, VEPlayerData.Identify, rating);
        Part.EndRating();
    }

    private void CountRating(string? builder, string rater, int rating)
    {
        _ratings.Add(builder, rater, rating);
        if (builder != VEPlayerData.Identify || rating == 0)
            return;
        _localData.receivedScores = _ratings.ScoreOf(builder);
        Hud.buttons.UpdateRateReceived(_localData.receivedScores);
    }
}
