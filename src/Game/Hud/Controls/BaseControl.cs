namespace Quorvanel;

/// <summary>A pad or a button on the screen, and its keys. It writes to the <see cref="InputsManager"/>.</summary>
public abstract class BaseControl : VEComponent
{
    public Widget Widget { get; private set; } = null!;

    /// <summary>Once, on an object that has its widget.</summary>
    public virtual void InitData()
    {
        Widget = GameObject.GetComponent<Widget>()!;
        var box = Widget.AttackCollider();
        box.Pressed += touch => OnPressEvent(touch, pressed: true);
        box.Released += touch => OnPressEvent(touch, pressed: false);
        box.Dragged += OnDragEvent;
    }

    /// <summary>It has been placed, and is about to be used.</summary>
    public abstract void OnStart();

    /// <summary>Lets go of what it holds.</summary>
    public abstract void OnStop();

    /// <summary>Reads keyboard and mouse: in each frame, after the touches and before the player.</summary>
    public abstract void OnDummyInput();

    protected abstract void OnPressEvent(Touch touch, bool pressed);

    protected abstract void OnDragEvent(Touch touch);
}
