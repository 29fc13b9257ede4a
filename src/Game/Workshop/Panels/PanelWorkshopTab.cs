namespace Quorvanel;

/// <summary>The base of the workshop's tabs.</summary>
public abstract class PanelWorkshopTab : VEComponent
{
    protected Widget _root = null!;
    protected int _depth;

    protected override void InitVEComponent()
    {
        _root = widget;
        _depth = _root.Depth + 1;
    }

    /// <summary>Called when the tab is shown.</summary>
    public virtual void OnActive() { }
}
