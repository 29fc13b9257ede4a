/*
 * Builds a suspension bridge across a river, with the same quay, toll house, pylon and cables on
 * either bank. Build makes the river bed and the water, then runs the half-bridge methods on the
 * plain site and on one mirrored about Middle, so their numbers describe the low-x bank only.
 * Roadway spans both halves and has to run after Bank, whose cliff it cuts through, and before the
 * toll houses that take over its ends. Traffic and boats follow. Heights all derive from River and
 * Deck.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A red suspension bridge with a traffic jam, high above a river with barges, quays and gabled warehouses.</summary>
internal static class BridgeMap
{
    private const int River = 3, Feet = River + 1, Deck = River + 10, Middle = 45, RoadZ = 46, BankX = 25, PylonX = 24, Top = 46;

    /// <summary>
    /// The plots and pieces below are not yet set when this initialiser runs, so Build is only
    /// handed over as a delegate and must not be called before they are.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("Bridge"), Build)
    {
        Decor = Decor.Flowers(Sunflower, BlueChair),
        Start = (new(24.5f, Feet, 6.5f), new(-20, 26)),
        IconView = (new(34, 19, -12), new(46, 22, 46)),
    };

    private static readonly Plot _road = (0, RoadZ - 7, 90, RoadZ + 7), _quay = (3, 3, BankX, 78);

    private static readonly HouseStyle _style = new(Bricks, Quartz)
    {
        RoofShape = RoofShape.GableZ, Roofing = BlockSet.DarkOak, Sill = QuartzStairs, Floor = SprucePlanks, HasPaintings = true,
        Ceiling = SprucePlanks, InnerWall = Mix.Panelled(DarkOakPlanks, Terracotta.Cyan), Rug = (Carpet.Blue, Carpet.White),
    };

    private static readonly Piece
        _fish = Row(PackedIce, PackedIce).Under(Carpet.LightGray, Carpet.Orange),
        _roadworks = Row(Plaster.Orange, Plaster.White, Plaster.Orange),
        _bales = Row(Wool.Brown, Wool.White).Under(HayBlock);

    private static void Build(Site site)
    {
        // The bed is at 0 where x is less than 20 from Middle, so for x 26 to 64; x 25 and 65 are
        // the first cells of the quays. The flood below covers the same range and has to change
        // with it.
        site.Land((x, _) => Math.Abs(x - Middle) < Middle - BankX ? 0 : River, Landscape.Paving, StoneBricks);
        site.Flood((BankX + 1, 0, 2 * Middle - BankX - 1, site.Whole.Z2), River, Gravel);
        var (west, east) = (site, site.Mirrored(2 * Middle));
        Bank(west, Terracotta.Blue, Terracotta.Orange, EndBricks, "##t uuu uuu");
        Bank(east, Terracotta.Green, Bricks, Terracotta.Purple, "##k fff fff");
        Roadway(site);
        foreach (var half in new[] { west, east })
        {
            TollHouse(half.At(4, River, _road.Z1 - 5));
            Pylon(half);
            Cables(half);
            // The tunnel is turned to look along the road, so its black end wall from -7 to 7
            // covers the road's 15 cells.
            Tunnel(half.At(0, Deck + 1, RoadZ, Right));
        }
        Traffic(site);
        Barge(site.At(32, 0, 50), Plaster.Green);
        Barge(site.Mirrored(2 * Middle).At(32, 0, 6), Plaster.Black);
        site.At(40, River, 24).Dinghy(Plaster.White, Wool.Yellow);
        site.At(54, River, 62).Dinghy(Plaster.Blue);
        site.Enclose(site.Whole);
    }

    private static void Bank(Site site, MapBlock shopWall, MapBlock storeWall, MapBlock houseWall, string shop)
    {
        // The cliff takes the strip outside the quay, up to x 2.
        var cliff = site.Whole with { X2 = _quay.X1 - 1 };
        site.Fill(cliff, River, Deck, Landscape.Rock).Fill(cliff, Deck + 1, Deck + 2, OakLeaves);
        // Turned houses are 13 cells wide along z, so these take 4 to 16, 19 to 31 and 64 to 76.
        // The gap between leaves room for the toll house at 34 to 58.
        QuayHouse(site.At(17, River, 4, Left), shopWall, shop, "##w hll hll", "##o bbb bbb");
        QuayHouse(site.At(17, River, 19, Left), storeWall, "##g ttt ttt", "##t ttt ttt");
        QuayHouse(site.At(17, River, 64, Left), houseWall, "##t sss sss", "##k ddd ddd", "##w hbb hbb");
        for (var z = 4; z < _quay.Z2; z += 14)
            site.StreetLamp(BankX, Feet, z);
        site.Scatter(_quay with { X1 = 18 }, River, 30, [_fish, _bales, .. Pieces.YardClutter]);
    }

    private static void QuayHouse(Site site, MapBlock wall, params string[] storeys) =>
        new House(_style with { Wall = wall }, storeys).Entrance(Backward, 1).Entrance(Left, 0).Entrance(Right, 0).Build(site);

    private static void Roadway(Site site)
    {
        // The air removes the hedge that Bank put on the cliff at these two heights. Without it
        // the road would end in leaves before the tunnel.
        site.Fill(_road, Deck + 1, Deck + 2, Cell.Air).Floor(_road.Grown(1), Deck - 1, Plaster.Red).Roads(Deck, _road);
        foreach (var z in new[] { _road.Z1 - 1, _road.Z2 + 1 })
            site.Fill(0, Deck, z, _road.X2, Deck, z, Plaster.Red).Fill(0, Deck + 1, z, _road.X2, Deck + 1, z, IronBars);
        // This is height 7, well below the deck at 13, and so lights the space under the bridge.
        site.Brighten(_road, Feet + 3);
    }

    /// <summary>Builds the toll house. It carries the end of the road, and its stairs lead up to both pavements.</summary>
    private static void TollHouse(Site site)
    {
        var style = _style with { Wall = StoneBricks, Trim = Andesite, RoofShape = RoofShape.Flat, Deck = Powder.Gray };
        new House(style, "##h mmm mmm ggg ggg ##h", "##h yyy yyy ooo ooo ##h", "##h ___ ___ ___ ___ ##h")
            .With('_', Furnishings.Bare).Entrance(Right, 0, 2, 5).Build(site);
        // The house starts five cells before the road, so z 5 to 19 is exactly the road's width,
        // 39 to 53. Local height 11 is map height 14, one above the deck: this opens both side
        // walls for traffic.
        foreach (var x in new[] { 0, 12 })
            site.Clear(x, Deck - River + 1, 5, x, Deck - River + 1, 19);
    }

    /// <summary>Builds a tunnel in which the road ends in the dark of a hill.</summary>
    private static void Tunnel(Site site) => site
        .Ball(0, 0, 0, 18, 13, 3.4f, Landscape.Rock).Ball(0, 1, 0, 21, 14, 2.4f, Landscape.Foliage, 0.1f)
        .Vault(7.9f, 7, 4, Quartz).Fill(-7, 0, 0, 7, 6, 0, Plaster.Black);

    private static void Pylon(Site site)
    {
        // The legs are three cells thick and take z 36 to 38 and 54 to 56, right beside the road.
        // The cables at z 38 and 54 therefore run into them.
        foreach (var z in new[] { _road.Z1 - 3, _road.Z2 + 1 })
        {
            site.Fill(PylonX, 0, z - 1, PylonX + 4, Feet + 1, z + 3, StoneBricks);
            site.Fill(PylonX + 1, Feet, z, PylonX + 3, Top, z + 2, Plaster.Red).Put(PylonX + 2, Top + 1, z + 1, Glowstone);
        }
        // Crossbeams start at 30, 37 and 44. Each is two high, so the last one ends at 45, just
        // under the top of the legs.
        for (var y = Deck + 17; y < Top; y += 7)
            site.Fill(PylonX + 1, y, _road.Z1, PylonX + 3, y + 1, _road.Z2, Plaster.Red);
    }

    private static void Cables(Site site)
    {
        const int Saddle = PylonX + 2, Lowest = Deck + 6;
        foreach (var z in new[] { _road.Z1 - 1, _road.Z2 + 1 })
        {
            // The loop includes Middle, where the mirrored half draws the same column again, so
            // the two halves join without a gap.
            for (var x = 0; x <= Middle; x++)
            {
                // Each column reaches to the height of its neighbour on the side of the saddle,
                // which closes the steps where the cable is steep. At x 13 it runs from 25 to 26.
                site.Column(x, z, RowAt(x), RowAt(x < Saddle ? x + 1 : x - 1), Plaster.Red);
                // Hangers begin beyond the toll house, which ends at x 16, and skip the cells
                // inside the pylon, x 25 to 27.
                if (x % 3 == 0 && x > 16 && Math.Abs(x - Saddle) > 1)
                    site.Column(x, z, Deck + 1, RowAt(x) - 1, AcaciaFence);
            }
        }

        // Gives the cable's height as a parabola on either side of the saddle: 19 at x 0, 46 at
        // the saddle, x 26, and 19 again at Middle. At x 13 the share is 0.5, squared 0.25, so 19
        // + 0.25 * 27 = 25.75, cut to 25.
        static int RowAt(int x)
        {
            var share = x < Saddle ? x / (float)Saddle : (Middle - x) / (float)(Middle - Saddle);
            return (int)float.Lerp(Lowest, Top, share * share);
        }
    }

    /// <summary>
    /// Vehicles turned Right keep to negative z offsets and those turned Left to positive ones, so
    /// the two directions have their own lanes.
    /// </summary>
    private static void Traffic(Site site)
    {
        var road = site.At(0, Deck + 1, RoadZ);
        foreach (var (x, paint) in new[] { (19, Plaster.Yellow), (42, Plaster.Cyan), (66, Plaster.White) })
            road.At(x, 0, -2, Right).Car(paint);
        road.At(28, 0, -1, Right).Lorry(11, Plaster.Blue, Plaster.White);
        road.At(70, 0, 2, Left).Car(Plaster.Lime);
        road.At(36, 0, 2, Left).Car(Plaster.Orange);
        road.At(58, 0, 1, Left).Lorry(12, Plaster.Yellow, StainedGlass.LightBlue);
        site.Scatter(_road, Deck, 26, _roadworks, Melon, Pumpkin, Pieces.Crates, Cauldron, Gravel);
    }

    /// <summary>
    /// The site has to come in at height 0, because the heights used here are map heights from
    /// River.
    /// </summary>
    private static void Barge(Site site, MapBlock paint)
    {
        const int Planks = River + 1;
        new ShipHull(30, 5, Planks) { Sides = paint, Rail = SpruceSlab, Bow = 0.2f }.Build(site);
        var cabin = _style with { Wall = BirchPlanks, Trim = paint, RoofShape = RoofShape.Flat, Windows = WindowShape.Wide };
        new House(cabin, "ll ll").Entrance(Forward, 0).BuildCentred(site.At(0, Planks, 3));
        // The gangway covers local x -6 and -5. For a barge at x 32 that is 26 and 27, from the
        // first cell of water to the hull's side. The clearing then opens the rail where it
        // arrives.
        site.Floor((-6, 14, -5, 16), River, SprucePlanks).Clear(-5, Planks, 14, -5, Planks + 1, 16);
        site.Scatter((-4, 13, 4, 26), Planks, 6, _bales, CoalBlock, Pieces.Crates);
    }
}
