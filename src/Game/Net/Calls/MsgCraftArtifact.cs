namespace Quorvanel;

/// <summary>
/// Brings the voxels of an artifact to the other builders of a crafting room, when it is first placed and whenever it has
/// been changed. The actions that place it only name it.
/// </summary>
public static class MsgCraftArtifact
{
    private static readonly CraftedInbox _inbox = new();

    private static MapManager? CraftingMap => (NetworkRoom.logic as CraftingLogic)?.GetMap(StandOnMapCategory.Crafting);

    /// <summary>Does nothing outside a crafting room.</summary>
    public static void TriggerNetworkEvent(ItemCraftedData data)
    {
        if (NetworkLobby.IsConnected && CraftingMap != null)
            RoomChannel.Send(nameof(OnMsgCraftArtifact), CallTarget.Others, Records.EncodeLZ4(data.Duplicate()));
    }

    /// <summary>Puts what is still being read into the map, before that is copied or saved for the last time.</summary>
    public static void FinishReading() => _inbox.Flush();

    /// <summary>The channel keeps it back from a joiner until he has the map.</summary>
    internal static void OnMsgCraftArtifact(RemoteCall call)
    {
        if (CraftingMap is not { } manager)
            return;
        var bytes = call.BytesAt(0);
        _inbox.Add(() => CraftedItems.ReadArtifact(bytes), data =>
        {
            if (data != null && !manager.IsDestroyed)
                manager.map.UpdateArtifactData(data);
        });
    }
}
