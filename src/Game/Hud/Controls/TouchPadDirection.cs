namespace Quorvanel;

/// <summary>
/// The pad for walking: a fixed cross, or a joystick that stands wherever the finger lands. While one of the keys for
/// walking is down, the keys count.
/// </summary>
public sealed class TouchPadDirection : BaseControl
{
    /// <summary>The joystick begins to count so far from its rest, and is at its end so much farther.</summary>
    private const float DeadZone = 10, JoystickRadius = 80;

    private Sprite _joystick = null!;
    private Image _dpad = null!;
    private Vector2 _delta, _original;

    public override void InitData()
    {
        base.InitData();
        _joystick = Widget.CreateSimpleSprite(Widget.Depth + 1, "Joystick");
        _dpad = Widget.CreateTexture(Widget.Depth + 1, Widget.FullRect(), Resources.Texture("Controls/DPad"));
        InputsManager.RegisterAxis(InputsManager.MOVEMENT_ALIAS_V);
        InputsManager.RegisterAxis(InputsManager.MOVEMENT_ALIAS_H);
    }

    public override void OnStart()
    {
        OnStop();
        _joystick.SetActive(VEPlayerData.Settings.Joystick);
        _dpad.SetActive(!VEPlayerData.Settings.Joystick);
        _dpad.SetWidgetRect(Widget.FullRect());
    }

    public override void OnStop()
    {
        Rest();
        SetMovement(Vector2.Zero);
    }

    public override void OnDummyInput()
    {
        var keys = new Vector2(-Axis(Key.A, Key.D), Axis(Key.W, Key.S));
        SetMovement(keys != Vector2.Zero ? keys : _delta);
    }

    protected override void OnPressEvent(Touch touch, bool pressed)
    {
        if (!pressed)
        {
            Rest();
            return;
        }
        if (_joystick.GetActive())
            _original = Widget.FromScreen(touch.Position);
        OnDragEvent(touch);
    }

    protected override void OnDragEvent(Touch touch)
    {
        var point = Widget.FromScreen(touch.Position);
        if (_dpad.GetActive())
        {
            _delta = point / MathF.Max(1, point.Length());
            return;
        }
        var beyondDeadZone = MathF.Min(Vector2.Distance(point, _original) - DeadZone, JoystickRadius);
        if (beyondDeadZone <= 0)
        {
            Rest();
            return;
        }
        var direction = Vector2.Normalize(point - _original);
        _delta = direction * beyondDeadZone / JoystickRadius;
        _joystick.Transform.LocalPosition = new Vector3(_original + direction * (beyondDeadZone + DeadZone), 0);
    }

    /// <summary>1 for the first key, also when both are down; -1 for the second.</summary>
    private static int Axis(Key first, Key second) => Input.IsDown(first) ? 1 : Input.Axis(first, second);

    private static void SetMovement(Vector2 movement)
    {
        InputsManager.SetAxisValue(InputsManager.MOVEMENT_ALIAS_H, movement.X);
        InputsManager.SetAxisValue(InputsManager.MOVEMENT_ALIAS_V, movement.Y);
    }

    private void Rest()
    {
        _delta = Vector2.Zero;
        _joystick.Transform.LocalPosition = new Vector3(_original, 0);
    }
}
