namespace Quorvanel;

/// <summary>The rules for weapons in a murder mystery: the detective has unlimited arrows, and kills are not announced.</summary>
public sealed class MurderMysteryRules : GameRules
{
    public override bool HasEqualBodies => true;

    public override string? DescribeKill(PlayerBase killer, PlayerBase victim) =>
        VELocalization.Get("player_got_killed", victim.nickName);

    protected override bool IsEndless(ItemWeapon ammo) =>
        ammo.id == WeaponId.Arrow && IsRoundPlayed || base.IsEndless(ammo);
}
