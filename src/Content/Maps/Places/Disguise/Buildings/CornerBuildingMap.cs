/*
 * Builds a street corner with an L-shaped house, its turret, a tram and a court in the angle
 * behind the house. Build lays land and roads, then places each structure on a site of its own,
 * and scatters loose pieces only when the structures stand, since these would overwrite them.
 * House and turret are given a site at Ground, so their layer 0 is the pavement; tram and car
 * stand at Feet, one cell higher.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A tall sandstone house with a copper turret on a street corner: shops, flats, an attic and a tram outside.</summary>
internal static class CornerBuildingMap
{
    private const int Ground = 2, Feet = Ground + 1, CornerX = 19, CornerZ = 21;

    public static readonly MapPlan Plan = new(MapLayouts.Named("CornerBuilding"), Build)
    {
        Decor = Decor.Tree(Terracotta.Red, DarkOakLeaves, GreenChair),
        Start = (new(6.5f, Feet, 6.5f), new(-28, 42)),
        IconView = (new(-9, 31, -11), new(26, 23, 30)),
    };

    /// <summary>
    /// World coordinates, unlike those in the methods that get a moved site. Plan is initialised
    /// before this field and those below, so its initialiser may pass Build on but must not read
    /// them itself.
    /// </summary>
    private static readonly Plot _court = (36, 38, 48, 62);

    private static readonly HouseStyle _style = new(Terracotta.Red, SmoothSandstone)
    {
        Windows = WindowShape.Wide, Sill = SandstoneStairs, Roofing = BlockSet.Prismarine, SlopeCells = 4,
        Plinth = ChiseledSandstone, Floor = Mix.Checker(OakPlanks, JunglePlanks), Joinery = BlockSet.DarkOak, Door = DarkOakDoor,
        Ceiling = Plaster.White,
        InnerWall = Mix.Panelled(DarkOakPlanks, Terracotta.White), Rug = (Carpet.Green, Carpet.Yellow), HasPaintings = true,
    };

    private static readonly Piece
        _easel = Row(SpruceFence).Under(Glazed.Orange),
        _paints = Row(Plaster.Red, Plaster.Yellow, Plaster.Blue),
        _washing = Row(Cauldron, Wool.White);

    private static readonly Furnishing
        _studio = new() { Middle = [_easel, _paints, Pieces.Vase], Walls = [_easel, _paints, Pieces.Vase, Pieces.Sofa, Quartz] },
        _roofGarden = Furnishings.Terrace with { Walls = [Pieces.FlowerBed, Pieces.Shrub, _washing, Pumpkin, Melon] };

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, SmoothStone, Stone).Roads(Ground, (3, 0, 14, 66), (0, 3, 52, 15));
        site.Neighbours(Ground, BlockSet.Sandstone, SmoothSandstone, Terracotta.Cyan, EndBricks, Terracotta.Pink);
        Tenement(site.At(CornerX, Ground, CornerZ));
        Turret(site.At(CornerX + 1, Ground, CornerZ + 1));
        Tram(site.At(20, Feet, 9, Right));
        site.At(6, Feet, 40).Car(Plaster.Cyan);
        Court(site);
        site.ScatterOutside((13, 14, 48, 62), Ground, 18, Pieces.CafeTable, Pieces.Shrub, Pieces.FruitStand, Pieces.Topiary);
        site.ScatterOutside(site.Whole.Grown(-4), Ground, 22, Pieces.StreetClutter).Enclose(site.Whole);
    }

    private static void Tenement(Site site)
    {
        // Each string is a storey, from the bottom up, and each group of letters a row of bays.
        // The last row faces the street on the Backward side, so the dots in the first rows leave
        // the space behind the house free for the court. Terraces, marked with an underscore, lie
        // where the storey below reaches further back than the rooms above. A new row has to be
        // added to all five strings.
        new House(_style,
            "uuut... uuut... yyyh... yyyh... nnh#... nnh#... ffhhhhw ffffqqq ffffqqq",
            "bbBB... whhh... kkdd... llhh... llh#... ooh#... oohhhhw aaahrrr aaahrrr",
            "zzbb... zzhw... llhk... llhk... ddh#... ddh#... bbhhhhk bbyhlll yyyhlll",
            "____... ____... bbww... llhh... llh#... kkh#... cchhhhw ccchbbB ccchbbB",
            "....... ....... ____... ____... tth#... tth#... eehhh__ eeeee__ eeeee__")
            .With('h', Furnishings.Hall with { Density = 0.6f }).With('e', _studio).With('_', _roofGarden)
            .Entrance(Backward, 2, 5).Entrance(Left, 2, 4, 6, 8).Entrance(Right, 5, 7).Entrance(Forward, 5).Build(site);
        // The awning starts at x 7 to keep clear of the turret, which reaches x 5. The next one
        // runs along the left side: its site is turned, so its x counts from z 35 back to z 7.
        site.Fill(7, 4, -2, 27, 4, -1, Mix.Stripes(1, Wool.Green, Wool.White));
        site.At(0, 0, 35, Right).Fill(0, 4, -2, 28, 4, -1, Mix.Stripes(1, Wool.Yellow, Wool.White));
    }

    /// <summary>
    /// Builds the turret, which bulges from the corner above the pavement and has a golden frieze below its dome.
    /// </summary>
    private static void Turret(Site site)
    {
        const int Eaves = 30;
        // The product x * z is zero on the two axes, which keeps four stone piers between the
        // windows: (2, 12, -4) is glass, (0, 12, -4) sandstone.
        var bands = new Mix((x, y, z) => y % 5 is 2 or 3 && x * z != 0 ? StainedGlass.LightBlue : SmoothSandstone);
        // Cells beyond the house front or side start at 5, above the pavement. The others start on
        // top of the five storeys, or they would fill the rooms below. The site lies one cell
        // inside the corner, so x -1 is the wall of the house itself.
        foreach (var (x, z) in Plot.Around(0, 0, 4).Cells.Where(cell => float.Hypot(cell.X, cell.Z) < 4.5f))
            site.Column(x, z, x < 0 || z < 0 ? 5 : 5 * _style.StoreyHeight, Eaves, bands);
        new Lathe(11, 5.2f, 4.6f, 4.9f, 4.2f, 2.6f, 1.2f, 0.5f).Build(site.At(0, Eaves + 1, 0), PrismarineBricks);
        site.Ring(0, 0, Eaves, Eaves, 5.2f, GoldBlock).Column(0, 0, Eaves + 11, Eaves + 15, GoldBlock);
    }

    private static void Tram(Site site)
    {
        const int RearZ = Transport.CarriageLength - 2;
        // The tram's site stands at Feet, so layer -1 is the road, and the rails replace its
        // surface.
        site.At(0, 0, -16).Floor((-2, 0, 2, 44), -1, Mix.Stripes(1, IronBlock, Cobblestone, Cobblestone, Cobblestone));
        var seats = new Furnishing { Walls = [RedChair, RedChair, Wool.Brown, NoteBlock] };
        var car = site.At(0, 0, 8).Carriage(Plaster.Yellow, seats).Walls(-3, 4, 1, 3, 4, RearZ, Plaster.White);
        foreach (var (x, z) in new Plot(-2, 1, 2, RearZ).Corners)
            car.Column(x, z, 2, 3, Glass).Put(x, 1, z, SeaLantern).Put(0, 4, z, Plaster.Red);
        car.Column(0, 7, 6, 8, IronBars).Fill(-2, 9, 7, 2, 9, 7, StoneSlab);
    }

    private static void Court(Site site)
    {
        site.Floor(_court, Ground, Mix.Patches(4, Grass, Grass, MossyCobblestone, Cobblestone));
        site.BroadTree(43, Feet, 55, 11, 3.6f, OakWood, Landscape.Foliage);
        site.Fill(_court.X1, Ground + 7, 44, _court.X2 + 1, Ground + 7, 44, DarkOakFence);
        // The washing hangs one row below the fence that serves as a line. The air in the pattern
        // leaves gaps between the clothes.
        site.Fill(38, Ground + 6, 44, 47, Ground + 6, 44, Mix.Stripes(1, Wool.White, Cell.Air, Wool.Pink, Wool.Cyan, Cell.Air));
        site.ScatterOutside(_court, Ground, 12, [_washing, .. Pieces.YardClutter]);
    }
}
