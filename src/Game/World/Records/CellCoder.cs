using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using MessagePack;

namespace VoxelEngine;

/// <summary>
/// Writes and reads the cells of a chunk, up to 16 million a map. A cell is a pair of bytes: 0x92, then each byte as it is
/// when it is below 0x80, else behind a 0xCC.
/// </summary>
/// <remarks>The loops are optimised from the start: they run too seldom for the runtime to notice how long they take.</remarks>
internal static class CellCoder
{
    private const byte PairCode = MessagePackCode.MinFixArray + 2;
    private const byte ByteCode = MessagePackCode.UInt8;
    private const int MaxCellBytes = 5;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Write(ref MessagePackWriter writer, DataBlock[] cells)
    {
        writer.WriteArrayHeader(cells.Length);
        // Each cell is written as a whole word, whose unused end the next one overwrites.
        var output = writer.GetSpan(cells.Length * MaxCellBytes + sizeof(ulong));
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
        if (reader.TryReadNil())
            return;
        if (reader.ReadArrayHeader() != cells.Length)
            throw new InvalidDataException($"A chunk has {cells.Length} cells.");
        var input = reader.Sequence.Slice(reader.Position).FirstSpan;
        if (TryRead(input, cells, out var length))
        {
            reader.ReadRaw(length);
        }
        else
        {
            foreach (ref var cell in cells.AsSpan())
                cell = DataBlockFormatter.Read(ref reader);
        }
        if (BlocksAreKnown)
            RemoveUnknown(cells);
    }

    /// <summary>Skips cells of a chunk as long as they are written our way, and answers how many there were.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static int Skip(ref ReadOnlySpan<byte> input)
    {
        ref var start = ref MemoryMarshal.GetReference(input);
        var last = input.Length - sizeof(ulong);
        var place = 0;
        var cells = 0;
        for (; cells < Chunk.ArraySize && place <= last; cells++)
        {
            if (!TryRead(ref Unsafe.Add(ref start, place), out _, out var length))
                break;
            place += length;
        }
        input = input[place..];
        return cells;
    }

    /// <summary>False when the cells are written in another way, or so near the end that whole words cannot be read.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static bool TryRead(ReadOnlySpan<byte> input, DataBlock[] cells, out int place)
    {
        place = 0;
        if (input.Length < cells.Length * MaxCellBytes + sizeof(ulong))
            return false;
        ref var start = ref MemoryMarshal.GetReference(input);
        foreach (ref var cell in cells.AsSpan())
        {
            if (!TryRead(ref Unsafe.Add(ref start, place), out cell, out var length))
                return false;
            place += length;
        }
        return true;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static bool TryRead(ref byte input, out DataBlock cell, out int length)
    {
        var word = Unsafe.ReadUnaligned<ulong>(ref input);
        if ((word & 0x8080FF) == PairCode)
        {
            cell = new DataBlock((byte)(word >> 8), (byte)(word >> 16));
            length = 3;
            return true;
        }

        // Which bytes are long cannot be foretold, so this goes without branches.
        var idIsLong = (byte)(word >> 8) == ByteCode ? 1 : 0;
        var dataPlace = 16 + idIsLong * 8;
        var dataIsLong = (byte)(word >> dataPlace) == ByteCode ? 1 : 0;
        cell = new DataBlock((byte)(word >> (8 + idIsLong * 8)), (byte)(word >> (dataPlace + dataIsLong * 8)));
        length = 3 + idIsLong + dataIsLong;
        return (byte)word == PairCode
            && (byte)(word >> 15 & 1) == idIsLong && (byte)(word >> (dataPlace + 7) & 1) == dataIsLong;
    }

    // Before the blocks are registered, every cell would be taken for unknown.
    private static bool BlocksAreKnown => BlocksManager.blockTable.AsSpan().ContainsAnyExcept((Block[]?)null);

    private static void RemoveUnknown(DataBlock[] cells)
    {
        foreach (ref var cell in cells.AsSpan())
        {
            if (BlocksManager.blockTable[cell.blockID] == null && cell.hasValue)
                cell = DataBlock.empty;
        }
    }
}
