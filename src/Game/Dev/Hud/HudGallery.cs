/*
 * Puts the HUD through its layouts on a real map while the local player stands in it. Build starts
 * the task Enter, which loads the map, places the player and his indicators, and shows the first
 * layout; from then on Update turns key presses into calls. The place in Layouts is kept in
 * _shown, and every change of layout made by key goes through ShowNext. When the gallery is
 * destroyed, it clears the players and indicators it leaves behind.
 */
namespace Quorvanel;

/// <summary>
/// Shows every layout of the HUD over a map, without a room. N shows the next layout and C the next crosshair; J fills the
/// event feed, K deals damage, I shows the banner and O the respawn countdown.
/// </summary>
public sealed class HudGallery : Component, IUpdate
{
    /// <summary>
    /// Only the building bar gets this map, so that it has a game to offer materials for. It is not
    /// the map that the player stands on.
    /// </summary>
    private static readonly MapMetaRemoteCraftable _teamMap = new("gallery") { game = GameIds.Snowball };

    /// <summary>
    /// Lies one before the start, so that the first ShowNext(1) arrives at layout 0.
    /// </summary>
    private int _shown = -1;

    /// <summary>All layouts, with the names that the gallery shows.</summary>
    public static (string Name, HUDLayout Layout)[] Layouts { get; } =
    [
        (nameof(HUDLayout.Building), HUDLayout.Building),
        (nameof(HUDLayout.BuildingOnline), HUDLayout.BuildingOnline),
        (nameof(HUDLayout.WaitingRoom), HUDLayout.WaitingRoom),
        .. GameLogics.Modes.SelectMany(mode => mode.Layouts.Select(
            (layout, number) => ($"{mode.Id} {number + 1}", layout with { Parts = null }))),
    ];

    private static PanelHUD Hud => PanelHUD.Instance;

    private static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>
    /// Returns at once; the map is loaded in the frames that follow.
    /// </summary>
    public static void Build()
    {
        var gallery = new GameObject(nameof(HudGallery)).AddComponent<HudGallery>();
        gallery.StartTask(gallery.Enter());
    }

    /// <summary>
    /// Shows a layout: with the building bar if it has a button for the materials, otherwise with an invented game.
    /// </summary>
    public static void Show(HUDLayout layout)
    {
        var builds = layout.Buttons.Contains(HUDButtons.BTN_MATERIALS);
        // Hides the HUD first, so that ShowUIPanel at the end activates it with the new layout in
        // place. GalleryGameHud reads on activation whether the damage display is active, and
        // chooses hearts or time by it.
        Hud.active = false;
        Hud.building.SetCraftingMapMeta(builds ? _teamMap : null);
        // Changes a copy, so the entry in Layouts stays as it is. Its own parts are replaced
        // because no real game is running to fill them.
        Hud.ShowLayout(layout with { Parts = hud => [builds ? hud.building : hud.GetPart<GalleryGameHud>(1000)] });
        Player.TakeRole(builds ? PlayerRole.Builder : PlayerRole.Usual);
        PanelsManager.ShowUIPanel<PanelHUD>();
    }

    /// <summary>
    /// Mixes system and chat lines, several scripts, a picture between names and rainbow colours,
    /// to show how the feed copes with each.
    /// </summary>
    public static void FillFeed()
    {
        var feed = Hud.messages;
        feed.AddSystemMessage(VELocalization.Get("player_join", "Nora"));
        feed.AddChatMessage("Nora", VELocalization.Get("game_pk_desc"));
        feed.AddChatMessage("Tomo", "こんにちは! 안녕! Привет! 你好!");
        feed.AddMediaMessage([new MsgMediaText("[FF5555]Ilja[-]"), new MsgMediaSprite("IconGuns"), new MsgMediaText("Mika")],
            MsgCategory.System);
        feed.AddChatMessage("Ana", VEColors.RainbowText(VELocalization.Get("sample_rainbow_text"))!);
        feed.AddSystemMessage(VELocalization.Get("player_leave", "Mika"));
    }

