using MessagePack;

namespace VoxelEngine;

/// <summary>Furniture of old maps. It is read so that it can be taken out.</summary>
[MessagePackObject]
public sealed class ChunkDecorationFurniture : ChunkDecoration
{
    [Key(8)] public int id;
}
