using MessagePack;

namespace VoxelEngine;

/// <summary>An object in the world that does not consist of cells: a painting or an artifact.</summary>
[MessagePackObject]
[Union(0, typeof(ChunkDecorationFurniture))]
[Union(1, typeof(ChunkDecorationPainting))]
[Union(2, typeof(ChunkDecorationArtifact))]
public abstract class ChunkDecoration
{
    /// <summary>The id within the map; 0 until the map assigns one.</summary>
    [Key(0)] public int index;

    /// <summary>The light that the models currently have.</summary>
    [Key(1)] public Color32 light;

    /// <summary>The corners of the bounding box.</summary>
    [Key(2)] public Vector3 min;
    [Key(3)] public Vector3 max;

    /// <summary>The first and the last cell that the decoration covers.</summary>
    [Key(4)] public Vector3i blockMin;
    [Key(5)] public Vector3i blockMax;

    /// <summary>The direction that the decoration faces.</summary>
    [Key(6)] public Vector3 forward;

    [Key(7)] public float scale;

    [IgnoreMember] public Vector3 position => (min + max) * 0.5f;

    /// <summary>The cell that decides about the light of the decoration, and whether it is hidden.</summary>
    [IgnoreMember] public Vector3i middle => (blockMin + blockMax + Vector3i.one) / 2;

    public bool Covers(Vector3i cell) => cell >= blockMin && cell <= blockMax;

    /// <summary>
    /// Creates the models, or updates their light to that of the decoration's middle cell. Called whenever the
    /// chunk of that cell was built.
    /// </summary>
    public virtual void CreateOrUpdateModels(MapManager manager, Color32 light) => this.light = light;

    /// <summary>Destroys the models. Called when the decoration is hidden, or removed, also with the whole map.</summary>
    public virtual void DestroyModels() { }
}
