/*
 * Replays building, breaking and operating by Ann and compares the cells of the local map with
 * what everyone should have. Put, Destroy and Operate come from FarPlayer and make the messages;
 * Ann's Do or Send delivers them. Edits of the local player go through RoomEdits.Do, which changes
 * the map at once, and ReturnSent later brings them back as the room's answer. Between these two
 * steps an edit of Ann's can come first, and several tests depend on that order. The tests start
 * on a crafting map, and some then switch to a game or hide the map.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.FarPlayer;

namespace Quorvanel.Game.Tests;

/// <summary>After the edits of other players, this game's map must be the same as theirs.</summary>
[Collection(GameScene.Name)]
public sealed class RemoteEditTests : IDisposable
{
    /// <summary>
    /// The same cell as Put(4, 0, 4) of the Playground, which some tests use to fill it beforehand.
    /// </summary>
    private static readonly Vector3i _cell = Playground.Start + new Vector3i(4, 0, 4);

    private readonly Playground _ground = new();
    private readonly FarPlayer _ann;

    public RemoteEditTests()
    {
        WatchedGame.Craft();
        _ann = new FarPlayer(_ground, "Ann", StandOnMapCategory.Crafting);
    }

    private Map Map => _ground.Map;

    public void Dispose() => _ground.Dispose();

    /// <summary>
    /// The parts are block, sub id and direction, and a fourth is ignored. If a part is missing, is
    /// no number or is out of range, the whole name counts as 0,0 and no valid part is kept. Cut to
    /// a byte, 261 would become 5, so the range has to be checked before the conversion.
    /// </summary>
    [Theory]
    [InlineData("5,2,1,9", 5, 2)]
    [InlineData("5,2", 0, 0)]
    [InlineData("5,2,4", 0, 0)]
    [InlineData("5,-1,0", 0, 0)]
    [InlineData("261,0,0", 0, 0)]
    [InlineData("244,0,0", 0, 0)]
    [InlineData("five,0,0", 0, 0)]
    public void AnIncompleteMaterialNameHasDefaults(string parameters, byte id, int subId)
    {
        _ann.Do(Put(_cell, parameters));
        Assert.Equal((id, subId), (Map.GetBlock(_cell).blockID, Map.GetBlock(_cell).subId));
    }

    [Fact]
    public void EveryMaterialLeavesTheSameCellsHereAsAtItsBuilder()
    {
        // The local player builds at one wall and Ann repeats it at a second wall 12 cells further
        // along x. CellsAround reaches 3 cells to each side, so the two compared boxes cannot
        // overlap.
        var (me, shift) = (_ground.Player, new Vector3i(12, 0, 0));
        var wall = _ground.Put(0, 0, 3, new DataBlock(BlockId.Stone));
        Map.SetBlock(wall + shift, new DataBlock(BlockId.Stone));
        me.canCraft = true;
        me.headDirection = new Vector2(25, 0);
        _ground.Step();
        // The fixed view must hit the wall, or Build would work on another place and the
        // comparison would mean little.
        Assert.Equal(wall, me.Aim.Pos);
        var built = 0;

        foreach (var material in ItemBlocksManager.Blocks)
        {
            _ground.MaterialSelected = material;
            me.Build();
            // What the local player sent is taken as it went out, and just the position is
            // shifted, so the parameters must be enough to rebuild the cells.
            foreach (var craft in _ground.ReturnSent().OfType<NetworkMsgPlayerCraft>())
                _ann.Send(Put(craft.position + shift, craft.parameters!));
            built += Map.GetBlock(wall + Vector3i.back).hasValue ? 1 : 0;
            Assert.True(CellsAround(wall).SequenceEqual(CellsAround(wall + shift)), material.block.name);
            // Both places are cleared, so that the next material meets the same empty cells.
            foreach (var cell in (Vector3i[])[wall + Vector3i.back, wall + Vector3i.back + shift])
                MapsManager.activedMapManager!.SetBlockAndRebuild(cell, DataBlock.empty);
        }
        // Two empty places are equal too. This makes sure that at least 300 materials really left
        // a block.
        Assert.InRange(built, 300, int.MaxValue);
    }

    [Fact]
    public void ABlockAroundThePlayerIsInTheMapButNeitherHoldsNorPushesThePlayer()
    {
        var (feet, head) = (Playground.Start, Playground.Start + Vector3i.up);
        var place = _ground.Player.position;
        _ann.Do(Put(feet), Put(head), Put(head + Vector3i.up), Put(_cell));
        // The map that the player moves in leaves out the blocks at feet and head for now, while a
        // copy of the map has them. The cell above the head is filled at once.
        Assert.Equal([false, false, true, true], Filled(feet, head, head + Vector3i.up, _cell));
        Assert.True(Map.Copy().GetBlock(feet).hasValue && Map.Copy().GetBlock(head).hasValue);
        Assert.Equal(place, _ground.Player.position);

        // The head block is broken while it is still held back. When the player has stepped aside,
        // the feet block appears and the head block must not.
        _ann.Do(Destroy(head));
        _ground.Player.Teleport(place + Vector3.UnitX * 2);
        _ground.Step();
        Assert.Equal([true, false], Filled(feet, head));
    }

    /// <summary>Ann's edit reaches the server before the local player's, which the local player has already seen.</summary>
    [Theory]
    [InlineData("1,0,0", "1,0,0")]
    [InlineData(null, "5,2,0")]
    public void AnOwnEditIsRepeatedAfterWhatCameFirst(string? first, string expected)
    {
        // With null, stone stands in the cell and both players break it; then the own block goes
        // in. Otherwise the cell is empty and both build in it.
        _ground.Put(4, 0, 4, first == null ? new DataBlock(BlockId.Stone) : DataBlock.empty);
        if (first == null)
            Assert.True(RoomEdits.Do(Destroy(_cell)));
        var own = Put(_cell, "5,2,0");
        Assert.True(RoomEdits.Do(own));
        Assert.Equal("5,2,0", Describe(_cell));

        // The own edits are now repeated on top of Ann's. Her block 1,0,0 fills the cell first, so
        // the own 5,2,0 finds no room. After her Destroy the cell is empty and 5,2,0 stays.
        _ann.Do(first == null ? Destroy(_cell) : Put(_cell, first));
        Assert.Equal(expected, Describe(_cell));
        // The return of the own edits must not change the result again, and the agreed map must
        // hold the same block.
        _ground.ReturnSent();
        Assert.Equal(expected, Describe(_cell));
        Assert.Equal(expected, Describe(_cell, SharedMap.Of(MapsManager.activedMapManager!).Agreed));
    }

    [Fact]
    public void ABlockThatHasStoodForAWhileIsNotReplaced()
    {
        _ground.Put(4, 0, 4, new DataBlock(BlockId.Stone));
        _ann.Do(Put(_cell, "5,2,0"));
        Assert.Equal(BlockId.Stone, Map.GetBlock(_cell).blockID);
    }

    [Fact]
    public void NobodyBuildsOutsideThePlotOrInAGameWithoutBuilding()
    {
        var rim = new Vector3i(1, 9, 1);
        _ann.Do(Destroy(rim));
        _ground.Player.standOnMap = StandOnMapCategory.Game;
        // Ann tries to build from the game's map, and then from a crafting map on which the local
        // player is not. Neither attempt may fill the cell.
        WatchedGame.Play(GameIds.BuildBattle);
        _ann.StandOn(StandOnMapCategory.Game);
        _ann.Do(Put(_cell));
        _ann.StandOn(StandOnMapCategory.Crafting);
        _ann.Do(Put(_cell));
        Assert.Equal([true, false], Filled(rim, _cell));
    }

    [Fact]
    public void APistonMovesItsHeadAndALeverGivesPower()
    {
        var lever = _cell + Vector3i.right * 3;
        _ann.Do(Place<PistonBlock>(_cell), Operate(_cell, BlockOperations.SwitchStatus, "1"));
        // The same status a second time leaves the piston extended, with its head in the cell
        // above.
        _ann.Do(Operate(_cell, BlockOperations.SwitchStatus, "1"));
        Assert.Equal((true, PistonBlock.HeadId), (Map.GetBlockStatus(_cell), (int)Map.GetBlock(_cell + Vector3i.up).blockID));
        _ann.Do(Operate(_cell, BlockOperations.SwitchStatus, "0"));
        Assert.True(Map.GetBlock(_cell + Vector3i.up).isEmpty);

        _ann.Do(Put(lever + Vector3i.back), Place<LeverBlock>(lever), Operate(lever, BlockOperations.FlipLever, "1"));
        Assert.True(MapElectrics.GetBlockElectricStatus(Map, lever));
    }

    [Fact]
    public void CodesAndTextsAreSetOnlyByBuildersAndOnlyWhereTheyBelong()
    {
        var sign = _ground.Put(2, 0, 2, new DataBlock(Material<SignBlock>().block));
        Map.SetBlock(_cell, Material<DoorGuardBlock>().block);
        DoorGuardBlockController.RegistDoorGuard(Map, _cell + Vector3i.up, _cell);
        // The text for the cell above the sign has no sign to go to. The codes -1 and 10000 come
        // after 1234 and must not replace it.
        _ann.Do(Write(sign), Write(sign + Vector3i.up), SetCode("1234"), SetCode("-1"), SetCode("10000"));
        _ground.Player.standOnMap = StandOnMapCategory.Game;
        WatchedGame.Play(GameIds.RolePlay);
        _ann.StandOn(StandOnMapCategory.Game);
        // In a running game the code can no longer be changed, although the guard is the same.
        _ann.Do(SetCode("1"));

        var manager = MapsManager.activedMapManager!;
        Assert.Equal(("Hello", null), (manager.GetSignText(sign), manager.GetSignText(sign + Vector3i.up)));
        Assert.Equal(1234, Map.actived_doorguards[0].Password);

        static NetworkMsgPlayerAdvancedOperation SetCode(string code) => Operate(_cell, BlockOperations.SetCode, code);

        static NetworkMsgPlayerCraft Write(Vector3i cell) =>
            new() { type = ActionCraftType.ChangeSignText, position = cell, parameters = "Hello" };
    }

    [Fact]
    public void RailsAreTurnedAndBannersMoved()
    {
        var rail = Material<TrackBlock>();
        var meta = new MapMetaRemoteCraftable("Fort")
        {
            game = GameIds.Snowball, logicProperties = "1,1,1,2,2,2", allowedMaxBlock = new Vector3i(47, 47, 47),
        };
        MapsManager.activedMapManager!.meta = meta;
        // ChangeDirection names the block it is meant for. The first fits the rail and turns it to
        // direction 2, which is Right; the second names block 1, which is not in the cell, and is
        // ignored. PutBanner rewrites the last three numbers and keeps the first three.
        _ann.Do(Place<TrackBlock>(_cell), Craft(ActionCraftType.ChangeDirection, $"{rail.id},2"),
            Craft(ActionCraftType.ChangeDirection, "1,3"), Craft(ActionCraftType.PutBanner, "bannerBlue"));

        Assert.Equal((BlockDirection.Right, "1,1,1,24,10,24"), (Map.GetBlock(_cell).direction, meta.logicProperties));

        static NetworkMsgPlayerCraft Craft(ActionCraftType type, string parameters) =>
            new() { type = type, position = _cell, parameters = parameters };
    }

    [Fact]
    public void AHiddenBlockThatWasBrokenIsGoneWhenItReappears()
    {
        var (wall, lever) = (_cell + Vector3i.forward * 2, _cell + Vector3i.right + Vector3i.forward);
        _ann.Do(Put(wall), Place<RegionVisibleBlock>(_cell), Put(_cell + Vector3i.right), Place<LeverBlock>(lever));
        // The region is given by its two corners, both included, so it covers the wall and the
        // cell above it.
        _ann.Do(Operate(_cell, BlockOperations.SetRegion, $"{wall.x},{wall.y},{wall.z},{wall.x},{wall.y + 1},{wall.z}"));
        _ann.Do(Put(wall + Vector3i.up), Operate(lever, BlockOperations.FlipLever, "1"), Destroy(wall));
        Assert.Equal([false, false], Filled(wall, wall + Vector3i.up));

        // Only the block that was not broken while hidden comes back.
        _ann.Do(Operate(lever, BlockOperations.FlipLever, "0"));
        _ann.Do();
        Assert.Equal([false, true], Filled(wall, wall + Vector3i.up));
    }

    /// <summary>A region shows its wall again only for those who are on its map, and not while an own edit is repeated.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NobodyIsLiftedOntoAWallThatIsStillHiddenOrOnAnotherMap(bool isElsewhere)
    {
        var (wall, lever) = (_cell + Vector3i.forward * 2, _cell + Vector3i.right + Vector3i.forward);
        _ann.Do(Put(wall), Place<RegionVisibleBlock>(_cell), Put(_cell + Vector3i.right), Place<LeverBlock>(lever));
        _ann.Do(Operate(_cell, BlockOperations.SetRegion, $"{wall.x},{wall.y},{wall.z},{wall.x},{wall.y},{wall.z}"));
        Assert.True(RoomEdits.Do(Operate(lever, BlockOperations.FlipLever, "1")));
        Assert.Equal([false], Filled(wall));
        // The map is kept in a variable, because HideMap below may change what the property gives.
        // The player is put into the cell of the hidden wall.
        var (map, place) = (Map, wall + new Vector3(0.5f, 0, 0.5f));
        _ground.Player.Teleport(place);

        if (isElsewhere)
        {
            // The own edit is settled before the map is hidden. Ann's lever then brings the wall
            // back on a map the player has left, so the player must stay in place.
            _ground.ReturnSent();
            MapsManager.instance.HideMap(MapsManager.activedMapManager!);
            _ann.Send(Operate(lever, BlockOperations.FlipLever, "0"));
        }
        else
        {
            // The own lever edit has not come back yet, so it is repeated after Ann's. The wall
            // must not lift the player in the moment before it is hidden again.
            _ann.Send(Put(wall + Vector3i.forward * 3));
        }
        Assert.Equal((isElsewhere, place), (map.GetBlock(wall).hasValue, _ground.Player.position));
    }

    [Theory]
    [InlineData(2.5f, false)]
    [InlineData(-1.5f, true)]
    public void AVisitorOpensAGuardedDoorOnlyFromInside(float ahead, bool opens)
    {
        _ann.Do(Place<DoorBlock>(_cell));
        DoorGuardBlockController.RegistDoorGuard(Map, _cell + Vector3i.up, _cell + Vector3i.right);
        _ground.Player.standOnMap = StandOnMapCategory.Game;
        WatchedGame.Play(GameIds.RolePlay);
        _ann.State.position = _cell + new Vector3(0.5f, 0, ahead);
        _ann.StandOn(StandOnMapCategory.Game);

        // The operation names the upper cell of the door, and the status is read from the lower
        // one. Ann's position along z decides whether the guard lets her through.
        _ann.Do(Operate(_cell + Vector3i.up, BlockOperations.SwitchStatus, "1"));
        Assert.Equal(opens, Map.GetBlockStatus(_cell));
    }

    [Fact]
    public void AWaitingRoomDoorOpenedDuringARoundIsOpenAfterIt()
    {
        _ann.Do(Place<DoorBlock>(_cell));
        var home = MapsManager.activedMapManager!;
        NetworkRoom.logic = new WatchedGame();
        NetworkRoom.logic.SetHomeMap(home);
        // The waiting room is out of use when Ann opens its door, so the operation has to be kept
        // until the local player returns there.
        MapsManager.instance.HideMap(home);
        _ann.StandOn(StandOnMapCategory.WaitingRoom);
        _ann.Do(Operate(_cell, BlockOperations.SwitchStatus, "1"));

        NetworkRoom.logic.SetPlayerStandOnMap(StandOnMapCategory.WaitingRoom);
        _ann.Do();
        Assert.True(Map.GetBlockStatus(_cell));
    }

    /// <summary>Some games load their map when the round has begun, and the others may be faster.</summary>
    [Fact]
    public void ADoorOpenedBeforeThisGameHasLoadedTheMapIsOpenInIt()
    {
        _ann.Do(Place<DoorBlock>(_cell));
        var manager = MapsManager.activedMapManager!;
        NetworkRoom.logic = new WatchedGame { status = GameStatus.Playing };
        _ann.StandOn(StandOnMapCategory.Game);
        _ann.Do(Operate(_cell, BlockOperations.SwitchStatus, "1"));
        Assert.False(Map.GetBlockStatus(_cell));

        // Setting the map is enough to carry out the kept operation; Ann sends nothing more.
        NetworkRoom.logic.SetGameMap(manager);
        Assert.True(Map.GetBlockStatus(_cell));
    }

    /// <summary>
    /// Takes the first material whose block is a T or derived from it, and throws if there is none.
    /// </summary>
    private static ItemBlock Material<T>() => ItemBlocksManager.Blocks.First(item => item.block is T);

    private static NetworkMsgPlayerCraft Place<T>(Vector3i cell) => Put(cell, $"{Material<T>().id},{Material<T>().subId},0");

    /// <summary>
    /// Cells are listed in the same order for any middle, which is what SequenceEqual needs to
    /// compare two places.
    /// </summary>
    private List<DataBlock> CellsAround(Vector3i middle)
    {
        List<DataBlock> cells = [];
        Map.ExecuteForBlocks(middle - Vector3i.one * 3, middle + Vector3i.one * 3, (x, y, z) => cells.Add(Map.GetBlock(x, y, z)));
        return cells;
    }

    /// <summary>
    /// Has the form of the parameters of Put, so a cell can be compared with the text it was built
    /// from.
    /// </summary>
    private string Describe(Vector3i pos, Map? map = null)
    {
        var cell = (map ?? Map).GetBlock(pos);
        return $"{cell.blockID},{cell.subId},{(int)cell.direction}";
    }

    private bool[] Filled(params Vector3i[] cells) => [.. cells.Select(cell => Map.GetBlock(cell).hasValue)];
}
