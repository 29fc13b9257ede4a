/*
 * Builds a shopping centre map around one shared origin, the middle of the store's front. Build
 * lays the land, then passes that store site to both Store and Garage, so the atrium, garage and
 * bridge plots mean the same cells in each; the atrium gets a site moved to the middle of its own
 * plot. The store must come first, since its roof is opened and its upper entrances meet the
 * garage's bridges. The forecourt and the rows of house fronts use map coordinates, and clutter
 * and Enclose come last.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A red department store of four floors around a balloon, with a parking garage and a giant shopping bag.</summary>
internal static class ShoppingCenterMap
{
    /// <summary>
    /// Storey is a hand-kept copy of the storey height that _style produces, and RoofRow allows for
    /// four storeys. If Height or the number of plans changes without them, the wares, glass front,
    /// vault and bridges sit on the wrong rows.
    /// </summary>
    private const int Ground = 1, Feet = Ground + 1, StoreX = 46, FrontZ = 23, Storey = 6, RoofRow = 4 * Storey;

    public static readonly MapPlan Plan = new(MapLayouts.Named("ShoppingCenter"), Build)
    {
        Decor = Decor.Tree(Plaster.Blue, JungleLeaves, BlueChair),
        Start = (new(20.5f, Feet, 3.5f), new(-20, 36)),
        IconView = (new(40, 10, -20), new(56, 18, 34)),
    };

    /// <summary>The areas of the map's buildings, counted from the middle of the store's front.</summary>
    private static readonly Plot _atrium = (-11, 16, 12, 29), _garage = (44, 0, 72, 45), _bridge = (39, 10, 44, 15);

    private static readonly HouseStyle _style = new(Plaster.Red, Quartz)
    {
        Bay = 5, Height = 4, HasPosts = true, Windows = WindowShape.Wide, Door = null,
        Floor = Mix.Checker(Quartz, PolishedGranite, 2),
        Ceiling = IronBlock,
        InnerWall = Trades.Fronts(5, Quartz, Plaster.Red, Plaster.Yellow, Plaster.Blue, Plaster.Lime, Plaster.Orange),
        Light = SeaLantern, Joinery = BlockSet.Quartz, RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz, HasPaintings = true,
    };

    private static readonly Piece _bags = Piece.Row(Wool.Red, Wool.Yellow).Under(IronBars);

    private static readonly Furnishing _aisle = new()
    {
        Walls = [Pieces.Bench, Pieces.Shrub, _bags, Pieces.Showcase, Pieces.WaterCooler, Trades.Teddy], Density = 0.4f,
    };

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Mix.Checker(SmoothStone, PolishedDiorite, 3), Stone).Roads(Ground, (0, 1, 123, 11));
        var store = site.At(StoreX, Ground, FrontZ);
        Store(store);
        // The store site already starts at row Ground, so row 0 inside Atrium is the store's
        // floor.
        Atrium(store.At(0, 0, _atrium.MiddleZ));
        Garage(store);
        Forecourt(site);
        site.Walls(site.Whole, Feet, Feet + 1, Mix.Layers(1, Bricks, OakLeaves));
        // The two calls cover two edges of the map, each with the matching length: Width for the
        // edge along x, Depth for the one along z.
        Skyline(site.Along(site.Whole, Feet, Forward), site.Whole.Width);
        Skyline(site.Along(site.Whole, Feet, Right), site.Whole.Depth);
        site.ScatterOutside((1, FrontZ, 122, 71), Ground, 36, Pieces.YardClutter).Enclose(site.Whole);
    }

    private static void Store(Site site)
    {
        // Fifteen bays of 5 cells make 75, set by BuildCentred around x = 0. The "^" bays of the
        // upper plans are the fourth to sixth rows from the front, z 15 to 30, which leaves the
        // well that _atrium (z 16 to 29) fits into.
        new House(_style,
            """
            ##ttuuuuuuuww## hhttuuuuuuuwwhh hhhhhhhhhhhhhhh qqqhhhhhhhhhnnn qqqhhhhhhhhhnnn qqqhhhhhhhhhnnn
            hhhhhhhhhhhhhhh jjjiiihhhaaafff jjjiiihhhaaafff
            """,
            """
            ##aaaAAAAAjjj## hhaaaAAAAAjjjhh hhhhhhhhhhhhhhh yyyhh^^^^^hhrrr yyyhh^^^^^hhrrr yyyhh^^^^^hhrrr
            hhhhhhhhhhhhhhh aaaAAAlllaaaAAA aaaAAAlllaaaAAA
            """,
            """
            ##bbblllllkkk## hhbbblllllkkkhh hhhhhhhhhhhhhhh zzzhh^^^^^hhvvv zzzhh^^^^^hhvvv zzzhh^^^^^hhvvv
            hhhhhhhhhhhhhhh zzzzrrrrvvvvyyy zzzzrrrrvvvvyyy
            """,
            """
            ##oookkkkkwww## hhoookkkkkwwwhh hhhhhhhhhhhhhhh fffhh^^^^^hhddd fffhh^^^^^hhddd fffhh^^^^^hhddd
            hhhhhhhhhhhhhhh ____iiiiiii____ ____iiiiiii____
            """)
            .With('h', _aisle).Entrance(Backward, 1, 6, 7, 8, 13).Entrance(Left, 2, 6).Entrance(Right, 2, 6).Entrance(Forward, 2)
            .EntranceOn(1, Right, 2).EntranceOn(2, Right, 2).BuildCentred(site);
        // The roof is opened before the vault covers the hole. Turned Right, the vault runs along
        // x, starting one cell before the atrium and, through Width + 2, ending one cell after it.
        site.OpenRoof(_atrium, RoofRow).At(_atrium.X1 - 1, RoofRow + 1, _atrium.MiddleZ, Right)
            .Vault(8.4f, 6, _atrium.Width + 2, Structures.Ribbed(5, Quartz, Glass), Glass);
        Piece[] wares = [_bags, Pieces.Topiary, Pieces.ClothStand, Trades.ToyBricks, Pieces.Showcase];
        // Runs for rows 6, 12 and 18. The ground floor is left out because Atrium scatters its own
        // goods there, and the strict comparison keeps the wares off the roof.
        for (var floor = Storey; floor < RoofRow; floor += Storey)
            site.Scatter((-36, 1, 36, 44), floor, 22, wares);
        // Within the filled rows 7 to 22 the remainder is zero at 12 and 18, so quartz bands mark
        // the floors behind the glass.
        var glassFront = new Mix((_, y, _) => y % Storey == 0 ? Quartz : StainedGlass.LightBlue);
        site.Fill(-11, Storey + 1, 0, 12, RoofRow - 2, 0, glassFront);
        site.At(0, RoofRow + 1, 0).Sign("SHOPPING", Plaster.Red, Plaster.White);
        site.Scatter((-36, 11, 36, 44), RoofRow, 24, Pieces.RoofClutter)
            .Fill(-9, 5, -4, 10, 5, -1, Mix.Checker(Glowstone, Quartz));
        // The front is symmetrical about x = 0.5, not 0: -27 pairs with 28 here, as -11 does with
        // 12 for the glass and -9 with 10 for the canopy.
        foreach (var x in new[] { -27, 28 })
        {
            site.At(x, 7, -1).Figure(
                """
                yyyyyyy
                yrryyry
                yrryryy
                yyyryyy
                yyryrry
                yryyrry
                yyyyyyy
                yyy.yyy
                y.....y
                """, 1, Wool);
        }
    }

    private static void Atrium(Site site)
    {
        // The angle times 2 lies between about -6.3 and 6.3; adding 8 keeps it positive, because a
        // cast truncates towards zero and would otherwise make one gore twice as wide. Straight
        // along z the value is 8, blue; along positive x it is 11, yellow.
        var gores = new Mix((x, _, z) => (int)(MathF.Atan2(x, z) * 2 + 8) % 2 == 0 ? Wool.Blue : Wool.Yellow);
        site.At(0, 1, 0).Fountain(3.3f, BlockSet.Quartz);
        // The balloon's underside is at about 16 - 4.9 = 11.1, so the ropes on rows 10 and 11 join
        // it to the basket on row 9.
        site.Ball(0, 16, 0, 4.4f, 4.9f, 4.4f, gores).Floor(Plot.Around(0, 0, 1), 9, HayBlock);
        foreach (var (x, z) in Plot.Around(0, 0, 1).Corners)
            site.Column(x, z, 10, 11, OakFence);
        site.Scatter((-18, -7, 18, 7), 0, 18, Pieces.CafeTable, Pieces.ClothStand, Trades.SweetJars, Pieces.Topiary);
    }

    /// <summary>Builds the parking garage: three open decks, with stairs at the far side and bridges to the store.</summary>
    private static void Garage(Site site)
    {
        for (var floor = 0; floor <= 2 * Storey; floor += Storey)
        {
            var deck = site.At(0, floor, 0).Floor(_garage, 0, PolishedAndesite);
            deck.At(_garage.X1 + 1, 1, _garage.Z2 - 2, Right).ParkedCars(5);
            deck.At(_garage.X1 + 13, 1, _garage.Z2 - 2, Right).ParkedCars(7);
            // The lowest deck rests on the land, so it needs no underside, parapet, pillars,
            // bridge or stairs. Each higher deck builds those that lead down to the deck below.
            if (floor == 0)
                continue;
            deck.Floor(_garage, -1, new Mix((x, _, z) => x % 5 == 1 && z % 5 > 2 ? SeaLantern : Plaster.White));
            deck.Walls(_garage, -1, 1, Mix.Layers(1, Plaster.White, Plaster.Blue));
            // Pillars stand at x 44, 58 and 72 and z 0, 15, 30 and 45. They start at 1 - Storey =
            // -5, one row above the deck below.
            foreach (var (x, z) in _garage.Cells.Where(cell => (cell.X - _garage.X1) % 14 == 0 && cell.Z % 15 == 0))
                deck.Column(x, z, 1 - Storey, -1, Mix.Layers(1, Plaster.Yellow, SmoothStone, SmoothStone));
            // Panes first cover the whole bridge, then the air strip from z 11 to 14 leaves them
            // only along the sides. That strip also breaks the parapet at x = 44, so this must
            // follow Walls.
            deck.Floor(_bridge, 0, Quartz).Floor(_bridge, 1, GlassPane).Floor(_bridge with { Z1 = 11, Z2 = 14 }, 1, Cell.Air);
            // Starting at z = 2 * floor puts one flight at 12 and the next at 24, so that they do
            // not stand above each other.
            deck.Flight(_garage.X2 - 4, 1 - Storey, 2 * floor, Storey, 3, Forward, StoneBrickStairs, StoneBricks);
            deck.Brighten(_garage, -2);
        }
        // A separate loop, because the pillars and stairs standing on a deck are built along with
        // the deck above it. Scattering earlier would put clutter where they go.
        for (var floor = 0; floor <= 2 * Storey; floor += Storey)
            site.Scatter(_garage, floor, 14, _bags, Cauldron, Plaster.Orange, CoalBlock, Pieces.Crates);
        site.At(_garage.MiddleX, 2 * Storey + 2, 0).Sign("PARK", Plaster.White, Plaster.Blue);
    }

    /// <summary>Builds the fronts of the neighbouring houses along one edge of the map.</summary>
    private static void Skyline(Site edge, int length)
    {
        const int Width = 13;
        MapBlock[] walls = [Terracotta.LightBlue, SmoothSandstone, Bricks, Plaster.LightGray, Terracotta.Cyan];
        // The last front may run past the end, so the edge has no gap: a length of 124 takes ten
        // houses, the last starting at 117.
        for (var house = 0; house * Width < length; house++)
        {
            // The heights cycle through 16, 28, 24 and 20, so neighbours differ. They stay
            // multiples of 4, which IsWall treats as a solid row.
            var (wall, top) = (walls[house % walls.Length], 16 + 4 * (house * 3 % 4));
            // Integer division gives all cells of one window the same number, so a window is lit
            // or dark as a whole: x 1 and 2 with y 2 and 3 give 0, lit, while x 4 and 5 give 5 % 4
            // = 1, dark.
            var panes = new Mix((x, y, _) => IsWall(x, y) ? wall : (x / 3 * 5 + y / 4 * 3) % 4 == 0 ? Glowstone : PackedIce);
            // The same wall pattern with empty windows, set one cell in front of the panes so that
            // they look recessed.
            var front = new Mix((x, y, _) => IsWall(x, y) ? wall : Cell.Air);
            edge.At(house * Width, 0, 0).Fill(0, 0, 0, Width - 1, top, 0, panes).Fill(0, 0, 1, Width - 1, top, 1, front)
                .Fill(0, top, 0, Width - 1, top, 1, Quartz);
        }

        // Solid columns fall at x 0, 3, 6, 9 and 12, so a front of 13 cells has a post at both
        // ends. Another Width should stay one more than a multiple of 3.
        static bool IsWall(int x, int y) => x % 3 == 0 || y % 4 < 2;
    }

    private static void Forecourt(Site site)
    {
        site.At(70, Feet, 15).Figure(
            """
            ...wwwww...
            ..w.....w..
            ..w.....w..
            mmWmmmmmWmm
            mmmmmmmmmmm
            mmmWWmWWmmm
            mmmWWWWWmmm
            mmmmWWWmmmm
            mmmmmWmmmmm
            mmmmmmmmmmm
            """, 4, Plaster);
        foreach (var x in new[] { 8, 22, 88, 114 })
            site.Floor(Plot.Around(x, 16, 1), Ground, Grass).SlimTree(x, Feet, 16, 9, 2.4f, BirchWood, BirchLeaves);
        site.At(84, Feet, 9, Right).Lorry(13, Plaster.Red, StainedGlass.LightBlue);
        site.At(14, Feet, 9, Right).Car(Plaster.Yellow);
        site.ScatterOutside((2, 12, 121, FrontZ - 2), Ground, 34, [_bags, Pieces.FlowerBed, .. Pieces.StreetClutter]);
    }
}
