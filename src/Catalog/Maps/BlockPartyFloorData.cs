using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>All patterns of the block party's floor.</summary>
[MessagePackObject]
public sealed class BlockPartyFloorDatas
{
    /// <summary>Where they lie among the game's files.</summary>
    public const string Path = "BlockParty/Floors.bytes";

    public const int MinColors = 4, AllColors = 16;

    /// <summary>By their number of colours.</summary>
    [Key(0)] public Dictionary<int, BlockPartyFloorData[]> floors = [];
}

/// <summary>A pattern: one of the sixteen dyes for each cell of the floor, row by row along x.</summary>
[MessagePackObject]
public sealed class BlockPartyFloorData
{
    /// <summary>The number of cells.</summary>
    [Key(0)] public int length;

    /// <summary>The colours that occur, each with its number of cells.</summary>
    [Key(1)] public Dictionary<int, int> colorsCount = [];

    /// <summary>Two cells in a byte, the first in its upper half.</summary>
    [Key(2)] public byte[] bytes = [];

    /// <param name="colors">An even number of cells.</param>
    public static BlockPartyFloorData Of(int[] colors) => new()
    {
        length = colors.Length,
        colorsCount = colors.CountBy(color => color).ToDictionary(),
        bytes = [.. colors.Chunk(2).Select(pair => (byte)(pair[0] << 4 | pair[1]))],
    };

    /// <summary>The colour that lies so many further in the ring of dyes.</summary>
    public static int Shift(int color, int shift) => (color + shift) % BlockPartyFloorDatas.AllColors;

    public int GetBlockColor(int index, int shift) =>
        Shift(index % 2 == 0 ? bytes[index / 2] >> 4 : bytes[index / 2] & 15, shift);
}
