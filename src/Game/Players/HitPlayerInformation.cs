namespace Quorvanel;

/// <summary>Where a line of fire meets a player.</summary>
/// <param name="hitNormal">From the hit back to where the line began, and as long as that way.</param>
public readonly record struct HitPlayerInformation(PlayerBase player, Vector3 hitPosition, Vector3 hitNormal);
