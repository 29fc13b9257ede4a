namespace Quorvanel.Catalog;

/// <summary>A triangle mesh as plain arrays. Those that are not empty have one entry for each position.</summary>
/// <param name="Positions">The vertices.</param>
/// <param name="Triangles">Three vertex indices each, clockwise seen from outside.</param>
public sealed record MeshData(Vector3[] Positions, int[] Triangles)
{
    public Vector3[] Normals { get; init; } = [];
    public Vector4[] Tangents { get; init; } = [];
    public Vector2[] Uvs { get; init; } = [];
}
