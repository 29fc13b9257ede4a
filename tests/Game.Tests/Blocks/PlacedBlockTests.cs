/*
 * Places blocks at one fixed position through MapManager, clicks them through their controllers
 * and checks what the map holds afterwards. Put places a block with the usual checks and tells
 * whether it fitted, while Map.SetBlock writes a cell directly to prepare the surroundings. Walk
 * turns steps such as "left up" into a position, and FindCells lists what is left near the test
 * position. TestPlayer collects the actions that a click would send to other players.
 */
using System.Numerics;
using static VoxelEngine.BlockDirection;

namespace Quorvanel.Game.Tests;

/// <summary>Tests of blocks that are placed, clicked and removed as by players.</summary>
[Collection(GameScene.Name)]
public sealed class PlacedBlockTests : IDisposable
{
    private const int Stone = 1, Water = 9, Sand = 12, Glass = 20, Bed = 26, StickyPiston = 29, Piston = 33,
        PistonHead = 34, Kelp = 36, Flower = 38, Slab = 44, Fire = 51, Chest = 54, Door = 64, Ladder = 65, Rail = 66, Sign = 68,
        IronDoor = 71, Cactus = 81, Reeds = 83, Trapdoor = 96, LilyPad = 111, Pot = 140, Carpet = 171,
        Sunflower = 175, Lever = 231, Machine = 232, Chair = 237, Button = 240, Station = 241, Plate = 243,
        LeanRail = 249, TurnedRail = 250, Guard = 253;

    /// <summary>
    /// FindCells looks four cells to each side of this position, so blocks under test must stay
    /// within that distance.
    /// </summary>
    private static readonly Vector3i _place = new(100, 100, 100);

    private readonly MapManager _manager = new GameObject("map").AddComponent<MapManager>();
    private readonly TestPlayer _player = TestPlayer.Create();

    public PlacedBlockTests()
    {
        // The manager's field is already set here, as initialisers run before the constructor
        // body. The player must be on the same map that the test edits.
        PlayersManager.localPlayer = _player;
        _player.Map = Map;
    }

    private Map Map => _manager.map;

    public void Dispose()
    {
        // The scene is shared, so the map object of one test must not remain for the next.
        Scene.Clear();
    }

    /// <summary>
    /// The block faces forward, so "back" is the wall it hangs on, and the id 0 means that nothing
    /// is there. Some rows test distance: a Station is refused with a Button two cells to its left,
    /// but accepted with another Station three cells away.
    /// </summary>
    [Theory]
    [InlineData(Sign, "back", Stone, true)]
    [InlineData(Sign, "back", 0, false)]
    [InlineData(Sign, "left", Stone, false)]
    [InlineData(Cactus, "down", Sand, true)]
    [InlineData(Cactus, "down", Cactus, true)]
    [InlineData(Cactus, "down", Chest, false)]
    [InlineData(Cactus, "down", 0, false)]
    [InlineData(Button, "back", Stone, true)]
    [InlineData(Button, "back", Chest, true)]
    [InlineData(Button, "back", 0, false)]
    [InlineData(Button, "back", Station, false)]
    [InlineData(Plate, "down", Stone, true)]
    [InlineData(Plate, "down", Slab, false)]
    [InlineData(Station, "down", 0, true)]
    [InlineData(Station, "left", Station, false)]
    [InlineData(Station, "left left", Button, false)]
    [InlineData(Station, "left up", Station, false)]
    [InlineData(Station, "left left left", Station, true)]
    [InlineData(Lever, "down", Stone, false)]
    [InlineData(Door, "up", Stone, false)]
    [InlineData(Door, "down", 0, true)]
    [InlineData(Rail, "up", Stone, false)]
    [InlineData(Bed, "back", Stone, false)]
    [InlineData(Machine, "right up back", Stone, false)]
    [InlineData(Machine, "right right", Stone, true)]
    [InlineData(Guard, "back", Stone, false)]
    [InlineData(Flower, "down", Glass, true)]
    [InlineData(Flower, "down", Slab, false)]
    [InlineData(Flower, "down", Flower, false)]
    [InlineData(Reeds, "down", Reeds, true)]
    [InlineData(Reeds, "down", Slab, false)]
    [InlineData(Carpet, "down", Carpet, false)]
    [InlineData(Pot, "down", 0, false)]
    [InlineData(Fire, "down", Slab, false)]
    [InlineData(Ladder, "back", Stone, true)]
    [InlineData(Ladder, "left", Stone, false)]
    [InlineData(LilyPad, "down", Water, false)]
    public void SomeBlocksCannotBePlacedBesideOthers(int id, string neighbour, int neighbourId, bool fits)
    {
        // The neighbour is written directly because it may be one that could not be placed by
        // itself, such as a Button without a wall.
        Map.SetBlock(Walk(neighbour), new DataBlock(neighbourId));
        Assert.Equal(fits, Put(id, Forward));
    }

