using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has dropped an item on the ground.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerDropItem : NetworkMsgPlayerAction
{
    /// <summary>The id of the item while it lies on the ground.</summary>
    [Key(1)] public string? item_id;

    /// <summary>The item as <see cref="ItemsManager"/> serializes it.</summary>
    [Key(2)] public string? item;

    [Key(3)] public bool stackable;
    [Key(4)] public int amount;
    [Key(5)] public string? title;
    [Key(6)] public string? description;

    /// <summary>The position where the item lands.</summary>
    [Key(7)] public Vector3 position;

    [Key(8)] public string? parameters;

    public override bool IsValid() =>
        amount > 0 && PeerLimits.IsPlace(position) && PeerLimits.AreNames(item_id, item, title, description, parameters);
}

/// <summary>Sent when the room's master has decided which player gets an item from the ground.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerServerPickItem : NetworkMsgPlayerAction
{
    [Key(1)] public string? item_id;
    [Key(2)] public string? picker;
}
