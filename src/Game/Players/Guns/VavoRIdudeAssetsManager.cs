namespace Quorvanel;

/// <summary>
/// The pools of a room in which guns are fired: their first-person models, and all that a shot shows for a moment. What is
/// switched off is free, and everything goes with its container when the room is left.
/// </summary>
public sealed class VavoRIdudeAssetsManager
{
    private const int InitialTraces = 128, AddedTraces = 16, AddedInstances = 4;

    private readonly Dictionary<string, GunFpvController?> _fpvInstances = [];
    private readonly Dictionary<ShotTemplate, List<VEComponent>> _instances = [];
    private readonly List<BulletTrace> _bulletTraces = [];
    private readonly MuzzleFlashes _muzzles;
    private readonly Transform _container;

    /// <summary>Makes the models of the guns in the player's bar, so that taking one in hand doesn't stall the game.</summary>
    public VavoRIdudeAssetsManager()
    {
        _container = new GameObject("AssetsContainer") { Layer = VEConfiguration.LayerTpvModels }.Transform;
        _muzzles = new MuzzleFlashes(_container);
        for (var slot = 0; slot < VEPlayerData.Settings.SHORTCUT_GUNS_COUNT; slot++)
            GetGunFpvController(VEPlayerData.Settings.GetShortcutGun(slot));
        AddTraces(InitialTraces);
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
        if (template == null)
            return null;
        if (!_instances.TryGetValue(template, out var pool))
            _instances[template] = pool = [];
        if (pool.Find(static instance => !instance.active) is not { } free)
        {
            var added = pool.Count;
            AddInstances(pool, template);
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

    private void AddInstances(List<VEComponent> pool, ShotTemplate template)
    {
        for (var i = 0; i < AddedInstances; i++)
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
