namespace Quorvanel;

/// <summary>The hit of a shot or a blow on a player.</summary>
/// <param name="towardShooter">The vector from the hit position to the start of the ray, of any length.</param>
public readonly struct HitPlayerInformation(PlayerBase player, Vector3 hitPosition, Vector3 towardShooter)
{
    public PlayerBase player { get; } = player;

    public Vector3 hitPosition { get; } = hitPosition;

    /// <summary>
    /// The horizontal direction to the shooter, with a length of 1. It is zero if the shooter stands inside or right above the
    /// victim.
    /// </summary>
    public Vector3 hitNormal { get; } = VEMath.Normalize(towardShooter with { Y = 0 });
}
