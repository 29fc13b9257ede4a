namespace VoxelEngine;

/// <content>The materials and textures of the blocks.</content>
public static partial class BlocksManager
{
    private const string Mosaics = "MoreBlocks";
    private const string ElectricParts = "MoreBlocks_1";

    /// <summary>
    /// The shader of each <see cref="BlockMaterial"/>, and its atlas unless it uses that of the texture pack.
    /// </summary>
    private static readonly (string Shader, string? Atlas)[] _materialTable =
    [
        ("Standard", null),
        ("Standard-Alpha", null),
        ("Standard-Alpha-Cull-Off", null),
        ("Water", null),
        ("Fire", null),
        ("Standard", Mosaics),
        ("Breaking", null),
        ("Standard", ElectricParts),
        ("Standard-Alpha", ElectricParts),
        ("Fan", null),
    ];

    /// <summary>The shaders that draw in two passes. The first pass uses the shader whose name ends with "-First".</summary>
    private static readonly string[] _twoPasses = ["Standard-Alpha", "Water"];

    /// <summary>
    /// From further away, the frames of glass are about a pixel wide, and there is seldom water behind water.
    /// </summary>
    private const float FirstPassDistance = 24;

    /// <summary>The materials, indexed by <see cref="BlockMaterial"/>.</summary>
    public static Material[] materials { get; private set; } = [];

    /// <summary>The rectangles of the textures in the two additional atlases, by their names.</summary>
    public static IReadOnlyDictionary<string, Rect> AdditionalUvs { get; private set; } = new Dictionary<string, Rect>();

    /// <summary>The atlas of the texture pack, or null until one is loaded.</summary>
    public static Texture? atlasTexture => materials.FirstOrDefault()?.Texture;

    /// <summary>Creates a material without a texture that is lit like blocks.</summary>
    public static Material StandardMaterial => NewMaterial("Standard");

    /// <summary>Creates a transparent material without a texture that is lit like blocks.</summary>
    public static Material StandardTransparentMaterial => NewMaterial("Standard-Alpha");

    /// <summary>Replaces the atlas of the texture pack in all materials.</summary>
    public static void UpdateTexture(Texture texture)
    {
        for (var i = 0; i < materials.Length; i++)
        {
            if (_materialTable[i].Atlas == null)
            {
                for (var pass = materials[i]; pass != null; pass = pass.FirstPass)
                    pass.Texture = texture;
            }
            Rendering.Prepare(materials[i]);
        }
    }

    private static void LoadMaterials()
    {
        materials = Array.ConvertAll(_materialTable, entry =>
        {
            var texture = entry.Atlas == null ? null : Resources.Texture($"{entry.Atlas}/atlas");
            var material = NewMaterial(entry.Shader, texture);
            if (_twoPasses.Contains(entry.Shader))
            {
                material.FirstPass = NewMaterial($"{entry.Shader}-First", texture);
                material.FirstPassDistance = FirstPassDistance;
            }
            for (var pass = material; pass != null && entry.Atlas == null; pass = pass.FirstPass)
                pass.Values.Set("HasTiles", 1);
            return material;
        });
        materials[(int)BlockMaterial.Standard].Queue = Queue.Landscape;
        AdditionalUvs = ReadPlaces(Mosaics).Concat(ReadPlaces(ElectricParts)).ToDictionary();
    }

    private static Material NewMaterial(string shader, Texture? texture = null) =>
        new(Resources.Shader($"AtlasMaterials/{shader}")!) { Texture = texture };

    private static Dictionary<string, Rect> ReadPlaces(string atlas) => VEResources.ReadAtlasLayout($"{atlas}/uvs.json");
}
