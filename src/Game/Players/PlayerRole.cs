namespace Quorvanel;

/// <summary>
/// What a game lets the local player do, and how the player appears in it. It is applied whole by
/// <see cref="LocalPlayer.TakeRole"/>, so whatever a role does not mention is off, and nothing of the last one remains.
/// </summary>
public sealed record PlayerRole
{
    /// <summary>May walk, fight and use doors: the role of waiting rooms and of most games.</summary>
    public static readonly PlayerRole Usual = new();

    /// <summary>Builds on a map, and flies over it.</summary>
    public static readonly PlayerRole Builder = new()
    {
        CanCraft = true,
        CanFly = true,
        Hand = static () => PanelHUD.Instance.building.ItemToHold,
    };

    /// <summary>Looks on, and is neither seen nor hit.</summary>
    public static readonly PlayerRole Spectator = new() { IsUnseen = true, CanFly = true, Hand = static () => null };

    /// <summary>Whether the player may build and break.</summary>
    public bool CanCraft { get; init; }

    /// <summary>Whether a block takes its time to break, and needs a tool.</summary>
    public bool CanHardness { get; init; }

    /// <summary>Whether a double jump begins and ends a flight.</summary>
    public bool CanFly { get; init; }

    /// <summary>Whether the player flies all the time.</summary>
    public bool IsForceFlying { get; init; }

    public bool IsUnseen { get; init; }

    /// <summary>Whether the others don't see what the player holds.</summary>
    public bool HidesHeldItem { get; init; }

    public bool IsOnVehicle { get; init; }

    /// <summary>Until the player lands.</summary>
    public bool IsOnParachute { get; init; }

    /// <summary>The view that the game forces; null leaves the player's own choice.</summary>
    public AngleOfView? View { get; init; }

    /// <summary>In blocks: how far the player sees at least, whatever the settings say.</summary>
    public float MinViewDistance { get; init; }

    /// <summary>For how many seconds nothing can hurt the player.</summary>
    public float UntouchableSeconds { get; init; }

    /// <summary>The appearance. It is asked again when the player comes back from a screen, where the profile may have changed.</summary>
    public Func<NetworkMsgPlayerAppearanceData?> Look { get; init; } = static () => ProfileAppearance.Create(ignorePet: false);

    /// <summary>What the player holds at first, and again after something else was used up. Asked again like the look.</summary>
    public Func<VEItem?> Hand { get; init; } = static () => ProfileAppearance.CarriedWeapon;
}
