namespace Quorvanel;

/// <summary>
/// The eyes of the local player: a chain of nodes that follows his look, is tilted by recoil, falls and hits, and carries
/// the camera of the world and that of his hand.
/// </summary>
public sealed class CameraRig : VEComponent
{
    /// <summary>How fast the eyes sink and rise when he sneaks, in blocks a second.</summary>
    private const float EyeSpeed = 1.4f;

    private const float KickReturnRate = 6, FallReturnRate = 5;
    private const float SoftFallPitch = 20f / 3, HardFallPitch = 20;

    /// <summary>Seconds in which a blow has thrown the view as far as it does.</summary>
    private const float BlowTime = 0.05f;

    /// <summary>How fast the view comes back after a shot; the usual rate unless it is positive.</summary>
    public float kbReturnSpeed;

    private LocalPlayer _player = null!;
    private SmoothFeet _feet = null!;
    private Transform _ftTransform = null!;
    private float _eyeHeight = VEConfiguration.humanPlayerEyeHeight;

    /// <summary>The node that recoil tilts.</summary>
    public Transform kbTransform { get; private set; } = null!;

    public PlayerLookArround yawLook { get; private set; } = null!;
    public PlayerLookArround pitchLook { get; private set; } = null!;
    public LocalPlayerMainCameraController mcController { get; private set; } = null!;
    public LocalPlayerFpvController fpvController { get; private set; } = null!;

    /// <summary>From his feet to where they are shown: camera and avatar glide up a step that the body takes at once.</summary>
    public Vector3 Lag => _feet.Lag;

    private bool IsFirstPerson => _player.Aov == AngleOfView.FirstPerson;

    /// <summary>The player above it must have his motor already.</summary>
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _player = GameObject.GetComponentInParents<LocalPlayer>()!;
        _feet = new SmoothFeet(_player.GameObject.GetComponent<CharacterCollider>()!);
        localPosition = new Vector3(0, _eyeHeight, 0);
        yawLook = AddLook(_player.rotationYaw, RotationAxes.AxisY);
        pitchLook = AddLook(_player.rotationPitch, RotationAxes.AxisX);
        kbTransform = CreateChild("KickBack");
        _ftTransform = kbTransform.CreateChild("FallEffect");
        mcController = _ftTransform.CreateChild<LocalPlayerMainCameraController>("CameraBob");
        mcController.InitVEComponent();
        fpvController = _ftTransform.CreateChild<LocalPlayerFpvController>("WeaponCamera");
        fpvController.InitVEComponent();
    }

    public override void CleanVEComponent()
    {
        kbTransform.Normalize();
        _ftTransform.Normalize();
        _feet.Reset();
        yawLook.CleanVEComponent();
        pitchLook.CleanVEComponent();
        mcController.CleanVEComponent();
        fpvController.CleanVEComponent();
    }

    /// <summary>Turns his head by the look input. It comes first in his frame, so that all else sees the new look.</summary>
    public void UpdateLook()
    {
        yawLook.UpdateLook(mcController.mcFov);
        pitchLook.UpdateLook(mcController.mcFov);
    }

    /// <summary>Goes to where his eyes are, and turns as his head does.</summary>
    public void Follow()
    {
        // What carries him moves smoothly by itself.
        if (_player.isOnRail || _player.IsSitDown)
            _feet.Reset();
        else
            _feet.Update();
        var eyeHeight = _player.isSneaking ? VEConfiguration.humanPlayerSneakEyeHeight : VEConfiguration.humanPlayerEyeHeight;
        _eyeHeight = VEMath.MoveTowards(_eyeHeight, eyeHeight, EyeSpeed * Time.Delta);
        Place();
    }

    /// <summary>Changes the view at once.</summary>
    public void SetAngleOfView(AngleOfView view)
    {
        mcController.SetAngleOfView(view);
        Place();
        if (!IsFirstPerson)
            mcController.DoUpdateMainCameraControllerTpv();
    }

    /// <summary>For a player who was put somewhere: he sees the new place at once.</summary>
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

    /// <summary>Eases the view back from what has tilted it.</summary>
    public void ReturnTilts()
    {
        kbTransform.EaseTo(Quaternion.Identity, kbReturnSpeed > 0 ? kbReturnSpeed : KickReturnRate);
        _ftTransform.EaseTo(Quaternion.Identity, FallReturnRate);
    }

    /// <summary>Lets view and hand nod as he lands.</summary>
    public void ShowFall(bool withDamage)
    {
        StartTask(_DoFallRootEffect(FallTilt(withDamage), withDamage ? BlowTime : 0.1f));
        if (IsFirstPerson)
            StartTask(fpvController.DoFallWeaponEffect(FallTilt(withDamage), withDamage ? BlowTime : 1f / 6));
    }

    /// <summary>Jerks the view of a player who is hit, in first person.</summary>
    public void ShowHit()
    {
        var jerk = GameRandom.Shared.InsideBox(new Vector3(-8, -6, 0), new Vector3(12, 6, 0));
        if (IsFirstPerson)
            StartTask(_DoFallRootEffect(jerk, BlowTime));
    }

    /// <summary>Shakes the view, less and less.</summary>
    public IEnumerator<Wait> DoShake(float shakeTime)
    {
        for (var level = 1 - Time.Delta / shakeTime; level > 0; level -= Time.Delta / shakeTime)
        {
            var most = Time.Scale * level / 50;
            var jolt = GameRandom.Shared.InsideBox(-Vector3.One, Vector3.One) * most;
            kbTransform.Rotation = Quaternion.Normalize(kbTransform.Rotation + new Quaternion(jolt, 0));
            yield return Wait.EndOfFrame;
        }
    }

    private IEnumerator<Wait> _DoFallRootEffect(Vector3 kbDirection, float time) => _ftTransform.TiltBy(kbDirection, time);

    private static Vector3 FallTilt(bool withDamage) => withDamage
        ? new Vector3(HardFallPitch, GameRandom.Shared.Between(-10, 10), 0)
        : new Vector3(SoftFallPitch, GameRandom.Shared.Between(-5, 5), 0);

    private static PlayerLookArround AddLook(Transform node, RotationAxes axes)
    {
        var look = node.GameObject.AddComponent<PlayerLookArround>();
        look.axes = axes;
        look.InitVEComponent();
        return look;
    }
}
