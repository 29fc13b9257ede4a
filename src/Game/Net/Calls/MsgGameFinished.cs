namespace Quorvanel;

/// <summary>The master ends the round, and tells all its result.</summary>
public static class MsgGameFinished
{
    public static void TriggerNetworkEvent(NetworkMsgFinish record) =>
        RoomChannel.Send(nameof(OnMsgGameFinished), CallTarget.All, Records.Encode(record));

    /// <summary>A result that can't be read ends the round all the same.</summary>
    internal static void OnMsgGameFinished(RemoteCall call)
    {
        if (NetworkRoom.logic is { FollowsRounds: true, status: GameStatus.Playing } logic)
            logic.FinishRound(call.TryRead<NetworkMsgFinish>(0, out var result) ? result : null);
    }
}
