/*
 * Tests crafting rooms by letting the real game share a room on a local server with peers that the
 * test controls. A test enters a peer's room through Enter or hosts its own, then peers send edits
 * that State has packed. The game handles them only while Run or RunUntil lets time pass, so these
 * stand between a call and its check. Most checks read MapsManager.activedMap, the game's own map.
 */
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

/// <summary>
/// xUnit creates one server for the class, but a new instance for each test case, so a game is
/// disposed while the server goes on.
/// </summary>
[Collection(GameScene.Name)]
public sealed class CraftingRoomTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game = new(server);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// An edit that is made just when a player joins is part of the map that this player gets, and also arrives as an edit.
    /// </summary>
    [Fact]
    public void EditsThatAJoinersMapHoldsAlreadyChangeNothing()
    {
        Vector3i door = new(3, 2, 3), lever = new(5, 2, 3), wall = new(5, 2, 2);
        var creator = Enter();
        var leverBlock = BlocksManager.GetBlock(BlockId.Button, ButtonBlock.Lever)!;
        var edits = State(
            FarPlayer.Put(wall, "5,0,0"), FarPlayer.Destroy(wall), FarPlayer.Put(wall),
            FarPlayer.Put(door, "64,0,0"), FarPlayer.Operate(door, BlockOperations.SwitchStatus, "1"),
            FarPlayer.Put(lever, $"{leverBlock.id},{leverBlock.subId},0"),
            FarPlayer.Operate(lever, BlockOperations.FlipLever, "1"));
        var map = MapsManager.activedMap!;

        // The second pass sends the same bytes to a map that already holds their result. The wall
        // must be stone again after being put, destroyed and put, and door and lever must still be
        // switched on.
        for (var time = 0; time < 2; time++)
        {
            creator.Call("OnMsgUpdatePlayerNow", edits);
            _game.Run(0.5);

            Assert.Equal(BlockId.Stone, map.GetBlock(wall).blockID);
            Assert.True(map.GetBlockStatus(door));
            Assert.True(map.GetBlock(lever) is { block: LeverBlock, upsideDown: true });
        }
    }

    [Fact]
    public void AFloodOfArtifactsLeavesAMapThatCanBeReadAgain()
    {
        var liar = Enter();
        var artifact = ItemCraftedData.CreateNew(Vector3i.one * ItemCraftedData.MaxSide);
        artifact.Anchor = Vector3i.one * 4;
        artifact.colors.Add(Color.White);
        for (var slot = 0; slot < artifact.chunks.Length; slot++)
        {
            // Fills all chunk slots, with one pixel set in each, so that the artifact is as large
            // as its side length permits but not blank.
            artifact.chunks[slot] = new() { chunk_index = slot, pixels = new ushort[ItemCraftedData.CHUNK_ARRAY_SIZE] };
            artifact.chunks[slot]!.pixels[0] = 1;
        }

        for (var sent = 0; sent < 16; sent++)
        {
            // A new id makes each of the 16 an artifact of its own.
            artifact.id = ItemCraftedData.NewId();
            liar.Call("OnMsgCraftArtifact", Records.EncodeLZ4(artifact));
        }
        _game.Run(0.2);
        MsgCraftArtifact.FinishReading();

        var copy = MapsManager.activedMap!.Copy();
        // At least one has to survive being written and read; the number is left open. No block
        // was placed for any of them, so dropping the unplaced ones must then leave none.
        Assert.NotEmpty(Records.Decode<Map>(Records.EncodeLZ4(copy)).artifacts_data);
        copy.DropUnplacedArtifacts();
        Assert.Empty(copy.artifacts_data);
    }

    [Theory]
    [InlineData("OnMsgUpdatePlayerNow", 8)]
    [InlineData("OnMsgUpdatePlayerLater", 20)]
    public void WhatAMemberWithoutAProfileBuildsIsOnAllMapsOrOnNone(string call, int capacity)
    {
        _game.HostCrafting(ThirdPartyMapsManager.CreateMap(1, GameIds.Home, 16, 16, "Attic")!);
        NetworkRoom.room!.capacity = capacity;
        var stranger = _game.NewPeer().Join(NetworkRoom.room.id);
        var cell = new Vector3i(2, 9, 2);
        var edit = State(FarPlayer.Put(cell));

        // This first call goes to the master alone. Other members would not get the edit, so it
        // must not appear on the master's map either. The same bytes sent to the room below do
        // count, even before the stranger's profile has come.
        stranger.Rooms.Call("OnMsgUpdatePlayerNow", stranger.Rooms.Room!.Master, edit);
        _game.Run(1);
        Assert.True(MapsManager.activedMap!.GetBlock(cell).isEmpty);

        stranger.Call(call, edit);
        _game.RunUntil(() => MapsManager.activedMap.GetBlock(cell).hasValue);
        Assert.Equal([stranger.Id], PlayersManager.remotePlayers.Keys);

        stranger.Call("OnMsgPlayerReady", stranger.Profile);
        _game.RunUntil(() => PlayersManager.GetRemotePlayer(stranger.Id)!.nickName == "Peer");
    }

    /// <summary>The local player joins while the master's batch and the one who built are on their way out.</summary>
    [Fact]
    public void AJoinerAppliesTheLastEditsOfAMemberWhoLeavesMeanwhile()
    {
        var creator = _game.NewPeer();
        var room = creator.Host(isCrafting: true);
        var builder = _game.NewPeer().Join(room);
        _game.Join(room);
        _game.RunUntil(() => creator.HasGot("OnMsgMapsData"));
        // The batch is sent before the map, and its author has left when the map comes. The joiner
        // therefore has to keep the edit and apply it for an actor number that no member has any
        // more.
        var batch = new NetworkMsgPlayerMessages();
        batch.AddMessage(builder.Rooms.Room!.Self.ActorNumber, State(FarPlayer.Put(new Vector3i(2, 9, 2))));
        creator.Call("OnMsgUpdatePlayers", Records.EncodeLZ4(batch));
        builder.Rooms.LeaveRoom();
        _game.Run(0.2);

        creator.SendMap(CraftingMap);
        _game.RunUntil(() => creator.HasGot("OnMsgPlayerReady"));
        creator.Welcome();
        _game.RunUntil(() => IsPlaying);
        Assert.True(MapsManager.activedMap!.GetBlock(new Vector3i(2, 9, 2)).hasValue);
    }

    /// <summary>The response of a former master comes too late, and a request that was repeated may get two.</summary>
    [Fact]
    public void OnlyAPaintingThatTheMasterCouldNotPlaceIsPaidBack()
    {
        var (creator, former) = (Enter(), _game.Admit());
        var (free, full) = (new Vector3i(5, 5, 5), new Vector3i(9, 5, 9));
        // Stays 5 while the first painting is placed: index 1 comes from the former master and
        // index 3 repeats an answered request, so only index 2 counts. The painting that finds no
        // place raises it to 6.
        VEPlayerData.Paintings = 5;
        var (map, localId) = (MapsManager.activedMap!, Request(free));
        Respond(former, free, 1);
        Respond(creator, free, 2);
        Respond(creator, free, 3);
        Assert.Equal((2, 5), (Assert.Single(map.decorations).Key, VEPlayerData.Paintings));

        localId = Request(full);
        // The stone goes out in the same state, ahead of the response, so the cell is taken when
        // the painting is to be placed.
        Respond(creator, full, 4, FarPlayer.Put(full));
        Assert.Equal((2, 6), (Assert.Single(map.decorations).Key, VEPlayerData.Paintings));

        int Request(Vector3i cell)
        {
            var request = FarPlayer.Hang(cell, VEPlayerData.Identify, MapsManager.activedMap!.GetDecorationIndexLocal());
            Assert.True(RoomEdits.Do(request));
            _game.Run(0.5);
            return request.localId;
        }

        // Reads localId when called, so that variable must hold the number of the latest request
        // by then.
        void Respond(Peer master, Vector3i cell, int index, params NetworkMsgPlayerAction[] before)
        {
            var response = FarPlayer.Hang(cell, VEPlayerData.Identify, localId);
            response.status = ActionCraftDecorationStatus.Response;
            response.decoration!.index = index;
            master.Call("OnMsgUpdatePlayerNow", State([.. before, response]));
            _game.Run(0.2);
        }
    }

    [Fact]
    public void TheMasterRefusesPaintingsBeyondAMapsLimit()
    {
        _game.HostCrafting(ThirdPartyMapsManager.CreateMap(1, GameIds.Home, 16, 16, "Attic")!);
        var (liar, map) = (_game.Admit(), MapsManager.activedMap!);
        // Starts at 1 and stops one short of the limit, so just one of the three requests below
        // fits.
        for (var index = 1; index < Map.MaxOfOneKind; index++)
            map.decorations.Add(index, new ChunkDecorationPainting { index = index });
        var request = FarPlayer.Hang(new Vector3i(2, 9, 2), liar.Id, localId: 1);

        liar.Call("OnMsgUpdatePlayerNow", State(request, request, request));
        _game.Run(1);

        Assert.Equal(Map.MaxOfOneKind, Records.Decode<Map>(Records.EncodeLZ4(map.Copy())).decorations.Count);
    }

    [Fact]
    public void ACraftingRoomIsClosedWhenItsCreatorHasGone()
    {
        var creator = Enter();

        creator.Rooms.Disconnect();
        _game.RunUntil(() => Script.IsShown(nameof(PanelDisconnected)));
        _game.Run(0.2);

        Assert.False(Backend.Rooms.Room!.Listing.IsOpen);
    }

    [Fact]
    public void ACreatorWhoseMapCannotBeWrittenMayStayAndTryAgain()
    {
        _game.ExpectError("data.bin could not be written");
        var own = ThirdPartyMapsManager.CreateMap(1, GameIds.Home, 16, 16, "Attic")!;
        var cell = new Vector3i(2, 5, 2);
        _game.HostCrafting(own);
        MapsManager.activedMapManager!.SetBlockAndRebuild(cell, new DataBlock(BlockId.Stone));
        _game.Run(0.1);
        File.Delete(own.DataPath);
        // A directory in place of the data file makes writing fail. Deleting it later lets the
        // second attempt succeed.
        Directory.CreateDirectory(own.DataPath);

        OnlineRoomScene.Instance!.Leave();
        _game.RunUntil(() => Script.IsShown(nameof(PanelPopupOk)));
        Assert.Contains("could not be saved", Script.Queries["screen"]([]));
        PanelsManager.HideUIPanel<PanelPopupOk>();
        _game.RunUntil(() => Script.IsShown(nameof(PanelPopupYesNo)));

        // Hiding the question without an answer keeps the player in the room, so Leave can be
        // called again.
        PanelsManager.HideUIPanel<PanelPopupYesNo>();
        Directory.Delete(own.DataPath);
        OnlineRoomScene.Instance.Leave();
        _game.RunUntil(() => IsInLobby);
        // The file is read only after pending writes are finished. It must hold the block that was
        // set before the first, failed attempt.
        AtomicFile.Finish();
        Assert.Equal(BlockId.Stone, RecordFile.Read<Map>(own.DataPath)!.GetBlock(cell).blockID);
    }

    /// <summary>Returns the state of a builder who has done all this.</summary>
    private static byte[] State(params NetworkMsgPlayerAction[] actions)
    {
        var state = new NetworkMsgPlayerRegularData { actions = [.. actions] };
        state.SetByteValues(GameStatus.Idle, StandOnMapCategory.Crafting, BlockDirection.Forward);
        return Records.Encode(state);
    }

    /// <summary>Joins a crafting room, and returns its creator.</summary>
    private Peer Enter()
    {
        // The steps follow the handshake of joining: the creator sends the map once it is asked
        // for, and welcomes the player once that player is ready. The creator stays the master, so
        // the game under test is an ordinary member.
        var creator = _game.NewPeer();
        _game.Join(creator.Host(isCrafting: true));
        _game.RunUntil(() => creator.HasGot("OnMsgMapsData"));
        creator.SendMap(CraftingMap);
        _game.RunUntil(() => creator.HasGot("OnMsgPlayerReady"));
        creator.Welcome();
        _game.RunUntil(() => IsPlaying);
        return creator;
    }
}
