namespace Quorvanel;

/// <summary>
/// The local player's gun in first person. It turns what the player presses into shots, swings, throws and reloads; how long
/// each takes is up to the animations of its model. Its shots are in the other file.
/// </summary>
public sealed partial class GunFpvController : VEComponent, IUpdate, IAfterUpdate
{
    private const float RunParameter = 0.2f;

    /// <summary>Seconds from the start of a swing to the moment in which it hits.</summary>
    private const float SwingDelay = 0.14f;

    /// <summary>The speed from which the spread of a moving player grows, and how fast it changes a second.</summary>
    private const float SteadySpeed = 3, MovementSpreadRate = 200;

    private const float RecoilReturnRate = 3;

    /// <summary>Frame times are rounded, and must not cost a gun a frame between two shots.</summary>
    private const double FireRateTolerance = 0.001;

    private static readonly string[] _supplySounds = ["PrepareGun2", "PrepareGun3"];

    private readonly List<(float SecondsLeft, Action Action)> _delayedActions = [];
    private ItemGun _meta = null!;
    private VavoRIdudeAssetsManager _assets = null!;
    private ArmControllerScript _gunScript = null!;
    private Animator _animator = null!;
    private GunSight? _sight;

    /// <summary>The spread that shots cause, and the one that steps cause, in units of the crosshair.</summary>
    private float _spreadCalced, _spreadFromMovement;

    private bool _isReloading, _isGrenadeReloading;
    private double _lastFired;

    public GunMagazine Magazine { get; private set; } = null!;

    /// <summary>What kind of gun it is, with its timings, effects and sounds.</summary>
    public ArmControllerScript Description => _gunScript;

    /// <summary>Whether the player must finish with this gun before taking another, or aiming.</summary>
    public bool isReloading => _isReloading || _isGrenadeReloading;

    /// <summary>How many rounds the player has for it in all.</summary>
    public int AmmosAvailable => IsMelee ? GunMagazine.Endless : Magazine.AllRounds;

    public bool IsFullAmmos => IsMelee || Magazine.IsFullySupplied;

    private static LocalPlayer Player => PlayersManager.localPlayer;

    private bool IsMelee => _gunScript.MeleeSettings.isMeleeWeapon;

    private ArmControllerScript.shootSettings Shooting => _gunScript.ShootSettings;

    private bool IsMoving => State is GunMotion.Run or GunMotion.Jump;

    private bool IsBusy => _isReloading || IsMoving || State is GunMotion.Fire or GunMotion.AimFire;

    private string State => _animator.GetState();

    /// <param name="assets">The pools of the room, from which its shots take what flies.</param>
    public void InitGunFpvController(ItemGun itemGun, VavoRIdudeAssetsManager assets)
    {
        InitVEComponent();
        (_meta, _assets) = (itemGun, assets);
        Magazine = new GunMagazine(itemGun.CommonSettings.ammos, itemGun.CommonSettings.mags);
        _gunScript = GameObject.GetComponentsBelow<ArmControllerScript>().First();
        _animator = GameObject.GetComponentsBelow<Animator>().First();
        if (GameObject.GetComponentsBelow<AimScript>().FirstOrDefault() is { } aim)
            _sight = new GunSight(aim, _gunScript);
    }

    /// <summary>Readies the model, as the gun is taken in hand.</summary>
    public void PrepareGun()
    {
        _delayedActions.Clear();
        _isGrenadeReloading = Shooting.grenade;
        ShowMuzzleFlash(false);
        _gunScript.Components.weaponTrail?.IsEnabled = false;
        _gunScript.AudioClips.mainAudioSource?.IsPlaced = true;
        ShowLoadedProjectile(Magazine.Rounds > 0);
        ShowMagazineRounds(true);
        _sight?.Reset();
    }

    public void PrepareGunAmmos(int mags_left, int bullets_left, IGunSupply? supply = null)
    {
        Magazine.Load(bullets_left, mags_left, supply);
        ShowLoadedProjectile(bullets_left > 0);
    }

    /// <summary>Fills up the spare magazines.</summary>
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

    /// <summary>Lets the spread of the last shots fall away.</summary>
    public void AfterUpdate()
    {
        var accuracy = _meta.AccuracySettings;
        var (least, most) = Player.isAiming ? (0.1f, accuracy.aimMaxSpread) : (accuracy.baseSpread, accuracy.hipMaxSpread);
        _spreadCalced = Math.Clamp(_spreadCalced, least, MathF.Max(least, most));
        if (_spreadCalced > least)
            _spreadCalced -= accuracy.spreadDecrease * Time.Delta;
    }

    /// <summary>Takes it out of the player's hand. A magazine that was not yet in the gun is kept.</summary>
    public void PutAway()
    {
        if (_isReloading)
            Magazine.ReturnSpare();
        _isReloading = false;
        active = false;
        _assets.Keep(this);
    }

