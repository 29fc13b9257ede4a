using Quorvanel;

namespace VoxelEngine;

/// <summary>Knows the texture packs and loads the one the world is drawn with.</summary>
public static class AtlasesManager
{
    /// <summary>In the order in which they are offered; the first stands in for an unknown one.</summary>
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

    /// <summary>The world is drawn with another pack than before.</summary>
    public static event Action? PackChanged;

    /// <summary>The one the world is drawn with; null until one is loaded.</summary>
    public static AtlasMeta? Current { get; private set; }

    /// <summary>Where the tiles lie, in all packs alike.</summary>
    public static AtlasReferenceMeta MetaReference { get; private set; } = new();

    /// <summary>Reads the layout of the tiles. Comes before the blocks, whose faces look themselves up in it.</summary>
    public static void InitAtlasesManager() =>
        MetaReference = Records.DecodeLZMA<AtlasReferenceMeta>(Resources.Bytes("AtlasReferenceMeta/meta")!);

    /// <summary>The pack that the player has chosen. A game may be drawn with another one meanwhile.</summary>
    public static AtlasMeta GetCurrentAtlas() => GetAtlas(VEPlayerData.Atlas);

    /// <summary>
    /// Draws the world with a texture pack from now on, or with the player's own if none is named. Only one is kept in
    /// memory. The old one stays when the new one can't be read.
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

    /// <summary>Has another thread prepare the pack that the game starts with.</summary>
    public static void PrefetchFirstAtlas() => TextureOf(AtlasMetas[0])?.Prefetch();

    /// <summary>The tile of a name; an unknown one shows the corner of the atlas, where the missing tile lies.</summary>
    public static Rect GetTile(string texture) =>
        MetaReference.uvs.TryGetValue(texture, out var uv) ? new Rect(uv.X, uv.Y, Face.faceWidth, Face.faceHeight) : default;

    private static Texture? TextureOf(AtlasMeta atlas)
    {
        var texture = Resources.Texture(atlas.TexturePath);
        // Halved until a tile is a single pixel, and no further, or neighbours would mix.
        texture?.SmallerLevels = BitOperations.Log2((uint)atlas.resolution);
        return texture;
    }

    private static AtlasMeta GetAtlas(string id) => AtlasMetas.FirstOrDefault(atlas => atlas.id == id) ?? AtlasMetas[0];
}
