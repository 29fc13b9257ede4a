/*
 * Checks the rules by which InventorySlots adds, consumes, takes and moves stacks across
 * shortcuts, inventory and armor. One test runs a long random series and keeps a ledger, so any
 * item made or lost shows up at once; the others fix single rules with small examples. The tests
 * share no slots, since xUnit constructs the class anew for each.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class InventorySlotsTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly InventorySlots _slots = new();
    private readonly VEItem _wool, _sword, _helmet, _otherHelmet, _boots;

    public InventorySlotsTests()
    {
        Startup.Run();
        _wool = ItemBlocksManager.GetBlock(BlockId.Wool, 0)!;
        _sword = ItemWeaponsManager.GetWeapon(WeaponId.DiamondSword);
        _helmet = FindArmor(ArmorPart.Helmet, 0);
        _otherHelmet = FindArmor(ArmorPart.Helmet, 1);
        _boots = FindArmor(ArmorPart.Boots, 0);
    }

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void NoSeriesOfOperationsMakesOrLosesAnItem()
    {
        VEItem[] kinds = [_wool, _sword, _helmet, _otherHelmet, _boots];
        // The fixed seed repeats the same series on each run, so a failure can be reproduced.
        var random = new Random(7);
        // What the world outside gained from the slots, negative when it gave. Adding 40 wool
        // makes it -40 and consuming 15 makes it -25, while the slots hold 25, so the sum stays 0.
        var outside = new Dictionary<VEItem, long>();
        for (var step = 0; step < 20_000; step++)
        {
            var item = kinds[random.Next(kinds.Length)];
            var amount = item == _wool ? random.Next(1, 90) : 1;
            // The guards carry out the operation themselves. One that is refused falls through to
            // the default and becomes a move, and the check below then also proves that the
            // refusal changed nothing.
            switch (random.Next(5))
            {
                case 0 when _slots.TryAdd(new VEItemInventory(item, amount, item == _wool, random.Next(4) == 0 ? "x" : null)):
                    outside[item] = outside.GetValueOrDefault(item) - amount;
                    break;
                case 1 when _slots.TryConsumeItems(item, amount):
                    outside[item] += amount;
                    break;
                // Take may hand out less than was asked for, so the ledger counts the amount it
                // returned.
                case 2 when _slots.Take(AnySlot(random), amount) is { } taken:
                    outside[taken.item] += taken.amount;
                    break;
                default:
                    _slots.Move(AnySlot(random), AnySlot(random));
                    break;
            }
            Assert.All(kinds, kind => Assert.Equal(0, Count(kind) + outside.GetValueOrDefault(kind)));
            // An armor slot is either empty or holds the piece whose part equals the slot's index.
            Assert.All(_slots[SlotGroup.Armors].Index(), worn =>
                Assert.True(worn.Item == null || worn.Item.item is ItemArmor armor && (int)armor.part == worn.Index));
        }
    }

    [Fact]
    public void AnAddedStackJoinsItsLikeAndWhatHasNoRoomIsRefused()
    {
        Assert.True(_slots.TryAdd(new VEItemInventory(_sword)));
        Assert.True(_slots.TryAdd(new VEItemInventory(_wool, 10, true)));
        Assert.True(_slots.TryAdd(new VEItemInventory(_wool, 3, true)));
        Assert.Equal(13, _slots[SlotGroup.Shortcuts][1]!.amount);
        // Swords do not stack, so these 19 fill what is left of the 21 slots after the first sword
        // and the wool.
        for (var i = 2; i < 5 + 16; i++)
            Assert.True(_slots.TryAdd(new VEItemInventory(_sword)));
        Assert.False(_slots.TryAdd(new VEItemInventory(_sword)));
        // Joining a stack needs no free slot, so this still fits and brings the 13 to exactly
        // int.MaxValue. One more would overflow and is refused.
        Assert.True(_slots.TryAdd(new VEItemInventory(_wool, int.MaxValue - 13, true)));
        Assert.False(_slots.TryAdd(new VEItemInventory(_wool, 1, true)));
    }

    [Fact]
    public void ItemsAreOnlyConsumedFromTheFirstStack()
    {
        // Added without the stacking flag, so the two amounts stay apart as stacks of 5 and 50.
        // Asking for 6 fails although there are 55 in all.
        _slots.TryAdd(new VEItemInventory(_wool, 5));
        _slots.TryAdd(new VEItemInventory(_wool, 50));
        Assert.False(_slots.TryConsumeItems(_wool, 6));
        Assert.True(_slots.TryConsumeItems(_wool, 5));
        Assert.Null(_slots[SlotGroup.Shortcuts][0]);
        Assert.Equal(50, _slots.GetItemsAmount(_wool));
    }

    [Fact]
    public void ADraggedStackSwapsWithinItsGroupAndFindsARoomInAnother()
    {
        _slots.TryAdd(new VEItemInventory(_sword));
        _slots.TryAdd(new VEItemInventory(_wool));
        _slots.Move(new(SlotGroup.Shortcuts, 0), new(SlotGroup.Shortcuts, 1));
        Assert.Equal([_wool, _sword], _slots[SlotGroup.Shortcuts].Take(2).Select(stack => stack?.item));

        _slots.Move(new(SlotGroup.Shortcuts, 0), new(SlotGroup.Inventory, 3));
        // Slot 3 was just taken by the wool. Coming from another group the sword does not swap
        // with it but goes to the first free slot, 0.
        _slots.Move(new(SlotGroup.Shortcuts, 1), new(SlotGroup.Inventory, 3));
        Assert.Equal([_sword, null, null, _wool], _slots[SlotGroup.Inventory].Take(4).Select(stack => stack?.item));
    }

    [Fact]
    public void AWornPieceChangesPlacesWithTheNextOne()
    {
        // The first helmet is put on at once because the head is free, so the second one lands in
        // shortcut 0.
        _slots.TryAdd(new VEItemInventory(_helmet));
        _slots.TryAdd(new VEItemInventory(_otherHelmet));
        // A helmet dropped on the boots' slot changes nothing; only the move to its own slot swaps
        // the two.
        _slots.Move(new(SlotGroup.Shortcuts, 0), new(SlotGroup.Armors, (int)ArmorPart.Boots));
        Assert.Equal(_helmet, _slots.GetArmor(ArmorPart.Helmet));
        _slots.Move(new(SlotGroup.Shortcuts, 0), new(SlotGroup.Armors, (int)ArmorPart.Helmet));
        Assert.Equal(_otherHelmet, _slots.GetArmor(ArmorPart.Helmet));
        Assert.Equal(_helmet, _slots[SlotGroup.Shortcuts][0]?.item);
    }

    private static ItemArmor FindArmor(ArmorPart part, int number) =>
        ItemDefaultArmorsManager.Armors[part][number];

    /// <summary>
    /// The index runs from -1 to 17 and so leaves the groups at both ends, which Take and Move have
    /// to bear.
    /// </summary>
    private static SlotAddress AnySlot(Random random) => new((SlotGroup)random.Next(3), random.Next(-1, 18));

    /// <summary>
    /// Sums as long, since a single stack can already reach int.MaxValue.
    /// </summary>
    private long Count(VEItem item) => Enum.GetValues<SlotGroup>()
        .SelectMany(group => _slots[group]).Where(stack => stack?.item == item).Sum(stack => (long)stack!.amount);
}
