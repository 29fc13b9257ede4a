/*
 * Builds a shipyard map with water in front of a quay and a dry dock sunk into the yard behind it.
 * Build lays the ground and floods only the strip before QuayZ, so the dock stays dry when DryDock
 * digs it out. NewShip, Gantry and Freighter get sites that are already moved and turned, and
 * inside them z runs along the vessel from its stern. The dock has to be dug before the ship is
 * put in it, and loose clutter is scattered once the large parts stand.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A half-built ship in a dry dock below a yellow gantry, between sheds, containers and a moored freighter.</summary>
internal static class ShipyardMap
{
    /// <summary>
    /// Ground is the surface of the yard and Feet the first free cell on it. Sea is two cells
    /// lower, which is the climb that the quay stairs make.
    /// </summary>
    private const int Ground = 8, Feet = Ground + 1, Sea = Ground - 2, DockFloor = 2, QuayZ = 42;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Shipyard"), Build)
    {
        Decor = Decor.Tub(Plaster.Orange, OakLeaves, OfficeChair),
        Start = (new(66.5f, Feet, 48.5f), new(-14, 24)),
        IconView = (new(44, 38, 22), new(96, 21, 84)),
    };

    /// <summary>
    /// The plots are kept apart by hand: the gantry's legs stand between the dock, which ends at x
    /// 108, and the terminal, which starts at x 122.
    /// </summary>
    private static readonly Plot _dock = (70, 54, 108, 134), _yard = (0, QuayZ, 178, 151), _terminal = (122, 56, 170, 142);
    private static readonly MapBlock[] _paints =
        [Plaster.Red, Plaster.Blue, Plaster.Orange, Plaster.Green, Plaster.Cyan, Plaster.White];

    private static readonly HouseStyle
        _shed = new(Mix.Panelled(Bricks, Terracotta.LightBlue), IronBlock)
        {
            Bay = 6, Height = 4, HasPosts = true, Door = null, Windows = WindowShape.Wide, Floor = PolishedAndesite,
            InnerWall = Mix.Panelled(Plaster.Yellow, Bricks), Ceiling = SmoothStone, Joinery = BlockSet.Brick, Light = SeaLantern,
            RoofShape = RoofShape.GableZ, Roofing = BlockSet.StoneBrick, SlopeCells = 8,
        },
        _deckhouse = new(Plaster.White, Plaster.White)
        {
            HasFoundation = false, Door = null, Windows = WindowShape.Wide, RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz,
            InnerWall = Mix.Panelled(Plaster.Blue, Terracotta.White), Plinth = IronBlock,
        };

    private static readonly Piece[] _steel =
    [
        Piece.Row(IronBlock, IronBlock, IronBlock, IronBlock).Under(StoneSlab, IronBlock, IronBlock, StoneSlab),
        Piece.Row(Plaster.Red, Plaster.Red, Plaster.Red).Under(Plaster.Red, Plaster.Red).Behind(Plaster.Orange, Plaster.Orange),
    ];

    private static void Build(Site site)
    {
        site.Land((_, z) => z < QuayZ ? 1 : Ground, Mix.Patches(9, Gravel, PolishedAndesite, SmoothStone, Andesite), StoneBricks);
        // The flooded area ends one row before the quay, while the ground falls from 8 to 1 there,
        // which gives a sheer quay wall.
        site.Flood((0, 0, _yard.X2, QuayZ - 1), Sea, Sand);
        Quay(site);
        DryDock(site);
        // Turned Backward, the ship has its stern at z 128 and its bow towards the gate. Its 68
        // cells end at z 61, inside the dock that starts at z 54.
        NewShip(site.At(_dock.MiddleX, DockFloor + 1, _dock.Z2 - 6, Backward));
        Gantry(site.At(_dock.MiddleX, Feet, 88));
        Freighter(site.At(96, 2, 28, Right));
        Sheds(site);
        Containers(site);
        // The jib follows the direction of the site. The two cranes at z 48 reach 22 cells out to
        // z 26, above the freighter, whose keel is at z 28.
        foreach (var (x, z, jib) in new[] { (54, 138, Right), (124, 48, Backward), (160, 48, Backward) })
            Crane(site.At(x, Feet, z, jib));
        site.ScatterOutside(_yard.Grown(-5), Ground, 50, _steel).Scatter(_dock, DockFloor, 40, Pieces.WorksClutter);
        site.ScatterOutside(_yard.Grown(-3), Ground, 260, [.. Pieces.WorksClutter, .. Pieces.YardClutter]);
        site.Enclose(site.Whole);
    }

    private static void Quay(Site site)
    {
        // Walls the whole yard and then opens the side at the water, apart from the corner cells
        // at x 0 and x 178.
        site.Walls(_yard, Feet, Feet + 3, Mix.Layers(3, Bricks, IronBars)).Clear(1, Feet, QuayZ, _yard.X2 - 1, Feet + 3, QuayZ);
        site.Floor((1, QuayZ, _yard.X2 - 1, QuayZ), Ground, Mix.Stripes(2, Plaster.Yellow, Plaster.Black));
        for (var x = 10; x < _yard.X2; x += 26)
        {
            // A block up to sea level carries two steps, at z 40 and 41, which end level with the
            // quay, so there is a way out of the water at each interval of 26 cells.
            site.Fill(x, 2, QuayZ - 3, x + 3, Sea, QuayZ - 1, StoneBricks).StreetLamp(x + 8, Feet, QuayZ + 2);
            site.Flight(x, Sea + 1, QuayZ - 2, 2, 4, Forward, StoneBrickStairs, StoneBricks);
        }
        site.Fill((26, 8, 31, QuayZ - 1), Ground, Ground, SprucePlanks)
            .Scatter((26, 9, 31, QuayZ), Ground, 7, Pieces.YardClutter);
        foreach (var z in new[] { 8, 19, 30 })
            site.Column(25, z, 2, Feet, SpruceWood).Column(32, z, 2, Feet, SpruceWood);
        // A base at y 3 and a deck of 5 put the tug's deck at y 8, level with the quay and the
        // jetty beside it.
        var tug = site.At(39, 3, 36, Backward);
        new ShipHull(26, 6, 5) { Sides = Mix.Layers(4, Plaster.Black, Plaster.Orange) }.Build(tug);
        new House(_deckhouse, "oo mm").Entrance(Backward, 0).Entrance(Forward, 1).BuildCentred(tug.At(0, 5, 6));
        tug.Disc(0, 9, 11, 15, 1.5f, Mix.Layers(2, Plaster.Black, Plaster.Orange));
    }

    private static void DryDock(Site site)
    {
        var gate = Mix.Stripes(3, IronBlock, Plaster.Blue);
        // Digs down to just above DockFloor. The floor, painted edge, gate and stairs then go into
        // the hole, so this has to stay first.
        site.Fill(_dock, DockFloor + 1, Ground, Cell.Air);
        site.Floor(_dock, DockFloor, Mix.Patches(6, MossyStoneBricks, StoneBricks, Andesite));
        site.Walls(_dock.Grown(1), Ground, Ground, Mix.Checker(Plaster.Yellow, Plaster.Black, 2));
        site.Fill(_dock.X1, DockFloor + 1, _dock.Z1 - 1, _dock.X2, Ground - 1, _dock.Z1 - 1, gate);
        const int Steps = Ground - DockFloor;
        foreach (var x in new[] { _dock.X1, _dock.X2 - 2 })
        {
            // Six steps rise from y 3 to 8 and end on the last row of the dock, z 134, flush with
            // the ground.
            site.Flight(x, DockFloor + 1, _dock.Z2 - Steps + 1, Steps, 3, Forward, StoneBrickStairs, StoneBricks);
            // Facing the other way, the flight spreads its width towards lower x, so it starts at
            // x + 2 to cover the same three columns.
            site.Flight(x + 2, DockFloor + 1, _dock.Z1 + Steps - 1, Steps, 3, Backward, StoneBrickStairs, StoneBricks);
        }
    }

    /// <summary>Builds the new ship: plated at the stern, and bare frames towards the bow.</summary>
    private static void NewShip(Site site)
    {
        // Quay is the first free cell above the yard as seen from this site, which stands one cell
        // above the dock floor: 9 - 3 = 6.
        const int Deck = 13, Plated = 34, Beam = 12, Quay = Ground - DockFloor;
        // Plating covers z below 34 and the bottom two layers. Further on only each fourth z has a
        // frame: at z 36 it fills x beyond 7 on both sides, at z 60 beyond 1, so the ribs follow
        // the narrowing bow. Cross beams lie at y 7 and 13, and one line along the keel at deck
        // height joins the frames.
        var hull = new Mix((x, y, z) => z < Plated || y < 2 ? y < 7 ? Plaster.Red : Plaster.Gray
            : z % 4 == 0 && (Math.Abs(x) > (66 - z) / 4 || y % 6 == 1) || x == 0 && y == Deck ? Terracotta.Orange : Cell.Air);
        // The deck uses the same mix as the sides, so it is open between the frames too.
        new ShipHull(68, Beam, Deck) { Sides = hull, Deck = hull, Rail = Cell.Air }.Build(site);
        new House(_deckhouse, "##gg tggg tggg", "##oo _oo_ ____").Entrance(Backward, 2).Entrance(Forward, 3)
            .BuildCentred(site.At(0, Deck, 6));
        foreach (var board in new[] { site, site.Mirrored() })
        {
            // Eight steps go from y 6 to 13 over z 18 to 25 and meet the gangway at z 26. At x 22
            // they stand on the yard, beyond the dock's half-width of 19.
            board.Flight(22, Quay, 18, Deck - Quay + 1, 3, Forward, SpruceStairs, SprucePlanks);
            board.Floor((Beam, 26, 24, 28), Deck, SprucePlanks);
            board.Lattice((22, 26, 24, 28), Quay, Deck - 1, SpruceFence).Lattice((13, 36, 16, 39), 0, Deck + 2, BirchFence);
        }
        // Clutter stays on the plated part, since the deck further on is mostly gaps.
        site.Scatter((-10, 2, 10, Plated - 2), Deck, 14, Pieces.WorksClutter).Brighten((-14, 0, 14, 66), 3);
    }

    private static void Gantry(Site site)
    {
        const int Span = 27, Top = 36;
        // At 27 cells from the middle the legs clear the dock, and their rails are sunk into the
        // ground at y -1.
        foreach (var leg in new[] { site, site.Mirrored() })
        {
            leg.Lattice(Plot.Around(Span, 0, 2), 4, Top, Plaster.Yellow).Fill(Span - 2, 0, -5, Span + 2, 3, 5, Plaster.Yellow);
            leg.Floor((Span, -36, Span, 50), -1, IronBlock);
        }
        site.Fill(-Span - 3, Top, -2, Span + 3, Top + 6, 2, Plaster.Yellow);
        site.At(0, Top, -2).Sign("SHIPYARD", Plaster.Black, Plaster.Yellow);
        site.Fill(2, Top - 2, -2, 8, Top - 1, 2, Plaster.Gray);
        // The cable from y 20 to 33 fills the space between the load, whose top is at 19, and the
        // trolley, whose underside is at 34. Move the three together.
        site.Column(5, 0, 20, Top - 3, IronBars).Fill(1, 17, -3, 9, 19, 3, Plaster.Red);
    }

    private static void Crane(Site site)
    {
        const int Cabin = 20, Jib = 22;
        site.Lattice(Plot.Around(0, 0, 3), 0, Cabin - 2, Plaster.Red).Fill(-3, Cabin - 1, -6, 3, Cabin + 3, 3, Plaster.White);
        site.Fill(-2, Cabin + 1, 3, 2, Cabin + 2, 3, StainedGlass.LightBlue).Column(0, -2, Cabin + 4, Cabin + 11, Plaster.Red);
        // The jib and the stay in the next statement meet at the same tip, y 34. The rope hangs
        // from just below it and ends on the crate, whose top is at y 17.
        site.Beam((0, Cabin + 3, 3), (0, Cabin + 14, Jib), Plaster.Red);
        site.Beam((0, Cabin + 11, -2), (0, Cabin + 14, Jib), Plaster.Gray);
        site.Column(0, Jib, Cabin - 2, Cabin + 13, IronBars).Fill(-1, Cabin - 5, Jib - 1, 1, Cabin - 3, Jib + 1, OakPlanks);
    }

    private static void Freighter(Site site)
    {
        const int Deck = 8;
        var sides = Mix.Layers(6, Plaster.Red, Plaster.Blue);
        new ShipHull(72, 10, Deck) { Sides = sides, Deck = Plaster.Green, Rail = IronBars, Bow = 0.25f }.Build(site);
        new House(_deckhouse, "##k mmd mmd", "##w bhh bhb", "##v ooo ___").Entrance(Forward, 2).Entrance(Backward, 1)
            .BuildCentred(site.At(0, Deck, 5));
        site.Disc(3, 14, Deck + 16, Deck + 21, 2.3f, Mix.Layers(2, Plaster.Red, Plaster.White));
        // The corners give four containers, each six cells wide, at x -7 to -2 and 2 to 7, which
        // leaves an aisle of three cells along the middle.
        foreach (var (index, (x, z)) in new Plot(-7, 26, 2, 42).Corners.Index())
            Container(site.At(x, Deck + 1, z), _paints[index]);
        // The ship lies along the quay, so x -14 here is the quay edge at z 42. The planks are one
        // cell below the deck.
        site.Floor((-14, 21, -10, 23), Deck - 1, SprucePlanks);
        // Opens the side and rail at the end of the planks, then lays slabs in the gap as a half
        // step up to the deck.
        site.Clear(-10, Deck, 21, -10, Deck + 1, 23).Floor((-10, 21, -10, 23), Deck, SpruceSlab);
        site.Scatter((-8, 2, 8, 66), Deck, 14, Pieces.YardClutter);
    }

    private static void Sheds(Site site)
    {
        new House(_shed, "##ttt ggggg ggggg mmmmm mmmmm", "##ooo g^^^g g^^^g g^^^g ggggg")
            .Entrance(Backward, 1, 3).Entrance(Right, 1, 3).Entrance(Forward, 3).Build(site.At(8, Ground, 58));
        new House(_shed with { Wall = Mix.Panelled(Bricks, Terracotta.Red) },
            "##ggg ttttt ttttt ttttt", "##ttt t^^^t t^^^t ttttt")
            .Entrance(Backward, 2).Entrance(Right, 0, 2).Entrance(Left, 1).Build(site.At(8, Ground, 98));
        new House(_deckhouse with { Wall = Bricks }, "##kkdddw hhhhhhhh oooohppp", "##yyoooo hhhhhhhh ____hooo")
            .Entrance(Backward, 4).Entrance(Right, 1).Build(site.At(12, Ground, 133));
        site.At(48, Feet, 70).Lorry(12, Plaster.Orange, IronBlock);
        // Hollow pipes of radius 2.5 are centred two cells above Feet, so they rest on the ground.
        for (var z = 100; z < 130; z += 10)
            site.At(48, Feet + 2, z, Right).Tube(2.5f, 10, Terracotta.Orange, bore: 1.6f);
    }

    private static void Containers(Site site)
    {
        var random = site.RandomAt(_terminal.X1, 0, _terminal.Z1);
        // Where is evaluated lazily, so the draw that decides whether a slot is used falls between
        // the draws for the stacks around it. Turning the query into a list first would change the
        // layout. A draw of 0 leaves the slot empty.
        foreach (var (column, row) in new Plot(0, 0, 4, 4).Cells.Where(_ => random.Below(6) > 0))
        {
            // Stacks are 6 by 12 cells on a grid of 10 by 18, which leaves lanes of four and six
            // cells. The last ends at x 167 and z 139, inside the terminal.
            var stack = site.At(_terminal.X1 + column * 10, Feet, _terminal.Z1 + row * 18);
            Container(stack, _paints[random.Below(_paints.Length)]);
            // Adds none, one or two more containers from the top down. A draw of 2 fills y 8 to 11
            // and then 4 to 7. These are solid, and only the one on the ground can be entered.
            for (var level = random.Below(3); level > 0; level--)
                stack.Fill((0, 0, 5, 11), level * 4, level * 4 + 3, Corrugated(_paints[random.Below(_paints.Length)]));
        }
    }

    /// <summary>Builds a container that is open at both ends, with cargo along its walls.</summary>
    private static void Container(Site site, MapBlock paint)
    {
        var cargo = new Furnishing { Walls = [Melon, NoteBlock, HayBlock, Tnt, Bookshelf, Wool.White, GoldBlock, Pumpkin] };
        // The hollow runs the full length in z, which opens both ends and leaves two walls and a
        // roof. The floor replaces the surface below the container, so the site must stand one
        // cell above it.
        site.Fill((0, 0, 5, 11), 0, 3, Corrugated(paint)).Fill((1, 0, 4, 11), 0, 2, Cell.Air).Floor((1, 0, 4, 11), -1, OakPlanks);
        site.Furnish((1, 0, 4, 11), -1, cargo).Brighten((1, 0, 4, 11), 2);
    }

    /// <summary>
    /// Even rows take the paint, and odd rows the wool at the same Sub number, so that number has
    /// to be a valid index into Wool.All.
    /// </summary>
    private static Mix Corrugated(MapBlock paint) => new((_, _, z) => z % 2 == 0 ? paint : Wool.All[paint.Sub]);
}
