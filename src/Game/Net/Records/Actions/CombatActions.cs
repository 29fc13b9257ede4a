using MessagePack;

namespace Quorvanel;

/// <summary>Sent when a player has swung an arm.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionAnimation : NetworkMsgPlayerAction
{
    [Key(1)] public ActionAnimationType type;
}

/// <summary>The reasons why a player swings an arm.</summary>
public enum ActionAnimationType
{
    AttackUnarmed = 0,
    AttackArmed = 1,
    AttackThrow = 2,
    AttackBow = 3,
    Operation = 4,
    PutPainting = 5,
}

/// <summary>Sent when a player has hit a block that did not break.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionBlockDust : NetworkMsgPlayerAction
{
    [Key(1)] public Vector3i blockPos;
    [Key(2)] public Vector3 normal;
    [Key(3)] public byte blockId;

    /// <summary>The sub-type of the block.</summary>
    [Key(4)] public int blockCategory;

    public override bool IsValid() =>
        PeerLimits.IsPlace(blockPos) && PeerLimits.IsPlace(normal) && PeerLimits.IsBlock(blockId, blockCategory);
}

/// <summary>Sent when a player has shot an arrow or thrown a snowball.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionFire : NetworkMsgPlayerAction
{
    [Key(1)] public int itemId;
    [Key(2)] public Vector3 position;
    [Key(3)] public Vector3 direction;

    public override bool IsValid() => PeerLimits.IsPlace(position) && PeerLimits.IsDirection(direction);
}

/// <summary>Sent when a player has hit another player, whose own game then subtracts the damage.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerActionAttack : NetworkMsgPlayerAction
{
    [Key(1)] public string? playerId;

    /// <summary>The lost health. A hit of 0 only pushes the player.</summary>
    [Key(2)] public float damage;

    [Key(3)] public Vector3 hitPos;
    [Key(4)] public Vector3 hitNormal;

    public override bool IsValid() => damage >= 0 && PeerLimits.IsPlace(hitPos) && PeerLimits.IsPlace(hitNormal);
}

/// <summary>Data of the room's game, which only its logic can read.</summary>
[MessagePackObject]
public sealed class NetworkMsgPlayerLogicRelated : NetworkMsgPlayerAction
{
    [Key(1)] public string? game;
    [Key(2)] public byte action;
    [Key(3)] public Vector3 position;
    [Key(4)] public string? parameters;

    /// <summary>Whether the sender was alive when the action arrived. It is replayed later, when that may have changed.</summary>
    [IgnoreMember] public bool isFromLiving;

    /// <summary>Whether the sender was the room's master when the action arrived.</summary>
    [IgnoreMember] public bool isFromMaster;

    public override bool IsValid() => PeerLimits.IsPlace(position) && PeerLimits.IsText(parameters);
}
