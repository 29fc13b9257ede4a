namespace Quorvanel;

/// <summary>The buttons of an editor's tool bar. The first four are tools, one of which is always selected.</summary>
public enum CraftTool { Add, Repaint, Eraser, Picker, Palette, Undo }

/// <summary>
/// The tool bar below an editor's view, with the undo history. Number keys press its buttons, and Ctrl+Z undoes an edit.
/// </summary>
public sealed class PanelCraftTools : PanelCraftPart, IUpdate
{
    public const int Height = 116, HintHeight = 28;

    private const int ButtonSide = 80;
    private const int MaxOperations = 50;

    private static readonly Key[] _keys = [Key.D1, Key.D2, Key.D3, Key.D4];

    /// <summary>The icons of the tools. If a tool has an overlay, the icon below is tinted with the current colour.</summary>
    private static readonly (CraftTool Tool, string Icon, string? Overlay, int Size)[] _table =
    [
        (CraftTool.Add, "IconAddColor", "IconAddOverlay", 60),
        (CraftTool.Repaint, "IconRepaintColor", "IconRepaintOverlay", 60),
        (CraftTool.Eraser, "IconEraser", null, 56),
        (CraftTool.Picker, "IconPicker", null, 60),
        (CraftTool.Palette, "IconPalette2", null, 60),
        (CraftTool.Undo, "IconUndoGray", null, 46),
    ];

    private readonly Dictionary<CraftTool, (Button Button, Sprite Icon)> _btns = [];

    /// <summary>The callbacks that undo the edits, with the latest one at the end.</summary>
    private readonly List<Action> _operations = [];

    private Widget _row = null!;
    private Sprite _highlight = null!;

    public CraftTool Chosen { get; private set; }

    /// <summary>Whether the buttons are visible. If not, their keys do nothing either.</summary>
    public bool AreButtonsShown
    {
        get => _row.GetActive();
        set => _row.SetActive(value);
    }

    public int OperationCount => _operations.Count;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        widget.CreateSlicedSprite(_depth++, "Panel0", widget.ShrinkRect(-12, -12, -12, 0)).Color = new Color32(0x1E, 0x28, 0x36);
        var hint = widget.CreateLabel(Font_Style.Regular, _depth++, 17, widget.ShrinkBottom(8, 8, 2, HintHeight));
        hint.Color = new Color32(0xB4, 0xC0, 0xD0);
        _owner.localizations.Add(hint, "editor_hint");

        _row = widget.CreateWidget(_depth++, widget.FullRect());
        var tools = _owner.SupportedToolsBtns;
        foreach (var (place, tool) in tools.Index())
        {
            var left = (place - tools.Length / 2f) * ButtonSide;
            var button = CreateButton(tool, new Rect(left, HintHeight - Height / 2f, ButtonSide, ButtonSide));
            if (tool <= CraftTool.Picker)
                button.Shortcuts = [_keys[place]];
        }
        _highlight = _row.CreateSlicedSprite(_depth++, "Panel60", widget.ShrinkMiddle(ButtonSide, ButtonSide));
    }

    public void OnPanelEnabled()
    {
        CleanOperations();
        Choose(_owner.SupportedToolsBtns[0]);
    }

    public void Choose(CraftTool tool)
    {
        Chosen = tool;
        _highlight.SetWidgetRect(_btns[tool].Button.Widget.Rect);
        _owner.Brushes.active = _owner.HasBrushes && tool is CraftTool.Repaint or CraftTool.Eraser;
    }

    public void UpdateColor(Color color)
    {
        foreach (var (tool, (_, icon)) in _btns)
        {
            if (tool is CraftTool.Add or CraftTool.Repaint)
                icon.Color = color;
        }
    }

    /// <summary>Clears the undo history.</summary>
    public void CleanOperations()
    {
        _operations.Clear();
        ShowWhetherUndoable();
    }

    public void Update()
    {
        if (!AreButtonsShown)
            return;
        // Holding the keys repeats the command. It is ignored while something covers the button, such as a popup.
        foreach (var press in Input.Presses)
        {
            if (press is { Key: Key.Z, IsCommand: true } && _btns[CraftTool.Undo].Button.Box.IsReachable)
                Undo();
        }
    }

    internal void AddOperation(Action undo)
    {
        _operations.Add(undo);
        if (_operations.Count > MaxOperations)
            _operations.RemoveAt(0);
        ShowWhetherUndoable();
    }

    private Button CreateButton(CraftTool tool, Rect rect)
    {
        var (_, iconName, overlay, size) = Array.Find(_table, row => row.Tool == tool);
        var button = _row.CreateButton(_depth++, rect, "Panel61", "Panel61", () => Use(tool));
        button.GameObject.Name = $"Tool{tool}";
        _btns[tool] = (button, button.Widget.CreateSimpleSprite(_depth++, iconName, size, size));
        if (overlay != null)
            button.Widget.CreateSimpleSprite(_depth++, overlay, size, size);
        return button;
    }

    private void Use(CraftTool tool)
    {
        if (tool == CraftTool.Undo)
        {
            Undo();
            return;
        }
        Play(UI_Effect.Choose);
        if (tool == CraftTool.Palette)
            _owner.Palettes.isVisible = !_owner.Palettes.isVisible;
        else
            Choose(tool);
    }

    private void Undo()
    {
        if (_operations is not [.., var newest])
            return;
        Play(UI_Effect.Click);
        _operations.RemoveAt(_operations.Count - 1);
        newest();
        _owner.MarkChanged();
        ShowWhetherUndoable();
    }

    private void ShowWhetherUndoable() =>
        _btns[CraftTool.Undo].Icon.SpriteName = _operations.Count > 0 ? "IconUndo" : "IconUndoGray";
}
