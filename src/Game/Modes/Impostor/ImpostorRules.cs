namespace Quorvanel;

/// <summary>Only the impostor can kill, and nobody is told who did.</summary>
/// <param name="strike">Returns whether the local player is the impostor, whose knife then needs its rest.</param>
public sealed class ImpostorRules(Func<bool> strike) : GameRules
{
    public override bool HasEqualBodies => true;

    public override float? GetDealtDamage(PlayerBase attacker, float damage) => attacker.IsAlive && strike() ? Deadly : null;

    public override string? DescribeKill(PlayerBase killer, PlayerBase victim) => null;
}
