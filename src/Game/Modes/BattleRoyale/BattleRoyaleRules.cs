namespace Quorvanel;

/// <summary>A fight with guns, in which every other weapon is a last resort.</summary>
public sealed class BattleRoyaleRules : GameRules
{
    public override bool HasEqualBodies => true;

    public override bool HasGuns => true;

    public override float? GetMeleeDamage(VEItem? held) => held is null or ItemPainting ? null : 1;
}
