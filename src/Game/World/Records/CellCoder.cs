using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using MessagePack;

namespace VoxelEngine;

/// <summary>
/// Serializes the cells of a chunk. A map has up to 16 million cells, so this is optimised. A cell is an array of two bytes:
/// 0x92, then each byte as it is if it is below 0x80, and otherwise after a 0xCC.
/// </summary>
/// <remarks>The attributes force full optimisation, because the loops run too rarely for the runtime's own detection.</remarks>
internal static class CellCoder
{
    private const byte PairCode = MessagePackCode.MinFixArray + 2;
    private const byte ByteCode = MessagePackCode.UInt8;
    private const int MaxCellBytes = 5;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Write(ref MessagePackWriter writer, DataBlock[] cells)
    {
        writer.WriteArrayHeader(cells.Length);
        // Each cell is written as eight bytes. The next cell overwrites the unused ones.
        var output = writer.GetSpan(cells.Length * MaxCellBytes + sizeof(ulong));
        ref var start = ref MemoryMarshal.GetReference(output);
        nuint length = 0;
        foreach (var cell in cells)
        {
            // This is 1 for bytes that need a 0xCC in front, and otherwise 0.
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

    /// <summary>Skips cells that are encoded as by this class, and returns their number.</summary>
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

    /// <summary>
    /// Returns false when the cells are encoded differently, or when they are so close to the end that eight
    /// bytes can't be read at once.
    /// </summary>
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

        // The processor can't predict which bytes have a 0xCC, so this works without branches.
        var idIsLong = (byte)(word >> 8) == ByteCode ? 1 : 0;
        var dataPlace = 16 + idIsLong * 8;
        var dataIsLong = (byte)(word >> dataPlace) == ByteCode ? 1 : 0;
        cell = new DataBlock((byte)(word >> (8 + idIsLong * 8)), (byte)(word >> (dataPlace + dataIsLong * 8)));
        length = 3 + idIsLong + dataIsLong;
        return (byte)word == PairCode
            && (byte)(word >> 15 & 1) == idIsLong && (byte)(word >> (dataPlace + 7) & 1) == dataIsLong;
    }

    // Whether the blocks are registered. Before that, every block would count as unknown.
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
