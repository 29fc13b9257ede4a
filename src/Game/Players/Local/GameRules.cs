namespace Quorvanel;

/// <summary>How the room's game changes the local player's weapons and body. Outside a room all is as usual.</summary>
public static class GameRules
{
    private const float Deadly = 500;

    /// <summary>The seconds between two strokes of a held attack, in the first person.</summary>
    public static float AttackInterval => Game == GameIds.Snowball ? 0.6f : 0.2f;

    /// <summary>Where players fight, nobody may be smaller than the others.</summary>
    public static bool HasEqualBodies => NetworkRoom.logic?.status is GameStatus.Playing or GameStatus.Summary
        && Game is GameIds.MurderMystery or GameIds.CopsAndRobbers or GameIds.BattleRoyale
            or GameIds.BedWars or GameIds.Impostors;

    /// <summary>Whether guns are fired in the game.</summary>
    public static bool HasGuns => Game is GameIds.CopsAndRobbers or GameIds.BattleRoyale;

    private static string? Game => NetworkRoom.room?.game;

    /// <summary>Whether he has an arrow or a snowball of this kind.</summary>
    public static bool HasAmmo(ItemWeapon ammo) =>
        IsEndless(ammo) || (Running(GameIds.BedWars)?.CountMatchItem(ammo) ?? ammo.Count) > 0;

    /// <summary>Uses one up. Answers whether there are fewer now.</summary>
    public static bool ConsumeAmmo(ItemWeapon ammo)
    {
        if (IsEndless(ammo))
            return false;
        if (Running(GameIds.BedWars) is { } match)
            match.ConsumeMatchItem(ammo);
        else
            ammo.Consume();
        return true;
    }

    /// <summary>What a stroke with an item is worth; null when one can't strike with it.</summary>
    public static float? GetMeleeDamage(VEItem? held) => (held, Game) switch
    {
        (null or ItemPainting, _) => null,
        (ItemWeapon { bedwars_damage: > 0 } weapon, GameIds.BedWars) => weapon.bedwars_damage,
        (ItemWeapon { bedwars_hitback: true }, GameIds.BedWars) => 0,
        (_, GameIds.BedWars) => null,
        (_, GameIds.BattleRoyale) => 1,
        (ItemWeapon weapon, _) => weapon.damage,
        _ => 0,
    };

    /// <summary>What the victim is told of a hit; null when he is told nothing.</summary>
    public static float? GetDealtDamage(PlayerBase attacker, float damage) => Game switch
    {
        GameIds.Disguise => QuorvanelLogic.IsSurvival ? MathF.Max(damage, 15) : Deadly,
        GameIds.Snowball => 60,
        GameIds.Impostors => attacker.IsAlive && NetworkRoom.logic?.StrikeAsImpostor() == true ? Deadly : null,
        // A stick that only pushes must be felt.
        GameIds.BedWars => damage,
        _ => damage > 0 ? damage : null,
    };

    /// <summary>Whether what others build on a map happens here. In a build battle everybody builds for himself.</summary>
    public static bool LetsBuild(StandOnMapCategory map) =>
        map == StandOnMapCategory.Crafting || map == StandOnMapCategory.Game && Running(GameIds.BedWars) != null;

    /// <summary>What the feed says when one of the others has killed; null where that is the secret of the game.</summary>
    public static string? DescribeKill(PlayerBase killer, PlayerBase victim) => Game switch
    {
        GameIds.Impostors => null,
        GameIds.MurderMystery => VELocalization.Get("player_got_killed", victim.nickName),
        _ => VELocalization.Get("player_killed", killer.nickName, victim.nickName),
    };

    private static bool IsEndless(ItemWeapon ammo) => ammo.id is WeaponId.RedSnowball or WeaponId.BlueSnowball
        || ammo.id == WeaponId.Arrow && Running(GameIds.MurderMystery) != null;

    private static LogicBase? Running(string game) =>
        Game == game && NetworkRoom.logic is { status: GameStatus.Playing } logic ? logic : null;
}