    [Theory]
    [InlineData(Door)]
    [InlineData(Bed)]
    [InlineData(Sunflower)]
    [InlineData(Machine)]
    public void NoBlockExtendsBeyondTheWorld(int id)
    {
        // The corner has the highest coordinate on each axis, so a second cell upwards, to the
        // right or forward would lie outside.
        var corner = Vector3i.one * Map.MaskX;
        // The support below rules out that a block is refused for lack of ground.
        Map.SetBlock(corner + Vector3i.down, TestBlocks.Stone);
        Assert.False(_manager.SetBlockAndRebuild(corner, new DataBlock(id).block!, 0, Backward));
        // A refused block must not leave its first cell behind.
        Assert.True(Map.GetBlock(corner).isEmpty);
    }

    [Theory]
    [InlineData(Flower, "down", false)]
    [InlineData(Sunflower, "down", false)]
    [InlineData(Ladder, "back", false)]
    [InlineData(LilyPad, "down", false)]
    [InlineData(Reeds, "down", true)]
    [InlineData(Carpet, "down", true)]
    [InlineData(Pot, "down", true)]
    public void SomeBlocksDisappearWithTheirSupport(int id, string carrier, bool stays)
    {
        Map.SetBlock(Walk(carrier), TestBlocks.Stone);
        // The stone on the right carries nothing. Removing it first shows that the block reacts to
        // the loss of its own support and not to just any change beside it.
        Map.SetBlock(Walk("right"), TestBlocks.Stone);
        Assert.True(Put(id, Forward));
        _manager.SetBlockAndRebuild(Walk("right"), DataBlock.empty);
        Assert.Equal(id, Map.GetBlock(_place).blockID);
        _manager.SetBlockAndRebuild(Walk(carrier), DataBlock.empty);
        // With no block left the count is 0, which for a block of two cells means that both are
        // gone.
        Assert.Equal(stays ? 1 : 0, FindCells().Count);
    }

    [Theory]
    [InlineData(Door, "up")]
    [InlineData(Bed, "forward")]
    [InlineData(Machine, "up right")]
    public void ALadderDisappearsWithTheBlockThatItHangsOn(int id, string part)
    {
        // A bed's second cell lies opposite to its direction, so it faces backward here to extend
        // forward.
        Assert.True(Put(id, id == Bed ? Backward : Forward));
        // The ladder faces right and hangs on the named part to its left. It does not touch the
        // cell at _place that is broken below, so it can only disappear if the removal of the
        // other part is noticed too.
        var ladder = Walk(part) + Vector3i.right;
        Assert.True(_manager.SetBlockAndRebuild(ladder, new DataBlock(Ladder).block!, 0, Right));
        _manager.SetBlockAndRebuild(_place, DataBlock.empty);
        Assert.Empty(FindCells());
    }

    /// <summary>
    /// Everything that a block has added to the world must be removed with it, whichever of its cells is broken.
    /// </summary>
    [Fact]
    public void ARemovedBlockLeavesNothingBehind()
    {
        // Ids without blocks have no subtypes and are skipped; the others are tried with each
        // subtype, direction and state.
        foreach (var block in BlocksManager.blockTable.SelectMany(subTypes => subTypes ?? []))
        {
            foreach (var dir in Enum.GetValues<BlockDirection>())
            {
                // In the condition below, "or" belongs to the type pattern, so pistons and their
                // plates are skipped only when used and are still tested unused.
                foreach (var isUsed in new[] { false, true })
                {
                    // A piston remains when its plate is broken, and a plate without a piston is gone after a click.
                    if (isUsed && block is PistonBlock or PistonHeadBlock)
                        continue;
                    // The number of cells is known only once the block stands, so parts starts at
                    // 1 and is corrected in the first pass. A door of two cells gets two passes,
                    // and each pass places it anew and breaks another cell.
                    for (int part = 0, parts = 1; part < parts; part++)
                    {
                        var surroundings = PutWhereItFits(block, dir);
                        if (isUsed)
                            block.controller.OnClick(Map, _place, _player);
                        // Counted after the click, because a used block may occupy other cells
                        // than before. The supports are not part of the block.
                        var cells = FindCells().Except(surroundings).ToArray();
                        parts = cells.Length;
                        _manager.SetBlockAndRebuild(cells[part], DataBlock.empty);
                        var what = $"{block.name} facing {dir}, broken at {cells[part] - _place}";
                        Assert.True(FindCells().SequenceEqual(surroundings), what);
                        // A source or region that stayed registered after its block was removed
                        // would not show in the cells, so the lists are checked as well.
                        Assert.Empty(Map.actived_electric_switches);
                        Assert.Empty(Map.actived_regions);
                        // The same map serves the next pass, which must start from empty
                        // surroundings.
                        surroundings.ForEach(pos => Map.SetBlock(pos, DataBlock.empty));
                    }
                }
            }
        }
    }

