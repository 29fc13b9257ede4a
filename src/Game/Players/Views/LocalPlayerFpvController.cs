namespace Quorvanel;

/// <summary>
/// The first-person view. It draws the hand with a camera of its own, so that the hand is never inside a wall, and starts attacks
/// and building at the right moments of its animations.
/// </summary>
public sealed class LocalPlayerFpvController : VEComponent
{
    /// <summary>
    /// The scale of the hand relative to the eye, which does not change how large it looks. At its real size it would be so near
    /// that rounding errors far from the origin would make it tremble.
    /// </summary>
    private const float HandScale = 4;

    private const float UsualFov = 75;

    private const float FallReturnRate = 10;

    /// <summary>The speed up to which the hand does not swing with the steps.</summary>
    private const float SlowSpeed = 2;

    /// <summary>The seconds for which the button must be held until the bow is half drawn, and fully drawn.</summary>
    private const float HalfDrawTime = 0.2f, FullDrawTime = 0.4f;

    /// <summary>The position of the player's own emojis: at the upper edge of the view.</summary>
    private static readonly Vector3 _emojiPlace = new(0, 1, 3);

    private readonly VELightMap _lightMap = new();
    private LocalPlayer _player = null!;
    private CameraRig _rig = null!;
    private Camera _wc = null!;
    private Transform _fallEffect = null!;
    private AnimWeaponWalk _walk = null!;
    private BareArm _arm = null!;
    private ArmedHand _hand = null!;
    private double _nextTimeAttack;

    /// <summary>
    /// Returns the first-person model of a gun, ready for use. Games with such guns set it; without it the hand is invisible
    /// while the player holds a gun.
    /// </summary>
    public Func<ItemGun, GunFpvController?>? PrepareGun { get; set; }

    /// <summary>The gun in the player's hand, or null if it can't be fired.</summary>
    public GunFpvController? Gun { get; private set; }

    /// <summary>The field of view of the hand's camera, in degrees.</summary>
    public float wcFov
    {
        get => _wc.FieldOfView;
        set => _wc.FieldOfView = value;
    }

    protected override void InitVEComponent()
    {
        _player = GameObject.GetComponentInParents<LocalPlayer>()!;
        _rig = GameObject.GetComponentInParents<CameraRig>()!;
        layer = VEConfiguration.LayerWeapons;
        _wc = GameObject.AddComponent<Camera>();
        _wc.Clear = Clear.Depth;
        _wc.Near = 0.01f;
        _wc.FieldOfView = UsualFov;
        _wc.LayerMask = 1u << VEConfiguration.LayerWeapons;

        _fallEffect = CreateChild("FallEffectWeapon");
        _fallEffect.LocalScale = new Vector3(HandScale);
        var breath = _fallEffect.CreateChild<AnimBreath>("BreathAnimation");
        _walk = breath.CreateChild<AnimWeaponWalk>("WeaponWalkAnims");
        var weapons = _walk.CreateChild<AnimWeaponTiltSideways>("TiltWeapons").CreateChild<AnimWeaponDelay>("PlayerWeapons");
        _arm = weapons.CreateChild<BareArm>("UnArmed_Fps");
        _hand = weapons.CreateChild<ArmedHand>("Armed_Fps");
    }

    public override void CleanVEComponent()
    {
        _hand.CleanVEComponent();
        PutGunAway();
        _wc.FieldOfView = UsualFov;
    }

    /// <summary>
    /// Converts a point of the hand to the position in the world where it is visible. The two differ, because the hand is
    /// enlarged and has a field of view of its own.
    /// </summary>
    public Vector3 ToWorld(Vector3 point)
    {
        var seen = _wc.WorldToViewport(point);
        return _rig.mcController.GetMainCameraRay(seen.X, seen.Y).At(seen.Z / HandScale);
    }

    /// <summary>Shows the held item, or the bare arm if there is none.</summary>
    public void RefreshPlayerModelItem(VEItem? item)
    {
        CleanVEComponent();
        _arm.active = _hand.active = false;
        if (item == null)
            _arm.Show(FindArmSkin()?.skin);
        else if (item is ItemGun gun)
            TakeInHand(PrepareGun?.Invoke(gun));
        else
            _hand.Show(item);
        _lightMap.RefreshMaterials(Transform, _player.position);
    }

