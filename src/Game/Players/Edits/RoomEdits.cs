using State = Quorvanel.NetworkMsgPlayerRegularData;

namespace Quorvanel;

/// <summary>
/// Passes the edits of all players to the maps that they name. Shown or not, each of the room's maps gets all of its edits.
/// </summary>
public static class RoomEdits
{
    private static LocalPlayer Local => PlayersManager.localPlayer;

    /// <summary>Returns whether an action has to take effect in the same order for all members.</summary>
    public static bool IsOrdered(NetworkMsgPlayerAction? action) =>
        MapEdit.IsEdit(action) || action is NetworkMsgPlayerActionPutPainting;

    /// <summary>Whether the shown map is the same for all members of a room, and not the local player's alone.</summary>
    public static bool IsShared(MapManager shown) => NetworkRoom.logic?.GetSharedMap(Local.standOnMap) == shown;

    /// <summary>Applies an edit of the local player to the shown map, and sends it to the other members of the room.</summary>
    /// <returns>False if it is not possible. Nothing has changed then.</returns>
    public static bool Do(NetworkMsgPlayerAction action)
    {
        if (MapsManager.activedMapManager is not { } manager)
            return false;
        var edit = new MapEdit(action, Local.identify ?? "", Local.standOnMap, Local.position, NetworkRoom.IsMasterClient);
        if (!IsShared(manager))
            return edit.Apply(manager);
        if (!SharedMap.Of(manager).Do(edit))
            return false;
        Local.AddNetworkMsgAction(action);
        return true;
    }

    /// <summary>Applies the edits of a state, which the server returns to all members in the same order.</summary>
    /// <param name="authorId">The player who has sent the state, which may be the local one.</param>
    /// <param name="isFromMaster">Whether that player was the master.</param>
    public static void Receive(string authorId, bool isFromMaster, State state)
    {
        if (!state.actions.Exists(IsOrdered))
            return;
        List<MapEdit> edits = [];
        foreach (var action in state.actions)
        {
            if (action is NetworkMsgPlayerActionPutPainting painting)
                NetworkRoom.logic?.ReceivePainting(authorId, painting);
            else if (MapEdit.IsEdit(action))
                edits.Add(new MapEdit(action!, authorId, state.StandOnMap, state.position, isFromMaster));
        }
        if (edits.Count > 0)
            Receive(state.StandOnMap, edits);
    }

    /// <summary>Asks the new master for the indices of those decorations that the old one has not responded to.</summary>
    public static void RepeatRequests()
    {
        if (NetworkRoom.logic?.GetMap(StandOnMapCategory.Crafting) is not { } manager)
            return;
        foreach (var request in SharedMap.Of(manager).Requests)
            Local.AddNetworkMsgAction(request.Action);
    }

    /// <summary>Apart from its caller, because the lambda would also allocate for all the states without edits.</summary>
    private static void Receive(StandOnMapCategory map, List<MapEdit> edits) =>
        NetworkRoom.logic?.ChangeMap(map, manager => Receive(manager, edits));

    private static void Receive(MapManager manager, List<MapEdit> edits)
    {
        // Own edits mostly need no work when they return. Those of others are one change, however many they are.
        using var change = edits[0].AuthorId == Local.identify ? default : SharedMap.Of(manager).BeginChange();
        foreach (var edit in edits)
        {
            try
            {
                Receive(manager, edit);
            }
            catch (Exception failure)
            {
                Log.Error($"An edit of {edit.AuthorId} failed: {failure}");
            }
        }
    }

    private static void Receive(MapManager manager, MapEdit edit)
    {
        if (edit.Action is NetworkMsgPlayerCraftDecoration or NetworkMsgPlayerCraft { type: ActionCraftType.DestroyFurniture })
            MsgCraftArtifact.FinishReading();
        if (edit.IsRequest)
        {
            if (NetworkRoom.IsMasterClient)
                Respond(manager, edit);
            return;
        }

        var (target, decoration) = (manager.map.GetBlock(edit.Cell), edit.FindDecoration(manager.map));
        var hasSucceeded = SharedMap.Of(manager).Receive(edit, out var isAwaited);
        if (!hasSucceeded && isAwaited)
            Refund(edit);
        else if (hasSucceeded && edit.AuthorId != Local.identify)
            Show(manager, edit, target, decoration);
    }

    /// <summary>
    /// Assigns an index to a decoration, as the room's master. It takes its place in the map when the response comes back. If there is
    /// no room for it, its creator learns that in the same way.
    /// </summary>
    private static void Respond(MapManager manager, MapEdit request)
    {
        var placed = (NetworkMsgPlayerCraftDecoration)request.Action;
        placed.status = ActionCraftDecorationStatus.Response;
        placed.creator = request.AuthorId;
        placed.decoration!.index = manager.map.GetDecorationIndexDelayed();
        Local.AddNetworkMsgAction(placed);
    }

    /// <summary>Shows what another player has broken.</summary>
    private static void Show(MapManager manager, MapEdit edit, DataBlock target, ChunkDecoration? decoration)
    {
        if (edit.Action is NetworkMsgPlayerCraft { type: ActionCraftType.Destroy })
            NetworkRoom.logic?.OnRemotePlayerDestroyBlock(edit.Cell, target);
        else if (decoration == null)
            return;
        if (!manager.isShown)
            return;
        var splinters = decoration == null ? target : LocalPlayer.FrameWood;
        ParticlesManager.instance.SpawnBlockCrackParticle(manager.map, edit.Cell, splinters.blockID, splinters.subId);
        if (decoration != null)
            VEAudioPlayer.instance?.Play3DSound("break_wood", decoration.position);
    }

    /// <summary>Returns what the local player has paid for something that the others have prevented.</summary>
    private static void Refund(MapEdit edit)
    {
        if (edit.Action is NetworkMsgPlayerCraftDecoration { decoration: ChunkDecorationPainting })
        {
            VEPlayerData.Paintings++;
            PanelHUD.Instance.DoWhenShortcutUpdated();
        }
        else if (edit.Material is { } material)
        {
            NetworkRoom.logic?.OnOwnBlockRefused(material);
        }
    }
}
