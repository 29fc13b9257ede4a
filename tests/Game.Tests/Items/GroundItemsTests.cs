/*
 * Plays whole rounds against a local server to check that an item on the ground goes to one player
 * and that only the master decides who that is. TradingRounds is the round the local player runs;
 * a test either hosts it, which makes the local player master, or joins a peer that is master.
 * Peers act through the messages that Tell sends, and Picks reads what they were told in return,
 * while Carried shows what the local player got. A round has to be running before Items is used.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

/// <summary>The local player and others play in a room where items lie on the ground.</summary>
[Collection(GameScene.Name)]
public sealed class GroundItemsTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    /// <summary>
    /// The two places are about 8.5 apart (6 along x and 6 along z), which is out of reach for
    /// picking up.
    /// </summary>
    private static readonly Vector3 _place = new(8, 2, 8), _far = new(2, 2, 2);

    private readonly OnlineGame _game = new(server);
    private readonly TradingRounds _logic = new();

    /// <summary>
    /// Null until SetParametersForStartGame has run, so tests touch it only once the round is
    /// playing.
    /// </summary>
    private VEItemsSystemManager Items => _logic.items_system!;

    private int Carried => Items.slots.GetItemsAmount(Iron);

    private static VEItem Iron => ItemWeaponsManager.GetWeapon(WeaponId.Iron);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheMasterGivesAnItemToOneNearbyPlayerAndInformsAll()
    {
        _game.Host(_logic);
        var (first, second) = (_game.Admit(), _game.Admit());
        Begin();
        Stand(first, _place);
        Stand(second, _place);
        // The master itself stands out of reach, so the picker has to be one of the two guests and
        // Carried has to stay 0.
        PlayersManager.localPlayer.Teleport(_far);
        _game.Run(0.5);
        Items.ground.Add("sys_0", new VEItemInventory(Iron, 3, true), _place, _place);
        _game.RunUntil(() => Picks(first).Count > 0);
        // The extra two seconds give a wrong second decision time to arrive, which Assert.Single
        // would then catch.
        _game.Run(2);

        var pick = Assert.Single(Picks(first));
        Assert.Equal("sys_0", pick.item_id);
        Assert.Contains(pick.picker, (string[])[first.Id, second.Id]);
        Assert.Equal(pick.picker, Assert.Single(Picks(second)).picker);
        Assert.Equal((0, 0), (Carried, Items.ground.Items.Count));
    }

    /// <summary>The old master leaves just before or just after telling the others who got the item.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhenTheMasterIsKilledTheItemIsStillGivenOnce(bool hasDecided)
    {
        // Here the peer is the master and the local player a guest, who learns of the item only by
        // message.
        var master = _game.JoinPeer(_logic);
        master.Welcome(GameStatus.Playing, [1]);
        _game.RunUntil(() => IsPlaying);
        var other = _game.Admit();
        Stand(other, _place);
        PlayersManager.localPlayer.Teleport(_place);
        // The id starts with the sender's own actor number, as a player may only drop items under
        // their own.
        Tell(master, _far, new NetworkMsgPlayerDropItem
        {
            item_id = $"{master.Rooms.Room!.Self.ActorNumber}_0", item = ItemsManager.ItemToStringId(Iron), amount = 2, position = _place,
        });
        _game.Run(2);
        Assert.Single(Items.ground.Items);

        // With true the old master has already named the other player. With false both candidates
        // stand at the item, and whoever decides after the master has left may choose either.
        if (hasDecided)
            Tell(master, _far, new NetworkMsgPlayerServerPickItem { item_id = Items.ground.Items[0].id, picker = other.Id });
        master.Rooms.LeaveRoom();
        _game.Run(3);

        var given = Assert.Single(Picks(other));
        // The local player carries the 2 pieces only if the other was not chosen, so the item is
        // neither lost nor doubled whoever wins.
        Assert.Equal((given.picker == other.Id ? 0 : 2, 0), (Carried, Items.ground.Items.Count));
    }

    [Fact]
    public void OnlyTheMasterGivesItemsAwayAndPlayersOnlyDropTheirOwn()
    {
        _game.Host(_logic);
        var thief = _game.Admit();
        Begin();
        Items.ground.Add("sys_0", new VEItemInventory(Iron), _place, _place);
        PlayersManager.localPlayer.Teleport(_far);
        // None of these three messages may have an effect: a guest is not the master, and neither
        // "1_0" nor "supply_1" is an id of the thief's own.
        Tell(thief, _far, new NetworkMsgPlayerServerPickItem { item_id = "sys_0", picker = thief.Id });
        Tell(thief, _far, new NetworkMsgPlayerDropItem { item_id = "1_0", item = "WP_401", amount = 1, position = _place });
        Tell(thief, _far, new NetworkMsgPlayerDropItem { item_id = "supply_1", item = "WP_401", amount = 1, position = _place });
        _game.Run(2);
        Assert.Null(Assert.Single(Items.ground.Items).picker);

        // An item that is thrown away leaves the inventory, and a player who joins later learns where it lies.
        Items.AddItemIntoInventory(new VEItemInventory(Iron, 7, true));
        Items.DropFromSlot(new(SlotGroup.Shortcuts, 0), 3);
        var late = _game.Admit();
        Assert.Equal(4, Carried);
        Assert.True(late.Calls.Single(call => call.Name == "OnMsgPlayerReadyResponse").TryRead<NetworkMsgResponseData>(0, out var round));
        // The 1 is the item placed at the start, the 3 is what was dropped from the stack of 7.
        Assert.Equal([1, 3], round.ground_items!.Select(item => item!.amount));
    }

    /// <summary>Somebody with a full inventory who stays beside an item must not pick it up and drop it for ever.</summary>
    [Fact]
    public void WhoDropsAnItemGetsItBackOnlyAfterAWalk()
    {
        _game.Host(_logic);
        _game.Admit();
        Begin();
        Items.AddItemIntoInventory(new VEItemInventory(Iron, 7, true));
        Items.DropFromSlot(new(SlotGroup.Shortcuts, 0), 3);
        var place = Items.ground.Items[0].position;
        PlayersManager.localPlayer.Teleport(place);
        // Six seconds on the very spot must not bring the 3 pieces back; only going away and
        // returning does, which makes 4 + 3 = 7.
        _game.Run(6);
        Assert.Equal(4, Carried);

        PlayersManager.localPlayer.Teleport(_far);
        _game.Run(4);
        PlayersManager.localPlayer.Teleport(place);
        _game.Run(2);
        Assert.Equal(7, Carried);
    }

    private void Begin()
    {
        MsgCountingStart.TriggerNetworkEvent();
        _game.RunUntil(() => _logic.status == GameStatus.Playing && IsPlaying);
    }

    private static void Stand(Peer peer, Vector3 place) => Tell(peer, place);

    /// <summary>
    /// Each message carries a position as well as the actions, so a peer that acts is also moved to
    /// the given place.
    /// </summary>
    private static void Tell(Peer peer, Vector3 place, params NetworkMsgPlayerAction[] actions)
    {
        var state = new NetworkMsgPlayerRegularData { position = place, actions = [.. actions] };
        state.SetByteValues(GameStatus.Playing, StandOnMapCategory.Game, BlockDirection.Forward);
        peer.Call("OnMsgUpdatePlayerNow", Records.Encode(state));
    }

    private static List<NetworkMsgPlayerServerPickItem> Picks(Peer peer) =>
        peer.ActionsReceived<NetworkMsgPlayerServerPickItem>();

    /// <summary>An endless round in which the master decides who picks up which item.</summary>
    private sealed class TradingRounds : LogicBase
    {
        /// <summary>
        /// The system is created once and emptied for each later start, so a reference to it stays
        /// valid between rounds.
        /// </summary>
        public override void SetParametersForStartGame(byte[]? parameters)
        {
            items_system ??= VEItemsSystemManager.Create(new VECurrency(0, WeaponId.Iron, VEColors.green));
            items_system.Clean();
        }

        public override IEnumerator<Wait> StartGameLogic()
        {
            _gameMap = _homeMap;
            SetPlayerStandOnMap(StandOnMapCategory.Game);
            PanelsManager.ShowUIPanel<PanelHUD>();
            yield return FadeIn();
            Player.TakeRole(new PlayerRole { Hand = () => items_system?.HeldItem });
            // Runs once a frame on whichever client plays, master or not. That is how the local
            // player can take over the decision when the master leaves during a round.
            while (status == GameStatus.Playing)
            {
                items_system!.ground.MasterCheckPickGroundItems();
                yield return Wait.Frame;
            }
        }
    }
}
