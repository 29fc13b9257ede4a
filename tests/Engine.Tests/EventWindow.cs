namespace Quorvanel.Engine.Tests;

/// <summary>A window that shows nothing, and in which an event can happen at the start of the next frame.</summary>
internal sealed class EventWindow : NullWindow
{
    public Action? Happens { get; set; }

    internal override void Pump()
    {
        Happens?.Invoke();
        Happens = null;
    }
}
