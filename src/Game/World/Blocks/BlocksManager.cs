namespace VoxelEngine;

/// <summary>All blocks of the game by id, with fast tables for what lighting and meshing ask for each cell.</summary>
public static partial class BlocksManager
{
    public const int TableSize = 256;

    /// <summary>The sub-types of each id; null for air and for unused ids.</summary>
    public static readonly Block[]?[] blockTable = new Block[TableSize][];

    /// <summary>Whether a block with this id hides the faces behind it.</summary>
    public static readonly bool[] opacityTable = new bool[TableSize];

    /// <summary>How much light a block with this id absorbs: 0, 1 or 15.</summary>
    public static readonly byte[] alphaTable = new byte[TableSize];

    /// <summary>The block for every id and four bits of sub-type, so that a cell needs a single lookup.</summary>
    private static readonly Block?[] _cellTable = new Block[TableSize << 4];

    /// <summary>
    /// Returns a block, or null for air and unknown ids. Sub-types beyond the last start again with the first.
    /// </summary>
    public static Block? GetBlock(byte id, int subId) =>
        blockTable[id] is { } subTypes ? subTypes[(uint)subId % subTypes.Length] : null;

    internal static Block? GetBlock(DataBlock cell) => _cellTable[cell.blockID << 4 | cell.subId];

    /// <summary>Loads the materials and creates all blocks. The layout of the atlas has to be loaded before.</summary>
    public static void InitBlocksManager()
    {
        LoadMaterials();
        CellTable.BeginAnew();
        // The dictionary throws if two families use the same id.
        foreach (var type in BlockTable.Declare().ToDictionary(type => type.Id).Values)
            Register(type);
    }

    internal static void Register(BlockType type)
    {
        var subTypes = type.SubTypes;
        for (var i = 0; i < subTypes.Length; i++)
        {
            subTypes[i].id = type.Id;
            subTypes[i].subId = i;
            subTypes[i].Init();
        }
        blockTable[type.Id] = subTypes;
        for (var subId = 0; subId < 16; subId++)
            _cellTable[type.Id << 4 | subId] = GetBlock(type.Id, subId);
        opacityTable[type.Id] = !subTypes[0].isTransparent;
        alphaTable[type.Id] = subTypes[0].lightAlpha;
        CellTable.Register(type.Id);
    }
}
