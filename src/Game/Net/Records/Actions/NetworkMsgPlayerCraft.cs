using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has changed a cell of the world.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerCraft : NetworkMsgPlayerAction
{
    [Key(1)] public ActionCraftType type;
    [Key(2)] public Vector3i position;

    /// <summary>Additional data of the change, as a text.</summary>
    [Key(3)] public string? parameters;

    public override bool IsValid() => WorldPosition.Check(position) && PeerLimits.IsText(parameters);
}

public enum ActionCraftType
{
    Destroy = 0,
    DestroyFurniture = 1,
    PutBlock = 2,
    PutBanner = 3,
    ChangeSignText = 4,
    ChangeDirection = 5,
}
