namespace Quorvanel;

/// <summary>
/// The request of a new member for the current map of a crafting room. Changes that the others make meanwhile are queued until
/// <see cref="CatchUp"/>, so that none is lost while the map is sent and loaded.
/// </summary>
public static class MsgMapData
{
    private static bool _isWaiting;

    /// <summary>
    /// Requests the map, and waits for the response or until none can come any more. The room then holds the received map.
    /// </summary>
    public static IEnumerator<Wait> TriggerNetworkEvent()
    {
        // A crafting room closes when its first master leaves, so a new master ends the wait.
        var asked = NetworkRoom.MasterClientId;
        _isWaiting = true;
        RoomChannel.HoldMapCalls();
        RoomChannel.Send(nameof(OnMsgMapsData), CallTarget.Master);
        try
        {
            yield return Wait.Until(() => !_isWaiting || NetworkRoom.MasterClientId != asked, NetworkRoom.TimeoutSeconds);
        }
        finally
        {
            _isWaiting = false;
        }
    }

    /// <summary>Processes everything that has happened since the map was requested.</summary>
    public static void CatchUp()
    {
        RoomChannel.ReleaseMapCalls();
        Backend.Rooms.IsPaused = false;
    }

    internal static void OnMsgMapsData(RemoteCall call)
    {
        if (NetworkRoom.IsMasterClient && NetworkRoom.MapsDataCraft is { } payload
            && NetworkRoom.logic?.GetMap(StandOnMapCategory.Crafting) is { } manager)
        {
            RoomTasks.Start(SendLiveMap(call, payload, manager));
        }
        else
        {
            call.Reply(nameof(OnMsgMapsDataResponse));
        }
    }

    internal static void OnMsgMapsDataResponse(RemoteCall call)
    {
        if (!_isWaiting)
            return;
        _isWaiting = false;
        if (!call.TryRead<RoomMapsDataCraft>(0, out var payload))
            return;
        NetworkRoom.MapsDataCraft = payload;
        Backend.Rooms.IsPaused = true;
    }

    private static IEnumerator<Wait> SendLiveMap(RemoteCall asking, RoomMapsDataCraft payload, MapManager manager)
    {
        PlayersManager.ReplayQueuedEdits();
        var map = manager.map.Copy();
        var live = payload with
        {
            logic = (manager.meta as MapMetaRemote)?.logicProperties,
            owner_position = PlayersManager.activeLocalPlayer?.position ?? payload.owner_position,
        };
        var packing = Task.Run(() => Records.EncodeLZ4(live with { data = Records.EncodeLZ4(map) }));
        yield return Wait.For(packing);
        // If the map is too large for a message, an empty response is sent, so that the new member does not wait for the timeout.
        if (!Backend.Rooms.Call(nameof(OnMsgMapsDataResponse), asking.Sender, packing.Result))
            asking.Reply(nameof(OnMsgMapsDataResponse));
    }
}
