namespace Quorvanel;

/// <summary>
/// The pools of a room in which guns are fired: their first-person models, and all that a shot shows for a moment. What is
/// switched off is free, and everything goes with its container when the room is left.
/// </summary>
public sealed class VavoRIdudeAssetsManager
{
    private const int InitialTraces = 128, AddedTraces = 16;

    /// <summary>Ten players who all fire have up to forty casings in the air.</summary>
    private const int InitialInstances = 40, AddedInstances = 4;

    private readonly Dictionary<string, GunFpvController?> _fpvInstances = [];
    private readonly Dictionary<ShotTemplate, List<VEComponent>> _instances = [];
    private readonly List<BulletTrace> _bulletTraces = [];
    private readonly MuzzleFlashes _muzzles;
    private readonly Transform _container;

    /// <summary>Makes all that the first shots of a round need, so that none of them stalls the game.</summary>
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

    /// <summary>The first-person model of a gun; null for no gun, and for one whose file is missing or damaged.</summary>
    public GunFpvController? GetGunFpvController(ItemGun? gun)
    {
        if (gun == null)
            return null;
        if (!_fpvInstances.TryGetValue(gun.id, out var controller))
            _fpvInstances[gun.id] = controller = CreateFpvInstance(gun);
        return controller;
    }

    /// <summary>What describes a gun's shots.</summary>
    public ArmControllerScript? GetGunFpvArmScript(ItemGun? gun) => GetGunFpvController(gun)?.Description;

    /// <summary>Takes back the model of a gun that nobody holds.</summary>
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

    /// <summary>Shows a casing, or launches what a gun fires or a player throws.</summary>
    /// <param name="dir">Of length 1.</param>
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
        if (template == null || _instances.TryGetValue(template, out var pool))
            return template == null ? null : _instances[template];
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
            trace.InitVEComponent();
            trace.active = false;
            _bulletTraces.Add(trace);
        }
    }
}
