namespace Quorvanel;

/// <summary>
/// Sends the voxels of an artifact to the other members of a crafting room, when it is first placed and whenever it has changed.
/// The actions that place an artifact contain only its name.
/// </summary>
public static class MsgCraftArtifact
{
    /// <summary>The maximum number of artifacts that wait for baking. The game then finishes them first.</summary>
    private const int MaxUnread = 16;

    private static readonly CraftedInbox _inbox = new();

    private static MapManager? CraftingMap => (NetworkRoom.logic as CraftingLogic)?.GetMap(StandOnMapCategory.Crafting);

    /// <summary>Sends an artifact to the other members. Outside a crafting room this does nothing.</summary>
    public static void TriggerNetworkEvent(ItemCraftedData data)
    {
        if (NetworkLobby.IsConnected && CraftingMap != null)
            RoomChannel.Send(nameof(OnMsgCraftArtifact), CallTarget.Ordered, Records.EncodeLZ4(data.Duplicate()));
    }

    /// <summary>Finishes all waiting artifacts, before one is placed or broken, and before the map is copied or saved.</summary>
    public static void FinishReading() => _inbox.Flush();

    /// <summary>Queues an artifact for baking. The room channel delays this call until a new member has the map.</summary>
    internal static void OnMsgCraftArtifact(RemoteCall call)
    {
        if (CraftingMap is not { } manager)
            return;
        if (_inbox.Count >= MaxUnread)
            FinishReading();
        var bytes = call.BytesAt(0);
        _inbox.Add(() => CraftedItems.ReadArtifact(bytes), data =>
        {
            if (data == null || manager.IsDestroyed)
                return;
            using var change = SharedMap.Of(manager).BeginChange();
            manager.map.UpdateArtifactData(data);
        });
    }
}
