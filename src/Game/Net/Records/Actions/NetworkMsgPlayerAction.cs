using MessagePack;

namespace Quorvanel;

/// <summary>An action of a player that all other members of the room see.</summary>
[MessagePackObject]
[Union(0, typeof(NetworkMsgPlayerActionAnimation))]
[Union(1, typeof(NetworkMsgPlayerActionBlockDust))]
[Union(2, typeof(NetworkMsgPlayerActionFire))]
[Union(3, typeof(NetworkMsgPlayerActionAttack))]
[Union(4, typeof(NetworkMsgPlayerActionPutPainting))]
[Union(5, typeof(NetworkMsgPlayerLogicRelated))]
[Union(6, typeof(NetworkMsgPlayerCraft))]
[Union(7, typeof(NetworkMsgPlayerCraftDecoration))]
[Union(9, typeof(NetworkMsgPlayerDropItem))]
[Union(10, typeof(NetworkMsgPlayerServerPickItem))]
[Union(11, typeof(NetworkMsgPlayerPlayEmotion))]
[Union(12, typeof(NetworkMsgPlayerStopEmotion))]
[Union(13, typeof(NetworkMsgPlayerStartDrive))]
[Union(14, typeof(NetworkMsgPlayerStopDrive))]
[Union(15, typeof(NetworkMsgPlayerKickPlayer))]
[Union(16, typeof(NetworkMsgPlayerFriendRequest))]
[Union(17, typeof(NetworkMsgPlayerFriendResponse))]
[Union(18, typeof(NetworkMsgPlayerChat))]
[Union(19, typeof(NetworkMsgPlayerUpdateStatistics))]
[Union(20, typeof(NetworkMsgPlayerUpdatePet))]
[Union(21, typeof(NetworkMsgPlayerPlayEmoji))]
[Union(22, typeof(NetworkMsgPlayerPlayFirework))]
[Union(23, typeof(NetworkMsgPlayerAdvancedOperation))]
public abstract class NetworkMsgPlayerAction
{
    /// <summary>The time of the action, in seconds since the sender's program started.</summary>
    [Key(0)] public float occurredTime;

    /// <summary>
    /// Returns whether an honest game could have sent these values. Invalid actions are dropped when they arrive.
    /// </summary>
    public virtual bool IsValid() => true;
}
