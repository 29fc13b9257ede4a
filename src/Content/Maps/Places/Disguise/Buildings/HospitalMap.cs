/*
 * Builds a hospital map by giving MapPlan a Build delegate that fills a Site with land, a road, a
 * clinic, a forecourt, a chemist's shop and a garden. The style, pieces and furnishings are static
 * data built on one another from top to bottom; the house plans then refer to the furnishings by
 * letter. The clinic and the shop are drawn from their own origins, while the forecourt and garden
 * use map coordinates and are laid out around the clinic's footprint. Loose things come after the
 * structures they stand among.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A mint and white tower of wards below a red cross, with a helipad, an ambulance bay and a chemist's garden.</summary>
internal static class HospitalMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 32;

    /// <summary>
    /// Start lies in the last road row, with Feet one block above the ground; adding 0.5 centres
    /// the player on the block.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("Hospital"), Build)
    {
        Decor = Decor.Tub(Quartz, BirchLeaves, BlueChair),
        Start = (new(Middle + 0.5f, Feet, 12.5f), new(-26, 0)),
        IconView = (new(8, 27, 0), new(33, 21, 48)),
    };

    private static readonly Plot _forecourt = (3, 13, 62, 35), _garden = (3, 68, 62, 86);

    private static readonly Mix _mint = Mix.Panelled(PrismarineBricks, Plaster.White);

    /// <summary>The inner walls, with a red cross every few steps.</summary>
    private static readonly Mix _crossed = new((x, y, z) => ((x + z) % 9, y) switch
    {
        (4, 2 or 3 or 4) or (3 or 5, 3) => Plaster.Red,
        (_, 1) => Plaster.Cyan,
        _ => Plaster.White,
    });

    /// <summary>
    /// Reads _mint and _crossed, so it must stay below them. A cross in _crossed is three blocks
    /// wide, at remainders 3 to 5 of (x + z) % 9, and reaches from height 2 to 4, which fits the
    /// wall Height of 4.
    /// </summary>
    private static readonly HouseStyle _style = new(_mint, Quartz)
    {
        Bay = 5, Height = 4, Windows = WindowShape.Wide, Glazing = StainedPane.Cyan, RoofShape = RoofShape.Flat,
        Roofing = BlockSet.Quartz, Floor = Mix.Checker(Quartz, Clay, 2),
        Ceiling = Plaster.White, InnerWall = _crossed, Light = SeaLantern, Door = BirchDoor,
        Joinery = BlockSet.Birch, Plinth = Quartz, Rug = (Carpet.Cyan, Carpet.White), HasPaintings = true,
    };

    /// <summary>
    /// The calls read from the bottom up: Row is laid first, and each Under puts its cells on top
    /// of what came before. In _scanner the Cell.Air between two lanterns keeps the middle open
    /// below the quartz top.
    /// </summary>
    private static readonly Piece
        _linen = Row(Quartz, Wool.Cyan).Under(Carpet.Cyan),
        _stretcher = Row(new Cell(Bed, Backward, IsMarked: true), IronBars).Behind(Bed.Facing(Backward), Cell.Air),
        _drip = Row(IronBars).Under(StainedGlass.Red),
        _medicines = Row(Quartz, Quartz, Quartz).Under(StainedGlass.Orange, Slime, StainedGlass.Purple),
        _operatingTable = Row(IronBlock, IronBlock, GreenConsole).Under(Carpet.Cyan, Carpet.Cyan, SeaLantern),
        _scanner = Row(Quartz, QuartzSlab, Quartz).Under(SeaLantern, Cell.Air, SeaLantern).Under(Quartz, Quartz, Quartz),
        _skeleton = Row(BirchFence).Under(BoneBlock);

    /// <summary>
    /// These read the pieces above, so the order of the fields matters. Where an entry uses with,
    /// the settings it does not name still come from the shared furnishing it copies.
    /// </summary>
    private static readonly Furnishing
        _waiting = new()
        {
            Once = [Pieces.Till, Pieces.Till], Middle = [Row(BlueChair, BlueChair, Bookshelf), Pieces.Shrub, Pieces.FlowerBed],
            Walls = [Pieces.WaterCooler, Pieces.Shrub, Pieces.BlueArmchairs, _linen],
        },
        _corridor = new()
        {
            Middle = [_stretcher, _drip], Walls = [_stretcher, _drip, Pieces.Bench, Pieces.Shrub, Pieces.WaterCooler],
            Aisle = 3, Density = 0.5f,
        },
        _ward = Furnishings.Ward with { Walls = [Pieces.SickBed, Pieces.SickBed, _drip, _linen], Middle = [_linen, _drip] },
        _surgery = new()
        {
            Middle = [_operatingTable], Walls = [_medicines, _drip, Pieces.Consoles, Sink, Sponge], Floor = Powder.Cyan,
        },
        _radiology = new() { Once = [_scanner, Pieces.Desk], Middle = [_scanner], Walls = [_skeleton, IronBlock, Pieces.Files] },
        _roofGarden = new()
        {
            Middle = [Pieces.FlowerBed, Pieces.Topiary, Pieces.Deckchair], Walls = [Pieces.Bench, _linen, OakLeaves], Aisle = 4,
            Density = 0.3f,
        },
        _children = Trades.Toys with { Once = [Pieces.SickBed, Pieces.SickBed] },
        _chemist = new() { Once = [Pieces.Till], Middle = [_medicines], Walls = [_medicines, Pieces.LabBench, Bookshelf] };

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Grass, Dirt).Roads(Ground, (0, 2, 65, 12));
        site.Railings(site.Whole, Feet, Quartz, BirchLeaves);
        // Ten bays by six of 5 blocks cover x 7 to 57 and z 36 to 66. The forecourt ends at row 35
        // and the garden starts at row 68, so moving the clinic means moving both.
        Clinic(site.At(7, Ground, 36));
        Forecourt(site);
        Chemist(site.At(46, Ground, 17));
        Garden(site);
        site.Scatter(site.Whole, 0.08f, Landscape.Flowers).Enclose(site.Whole);
    }

    /// <summary>
    /// Builds the tower, then adds the helipad and the cross, which depend on the shape of the
    /// plans. Rows are written from back to front, a dot leaves a bay unbuilt, and an underscore is
    /// a roof terrace furnished by _roofGarden.
    /// </summary>
    private static void Clinic(Site site)
    {
        const int CrossX = 37;
        new House(_style,
            "ttwk##kWgg hhhhhhhhhh ssrrhaafff ssrrhaafff pphhhaaann pphhhaaann",
            "ssSS##rrRR hhhhhhhhhh ppPPh^^hoo ppPPh^^hoo eeehhhhhyy eeehhhhhyy",
            "____##wppp ____hhhhhh _____hhPPP _____hhPPP _____zzzzz _____zzzzz",
            "....##wppp ....hhhhhh .....hhPPP .....hhPPP .....ppeee .....ppeee",
            "....##wooo ....hhhhhh .....ccddd .....ccddd .....ccddd ..........",
            "....##____ ....______ ....._____ ....._____ ....._____ ..........")
            .With('a', _waiting).With('h', _corridor).With('p', _ward).With('s', _surgery).With('r', _radiology)
            .With('z', _children).With('_', _roofGarden).With('e', _chemist with { Once = [Pieces.Desk] })
            .Entrance(Backward, 2, 5, 6).Entrance(Forward, 1, 8).Entrance(Left, 4).Entrance(Right, 4).Build(site);
        // This is the floor of the third plan, whose five left bays are terrace in the four front
        // rows. With nothing planned above them, the pad is open to the sky.
        Helipad(site.At(12, 2 * _style.StoreyHeight, 10));
        // The front row of the top two plans is empty, so their face starts at z 5 and z 4 is one
        // block before it. CrossX is the middle of the five right-hand bays, x 25 to 50.
        site.At(CrossX, 5 * _style.StoreyHeight + 1, 4).Figure("""
            ..wwwwwwwww.. .wwwwRRRwwww. wwwwwRRRwwwww wwwwwRRRwwwww wwRRRRRRRRRww wwRRRRRRRRRww wwRRRRRRRRRww wwwwwRRRwwwww
            wwwwwRRRwwwww .wwwwRRRwwww. ..wwwwwwwww..
            """, 2, Plaster);
    }

    private static void Helipad(Site site)
    {
        // The house has already furnished this terrace, so the first disc clears three layers
        // above the floor, one block wider than the pad, before pad and helicopter are drawn.
        site.Disc(0, 0, 1, 3, 9.4f, Cell.Air).Disc(0, 0, 0, 0, 8.4f, Powder.Green).Ring(0, 0, 0, 0, 8.4f, Plaster.Yellow);
        site.At(-1, 1, 0, Right).RescueHelicopter(Plaster.Red);
    }

    private static void Forecourt(Site site)
    {
        Plot canopy = (6, 27, 26, 35);
        // The grey bay starts at row 11 and so overlaps the last two road rows, which joins the
        // road to the ambulance bay without a gap.
        site.Floor(_forecourt, Ground, SmoothStone).Floor((5, 11, 27, 35), Ground, Powder.Gray);
        site.Floor(canopy, Ground + 6, Mix.Checker(Quartz, SeaLantern, 3)).Walls(canopy, Ground + 6, Ground + 6, Plaster.Red);
        // The pillars stop at Ground + 5, directly under the canopy slab at Ground + 6.
        foreach (var (x, z) in canopy.Corners)
            site.Column(x, z, Feet, Ground + 5, QuartzPillar);
        foreach (var (x, z) in new[] { (12, 32), (18, 24), (25, 30) })
        {
            var ambulance = site.At(x, Feet, z, Backward).Lorry(9, Plaster.White, Plaster.Red);
            // These blocks use the lorry's turned frame, so they stay on it whichever way it
            // faces. Local height 4 is map height 7, the last layer below the canopy at 8.
            ambulance.Put(0, 4, 6, LapisBlock).Put(3, 4, 6, LapisBlock);
        }
        site.At(38, Feet, 25).Fountain(3.9f, BlockSet.Prismarine);
        site.ScatterOutside(_forecourt, Ground, 24, [_linen, _drip, .. Pieces.ParkClutter]);
    }

    /// <summary>Builds a chemist's shop with a giant capsule on its roof.</summary>
    private static void Chemist(Site site)
    {
        new House(_style, "sss sss").With('s', _chemist).Entrance(Backward, 1).Entrance(Left, 0).Build(site);
        // Nine overlapping balls form one slanting capsule, from x 4 to 12, centred over the
        // 15-block shop. Later balls overwrite earlier ones, so the yellow part eats into the blue
        // and leaves it as a rounded end.
        for (var step = 0; step <= 8; step++)
            site.Ball(4 + step, 9 + step * 0.6f, 5, 3.2f, 3.2f, 3.2f, step < 3 ? Plaster.Blue : Plaster.Yellow);
    }

    private static void Garden(Site site)
    {
        // The path begins and ends at row 67, outside the clinic's two back doors: bay 1 spans x
        // 12 to 17 and bay 8 spans x 47 to 52. Its middle swings out to row 82 to pass behind the
        // pond.
        site.Path(3, Gravel, (14, 67), (14, 76), (30, 82), (50, 76), (50, 67)).Pond(Middle, Ground, 74, 6, 3, Clay);
        site.Pergola((54, 78, 61, 85), Feet, BlockSet.Birch, JungleLeaves);
        site.Grove(_garden, 9, Grass, (tree, _) => tree.BroadTree(0, 0, 0, 9, 3.2f, BirchWood, BirchLeaves));
        // The plot starts at the clinic's front row, not at the garden, so the strips along both
        // sides of the building get clutter as well.
        site.ScatterOutside((2, 36, 63, 87), Ground, 56, [_linen, .. Pieces.ParkClutter]);
    }
}
