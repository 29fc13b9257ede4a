namespace Quorvanel;

/// <summary>
/// The local player's gun in first person. It converts the player's input to shots, swings, throws and reloads, whose durations
/// are those of the model's animations.
/// </summary>
public sealed partial class GunFpvController : VEComponent, IUpdate, IAfterUpdate
{
    private const float RunParameter = 0.2f;

    /// <summary>The seconds between the start of a swing and its hit.</summary>
    private const float SwingDelay = 0.14f;

    /// <summary>The speed above which movement increases the spread, and the change of that spread in a second.</summary>
    private const float SteadySpeed = 3, MovementSpreadRate = 200;

    private const float RecoilReturnRate = 3;

    /// <summary>The tolerance for rounded frame times, which would otherwise delay a shot by a frame.</summary>
    private const double FireRateTolerance = 0.001;

    private static readonly string[] _supplySounds = ["PrepareGun2", "PrepareGun3"];

    private readonly List<(float SecondsLeft, Action Action)> _delayedActions = [];
    private ItemGun _meta = null!;
    private VavoRIdudeAssetsManager _assets = null!;
    private Animator _animator = null!;
    private GunSight? _sight;

    /// <summary>The spread that is caused by shots, and the one that is caused by movement, in units of the crosshair.</summary>
    private float _spreadCalced, _spreadFromMovement;

    private bool _isReloading, _isGrenadeReloading;
    private double _lastFired;

    public GunMagazine Magazine { get; private set; } = null!;

    /// <summary>The description of the gun with its kind, its timings, effects and sounds.</summary>
    public ArmControllerScript Description { get; private set; } = null!;

    /// <summary>Whether the player can neither change the gun nor aim, because it is being reloaded.</summary>
    public bool isReloading => _isReloading || _isGrenadeReloading;

    /// <summary>The total number of rounds that the player has for this gun.</summary>
    public int AmmosAvailable => IsMelee ? GunMagazine.Endless : Magazine.AllRounds;

    public bool IsFullAmmos => IsMelee || Magazine.IsFullySupplied;

    private static LocalPlayer Player => PlayersManager.localPlayer;

    private bool IsMelee => Description.MeleeSettings.isMeleeWeapon;

    private ArmControllerScript.shootSettings Shooting => Description.ShootSettings;

    private bool IsMoving => State is GunMotion.Run or GunMotion.Jump;

    private bool IsBusy => _isReloading || IsMoving || State is GunMotion.Fire or GunMotion.AimFire;

    private string State => _animator.GetState();

    /// <param name="assets">The room's pools of projectiles and effects.</param>
    public void InitGunFpvController(ItemGun itemGun, VavoRIdudeAssetsManager assets)
    {
        (_meta, _assets) = (itemGun, assets);
        Magazine = new GunMagazine(itemGun.CommonSettings.ammos, itemGun.CommonSettings.mags);
        Description = GameObject.GetComponentsBelow<ArmControllerScript>().First();
        _animator = GameObject.GetComponentsBelow<Animator>().First();
        if (GameObject.GetComponentsBelow<AimScript>().FirstOrDefault() is { } aim)
            _sight = new GunSight(aim, Description);
    }

    /// <summary>Resets the model when the player takes the gun.</summary>
    public void PrepareGun()
    {
        _delayedActions.Clear();
        _isGrenadeReloading = Shooting.grenade;
        ShowMuzzleFlash(false);
        Description.Components.weaponTrail?.IsEnabled = false;
        Description.AudioClips.mainAudioSource?.IsPlaced = true;
        ShowLoadedProjectile(Magazine.Rounds > 0);
        _sight?.Reset();
    }

    public void PrepareGunAmmos(int mags_left, int bullets_left, IGunSupply? supply = null)
    {
        Magazine.Load(bullets_left, mags_left, supply);
        ShowLoadedProjectile(bullets_left > 0);
    }

    /// <summary>Refills the spare magazines.</summary>
    public void SupplementaryAmmunition()
    {
        Magazine.Resupply();
        VEAudioPlayer.instance?.Play3DSound(_supplySounds, Player.position);
    }

    public void Update()
    {
        RunDelayedActions();
        UpdateReload();
        UpdateWeaponTrail();
        _sight?.Update();
        UseWeapon();
        if (Player.isInputReload && CanReload())
            Reload();
        _animator.SetFloat(GunAnimations.Run, Player.isInputRun && Player.velocity >= VEConfiguration.moveSpeed ? RunParameter : 0);
        if (Player.isInputJump && !isReloading)
            _animator.Play(GunMotion.Jump);
        UpdateFieldOfView();
        UpdateMovementSpread();
        PanelHUD.Instance.crosshair.accuracy =
            _spreadFromMovement + _spreadCalced * _meta.AccuracySettings.sizeMultiplier;
        Transform.EaseTo(Quaternion.Identity, RecoilReturnRate);
    }

    /// <summary>Reduces the spread of previous shots.</summary>
    public void AfterUpdate()
    {
        var accuracy = _meta.AccuracySettings;
        var (min, max) = Player.isAiming ? (0.1f, accuracy.aimMaxSpread) : (accuracy.baseSpread, accuracy.hipMaxSpread);
        _spreadCalced = Math.Clamp(_spreadCalced, min, MathF.Max(min, max));
        if (_spreadCalced > min)
            _spreadCalced -= accuracy.spreadDecrease * Time.Delta;
    }

