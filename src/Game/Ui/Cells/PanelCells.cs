namespace Quorvanel;

/// <summary>
/// The grid that all item lists share: groups of cells that scroll. A panel takes it over from the last one with
/// <see cref="PrepareForUse"/>, fills it, and lays it out with <see cref="RefreshPanelCells"/>.
/// </summary>
public sealed class PanelCells : VEComponent, IUpdate
{
    private const int FirstCells = 64;
    private const int MoreCells = 16;
    private const int FirstGroups = 16;
    private const int GroupGap = 8;
    private const int CellGap = 2;

    /// <summary>Callback for a click on a cell.</summary>
    public Action<PanelCellsGroup, PanelCell>? onCellClicked;

    private readonly List<PanelCell> _cells = [];
    private readonly List<PanelCellsGroup> _groups = [];
    private bool _allowEmpty;
    private Sprite _background = null!;
    private ScrollView _view = null!;

    /// <summary>The touch box for all groups: one is cheaper than hundreds.</summary>
    private TouchBox _collider = null!;

    private PanelCell? _hovered;

    /// <summary>The number of small cells in a row beside the preview.</summary>
    public static int SmallColumns => VEConfiguration.isWidthScreen ? 7 : 6;

    /// <summary>Takes an unused cell out of the pool.</summary>
    public PanelCell UnusedCell
    {
        get
        {
            if (!_cells.Exists(cell => !cell.isInUse))
                CreateCells(MoreCells);
            return _cells.Find(cell => !cell.isInUse)!;
        }
    }

    private Transform Listener => _collider.Transform;

    protected override void InitVEComponent()
    {
        GameObject.AddComponent<Widget>();
        widget.SetWidgetRect(VEConfiguration.ScreenRect);
        _background = widget.CreateSlicedSprite(0, "PanelDarkAlpha", widget.FullRect());

        var view = widget.CreateScrollView();
        view.GameObject.GetComponent<WidgetPanel>()!.Depth = 10;
        _view = view.GameObject.GetComponent<ScrollView>()!;
        var listener = view.CreateWidget("Listener", 0, widget.FullRect());
        listener.GameObject.AddComponent<DragHandle>();
        _collider = listener.AttackCollider();
        _collider.LightsUp = false;
        _collider.Clicked += Choose;

        CreateCells(FirstCells);
        for (var i = 0; i < FirstGroups; i++)
            CreateGroup();
    }

    /// <summary>Creates cells in advance, so that a list of this length opens without a pause.</summary>
    public void Reserve(int cells) => CreateCells(cells - _cells.Count);

    /// <summary>Gives the grid to a panel.</summary>
    /// <param name="container">The widget that the grid covers.</param>
    /// <param name="allowEmpty">Whether a click on the highlighted cell counts too.</param>
    /// <param name="bg">The sprite of the background, if the type is a full one.</param>
    public void PrepareForUse(Widget container, bool allowEmpty, PanelCellsBackgroundType type, string bg = "")
    {
        _allowEmpty = allowEmpty;
        onCellClicked = null;
        Hover(null);
        // While the grid is inactive, changes to its widgets cause no updates.
        active = false;
        parent = container.Transform;

        widget.Depth = _background.Depth = container.Depth + 1;
        widget.SetWidgetRect(container.FullRect());
        _background.SetActive(type != PanelCellsBackgroundType.No);
        _background.SetWidgetRect(widget.FullRect());
        _background.SpriteName = (type, bg) switch
        {
            (PanelCellsBackgroundType.NoTopBottom, _) => "PanelNoTopBottom",
            (_, "") => "PanelDarkAlpha",
            _ => bg,
        };
        var border = type == PanelCellsBackgroundType.Full ? PanelBase.PANEL_BORDER : 0;
        _view.Begin(widget.ShrinkRect(0, 0, border, border));

        foreach (var cell in _cells)
        {
            cell.CleanVEComponent();
            cell.active = false;
        }
        foreach (var group in _groups)
            group.PrepareForUse(widget.Width);
        active = true;
    }

