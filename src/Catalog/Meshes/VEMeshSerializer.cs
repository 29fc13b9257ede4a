using System.Runtime.InteropServices;

namespace Quorvanel.Catalog;

/// <summary>Reads and writes the compact file of a baked mesh, such as a flat item or a piece of armour.</summary>
/// <remarks>
/// Little-endian: vertex count and triangle count (16 bits each), a byte of flags, then positions, normals, tangents,
/// texture coordinates and 16-bit indices. Positions and texture coordinates begin with the minimum and maximum of each
/// axis and have 16 bits a component within these; normals and tangents have one byte a component.
/// </remarks>
public static class VEMeshSerializer
{
    /// <summary>The maximum number of vertices, and of triangles, in a file.</summary>
    public const int MaxCount = 64000;

    private const int HeaderLength = 5;
    private const float Steps = ushort.MaxValue;

    // Ranges are widened around the first value, so that a flat mesh has no empty one.
    private const float PositionMargin = 0.0005f;
    private const float UvMargin = 0.001f;

    [Flags]
    private enum Blocks : byte { Positions = 1, Normals = 2, Tangents = 4, Uvs = 8, All = 15 }

    /// <exception cref="InvalidDataException">The file is cut short, or its values are not valid in a mesh.</exception>
    public static MeshData ReadMesh(byte[]? bytes)
    {
        if (bytes is not { Length: >= HeaderLength })
            throw new InvalidDataException("Invalid mesh file!");
        try
        {
            using var reader = new BinaryReader(new MemoryStream(bytes));
            return Read(reader);
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("The mesh data is cut short!");
        }
    }

    /// <exception cref="InvalidDataException">The mesh is larger than the file format allows.</exception>
    public static byte[] WriteMesh(MeshData? mesh, bool saveTangents = false)
    {
        if (mesh == null)
            throw new ArgumentNullException(nameof(mesh), "No mesh given!");
        CheckCounts(mesh.Positions.Length, mesh.Triangles.Length / 3);
        var tangents = saveTangents ? mesh.Tangents : [];
        var blocks = Blocks.Positions
            | (mesh.Normals.Length > 0 ? Blocks.Normals : 0)
            | (tangents.Length > 0 ? Blocks.Tangents : 0)
            | (mesh.Uvs.Length > 0 ? Blocks.Uvs : 0);

        using var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write((ushort)mesh.Positions.Length);
        writer.Write((ushort)(mesh.Triangles.Length / 3));
        writer.Write((byte)blocks);
        Write16Bit(writer, ComponentsOf(mesh.Positions), axes: 3, PositionMargin);
        WriteBytes(writer, ComponentsOf(mesh.Normals));
        WriteBytes(writer, ComponentsOf(tangents));
        Write16Bit(writer, ComponentsOf(mesh.Uvs), axes: 2, UvMargin);
        foreach (var index in mesh.Triangles)
            writer.Write((ushort)index);
        return file.ToArray();
    }

    private static MeshData Read(BinaryReader reader)
    {
        int vertices = reader.ReadUInt16();
        int triangles = reader.ReadUInt16();
        var blocks = (Blocks)reader.ReadByte();
        CheckCounts(vertices, triangles);
        if (blocks > Blocks.All || !blocks.HasFlag(Blocks.Positions))
            throw new InvalidDataException("Invalid vertex format in the mesh data!");

        var mesh = new MeshData(new Vector3[vertices], new int[triangles * 3])
        {
            Normals = new Vector3[blocks.HasFlag(Blocks.Normals) ? vertices : 0],
            Tangents = new Vector4[blocks.HasFlag(Blocks.Tangents) ? vertices : 0],
            Uvs = new Vector2[blocks.HasFlag(Blocks.Uvs) ? vertices : 0],
        };
        Read16Bit(reader, ComponentsOf(mesh.Positions), axes: 3);
        ReadBytes(reader, ComponentsOf(mesh.Normals));
        ReadBytes(reader, ComponentsOf(mesh.Tangents));
        Read16Bit(reader, ComponentsOf(mesh.Uvs), axes: 2);
        foreach (ref var index in mesh.Triangles.AsSpan())
        {
            index = reader.ReadUInt16();
            if (index >= vertices)
                throw new InvalidDataException("Invalid vertex index in the mesh data!");
        }
        return mesh;
    }

    private static void CheckCounts(int vertices, int triangles)
    {
        if (vertices > MaxCount)
            throw new InvalidDataException("Invalid vertex count in the mesh data!");
        if (triangles > MaxCount)
            throw new InvalidDataException("Invalid triangle count in the mesh data!");
    }

    private static Span<float> ComponentsOf<T>(T[] vectors) where T : unmanaged => MemoryMarshal.Cast<T, float>(vectors.AsSpan());

    private static void Read16Bit(BinaryReader reader, Span<float> components, int axes)
    {
        if (components.IsEmpty)
            return;
        Span<float> min = stackalloc float[axes];
        Span<float> range = stackalloc float[axes];
        for (var axis = 0; axis < axes; axis++)
        {
            min[axis] = reader.ReadSingle();
            range[axis] = reader.ReadSingle() - min[axis];
            if (!float.IsFinite(range[axis]))
                throw new InvalidDataException("Invalid bounds in the mesh data!");
        }
        for (var i = 0; i < components.Length; i++)
            components[i] = min[i % axes] + range[i % axes] * (reader.ReadUInt16() / Steps);
    }

    private static void Write16Bit(BinaryWriter writer, ReadOnlySpan<float> components, int axes, float margin)
    {
        if (components.IsEmpty)
            return;
        Span<float> min = stackalloc float[axes];
        Span<float> max = stackalloc float[axes];
        for (var axis = 0; axis < axes; axis++)
        {
            min[axis] = components[axis] - margin;
            max[axis] = components[axis] + margin;
            for (var i = axis; i < components.Length; i += axes)
            {
                min[axis] = Math.Min(min[axis], components[i]);
                max[axis] = Math.Max(max[axis], components[i]);
            }
            writer.Write(min[axis]);
            writer.Write(max[axis]);
        }
        for (var i = 0; i < components.Length; i++)
        {
            var share = (components[i] - min[i % axes]) / (max[i % axes] - min[i % axes]);
            writer.Write((ushort)Math.Clamp(share * Steps, 0, Steps));
        }
    }

    private static void ReadBytes(BinaryReader reader, Span<float> components)
    {
        foreach (ref var component in components)
            component = (reader.ReadByte() - 128) / 127f;
    }

    private static void WriteBytes(BinaryWriter writer, ReadOnlySpan<float> components)
    {
        foreach (var component in components)
            writer.Write((byte)Math.Clamp(component * 127 + 128, 0, 255));
    }
}
