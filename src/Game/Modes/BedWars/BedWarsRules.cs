namespace Quorvanel;

/// <summary>The rules of bed wars for the damage of weapons, and for building on the map of the round.</summary>
public sealed class BedWarsRules(BedWarsLogic logic) : GameRules
{
    public override bool HasEqualBodies => true;

    /// <summary>Returns the damage of an item in hand; null for items that are not weapons in this game.</summary>
    public override float? GetMeleeDamage(VEItem? held) => held switch
    {
        ItemWeapon { bedwars_damage: > 0 } weapon => weapon.bedwars_damage,
        ItemWeapon { bedwars_hitback: true } => 0,
        _ => null,
    };

    /// <summary>
    /// Returns the damage to report to the victim. Even hits without damage are reported, because a stick pushes the victim.
    /// </summary>
    public override float? GetDealtDamage(PlayerBase attacker, float damage) => damage;

    public override bool LetsBuild(StandOnMapCategory map) =>
        map == StandOnMapCategory.Game && IsRoundPlayed || base.LetsBuild(map);

    public override bool LetsPut(string playerId, ItemBlock material) =>
        logic.TeamOf(playerId) != Teams.None && BedWarsShop.Sells(material);

    /// <summary>Whether a player can break a block. The beds of unused bases count as part of the map.</summary>
    public override bool LetsBreak(string playerId, Vector3i cell) =>
        logic.TeamOf(playerId) is not Teams.None and var team && logic.Ground is { } ground
        && ground.FindBed(cell) < logic.TeamCount && ground.CanBreak(team, cell);

    /// <summary>Counts the ammunition of the round. In the waiting room, players shoot with what they own.</summary>
    protected override int CountAmmo(ItemWeapon ammo) =>
        IsRoundPlayed ? logic.items_system?.slots.GetItemsAmount(ammo) ?? 0 : base.CountAmmo(ammo);

    protected override void SpendAmmo(ItemWeapon ammo)
    {
        if (IsRoundPlayed)
            logic.items_system?.slots.TryConsumeItems(ammo, 1);
        else
            base.SpendAmmo(ammo);
    }
}
