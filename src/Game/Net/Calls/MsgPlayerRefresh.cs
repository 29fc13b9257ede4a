/*
 * Carries profile changes to the other members as a compressed record, which receivers apply under
 * the sender's id from the call, or ignore if it can't be decoded.
 */
namespace Quorvanel;

/// <summary>The message with the changes of a member's profile.</summary>
public static class MsgPlayerRefresh
{
    public static void TriggerNetworkEvent(NetworkMsgPlayerData delta) =>
        RoomChannel.Send(nameof(OnMsgPlayerRefresh), CallTarget.Others, Records.EncodeLZ4(delta));

    internal static void OnMsgPlayerRefresh(RemoteCall call)
    {
        if (call.TryRead<NetworkMsgPlayerData>(0, out var delta))
            PlayersManager.OnRemotePlayerRefreshed(call.Sender.Identify, delta);
    }
}
