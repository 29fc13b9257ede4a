namespace Quorvanel;

/// <summary>The player at this machine: what is pressed becomes his steps, his aim and his deeds.</summary>
public partial class LocalPlayer : PlayerBase
{
    private LocalPlayerTpvController _tpvController = null!;
    private CharacterMotor _motor = null!;

    public CameraRig rig { get; private set; } = null!;

    public LocalPlayerMainCameraController mcController => rig.mcController;

    /// <summary>Seconds between two strokes of a held attack, in first person.</summary>
    public float AttackInterval => GameRules.Current.AttackInterval;

    public bool HasArrow => GameRules.Current.HasAmmo(ItemWeaponsManager.GetWeapon(WeaponId.Arrow)!);

    /// <summary>The line below his name.</summary>
    public string? SubTitle => NetworkRoom.logic?.GetPlayerSubTitle(this);

    private static PanelHUD Hud => PanelHUD.Instance;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _pet = PetsManager.CreatePet<PetLocal>();
        _motor = Init(GameObject.AddComponent<CharacterMotor>());
        _motor.isCarried = () => isOnRail || IsSitDown;
        rig = Init(CreateChild<CameraRig>("RootObject"));
        _tpvController = Init(CreateChild<LocalPlayerTpvController>("TpvController"));
    }

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        CleanNetworkState();
        CleanAim();
        CleanHardnessStatus();
        isInputReload = isForceFlying = canCraft = canHardness = canFly = false;
        Role = PlayerRole.Usual;
        defense = 0;
        _prevAov = AngleOfView.FirstPerson;
        OnRevive();

        _motor.flyingMotor.IsEnabled = false;
        Halt();
        rig.CleanVEComponent();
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
        NoticeReturnToHud();
        rig.UpdateLook();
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
        rig.Follow();
        CheckAndPlaceCursor(ChooseAimRay());
        // With a gun in hand that is up to what aims it.
        if (equipedItem?.SupportAim() != true && InputsManager.GetButtonDown<ButtonBuild>())
            UseSeenBlock();
        UpdateViews();
        if (!isOnRail && !IsSitDown)
            DriveMotor(direction, axes.Y);
        rig.ReturnTilts();
        RespondToFriendRequests();
    }

    private static T Init<T>(T component) where T : VEComponent
    {
        component.InitVEComponent();
        return component;
    }

    private void Halt()
    {
        _motor.Stop();
        rig.StopGliding();
    }

    private void LeaveSeat()
    {
        var wasOnRail = isOnRail;
        PutOffRailCart(position);
        if (wasOnRail)
            AddNetworkMsgAction(new NetworkMsgPlayerStopDrive { stop_position = position });
    }

    /// <summary>The view that is shown also swings the arm, and calls <see cref="Attack"/> and <see cref="Build"/>.</summary>
    private void UpdateViews()
    {
        mcController.DoUpdateMainCameraController();
        if (IsThirdPerson)
            _tpvController.DoUpdateTpvController();
        else
            rig.fpvController.DoUpdateFpvController();
    }
}
