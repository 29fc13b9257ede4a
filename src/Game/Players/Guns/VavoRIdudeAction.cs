namespace Quorvanel;

/// <summary>
/// The actions of a player with a gun, as they are sent to the other members. The fields of their parameters are separated by
/// commas.
/// </summary>
public enum VavoRIdudeAction : byte
{
    /// <summary>
    /// Sent with the position of the muzzle. Each ray has its origin, its direction, the point that it hit if there is one, and a
    /// tab at its end.
    /// </summary>
    Fire = 0,

    MeleeAttack = 1,
    OutOfAmmo = 2,
    Reload = 3,

    /// <summary>Sent with the position of the hit: the normal, the id and the sub-id of the block.</summary>
    HitBlock = 4,

    /// <summary>A melee weapon has hit a block: the cell, the normal, the id and the sub-id of the block.</summary>
    MeleeHitBlock = 5,

    /// <summary>Sent with the position of the hit: the id of the victim, the damage and the normal.</summary>
    HitEnemy = 6,

    /// <summary>Sent with the position of the muzzle: the id of the gun and the direction.</summary>
    LaunchProjectile = 7,

    /// <summary>Sent with the position of the hand: the id of the grenade, its speed and its direction.</summary>
    ThrowGrenade = 9,

    /// <summary>
    /// Sent with the position from which a crate drops: its id, the id of its content, and the height at which it lands.
    /// </summary>
    SpawnSupply = 10,
}
