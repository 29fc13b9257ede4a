namespace VoxelEngine;

/// <summary>Furniture of old maps. It is read so that it can be taken out.</summary>
public sealed class ChunkDecorationFurniture : ChunkDecoration
{
    public int id;
}
