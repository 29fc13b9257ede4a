/*
 * Builds a school campus from separate structures along an avenue: classrooms, a giant pencil, a
 * library, a gym and a running track. Build lays the floors in world coordinates, then hands each
 * method a moved site, so that the methods count from their own origin. Woods, clutter and meadow
 * plants come after the structures, and Enclose ends the work. Several methods first build a plain
 * body and then overwrite or cut parts of it, so their statements cannot be reordered freely.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A campus below a giant pencil: classrooms with an observatory, a library of giant books, a gym and a track.</summary>
internal static class HighSchoolMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 62;

    public static readonly MapPlan Plan = new(MapLayouts.Named("HighSchool"), Build)
    {
        Decor = Decor.Tree(Plaster.Yellow, BirchLeaves, GreenChair),
        Start = (new(66.5f, Feet, 16.5f), new(-16, -2)),
        IconView = (new(40, 36, -6), new(66, 17, 78)),
    };

    private static readonly Plot _street = (0, 1, 124, 11), _avenue = (62, 12, 70, 62), _yard = (6, 62, 118, 118);

    /// <summary>
    /// Declared above _style, whose initialiser reads it. A stripe is 5 cells, as wide as a bay.
    /// </summary>
    private static readonly Mix _panels = Mix.Stripes(5, Plaster.Cyan, Plaster.White, Plaster.Orange, Plaster.White);

    private static readonly HouseStyle _style = new(_panels, Plaster.Gray)
    {
        Bay = 5, Height = 4, Windows = WindowShape.Wide, Floor = Mix.Checker(PolishedDiorite, SmoothSandstone), Door = BirchDoor,
        Ceiling = BirchPlanks,
        InnerWall = Mix.Panelled(Plaster.Cyan, Terracotta.Yellow), Light = SeaLantern, Joinery = BlockSet.Birch,
        RoofShape = RoofShape.Flat, Roofing = BlockSet.StoneBrick, HasPaintings = true,
    };

    private static readonly Piece
        _satchels = Piece.Row(Wool.Red, Wool.Blue),
        _mats = Piece.Row(Wool.Blue, Wool.Blue).Under(Wool.LightBlue),
        _hurdle = Piece.Row(BirchFence, BirchFence),
        _easel = Piece.Row(OakFence, Clay).Under(Wool.Magenta);

    private static readonly Furnishing
        _corridor = new() { Walls = [Pieces.Lockers, Pieces.Lockers, _satchels, Pieces.Showcase], Density = 0.5f },
        _laboratory = Furnishings.Classroom with { Middle = [Pieces.LabBench], Aisle = 2, Walls = [Cauldron, Pieces.Ores, Tnt] },
        _studio = new() { Middle = [_easel], Walls = [_easel, Pieces.ClothStand, Clay, HardenedClay] },
        _canteen = Furnishings.Dining with { Middle = [Pieces.BenchTable], Walls = [Pieces.FruitStand, Pieces.CakeCounter] };

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Grass, Dirt).Roads(Ground, _street);
        site.Floor(_yard, Ground, Mix.Checker(SmoothStone, PolishedAndesite, 4));
        site.Floor(_avenue, Ground, SmoothStone);
        Classrooms(site.At(Middle, Ground, 86));
        // The pencil stands at the middle of the avenue, x 66. Its site is at Feet, which makes
        // layer -1 the ground that its flower bed replaces.
        Pencil(site.At(Middle + 4, Feet, 70));
        Library(site.At(20, Ground, 64));
        Gym(site.At(96, Ground, 22));
        Stadium(site.At(32, Ground, 38));
        foreach (var x in new[] { 20, 40, 84 })
            site.At(x, Feet, 9, Right).Lorry(13, Plaster.Yellow, StainedGlass.Black);
        site.Railings(site.Whole, Feet, Bricks, IronBars);
        // As && binds before ||, this names three areas: all of z above 118, the right edge behind
        // z 14, and a strip from x 73 to 77 behind z 24. So (116, 20) belongs to it and (116, 10)
        // does not.
        site.Woods(8, Landscape.Foliage, (x, z) => z > 118 || x > 114 && z > 14 || x is > 72 and < 78 && z > 24);
        // Shrinks the map by 3 cells on each side, then moves the front edge to z 12, which keeps
        // clutter off the street that ends at 11.
        site.ScatterOutside(site.Whole.Grown(-3) with { Z1 = _avenue.Z1 }, Ground, 130,
            [_satchels, Bookshelf, .. Pieces.ParkClutter, .. Pieces.StreetClutter]);
        site.Scatter(site.Whole, 0.05f, Landscape.Meadow).Enclose(site.Whole);
    }

    private static void Classrooms(Site site)
    {
        // The top of three storeys of 6 cells. It must follow the number of plans below and the
        // storey height.
        const int Roof = 18;
        new House(_style,
            "##wkkddddddtww## hhhkkddddddthhhh hhhhhhhhhhhhhhhh cccCChhhhhooohpp cccCChhhhhooohpp",
            "##wcccCCCcccww## hhhcccCCCccchhhh hhhhhhhhhhhhhhhh mmmMMh^^^hrrrvvv mmmMMh^^^hrrrvvv",
            "##waaaoooCCCtt## hhhaaaoooCCChhhh hhhhhhhhhhhhhhhh ___cccyyyyccc___ ___cccyyyyccc___")
            .With('h', _corridor).With('m', _laboratory).With('a', _studio).With('d', _canteen)
            .Entrance(Backward, 6, 7, 8, 13).Entrance(Left, 2).Entrance(Right, 2).Entrance(Forward, 7).BuildCentred(site);
        site.At(-12, Roof + 1, 0).Sign("SCHOOL", Plaster.White, Plaster.Cyan);
        site.Disc(22, 17, Roof + 1, Roof + 4, 6.4f, Plaster.White);
        // The black slit is three cells wide, x -1 to 1, and runs only over the front half of the
        // dome.
        site.Dome(22, Roof + 5, 17, 6.9f, 7, new Mix((x, _, z) => Math.Abs(x) < 2 && z <= 0 ? CoalBlock : IronBlock));
        // The plot serves as a 2 by 2 cross-section here: its second coordinate is a height, not a
        // z. Four parallel beams form the telescope, which starts inside the dome at z 14 and
        // leaves it through the slit, as the dome ends near z 10 and the beams at 7. It must come
        // after the dome.
        foreach (var (x, y) in new Plot(22, 0, 23, 1).Cells)
            site.Beam((x, Roof + 8 + y, 14), (x, Roof + 14 + y, 7), GoldBlock);
        site.Scatter((-38, 3, 38, 24), Roof, 18, Pieces.RoofClutter);
    }

    /// <summary>Builds the giant pencil, which stands on its eraser.</summary>
    private static void Pencil(Site site)
    {
        const float Radius = 3.4f;
        site.Disc(0, 0, -1, -1, 8.4f, Grass).Ring(0, 0, 0, 0, 6.4f, Landscape.Flowers);
        site.Disc(0, 0, 0, 4, Radius, Plaster.Pink).Disc(0, 0, 5, 7, Radius, IronBlock);
        // Orange marks the edges of the shaft: within this radius (2, 2) is a corner cell open to
        // the outside.
        site.Disc(0, 0, 8, 37, Radius, new Mix((x, _, z) => Math.Abs(x) == Math.Abs(z) ? Plaster.Orange : Plaster.Yellow));
        // The cone begins at 38, so it has six rows of bare wood, 38 to 43, before the lead.
        site.Cone(0, 0, 38, 12, Radius, new Mix((_, y, _) => y < 44 ? BirchPlanks : CoalBlock));
    }

    /// <summary>
    /// Builds the library. Each storey is a book: pages for walls, between covers that jut out, with its spine to the left.
    /// </summary>
    private static void Library(Site site)
    {
        MapBlock[] covers = [Plaster.Red, Plaster.Blue, Plaster.Green];
        // The outline of the house below: 4 columns and 3 rows of 5 cells, centred on x 0. Covers
        // and spines are measured from it, so it must follow the plan.
        Plot walls = (-10, 0, 10, 15);
        var pages = Mix.Layers(1, Plaster.White, SmoothSandstone);
        new House(_style with { Wall = pages, Trim = pages, Windows = WindowShape.Small, Floor = OakPlanks },
            "##yy yyyy yyyy", "##yy yyyy yyyy", "##oo yyyy yyyy").Entrance(Backward, 2).Entrance(Right, 1).BuildCentred(site);
        // A storey has 6 cells: covers at 0 and 5, pages and spine at 1 to 4. The books therefore
        // lie directly on each other, with the red cover's top at 5 and the blue one's bottom at
        // 6.
        foreach (var (storey, cover) in covers.Index())
        {
            var book = site.At(0, storey * _style.StoreyHeight, 0);
            book.Walls(walls.Grown(1), 0, 0, cover).Walls(walls.Grown(1), 5, 5, cover);
            book.Fill(-12, 1, -1, -11, 4, 16, new Mix((_, _, z) => z is 1 or 14 ? GoldBlock : cover));
        }
        // Takes away the roof of the house and lays the last book's cover in its place, one cell
        // wider than the walls. The order matters, as both touch row 18. The apple then rests on
        // it, with its lowest point near 18.
        site.Fill(walls, 18, 19, Cell.Air).Floor(walls.Grown(1), 18, covers[^1]);
        site.Ball(0, 22, 8, 4.4f, 3.9f, 4.4f, Plaster.Red).Column(0, 8, 26, 28, OakWood).Fill(1, 27, 8, 3, 27, 9, OakLeaves);
    }

    private static void Gym(Site site)
    {
        const int Length = 42;
        Plot hall = (-13, 1, 13, Length - 2), court = (-8, 5, 8, Length - 6);
        // The order of the tests decides: each sixth z is a white rib even where glass would
        // follow. Between ribs, the ridge and rows 2 and 3 are glass, so (0, 15, 13) is glass and
        // (10, 9, 13) orange.
        var roof = new Mix((x, y, z) => z % 6 == 0 ? Plaster.White : Math.Abs(x) < 3 || y is 2 or 3 ? Glass : Plaster.Orange);
        var gable = new Mix((x, y, _) => y < 4 ? Bricks : x % 4 == 0 || y % 4 == 0 ? Plaster.White : Glass);
        // The floors are laid from large to small, each over the last. Walls with a height of one
        // row draws the outline of the court.
        site.Floor(hall.Grown(2), 0, BirchPlanks).Floor(court, 0, JunglePlanks).Walls(court, 0, 0, Plaster.White);
        site.Ring(0, court.MiddleZ, 0, 0, 3.4f, Plaster.White).At(0, 1, 0).Vault(15.4f, 15, Length, roof, gable);
        // Runs once from each end of the hall, the second time turned round. Whatever is described
        // once thus appears at both ends, and the flight at x 11 lands at x -11 on the second
        // pass, so both long sides get one. The doors can only be cut once the vault's gables
        // stand.
        foreach (var end in new[] { site, site.At(0, 0, Length - 1, Backward) })
        {
            end.Clear(-7, 1, 0, -5, 3, 0).Clear(5, 1, 0, 7, 3, 0).Column(0, 4, 1, 5, IronBars);
            end.Fill(-2, 5, 5, 2, 7, 5, Plaster.White).Put(0, 6, 5, Plaster.Red).Put(0, 5, 6, Cobweb);
            end.Flight(11, 1, 32, 3, 24, Right, OakStairs, Plaster.Blue);
        }
        site.At(0, 6, -1).Sign("GYM", Plaster.White, Plaster.Blue);
        site.Scatter(hall, 0, 30, _mats, _satchels, Wool.Orange, NoteBlock, Sponge, HayBlock).Brighten(hall, 5);
    }

    private static void Stadium(Site site)
    {
        const int Straight = 9, Inner = 11, Outer = 18;
        var turf = Mix.Stripes(3, Wool.Lime, Grass);
        foreach (var (x, z) in Plot.Around(0, 0, Straight + Outer).Cells)
        {
            // The distance to a line from x -9 to 9, rounded down, which gives straights with
            // round ends. At (21, 5) it is the length of (12, 5), so 13, a red lane; 11, 14 and 17
            // are the white lines. Cells beyond 18 keep their ground.
            var lane = (int)float.Hypot(Math.Max(Math.Abs(x) - Straight, 0), z);
            if (lane < Inner)
                site[x, 0, z] = turf.At(x, 0, z);
            else if (lane <= Outer)
                site[x, 0, z] = (lane - Inner) % 3 == 0 ? Plaster.White : Terracotta.Red;
        }
        // The clearing leaves two posts at z -3 and 3 and a bar in row 4. The net hangs one cell
        // behind.
        foreach (var half in new[] { site, site.Mirrored() })
            half.Fill(15, 1, -3, 15, 4, 3, Quartz).Clear(15, 1, -2, 15, 3, 2).Fill(16, 1, -2, 16, 3, 2, Cobweb);
        site.Flight(-2, 1, Outer + 1, 4, 22, Forward, QuartzStairs, Plaster.Cyan);
        site.Scatter((-26, -Outer, 26, Outer), 0, 26, _hurdle, _mats, Wool.White, Plaster.Orange);
    }
}
