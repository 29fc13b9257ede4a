namespace Quorvanel;

/// <summary>Creates models of a gun. All models share their meshes, which are loaded on first use.</summary>
internal sealed class GunTemplate(GunEntry entry)
{
    private GunModel? _model;
    private Mesh? _body;
    private Mesh? _projectile;

    /// <summary>
    /// Creates a model with its own material. Its nodes "Spawns/Bullets" and "Spawns/Casings" point in the direction in which
    /// bullets and casings fly. Returns null if the gun's file is missing or damaged.
    /// </summary>
    public Transform? Instantiate(Transform parent)
    {
        _model ??= BakedMesh.LoadRecord<GunModel>(entry.ModelPath);
        if (_model == null)
            return null;
        _body ??= _model.body.CreateMesh();
        _projectile ??= _model.projectile?.CreateMesh();

        var material = ItemSkinsManager.SkinMaterialWithTexture(Resources.Texture(entry.ModelPath));
        var gun = AddPart(parent, entry.Id, _body, material);
        if (_projectile != null && entry.ProjectilePath != null)
            AddPart(gun, entry.ProjectilePath, _projectile, material);
        var spawns = gun.CreateChild("Spawns");
        spawns.CreateChild("Bullets", _model.muzzle);
        spawns.CreateChild("Casings", _model.ejector).LocalRotation = Rotation.Look(Vector3.UnitX);
        return gun;
    }

    private static Transform AddPart(Transform parent, string name, Mesh mesh, Material material)
    {
        var renderer = parent.CreateChild<MeshRenderer>(name);
        renderer.Mesh = mesh;
        renderer.Material = material;
        return renderer.Transform;
    }
}
