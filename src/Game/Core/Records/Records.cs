using System.Buffers.Binary;
using MessagePack;

namespace VoxelEngine;

/// <summary>
/// Everything the game saves or sends is a record: a type marked with <see cref="MessagePackObjectAttribute"/>, written as an
/// array of its members in the order of their keys. Members may be added at the end: a reader skips those it does not
/// know, and gives zero, false or null to those it does not find. A record therefore has no initial values of its own.
/// </summary>
/// <remarks>
/// A record travels plain or packed. Packed, it is a MessagePack extension: 0xC9, the length of what follows its type (4 bytes),
/// the type 99, 0xD2, the plain length (4 bytes), and the plain form as one LZ4 block.
/// </remarks>
public static class Records
{
    /// <summary>The longest plain form that is read. A full map takes 80 MB.</summary>
    public const int MaxLength = 128 << 20;

    /// <summary>What is shorter is never packed.</summary>
    private const int MinPackedLength = 64;

    private const sbyte PackedType = 99;
    private const int PackedLengthSize = 5;
    private const int HeaderSize = 6 + PackedLengthSize;

    /// <summary>The plain form.</summary>
    public static byte[] Encode<T>(T record) => Write(record).Written.ToArray();

    /// <summary>The form of nearly all files and messages: packed with LZ4 unless it is very short.</summary>
    public static byte[] EncodeLZ4<T>(T record)
    {
        var plain = Write(record).Written;
        return plain.Length < MinPackedLength ? plain.ToArray() : Pack(plain);
    }

    /// <summary>A smaller and slower form, for maps that are made once and read often.</summary>
    public static byte[] EncodeLZMA<T>(T record) => VECoder.LZMACoder(Encode(record));

    /// <summary>Reads a record in its plain form or packed with LZ4.</summary>
    /// <exception cref="InvalidDataException">The data is damaged, or holds a value that the record may not have.</exception>
    public static T Decode<T>(ReadOnlyMemory<byte> bytes)
    {
        try
        {
            var plain = Unpack(bytes);
            RecordCheck.Check(plain.Span);
            return MessagePackSerializer.Deserialize<T>(plain, RecordFormat.Options);
        }
        catch (Exception failure) when (failure is not InvalidDataException)
        {
            throw new InvalidDataException(failure.GetBaseException().Message, failure);
        }
    }

    /// <inheritdoc cref="Decode"/>
    public static T DecodeLZMA<T>(byte[] bytes) => Decode<T>(VECoder.LZMADeCoder(bytes));

    /// <summary>Reads what came from elsewhere. What is wrong with it is logged under the name of its source.</summary>
    public static bool TryDecode<T>(ReadOnlyMemory<byte> bytes, string source, out T record)
    {
        try
        {
            record = Decode<T>(bytes);
            return true;
        }
        catch (InvalidDataException failure)
        {
            Log.Warning($"{source} was refused: {failure.Message}");
            record = default!;
            return false;
        }
    }

    private static RecordBuffer Write<T>(T record)
    {
        var buffer = new RecordBuffer();
        MessagePackSerializer.Serialize(buffer, record, RecordFormat.Options);
        return buffer;
    }

    private static byte[] Pack(ReadOnlySpan<byte> plain)
    {
        var packed = GC.AllocateUninitializedArray<byte>(HeaderSize + LZ4.MaxPackedLength(plain.Length));
        var length = LZ4.Pack(plain, packed.AsSpan(HeaderSize));
        packed[0] = MessagePackCode.Ext32;
        BinaryPrimitives.WriteInt32BigEndian(packed.AsSpan(1), PackedLengthSize + length);
        packed[5] = (byte)PackedType;
        packed[6] = MessagePackCode.Int32;
        BinaryPrimitives.WriteInt32BigEndian(packed.AsSpan(7), plain.Length);
        return packed.AsSpan(0, HeaderSize + length).ToArray();
    }

    private static ReadOnlyMemory<byte> Unpack(ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessagePackReader(bytes);
        if (reader.NextMessagePackType != MessagePackType.Extension || reader.ReadExtensionFormatHeader().TypeCode != PackedType)
            return bytes;
        var length = reader.ReadInt32();
        var packed = bytes.Span[(int)reader.Consumed..];
        // LZ4 makes nothing more than 255 times smaller: what claims more is damaged.
        if (length < 0 || length > MaxLength || length / 255 > packed.Length)
            throw new InvalidDataException($"{packed.Length} packed bytes cannot hold {length}.");
        var plain = GC.AllocateUninitializedArray<byte>(length);
        return LZ4.Unpack(packed, plain) ? plain : throw new InvalidDataException("The packed data is damaged.");
    }
}
