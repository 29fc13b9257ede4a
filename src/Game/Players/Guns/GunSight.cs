namespace Quorvanel;

/// <summary>Raises a first-person gun to the eye and lowers it again, and changes the fields of view.</summary>
internal sealed class GunSight(AimScript aim, ArmControllerScript gun)
{
    /// <summary>The seconds between aiming with a sniper rifle and the appearance of its scope.</summary>
    private const float ScopeDelay = 0.15f;

    private const float SwayDegrees = 0.1f;

    private readonly Renderer[] _renderers = gun.SniperSettings.isSniperWeapon
        ? [.. gun.GameObject.GetComponentsBelow<Renderer>().Except(gun.Components.Flames)]
        : [];

    private double? _aimingStartedTime;

    /// <summary>Whether the gun is hidden, because the scope is visible instead.</summary>
    public bool IsHidden { get; private set; }

    /// <summary>The field of view of the camera that draws the hand.</summary>
    public float HandFov { get; private set; } = aim.defaultFov;

    private static LocalPlayer Player => PlayersManager.localPlayer;

    public void Reset()
    {
        _aimingStartedTime = null;
        Hide(false);
    }

    public void Update()
    {
        if (Player.isAiming)
            Raise();
        else
            Reset();
        MoveTo(Player.isAiming ? aim.zoomPosition : aim.defaultPosition);
        HandFov = Ease(HandFov, Player.isAiming ? aim.zoomFov : aim.defaultFov);
        PanelHUD.Instance.crosshair.category = ChooseCrosshair();
        var (across, upward) = (InputsManager.ROTATE_ALIAS_X, InputsManager.ROTATE_ALIAS_Y);
        var sway = new Vector3(-InputsManager.GetAxisValue(upward), InputsManager.GetAxisValue(across), 0) * SwayDegrees;
        aim.Transform.EaseTo(Rotation.FromEuler(sway), aim.aimSpeed);
    }

    /// <summary>Returns the next step of the zoom for the field of view of the world's camera.</summary>
    public float Zoom(float fov, float usualFov) => Ease(fov, Player.isAiming ? aim.zoomFov : usualFov);

    private void Raise()
    {
        if (_aimingStartedTime == null)
        {
            _aimingStartedTime = Time.Real;
            aim.aimSound?.Play();
        }
        Hide(gun.SniperSettings.isSniperWeapon && Time.Real >= _aimingStartedTime + ScopeDelay);
    }

    private CrosshairCategory ChooseCrosshair()
    {
        if (IsHidden)
            return CrosshairCategory.Scope;
        var isAtEye = VEMath.IsTheSameValue(aim.Transform.LocalPosition, aim.zoomPosition);
        return Player.isAiming && !gun.SniperSettings.isSniperWeapon && isAtEye ? CrosshairCategory.None : CrosshairCategory.Dynamic;
    }

    private void MoveTo(Vector3 place) =>
        aim.Transform.LocalPosition = Vector3.Lerp(aim.Transform.LocalPosition, place, MathF.Min(1, aim.moveSpeed * Time.Delta));

    private float Ease(float fov, float target) => float.Lerp(fov, target, MathF.Min(1, aim.fovSpeed * Time.Delta));

    private void Hide(bool isHidden)
    {
        if (IsHidden == isHidden)
            return;
        IsHidden = isHidden;
        foreach (var renderer in _renderers)
            renderer.IsVisible = !isHidden;
    }
}
