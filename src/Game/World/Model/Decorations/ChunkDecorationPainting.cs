namespace VoxelEngine;

/// <summary>A painting on a wall.</summary>
public sealed class ChunkDecorationPainting : ChunkDecoration
{
    public byte albumId;
    public byte paintingId;
}
