/*
 * Checks the light of a column of chunks and which chunks are marked for relighting after an edit.
 * Lightmap is compared with PlainLight, a second calculation, on random worlds, and with levels
 * worked out by hand on small maps. These maps come from MakeFloor and are lit by Compute, so the
 * tests place their blocks around the column (1, 1).
 */
namespace Quorvanel.Game.Tests;

public class LightTests
{
    [Theory]
    [InlineData(1, 1, 1)]
    [InlineData(2, 1, 1)]
    [InlineData(3, 0, 0)]
    [InlineData(4, 2, 1)]
    [InlineData(5, 2, 2)]
    [InlineData(228, 0, 1)] // A lamp lights a cell diagonally beside the column, at the greatest distance.
    public void AgreesWithLightFlowingFromCellToCell(int seed, int cx, int cz)
    {
        var map = RandomWorld.Make(seed);
        var plain = new PlainLight(map, cx, cz);
        var lightmap = new Lightmap();
        // Lights another column first with the same object, so anything left over from it would
        // spoil the comparison.
        lightmap.Compute(map, 1 - cx, cz);
        lightmap.Compute(map, cx, cz);

        // Goes one cell beyond the 16 on each side, since the lightmap also has to answer for that
        // border.
        for (var x = cx * 16 - 1; x <= cx * 16 + 16; x++)
        {
            for (var z = cz * 16 - 1; z <= cz * 16 + 16; z++)
            {
                for (var y = 1; y < 79; y++)
                {
                    var pos = new Vector3i(x, y, z);
                    var values = lightmap.GetValues(pos);
                    var (expected, light) = (plain.Get(pos), (values.sunLight, values.artificialLight));
                    Assert.True(expected == light, $"{expected} expected at {pos}, is {light}");
                }
            }
        }
    }

    [Fact]
    public void ARoofThrowsAShadowThatIsLitFromTheSides()
    {
        var map = MakeFloor(60);
        map.SetBlock(24, 70, 24, TestBlocks.Stone);
        var lightmap = Compute(map);

        Assert.Equal(15, lightmap.GetValues(23, 61, 24).sunLight);
        // The nine cells under the roof get their light from neighbours at 15 and lose one step on
        // the way.
        Assert.All(Enumerable.Range(61, 9), y => Assert.Equal(14, lightmap.GetValues(24, y, 24).sunLight));
        Assert.Equal(0, lightmap.GetValues(24, 70, 24).sunLight);
        Assert.Equal(0, lightmap.GetValues(24, 60, 24).sunLight);
    }

    [Theory]
    [InlineData(62, 49)]
    [InlineData(63, 48)]
    [InlineData(60, 33)]
    public void SunlightGoesOnDownBesideTheFloorOfAWell(int ground, int floor)
    {
        var map = MakeFloor(ground);
        // The well at x 20 is open to the sky and keeps 15 down to its floor. The shaft beside it
        // starts at that height, so light enters sideways with 14 and loses one with each cell
        // down: for floor 49 it is 14 at y 49 and 0 at y 35.
        Map.ExecuteForBlocks(new(20, floor, 20), new(20, ground, 20), (x, y, z) => map.SetBlock(x, y, z, DataBlock.empty));
        Map.ExecuteForBlocks(new(21, 1, 20), new(21, floor, 20), (x, y, z) => map.SetBlock(x, y, z, DataBlock.empty));
        var lightmap = Compute(map);

        Assert.All(Enumerable.Range(0, 15), down => Assert.Equal(14 - down, lightmap.GetValues(21, floor - down, 20).sunLight));
    }

    [Fact]
    public void OpenAirIsLitHoweverHighGlassStands()
    {
        var map = MakeFloor(60);
        for (var y = 61; y < 90; y++)
            map.SetBlock(20, y, 20, TestBlocks.Glass);
        var lightmap = Compute(map);

        Assert.All([61, 89, 90, 255, 256], y => Assert.Equal(15, lightmap.GetValues(20, y, 20).sunLight));
        // Below the world it is dark, whereas heights far above the glass count as open sky.
        Assert.Equal(0, lightmap.GetValues(20, -1, 20).sunLight);
    }

