namespace Quorvanel;

/// <summary>A page on which the player chooses something to wear or to take along: a strip, and a body below it.</summary>
public abstract class PanelProfileTab : VEComponent
{
    protected const int _HEADER_HEIGHT = PanelBase.BUTTON_HEIGHT;

    protected Widget _root = null!;
    protected Widget _body = null!;
    protected int _depth;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _root = GameObject.GetComponent<Widget>()!;
        _body = _root.CreateWidget(_root.Depth + 1, _root.ShrinkRect(0, 0, 0, _HEADER_HEIGHT));
        _depth = _root.Depth + 2;
    }

    /// <summary>It has become the page that is shown.</summary>
    public virtual void OnActive() => PanelsManager.preview.ResetPanelPreview(cleanEvents: true);
}
