namespace Quorvanel;

/// <content>Keeps the status of the round in sync with the master's calls and states.</content>
public abstract partial class LogicBase
{
    /// <summary>The timeout in seconds after which a count-down without any call from the master is cancelled.</summary>
    private const double SilenceTimeoutSeconds = 15;

    private double _lastCountTime;

    /// <summary>
    /// The status before the last call. A state that the master has sent before that call may arrive after it, and must
    /// not set the old status again.
    /// </summary>
    private GameStatus? _outdatedStatus;

    /// <summary>Whether the player has finished joining the room. Calls about the round are ignored until then.</summary>
    public bool HasEntered { get; private set; }

    internal bool FollowsRounds => HasEntered && HasRounds;

    /// <summary>Applies the status in a state of the master.</summary>
    /// <param name="mastersStatus">The master's status.</param>
    /// <param name="secondsLeft">The seconds left on the master's clock, if the state contains them.</param>
    public void FollowMaster(GameStatus mastersStatus, int? secondsLeft)
    {
        if (!FollowsRounds || mastersStatus == _outdatedStatus)
            return;
        _outdatedStatus = null;
        status = mastersStatus;
        if (secondsLeft is { } left && NetworkRoom.room is { } room)
            timer.ResetTimer(room.time * 60, left);
    }

    /// <summary>Finishes joining the room, with the status that the master has sent.</summary>
    internal void Enter(GameStatus mastersStatus, byte[]? parameters)
    {
        if (HasRounds)
            Announce(mastersStatus);
        SetParametersForStartGame(status == GameStatus.Playing ? parameters : null);
        HasEntered = true;
    }

    internal void CountDown() => Announce(GameStatus.Counting);

    internal void StartRound(byte[]? parameters)
    {
        Announce(GameStatus.Playing);
        _waitingChanges.Clear();
        Conditions.Clear();
        paramFinishGame = null;
        SetParametersForStartGame(parameters);
    }

    internal void FinishRound(NetworkMsgFinish? result)
    {
        Announce(GameStatus.Summary);
        paramFinishGame = result;
    }

    private void Announce(GameStatus next)
    {
        status = next;
        _outdatedStatus = next == GameStatus.Idle ? null : next - 1;
        _lastCountTime = Time.Real;
    }

    /// <summary>Resets a count-down or a summary that a master has left unfinished. Called in the waiting room.</summary>
    private void DropStaleStatus()
    {
        if (status != GameStatus.Counting)
            _lastCountTime = Time.Real;
        if (Time.Real - _lastCountTime > SilenceTimeoutSeconds || status == GameStatus.Summary && NetworkRoom.IsMasterClient)
            status = GameStatus.Idle;
    }
}
