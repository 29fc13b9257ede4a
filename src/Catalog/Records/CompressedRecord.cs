using System.Buffers;
using System.Buffers.Binary;
using K4os.Compression.LZ4;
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

    /// <summary>The capacity up to which a buffer is kept for the next record. Messages are smaller, maps are larger.</summary>
    private const int MaxKeptBuffer = 1 << 16;

    private const int ExtensionHeaderSize = 6;
    private const int HeaderSize = ExtensionHeaderSize + 5;

    [ThreadStatic] private static ArrayBufferWriter<byte>? _buffer;

    /// <exception cref="InvalidOperationException">The plain form is longer than the limit.</exception>
    public static byte[] Encode<T>(T record, MessagePackSerializerOptions? options = null, int maxLength = int.MaxValue)
    {
        var buffer = _buffer ?? new ArrayBufferWriter<byte>();
        // Records may contain others that are encoded meanwhile.
        _buffer = null;
        buffer.ResetWrittenCount();
        MessagePackSerializer.Serialize(buffer, record, options);
        if (buffer.WrittenCount > maxLength)
            throw new InvalidOperationException($"A {typeof(T).Name} of {buffer.WrittenCount} bytes could not be read again.");
        var bytes = buffer.WrittenCount < MinLength ? buffer.WrittenSpan.ToArray() : Compress(buffer.WrittenSpan);
        if (buffer.Capacity <= MaxKeptBuffer)
            _buffer = buffer;
        return bytes;
    }

    /// <summary>Returns the compressed form of a record that is serialized already.</summary>
    public static byte[] Compress(ReadOnlySpan<byte> plain)
    {
        var size = HeaderSize + LZ4Codec.MaximumOutputSize(plain.Length);
        // Arrays as large as a map would stay in the pool.
        if (size > MaxKeptBuffer)
            return Compress(plain, GC.AllocateUninitializedArray<byte>(size));
        var buffer = ArrayPool<byte>.Shared.Rent(size);
        var bytes = Compress(plain, buffer);
        ArrayPool<byte>.Shared.Return(buffer);
        return bytes;
    }

    private static byte[] Compress(ReadOnlySpan<byte> plain, Span<byte> buffer)
    {
        var length = HeaderSize + LZ4Codec.Encode(plain, buffer[HeaderSize..]);
        buffer[0] = MessagePackCode.Ext32;
        BinaryPrimitives.WriteInt32BigEndian(buffer[1..], length - ExtensionHeaderSize);
        buffer[5] = (byte)ExtensionType;
        buffer[6] = MessagePackCode.Int32;
        BinaryPrimitives.WriteInt32BigEndian(buffer[7..], plain.Length);
        return buffer[..length].ToArray();
    }
}
