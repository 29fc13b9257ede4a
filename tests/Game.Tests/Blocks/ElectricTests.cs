/*
 * Lays out circuits as rows of cells, written as strings, and checks which cells have power, which
 * are hidden and where laser beams end. Build puts a row on the map from _origin to the right,
 * Click and SetRegion operate its blocks through their controllers, and Power and Row read the
 * result back as text. Buttons, plates and beams depend on time, so those tests advance the scene
 * with _scene.Run before they read. SaveAndLoad gives the map as a newcomer would receive it, and
 * Flood is a plain second implementation of the power rules for random edits.
 */
using System.Numerics;
using static VoxelEngine.BlockDirection;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ElectricTests : IDisposable
{
    /// <summary>
    /// Column x of a row lies at 14 + x, and region corners are given in map coordinates, so
    /// "16,14,14,19,14,14" covers columns 2 to 5.
    /// </summary>
    private static readonly Vector3i _origin = new(14, 14, 14);

    /// <summary>The blocks that the letters of a row stand for. All of them face right.</summary>
    private static readonly Dictionary<char, DataBlock> _cells = new()
    {
        [' '] = DataBlock.empty,
        ['#'] = new(BlockId.Stone),
        ['r'] = new(BlockId.Wire),
        ['b'] = new(BlockId.Wire) { subId = 1 },
        ['S'] = new(BlockId.ElectricStation),
        ['P'] = new(BlockId.Pressure),
        ['L'] = new(BlockId.Laser) { direction = Right },
        ['H'] = new(BlockId.RegionVisible) { direction = Right },
        ['0'] = new(BlockId.Button) { direction = Right, subId = ButtonBlock.Reset },
        ['1'] = new(BlockId.Button) { direction = Right, subId = ButtonBlock.Repeat },
        ['2'] = new(BlockId.Button) { direction = Right, subId = ButtonBlock.Lever },
    };

    /// <summary>
    /// Field initialisers run in textual order, so the scene exists before the map object is
    /// created.
    /// </summary>
    private readonly GameScene _scene = new();
    private readonly MapManager _manager = new GameObject("map").AddComponent<MapManager>();
    private readonly TestPlayer _player = TestPlayer.Create();

    public ElectricTests()
    {
        PlayersManager.localPlayer = _player;
        _player.Map = Map;
    }

    private Map Map => _manager.map;

    public void Dispose() => _scene.Dispose();

    /// <summary>
    /// In the expected text a plain block shows '-' even when it passes power on. "Sr#r#L" gives
    /// "++-+-+" because each gap is one block wide, while "S##b" stops at the second block. A
    /// station feeds a wire of either colour, but a wire feeds only its own, so "S#b" lights the
    /// end and "Sr#b" does not.
    /// </summary>
    [Theory]
    [InlineData("SrrL", "++++")]
    [InlineData("Srb", "++-")]
    [InlineData("S#b", "+-+")]
    [InlineData("S##b", "+---")]
    [InlineData("Sr#r#L", "++-+-+")]
    [InlineData("Sr#b", "++--")]
    [InlineData("SLr", "++-")]
    [InlineData("Sr r", "++--")]
    public void PowerRunsAlongWiresOfOneColourAndThroughOneBlock(string row, string power)
    {
        Build(row);
        Assert.Equal(power, Power(row.Length));

        // Taking the only source away must clear the power of the whole row and also drop the
        // running beam.
        Put(0, ' ');
        Assert.DoesNotContain('+', Power(row.Length));
        Assert.Empty(Map.runtime_lasers);
    }

    /// <summary>
    /// In "SrLbS" the laser touches wires of both colours. Without the left station the 'r' wire
    /// goes dark, but the laser is still fed by 'b' from the right.
    /// </summary>
    [Theory]
    [InlineData("SrrrS", 0, "-++++")]
    [InlineData("SrLbS", 0, "--+++")]
    [InlineData("SrrrL", 2, "++---")]
    [InlineData("Sr#rL", 2, "++---")]
    public void BlocksWithAnotherPowerSourceStayOn(string row, int removed, string power)
    {
        Build(row);
        Put(removed, ' ');

        Assert.Equal(power, Power(row.Length));
    }

    [Fact]
    public void NoPowerStaysBehindWhenTheOnlySourceAndItsWiresAreRemovedAtOnce()
    {
        // The four spaces clear the station and three wires within one edit, so the wires in
        // columns 4 and 5 remain and must lose their power without a neighbour that was switched
        // off first.
        Build("Srrrrr");
        using (Map.BeginEdit())
            Build("    ");

        Assert.Equal("------", Power(6));
    }

    [Fact]
    public void AResetButtonIsOnForASecondAndFeedsOnlyItsWall()
    {
        // The button faces right, so its wall is column 1 and feeds the wire in column 0. The
        // block in column 3 is in front of it and passes nothing on. The second click at 0.9 s
        // neither prolongs the second nor sends another action: at 1.05 s the power is gone.
        Build("r#0#r");
        Click(2);
        _scene.Run(0.9);
        Click(2);
        Assert.Equal("+-+--", Power(5));

        _scene.Run(0.15);
        Assert.Equal("-----", Power(5));
        Assert.Single(_player.Actions);
    }

    [Fact]
    public void ARepeatButtonBlinksByTheSecondAndAClickShiftsIt()
    {
        // The button is on at 0.5 s and off at 1.5 s. The click then starts a new lit phase, since
        // at 1.6 s it would otherwise still be dark.
        Build("#1r");
        _scene.Run(0.5);
        Assert.Equal("-++", Power(3));
        _scene.Run(1);
        Assert.Equal("---", Power(3));

        Click(1);
        _scene.Run(0.1);
        Assert.Equal("-++", Power(3));
    }

    [Fact]
    public void AnotherMembersClickDoesTheSameUnlessTheButtonIsAnother()
    {
        Build("#2r");
        Click(1);
        // The action is taken before the second click, which switches the lever off again.
        // Replaying it must switch the lever on, but must leave a button of another subId in the
        // same cell alone.
        var action = (NetworkMsgPlayerAdvancedOperation)Assert.Single(_player.Actions);
        Click(1);

        Replay();
        Assert.Equal("-++", Power(3));

        Put(1, ' ');
        Put(1, '0');
        Replay();
        Assert.Equal("---", Power(3));

        void Replay() =>
            Map.GetBlock(action.position).block!.controller.Operate(Map, action.position, action.action_id!, action.action_content);
    }

    [Fact]
    public void APlateHoldsAWallOpenWhileItIsStoodOnAndBothAreSavedAtRest()
    {
        // The plate needs a block below it. The region of 'H' has not been set, so it is the one
        // cell in front, which holds the wall in column 3.
        _manager.SetBlockAndRebuild(At(0) + Vector3i.down, _cells['#']);
        Build("PrH#");
        _player.position = At(0) + new Vector3(0.5f, 0.1f, 0.5f);
        // A plate that was placed under the player looks like air.
        Map.Cover(At(0), DataBlock.empty);
        PressureBlockController.OnPlayerStandOn(Map, At(0));
        _scene.Run(1);
        Assert.True(Map.GetBlock(At(3)).isEmpty);

        Map.Uncover(At(0));
        PressureBlockController.OnPlayerStandOn(Map, At(0));
        Assert.True(Map.GetBlock(At(0)).upsideDown);

        // The live map has a pressed plate and a hidden wall at this moment, yet the saved map
        // must hold the plate at rest and the wall in place.
        var loaded = SaveAndLoad();
        Assert.Equal((_cells['P'], _cells['#']), (loaded.GetBlock(At(0)), loaded.GetBlock(At(3))));

        _manager.meta = new MapMeta("tests", "electrics");
        MapsManager.instance.ShowMap(_manager);
        // The player leaves the plate and stands where the wall returns, so he must end up above
        // that block instead of inside it.
        _player.position = At(3) + new Vector3(0.5f, 0, 0.5f);
        _scene.Run(Time.RealDelta);
        Assert.Equal((_cells['P'], _cells['#']), (Map.GetBlock(At(0)), Map.GetBlock(At(3))));
        Assert.Equal(At(3).y + 1.1f, _player.position.Y);
    }

    [Fact]
    public void ARegionThatHidesItsOwnCircuitComesBackWhole()
    {
        Build("#2rrH#");
        // The region covers the wires that feed it. Hiding them must not cut its own power, or the
        // circuit could not stay in one state, and the lever must still bring everything back.
        SetRegion(4, "16,14,14,19,14,14");
        Click(1);
        Assert.Equal("#2  H ", Row(6));

        Click(1);
        Assert.Equal("#2rrH#", Row(6));
    }

    [Fact]
    public void ABlockIsHiddenWhileAnyPoweredRegionContainsItAndNewcomersSeeTheSame()
    {
        // The regions cover columns 10 to 11 and 11 to 13. With the first one off, column 10
        // returns while 11 stays hidden by the second. Moving the second to 10 and 11 then frees
        // column 12.
        Build("H#2  H#2  ##");
        SetRegion(0, "24,14,14,25,14,14");
        SetRegion(5, "25,14,14,27,14,14");
        Click(2);
        Click(7);
        Expect("    ");
        Put(12, '#');
        Expect("    ");
        Click(2);
        Expect("#   ");
        SetRegion(5, "24,14,14,25,14,14");
        Put(13, '#');
        Expect("  ##");
        Put(5, ' ');
        Expect("####");

        void Expect(string row) => Assert.Equal((row, row), (Row(14)[10..], string.Concat(
            Enumerable.Range(10, 4).Select(x => SaveAndLoad().GetBlock(At(x)).isEmpty ? ' ' : '#'))));
    }

    [Fact]
    public void ATrapdoorThatARegionHidesIsOpenForNewcomersToo()
    {
        Map.SetBlock(At(0), new DataBlock(96));
        Map.Cover(At(0), DataBlock.empty);
        // The switch has to reach the covered trapdoor, so the result is read with GetRealBlock
        // and not from the empty cover.
        SwitchRecords.Apply(Map, [FarPlayer.Operate(At(0), BlockOperations.SwitchStatus, "1")]);
        Assert.True(Map.GetRealBlock(At(0)).additional);
    }

    /// <summary>
    /// The contents span 256 cells on each axis, lack a number, have a minimum above the maximum,
    /// or hold a letter. Each leaves the region at the single cell in front.
    /// </summary>
    [Theory]
    [InlineData("0,0,0,255,255,255")]
    [InlineData("1,1,1,2,2")]
    [InlineData("5,5,5,4,4,4")]
    [InlineData("1,1,1,2,2,x")]
    public void ARegionThatNoDialogCouldMakeIsIgnored(string content)
    {
        Build("H");
        SetRegion(0, content);

        Assert.Equal((At(1), At(1)), (Map.actived_regions[0].Min, Map.actived_regions[0].Max));
    }

    /// <summary>
    /// A beam stops 0.1 before the face of the block: one in column 5 gives 4.9. With nothing in
    /// the way it ends at 51.9, as if a block stood in column 52.
    /// </summary>
    [Theory]
    [InlineData("SL#", 1.9f)]
    [InlineData("SL   #", 4.9f)]
    [InlineData("SL", 51.9f)]
    public void ABeamEndsAtTheFirstBlock(string row, float end)
    {
        Build(row);
        _scene.Run(Time.RealDelta);

        Assert.Equal(_origin.x + end, Map.runtime_lasers[At(1)].End.X, 0.001f);
    }

    [Fact]
    public void TheTextureOfEachBeamFitsItsOwnLength()
    {
        Build("SL  #SL        #");
        _scene.Run(Time.RealDelta);

        var beams = _manager.GameObject.GetComponentsBelow<LineRenderer>();
        // The gaps are 2 and 8 cells wide, so the second beam is 6 longer and its scale is 2
        // larger: one repeat spans three cells. A material shared by both beams would give them
        // equal scales.
        Assert.Equal([0.6f, 2.6f], beams.Select(beam => beam.Material!.TextureScale.X).Order(), (a, b) => MathF.Abs(a - b) < 0.05f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AfterAnyEditsThePowerIsWhatAFreshFloodGives(int seed)
    {
        // Letters are repeated to weight the choice: 6 of the 21 clear a cell and one places a
        // station.
        const string Choice = "      ####rrrrbbS22LH";
        var random = new Random(seed);
        // Index 45 becomes the offset (3, 1, 1): x runs fastest, then z, then y.
        var places = Enumerable.Range(0, 6 * 3 * 6).Select(i => _origin + new Vector3i(i % 6, i / 36, i / 6 % 6)).ToArray();
        var everPowered = 0;
        for (var edit = 0; edit < 700; edit++)
        {
            var pos = places[random.Next(places.Length)];
            // Three times in four a lever is clicked. Otherwise the cell is replaced, but only if
            // it equals the cell in a copy of the map, so a cell that merely looks different at
            // the moment is left alone.
            if (Map.GetBlock(pos).block is LeverBlock lever && random.Next(4) > 0)
                lever.controller.OnClick(Map, pos, user: null);
            else if (Map.GetBlock(pos) == Map.Copy().GetBlock(pos))
                _manager.SetBlockAndRebuild(pos, _cells[Choice[random.Next(Choice.Length)]]);

            var whole = Map.Copy();
            var expected = Flood(whole);
            everPowered += expected.Count;
            Assert.Equal(places.Where(expected.Contains), PoweredIn(Map));
            Assert.Equal(expected.Count(place => whole.GetBlock(place).block is LaserBlock), Map.runtime_lasers.Count);
            if (edit % 250 == 0)
                Assert.Equal(places.Where(expected.Contains), PoweredIn(SaveAndLoad()));
        }
        // Guards against a run in which hardly anything was powered: 3000 over 700 edits is more
        // than four cells per edit.
        Assert.True(everPowered > 3000);

        IEnumerable<Vector3i> PoweredIn(Map map) => places.Where(place => MapElectrics.GetBlockElectricStatus(map, place));
    }

    /// <summary>The rules in their simplest form: power spreads outward from each active source.</summary>
    private static HashSet<Vector3i> Flood(Map map)
    {
        var powered = new HashSet<Vector3i>();
        foreach (var source in map.actived_electric_switches.Where(IsLive))
            Spread(source);
        return powered;

        bool IsLive(Vector3i source) => map.GetBlock(source) is { block: ElectricStationBlock } or { upsideDown: true };

        void Spread(Vector3i from)
        {
            var cell = map.GetBlock(from);
            // The set also marks visited cells, which ends the recursion in loops of wire. A
            // consumer is marked but passes nothing on.
            if (!powered.Add(from) || cell.isElectricConsumer)
                return;
            // Carriers are plain blocks next to the cell; a lever uses only the wall behind it.
            // Carriers are not spread from in turn, so power crosses one block and not two.
            var carriers = Around(from).Where(pos => map.GetBlock(pos) is { hasValue: true, isElectric: false })
                .Where(pos => cell.block is not LeverBlock || pos == from - cell.direction.ToVector3i());
            foreach (var pos in Around(from).Concat(carriers.SelectMany(Around)))
            {
                var other = map.GetBlock(pos);
                // A consumer accepts power from whatever reaches it, a wire only from a power
                // source or from a wire with the same subId.
                if (other.isElectricConsumer || other.block is WireBlock && (cell.isElectricPower || cell.subId == other.subId))
                    Spread(pos);
            }
        }

        static IEnumerable<Vector3i> Around(Vector3i pos) => Vector3i.directions.Select(step => pos + step);
    }

    private Map SaveAndLoad()
    {
        var loaded = Records.Decode<Map>(Records.EncodeLZ4(Map.Copy()));
        MapElectrics.PowerUp(loaded);
        return loaded;
    }

    /// <summary>
    /// A space clears its cell, while cells beyond the end of the row keep what they hold.
    /// </summary>
    private void Build(string row)
    {
        for (var x = 0; x < row.Length; x++)
            Put(x, row[x]);
    }

    private void Put(int x, char letter) => Assert.True(_manager.SetBlockAndRebuild(At(x), _cells[letter]));

    private void SetRegion(int x, string corners) =>
        Map.GetBlock(At(x)).block!.controller.Operate(Map, At(x), BlockOperations.SetRegion, corners);

    private void Click(int x) => Assert.True(Map.GetBlock(At(x)).block!.controller.OnClick(Map, At(x), _player));

    private string Power(int length) =>
        string.Concat(Enumerable.Range(0, length).Select(x => MapElectrics.GetBlockElectricStatus(Map, At(x)) ? '+' : '-'));

    private string Row(int length) => string.Concat(Enumerable.Range(0, length).Select(LetterAt));

    /// <summary>
    /// Compares only the block, so direction and switched state do not show in the letter.
    /// </summary>
    private char LetterAt(int x) => _cells.First(cell => cell.Value.block == Map.GetBlock(At(x)).block).Key;

    private static Vector3i At(int x) => _origin + Vector3i.right * x;
}
