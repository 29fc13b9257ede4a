/*
 * Lays out a police station map by writing blocks to the Site handed to Build. The ground and
 * roads come first; then each building gets a site with its own origin, so its coordinates count
 * from its corner, while the yard and forecourt keep map coordinates because they use the shared
 * plots. Later calls write over earlier ones, so walls must stand before gaps are cut in them, and
 * Enclose ends the sequence.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A navy precinct house below a golden star, with a cell block, its yard, a pound and a doughnut shop.</summary>
internal static class PoliceStationMap
{
    private const int Ground = 2, Feet = Ground + 1;

    /// <summary>
    /// Build is passed as a delegate, not called here. Static fields initialise in textual order,
    /// so the plots, style and furnishings below are still unset while this initialiser runs, and
    /// Build can only work once they have all been assigned.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("PoliceStation"), Build)
    {
        Decor = Decor.Tub(Plaster.Blue, OakLeaves, BlueChair),
        Start = (new(41.5f, Feet, 7.5f), new(-24, -16)),
        IconView = (new(50, 27, -13), new(36, 20, 36)),
    };

    private static readonly Plot _forecourt = (4, 15, 70, 28), _yard = (52, 30, 70, 53), _pound = (4, 55, 36, 70);

    private static readonly HouseStyle _style = new(Plaster.Blue, Quartz)
    {
        Bay = 5, Height = 4, Windows = WindowShape.Wide, Sill = QuartzStairs, RoofShape = RoofShape.Flat, Light = SeaLantern,
        Roofing = BlockSet.Quartz, Floor = PolishedDiorite,
        Ceiling = SmoothStone, InnerWall = Mix.Panelled(Plaster.Blue, Terracotta.LightBlue),
        Joinery = BlockSet.DarkOak, Rug = (Carpet.Blue, Carpet.Yellow), HasPaintings = true,
    };

    private static readonly Piece
        _barrier = Row(Plaster.Red, Plaster.White, Plaster.Red),
        _target = Row(HayBlock).Under(Wool.Red).Under(Pumpkin),
        _weights = Row(CoalBlock, IronBars, CoalBlock),
        _caseFiles = Row(Bookshelf, NoteBlock).Under(Wool.White),
        _tyres = Row(CoalBlock, CoalBlock).Under(CoalBlock);

    /// <summary>
    /// The entries made using "with" are copies of a shared furnishing that replace just the
    /// properties named, so a change here leaves Furnishings.Storeroom and Furnishings.Study as
    /// they were.
    /// </summary>
    private static readonly Furnishing
        _frontDesk = new()
        {
            Once = [Pieces.Till, Pieces.Till, Pieces.WaterCooler], Middle = [Pieces.Bench, Pieces.Shrub, _caseFiles],
            Walls = [Pieces.Bench, Pieces.Lockers, Pieces.Shrub, Pieces.Showcase], Floor = Mix.Checker(Quartz, Plaster.Blue, 2),
        },
        _evidence = Furnishings.Storeroom with
        {
            Middle = [Pieces.Treasure, _caseFiles],
            Walls = [Pieces.Treasure, Pieces.Explosives, _caseFiles, JukeBox, Cage],
        },
        _range = new() { Middle = [_target, Pieces.Hay], Walls = [_target, Pieces.Lockers, Tnt], Floor = Powder.Green },
        _detectives = Furnishings.Study with { Once = [Pieces.Blackboard], Middle = [Pieces.Workplaces, _caseFiles] },
        _corridor = new() { Walls = [_caseFiles, Pieces.Lockers, Pieces.Bench, Pieces.Shrub, Pieces.WaterCooler] },
        _cell = new() { Once = [Pieces.SingleBed, Cauldron], Walls = [Wool.Orange, Cobblestone], IsPrivate = true };

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Landscape.Paving, Stone).Roads(Ground, (0, 3, 74, 14));
        site.Neighbours(Ground, BlockSet.StoneBrick, Bricks, Terracotta.White, Terracotta.Brown, EndBricks);
        Precinct(site.At(9, Ground, 29));
        CellBlock(site.At(39, Ground, 54));
        Yard(site);
        DoughnutShop(site.At(56, Ground, 17));
        Forecourt(site);
        site.Floor(_pound, Ground, Gravel).At(6, Feet, 62).ParkedCars(5);
        site.ScatterOutside(_pound, Ground, 14, _tyres, Cauldron, IronBlock, Pieces.Crates).Enclose(site.Whole);
    }

    /// <summary>
    /// Each plan string is one storey and each group of letters one row of bays, the last group
    /// being the front: Entrance(Backward, 3, 4) falls on the "aaaa" of "..aaaa..". Eight bays of 5
    /// cells make 40, hence Middle = 20.
    /// </summary>
    private static void Precinct(Site site)
    {
        const int Middle = 20;
        // The factor 4 is the number of plan strings below; adding or removing a storey must
        // change it too, or the star, mast and clutter end up off the roof.
        var roof = 4 * _style.StoreyHeight;
        new House(_style,
            "##wggg## hhhhhhhh eeaaaaoo eeaaaaoo ..aaaa..", "##rrrr## hrrrrrrh ooh^^hOO oohhhhOO ..hhhh..",
            "##kddd## hhhhhhhh yyoooocc yyoooocc ..oooo..", "##mmmm## _hhhhhh_ __vvll__ __vvll__ ..OOOO..")
            .With('a', _frontDesk).With('e', _evidence).With('r', _range).With('o', _detectives).With('h', _corridor)
            .Entrance(Backward, 3, 4).Entrance(Forward, 4).Entrance(Right, 3).Entrance(Left, 3).Build(site);
        site.At(Middle, 6, -2).Sign("POLICE", Plaster.White, Plaster.Blue);
        site.Fill(Middle - 12, 5, -2, Middle + 12, 5, -1, Mix.Checker(Plaster.White, Plaster.Black));
        site.At(Middle, roof + 1, 1).Figure("""
            .......y....... ......yyy...... ......yyy...... .....yyyyy..... yyyyyyyyyyyyyyy .yyyyyBBByyyyy. ..yyyBBWBByyy..
            ...yyBWWWByy... ...yyBBWBByy... ...yyyBBByyy... ..yyyyyyyyyyy.. ..yyyy...yyyy.. .yyy.......yyy.
            """, 2, Plaster);
        site.Lattice((32, 20, 35, 23), roof + 1, roof + 24, Mix.Layers(4, Plaster.Red, Plaster.White));
        site.Scatter((6, 4, 34, 24), roof, 8, Pieces.RoofClutter);
    }

    private static void CellBlock(Site site)
    {
        // Bars fill planes where z is a multiple of 4, except where x is one too: at z = 4, x = 1
        // to 3 are bars and x = 4 is a stone pillar. Walls running the other way stay solid.
        var bars = new Mix((x, _, z) => z % 4 == 0 && x % 4 != 0 ? IronBars : StoneBricks);
        var style = new HouseStyle(Landscape.Paving, PolishedAndesite)
        {
            InnerWall = bars, Glazing = IronBars, Door = DarkOakDoor, Floor = SmoothStone, RoofShape = RoofShape.Battlements,
            Roofing = BlockSet.StoneBrick, Light = SeaLantern,
        };
        // Cells side by side alternate b and B, so that neighbours carry different letters and do
        // not read as one long room.
        new House(style, "##bBbBb hhhhhhh kkdddhw", "##bBbBb hhhhhhh bBbBbBb").With('b', _cell)
            .With('h', new Furnishing { Walls = [Wool.Orange, Cauldron, Sponge], Density = 0.3f })
            .Entrance(Backward, 5).Entrance(Left, 1).Build(site);
    }

    private static void Yard(Site site)
    {
        // The ring just clears the watchtower: the tower reaches z = 35 + 4.4 = 39.4, and the ring
        // begins at 44 - 4.4 = 39.6.
        site.Floor(_yard, Ground, Powder.Orange).Ring(_yard.MiddleX, 44, Ground, Ground, 4.4f, Powder.White);
        // The railings go round the whole plot first; the clearing then opens a gap three cells
        // wide, z 45 to 47, in the side at X1.
        site.Railings(_yard, Feet, StoneBricks, IronBars).Clear(_yard.X1, Feet, 45, _yard.X1, Feet + 2, 47);
        // Opens the side facing the cell block, whose front starts one cell further at z = 54. The
        // first and last cells are kept, so the corners of the railings remain.
        site.Clear(_yard.X1 + 1, Feet, _yard.Z2, _yard.X2 - 1, Feet + 3, _yard.Z2);
        var watchTower = site.At(64, Ground, 35).RoundTower(4.4f, 14, StoneBricks, BlockSet.StoneBrick);
        watchTower.Clear(0, 1, -5, 0, 2, -5).Awning(Plot.Around(0, 0, 3), 15, Wool.Blue);
        site.ScatterOutside(_yard, Ground, 12, _weights, Pieces.Bench, Wool.Orange, Cobblestone);
    }

    private static void DoughnutShop(Site site)
    {
        // Three bays of 4 cells make the shop 12 wide, which is why the doughnut is centred on x =
        // 6. A change to Bay has to move it.
        var style = _style with { Wall = Powder.Pink, Bay = 4, Height = 3, InnerWall = Plaster.White };
        new House(style, "iii iii").Entrance(Backward, 1).Entrance(Left, 0).Build(site);
        var doughnut = site.At(6, 11, 3).Tube(5.6f, 3, Terracotta.Orange, bore: 2);
        // The icing lies one cell in front of the dough, with a smaller radius (5.1 against 5.6)
        // and a wider bore, so that a rim of dough shows around both edges.
        doughnut.At(0, 0, -1).Tube(5.1f, 1, new Mix((Wool.Pink, 8), (Wool.White, 1), (Wool.Cyan, 1)), bore: 2.2f);
    }

    private static void Forecourt(Site site)
    {
        foreach (var (x, z) in new[] { (7, 17), (13, 17), (19, 17), (42, 19), (48, 19) })
        {
            // Car returns a site that still counts from the car, so the white band and the lights
            // on row 3, directly above it, follow each car to its place.
            var car = site.At(x, Feet, z).Car(Plaster.Black).Fill(0, 1, 2, 2, 2, 2, Plaster.White);
            car.Put(0, 3, 2, RedstoneBlock).Put(1, 3, 2, SeaLantern).Put(2, 3, 2, LapisBlock);
        }
        site.At(10, Feet, 9, Right).Lorry(10, Plaster.Blue, IronBars);
        // The path spans x 26 to 32, centred on 29, which is the precinct's origin 9 plus its
        // Middle of 20, and stops at z = 28, one cell short of the front wall.
        site.Floor((26, 15, 32, 28), Ground, Mix.Checker(Quartz, Plaster.Blue));
        site.ScatterOutside(_forecourt, Ground, 22, [_barrier, Plaster.Orange, .. Pieces.StreetClutter]);
    }
}
