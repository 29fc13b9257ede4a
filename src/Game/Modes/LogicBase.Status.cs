namespace Quorvanel;

/// <content>How the status of the round follows the master: by his calls, and by every record of his state.</content>
public abstract partial class LogicBase
{
    /// <summary>A count-down of which nothing is heard for this many seconds is given up.</summary>
    private const double SilenceTimeoutSeconds = 15;

    private double _lastCountTime;

    /// <summary>
    /// The status that a call has just ended. A state of the master's may have waited in his batch meanwhile, and still
    /// tell of it.
    /// </summary>
    private GameStatus? _outdatedStatus;

    /// <summary>Whether the handshake is done. Until then the calls of the round are not meant for this member.</summary>
    public bool HasEntered { get; private set; }

    internal bool FollowsRounds => HasEntered && HasRounds;

    /// <summary>Takes over what a state of the master says.</summary>
    /// <param name="mastersStatus">How far the round is for him.</param>
    /// <param name="secondsLeft">What his clock shows, if he has told.</param>
    public void FollowMaster(GameStatus mastersStatus, int? secondsLeft)
    {
        if (!FollowsRounds || mastersStatus == _outdatedStatus)
            return;
        _outdatedStatus = null;
        status = mastersStatus;
        if (secondsLeft is { } left && NetworkRoom.room is { } room)
            timer.ResetTimer(room.time * 60, left);
    }

    /// <summary>Ends the handshake with what the master has answered.</summary>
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

    /// <summary>In the waiting room: ends a count-down or a summary that a master has left unfinished.</summary>
    private void DropStaleStatus()
    {
        if (status != GameStatus.Counting)
            _lastCountTime = Time.Real;
        if (Time.Real - _lastCountTime > SilenceTimeoutSeconds || status == GameStatus.Summary && NetworkRoom.IsMasterClient)
            status = GameStatus.Idle;
    }
}
