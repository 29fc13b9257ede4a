/*
 * Builds a scene that mirrors about x 46.5: Halls raises the main house, Portico and Cupola add to
 * its front and roof, and Park fills the grounds. Halls must come before the other two, because
 * they build over it. Park works in the coordinates of the whole map, while the others get a site
 * moved with At and count from its origin. The gable and the cupola both take their height from
 * Eaves.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>An old library under a golden dome, behind a portico, in a park in autumn.</summary>
internal static class LibraryMap
{
    private const int Ground = 2, Eaves = 12;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Librarys"), Build)
    {
        Decor = Decor.Tree(ChiseledQuartz, DarkOakLeaves, GreenChair),
        Start = (new(46.5f, Ground + 1, 3.5f), new(-12, 0)),
        IconView = (new(20, 21, -14), new(47, 9, 38)),
    };

    private static readonly Mix[] _autumn =
        [new((Wool.Orange, 3), (Terracotta.Orange, 1)), new((Wool.Red, 3), (Terracotta.Red, 2)),
            new((Wool.Yellow, 3), (AcaciaLeaves, 1))];

    private static readonly HouseStyle _style = new(EndBricks, QuartzPillar)
    {
        Bay = 5, Height = 4, HasPosts = true, Windows = WindowShape.Tall, Sill = QuartzStairs, Door = DarkOakDoor,
        Plinth = PolishedAndesite,
        InnerWall = Mix.Layers(1, DarkOakPlanks, DarkOakPlanks, SmoothSandstone, SmoothSandstone, SmoothSandstone),
        HasPaintings = true,
        Floor = SprucePlanks, Ceiling = BirchPlanks, Joinery = BlockSet.DarkOak, Roofing = BlockSet.NetherBrick,
        RoofShape = RoofShape.LowHipped, SlopeCells = 8, Deck = PolishedDiorite, Light = Glowstone,
        Rug = (Carpet.Yellow, Carpet.Red),
    };

    private static readonly Furnishing
        _readingRoom = Furnishings.Library with
        {
            Middle = [Pieces.DiningTable, Pieces.DiningTable, Pieces.Globe],
            Aisle = 3,
            Floor = Mix.Checker(PolishedGranite, Quartz),
        },
        _gallery = Furnishings.Library with { Middle = [], Density = 0.7f },
        _stacks = Furnishings.Library with { Middle = [Pieces.TallBookcase] };

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Mix.Patches(8, Podzol, Grass, Grass, Grass), Dirt);
        site.Floor((30, 1, 62, 24), Ground, Mix.Checker(SmoothStone, PolishedAndesite, 2));
        site.Walls((5, 20, 88, 69), Ground, Ground, Gravel).Walls((6, 21, 87, 68), Ground, Ground, Gravel);
        Halls(site.At(9, Ground, 25));
        Portico(site.At(34, Ground, 19));
        Books(site.At(33, Ground + 1, 14), Plaster.Red, Plaster.Blue, Plaster.Green, Plaster.Orange);
        Books(site.At(54, Ground + 1, 14), Plaster.Green, Plaster.Purple, Plaster.Red);
        Cupola(site.At(46, Ground + Eaves + 3, 45));
        Park(site);
        site.Enclose(site.Whole);
    }

    /// <summary>
    /// The first text is the lower storey, the second the upper, and the last line of each is the
    /// front, towards the portico. 15 by 8 bays of 5 cells make 76 by 41 cells with the closing
    /// wall, so the house covers x 9 to 84. The ^ cells lie exactly above the r cells, which gives
    /// the reading room its double height; keep them in step.
    /// </summary>
    private static void Halls(Site site) => new House(_style,
        """
        ttgghh##hhhoomm
        ttgghrrrrrhoomm
        ssshhrrrrrhhsss
        sssh#rrrrr#hsss
        sssh#rrrrr#hsss
        yyyhhrrrrrhhfff
        yyyhhhhhhhhhfff
        yyy.whhhhhw.fff
        """,
        """
        ooyyaa##aaayybb
        ooyya^^^^^ayybb
        sssaa^^^^^aasss
        sssa#^^^^^#asss
        sssa#^^^^^#asss
        eeeaa^^^^^aalll
        eeeaaaaaaaaalll
        ___.yyyyyyy.___
        """)
        .With('r', _readingRoom).With('a', _gallery).With('s', _stacks)
        .Entrance(Backward, 1, 6, 7, 8, 13).Entrance(Forward, 4, 10).Entrance(Left, 4).Entrance(Right, 4)
        .Build(site);

    private static void Portico(Site site)
    {
        site.Floor((-1, -1, 26, 5), 0, Quartz).Fill((-1, -1, 26, 5), 10, 11, Quartz);
        for (var row = 0; row < 5; row++)
        {
            // Each row starts and ends 3 cells further in, and the quartz at its ends is 3 wide,
            // so the slopes close without gaps: row 0 runs from -1 to 26, row 4 from 11 to 14.
            // Only quartz reaches z -1, since the filling starts at z 0, so the edge stands out.
            Plot gable = (3 * row - 1, -1, 26 - 3 * row, 12);
            site.Floor(gable with { Z1 = 0 }, Eaves + row, row is 1 or 2 ? Glazed.Yellow : EndBricks);
            site.Floor(gable with { X2 = gable.X1 + 2 }, Eaves + row, Quartz);
            site.Floor(gable with { X1 = gable.X2 - 2 }, Eaves + row, Quartz);
        }
        for (var x = 0; x <= 25; x += 5)
        {
            // The step of 5 equals the Bay of the halls, and the portico's origin lies 25 cells
            // from theirs, so the columns stand in line with the walls between bays.
            site.Column(x, 0, 1, 9, QuartzPillar).Put(x, 1, 0, ChiseledQuartz).Put(x, 9, 0, ChiseledQuartz);
            site.Put(x, 10, 3, Glowstone);
        }
    }

    /// <summary>Builds a pile of giant books with their backs to the path.</summary>
    private static void Books(Site site, params MapBlock[] covers)
    {
        foreach (var (index, cover) in covers.Index())
        {
            var book = site.At(index % 2, 3 * index, 0);
            book.Fill(0, 0, 0, 5, 2, 3, cover).Fill(0, 1, 0, 4, 1, 2, Quartz);
        }
    }

    private static void Cupola(Site site)
    {
        site.Disc(0, 0, 0, 3, 9.4f, EndBricks).Ring(0, 0, 2, 2, 9.4f, Mix.Checker(Terracotta.Yellow, QuartzPillar));
        site.Ring(0, 0, 3, 3, 10.3f, QuartzSlab.Upper);
        // Coordinates count from the centre of the cupola, so the test picks the two axes and the
        // two diagonals, which makes eight ribs.
        site.Dome(0, 4, 0, 9.3f, 6.4f, new Mix((x, _, z) => x == 0 || z == 0 || Math.Abs(x) == Math.Abs(z) ? Quartz : GoldBlock));
        site.Put(0, 11, 0, Beacon);
    }

    private static void Park(Site site)
    {
        // A cell at x has its twin at 93 - x, the same middle as that of the halls, where 9 + 84 =
        // 93.
        foreach (var half in new[] { site, site.Mirrored(93) })
        {
            half.Pool((33, 4, 41, 13), Ground, Quartz).Column(37, 8, Ground - 1, Ground + 2, QuartzPillar);
            half.Put(37, Ground + 3, 8, Beacon);
            half.Walls((9, 5, 26, 16), Ground + 1, Ground + 1, DarkOakLeaves).Clear(17, Ground + 1, 5, 18, Ground + 1, 16);
            half.Floor((17, 1, 18, 20), Ground, Gravel);
            half.Scatter((10, 6, 25, 15), 0.6f, new Mix((OrangeTulip, 2), (RedTulip, 2), (Dandelion, 1)));
            half.StreetLamp(31, Ground + 1, 3).StreetLamp(31, Ground + 1, 16);
            half.Place(31, Ground + 1, 10, Right, Pieces.Bench);
        }
        site.Walls(site.Whole, Ground + 1, Ground + 1, StoneBricks).Walls(site.Whole, Ground + 2, Ground + 3, DarkOakLeaves);
        for (var x = 3; x < 93; x += 11)
            Maple(site, x, 71);
        for (var z = 5; z < 66; z += 12)
        {
            Maple(site, 2, z);
            Maple(site, 91, z);
        }
        site.Scatter((4, 20, 89, 23), Ground, 8, Pieces.Vase, Pieces.Bench, Pumpkin);
        site.Scatter(site.Whole, 0.05f, new Mix((TallGrass, 3), (BrownMushroom, 1), (DeadBush, 1)));
    }

    /// <summary>
    /// Colour and height follow from the position. Steps of 11 in x and of 12 in z both change the
    /// colour index modulo 3, so neighbours in a line differ: x 3, 14 and 25 at z 71 give 2, 1 and
    /// 0.
    /// </summary>
    private static void Maple(Site site, int x, int z) =>
        site.BroadTree(x, Ground + 1, z, 9 + (x + z) % 4, 3.8f, DarkOakWood, _autumn[(x + z / 12) % _autumn.Length]);
}
