/*
 * Builds a seaside-style hotel map through a Build delegate held by MapPlan. The ground, drive and
 * deck are laid first, the main house is set around an open court at its front, and the pools are
 * then cut into the deck, with one arm reaching into that court. Bar and spa stand at the two ends
 * of the deck, and planting and clutter fill what is left. The steps share one ground level and a
 * set of plots in map coordinates, so the footprints must keep fitting together.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A pink grand hotel that steps down in terraces to its pool, with a bar, a spa and a drive under palms.</summary>
internal static class HotelMap
{
    private const int Ground = 3, Feet = Ground + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Hotel"), Build)
    {
        Decor = Decor.Tree(JunglePlanks, JungleLeaves, FancyChair),
        Start = (new(45.5f, Feet, 24.5f), new(-16, 0)),
        IconView = (new(22, 28, -4), new(47, 12, 52)),
    };

    /// <summary>
    /// The deck's x range, 18 to 72, fits between the bar, which ends at 17, and the spa, which
    /// starts at 73.
    /// </summary>
    private static readonly Plot _deck = (18, 23, 72, 56), _serviceYard = (10, 76, 80, 83);
    private static readonly Plot[] _lawns = [(2, 13, 40, 21), (50, 13, 88, 21), (2, 39, 11, 75), (80, 39, 88, 75)];

    private static readonly HouseStyle _style = new(Powder.Pink, Quartz)
    {
        Bay = 5, Height = 4, HasPosts = true, Windows = WindowShape.Wide, Sill = QuartzStairs, Plinth = SmoothSandstone,
        Floor = BirchPlanks, Deck = SmoothSandstone, Joinery = BlockSet.Birch, Light = SeaLantern, RoofShape = RoofShape.Flat,
        Ceiling = Plaster.White,
        InnerWall = Mix.Panelled(JunglePlanks, Powder.Pink), Roofing = BlockSet.Quartz, HasPaintings = true,
    };

    private static readonly Piece
        _luggage = Piece.Row(Wool.Brown, Wool.Red).Under(NoteBlock),
        _towels = Piece.Row(Wool.White, Wool.LightBlue).Under(Wool.White),
        _buffet = Piece.Row(Quartz, Quartz, Quartz).Under(Cake, Melon, Cake);

    /// <summary>
    /// The entries made by with change just the listed settings of a shared furnishing. They read
    /// the pieces above and must stay below them.
    /// </summary>
    private static readonly Furnishing
        _lobby = new()
        {
            Once = [Pieces.Till, Pieces.Piano, Pieces.Till], Middle = [Pieces.Lounge, _luggage, Pieces.Topiary], Aisle = 3,
            Walls = [_luggage, Pieces.Armchairs, Pieces.Shrub, Pieces.Showcase, Pieces.LowBookcase],
            Floor = Mix.Checker(Quartz, PolishedGranite, 2),
        },
        _corridor = Furnishings.Hall with { Walls = [_luggage, _towels, Pieces.Shrub, Pieces.Vase, Bookshelf], Density = 0.4f },
        _restaurant = Furnishings.Dining with { Walls = [_buffet, Pieces.FruitStand, Pieces.Shrub, JukeBox] },
        _spa = Furnishings.Washroom with
        {
            Once = [Pieces.Stove],
            Middle = [Pieces.Deckchair, _towels],
            Walls = [_towels, Sponge, Cauldron, Pieces.Logs],
            IsPrivate = false,
        };

    /// <summary>
    /// Order matters: the deck floor comes before the house and the pools, because a floor laid
    /// later would cover them.
    /// </summary>
    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Grass, Dirt);
        Drive(site);
        site.Floor(_deck, Ground, Mix.Checker(SmoothSandstone, Quartz, 2));
        MainHouse(site.At(13, Ground, 45));
        PoolDeck(site);
        BarAndSpa(site);
        Gardens(site);
        site.Enclose(site.Whole);
    }

    private static void BarAndSpa(Site site)
    {
        // Both small houses copy the hotel's style and change a few settings, so a change to
        // _style reaches them too. Two bays by three put the bar at x 7 to 17, with its Right
        // entrances facing the deck.
        new House(_style with { Wall = JunglePlanks, RoofShape = RoofShape.Hipped, Roofing = BlockSet.Acacia }, "ft ff ff")
            .Entrance(Right, 0, 2).Entrance(Backward, 0).Build(site.At(7, Ground, 22));
        new House(_style with { Wall = Powder.LightBlue, Windows = WindowShape.Tall }, "wa aa aa")
            .With('a', _spa).Entrance(Left, 0, 1).Entrance(Backward, 1).Build(site.At(73, Ground, 22));
        // The dome sits over the middle of the spa, which starts at x 73 and is 10 blocks wide. It
        // relies on the flat roof the spa inherits from _style; the bar has a hipped one.
        site.Dome(78, Ground + 7, 29, 4.4f, 5, PrismarineBricks);
    }

    private static void MainHouse(Site site)
    {
        // Rows are written from back to front. The dots in the last two words of the ground plan
        // leave a court at x 28 to 62 and z 45 to 54, and higher plans leave more front rows
        // empty, which makes the terraces.
        new House(_style,
            "##tkkwoWtgg## hhhhhhhhhhhhh dddkaaaaassyy ddddaaaaassyy ddd.......lll ddd.......lll",
            "##bbBBwbbBB## hhhhhhhhhhhhh bbhBh^^^hBhbb bbhBh^^^hBhbb BBh.......hBB ___.......___",
            "##bbBBtbbBB## hhhhhhhhhhhhh bbwBBlllBBwbb _____lll_____ ............. .............",
            "##_fffffff_## hhhfffffffhhh ____fffff____ ............. ............. .............")
            .With('a', _lobby).With('h', _corridor).With('d', _restaurant)
            .Entrance(Backward, 1, 5, 6, 7, 11).Entrance(Forward, 2, 9).Entrance(Left, 1, 4).Entrance(Right, 1, 4)
            .Build(site);
        // The board stands above the five bays that are furthest forward on the fourth plan. Its
        // heights are plain numbers, while the clutter below follows StoreyHeight, so check the
        // sign after changing the style's Height.
        site.Fill(22, 24, 16, 43, 31, 16, Plaster.Blue).Fill(22, 32, 16, 43, 32, 16, QuartzSlab);
        // The letters are one block in front of the board, at z 15 against its 16.
        site.At(24, 26, 15).Letters("HOTEL", Glowstone);
        // The plot starts at z 17, directly behind the sign, so clutter cannot land in front of
        // the letters.
        site.Scatter((2, 17, 63, 29), 4 * _style.StoreyHeight, 14, Pieces.RoofClutter);
    }

    private static void Drive(Site site)
    {
        // The paving spans rows 12 to 22 and so links the road, which ends at row 11, to the deck,
        // which starts at row 23.
        site.Roads(Ground, (0, 1, 90, 11)).Floor((41, 12, 49, 22), Ground, Landscape.Paving);
        site.At(22, Feet, 4, Left).Car(Plaster.Yellow);
        site.At(33, Feet, 4, Left).Car(Plaster.Red);
        site.At(58, Feet, 8, Right).Lorry(13, Plaster.Cyan, StainedGlass.LightBlue);
        site.Pergola((42, 17, 48, 22), Feet, BlockSet.Birch, JungleLeaves);
        foreach (var x in new[] { 12, 26, 38, 52, 64, 78 })
            site.StreetLamp(x, Feet, 13);
        site.Scatter((34, 13, 40, 21), Ground, 3, _luggage).Scatter((50, 13, 56, 21), Ground, 3, _luggage);
    }

    private static void PoolDeck(Site site)
    {
        // The basins share row 39, so the narrow one continues the wide one towards the house and
        // ends at row 47, inside its court.
        site.Pool((34, 28, 56, 39), Ground, PrismarineBricks).Pool((41, 39, 49, 47), Ground, PrismarineBricks);
        // Runs for z 27, 33 and 39, giving three chairs on each side that face the pool, each with
        // a parasol two columns further out.
        for (var z = 27; z < 42; z += 6)
        {
            site.Place(30, Feet, z, Right, Pieces.Deckchair).Place(60, Feet, z, Left, Pieces.Deckchair);
            site.Parasol(28, Feet, z + 2, Wool.Yellow).Parasol(62, Feet, z + 2, Wool.Cyan);
        }
        foreach (var (x, z) in new Plot(22, 25, 68, 41).Corners)
            site.Palm(x, Feet, z, 10);
        site.ScatterOutside(_deck, Ground, 40, _towels, _buffet, Melon, Sponge, Pieces.Shrub, Pieces.CafeTable);
    }

    private static void Gardens(Site site)
    {
        site.Floor(_serviceYard, Ground, Gravel).Walls(site.Whole, Feet, Feet + 1, JungleLeaves);
        site.Scatter(_serviceYard, Ground, 20, Pieces.YardClutter);
        // The pattern reads as x below 9 or above 82, and the test on z applies to both sides.
        // Palms therefore grow in the two side strips beyond row 40, clear of the house at x 13 to
        // 78. A luck of 0.5 gives a height of 10.
        site.Grove(site.Whole.Grown(-3), 8, Grass, (tree, luck) => tree.Palm(0, 0, 0, 8 + (int)(luck * 5)),
            where: (x, z) => z > 40 && x is < 9 or > 82);
        foreach (var lawn in _lawns)
            site.Scatter(lawn, Ground, 10, Pieces.ParkClutter);
        site.Scatter(site.Whole, 0.12f, Landscape.Meadow);
    }
}
