using MessagePack;

namespace Quorvanel;

/// <summary>A player threw something that he carried onto the ground.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerDropItem : NetworkMsgPlayerAction
{
    /// <summary>Names it while it lies on the ground.</summary>
    [Key(1)] public string? item_id;

    /// <summary>What it is, as <see cref="ItemsManager"/> writes it.</summary>
    [Key(2)] public string? item;

    [Key(3)] public bool stackable;
    [Key(4)] public int amount;
    [Key(5)] public string? title;
    [Key(6)] public string? description;

    /// <summary>Where it lands.</summary>
    [Key(7)] public Vector3 position;

    [Key(8)] public string? parameters;

    public override bool IsValid() =>
        amount > 0 && PeerLimits.IsPlace(position) && PeerLimits.AreNames(item_id, item, title, description, parameters);
}

/// <summary>The room's master has decided who gets an item that lies on the ground.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerServerPickItem : NetworkMsgPlayerAction
{
    [Key(1)] public string? item_id;
    [Key(2)] public string? picker;
}
