namespace VoxelEngine;

/// <summary>
/// The streams of a <see cref="MeshBuilder"/> after a chunk was built and lit, kept with a map so that it can be shown
/// without building. Models are kept as instances only.
/// </summary>
public sealed class ChunkMesh
{
    public Vector3[] vertices = [];
    public Vector3[] normals = [];
    public Vector2[] texCoords = [];
    public Color32[] colors = [];
    public int[] quads = [];
    public BlockTopology[] topology = [];
    public VEThirdPartyModelInstance[] third_party_models = [];
}