    /// <summary>Adds a group that is open and has no header.</summary>
    public PanelCellsGroup GetUnusedGroup()
    {
        var group = _groups.Find(group => !group.active) ?? CreateGroup();
        group.PrepareForUse(widget.Width);
        group.active = true;
        return group;
    }

    /// <summary>Adds a group with a square cell for each item.</summary>
    public PanelCellsGroup AddGroup<T>(IEnumerable<T> items, int columns, Action<PanelCell, T> fill)
    {
        var group = GetUnusedGroup();
        group.SetCellDimension(columns, CellGap);
        foreach (var item in items)
            fill(group.GetUnunsedCell(), item);
        return group;
    }

    /// <summary>Highlights only the given cell, or none for null.</summary>
    public void Highlight(PanelCell? chosen) => _cells.ForEach(cell => cell.isHighlight = cell == chosen);

    /// <summary>Lays out all groups, one below the other.</summary>
    public void RefreshPanelCells()
    {
        var top = widget.heightF() / 2;
        var y = top;
        ExecuteForAllGroups(group =>
        {
            group.localPosition = new Vector3(0, y, 0);
            group.RefreshPanelCellsGroup();
            y -= group.height + GroupGap;
        });
        _collider.Area = new Rect(-widget.widthF() / 2, y, widget.Width, top - y);
        _view.Content = (top, Math.Min(top, y + GroupGap));
    }

    public void ExecuteForAllGroups(Action<PanelCellsGroup> action)
    {
        foreach (var group in _groups)
        {
            if (group.active)
                action(group);
        }
    }

    public PanelCell? GetHighlightedCell() => GetCell(cell => cell.isHighlight);

    public PanelCell? GetCell(Predicate<PanelCell> predicate)
    {
        foreach (var group in _groups)
        {
            if (group.active && group.GetCell(predicate) is { } cell)
                return cell;
        }
        return null;
    }

    /// <summary>Scrolls just far enough to show a cell, unless a part of it is visible already.</summary>
    public void ScrollTo(PanelCell cell)
    {
        if (!_view.Shows(cell.widget))
            _view.Show(cell.widget);
    }

    public void ResetScrollview() => _view.ShowTop();

    /// <summary>Highlights the cell under the mouse; called each frame.</summary>
    public void Update() => Hover(_collider.IsHovered && onCellClicked != null ? Find(Input.Pointer).Cell : null);

    private void Hover(PanelCell? cell)
    {
        if (cell == _hovered)
            return;
        if (_hovered != null)
            TouchBox.LightUp(_hovered, false);
        if (cell != null)
            TouchBox.LightUp(cell, true);
        _hovered = cell;
    }

    private void Choose()
    {
        if (onCellClicked == null || Find(Pointers.LastPosition) is not ({ } group, { } cell))
            return;
        if (cell.action != null)
        {
            cell.action();
        }
        else if (_allowEmpty || !cell.isHighlight)
        {
            VEAudioPlayer.instance?.PlayUISound(UI_Effect.Choose);
            onCellClicked(group, cell);
        }
    }

    /// <summary>Returns the group and the cell at a point of the virtual screen.</summary>
    private (PanelCellsGroup? Group, PanelCell? Cell) Find(Vector2 screenPoint)
    {
        var point = _collider.ToWidget(screenPoint);
        foreach (var group in _groups)
        {
            var down = group.localPosition.Y - point.Y;
            if (group.active && down >= 0 && down < group.height)
                return (group, group.GetCellAtPosition(point.X, down));
        }
        return default;
    }

    private void CreateCells(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var cell = Listener.CreateChild<PanelCell>("Cell");
            cell.active = false;
            _cells.Add(cell);
        }
    }

    private PanelCellsGroup CreateGroup()
    {
        var group = Listener.CreateChild<PanelCellsGroup>("Group");
        group.active = false;
        _groups.Add(group);
        return group;
    }
}
