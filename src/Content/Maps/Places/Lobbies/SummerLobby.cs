/*
 * Composes a landscape that is looked at along rising z: a level green in the middle, hills behind
 * and at the sides. Build shapes the land, draws brook and paths into it, then adds buildings,
 * trees and flowers. Objects are placed through site.At, which gives each its own origin, so
 * Windmill can count from the centre of its tower. Plants come last and fill what is left around
 * the village.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A village green in summer behind the main menu: cottages, a brook and a windmill below low hills.</summary>
internal static class SummerLobby
{
    private const int Green = 3;

    public static readonly MapPlan Plan = new(MapLayouts.Lobby1, Build)
    {
        Start = (new(47.5f, Green + 1, 20.7f), new(0, 0)),
        IconView = (new(47, 7, 15), new(47, 9, 50)),
    };

    private static readonly HouseStyle _cottage = new(Plaster.White, OakWood)
    {
        HasPosts = true, HasShutters = true, Plinth = Cobblestone, Roofing = BlockSet.Acacia, RoofShape = RoofShape.GableZ,
    };

    private static void Build(Site site)
    {
        // The ground stays at Green up to z = 52 and within 32 cells of x = 47. Beyond that it
        // climbs by up to 3 + 7 * Hills: a hill value of 0.5 adds 6.5.
        site.Land((x, z) =>
            Green + Math.Max(Noise.Ramp(52, 64, z), Noise.Ramp(32, 48, Math.Abs(x - 47))) * (3 + 7 * Noise.Hills(x, z, 16)),
                Grass, Dirt);
        site.Path(3.4f, Water, (16, 31), (34, 34), (48, 32), (62, 35), (78, 31)).Path(3, GrassPath, (46, 0), (46, 22), (50, 28));
        site.Path(3, GrassPath, (50, 36), (49, 45));
        site.Path(2, GrassPath, (49, 39), (30, 39)).Path(2, GrassPath, (50, 39), (68, 40));
        // The bridge is 9 long and spans z = 28 to 36, exactly the gap between the two paths on
        // either side of the brook.
        site.At(49, Green + 1, 28).Footbridge(3, 9, BlockSet.Oak);
        site.Disc(46, 24, Green, Green, 2.6f, Landscape.Paving);
        new House(_cottage, "kb ll ll").Entrance(Backward, 1).Build(site.At(29, Green, 41));
        new House(_cottage with { Wall = Terracotta.White, Roofing = BlockSet.Prismarine, RoofShape = RoofShape.GableX },
            "tss kss").Entrance(Backward, 1).Build(site.At(60, Green, 42));
        new House(_cottage with { Wall = Plaster.Yellow, Roofing = BlockSet.Brick }, "bb dd").Entrance(Right, 0)
            .Build(site.At(16, Green, 36));
        Windmill(site.At(48, Green, 50));
        // The field is given relative to the stall: it covers x = 38 to 42 and z = 36 to 40, one
        // row lower, in the green itself.
        site.At(62, Green + 1, 27).Stall(Wool.Red, 1).Field((-24, 9, -20, 13), -1, Wheat);
        site.Scatter((54, 37, 76, 41), Green, 4, Pieces.FarmClutter).LampPost(41, Green + 1, 28, 3, OakFence, Lamp, OakSlab);
        site.BroadTree(33, Green + 1, 27, 9, 3.8f, OakWood, Landscape.Foliage);
        // Trees grow only outside the village. A luck below 0.3 gives birch leaves and also the
        // least height, as (int)(0.29 * 3) is 0; a luck of 0.5 gives a height of 7.
        site.Grove(site.Whole, 6, Grass, (tree, luck) =>
            tree.BroadTree(0, 0, 0, 6 + (int)(luck * 3), 3.2f, OakWood, luck < 0.3f ? BirchLeaves : Landscape.Foliage),
            where: (x, z) => z > 54 || z < 10 || Math.Abs(x - 47) > 32);
        site.Scatter((20, 27, 75, 50), 0.12f, Landscape.Flowers).Scatter((0, 26, 94, 63), 0.15f, Landscape.Meadow);
    }

    private static void Windmill(Site site)
    {
        site.Disc(0, 0, 0, 3, 4.3f, Cobblestone).Disc(0, 0, 4, 10, 3.4f, Plaster.White).Cone(0, 0, 11, 5, 4.4f, Plaster.Red);
        site.Door(0, 1, -4, OakDoor, Backward);
        // The picture is 15 by 15 and starts at x = -7 in row 3, so its centre falls on the end of
        // the axle at x = 0 in row 10.
        site.Fill(0, 10, -5, 0, 10, -3, DarkOakWood).At(-7, 3, -5).Mural(
            """
            #oo.........oo.
            .#oo.......oo#.
            ..#oo.....oo#o.
            ...#oo...oo#...
            ....#o..oo#....
            .....#..o#.....
            ......#.#......
            .......#.......
            ......#.#......
            .....#o..#.....
            ....#oo..o#....
            ...#oo...oo#...
            ..#oo.....oo#..
            .#oo.......oo#.
            ...............
            """, ('#', DarkOakPlanks), ('o', Wool.White));
    }
}
