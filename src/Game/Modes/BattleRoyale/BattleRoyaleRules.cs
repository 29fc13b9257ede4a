namespace Quorvanel;

/// <summary>The rules for weapons in the battle royale: guns do the usual damage, and all other weapons very little.</summary>
public sealed class BattleRoyaleRules : GameRules
{
    public override bool HasEqualBodies => true;

    public override bool HasGuns => true;

    public override float? GetMeleeDamage(VEItem? held) => held is null or ItemPainting ? null : 1;
}
