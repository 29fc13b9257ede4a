/*
 * Sends messages in the name of other players and checks what they do to the local player, the
 * running game and the map. xUnit makes a new instance for each test, so a test starts with a
 * fresh Playground, a WatchedGame that notes its calls as text, and the far player Ann. A test
 * changes Ann's State, passes messages to Do or Send, and reads Me, Shown, the noted calls or the
 * map. After Send the tests run the scene themselves, while the result of Do is mostly read at
 * once.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

/// <summary>Tests when the actions of other players take effect, and the actions that do not change the map.</summary>
[Collection(GameScene.Name)]
public sealed class RemoteActionTests : IDisposable
{
    private readonly Playground _ground = new();
    private readonly WatchedGame _game = WatchedGame.Play(GameIds.Snowball);
    private readonly FarPlayer _ann;

    public RemoteActionTests()
    {
        _ann = new FarPlayer(_ground, "Ann");
        // Calls noted while Ann was set up would spoil the exact comparisons in the tests.
        _game.Calls.Clear();
    }

    private LocalPlayer Me => _ground.Player;

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void ActionsKeepTheirOrderAndTheirDistances()
    {
        // Ann's clock shows 100 when the deeds leave, so deeds 1 to 3 are due 0.21, 0.26 and 0.31
        // seconds later. Deed 4 has an earlier time but was sent after deed 3, so it waits behind
        // it. Deed 5 belongs to another game and is not counted.
        _ann.State.lapsedTime = 100;
        _ann.Send(Deed(1, 100.21f), Deed(2, 100.26f), Deed(3, 100.31f), Deed(4, 100.1f), Deed(5, 0, GameIds.BedWars));
        List<int> counts = [];
        // The steps end 0.2, 0.25, 0.3 and 0.35 seconds after the start. Deeds 3 and 4 both fall
        // into the last one, so the count goes from 2 to 4.
        foreach (var seconds in (double[])[0.2, 0.05, 0.05, 0.05])
        {
            _ground.Scene.Run(seconds);
            counts.Add(_game.Calls.Count);
        }
        Assert.Equal([0, 1, 2, 4], counts);
        Assert.Equal("Ann does 4", _game.Calls[^1]);
    }

    [Fact]
    public void AHitCostsWhatArmourLeavesAndTheFirstKillerStays()
    {
        var bob = new FarPlayer(_ground, "Bob");
        Me.defense = 0.25f;
        // Armour of 0.25 leaves 15 of the 20, so 85 of 100 remain. Negative damage does not heal,
        // and an attack on Bob does not kill him here, however strong it is.
        _ann.Do(Hit(20), Hit(-50), new NetworkMsgPlayerActionAttack { playerId = "Bob", damage = 500 });
        Assert.Equal((85, true), (Me.hp, bob.Shown.IsAlive));

        _game.status = GameStatus.Idle;
        _ann.Do(Hit(20));
        _game.status = GameStatus.Playing;
        // The hit outside the running round cost nothing, so 85 - 75 leaves 10 and Ann's next 15
        // make it -5. Bob's hit finds a dead player: it neither takes more health nor replaces the
        // killer.
        Me.hp -= 75;
        _ann.Do(Hit(20));
        bob.Do(Hit(20));
        Assert.Equal((-5, "Ann"), (Me.hp, Me.killedBy));
    }

    [Fact]
    public void AHitFromBeforeTheRevivalCostsNothing()
    {
        _ann.Do();
        // The hit is stamped one second ahead and the scene then runs for two, so the revival
        // comes about one second after the time of the hit.
        var hit = Hit(20, Time.Real + 1);
        _ground.Scene.Run(2);
        (Me.hp, Me.killedBy) = (0, Me.identify);
        Me.OnDead();
        Me.OnRevive();

        // Ann's state is up to date again and only the hit in it is old, so its own time must rule
        // it out.
        _ann.State.lapsedTime = (float)Time.Real;
        _ann.Do(hit);
        Assert.Equal(100, Me.hp);
        _ground.Scene.Run(1);
        _ann.State.lapsedTime = (float)Time.Real;
        _ann.Do(Hit(20, Time.Real));
        Assert.Equal(80, Me.hp);
    }

    [Fact]
    public void APlayerOutOfSightCanTalkButNotTouchAnything()
    {
        _ann.Shown.isHidden = true;
        _ann.Do(Hit(20), new NetworkMsgPlayerPlayEmotion { id = EmoteClips.FirstDance }, Deed(1, 0),
            new NetworkMsgPlayerChat { message = "Hi" }, new NetworkMsgPlayerUpdateStatistics { ping = 42 });
        // Ann is back in sight and sends once more. A hit or a dance that was merely put off would
        // show now.
        _ann.Shown.isHidden = false;
        _ann.Do();

        Assert.Equal((LocalPlayer.FullHealth, null, 42), (Me.hp, _ann.Shown.tpvController.PlayingEmotion, _ann.Shown.ping));
        Assert.Equal(["Ann does 1"], _game.Calls);
        Assert.Contains("Hi", _ground.Messages[^1]);
    }

    /// <summary>
    /// In the coloured rows the line break becomes a space. Type 0 takes the given colour, has a
    /// default for null, and uses FFFFFF for a text that is no colour, so its brackets do not reach
    /// the line. Type 2 ignores the given colour and colours letter by letter. Type 1 passes the
    /// message on unchanged, and type 3 gives no line.
    /// </summary>
    [Theory]
    [InlineData(0, null, "[FFFF55]a b[-]")]
    [InlineData(0, "55FF55", "[55FF55]a b[-]")]
    [InlineData(0, "b]Admin: [", "[FFFFFF]a b[-]")]
    [InlineData(2, "000000", "[FFFF55]a[-][FFE355] [-][FFC655]b[-]")]
    [InlineData(3, null, null)]
    [InlineData(1, null, "[55FF55]OK!!![-]", "[55FF55]OK!!![-]")]
    public void ChatIsOneLineInItsColours(byte type, string? colors, string? line, string message = "a\nb") =>
        Assert.Equal(line, new NetworkMsgPlayerChat { color_type = type, colors = colors, message = message }.ToColoredText());

    [Fact]
    public void AMutedPlayerIsNotRead()
    {
        _ann.Shown.muteOn = true;
        _ann.Do(new NetworkMsgPlayerChat { message = "Listen" });
        Assert.DoesNotContain(_ground.Messages, line => line.Contains("Listen"));
    }

    [Fact]
    public void AFriendRequestIsShownOnceForEachStayAndNeverFromAMutedPlayer()
    {
        var request = new NetworkMsgPlayerFriendRequest { request_friend_id = Me.identify };
        var bob = new FarPlayer(_ground, "Bob");
        bob.Shown.muteOn = true;
        // Bob asks first, while no other request could have opened a panel.
        Assert.False(IsShownAfterRequestOf(bob));
        Assert.True(IsShownAfterRequestOf(_ann));
        // A round that begins hides all panels. The request is shown again after it.
        PanelsManager.HideAllUIPanels();
        // Ann's older request comes up first and Cleo's waits behind it. The two declines prove
        // this, because Decline checks the name on the panel.
        Assert.True(IsShownAfterRequestOf(new FarPlayer(_ground, "Cleo")));
        Decline("Ann");
        Decline("Cleo");
        Assert.False(IsShownAfterRequestOf(_ann));

        // Leaving ends the stay, and the declined request is forgotten with it.
        PlayersManager.OnRemotePlayerDisconnected("Ann");
        Assert.True(IsShownAfterRequestOf(new FarPlayer(_ground, "Ann")));

        void Decline(string asking)
        {
            var panel = PanelsManager.GetShownPanel<PanelRequestFriend>()!;
            Assert.Contains(panel.GameObject.GetComponentsBelow<Label>(), label => label.Text.Contains(asking));
            panel.GameObject.GetComponentsBelow<Button>().First(button => button.Shortcuts.Contains(Key.N)).Click();
            // The next waiting request needs some frames to appear after the click.
            _ground.Scene.Run(0.1);
        }

        bool IsShownAfterRequestOf(FarPlayer player)
        {
            player.Do(request);
            _ground.Scene.Run(0.1);
            return PanelsManager.GetShownPanel<PanelRequestFriend>() != null;
        }
    }

    [Fact]
    public void ARemotePlayerSitsOnAChairUntilMoving()
    {
        var chair = _ground.Put(0, 0, 3, new DataBlock(ItemBlocksManager.Blocks.First(item => item.block is ChairBlock).block));
        _ann.Do(FarPlayer.Operate(chair + Vector3i.right, BlockOperations.SitDown, "0,0,0"));
        Assert.False(_ann.Shown.IsSitDown);
        // Ann walks up to the chair, then into its cell, and sits down there. The state after that
        // has the same position, so she stays seated.
        _ann.State.position = chair + new Vector3(0.5f, 0, -0.5f);
        _ann.Do();
        _ann.State.position = chair + new Vector3(0.5f, 0, 0.5f);
        _ann.Do(FarPlayer.Operate(chair, BlockOperations.SitDown, "0,0,0"));
        _ann.Do();
        Assert.True(PlayersManager.IsSeatTaken(chair));

        _ann.State.position.X += 1;
        _ann.Do();
        Assert.False(_ann.Shown.IsSitDown);
    }

    [Fact]
    public void APlayerWhoSatDownOutOfSightIsFoundSitting()
    {
        var chair = _ground.Put(0, 0, 5, new DataBlock(ItemBlocksManager.Blocks.First(item => item.block is ChairBlock).block));
        // The operation arrives while Ann is hidden and is not sent again, so it has to be
        // remembered until she is seen.
        _ann.Shown.isHidden = true;
        _ann.State.position = chair + new Vector3(0.5f, 0, 0.5f);
        _ann.Do(FarPlayer.Operate(chair, BlockOperations.SitDown, "0,0,0"));
        _ann.Shown.isHidden = false;
        _ann.Do();
        Assert.True(_ann.Shown.IsSitDown);
    }

    [Fact]
    public void ARideIsRepeatedForANewMemberAndContinuesForTheOthers()
    {
        var rail = new DataBlock(ItemBlocksManager.Blocks.First(item => item.block.GetType() == typeof(RailBlock)).block);
        var track = Enumerable.Range(0, 12).Select(ahead => _ground.Put(2, 0, ahead, rail)).ToList();
        Me.PutOnRailCart(ItemCartsManager.Carts[1].id, track[0], BlockDirection.Forward);
        _ground.Scene.Run(2);
        // The cart has moved on from track[0] by now. The message for Bob must name the present
        // cell, or he would see the ride begin too far back.
        var passing = Me.FeetCell;

        var bob = new FarPlayer(_ground, "Bob");
        bob.Do();
        var ride = Assert.Single(_ground.TakeSent<NetworkMsgPlayerStartDrive>());
        Assert.Equal((ItemCartsManager.Carts[1].id, passing), (ride.cart, ride.block_pos));

        _ann.State.lapsedTime = ride.occurredTime;
        _ann.Do(ride);
        _ground.Scene.Run(1);
        // The same message again, during the ride, must not put the cart back on its first cell.
        _ann.Do(ride);
        Assert.True(_ann.Shown.isOnRail && _ann.Shown.FeetCell.z > passing.z);
    }

    [Fact]
    public void NoEmptyCartShowsTheRideOfAGhost()
    {
        var rail = new DataBlock(ItemBlocksManager.Blocks.First(item => item.block.GetType() == typeof(RailBlock)).block);
        var ride = new NetworkMsgPlayerStartDrive { cart = ItemCartsManager.Carts[0].id, block_pos = _ground.Put(2, 0, 0, rail) };
        _ann.State.bool_values |= NetworkMsgPlayerRegularData.Unseen;
        _ann.Do(ride);
        Assert.False(_ann.Shown.isOnRail);
    }

    [Theory]
    [InlineData(WeaponId.Arrow, 1)]
    [InlineData(WeaponId.BlueSnowball, 1)]
    [InlineData(1, 0)]
    public void ARemotePlayersShotFliesHereToo(int itemId, int flying)
    {
        var from = _ann.Shown.position + Vector3.UnitY;
        _ann.Do(new NetworkMsgPlayerActionFire { itemId = itemId, position = from, direction = Vector3.UnitX });
        _ground.Scene.Run(0.1);
        var ammos = VEPersistent.instance.GameObject.GetComponentsBelow<AmmoBase>();
        // Only active ammo more than half a block from its start counts, so a shot that appears
        // but does not move fails the test.
        Assert.Equal(flying, ammos.Count(ammo => ammo.active && ammo.position.X > from.X + 0.5f));
    }

    [Fact]
    public void APaintingWaitsForItsMapAndTakesOnlyEmptyCells()
    {
        // This logic has no map yet, so the paintings wait. They cover one free cell, the stone
        // itself, and ten cells along each axis.
        var logic = NetworkRoom.logic = new WatchedGame { status = GameStatus.Playing };
        var wall = _ground.Put(0, 0, 2, new DataBlock(BlockId.Stone));
        var cell = wall + Vector3i.back;
        _ann.Do(Painting(cell, cell), Painting(wall, wall), Painting(cell, cell + Vector3i.one * 9));
        Assert.Empty(logic.putPaintings);

        // Setting the map hangs the waiting paintings in their order, but not the large one. The
        // second is listed although its cell keeps the stone.
        logic.SetGameMap(MapsManager.activedMapManager!);
        Assert.Equal([cell, wall], logic.putPaintings.Select(painting => painting.blockMin));
        Assert.Equal(BlockId.Placehold, _ground.Map.GetBlock(cell).blockID);
        Assert.Equal(BlockId.Stone, _ground.Map.GetBlock(wall).blockID);
    }

    [Fact]
    public void OnlyPaintingsInTheWaitingRoomCanBeForbidden()
    {
        NetworkRoom.room!.allowPaintings = false;
        var wall = _ground.Put(3, 2, 0, new DataBlock(BlockId.Stone)) + Vector3i.forward;
        var waiting = Painting(wall + Vector3i.up, wall + Vector3i.up);
        waiting.standOnMap = StandOnMapCategory.WaitingRoom;
        _ann.Do(Painting(wall, wall), waiting);

        Assert.Equal(wall, Assert.Single(NetworkRoom.logic!.putPaintings).blockMin);
    }

    [Fact]
    public void OfPaintingsThatWereHungInOnePlaceTheFirstToReachTheRoomStays()
    {
        var wall = _ground.Put(3, 2, 0, new DataBlock(BlockId.Stone)) + Vector3i.forward;
        var own = Painting(wall, wall);
        own.isUnderWay = true;
        var logic = NetworkRoom.logic!;
        logic.AddPutPaintingAction(own);
        // Read after the own painting was hung, so the + 1 below is that painting coming back when
        // Ann's takes its place.
        var left = VEPlayerData.Paintings;
        _ann.Do(Painting(wall, wall));
        // This one meets a painting of Ann's that is not under way, and changes nothing.
        _ann.Do(Painting(wall, wall));

        Assert.Equal(_ann.Shown.identify, Assert.Single(logic.putPaintings).author);
        Assert.Equal(BlockId.Placehold, _ground.Map.GetBlock(wall).blockID);
        Assert.Equal(left + 1, VEPlayerData.Paintings);
    }

    /// <summary>
    /// Both corners belong to the painting, so equal corners cover one cell. The position is the
    /// middle of the min cell, whatever max is.
    /// </summary>
    internal static NetworkMsgPlayerActionPutPainting Painting(Vector3i min, Vector3i max) => new()
    {
        standOnMap = StandOnMapCategory.Game,
        albumId = FarPlayer.SmallPainting.itemAlbum.id,
        paintingId = FarPlayer.SmallPainting.itemPaintingMeta.id,
        position = min + new Vector3(0.5f),
        forward = -Vector3.UnitZ,
        blockMin = min,
        blockMax = max,
    };

    private static NetworkMsgPlayerLogicRelated Deed(byte code, float time, string game = GameIds.Snowball) =>
        new() { action = code, occurredTime = time, game = game };

    /// <summary>
    /// Without a time the hit carries 0, and the tests that leave it out expect it to count at
    /// once.
    /// </summary>
    private NetworkMsgPlayerActionAttack Hit(float damage, double time = 0) =>
        new() { playerId = Me.identify, damage = damage, occurredTime = (float)time };
}
