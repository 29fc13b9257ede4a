using MessagePack;

namespace VoxelEngine;

/// <summary>The layout of the tiles in the atlas of blocks, which is the same for every texture pack.</summary>
[MessagePackObject]
public sealed class AtlasReferenceMeta
{
    [Key(0)] public int textureW;
    [Key(1)] public int textureH;

    /// <summary>A second table of names. The game does not use it, but the file format contains it.</summary>
    [Key(2)] public Dictionary<string, Rect> metas = [];

    /// <summary>The rectangles of the tiles by their names, from 0 to 1 over the whole atlas.</summary>
    [Key(3)] public Dictionary<string, Rect> uvs = [];
}
