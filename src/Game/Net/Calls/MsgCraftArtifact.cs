namespace Quorvanel;

/// <summary>
/// Brings the voxels of an artifact to the other builders of a crafting room, when it is first placed and whenever it has
/// been changed. The actions that place it only name it.
/// </summary>
public static class MsgCraftArtifact
{
    /// <summary>Of one player. Who sends faster than they are baked loses the rest.</summary>
    private const int MaxUnread = 16;

    private static readonly CraftedInbox _inbox = new();

    /// <summary>Who has sent each artifact in the inbox.</summary>
    private static readonly List<string> _senders = [];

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
        var sender = call.Sender.UserId;
        if (CraftingMap is not { } manager || _senders.Count(id => id == sender) >= MaxUnread)
            return;
        var bytes = call.BytesAt(0);
        _senders.Add(sender);
        _inbox.Add(() => CraftedItems.ReadArtifact(bytes), data =>
        {
            _senders.Remove(sender);
            if (data != null && !manager.IsDestroyed)
                manager.map.UpdateArtifactData(data);
        });
    }
}
