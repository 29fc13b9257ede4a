/*
 * Builds a snowy village around two round places, one for the tree and one for the rink. HeightAt
 * defines the ground as a plain function of x and z; Terrain uses it to raise the land, and
 * Parapet and Woods ask it again to stand on that land. Buildings and trees are placed before the
 * snow falls. Presents, the snowman and the invisible lights follow, so that they are not covered.
 * SweptFrom tells the snow which blocks to spare.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// The square of a village in winter, behind the main menu. The camera looks at it from the middle of its east side, westward.
/// The player's figure stands at (120, 70), with presents beside it: the ground around stays free.
/// </summary>
internal static class XmasLobby
{
    /// <summary>
    /// The row of the paving. Things that stand on it start at Square + 1.
    /// </summary>
    private const int Square = 4;
    private const int TreeX = 86, TreeZ = 73;
    private const int RinkX = 107, RinkZ = 69;

    private static readonly Mix _paving = new((StoneBricks, 9), (CrackedStoneBricks, 1));
    private static readonly Mix _needles = new((SpruceLeaves, 5), (DarkOakLeaves, 1));
    /// <summary>
    /// Blocks that keep free of snow: ice, lights, chimneys and the wool of the stalls among them.
    /// A new material that must stay visible from above belongs here.
    /// </summary>
    private static readonly MapBlock[] _bare = [Ice, PackedIce, SeaLantern, Lamp, Glowstone, Bricks, OakPlanks, .. Wool.All];
    private static readonly RoofStyle _roof = new(SnowBlock, SnowBlock, DarkOakPlanks, DarkOakStairs, Plaster.White);

    public static readonly MapPlan Plan = new(MapLayouts.XmasLobby, Build)
    {
        Start = (new(122.5f, 5, 71.5f), new(-10, -100)),
        IconView = (new(125.64f, 6.38f, 72.15f), new(110, 10.4f, 69.4f)),
    };

    private static void Build(Site site)
    {
        site.Terrain(0, 0, 126, 121, HeightAt, SnowBlock, Stone);
        Paving(site);
        // Has to precede Woods, which plants a tree only where the cell above the ground is still
        // air.
        Houses(site);
        Woods(site);
        Rink(site.At(RinkX, Square, RinkZ));
        Fair(site);
        Parapet(site);
        ChristmasTree(site);
        // Snow comes after all that it should lie on. The layer is then cleared around the
        // player's figure.
        site.Snow(0, 0, 126, 121, SweptFrom).Clear(117, Square + 1, 64, 123, Square + 1, 73);
        Presents(site);
        site.At(94, Square + 1, 54, Left).GiantSnowman();
        Spotlights(site);
    }

    /// <summary>Returns the height of the ground: flat where people live, hills around, and mountains in the west.</summary>
    private static int HeightAt(int x, int z)
    {
        // Hills rise toward both ends of z, from 26 down to 2 and from 108 up to 122. Between them
        // the factor is 0.
        var sides = Math.Max(Noise.Ramp(26, 2, z), Noise.Ramp(108, 122, z)) * (4 + Noise.Hills(x, z, 26) * 13);
        var peaks = Noise.Ramp(0.25f, 0.75f, Noise.Hills(x, z, 34, 40));
        // The steeper of the two slopes wins. At the tree (86, 73) both are 0 and the ground is 4.
        // At x = 14 the mountains are in full: a peak value of 1 gives 4 + 50 = 54.
        return Square + (int)Math.Max(sides, Noise.Ramp(50, 14, x) * (8 + peaks * 42));
    }

    /// <summary>
    /// A higher value keeps more snow away: 0 leaves a block covered, 0.85 clears most of the
    /// paving, and 1.3 keeps the bare blocks free.
    /// </summary>
    private static float SweptFrom(MapBlock block) =>
        block == StoneBricks || block == CrackedStoneBricks || block == SmoothStone ? 0.85f
        : _bare.Contains(block) ? 1.3f : 0;

    private static void Paving(Site site)
    {
        site.Disc(TreeX, TreeZ, Square, Square, 14.5f, _paving).Disc(RinkX, RinkZ, Square, Square, 12.5f, _paving);
        // Drawn over the discs of the line before, so the paving remains visible inside and
        // outside the ring.
        site.Ring(TreeX, TreeZ, Square, Square, 12.6f, SmoothStone).Disc(RinkX, RinkZ, Square, Square, 8.6f, SmoothStone);
        site.Disc(121, 70, Square, Square, 6.5f, _paving);
        // Each smaller disc covers the middle of the one before, which leaves a ring of every
        // material around the figure.
        site.Disc(121, 70, Square, Square, 4.5f, SmoothStone).Disc(121, 70, Square, Square, 3.5f, OakPlanks);
        // The streets start at the centre of the tree, whose foot hides where they meet.
        site.Path(4, _paving, (86, 73), (70, 44)).Path(4, _paving, (86, 73), (66, 70), (40, 78));
        site.Path(4, _paving, (86, 73), (74, 92));
        site.Path(4, _paving, (118, 66), (104, 52), (76, 48)).Path(4, _paving, (116, 76), (100, 87), (76, 88));
    }

    private static void Houses(Site site)
    {
        // The houses on the far side of the square, from left to right.
        Place(66, 40, Left).BuildChapel(SnowBlock);
        PlaceHouse(62, 54, Left, new(10, 9, 2) { HasFrontGable = true, Walls = SmoothSandstone });
        PlaceHouse(60, 67, Left, new(13, 10, 2) { Walls = Terracotta.White });
        PlaceHouse(64, 83, Left, new(9, 10, 3) { HasFrontGable = true, RoofRise = 2 });
        PlaceHouse(60, 94, Left, new(11, 9, 2) { Walls = SmoothSandstone });

        // The houses on the left side.
        PlaceHouse(113, 41, Backward, new(13, 9, 2) { Walls = SmoothSandstone });
        PlaceHouse(98, 39, Backward, new(9, 11, 3) { HasFrontGable = true });
        PlaceHouse(87, 41, Backward, new(11, 9, 2) { Walls = Terracotta.White });

        // The houses on the right side.
        PlaceHouse(73, 97, Forward, new(11, 9, 2) { Walls = SmoothSandstone });
        PlaceHouse(86, 95, Forward, new(9, 10, 3) { HasFrontGable = true, RoofRise = 2 });
        (new TimberHouse(13, 9, 2) { Walls = Terracotta.LightBlue, Roof = _roof }).Build(Place(97, 98, Forward).Mirrored(12));

        // Gives a frame on the square, turned so that the house extends away from it in the given
        // direction.
        Site Place(int x, int z, Side depth) => site.At(x, Square, z, depth);
        // The common roof is set here, so a roof given by a caller would be replaced.
        void PlaceHouse(int x, int z, Side depth, TimberHouse house) => (house with { Roof = _roof }).Build(Place(x, z, depth));
    }

    private static void ChristmasTree(Site site)
    {
        const int height = 27;
        site.Spruce(TreeX, Square + 1, TreeZ, height, 9.2f, _needles, tier: 4);
        Mix baubles = new((Wool.Red, 4), (GoldBlock, 3), (Wool.LightBlue, 2), (Wool.Magenta, 1));
        // Scans a box that reaches 12 cells to each side, more than the tree's radius of 9.2, and
        // skips the lowest branches.
        for (var y = Square + 3; y < Square + height; y++)
        {
            for (var z = TreeZ - 12; z <= TreeZ + 12; z++)
            {
                for (var x = TreeX - 12; x <= TreeX + 12; x++)
                {
                    // Only needles with air beside them are trimmed. Trimming puts in blocks
                    // rather than air, so it doesn't expose further needles while the scan goes
                    // on.
                    if (site[x, y, z].Block is { IsLeaves: true } && IsOutside(x, y, z))
                        Trim(x, y, z);
                }
            }
        }
        site.Disc(TreeX, TreeZ, Square + 1, Square + 4, 1, SpruceWood);
        // The star is 7 wide. Stepping back 3 cells in the turned frame centres it on the trunk,
        // and it begins in the row above the scanned ones.
        site.At(TreeX, Square + height, TreeZ, Left).At(-3, 0, 0).Mural(
            """
            ...#...
            ..###..
            #######
            ..###..
            .##.##.
            .#...#.
            """, ('#', Glowstone));

        // Decorates the Christmas tree with a chain of lights that winds around it, and baubles anywhere.
        void Trim(int x, int y, int z)
        {
            // Turns the angle around the trunk into a share of a full circle, from 0 to 1.
            var turn = MathF.Atan2(z - TreeZ, x - TreeX) / MathF.Tau + 0.5f;
            // The chain shifts by one row for each fifth of a turn and by five in a full one, so
            // it joins the next winding without a seam. At a turn of 0.5 the offset is 2, and the
            // chain passes rows 8, 13, 18 and so on. One cell in four along x is a lamp; the
            // others keep their needles.
            if ((y + (int)(turn * 5)) % 5 == 0)
                site[x, y, z] = (x + 2 * z) % 4 == 0 ? Lamp : site[x, y, z];
            else if (Noise.Grain(x, y + 1, z) < 0.16f)
                site[x, y, z] = baubles.At(x, y, z);
        }

        // Looks only at the four neighbours in the same row, so needles open just above or below
        // don't count.
        bool IsOutside(int x, int y, int z) => Compass.All.Any(side => site[x + side.Step().X, y, z + side.Step().Z].IsAir);
    }

    private static void Presents(Site site)
    {
        const int y = Square + 1;
        site.Present(97, y, 77, 2, Plaster.Red, Plaster.Yellow).Present(96, y, 67, 3, Plaster.Blue, Plaster.White);
        site.Present(94, y, 72, 2, Plaster.Yellow, Plaster.Red).Present(90, y, 65, 2, Plaster.Lime, Plaster.Red);
        site.Present(91, y, 80, 2, Plaster.Magenta, Plaster.White).Present(82, y, 65, 2, Plaster.Red, Plaster.White);
        site.Present(79, y, 76, 2, Plaster.LightBlue, Plaster.Yellow);
    }

    /// <summary>
    /// Puts invisible lights above the presents, the snowman and the player's figure. Snow must be placed before them, because
    /// it would not fall past them.
    /// </summary>
    private static void Spotlights(Site site)
    {
        foreach (var (x, height, z) in new[] { (99, 2, 71), (91, 2, 76), (82, 2, 71), (99, 5, 56), (121, 2, 67), (121, 2, 74) })
            site[x, Square + height, z] = Torch;
    }

    /// <summary>Builds a round ice rink, lit from below.</summary>
    private static void Rink(Site site) =>
        site.Disc(0, 0, 0, 0, 7.5f, Ice).Ring(0, 0, 0, 0, 4.5f, PackedIce).Disc(0, 0, 0, 0, 1, SeaLantern);

    private static void Fair(Site site)
    {
        site.At(115, Square + 1, 53, Backward).Stall(Wool.Red, goods: 0);
        site.At(106, Square + 1, 53, Backward).Stall(Wool.Green, goods: 1);
        site.At(91, Square + 1, 85).Stall(Wool.Green, goods: 1);
        site.At(100, Square + 1, 85).Stall(Wool.Blue, goods: 2);
        site.At(109, Square + 1, 85).Stall(Wool.Red, goods: 3);
        foreach (var z in new[] { 55, 83 })
        {
            // The posts are 8 high and start at Square + 1, so they end in the row Square + 8,
            // where the garlands hang between them.
            foreach (var x in new[] { 103, 113, 123 })
                site.LampPost(x, Square + 1, z, 8, SpruceFence, Lamp, SpruceSlab);
            site.Garland(103, 113, Square + 8, z).Garland(113, 123, Square + 8, z);
        }

        // Things close to the camera, beside the path.
        site[117, Square + 1, 77] = site[118, Square + 1, 77] = ParkBench.Facing(Backward);
        site[116, Square + 1, 77] = Barrel.Facing(Right);
    }

    /// <summary>Builds a terrace high above the clouds, at which the ground behind the camera ends.</summary>
    private static void Parapet(Site site)
    {
        const int edge = 126;
        for (var z = 0; z <= 121; z++)
        {
            // Asks for the height again, so that the parapet follows the hills at both ends. The
            // edge and the range of z match those of Terrain.
            var ground = HeightAt(edge, z);
            // Every eighth cell, starting with z = 6, carries a pillar of two blocks and a lamp.
            // The others have one block and a fence.
            var isPillar = z % 8 == 6;
            site.Column(edge, z, ground + 1, ground + (isPillar ? 2 : 1), StoneBricks);
            site[edge, ground + (isPillar ? 3 : 2), z] = isPillar ? Lamp : SpruceFence;
        }
    }

    private static void Woods(Site site)
    {
        // Tries one tree for each square of 3 by 3 cells.
        for (var z = 3; z < 119; z += 3)
        {
            for (var x = 3; x < 124; x += 3)
            {
                // Moves the tree by 0 to 2 cells, so that the grid doesn't show. The last column,
                // 123, reaches 125 at most and stays on the terrain. The differing middle
                // arguments give independent values for x, z, height and width.
                var (treeX, treeZ) = (x + (int)(Noise.Grain(x, 1, z) * 3), z + (int)(Noise.Grain(x, 2, z) * 3));
                var top = HeightAt(treeX, treeZ);
                var height = 7 + (int)(Noise.Grain(x, 3, z) * 7);
                // Trees need ground at least two rows above the square, which keeps the village
                // free, and stop below row 30. The wave gathers them in patches.
                if (top > Square + 1 && top < 30 && Noise.Wave(x, z, 9, 5) > 0.42f && site[treeX, top + 1, treeZ].IsAir)
                    site.Spruce(treeX, top + 1, treeZ, height, 2.6f + Noise.Grain(x, 4, z), _needles);
            }
        }
    }
}
