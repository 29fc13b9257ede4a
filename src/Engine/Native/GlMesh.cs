using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>A mesh on the graphics card. The triangles of all its parts share one index buffer.</summary>
internal sealed unsafe class GlMesh : GlResource
{
    // Meshes with no more vertices than this use indices of two bytes.
    private const int MaxShortVertices = 65536;

    // In parts with at least so many indices, skipping hidden triangles saves more time than it takes.
    private const int MinForClusters = 150;

    private readonly uint _vertices;
    private readonly uint _indices;
    private Part[] _parts = [];
    private int _version;
    private DrawElementsType _indexType;

    public GlMesh(GL gl)
    {
        VertexArray = gl.GenVertexArray();
        _vertices = gl.GenBuffer();
        _indices = gl.GenBuffer();
        gl.BindVertexArray(VertexArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, _indices);

        var size = (uint)sizeof(Vertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        gl.VertexAttribPointer(1, 3, VertexAttribPointerType.Float, false, size, (void*)12);
        gl.VertexAttribPointer(2, 2, VertexAttribPointerType.Float, false, size, (void*)24);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)32);
        for (var attribute = 0u; attribute < 4; attribute++)
            gl.EnableVertexAttribArray(attribute);
    }

    public uint VertexArray { get; }

    public bool IsCurrent(Mesh mesh) => _version == mesh.Version;

    /// <summary>Uploads the mesh's data. The vertex array must be bound.</summary>
    /// <param name="isDivided">Whether to sort a large mesh into small boxes that can be skipped when they are hidden.</param>
    public void Upload(GL gl, Mesh mesh, bool isDivided)
    {
        // A mesh that keeps its data will change again. New storage each time avoids waiting for the last frame.
        var usage = mesh.KeepsData ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw;
        _version = mesh.Version;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, mesh.Vertices, usage);

        if (_parts.Length != mesh.SubMeshCount)
            _parts = new Part[mesh.SubMeshCount];
        var total = 0;
        for (var part = 0; part < _parts.Length; part++)
        {
            _parts[part] = new Part(total, mesh.TrianglesOf(part).Length, null);
            total += _parts[part].Count;
        }

        _indexType = mesh.VertexCount <= MaxShortVertices ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt;
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(total * IndexSize), null, usage);
        for (var part = 0; part < _parts.Length; part++)
            UploadPart(gl, mesh, part, isDivided);
        mesh.DropData();
    }

    /// <summary>Whether hidden triangles of a part can be skipped.</summary>
    public bool HasClusters(int part) => _parts[part].Clusters != null;

    /// <summary>Draws a part of the mesh and returns its number of triangles.</summary>
    public int Draw(GL gl, int part)
    {
        var (first, count, _) = _parts[part];
        if (count > 0)
            gl.DrawElements(PrimitiveType.Triangles, (uint)count, _indexType, (void*)(first * IndexSize));
        return count / 3;
    }

    /// <summary>
    /// Draws only the triangles that may be visible from a point in the mesh's own space, and returns their number.
    /// </summary>
    [SkipLocalsInit]
    public int DrawSeen(GL gl, int part, Vector3 eye, in Matrix4x4 world, Occlusion? occlusion)
    {
        var (first, _, clusters) = _parts[part];
        Span<(int First, int Count)> pieces = stackalloc (int, int)[Clusters.MaxPieces];
        var found = clusters!.SeenFrom(eye, world, occlusion, pieces);
        var starts = stackalloc void*[found];
        var counts = stackalloc uint[found];
        var corners = 0;
        for (var i = 0; i < found; i++)
        {
            starts[i] = (void*)((first + pieces[i].First) * IndexSize);
            counts[i] = (uint)pieces[i].Count;
            corners += pieces[i].Count;
        }
        if (found > 0)
            gl.MultiDrawElements(PrimitiveType.Triangles, counts, _indexType, starts, (uint)found);
        return corners / 3;
    }

    protected override void Free(GL gl)
    {
        gl.DeleteVertexArray(VertexArray);
        gl.DeleteBuffer(_vertices);
        gl.DeleteBuffer(_indices);
    }

    private int IndexSize => _indexType == DrawElementsType.UnsignedShort ? sizeof(ushort) : sizeof(uint);

    private void UploadPart(GL gl, Mesh mesh, int part, bool isDivided)
    {
        var triangles = mesh.TrianglesOf(part);
        int[]? sorted = null;
        if (!mesh.KeepsData && triangles.Length >= MinForClusters)
        {
            sorted = ArrayPool<int>.Shared.Rent(triangles.Length);
            var clusters = new Clusters(mesh.Vertices, mesh.Bounds, triangles, sorted, isDivided);
            _parts[part] = _parts[part] with { Clusters = clusters };
            triangles = sorted.AsSpan(0, triangles.Length);
        }

        var offset = _parts[part].First * IndexSize;
        if (_indexType == DrawElementsType.UnsignedShort)
            UploadShort(gl, offset, triangles);
        else
            gl.BufferSubData(BufferTargetARB.ElementArrayBuffer, offset, triangles);
        if (sorted != null)
            ArrayPool<int>.Shared.Return(sorted);
    }

    private static void UploadShort(GL gl, int offset, ReadOnlySpan<int> indices)
    {
        var rented = ArrayPool<ushort>.Shared.Rent(indices.Length);
        for (var i = 0; i < indices.Length; i++)
            rented[i] = (ushort)indices[i];
        gl.BufferSubData(BufferTargetARB.ElementArrayBuffer, offset, new ReadOnlySpan<ushort>(rented, 0, indices.Length));
        ArrayPool<ushort>.Shared.Return(rented);
    }

    /// <summary>A range of the index buffer.</summary>
    private readonly record struct Part(int First, int Count, Clusters? Clusters);
}
