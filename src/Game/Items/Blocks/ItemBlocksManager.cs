/*
 * Builds one ItemBlock per sub-type and files the same objects by category, by id and, for some,
 * as disguises. InitItemBlocksManager fills the categories first, because the disguises are looked
 * up among the items registered there. BlockIcons derives each icon's place in the atlas from the
 * order of Blocks.
 */
namespace Quorvanel;

/// <summary>The catalogue of blocks as items: for building, and as disguises.</summary>
public static class ItemBlocksManager
{
    private const int Price = 20;

    private static readonly Dictionary<ItemBlockCategory, List<ItemBlock>> _itemBlocksByCategory = [];
    private static readonly Dictionary<int, ItemBlock[]> _itemBlocksById = [];
    private static readonly List<ItemBlock> _blocksAppearance = [];

    /// <summary>The blocks that players can disguise as, sorted by id and sub-type.</summary>
    public static IReadOnlyList<ItemBlock> BlocksAppearance => _blocksAppearance;

    public static IEnumerable<ItemBlock> Blocks => _itemBlocksByCategory.Values.SelectMany(blocks => blocks);

    /// <summary>Creates the items. The blocks have to be loaded before.</summary>
    public static void InitItemBlocksManager()
    {
        _itemBlocksByCategory.Clear();
        _itemBlocksById.Clear();
        _blocksAppearance.Clear();
        foreach (var (category, ids) in ItemBlockTable.Categories)
            _itemBlocksByCategory.Add(category, [.. ids.SelectMany(Register)]);

        var disguises = ItemBlockTable.Disguises.SelectMany(row => row.Ids.Select(id => (id, row.Price)));
        // Tuples sort by id first, so the price rows of the table are merged into one sequence of
        // ids.
        foreach (var (id, price) in disguises.Order())
            RegisterBlockAsAppearance(id, price);
    }

    public static IReadOnlyList<ItemBlock> GetBlocks(ItemBlockCategory category) => _itemBlocksByCategory[category];

    /// <summary>
    /// The sub-type serves as an array index; an unknown id or an index out of range gives null.
    /// </summary>
    public static ItemBlock? GetBlock(int id, int subId) => _itemBlocksById.GetValueOrDefault(id)?.ElementAtOrDefault(subId);

    public static bool IsBlockCategory(ItemBlock block, ItemBlockCategory category) => GetBlocks(category).Contains(block);

    private static ItemBlock[] Register(byte id)
    {
        var items = Array.ConvertAll(BlocksManager.blockTable[id]!, block => new ItemBlock(id, block.subId) { price = Price });
        // Add throws on a repeated id, so a block can be listed in one category only.
        _itemBlocksById.Add(id, items);
        return items;
    }

    private static void RegisterBlockAsAppearance(byte id, int price)
    {
        foreach (var item in _itemBlocksById[id])
        {
            // Replaces the default price on the shared item: id 95 goes from 20 to 15 in the
            // building lists as well.
            item.price = price;
            _blocksAppearance.Add(item);
        }
    }
}