    /// <summary>Removes the gun from the player's hand. If it was being reloaded, the new magazine is returned.</summary>
    public void PutAway()
    {
        if (_isReloading)
            Magazine.ReturnSpare();
        _isReloading = false;
        active = false;
        _assets.Keep(this);
    }

    /// <summary>Fills the magazine when the animation of reloading ends.</summary>
    private void UpdateReload()
    {
        if (Shooting.grenade && State == GunMotion.Idle)
            _isGrenadeReloading = false;
        if (!_isReloading || State == GunMotion.Reload)
            return;
        _isReloading = false;
        Magazine.Fill();
    }

    private void UpdateWeaponTrail()
    {
        Description.Components.weaponTrail?.IsEnabled = IsSwinging();
    }

    private bool IsSwinging() => GunMotion.Attacks.Contains(State);

    private void UseWeapon()
    {
        if (IsMelee)
            SwingIfPressed();
        else if (Shooting.grenade)
            ThrowIfPressed();
        else
            ShootIfPressed();
    }

    private void SwingIfPressed()
    {
        if (!Player.isInputAttack || IsSwinging() || State == GunMotion.Draw)
            return;
        _animator.SetTrigger(GunMotion.Attacks.GetRandomItem());
        PlaySound(Description.AudioClips.shootSound);
        After(SwingDelay, () => MeleeAttack(VEConfiguration.meleeDistance));
    }

    private void ThrowIfPressed()
    {
        if (!Player.isInputAttack || _isGrenadeReloading || IsMoving)
            return;
        if (Magazine.Rounds > 0)
        {
            Magazine.TakeRound();
            _isGrenadeReloading = true;
            _animator.SetTrigger(GunMotion.Throw);
            PlaySound(Description.AudioClips.shootSound);
            After(Shooting.throwDelay, ThrowGrenade);
            After(Shooting.hideGrenadeTimer, () => ShowLoadedProjectile(false));
        }
        After(Shooting.hideGrenadeTimer + Shooting.showGrenadeTimer, TakeNextGrenade);
    }

    private void ShootIfPressed()
    {
        if (IsBusy || !(Shooting.automaticFire ? Player.isInputtingAttack : Player.isInputAttack)
            || Time.Real - _lastFired < 1.0 / _meta.CommonSettings.fireRate - FireRateTolerance)
        {
            return;
        }
        _lastFired = Time.Real;
        if (Shooting.useShotgunSpread)
            ShotgunShoot();
        else if (Shooting.projectileWeapon)
            ProjectileShoot();
        else
            Shoot();
    }

    /// <summary>
    /// Puts the next grenade into the hand. If there already is one, this does nothing, or a grenade would be lost.
    /// </summary>
    private void TakeNextGrenade()
    {
        if (Magazine.Rounds > 0 || Magazine.Spares < 1)
            return;
        Magazine.TakeSpare();
        Magazine.SetRounds(1);
        ShowLoadedProjectile(true);
    }

    private bool CanReload() => !_isReloading && Magazine is { Spares: > 0, IsFull: false }
        && !IsMelee && !Shooting.grenade && !(Shooting.projectileWeapon && Magazine.Rounds > 0);

    private void Reload()
    {
        Magazine.TakeSpare();
        Player.isAiming = false;
        Announce(VavoRIdudeAction.Reload);
        _isReloading = true;
        _animator.Play(GunMotion.Reload);
        PlaySound(Description.AudioClips.reloadSound);
        if (Description.ReloadSettings.casingOnReload)
            EjectCasings();
        if (Shooting.projectileWeapon)
            After(Shooting.reloadTime, () => ShowLoadedProjectile(true));
    }

    private void UpdateFieldOfView()
    {
        var cameras = Player.rig;
        if (_sight == null)
        {
            cameras.mcController.mcFov = VEPlayerData.Settings.Fov;
            return;
        }
        cameras.mcController.mcFov = _sight.Zoom(cameras.mcController.mcFov, VEPlayerData.Settings.Fov);
        cameras.fpvController.wcFov = _sight.HandFov;
    }

    private void UpdateMovementSpread()
    {
        var accuracy = _meta.AccuracySettings;
        if (Player.velocity > SteadySpeed && _spreadFromMovement < accuracy.hipMaxSpread + 40)
            _spreadFromMovement += MovementSpreadRate * Time.Delta;
        else if (Player.velocity <= SteadySpeed && _spreadFromMovement > accuracy.baseSpread + 10)
            _spreadFromMovement -= MovementSpreadRate * Time.Delta;
    }

    private void After(float seconds, Action action) => _delayedActions.Add((seconds, action));

    private void RunDelayedActions()
    {
        for (var i = _delayedActions.Count - 1; i >= 0; i--)
        {
            var (secondsLeft, action) = _delayedActions[i];
            _delayedActions[i] = (secondsLeft - Time.Delta, action);
            if (secondsLeft > Time.Delta)
                continue;
            _delayedActions.RemoveAt(i);
            action();
        }
    }

    private void ShowLoadedProjectile(bool isShown) => Shooting.currentProjectile?.GameObject.IsActive = isShown;

    private void PlaySound(AudioClip? clip) => Description.AudioClips.mainAudioSource?.Play(clip);
}
