namespace Quorvanel;

/// <summary>The local player, who moves, aims and acts by the input of the controls.</summary>
public partial class LocalPlayer : PlayerBase
{
    private LocalPlayerTpvController _tpvController = null!;
    private CharacterMotor _motor = null!;

    public CameraRig rig { get; private set; } = null!;

    public LocalPlayerMainCameraController mcController => rig.mcController;

    /// <summary>The seconds between two attacks while the button is held in first person.</summary>
    public float AttackInterval => GameRules.Current.AttackInterval;

    public bool HasArrow => GameRules.Current.HasAmmo(ItemWeaponsManager.GetWeapon(WeaponId.Arrow));

    /// <summary>The text below the player's name.</summary>
    public string? SubTitle => NetworkRoom.logic?.GetPlayerSubTitle(this);

    private static PanelHUD Hud => PanelHUD.Instance;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _pet = PetsManager.CreatePet<PetLocal>();
        _motor = GameObject.AddComponent<CharacterMotor>();
        _motor.isCarried = () => isOnRail || IsSitDown;
        rig = CreateChild<CameraRig>("RootObject");
        _tpvController = CreateChild<LocalPlayerTpvController>("TpvController");
    }

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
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
        // This is last, because the end of an emote is an action too.
        CleanNetworkState();
    }

    /// <summary>
    /// Moves the player to a position and stops there. This does not count as a fall, and other players see no movement.
    /// </summary>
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

    /// <summary>
    /// Moves the player to a position, with the view direction that the map defines. On a chair, the player sits down.
    /// </summary>
    public void Spawn(Map map, Vector3 place)
    {
        Teleport(place);
        headDirection = map.spawnForward;
        IsSitDown = map.GetBlock(Vector3i.Floor(place)).block is ChairBlock;
    }

    /// <summary>Moves the player to a position, with the view towards a target, but neither up nor down.</summary>
    public void Spawn(Map map, Vector3 place, Vector3 target)
    {
        Spawn(map, place);
        var way = (target - place) with { Y = 0 };
        if (way != Vector3.Zero)
            headDirection = new Vector2(0, Rotation.ToEuler(Rotation.Look(way)).Y);
    }

    protected override void OnPlayerUpdated()
    {
        NoticeReturnToHud();
        rig.UpdateLook();
        VEAudioPlayer.instance?.Listen = rotationPitch;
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
        // If the chair was broken, the player stands up in its place.
        if (IsSitDown && MapsManager.activedMap?.GetBlock(FeetCell).block is not ChairBlock)
            Teleport(position);
        if (IsSitDown && direction != Vector3.Zero)
            StandUpFromChair(direction);
        if (IsThirdPerson && (direction != Vector3.Zero || isInputAttack || isInputtingAttack || isInputBuild))
            _tpvController.StopEmotion();
        rig.Follow();
        CheckAndPlaceCursor();
        // Guns that can aim handle this button themselves.
        if (equipedItem?.SupportAim() != true && InputsManager.GetButtonDown<ButtonBuild>())
            UseSeenBlock();
        UpdateViews();
        if (!isOnRail && !IsSitDown)
            DriveMotor(direction, axes.Y);
        rig.ReturnTilts();
        PanelRequestFriend.ShowNext();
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

    /// <summary>
    /// Updates the current view, which animates the arm, and calls <see cref="Attack"/> and <see cref="Build"/>.
    /// </summary>
    private void UpdateViews()
    {
        mcController.DoUpdateMainCameraController();
        if (IsThirdPerson)
            _tpvController.DoUpdateTpvController();
        else
            rig.fpvController.DoUpdateFpvController();
    }
}
