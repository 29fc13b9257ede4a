namespace VoxelEngine;

/// <summary>A texture pack: one look for all blocks.</summary>
/// <param name="id">Two letters, kept in the player's record.</param>
/// <param name="name">Its folder below "Atlas".</param>
/// <param name="resolution">The size of a tile in pixels.</param>
/// <param name="price">In coins; 0 is free.</param>
public sealed record AtlasMeta(string id, string name, int resolution, int price)
{
    public Texture? icon => Resources.Texture($"Atlas/{name}/Icon");

    internal string TexturePath => $"Atlas/{name}/TexturesAtlas";
}