    /// <summary>Sunlight reaches the bottom of a deep shaft, until a cell of the block beside it covers the shaft.</summary>
    [Theory]
    [InlineData(Bed)]
    [InlineData(Machine)]
    [InlineData(Piston)]
    public void EveryCellOfAThingTakesLightAway(int id)
    {
        var shaft = _place + Vector3i.forward;
        var ground = shaft + Vector3i.down * 40;
        // Builds a column of 3 x 3 stones around the shaft, closed at the bottom, so light can
        // come only from above. It ends two cells below the block, which leaves room to place it.
        Map.ExecuteForBlocks(ground - Vector3i.one, shaft + new Vector3i(1, -2, 1), (x, y, z) =>
            Map.SetBlock(x, y, z, x == shaft.x && z == shaft.z && y >= ground.y ? DataBlock.empty : TestBlocks.Stone));
        // The stones were written directly to the map, so the chunks are marked by hand to have
        // their light worked out in the next update.
        foreach (var chunk in Map.chunks.OfType<Chunk>())
            MapUtils.MarkChunkAsDirty(Map, chunk.position);
        Assert.Equal(Lightmap.MaxLight, GetSunlight());

        Assert.True(Put(id, id == Bed ? Backward : Forward));
        // The click matters for the piston, whose plate covers the shaft only when it is extended.
        Map.GetBlock(_place).block!.controller.OnClick(Map, _place, _player);
        Assert.Equal(0, GetSunlight());
        Assert.True(_manager.SetBlockAndRebuild(_place, DataBlock.empty));
        Assert.Equal(Lightmap.MaxLight, GetSunlight());

        int GetSunlight()
        {
            // The update has to run first, since the light of the ground would otherwise be that
            // of the previous state.
            _manager.AfterUpdate();
            return BlockLightBuilder.GetBlockLigtValues(Map, ground).sunLight;
        }
    }

    [Theory]
    [InlineData(Door)]
    [InlineData(IronDoor)]
    [InlineData(Trapdoor)]
    [InlineData(Piston)]
    [InlineData(StickyPiston)]
    public void AClickOpensAndClosesHereAndForTheOthers(int id)
    {
        Assert.True(Put(id, Right));
        // ToArray takes the cells as they are now; a lazy query would read them only after the
        // clicks and prove nothing.
        var closed = FindCells().Select(Map.GetBlock).ToArray();
        foreach (var isOpen in new[] { true, false })
        {
            // It must not matter which cell of the block is clicked.
            var clicked = FindCells().Last();
            Assert.True(Map.GetBlock(clicked).block!.controller.OnClick(Map, clicked, _player));
            // Status and message refer to _place although another cell may have been clicked, so
            // other players switch the same block.
            Assert.Equal(isOpen, Map.GetBlockStatus(_place));
            var sent = Assert.IsType<NetworkMsgPlayerAdvancedOperation>(_player.Actions[^1]);
            Assert.Equal((_place, "switch_status", isOpen ? "1" : "0"), (sent.position, sent.action_id, sent.action_content));
        }
        // Closing must restore each cell exactly, and a piston must also have taken its plate
        // back.
        Assert.Equal(closed, FindCells().Select(Map.GetBlock));
        Assert.Equal(2, _player.Actions.Count);
    }

