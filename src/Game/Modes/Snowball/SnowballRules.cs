namespace Quorvanel;

/// <summary>Snowballs are thrown slowly, and two of them kill.</summary>
public sealed class SnowballRules : GameRules
{
    public override float AttackInterval => 0.6f;

    public override float? GetDealtDamage(PlayerBase attacker, float damage) => 60;
}
