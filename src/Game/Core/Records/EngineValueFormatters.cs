using MessagePack;
using MessagePack.Formatters;

namespace VoxelEngine;

/// <summary>Red, green, blue and opacity.</summary>
internal sealed class ColorFormatter : IMessagePackFormatter<Color>
{
    public void Serialize(ref MessagePackWriter writer, Color value, MessagePackSerializerOptions options) =>
        MessagePackSerializer.Serialize(ref writer, value.Vector, options);

    public Color Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var value = MessagePackSerializer.Deserialize<Vector4>(ref reader, options);
        return new Color(value.X, value.Y, value.Z, value.W);
    }
}

/// <summary>Red, green, blue and opacity, as bytes.</summary>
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

    public Color32 Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        !reader.TryReadNil() && reader.ReadArrayHeader() == 4
            ? new Color32(reader.ReadByte(), reader.ReadByte(), reader.ReadByte(), reader.ReadByte())
            : throw new InvalidDataException("A colour of four bytes was expected.");
}

/// <summary>Lower left corner, width and height.</summary>
internal sealed class RectFormatter : IMessagePackFormatter<Rect>
{
    public void Serialize(ref MessagePackWriter writer, Rect value, MessagePackSerializerOptions options) =>
        MessagePackSerializer.Serialize(ref writer, new Vector4(value.X, value.Y, value.Width, value.Height), options);

    public Rect Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var value = MessagePackSerializer.Deserialize<Vector4>(ref reader, options);
        return new Rect(value.X, value.Y, value.Z, value.W);
    }
}

/// <summary>Centre and size.</summary>
internal sealed class BoundsFormatter : IMessagePackFormatter<Bounds>
{
    public void Serialize(ref MessagePackWriter writer, Bounds value, MessagePackSerializerOptions options) =>
        MessagePackSerializer.Serialize(ref writer, new[] { value.Center, value.Size }, options);

    public Bounds Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
        MessagePackSerializer.Deserialize<Vector3[]>(ref reader, options) is [var center, var size]
            ? new Bounds(center - size / 2, center + size / 2)
            : throw new InvalidDataException("The centre and the size of a box were expected.");
}
