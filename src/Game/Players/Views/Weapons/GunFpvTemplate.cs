/*
 * Load finds a gun's entry and its baked model by name and keeps the resulting template, whose
 * meshes and animation controller are shared by the models made from it. Instantiate then builds a
 * tree of nodes: the root carries the animator, the hands and the script, "Aim" below it moves
 * between hip and eye, and the parts hang below "Aim". AddParts has to run before the rest is
 * wired up, because hands, muzzle, ejector and loaded projectile are looked up in, or attached to,
 * the nodes it returns.
 */
namespace Quorvanel;

/// <summary>Creates first-person models of a gun, with hands, animations, effects and sounds.</summary>
public sealed class GunFpvTemplate
{
    private const float FlashScale = 0.045f, FlashLight = 6;

    /// <summary>
    /// Templates by prefab name. A null value records a failed load, so the same name is not
    /// searched for and read again.
    /// </summary>
    private static readonly Dictionary<string, GunFpvTemplate?> _all = [];

    private readonly GunEntry _entry;
    private readonly GunFpvModel _model;
    private readonly Dictionary<GunFpvPart, Mesh> _meshes;
    private readonly AnimationController _animations;

    private GunFpvTemplate(GunEntry entry, GunFpvModel model)
    {
        _entry = entry;
        _model = model;
        // Parts without a model get no entry here, which AddParts takes as the sign to create a
        // bare node.
        _meshes = model.parts.Where(part => part.model != null).ToDictionary(part => part, part => part.model!.CreateMesh());
        _animations = GunAnimations.Create(model.motions);
    }

    private GunHandling Handling => GunHandling.Of(_entry.Family);

    /// <summary>Loads the template of a gun. Returns null if the name is unknown, or its file is missing or damaged.</summary>
    public static GunFpvTemplate? Load(string fpvPrefabName)
    {
        if (_all.TryGetValue(fpvPrefabName, out var known))
            return known;
        var entry = GunTable.All.FirstOrDefault(gun => gun.FpvPrefabName == fpvPrefabName);
        return _all[fpvPrefabName] =
            entry != null && BakedMesh.LoadRecord<GunFpvModel>(GunEntry.FpvPathOf(fpvPrefabName)) is { } model
                ? new GunFpvTemplate(entry, model)
                : null;
    }

    /// <summary>
    /// Creates a model, whose parent must be at the eye. It has an <see cref="ArmControllerScript"/> and an
    /// <see cref="Animator"/>, and its child "Aim" has an <see cref="AimScript"/>.
    /// </summary>
    public ArmControllerScript Instantiate(Transform parent)
    {
        var root = parent.CreateChild(_entry.FpvPrefabName);
        var aim = root.CreateChild<AimScript>("Aim");
        // The node starts at the hip, the same position that is stored as the one to return to
        // after aiming.
        aim.defaultPosition = aim.Transform.LocalPosition = _model.atHip;
        aim.zoomPosition = _model.atEye;
        aim.zoomFov = _model.zoomFov;
        aim.aimSound = AddSound(aim.Transform, "aim");
        var nodes = AddParts(aim.Transform);
        root.GameObject.AddComponent<Animator>().Bind(_animations);
        root.GameObject.AddComponent<GunHands>().Bind([
            .. _model.parts.Where(part => part.IsSkin).Select(part => (nodes[part.name], part.elbow)),
        ]);

        // The model must contain a part of this name, or the lookup throws.
        var gun = nodes[GunFpvPart.Whole];
        var muzzle = gun.CreateChild("Muzzle", _model.muzzle);
        var ejector = gun.CreateChild("Ejector", _model.ejector);
        // Casings take the forward direction of their spawn node, so this turn sends them out
        // along the gun's x axis.
        ejector.LocalRotation = Rotation.Look(Vector3.UnitX);
        var script = root.GameObject.AddComponent<ArmControllerScript>();
        script.MeleeSettings = new(_entry.Family == GunFamily.Melee);
        script.SniperSettings = new(Handling.IsSniper);
        script.ShootSettings = DescribeShots(nodes);
        // One nullable value decides both settings. If EmptiesOnReload is 0.8, casings fall 0.8 s
        // into the reload; if it is null, they come with each shot after CasingDelay.
        script.ReloadSettings = new()
        {
            casingOnReload = Handling.EmptiesOnReload != null,
            casingDelay = Handling.EmptiesOnReload ?? Handling.CasingDelay,
        };
        script.Components = AddEffects(muzzle);
        script.Prefabs = new(Handling.Casing is { } casing ? ShotTemplate.Of(casing) : null);
        script.Spawnpoints = new() { bulletSpawnPoint = muzzle, casingSpawnPoints = [ejector] };
        script.AudioClips = new(AddSound(gun, Handling.Shot), ClipOf(Handling.Shot), ClipOf(Handling.Reload));
        return script;
    }

    /// <summary>
    /// A sound name of length zero gives no clip, and no resource is looked up.
    /// </summary>
    private static AudioClip? ClipOf(string sound) => sound.Length > 0 ? Resources.Clip($"Sounds/{sound}") : null;

