namespace Quorvanel;

/// <summary>Where a line of fire meets a player.</summary>
/// <param name="towardShooter">From the hit to where the line began, of any length.</param>
public readonly struct HitPlayerInformation(PlayerBase player, Vector3 hitPosition, Vector3 towardShooter)
{
    public PlayerBase player { get; } = player;

    public Vector3 hitPosition { get; } = hitPosition;

    /// <summary>Level, with a length of 1; zero if the shooter stands in the victim or straight above.</summary>
    public Vector3 hitNormal { get; } = VEMath.Normalize(towardShooter with { Y = 0 });
}
