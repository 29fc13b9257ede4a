namespace Quorvanel;

/// <summary>The master's message that the round has ended, with its result.</summary>
public static class MsgGameFinished
{
    public static void TriggerNetworkEvent(NetworkMsgFinish record) =>
        RoomChannel.Send(nameof(OnMsgGameFinished), CallTarget.All, Records.Encode(record));

    /// <summary>Ends the round, even if its result can't be read.</summary>
    internal static void OnMsgGameFinished(RemoteCall call)
    {
        if (NetworkRoom.logic is { FollowsRounds: true, status: GameStatus.Playing } logic)
            logic.FinishRound(call.TryRead<NetworkMsgFinish>(0, out var result) ? result : null);
    }
}
