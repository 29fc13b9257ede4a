namespace Quorvanel;

/// <summary>Creates copies of something that guns launch or eject. Pools own the copies.</summary>
public sealed class ShotTemplate
{
    private static readonly Dictionary<ShotModel, ShotTemplate> _all =
        Enum.GetValues<ShotModel>().ToDictionary(shot => shot, shot => new ShotTemplate(shot));

    private readonly ShotModel _shot;
    private Mesh? _mesh;

    private ShotTemplate(ShotModel shot) => _shot = shot;

    public static ShotTemplate Of(ShotModel shot) => _all[shot];

    /// <summary>
    /// Creates a copy. An <see cref="AmmoBase"/> is ready to be launched, and a casing flies when it is activated.
    /// </summary>
    public VEComponent Instantiate(Transform parent) => _shot switch
    {
        ShotModel.Rocket => Create<AmmoProjectile>(parent),
        ShotModel.Grenade => Create<AmmoGrenade>(parent),
        ShotModel.Shell => CreateCasing(parent, category: 1),
        _ => CreateCasing(parent, category: 0),
    };

    private CasingController CreateCasing(Transform parent, int category)
    {
        var casing = Create<CasingController>(parent);
        casing.category = category;
        return casing;
    }

    private T Create<T>(Transform parent) where T : VEComponent, new()
    {
        var shot = parent.CreateChild(_shot.ToString());
        _mesh ??= BakedMesh.LoadRecord<Model3D>(ShotModels.PathOf(_shot))?.CreateMesh();
        var model = shot.CreateChild<MeshRenderer>("Model");
        model.Mesh = _mesh;
        model.Material = ItemSkinsManager.SkinMaterialWithTexture(Resources.Texture(ShotModels.PathOf(_shot)));
        return shot.GameObject.AddComponent<T>();
    }
}
