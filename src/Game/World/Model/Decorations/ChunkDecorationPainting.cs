using MessagePack;

namespace VoxelEngine;

/// <summary>A painting on a wall.</summary>
[MessagePackObject]
public sealed class ChunkDecorationPainting : ChunkDecoration
{
    [Key(8)] public byte albumId;
    [Key(9)] public byte paintingId;
}
