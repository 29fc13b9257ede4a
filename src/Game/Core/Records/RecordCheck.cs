using System.Buffers.Binary;
using MessagePack;

namespace VoxelEngine;

/// <summary>
/// Validates a record's bytes before anything is created from them: every length fits the remaining bytes, every number is
/// finite, and nesting and memory stay within limits.
/// </summary>
internal static class RecordCheck
{
    private const int MaxDepth = 64;

    // The approximate memory of a value once it is read. A list or a text becomes an object, even
    // if it was written as one byte.
    private const int NumberMemory = 4;
    private const int ObjectMemory = 48;

    /// <summary>The nesting depth of cells: map, list of chunks, chunk, list of cells.</summary>
    private const int CellsDepth = 4;

    /// <summary>The first bytes of a list of 4096 values.</summary>
    private static ReadOnlySpan<byte> CellsHeader => [MessagePackCode.Array16, 0x10, 0x00];

    /// <param name="bytes">The record without compression.</param>
    /// <param name="maxMemory">The limit for the memory of the record's values.</param>
    /// <param name="isMap">
    /// Whether the record is a map. The memory of its cells is not counted: it is the same however they are encoded.
    /// </param>
    public static void Check(ReadOnlySpan<byte> bytes, long maxMemory, bool isMap)
    {
        // The number of values still to come in each open list.
        Span<long> missing = stackalloc long[MaxDepth];
        var depth = 0;
        var memory = 0L;
        var isInCells = false;
        missing[0] = 1;
        while (depth >= 0)
        {
            if (missing[depth]-- == 0)
            {
                if (--depth < CellsDepth)
                    isInCells = false;
                continue;
            }

            var value = bytes;
            var content = SkipValue(ref bytes);
            memory += isInCells ? 0 : MemoryOf(value[0]);
            if (memory > maxMemory)
                throw new InvalidDataException($"It would take more than {VEString.GetBytesReadable(maxMemory)} of memory.");
            if (content == 0)
                continue;
            if (content > bytes.Length)
                throw new InvalidDataException("A list is longer than what is left.");
            if (++depth == MaxDepth)
                throw new InvalidDataException("Too many lists stand inside each other.");

            missing[depth] = content;
            if (isMap && depth == CellsDepth && value.StartsWith(CellsHeader))
            {
                isInCells = true;
                missing[depth] -= CellCoder.Skip(ref bytes);
            }
        }
        if (!bytes.IsEmpty)
            throw new InvalidDataException("Something follows the record.");
    }

    private static int MemoryOf(byte code) => MessagePackCode.ToMessagePackType(code) switch
    {
        MessagePackType.Integer or MessagePackType.Float or MessagePackType.Boolean or MessagePackType.Nil => NumberMemory,
        _ => ObjectMemory,
    };

    /// <summary>Skips a value and returns the number of values inside it.</summary>
    private static long SkipValue(ref ReadOnlySpan<byte> bytes)
    {
        var code = Take(ref bytes, 1)[0];
        switch (code)
        {
            case <= MessagePackCode.MaxFixInt or >= MessagePackCode.MinNegativeFixInt:
            case MessagePackCode.Nil or MessagePackCode.True or MessagePackCode.False:
                return 0;
            case <= MessagePackCode.MaxFixMap:
                return (code - MessagePackCode.MinFixMap) * 2;
            case <= MessagePackCode.MaxFixArray:
                return code - MessagePackCode.MinFixArray;
            case <= MessagePackCode.MaxFixStr:
                Take(ref bytes, code - MessagePackCode.MinFixStr);
                return 0;

            case MessagePackCode.Float32:
                return float.IsFinite(BinaryPrimitives.ReadSingleBigEndian(Take(ref bytes, 4))) ? 0 : throw NotFinite();
            case MessagePackCode.Float64:
                // The value may be read into a float, so it must fit one.
                return float.IsFinite((float)BinaryPrimitives.ReadDoubleBigEndian(Take(ref bytes, 8))) ? 0 : throw NotFinite();

            // Four codes for 1, 2, 4 and 8 bytes without a sign, then four with one.
            case >= MessagePackCode.UInt8 and <= MessagePackCode.Int64:
                Take(ref bytes, 1 << (code - MessagePackCode.UInt8) % 4);
                return 0;

            case MessagePackCode.Str8 or MessagePackCode.Bin8:
                Take(ref bytes, TakeLength(ref bytes, 1));
                return 0;
            case MessagePackCode.Str16 or MessagePackCode.Bin16:
                Take(ref bytes, TakeLength(ref bytes, 2));
                return 0;
            case MessagePackCode.Str32 or MessagePackCode.Bin32:
                Take(ref bytes, TakeLength(ref bytes, 4));
                return 0;

            case MessagePackCode.Array16:
                return TakeLength(ref bytes, 2);
            case MessagePackCode.Array32:
                return TakeLength(ref bytes, 4);
            case MessagePackCode.Map16:
                return TakeLength(ref bytes, 2) * 2;
            case MessagePackCode.Map32:
                return TakeLength(ref bytes, 4) * 2;

            // An extension has a byte for its type, then its content.
            case >= MessagePackCode.FixExt1 and <= MessagePackCode.FixExt16:
                Take(ref bytes, 1 + (1 << (code - MessagePackCode.FixExt1)));
                return 0;
            case MessagePackCode.Ext8:
                Take(ref bytes, 1 + TakeLength(ref bytes, 1));
                return 0;
            case MessagePackCode.Ext16:
                Take(ref bytes, 1 + TakeLength(ref bytes, 2));
                return 0;
            case MessagePackCode.Ext32:
                Take(ref bytes, 1 + TakeLength(ref bytes, 4));
                return 0;

            default:
                throw new InvalidDataException($"No value begins with 0x{code:X2}.");
        }
    }

    private static long TakeLength(ref ReadOnlySpan<byte> bytes, int size)
    {
        var length = 0L;
        foreach (var digit in Take(ref bytes, size))
            length = length << 8 | digit;
        return length;
    }

    private static ReadOnlySpan<byte> Take(ref ReadOnlySpan<byte> bytes, long count)
    {
        if (count > bytes.Length)
            throw new InvalidDataException("The record is cut off.");
        var taken = bytes[..(int)count];
        bytes = bytes[(int)count..];
        return taken;
    }

    private static InvalidDataException NotFinite() => new("A number is not finite.");
}
