using System.Buffers;
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Corners and the triangles between them, in parts that are drawn with a material each. The drawing device takes
/// them over when the mesh is first drawn; unless <see cref="KeepsData"/> is set, they are then dropped here.
/// </summary>
public sealed class Mesh
{
    /// <summary>Room for parts is made for so many at a time.</summary>
    private const int SubMeshesAtOnce = 4;

    private Vertex[] _vertices = [];
    private int[][] _indices = [];
    private int[] _indexCounts = [];

    public string Name { get; set; } = "";

    /// <summary>Whether the corners can still be read after the mesh was drawn. Also for a mesh that often changes.</summary>
    public bool KeepsData { get; init; }

    public int VertexCount { get; private set; }
    public int SubMeshCount { get; private set; }
    public Bounds Bounds { get; private set; } = Bounds.Empty;
    public bool IsDestroyed { get; private set; }

    /// <summary>The corners; none are left when they were dropped.</summary>
    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, Math.Min(VertexCount, _vertices.Length));

    /// <summary>Changes with each change of the data.</summary>
    internal int Version { get; private set; }

    /// <summary>What the drawing device made of this mesh.</summary>
    internal IDisposable? Device { get; set; }

    /// <summary>Replaces all corners and takes away all parts.</summary>
    public void SetVertices(ReadOnlySpan<Vertex> vertices)
    {
        vertices.CopyTo(Resize(vertices.Length));
        Bounds = Bounds.Of(vertices);
    }

    /// <summary>Replaces all corners and takes away all parts. Normals, texture points and colours may be left out.</summary>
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

    /// <summary>Room for new corners in place of all old ones and their parts. The caller writes them.</summary>
    public Span<Vertex> SetVertices(int count, Bounds bounds)
    {
        Bounds = bounds;
        return Resize(count);
    }

    /// <summary>Replaces the colours of the corners, which must not have been dropped.</summary>
    public void SetColors(ReadOnlySpan<Color32> colors)
    {
        if (_vertices.Length < VertexCount)
            throw new InvalidOperationException($"Mesh '{Name}' did not keep its data.");
        for (var i = 0; i < VertexCount; i++)
            _vertices[i].Color = colors[i];
        Version++;
    }

    /// <summary>Adds a part made of triangles: three corners each, clockwise seen from outside.</summary>
    public void AddTriangles(ReadOnlySpan<int> indices) => indices.CopyTo(AddSubMesh(indices.Length));

    /// <summary>Adds a part made of quads: four corners each, clockwise, split from the first to the third.</summary>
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

    /// <summary>Adds a part made of quads whose corners follow each other.</summary>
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

    /// <summary>Frees what the drawing device holds. A destroyed mesh draws nothing.</summary>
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
        GiveBack(_vertices);
        foreach (var indices in _indices)
            GiveBack(indices);
        _vertices = [];
        _indices = [];
    }

    private Span<Vertex> Resize(int count)
    {
        _vertices = Fit(_vertices, count);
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
        _indices[at] = Fit(_indices[at] ?? [], count);
        _indexCounts[at] = count;
        Version++;
        return _indices[at].AsSpan(0, count);
    }

    /// <summary>A longer array where one is needed. Data that is soon dropped goes into arrays that are used again.</summary>
    private T[] Fit<T>(T[] old, int count)
    {
        if (old.Length >= count)
            return old;
        if (KeepsData)
            return new T[Math.Max(count, old.Length * 2)];
        GiveBack(old);
        return Spare<T>.Arrays.Rent(count);
    }

    private void GiveBack<T>(T[]? old)
    {
        if (!KeepsData && old is { Length: > 0 })
            Spare<T>.Arrays.Return(old);
    }

    /// <summary>Enough for the meshes of an edit. The shared pool would keep a whole map's long after its loading.</summary>
    private static class Spare<T>
    {
        public static readonly ArrayPool<T> Arrays = ArrayPool<T>.Create(maxArrayLength: 1 << 16, maxArraysPerBucket: 4);
    }
}
