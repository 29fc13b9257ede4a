using MessagePack;

namespace Quorvanel.Catalog;

/// <summary>The file with all patterns of the block party's floor.</summary>
[MessagePackObject]
public sealed class BlockPartyFloorDatas
{
    /// <summary>The path of the patterns' file among the game's files.</summary>
    public const string Path = "BlockParty/Floors.bytes";

    public const int MinColors = 4, AllColors = 16;

    /// <summary>The patterns by their number of colours.</summary>
    [Key(0)] public Dictionary<int, BlockPartyFloorData[]> floors = [];
}

/// <summary>A pattern of the block party's floor: one of the sixteen dyes for each cell, row by row along x.</summary>
[MessagePackObject]
public sealed class BlockPartyFloorData
{
    /// <summary>The number of cells of the floor.</summary>
    [Key(0)] public int length;

    /// <summary>The number of cells of each colour that occurs.</summary>
    [Key(1)] public Dictionary<int, int> colorsCount = [];

    /// <summary>The colours of all cells, two in a byte. The first is in the upper half.</summary>
    [Key(2)] public byte[] bytes = [];

    /// <param name="colors">The colour of each cell. Their number must be even.</param>
    public static BlockPartyFloorData Of(int[] colors) => new()
    {
        length = colors.Length,
        colorsCount = colors.CountBy(color => color).ToDictionary(),
        bytes = [.. colors.Chunk(2).Select(pair => (byte)(pair[0] << 4 | pair[1]))],
    };

    /// <summary>Returns the colour that follows the given one after some steps in the ring of dyes.</summary>
    public static int Shift(int color, int shift) => (color + shift) % BlockPartyFloorDatas.AllColors;

    public int GetBlockColor(int index, int shift) =>
        Shift(index % 2 == 0 ? bytes[index / 2] >> 4 : bytes[index / 2] & 15, shift);
}
