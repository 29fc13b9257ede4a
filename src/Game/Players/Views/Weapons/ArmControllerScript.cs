namespace Quorvanel;

/// <summary>
/// The description of a gun's first-person model: its kind, its timings in seconds, and its nodes for effects and sounds.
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

    /// <param name="isMeleeWeapon">Whether the weapon is swung, and can't shoot.</param>
    public sealed record meleeSettings(bool isMeleeWeapon = false);

    /// <param name="isSniperWeapon">Whether a scope replaces the gun while the player aims.</param>
    public sealed record sniperSettings(bool isSniperWeapon = false);

    public sealed record shootSettings
    {
        /// <summary>Whether the gun fires as long as the button is held.</summary>
        public bool automaticFire { get; init; }

        /// <summary>The maximum distance of bullets and pellets in blocks.</summary>
        public float bulletDistance { get; init; } = 500;

        public bool useShotgunSpread { get; init; }
        public int pellets { get; init; } = 30;

        /// <summary>The radius of the cone of pellets at a distance of 15 blocks.</summary>
        public float spreadSize { get; init; } = 2;

        /// <summary>Whether the gun launches its <see cref="projectile"/> as a rocket or an arrow.</summary>
        public bool projectileWeapon { get; init; }

        /// <summary>The object that the gun launches, or that the player throws.</summary>
        public ShotTemplate? projectile { get; init; }

        /// <summary>The visible loaded projectile. It reappears <see cref="reloadTime"/> after the start of reloading.</summary>
        public Transform? currentProjectile { get; init; }

        public float reloadTime { get; init; }

        /// <summary>
        /// Whether the weapon itself is thrown. The hand is then empty for a moment, until it holds the next one.
        /// </summary>
        public bool grenade { get; init; }

        public float throwDelay { get; init; } = 0.15f;
        public float hideGrenadeTimer { get; init; } = 0.75f;
        public float showGrenadeTimer { get; init; } = 0.75f;
    }

    public sealed record reloadSettings
    {
        /// <summary>Whether casings are ejected when the gun is reloaded, and not with each shot.</summary>
        public bool casingOnReload { get; init; }

        public float casingDelay { get; init; }
    }

    /// <summary>The effects of a shot. Those that the gun does not have are null.</summary>
    public sealed record shotComponents
    {
        // The muzzle flash consists of three flames, for the views from the side, from above and from the front.
        public Renderer? SideSprite { get; init; }
        public Renderer? TopSprite { get; init; }
        public Renderer? FrontSprite { get; init; }

        /// <summary>The flames of the muzzle flash that the gun has.</summary>
        public IReadOnlyList<Renderer> Flames => field ??= [.. new[] { SideSprite, TopSprite, FrontSprite }.OfType<Renderer>()];

        public Light? lightFlash { get; init; }

        public ParticleEmitter? smokeParticles { get; init; }

        /// <summary>The trail behind the blade of a melee weapon.</summary>
        public TrailRenderer? weaponTrail { get; init; }
    }

    /// <param name="casingPrefab">The casing that the gun ejects.</param>
    public sealed record shotPrefabs(ShotTemplate? casingPrefab = null);

    public sealed record spawnPoints
    {
        /// <summary>The nodes at which casings appear, and whose forward directions they take.</summary>
        public Transform[] casingSpawnPoints { get; init; } = [];

        /// <summary>The node at the muzzle.</summary>
        public Transform? bulletSpawnPoint { get; init; }
    }

    /// <param name="shootSound">The sound of a shot, a swing or a throw.</param>
    public sealed record audioClips(
        AudioSource? mainAudioSource = null, AudioClip? shootSound = null, AudioClip? reloadSound = null);
}
