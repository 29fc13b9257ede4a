/*
 * Builds a pagoda garden by writing blocks into a Site, with Plan passing Build on as the
 * delegate. Build lays out the wall, path and pond, then hands Pagoda, Gate and Pavilion a Site
 * moved to their own origin, so the coordinates in those methods are local. Eaves is shared by the
 * pagoda's storeys and its spire. Planting follows, and EncloseHome ends the build with
 * Plan.Layout, which is why Plan has to be assigned before Build runs.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A pagoda in a garden of cherry trees, with a red bridge over its pond.</summary>
internal static class Home4
{
    private const int Lawn = HomeGround.Lawn, Ground = Lawn + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home4)), Build)
    {
        Start = (new(23.5f, 3, 7), new(-14, 0)),
        IconView = (new(-2, 20, -6), new(24, 10, 32)),
    };

    private static readonly Mix _blossom = new((Wool.Pink, 4), (Plaster.Pink, 2), (Wool.White, 1));

    private static readonly HouseStyle _style = new(Plaster.White, Plaster.Red)
    {
        Height = 4, Bay = 5, HasPosts = true, Floor = BirchPlanks, Ceiling = Mix.Stripes(1, AcaciaPlanks, Quartz),
        InnerWall = new Mix((x, y, z) => y == 4 || x % 5 == 0 && z % 5 == 0 ? Plaster.Red : Wool.White),
        Door = JungleDoor, Joinery = BlockSet.Acacia, Roofing = BlockSet.Prismarine, RoofShape = RoofShape.LowHipped,
        SlopeCells = 12, Glazing = StainedPane.White, Rug = (Carpet.Green, Carpet.Lime),
    };

    /// <summary>
    /// Under sets a row on top of the one before. In _teaTable the Cell.Air fills the place over
    /// the first carpet, so that the orchid stands on the table.
    /// </summary>
    private static readonly Piece
        _bonsai = Piece.Row(Commode).Under(DarkOakFence).Under(Wool.Pink),
        _screen = Piece.Row(Glazed.Pink, Glazed.White).Under(StainedPane.White, StainedPane.Pink),
        _lantern = Piece.Row(AcaciaFence).Under(Terracotta.Yellow).Under(AcaciaSlab),
        _teaTable = Piece.Row(Carpet.Red, Table, Carpet.Red).Under(Cell.Air, PottedOrchid);

    private static readonly Furnishing _teaRoom = new()
    {
        Middle = [_teaTable], Aisle = 3, Walls = [_bonsai, _screen, _lantern, Pieces.LowBookcase, Pieces.Vase], Density = 0.7f,
        HasRug = true,
    };

    private static void Build(Site site)
    {
        site.LayLawn(Grass, Dirt).Walls((1, 3, 46, 51), Ground, Ground + 1, Plaster.White);
        site.Walls((1, 3, 46, 51), Ground + 2, Ground + 2, PrismarineSlab);
        site.Path(3, Gravel, (23, 4), (23, 27)).Pond(20, Lawn, 16, 10, 3.6f, MossyCobblestone);
        // The bridge is 13 long, from z = 10 to 22, with its middle at the pond's z = 16. It
        // follows the path and the pond, since it crosses both.
        site.At(22, Ground, 10).Footbridge(3, 13, BlockSet.Acacia);
        Pagoda(site.At(13, Ground, 28));
        // The gate overwrites part of the garden wall, so it has to come after it.
        Gate(site.At(23, Ground, 3));
        Pavilion(site.At(38, Lawn, 17));
        foreach (var (x, z) in new[] { (3, 16), (3, 20), (3, 33), (4, 37), (11, 6), (15, 5), (31, 5), (35, 6), (44, 37) })
            site.Bush(x, Ground, z, 1.6f, new Mix((BirchLeaves, 4), (Wool.Magenta, 1)));
        site.Path(1.6f, Gravel, (23, 25), (12, 24), (8, 31), (9, 42)).Path(1.6f, Gravel, (24, 24), (33, 22), (35, 17));
        foreach (var (x, z, height) in new[] { (6, 25, 9), (41, 44, 12), (5, 45, 11), (41, 10, 8) })
            site.BroadTree(x, Ground, z, height, 4.2f, DarkOakWood, _blossom);
        foreach (var (x, z) in new[] { (20, 8), (26, 8), (20, 24), (26, 24) })
            site.LampPost(x, Ground, z, 1, CobblestoneWall, Lamp, StoneBrickSlab);
        site.Floor((36, 22, 44, 33), Lawn, Mix.Stripes(1, Powder.White, Diorite)).Boulder(39, Ground, 26, 1.4f, Andesite);
        site.Boulder(42, Ground, 30, 1.1f, Andesite);
        // Grain picks the cells from their x and z. The canes are 3 to 5 cells tall: at (2, 4) the
        // remainder is 0 and gives 3, at (3, 5) it is 2 and gives 5.
        foreach (var (x, z) in new Plot(2, 4, 5, 11).Cells.Where(cell => Noise.Grain(cell.X, cell.Z) < 0.4f))
            site.Column(x, z, Ground, Ground + 2 + (x + z) % 3, SugarCane);
        site.Scatter(site.Whole, 0.05f, new Mix((PinkTulip, 1), (WhiteTulip, 1), (Fern, 2))).EncloseHome(Plan.Layout);
    }

    /// <summary>Builds the pagoda. Each storey has eaves around it, and a spire stands on the last.</summary>
    private static void Pagoda(Site site)
    {
        new House(_style, "k##w kllo dllo dhho", "b##B bhhB bhhB yyyy", ".##. .ee. .ee. ....")
            .With('l', _teaRoom).With('h', _teaRoom with { Middle = [] }).With('#', HomeGround.Landing)
            .Entrance(Backward, 1, 2).Entrance(Right, 1).Build(site);
        Eaves(site, (0, 0, 20, 20), 5);
        Eaves(site, (0, 0, 20, 20), 11);
        // The third storey is smaller. In ".##. .ee. .ee. ...." the middle two letters of the
        // first three rows are used, and at 5 cells a letter, with the last row in front, that is
        // (5, 5) to (15, 20).
        Eaves(site, (5, 5, 15, 20), 17);
        // The spire is a solid block. The two yellow fills run right through it, one along x and
        // one along z, so windows show on all four faces.
        site.Fill(8, 20, 10, 12, 23, 14, Plaster.Red).Fill(8, 22, 11, 12, 22, 13, Terracotta.Yellow);
        site.Fill(9, 22, 10, 11, 22, 14, Terracotta.Yellow);
        site.Roof((8, 10, 12, 14), 24, RoofShape.LowHipped, BlockSet.Prismarine);
        site.Column(10, 12, 26, 30, Mix.Layers(1, GoldBlock, AcaciaFence));
        Eaves(site, (8, 10, 12, 14), 23);
    }

    /// <summary>
    /// The outer ring has upper slabs at y and the inner ring lower slabs at y + 1, so the eaves
    /// rise by half a block towards the wall. An extra slab lifts each corner, and a lamp hangs
    /// below it on a fence.
    /// </summary>
    private static void Eaves(Site site, Plot walls, int y)
    {
        site.Walls(walls.Grown(1), y + 1, y + 1, PrismarineSlab).Walls(walls.Grown(2), y, y, PrismarineSlab.Upper);
        foreach (var (x, z) in walls.Grown(2).Corners)
            site.Put(x, y + 1, z, PrismarineSlab).Put(x, y - 1, z, AcaciaFence).Put(x, y - 2, z, Lamp);
    }

    private static void Gate(Site site) => site
        .Fill(-2, 0, 0, 2, 2, 0, IronBars).Column(-3, 0, 0, 5, Plaster.Red).Column(3, 0, 0, 5, Plaster.Red)
        .Fill(-4, 4, 0, 4, 4, 0, Plaster.Red).Fill(-5, 6, 0, 5, 6, 0, Plaster.Red).Fill(-5, 7, 0, 5, 7, 0, NetherBrickSlab);

    private static void Pavilion(Site site)
    {
        var floor = Plot.Around(0, 0, 2);
        foreach (var (x, z) in floor.Corners)
            site.Column(x, z, 1, 3, Plaster.Red);
        site.Floor(floor, 0, BirchPlanks).Floor(floor, 4, AcaciaPlanks).Roof(floor, 4, RoofShape.LowHipped, BlockSet.Prismarine);
        // The lamp replaces the middle plank of the ceiling, so it comes after the floors. The tea
        // table is three cells wide and starts at -1 to be centered.
        site.Put(0, 4, 0, Lamp).Place(-1, 1, 0, Forward, _teaTable);
    }
}
