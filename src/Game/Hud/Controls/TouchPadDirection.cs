namespace Quorvanel;

/// <summary>
/// The pad for walking: a fixed cross, or a joystick that appears where the finger touches. The keys for walking take precedence.
/// </summary>
public sealed class TouchPadDirection : BaseControl
{
    /// <summary>The distance at which the joystick starts to move the player, and the further distance to full speed.</summary>
    private const float DeadZone = 10, JoystickRadius = 80;

    private Sprite _joystick = null!;
    private Image _dpad = null!;
    private Vector2 _delta, _original;

    public override void InitData()
    {
        base.InitData();
        _joystick = widget.CreateSimpleSprite(widget.Depth + 1, "Joystick");
        _dpad = widget.CreateTexture(widget.Depth + 1, widget.FullRect(), Resources.Texture("Controls/DPad"));
        InputsManager.RegisterAxis(InputsManager.MOVEMENT_ALIAS_V);
        InputsManager.RegisterAxis(InputsManager.MOVEMENT_ALIAS_H);
    }

    public override void OnStart()
    {
        OnStop();
        _joystick.SetActive(VEPlayerData.Settings.Joystick);
        _dpad.SetActive(!VEPlayerData.Settings.Joystick);
        _dpad.SetWidgetRect(widget.FullRect());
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
            _original = widget.FromScreen(touch.Position);
        OnDragEvent(touch);
    }

    protected override void OnDragEvent(Touch touch)
    {
        var point = widget.FromScreen(touch.Position);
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

    /// <summary>Returns 1 if the first key is down, even if both are, and -1 for the second key.</summary>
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
