using System.Collections;

namespace VoxelEngine;

/// <summary>
/// A cube of the world with sixteen cells per side, including their signs and decorations. The map creates a chunk when the
/// first of its cells is written, and never removes it.
/// </summary>
public sealed class Chunk(ChunkPosition position)
{
    public const int BitsX = 4, BitsY = 4, BitsZ = 4;
    public const int SizeX = 16, SizeY = 16, SizeZ = 16;
    public const int MaskX = 15, MaskY = 15, MaskZ = 15;
    public const int MaxX = 15, MaxY = 15, MaxZ = 15;
    public const int ArraySize = SizeX * SizeY * SizeZ;

    public static readonly Vector3i size = new(SizeX, SizeY, SizeZ);
    public static readonly Vector3i max = new(MaxX, MaxY, MaxZ);

    public ChunkPosition position = position;

    /// <summary>
    /// The cells, in the order of <see cref="BlockIndex"/>. They must only be written by <see cref="SetBlock(int,
    /// DataBlock)"/>, because a copy that is being saved may share them.
    /// </summary>
    public DataBlock[] blocks = new DataBlock[ArraySize];

    /// <summary>The texts of the signs, by the index of their cell.</summary>
    public Dictionary<int, string> signTexts = [];

    /// <summary>The ids of all decorations that overlap this chunk.</summary>
    public List<int> decorationIndexes = [];

    /// <summary>The light of each cell as of the last build, with the sunlight in the upper four bits. Never saved.</summary>
    public byte[]? lightsValues;

    /// <summary>Whether each cell currently has power; null if none ever had. Never saved or copied.</summary>
    public BitArray? electricStatus;

    /// <summary>The number of region blocks that currently hide each cell; null if none ever did. Never saved or copied.</summary>
    public ushort[]? hidingRegions;

    /// <summary>Whether a copy of the chunk shares the array of cells.</summary>
    private bool _areBlocksShared;

    /// <summary>A number that grows with every written cell, for detecting outdated caches.</summary>
    internal int Version { get; private set; }

    internal ChunkMasks Masks { get; } = new();

    public void SetBlock(int index, DataBlock value)
    {
        if (_areBlocksShared)
        {
            blocks = [.. blocks];
            _areBlocksShared = false;
        }
        blocks[index] = value;
        Version++;
    }

    public DataBlock GetBlock(int x, int y, int z) => blocks[BlockPosition.ToIndex(x, y, z)];

    /// <summary>Copies the chunk for another thread. The cells are only copied when one of them is written.</summary>
    internal Chunk Copy()
    {
        _areBlocksShared = true;
        var copy = (Chunk)MemberwiseClone();
        copy.electricStatus = null;
        copy.hidingRegions = null;
        copy.signTexts = signTexts.Count == 0 ? [] : new Dictionary<int, string>(signTexts);
        copy.decorationIndexes = [.. decorationIndexes];
        return copy;
    }
}
