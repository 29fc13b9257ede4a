/*
 * Builds a castle map by writing blocks into a Site, with Plan passing Build on as the delegate.
 * Most of the work is in the order: the moat is filled and its island put back, the walls go up
 * around _walls, and the turrets, keep and gate then overwrite parts of them. Turret works in
 * coordinates local to its corner, while Keep, Gate and Bailey use those of the whole map.
 * EncloseHome ends the build and reads Plan.Layout, so Build can run only once Plan has been
 * assigned.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A castle behind a moat: a keep, four towers and a walk along the walls.</summary>
internal static class Home1
{
    private const int Lawn = HomeGround.Lawn, Ground = Lawn + 1;

    /// <summary>
    /// The layout is looked up by the class name, so renaming the class changes the key. Static
    /// fields are set in the order they are written, so _walls, _style and the pieces below are
    /// still unset while this constructor runs.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home1)), Build)
    {
        Start = (new(21.5f, 3, 5.5f), new(-14, 0)),
        IconView = (new(46, 27, -12), new(21, 8, 24)),
    };

    private const int Walk = 8;

    private static readonly Plot _walls = (8, 13, 34, 37);
    private static readonly Mix _stone = new((StoneBricks, 8), (MossyStoneBricks, 1), (CrackedStoneBricks, 1));

    private static readonly HouseStyle _style = new(_stone, PolishedAndesite)
    {
        InnerWall = new Mix((x, y, z) => y == 1 ? DarkOakPlanks : (x + z) % 4 == 0 ? Wool.Red : SmoothSandstone),
        Ceiling = Mix.Stripes(1, SprucePlanks, Quartz, Quartz, Quartz), Door = DarkOakDoor, Glazing = StainedPane.Yellow,
        Joinery = BlockSet.DarkOak, Roofing = BlockSet.StoneBrick, RoofShape = RoofShape.Battlements, Sill = StoneBrickStairs,
    };

    /// <summary>
    /// Under puts the next row on top, so a piece reads from the bottom up: the armour is a wall
    /// block, then iron, then a cauldron.
    /// </summary>
    private static readonly Piece
        _armour = Piece.Row(DioriteWall).Under(IronBlock).Under(Cauldron),
        _banner = Piece.Row(Chest).Under(Wool.Blue).Under(Glazed.Yellow),
        _banquet = Piece.Row(FancyChair, FancyChair, FancyChair).Behind(Table, Table, Table).Under(Cake, EndRod, PottedRose),
        _target = Piece.Row(HayBlock).Under(Glazed.Red);

    /// <summary>
    /// _throneRoom copies _hall, so _hall has to be declared first. It keeps the same walls,
    /// density and rug.
    /// </summary>
    private static readonly Furnishing
        _hall = new() { Walls = [_armour, _banner, Pieces.FloorLamp, Pieces.Bookcase], Density = 0.8f, HasRug = true },
        _throneRoom = _hall with
        {
            Once = [Piece.Row(GoldBlock, Throne, GoldBlock).Under(EndRod, Cell.Air, EndRod), Pieces.Fireplace, Pieces.Treasure],
            Middle = [_banquet],
            Aisle = 4,
        };

    private static void Build(Site site)
    {
        // Water first covers the whole rectangle, then grass refills the walls' plot grown by 2,
        // (6, 11) to (36, 39). What remains is the moat.
        site.LayLawn(Grass, Dirt).Fill((2, 6, 41, 42), 1, Lawn, Water).Fill(_walls.Grown(2), 1, Lawn, Grass);
        site.Walls(_walls, Ground, Walk, _stone).Walls(_walls.Grown(-1), Walk, Walk, SprucePlanks);
        site.Walls(_walls.Grown(1), Walk, Walk + 1, _stone);
        // The checker leaves out every other cell, which makes the battlements on the parapet.
        site.Walls(_walls.Grown(1), Walk + 2, Walk + 2, Mix.Checker(StoneBricks, Cell.Air));
        foreach (var (x, z) in _walls.Corners)
            Turret(site.At(x, Lawn, z), z == _walls.Z1 ? 13 : 17);
        Keep(site);
        Gate(site);
        // The steps run from z = 19 to 24 and end at the block at z = 25, which joins the walk.
        // They have to climb as far as Walk, so a new Walk needs a new step count.
        site.Flight(10, Ground, 19, 6, 1, Forward, StoneBrickStairs, _stone).Fill(10, Ground, 25, 10, Walk, 26, _stone);
        Bailey(site);
        site.Walls(site.Whole, Ground, Ground + 1, Landscape.Foliage).Scatter(site.Whole, 0.08f, Landscape.Meadow);
        site.EncloseHome(Plan.Layout);
    }

    /// <summary>
    /// The parts stack without gaps: the cone takes height + 1 to height + 9, and the flagpole
    /// starts at height + 10.
    /// </summary>
    private static void Turret(Site site, int height)
    {
        site.Disc(0, 0, -1, height, 2.9f, _stone).Disc(0, 0, height - 1, height, 3.7f, PolishedAndesite);
        site.Cone(0, 0, height + 1, 9, 4.4f, Plaster.Blue);
        foreach (var side in Compass.All)
            site.At(0, height - 4, 0, side).Column(0, 2, 0, 1, Terracotta.Yellow);
        site.Column(0, 0, height + 10, height + 12, DarkOakFence).Fill(1, height + 11, 0, 2, height + 12, 0, Wool.Red);
    }

    /// <summary>
    /// Each string is a storey, and its rows run from the back to the front. The '#' cells stand at
    /// the same place in all three, so the landings lie above one another.
    /// </summary>
    private static void Keep(Site site)
    {
        new House(_style,
            "k##t aaaa aaaa",
            "w##b yhhb yhhb",
            ".##_ .oo_ .___").With('a', _throneRoom).With('h', _hall).With('#', HomeGround.Landing)
            .Entrance(Backward, 1, 2).Build(site.At(13, Ground, 23));
        site.Roof((17, 27, 25, 35), 18, RoofShape.Hipped, BlockSet.Purpur).Fill(21, 8, 22, 21, 12, 22, Wool.Red);
    }

    private static void Gate(Site site)
    {
        site.Fill(17, Ground, 11, 25, Walk + 3, 12, _stone);
        site.Fill(17, Walk + 4, 11, 25, Walk + 4, 11, Mix.Checker(StoneBricks, Cell.Air));
        // The arch is 3 deep, so it opens both the gatehouse at z = 11 and 12 and the castle wall
        // at z = 13. Gate therefore has to follow the walls.
        site.At(20, Ground, 11).Arch(3, 4, 3, StoneBrickStairs).Put(1, 4, 1, Lamp).Fill(-2, 3, -1, -2, 6, -1, Wool.Red)
            .Fill(4, 3, -1, 4, 6, -1, Wool.Red);
        // The planks replace the paving from z = 6 to 10, exactly where the path crosses the moat.
        site.Floor((20, 1, 22, 21), Lawn, Landscape.Paving).Floor((19, 6, 23, 10), Lawn, OakPlanks);
        site.Fill(19, Ground, 6, 19, Ground, 10, OakFence).Fill(23, Ground, 6, 23, Ground, 10, OakFence);
    }

    /// <summary>Builds a well, a smithy, targets for archers, and roses and lamps along the keep.</summary>
    private static void Bailey(Site site)
    {
        site.At(28, Ground, 19).Well(BlockSet.Cobble, BlockSet.Spruce);
        site.Floor((12, 15, 17, 18), Lawn, Gravel).Awning((13, 15, 17, 17), Ground, Wool.Blue);
        site.Place(14, Ground, 14, Forward, Piece.Row(BurningFurnace, Cauldron, CraftingTable).Under(Bricks));
        site.Place(25, Ground, 14, Forward, Pieces.Hay).Place(31, Ground, 33, Backward, _target);
        site.Place(33, Ground, 33, Backward, _target).Place(33, Ground, 24, Left, Pieces.Barrels);
        site.Place(9, Ground, 29, Right, Pieces.Logs).Scatter((9, 30, 12, 34), 0.5f, Landscape.Flowers);
        foreach (var x in new[] { 14, 16, 26 })
            site.Plant(x, Ground, 21, RoseBush);
        foreach (var (x, z) in new[] { (19, 18), (23, 18), (11, 28), (30, 28) })
            site.LampPost(x, Ground, z, 2, DarkOakFence, Lamp, StoneBrickSlab);
    }
}