    /// <summary>
    /// Left and right are relative to the door's own direction. Stone on the left alone reverses
    /// the swing, stone on both sides does not, and another door on the right has the same effect
    /// as stone on the left.
    /// </summary>
    [Theory]
    [InlineData(0, 0, Right)]
    [InlineData(Stone, 0, Left)]
    [InlineData(Stone, Stone, Right)]
    [InlineData(0, Door, Left)]
    public void ADoorSwingsAwayFromItsHinge(int left, int right, BlockDirection openTowards)
    {
        foreach (var dir in Enum.GetValues<BlockDirection>())
        {
            Map.SetBlock(Turn(Vector3i.left), new DataBlock(left));
            Map.SetBlock(Turn(Vector3i.right), new DataBlock(right));
            Assert.True(Put(Door, dir));
            Assert.True(StandsAt(_place, dir));
            // The upper half is switched, but the lower one is measured next, so both must move
            // together.
            Map.SwitchBlockStatus(_place + Vector3i.up, true);
            Assert.True(StandsAt(_place, BlockDirectionUtils.ToBlockDirection(Turn(openTowards.ToVector3i()) - _place)));
            // The next direction uses the same map, so the door and its neighbours are removed.
            _manager.SetBlockAndRebuild(_place, DataBlock.empty);
            Map.SetBlock(Turn(Vector3i.left), DataBlock.empty);
            Map.SetBlock(Turn(Vector3i.right), DataBlock.empty);

            Vector3i Turn(Vector3i step) => _place + BlockDirectionUtils.TransformVector(dir, step);
        }

        bool StandsAt(Vector3i pos, BlockDirection side)
        {
            // Measures how far the middle of the door is from the middle of its cell. The edge is
            // at 0.5, so more than 0.4 means a thin door close to that side.
            var center = GetBounds(pos).Center - (pos + new Vector3(0.5f));
            return Vector3.Dot(center, side.ToVector3i()) > 0.4f;
        }
    }

    [Fact]
    public void HalfADoorLeavesWhatIsBelowItAlone()
    {
        // Written directly, the door has no second half. A click must not treat the slab below as
        // if it were that half.
        Map.SetBlock(_place, new DataBlock(Door));
        Map.SetBlock(Walk("down"), new DataBlock(Slab));
        Map.GetBlock(_place).block!.controller.OnClick(Map, _place, _player);
        Assert.Equal(new DataBlock(Slab), Map.GetBlock(Walk("down")));
    }

    [Fact]
    public void KelpCanBeAimedAtUnderWater()
    {
        Map.SetBlock(Walk("back"), TestBlocks.Water);
        Assert.True(Put(Kelp, Forward));
        // The ray starts two cells behind the kelp and has to pass through the water between them,
        // which is not picked.
        var ray = new Ray(_place + new Vector3(0.5f, 0.5f, -1.5f), Vector3.UnitZ);
        Assert.Equal(Kelp, MapRaycast.Raycast(Map, ray, 4, out _, out _, pickFluid: false).blockID);
    }

    /// <summary>Maps come from other players, so their cells may hold any data.</summary>
    [Fact]
    public void AnyDataOfACellCanBeHandled()
    {
        var (mesh, boxes) = (new MeshBuilder(), new List<Box>());
        // Ids without an entry in the table have no block to call and are left out.
        foreach (var id in Enumerable.Range(1, byte.MaxValue).Where(id => BlocksManager.blockTable[id] != null))
        {
            for (var data = 0; data <= byte.MaxValue; data++)
            {
                // Goes through the 256 values of the data byte, including those that placing a
                // block would not produce. The main check is that none of the calls throws.
                var cell = new DataBlock(id, (byte)data);
                var block = cell.block!;
                Map.SetBlock(_place, cell);
                mesh.Clear();
                block.builder.BuildY(mesh, cell, default, cell, default);
                block.builder.BuildX(mesh, cell, default, cell, default);
                block.builder.BuildZ(mesh, cell, default, cell, default);
                block.collider.GetColliders(Map, cell, _place, boxes);
                block.collider.GetShadows(Map, cell, _place, new Rect(_place.x, _place.z, 1, 1), []);
                // The cell stands alone here, so removal must cope with parts of the block that
                // are not there.
                block.controller.OnRemove(Map, _place);
            }
        }
        // The boxes of all cells were collected in one list. Data that shifts a box must not move
        // it more than 3 away from its cell.
        Assert.All(boxes, box => Assert.InRange(Vector3.Distance(box.center, _place), 0, 3));
    }

