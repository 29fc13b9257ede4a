using System.Buffers;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using MessagePack;

namespace VoxelEngine;

/// <summary>
/// Writes and reads the cells of a chunk, up to 16 million a map. A cell is a pair of bytes: 0x92, then each byte as it is
/// when it is below 0x80, else behind a 0xCC.
/// </summary>
internal static class CellCoder
{
    private const byte PairCode = MessagePackCode.MinFixArray + 2;
    private const byte ByteCode = MessagePackCode.UInt8;
    private const int LongestCell = 5;

    public static void Write(ref MessagePackWriter writer, DataBlock[] cells)
    {
        writer.WriteArrayHeader(cells.Length);
        // Each cell is written as a whole word, whose unused end the next one overwrites.
        var output = writer.GetSpan(cells.Length * LongestCell + sizeof(ulong));
        ref var start = ref MemoryMarshal.GetReference(output);
        nuint length = 0;
        foreach (var cell in cells)
        {
            // 1 for a byte that needs its code in front.
            var idIsLong = cell.blockID >> 7;
            var dataIsLong = cell.data >> 7;
            var id = (uint)(cell.blockID << (idIsLong * 8) | ByteCode * idIsLong);
            var data = (uint)(cell.data << (dataIsLong * 8) | ByteCode * dataIsLong);
            var word = PairCode | (ulong)id << 8 | (ulong)data << (16 + idIsLong * 8);
            Unsafe.WriteUnaligned(ref Unsafe.Add(ref start, length), word);
            length += (uint)(3 + idIsLong + dataIsLong);
        }
        writer.Advance((int)length);
    }

    public static void Read(ref MessagePackReader reader, DataBlock[] cells)
    {
        if (reader.TryReadNil() || reader.ReadArrayHeader() != cells.Length)
            throw new InvalidDataException($"A chunk has {cells.Length} cells.");
        var input = reader.Sequence.Slice(reader.Position).FirstSpan;
        if (TryReadPairs(input, cells, out var length))
            reader.ReadRaw(length);
        else
            ReadAnyForm(ref reader, cells);
        if (BlocksAreKnown)
            RemoveUnknown(cells);
    }

    /// <summary>Reads the cells as this program writes them; false when they are written in another way, or near the end.</summary>
    private static bool TryReadPairs(ReadOnlySpan<byte> input, DataBlock[] cells, out int length)
    {
        length = 0;
        if (input.Length < cells.Length * LongestCell + sizeof(ulong))
            return false;
        ref var start = ref MemoryMarshal.GetReference(input);
        nuint place = 0;
        var strange = 0;
        foreach (ref var cell in cells.AsSpan())
        {
            var word = Unsafe.ReadUnaligned<ulong>(ref Unsafe.Add(ref start, place));
            strange |= (byte)word ^ PairCode;
            var id = ReadByte(ref word, 8, ref place, ref strange);
            var data = ReadByte(ref word, 0, ref place, ref strange);
            cell = new DataBlock(id, data);
            place++;
        }
        length = (int)place;
        return strange == 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static byte ReadByte(ref ulong word, int skip, ref nuint place, ref int strange)
    {
        word >>= skip;
        var isLong = (byte)word == ByteCode ? 1 : 0;
        strange |= (byte)word >> 7 ^ isLong;
        word >>= isLong * 8;
        var value = (byte)word;
        word >>= 8;
        place += (uint)(1 + isLong);
        return value;
    }

    private static void ReadAnyForm(ref MessagePackReader reader, DataBlock[] cells)
    {
        foreach (ref var cell in cells.AsSpan())
        {
            if (reader.TryReadNil())
                throw new InvalidDataException("typecode is null, struct not supported");
            var count = reader.ReadArrayHeader();
            cell = new DataBlock(count > 0 ? reader.ReadByte() : 0, count > 1 ? reader.ReadByte() : (byte)0);
            for (var i = 2; i < count; i++)
                reader.Skip();
        }
    }

    // Tools read maps without any blocks.
    private static bool BlocksAreKnown => BlocksManager.blockTable.AsSpan().ContainsAnyExcept((Block[]?)null);

    private static void RemoveUnknown(DataBlock[] cells)
    {
        foreach (ref var cell in cells.AsSpan())
            if (BlocksManager.blockTable[cell.blockID] == null)
                cell = DataBlock.empty;
    }
}
