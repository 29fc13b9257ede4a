using System.Buffers;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Quorvanel.Engine.Native;

/// <summary>The corners and triangles of a mesh on the graphics card, where each part is a piece of one list.</summary>
internal sealed unsafe class GlMesh : GlResource
{
    // Up to here two bytes a corner's number are enough.
    private const int MostShortVertices = 65536;

    private readonly uint _vertices;
    private readonly uint _indices;
    private (int First, int Count)[] _parts = [];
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

    /// <summary>Takes over the data. The mesh's vertex array must be bound.</summary>
    public void Upload(GL gl, Mesh mesh)
    {
        // A mesh that keeps its data will change again. New storage each time spares waiting for the last picture.
        var usage = mesh.KeepsData ? BufferUsageARB.StreamDraw : BufferUsageARB.StaticDraw;
        _version = mesh.Version;
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _vertices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, mesh.Vertices, usage);

        if (_parts.Length != mesh.SubMeshCount)
            _parts = new (int, int)[mesh.SubMeshCount];
        var total = 0;
        for (var part = 0; part < _parts.Length; part++)
        {
            _parts[part] = (total, mesh.TrianglesOf(part).Length);
            total += _parts[part].Count;
        }

        var isShort = mesh.VertexCount <= MostShortVertices;
        _indexType = isShort ? DrawElementsType.UnsignedShort : DrawElementsType.UnsignedInt;
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(total * IndexSize), null, usage);
        for (var part = 0; part < _parts.Length; part++)
        {
            var offset = _parts[part].First * IndexSize;
            if (isShort)
                UploadShort(gl, offset, mesh.TrianglesOf(part));
            else
                gl.BufferSubData(BufferTargetARB.ElementArrayBuffer, offset, mesh.TrianglesOf(part));
        }
        mesh.DropData();
    }

    public void Draw(GL gl, int part)
    {
        var (first, count) = _parts[part];
        if (count > 0)
            gl.DrawElements(PrimitiveType.Triangles, (uint)count, _indexType, (void*)(first * IndexSize));
    }

    protected override void Free(GL gl)
    {
        gl.DeleteVertexArray(VertexArray);
        gl.DeleteBuffer(_vertices);
        gl.DeleteBuffer(_indices);
    }

    private int IndexSize => _indexType == DrawElementsType.UnsignedShort ? sizeof(ushort) : sizeof(uint);

    private static void UploadShort(GL gl, int offset, ReadOnlySpan<int> indices)
    {
        var rented = ArrayPool<ushort>.Shared.Rent(indices.Length);
        for (var i = 0; i < indices.Length; i++)
            rented[i] = (ushort)indices[i];
        gl.BufferSubData(BufferTargetARB.ElementArrayBuffer, offset, new ReadOnlySpan<ushort>(rented, 0, indices.Length));
        ArrayPool<ushort>.Shared.Return(rented);
    }
}
