/*
 * Builds the snowball field: a hollow pyramid in the middle, then a fort with cover, trees and
 * paths for each team. Field is written in the coordinates of the blue half and is run once for
 * each half that the site yields. The land comes first, because walls, trees and lamps ask the
 * site for the top of the ground before they are placed. The ice wall, the trees on the mountain
 * and the fallen snow follow when both halves are done.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A pyramid of snow and ice between the forts of the two teams, for the snowball fight.</summary>
internal static class PyramidMap
{
    private const int Ground = 11;

    private static readonly TeamLayout _layout = MapLayouts.Named<TeamLayout>("Pyramid");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Decor = Decor.Tub(SpruceWood, SpruceLeaves, PlainChair),
        Start = MapPlan.StartAt(_layout.Blue + (0, 1, 0), _layout.Red),
        IconView = (new(84, 26, 14), new(66, 20, 72)),
    };

    /// <summary>
    /// The middle of _field: (1 + 133) / 2 = 67 and (1 + 151) / 2 = 76. If the field is resized,
    /// these have to move with it.
    /// </summary>
    private const int MiddleX = 67, MiddleZ = 76, HalfWidth = 28;

    private static readonly Plot _field = (1, 1, 133, 151);

    private static readonly HouseStyle _cabin = new(SprucePlanks, SpruceWood)
    {
        Plinth = Cobblestone, Ceiling = BirchPlanks, InnerWall = OakPlanks, Door = null, Roofing = BlockSet.Quartz,
        RoofShape = RoofShape.GableX, Rug = (Carpet.Red, Carpet.White),
    };

    private static readonly Furnishing _treasury = new()
    {
        Walls = [Pieces.Treasure, Piece.Row(PackedIce).Under(Beacon), Piece.Row(SnowBlock).Under(SnowBlock).Under(JackOLantern),
            Piece.Row(Wool.Red, Wool.Green).Under(GoldBlock)],
        Middle = [Piece.Row(PackedIce, Ice).Under(SeaLantern, Ice), Piece.Row(DiamondBlock).Under(StainedGlass.LightBlue)],
        Aisle = 4, Density = 0.4f,
    };

    private static void Build(Site site)
    {
        // HeightAt keeps x 31 to 103 level and lets the drifts reach their full height 52 blocks
        // from the middle. Taking 0.4 from the noise turns its low parts into hollows, and the
        // drifts fade to nothing at the wall.
        site.Land(HeightAt, SnowBlock, Stone);
        GreatPyramid(site.At(MiddleX, Ground, MiddleZ));
        foreach (var (half, wool) in site.Halves(_layout))
            Field(half, wool);
        site.Walls(_field, Ground - 1, Ground + 4, Mix.Patches(4, PackedIce, Ice, FrostedIce)).Enclose(_field);
        // The condition keeps these trees beyond the wall, from x 137 on, where the mountain
        // rises.
        site.Grove(site.Whole, 6, SnowBlock, (tree, luck) =>
            tree.Spruce(0, 0, 0, 9 + (int)(luck * 7), 3, SpruceLeaves), where: (x, _) => x > _field.X2 + 3);
        // Comes last, so that the snow also falls on what was built before.
        site.Snow(0, 0, 153, 151, block => block.IsLeaves ? 0 : 1.3f);
    }

    /// <summary>
    /// Returns the height of the ground: snowdrifts at both sides of a level middle, and a mountain beyond the wall.
    /// </summary>
    private static float HeightAt(int x, int z) => Ground
        + Noise.Ramp(36, 52, Math.Abs(x - MiddleX)) * Noise.Ramp(0, 8, _field.DepthOf(x, z))
            * (TeamGround.FairHills(_layout, x, z, 16) - 0.4f) * 7
        + Noise.Ramp(135, 153, x) * 36 * Noise.Hills(x, z, 26);

    /// <summary>Builds the pyramid. Players can climb it on all sides, and four tunnels meet in its hall.</summary>
    private static void GreatPyramid(Site site)
    {
        // Each row is one block narrower on every side, from 28 at row 1 to a single block at row
        // 29, which makes the steps that players climb.
        for (var row = 1; row <= HalfWidth + 1; row++)
        {
            // The top five rows, 25 to 29, are gold. Below them lapis falls in rows 6, 12, 18 and
            // 24, and ice in rows 3, 9, 15 and 21.
            site.Floor(Plot.Around(0, 0, HalfWidth + 1 - row), row,
                row > HalfWidth - 4 ? GoldBlock : row % 6 == 0 ? LapisBlock : row % 6 == 3 ? PackedIce : Quartz);
        }
        var hall = Plot.Around(0, 0, 11);
        // Carves the hall out of the solid pyramid. The shell is one block larger than the hall
        // and goes up to row 8, so filling rows 1 to 7 with air leaves walls and a ceiling one
        // block thick.
        site.Put(0, HalfWidth + 2, 0, Beacon).Fill(hall.Grown(1), 0, 8, Mix.Layers(2, PackedIce, Quartz))
            .Fill(hall, 1, 7, Cell.Air);
        site.Floor(hall, 0, Mix.Checker(Ice, Quartz, 2));
        foreach (var side in Compass.All.Select(side => site.At(0, 0, 0, side)))
        {
            // At row 7 the pyramid reaches only 22 blocks out, so this block carries the tunnel
            // forward to 28. It has to be there before the arch is cut through it.
            side.Fill(-4, 1, 20, 4, 7, HalfWidth, PackedIce).Fill(-4, 8, 20, 4, 8, HalfWidth, QuartzSlab);
            // Runs from the wall of the hall at 12 to the front at 28, which is 28 - 11 = 17
            // blocks.
            side.At(-2, 1, 12).Arch(5, 5, HalfWidth - 11, QuartzStairs);
            // The opening is five wide, from -2 to 2, so lanterns at -3 and 3 sit in its walls.
            for (var z = 14; z <= HalfWidth; z += 4)
                side.Put(-3, 2, z, SeaLantern).Put(3, 2, z, SeaLantern);
            side.Column(7, 7, 1, 7, Mix.Layers(1, QuartzPillar, QuartzPillar, SeaLantern));
            side.Chandelier(0, 7, 7, 3, IronBars, SeaLantern);
            side.Put(10, 3, 10, Torch).Put(2, 3, 2, Torch).Put(10, 3, 4, Torch).Put(4, 3, 10, Torch);
        }
        site.Furnish(hall, 0, _treasury);
    }

    /// <summary>Builds the half of the map with the blue base.</summary>
    private static void Field(Site site, MapBlock wool)
    {
        var fort = site.At(_layout.Blue.X, Ground, _layout.Blue.Z);
        fort.Walls((-11, -7, 11, 9), 1, 2, SnowBlock).Walls((-11, -7, 11, 9), 3, 3, Mix.Checker(PackedIce, Cell.Air));
        // The clearings open a gate in the front and one in each side. The second runs right
        // across the fort, so the base is marked only after it.
        fort.Clear(-2, 1, 9, 2, 3, 9).Clear(-11, 1, 0, 11, 3, 2).MarkBase(wool, BlockSet.Diorite);
        Dwelling.Inn.Build(site, 28, Ground, 8, Forward, _cabin);
        Dwelling.Hut.Build(site, 90, Ground, 12, Forward, _cabin);
        (int, int, int)[] walls =
        [
            (52, 26, 7), (76, 29, 7), (63, 36, 9), (40, 38, 6), (88, 40, 6), (26, 46, 5), (28, 70, 6), (102, 58, 6),
            (12, 60, 5), (116, 44, 6), (104, 30, 5),
        ];
        // The ground is measured at the first block alone, and the whole wall keeps that height.
        foreach (var (x, z, length) in walls)
            SnowWall(site.At(x, site.TopOf(x, z), z), length);
        foreach (var (x, z) in new[] { (16, 36), (118, 66) })
        {
            // The ten rows shrink from 9 to a single block, and the top two show the team's
            // colour.
            for (var row = 0; row < 10; row++)
                site.Floor(Plot.Around(x, z, 9 - row), Ground - 1 + row, row > 7 ? wool : row % 2 == 0 ? PackedIce : SnowBlock);
        }
        // The pond lies among the drifts, so the snow above the ice has to be cleared away.
        site.Disc(114, 20, Ground - 1, Ground, 7, Ice).Disc(114, 20, Ground + 1, Ground + 4, 7, Cell.Air);
        Avenue(site);
        site.At(46, Ground + 1, 31, Backward).GiantSnowman();
        (int, int)[] spruces =
        [
            (7, 8), (17, 14), (8, 21), (7, 52), (20, 56), (9, 72), (127, 8), (126, 34), (108, 46), (127, 50), (84, 22),
            (33, 56),
        ];
        foreach (var (x, z) in spruces)
            site.Spruce(x, site.TopOf(x, z) + 1, z, 9 + x % 6, 3, SpruceLeaves);
        foreach (var (x, z) in new[] { (59, 21), (72, 42), (98, 48), (33, 34) })
            site.Snowman(x, site.TopOf(x, z) + 1, z, Forward);
    }

    /// <summary>
    /// Builds cleared paths from the fort around the pyramid, with lamps, a stall and stacks of wood for cover.
    /// </summary>
    private static void Avenue(Site site)
    {
        // Both side paths end at z 76, the middle of the field, where they meet those of the other
        // half.
        var cobbles = Mix.Patches(2, Cobblestone, Gravel, PackedIce);
        site.Path(3, cobbles, (MiddleX, 18), (MiddleX, 33)).Path(2.4f, cobbles, (MiddleX, 33), (48, 44), (36, 46), (36, 76));
        site.Path(2.4f, cobbles, (MiddleX, 33), (84, 45), (98, 45), (98, 76));
        foreach (var (x, z) in new[] { (64, 28), (70, 28), (54, 44), (80, 46), (34, 60), (100, 54), (100, 68) })
            site.LampPost(x, site.TopOf(x, z) + 1, z, 3, SpruceFence, Lamp, SpruceSlab);
        site.At(52, Ground + 1, 35).Stall(Wool.Red, 0).Present(28, 0, 1, 2, Wool.Lime, Wool.Red);
        foreach (var (x, z) in new[] { (44, 22), (84, 32), (30, 64), (104, 72), (94, 30) })
            site.Place(x, site.TopOf(x, z) + 1, z, Forward, Pieces.Logs);
    }

    /// <summary>
    /// Row 0 is the top block of the ground. Starting at row -1 keeps the wall closed below where
    /// the ground drops by a block along its length.
    /// </summary>
    private static void SnowWall(Site site, int length) =>
        site.Fill(0, -1, 0, length - 1, 1, 0, PackedIce).Fill(1, 2, 0, length - 2, 2, 0, SnowBlock)
            .Column(0, -1, -1, 1, SnowBlock).Column(length - 1, -1, -1, 1, SnowBlock);
}
