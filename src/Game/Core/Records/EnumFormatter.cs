/*
 * Stores an enum as an integer by reinterpreting its memory as a byte or an int, and checks the
 * number against the declared values on reading. Combined flags without a declared value of their
 * own are therefore written but refused on reading.
 */
using System.Runtime.CompilerServices;
using MessagePack;
using MessagePack.Formatters;

namespace VoxelEngine;

/// <summary>Serializes an enum as its number, and accepts only numbers that have a name.</summary>
[ExcludeFormatterFromSourceGeneratedResolver]
internal sealed class EnumFormatter<T> : IMessagePackFormatter<T>
{
    private static readonly bool _isByte = Unsafe.SizeOf<T>() == sizeof(byte);
    private static readonly HashSet<T> _known = [.. Enum.GetValues(typeof(T)).Cast<T>()];

    public void Serialize(ref MessagePackWriter writer, T value, MessagePackSerializerOptions options) =>
        writer.Write(_isByte ? Unsafe.As<T, byte>(ref value) : Unsafe.As<T, int>(ref value));

    public T Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        var number = reader.ReadInt32();
        // Without this check 300 would be cut to its low byte, 44, and could pass as a known
        // value.
        if (_isByte && number != (byte)number)
            throw new InvalidDataException($"{typeof(T).Name} has no value {number}.");
        var value = Unsafe.As<int, T>(ref number);
        return _known.Contains(value) ? value : throw new InvalidDataException($"{typeof(T).Name} has no value {number}.");
    }
}
