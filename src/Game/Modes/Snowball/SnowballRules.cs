namespace Quorvanel;

/// <summary>The rules for snowballs: there is a delay between throws, and two hits kill.</summary>
public sealed class SnowballRules : GameRules
{
    public override float AttackInterval => 0.6f;

    public override float? GetDealtDamage(PlayerBase attacker, float damage) => 60;
}
