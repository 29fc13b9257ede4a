namespace Quorvanel;

/// <summary>
/// The whole screen behind the other controls. A drag turns the view, as the captured mouse does; a finger's tap aims, builds
/// or breaks; a click of the free mouse captures it.
/// </summary>
public sealed class TouchPadRotation : BaseRotatable
{
    /// <summary>A touch that ends within so many pixels of its beginning is a tap.</summary>
    private const float TapReach = 40;

    /// <summary>From pixels of the mouse to units of the look axes, times the field of view.</summary>
    private const float MouseUnitsAPixel = 18;

    private Vector2 _lastPressPosition;

    public static TouchPadRotation instance { get; private set; } = null!;

    public override void InitData()
    {
        base.InitData();
        instance = this;
    }

    public override void OnDummyInput()
    {
        var player = PlayersManager.localPlayer;
        var fov = player.mcController.mcFov;
        var unitsAPixel = MouseUnitsAPixel / fov;
        Script.PixelsPerDegree = 1 / (unitsAPixel * PlayerLookArround.DegreesPerUnit(fov));
        if (!Window.Main.CapturesPointer)
            return;
        // A unit tilts half as far as it turns, and the mouse must do both alike.
        if (Input.PointerMovement != Vector2.Zero)
            SetLook(Input.PointerMovement * new Vector2(1, 2) * unitsAPixel);
        if (Input.WasPressed(Key.Mouse2))
            ToggleAim(player);
    }

    protected override void OnPressEvent(Touch touch, bool pressed)
    {
        var isTap = IsPressing && Vector2.Distance(touch.Position, _lastPressPosition) * Screen.PixelsPerUnit <= TapReach;
        base.OnPressEvent(touch, pressed);
        if (pressed)
            _lastPressPosition = touch.Position;
        else if (isTap && touch.Id < 0)
            PanelHUD.Instance.controls.IsPointerFree = false;
        else if (isTap)
            Tap(PlayersManager.localPlayer);
    }

    /// <summary>Raises a gun to the eye or lowers it. A door within reach is opened instead.</summary>
    private static void ToggleAim(LocalPlayer player)
    {
        if (player.equipedItem?.SupportAim() != true || !player.isAiming && player.UseSeenBlock())
            return;
        player.isAiming = player is { isAiming: false, isRunning: false } && player.rig.fpvController.Gun is not { isReloading: true };
    }

    private static void Tap(LocalPlayer player)
    {
        ToggleAim(player);
        var bar = PanelHUD.Instance.building;
        if (VEPlayerData.Settings.ClassicBuild || !player.canCraft || !bar.active)
            return;
        // The player lets go of the button himself, after one stroke.
        InputsManager.SetButtonValue(bar.IsDestroyingBlocks ? nameof(ButtonAttack) : nameof(ButtonBuild), true);
        player.ForceBuildOrDestroy = true;
    }
}
