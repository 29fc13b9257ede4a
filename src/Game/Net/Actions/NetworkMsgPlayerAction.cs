using MessagePack;

namespace Quorvanel;

/// <summary>Something a player did that everybody else in the room sees happen.</summary>
[MessagePackObject]
[Union(0, typeof(NetworkMsgPlayerActionAnimation))]
[Union(1, typeof(NetworkMsgPlayerActionBlockDust))]
[Union(2, typeof(NetworkMsgPlayerActionFire))]
[Union(3, typeof(NetworkMsgPlayerActionAttack))]
[Union(4, typeof(NetworkMsgPlayerActionPutPainting))]
[Union(5, typeof(NetworkMsgPlayerLogicRelated))]
[Union(6, typeof(NetworkMsgPlayerCraft))]
[Union(7, typeof(NetworkMsgPlayerCraftDecoration))]
[Union(11, typeof(NetworkMsgPlayerPlayEmotion))]
[Union(12, typeof(NetworkMsgPlayerStopEmotion))]
[Union(13, typeof(NetworkMsgPlayerStartDrive))]
[Union(14, typeof(NetworkMsgPlayerStopDrive))]
[Union(17, typeof(NetworkMsgPlayerFriendResponse))]
[Union(18, typeof(NetworkMsgPlayerChat))]
[Union(19, typeof(NetworkMsgPlayerUpdateStatistics))]
[Union(20, typeof(NetworkMsgPlayerUpdatePet))]
[Union(21, typeof(NetworkMsgPlayerPlayEmoji))]
[Union(22, typeof(NetworkMsgPlayerPlayFirework))]
[Union(23, typeof(NetworkMsgPlayerAdvancedOperation))]
public abstract class NetworkMsgPlayerAction
{
    /// <summary>When, in seconds since the sender's program started.</summary>
    [Key(0)] public float occurredTime;
}
