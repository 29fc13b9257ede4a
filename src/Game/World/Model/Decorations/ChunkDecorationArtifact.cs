using MessagePack;

namespace VoxelEngine;

/// <summary>Something a player built in the editor and placed in the world.</summary>
[MessagePackObject]
public sealed class ChunkDecorationArtifact : ChunkDecoration, ICheckedRecord
{
    [Key(8)] public string id = "";

    /// <summary>How it was turned when it was placed.</summary>
    [Key(9)] public BlockDirection direction;

    public void Check()
    {
        if (id == null)
            throw new InvalidDataException("An artifact has no id.");
    }
}
