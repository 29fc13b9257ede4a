namespace Quorvanel;

/// <summary>
/// The meshes of one suit of armour, in sixteenths of a block, each around its own middle with the front along +z. They
/// are read when they are first worn, and shared by all who wear them.
/// </summary>
public sealed class ItemArmorMeshes(string materialName)
{
    private readonly Dictionary<string, Mesh?> _meshes = [];

    /// <summary>A new one each time: every wearer stands in a light of their own.</summary>
    public Material Material => new(Shaders.LitCutOut) { Texture = Resources.Texture($"armors/atlas/{materialName}") };

    public Mesh? Helmet => Get(ArmorSuit.HelmetMesh);
    public Mesh? Chestplate => Get(ArmorSuit.ChestplateMesh);
    public Mesh? Arm => Get(ArmorSuit.ArmMesh);
    public Mesh? Leg => Get(ArmorSuit.LegMesh);
    public Mesh? Boot => Get(ArmorSuit.BootMesh);

    private Mesh? Get(string name)
    {
        if (!_meshes.TryGetValue(name, out var mesh))
            _meshes[name] = mesh = BakedMesh.Load($"armors/meshes/{materialName}/{name}");
        return mesh;
    }
}
