/*
 * Plays the local game as a player who joins or hosts a room, while Peers act as the other members
 * by script. A test usually lets a peer host, has _game join, and then makes the peer answer, keep
 * silent or disconnect. The handshake goes one way: the game sends OnMsgPlayerReady, and a peer's
 * Welcome answers with OnMsgPlayerReadyResponse and OnMsgPlayerReadyToo. In a crafting room the
 * game first asks for the map with OnMsgMapsData. Results are read from static state such as
 * NetworkRoom, PlayersManager and MapsManager, after Run or RunUntil has let time pass.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

/// <summary>
/// Whatever happens to the master or the server while a player joins a room, the player must end up playing or in the lobby.
/// </summary>
[Collection(GameScene.Name)]
public sealed class EntranceTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    /// <summary>
    /// xUnit builds a new instance of the class for each test, so the game is new each time, while
    /// the class fixture shares one server between the tests.
    /// </summary>
    private readonly OnlineGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void IfTheMasterLeavesWithoutRespondingTheNextIsAsked()
    {
        var (first, second) = (_game.NewPeer(), _game.NewPeer());
        var room = first.Host(isCrafting: false, Records.EncodeLZ4(GameMaps));
        second.Join(room);
        var logic = new PlainRounds();
        _game.Join(room, logic);
        // The request reaches members other than the master too, so having it does not entitle
        // second to answer. Its response with Summary must therefore be ignored as long as first
        // is in the room.
        _game.RunUntil(() => second.HasGot("OnMsgPlayerReady"));
        second.Welcome(GameStatus.Summary);
        _game.Run(1);
        Assert.False(logic.HasEntered);

        // HasGot searches all recorded calls. Without clearing them, the next wait would end at
        // once on the earlier request.
        second.Calls.Clear();
        first.Rooms.Disconnect();
        _game.RunUntil(() => second.HasGot("OnMsgPlayerReady"));
        second.Welcome(GameStatus.Playing, [7]);
        _game.RunUntil(() => logic.RoundsBegun == 1);

        Assert.Equal([7], logic.Parameters);
        Assert.Equal([second.Id], PlayersManager.remotePlayers.Keys);
    }

    [Fact]
    public void AJoiningPlayerWhoIsLeftAloneTakesOverTheRoom()
    {
        var master = _game.NewPeer();
        _game.Join(master.Host(isCrafting: false, Records.EncodeLZ4(GameMaps)));
        master.Rooms.Disconnect();
        // Nobody has answered the handshake. The game is now the only member, so it must become
        // the master and start playing by itself.
        _game.RunUntil(() => IsPlaying && NetworkRoom.IsMasterClient);

        // A response to a newcomer shows that the game really does the master's work, and does not
        // merely hold the title.
        Assert.True(_game.Admit().HasGot("OnMsgPlayerReadyResponse"));
    }

    [Fact]
    public void AJoiningPlayerWhoBecomesTheMasterGetsTheRoundFromTheNextMember()
    {
        var logic = new PlainRounds();
        var master = _game.JoinPeer(logic);
        // The order of joining matters: next enters before late, so next is the one whose round
        // counts once the master has gone.
        var (next, late) = (_game.NewPeer().Join(NetworkRoom.room!.id), _game.NewPeer().Join(NetworkRoom.room.id));

        master.Rooms.Disconnect();
        _game.RunUntil(() => next.HasGot("OnMsgPlayerReady"));
        // This response comes from the wrong member. Its parameter 9 must be dropped in favour of
        // the 7 that next sends later.
        late.Welcome(GameStatus.Playing, [9]);
        late.Call("OnMsgPlayerReady", late.Profile);
        _game.Run(0.2);
        next.Welcome(GameStatus.Playing, [7]);
        // A member who has asked too early is told to ask again.
        _game.RunUntil(() => logic.RoundsBegun == 1 && late.HasGot("OnMsgPlayerReadyResponse"));
        // The early answer carries no arguments, so StatusesSentTo skips it. A status may come
        // only after late has asked a second time.
        Assert.Empty(StatusesSentTo(late));
        late.Call("OnMsgPlayerReady", late.Profile);
        _game.RunUntil(() => StatusesSentTo(late).Any());

        Assert.Equal([7], logic.Parameters);
        Assert.Equal([GameStatus.Playing], StatusesSentTo(late));
    }

    [Fact]
    public void OnlyTheNextMemberSendsTheRoundToANewMaster()
    {
        var master = _game.JoinPeer(new PlainRounds());
        master.Welcome(GameStatus.Playing);
        _game.RunUntil(() => NetworkRoom.logic!.HasEntered);

        // The master itself asks here, like a member who became the master while still joining.
        // The game is the next member and must send it the round, but must leave late to the
        // master.
        master.Call("OnMsgPlayerReady", master.Profile);
        var late = _game.Admit();
        _game.RunUntil(() => master.HasGot("OnMsgPlayerReadyToo"));

        Assert.Equal([GameStatus.Playing], StatusesSentTo(master));
        Assert.Empty(StatusesSentTo(late));
    }

    /// <summary>
    /// Expected positions have the height 2. In the first row x = 40 lies beyond the floor and ends
    /// at 15.5, while z = 3.2 moves to 3.5, the middle of its cell. In the third row there is
    /// ground below (2.2, 7), so x and z stay and the player only comes down from 12. Without a
    /// floor the player ends at (7.5, 7.5).
    /// </summary>
    [Theory]
    [InlineData(true, 40, 9, 3.2f, 15.5f, 3.5f)]
    [InlineData(true, 2, -5, 2, 2.5f, 2.5f)]
    [InlineData(true, 2.2f, 12, 7, 2.2f, 7)]
    [InlineData(false, 40, 9, 3, 7.5f, 7.5f)]
    public void ASpawnOverTheVoidIsMovedToTheGround(bool hasFloor, float x, float y, float z, float safeX, float safeZ)
    {
        var map = hasFloor ? Records.Decode<Map>(Floor) : new Map();
        map.spawnPosition = new Vector3(x, y, z);

        _game.Host(new PlainRounds(), home: map);
        // Gives a player who starts in the air time to land before the position is measured.
        _game.Run(3);

        Assert.True(IsPlaying);
        Assert.InRange(Vector3.Distance(new Vector3(safeX, 2, safeZ), PlayersManager.localPlayer.position), 0, 0.1f);
    }

    [Fact]
    public void WhenSomebodyJoinsAllReserveTheCellsOfPaintingsThatABlockHadFilled()
    {
        var cell = new Vector3i(4, 3, 4);
        _game.Host(new PlainRounds());
        var map = MapsManager.activedMap!;
        var painting = RemoteActionTests.Painting(cell, cell);
        painting.standOnMap = StandOnMapCategory.WaitingRoom;
        NetworkRoom.logic!.AddPutPaintingAction(painting);
        // Filling and emptying the cell leaves it empty although the painting's action is still
        // recorded. The newcomer's arrival must turn it into Placehold again.
        map.ChangeBlock(cell, new DataBlock(PistonBlock.HeadId));
        map.ChangeBlock(cell, DataBlock.empty);

        _game.Admit();
        Assert.Equal(BlockId.Placehold, map.GetBlock(cell).blockID);
    }

    [Fact]
    public void APlayerWhoStartsOnAChairSits()
    {
        // Searches the ids 1 to 255 for a chair instead of relying on a fixed id. First throws if
        // there is none.
        var chair = Enumerable.Range(1, byte.MaxValue).Select(id => new DataBlock(id)).First(cell => cell.block is ChairBlock);
        var map = Records.Decode<Map>(Floor);
        map.SetBlock(new Vector3i(4, 2, 4), chair);
        // The middle of the chair's cell (4, 2, 4), slightly above its bottom.
        map.spawnPosition = new Vector3(4.5f, 2.3f, 4.5f);

        _game.Host(new PlainRounds(), home: map);
        _game.Run(1);

        Assert.True(PlayersManager.localPlayer.IsSitDown);
    }

    [Fact]
    public void WaitingForAMasterWhoNeverRespondsTimesOut()
    {
        _game.JoinPeer();
        // RunUntil returns the time that has passed, so this checks both that the game gives up
        // and that it waits about 30 before it does.
        Assert.InRange(_game.RunUntil(() => Scene.Current == Lobby.SceneName), 29, 31);
        AssertFailureIsReported();
    }

    [Fact]
    public void MapsThatCannotBeBuiltLeadBackToTheLobby()
    {
        // Each one gets a single fault: a corner far outside, data that is no map, or an unknown
        // game. The null in the loop stands for a room without uploaded maps.
        var (outside, unreadable, unknown) = (GameMaps, GameMaps, GameMaps);
        outside.home_max_block = new Vector3i(int.MaxValue, 0, 0);
        unreadable.home_data = [1, 2, 3];
        unknown.game_name = "NoSuchMap";
        var master = _game.NewPeer();
        foreach (var maps in (RoomMapsDataGame?[])[null, outside, unreadable, unknown])
        {
            _game.Join(master.Host(isCrafting: false, maps == null ? null : Records.EncodeLZ4(maps)));
            AssertFailureIsReported();
            // The same peer hosts the next room, so it has to be out of this one first.
            master.Rooms.LeaveRoom();
            master.Receive();
        }
        // The peer's calls are not cleared between the rooms, so this covers all four: the game
        // gave up before it began a handshake.
        Assert.False(master.HasGot("OnMsgPlayerReady"));
    }

    [Fact]
    public void ACraftingRoomIsLeftWhenItsMapCannotCome()
    {
        // An answer without a map, a map that cannot be decoded, and a creator who goes away.
        Action<Peer>[] failures =
        [
            master => master.Call("OnMsgMapsDataResponse"),
            master => master.SendMap(CraftingMap with { data = [0xC1] }),
            master => master.Rooms.Disconnect(),
        ];
        foreach (var fail in failures)
        {
            fail(AskForCraftingMap());
            AssertFailureIsReported();
        }
    }

    /// <summary>
    /// Three waits of 25 make 75, far more than the 30 or so after which a silent master is given
    /// up. The map can arrive only if a piece renews the wait. With one piece the renewed wait must
    /// still run out.
    /// </summary>
    [Theory]
    [InlineData(3)]
    [InlineData(1)]
    public void AMapOnASlowLineIsAwaitedAsLongAsPiecesArrive(int arriving)
    {
        const int Pieces = 3;
        var map = Records.Decode<Map>(CraftingMap.data);
        // Random subIds keep LZ4 from shrinking the map much, so that it stays large. The seed
        // makes it the same in every run.
        var random = new Random(1);
        Map.ExecuteForBlocks(new Vector3i(0, 60, 0), new Vector3i(47, 120, 47), (x, y, z) =>
            map.SetBlock(x, y, z, TestBlocks.Stone with { subId = random.Next(16) }));
        var large = CraftingMap with { data = Records.EncodeLZ4(map) };
        var creator = AskForCraftingMap();
        for (var piece = 0; piece < arriving; piece++)
        {
            _game.Run(25);
            creator.SendMap(large, piece, Pieces);
        }
        if (arriving == Pieces)
            _game.RunUntil(() => creator.HasGot("OnMsgPlayerReady"));
        else
            AssertFailureIsReported();
        // A piece is followed by a request for the next one, except the last: min(3, 2) = 2
        // requests when all arrive, and min(1, 2) = 1 when only the first does.
        Assert.Equal(Math.Min(arriving, Pieces - 1), creator.Calls.Count(call => call.Name == "OnMsgMapsDataNext"));
    }

    [Fact]
    public void AJoiningPlayerIsOnTheCreatorsMapAndLeavesWithTheCreator()
    {
        var creator = AskForCraftingMap();
        creator.SendMap(CraftingMap with { owner_position = new Vector3(3, 2, 4) });
        _game.RunUntil(() => creator.HasGot("OnMsgPlayerReady"));
        creator.Welcome();
        _game.RunUntil(() => IsPlaying);
        Assert.True(Vector3.Distance(new Vector3(3, 2, 4), PlayersManager.localPlayer.position) < 0.1f);

        creator.Rooms.Disconnect();
        _game.RunUntil(() => Script.IsShown(nameof(PanelDisconnected)));
        // The message stays on the screen for about five before the lobby replaces it.
        Assert.InRange(_game.RunUntil(() => Scene.Current == Lobby.SceneName), 4.5, 6);
    }

    [Fact]
    public void LosingTheServerWhileWaitingForTheMasterLeadsToTheLobby()
    {
        _game.JoinPeer();
        server.Kill();
        _game.RunUntil(() => Script.IsShown(nameof(PanelDisconnected)));
        _game.RunUntil(() => IsInLobby);

        Assert.Null(MapsManager.instance.GetMap(new MapMetaRemote("floor")));
    }

    /// <summary>
    /// Lists the statuses that the local game, and no other member, has sent to this peer.
    /// Responses without arguments are left out, as they hold nothing to decode. The query is lazy
    /// and reads Calls anew whenever it is enumerated.
    /// </summary>
    private static IEnumerable<GameStatus> StatusesSentTo(Peer peer) => peer.Calls
        .Where(call => call is { Name: "OnMsgPlayerReadyResponse", Arguments.Count: > 0 } && call.Sender.Identify == VEPlayerData.Identify)
        .Select(call => Records.Decode<NetworkMsgResponseData>(call.BytesAt(0)).status);

    /// <summary>
    /// Returns the creator at the moment when the game waits for the map, so that the caller
    /// decides what arrives, if anything.
    /// </summary>
    private Peer AskForCraftingMap()
    {
        var creator = _game.NewPeer();
        _game.Join(creator.Host(isCrafting: true));
        _game.RunUntil(() => creator.HasGot("OnMsgMapsData"));
        return creator;
    }

    /// <summary>
    /// Waits for the lobby, then checks that the message names the room and that the map "floor" is
    /// no longer registered.
    /// </summary>
    private void AssertFailureIsReported()
    {
        _game.RunUntil(() => IsInLobby);
        Assert.Contains("You could not join “Attic”", Script.Queries["screen"]([]));
        Assert.Null(MapsManager.instance.GetMap(new MapMetaRemote("floor")));
    }
}
