namespace Quorvanel;

/// <summary>
/// Who joins a crafting room asks the master for the map as it is now. What the others build from then on waits at the
/// joiner until <see cref="CatchUp"/>, so that he misses nothing while the map travels and loads.
/// </summary>
public static class MsgMapData
{
    private static bool _isWaiting;

    /// <summary>Ends with the answer, or when none can come. If it was a map, the room holds that.</summary>
    public static IEnumerator<Wait> TriggerNetworkEvent()
    {
        // A crafting room does not outlast its first master.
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

    /// <summary>Lets everything in that has happened since the map was asked for.</summary>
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
        // Of a map that is too large for a message he hears at once, instead of waiting for it.
        if (!Backend.Rooms.Call(nameof(OnMsgMapsDataResponse), asking.Sender, packing.Result))
            asking.Reply(nameof(OnMsgMapsDataResponse));
    }
}
