extern alias Maker;

using Maker::Quorvanel.Content;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public class ShippedMapTests
{
    [Fact]
    public void MapsNameBlocksAsTheGameDoes()
    {
        var fields = typeof(Maker::Quorvanel.Content.Blocks).GetFields();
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
        var faults = new List<string>();
        // Surveyed side by side; only the walker needs the scene.
        foreach (var (map, survey) in MapPlans.All.AsParallel().WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(Survey))
        {
            map.chunks.CopyTo(world.Map.chunks, 0);
            survey.WalkRoutes();
            faults.AddRange(survey.Faults);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory]
    [InlineData(17, 4, 18, 1, "one does not get to")]
    [InlineData(19, 4, 3, 0, "one gets off the map")]
    [InlineData(31, 2, 5, 1, "out of bounds")]
    [InlineData(19, 3, 5, 1, "the start at")]
    public void TheSurveyFindsWhatSpoilsAMap(int x, int y, int z, int block, string fault)
    {
        var (map, _) = Survey(Home6.Plan);
        // A column of stone, or a breach in the wall and the hedge behind it.
        Map.ExecuteForBlocks(new(x, y, block == 0 ? 0 : z), new(x, y + 2, z), (x, y, z) =>
            map.SetBlock(x, y, z, new DataBlock(block)));

        Assert.Contains(new MapSurvey(Home6.Plan.Layout, map).Faults, found => found.Contains(fault));
    }

    [Fact]
    public void TheSurveyFindsAWallThatOnlyOneTeamMustWalkAround()
    {
        var (map, _) = Survey(PyramidMap.Plan);
        Map.ExecuteForBlocks(new(20, 11, 27), new(114, 22, 27), (x, y, z) => map.SetBlock(x, y, z, new DataBlock(1)));

        Assert.Contains(new MapSurvey(MapLayouts.Pyramid, map).Faults, found => found.Contains("steps to the middle"));
    }

    private static (Map, MapSurvey) Survey(MapPlan plan)
    {
        var bytes = Resources.Bytes($"Maps/{plan.Folder}/data.bin")!;
        var map = plan.IsEditable ? Records.Decode<Map>(bytes) : Records.DecodeLZMA<Map>(bytes);
        return (map, new MapSurvey(plan.Layout, map));
    }
}
