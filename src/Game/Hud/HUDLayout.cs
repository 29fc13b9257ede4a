using static Quorvanel.HUDButtons;

namespace Quorvanel;

/// <summary>What a layout lets one do with the message feed.</summary>
public enum FeedMode { Chat, ReadOnly, None }

/// <summary>
/// Which of the HUD's common parts a situation needs. The part of its game comes on top. The layouts of a game's rounds are in
/// the folder of the game.
/// </summary>
public sealed record HUDLayout
{
    // The building bar adds the build button itself, where the settings ask for it.
    public static readonly HUDLayout Building = new() { Buttons = [BTN_MENU, BTN_AOV, BTN_MATERIALS], Feed = FeedMode.None };
    public static readonly HUDLayout BuildingOnline = new() { Buttons = [.. UsualButtons, BTN_MATERIALS] };
    public static readonly HUDLayout WaitingRoom = new();

    public static IReadOnlyList<Type> Pads => [typeof(TouchPadRotation), typeof(TouchPadDirection)];

    public static IReadOnlyList<Type> ControlsWithoutJump =>
        [.. Pads, typeof(ButtonSneak), typeof(ButtonDash), typeof(ButtonAttack)];

    public static IReadOnlyList<Type> UsualControls => [.. ControlsWithoutJump, typeof(ButtonJump)];

    public static IReadOnlyList<Type> BuildControls => [.. UsualControls, typeof(ButtonBuild)];

    public static IReadOnlyList<Type> GunControls => [.. UsualControls, typeof(ButtonReload)];

    public static IReadOnlyList<string> UsualButtons => [BTN_MENU, BTN_PLAYERS, BTN_AOV];

    public CrosshairCategory Crosshair { get; init; } = CrosshairCategory.Simple;

    public IReadOnlyList<Type> Controls { get; init; } = UsualControls;

    /// <summary>The ids of the top buttons, from the right edge on.</summary>
    public IReadOnlyList<string> Buttons { get; init; } = UsualButtons;

    /// <summary>The name of the panel that the players button opens.</summary>
    public string PlayersPanel { get; init; } = nameof(PanelPlayersWaitingRoom);

    /// <summary>The name of the popup that the game's own button opens: its map, or its rating.</summary>
    public string? GamePopup { get; init; }

    public FeedMode Feed { get; init; }

    /// <summary>Whether hits flash red and show where they came from.</summary>
    public bool HasDamage { get; init; }

    /// <summary>Whether markers at the edge of the screen point to places.</summary>
    public bool HasMarkers { get; init; }
}
