namespace Quorvanel.Catalog;

/// <summary>A triangle mesh as plain arrays. Each optional array is empty or has one entry for each position.</summary>
/// <param name="Positions">The positions of the vertices.</param>
/// <param name="Triangles">The indices of three vertices for each triangle, clockwise seen from outside.</param>
public sealed record MeshData(Vector3[] Positions, int[] Triangles)
{
    public Vector3[] Normals { get; init; } = [];
    public Vector4[] Tangents { get; init; } = [];
    public Vector2[] Uvs { get; init; } = [];
}
