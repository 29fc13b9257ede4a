/*
 * Lays the site out along z: the road, a brick fence with gates, the gym and the pitch on either
 * side of a path, and behind them the schoolhouse, whose wings enclose the yard. Build shapes the
 * land first, since the rest stands on it, then lays roads and paving and calls a method for each
 * part. Grounds comes late, because it scatters clutter and plants around finished buildings. The
 * coordinates are fixed and must agree across methods, such as those of the gates and the paths.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A school of red brick around a yard, with a clock tower, a gym, a pitch and the bus at the gate.</summary>
internal static class SchoolMap
{
    private const int Ground = 3;

    public static readonly MapPlan Plan = new(MapLayouts.Named("School"), Build)
    {
        Decor = Decor.Tub(Bricks, BirchLeaves, GreenChair),
        Start = (new(46.5f, Ground + 1, 30.5f), new(-10, 0)),
        IconView = (new(62, 30, -4), new(44, 10, 56)),
    };

    private static readonly HouseStyle _style = new(Bricks, SmoothSandstone)
    {
        Bay = 5, Height = 4, Windows = WindowShape.Wide, Sill = SandstoneStairs,
        Ceiling = BirchPlanks,
        InnerWall = Mix.Layers(1, Plaster.White, Plaster.Cyan, Plaster.White, Plaster.White, Plaster.White), HasPaintings = true,
        Floor = BirchPlanks, Light = SeaLantern, Roofing = BlockSet.Prismarine, Joinery = BlockSet.Oak,
        Rug = (Carpet.Blue, Carpet.LightBlue),
    };

    private static readonly Furnishing
        _corridor = Furnishings.Hall with
        {
            Walls = [Pieces.Lockers, Pieces.Lockers, Pieces.Bench, Pieces.Shrub, Pieces.Showcase],
            Floor = Mix.Checker(Quartz, Terracotta.White),
        },
        _laboratory = Furnishings.Classroom with
        {
            Middle = [Pieces.LabBench],
            Aisle = 2,
            Walls = [Pieces.Files, Cauldron, Pieces.Globe, Pieces.Consoles],
        },
        _music = Furnishings.Living with
        {
            Once = [Pieces.Piano, Pieces.Blackboard],
            Walls = [NoteBlock, JukeBox, Pieces.Armchairs, Pieces.Shrub],
        },
        _gym = new()
        {
            Walls = [Pieces.Bench, Pieces.Lockers, Piece.Row(Wool.Blue, Wool.Blue).Under(Wool.Blue), Slime], Density = 0.4f,
            Floor = JunglePlanks,
        };

    private static void Build(Site site)
    {
        // The ramp scales the hills, so where it gives 0 the land lies flat at Ground, the height
        // that the buildings and paths rely on.
        site.Land((x, z) => Ground + Noise.Ramp(88, 99, z) * 5 * Noise.Wave(x, z, 14), Grass, Dirt);
        site.Roads(Ground, (0, 0, 92, 10)).At(52, Ground + 1, 6, Right).Lorry(13, Plaster.Yellow, StainedGlass.LightBlue);
        site.At(24, Ground + 1, 3, Left).Car(Plaster.Blue);
        site.Floor((43, 11, 49, 45), Ground, Landscape.Paving).Floor((29, 41, 63, 59), Ground, Landscape.Paving);
        site.Floor((31, 22, 43, 25), Ground, Landscape.Paving);
        Schoolhouse(site.At(14, Ground, 44));
        Gym(site.At(6, Ground, 16));
        Pitch(site, (55, 15, 87, 36));
        Grounds(site);
        site.Enclose(site.Whole);
    }

    /// <summary>
    /// The last line of each plan is the front. Its three front lines are empty in the middle,
    /// which leaves the yard between the wings; with bays of 5 cells the yard starts at x 29 and
    /// ends at z 59, like the paving from Build. Entrance column 6 therefore opens from the yard,
    /// while 2 and 10 are at the ends of the wings.
    /// </summary>
    private static void Schoolhouse(Site site)
    {
        new House(_style,
            """
            ccCCkkdddddtt
            ccCCkkdddddtt
            hhhhhhhhhhhhh
            ##hoohhhwWh##
            yyhoohhhwWhgg
            yyh.......hgg
            yyh.......hmm
            yyh.......hmm
            """,
            """
            ccCCppaaaccCC
            ccCCppaaaccCC
            hhhhhhhhhhhhh
            ##hoo^^^wWh##
            eehoo^^^wWhuu
            eeh.......huu
            cch.......hcc
            cch.......hcc
            """)
            .With('h', _corridor).With('a', _laboratory).With('u', _music)
            .Entrance(Backward, 2, 6, 10).Entrance(Forward, 8, 12).Entrance(Left, 5).Entrance(Right, 5)
            .Build(site);
        // 15 is the depth of the yard, 3 bays of 5, so the tower's front is flush with the wall
        // behind the yard; 28 centres its 10 cells on the 66 of the house.
        ClockTower(site.At(28, 12, 15));
    }

    private static void ClockTower(Site site)
    {
        Plot walls = (0, 0, 9, 9);
        site.Fill(walls, 0, 14, Bricks).Walls(walls.Grown(1), 14, 14, SandstoneSlab.Upper);
        site.Roof(walls, 15, RoofShape.Hipped, BlockSet.Prismarine);
        foreach (var (x, z) in walls.Corners)
            site.Column(x, z, 0, 14, SmoothSandstone);
        foreach (var side in Compass.All)
        {
            // A face has 10 cells and the picture 8, so the offset of 1 centres it and keeps it
            // off the corner columns.
            site.Along(walls, 5, side).At(1, 0, 0).Mural(
                """
                ..oooo..
                .oo#ooo.
                ooo#oooo
                ooo#oooo
                ooo###oo
                oooooooo
                .oooooo.
                ..oooo..
                """, ('o', Quartz), ('#', CoalBlock));
        }
        site.Fill(4, 20, 4, 5, 20, 5, GoldBlock).Column(4, 4, 21, 24, IronBars).Fill(5, 23, 4, 7, 24, 4, Wool.Blue);
    }

    /// <summary>Builds the gym: a hall two storeys high with a gallery for spectators.</summary>
    private static void Gym(Site site)
    {
        new House(_style with
        {
            Wall = Plaster.White,
            Trim = Plaster.Blue,
            HasPosts = true,
            Roofing = BlockSet.StoneBrick,
            RoofShape = RoofShape.LowHipped,
            SlopeCells = 10
        },
            "##twW aaaaa aaaaa aaaaa",
            "##hhh ^^^^h ^^^^h ^^^^h")
            .With('a', _gym).Entrance(Right, 1).Entrance(Backward, 2).Entrance(Left, 1).Build(site);
        // Draws the court into the finished floor, so it has to follow the house; x 11 is the
        // middle between 4 and 18.
        site.Walls((4, 3, 18, 12), 0, 0, Plaster.White).Floor((11, 3, 11, 12), 0, Plaster.White);
        site.Ring(11, 8, 0, 0, 2.3f, Plaster.Red);
        site.Fill(1, 4, 6, 1, 5, 9, Quartz).Fill(2, 4, 7, 2, 4, 8, Cobweb).Put(9, 1, 6, Pumpkin);
        site.At(7, 6, -1).Letters("GYM", Plaster.Blue);
    }

    private static void Pitch(Site site, Plot track)
    {
        var lawn = track.Grown(-3);
        // Each layer covers part of the one before, so the order is fixed: track, lawn, outline,
        // halfway line, centre circle.
        site.Floor(track, Ground, Terracotta.Red).Floor(lawn, Ground, Mix.Stripes(3, Powder.Lime, Grass));
        site.Walls(lawn, Ground, Ground, Powder.White);
        site.Floor(lawn with { X1 = lawn.MiddleX, X2 = lawn.MiddleX }, Ground, Powder.White);
        site.Ring(lawn.MiddleX, lawn.MiddleZ, Ground, Ground, 3.3f, Powder.White);
        foreach (var end in new[] { Left, Right })
        {
            // The goal starts as a solid slab and is then hollowed from below, which leaves posts
            // at 5 and 10 and a crossbar at height 2. The lawn has 16 cells from z 18 to 33, so 5
            // to 10 is its middle.
            site.Along(lawn, Ground + 1, end).Fill(5, 0, 0, 10, 2, 0, DioriteWall).Clear(6, 0, 0, 9, 1, 0)
                .Fill(5, 0, -1, 10, 2, -1, IronBars);
        }
        for (var row = 0; row < 3; row++)
        {
            site.Fill(66, Ground + 1, 37 + row, 84, Ground + 1 + row, 37 + row, StoneBricks);
            site.Fill(66, Ground + 1 + row, 37 + row, 84, Ground + 1 + row, 37 + row, BirchStairs.Facing(Backward));
        }
    }

    private static void Grounds(Site site)
    {
        site.At(46, Ground + 1, 48).Fountain(4.3f, BlockSet.Sandstone);
        site.Fill(0, Ground + 1, 11, 92, Ground + 1, 11, Bricks);
        site.Fill(0, Ground + 2, 11, 92, Ground + 3, 11,
            Mix.Stripes(1, Bricks, IronBars, IronBars, IronBars, IronBars, IronBars));
        site.Clear(43, Ground + 1, 11, 47, Ground + 3, 11).Clear(13, Ground + 1, 11, 17, Ground + 3, 11);
        site.Walls(site.Whole, Ground + 1, Ground + 3, Landscape.Foliage);
        for (var z = 16; z < 42; z += 11)
        {
            // The lamps at x 42 and 50 flank the path, which spans 43 to 49.
            site.StreetLamp(42, Ground + 1, z).StreetLamp(50, Ground + 1, z);
            site.SlimTree(39, Ground + 1, z + 2, 9, 2.2f, BirchWood, BirchLeaves);
        }
        site.Scatter((30, 42, 62, 57), Ground, 9, Pieces.ParkClutter).Scatter((81, 46, 89, 84), Ground, 5, Pieces.YardClutter);
        site.Field((20, 87, 39, 90), Ground, Mix.Stripes(5, Carrots, Wheat, Potatoes)).Pond(8, Ground, 60, 3, 6, Gravel);
        // Trees may stand beyond z 91, or beyond z 42 where x is below 8 or above 85, as && binds
        // before || and the pattern's "or" belongs to x alone. The school covers x 14 to 79, so
        // the trunks stay outside its walls. A luck of 0.5 gives a height of 9 + 2 = 11.
        site.Grove(site.Whole.Grown(-2), 8, Grass, (tree, luck) =>
            tree.BroadTree(0, 0, 0, 9 + (int)(luck * 4), 3.8f, OakWood, Landscape.Foliage),
            where: (x, z) => z > 91 || z > 42 && x is < 8 or > 85);
        site.Scatter((1, 12, 54, 98), 0.07f, Landscape.Meadow).Scatter((55, 41, 91, 98), 0.07f, Landscape.Meadow);
    }
}
