using Quorvanel;

namespace VoxelEngine;

/// <summary>A texture pack: one look for all blocks.</summary>
/// <param name="id">Two letters, kept in the player's record.</param>
/// <param name="name">Its folder below "Atlas".</param>
/// <param name="resolution">The size of a tile in pixels.</param>
/// <param name="price">In coins; 0 is free.</param>
/// <param name="invisible">It is not offered to the player.</param>
public sealed record AtlasMeta(string id, string name, int resolution, int price, bool invisible = false)
{
    /// <summary>Loaded when it is first asked for.</summary>
    public Texture? icon => Resources.Texture($"Atlas/{name}/Icon");

    /// <summary>Its atlas; null unless the world is drawn with it.</summary>
    public Texture? texture => AtlasesManager.Current == this ? BlocksManager.atlasTexture : null;

    public string DisplayName => VELocalization.Get($"atlas_{id}");

    public string Description => VELocalization.Get("x_resolution", resolution);

    /// <summary>Whether it is free or was bought.</summary>
    public bool IsAvailable => price < 1 || VEPlayerData.Items.IsAtlasPurchased(id);

    internal string TexturePath => $"Atlas/{name}/TexturesAtlas";
}
