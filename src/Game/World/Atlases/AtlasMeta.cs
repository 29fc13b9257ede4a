using Quorvanel;

namespace VoxelEngine;

/// <summary>A texture pack, which changes the look of all blocks.</summary>
/// <param name="id">Two letters that the player's record stores.</param>
/// <param name="name">The name of the pack's folder below "Atlas".</param>
/// <param name="resolution">The size of a tile in pixels.</param>
/// <param name="price">The price in coins; 0 means free.</param>
/// <param name="invisible">Whether the pack is hidden from the player's choice.</param>
public sealed record AtlasMeta(string id, string name, int resolution, int price, bool invisible = false)
{
    /// <summary>The icon of the pack, loaded on first use.</summary>
    public Texture? icon => Resources.Texture($"Atlas/{name}/Icon");

    /// <summary>The atlas of the pack, or null unless the world is currently drawn with it.</summary>
    public Texture? texture => AtlasesManager.Current == this ? BlocksManager.atlasTexture : null;

    public string DisplayName => VELocalization.Get($"atlas_{id}");

    public string Description => VELocalization.Get("x_resolution", resolution);

    /// <summary>Whether the player may use the pack, because it is free or was bought.</summary>
    public bool IsAvailable => price < 1 || VEPlayerData.Items.IsAtlasPurchased(id);

    internal string TexturePath => $"Atlas/{name}/TexturesAtlas";
}
