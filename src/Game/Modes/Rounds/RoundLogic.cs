namespace Quorvanel;

/// <summary>
/// A game that is played in rounds. The game says how a round is played and when it is decided; the start, the master's
/// checks, the summary and the way back to the waiting room are the same for all.
/// </summary>
public abstract class RoundLogic : LogicBase
{
    /// <summary>No round is decided before everybody has had these seconds to arrive.</summary>
    private const double MinRoundSeconds = 20;

    private bool _isAnnounced;
    private double _startTime;
    private double? _decidedTime;

    /// <summary>What the master has said at the start of the round, or to one who joined late. It is unchecked.</summary>
    protected byte[]? StartParameters { get; private set; }

    /// <summary>False as soon as the master has ended the round that is played here, or has begun the next.</summary>
    protected bool IsPlaying => status == GameStatus.Playing && !_isAnnounced;

    /// <summary>Whether this machine is the master, and the round has lasted long enough for its checks.</summary>
    protected bool IsReferee => NetworkRoom.IsMasterClient && Time.Real - _startTime >= MinRoundSeconds;

    protected bool IsTimeUp => timer.secondsLeft < 1;

    /// <summary>
    /// How many seconds a round must stay decided before its result is sent. A kill is counted by the killer, so the master
    /// hears of it later than of the death.
    /// </summary>
    protected virtual double SecondsToSettle => 0;

    /// <summary>Unless a game says otherwise, one who joins late is told what all were told.</summary>
    public override byte[]? GetParametersForStartGameLater(string playerId) => StartParameters;

    public sealed override void SetParametersForStartGame(byte[]? parameters)
    {
        StartParameters = parameters;
        _isAnnounced = status == GameStatus.Playing;
        if (!_isAnnounced)
            return;
        StartClock();
        OnRoundAnnounced();
    }

    public sealed override IEnumerator<Wait> StartGameLogic()
    {
        // The master's state can tell of a round before his call does.
        yield return Wait.Until(() => _isAnnounced || status != GameStatus.Playing, NetworkRoom.TimeoutSeconds);
        if (status != GameStatus.Playing)
            yield break;
        if (!_isAnnounced)
            throw new TimeoutException("The master has not told how the round begins.");
        _isAnnounced = false;

        foreach (var wait in PlayRound())
            yield return wait;
        yield return FadeOut();
        if (HasFinishParameters)
            yield return RoomTasks.Start(ShowSummary(paramFinishGame!));
        foreach (var wait in ClearRound())
            yield return wait;
    }

    /// <exception cref="InvalidDataException">It is a map of another game.</exception>
    protected static T MetaOf<T>(MapManager gameMap) where T : MapMeta =>
        gameMap.meta as T ?? throw new InvalidDataException("Failed to find the game map.");

    /// <summary>A result with one group.</summary>
    /// <param name="ranking">The best first.</param>
    /// <param name="winner">The side that has won, in a game that has sides.</param>
    protected static NetworkMsgFinish ResultOf(IEnumerable<NetworkMsgFinishPlayer> ranking, string? winner = null) => new()
    {
        reason = NetworkMsgFinishReason.Logic,
        groups = [new NetworkMsgFinishGroup { players = [.. ranking] }],
        parameters = winner,
    };

    /// <summary>A result with all players of the room, by their points.</summary>
    protected static NetworkMsgFinish ResultByPoints(Func<PlayerBase, int> pointsOf, string? winner = null)
    {
        var entries = PlayersManager.AllPlayers.Select(player =>
            new NetworkMsgFinishPlayer { id = player.identify!, points = pointsOf(player) });
        return ResultOf(entries.OrderByDescending(entry => entry.points), winner);
    }

    protected static void ShowBanner(string titleKey, string textKey) =>
        Hud.information.ShowInformations(VELocalization.Get(titleKey), VELocalization.Get(textKey));

    /// <summary>Tells one who is new to the game what it is about, on the HUD's banner.</summary>
    protected static void ExplainGame()
    {
        if (ClassesManager.GetMeta(NetworkRoom.room!.game) is ClassMetaVisible game)
            Hud.information.ShowInformations(game.GameName, game.GameDescription);
    }

    /// <summary>
    /// Forgets the last round. This one's first messages may arrive from now on, a moment before <see cref="PlayRound"/>.
    /// </summary>
    protected virtual void OnRoundAnnounced() { }

    /// <summary>
    /// From a dark screen, for as long as <see cref="IsPlaying"/>; it calls <see cref="Referee"/> in its loop. If it throws, the
    /// player is led to the lobby with a message.
    /// </summary>
    protected abstract IEnumerable<Wait> PlayRound();

    /// <summary>The result, once the round is decided; else null. Only the referee is asked.</summary>
    protected abstract NetworkMsgFinish? Judge();

    /// <summary>Shows the game's kind of summary.</summary>
    protected virtual IRoundSummary OpenSummary() => PanelsManager.ShowUIPanel<PanelSummaryRank>();

    /// <summary>Whether the local player is on the side that has won, and hears it.</summary>
    protected virtual bool HasWon(NetworkMsgFinish result) => false;

    /// <summary>On the dark screen after the summary: undoes what the round has done to maps and player.</summary>
    protected virtual IEnumerable<Wait> ClearRound() => [];

    /// <summary>Gives the round its full time. That is done when it is announced, and again by a game that loads first.</summary>
    protected void StartClock()
    {
        timer.ResetTimer(NetworkRoom.room!.time * 60);
        _startTime = Time.Real;
        _decidedTime = null;
    }

    /// <summary>On the master: advances the clock, and ends the round when it is decided or he is left alone.</summary>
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
