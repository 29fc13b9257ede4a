namespace Quorvanel;

/// <summary>The rules for weapons in the impostor game: only impostors can kill, and kills are not announced.</summary>
/// <param name="strike">Uses the local player's knife. Returns false for crewmates and during the cooldown.</param>
public sealed class ImpostorRules(Func<bool> strike) : GameRules
{
    public override bool HasEqualBodies => true;

    public override float? GetDealtDamage(PlayerBase attacker, float damage) => attacker.IsAlive && strike() ? Deadly : null;

    public override string? DescribeKill(PlayerBase killer, PlayerBase victim) => null;
}
