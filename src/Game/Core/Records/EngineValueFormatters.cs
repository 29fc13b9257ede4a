/*
 * Converts small engine values to and from MessagePack arrays: float-only structs through a view
 * of their memory, colours as four bytes, and boxes as two vectors handed back to the serializer.
 * Reading a float struct or a box starts with the member count, so a shorter array leaves the
 * remaining members at zero and a surplus goes to SkipMembers. The memory layout of a float struct
 * decides its stored order.
 */
using System.Runtime.InteropServices;
using MessagePack;
using MessagePack.Formatters;

namespace VoxelEngine;

/// <summary>Serializes a value that consists only of floats, in their order: a vector, a colour, a rectangle.</summary>
[ExcludeFormatterFromSourceGeneratedResolver]
internal sealed class FloatsFormatter<T> : IMessagePackFormatter<T> where T : unmanaged
{
    public void Serialize(ref MessagePackWriter writer, T value, MessagePackSerializerOptions options)
    {
        var members = MembersOf(ref value);
        writer.WriteArrayHeader(members.Length);
        foreach (var member in members)
            writer.Write(member);
    }

    public T Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        // The span below aliases this local, so filling it fills the result. Two stored numbers
        // read into a three-float vector leave the third at 0.
        T value = default;
        var members = MembersOf(ref value);
        var count = reader.ReadValueHeader();
        for (var i = 0; i < Math.Min(count, members.Length); i++)
            members[i] = reader.ReadSingle();
        // Five stored numbers for three members make this 2; it is zero or negative when nothing
        // is left over.
        reader.SkipMembers(count - members.Length);
        return value;
    }

    /// <summary>
    /// The span's length is the size of T divided by four: 12 bytes give 3 floats.
    /// </summary>
    private static Span<float> MembersOf(ref T value) => MemoryMarshal.Cast<T, float>(new Span<T>(ref value));
}

/// <summary>Serializes red, green, blue and opacity as bytes.</summary>
internal sealed class Color32Formatter : IMessagePackFormatter<Color32>
{
    public void Serialize(ref MessagePackWriter writer, Color32 value, MessagePackSerializerOptions options)
    {
        writer.WriteArrayHeader(4);
        writer.Write(value.R);
        writer.Write(value.G);
        writer.Write(value.B);
        writer.Write(value.A);
    }

    public Color32 Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        Span<byte> channels = stackalloc byte[4];
        reader.ReadByteMembers(channels);
        return new Color32(channels[0], channels[1], channels[2], channels[3]);
    }
}

/// <summary>Serializes a box as its centre and size.</summary>
internal sealed class BoundsFormatter : IMessagePackFormatter<Bounds>
{
    public void Serialize(ref MessagePackWriter writer, Bounds value, MessagePackSerializerOptions options) =>
        MessagePackSerializer.Serialize(ref writer, new[] { value.Center, value.Size }, options);

    public Bounds Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var count = reader.ReadValueHeader();
        var center = count > 0 ? MessagePackSerializer.Deserialize<Vector3>(ref reader, options) : default;
        var size = count > 1 ? MessagePackSerializer.Deserialize<Vector3>(ref reader, options) : default;
        reader.SkipMembers(count - 2);
        // Centre 5 and size 4 on one axis give the corners 3 and 7.
        return new Bounds(center - size / 2, center + size / 2);
    }
}
