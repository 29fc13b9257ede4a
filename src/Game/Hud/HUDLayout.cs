using static Quorvanel.HUDButtons;

namespace Quorvanel;

/// <summary>What a layout lets one do with the message feed.</summary>
public enum FeedMode { Chat, ReadOnly, None }

/// <summary>Which of the HUD's common parts a situation needs. The part of its game comes on top.</summary>
public sealed record HUDLayout
{
    private static readonly Type[] _pads = [typeof(TouchPadRotation), typeof(TouchPadDirection)];
    private static readonly Type[] _withoutJump = [.. _pads, typeof(ButtonSneak), typeof(ButtonDash), typeof(ButtonAttack)];
    private static readonly Type[] _basic = [.. _withoutJump, typeof(ButtonJump)];
    private static readonly Type[] _withBuild = [.. _basic, typeof(ButtonBuild)];
    private static readonly Type[] _withReload = [.. _basic, typeof(ButtonReload)];
    private static readonly string[] _usualButtons = [BTN_MENU, BTN_PLAYERS, BTN_AOV];

    // The building bar adds the build button itself, where the settings ask for it.
    public static readonly HUDLayout Building = new() { Buttons = [BTN_MENU, BTN_AOV, BTN_MATERIALS], Feed = FeedMode.None };
    public static readonly HUDLayout BuildingOnline = new() { Buttons = [.. _usualButtons, BTN_MATERIALS] };
    public static readonly HUDLayout WaitingRoom = new();

    public static readonly HUDLayout QuorvanelSeeker = new() { PlayersPanel = "PanelPlayersQuorvanel", HasDamage = true };
    public static readonly HUDLayout QuorvanelHider = QuorvanelSeeker;

    public static readonly HUDLayout BuildBattleBuilding = BuildingOnline;
    public static readonly HUDLayout BuildBattleReviewing = new() { Buttons = [.. _usualButtons, BTN_RATE] };
    public static readonly HUDLayout BuildBattleReviewingSelf = new() { Buttons = [.. _usualButtons, BTN_RATE_RECEIVED] };

    public static readonly HUDLayout BlockParty = new();
    public static readonly HUDLayout TNTRun = new();
    public static readonly HUDLayout MazeRunner = new();

    public static readonly HUDLayout Snowball = new() { PlayersPanel = "PanelPlayersVavoRIdude" };
    public static readonly HUDLayout VavoRIdudeHidden = Snowball with { Buttons = [BTN_MENU, BTN_PLAYERS] };
    public static readonly HUDLayout VavoRIdude =
        VavoRIdudeHidden with { Crosshair = CrosshairCategory.None, Controls = _withReload, HasDamage = true };

    public static readonly HUDLayout MurderMystery = new() { PlayersPanel = "PanelPlayersMurderMystery" };
    public static readonly HUDLayout MurderMysteryHidden = MurderMystery with { Feed = FeedMode.ReadOnly };

    public static readonly HUDLayout BedWarsHidden = new() { PlayersPanel = "PanelPlayersBedwars" };
    public static readonly HUDLayout BedWars = BedWarsHidden with { Controls = _withBuild };

    public static readonly HUDLayout SkyrendPreparing = new() { PlayersPanel = "PanelPlayersSkyrend", Controls = _withoutJump };
    public static readonly HUDLayout SkyrendParachuting = SkyrendPreparing with { Controls = _pads };
    public static readonly HUDLayout SkyrendPlaying =
        SkyrendPreparing with { Controls = _withReload, Buttons = [BTN_MENU, BTN_PLAYERS, BTN_MAP] };
    public static readonly HUDLayout SkyrendHidden =
        SkyrendPreparing with { Controls = _basic, Buttons = [.. _usualButtons, BTN_MAP] };

    public static readonly HUDLayout ZivuvIdaziviri = new() { PlayersPanel = "PanelPlayersZivuvIdaziviri", HasMarkers = true };
    public static readonly HUDLayout ZivuvIdaziviriHidden = ZivuvIdaziviri with { Feed = FeedMode.ReadOnly };

    public CrosshairCategory Crosshair { get; init; } = CrosshairCategory.Simple;

    public IReadOnlyList<Type> Controls { get; init; } = _basic;

    /// <summary>The ids of the top buttons, from the right edge on.</summary>
    public IReadOnlyList<string> Buttons { get; init; } = _usualButtons;

    /// <summary>The name of the panel that the players button opens.</summary>
    public string PlayersPanel { get; init; } = "PanelPlayersWaitingRoom";

    public FeedMode Feed { get; init; }

    /// <summary>Whether hits flash red and show where they came from.</summary>
    public bool HasDamage { get; init; }

    /// <summary>Whether markers at the edge of the screen point to places.</summary>
    public bool HasMarkers { get; init; }
}
