/*
 * Holds the price list of bed wars as a fixed table and answers questions about items by searching
 * it. The small factory methods at the end build the item of each row while the table initialises,
 * so the item managers must already be able to supply these ids when the class is first used. The
 * table is also a rule for building: BedWarsRules lets a team's player put down a block only if
 * Sells finds its id here, so removing a block's row also forbids placing it.
 */
using static Quorvanel.Catalog.ArmorPart;

namespace Quorvanel;

/// <summary>
/// The offers in the shop of bed wars. Each line contains the shop's cell, the currency, the price and the item.
/// </summary>
public static class BedWarsShop
{
    /// <summary>
    /// These numbers must match those given to the VECurrency objects in BedWarsLogic.SetGameMap,
    /// or rows would charge the wrong currency.
    /// </summary>
    private const int Iron = 0, Gold = 1, Diamond = 2, Crystal = 3;

    /// <summary>The offers on each tab of the shop.</summary>
    public static readonly VEShopItem[][] Tabs =
    [
        [
            new(7, Iron, 5, Block(BlockId.StainedGlass)),
            new(8, Iron, 5, Block(BlockId.Wool)),
            new(9, Iron, 6, Block(BlockId.Wood)),
            new(10, Gold, 5, Block(BlockId.Bedrock)),
            new(11, Gold, 8, Block(BlockId.EndStone)),
            new(12, Diamond, 10, Block(BlockId.StainedClay)),
            new(13, Crystal, 2, Block(BlockId.QuartzOre, amount: 1)),
        ],
        [
            new(1, Iron, 5, Weapon(919)),
            new(2, Iron, 15, Weapon(956)),
            new(3, Gold, 10, Weapon(927)),
            new(4, Crystal, 10, Weapon(913)),
            new(5, Crystal, 5, Weapon(WeaponId.Bow)),
            new(6, Gold, 20, Ammo(WeaponId.Snowball)),
            new(7, Iron, 5, Weapon(925)),
            new(8, Iron, 15, Weapon(914)),
            new(9, Gold, 10, Weapon(267)),
            new(10, Gold, 20, Weapon(283)),
            new(11, Diamond, 5, Weapon(915)),
            new(12, Diamond, 10, Ammo(WeaponId.Arrow)),
            new(15, Diamond, 10, Weapon(287)),
            new(16, Crystal, 15, Weapon(2016)),
            new(17, Crystal, 30, Weapon(2024)),
        ],
        [
            new(1, Gold, 5, Armor(Helmet, 624)),
            new(2, Gold, 10, Armor(Chestplate, 625)),
            new(3, Iron, 20, Armor(Legs, 626)),
            new(4, Iron, 10, Armor(Boots, 627)),
            new(8, Diamond, 5, Armor(Helmet, 676)),
            new(9, Diamond, 20, Armor(Chestplate, 677)),
            new(10, Gold, 20, Armor(Legs, 678)),
            new(11, Gold, 10, Armor(Boots, 679)),
            new(15, Crystal, 10, Armor(Helmet, 684)),
            new(16, Crystal, 20, Armor(Chestplate, 685)),
            new(17, Diamond, 20, Armor(Legs, 686)),
            new(18, Diamond, 10, Armor(Boots, 687)),
        ],
    ];

    /// <summary>Returns the colour of an item's name, which is that of the currency for it.</summary>
    public static Color GetDisplayNameColor(VEItem item) => FindRow(row => row.item.item == item)?.currency switch
    {
        Gold => VEColors.yellow,
        Diamond => VEColors.aqua,
        Crystal => VEColors.darkYellow,
        _ => VEColors.green,
    };

    /// <summary>Whether the shop sells a block, in any colour.</summary>
    public static bool Sells(ItemBlock block) => FindRow(row => (row.item.item as ItemBlock)?.id == block.id) != null;

    /// <summary>
    /// Searches the tabs in order, so the first row wins if an item is offered twice. Null means
    /// not for sale, which callers turn into green or false.
    /// </summary>
    private static VEShopItem? FindRow(Func<VEShopItem, bool> isWanted) => Tabs.SelectMany(tab => tab).FirstOrDefault(isWanted);

    /// <summary>
    /// One price buys the whole stack: 5 iron pay for 32 wool, while the quartz row overrides the
    /// amount, so 2 crystals pay for one block.
    /// </summary>
    private static VEItemInventory Block(int id, int amount = 32) =>
        new(ItemBlocksManager.GetBlock(id, 0)!, amount, stackable: true);

    private static VEItemInventory Weapon(int id) => new(ItemWeaponsManager.GetWeapon(id));

    /// <summary>
    /// Sold in fives, so 10 diamonds buy 5 arrows, or 2 diamonds each; BedWarsRules then consumes
    /// one per shot.
    /// </summary>
    private static VEItemInventory Ammo(int id) => new(ItemWeaponsManager.GetWeapon(id), 5, stackable: true);

    /// <summary>
    /// The id is looked up within the given part, so both must agree.
    /// </summary>
    private static VEItemInventory Armor(ArmorPart part, int id) => new(ItemArmorsManager.GetItemArmor(part, id)!);
}
