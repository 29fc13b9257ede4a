/*
 * Plays Bed Wars rounds in which one real local player meets three far players, and reads the
 * outcome from the map, the inventory and the logic. xUnit builds a new instance for each test, so
 * the constructor visits the map, fills the static room state, hands the map to the logic and
 * starts a round before any test body runs. Far players act through Do, which carries their edits
 * and messages, while the local player acts through the logic, the inventory and the panels.
 * Dispose ends the playground that all of them share.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.FarPlayer;

namespace Quorvanel.Game.Tests;

/// <summary>The local player and Carl are in team 0, and Ann is in team 1. Bob has joined late.</summary>
[Collection(GameScene.Name)]
public sealed class BedWarsTests : IDisposable
{
    /// <summary>
    /// A block as text, with the block id first and the sub id second: "35,1,0", which Ann places
    /// in one of the tests, is read back from the map with sub id 1.
    /// </summary>
    private const string Wool = "35,4,0";

    private static readonly BedWarsLayout _islands = MapLayouts.Named<BedWarsLayout>("Sea");

    private readonly Playground _ground = new();
    private readonly BedWarsLogic _logic = new() { status = GameStatus.Playing };
    private readonly FarPlayer _ann, _bob, _carl;

    public BedWarsTests()
    {
        _ground.Visit("Sea");
        var manager = MapsManager.activedMapManager!;
        manager.meta = BuiltInMaps.Describe(_islands);
        // The static room and its logic are in place before the logic gets the map and before any
        // far player acts.
        NetworkRoom.room = new NetworkRoomData { game = GameIds.BedWars, mode = 2 };
        NetworkRoom.logic = _logic;
        _logic.SetGameMap(manager);
        (_ann, _bob, _carl) = (new FarPlayer(_ground, "Ann"), new FarPlayer(_ground, "Bob"), new FarPlayer(_ground, "Carl"));
        // The names are in lower case here, yet TeamOf("Ann") finds team 1 later on. Bob is in
        // neither list, which makes him the late joiner.
        Begin(new BedWarsStartGameParameters
        {
            player_teams = new() { [0] = [_ground.Player.identify!.ToLowerInvariant(), "carl"], [1] = ["ann"] },
        });
        // The far players report their teams only after the round has begun. Bob reports
        // Teams.None, in keeping with the lists above.
        Play(_ann, 1);
        Play(_bob, Teams.None);
        Play(_carl, 0);
    }

    private static Vector3i OwnBed => _islands.Bases[0].Bed1.Lowered;

    private static Vector3i EnemyBed => _islands.Bases[1].Bed1.Lowered;

    /// <summary>An empty cell above the ground, beside the spawn point.</summary>
    private static Vector3i Free => _islands.Bases[0].Spawn.Lowered + Vector3i.right * 3;

    private Map Map => _ground.Map;

    private VEItemsSystemManager Items => _logic.items_system!;

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void OthersBuildAndBreakByTheRulesThatHoldForTheLocalPlayer()
    {
        // An enemy may build in a free cell, even beside the spawn point of the other team.
        _ann.Do(Put(Free, Wool));
        Assert.Equal(BlockId.Wool, Map.GetBlock(Free).blockID);
        // Bob has no team, so neither edit takes effect: the wool stays, and the cell above it
        // remains empty.
        _bob.Do(Destroy(Free), Put(Free + Vector3i.up, Wool));
        // Ann may place wool, but not this other block, and not at a height of 200.
        _ann.Do(Put(Free + Vector3i.up, "46,0,0"), Put(new Vector3i(5, 200, 5), Wool));
        // The ground that came with the map cannot be broken, nor can Ann break the bed at base 1,
        // which is that of her own team. Both cells are expected to stay filled.
        _ann.Do(Destroy(Free + Vector3i.down), Destroy(EnemyBed));
        Assert.Equal([true, false, false, true, true], Filled(
            Free, Free + Vector3i.up, new Vector3i(5, 200, 5), Free + Vector3i.down, EnemyBed));

        // Wool that a player has placed can be broken by a player of the other team, but Carl's
        // own bed withstands him.
        _carl.Do(Destroy(Free), Destroy(OwnBed));
        Assert.Equal([false, true], Filled(Free, OwnBed));

        // Standing on the bed, the player does not see at once what replaces it.
        _ground.Player.Teleport(OwnBed + new Vector3(0.5f, 0.57f, 0.5f));
        // The step lets the scene take notice of the new place before the bed goes.
        _ground.Step();
        // Ann is an enemy of team 0, so its bed breaks. The check asks HasBed and not the cell,
        // because the cell under the player may still show the old state.
        _ann.Do(Destroy(OwnBed), Put(OwnBed, Wool));
        Assert.Equal((false, true), (_logic.Ground!.HasBed(0), _logic.Ground.HasBed(1)));
    }

    [Fact]
    public void ABlockThatAnEnemyWasFirstToPlaceComesBackToTheInventory()
    {
        var wool = ItemBlocksManager.GetBlock(BlockId.Wool, 4)!;
        // The local player's wool has sub id 4 and Ann's has 1, so the sub id tells whose block is
        // in the cell at the end.
        Assert.True(RoomEdits.Do(Put(Free, Wool)));
        _ann.Do(Put(Free, "35,1,0"));
        // Nothing comes back yet. Only when the local player's own message returns, after Ann's,
        // is it known that she was first.
        Assert.Equal(0, Items.slots.GetItemsAmount(wool));
        _ground.ReturnSent();
        // The inventory held no wool before, so the single piece is the refund, and the cell keeps
        // Ann's block.
        Assert.Equal((1, 1), (Items.slots.GetItemsAmount(wool), Map.GetBlock(Free).subId));
    }

    [Fact]
    public void FireworksTakeThePlaceOfTheChosenStackUntilItsCellIsClicked()
    {
        var wool = ItemBlocksManager.GetBlock(BlockId.Wool, 4)!;
        Items.slots.TryAdd(new VEItemInventory(wool, 8, stackable: true));
        // The wool has to lie among the shortcuts for this search to work, since FindIndex gives
        // -1 if it is not found.
        var slot = Array.FindIndex([.. Items.slots[SlotGroup.Shortcuts]], stack => stack?.item == wool);
        PanelHUD.Instance.ShowLayout(BedWarsMode.Playing);
        var hud = PanelsManager.ShowUIPanel<PanelHUD>();
        var bar = hud.shortcuts;
        Items.ChooseShortcut(slot);
        Assert.Equal((wool, slot), (hud.BuildingBar!.MaterialSelected, bar.GetHighlightedShortcutIndex()));

        // Taking fireworks clears the chosen material and the highlight, but leaves the stack in
        // its cell, so that one click chooses the wool again.
        TakeFireworks();
        Assert.Null(hud.BuildingBar.MaterialSelected);
        Assert.False(bar.GetShortcut(slot)!.IsHighlight);
        bar.GetShortcut(slot)!.Click();
        Assert.Equal(wool, hud.BuildingBar.MaterialSelected);

        TakeFireworks();
        Assert.True(_ground.Player.equipedItem is ItemWeapon { IsFireworks: true });
        // The second way out of the fireworks is a cell without a stack. The click gives the
        // player nothing new, but must still take the fireworks out of the hand.
        var empty = Array.IndexOf([.. Items.slots[SlotGroup.Shortcuts]], null);
        bar.GetShortcut(empty)!.Click();
        Assert.False(_ground.Player.equipedItem is ItemWeapon { IsFireworks: true });

        void TakeFireworks()
        {
            // The last active shortcut has to be clicked first, as the fireworks are taken from
            // the popup panel and not from the bar.
            bar.GetShortcut(bar.GetActivedShortcutsCount() - 1)!.Click();
            PanelsManager.GetUIPanel<PanelPopupActions>().TakeFireworks();
        }
    }

    [Fact]
    public void ALateJoinerSeesTheMapAsItIsAndTheNextRoundBeginsOnItAsShipped()
    {
        // The copy is made before any edit, as it is what Restore has to bring back.
        var shipped = Map.Copy();
        // Six pieces of wool, one above the other, from Free up to five cells higher. The topmost
        // is checked after the late start.
        var wall = Enumerable.Range(0, 6).Select(y => Put(Free + Vector3i.up * y, Wool)).ToArray();
        _ann.Do([.. wall, Destroy(OwnBed)]);
        // The record has to be taken before Restore, while the wall still stands and the bed is
        // gone, since it carries these changes to the late joiner.
        var received = Records.Decode<BedWarsStartGameParameters>(_logic.GetParametersForStartGameLater("Bob"));
        _logic.Ground!.Restore();
        Assert.Equal(BlockId.Air, Map.GetBlock(Free).blockID);
        Assert.True(_logic.Ground.HasBed(0));
        AssertSame(shipped, Map);

        // The local logic now plays the part of Bob. The wall is back and the bed is missing
        // again, although the map was as shipped a moment ago.
        Begin(received);
        Assert.Equal([true, false], Filled(Free + Vector3i.up * 5, OwnBed));
        // Whoever joins late has no team, but knows the teams of the others.
        Assert.Equal((Teams.None, 1, 0), (_logic.OwnTeam, _logic.TeamOf("Ann"), _logic.TeamOf("Carl")));
    }

    [Fact]
    public void EveryRowOfTheShopCostsItsPriceAndGivesItsGoods()
    {
        // The team is set on the player and not in the logic, which still has team 0. Wool,
        // stained glass and stained clay are expected in sub id 3 below.
        _ground.Player.teamId = 3;
        var rows = BedWarsShop.Tabs.SelectMany(tab => tab).ToArray();
        Assert.Equal(34, rows.Length);
        foreach (var row in rows)
        {
            // Emptying the inventory for each row lets Assert.Single prove two things: the price
            // was used up to the last piece, and the goods arrived as one stack.
            Items.Clean();
            var currency = Items.GetCurrency(row.currency)!;
            // One piece less than the price has to be refused, and the one added next makes it
            // exact. With a price of 4, the player has 3 and then 4.
            Items.AddItemIntoInventory(new VEItemInventory(currency.item, row.price - 1, stackable: true));
            Assert.False(Items.PurchaseItems(row));
            Items.AddItemIntoInventory(new VEItemInventory(currency.item, 1, stackable: true));
            Assert.True(Items.PurchaseItems(row));
            var carried = Enum.GetValues<SlotGroup>().SelectMany(group => Items.slots[group]);
            var bought = Assert.Single(carried.OfType<VEItemInventory>());
            Assert.Equal(row.item.amount, bought.amount);
            // Armour counts as defence straight after the purchase, without being put on, and no
            // other goods may give any.
            Assert.Equal(row.item.item is ItemArmor, Items.slots.GetDefense() > 0);
            if (bought.item is ItemBlock { id: BlockId.Wool or BlockId.StainedGlass or BlockId.StainedClay } block)
                Assert.Equal(3, block.subId);
            else
                Assert.Same(row.item.item, bought.item);
        }
    }

    [Fact]
    public void APurchaseWithoutRoomLiesOnTheGroundAndSaysSo()
    {
        var row = BedWarsShop.Tabs[0][0];
        var currency = Items.GetCurrency(row.currency)!;
        // One piece more than the price stays behind, so the stack of the currency keeps its slot
        // and paying makes no room for the goods. The loop below fills the remaining slots with
        // swords until TryAdd refuses one.
        Items.AddItemIntoInventory(new VEItemInventory(currency.item, row.price + 1, stackable: true));
        while (Items.slots.TryAdd(new VEItemInventory(ItemWeaponsManager.GetWeapon(WeaponId.DiamondSword)))) ;
        // The purchase succeeds in spite of the full inventory. The goods go to the ground, and a
        // popup tells the player.
        Assert.True(Items.PurchaseItems(row));
        Assert.Same(row.item.item, Assert.Single(Items.ground.Items).item_inventory.item);
        Assert.True(PanelsManager.GetUIPanel<PanelPopupOk>().active);
    }

    [Fact]
    public void EachLevelOfTheGeneratorIsPaidOnceByItsOwnTeam()
    {
        foreach (var currency in Items.Currencies)
            Items.AddItemIntoInventory(new VEItemInventory(currency.item, 100, stackable: true));
        for (var slot = 0; slot < BedWarsUpgrades.Slots; slot++)
        {
            // Four clicks for three levels: the last one finds the slot at its highest level and
            // must change nothing.
            for (var clicks = 0; clicks < 4; clicks++)
                _logic.UpgradeSummoner(slot);
            Assert.Equal(3, _logic.GetSummonerLevel(0, slot));
        }
        // Of the 100 pieces of each currency, 15, 15, 16 and 80 have been spent. A price taken for
        // the fourth click would show up here.
        Assert.Equal([85, 85, 84, 20], Items.Currencies.Select(currency => Items.GetCurrencyAmount(currency.currency_id)));

        // The texts hold the team, the slot and the level. Ann may not raise a slot of team 0, and
        // slot 4, level 4 and a text that is no number are ignored. Only "1, 2, 2" counts and puts
        // slot 2 at level 2. Slot 0 stands at 1 without a message that names it.
        _ann.Do(Upgrade("0\t1\t3"), Upgrade("1\t4\t1"), Upgrade("1\t1\t4"), Upgrade("1\t2\t2"), Upgrade("1\tx\t"));
        Assert.Equal([1, 0, 2, 0], Enumerable.Range(0, 4).Select(slot => _logic.GetSummonerLevel(1, slot)));
    }

    [Fact]
    public void OwnArrowsAreShotInTheWaitingRoomAndThoseOfTheInventoryInTheRound()
    {
        var arrow = ItemWeaponsManager.GetWeapon(WeaponId.Arrow)!;
        // This arrow belongs to the player's own lasting items and not to the inventory of the
        // round, so it is no ammunition while the status is Playing.
        VEPlayerData.Items.SetWeaponCount(WeaponId.Arrow, 1);
        Assert.False(_logic.Rules.HasAmmo(arrow));
        // The rules look at the status at each call, so changing it is enough to make the same
        // arrow usable.
        _logic.status = GameStatus.Idle;
        Assert.True(_logic.Rules.HasAmmo(arrow));
        _logic.Rules.ConsumeAmmo(arrow);
        Assert.Equal(0, arrow.Count);
    }

    [Fact]
    public void AWeaponThatOnlyPushesIsFeltAndCostsNoHealth()
    {
        const int RabbitSword = 927, CatPaw = 919;
        // Null and 0 differ: with null a weapon deals no blow at all, while 0 is a blow that
        // pushes without hurting.
        Assert.Null(_logic.Rules.GetMeleeDamage(ItemWeaponsManager.GetWeapon(CatPaw)));
        var damage = _logic.Rules.GetMeleeDamage(ItemWeaponsManager.GetWeapon(RabbitSword));
        Assert.Equal(0, damage);
        // A second passes before the place is noted, so that movement left over from the start is
        // not taken for the push.
        _ground.Scene.Run(1);
        var place = _ground.Player.position;
        _ann.Do(new NetworkMsgPlayerActionAttack
        {
            playerId = _ground.Player.identify, damage = damage!.Value, hitNormal = Vector3.UnitX,
        });
        _ground.Scene.Run(0.3);
        Assert.True(Vector3.Distance(place, _ground.Player.position) > 0.5f);
        Assert.Equal(LocalPlayer.FullHealth, _ground.Player.hp);
    }

    [Fact]
    public void OfTwoSimultaneousBuyersOfALevelOneGetsTheMoneyBack()
    {
        Items.AddItemIntoInventory(new VEItemInventory(Items.GetCurrency(2)!.item, 1, stackable: true));
        // The level is paid for at once, before it is known whether a team mate has bought the
        // same one.
        _logic.UpgradeSummoner(1);
        Assert.Equal(0, Items.GetCurrencyAmount(2));
        // The message comes twice, but the money may come back only once.
        _carl.Do(Upgrade("0\t1\t1"), Upgrade("0\t1\t1"));
        // The smaller id in ordinal order wins. If that is the local player, the piece stays
        // spent; otherwise it is returned. The slot is at level 1 in both cases, not 2.
        var isFirst = string.CompareOrdinal(_ground.Player.identify, "Carl") < 0;
        Assert.Equal((isFirst ? 0 : 1, 1), (Items.GetCurrencyAmount(2), _logic.GetSummonerLevel(0, 1)));
    }

    [Fact]
    public void OnlyTheMasterGivesAnythingAway()
    {
        // Carl is not the master, so neither this gift to the local player nor the generator state
        // that follows may have an effect.
        var gift = $"{_ground.Player.identify}\t0\t50\t50\t50\t50";
        _carl.Do(new NetworkMsgPlayerLogicRelated
        {
            game = GameIds.BedWars, action = (byte)BedWarsAction.ServerPickTeamIngots, parameters = gift,
        });
        // Each of the eight words has all bits set, which reads as level 3 with a count of 16383.
        // Had the record been accepted, slot 1 of team 0 would not be at level 0 below.
        _carl.State.game_data!.gameRelatedData = Records.Encode(new BedWarsServerData
        {
            summoners_data_teams = [.. Enumerable.Repeat(ushort.MaxValue, 8)], summoners_data_diamonds = [1, 1],
            summoners_data_crystals = [1, 1, 1],
        });
        _carl.Do();
        _ground.Scene.Run(2);
        Assert.Equal((0, 0), (Items.GetCurrencyAmount(0), _logic.GetSummonerLevel(0, 1)));
    }

    /// <summary>
    /// The two highest bits hold the level and the other 14 the count: 0xC005 is 3 and 5, and
    /// 0x3FFF is level 0 with the largest count, 16383.
    /// </summary>
    [Theory]
    [InlineData(0xC005, 3, 5)]
    [InlineData(0x3FFF, 0, 16383)]
    public void ASlotOfAGeneratorIsTwoBytes(ushort word, int level, int count)
    {
        Assert.Equal(new SummonerSlot(level, count), SummonerSlot.FromWord(word));
        Assert.Equal(word, new SummonerSlot(level, count).ToWord());
    }

    private static NetworkMsgPlayerLogicRelated Upgrade(string parameters) =>
        new() { game = GameIds.BedWars, action = (byte)BedWarsAction.UpgradeSummoner, parameters = parameters };

    /// <summary>
    /// Do without any action passes on just the state, so the team and the status are set before
    /// it.
    /// </summary>
    private static void Play(FarPlayer player, int team)
    {
        player.State.game_data = new NetworkMsgPlayerRegularDataGame { teamId = (sbyte)team };
        player.State.SetByteValues(GameStatus.Playing, StandOnMapCategory.Game, BlockDirection.Forward);
        player.Do();
    }

    /// <summary>
    /// Fails at the first cell that differs and names it. Cells above a height of 100 are not
    /// compared.
    /// </summary>
    private static void AssertSame(Map expected, Map actual) => Map.ExecuteForBlocks(
        Vector3i.zero, new Vector3i(Map.MaskX, 100, Map.MaskZ), (x, y, z) =>
        {
            if (expected.GetBlock(x, y, z) != actual.GetBlock(x, y, z))
                Assert.Fail($"{x}, {y}, {z}: {expected.GetBlock(x, y, z)} has become {actual.GetBlock(x, y, z)}");
        });

    /// <summary>
    /// Evaluated lazily, so the map is read when the assertion runs through the result.
    /// </summary>
    private IEnumerable<bool> Filled(params Vector3i[] cells) => cells.Select(cell => Map.GetBlock(cell).hasValue);

    /// <summary>
    /// Starts a round from an encoded record, as the logic expects it. The player's team is copied
    /// by hand afterwards, since OwnTeam is known only once the record has been read.
    /// </summary>
    private void Begin(BedWarsStartGameParameters parameters)
    {
        _logic.SetParametersForStartGame(Records.EncodeLZ4(parameters));
        _ground.Player.teamId = _logic.OwnTeam;
    }
}
