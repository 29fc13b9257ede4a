namespace Quorvanel;

/// <summary>A button that switches a map's sky between day, night, and both in turn.</summary>
public sealed class DayTimeButton
{
    public const int Day = 1, Night = 2, Cycle = 3;

    private readonly Label _label;

    /// <param name="depth">The button's depth. Its caption uses the next one.</param>
    public DayTimeButton(Widget parent, int depth, Rect rect)
    {
        var button = parent.CreateButton(depth, rect, "Panel27A", "Panel26A");
        _label = button.CreateButtonLabel(28);
        button.AddClick(UI_Effect.Tab, () => Mode = Mode % Cycle + 1);
    }

    public int Mode
    {
        get;
        set
        {
            field = Math.Clamp(value, Day, Cycle);
            _label.Text = VELocalization.Get($"day_time_{field}");
        }
    }
}
