using MessagePack;

namespace Quorvanel;

/// <summary>A player swung his arm.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionAnimation : NetworkMsgPlayerAction
{
    [Key(1)] public ActionAnimationType type;
}

/// <summary>What an arm is swung for.</summary>
public enum ActionAnimationType
{
    AttackUnarmed = 0,
    AttackArmed = 1,
    AttackThrow = 2,
    AttackBow = 3,
    Operation = 4,
    PutPainting = 5,
}

/// <summary>A player struck a block that did not break.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionBlockDust : NetworkMsgPlayerAction
{
    [Key(1)] public Vector3i blockPos;
    [Key(2)] public Vector3 normal;
    [Key(3)] public byte blockId;

    /// <summary>The block's sub-type.</summary>
    [Key(4)] public int blockCategory;

    public override bool IsValid() =>
        PeerLimits.IsPlace(blockPos) && PeerLimits.IsPlace(normal) && PeerLimits.IsBlock(blockId, blockCategory);
}

/// <summary>A player shot an arrow or threw a snowball.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionFire : NetworkMsgPlayerAction
{
    [Key(1)] public int itemId;
    [Key(2)] public Vector3 position;
    [Key(3)] public Vector3 direction;

    public override bool IsValid() => PeerLimits.IsPlace(position) && PeerLimits.IsDirection(direction);
}

/// <summary>A player hit another, whose machine takes the damage off.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionAttack : NetworkMsgPlayerAction
{
    [Key(1)] public string? playerId;

    /// <summary>0 only pushes.</summary>
    [Key(2)] public float damage;

    [Key(3)] public Vector3 hitPos;
    [Key(4)] public Vector3 hitNormal;

    public override bool IsValid() => damage >= 0 && PeerLimits.IsPlace(hitPos) && PeerLimits.IsPlace(hitNormal);
}

/// <summary>Something that only the room's game understands.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerLogicRelated : NetworkMsgPlayerAction
{
    [Key(1)] public string? game;
    [Key(2)] public byte action;
    [Key(3)] public Vector3 position;
    [Key(4)] public string? parameters;

    /// <summary>Whether the sender was alive when it arrived. It is replayed a little later, when that may have changed.</summary>
    [IgnoreMember] public bool isFromLiving;

    /// <summary>Whether the sender was the room's master when it arrived.</summary>
    [IgnoreMember] public bool isFromMaster;

    public override bool IsValid() => PeerLimits.IsPlace(position) && PeerLimits.IsText(parameters);
}
