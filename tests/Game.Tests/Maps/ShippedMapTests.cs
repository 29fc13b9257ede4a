/*
 * Checks the maps that ship with the game against the generator's plans and the game's own rules.
 * Survey decodes a shipped map and pairs it with a MapSurvey, whose Problems list what makes the
 * map unfit. Some tests expect no problems, others spoil a decoded map and expect a certain one,
 * and the rest check details of the spaceship. The extern alias keeps the generator's types, such
 * as Blocks, apart from the game's.
 */
extern alias Generator;

using System.Numerics;
using Generator::Quorvanel.Content;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public class ShippedMapTests
{
    [Fact]
    public void MapsNameBlocksAsTheGameDoes()
    {
        var fields = typeof(Generator::Quorvanel.Content.Blocks).GetFields();
        // A field holds one block, a dyed set or an array of blocks. A field of another type fails
        // at the cast, so a new kind needs its own case here.
        var named = fields.Select(field => field.GetValue(null)).SelectMany(value => value switch
        {
            MapBlock block => [block],
            Dyed dyed => dyed.All,
            var several => (MapBlock[])several!,
        });
        Assert.All(named, block => Assert.Equal(block.Name, BlocksManager.GetBlock(block.Id, block.Sub)?.name));
    }

    [Fact]
    public void EveryLayoutHasOnePlan() =>
        Assert.Equal(MapLayouts.All.Select(layout => layout.Folder).Order(), MapPlans.All.Select(plan => plan.Folder).Order());

    [Fact]
    public void EveryMapIsFitForItsGame()
    {
        using var world = new TestWorld();
        var problems = new List<string>();
        // The maps are surveyed in parallel; only the test of the routes needs the scene.
        foreach (var (map, survey) in MapPlans.All.AsParallel().WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(Survey))
        {
            // The routes are walked in the one map of the test world, so the chunks of the
            // previous map are overwritten first. This loop body runs on the test's own thread,
            // one map at a time.
            map.chunks.CopyTo(world.Map.chunks, 0);
            survey.WalkRoutes();
            // Problems is read after the walk so that whatever the walk adds is included.
            problems.AddRange(survey.Problems);
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void TheShipHoldsWhatItsEncoderWrites()
    {
        var (map, _) = Survey(SpaceshipMap.Plan);
        var written = 0;
        // The encoder gets a callback that compares instead of writing: each block it would place
        // must already be in the shipped map. The count below keeps the test from passing when the
        // encoder writes next to nothing.
        new MapEncoderZivuvIdaziviri(MapLayouts.Spaceship, cell => map.GetBlock(cell).blockID, (cell, id, data) =>
        {
            written++;
            Assert.Equal(new DataBlock(id, data), map.GetBlock(cell));
        }).CreateAdditional();
        Assert.True(written > 100);

        var ship = (ZivuvIdaziviriMapMeta)BuiltInMaps.Describe(MapLayouts.Spaceship);
        // The meeting room is skipped because it has an emergency button instead of a console; it
        // is checked after the loop.
        foreach (var (category, room) in ship.Rooms.Where(room => room.Key != AIRoomCategory.Meeting))
        {
            Assert.Equal(((int)ShipModels.BlockId, (int)ShipDevice.Console), Tell(room.LeverPosition));
            Assert.Equal(category, ship.GetRoom(room.LeverPosition));
        }
        Assert.Equal((ShipModels.BlockId, (int)ShipDevice.EmergencyButton), Tell(new(66, 100, 62)));
        Assert.Equal(AIRoomCategory.Meeting, ship.GetRoom(new(66, 100, 62)));
        // A position outside the rooms counts as the meeting room.
        Assert.Equal(AIRoomCategory.Meeting, ship.GetRoom(Vector3i.zero));

        (int, int) Tell(Vector3i pos) => (map.GetBlock(pos).blockID, map.GetBlock(pos).subId);
    }

    /// <summary>An impostor who enters a vent comes out four rows below it. Clicking the vent from there leads back.</summary>
    [Fact]
    public void VentsLeadBelowTheDeckAndBack()
    {
        var (map, _) = Survey(SpaceshipMap.Plan);
        var vents = new List<Vector3i>();
        Map.ExecuteForBlocks(Vector3i.zero, MapLayouts.Spaceship.Max, (x, y, z) =>
        {
            if (map.GetBlock(x, y, z).block is TrapdoorBlock)
                vents.Add(new Vector3i(x, y, z));
        });
        // The exact count also makes sure that the loop below has something to check.
        Assert.Equal(11, vents.Count);
        foreach (var vent in vents)
        {
            Assert.Equal(BlockId.Ladder, map.GetBlock(vent + Vector3i.down).blockID);
            var feet = vent + Vector3i.down * 4;
            // Whoever comes out needs a solid floor and two free cells above it.
            Assert.True(map.GetBlock(feet + Vector3i.down).isSolid && map.GetBlock(feet).isEmpty && map.GetBlock(feet + Vector3i.up).isEmpty);
            // The reach is 4. The trapdoor begins four rows above the feet, so from the eye it is
            // nearer than that, but the ray must get past the ladder below it.
            var distance = 4f;
            var eye = feet + new Vector3(0.5f, VEConfiguration.humanPlayerEyeHeight, 0.5f);
            Assert.True(MapRaycast.Raycast(map, new Ray(eye, Vector3.UnitY), ref distance).block is TrapdoorBlock, $"{vent}");
        }
    }

    [Fact]
    public void TheCrewSitsAroundTheTable()
    {
        var seats = ((ZivuvIdaziviriMapMeta)BuiltInMaps.Describe(MapLayouts.Spaceship)).Seats;
        Assert.Equal(16, seats.Length);
        // The checked seats lie on four sides: z 66, z 58, x 70 and x 62. Direction is not where
        // the sitter looks: seat 0 has Right but faces Backward, a quarter turn away.
        Assert.Equal((new(63, 99, 66), BlockDirection.Right), (seats[0].Position, seats[0].Direction));
        Assert.Equal((new(69, 99, 58), BlockDirection.Left), (seats[4].Position, seats[4].Direction));
        Assert.Equal((new(70, 99, 59), BlockDirection.Backward), (seats[11].Position, seats[11].Direction));
        Assert.Equal((new(62, 99, 65), BlockDirection.Forward), (seats[15].Position, seats[15].Direction));
        Assert.Equal(BlockDirection.Backward, seats[0].Facing);
    }

    [Theory]
    [InlineData(17, 4, 18, 1, "one does not get to")]
    [InlineData(19, 4, 3, 0, "one gets off the map")]
    [InlineData(31, 2, 5, 1, "out of bounds")]
    [InlineData(19, 3, 5, 1, "the start at")]
    public void TheSurveyFindsWhatSpoilsAMap(int x, int y, int z, int block, string problem)
    {
        var (map, _) = Survey(Home6.Plan);
        // Spoils the map by a column of stone, or by a hole in the wall and the hedge behind it.
        Map.ExecuteForBlocks(new(x, y, block == 0 ? 0 : z), new(x, y + 2, z), (x, y, z) =>
            map.SetBlock(x, y, z, new DataBlock(block)));

        // The survey returned above was made before the map was spoiled, so a new one is needed.
        Assert.Contains(new MapSurvey(Home6.Plan.Layout, map).Problems, found => found.Contains(problem));
    }

    [Fact]
    public void TheSurveyFindsAWallThatOnlyOneTeamMustWalkAround()
    {
        var (map, _) = Survey(PyramidMap.Plan);
        Map.ExecuteForBlocks(new(20, 11, 27), new(114, 22, 27), (x, y, z) => map.SetBlock(x, y, z, new DataBlock(1)));

        Assert.Contains(new MapSurvey(MapLayouts.Pyramid, map).Problems, found => found.Contains("steps to the middle"));
    }

    private static (Map, MapSurvey) Survey(MapPlan plan)
    {
        var bytes = Resources.Bytes($"Maps/{plan.Folder}/data.bin")!;
        // Editable maps are packed differently from the others, so the decoder must follow the
        // plan.
        var map = plan.IsEditable ? Records.Decode<Map>(bytes) : Records.DecodeLZMA<Map>(bytes);
        return (map, new MapSurvey(plan.Layout, map));
    }
}
