namespace VoxelEngine;

/// <summary>Something that stands in the world without being made of cells: a painting or an artifact.</summary>
public abstract class ChunkDecoration
{
    /// <summary>Its id in the map; 0 until the map gives it one.</summary>
    public int index;

    /// <summary>The light that its models were last given.</summary>
    public Color32 light;

    /// <summary>The box it takes up.</summary>
    public Vector3 min;
    public Vector3 max;

    /// <summary>The first and the last cell it covers.</summary>
    public Vector3i blockMin;
    public Vector3i blockMax;

    /// <summary>Where it looks.</summary>
    public Vector3 forward;

    public float scale;

    public Vector3 position => (min + max) * 0.5f;

    public bool Covers(Vector3i cell) => cell >= blockMin && cell <= blockMax;
}
