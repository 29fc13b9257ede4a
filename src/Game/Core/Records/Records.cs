using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using K4os.Compression.LZ4;
using MessagePack;

namespace VoxelEngine;

/// <summary>
/// Everything the game saves or sends is a record: a type marked with <see cref="MessagePackObjectAttribute"/>, written as an
/// array of its members in the order of their keys. Members may be added at the end: a reader skips those it does not
/// know, and gives zero, false or null to those it does not find. A record therefore has no initial values of its own.
/// </summary>
/// <remarks>
/// Lists, texts and records within a received record can always be null: declare them as nullable, or implement
/// <see cref="ICheckedRecord"/>, which is also the place for limits that values must keep to.
/// <para>
/// A record is saved and sent uncompressed or as a <see cref="CompressedRecord"/>.
/// </para>
/// </remarks>
public static class Records
{
    /// <summary>The maximum length of a decompressed record. A full map takes 80 MB.</summary>
    public const int MaxLength = 128 << 20;

    // The memory that a record may take grows with its length as it was sent.
    private const long MemoryForAny = 32 << 20;
    private const long MemoryPerByte = 256;
    private const long MaxMemory = 512 << 20;

    private const int MaxReasonLength = 200;

    // The shared pool would keep an array of a whole map for each thread that has read one.
    private static readonly ArrayPool<byte> _buffers = ArrayPool<byte>.Create(maxArrayLength: 1 << 16, maxArraysPerBucket: 8);

    /// <summary>Serializes a record without compression.</summary>
    public static byte[] Encode<T>(T record) => MessagePackSerializer.Serialize(record, RecordFormat.Options);

    /// <summary>
    /// Serializes a record as nearly all files and messages have it: compressed with LZ4 unless it is very short.
    /// </summary>
    public static byte[] EncodeLZ4<T>(T record) => CompressedRecord.Encode(record, RecordFormat.Options, MaxLength);

    /// <summary>
    /// Serializes a record and compresses it with LZMA, which is smaller and slower, for maps that
    /// are made once and read often.
    /// </summary>
    public static byte[] EncodeLZMA<T>(T record) => VECoder.LZMACoder(Encode(record));

    /// <summary>Reads a record that is compressed with LZ4 or not at all.</summary>
    /// <exception cref="InvalidDataException">The data is damaged, or holds a value that the record may not have.</exception>
    public static T Decode<T>(ReadOnlyMemory<byte> bytes) where T : notnull => Read<T>(bytes, bytes.Length);

    /// <summary>Reads a record that is compressed with LZMA.</summary>
    /// <inheritdoc cref="Decode" path="/exception"/>
    public static T DecodeLZMA<T>(byte[] bytes) where T : notnull => Read<T>(VECoder.LZMADeCoder(bytes), bytes.Length);

    /// <summary>
    /// Reads a record from another player. If it is refused, the reason and the name of the source are logged.
    /// </summary>
    public static bool TryDecode<T>(ReadOnlyMemory<byte> bytes, string source, [NotNullWhen(true)] out T? record)
        where T : notnull
    {
        try
        {
            record = Decode<T>(bytes);
            return true;
        }
        catch (InvalidDataException failure)
        {
            Log.Warning($"{source} was refused: {failure.Message}");
            record = default;
            return false;
        }
    }

    /// <summary>Returns whether these bytes are one whole value without compression, which can become part of a record.</summary>
    /// <param name="bytes">The bytes from another player.</param>
    /// <param name="maxMemory">The limit for the memory of its content.</param>
    public static bool IsPlain(byte[] bytes, long maxMemory)
    {
        try
        {
            RecordCheck.Check(bytes, maxMemory, isMap: false);
            return true;
        }
        catch (InvalidDataException)
        {
            return false;
        }
    }

    /// <summary>Returns the length of a record once it is decompressed, or the given length if it can't be.</summary>
    public static int PlainLength(ReadOnlyMemory<byte> bytes)
    {
        try
        {
            return IsPacked(bytes, out var length, out _) ? Math.Max(length, bytes.Length) : bytes.Length;
        }
        catch (Exception failure) when (failure is InvalidDataException or EndOfStreamException or OverflowException
            or MessagePackSerializationException)
        {
            return bytes.Length;
        }
    }

    private static T Read<T>(ReadOnlyMemory<byte> bytes, int sentLength) where T : notnull
    {
        byte[]? unpacked = null;
        try
        {
            if (IsPacked(bytes, out var length, out var packed))
            {
                unpacked = _buffers.Rent(length);
                if (LZ4Codec.Decode(packed.Span, unpacked.AsSpan(0, length)) != length)
                    throw new InvalidDataException("The packed data is damaged.");
                bytes = unpacked.AsMemory(0, length);
            }
            var maxMemory = Math.Min(MemoryForAny + MemoryPerByte * sentLength, MaxMemory);
            RecordCheck.Check(bytes.Span, maxMemory, isMap: typeof(T) == typeof(Map));
            return MessagePackSerializer.Deserialize<T?>(bytes, RecordFormat.Options)
                ?? throw new InvalidDataException("There is nothing in it.");
        }
        catch (Exception failure) when (failure is not InvalidDataException)
        {
            // The message may quote the data, and has to stay one line of the log.
            var reason = failure.GetBaseException().Message;
            throw new InvalidDataException(reason[..Math.Min(reason.Length, MaxReasonLength)].ReplaceLineEndings(" "), failure);
        }
        finally
        {
            if (unpacked != null)
                _buffers.Return(unpacked);
        }
    }

    private static bool IsPacked(ReadOnlyMemory<byte> bytes, out int length, out ReadOnlyMemory<byte> packed)
    {
        (length, packed) = (0, default);
        var reader = new MessagePackReader(bytes);
        if (reader.NextMessagePackType != MessagePackType.Extension || reader.ReadExtensionFormatHeader().TypeCode != CompressedRecord.ExtensionType)
            return false;
        length = reader.ReadInt32();
        packed = bytes[(int)reader.Consumed..];
        // LZ4 compresses by a factor of 255 at most, so a higher claim means damaged data.
        if (length < 0 || length > MaxLength || length / 255 > packed.Length)
            throw new InvalidDataException($"{packed.Length} packed bytes cannot hold {length}.");
        return true;
    }
}
