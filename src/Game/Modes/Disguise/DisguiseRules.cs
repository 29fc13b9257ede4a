namespace Quorvanel;

/// <summary>The rules for damage in the hiding game: a hit kills at once, unless it is a survival room.</summary>
public sealed class DisguiseRules : GameRules
{
    private const float MinSurvivalDamage = 15;

    public override float? GetDealtDamage(PlayerBase attacker, float damage) =>
        QuorvanelLogic.IsSurvival ? MathF.Max(damage, MinSurvivalDamage) : Deadly;
}
