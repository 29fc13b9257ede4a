namespace Quorvanel;

/// <summary>
/// The base for games with rounds. A game defines how a round is played and when it is decided. The start, the clock, the summary
/// and the return to the waiting room are the same for all.
/// </summary>
public abstract class RoundLogic : LogicBase
{
    /// <summary>
    /// The time in seconds between two passes of a round's loop, in games that need not react in each frame.
    /// </summary>
    protected const double PassSeconds = 0.1;

    /// <summary>
    /// The minimum duration of a round in seconds, so that all players have time to load it before it can be decided.
    /// </summary>
    private const double MinRoundSeconds = 20;

    private bool _isAnnounced;
    private double _startTime;
    private double? _decidedTime;

    /// <summary>The data that the master has sent for the round. It is not validated.</summary>
    protected byte[]? StartParameters { get; private set; }

    /// <summary>
    /// Whether the present round is running. It is false as soon as the master has ended it, or has started the next one.
    /// </summary>
    protected bool IsPlaying => status == GameStatus.Playing && !_isAnnounced;

    /// <summary>Whether this machine decides the round: it is the master, and the minimum duration is over.</summary>
    protected bool IsReferee => NetworkRoom.IsMasterClient && Time.Real - _startTime >= MinRoundSeconds;

    protected bool IsTimeUp => timer.secondsLeft < 1;

    /// <summary>
    /// The time in seconds for which a round must stay decided before its result is sent. Kills are counted by the killer's
    /// machine, so the master receives them later than the death.
    /// </summary>
    protected virtual double SecondsToSettle => 0;

    /// <summary>Returns the data for players who join during the round. By default, it is the same as at the start.</summary>
    public override byte[]? GetParametersForStartGameLater(string playerId) => StartParameters;

    public sealed override void SetParametersForStartGame(byte[]? parameters)
    {
        StartParameters = parameters;
        _isAnnounced = status == GameStatus.Playing;
        if (!_isAnnounced)
            return;
        StartClock();
        Player.killed = Conditions.GetValueOrDefault(VEPlayerData.Identify)?.killed ?? 0;
        Player.deaded = 0;
        DropLeftovers();
        OnRoundAnnounced();
    }

    public sealed override IEnumerator<Wait> StartGameLogic()
    {
        // The master's state may report the round before the call that starts it has arrived.
        yield return Wait.Until(() => _isAnnounced || status != GameStatus.Playing, NetworkRoom.TimeoutSeconds);
        if (status != GameStatus.Playing)
            yield break;
        if (!_isAnnounced)
            throw new TimeoutException("The master has not sent the start data of the round.");
        _isAnnounced = false;

        foreach (var wait in PlayRound())
            yield return wait;
        yield return FadeOut();
        if (HasFinishParameters)
            yield return RoomTasks.Start(ShowSummary(paramFinishGame!));
        foreach (var wait in ClearRound())
            yield return wait;
        // If this machine has hung, the next round may be announced by now, and its first messages have arrived.
        if (!_isAnnounced)
            DropLeftovers();
    }

    /// <summary>Returns the description of the game's map.</summary>
    /// <exception cref="InvalidDataException">The map belongs to another game.</exception>
    protected static T MetaOf<T>(MapManager gameMap) where T : MapMeta =>
        gameMap.meta as T ?? throw new InvalidDataException("Failed to find the game map.");

    /// <summary>Creates a result with a single group.</summary>
    /// <param name="ranking">The players' entries, best first.</param>
    /// <param name="winner">The side that has won, in games with two sides.</param>
    protected static NetworkMsgFinish ResultOf(IEnumerable<NetworkMsgFinishPlayer> ranking, string? winner = null) => new()
    {
        reason = NetworkMsgFinishReason.Logic,
        groups = [new NetworkMsgFinishGroup { players = [.. ranking] }],
        parameters = winner,
    };

    /// <summary>Creates a result with all players of the room, sorted by their points.</summary>
    protected static NetworkMsgFinish ResultByPoints(Func<PlayerBase, int> pointsOf, string? winner = null)
    {
        var entries = PlayersManager.AllPlayers.Select(player =>
            new NetworkMsgFinishPlayer { id = player.identify!, points = pointsOf(player) });
        return ResultOf(entries.OrderByDescending(entry => entry.points), winner);
    }

    protected static void ShowBanner(string titleKey, string textKey) =>
        Hud.information.ShowInformations(VELocalization.Get(titleKey), VELocalization.Get(textKey));

    /// <summary>Shows the game's name and description on the HUD's banner, for new players.</summary>
    protected static void ExplainGame()
    {
        if (ClassesManager.GetMeta(NetworkRoom.room!.game) is ClassMetaVisible game)
            Hud.information.ShowInformations(game.GameName, game.GameDescription);
    }

    /// <summary>
    /// Removes what the players of the last round have changed and left behind. Called at its end, and before the next one.
    /// </summary>
    protected virtual void DropLeftovers() { }

    /// <summary>
    /// Resets the data of the last round. The first messages of the new
    /// one may arrive from now on, shortly before <see cref="PlayRound"/>.
    /// </summary>
    protected virtual void OnRoundAnnounced() { }

    /// <summary>
    /// Runs the round as long as <see cref="IsPlaying"/> is true, starting on a black screen. It must call <see cref="Referee"/>
    /// in its loop. After an exception, the player is returned to the lobby with a message.
    /// </summary>
    protected abstract IEnumerable<Wait> PlayRound();

    /// <summary>
    /// Returns the result once the round is decided, or null before that. Only called on the machine that decides the round.
    /// </summary>
    protected abstract NetworkMsgFinish? Judge();

    /// <summary>Opens the summary for this game.</summary>
    protected virtual IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryRank>();

    /// <summary>Whether the local player's side has won, so that a fanfare is played.</summary>
    protected virtual bool HasWon(NetworkMsgFinish result) => false;

    /// <summary>Resets maps and player after the summary, while the screen is black.</summary>
    protected virtual IEnumerable<Wait> ClearRound() => [];

    /// <summary>
    /// Resets the clock to the full duration. Called when the round is announced, and again by games that load a map first.
    /// </summary>
    protected void StartClock()
    {
        timer.ResetTimer(NetworkRoom.room!.time * 60);
        _startTime = Time.Real;
        _decidedTime = null;
    }

    /// <summary>Advances the master's clock, and ends the round when it is decided or no other player is left.</summary>
    protected void Referee()
    {
        if (NetworkRoom.IsMasterClient)
            timer.UpdateTimer();
        if (!IsPlaying || !IsReferee)
            return;
        var isAlone = PlayersManager.GetRemotePlayersCount() == 0;
        var result = isAlone ? new NetworkMsgFinish { reason = NetworkMsgFinishReason.NoPlayers } : Judge();
        _decidedTime = result == null ? null : _decidedTime ?? Time.Real;
        if (result != null && Time.Real - _decidedTime >= SecondsToSettle)
            MsgGameFinished.TriggerNetworkEvent(result);
    }

    private IEnumerator<Wait> ShowSummary(NetworkMsgFinish result)
    {
        PanelsManager.HideAllUIPanels();
        var summary = OpenSummary();
        summary.FillContent(result);
        VEAudioPlayer.instance?.PlayGameFinishEffect(HasWon(result));
        yield return FadeIn();
        yield return Wait.Until(() => !summary.active || summary.isCountdownFinished);
        yield return FadeOut();
    }
}
