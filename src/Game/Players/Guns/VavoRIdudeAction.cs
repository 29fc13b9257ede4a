namespace Quorvanel;

/// <summary>What a player does with a gun, as the others learn it. Texts have their fields separated by commas.</summary>
public enum VavoRIdudeAction : byte
{
    /// <summary>
    /// From the muzzle. For each ray its origin and direction, and the point that it hit if it did, with a tab after each ray.
    /// </summary>
    Fire = 0,

    MeleeAttack = 1,
    OutOfAmmo = 2,
    Reload = 3,

    /// <summary>At the point that was hit: the normal, the id and the sub-id of the block.</summary>
    HitBlock = 4,

    /// <summary>The cell, the normal, the id and the sub-id of the block.</summary>
    MeleeHitBlock = 5,

    /// <summary>At the point that was hit: the id of the victim, the damage and the normal.</summary>
    HitEnemy = 6,

    /// <summary>From the muzzle: the id of the gun and the direction.</summary>
    LaunchProjectile = 7,

    /// <inheritdoc cref="LaunchProjectile"/>
    LaunchGrenade = 8,

    /// <summary>From the hand: the id of the grenade, its speed and its direction.</summary>
    ThrowGrenade = 9,

    /// <summary>From where a crate begins to fall: its id, the id of what it holds, and the height at which it lands.</summary>
    SpawnSupply = 10,
}
