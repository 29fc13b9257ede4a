/*
 * Lays out a roadside mall from a table of shops and several larger buildings. Build covers the
 * land, then runs through the table and gives each entry a site one ShopWidth further along the
 * promenade, where the same method builds the house, awning and emblem from that entry's values.
 * The other buildings get sites of their own, one of them turned, while the car park and back lane
 * fill what is left of the asphalt in map coordinates. Ground surfaces are laid from large to
 * small, since each covers the last, and Enclose comes at the end.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// Roadside shops around a car park, each below a giant model of its goods, and a diner in the shape of a burger.
/// </summary>
internal static class SmallMallMap
{
    /// <summary>
    /// ShopWidth is the distance between shop centres and also the width of an awning, x -10 to 10
    /// in Shop; change the two together.
    /// </summary>
    private const int Ground = 2, Feet = Ground + 1, Middle = 81, FrontZ = 56, ShopWidth = 21;

    public static readonly MapPlan Plan = new(MapLayouts.Named("SmallMall"), Build)
    {
        Decor = Decor.Tub(Quartz, BirchLeaves, RedChair),
        Start = (new(66.5f, Feet, 4.5f), new(-9, 12)),
        IconView = (new(56, 21, 4), new(76, 9, 52)),
    };

    private static readonly Plot _highway = (0, 1, 162, 11), _asphalt = (4, 12, 158, 83), _promenade = (6, 49, 156, FrontZ);

    private static readonly HouseStyle _style = new(Plaster.White, Quartz)
    {
        Bay = 5, Height = 4, Windows = WindowShape.Wide, Door = null, Floor = PolishedDiorite, Light = SeaLantern,
        Ceiling = Plaster.White,
        InnerWall = Mix.Panelled(BirchPlanks, Plaster.Pink), Joinery = BlockSet.Birch, RoofShape = RoofShape.Flat,
        Roofing = BlockSet.Quartz, HasPaintings = true,
    };

    /// <summary>
    /// The order of the entries is the order of the shops along x. Rows of an emblem are read from
    /// the top, with dots for cells left empty, and keep one width within an emblem so that the
    /// columns line up.
    /// </summary>
    private static readonly (MapBlock Paint, Furnishing Trade, string Emblem)[] _shops =
    [
        (Plaster.Pink, Trades.Sweets,
            """
            ...r...
            ..www..
            .wwwww.
            .ppppp.
            ppppppp
            .ooooo.
            .ototo.
            ..oto..
            ..ooo..
            ...o...
            """),
        (Plaster.LightBlue, Trades.Apparel,
            """
            .bbb...bbb.
            bbbbb.bbbbb
            bbbbbbbbbbb
            bb.wwwww.bb
            ...bbbbb...
            ...wwwww...
            ...bbbbb...
            """),
        (Plaster.Yellow, Trades.Toys,
            """
            tt.....tt
            ttttttttt
            .tktttkt.
            .ttOKOtt.
            ..tOOOt..
            tttrrrttt
            ttttotttt
            ..tooot..
            ttt...ttt
            """),
        (Plaster.Purple, Trades.Records,
            """
            ...kkkkkk
            ...kkkkkk
            ...k....k
            ...k....k
            ...k....k
            .kkk..kkk
            kkkk.kkkk
            .kk...kk.
            """),
        (Plaster.Orange, Trades.Bakery,
            """
            ..ppppp..
            .ppwpppa.
            pyppopppp
            ppp...pwp
            ppo...ppp
            opp...ypo
            ooppapppo
            .ooppooo.
            ..ooooo..
            """),
        (Plaster.Cyan, Trades.Electronics,
            """
            ..s...s..
            ...s.s...
            ddddddddd
            dwylcmrbd
            dwylcmrbd
            dwylcmrbd
            ddddddddd
            .d.....d.
            """),
    ];

    private static readonly Piece _trolley = Piece.Row(Cauldron, Cauldron).Under(Melon);

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Grass, Dirt).Floor(_asphalt, Ground, Powder.Gray).Roads(Ground, _highway);
        site.Floor(_promenade, Ground, Mix.Checker(SmoothSandstone, Terracotta.White, 2));
        // Centres fall at 29, 50, 71, 92, 113 and 134. The offset of 52 centres this number of
        // shops on the site, so another entry needs a new offset as well as room on the asphalt,
        // which ends at x = 158.
        foreach (var (index, (paint, trade, emblem)) in _shops.Index())
            Shop(site.At(Middle - 52 + index * ShopWidth, Ground, FrontZ), paint, trade, emblem);
        Supermarket(site.At(30, Ground, 31, Left));
        GardenCentre(site.At(146, Ground, 16));
        Diner(site.At(Middle, Ground, 31));
        CarPark(site);
        BackLane(site);
        // The posts end at Feet + 7 and the sign starts one row higher, at x = 60, midway between
        // 54 and 66.
        site.Column(54, 22, Feet, Feet + 7, IronBlock).Column(66, 22, Feet, Feet + 7, IronBlock);
        site.At(60, Feet + 8, 22).Sign("MALL", Plaster.Yellow, Plaster.Red);
        site.Scatter(site.Whole, 0.15f, Landscape.Meadow).Enclose(site.Whole);
    }

    private static void Shop(Site site, MapBlock paint, Furnishing trade, string emblem)
    {
        // Copies the shared style with a new wall, so that one shop's paint does not reach the
        // next.
        new House(_style with { Wall = paint }, "##tt ssss ssss ssss", "##ss _sss ____ ____")
            .With('s', trade).Entrance(Backward, 1, 2).Entrance(Forward, 3).BuildCentred(site);
        // The paint's Sub picks the wool from Wool.All, so a paint in the table needs a Sub that
        // is a valid index there. Only the left corner gets a post: awnings meet edge to edge, x
        // 19 to 39 and then 40 to 60, and the next shop brings its own.
        site.Fill(-10, 5, -3, 10, 5, -1, Mix.Stripes(1, Wool.All[paint.Sub], Wool.White)).Column(-10, -3, 1, 4, BirchFence);
        site.Fill(-5, 6, -1, 5, 8, 0, paint).At(0, 9, -1).Figure(emblem, 2, Plaster);
        // The goods outside come from the trade's own Walls, so a new shop needs no separate list.
        site.Scatter((-9, -6, 9, -2), 0, 3, trade.Walls);
    }

    private static void Supermarket(Site site)
    {
        // Six bays of 5 cells make 30, centred on x = 0. The site was turned by the caller, so
        // negative z still means in front of the doors, wherever those face on the map.
        new House(_style with { Wall = Plaster.Lime }, "tttttw uuuuuu uuuuuu uuuuuu uuuuuu")
            .Entrance(Backward, 1, 4).Entrance(Left, 2).Entrance(Right, 2).BuildCentred(site);
        site.At(0, 7, 0).Sign("FOOD", Plaster.White, Plaster.Green).Scatter((-14, 3, 14, 24), 6, 10, Pieces.RoofClutter);
        site.Scatter((-15, -5, 15, -2), 0, 7, _trolley, Pieces.FruitStand);
    }

    private static void GardenCentre(Site site)
    {
        const int Length = 30;
        // The beds stop one cell inside each end of the vault, which runs from z 0 to 29. Grown by
        // 2, the same plot gives the brick floor its 21 cells of width, enough to carry the sides.
        Plot beds = (-8, 1, 8, Length - 2);
        site.Floor(beds.Grown(2), 0, Bricks);
        site.At(0, 1, 0).Vault(10.4f, 10, Length, Structures.Ribbed(5, Plaster.Green, Glass), Glass);
        // The first clearing runs the full length, opening a doorway in both end walls; the second
        // opens the side at x -10. Both need the vault in place, and the beds are furnished
        // afterwards.
        site.Clear(-1, 1, 0, 1, 3, Length - 1).Clear(-10, 1, 12, -9, 3, 14).Furnish(beds, 0, Trades.Florist);
        site.At(0, 11, 0).Figure(
            """
            ..rrr..
            .rryrr.
            .ryyyr.
            .rryrr.
            ..rrr..
            g..g..g
            .ggggg.
            ...g...
            """, 2, Plaster);
    }

    private static void Diner(Site site)
    {
        const float Radius = 10.4f;
        // Cells whose grain is below 0.07 become white seeds on the bun.
        var bun = new Mix((x, y, z) => Noise.Grain(x, y, z) < 0.07f ? Plaster.White : Terracotta.Orange);
        // The burger is stacked from solid discs, row by row upwards, and hollowed out later. The
        // differing radii let some layers stick out past the bun.
        site.Disc(0, 0, 0, 0, Radius + 5, Mix.Checker(Plaster.Red, Quartz)).Disc(0, 0, 1, 3, Radius, Terracotta.Orange);
        // The yellow square reaches 9 cells each way, so its corners lie about 12.7 from the
        // centre and poke out beyond the round layers.
        site.Disc(0, 0, 4, 5, Radius + 1, Wool.Brown).Floor(Plot.Around(0, 0, 9), 6, Plaster.Yellow);
        site.Disc(0, 0, 6, 6, Radius, Plaster.Yellow).Disc(0, 0, 7, 7, Radius + 0.6f, Plaster.Red);
        site.Disc(0, 0, 8, 8, Radius + 1.6f, BirchLeaves).Dome(0, 9, 0, Radius + 0.6f, 7, bun);
        // Hollows rows 1 to 5, which must follow the solid discs. The smaller radius, 9.1 against
        // 10.4, leaves the wall standing, and row 6 remains as the ceiling.
        site.Disc(0, 0, 1, 5, Radius - 1.3f, Cell.Air).Column(0, 0, 16, 22, BirchFence).Fill(1, 20, 0, 4, 22, 0, Wool.Red);
        // Each pass works on the site turned to another side, so one set of coordinates yields a
        // doorway through the wall at z 9 to 10, a ceiling lamp and a parasol in each direction.
        foreach (var quarter in Compass.All.Select(side => site.At(0, 0, 0, side)))
            quarter.Clear(-1, 1, 9, 1, 3, 10).Put(3, 6, 3, Glowstone).Parasol(11, 1, 11, Wool.Red);
        site.Place(-2, 1, -1, Forward, Pieces.Bar).Brighten(Plot.Around(0, 0, 7), 4);
        site.Scatter(Plot.Around(0, 0, 7), 0, 12, Pieces.CafeTable, Pieces.CafeTable, Pieces.CakeCounter, Pieces.Stove);
        site.Scatter(Plot.Around(0, 0, 14), 0, 24, Pieces.CafeTable, Pieces.CakeCounter, JukeBox, Pieces.Shrub, Furnace);
    }

    private static void CarPark(Site site)
    {
        foreach (var x in new[] { 38, 100 })
        {
            // The second At counts from the first, so the rows of cars start at z 20 and 31, on
            // either side of the planted strip.
            site.At(x, Feet, 20).ParkedCars(5).At(0, 0, 11).ParkedCars(5);
            site.Floor((x, 28, x + 25, 30), Ground, Grass);
            site.Palm(x + 2, Feet, 29, 9).StreetLamp(x + 12, Feet, 29).Palm(x + 23, Feet, 29, 8);
        }
        // On a site turned Right, local z runs along the map's x, so 122 cells further puts the
        // blue car at x = 140 in the same lane.
        site.At(18, Feet, 9, Right).Car(Plaster.Red).At(0, 0, 122).Car(Plaster.Blue);
        site.ScatterOutside(_highway, Ground, 22, Cauldron, Gravel, Piece.Row(Plaster.Orange, Plaster.White, Plaster.Orange));
        site.At(110, Feet, 9, Right).Lorry(12, Plaster.Orange, StainedGlass.LightBlue);
        // Cutting the asphalt off at the promenade keeps the trolleys in front of the shops;
        // BackLane covers the part from FrontZ on with different clutter.
        site.ScatterOutside(_asphalt with { Z2 = _promenade.Z1 }, Ground, 60, [_trolley, _trolley, .. Pieces.StreetClutter]);
    }

    private static void BackLane(Site site)
    {
        site.Walls(site.Whole, Feet, Feet + 2, OakLeaves);
        // As the site is turned Right, the second lorry stands 60 cells further along x, at 100.
        site.At(40, Feet, 82, Right).Lorry(14, Plaster.White, Plaster.Green).At(0, 0, 60).Lorry(11, Plaster.Blue, IronBlock);
        site.ScatterOutside(_asphalt with { Z1 = FrontZ }, Ground, 60, [Tnt, Pieces.Hay, .. Pieces.YardClutter]);
    }
}
