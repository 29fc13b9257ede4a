using MessagePack;

namespace VoxelEngine;

/// <summary>Something a player built in the editor and placed in the world.</summary>
[MessagePackObject]
public sealed class ChunkDecorationArtifact : ChunkDecoration
{
    [Key(8)] public string id = "";

    /// <summary>How it was turned when it was placed.</summary>
    [Key(9)] public BlockDirection direction;
}