    [Fact]
    public void ALampGivesAStepLessWithEachCell()
    {
        var map = MakeFloor(60);
        for (var x = 18; x < 36; x++)
            map.SetBlock(x, 30, 20, DataBlock.empty);
        // The lamp, glass and water are set after the loop, which would otherwise empty the last
        // two again.
        map.SetBlock(17, 30, 20, TestBlocks.Lamp);
        map.SetBlock(22, 30, 20, TestBlocks.Glass);
        map.SetBlock(25, 30, 20, TestBlocks.Water);
        var lightmap = Compute(map);

        var levels = Enumerable.Range(17, 16).Select(x => (int)lightmap.GetValues(x, 30, 20).artificialLight);
        // Glass at x 22 costs one step like air, but water at x 25 costs two, hence the jump from
        // 8 to 6.
        Assert.Equal([15, 14, 13, 12, 11, 10, 9, 8, 6, 5, 4, 3, 2, 1, 0, 0], levels);
        Assert.Equal(0, lightmap.GetValues(18, 31, 20).artificialLight);
    }

    [Fact]
    public void AnEditRelightsTheChunksItsLightCanReach()
    {
        var map = new Map();
        // Creates each chunk beforehand, so what is marked depends only on the reach of the light.
        for (var i = 0; i < map.chunks.Length; i++)
            map.UnsafeGetChunkInstance(i);

        LightRecomputer.Recompute(map, new Vector3i(5 * 16 + 3, 40, 7 * 16 + 12), 40, 40);
        // The edit is 4 cells from chunk x 4, 9 from y 1, 8 from y 3 and 4 from z 8. Distances add
        // up: (4, 1, 7) is 13 away and marked, (4, 3, 8) is 16 away and not. The order is compared
        // too.
        Assert.Equal(
            [
                (5, 2, 6),
                (4, 1, 7), (4, 2, 7), (4, 3, 7), (5, 1, 7), (5, 2, 7), (5, 3, 7), (6, 2, 7),
                (4, 2, 8), (5, 1, 8), (5, 2, 8), (5, 3, 8),
            ],
            map.dirtyChunks.Select(chunk => ((int)chunk.position.x, (int)chunk.position.y, (int)chunk.position.z)));

        map.dirtyChunks.Clear();
        // The heights 101 and 21 span chunks 1 to 6, and the light's reach adds chunk 0 below and
        // chunk 7 above.
        LightRecomputer.Recompute(map, new Vector3i(8, 100, 8), 101, 21);
        var column = map.dirtyChunks.Where(chunk => chunk.position is { x: 0, z: 0 });
        Assert.Equal(Enumerable.Range(0, 8), column.Select(chunk => (int)chunk.position.y));
    }

    [Fact]
    public void TheSunReachesACellarThroughARoofThatLooksLikeAir()
    {
        var map = new Map();
        var (cellar, floor, roof) = (new Vector3i(8, 5, 8), new Vector3i(8, 60, 8), new Vector3i(8, 90, 8));
        foreach (var cell in (Vector3i[])[cellar, floor, roof])
            map.SetBlock(cell, TestBlocks.Stone);
        // The roof is still stone but looks like air, so the light has to go by its looks.
        map.Cover(roof, DataBlock.empty);
        // Forgets the chunks marked while building, so only the removal of the floor can mark the
        // cellar's chunk.
        map.dirtyChunks.Clear();

        map.ChangeBlock(floor, DataBlock.empty);
        Assert.Contains(map.GetChunk(0, 0, 0), map.dirtyChunks);
    }

    /// <summary>
    /// Stone from y 0 up to and including the height, over 3 by 3 columns, so the middle one has
    /// neighbours on all sides.
    /// </summary>
    private static Map MakeFloor(int height)
    {
        var map = new Map();
        for (var x = 0; x < 48; x++)
        {
            for (var z = 0; z < 48; z++)
            {
                for (var y = 0; y <= height; y++)
                    map.SetBlock(x, y, z, TestBlocks.Stone);
            }
        }
        return map;
    }

    /// <summary>
    /// Covers x and z from 16 to 31 and the border cell around them, which is where the tests read.
    /// </summary>
    private static Lightmap Compute(Map map)
    {
        var lightmap = new Lightmap();
        lightmap.Compute(map, 1, 1);
        return lightmap;
    }
}
