namespace Quorvanel;

/// <summary>The base of the workshop's tabs.</summary>
public abstract class PanelWorkshopTab : VEComponent
{
    protected int _depth;

    protected override void InitVEComponent() => _depth = widget.Depth + 1;

    /// <summary>Called when the tab is shown.</summary>
    public virtual void OnActive() { }
}
