namespace Quorvanel;

/// <summary>
/// The request of a new member for the current map of a crafting room. It takes its place among the edits of all members: the master
/// sends the map as it was at that place, and the new member applies all later edits.
/// </summary>
public static class MsgMapData
{
    private static RoomSession Session => RoomSession.Current;

    /// <summary>
    /// Requests the map, and waits for the response or until none can come any more. The room then holds the received map.
    /// </summary>
    public static IEnumerator<Wait> TriggerNetworkEvent()
    {
        var deadline = Time.Real + NetworkRoom.TimeoutSeconds;
        Session.AwaitsMap = true;
        // If the master hangs, the request is repeated with the next one. The room closes when its creator leaves.
        while (Session.AwaitsMap && Time.Real < deadline && NetworkRoom.HasMember(NetworkRoom.room?.creatorId))
        {
            var asked = NetworkRoom.MasterClientId;
            RoomChannel.Send(nameof(OnMsgMapsData), CallTarget.Ordered);
            yield return Wait.Until(() => !Session.AwaitsMap || NetworkRoom.MasterClientId != asked, deadline - Time.Real);
        }
        Session.AwaitsMap = false;
    }

    internal static void OnMsgMapsData(RemoteCall call)
    {
        if (call.Sender.ActorNumber == NetworkRoom.ActorId)
        {
            if (Session.AwaitsMap)
                RoomChannel.HoldMapCalls();
            return;
        }
        if (!NetworkRoom.IsMasterClient)
            return;
        if (NetworkRoom.MapsDataCraft is { } payload
            && NetworkRoom.logic?.GetMap(StandOnMapCategory.Crafting) is { } manager)
        {
            MsgCraftArtifact.FinishReading();
            var live = payload with
            {
                logic = (manager.meta as MapMetaRemote)?.logicProperties,
                owner_position = PlayersManager.activeLocalPlayer?.position ?? payload.owner_position,
            };
            RoomTasks.Start(SendLiveMap(call, live, SharedMap.Of(manager).Agreed.Copy()));
        }
        else
        {
            call.Reply(nameof(OnMsgMapsDataResponse));
        }
    }

    internal static void OnMsgMapsDataResponse(RemoteCall call)
    {
        if (!Session.AwaitsMap)
            return;
        Session.AwaitsMap = false;
        if (!call.TryRead<RoomMapsDataCraft>(0, out var payload))
            return;
        NetworkRoom.MapsDataCraft = payload;
        Backend.Rooms.IsPaused = true;
    }

    private static IEnumerator<Wait> SendLiveMap(RemoteCall asking, RoomMapsDataCraft live, Map map)
    {
        var packing = Task.Run(() => Records.EncodeLZ4(live with { data = Records.EncodeLZ4(map) }));
        yield return Wait.For(packing);
        // If the map is too large for a message, an empty response is sent, so that the new member does not wait for the timeout.
        if (!Backend.Rooms.Call(nameof(OnMsgMapsDataResponse), asking.Sender, packing.Result))
            asking.Reply(nameof(OnMsgMapsDataResponse));
    }
}
