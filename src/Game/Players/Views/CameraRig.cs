namespace Quorvanel;

/// <summary>
/// The chain of nodes for the local player's cameras: that of the world and that of the hand. It follows the player's view, and
/// is tilted by recoil, falls and hits.
/// </summary>
public sealed class CameraRig : VEComponent
{
    /// <summary>The speed in blocks a second at which the eyes move down and up when the player sneaks.</summary>
    private const float EyeSpeed = 1.4f;

    private const float KickReturnRate = 6, FallReturnRate = 5;
    private const float SoftFallPitch = 20f / 3, HardFallPitch = 20;

    /// <summary>The seconds in which a hit tilts the view.</summary>
    private const float BlowTime = 0.05f;

    /// <summary>The speed at which the view returns after a shot. Values up to 0 stand for the usual speed.</summary>
    public float kbReturnSpeed;

    private LocalPlayer _player = null!;
    private SmoothFeet _feet = null!;
    private Transform _ftTransform = null!;
    private PlayerLookArround _yawLook = null!, _pitchLook = null!;
    private float _eyeHeight = VEConfiguration.humanPlayerEyeHeight;

    /// <summary>The node that is tilted by recoil.</summary>
    public Transform kbTransform { get; private set; } = null!;

    public LocalPlayerMainCameraController mcController { get; private set; } = null!;
    public LocalPlayerFpvController fpvController { get; private set; } = null!;

    /// <summary>
    /// The offset from the player's feet to their visible position. On steps, camera and avatar glide to the new height, which
    /// the body reaches at once.
    /// </summary>
    public Vector3 Lag => _feet.Lag;

    private bool IsFirstPerson => _player.Aov == AngleOfView.FirstPerson;

    /// <summary>Creates the nodes. The player's motor must already exist.</summary>
    protected override void InitVEComponent()
    {
        _player = GameObject.GetComponentInParents<LocalPlayer>()!;
        _feet = new SmoothFeet(_player.GameObject.GetComponent<CharacterCollider>()!);
        localPosition = new Vector3(0, _eyeHeight, 0);
        _yawLook = AddLook(_player.rotationYaw, RotationAxes.AxisY);
        _pitchLook = AddLook(_player.rotationPitch, RotationAxes.AxisX);
        kbTransform = CreateChild("KickBack");
        _ftTransform = kbTransform.CreateChild("FallEffect");
        mcController = _ftTransform.CreateChild<LocalPlayerMainCameraController>("CameraBob");
        fpvController = _ftTransform.CreateChild<LocalPlayerFpvController>("WeaponCamera");
    }

    public override void CleanVEComponent()
    {
        kbTransform.Normalize();
        _ftTransform.Normalize();
        _feet.Reset();
        mcController.CleanVEComponent();
        fpvController.CleanVEComponent();
    }

    /// <summary>
    /// Turns the player's head by the input. This comes first in the player's frame, so that everything else uses the new
    /// direction.
    /// </summary>
    public void UpdateLook()
    {
        _yawLook.UpdateLook(mcController.mcFov);
        _pitchLook.UpdateLook(mcController.mcFov);
    }

    /// <summary>Moves the rig to the player's eyes, and turns it with the head.</summary>
    public void Follow()
    {
        // Carts and chairs move smoothly themselves.
        if (_player.isOnRail || _player.IsSitDown)
            _feet.Reset();
        else
            _feet.Update();
        var eyeHeight = _player.isSneaking ? VEConfiguration.humanPlayerSneakEyeHeight : VEConfiguration.humanPlayerEyeHeight;
        _eyeHeight = VEMath.MoveTowards(_eyeHeight, eyeHeight, EyeSpeed * Time.Delta);
        Place();
    }

    /// <summary>Changes the angle of view immediately.</summary>
    public void SetAngleOfView(AngleOfView view)
    {
        mcController.SetAngleOfView(view);
        Place();
        if (!IsFirstPerson)
            mcController.DoUpdateMainCameraControllerTpv();
    }

    /// <summary>Ends the smooth movement after a teleport, so that the new position is visible immediately.</summary>
    public void StopGliding() => _feet.Reset();

    private void Place()
    {
        position = _player.position + Lag + new Vector3(0, _eyeHeight, 0);

        var yaw = _player.rotationYaw.LocalRotation;
        var pitch = _player.rotationPitch.LocalRotation;
        localRotation = IsFirstPerson ? yaw : yaw * pitch;
        if (IsFirstPerson)
            mcController.mcTransform.LocalRotation = fpvController.localRotation = pitch;
    }

    /// <summary>Moves the view a step back from its tilts; called each frame.</summary>
    public void ReturnTilts()
    {
        kbTransform.EaseTo(Quaternion.Identity, kbReturnSpeed > 0 ? kbReturnSpeed : KickReturnRate);
        _ftTransform.EaseTo(Quaternion.Identity, FallReturnRate);
    }

    /// <summary>Tilts the view and the hand when the player lands.</summary>
    public void ShowFall(bool withDamage)
    {
        StartTask(_DoFallRootEffect(FallTilt(withDamage), withDamage ? BlowTime : 0.1f));
        if (IsFirstPerson)
            StartTask(fpvController.DoFallWeaponEffect(FallTilt(withDamage), withDamage ? BlowTime : 1f / 6));
    }

    /// <summary>Tilts the view when the player is hit in first person.</summary>
    public void ShowHit()
    {
        var jerk = GameRandom.Shared.InsideBox(new Vector3(-8, -6, 0), new Vector3(12, 6, 0));
        if (IsFirstPerson)
            StartTask(_DoFallRootEffect(jerk, BlowTime));
    }

    private IEnumerator<Wait> _DoFallRootEffect(Vector3 kbDirection, float time) => _ftTransform.TiltBy(kbDirection, time);

    private static Vector3 FallTilt(bool withDamage) => withDamage
        ? new Vector3(HardFallPitch, GameRandom.Shared.Between(-10, 10), 0)
        : new Vector3(SoftFallPitch, GameRandom.Shared.Between(-5, 5), 0);

    private static PlayerLookArround AddLook(Transform node, RotationAxes axes)
    {
        var look = node.GameObject.AddComponent<PlayerLookArround>();
        look.axes = axes;
        return look;
    }
}
