/*
 * Builds a map of a paddle steamer moored beside a pier. The plan takes Build as its builder: it
 * floods a flat seabed, raises the hull, sets the house into it, runs Board for one side and again
 * through a mirrored site, and then adds Pier. Ship parts are placed relative to the keel line at
 * the stern, with z growing towards the bow, while Pier works in map coordinates. Later steps
 * overwrite cells of earlier ones, so their order matters.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A paddle steamer of four decks, with red wheels and two tall funnels, at a pier with a market.</summary>
internal static class CruiseMap
{
    /// <summary>
    /// Heights are map y values and Beam is half the width of the hull. The near side lies at x 41
    /// - 15 = 26 and the pier ends at x 17, a gap that the gangways in Pier span by using these
    /// constants.
    /// </summary>
    private const int Sea = 5, Deck = 8, KeelX = 41, SternZ = 6, Beam = 15, SunDeck = Deck + 10;

    /// <summary>
    /// Build reads static fields that are initialised after this one, so it must not run until the
    /// initialisers of the class are done.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("Cruise"), Build)
    {
        Decor = Decor.Flowers(RoseBush, PlainChair),
        Start = (new(10.5f, Sea + 1, 12.5f), new(-16, 42)),
        IconView = (new(-6, 24, 14), new(40, 19, 48)),
    };

    private static readonly Plot _pier = (1, 1, 17, 93);

    private static readonly HouseStyle _style = new(Plaster.White, Quartz)
    {
        HasFoundation = false, HasPosts = true, Windows = WindowShape.Wide, Floor = JunglePlanks, Deck = BirchPlanks,
        Ceiling = Mix.Stripes(1, BirchPlanks, Plaster.White),
        InnerWall = Mix.Panelled(DarkOakPlanks, SmoothSandstone), Joinery = BlockSet.Birch, Door = BirchDoor,
        Plinth = Plaster.Red, RoofShape = RoofShape.LowHipped, Roofing = BlockSet.Brick,
        Rug = (Carpet.Blue, Carpet.Yellow), HasPaintings = true,
    };

    private static readonly Piece
        _trunks = Piece.Row(Wool.Brown, NoteBlock).Under(Wool.Blue),
        _lifebelts = Piece.Row(Wool.Orange, Wool.White),
        _cardTable = Piece.Row(RedChair.Facing(Right), Wool.Green, Wool.Green, RedChair.Facing(Left)),
        _coal = Piece.Row(CoalBlock, CoalOre).Under(CoalBlock);

    /// <summary>
    /// Static initialisers run from top to bottom, so the pieces these lists use have to stay
    /// declared above them.
    /// </summary>
    private static readonly Furnishing
        _promenade = new()
        {
            Walls = [Pieces.Bench, _lifebelts, Pieces.Shrub, _trunks], Middle = [Pieces.Deckchair, Pieces.CafeTable, _trunks],
            Density = 0.3f,
        },
        _casino = Furnishings.Cafe with
        {
            Middle = [_cardTable],
            Walls = [GoldBlock, OrangeConsole, JukeBox, Pieces.Piano],
            Floor = Wool.Red,
        },
        _boilers = Furnishings.Machines with { Middle = [Pieces.Machine, _coal], Walls = [Pieces.Stove, _coal, Cauldron] };

    private static void Build(Site site)
    {
        site.Land((_, _) => 0, Sand, Sand).Flood(site.Whole, Sea, Sand);
        var ship = site.At(KeelX, 0, SternZ);
        // Red up to y 6, one cell above the water, black at y 7, and white from Deck upwards.
        var sides = new Mix((_, y, _) => y <= Sea + 1 ? Plaster.Red : y < Deck ? Plaster.Black : Plaster.White);
        new ShipHull(86, Beam, Deck) { Sides = sides, Deck = BirchPlanks, Rail = BirchFence, Bow = 0.22f }.Build(ship);
        // Starting one storey height below Deck puts the lowest plan inside the hull and the
        // second at deck level.
        Decks(ship.At(0, Deck - _style.StoreyHeight, 10));
        foreach (var board in new[] { ship, ship.Mirrored() })
            Board(board);
        ship.At(0, Deck + 1, 74).Mast(20, 0, Wool.White, Wool.Red);
        ship.Scatter((-12, 2, 12, 9), Deck, 6, _trunks, _lifebelts, Pieces.Barrels);
        ship.Scatter((-11, 60, 11, 80), Deck, 24, [_lifebelts, _trunks, .. Pieces.YardClutter]);
        Pier(site);
        site.Enclose(site.Whole);
    }

    /// <summary>
    /// The strings are the decks from the hull upwards, each with twelve groups of seven letters.
    /// Column 3 is the middle of columns 0 to 6, so the bow and stern doors lie on the keel line.
    /// </summary>
    private static void Decks(Site site) => new House(_style,
        ".ttt##. .ttttt. .ttttt. .mmmmm. .mmmmm. .mmmmm. .mmmmm. .ggktt. .ggktt. .bbhBB. .bbhww. .##hhh.",
        ".yyh##. .yyhhh. .fffff. .fffff. .fffff. .eeeee. .eeeee. .ddddd. .ddddd. .ddddd. .kkhww. .##hhh.",
        "_llh##_ _llhhh_ _bbhbb_ _BBhBB_ _bbhbb_ _h^^^h_ _hhhhh_ _bbhbb_ _BBhww_ _bbhbb_ _hhhii_ _##hii_",
        "____##_ __ooo__ __ooo__ _______ _______ _______ _______ _______ _______ _______ __fff__ _##ff__")
        .With('e', _casino).With('m', _boilers).With('_', _promenade)
        .EntranceOn(1, Backward, 3).EntranceOn(1, Forward, 3).EntranceOn(1, Left, 3, 8).EntranceOn(1, Right, 3, 8)
        .EntranceOn(2, Left, 5).EntranceOn(2, Right, 5).BuildCentred(site);

    /// <summary>Builds what both sides of the ship have: posts, a wheel under its arch, a funnel and a gangway.</summary>
    private static void Board(Site site)
    {
        const int WheelZ = 36, FunnelZ = 40;
        // On the map these posts stand at z 16, 24 and so on to 64, which leaves the gangways at z
        // 19 to 21 and 59 to 61 free. Check both when moving either.
        for (var z = 10; z <= 58; z += 8)
            site.Column(Beam - 1, z, Deck + 1, SunDeck - 1, QuartzPillar);
        var wheel = site.At(Beam + 1, Deck, WheelZ, Right);
        // The axes and diagonals of the wheel give eight red spokes: (0, 5) and (4, -4) are red,
        // while (4, 3) returns the cell already there, so the gaps stay as they were.
        var spokes = new Mix((x, y, z) => x * y == 0 || Math.Abs(x) == Math.Abs(y) ? Plaster.Red : wheel[x, y, z]);
        wheel.Tube(7, 4, spokes);
        wheel.Tube(8.4f, 4, Plaster.Red, bore: 7).Tube(1.5f, 5, GoldBlock);
        // Returning the existing cell below the hub turns the ring into an arch over the upper
        // half of the wheel.
        wheel.Tube(10.4f, 5, new Mix((x, y, z) => y < 0 ? wheel[x, y, z] : Plaster.White), bore: 9.2f);
        site.Disc(6, FunnelZ, SunDeck + 1, SunDeck + 18, 2.3f, new Mix((_, y, _) => y % 8 == 0 ? GoldBlock : Plaster.Black));
        site.Ring(6, FunnelZ, SunDeck + 19, SunDeck + 19, 3.3f, GoldBlock);
        site.Disc(6, FunnelZ, SunDeck + 19, SunDeck + 19, 2.3f, CoalBlock);
        // The second puff is higher, larger and further towards the stern, so the smoke seems to
        // trail behind a moving ship.
        site.Ball(6, SunDeck + 22, FunnelZ - 2, 2, 1.6f, 3, Wool.White);
        site.Ball(7, SunDeck + 25, FunnelZ - 10, 3, 2.2f, 5, Wool.White, 0.2f);
        site.Awning((3, 22, 11, 30), SunDeck + 1, Wool.Blue);
    }

    private static void Pier(Site site)
    {
        site.Fill(_pier, 1, Sea, StoneBricks).Floor(_pier, Sea, Mix.Stripes(3, SprucePlanks, OakPlanks));
        foreach (var z in new[] { 19, 59 })
        {
            // Three steps climb from Sea + 1 to Deck over x 15 to 17 and meet the planks that
            // start at x 18.
            site.Flight(_pier.X2 - 2, Sea + 1, z + 2, Deck - Sea, 3, Right, SpruceStairs, SprucePlanks);
            site.Floor((_pier.X2 + 1, z, KeelX - Beam + 1, z + 2), Deck, SprucePlanks);
            // Air one cell above the planks opens the rail at x 26, so this has to come after the
            // hull is built.
            site.Floor((_pier.X2, z, KeelX - Beam, z + 2), Deck + 1, Cell.Air);
        }
        new House(_style with { Wall = Powder.Cyan, RoofShape = RoofShape.Hipped }, "##t ooo sss sss", "##w hbb fff ___")
            .Entrance(Backward, 1).Entrance(Right, 1).Build(site.At(2, Sea, 74));
        MapBlock[] cloths = [Wool.Red, Wool.Yellow, Wool.Cyan, Wool.Green];
        // Lamps stand at z 8, 28, 48 and 68, and stalls at z 26, 37, 48 and 59, short of the house
        // at z 74.
        foreach (var (index, cloth) in cloths.Index())
            site.StreetLamp(_pier.X2, Sea + 1, 8 + index * 20).At(5, Sea + 1, 26 + index * 11, Left).Stall(cloth, index);
        site.Palm(5, Sea + 1, 6, 9).Palm(12, Sea + 1, 69, 8);
        site.ScatterOutside(_pier, Sea, 36, [_trunks, _lifebelts, Pieces.FruitStand, .. Pieces.YardClutter]);
    }
}
