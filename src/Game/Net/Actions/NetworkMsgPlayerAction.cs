using MessagePack;

namespace Quorvanel;

/// <summary>Something a player did that everybody else in the room sees happen.</summary>
[MessagePackObject]
[Union(6, typeof(NetworkMsgPlayerCraft))]
[Union(13, typeof(NetworkMsgPlayerStartDrive))]
[Union(22, typeof(NetworkMsgPlayerPlayFirework))]
[Union(23, typeof(NetworkMsgPlayerAdvancedOperation))]
public abstract class NetworkMsgPlayerAction
{
    /// <summary>When, in seconds since the sender's program started.</summary>
    [Key(0)] public float occurredTime;
}
