namespace Quorvanel;

/// <summary>A page of the workshop.</summary>
public abstract class PanelWorkshopTab : VEComponent
{
    protected Widget _root = null!;
    protected int _depth;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _root = GameObject.GetComponent<Widget>()!;
        _depth = _root.Depth + 1;
    }

    /// <summary>It has become the page that is shown.</summary>
    public virtual void OnActive() { }
}
