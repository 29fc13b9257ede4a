namespace Quorvanel;

/// <summary>
/// The meshes of a suit of armour, in sixteenths of a block. Each mesh is centred and has its front at +z. They are loaded on
/// first use and shared by everybody who wears the suit.
/// </summary>
public sealed class ItemArmorMeshes(string materialName)
{
    private readonly Dictionary<string, Mesh?> _meshes = [];

    /// <summary>Creates a new material with each call, because every wearer has a different brightness.</summary>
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
