using MessagePack;

namespace VoxelEngine;

/// <summary>Something that stands in the world without being made of cells: a painting or an artifact.</summary>
[MessagePackObject]
[Union(0, typeof(ChunkDecorationFurniture))]
[Union(1, typeof(ChunkDecorationPainting))]
[Union(2, typeof(ChunkDecorationArtifact))]
public abstract class ChunkDecoration
{
    /// <summary>Its id in the map; 0 until the map gives it one.</summary>
    [Key(0)] public int index;

    /// <summary>The light that its models were last given.</summary>
    [Key(1)] public Color32 light;

    /// <summary>The box it takes up.</summary>
    [Key(2)] public Vector3 min;
    [Key(3)] public Vector3 max;

    /// <summary>The first and the last cell it covers.</summary>
    [Key(4)] public Vector3i blockMin;
    [Key(5)] public Vector3i blockMax;

    /// <summary>Where it looks.</summary>
    [Key(6)] public Vector3 forward;

    [Key(7)] public float scale;

    [IgnoreMember] public Vector3 position => (min + max) * 0.5f;

    public bool Covers(Vector3i cell) => cell >= blockMin && cell <= blockMax;

    /// <summary>Shows it in the light of the cell in its middle. Called whenever the chunk of that cell was built.</summary>
    public virtual void CreateOrUpdateModels(MapManager manager, Color32 light) => this.light = light;

    public virtual void ShowModels(MapManager manager) { }

    public virtual void HideModels() { }

    /// <summary>Called when it or the whole map is taken away.</summary>
    public virtual void DestroyModels() { }
}
