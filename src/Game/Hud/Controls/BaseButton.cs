namespace Quorvanel;

/// <summary>
/// The base of the HUD's touch buttons. Each writes to the <see cref="InputsManager"/> under its class name. It is held while a
/// touch, its key or its mouse button is down.
/// </summary>
public abstract class BaseButton(Key key, Key mouseButton = Key.None) : BaseRotatable
{
    private bool _isKeyHeld, _isMouseHeld;

    private string Id => GetType().Name;

    private bool IsHeld => IsPressing || _isKeyHeld || _isMouseHeld;

    public override void InitData()
    {
        base.InitData();
        InputsManager.RegisterButton(Id);
    }

    public override void OnStop()
    {
        base.OnStop();
        _isKeyHeld = _isMouseHeld = false;
        InputsManager.ReleaseButton(Id);
    }

    public override void OnDummyInput()
    {
        var wasHeld = IsHeld;
        // A mouse button counts from its next press on: the click that closed a popup must not act on the world.
        var isCaptured = Window.Main.CapturesPointer;
        var isClicked = isCaptured && Input.WasPressed(mouseButton);
        _isMouseHeld = isClicked || _isMouseHeld && isCaptured && Input.IsDown(mouseButton);
        _isKeyHeld = Input.IsDown(key);

        var isPressedAnew = isClicked || Input.WasPressed(key);
        if (wasHeld && isPressedAnew)
            SetButtonStatus(false);
        if (wasHeld != IsHeld || isPressedAnew)
            SetButtonStatus(IsHeld);
    }

    protected override void OnPressEvent(Touch touch, bool pressed)
    {
        base.OnPressEvent(touch, pressed);
        SetButtonStatus(IsHeld);
    }

    private void SetButtonStatus(bool pressed)
    {
        if (pressed != InputsManager.GetButtonStatus(Id))
            InputsManager.SetButtonValue(Id, pressed);
    }
}

public sealed class ButtonAttack() : BaseButton(Key.E, Key.Mouse1);

public sealed class ButtonBuild() : BaseButton(Key.Q, Key.Mouse2);

public sealed class ButtonDash() : BaseButton(Key.LeftShift);

public sealed class ButtonJump() : BaseButton(Key.Space);

public sealed class ButtonReload() : BaseButton(Key.R);

public sealed class ButtonSneak() : BaseButton(Key.LeftCtrl);
