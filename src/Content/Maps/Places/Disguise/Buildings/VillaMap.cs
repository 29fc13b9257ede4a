/*
 * Lays out a wine estate along a central axis. Build first shapes ground, paths and terrace, then
 * calls helpers for the house, outbuildings, parterres, vines, pool and grounds, which draw on one
 * shared Site. The axis is x = 64, the middle of the avenue, and the portico, tower and court
 * fountain meet it through x = 27 in the frame of the house. The Plot fields fix where the zones
 * lie, and the helpers add typed coordinates that have to fit inside them.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A wine estate: an ochre villa around a court, with hedged gardens, vines, a press house and an orangery.</summary>
internal static class VillaMap
{
    private const int Ground = 3, Feet = Ground + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Villa"), Build)
    {
        Decor = Decor.Flowers(RoseBush, GreenChair),
        Start = (new(64.5f, Feet, 40.5f), new(-12, 0)),
        IconView = (new(44, 24, 22), new(66, 11, 74)),
    };

    private static readonly Plot _avenue = (61, 1, 67, 60), _crossWalk = (6, 55, 122, 60), _terrace = (35, 61, 94, 104);
    private static readonly Plot _vineyard = (3, 3, 37, 65), _pressYard = (2, 66, 35, 108), _orchard = (36, 100, 126, 108);
    private static readonly Plot _poolDeck = (95, 14, 121, 54), _orangeGarden = (95, 61, 126, 99);

    private static readonly HouseStyle _style = new(Powder.Yellow, SmoothSandstone)
    {
        Bay = 5, Height = 4, HasShutters = true, Sill = SandstoneStairs, Plinth = Sandstone, HasPaintings = true,
        InnerWall = Mix.Panelled(Terracotta.Green, Plaster.Yellow),
        Floor = Mix.Checker(HardenedClay, PolishedGranite), Ceiling = BirchPlanks, Joinery = BlockSet.DarkOak,
        RoofShape = RoofShape.LowHipped, SlopeCells = 10, Rug = (Carpet.Green, Carpet.White),
    };

    private static readonly Piece
        _grapes = Piece.Row(Wool.Purple, NoteBlock).Under(Wool.Purple),
        _orangeTree = Piece.Row(HardenedClay, Wool.Orange).Under(OakFence).Under(JungleLeaves),
        _statue = Piece.Row(ChiseledQuartz).Under(QuartzPillar).Under(DioriteWall);

    private static readonly Furnishing
        _cellar = Furnishings.Storeroom with
        {
            Middle = [Pieces.Barrels, _grapes],
            Walls = [Pieces.Barrels, _grapes, Cauldron, Pieces.Crates],
            Floor = Cobblestone,
        },
        _orangery = new()
        {
            Middle = [Pieces.Topiary, Pieces.FlowerBed, _orangeTree], Walls = [Pieces.Shrub, Wool.Orange, Melon, Pieces.Bench],
        };

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + Noise.Ramp(110, 129, z) * (3 + 6 * Noise.Hills(x, z, 24)), Grass, Dirt);
        site.Floor(_avenue, Ground, Gravel).Floor(_crossWalk, Ground, Gravel);
        site.Floor(_terrace, Ground, Mix.Checker(Sandstone, SmoothSandstone, 2));
        MainHouse(site.At(37, Ground, 68));
        Outbuildings(site);
        // The corners give plots at x 40 to 58 and 70 to 88, with the avenue (61 to 67) between
        // them, and at z 12 to 30 and 34 to 52, in front of the cross walk at 55.
        foreach (var (x, z) in new Plot(40, 12, 70, 34).Corners)
            Parterre(site, (x, z, x + 18, z + 18));
        Vineyard(site);
        Bathing(site);
        Grounds(site);
        site.Enclose(site.Whole);
    }

    /// <summary>Builds the press house and the orangery.</summary>
    private static void Outbuildings(Site site)
    {
        new House(_style with { Wall = Cobblestone, Trim = SpruceWood }, "##gg aaaa aaaa aaaa aaaa", "##bb hhhh t^^t t^^t tttt")
            .With('a', _cellar).Entrance(Backward, 1, 2).Entrance(Right, 1, 3).Build(site.At(8, Ground, 66));
        new House(_style with
        {
            Wall = Quartz,
            Trim = Quartz,
            HasPosts = true,
            HasShutters = false,
            Windows = WindowShape.Full,
            Roofing = BlockSet.Prismarine
        }, "aaa aaa aaa aaa aaa")
            .With('a', _orangery).Entrance(Backward, 1).Entrance(Left, 1, 3).Build(site.At(103, Ground, 66));
    }

    private static void MainHouse(Site site)
    {
        // Cells are five wide (Bay), so the dots of both storeys, columns 3 to 7 and rows 2 to 3
        // counted from 0, leave a court at x 15 to 40 and z 10 to 20. The doors, fountain and
        // scatter plot below are typed to fit that court and must change with Bay or the plan.
        new House(_style,
            "##kkdddyy## hhhhhhhhhhh tth.....hoo wwh.....hoo llheeeeehff lll.eee.fff",
            "##bbwBBbb## hhhhhhhhhhh bbh.....hbb BBh.....hww yyhhhhhhhll ___.lll.___")
            .Entrance(Backward, 1, 5, 9).Entrance(Forward, 3, 5).Entrance(Left, 1, 4).Entrance(Right, 1, 4).Build(site);
        site.Door(15, 1, 15, OakDoor, Right).Door(40, 1, 15, OakDoor, Left);
        // Empties the cell on the house side of each court door, where furniture could block the
        // way.
        site.Clear(14, 1, 15, 14, 2, 15).Clear(41, 1, 15, 41, 2, 15);
        Portico(site.At(27, 1, -5));
        // Sits two storeys up, on top of the house, and is centred at z = 5 so that its walls (1
        // to 9) stay on the front range, ahead of the court at z = 10. A third storey would need a
        // new factor here.
        Belvedere(site.At(27, 2 * _style.StoreyHeight, 5));
        site.At(27, 1, 15).Fountain(2.3f, BlockSet.Sandstone);
        site.Scatter((17, 11, 38, 19), 0, 8, _statue, Pieces.Shrub, Pieces.FlowerBed);
    }

    /// <summary>Builds tall columns under a pediment, in front of the entrance.</summary>
    private static void Portico(Site site)
    {
        const int Reach = 11, Height = 10;
        foreach (var x in new[] { -10, -6, -2, 2, 6, 10 })
            site.Column(x, 0, 0, Height, QuartzPillar);
        for (var x = -Reach; x <= Reach; x++)
        {
            // Integer division raises the gable one row for two columns: x = 11 and 10 give 12, 9
            // and 8 give 13, up to 17 at 1 and 0. The quartz is laid after the wall so that it
            // replaces the lowest and highest row.
            var top = Height + 2 + (Reach - Math.Abs(x)) / 2;
            site.Fill(x, Height + 1, 0, x, top, 4, _style.Wall);
            site.Fill(x, Height + 1, -1, x, Height + 1, 4, Quartz).Fill(x, top, -1, x, top, 4, Quartz);
        }
        site.Fill(-1, Height + 4, -1, 1, Height + 4, -1, Wool.Purple).Put(0, Height + 3, -1, Wool.Purple);
    }

    /// <summary>Builds an open bell tower under a copper dome, over the entrance.</summary>
    private static void Belvedere(Site site)
    {
        var walls = Plot.Around(0, 0, 4);
        site.Fill(walls, 0, 6, _style.Wall).Floor(walls.Grown(1), 6, SmoothSandstone).Floor(walls.Grown(1), 12, SmoothSandstone);
        foreach (var edge in Compass.All.Select(side => site.Along(walls, 7, side)))
            edge.Fill(0, 0, 0, 8, 4, 0, _style.Wall).At(2, 0, 0).Arch(5, 4, 1, SandstoneStairs);
        site.Fill(-1, 7, -1, 1, 9, 1, GoldBlock).Column(0, 0, 10, 11, DarkOakFence);
        site.Dome(0, 13, 0, 4.9f, 6, PrismarineBricks).Put(0, 20, 0, GoldBlock);
    }

    /// <summary>Builds a square of hedges that is open to all sides, with beds of flowers around a fountain.</summary>
    private static void Parterre(Site site, Plot plot)
    {
        site.Walls(plot, Feet, Feet, OakLeaves);
        foreach (var side in Compass.All)
        {
            // Runs once per side, 19 cells long, so cells 8 to 10 are its middle: a path to the
            // centre and a gap in the hedge, which must already stand. Each pass also adds the bed
            // and post of one corner.
            site.Along(plot, Ground, side).Floor((8, 0, 10, 9), 0, Gravel).Clear(8, 1, 0, 10, 1, 0)
                .Fill(2, 1, 2, 4, 1, 4, Mix.Checker(RedTulip, side.IsAlongX() ? Allium : OxeyeDaisy))
                .Column(0, 0, 1, 3, BirchLeaves).Put(7, 2, 0, BirchLeaves);
        }
        site.At(plot.MiddleX, Feet, plot.MiddleZ).Fountain(2.3f, BlockSet.Diorite);
        site.Scatter(plot.Grown(-1), Ground, 5, _statue, Pieces.Topiary);
    }

    private static void Vineyard(Site site)
    {
        var vines = new Mix((JungleLeaves, 5), (Wool.Purple, 1));
        for (var x = 7; x < 34; x += 5)
        {
            for (var z = 8; z < 50; z += 15)
            {
                // Rows stand at x = 7, 12 and so on to 32, with three cells of soil and two free
                // cells between. Each piece is 12 long and starts 15 after the last, which leaves
                // cross paths of three cells.
                site.Floor((x - 1, z, x + 1, z + 11), Ground, CoarseDirt).Floor((x, z, x, z + 11), Feet, SpruceFence);
                site.Floor((x, z, x, z + 11), Feet + 1, vines);
            }
        }
        site.Scatter(_vineyard, Ground, 30, _grapes, Cauldron, NoteBlock, HayBlock);
    }

    private static void Bathing(Site site)
    {
        site.Floor(_poolDeck, Ground, SmoothSandstone).Pool((102, 18, 114, 40), Ground, Quartz);
        site.Pergola((99, 45, 117, 51), Feet, BlockSet.DarkOak, JungleLeaves);
        for (var z = 20; z < 41; z += 9)
            site.Parasol(98, Feet, z, Wool.Red).Place(118, Feet, z, Left, Pieces.Deckchair);
        site.Scatter(_poolDeck.Grown(-1), Ground, 16, Pieces.CafeTable, Pieces.CakeCounter, Pieces.Shrub, Melon, _statue);
    }

    private static void Grounds(Site site)
    {
        foreach (var x in new[] { 34, 46, 56, 72, 82, 95 })
            site.SlimTree(x, Feet, 5, 12, 1.8f, SpruceWood, SpruceLeaves).StreetLamp(x, Feet, 62);
        // The wall is drawn as a full ring, then its back side is cleared to open the garden to
        // the hills; the two corner blocks remain.
        site.Walls((0, 0, 128, 109), Feet, Feet, Sandstone).Clear(1, Feet, 109, 127, Feet, 109);
        // && binds before ||, so three areas qualify: beyond z = 107, the back corners beside the
        // house, and the front corner past x = 100. At z = 100, x = 20 passes and x = 60 doesn't.
        site.Woods(9, Landscape.Foliage, (x, z) => z > 107 || z > 96 && x is < 31 or > 98 || z < 10 && x > 100);
        site.ScatterOutside(_terrace, Ground, 20, Pieces.ParkClutter).Scatter(_pressYard, Ground, 18, Pieces.YardClutter);
        site.Scatter(_orchard, Ground, 20, Pieces.FarmClutter).ScatterOutside(_orangeGarden, Ground, 12, Pieces.ParkClutter);
        site.Scatter(site.Whole, 0.08f, Landscape.Meadow);
    }
}
