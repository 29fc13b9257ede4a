namespace Quorvanel;

/// <summary>
/// The abilities and the appearance that a game gives to the local player. <see cref="LocalPlayer.TakeRole"/> applies all of its
/// properties, so everything that a role does not set is off, and nothing of the previous role remains.
/// </summary>
public sealed record PlayerRole
{
    /// <summary>The role in waiting rooms and in most games: the player may walk, fight and use doors.</summary>
    public static readonly PlayerRole Usual = new();

    /// <summary>The role of a player who builds on a map and flies over it.</summary>
    public static readonly PlayerRole Builder = new()
    {
        CanCraft = true,
        CanFly = true,
        Hand = static () => PanelHUD.Instance.building.ItemToHold,
    };

    /// <summary>The role of a spectator, whom nobody can see or hit.</summary>
    public static readonly PlayerRole Spectator = new() { IsUnseen = true, CanFly = true, Hand = static () => null };

    /// <summary>Whether the player may build and break.</summary>
    public bool CanCraft { get; init; }

    /// <summary>Whether breaking a block takes time and needs a tool.</summary>
    public bool CanHardness { get; init; }

    /// <summary>Whether a double jump starts and ends flying.</summary>
    public bool CanFly { get; init; }

    /// <summary>Whether the player flies all the time.</summary>
    public bool IsForceFlying { get; init; }

    public bool IsUnseen { get; init; }

    /// <summary>Whether the player's held item is hidden from the other players.</summary>
    public bool HidesHeldItem { get; init; }

    public bool IsOnVehicle { get; init; }

    /// <summary>Whether the player starts with an open parachute, which closes at the landing.</summary>
    public bool IsOnParachute { get; init; }

    /// <summary>The angle of view that the game enforces, or null for the player's own choice.</summary>
    public AngleOfView? View { get; init; }

    /// <summary>The minimum view distance in blocks, which overrides a shorter one in the settings.</summary>
    public float MinViewDistance { get; init; }

    /// <summary>The number of seconds for which nobody can hurt the player.</summary>
    public float UntouchableSeconds { get; init; }

    /// <summary>
    /// Returns the appearance. It is called again when the player returns from a screen, where the profile may have changed.
    /// </summary>
    public Func<NetworkMsgPlayerAppearanceData?> Look { get; init; } = static () => ProfileAppearance.Create(ignorePet: false);

    /// <summary>
    /// Returns the item that the player holds at first, and after another one was used up. It is called again like
    /// <see cref="Look"/>.
    /// </summary>
    public Func<VEItem?> Hand { get; init; } = static () => ProfileAppearance.CarriedWeapon;
}
