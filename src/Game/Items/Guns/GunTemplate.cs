namespace Quorvanel;

/// <summary>Makes models of one gun. They share their meshes, which are read when the first is needed.</summary>
internal sealed class GunTemplate(GunEntry entry)
{
    private GunModel? _model;
    private Mesh? _body;
    private Mesh? _projectile;

    /// <summary>
    /// A new model with a material of its own and the nodes "Spawns/Bullets" and "Spawns/Casings", which look the way that
    /// these fly; null if the gun's file is missing or damaged.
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
