using MessagePack;

namespace VoxelEngine;

/// <summary>
/// The streams of a <see cref="MeshBuilder"/> after a chunk was built and lit, kept with a map so that it can be shown
/// without building. Models are kept as instances only.
/// </summary>
[MessagePackObject]
public sealed class ChunkMesh
{
    [Key(0)] public Vector3[] vertices = [];
    [Key(1)] public Vector3[] normals = [];
    [Key(2)] public Vector2[] texCoords = [];
    [Key(3)] public Color32[] colors = [];
    [Key(4)] public int[] quads = [];
    [Key(5)] public BlockTopology[] topology = [];
    [Key(6)] public VEThirdPartyModelInstance[] third_party_models = [];

    /// <summary>Whether the streams belong together. They come with maps from elsewhere and are shown as they are.</summary>
    public bool IsConsistent()
    {
        if (vertices == null || normals == null || texCoords == null || colors == null
            || quads == null || topology == null || third_party_models == null)
            return false;
        return normals.Length == vertices.Length && texCoords.Length == vertices.Length && quads.Length * 4 == vertices.Length
            && quads.All(material => material is >= 0 and < MeshBuilder.MaxMaterialCount)
            && topology.All(entry => entry.pos.Check()) && topology.Sum(entry => entry.vertexCount) == colors.Length
            && !third_party_models.Contains(null!);
    }
}