    /// <summary>Loads one of the game's maps without a room, and places the player there.</summary>
    public static IEnumerator<Wait> EnterMap()
    {
        // The map is not loaded until the player's data are there.
        yield return Wait.Until(() => VEPlayerData.IsLoaded);
        var maps = MapsManager.instance;
        var meta = BuiltInMaps.Describe(MapLayouts.Named("Tuscan"));
        yield return maps.StartTask(maps.DoLoadMap(meta));
        // ShowMap is relied on to give a map here, which is why the loading is waited for first.
        var map = maps.ShowMap(meta)!.map;
        Player.active = true;
        Player.standOnMap = StandOnMapCategory.Game;
        Player.Teleport(map.spawnPosition);
        Player.headDirection = map.spawnForward;
    }

    public void Update()
    {
        // Keys count only while the HUD has control, so typing or an open panel that takes it away
        // doesn't switch layouts.
        if (!Hud.controls.HasControl)
            return;
        if (Input.WasPressed(Key.N))
            ShowNext(1);
        if (Input.WasPressed(Key.C))
            ShowNextCrosshair();
        if (Input.WasPressed(Key.J))
            FillFeed();
        if (Input.WasPressed(Key.K))
            TakeHit();
        if (Input.WasPressed(Key.I))
            Hud.information.ShowInformations(VELocalization.Get("your_team_bed_destroyed"), VELocalization.Get("cannot_respawn"));
        if (Input.WasPressed(Key.O))
            StartTask(PlayDead());
    }

    private IEnumerator<Wait> Enter()
    {
        // The indicators are placed relative to the player, so he must have been teleported first.
        yield return StartTask(EnterMap());
        Hud.positionIndicators.ShowIndicator(Player.position + new Vector3(20, 0, 9), VEColors.yellow, "east");
        Hud.positionIndicators.ShowIndicator(Player.position + new Vector3(-14, 0, 20), VEColors.aqua, "north");
        ShowNext(1);
    }

    protected override void OnDestroy()
    {
        // Without a local player there is nothing to undo.
        if (PlayersManager.activeLocalPlayer == null)
            return;
        PlayersManager.OnAllPlayersDisconnected();
        Hud.positionIndicators.HideIndicators();
    }

    private void ShowNext(int step)
    {
        // Wraps round at the end: with 12 layouts, 11 plus 1 gives 0. A step of 0 shows the same
        // one again; a negative one could lead below the first.
        _shown = (_shown + step) % Layouts.Length;
        Show(Layouts[_shown].Layout);
        Hud.shortcuts.ShowLabel(Layouts[_shown].Name, 2);
    }

    private static void ShowNextCrosshair()
    {
        // Counts up through the categories and starts over after Scope, which is therefore taken
        // as the last.
        Hud.crosshair.category = Hud.crosshair.category == CrosshairCategory.Scope ? default : Hud.crosshair.category + 1;
        Hud.crosshair.accuracy = 24;
    }

    private static void TakeHit()
    {
        // Goes from 100 to 65 to 30 and back to 100. At 35 or less it refills instead, so a hit
        // never brings the player to 0.
        Player.hp = Player.hp > 35 ? Player.hp - 35 : 100;
        // Places the source of the hit to the right of the player and half as far ahead, which
        // gives the display a direction to show.
        Hud.damage.ShowDamage(Player.position + Player.rotationYaw.Right + Player.rotationYaw.Forward / 2);
    }

    /// <summary>
    /// All panels are hidden, the HUD among them, so once the countdown has closed, ShowNext(0)
    /// brings back the layout that was shown before.
    /// </summary>
    private IEnumerator<Wait> PlayDead()
    {
        PanelsManager.HideAllUIPanels();
        var dead = PanelsManager.ShowUIPanel<PanelDead>();
        yield return Wait.Until(() => !dead.active);
        ShowNext(0);
    }
}
