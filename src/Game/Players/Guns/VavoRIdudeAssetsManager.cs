namespace Quorvanel;

/// <summary>
/// The pools of a room with guns: their first-person models, projectiles and effects. Inactive objects are free. All of them are
/// destroyed with their container when the player leaves the room.
/// </summary>
public sealed class VavoRIdudeAssetsManager
{
    private const int InitialTraces = 128, AddedTraces = 16;

    /// <summary>The sizes of the pools. Ten players who all fire cause up to forty flying casings.</summary>
    private const int InitialInstances = 40, AddedInstances = 4;

    private readonly Dictionary<string, GunFpvController?> _fpvInstances = [];
    private readonly Dictionary<ShotTemplate, List<VEComponent>> _instances = [];
    private readonly List<BulletTrace> _bulletTraces = [];
    private readonly MuzzleFlashes _muzzles;
    private readonly Transform _container;

    /// <summary>Creates everything that the first shots of a round need, so that they don't stall the game.</summary>
    public VavoRIdudeAssetsManager()
    {
        _container = new GameObject("AssetsContainer") { Layer = VEConfiguration.LayerTpvModels }.Transform;
        _muzzles = new MuzzleFlashes(_container);
        AddTraces(InitialTraces);
        foreach (var gun in ItemGunsManager.GunsById.Values)
        {
            if (GetGunFpvArmScript(gun) is not { } description)
                continue;
            PoolOf(description.ShootSettings.projectile);
            PoolOf(description.Prefabs.casingPrefab);
        }
    }

    public void CleanUp() => _container.GameObject.Destroy();

    /// <summary>
    /// Returns the first-person model of a gun. The result is null without a gun, and if its file is missing or damaged.
    /// </summary>
    public GunFpvController? GetGunFpvController(ItemGun? gun)
    {
        if (gun == null)
            return null;
        if (!_fpvInstances.TryGetValue(gun.id, out var controller))
            _fpvInstances[gun.id] = controller = CreateFpvInstance(gun);
        return controller;
    }

    /// <summary>Returns the description of a gun, with its timings and effects.</summary>
    public ArmControllerScript? GetGunFpvArmScript(ItemGun? gun) => GetGunFpvController(gun)?.Description;

    /// <summary>Returns the model of a gun to the pool.</summary>
    internal void Keep(GunFpvController gun) => gun.Transform.AttackToParent(_container);

    public BulletTrace GetBulletTrace()
    {
        if (_bulletTraces.Find(static trace => !trace.active) is not { } free)
        {
            var added = _bulletTraces.Count;
            AddTraces(AddedTraces);
            free = _bulletTraces[added];
        }
        free.active = true;
        return free;
    }

    public void SpawnUnusedMuzzleFlash(Transform muzzle, MuzzleFlashCategory category) => _muzzles.Show(muzzle, category);

    /// <summary>Shows a casing, or launches a projectile or a grenade.</summary>
    /// <param name="dir">The direction, with a length of 1.</param>
    public VEComponent? SpawnInstance(ShotTemplate? template, Vector3 pos, Vector3 dir, PlayerBase owner)
    {
        if (template == null || PoolOf(template) is not { } pool)
            return null;
        if (pool.Find(static instance => !instance.active) is not { } free)
        {
            var added = pool.Count;
            AddInstances(pool, template, AddedInstances);
            free = pool[added];
        }
        free.position = pos;
        free.forward = dir;
        free.active = true;
        (free as AmmoBase)?.Launch(pos, dir, owner);
        return free;
    }

    private GunFpvController? CreateFpvInstance(ItemGun gun)
    {
        if (GunFpvTemplate.Load(gun.fpvPrefabName)?.Instantiate(_container) is not { } description)
            return null;
        var controller = description.GameObject.AddComponent<GunFpvController>();
        controller.InitGunFpvController(gun, this);
        controller.active = false;
        return controller;
    }

    private List<VEComponent>? PoolOf(ShotTemplate? template)
    {
        if (template == null)
            return null;
        if (_instances.TryGetValue(template, out var pool))
            return pool;
        _instances[template] = pool = [];
        AddInstances(pool, template, InitialInstances);
        return pool;
    }

    private void AddInstances(List<VEComponent> pool, ShotTemplate template, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var instance = template.Instantiate(_container);
            instance.active = false;
            pool.Add(instance);
        }
    }

    private void AddTraces(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var trace = _container.CreateChild<BulletTrace>("Trace");
            trace.active = false;
            _bulletTraces.Add(trace);
        }
    }
}