    [Fact]
    public void AGuardKeepsStrangersOutsideTheDoor()
    {
        // The door is in a wall and was placed from its front side, where the guard hangs beside its upper half.
        Map.SetBlock(_place + new Vector3i(1, 1, 0), new DataBlock(Stone));
        Assert.True(Put(Door, Forward));
        Map.SwitchBlockStatus(_place, true);
        var guard = _place + new Vector3i(1, 1, 1);
        // The guard hangs on the stone beside the door's upper half. Placing it must close the
        // door, which was opened just before.
        Assert.True(_manager.SetBlockAndRebuild(guard, new DataBlock(Guard).block!, 0, Forward));
        Assert.False(Map.GetBlockStatus(_place));

        // A player who cannot craft counts as a stranger. In front of the door, at z + 2, his
        // click does nothing; from behind it, at z - 1, the door opens, so he can leave but not
        // enter.
        _player.canCraft = false;
        _player.position = _place + new Vector3(0.5f, 0, 2);
        Map.GetBlock(_place).block!.controller.OnClick(Map, _place, _player);
        Assert.False(Map.GetBlockStatus(_place));
        _player.position = _place + new Vector3(0.5f, 0, -1);
        Map.GetBlock(_place).block!.controller.OnClick(Map, _place, _player);
        Assert.True(Map.GetBlockStatus(_place));

        DoorGuardBlockController.CloseAllDoorsWithGuard(Map);
        Assert.False(Map.GetBlockStatus(_place));
        // Replacing the stone takes the guard's hold away, so both its cell and its entry in the
        // list must go.
        _manager.SetBlockAndRebuild(_place + new Vector3i(1, 1, 0), new DataBlock(Sand));
        Assert.Equal((0, 0), (Map.GetBlock(guard).blockID, Map.actived_doorguards.Count));
    }

    /// <summary>
    /// The piston faces left. With a block below it pushes up, with one only above it pushes down,
    /// and with neither it pushes the way it faces. Below wins when both are there, even though the
    /// piston is then blocked.
    /// </summary>
    [Theory]
    [InlineData(Stone, 0, "up")]
    [InlineData(Stone, Stone, "up")]
    [InlineData(0, Stone, "down")]
    [InlineData(0, 0, "left")]
    public void APistonPushesWhereItHasRoom(int below, int above, string pushes)
    {
        Map.SetBlock(_place + Vector3i.down, new DataBlock(below));
        Assert.True(Put(Piston, Left));
        Map.SetBlock(_place + Vector3i.up, new DataBlock(above));
        _manager.SetBlockAndRebuild(_place, DataBlock.empty);
        // This second piston is the one that is tested; it is placed with both neighbours present.
        Assert.True(Put(Piston, Left));

        var front = Walk(pushes);
        var piston = Map.GetBlock(_place).block!.controller;
        // Read before the click, which may fill this cell. A blocked piston reports false, leaves
        // the stone in place and stays retracted.
        var isBlocked = Map.GetBlock(front).hasValue;
        Assert.Equal(!isBlocked, piston.OnClick(Map, _place, _player));
        Assert.Equal(isBlocked ? above : PistonHead, Map.GetBlock(front).blockID);
        Assert.Equal(!isBlocked, Map.GetBlockStatus(_place));
    }

    [Fact]
    public void APistonIsExtendedOnlyWhileItsPlateIsThere()
    {
        var (front, opposite) = (Walk("left"), Walk("left left"));
        Assert.True(Put(Piston, Left));
        // Two pistons face each other with one free cell between them. The plate there belongs to
        // the first, so breaking the second must not remove it, while breaking the plate must
        // retract the first.
        _manager.SetBlockAndRebuild(opposite, new DataBlock(Piston).block!, 0, Right);
        Assert.True(Map.GetBlock(_place).block!.controller.OnClick(Map, _place, _player));

        _manager.SetBlockAndRebuild(opposite, DataBlock.empty);
        Assert.Equal((PistonHead, true), (Map.GetBlock(front).blockID, Map.GetBlockStatus(_place)));
        _manager.SetBlockAndRebuild(front, DataBlock.empty);
        Assert.Equal((0, false), (Map.GetBlock(front).blockID, Map.GetBlockStatus(_place)));
    }

