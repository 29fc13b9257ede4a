/*
 * Runs a dialog with two pages, a grid of home templates and a pair of sliders for a flat map.
 * Open stores the game, the kind of cover and the callback, then shows the dialog, and
 * DoBeforeShown picks the page that suits the game. The choices have no record of their own: the
 * active page, the highlighted cell and the slider positions are the state, and CreateMap reads
 * them when it runs. Confirm starts CreateMap as a task, which covers the screen, creates and
 * saves the map, and passes it to the callback.
 */
namespace Quorvanel;

/// <summary>Creates a new map: a copy of a home that comes with the game, or a flat one of a chosen size.</summary>
public sealed class PanelHomeTemplates : PanelPopupMap
{
    /// <summary>
    /// These limits leave out the walls. CalcDimension maps position 0 to 16, 0.5 to 55 and 1 to
    /// 94, and its cast drops fractions, so the maximum needs the slider at its end.
    /// </summary>
    private const int MinDimension = 16, MaxDimension = 94;
    private const int Columns = 3;
    private const int TabsBottom = BelowNameAndSky + 58;

    /// <summary>The width of the invisible walls around a flat map, both sides together.</summary>
    private const int Walls = 2;

    private readonly List<PanelHomeTemplatesCell> _cells = [];
    private string _gameId = GameIds.Home;
    private bool _fadesOut;
    private Action<ThirdPartyMapMeta>? _onMapCreated;
    private Page _templates = null!;
    private Page _user = null!;
    private Label _labelLimition = null!;
    private SizeSlider _width = null!;
    private SizeSlider _depthOfMap = null!;
    /// <summary>
    /// Kept after the start so that Confirm can tell whether a map is still being created.
    /// </summary>
    private GameTask? _creating;

    /// <param name="gameId">The game that the map is for.</param>
    /// <param name="fadeout">Whether the screen fades to black while the map is created; otherwise it only blocks input.</param>
    /// <param name="onMapCreated">The callback that receives the new map, while the dialog is still open.</param>
    public static void Open(string gameId, bool fadeout, Action<ThirdPartyMapMeta> onMapCreated)
    {
        var dialog = PanelsManager.GetUIPanel<PanelHomeTemplates>();
        // The fields must be set before the dialog is shown, because DoBeforeShown reads _gameId
        // for both the suggested name and the first page.
        dialog._gameId = gameId;
        dialog._fadesOut = fadeout;
        dialog._onMapCreated = onMapCreated;
        PanelsManager.ShowUIPanel<PanelHomeTemplates>();
    }

    /// <summary>Converts a slider's position from 0 to 1 to the width or depth of a flat map.</summary>
    public static int CalcDimension(float position) => (int)float.Lerp(MinDimension, MaxDimension, Math.Clamp(position, 0, 1));

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(894, 542, "choose_template");
        CreateNameAndSky();
        var tabs = _body.CreateWidget(_depth++, _body.ShrinkTop(Margin, Margin, TabsBottom, BelowNameAndSky));
        _templates = CreatePage(tabs, tabs.ShrinkLeft(0, tabs.widthF() / 2, 0, 0), "templates", ShowTabPageTemplates);
        _user = CreatePage(tabs, tabs.ShrinkRight(tabs.widthF() / 2, 0, 0, 0), "customized", ShowTabPageUser);
        FillTemplatesPage(_templates.Root);
        FillUserPage(_user.Root);
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected override void DoBeforeShown()
    {
        // The number in the suggested name is the game's map count plus one, so a player with
        // three maps is offered 4.
        _inputName.SetInputValue(VELocalization.Get("name_template", ThirdPartyMapsManager.GetMapsCount(_gameId) + 1));
        _dayTime.Mode = DayTimeButton.Day;
        if (_gameId == GameIds.Home)
            ShowTabPageTemplates();
        else
            ShowTabPageUser();
    }

    private void ShowTabPageTemplates()
    {
        _user.IsCurrent = false;
        _templates.IsCurrent = true;
        // Each visit to this page selects the first template again. Without templates the argument
        // is null, and there is no cell to mark.
        Highlight(_cells.FirstOrDefault());
    }

    private void ShowTabPageUser()
    {
        _templates.IsCurrent = false;
        _user.IsCurrent = true;
        _labelLimition.Text = VELocalization.Get("map_limition", MaxDimension);
        _width.Reset();
        _depthOfMap.Reset();
    }

