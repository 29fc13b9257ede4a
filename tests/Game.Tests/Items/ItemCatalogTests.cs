/*
 * Checks the catalogs of blocks, armor, paintings, carts and tails: their ids, icons, models,
 * prices and counts. Much of it concerns text that comes from other players, as item ids and drawn
 * tails are read leniently but end up in a valid form or as nothing. Startup.Run fills the
 * catalogs before each test.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ItemCatalogTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly Transform _node = new GameObject("Node").Transform;

    public ItemCatalogTests() => Startup.Run();

    public void Dispose() => _scene.Dispose();

    private static IEnumerable<VEItem> HeldItems =>
    [
        .. ItemBlocksManager.Blocks,
        .. ItemDefaultArmorsManager.Pieces,
        .. ItemAlbumsManager.Albums.SelectMany(album => album.paintings.Values),
    ];

    [Fact]
    public void EveryItemThatTravelsIsFoundAgainByItsId()
    {
        IEnumerable<VEItem> items = [.. HeldItems, .. ItemWeaponsManager.Weapons2D, .. ItemGunsManager.GunsById.Values];
        Assert.All(items, item => Assert.Same(item, ItemsManager.StringIdToItem(ItemsManager.ItemToStringId(item))));
        // Carts have no id to travel under, so the result is null instead of a text.
        Assert.Null(ItemsManager.ItemToStringId(ItemCartsManager.Carts[0]));
    }

    /// <summary>
    /// Each id is read into an item and written back, which shows what was understood. Surplus
    /// parts are dropped and a number may have a space or sign before it, but a missing part, a
    /// value out of range or a prefix in lower case gives null.
    /// </summary>
    [Theory]
    [InlineData("CW_261", "WP_261")]
    [InlineData("BK_35_14_9", "BK_35_14")]
    [InlineData("AM_ +303", "AM_303")]
    [InlineData("BK_35", null)]
    [InlineData("BK_35_16", null)]
    [InlineData("BK_35_-1", null)]
    [InlineData("BK_9_0", null)]
    [InlineData("PT_256_1", null)]
    [InlineData("PT_3_19", null)]
    [InlineData("WP_x", null)]
    [InlineData("wp_1", null)]
    [InlineData("GN_", null)]
    [InlineData(null, null)]
    public void IdsFromOthersAreReadWithCare(string? id, string? meant) =>
        Assert.Equal(meant, ItemsManager.ItemToStringId(ItemsManager.StringIdToItem(id)));

    [Fact]
    public void EveryItemHasAnIconAndAModelThatIsTakenAwayAgain() => Assert.All(HeldItems, item =>
    {
        Assert.True(item is { icon: not null, uvRect.Width: > 0 and < 1 });
        var release = item.ShowInHandFpv(_node);
        Assert.False(Bounds.Of(_node.GameObject).IsEmpty, ItemsManager.ItemToStringId(item));
        release!();
        // The node is shared by all items, so a model left behind would let the next item pass the
        // bounds check without one of its own.
        Assert.Equal(0, _node.ChildCount);
    });

    [Fact]
    public void EveryBlockHasItsName() => Assert.All(ItemBlocksManager.Blocks, item => Assert.NotEqual("N/A", item.DisplayName));

    [Fact]
    public void DisguisesAreListedByIdAndCounted()
    {
        var disguises = ItemBlocksManager.BlocksAppearance;
        Assert.Equal((1, 10, 192, 30), (disguises[0].id, disguises[0].price, disguises[^1].id, disguises[^1].price));
        Assert.Equal(20, ItemBlocksManager.GetBlock(171, 0)!.price);

        // Consuming at a count of 0 must not go below it; otherwise the deposit would lead back to
        // 0 and not to 1.
        disguises[0].Consume();
        disguises[0].Deposit();
        Assert.Equal(1, disguises[0].Count);
    }

    [Theory]
    [InlineData(298, 0.07f)]
    [InlineData(684, 0.32f)]
    [InlineData(303, 0)]
    public void ASuitsDamageReductionIsTheSumOfItsPieces(int first, float reduction)
    {
        // The four pieces of a suit have consecutive ids in the order of ArmorPart, starting at
        // the given one.
        var worn = Enum.GetValues<ArmorPart>().Select(part => ItemArmorsManager.GetItemArmor(part, first + (int)part));
        Assert.Equal(reduction, ItemArmor.ReductionOf(worn), 4);
    }

    [Fact]
    public void EachRiderHasACartOfTheirOwn()
    {
        var id = ItemCartsManager.Carts[0].id;
        var (first, second) = (ItemCartsManager.GetUnusedCart(id)!, ItemCartsManager.GetUnusedCart(id)!);
        first.Player = TestPlayer.Create();
        second.Player = TestPlayer.Create();

        // Frees only the first rider's cart, which is then handed out again while the second stays
        // active.
        ItemCartsManager.RemoveCart(first.Player);

        Assert.Equal((false, true), (first.active, second.active));
        Assert.Same(first, ItemCartsManager.GetUnusedCart(id));
        Assert.Null(ItemCartsManager.GetUnusedCart("wheelbarrow"));
    }

    /// <summary>
    /// Two leading numbers are followed by pairs. In "0,0.5,x,3,30,17,14" the pair x,3 is
    /// unreadable and the 14 has no partner, so 30,17 remains. The leading numbers are corrected
    /// instead of dropped: 7 becomes 1, NaN becomes 0 and 1e30 becomes 4.
    /// </summary>
    [Theory]
    [InlineData(null, "0,0.5")]
    [InlineData("1", "0,0.5")]
    [InlineData("1,1,30,0,14,255", "1,1,30,0,14,255")]
    [InlineData("0,0.5,x,3,30,17,14", "0,0.5,30,17")]
    [InlineData("0,x", "0,0")]
    [InlineData("7,NaN,999,1,30,256,30,-1", "1,0")]
    [InlineData("0,1e30", "0,4")]
    public void ADrawnTailKeepsWhatMakesSenseOfItsText(string? text, string kept) =>
        Assert.Equal(kept, new ItemTail3rd(101, text).ToContent());

    [Fact]
    public void ADrawnTailHasAtMostAGridOfParticlesAndStandsBeforeTheHead()
    {
        var tail = new ItemTail3rd(101, "0,0.5" + string.Concat(Enumerable.Repeat(",30,0", 10_000)));
        Assert.Equal(256, tail.details.Count);
        Assert.True(Vector3.Distance(new Vector3(0.6f, -0.6f, 0.5f), tail.PlaceOf(0, _node)) < 1e-4f);
        tail.plane = TailsPlane.Top;
        // The numbers fit rows of 16 cells, each 0.075 wide: 33 is 2 * 16 + 1, so x is 0.6 - 0.075
        // and z is 0.6 - 2 * 0.075.
        Assert.True(Vector3.Distance(new Vector3(0.525f, 0.5f, 0.45f), tail.PlaceOf(33, _node)) < 1e-4f);
    }
}
