namespace Quorvanel;

/// <summary>
/// The base of the touch pads and buttons of the HUD, with their keys. They write to the <see cref="InputsManager"/>.
/// </summary>
public abstract class BaseControl : VEComponent
{
    /// <summary>Connects the control to the touches of its widget. It is called once, when the widget exists.</summary>
    public virtual void InitData()
    {
        var box = widget.AttackCollider();
        box.Pressed += touch => OnPressEvent(touch, pressed: true);
        box.Released += touch => OnPressEvent(touch, pressed: false);
        box.Dragged += OnDragEvent;
    }

    /// <summary>Called when the control has been placed, before its first input.</summary>
    public abstract void OnStart();

    /// <summary>Releases everything that the control holds down.</summary>
    public abstract void OnStop();

    /// <summary>
    /// Reads the control's keys and the mouse. It is called each frame, after the touches and before the player moves.
    /// </summary>
    public abstract void OnDummyInput();

    protected abstract void OnPressEvent(Touch touch, bool pressed);

    protected abstract void OnDragEvent(Touch touch);
}
