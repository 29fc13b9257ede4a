using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// The properties of a chunk's cells as bit masks. Each number contains the sixteen cells of a vertical column, with the
/// lowest cell in the lowest bit. The masks are calculated once after each change of the chunk.
/// </summary>
public sealed class ChunkMasks
{
    public const int Columns = Chunk.SizeX * Chunk.SizeZ;

    /// <summary>The masks for a chunk that does not exist.</summary>
    public static readonly ChunkMasks Air = new();

    public readonly ushort[] Filled = new ushort[Columns];
    public readonly ushort[] Solid = new ushort[Columns];
    public readonly ushort[] Dim = new ushort[Columns];
    public readonly ushort[] Cubes = new ushort[Columns];

    private ushort[] _glowing = [];
    private int _glowingCount;
    private int _version = -1;

    public bool IsEmpty { get; private set; } = true;

    /// <summary>The indices of the cells that emit light.</summary>
    public ReadOnlySpan<ushort> Glowing => _glowing.AsSpan(0, _glowingCount);

    /// <summary>
    /// Returns the current masks of a chunk. Several threads may call this as long as none changes the chunk.
    /// </summary>
    public static ChunkMasks Of(Chunk? chunk)
    {
        if (chunk == null)
            return Air;
        var masks = chunk.Masks;
        if (Volatile.Read(ref masks._version) == chunk.Version)
            return masks;
        lock (masks)
        {
            // If a cell is written during the calculation, the masks are outdated at once.
            var version = chunk.Version;
            if (masks._version != version)
            {
                masks.Read(chunk.blocks);
                Volatile.Write(ref masks._version, version);
            }
        }
        return masks;
    }

    private void Read(DataBlock[] blocks)
    {
        _glowingCount = 0;
        IsEmpty = true;
        var cells = MemoryMarshal.Cast<DataBlock, ushort>(blocks);
        Span<byte> kinds = stackalloc byte[Chunk.SizeY];
        for (var column = 0; column < Columns; column++)
        {
            var run = cells.Slice(column * Chunk.SizeY, Chunk.SizeY);
            for (var y = 0; y < kinds.Length; y++)
                kinds[y] = (byte)CellTable.Kinds[run[y]];
            var all = Vector128.Create<byte>(kinds);
            Filled[column] = Bits(all, CellKind.Filled);
            Solid[column] = Bits(all, CellKind.Solid);
            Dim[column] = Bits(all, CellKind.Dim);
            Cubes[column] = Bits(all, CellKind.Cube);
            IsEmpty &= Filled[column] == 0;
            for (uint glowing = Bits(all, CellKind.Glowing); glowing != 0; glowing &= glowing - 1)
                AddGlowing((ushort)(column * Chunk.SizeY + BitOperations.TrailingZeroCount(glowing)));
        }
    }

    private static ushort Bits(Vector128<byte> kinds, CellKind kind)
    {
        var bit = Vector128.Create((byte)kind);
        return (ushort)Vector128.Equals(kinds & bit, bit).ExtractMostSignificantBits();
    }

    private void AddGlowing(ushort index)
    {
        if (_glowingCount == _glowing.Length)
            Array.Resize(ref _glowing, Math.Max(16, _glowingCount * 2));
        _glowing[_glowingCount++] = index;
    }
}
