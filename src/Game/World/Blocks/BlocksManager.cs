namespace VoxelEngine;

/// <summary>Every block of the game by its id, and what light and meshes ask about an id a million times.</summary>
public static partial class BlocksManager
{
    public const int TableSize = 256;

    /// <summary>The sub-types of each id; none for air and for ids that no block has.</summary>
    public static readonly Block[]?[] blockTable = new Block[TableSize][];

    /// <summary>Whether the id hides the faces behind it.</summary>
    public static readonly bool[] opacityTable = new bool[TableSize];

    /// <summary>How much light the id takes away: 0, 1 or 15.</summary>
    public static readonly byte[] alphaTable = new byte[TableSize];

    /// <summary>The type for every id and four bits of sub-type, so that a cell finds its own with a single look.</summary>
    private static readonly Block?[] _cellTable = new Block[TableSize << 4];

    /// <summary>Null for air and unknown ids. Sub-types beyond the last begin again with the first.</summary>
    public static Block? GetBlock(byte id, int subId) =>
        blockTable[id] is { } subTypes ? subTypes[(uint)subId % subTypes.Length] : null;

    internal static Block? GetBlock(DataBlock cell) => _cellTable[cell.blockID << 4 | cell.subId];

    /// <summary>Loads what blocks are drawn with and fills the tables. The layout of the atlas must be known by then.</summary>
    public static void InitBlocksManager()
    {
        LoadMaterials();
        CellTable.BeginAnew();
        // By id first, which fails when two types of different families were given the same one.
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