    /// <summary>A reload ends, and fills the magazine, when its animation does.</summary>
    private void UpdateReload()
    {
        if (Shooting.grenade && State == GunMotion.Idle)
            _isGrenadeReloading = false;
        // Rounds that are inserted one by one take several states, and the gun is idle after the last.
        var isAtIt = _gunScript.ReloadSettings.usesInsert ? State != GunMotion.Idle : State == GunMotion.Reload;
        if (!_isReloading || isAtIt)
            return;
        _isReloading = false;
        Magazine.Fill();
    }

    private void UpdateWeaponTrail()
    {
        if (_gunScript.Components.weaponTrail is { } trail)
            trail.IsEnabled = IsSwinging();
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
        PlaySound(_gunScript.AudioClips.shootSound);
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
            PlaySound(_gunScript.AudioClips.shootSound);
            After(Shooting.throwDelay, ThrowGrenade);
            After(Shooting.hideGrenadeTimer, () => ShowLoadedProjectile(false));
        }
        After(Shooting.hideGrenadeTimer + Shooting.showGrenadeTimer, TakeNextGrenade);
    }

    private void ShootIfPressed()
    {
        _animator.SetBool(GunAnimations.IsAiming, Player.isAiming);
        if (Shooting.flamethrower)
            UpdateFlame(Player.isInputtingAttack && !IsBusy);
        else if (Shooting.minigun)
            SpinUp(Player.isInputtingAttack && !IsMoving && State != GunMotion.Fire);
        else if (!IsBusy && (Shooting.automaticFire ? Player.isInputtingAttack : Player.isInputAttack))
            ShootAtFireRate();
    }

    private void SpinUp(bool isWanted)
    {
        _animator.SetBool(GunAnimations.SpinUp, isWanted);
        if (isWanted && State == GunMotion.Spin)
            ShootAtFireRate();
    }

    private void ShootAtFireRate()
    {
        if (Time.Real - _lastFired < 1.0 / _meta.CommonSettings.fireRate - FireRateTolerance)
            return;
        _lastFired = Time.Real;
        if (Shooting.useShotgunSpread)
            ShotgunShoot();
        else if (Shooting.projectileWeapon)
            ProjectileShoot();
        else if (Shooting.grenadeLauncher)
            GrenadeLauncherShoot();
        else
            Shoot();
    }

    /// <summary>The flame is only seen and heard: it hurts nobody.</summary>
    private void UpdateFlame(bool isWanted)
    {
        var burns = isWanted && Magazine.Rounds > 0;
        if (burns)
            Magazine.TakeRound();
        else if (isWanted && Player.isInputAttack)
            Click();
        _gunScript.Components.lightFlash?.IsEnabled = burns;
        var (flame, source) = (_gunScript.Components.smokeParticles, _gunScript.AudioClips.mainAudioSource);
        if (burns && flame is { IsPlaying: false })
            flame.Play();
        else if (!burns)
            flame?.Stop();
        if (burns && source is { IsPlaying: false })
            PlaySound(_gunScript.AudioClips.shootSound);
        else if (!burns && !_isReloading)
            source?.Stop();
    }

    /// <summary>Asked for once more while the next one is on its way, it would cost a grenade and bring none.</summary>
    private void TakeNextGrenade()
    {
        if (Magazine.Rounds > 0 || Magazine.Spares < 1)
            return;
        Magazine.TakeSpare();
        Magazine.SetRounds(1);
        ShowLoadedProjectile(true);
    }

    private bool CanReload() => !_isReloading && Magazine is { Spares: > 0, IsFull: false }
        && !IsMelee && Shooting is { grenade: false, minigun: false }
        && !(Shooting.projectileWeapon && Magazine.Rounds > 0);

    private void Reload()
    {
        var (settings, isEmpty) = (_gunScript.ReloadSettings, Magazine.Rounds == 0);
        Magazine.TakeSpare();
        Player.isAiming = false;
        Announce(VavoRIdudeAction.Reload);
        _isReloading = true;
        _animator.Play(GunMotion.Reload);
        PlaySound(_gunScript.AudioClips.reloadSound);
        if (settings.casingOnReload)
            EjectCasings();
        if (isEmpty && settings.hasBulletInMag)
        {
            ShowMagazineRounds(false);
            After(settings.enableBulletTimer, () => ShowMagazineRounds(true));
        }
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

    private void ShowMagazineRounds(bool areShown)
    {
        foreach (var round in _gunScript.ReloadSettings.bulletInMag)
            round.GameObject.IsActive = areShown;
    }

    private void PlaySound(AudioClip? clip) => _gunScript.AudioClips.mainAudioSource?.Play(clip);
}
