using System.Collections;

namespace VoxelEngine;

/// <summary>
/// A set of positions in the world, stored as one bit per cell, which is several times faster than a hash set.
/// </summary>
internal sealed class CellSet
{
    private readonly BitArray?[] _chunks = new BitArray[Chunk.ArraySize];
    private readonly List<BitArray> _used = [];

    /// <returns>False if the set already contained the position.</returns>
    public bool Add(Vector3i pos)
    {
        var bits = _chunks[WorldPosition.ToChunkIndex(pos)] ??= CreateBits();
        var index = WorldPosition.ToBlockIndex(pos);
        if (bits[index])
            return false;
        bits[index] = true;
        return true;
    }

    public void Clear() => _used.ForEach(bits => bits.SetAll(false));

    private BitArray CreateBits()
    {
        _used.Add(new BitArray(Chunk.ArraySize));
        return _used[^1];
    }
}
