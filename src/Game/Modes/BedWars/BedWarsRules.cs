namespace Quorvanel;

/// <summary>Weapons have strengths of their own in bed wars, and everybody builds on the map of the round.</summary>
public sealed class BedWarsRules : GameRules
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
}
