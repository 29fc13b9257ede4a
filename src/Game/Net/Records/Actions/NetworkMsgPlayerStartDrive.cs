using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has entered a cart on a rail.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerStartDrive : NetworkMsgPlayerAction
{
    [Key(1)] public string? cart;
    [Key(2)] public Vector3i block_pos;
    [Key(3)] public BlockDirection direction;

    public override bool IsValid() => WorldPosition.Check(block_pos);
}
