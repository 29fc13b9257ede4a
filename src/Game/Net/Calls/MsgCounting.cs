namespace Quorvanel;

/// <summary>The request for a new round, which any member may send to the master.</summary>
public static class MsgCountingStart
{
    public static void TriggerNetworkEvent() => RoomChannel.Send(nameof(OnMsgCountingStart), CallTarget.Master);

    internal static void OnMsgCountingStart(RemoteCall call)
    {
        if (NetworkRoom.IsMasterClient && NetworkRoom.logic is { FollowsRounds: true, status: GameStatus.Idle })
            MsgCounting.TriggerNetworkEvent(MsgCounting.COUNT_DOWN_SECONDS);
    }
}

/// <summary>The count-down of the master to the start of a round, which all members see.</summary>
public static class MsgCounting
{
    public const int COUNT_DOWN_SECONDS = 10;

    private static GameTask? _nextStep;

    /// <summary>Raised each second with the remaining seconds, and their share of the whole count-down.</summary>
    public static event Action<int, float>? OnCountingDown;

    public static void TriggerNetworkEvent(int seconds) => RoomChannel.Send(nameof(OnMsgCounting), CallTarget.All, seconds);

    internal static void OnMsgCounting(RemoteCall call)
    {
        if (NetworkRoom.logic is not { FollowsRounds: true } logic
            || call.IntegerAt(0) is not (>= 1 and <= COUNT_DOWN_SECONDS and var seconds))
        {
            return;
        }
        logic.CountDown();
        OnCountingDown?.Invoke(seconds, (float)seconds / COUNT_DOWN_SECONDS);
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Harp);
        _nextStep?.Stop();
        _nextStep = RoomTasks.Start(ShowNextCountDown(logic, seconds));
    }

    internal static void OnMsgStart(RemoteCall call)
    {
        if (NetworkRoom.logic is not { FollowsRounds: true } logic)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Orb);
        logic.StartRound(call.BytesAt(0));
    }

    /// <summary>
    /// Waits for the next second, at which the master sends the next number. All members run this, since each may become master.
    /// </summary>
    private static IEnumerator<Wait> ShowNextCountDown(LogicBase logic, int seconds)
    {
        yield return Wait.RealSeconds(1);
        // A master that hangs is replaced within seconds, and the new one continues. Receiving the next number stops this task.
        yield return Wait.Until(() => NetworkRoom.IsMasterClient || logic.status != GameStatus.Counting);
        if (logic.status != GameStatus.Counting)
            yield break;
        if (PlayersManager.GetAllPlayersCount() < logic.MinPlayersToStart)
            logic.status = GameStatus.Idle;
        else if (seconds > 1)
            TriggerNetworkEvent(seconds - 1);
        else
            RoomChannel.Send(nameof(OnMsgStart), CallTarget.All, logic.GetParametersForStartGame());
    }
}
