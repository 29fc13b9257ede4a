namespace Quorvanel;

/// <summary>Something that guns launch or throw out. Pools keep the copies that it makes.</summary>
public sealed class ShotTemplate
{
    private static readonly Dictionary<ShotModel, ShotTemplate> _all =
        Enum.GetValues<ShotModel>().ToDictionary(shot => shot, shot => new ShotTemplate(shot));

    private readonly ShotModel _shot;
    private Mesh? _mesh;

    private ShotTemplate(ShotModel shot) => _shot = shot;

    public static ShotTemplate Of(ShotModel shot) => _all[shot];

    /// <summary>
    /// A new copy, ready to be launched if it is an <see cref="AmmoBase"/>, or to be switched on if it is a casing.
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
        var shot = parent.CreateChild<T>(_shot.ToString());
        _mesh ??= BakedMesh.LoadRecord<Model3D>(ShotModels.PathOf(_shot))?.CreateMesh();
        var model = shot.CreateChild<MeshRenderer>("Model");
        model.Mesh = _mesh;
        model.Material = ItemSkinsManager.SkinMaterialWithTexture(Resources.Texture(ShotModels.PathOf(_shot)));
        shot.InitVEComponent();
        return shot;
    }
}
