namespace Quorvanel;

/// <summary>The row of cells at the bottom, and a line of text above it. The part in charge fills the cells.</summary>
public sealed class HUDShortcuts : VEComponent, IUpdate
{
    public const float Dimension = 84;

    private const int CellCount = 16, CellsWithDigit = 9;
    private const float RowTop = PanelBase.BORDER_GAP + Dimension;

    private readonly HUDShortcut[] _shortcuts = new HUDShortcut[CellCount];
    private Label _label = null!;
    private double _labelEnd, _wheel;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        var screen = GameObject.GetComponent<Widget>()!;
        var row = screen.CreateWidget(screen.Depth + 1, screen.ShrinkBottom(0, 0, PanelBase.BORDER_GAP, RowTop));
        for (var i = 0; i < CellCount; i++)
        {
            var cell = row.CreateWidget($"Shortcut{i + 1}", row.Depth + 1, row.ShrinkMiddle(Dimension, Dimension));
            _shortcuts[i] = cell.GameObject.AddComponent<HUDShortcut>();
            _shortcuts[i].InitVEComponent();
            if (i < CellsWithDigit)
                cell.CreateKeyHint(cell.Depth + 6, $"{i + 1}");
        }
        var band = screen.ShrinkBottom(0, 0, RowTop + 12, RowTop + 54);
        _label = screen.CreateLabel(Font_Style.Regular, screen.Depth + 18, 32, band).WithOutline();
        CleanVEComponent();
    }

    public override void CleanVEComponent()
    {
        foreach (var cell in _shortcuts)
        {
            cell.CleanVEComponent();
            cell.active = false;
        }
        _label.SetActive(false);
    }

    public void Update()
    {
        if (Time.Real >= _labelEnd)
            _label.SetActive(false);
    }

    /// <summary>Shows the first cells as a centred row.</summary>
    public void ShowShortcuts(int count)
    {
        count = Math.Min(count, CellCount);
        for (var i = 0; i < count; i++)
        {
            _shortcuts[i].localPosition = new Vector3((0.5f - count / 2f + i) * Dimension, 0, 0);
            _shortcuts[i].active = true;
        }
    }

    public HUDShortcut? GetShortcut(int index) => _shortcuts.ElementAtOrDefault(index);

    public int GetActivedShortcutsCount() =>
        Array.FindIndex(_shortcuts, cell => !cell.active) is >= 0 and var hidden ? hidden : CellCount;

    /// <summary>-1 when none is highlighted.</summary>
    public int GetHighlightedShortcutIndex() => Array.FindIndex(_shortcuts, cell => cell.active && cell.IsHighlight);

    /// <summary>-1 for a hidden cell.</summary>
    public int GetShortcutIndex(HUDShortcut shortcut) => shortcut.active ? Array.IndexOf(_shortcuts, shortcut) : -1;

    /// <summary>Highlights this cell only; the index of no shown cell highlights none.</summary>
    public void HighlightShortcut(int index)
    {
        for (var i = 0; i < CellCount; i++)
            _shortcuts[i].IsHighlight = i == index && _shortcuts[i].active;
    }

    public void ShowLabel(string text, float interval)
    {
        _label.Text = text;
        _label.SetActive(true);
        _labelEnd = Time.Real + interval;
    }

    /// <summary>The cell that a digit or the wheel asks for in this frame, if any.</summary>
    public int? ReadChoice()
    {
        var count = GetActivedShortcutsCount();
        for (var i = 0; i < Math.Min(count, CellsWithDigit); i++)
        {
            if (Input.WasPressed(Key.D1 + i))
                return i;
        }

        // A quick wheel makes several steps in a frame, a touchpad a fraction of one.
        _wheel = _wheel % 1 + Input.Wheel.Y;
        var steps = -(int)_wheel;
        if (steps == 0 || count == 0)
            return null;
        var chosen = GetHighlightedShortcutIndex();
        var from = chosen < 0 && steps < 0 ? count : chosen;
        return ((from + steps) % count + count) % count;
    }
}
