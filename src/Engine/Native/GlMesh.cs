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
        if (_parts.Length != mesh.SubMeshCount)
            _parts = new Part[mesh.SubMeshCount];
        var total = 0;
        for (var part = 0; part < _parts.Length; part++)
        {
            _parts[part] = new Part(total, mesh.TrianglesOf(part).Length, null);
            total += _parts[part].Count;
        }

        var rented = ArrayPool<int>.Shared.Rent(total);
        var corners = rented.AsSpan(0, total);
        for (var part = 0; part < _parts.Length; part++)
            SortPart(mesh, part, corners.Slice(_parts[part].First, _parts[part].Count), isDivided);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        if (mesh.KeepsData)
            gl.BufferData(BufferTargetARB.ArrayBuffer, mesh.Vertices, usage);
        else
            UploadInOrderOfUse(gl, mesh.Vertices, corners, usage);
        _indexType = mesh.VertexCount <= MaxShortVertices ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt;
        if (_indexType == DrawElementsType.UnsignedShort)
            UploadShort(gl, corners, usage);
        else
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (ReadOnlySpan<int>)corners, usage);
        ArrayPool<int>.Shared.Return(rented);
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
    /// Draws only the triangles that may be visible from a point in the mesh's own space, and returns their number. Without
    /// a point, both sides of the triangles are visible.
    /// </summary>
    [SkipLocalsInit]
    public int DrawSeen(GL gl, int part, Vector3? eye, in Matrix4x4 world, Occlusion? occlusion)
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

    private void SortPart(Mesh mesh, int part, Span<int> sorted, bool isDivided)
    {
        var triangles = mesh.TrianglesOf(part);
        if (mesh.KeepsData || triangles.Length < MinForClusters)
            triangles.CopyTo(sorted);
        else
            _parts[part] = _parts[part] with { Clusters = new Clusters(mesh.Vertices, mesh.Bounds, triangles, sorted, isDivided) };
    }

    /// <summary>
    /// Uploads the vertices in the order in which the triangles use them, and renumbers the triangles' corners. A software
    /// driver reads vertices from memory, where jumping back and forth takes as long as a tenth of the frame.
    /// </summary>
    private static void UploadInOrderOfUse(GL gl, ReadOnlySpan<Vertex> vertices, Span<int> corners, BufferUsageARB usage)
    {
        const int Unused = -1;
        var numbers = ArrayPool<int>.Shared.Rent(vertices.Length);
        var ordered = ArrayPool<Vertex>.Shared.Rent(vertices.Length);
        numbers.AsSpan(0, vertices.Length).Fill(Unused);
        var count = 0;
        foreach (ref var corner in corners)
        {
            ref var number = ref numbers[corner];
            if (number == Unused)
            {
                number = count++;
                ordered[number] = vertices[corner];
            }
            corner = number;
        }
        gl.BufferData(BufferTargetARB.ArrayBuffer, (ReadOnlySpan<Vertex>)ordered.AsSpan(0, count), usage);
        ArrayPool<int>.Shared.Return(numbers);
        ArrayPool<Vertex>.Shared.Return(ordered);
    }

    private static void UploadShort(GL gl, ReadOnlySpan<int> indices, BufferUsageARB usage)
    {
        var rented = ArrayPool<ushort>.Shared.Rent(indices.Length);
        for (var i = 0; i < indices.Length; i++)
            rented[i] = (ushort)indices[i];
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, (ReadOnlySpan<ushort>)rented.AsSpan(0, indices.Length), usage);
        ArrayPool<ushort>.Shared.Return(rented);
    }

    /// <summary>A range of the index buffer.</summary>
    private readonly record struct Part(int First, int Count, Clusters? Clusters);
}
