/*
 * Builds a winter scene that is seen from one side. HeightAt shapes the land, paving and houses
 * cover the flat part, Woods plants what is still free on the slopes, and the rink, the fair, the
 * parapet and the tree follow before snow falls on the result. The constants for the square, the
 * tree and the rink tie the parts together. Woods and Parapet ask HeightAt again, so they agree
 * with the terrain as long as it depends on x and z alone.
 */
using System.Numerics;
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Side;

namespace Quorvanel.Content;

/// <summary>
/// The square of a village in winter, behind the main menu. One looks at it from the middle of its east side, westward. The
/// player's figure stands at (120, 70), with presents beside it: the ground around stays free.
/// </summary>
internal static class XmasLobby
{
    private const int Square = 4;
    private const int TreeX = 86, TreeZ = 73;
    private const int RinkX = 105, RinkZ = 69;

    private static readonly Mix _paving = new((StoneBricks, 9), (CrackedStoneBricks, 1));
    private static readonly Mix _needles = new((SpruceLeaves, 5), (DarkOakLeaves, 1));
    private static readonly RoofStyle _roof = new(SnowBlock, SnowBlock, DarkOakPlanks, DarkOakStairs, Plaster.White);

    /// <summary>
    /// The size 127 by 122 fits the ranges 0 to 126 and 0 to 121 written out in Build and Parapet,
    /// so these change together. The height of 56 leaves room for the highest peak, 4 + 8 + 42 =
    /// 54.
    /// </summary>
    public static readonly MapPlan Plan = new("LB/XmasLobby", 127, 56, 122, Build)
    {
        Start = (new(118.5f, 5, 66.5f), new(0, -95)),
        Picture = (new(125.64f, 6.38f, 72.15f), new(110, 9.2f, 69.4f)),
    };

    private static void Build(Site site)
    {
        site.Terrain(0, 0, 126, 121, HeightAt, SnowBlock, Stone);
        Paving(site);
        Houses(site);
        Woods(site);
        Rink(site.At(RinkX, Square, RinkZ));
        Fair(site);
        Parapet(site);
        ChristmasTree(site);
        // Snow comes after the building, so that it finds the finished surfaces; the next line
        // then frees the ground around the figure.
        site.Snow(0, 0, 126, 121, SweptFrom);
        site.Clear(117, Square + 1, 64, 123, Square + 1, 73);
    }

    /// <summary>Flat where people live, hills around, and mountains in the west.</summary>
    private static int HeightAt(int x, int z)
    {
        var sides = Math.Max(Noise.Ramp(26, 2, z), Noise.Ramp(108, 122, z)) * (4 + Noise.Hills(x, z, 26) * 13);
        var peaks = Noise.Ramp(0.25f, 0.75f, Noise.Hills(x, z, 34, 40));
        // The higher of the two slopes counts, not their sum. At x = 14 with peaks at 0.5 the west
        // gives 8 + 21 = 29, so the ground lies at 33.
        return Square + (int)Math.Max(sides, Noise.Ramp(50, 14, x) * (8 + peaks * 42));
    }

    /// <summary>
    /// Gives Snow a number for the kind of block: 0.85 for the blocks of the paving, 1.1 for ice,
    /// lamps, bricks and wool, and 0 for the rest. A new paving block has to be named here, or it
    /// counts as the rest.
    /// </summary>
    private static float SweptFrom(MapBlock block) =>
        block == StoneBricks || block == CrackedStoneBricks || block == SmoothStone ? 0.85f
        : block == Ice || block == PackedIce || block == Lamp || block == Bricks || Wool.All.Contains(block) ? 1.1f : 0;

    private static void Paving(Site site)
    {
        // Discs come first, since the rings replace cells within them. The rink's ring of 9.6
        // leaves room for the ice of radius 8.5 that Rink lays later.
        site.Disc(TreeX, TreeZ, Square, Square, 14.5f, _paving).Disc(RinkX, RinkZ, Square, Square, 12.5f, _paving);
        site.Ring(RinkX, RinkZ, Square, Square, 9.6f, SmoothStone).Ring(TreeX, TreeZ, Square, Square, 12.6f, SmoothStone);
        site.Disc(121, 70, Square, Square, 6.5f, _paving).Ring(121, 70, Square, Square, 3.5f, SmoothStone);
        site.Path(7, _paving, (120, 70), (112, 70)).Path(9, SmoothStone, (118, 70), (112, 70));
        site.Path(4, _paving, (86, 73), (70, 44)).Path(4, _paving, (86, 73), (66, 70), (40, 78)).Path(4, _paving, (86, 73), (74, 92));
        site.Path(4, _paving, (118, 66), (104, 52), (76, 48)).Path(4, _paving, (116, 76), (100, 87), (76, 88));
    }

