namespace Quorvanel;

/// <summary>
/// Sits on the first-person model of a gun and describes it: what kind it is, its timings in seconds, and its nodes for
/// effects and sounds. It does nothing itself.
/// </summary>
public sealed class ArmControllerScript : Component
{
    public meleeSettings MeleeSettings { get; set; } = new();
    public sniperSettings SniperSettings { get; set; } = new();
    public shootSettings ShootSettings { get; set; } = new();
    public reloadSettings ReloadSettings { get; set; } = new();
    public shotComponents Components { get; set; } = new();
    public shotPrefabs Prefabs { get; set; } = new();
    public spawnPoints Spawnpoints { get; set; } = new();
    public audioClips AudioClips { get; set; } = new();

    /// <param name="isMeleeWeapon">It is swung, and doesn't shoot.</param>
    public sealed record meleeSettings(bool isMeleeWeapon = false);

    /// <param name="isSniperWeapon">It gives way to a scope while the player aims.</param>
    public sealed record sniperSettings(bool isSniperWeapon = false);

    public sealed record shootSettings
    {
        /// <summary>It fires while the button is held.</summary>
        public bool automaticFire { get; init; }

        /// <summary>How far bullets and pellets fly, in blocks.</summary>
        public float bulletDistance { get; init; } = 500;

        public bool useShotgunSpread { get; init; }
        public int pellets { get; init; } = 30;

        /// <summary>The radius of the cone of pellets, 15 blocks away.</summary>
        public float spreadSize { get; init; } = 2;

        /// <summary>It launches its <see cref="projectile"/> as a rocket or an arrow.</summary>
        public bool projectileWeapon { get; init; }

        /// <summary>It launches it as a grenade.</summary>
        public bool grenadeLauncher { get; init; }

        /// <summary>What is launched or thrown.</summary>
        public ShotTemplate? projectile { get; init; }

        /// <summary>The one that is seen loaded. It is back <see cref="reloadTime"/> after a reload has begun.</summary>
        public Transform? currentProjectile { get; init; }

        public float reloadTime { get; init; }

        /// <summary>It is thrown itself: it leaves the hand, then the hand is shown empty, then the next one is shown.</summary>
        public bool grenade { get; init; }

        public float throwDelay { get; init; } = 0.15f;
        public float hideGrenadeTimer { get; init; } = 0.75f;
        public float showGrenadeTimer { get; init; } = 0.75f;

        public bool flamethrower { get; init; }

        /// <summary>It spins up before it fires.</summary>
        public bool minigun { get; init; }
    }

    public sealed record reloadSettings
    {
        /// <summary>Its casings fly at a reload, not at each shot.</summary>
        public bool casingOnReload { get; init; }

        public float casingDelay { get; init; }

        /// <summary>Those that are seen in the magazine. They are back after <see cref="enableBulletTimer"/>.</summary>
        public Transform[] bulletInMag { get; init; } = [];

        public bool hasBulletInMag => bulletInMag.Length > 0;
        public float enableBulletTimer { get; init; } = 1;

        /// <summary>It is loaded round by round, until the model is idle again.</summary>
        public bool usesInsert { get; init; }
    }

    /// <summary>What a shot shows. An effect that the gun doesn't have is null.</summary>
    public sealed record shotComponents
    {
        // The muzzle flash, seen from three sides.
        public Renderer? SideSprite { get; init; }
        public Renderer? TopSprite { get; init; }
        public Renderer? FrontSprite { get; init; }

        /// <summary>Those of the three that the gun has.</summary>
        public IReadOnlyList<Renderer> Flames => field ??= [.. new[] { SideSprite, TopSprite, FrontSprite }.OfType<Renderer>()];

        public Light? lightFlash { get; init; }

        /// <summary>Also the flame of a flamethrower.</summary>
        public ParticleEmitter? smokeParticles { get; init; }

        public ParticleEmitter? sparkParticles { get; init; }
        public ParticleEmitter? bulletTracerParticles { get; init; }

        /// <summary>Follows the blade of a melee weapon.</summary>
        public TrailRenderer? weaponTrail { get; init; }
    }

    /// <param name="casingPrefab">A spent casing.</param>
    public sealed record shotPrefabs(ShotTemplate? casingPrefab = null);

    public sealed record spawnPoints
    {
        /// <summary>Where casings appear, and which way they fly.</summary>
        public Transform[] casingSpawnPoints { get; init; } = [];

        /// <summary>The muzzle.</summary>
        public Transform? bulletSpawnPoint { get; init; }
    }

    /// <param name="shootSound">Also that of a swing or a throw.</param>
    public sealed record audioClips(
        AudioSource? mainAudioSource = null, AudioClip? shootSound = null, AudioClip? reloadSound = null);
}
