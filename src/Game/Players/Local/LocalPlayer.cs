namespace Quorvanel;

/// <summary>The player at this machine: what is pressed becomes his steps, his aim and his deeds.</summary>
public partial class LocalPlayer : PlayerBase
{
    /// <summary>How fast the eyes sink and rise when he sneaks, in blocks a second.</summary>
    private const float EyeSpeed = 1.4f;

    private const float KickBackReturnSpeed = 6, FallEffectReturnSpeed = 5;

    /// <summary>Whether he may build and break.</summary>
    public bool canCraft;

    /// <summary>Whether a block takes its time to break, and needs a tool.</summary>
    public bool canHardness;

    /// <summary>Whether he may break only what is in <see cref="restrictCraftPositions"/>.</summary>
    public bool canRestrict;

    /// <summary>Whether a double jump begins and ends a flight.</summary>
    public bool canFly;

    public bool isForceFlying;

    /// <summary>How fast <see cref="kbTransform"/> comes back to rest; 0 for as usual.</summary>
    public float kbReturnSpeed;

    private LocalPlayerFpvController _fpvController = null!;
    private LocalPlayerTpvController _tpvController = null!;
    private PlayerLookArround _lookYaw = null!, _lookPitch = null!;
    private Transform _rtTransform = null!, _ftTransform = null!;
    private CharacterMotor _motor = null!;
    private SmoothFeet _feet = null!;
    private float _eyeHeight;

    /// <summary>The blocks that were placed in this round.</summary>
    public Dictionary<Vector3i, DataBlock> restrictCraftPositions { get; } = [];

    public LocalPlayerMainCameraController mcController { get; private set; } = null!;

    /// <summary>Tilts the view when a gun kicks.</summary>
    public Transform kbTransform { get; private set; } = null!;

    private static IPlayerOverlay? Overlay => PlayersManager.overlay;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _pet = PetsManager.CreatePet<PetLocal>();
        _motor = Init(GameObject.AddComponent<CharacterMotor>());
        _feet = new SmoothFeet(_motor.collider);
        _lookYaw = AddLook(rotationYaw, PlayerLookArround.Axis.AxisY);
        _lookPitch = AddLook(rotationPitch, PlayerLookArround.Axis.AxisX);

        _rtTransform = CreateChild("RootObject");
        kbTransform = _rtTransform.CreateChild("KickBack");
        _ftTransform = kbTransform.CreateChild("FallEffect");
        mcController = Init(_ftTransform.CreateChild<LocalPlayerMainCameraController>("CameraBob"));
        _fpvController = Init(_ftTransform.CreateChild<LocalPlayerFpvController>("WeaponCamera"));
        _tpvController = Init(CreateChild<LocalPlayerTpvController>("TpvController"));
    }

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        CleanNetworkState();
        CleanAim();
        CleanHardnessStatus();
        restrictCraftPositions.Clear();
        isInputReload = isForceFlying = canCraft = canHardness = canRestrict = canFly = false;
        defense = 0;
        _prevAov = AngleOfView.FirstPerson;
        OnRevive();

        _motor.flyingMotor.IsEnabled = false;
        Halt();
        _eyeHeight = VEConfiguration.humanPlayerEyeHeight;
        kbTransform.Normalize();
        _ftTransform.Normalize();
        mcController.CleanVEComponent();
        _fpvController.CleanVEComponent();
        _tpvController.CleanVEComponent();
    }

    /// <summary>Puts him somewhere at once, at rest. It is no fall, and the others don't see him glide there.</summary>
    public void Teleport(Vector3 place)
    {
        if (isOnRail || IsSitDown)
            LeaveSeat();
        position = place;
        isInstantMoving = true;
        Halt();
        RestartFall();
        UpdateBoundingBox();
    }

    protected override void OnPlayerUpdated()
    {
        _lookYaw.Look();
        _lookPitch.Look();
        if (VEAudioPlayer.instance is { } sounds)
            sounds.Listen = rotationPitch;
        SendStatistics();
        CountDownUntouchable();
        canAttack = canJump = canSneak = !IsKilled;
        ReadMotor();
        ReadButtons();
        if (!isInputtingAttack)
            CleanHardnessStatus();
        var axes = ReadAxes();
        var direction = ChooseSpeed(axes);
        if (isOnRail)
            direction = RideCart();
        if (IsSitDown && direction != Vector3.Zero)
            StandUpFromChair(direction);
        if (IsThirdPerson && (direction != Vector3.Zero || isInputAttack || isInputtingAttack || isInputBuild))
            _tpvController.StopEmotion();
        PlaceEyes();
        TurnCameraRig();
        CheckAndPlaceCursor(ChooseAimRay());
        UpdateViews();
        if (!isOnRail && !IsSitDown)
            DriveMotor(direction, axes.Y);
        LevelCamera();
        AnswerFriendRequests();
    }

    private static T Init<T>(T component) where T : VEComponent
    {
        component.InitVEComponent();
        return component;
    }

    private static PlayerLookArround AddLook(Transform pivot, PlayerLookArround.Axis axis)
    {
        var look = pivot.GameObject.AddComponent<PlayerLookArround>();
        look.axis = axis;
        return look;
    }

    private void Halt()
    {
        _motor.Stop();
        _feet.Reset();
    }

    private void LeaveSeat()
    {
        var wasOnRail = isOnRail;
        PutOffRailCart(position);
        if (wasOnRail)
            AddNetworkMsgAction(new NetworkMsgPlayerStopDrive { stop_position = position });
    }

    /// <summary>The body is lifted onto a step at once. Eyes and figure glide after it.</summary>
    private void PlaceEyes()
    {
        _feet.Update();
        var lag = _feet.Position - position;
        var height = isSneaking ? VEConfiguration.humanPlayerSneakEyeHeight : VEConfiguration.humanPlayerEyeHeight;
        _eyeHeight = VEMath.MoveTowards(_eyeHeight, height, EyeSpeed * Time.Delta);
        _rtTransform.LocalPosition = lag + new Vector3(0, _eyeHeight, 0);
        rotationYaw.LocalPosition = _tpvController.localPosition = lag;
    }

    /// <summary>From outside the whole rig swings about the head; from within only the cameras nod.</summary>
    private void TurnCameraRig()
    {
        if (IsThirdPerson)
        {
            _rtTransform.LocalRotation = rotationYaw.LocalRotation * rotationPitch.LocalRotation;
            return;
        }
        _rtTransform.LocalRotation = rotationYaw.LocalRotation;
        mcController.mcTransform.LocalRotation = _fpvController.localRotation = rotationPitch.LocalRotation;
    }

    /// <summary>The view that is shown also swings the arm, and calls <see cref="Attack"/> and <see cref="Build"/>.</summary>
    private void UpdateViews()
    {
        mcController.DoUpdateMainCameraController();
        if (IsThirdPerson)
            _tpvController.DoUpdateTpvController();
        else
            _fpvController.DoUpdateFpvController();
    }

    private void LevelCamera()
    {
        Level(kbTransform, kbReturnSpeed > 0 ? kbReturnSpeed : KickBackReturnSpeed);
        Level(_ftTransform, FallEffectReturnSpeed);

        static void Level(Transform tilt, float rate) =>
            tilt.LocalRotation = Quaternion.Slerp(tilt.LocalRotation, Quaternion.Identity, MathF.Min(Time.Delta * rate, 1));
    }
}
