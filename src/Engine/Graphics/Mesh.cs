using System.Buffers;
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Vertices, and the triangles between them in parts (submeshes) that are drawn with a material each. The data is uploaded
/// when the mesh is first drawn; unless <see cref="KeepsData"/> is set, the copy in main memory is then dropped.
/// </summary>
public sealed class Mesh
{
    /// <summary>The arrays of submeshes grow by so many at a time.</summary>
    private const int SubMeshesAtOnce = 4;

    private Vertex[] _vertices = [];
    private int[][] _indices = [];
    private int[] _indexCounts = [];

    public string Name { get; set; } = "";

    /// <summary>
    /// Whether the vertices can still be read after the mesh was drawn. Also set it for a mesh that changes often.
    /// </summary>
    public bool KeepsData { get; init; }

    public int VertexCount { get; private set; }
    public int SubMeshCount { get; private set; }
    public Bounds Bounds { get; private set; } = Bounds.Empty;
    public bool IsDestroyed { get; private set; }

    /// <summary>The vertices; empty after they were uploaded and dropped.</summary>
    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, Math.Min(VertexCount, _vertices.Length));

    /// <summary>A number that changes with each change of the data.</summary>
    internal int Version { get; private set; }

    /// <summary>The graphics device's copy of this mesh.</summary>
    internal IDisposable? Device { get; set; }

    /// <summary>Replaces all vertices and removes all submeshes.</summary>
    public void SetVertices(ReadOnlySpan<Vertex> vertices)
    {
        vertices.CopyTo(Resize(vertices.Length));
        Bounds = Bounds.Of(vertices);
    }

    /// <summary>Replaces all vertices and removes all submeshes. Normals, texture coordinates and colours are optional.</summary>
    public void SetVertices(
        ReadOnlySpan<Vector3> positions, ReadOnlySpan<Vector3> normals, ReadOnlySpan<Vector2> uvs, ReadOnlySpan<Color32> colors)
    {
        var vertices = Resize(positions.Length);
        for (var i = 0; i < vertices.Length; i++)
        {
            vertices[i] = new Vertex(
                positions[i],
                normals.IsEmpty ? Vector3.UnitY : normals[i],
                uvs.IsEmpty ? Vector2.Zero : uvs[i],
                colors.IsEmpty ? Color32.White : colors[i]);
        }
        Bounds = Bounds.Of(vertices);
    }

    /// <summary>Removes all vertices and submeshes, and returns an array of new vertices for the caller to fill.</summary>
    public Span<Vertex> SetVertices(int count, Bounds bounds)
    {
        Bounds = bounds;
        return Resize(count);
    }

    /// <summary>Replaces the colours of the vertices, which must not have been dropped.</summary>
    public void SetColors(ReadOnlySpan<Color32> colors)
    {
        if (_vertices.Length < VertexCount)
            throw new InvalidOperationException($"Mesh '{Name}' did not keep its data.");
        for (var i = 0; i < VertexCount; i++)
            _vertices[i].Color = colors[i];
        Version++;
    }

    /// <summary>Adds a submesh of triangles: three vertices each, clockwise as seen from outside.</summary>
    public void AddTriangles(ReadOnlySpan<int> indices) => indices.CopyTo(AddSubMesh(indices.Length));

    /// <summary>Adds a submesh of quads: four vertices each, clockwise. The diagonal runs from the first to the third.</summary>
    public void AddQuads(ReadOnlySpan<int> indices)
    {
        var triangles = AddSubMesh(indices.Length / 4 * 6);
        for (int from = 0, to = 0; to < triangles.Length; from += 4, to += 6)
        {
            triangles[to] = triangles[to + 3] = indices[from];
            triangles[to + 1] = indices[from + 1];
            triangles[to + 2] = triangles[to + 4] = indices[from + 2];
            triangles[to + 5] = indices[from + 3];
        }
    }

    /// <summary>Adds a submesh of quads with successive vertices, so that no indices are needed.</summary>
    public void AddQuads(int firstVertex, int quads)
    {
        var triangles = AddSubMesh(quads * 6);
        for (int to = 0, corner = firstVertex; to < triangles.Length; to += 6, corner += 4)
        {
            triangles[to] = triangles[to + 3] = corner;
            triangles[to + 1] = corner + 1;
            triangles[to + 2] = triangles[to + 4] = corner + 2;
            triangles[to + 5] = corner + 3;
        }
    }

    public ReadOnlySpan<int> TrianglesOf(int subMesh) => _indices[subMesh].AsSpan(0, _indexCounts[subMesh]);

    /// <summary>Frees the mesh's data, also on the graphics card. A destroyed mesh draws nothing.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Device?.Dispose();
        Device = null;
        Release();
        SubMeshCount = VertexCount = 0;
    }

    internal void DropData()
    {
        if (!KeepsData)
            Release();
    }

    private void Release()
    {
        ReturnToPool(_vertices);
        foreach (var indices in _indices)
            ReturnToPool(indices);
        _vertices = [];
        _indices = [];
    }

    private Span<Vertex> Resize(int count)
    {
        _vertices = EnsureLength(_vertices, count);
        VertexCount = count;
        SubMeshCount = 0;
        Version++;
        return _vertices.AsSpan(0, count);
    }

    private Span<int> AddSubMesh(int count)
    {
        var at = SubMeshCount++;
        if (_indices.Length <= at)
            Array.Resize(ref _indices, at + SubMeshesAtOnce);
        if (_indexCounts.Length <= at)
            Array.Resize(ref _indexCounts, at + SubMeshesAtOnce);
        _indices[at] = EnsureLength(_indices[at] ?? [], count);
        _indexCounts[at] = count;
        Version++;
        return _indices[at].AsSpan(0, count);
    }

    /// <summary>
    /// Returns an array that is long enough: the old one, a new one, or one from a pool if its data will soon be dropped.
    /// </summary>
    private T[] EnsureLength<T>(T[] old, int count)
    {
        if (old.Length >= count)
            return old;
        if (KeepsData)
            return new T[Math.Max(count, old.Length * 2)];
        ReturnToPool(old);
        return Pool<T>.Arrays.Rent(count);
    }

    private void ReturnToPool<T>(T[]? old)
    {
        if (!KeepsData && old is { Length: > 0 })
            Pool<T>.Arrays.Return(old);
    }

    /// <summary>
    /// A pool with enough arrays for the meshes of an edit. The shared pool would keep a whole map's arrays long after
    /// loading.
    /// </summary>
    private static class Pool<T>
    {
        public static readonly ArrayPool<T> Arrays = ArrayPool<T>.Create(maxArrayLength: 1 << 15, maxArraysPerBucket: 4);
    }
}