    /// <summary>
    /// The rail is placed facing backward, but a fitting neighbour can change that: rails at the
    /// left or right turn it to Left. With nothing nearby it keeps Backward.
    /// </summary>
    [Theory]
    [InlineData(Rail, "left", Rail, Left)]
    [InlineData(Rail, "right", Rail, Left)]
    [InlineData(Rail, "back", Rail, Forward)]
    [InlineData(Rail, "back", LeanRail, Backward)]
    [InlineData(Rail, "up", 0, Backward)]
    [InlineData(TurnedRail, "left", TurnedRail, Forward)]
    public void RailsGoOnWhereTheirLikeLie(int id, string neighbour, int neighbourId, BlockDirection expected)
    {
        Map.SetBlock(Walk(neighbour), new DataBlock(neighbourId));
        Assert.True(Put(id, Backward));
        Assert.Equal(expected, Map.GetBlock(_place).direction);
        // Each click turns the rail on, and the fourth brings it back to its first direction. The
        // four messages must differ, as each reports another state.
        for (var i = 0; i < 4; i++)
            Assert.True(Map.GetBlock(_place).block!.controller.OnClick(Map, _place, _player));
        Assert.Equal(expected, Map.GetBlock(_place).direction);
        Assert.Equal(4, _player.Actions.OfType<NetworkMsgPlayerCraft>().Select(action => action.parameters).Distinct().Count());
    }

    [Fact]
    public void APlayerSitsDownOnceAndNotFromACart()
    {
        // The player stands beside the chair, at 101.5, 100, 100.25. These are the numbers
        // expected in the message, so it must hold the place he sat down from and not the seat.
        _player.position = _place + new Vector3(1.5f, 0, 0.25f);
        Assert.True(Put(Chair, Forward));
        var chair = Map.GetBlock(_place).block!.controller;
        _player.appearance = new NetworkMsgPlayerAppearancePlayer();
        // While the player is on a rail the click must do nothing, not even send an action; the
        // single action at the end depends on that.
        _player.isOnRail = true;
        chair.OnClick(Map, _place, _player);
        Assert.False(_player.IsSitDown);
        _player.isOnRail = false;
        chair.OnClick(Map, _place, _player);
        // A second click while seated must not send the action again, nor replace the remembered
        // place with the seat.
        chair.OnClick(Map, _place, _player);
        Assert.Equal(_place + new Vector3(0.5f, 0, 0.5f), _player.position);
        var sent = Assert.IsType<NetworkMsgPlayerAdvancedOperation>(Assert.Single(_player.Actions));
        Assert.Equal(("dg_sit_chair", "101.5,100,100.25"), (sent.action_id, sent.action_content));
    }

    /// <summary>
    /// Places subtype 0 of the block and returns false if it does not fit.
    /// </summary>
    private bool Put(int id, BlockDirection dir) => _manager.SetBlockAndRebuild(_place, new DataBlock(id).block!, 0, dir);

    /// <summary>
    /// Places a block in the air, on the ground or on a wall, whatever it needs, and returns the other blocks around it.
    /// </summary>
    private List<Vector3i> PutWhereItFits(Block block, BlockDirection dir)
    {
        Vector3i ground = _place + Vector3i.down, wall = _place - dir.ToVector3i(), otherWall = _place + dir.ToVector3i();
        // Tries the supports from none to a wall in front and keeps the first that works. A failed
        // support is cleared before the next, so at most one stone is returned.
        foreach (var support in new List<Vector3i>[] { [], [ground], [wall], [otherWall] })
        {
            support.ForEach(pos => Map.SetBlock(pos, TestBlocks.Stone));
            if (_manager.SetBlockAndRebuild(_place, block, block.subId, dir))
                return support;
            support.ForEach(pos => Map.SetBlock(pos, DataBlock.empty));
        }
        // A block that fits nowhere is written directly, so that its removal is still tested.
        Map.SetBlock(_place, block);
        return [];
    }

    private Bounds GetBounds(Vector3i pos)
    {
        var cell = Map.GetBlock(pos);
        return cell.block!.collider.GetBounds(Map, cell, pos);
    }

    /// <summary>
    /// Steps add up from _place: "left left" ends two cells to the left.
    /// </summary>
    private static Vector3i Walk(string steps) => steps.Split(' ').Aggregate(_place, (pos, step) => pos + BlockSight.Step(step));

    /// <summary>Returns all cells around the test position that are not empty, the lowest first.</summary>
    private List<Vector3i> FindCells()
    {
        var found = new List<Vector3i>();
        // Both bounds are included, so the search covers 9 cells on each axis and misses anything
        // farther away.
        Map.ExecuteForBlocks(_place - Vector3i.one * 4, _place + Vector3i.one * 4, (x, y, z) =>
        {
            if (Map.GetBlock(x, y, z).hasValue)
                found.Add(new Vector3i(x, y, z));
        });
        return found;
    }
}
