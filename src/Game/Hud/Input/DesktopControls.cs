namespace Quorvanel;

/// <summary>
/// Writes keyboard and mouse into the <see cref="InputsManager"/>, before the player reads it in the same frame. The mouse
/// counts only while the pointer is captured.
/// </summary>
public sealed class DesktopControls : Component, IPhysicsUpdate
{
    /// <summary>From pixels of the mouse to units of the look axes, times the field of view.</summary>
    private const float UnitsAPixel = 18;

    private static readonly string[] _axes =
    [
        InputsManager.ROTATE_ALIAS_X, InputsManager.ROTATE_ALIAS_Y,
        InputsManager.MOVEMENT_ALIAS_V, InputsManager.MOVEMENT_ALIAS_H,
    ];

    private static readonly (string Button, Key Key)[] _buttons =
    [
        (nameof(ButtonAttack), Key.Mouse1),
        (nameof(ButtonBuild), Key.Mouse2),
        (nameof(ButtonJump), Key.Space),
        (nameof(ButtonDash), Key.LeftShift),
        (nameof(ButtonSneak), Key.LeftCtrl),
        (nameof(ButtonReload), Key.R),
    ];

    /// <summary>Makes all axes and buttons known, at rest.</summary>
    public static void RegisterInputs()
    {
        Array.ForEach(_axes, InputsManager.RegisterAxis);
        Array.ForEach(_buttons, binding => InputsManager.RegisterButton(binding.Button));
    }

    public void PhysicsUpdate()
    {
        if (PlayersManager.activeLocalPlayer is not { } player)
            return;
        WriteLook(player.mcController.mcFov);
        InputsManager.SetAxisValue(InputsManager.MOVEMENT_ALIAS_V, Input.Axis(Key.W, Key.S));
        InputsManager.SetAxisValue(InputsManager.MOVEMENT_ALIAS_H, Input.Axis(Key.D, Key.A));
        foreach (var (button, key) in _buttons)
            WriteButton(button, key);
    }

    protected override void OnEnable() => RegisterInputs();

    protected override void OnDisable() => InputsManager.CleanInputs();

    private static void WriteLook(float fov)
    {
        var unitsAPixel = UnitsAPixel / fov;
        Script.PixelsPerDegree = 1 / (unitsAPixel * PlayerLookArround.DegreesPerUnit(fov));
        var look = Window.Main.CapturesPointer ? Input.PointerMovement * unitsAPixel : Vector2.Zero;
        InputsManager.SetAxisValue(InputsManager.ROTATE_ALIAS_X, look.X);
        // A unit tilts half as far as it turns, and the mouse must do both alike.
        InputsManager.SetAxisValue(InputsManager.ROTATE_ALIAS_Y, 2 * look.Y);
    }

    private static void WriteButton(string button, Key key)
    {
        var counts = Window.Main.CapturesPointer || key is not (Key.Mouse1 or Key.Mouse2);
        var isPressedAnew = counts && Input.WasPressed(key);
        if (InputsManager.GetButtonStatus(button) && (isPressedAnew || !counts || !Input.IsDown(key)))
            InputsManager.SetButtonValue(button, false);
        if (isPressedAnew)
            InputsManager.SetButtonValue(button, true);
    }
}
