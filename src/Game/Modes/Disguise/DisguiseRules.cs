namespace Quorvanel;

/// <summary>A hit kills at once, unless the room plays with health.</summary>
public sealed class DisguiseRules : GameRules
{
    private const float MinSurvivalDamage = 15;

    public override float? GetDealtDamage(PlayerBase attacker, float damage) =>
        QuorvanelLogic.IsSurvival ? MathF.Max(damage, MinSurvivalDamage) : Deadly;
}
