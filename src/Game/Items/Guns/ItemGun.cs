namespace Quorvanel;

public enum GunQualityProperty { Damage, Accuracy, FireRate, Capacity, MoveSpeed, Range }

/// <summary>A weapon of the shooter modes: a firearm, or a melee weapon or grenade with the same controls.</summary>
public sealed class ItemGun(GunEntry entry) : VEItemPersistent
{
    /// <summary>The factor from the metres of a gun model to the skin pixels of a figure.</summary>
    private const float HandScale = 26;

    // The poses are relative to the node of a hand, where the arm points to -y and the figure's front is at -z. Firearms
    // are held in front of the fist.
    private static readonly ItemPose _aimed = new(new(0, -2.3f, -0.8f), new(90, 180, 0), HandScale);
    private static readonly ItemPose _swung = new(Vector3.Zero, new(0, 180, 0), HandScale);
    private static readonly ItemPose _thrown = new(new(0, -2.6f, -1.6f), new(90, 180, 0), HandScale);

    private static readonly Vector3 _previewAngles = new(15, 0, 0);

    private readonly GunTemplate _template = new(entry);
    private readonly List<GunTpvController> _tpvInstances = [];
    private Transform? _preview;

    public string id => entry.Id;
    public ItemGunCategory category => entry.Category;
    public GunKind Kind => entry.Kind;
    public GunQuality quality => entry.Quality;
    public MuzzleFlashCategory muzzleFlashCategory => entry.Flash;

    /// <summary>Whether a supply point refills the ammunition.</summary>
    public bool suppliable => category is ItemGunCategory.Pistol or ItemGunCategory.Rifle;

    /// <summary>The name of the first-person model.</summary>
    public string fpvPrefabName => entry.FpvPrefabName;

    /// <summary>The path of the model's node that shows the loaded projectile, or null if it is not visible.</summary>
    public string? projectilePath => entry.ProjectilePath;

    public commonSettings CommonSettings => entry.Common;
    public accuracySettings AccuracySettings => entry.Accuracy;
    public kickbackSettings KickbackSettings => entry.Kickback;

    /// <summary>
    /// The ratings of the gun compared with all others, from 0 to 1. Weapons without ammunition only have damage and speed.
    /// </summary>
    public IReadOnlyDictionary<GunQualityProperty, float> qualityDetails { get; internal set; }
        = new Dictionary<GunQualityProperty, float>();

    public string DisplayName => VELocalization.Get(entry.NameKey);

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsGunPurchased(id);

    private ItemPose HandPose => Kind switch
    {
        GunKind.Melee => _swung,
        GunKind.Grenade => _thrown,
        _ => _aimed,
    };

    public override bool SupportAim() => Kind == GunKind.Firearm;

    /// <summary>Returns the model that all previews share, switched on, or null if its file is missing or damaged.</summary>
    public Transform? GetPreviewModel()
    {
        if (_preview is not { GameObject.IsDestroyed: false })
            _preview = _template.Instantiate(ItemGunsManager.container);
        _preview?.GameObject.IsActive = true;
        return _preview;
    }

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        camera.LocalEuler = _previewAngles;
        if (GetPreviewModel() is not { } model)
            return null;
        model.NormalizeToParent(container);
        return () => PutAway(model);
    }

    public override Action? ShowInHand(Transform container, MobMotor motor)
    {
        if (TakeTpvInstance() is not { } copy)
            return null;
        copy.active = true;
        copy.parent = container;
        copy.PrepareGunForShown();
        HandPose.ApplyTo(copy);
        VELightMap.LightMapModels(copy, copy.position);
        motor.isAiming = Kind == GunKind.Firearm;
        motor.heldItemRight = motor.isAiming ? 0 : ItemPose.RaisedArm;
        return () => PutAway(copy);
    }

    /// <summary>Returns the model of this gun that a figure holds, or null if it holds none.</summary>
    /// <param name="figure">Any node above the figure's hand.</param>
    public GunTpvController? FindCopyIn(Transform figure)
    {
        foreach (var copy in _tpvInstances)
        {
            for (var node = copy is { IsDestroyed: false, active: true } ? copy.parent : null; node != null; node = node.Parent)
            {
                if (node == figure)
                    return copy;
            }
        }
        return null;
    }

    /// <summary>
    /// Creates a model of the gun on the ground, enlarged to be noticed. It is destroyed when the
    /// renderer returns to its pool.
    /// </summary>
    public override VERenderer CreateRenderer(Transform container)
    {
        var renderer = VEPool<VERenderer>.instance.Get(container);
        var isLong = category is ItemGunCategory.Rifle or ItemGunCategory.Heavy;
        _template.Instantiate(renderer)?.LocalScale = new Vector3(isLong ? 4 : 8);
        return renderer;
    }

    private static void PutAway(Transform model)
    {
        if (model.GameObject.IsDestroyed)
            return;
        model.NormalizeToParent(ItemGunsManager.container);
        model.GameObject.IsActive = false;
    }

    /// <summary>
    /// Takes a model that no figure holds from the pool. Models that were destroyed with a scene are removed from it.
    /// </summary>
    private GunTpvController? TakeTpvInstance()
    {
        _tpvInstances.RemoveAll(copy => copy.IsDestroyed);
        if (_tpvInstances.Find(copy => !copy.active) is { } free)
            return free;
        if (_template.Instantiate(ItemGunsManager.container) is not { } model)
            return null;
        var controller = model.GameObject.AddComponent<GunTpvController>();
        controller.InitGunTpvController(this);
        _tpvInstances.Add(controller);
        return controller;
    }
}