    private Page CreatePage(Widget tabs, Rect place, string textId, Action show)
    {
        // The page begins at TabsBottom - 2, so it overlaps the lower edge of the tabs by two
        // units.
        var root = _body.CreateSlicedSprite(_depth++, "Panel26", _body.ShrinkRect(Margin, Margin, 16, TabsBottom - 2));
        var tab = tabs.CreateSlicedSprite(_depth++, "TabBtnOff", place);
        var page = new Page(root, tab, tab.CreateLabel(Font_Style.Bold, _depth++, 32, tab.ShrinkRect(12, 12, 0, 0)), textId);
        tab.AttackCollider().Clicked += () =>
        {
            // Only homes have templates; all other games have only one page.
            if (page.IsCurrent || _gameId != GameIds.Home)
                return;
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Tab);
            show();
        };
        return page;
    }

    private void FillTemplatesPage(Widget page)
    {
        var area = page.CreateWidget(_depth++, page.ShrinkRect(4));
        var view = area.CreateScrollView();
        var width = area.widthF() / Columns;
        // The picture is 16:9 and the caption comes on top of that: a width of 258 gives 256 * 9 /
        // 16 = 144, plus 51, so 195.
        var height = (width - 2) * 9 / 16 + PanelHomeTemplatesCell.CaptionHeight;
        foreach (var (at, template) in ClassesManager.GetHomeTemplates().Index())
        {
            // Cells fill the grid row by row. With three columns, index 4 lands in column 1 of row
            // 1, both counted from 0.
            var (left, top) = (at % Columns * width, at / Columns * height);
            var cell = view.CreateScrollViewItem<PanelHomeTemplatesCell>(
                area.ShrinkTopLeft(left, left + width, top + height, top));
            cell.SetHomeTemplate(template);
            cell.GameObject.GetComponent<TouchBox>()!.Clicked += () => Choose(cell);
            _cells.Add(cell);
        }
    }

    private void FillUserPage(Widget page)
    {
        _labelLimition = page.CreateLabel(Font_Style.Regular, _depth++, 26, page.ShrinkTop(20, 20, 72, 16));
        page.CreateSlicedSprite(_depth++, "PanelSepratorHorz", page.ShrinkTop(20, 20, 90, 86));
        _width = CreateSizeSlider(page, page.ShrinkTop(40, 40, 192, 102), "map_x_width");
        _depthOfMap = CreateSizeSlider(page, page.ShrinkBottom(40, 40, 22, 112), "map_x_depth");
    }

    private SizeSlider CreateSizeSlider(Widget page, Rect place, string textId)
    {
        var row = page.CreateWidget(_depth++, place);
        var caption = row.CreateLabel(Font_Style.Regular, _depth++, 26, row.ShrinkTop(0, 0, 38, 0));
        var size = new SizeSlider(row.CreateSlider(_depth, row.ShrinkBottom(0, 0, 0, 46)), caption, textId);
        // The slider was created at the current depth without advancing it, so two depths are set
        // aside here before the next widget is made.
        _depth += 2;
        size.Slider.Changed += _ => size.RefreshCaption();
        return size;
    }

    private void Choose(PanelHomeTemplatesCell cell)
    {
        if (cell.IsHighlight)
            return;
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
        Highlight(cell);
    }

    /// <summary>
    /// Comparing every cell with the chosen one also clears the previous selection, which keeps at
    /// most one cell highlighted. CreateMap relies on that when it looks for the template.
    /// </summary>
    private void Highlight(PanelHomeTemplatesCell? chosen) => _cells.ForEach(cell => cell.IsHighlight = cell == chosen);

    private void Confirm()
    {
        // The pattern also matches null, so this covers the first attempt as well as a new one
        // after a failure. A second click during creation does nothing.
        if (_creating is not { IsRunning: true })
            _creating = StartTask(CreateMap());
    }

    private IEnumerator<Wait> CreateMap()
    {
        var fade = PanelsManager.fade;
        if (_fadesOut)
            yield return fade.DoFadeOut();
        else
            PanelsManager.ShowUIPanel<PanelBlocking>();

        // Stays null if no template is highlighted or if the creation yields no map; both cases
        // end in the failure branch below.
        ThirdPartyMapMeta? created = null;
        var (mode, name) = (_dayTime.Mode, _inputName.Value);
        // The walls are added to the size that the player sees: sliders in the middle show 55 and
        // create a map of 57 by 57.
        if (_user.IsCurrent)
            created = ThirdPartyMapsManager.CreateMap(mode, _gameId, _width.Blocks + Walls, _depthOfMap.Blocks + Walls, name);
        else if (_cells.Find(cell => cell.IsHighlight)?.meta is { } template)
            yield return StartTask(ThirdPartyMapsManager.CreateMap(mode, _gameId, template.mapName, name, map => created = map));

        if (created == null)
        {
            // Failure calls both of these, whichever cover was used. The dialog is not closed
            // here, so the player can try again.
            fade.DoFadeIn();
            PanelsManager.HideUIPanel<PanelBlocking>();
            PanelsManager.ShowUIPanel<PanelPopupOk>([VELocalization.Get("map_not_created")]);
            yield break;
        }
        // Save the new map's entry now: without it, what the player builds there would be lost in a crash.
        VEPlayerData.SavePlayerData(force_update: false);
        // On success the fade or the blocking panel is not lifted here, so that is left to the
        // callback.
        _onMapCreated?.Invoke(created);
    }

    private sealed record Page(Widget Root, Sprite Tab, Label Caption, string TextId)
    {
        /// <summary>
        /// The root's active state doubles as the flag, so the page, its tab sprite and its caption
        /// change together only through this setter.
        /// </summary>
        public bool IsCurrent
        {
            get => Root.GetActive();
            set
            {
                Root.SetActive(value);
                Tab.SpriteName = value ? "TabBtnOn" : "TabBtnOff";
                Caption.Text = VELocalization.Get(value ? $"{TextId}_enabled" : $"{TextId}_gray");
            }
        }
    }

    private sealed record SizeSlider(Slider Slider, Label Caption, string TextId)
    {
        /// <summary>
        /// Calculated from the slider at each read, so the caption and the created map follow the
        /// same rounding.
        /// </summary>
        public int Blocks => CalcDimension(Slider.Value);

        public void RefreshCaption() => Caption.Text = VELocalization.Get(TextId, Blocks);

        public void Reset()
        {
            Slider.Value = 0.5f;
            // Refreshed explicitly, so the caption is right even if setting the value raises no
            // change, and it uses the current language.
            RefreshCaption();
        }
    }
}
