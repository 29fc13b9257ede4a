using Quorvanel;

namespace VoxelEngine;

/// <summary>Lists the texture packs and loads the one that the world is drawn with.</summary>
public static class AtlasesManager
{
    /// <summary>All packs in the order of the shop. The first one replaces unknown ones.</summary>
    public static readonly IReadOnlyList<AtlasMeta> AtlasMetas =
    [
        new("sf", "SunnyFields", 64, 0),
        new("dc", "ClearDay", 32, 0),
        new("pi", "Pixels", 16, 0),
        new("pb", "Pastel", 32, 300),
        new("mc", "Metal", 64, 400),
        new("pc", "Paper", 32, 200),
        new("pa", "Autumn", 16, 200),
        new("cm", "Comic", 16, 200),
        new("dh", "Dusk", 16, 200),
        new("dl", "DeepSea", 16, 200),
        new("cc", "Candy", 16, 200),
        new("jc", "Jungle", 16, 200),
        new("bc", "Snow", 32, 200),
        new("op", "OldPhoto", 16, 200),
        new("cl", "Clay", 16, 200),
        new("ai", "ZivuvIdaziviri", 32, 5001),
    ];

    /// <summary>Raised when the world is drawn with another pack than before.</summary>
    public static event Action? PackChanged;

    /// <summary>The pack that the world is drawn with, or null until one is loaded.</summary>
    public static AtlasMeta? Current { get; private set; }

    /// <summary>The layout of the tiles, which all packs share.</summary>
    public static AtlasReferenceMeta MetaReference { get; private set; } = new();

    /// <summary>
    /// Loads the layout of the tiles. This has to happen before the blocks are created, whose faces look up their tiles.
    /// </summary>
    public static void InitAtlasesManager() =>
        MetaReference = Records.DecodeLZMA<AtlasReferenceMeta>(Resources.Bytes("AtlasReferenceMeta/meta")!);

    /// <summary>Returns the pack that the player has chosen. A game mode may draw the world with another one.</summary>
    public static AtlasMeta GetCurrentAtlas() => GetAtlas(VEPlayerData.Atlas);

    /// <summary>
    /// Loads a texture pack and draws the world with it. Null means the player's own choice. Only one pack is in memory at a
    /// time; if the new one can't be read, the old one stays.
    /// </summary>
    public static void LoadCurrentAtlas(string? id)
    {
        var atlas = string.IsNullOrEmpty(id) ? GetCurrentAtlas() : GetAtlas(id);
        if (TextureOf(atlas) is not { } texture)
            return;

        BlocksManager.UpdateTexture(texture);
        ParticlesManager.instance.SetBlocksAtlas(texture);
        if (Current == atlas)
            return;
        if (Current != null)
            Resources.UnloadTexture(Current.TexturePath);
        Current = atlas;
        PackChanged?.Invoke();
    }

    /// <summary>Starts to decode the pack that the game starts with, on another thread.</summary>
    public static void PrefetchFirstAtlas() => TextureOf(AtlasMetas[0])?.Prefetch();

    /// <summary>
    /// Returns the rectangle of a tile. An unknown name gives the corner of the atlas, where the tile for missing textures is.
    /// </summary>
    public static Rect GetTile(string texture) => MetaReference.uvs.GetValueOrDefault(texture);

    private static Texture? TextureOf(AtlasMeta atlas)
    {
        var texture = Resources.Texture(atlas.TexturePath);
        // Mipmaps end where a tile is a single pixel; smaller ones would mix neighbouring tiles.
        texture?.MipmapLevels = BitOperations.Log2((uint)atlas.resolution);
        return texture;
    }

    private static AtlasMeta GetAtlas(string id) => AtlasMetas.FirstOrDefault(atlas => atlas.id == id) ?? AtlasMetas[0];
}
