namespace VoxelEngine;

/// <summary>Something a player built in the editor and placed in the world.</summary>
public sealed class ChunkDecorationArtifact : ChunkDecoration
{
    public string id = "";

    /// <summary>How it was turned when it was placed.</summary>
    public BlockDirection direction;
}
