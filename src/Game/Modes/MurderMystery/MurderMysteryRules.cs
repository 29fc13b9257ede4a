namespace Quorvanel;

/// <summary>The detective never runs out of arrows, and nobody is told who has killed.</summary>
public sealed class MurderMysteryRules : GameRules
{
    public override bool HasEqualBodies => true;

    public override string? DescribeKill(PlayerBase killer, PlayerBase victim) =>
        VELocalization.Get("player_got_killed", victim.nickName);

    protected override bool IsEndless(ItemWeapon ammo) =>
        ammo.id == WeaponId.Arrow && IsRoundPlayed || base.IsEndless(ammo);
}
