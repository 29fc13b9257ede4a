using MessagePack;

namespace VoxelEngine;

/// <summary>Furniture from old maps. It is only loaded in order to be removed.</summary>
[MessagePackObject]
public sealed class ChunkDecorationFurniture : ChunkDecoration
{
    [Key(8)] public int id;
}
