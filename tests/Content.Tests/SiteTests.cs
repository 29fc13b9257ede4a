/*
 * Checks building on a Site, whose turned or mirrored views write into the same blocks as the map
 * they come from. The tests build through such a view and then look at the map itself, to see
 * where a block landed and how it faces. The roof test instead floods a finished house with light
 * from within and expects none to escape.
 */
using static Quorvanel.Content.Side;

namespace Quorvanel.Content.Tests;

public class SiteTests
{
    /// <summary>Turns and sides are counted clockwise from forward.</summary>
    [Theory]
    [InlineData(0, false, 11, 12, 1)]
    [InlineData(1, false, 12, 9, 2)]
    [InlineData(2, false, 9, 8, 3)]
    [InlineData(3, false, 8, 11, 0)]
    [InlineData(0, true, 9, 12, 3)]
    [InlineData(1, true, 12, 11, 0)]
    public void WhatIsBuiltOnATurnedSiteTurnsWithIt(int turns, bool isMirrored, int x, int z, int side)
    {
        // The view starts at (10, 1, 10), and the block goes one step right and two forward.
        // Unturned, that is (11, 12). One turn makes forward +x and right -z, hence (12, 9), and
        // mirroring negates the step to the right.
        var map = new Site(20, 4, 20);
        var site = map.At(10, 1, 10, Compass.All[turns]);
        if (isMirrored)
            site = site.Mirrored();

        site[1, 0, 2] = Blocks.OakStairs.Facing(Right);

        Assert.Equal(Blocks.OakStairs.Facing(Compass.All[side]), map[x, 1, z]);
        // Reading through the view undoes the turn, so the block comes back as it was written.
        Assert.Equal(Blocks.OakStairs.Facing(Right), site[1, 0, 2]);
    }

    [Fact]
    public void AMirroredDoorHangsOnTheOtherSide()
    {
        var map = new Site(5, 5, 5);

        // Mirroring about 4 takes x = 0 to x = 4. The door fills two cells, and the data of both
        // must suit the mirrored side.
        map.Mirrored(4).Door(0, 1, 0, Blocks.OakDoor, Backward);

        Assert.Equal((0x90, 0x40), (map[4, 1, 0].Data, map[4, 2, 0].Data));
    }

    [Fact]
    public void ARoofKeepsTheDaylightOut()
    {
        var map = new Site(20, 20, 20);
        // The hollow house has walls one block thick and no ceiling, so the roof alone closes it
        // at the top. A lower wing with a crossing gable adds the joints where gaps are likely.
        map.Fill(5, 0, 5, 13, 3, 14, Blocks.Stone).Clear(6, 1, 6, 12, 3, 13);
        var style = new RoofStyle(Blocks.OakStairs, Blocks.OakSlab, Blocks.OakPlanks, Blocks.OakStairs, Blocks.Stone);
        new Roof(style).Gable(5, 5, 13, 14, 4, alongX: false).Gable(2, 8, 13, 11, 4, alongX: true).Build(map);
        map.Walls(2, 0, 8, 5, 3, 11, Blocks.Stone);

        // The corner of the map stands for the open sky. Light that finds a gap would spread
        // around the house and reach it.
        Assert.DoesNotContain((0, 19, 0), ReachedFrom(map, (9, 1, 9)));
    }

    /// <summary>Returns the cells that light reaches from a cell. It passes through everything that is not solid.</summary>
    private static HashSet<(int X, int Y, int Z)> ReachedFrom(Site map, (int X, int Y, int Z) start)
    {
        var reached = new HashSet<(int X, int Y, int Z)> { start };
        // The queue starts with the first cell, which already counts as reached.
        var open = new Queue<(int X, int Y, int Z)>(reached);
        while (open.TryDequeue(out var cell))
        {
            var (x, y, z) = cell;
            (int, int, int)[] around = [(x + 1, y, z), (x - 1, y, z), (x, y + 1, z), (x, y - 1, z), (x, y, z + 1), (x, y, z - 1)];
            foreach (var next in around)
            {
                // The bounds are checked before the map is read, and they match its size of 20. A
                // cell without a block counts as open. Adding comes last and fails for known
                // cells, so each open cell is queued once and the search ends.
                if (next.Item1 is >= 0 and < 20 && next.Item2 is >= 0 and < 20 && next.Item3 is >= 0 and < 20
                    && map[next.Item1, next.Item2, next.Item3].Block is not { IsSolid: true } && reached.Add(next))
                {
                    open.Enqueue(next);
                }
            }
        }
        return reached;
    }
}
