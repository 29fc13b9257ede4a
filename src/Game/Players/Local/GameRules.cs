namespace Quorvanel;

/// <summary>
/// What a game makes of weapons, hits and building. These are the usual rules; a game with others overrides single ones in a
/// class of its own folder, and its logic returns that as <see cref="LogicBase.Rules"/>.
/// </summary>
public class GameRules
{
    /// <summary>Damage that kills at once, whatever the victim wears.</summary>
    protected const float Deadly = 500;

    private static readonly GameRules _usual = new();

    /// <summary>The rules of the room's game; outside a room the usual ones.</summary>
    public static GameRules Current => NetworkRoom.logic?.Rules ?? _usual;

    /// <summary>The seconds between two strokes of a held attack, in the first person.</summary>
    public virtual float AttackInterval => 0.2f;

    /// <summary>Whether all bodies are of one size during a round. In a fight nobody may be smaller than the others.</summary>
    public virtual bool HasEqualBodies => false;

    /// <summary>Whether guns are fired in the game.</summary>
    public virtual bool HasGuns => false;

    protected static bool IsRoundPlayed => NetworkRoom.logic is { status: GameStatus.Playing };

    /// <summary>Whether the local player has an arrow or a snowball of this kind.</summary>
    public bool HasAmmo(ItemWeapon ammo) => IsEndless(ammo) || CountAmmo(ammo) > 0;

    /// <summary>Uses one up.</summary>
    /// <returns>Whether there are fewer now.</returns>
    public bool ConsumeAmmo(ItemWeapon ammo)
    {
        if (IsEndless(ammo))
            return false;
        SpendAmmo(ammo);
        return true;
    }

    /// <summary>The damage of a stroke with an item; null if one can't strike with it.</summary>
    public virtual float? GetMeleeDamage(VEItem? held) => held switch
    {
        null or ItemPainting => null,
        ItemWeapon weapon => weapon.damage,
        _ => 0,
    };

    /// <summary>The damage that the victim of a hit is told; null if the victim is told nothing.</summary>
    public virtual float? GetDealtDamage(PlayerBase attacker, float damage) => damage > 0 ? damage : null;

    /// <summary>Whether what others build on a map is built here too.</summary>
    public virtual bool LetsBuild(StandOnMapCategory map) => map == StandOnMapCategory.Crafting;

    /// <summary>Whether a player may put a block on a map on which the game lets players build.</summary>
    public virtual bool LetsPut(string playerId, ItemBlock material) => true;

    /// <summary>Whether a player may break what stands in a cell of such a map.</summary>
    public virtual bool LetsBreak(string playerId, Vector3i cell) => true;

    /// <summary>The feed's line when one of the other players has killed another; null if the game keeps that secret.</summary>
    public virtual string? DescribeKill(PlayerBase killer, PlayerBase victim) =>
        VELocalization.Get("player_killed", killer.nickName, victim.nickName);

    protected virtual bool IsEndless(ItemWeapon ammo) => ammo.id is WeaponId.RedSnowball or WeaponId.BlueSnowball;

    /// <summary>How many the player has: usually those that were bought.</summary>
    protected virtual int CountAmmo(ItemWeapon ammo) => ammo.Count;

    protected virtual void SpendAmmo(ItemWeapon ammo) => ammo.Consume();
}
