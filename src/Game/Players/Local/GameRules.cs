namespace Quorvanel;

/// <summary>
/// The rules for weapons, hits and building. A game with other rules overrides some of them in a class in its own folder, which
/// its logic returns as <see cref="LogicBase.Rules"/>.
/// </summary>
public class GameRules
{
    /// <summary>The damage that always kills, even through armour.</summary>
    protected const float Deadly = 500;

    private static readonly GameRules _usual = new();

    /// <summary>The rules of the current game, or the usual ones outside a room.</summary>
    public static GameRules Current => NetworkRoom.logic?.Rules ?? _usual;

    /// <summary>The seconds between two attacks while the button is held in first person.</summary>
    public virtual float AttackInterval => 0.2f;

    /// <summary>
    /// Whether the bodies of all players have the same size during a round, so that nobody is harder to hit than the others.
    /// </summary>
    public virtual bool HasEqualBodies => false;

    /// <summary>Whether guns are fired in the game.</summary>
    public virtual bool HasGuns => false;

    protected static bool IsRoundPlayed => NetworkRoom.logic is { status: GameStatus.Playing };

    /// <summary>Returns whether the local player has ammunition of this kind: arrows or snowballs.</summary>
    public bool HasAmmo(ItemWeapon ammo) => IsEndless(ammo) || CountAmmo(ammo) > 0;

    /// <summary>Uses up one piece of ammunition.</summary>
    /// <returns>Whether the player's stock has changed.</returns>
    public bool ConsumeAmmo(ItemWeapon ammo)
    {
        if (IsEndless(ammo))
            return false;
        SpendAmmo(ammo);
        return true;
    }

    /// <summary>Returns the damage of a blow with an item, or null if the item can't hurt anybody.</summary>
    public virtual float? GetMeleeDamage(VEItem? held) => held switch
    {
        null or ItemPainting => null,
        ItemWeapon weapon => weapon.damage,
        _ => 0,
    };

    /// <summary>Returns the damage that is sent to the victim of a hit, or null if nothing is sent.</summary>
    public virtual float? GetDealtDamage(PlayerBase attacker, float damage) => damage > 0 ? damage : null;

    /// <summary>Returns whether players may build on a map. The changes of other players are then applied to it.</summary>
    public virtual bool LetsBuild(StandOnMapCategory map) => map == StandOnMapCategory.Crafting;

    /// <summary>Returns whether a player may place a block of a material.</summary>
    public virtual bool LetsPut(string playerId, ItemBlock material) => true;

    /// <summary>Returns whether a player may break the block in a cell.</summary>
    public virtual bool LetsBreak(string playerId, Vector3i cell) => true;

    /// <summary>Returns the message that another player has killed somebody, or null if the game keeps that secret.</summary>
    /// <param name="killer">The victim itself, if it has fallen out of the world.</param>
    public virtual string? DescribeKill(PlayerBase killer, PlayerBase victim) => killer == victim
        ? VELocalization.Get("player_died", victim.nickName)
        : VELocalization.Get("player_killed", killer.nickName, victim.nickName);

    protected virtual bool IsEndless(ItemWeapon ammo) => ammo.id is WeaponId.RedSnowball or WeaponId.BlueSnowball;

    /// <summary>Returns how much ammunition of a kind the player has. By default this is what the player has bought.</summary>
    protected virtual int CountAmmo(ItemWeapon ammo) => ammo.Count;

    protected virtual void SpendAmmo(ItemWeapon ammo) => ammo.Consume();
}
