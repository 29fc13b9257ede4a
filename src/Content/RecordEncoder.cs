using System.Buffers.Binary;
using MessagePack;
using SharpCompress.Compressors.LZMA;

namespace Quorvanel.Content;

/// <summary>Encodes records in the compressed form that the game reads.</summary>
internal static class RecordEncoder
{
    private const int HeaderLength = 6;
    private const byte Extension32 = 0xC9;
    private const byte CompressedType = 99;

    private static readonly MessagePackSerializerOptions _compressed
        = MessagePackSerializerOptions.Standard.WithCompression(MessagePackCompression.Lz4Block);

    /// <summary>
    /// The record in one LZ4 block, always behind the long form of the header; a record of a few bytes stays as it is.
    /// </summary>
    public static byte[] Encode<T>(T record)
    {
        var bytes = MessagePackSerializer.Serialize(record, _compressed);
        var reader = new MessagePackReader(bytes);
        if (reader.NextMessagePackType != MessagePackType.Extension)
            return bytes;

        var length = (int)reader.ReadExtensionFormatHeader().Length;
        var result = new byte[HeaderLength + length];
        result[0] = Extension32;
        BinaryPrimitives.WriteInt32BigEndian(result.AsSpan(1), length);
        result[HeaderLength - 1] = CompressedType;
        bytes.AsSpan(bytes.Length - length).CopyTo(result.AsSpan(HeaderLength));
        return result;
    }

    /// <summary>
    /// Packs an encoded record with LZMA, for what is read more often than written: the coder's 5 bytes of settings, the
    /// length as 8 bytes, then the stream.
    /// </summary>
    public static byte[] Pack(byte[] bytes)
    {
        using var output = new MemoryStream();
        output.Write(new byte[13]);
        byte[] settings;
        using (var coder = LzmaStream.Create(LzmaEncoderProperties.Default, isLzma2: false, output))
        {
            settings = coder.Properties;
            coder.Write(bytes);
        }
        var packed = output.ToArray();
        settings.CopyTo(packed, 0);
        BinaryPrimitives.WriteInt64LittleEndian(packed.AsSpan(5), bytes.Length);
        return packed;
    }
}
