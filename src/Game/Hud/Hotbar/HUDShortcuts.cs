namespace Quorvanel;

/// <summary>
/// The hotbar: a row of cells at the bottom, with a line of text above it. The enabled part of the HUD fills the cells.
/// </summary>
public sealed partial class HUDShortcuts : VEComponent, IUpdate
{
    public const float Dimension = 84;

    /// <summary>The distance from the screen's lower edge to the upper edge of the cells.</summary>
    public const float RowTop = PanelBase.BORDER_GAP + Dimension;

    private const int CellCount = 16, CellsWithDigit = 9;
    private const int BORDER_GAP = PanelBase.BORDER_GAP, LabelHeight = 42, LabelRaise = 52;
    private const float GotItemsSeconds = 4;

    /// <summary>The width that the touch controls take at either side.</summary>
    private const int TouchControlsWidth = 290;

    private readonly HUDShortcut[] _shortcuts = new HUDShortcut[CellCount];
    private Widget _row = null!;
    private Label _label = null!;
    private Sprite _plate = null!;
    private bool _isLabelRaised;
    private double _labelEnd, _wheel;

    protected override void InitVEComponent()
    {
        _row = widget.CreateWidget(widget.Depth + 1, widget.ShrinkBottom(0, 0, BORDER_GAP, RowTop));
        for (var i = 0; i < CellCount; i++)
        {
            var place = _row.ShrinkMiddle(Dimension, Dimension);
            _shortcuts[i] = _row.CreateWidget<HUDShortcut>($"Shortcut{i + 1}", _row.Depth + 1, place);
            if (i < CellsWithDigit)
                _shortcuts[i].SetKey(Key.D1 + i);
        }
        _label = widget.CreateLabel(Font_Style.Regular, widget.Depth + 18, 32, _row.Rect).WithOutline();
        _plate = _label.CreatePlate();
        CleanVEComponent();
    }

    public override void CleanVEComponent()
    {
        LeaveInventory();
        foreach (var cell in _shortcuts)
        {
            cell.CleanVEComponent();
            cell.active = false;
        }
        SetShortcutsLabelPosition(higher: false);
        _label.SetActive(false);
    }

    public void Update()
    {
        if (Time.Real >= _labelEnd)
            _label.SetActive(false);
        // The label is hidden behind the last rows of the message history.
        _label.Color = Color.White.WithAlpha(PanelHUD.Instance.messages.isShowingHistory ? 0 : 1);
        var controls = PanelHUD.Instance.controls;
        FitBetween(controls.AreShown ? TouchControlsWidth : HUDKeyLegend.RightEdge);
        if (!controls.HasControl)
            return;
        foreach (var cell in _shortcuts)
            cell.HandleKey();
        HandleWheel();
    }

    /// <summary>Shows the given number of cells as a centred row.</summary>
    public void ShowShortcuts(int count, string background = "Panel5", string highlight = "Panel23")
    {
        count = Math.Min(count, CellCount);
        for (var i = 0; i < count; i++)
        {
            _shortcuts[i].SetBackground(background);
            _shortcuts[i].SetHighlight(highlight);
            _shortcuts[i].localPosition = new Vector3((0.5f - count / 2f + i) * Dimension, 0, 0);
            _shortcuts[i].active = true;
        }
    }

    public HUDShortcut? GetShortcut(int index) => index is >= 0 and < CellCount ? _shortcuts[index] : null;

    /// <summary>Returns how many cells are visible before the first hidden one.</summary>
    public int GetActivedShortcutsCount() =>
        Array.FindIndex(_shortcuts, cell => !cell.active) is >= 0 and var hidden ? hidden : CellCount;

    /// <summary>Returns the index of the highlighted cell, or -1 if there is none.</summary>
    public int GetHighlightedShortcutIndex() => Array.FindIndex(_shortcuts, cell => cell.active && cell.IsHighlight);

    /// <summary>Returns the index of a cell, or -1 if it is hidden.</summary>
    public int GetShortcutIndex(HUDShortcut shortcut) => shortcut.active ? Array.IndexOf(_shortcuts, shortcut) : -1;

    /// <summary>Highlights only the given cell, or none if the index is that of no visible cell.</summary>
    public void HighlightShortcut(int index) => HighlightShortcut(GetShortcut(index));

    public void HighlightShortcut(HUDShortcut? shortcut)
    {
        foreach (var cell in _shortcuts)
            cell.IsHighlight = cell == shortcut && cell.active;
    }

    /// <param name="higher">Whether the label leaves room for a game's own line above the cells.</param>
    public void SetShortcutsLabelPosition(bool higher) => _isLabelRaised = higher;

    /// <param name="interval">
    /// The seconds for which the text is visible. By default it stays until another one replaces it.
    /// </param>
    public void ShowLabel(string text, float interval = float.PositiveInfinity)
    {
        _label.Text = text;
        _label.SetActive(true);
        _labelEnd = Time.Real + interval;
    }

    public void HideLabel() => _labelEnd = 0;

    public void ShowGotItemsIndicator(string title, int amount) =>
        ShowLabel(amount > 1 ? $"{title} [55FF55]x{amount}[-]" : title, GotItemsSeconds);

    public void ShowGotHpIndicator(int amount) => ShowLabel(VELocalization.Get("health_x", amount));

    /// <summary>
    /// Keeps the label and the row at a distance from both sides of the screen. On narrow screens they get smaller.
    /// </summary>
    private void FitBetween(float side)
    {
        var bottom = RowTop + BORDER_GAP + (_isLabelRaised ? LabelRaise : 0);
        _label.SetWidgetRect(widget.ShrinkBottom(side, side, bottom, bottom + LabelHeight));
        _label.FitPlate(_plate);
        var room = widget.Width - 2 * side;
        var fitted = new Vector3(MathF.Min(1, room / (GetActivedShortcutsCount() * Dimension)));
        if (_row.Transform.LocalScale != fitted)
            _row.Transform.LocalScale = fitted;
    }

    private void HandleWheel()
    {
        // The mouse wheel can make several steps in a frame, and a touchpad a fraction of one.
        _wheel = _wheel % 1 + Input.Wheel.Y;
        var steps = -(int)_wheel;
        if (steps == 0)
            return;
        var choices = Array.FindAll(_shortcuts, cell => cell.active && cell.IsChoice);
        if (choices.Length == 0)
            return;
        var chosen = Array.FindIndex(choices, cell => cell.IsHighlight);
        var from = chosen < 0 && steps < 0 ? choices.Length : chosen;
        var next = choices[((from + steps) % choices.Length + choices.Length) % choices.Length];
        if (!next.IsHighlight)
            next.Click();
    }
}