    private static void Houses(Site site)
    {
        // The far side of the square, from left to right.
        Place(66, 40, Left).BuildChapel(SnowBlock);
        House(62, 54, Left, new(10, 9, 2) { HasFrontGable = true, Walls = SmoothSandstone });
        House(60, 67, Left, new(13, 10, 2) { Walls = Terracotta.White });
        House(64, 83, Left, new(9, 10, 3) { HasFrontGable = true, RoofRise = 2 });
        House(60, 94, Left, new(11, 9, 2) { Walls = SmoothSandstone });

        // The left side.
        House(113, 41, Backward, new(13, 9, 2) { Walls = SmoothSandstone });
        House(98, 39, Backward, new(9, 11, 3) { HasFrontGable = true });
        House(87, 41, Backward, new(11, 9, 2) { Walls = Terracotta.White });

        // The right side.
        House(73, 97, Forward, new(11, 9, 2) { Walls = SmoothSandstone });
        House(86, 95, Forward, new(9, 10, 3) { HasFrontGable = true, RoofRise = 2 });
        (new TimberHouse(13, 9, 2) { Walls = Terracotta.LightBlue, Roof = _roof }).Build(Place(97, 98, Forward).Mirrored(12));

        // The depth points away from the square, so a house grows backwards from the given cell
        // and its front faces the square.
        Site Place(int x, int z, Side depth) => site.At(x, Square, z, depth);
        void House(int x, int z, Side depth, TimberHouse house) => (house with { Roof = _roof }).Build(Place(x, z, depth));
    }

    private static void ChristmasTree(Site site)
    {
        const int height = 27;
        site.Spruce(TreeX, Square + 1, TreeZ, height, 9.2f, _needles, tier: 4);
        Mix baubles = new((Wool.Red, 4), (GoldBlock, 3), (Wool.LightBlue, 2), (Wool.Magenta, 1));
        // Looks through a box around the tree for needles with air beside them. Trimming during
        // the search does not change what is found, as it puts blocks in place of needles and so
        // makes no new air.
        for (var y = Square + 3; y < Square + height; y++)
        {
            for (var z = TreeZ - 12; z <= TreeZ + 12; z++)
            {
                for (var x = TreeX - 12; x <= TreeX + 12; x++)
                {
                    if (site[x, y, z].Block is { IsLeaves: true } && IsOutside(x, y, z))
                        Trim(x, y, z);
                }
            }
        }
        // A star that looks to the viewer.
        foreach (var (row, reach) in new[] { (1, 0), (2, 1), (3, 2), (4, 1), (5, 0) })
            site.Fill(TreeX, Square + height + row, TreeZ - reach, TreeX, Square + height + row, TreeZ + reach, Glowstone);

        MapBlock[] papers = [Wool.Red, Wool.Yellow, Wool.LightBlue, Wool.Lime, Wool.Magenta];
        for (var i = 0; i < 22; i++)
        {
            // Steps of 0.9 radians and four distances in turn, 4, 5.6, 7.2 and 8.8, spread the
            // presents. For i = 5 the angle is 4.5 and the distance 5.6, which gives the cell (85,
            // 68).
            var (angle, reach) = (i * 0.9f, 4 + i % 4 * 1.6f);
            var (x, z) = (TreeX + (int)(MathF.Cos(angle) * reach), TreeZ + (int)(MathF.Sin(angle) * reach));
            site.Present(x, Square + 1, z, papers[i % papers.Length], i % 2 == 0 ? Carpet.White : Carpet.Red);
        }

        // A chain of lights winds around the tree; baubles hang anywhere.
        void Trim(int x, int y, int z)
        {
            // Goes from 0 to 1 around the trunk. The chain shifts by 5 cells in a round and
            // repeats after 5 cells of height, so its ends meet. Towards the viewer turn is 0.5,
            // which puts the chain at y = 8, 13, 18 and so on.
            var turn = MathF.Atan2(z - TreeZ, x - TreeX) / MathF.Tau + 0.5f;
            if ((y + (int)(turn * 5)) % 5 == 0)
                site[x, y, z] = (x + 2 * z) % 4 == 0 ? Lamp : site[x, y, z];
            else if (Noise.Grain(x, y + 1, z) < 0.16f)
                site[x, y, z] = baubles.At(x, y, z);
        }

        bool IsOutside(int x, int y, int z) => Sides.All.Any(side => site[x + side.Step().X, y, z + side.Step().Z].IsAir);
    }