    private static AudioSource AddSound(Transform node, string sound)
    {
        var source = node.GameObject.AddComponent<AudioSource>();
        source.Clip = ClipOf(sound);
        return source;
    }

    private Dictionary<string, Transform> AddParts(Transform root)
    {
        // One material serves the metal parts of this model. Its texture is loaded by the same
        // path as the model's record.
        var metal = ItemSkinsManager.SkinMaterialWithTexture(Resources.Texture(GunEntry.FpvPathOf(_entry.FpvPrefabName)));
        var nodes = new Dictionary<string, Transform>();
        foreach (var part in _model.parts)
        {
            // A parent must come before its children in the list of parts, because its node is
            // looked up here and a missing one throws.
            var node = (part.parent == null ? root : nodes[part.parent]).CreateChild(part.name, part.position);
            nodes[part.name] = node;
            // A part without a mesh is already registered as a node at this point, so it can still
            // carry children or be found by name.
            if (!_meshes.TryGetValue(part, out var mesh))
                continue;
            var renderer = node.GameObject.AddComponent<MeshRenderer>();
            renderer.Mesh = mesh;
            renderer.Material = part.IsSkin ? null : metal;
        }
        return nodes;
    }

    private ArmControllerScript.shootSettings DescribeShots(Dictionary<string, Transform> nodes)
    {
        var projectile = Handling.Projectile is { } shot ? ShotTemplate.Of(shot) : null;
        // A grenade leaves the hand and is hidden at the same moment, so both settings take
        // projectileLeaves. The loaded projectile stays null if the gun launches nothing or its
        // model has no such part.
        return new()
        {
            automaticFire = Handling.IsAutomatic,
            useShotgunSpread = Handling.HasPellets,
            projectileWeapon = _entry.Family == GunFamily.RocketLauncher,
            grenade = _entry.Family == GunFamily.Grenade,
            projectile = projectile,
            currentProjectile = projectile == null ? null : nodes.GetValueOrDefault(GunFpvPart.Projectile),
            reloadTime = _model.projectileReturns,
            throwDelay = _model.projectileLeaves,
            hideGrenadeTimer = _model.projectileLeaves,
            showGrenadeTimer = _model.projectileReturns,
        };
    }

    private ArmControllerScript.shotComponents AddEffects(Transform muzzle)
    {
        if (_entry.Family == GunFamily.Melee)
            return new() { weaponTrail = AddTrail(muzzle) };
        // A gun without a flash gets no light and no smoke either.
        if (_entry.Flash == MuzzleFlashCategory.None)
            return new();
        var flash = MuzzleFlash.Instantiate(muzzle, _entry.Flash, number: 0);
        flash.LocalScale = new Vector3(FlashScale);
        var light = muzzle.GameObject.AddComponent<Light>();
        light.Color = new Color(1, 0.8f, 0.45f);
        light.Range = FlashLight;
        // The mask holds the single bit of the weapon layer, which limits the light to that layer;
        // layer 5, for example, would give 32.
        light.LayerMask = 1u << VEConfiguration.LayerWeapons;
        light.IsEnabled = false;
        // The flash must have children with these three names, or building the effects fails. A
        // child without a renderer is merely left out of Flames.
        var effects = new ArmControllerScript.shotComponents
        {
            SideSprite = flash.Find("Side")!.GameObject.GetComponent<Renderer>(),
            TopSprite = flash.Find("Top")!.GameObject.GetComponent<Renderer>(),
            FrontSprite = flash.Find("Front")!.GameObject.GetComponent<Renderer>(),
            lightFlash = light,
            smokeParticles = AddSmoke(muzzle),
        };
        // The flames start hidden, as the light starts disabled, so that a new model does not
        // appear in mid-shot.
        effects.Flames.ExecuteForEach(flame => flame.IsVisible = false);
        return effects;
    }

    private static TrailRenderer AddTrail(Transform tip)
    {
        var trail = tip.GameObject.AddComponent<TrailRenderer>();
        trail.Life = 0.12f;
        trail.Width = 0.5f;
        trail.Color = Color.White.WithAlpha(0.35f);
        trail.IsEnabled = false;
        return trail;
    }

    private static ParticleEmitter AddSmoke(Transform muzzle)
    {
        var smoke = muzzle.CreateChild<ParticleEmitter>("Smoke");
        smoke.Burst = 3;
        smoke.Life = 0.5f;
        smoke.Speed = 0.25f;
        // Negative gravity makes the puff rise, while it grows from 0.02 to 0.09 and its opacity
        // falls from 0.35 to 0.
        smoke.Gravity = -0.25f;
        smoke.Drag = 2;
        smoke.Size = 0.02f;
        smoke.EndSize = 0.09f;
        smoke.Color = new Color(0.9f, 0.9f, 0.92f, 0.35f);
        smoke.EndColor = new Color(0.9f, 0.9f, 0.92f, 0);
        smoke.Material = new Material(Shaders.UnlitSeeThroughTwoSided) { Texture = Resources.Texture("Effects/glow") };
        return smoke;
    }
}
