/*
 * Puts two tabs above the list, one for the game's built-in maps and one for the player's own. A
 * click on a tab runs its show method, which sets the look of both tabs, chooses the first map and
 * refills the list. The choice is kept in PanelCreate.CREATE_MAP, and CREATE_GAME must be set
 * before the step becomes active.
 */
namespace Quorvanel;

/// <summary>
/// The step of the wizard in which the player chooses the map for the game: a built-in one or one of the player's own.
/// </summary>
public sealed class PanelCreateMaps : PanelChoices<MapMetaLocal, PanelCreateMapsCell>
{
    private const int TabHeight = 64;
    private const string On = "TabBtnOn", Off = "TabBtnOff", Disabled = "TabBtnDisabled";

    private (Sprite Plate, Label Label) _tabSystemMaps;
    private (Sprite Plate, Label Label) _tabUserMaps;

    public override MapMetaLocal? Chosen
    {
        get => PanelCreate.CREATE_MAP;
        set => PanelCreate.CREATE_MAP = value;
    }

    protected override void InitVEComponent()
    {
        var strip = widget.CreateWidget(widget.Depth + 1, widget.ShrinkTop(0, 0, TabHeight, 0));
        _tabSystemMaps = CreateTab(strip, strip.ShrinkRect(0, strip.widthF() / 2, 0, 0), ShowSystemMaps);
        _tabUserMaps = CreateTab(strip, strip.ShrinkRect(strip.widthF() / 2, 0, 0, 0), ShowUserMaps);
        CreateList(widget.CreateWidget(widget.Depth + 1, widget.ShrinkRect(0, 0, 0, TabHeight)));
    }

    /// <summary>
    /// Activation returns to the built-in maps, so a map picked earlier gives way to the first of
    /// them, if there is one.
    /// </summary>
    public override void OnActive() => ShowSystemMaps();

    private static (Sprite, Label) CreateTab(Widget strip, Rect place, Action show)
    {
        var plate = strip.CreateSlicedSprite(strip.Depth + 1, Off, place);
        plate.AttackCollider().Clicked += () =>
        {
            // The sprite doubles as the tab's state: only Off reacts, so the open tab and a
            // disabled one ignore clicks.
            if (plate.SpriteName != Off)
                return;
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
            show();
        };
        return (plate, plate.CreateLabel(Font_Style.Bold, strip.Depth + 2, 30, plate.ShrinkRect(12, 12, 0, 0)));
    }

    private static void SetTab((Sprite Plate, Label Label) tab, string sprite, string caption)
    {
        tab.Plate.SpriteName = sprite;
        tab.Label.Text = VELocalization.Get(caption);
    }

    private void ShowSystemMaps()
    {
        // Also false for a game that is not a ClassMetaGame.
        var allowsUserMaps = PanelCreate.CREATE_GAME is ClassMetaGame { allowThirdPartyMaps: true };
        SetTab(_tabSystemMaps, On, "system_maps_on");
        SetTab(_tabUserMaps, allowsUserMaps ? Off : Disabled, "customized_maps_off");
        ListFromFirst(PanelCreate.CREATE_GAME!.mapMetas ?? []);
    }

    private void ShowUserMaps()
    {
        SetTab(_tabSystemMaps, Off, "system_maps_off");
        SetTab(_tabUserMaps, On, "customized_maps_on");
        ListFromFirst(ThirdPartyMapsManager.GetMaps(PanelCreate.CREATE_GAME!.id, sort: true) ?? []);
    }

    /// <summary>Shows maps and chooses the first one. If there are none, the previous choice stays.</summary>
    private void ListFromFirst(IReadOnlyList<MapMetaLocal> maps)
    {
        // Set before List, which highlights the choice and scrolls to it. If the player has no own
        // maps, the built-in choice keeps Next enabled beside an empty list.
        if (maps.Count > 0)
            Chosen = maps[0];
        List(maps);
    }
}
