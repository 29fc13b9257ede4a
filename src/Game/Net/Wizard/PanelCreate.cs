using static Quorvanel.PanelStepTabType;

namespace Quorvanel;

/// <summary>The wizard that creates a room: its game, its options, the home that is the waiting room, and the map.</summary>
public sealed class PanelCreate : PanelSteps
{
    // The numbers of the groups of steps: for games with maps of their own, for games without, and for building together.
    private const int WithMaps = 0, WithoutMaps = 1, Crafting = 2;

    /// <summary>The chosen game, or the one for which a map is built.</summary>
    public static ClassMetaVisible? CREATE_GAME { get; set; }

    public static ThirdPartyMapMeta? CREATE_HOME { get; set; }

    public static MapMetaLocal? CREATE_MAP { get; set; }

    private static int WantedGroup =>
        PanelServers.IsCrafting ? Crafting : CREATE_GAME?.mapMetas == null ? WithoutMaps : WithMaps;

    private PanelCreateGames GamesPage => (PanelCreateGames)_pages[_highlightedGroup][0].page;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        InitPanelSteps(_root.ShrinkMiddle(1166, 744), 4, 3, 3);

        CreateStep<PanelCreateGames>(Left, "IconGames", "games", WithMaps);
        CreateStep<PanelCreateOptions>(Middle, "IconSettings", "options", WithMaps);
        CreateStep<PanelCreateHomes>(Middle, "IconHome", "homes", WithMaps);
        CreateStep<PanelCreateMaps>(Right, "IconMaps", "maps", WithMaps);

        CreateStep<PanelCreateGames>(Left, "IconGames", "games", WithoutMaps);
        CreateStep<PanelCreateOptions>(Middle, "IconSettings", "options", WithoutMaps);
        CreateStep<PanelCreateHomes>(Right, "IconHome", "homes", WithoutMaps);

        CreateStep<PanelCreateGames>(Left, "IconGames", "games", Crafting);
        CreateStep<PanelCreateOptions>(Middle, "IconSettings", "options", Crafting);
        CreateStep<PanelCreateMapsCraft>(Right, "IconMaps", "maps", Crafting);
    }

    /// <summary>Creates the room that the player has planned.</summary>
    public static void CreateRoom() => PanelBlocking.During(NetworkRoom.DoCreatingRoom(new RoomPlan(
        PanelServers.IsCrafting, CREATE_GAME!, CREATE_HOME, CREATE_MAP,
        PanelCreateOptions.Options, PanelCreateOptions.ChosenPassword)));

    /// <summary>Shows the steps that the chosen game needs. The list of games keeps its scroll position.</summary>
    public void FollowChosenGame()
    {
        if (WantedGroup == _highlightedGroup)
            return;
        var scrolled = GamesPage.Scrolled;
        SetHighlightedGroup(WantedGroup);
        GamesPage.Scrolled = scrolled;
    }

    protected override void DoBeforeShown()
    {
        CREATE_GAME = PanelCreateGames.Offered.FirstOrDefault();
        CREATE_HOME = null;
        CREATE_MAP = null;
        SetHighlightedGroup(WantedGroup);
    }

    protected override void OnConfirmSteps() => CreateRoom();
}
