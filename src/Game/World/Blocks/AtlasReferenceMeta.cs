namespace VoxelEngine;

/// <summary>Where the tiles lie in the atlas of blocks, the same for every texture pack.</summary>
public sealed class AtlasReferenceMeta
{
    public int textureW;
    public int textureH;

    /// <summary>A second table of names that only travels with the file.</summary>
    public Dictionary<string, Rect> metas = [];

    /// <summary>From a tile's name to its place, from 0 to 1 over the whole atlas.</summary>
    public Dictionary<string, Rect> uvs = [];
}
