namespace Quorvanel.Bench;

/// <summary>A window that shows nothing, in which the mouse does what a benchmark says.</summary>
internal sealed class MouseWindow : NullWindow
{
    public Action? EachFrame { get; set; }

    internal override void Pump() => EachFrame?.Invoke();
}
