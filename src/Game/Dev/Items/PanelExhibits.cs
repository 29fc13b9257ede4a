/*
 * Pages through exhibits on a grid of turntables, each with a camera that draws into its own part
 * of the screen. A tab calls Open, which creates the exhibits and shows the first page; ShowPage
 * then replaces all stands. The caption labels are created once and reused, while the stands live
 * for one page, and both are indexed by the same place on the grid. InitVEComponent must run
 * before Open, because ShowPage writes to the labels.
 */
namespace Quorvanel;

/// <summary>
/// Shows a page of exhibits at a time. The tabs choose a category, Left and Right turn the pages, and A and D turn the
/// exhibits.
/// </summary>
/// <param name="yaw">The initial rotation of the exhibits in degrees.</param>
internal abstract class PanelExhibits((string Title, Func<IEnumerable<ItemExhibit>> Exhibits)[] tabs, float yaw)
    : PanelBase, IUpdate
{
    private const int Columns = 6, Rows = 3, PageSize = Columns * Rows;
    private const int BarHeight = 52, CaptionHeight = 26, TabGap = 3;
    /// <summary>
    /// All stands share one layer, so only this distance keeps neighbours out of a camera's view.
    /// It must stay above the view distance of ItemStand.
    /// </summary>
    private const float StandDistance = 50, DegreesPerSecond = 120;

    private static readonly Color[] _backgrounds = [new(0.47f, 0.62f, 0.76f), new(0.43f, 0.57f, 0.72f)];

    private readonly List<Label> _captions = [];
    private readonly List<ItemStand> _stands = [];
    private List<ItemExhibit> _exhibits = [];
    private Label _status = null!;
    private int _page;
    private float _yaw = yaw;

    /// <summary>
    /// Rounds up: 18 exhibits give 35 / 18 = 1 page, and 19 give 36 / 18 = 2.
    /// </summary>
    private int PageCount => (_exhibits.Count + PageSize - 1) / PageSize;

    public static void Build<T>() where T : PanelExhibits, new()
    {
        // The panel is registered under its type name, once only, so a later call reuses the
        // registration.
        if (!PanelsManager.instance.IsRegistered(typeof(T).Name))
            PanelsManager.instance.RegisterPanel<T>(VEConfiguration.LayerUIPanel1);
        var light = new GameObject("Light").AddComponent<Light>();
        light.LayerMask = 1u << ItemStand.Layer;
        light.Intensity = 0.45f;
        light.Transform.Euler = new Vector3(40, 25, 0);
        PanelsManager.ShowUIPanel<T>();
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateTabs();
        var footer = _root.CreateSlicedSprite(_depth++, "PanelDarkPlane", _root.ShrinkBottom(0, 0, 0, CaptionHeight));
        _status = footer.CreateLabel(Font_Style.Bold, _depth++, 16, footer.FullRect(), Font_Alignment.Center);
        for (var place = 0; place < PageSize; place++)
        {
            // Keeps the lower edge of the area, so the caption covers the bottom strip of its
            // exhibit.
            var area = AreaOf(place) with { Height = CaptionHeight };
            _captions.Add(_root.CreateLabel(Font_Style.Bold, _depth, 16, area, Font_Alignment.Center));
        }
    }

    public void Update()
    {
        if (Input.WasPressed(Key.Right))
            ShowPage((_page + 1) % PageCount);
        // Adds PageCount first because % keeps a negative sign: from page 0 of 5 this gives 4 % 5
        // = 4, the last page.
        if (Input.WasPressed(Key.Left))
            ShowPage((_page + PageCount - 1) % PageCount);
        _yaw += ((Input.IsDown(Key.A) ? 1 : 0) - (Input.IsDown(Key.D) ? 1 : 0)) * DegreesPerSecond * Time.Delta;
        // Runs on every update, so stands that ShowPage has just created also take over the
        // current angle.
        foreach (var stand in _stands)
            stand.Yaw = _yaw;
    }

    protected override void DoBeforeShown() => Open(tabs[0].Exhibits());

    protected override void DoWhenDisable() => ClearStands();

    private void CreateTabs()
    {
        var bar = _root.CreateSlicedSprite(_depth++, "PanelDarkPlane", _root.ShrinkTop(0, 0, BarHeight, 0));
        var width = bar.widthF() / tabs.Length;
        foreach (var (place, (title, exhibits)) in tabs.Index())
        {
            var area = bar.ShrinkLeft(place * width + TabGap, (place + 1) * width - TabGap, TabGap, TabGap);
            var tab = bar.CreateButton(_depth, area, "Panel4A", "Panel3A");
            tab.CreateButtonLabel().Text = title;
            tab.AddClick(UI_Effect.Click, () => Open(exhibits()));
        }
        // Puts the footer, which is created next, above the depth that the tab buttons share.
        _depth += 2;
    }

    private void Open(IEnumerable<ItemExhibit> exhibits)
    {
        _exhibits = [.. exhibits];
        ShowPage(0);
    }

    private void ShowPage(int page)
    {
        _page = page;
        _status.Text = $"{page + 1} / {PageCount}      Left, Right: page      A, D: turn";
        ClearStands();
        for (var place = 0; place < PageSize; place++)
        {
            // Places after the last exhibit get an empty one, so that their cameras still paint
            // the background. With 20 exhibits, the second page fills only places 0 and 1.
            var exhibit = _exhibits.ElementAtOrDefault(page * PageSize + place) ?? new ItemExhibit("", (_, _) => null);
            var stand = new GameObject("Stand").AddComponent<ItemStand>();
            stand.position = new Vector3(place * StandDistance, 0, 0);
            // Adding the row makes a chequered pattern: place 0 gets colour 0, and place 6 below
            // it gets (6 + 1) % 2 = 1.
            stand.Show(exhibit, ViewportOf(AreaOf(place)), _backgrounds[(place + place / Columns) % 2]);
            _stands.Add(stand);
            _captions[place].Text = exhibit.Caption;
        }
    }

    private void ClearStands()
    {
        foreach (var stand in _stands)
        {
            // The release callback must run while the exhibit still exists, so that figures go
            // back to their manager instead of being destroyed with the stand.
            stand.CleanVEComponent();
            stand.GameObject.Destroy();
        }
        _stands.Clear();
    }

    /// <summary>Returns the part of the virtual screen for the exhibit with an index.</summary>
    private static Rect AreaOf(int place)
    {
        var screen = VEConfiguration.ScreenRect;
        var width = screen.Width / Columns;
        var height = (screen.Height - BarHeight - CaptionHeight) / Rows;
        // Place 8 is in row 1, column 2. Rows count downwards while y grows upwards, so the lower
        // edge is row + 1 heights below the tab bar.
        var (row, column) = Math.DivRem(place, Columns);
        return new Rect(screen.X + column * width, screen.Top - BarHeight - (row + 1) * height, width, height);
    }

    /// <summary>
    /// Converts an area to fractions of the screen, as the camera expects: column 3 of 6 starts at
    /// 0.5.
    /// </summary>
    private static Rect ViewportOf(Rect area)
    {
        var screen = VEConfiguration.ScreenRect;
        return new Rect(
            (area.X - screen.X) / screen.Width, (area.Y - screen.Y) / screen.Height,
            area.Width / screen.Width, area.Height / screen.Height);
    }
}
