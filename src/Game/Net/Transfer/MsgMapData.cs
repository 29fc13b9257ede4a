namespace Quorvanel;

/// <summary>
/// The request of a new member for the current map of a crafting room. It takes its place among the edits of all members: the master
/// sends the map as it was at that place, and the new member applies all later edits.
/// </summary>
public static class MsgMapData
{
    /// <summary>The maximum size of a compressed map. A larger one is not sent.</summary>
    private const int MaxMapBytes = 16 << 20;

    private static RoomSession Session => RoomSession.Current;

    /// <summary>
    /// Requests the map, and waits until it is complete or can't come any more. The room then holds the received map.
    /// </summary>
    /// <param name="progress">Callback that gets the progress, from 0 to 1.</param>
    public static IEnumerator<Wait> TriggerNetworkEvent(Action<float> progress)
    {
        var map = Session.IncomingMap = new IncomingMap();
        // If the master hangs, the request is repeated with the next one. The room closes when its creator leaves.
        while (IsComing() && NetworkRoom.HasMember(NetworkRoom.room?.creatorId))
        {
            var asked = NetworkRoom.MasterClientId;
            map.Restart();
            RoomChannel.Send(nameof(OnMsgMapsData), CallTarget.Ordered);
            while (IsComing() && NetworkRoom.MasterClientId == asked)
            {
                progress(map.Progress);
                yield return Wait.Frame;
            }
        }
        Session.IncomingMap = null;

        bool IsComing() => Session.IncomingMap != null && !map.IsOverdue;
    }

    internal static void OnMsgMapsData(RemoteCall call)
    {
        if (call.Sender.ActorNumber == NetworkRoom.ActorId)
        {
            if (Session.IncomingMap != null)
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

    /// <summary>Sends the next piece to a new member who has received the others.</summary>
    internal static void OnMsgMapsDataNext(RemoteCall call)
    {
        if (call.IntegerAt(0) is { } start && call.IntegerAt(1) is { } size)
            SendPiece(call, start, size);
    }

    internal static void OnMsgMapsDataResponse(RemoteCall call)
    {
        if (Session.IncomingMap is not { } map)
            return;
        if (call.TryRead<byte[]>(0, out var piece) && call.IntegerAt(1) is { } start && call.IntegerAt(2) is { } total)
        {
            // A former master's piece comes too late, and tiny ones would make the player wait for ever.
            if (start != map.Received || piece.Length < Math.Min(IncomingMap.MinPieceSize, total - start))
                return;
            map.Add(piece, total);
            if (map.Received < Math.Min(total, MaxMapBytes))
            {
                call.Reply(nameof(OnMsgMapsDataNext), map.Received, map.PieceSize);
                return;
            }
        }
        Session.IncomingMap = null;
        if (map.Received == 0 || !Records.TryDecode<RoomMapsDataCraft>(map.ToArray(), call.Name, out var payload))
            return;
        NetworkRoom.MapsDataCraft = payload;
        Backend.Rooms.IsPaused = true;
    }

    private static IEnumerator<Wait> SendLiveMap(RemoteCall asking, RoomMapsDataCraft live, Map map)
    {
        var packing = Task.Run(() => Records.EncodeLZ4(live with { data = Records.EncodeLZ4(map) }));
        yield return Wait.For(packing);
        if (!NetworkRoom.HasMember(asking.Sender.Identify))
            yield break;
        // If the map is too large, an empty response is sent, so that the new member does not wait for the timeout.
        if (packing.Result.Length > MaxMapBytes)
        {
            asking.Reply(nameof(OnMsgMapsDataResponse));
            yield break;
        }
        Session.OutgoingMaps[asking.Sender.Identify] = packing.Result;
        SendPiece(asking, 0, IncomingMap.MinPieceSize);
    }

    private static void SendPiece(RemoteCall request, int start, int size)
    {
        if (!Session.OutgoingMaps.TryGetValue(request.Sender.Identify, out var map) || start < 0 || start >= map.Length)
            return;
        var end = Math.Min(start + Math.Clamp(size, IncomingMap.MinPieceSize, IncomingMap.MaxPieceSize), map.Length);
        request.Reply(nameof(OnMsgMapsDataResponse), Records.Encode(map[start..end]), start, map.Length);
        if (end == map.Length)
            Session.OutgoingMaps.Remove(request.Sender.Identify);
    }
}
