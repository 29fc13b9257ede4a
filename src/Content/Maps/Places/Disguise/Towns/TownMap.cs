/*
 * Builds a railway town on a grid of four roads, with a square park and its water tower in the
 * middle block. Build first shapes the land, then lays paving, roads and park in that order, each
 * over part of the one before, and then raises the buildings around them. Station, Park and
 * Traffic work in map coordinates, while the other builders get a Site placed and turned for them.
 * Woods, clutter and the enclosure come last. The plots at the top fit edge to edge, so moving a
 * road means moving its neighbours too.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A railway town of brick terraces around a water tower, with a cinema, a fire station and a filling station.</summary>
internal static class TownMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 67, TrackZ = 138;

    /// <summary>
    /// Build is passed as a delegate because the plots and styles below are not yet initialised at
    /// this point; it must not be run before they are.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("Town"), Build)
    {
        Decor = Decor.Flowers(Lilac, BlueChair),
        Start = (new(70.5f, Feet, 41.5f), new(-20, -5)),
        IconView = (new(40, 33, 28), new(76, 10, 88)),
    };

    /// <summary>
    /// The park fills the block between the roads exactly: x 48 to 86 lies between 47 and 87, z 51
    /// to 89 between 50 and 90. It has to stay square, as Park draws it with one set of numbers for
    /// all sides.
    /// </summary>
    private static readonly Plot _park = (48, 51, 86, 89), _sandpit = (52, 74, 61, 81);
    private static readonly Plot _forecourts = (8, 8, 125, 39), _highStreet = (8, 50, 125, 90), _platform = (8, 129, 125, 134);
    /// <summary>
    /// The order matters: Build reads the first two entries, the roads that run along z, by index
    /// to find the outer parts of the high street.
    /// </summary>
    private static readonly Plot[] _roads = [(37, 6, 47, 128), (87, 6, 97, 128), (6, 40, 127, 50), (6, 90, 127, 100)];

    private static readonly HouseStyle _style = new(Bricks, StoneBricks)
    {
        Sill = StoneBrickStairs, RoofShape = RoofShape.Flat, Roofing = BlockSet.StoneBrick, Deck = Gravel,
        Ceiling = Plaster.White,
        InnerWall = Mix.Panelled(SprucePlanks, Terracotta.LightBlue), Rug = (Carpet.Blue, Carpet.LightBlue), HasPaintings = true,
    };

    /// <summary>
    /// Build splits this list by position: the first three houses form the row at x 34, the rest
    /// the row at x 100.
    /// </summary>
    private static readonly (MapBlock Wall, MapBlock Awning, Furnishing Trade)[] _terrace =
    [
        (Bricks, Wool.Green, Trades.Grocer), (Terracotta.Cyan, Wool.Orange, Trades.Records), (EndBricks, Wool.Red, Trades.Bakery),
        (Terracotta.Orange, Wool.Blue, Trades.Toys), (RedNetherBricks, Wool.Yellow, Furnishings.Cafe),
        (Terracotta.White, Wool.Purple, Trades.Apparel),
    ];

    /// <summary>
    /// The x values lie on the two roads along z (37 to 47 and 87 to 97), and the z values miss the
    /// crossings at 40 to 50 and 90 to 100. They are plain map numbers and do not follow a road
    /// that is moved.
    /// </summary>
    private static readonly (int X, int Z, MapBlock Paint)[] _cars =
        [(39, 60, Plaster.Yellow), (93, 72, Plaster.Red), (39, 110, Plaster.White), (93, 16, Plaster.Cyan)];

    private static void Build(Site site)
    {
        // Where Rim gives 0 the land stays flat at Ground, which the streets and buildings rely
        // on. Where it gives 1 the height is 2 + 3 = 5 plus three times the noise.
        site.Land((x, z) => Ground + site.Rim(x, z, 7) * (3 + 3 * Noise.Hills(x, z, 14)), Grass, Dirt);
        // Shrunk by one, the high street covers z 51 to 89, just between the two cross roads. It
        // still runs over the roads along z, so Roads has to follow and cut through the paving.
        site.Floor(_forecourts, Ground, PolishedAndesite).Floor(_highStreet.Grown(-1), Ground, Landscape.Paving);
        site.Roads(Ground, _roads);
        Park(site);
        // Terrace starts one cell before its origin, so this row begins at z 51, the park's edge.
        // The opposite row is turned the other way and starts from z 88 for the same reason.
        Terrace(site.At(34, Ground, 52, Left), _terrace[..3]);
        Terrace(site.At(100, Ground, 88, Right), _terrace[3..]);
        Cinema(site.At(Middle, Ground, 33, Backward));
        FireStation(site.At(22, Ground, 28, Backward));
        FillingStation(site.At(112, Ground, 36, Backward));
        Station(site);
        Cottage(site.At(22, Ground, 108), Powder.LightBlue);
        Cottage(site.At(112, Ground, 108), Powder.Yellow);
        Traffic(site);
        // The second condition keeps trees off the railway: z 131 to 145 stays clear.
        site.Woods(7, Landscape.Foliage, (x, z) => site.Whole.DepthOf(x, z) < 9 && Math.Abs(z - TrackZ) > 7);
        site.ScatterOutside(_forecourts, Ground, 40, Pieces.StreetClutter);
        site.ScatterOutside(_highStreet with { X2 = _roads[0].X1 }, Ground, 20, Pieces.YardClutter);
        site.ScatterOutside(_highStreet with { X1 = _roads[1].X2 }, Ground, 20, Pieces.YardClutter);
        site.Scatter(site.Whole, 0.08f, Landscape.Meadow).Enclose(site.Whole);
    }

    private static void Park(Site site)
    {
        site.Floor(_park, Ground, Grass).Walls(_park, Feet, Feet, OakLeaves);
        // Each side gets its own frame with x running along it. The park is 39 cells wide, so
        // local x 19 is the middle of any side.
        foreach (var edge in Compass.All.Select(side => site.Along(_park, Ground, side)))
        {
            // The path, 17 to 21, is centred on 19 and runs in to z 19, so the four paths meet in
            // the middle. The clearing cuts a gate through the hedge and needs the hedge to be
            // there already.
            edge.Floor((17, 0, 21, 19), 0, Gravel).Clear(17, 1, 0, 21, 1, 0);
            edge.BroadTree(5, 1, 5, 9, 3.6f, OakWood, Landscape.Foliage).Fill(14, 1, 2, 15, 1, 8, Landscape.Flowers);
        }
        site.Pond(78, Ground, 62, 4, 4, Sand).Floor(_sandpit, Ground, Sand).Scatter(_sandpit, Ground, 4, Trades.ToyBricks);
        WaterTower(site.At(Middle, Ground, _park.MiddleZ));
        site.ScatterOutside(_park, Ground, 30, Pieces.ParkClutter);
    }

    private static void WaterTower(Site site)
    {
        const int Gallery = 16;
        // A leg leans in from 7 at height 1 to 5 at height 16, so at height 8 it is about 6 out.
        // That is where the brace runs from -6 to 6, and the turned copies close the frame.
        foreach (var leg in Compass.All.Select(side => site.At(0, 0, 0, side)))
            leg.Beam((7, 1, 7), (5, Gallery, 5), IronBlock).Beam((-6, 8, 6), (6, 8, 6), IronBlock);
        site.Disc(0, 0, Gallery, Gallery, 9.4f, SmoothStone).Ring(0, 0, Gallery + 1, Gallery + 1, 9.4f, IronBars);
        site.Ring(0, 0, Gallery + 1, Gallery + 9, 6.4f, Mix.Layers(3, Plaster.White, Plaster.Cyan));
        // The plot around the axis reaches 9 cells each way and is 19 wide, so x 9 is the middle
        // of each edge.
        foreach (var edge in Compass.All.Select(side => site.Along(Plot.Around(0, 0, 9), Gallery + 4, side)))
            edge.At(9, 0, 0).Sign("TOWN", Plaster.Red, Plaster.White);
        // The clearing runs from z -6 to 6 and opens a doorway on two opposite sides of the tank,
        // so it must come after the ring that forms the wall.
        site.Cone(0, 0, Gallery + 10, 6, 7.9f, Plaster.Red).Clear(0, Gallery + 1, -6, 0, Gallery + 3, 6);
        site.WindingStairs(Gallery, BlockSet.StoneBrick).Brighten(Plot.Around(0, 0, 4), Gallery + 4);
        site.Scatter(Plot.Around(0, 0, 5), Gallery, 5, Cauldron, Sponge, IronBlock);
    }

    /// <summary>Builds terraced houses, each with a shop below its flats.</summary>
    private static void Terrace(Site street, (MapBlock Wall, MapBlock Awning, Furnishing Trade)[] houses)
    {
        foreach (var (index, (wall, awning, trade)) in houses.Index())
        {
            // Each house takes 13 cells, so the three of a row fill 3 * 13 = 39 cells, the depth
            // of the park opposite.
            var site = street.At(index * 13 - 1, 0, 0);
            // The middle house gets a different upper plan to vary the row. Either choice has
            // three storeys with the shop, letter s, in the first.
            string[] storeys = index == 1
                ? ["##t sss sss sss", "##w hkk lll lll", "##_ ___ ___ ___"]
                : ["##t sss sss sss", "##k hdd lll lll", "##w hhh bbo bbo"];
            new House(_style with { Wall = wall, Trim = wall }, storeys).With('s', trade)
                .Entrance(Backward, 1).Entrance(Forward, 2).Build(site);
            // Height 15 is the flat roof above three storeys. A plan with another number of
            // storeys needs another height, or the clutter would miss the roof.
            site.Fill(1, 4, -2, 11, 4, -1, Mix.Stripes(1, awning, Wool.White)).Scatter((1, 1, 11, 15), 15, 3, Pieces.RoofClutter);
        }
    }

    private static void Cinema(Site site)
    {
        var seats = Piece.Row(RedChair, RedChair, RedChair, Wool.Red);
        var stalls = new Furnishing { Middle = [seats], Aisle = 1, Walls = [Trades.Speakers], Density = 0.2f, Floor = Wool.Blue };
        // The ^ cells of the upper plan lie exactly over the e cells of the hall below, so the two
        // plans have to be changed together.
        new House(_style with { Wall = Terracotta.Purple, Trim = Quartz, Windows = WindowShape.None },
            ".eeeee. .eeeee. .eeeee. ##hhhww iihhhff iihhhff", ".^^^^^. .^^^^^. .^^^^^. ##vvvtt oohhhrr oohhhrr")
            .With('e', stalls).Entrance(Backward, 2, 3, 4).Entrance(Left, 4).Entrance(Right, 4).BuildCentred(site);
        site.At(0, 2, 23).Figure("aaaaaaaaayyaa awwaaaaaayyaa aaaaadaaaaaaa aaaadddaadaaa ggggggggggggg", 1, Wool);
        site.Fill(-9, 4, -3, 9, 4, -1, Mix.Checker(Glowstone, Plaster.Red)).At(0, 5, -2).Sign("CINEMA", Glowstone, Plaster.Red);
    }

    private static void FireStation(Site site)
    {
        // With Door set to null the entrances in bays 0, 2 and 4 stay open gateways for the
        // lorries in front.
        new House(_style with { Wall = Plaster.Red, Trim = Quartz, Door = null },
            "##ott ggggg ggggg ggggg", "##wkk hhhhh bbBBl bbBBl")
            .Entrance(Backward, 0, 2, 4).Entrance(Left, 1).Entrance(Forward, 2).BuildCentred(site);
        site.At(0, 11, 0).Sign("FIRE", Plaster.White, Plaster.Red);
        foreach (var x in new[] { -3, 6 })
            site.At(x, 1, -2, Backward).Lorry(9, Plaster.Red, IronBlock).Fill(1, 4, 0, 2, 4, 7, IronBars);
    }

    private static void FillingStation(Site site)
    {
        Plot canopy = (-10, 0, 10, 9);
        foreach (var x in new[] { -6, 0, 6 })
            site.Column(x, 4, 1, 5, IronBlock).Place(x, 1, 5, Forward, Piece.Row(Plaster.Green).Under(Dispenser));
        // The canopy lies at height 6, right on the pillars that end at 5. Its sea lanterns light
        // the pumps below.
        site.Floor(canopy, 6, Mix.Checker(Quartz, SeaLantern, 3));
        site.Walls(canopy, 6, 7, Mix.Layers(1, Plaster.Green, Plaster.Yellow));
        site.At(2, 1, 2).Car(Plaster.Orange);
        new House(_style with { Wall = Plaster.White, Trim = Plaster.Green, Windows = WindowShape.Wide }, "wuugg uuugg uuugg")
            .Entrance(Backward, 1, 3).Entrance(Right, 1).BuildCentred(site.At(0, 0, 14));
    }

    private static void Station(Site site)
    {
        site.Floor((48, 101, 86, 128), Ground, Landscape.Paving).Floor(_platform, Ground, SmoothSandstone);
        var style = _style with { Wall = EndBricks, Trim = Bricks, HasPosts = true };
        new House(style with { RoofShape = RoofShape.Hipped, Roofing = BlockSet.NetherBrick },
            "##hhhhhtw ooheeehff ooheeehff ..heeeh..", "##hhhhh.. ooh^^^h.. ooh^^^h.. ..hhhhh..")
            .With('e', Furnishings.Hall with { Middle = [Pieces.Bench, Pieces.Topiary, Wool.Brown] })
            .Entrance(Backward, 3, 5).Entrance(Forward, 4, 6).BuildCentred(site.At(Middle, Ground, 110));
        site.At(Middle, 12, 108).Figure(".kkk. kwkwk kwkkk kwwwk .kkk.", 3, Plaster);
        // The returned site is turned along the rails, so from here on z counts along the train.
        var line = site.At(6, Feet, TrackZ, Right).Track(122);
        var seats = new Furnishing { Walls = [BlueChair, BlueChair, Wool.Brown, NoteBlock] };
        // Slots are one carriage length each. Slot 0 stays free and the four carriages take 1 to
        // 4.
        foreach (var (index, load) in new[] { Furnishings.Storeroom, Furnishings.Storeroom, seats, seats }.Index())
            line.At(0, 0, (index + 1) * Transport.CarriageLength).Carriage(Plaster.Green, load);
        // Slot 5 comes right after the four carriages; the number has to change with the length of
        // the list above.
        line.At(0, 0, 5 * Transport.CarriageLength).Locomotive(Plaster.Black);
        site.ScatterOutside(_platform with { Z2 = TrackZ + 9 }, Ground, 45, Pieces.Bench, Pieces.Crates, CoalBlock, HayBlock);
    }

    private static void Cottage(Site site, MapBlock paint)
    {
        Plot garden = (-13, -6, 13, 19);
        // The clearing runs through the whole garden to open both the front and the back fence. It
        // crosses the ground where the house will stand, so it must come before the house is
        // built.
        site.Walls(garden, 1, 1, BirchFence).Clear(-1, 1, garden.Z1, 1, 1, garden.Z2).Floor((-1, -7, 1, -1), 0, Gravel);
        new House(_style with { Wall = paint, Trim = Quartz, RoofShape = RoofShape.GableX, Roofing = BlockSet.DarkOak },
            "##hkk llhdd llhdd", "##hww bbhBB bb_BB").Entrance(Backward, 2).Entrance(Forward, 2).BuildCentred(site);
        site.ScatterOutside(garden, 0, 12, Pieces.FlowerBed, Pumpkin, Grill, Pieces.Topiary, Melon);
    }

    private static void Traffic(Site site)
    {
        site.At(72, Feet, 98, Right).Lorry(12, Plaster.Blue, StainedGlass.LightBlue);
        foreach (var (x, z, paint) in _cars)
            site.At(x, Feet, z).Car(paint);
        foreach (var road in _roads)
            site.ScatterOutside(road, Ground, 7, Cauldron, Piece.Row(Plaster.Orange, Plaster.White, Plaster.Orange), Gravel);
    }
}