    public void DoUpdateFpvController()
    {
        _wc.IsEnabled = _rig.mcController.IsShowing;
        _lightMap.Follow(_player.position);
        EmojisManager.ReleaseFinishedEmojis(Transform);
        SwingWithSteps();
        _fallEffect.EaseTo(Quaternion.Identity, FallReturnRate);
        if (_player.isInputtingAttack)
            HoldAttack();
        else
            ReleaseBow();
        // Without a gun, building waits until the last swing of the hand is over.
        if (_player.isInputBuild && (Gun != null || TryStrike()))
            _player.Build();
        _hand.UpdateMotion();
    }

    public void PlayEmoji(VEEmoji emoji) => emoji.Spawn(Transform, _emojiPlace);

    /// <summary>Plays the motion of the hand for using a block.</summary>
    public void ShowUse() => TryStrike();

    /// <summary>Tilts the hand by Euler angles in the given number of seconds.</summary>
    public IEnumerator<Wait> DoFallWeaponEffect(Vector3 kbDirection, float time) => _fallEffect.TiltBy(kbDirection, time);

    /// <summary>
    /// Returns the skin that the other players see, which the game may have chosen, or else the player's own one.
    /// </summary>
    internal static ItemSkin? FindArmSkin()
    {
        var worn = (PlayersManager.localPlayer?.appearance as NetworkMsgPlayerAppearancePlayer)?.skin;
        return ItemSkinsManager.GetSkinFromLocal(ItemSkin.PlayerKind, worn) ?? ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind);
    }

    private void TakeInHand(GunFpvController? gun)
    {
        if (gun == null)
            return;
        Gun = gun;
        gun.Transform.NormalizeToParent(_hand.parent!);
        gun.active = true;
        PanelHUD.Instance.crosshair.category = CrosshairCategory.Dynamic;
    }

    private void PutGunAway()
    {
        if (Gun == null)
            return;
        Gun.PutAway();
        Gun = null;
        PanelHUD.Instance.crosshair.category = CrosshairCategory.Simple;
        // The world would stay magnified for seconds after a look through the scope.
        _rig.mcController.ApplySettings();
    }

    private void SwingWithSteps()
    {
        var walks = _player is { isGrounding: true, isAiming: false, velocity: > SlowSpeed };
        if (walks && !_player.isRunning)
            _walk.PlayWalkAnimation(_player.velocity / 5);
        else if (walks && (_hand.active || Gun != null))
            _walk.PlayWalkAnimation(_player.velocity / 4);
        else
            _walk.PlayIdleAnimation();
        _arm.UpdateGait(_player.isRunning);
    }

    private void HoldAttack()
    {
        if (Time.Real < _nextTimeAttack)
            return;
        _nextTimeAttack = Time.Real + _player.AttackInterval;
        if (_player.BowStage() is { } stage)
            DrawBow(stage);
        else if (TryStrike())
            _player.Attack();
    }

    /// <summary>
    /// Starts a punch or a swing, which is also sent to the other players. Returns false if one is already running.
    /// </summary>
    private bool TryStrike()
    {
        if (_arm is { active: true, IsPunching: false })
            _arm.Punch();
        else if (_hand is { active: true, IsMoving: false })
            _hand.Strike();
        else
            return false;
        _player.RegisterAttackAnimation();
        return true;
    }

    private void DrawBow(int stage)
    {
        if (_hand.IsMoving)
            return;
        _player.HoldBowAt(stage switch
        {
            WeaponId.Bow when _player.HasArrow => WeaponId.BowPulling0,
            WeaponId.BowPulling0 when _player.inputtingAttackTime >= HalfDrawTime => WeaponId.BowPulling1,
            WeaponId.BowPulling1 when _player.inputtingAttackTime >= FullDrawTime => WeaponId.BowPulling2,
            _ => stage,
        });
    }

    /// <summary>Releases the bow. It only shoots if it was fully drawn, and the player has released the button.</summary>
    private void ReleaseBow()
    {
        var shoots = _player.isReleaseAttack && _player.BowStage() == WeaponId.BowPulling2;
        _player.HoldBowAt(WeaponId.Bow);
        if (!shoots)
            return;
        _player.RegisterAttackAnimation();
        _player.Attack();
    }
}
