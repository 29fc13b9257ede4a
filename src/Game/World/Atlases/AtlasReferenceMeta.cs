using MessagePack;

namespace VoxelEngine;

/// <summary>Where the tiles lie in the atlas of blocks, the same for every texture pack.</summary>
[MessagePackObject]
public sealed class AtlasReferenceMeta
{
    [Key(0)] public int textureW;
    [Key(1)] public int textureH;

    /// <summary>A second table of names that only travels with the file.</summary>
    [Key(2)] public Dictionary<string, Rect> metas = [];

    /// <summary>From a tile's name to its place, from 0 to 1 over the whole atlas.</summary>
    [Key(3)] public Dictionary<string, Rect> uvs = [];
}
