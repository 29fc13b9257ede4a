using System.Buffers.Binary;
using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>
/// The compressed form of a record, in nearly all files and messages. It is a MessagePack extension: 0xC9, the length of what
/// follows its type (4 bytes), the type 99, 0xD2, the plain length (4 bytes), and the plain form as one LZ4 block.
/// </summary>
public static class CompressedRecord
{
    public const sbyte ExtensionType = 99;

    /// <summary>The length in bytes from which records are compressed. Shorter ones stay plain.</summary>
    private const int MinLength = 64;

    private const int ExtensionHeaderSize = 6;
    private const int HeaderSize = ExtensionHeaderSize + 5;

    /// <exception cref="InvalidOperationException">The plain form is longer than the limit.</exception>
    public static byte[] Encode<T>(T record, MessagePackSerializerOptions? options = null, int maxLength = int.MaxValue)
    {
        using var writer = new LZ4Writer();
        MessagePackSerializer.Serialize(writer, record, options);
        if (writer.Length < MinLength)
            return writer.Content.ToArray();
        if (writer.Length > maxLength)
            throw new InvalidOperationException($"A {typeof(T).Name} of {writer.Length} bytes could not be read again.");

        var bytes = writer.Finish(HeaderSize);
        bytes[0] = MessagePackCode.Ext32;
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(1), bytes.Length - ExtensionHeaderSize);
        bytes[5] = (byte)ExtensionType;
        bytes[6] = MessagePackCode.Int32;
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(7), writer.Length);
        return bytes;
    }
}