    /// <summary>A fountain that froze in the middle of a round of ice.</summary>
    private static void Rink(Site site)
    {
        site.Disc(0, 0, 0, 0, 8.5f, new Mix((Ice, 5), (PackedIce, 1)));
        // The smaller disc of ice replaces the inside of the stone one and leaves its rim as a
        // basin.
        site.Disc(0, 0, 1, 1, 2.3f, StoneBricks).Disc(0, 0, 1, 1, 1.5f, PackedIce);
        site.Column(0, 0, 1, 3, ChiseledStoneBricks)[0, 4, 0] = PackedIce;
        foreach (var side in Sides.All)
            site[side.Step().X, 3, side.Step().Z] = site[side.Step().X, 2, side.Step().Z] = StainedPane.LightBlue;
    }

    private static void Fair(Site site)
    {
        // Needs one entry more than the loop has rounds, as the right side takes cloth i + 1.
        MapBlock[] cloths = [Wool.Red, Wool.Green, Wool.Blue, Wool.Red];
        for (var i = 0; i < 3; i++)
        {
            site.At(113 - i * 9, Square + 1, 53, Backward).Stall(cloths[i], i);
            site.At(91 + i * 9, Square + 1, 85, Forward).Stall(cloths[i + 1], i + 1);
        }
        foreach (var x in new[] { 93, 105, 117 })
        {
            foreach (var z in new[] { 57, 81 })
                site.LampPost(x, Square + 1, z, 7, SpruceFence, Lamp, SpruceSlab);
        }
        // The ends are the places of the lamp posts above, and Square + 7 is the height that 7
        // cells reach from Square + 1, so posts and garlands move together.
        foreach (var z in new[] { 57, 81 })
            site.Garland(93, z, 105, z, Square + 7, 1.4f).Garland(105, z, 117, z, Square + 7, 1.4f);
        site.Snowman(101, Square + 1, 80, Backward);

        // Close to the viewer, beside his path.
        site.LampPost(114, Square + 1, 76, 4, SpruceFence, Lamp, SpruceSlab);
        site[115, Square + 1, 77] = site[116, Square + 1, 77] = ParkBench.Facing(Backward);
        site.Present(113, Square + 1, 77, Wool.Red, Carpet.Yellow).Present(112, Square + 1, 78, Wool.Green, Carpet.White);
        site[112, Square + 1, 77] = Barrel.Facing(Right);
    }

    /// <summary>Behind the viewer the ground ends, at a terrace high above the clouds.</summary>
    private static void Parapet(Site site)
    {
        const int edge = 126;
        for (var z = 0; z <= 121; z++)
        {
            var ground = HeightAt(edge, z);
            var isPillar = z % 8 == 6;
            // Pillars stand at z = 6, 14, 22 and so on, one cell higher than the wall between
            // them, and carry a lamp in place of the fence.
            site.Column(edge, z, ground + 1, ground + (isPillar ? 2 : 1), StoneBricks);
            site[edge, ground + (isPillar ? 3 : 2), z] = isPillar ? Lamp : SpruceFence;
        }
    }

    private static void Woods(Site site)
    {
        for (var z = 3; z < 119; z += 3)
        {
            for (var x = 3; x < 124; x += 3)
            {
                // The middle argument of Grain, 1 to 4, lets the offsets, height and width of a
                // tree vary apart. Offsets of 0 to 2 keep x at 125 or less, short of the parapet.
                var (treeX, treeZ) = (x + (int)(Noise.Grain(x, 1, z) * 3), z + (int)(Noise.Grain(x, 2, z) * 3));
                var top = HeightAt(treeX, treeZ);
                // Leaves out the flat village, ground at 30 or higher and cells that are built on,
                // which is why Woods runs after Houses. The wave leaves clearings between groups
                // of trees.
                if (top > Square + 1 && top < 30 && Noise.Wave(x, z, 9, 5) > 0.42f && site[treeX, top + 1, treeZ].IsAir)
                    site.Spruce(treeX, top + 1, treeZ, 7 + (int)(Noise.Grain(x, 3, z) * 7), 2.6f + Noise.Grain(x, 4, z), _needles);
            }
        }
    }
}
