using static Quorvanel.HUDButtons;

namespace Quorvanel;

/// <summary>The player's access to the chat: writing and reading, reading only, or none.</summary>
public enum FeedMode { Chat, ReadOnly, None }

/// <summary>
/// The parts of the HUD that are visible in a situation, such as building. The layouts of a game's rounds are in the game's
/// folder.
/// </summary>
public sealed record HUDLayout
{
    // Building has no build button here: the building bar adds it if the player's settings ask for it.
    public static readonly HUDLayout Building = new()
    {
        Parts = hud => [hud.building],
        Buttons = [BTN_MENU, BTN_AOV, BTN_MATERIALS],
        Feed = FeedMode.None,
    };

    public static readonly HUDLayout BuildingOnline = new()
    {
        Parts = hud => [hud.building],
        Buttons = [.. UsualButtons, BTN_MATERIALS],
    };

    public static readonly HUDLayout WaitingRoom = new() { Parts = hud => [hud.GetPart<HUDWaiting>()] };

    public static IReadOnlyList<Type> Pads => [typeof(TouchPadRotation), typeof(TouchPadDirection)];

    public static IReadOnlyList<Type> ControlsWithoutJump =>
        [.. Pads, typeof(ButtonSneak), typeof(ButtonDash), typeof(ButtonAttack)];

    public static IReadOnlyList<Type> UsualControls => [.. ControlsWithoutJump, typeof(ButtonJump)];

    public static IReadOnlyList<Type> BuildControls => [.. UsualControls, typeof(ButtonBuild)];

    public static IReadOnlyList<Type> GunControls => [.. UsualControls, typeof(ButtonReload)];

    public static IReadOnlyList<string> UsualButtons => [BTN_MENU, BTN_PLAYERS, BTN_AOV];

    /// <summary>Returns the parts that other layouts don't have.</summary>
    public Func<PanelHUD, HUDBase[]>? Parts { get; init; }

    public CrosshairCategory Crosshair { get; init; } = CrosshairCategory.Simple;

    public IReadOnlyList<Type> Controls { get; init; } = UsualControls;

    /// <summary>The ids of the buttons at the top, from right to left.</summary>
    public IReadOnlyList<string> Buttons { get; init; } = UsualButtons;

    /// <summary>The class name of the panel that the players button opens.</summary>
    public string PlayersPanel { get; init; } = nameof(PanelPlayersWaitingRoom);

    /// <summary>The class name of the popup that the game's own button opens, such as its map or its rating.</summary>
    public string? GamePopup { get; init; }

    public FeedMode Feed { get; init; }

    /// <summary>Whether hits flash red and show the direction of the attacker.</summary>
    public bool HasDamage { get; init; }

    /// <summary>Whether markers at the edge of the screen point to places.</summary>
    public bool HasMarkers { get; init; }
}
