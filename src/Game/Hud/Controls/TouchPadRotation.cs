namespace Quorvanel;

/// <summary>
/// The invisible pad behind the other controls, as large as the screen. Dragging turns the view, as the captured mouse does. The
/// tap of a finger aims, builds or breaks; the click of a free mouse captures it.
/// </summary>
public sealed class TouchPadRotation : BaseRotatable
{
    /// <summary>The maximum distance in pixels between the start and the end of a tap.</summary>
    private const float MaxTapDistance = 40;

    /// <summary>The units of the look axes for a pixel of the mouse, multiplied by the field of view.</summary>
    private const float MouseUnitsPerPixel = 18;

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
        var unitsPerPixel = MouseUnitsPerPixel / fov;
        Script.PixelsPerDegree = 1 / (unitsPerPixel * PlayerLookArround.DegreesPerUnit(fov));
        if (!Window.Main.CapturesPointer)
            return;
        // Vertical movement is doubled, because a unit of the look axes tilts the view half as far as it turns it.
        if (Input.PointerMovement != Vector2.Zero)
            SetLook(Input.PointerMovement * new Vector2(1, 2) * unitsPerPixel);
        if (Input.WasPressed(Key.Mouse2))
            ToggleAim(player);
    }

    protected override void OnPressEvent(Touch touch, bool pressed)
    {
        var isTap = IsPressing && Vector2.Distance(touch.Position, _lastPressPosition) * Screen.PixelsPerUnit <= MaxTapDistance;
        base.OnPressEvent(touch, pressed);
        if (pressed)
            _lastPressPosition = touch.Position;
        else if (isTap && touch.Id < 0)
            PanelHUD.Instance.controls.IsPointerFree = false;
        else if (isTap)
            Tap(PlayersManager.localPlayer);
    }

    /// <summary>Starts or stops aiming with a gun. If a door is within reach, it is opened or closed instead.</summary>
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
        // The player object releases the button after one stroke.
        InputsManager.SetButtonValue(bar.IsDestroyingBlocks ? nameof(ButtonAttack) : nameof(ButtonBuild), true);
        player.ForceBuildOrDestroy = true;
    }
}
