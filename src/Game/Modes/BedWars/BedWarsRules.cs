namespace Quorvanel;

/// <summary>Weapons have strengths of their own in bed wars, and everybody builds on the map of the round.</summary>
public sealed class BedWarsRules(BedWarsLogic logic) : GameRules
{
    public override bool HasEqualBodies => true;

    /// <summary>One can't strike with what is no weapon here.</summary>
    public override float? GetMeleeDamage(VEItem? held) => held switch
    {
        ItemWeapon { bedwars_damage: > 0 } weapon => weapon.bedwars_damage,
        ItemWeapon { bedwars_hitback: true } => 0,
        _ => null,
    };

    /// <summary>The victim is told of every hit, as a stick that only pushes must be felt.</summary>
    public override float? GetDealtDamage(PlayerBase attacker, float damage) => damage;

    public override bool LetsBuild(StandOnMapCategory map) =>
        map == StandOnMapCategory.Game && IsRoundPlayed || base.LetsBuild(map);

    public override bool LetsPut(string playerId, ItemBlock material) =>
        logic.TeamOf(playerId) != Teams.None && BedWarsShop.Sells(material);

    /// <summary>The beds of bases where nobody plays belong to the map.</summary>
    public override bool LetsBreak(string playerId, Vector3i cell) =>
        logic.TeamOf(playerId) is not Teams.None and var team && logic.Ground is { } ground
        && ground.FindBed(cell) < logic.TeamCount && ground.CanBreak(team, cell);

    protected override int CountAmmo(ItemWeapon ammo) => logic.items_system?.slots.GetItemsAmount(ammo) ?? 0;

    protected override void SpendAmmo(ItemWeapon ammo) => logic.items_system?.slots.TryConsumeItems(ammo, 1);
}
