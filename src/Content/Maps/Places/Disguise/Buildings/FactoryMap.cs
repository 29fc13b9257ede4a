/*
 * Builds a factory yard in which each building has a method and a site of its own, with layer 0 at
 * the ground. Build lays land, yard and road first, then the buildings, and scatters goods and
 * plants last so that no building overwrites them. The positions in Build depend on sizes inside
 * the methods: vats, chimneys and works are spaced to meet or clear one another. The houses share
 * one style, which Offices and Warehouse copy with a few changes, and the furnishings share the
 * pieces declared above them.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A lemonade works: bottling lines below a sawtooth roof, vats, a warehouse, and a bottle as tall as a tower.</summary>
internal static class FactoryMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 60;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Factory"), Build)
    {
        Decor = Decor.Tub(Plaster.Lime, OakLeaves, OfficeChair),
        Start = (new(52.5f, Feet, 5.5f), new(-24, 12)),
        IconView = (new(40, 27, -15), new(62, 23, 54)),
    };

    private static readonly Plot _orchard = (4, 104, 116, 118), _yard = (4, 14, 116, 102);

    private static readonly HouseStyle _style = new(Bricks, EndBricks)
    {
        Bay = 6, Height = 4, HasPosts = true, Windows = WindowShape.Wide, RoofShape = RoofShape.Flat, Roofing = BlockSet.Brick,
        Floor = SmoothStone,
        Ceiling = SmoothStone, InnerWall = Mix.Panelled(Plaster.Lime, Bricks), Door = null, Light = SeaLantern,
        Joinery = BlockSet.Birch, Rug = (Carpet.Green, Carpet.Yellow), HasPaintings = true,
    };

    /// <summary>
    /// The lists of a piece match cell by cell. On the belt, bottles stand above the second, fourth
    /// and sixth cell with air between them, while the console and the fan sit on the machines at
    /// its ends. The press is three layers high.
    /// </summary>
    private static readonly Piece
        _lemons = Row(OakPlanks, OakPlanks).Under(Sponge, Plaster.Yellow),
        _bottles = Row(NoteBlock, NoteBlock).Under(StainedGlass.Lime, StainedGlass.Lime).Behind(Plaster.Red, Plaster.Red),
        _sugar = Row(OakPlanks, OakPlanks).Under(Carpet.White, Carpet.White),
        _belt = Row(Dispenser, CoalBlock, CoalBlock, CoalBlock, CoalBlock, CoalBlock, IronBlock)
            .Under(OrangeConsole, StainedGlass.Lime, Cell.Air, StainedGlass.Yellow, Cell.Air, StainedGlass.Lime, Fan),
        _press = Row(IronBlock, Cauldron, IronBlock).Under(IronBars, Melon, IronBars).Under(IronBlock, Furnace, IronBlock);

    private static readonly Furnishing
        _bottling = new()
        {
            Middle = [_belt, _belt, _bottles], Walls = [_bottles, Pieces.Machine, Pieces.Lockers, Glass], Aisle = 3,
            Floor = Mix.Checker(PolishedAndesite, SmoothStone, 3),
        },
        _pressing = new() { Middle = [_press, _lemons], Walls = [_lemons, _sugar, Pieces.FruitStand, Cauldron] },
        _stock = Furnishings.Storeroom with { Middle = [_bottles, _sugar, Pieces.CrateStack, _lemons] },
        _gangway = new() { Walls = [_bottles, Pieces.Consoles, Cauldron, _lemons], Density = 0.6f };

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Grass, Dirt).Floor(_yard, Ground, Mix.Patches(9, Andesite, SmoothStone, PolishedAndesite));
        site.Roads(Ground, (0, 2, 120, 13)).Railings(site.Whole, Feet, Bricks, IronBars);
        Works(site.At(24, Ground, 58));
        Bottle(site.At(Middle, Ground, 36));
        Chimney(site.At(36, Ground, 53));
        Chimney(site.At(82, Ground, 53));
        Warehouse(site.At(86, Ground, 26));
        Offices(site.At(8, Ground, 24));
        // Places three vats, at z 62, 76 and 90, all beside the left wall of the works.
        for (var z = 62; z < 100; z += 14)
            Vat(site.At(12, Ground, z));
        BoilerHouse(site.At(102, Ground, 64));
        site.Grove(_orchard, 7, Grass, (tree, _) => tree.BroadTree(0, 0, 0, 8, 3, OakWood, new((OakLeaves, 7), (Sponge, 1))));
        site.ScatterOutside(_yard, Ground, 170, [_lemons, _bottles, _bottles, _sugar, .. Pieces.YardClutter]);
        site.ScatterOutside(_orchard, Ground, 20, _lemons, Melon).Scatter(site.Whole, 0.1f, Landscape.Meadow).Enclose(site.Whole);
    }

    private static void Works(Site site)
    {
        // Width and Depth repeat the plan below: 12 columns and 7 rows of bays, 6 cells each. The
        // roof is built from them, so they must change together with the plan or with Bay. Tooth
        // should divide Width, or the last tooth is cut short; here there are six.
        const int Width = 72, Depth = 42, Tooth = 12;
        new House(_style,
            "##ttttmmmm## pppaaaaaattt pppaaaaaattt pppaaaaaattt PPPaaaaaaggg PPPaaaaaaggg ##whhhhhhw##",
            "##hhhhhhhh## ooh^^^^^^htt ooh^^^^^^htt kkhhhhhhhhtt ddh^^^^^^hcc ddh^^^^^^hcc ##hhhhhhhh##")
            .With('a', _bottling).With('p', _pressing).With('t', _stock).With('h', _gangway)
            .Entrance(Backward, 3, 8).Entrance(Forward, 3, 8).Entrance(Left, 2, 4).Entrance(Right, 2, 4).Build(site);
        var roof = site.At(0, 2 * _style.StoreyHeight + 1, 0);
        for (var x = 0; x < Width; x++)
        {
            // Integer division lowers the roof by one row for two columns: x 0 and 1 give 5, x 2
            // and 3 give 4, x 10 and 11 give 0. At x 12 the next tooth jumps back to 5.
            var top = (Tooth - 1 - x % Tooth) / 2;
            roof.Fill(x, 0, 0, x, top, Depth, Bricks).Fill(x, top + 1, -1, x, top + 1, Depth + 1, SlopeAt(x));
            // Only the first column of a tooth has an upright face. The glass replaces its bricks
            // from row 1 to 4 and leaves a frame of one cell around the window.
            if (x % Tooth == 0)
                roof.Fill(x, 1, 1, x, top - 1, Depth - 1, StainedGlass.LightBlue);
        }

        // A full block followed by a slab at the same height halves the step, so the slope falls
        // evenly by half a cell per column.
        static MapBlock SlopeAt(int x) => x % 2 == 0 ? PrismarineBricks : PrismarineSlab;
    }

    private static void Bottle(Site site)
    {
        const int Neck = 46;
        // The white rows 9 and 21 border the yellow label between them. They match the first arm
        // and are left out of the second by its strict bounds.
        var glass = new Mix((_, y, _) => y switch
        {
            9 or 21 => Plaster.White,
            > 9 and < 21 => Plaster.Yellow,
            _ => Plaster.Lime,
        });
        new Lathe(Neck, 8.9f, 8.9f, 8.9f, 8.9f, 8.9f, 8.9f, 7.6f, 4.6f, 3.4f, 3, 3).Build(site, glass)
            .Inhabit(site, BirchPlanks, BlockSet.Birch, [_bottles, _lemons], [Pieces.CafeTable, _lemons, JukeBox],
                [Pieces.Showcase, Pieces.Bookcase], [_sugar, Ice, Melon]);
        // The cap is wider than the neck, 3.9 against 3, and juts out. The board touches the front
        // of the bottle, whose radius is 8.9, and the letters stand one cell before it at z -10.
        site.Disc(0, 0, Neck + 1, Neck + 2, 3.9f, Plaster.Red).Fill(-6, 12, -9, 6, 18, -8, Plaster.Yellow);
        site.At(-5, 13, -10).Letters("POP", Plaster.Red);
    }

    /// <summary>Builds the offices above the works shop and the canteen.</summary>
    private static void Offices(Site site)
    {
        var style = _style with { Bay = 5, Door = BirchDoor, Wall = Plaster.Yellow, RoofShape = RoofShape.Hipped };
        new House(style, "##kkw hhddd ssddd ssfff", "##ooo hhhhh OOyyy OO___")
            .Entrance(Backward, 0, 3).Entrance(Right, 1).Build(site);
    }

    private static void Warehouse(Site site)
    {
        var style = _style with { Wall = Mix.Stripes(1, Plaster.Green, Powder.Green), RoofShape = RoofShape.LowHipped };
        new House(style, "##ttt ttttt ttttt ttttt", "##hoo ttttt t^^^t ttttt").With('t', _stock).With('h', _gangway)
            .Entrance(Backward, 0, 2, 4).Entrance(Left, 1).Entrance(Forward, 3).Build(site);
        // The doors are in bays 0, 2 and 4. With bays of 6 cells, x 10 and 22 fall in bays 1 and
        // 3, so the lorries park between the doors.
        foreach (var x in new[] { 10, 22 })
            site.At(x, 1, -2, Backward).Lorry(11, Plaster.Yellow, Plaster.Lime);
        site.At(-8, 1, 14).Forklift(NoteBlock);
    }

    /// <summary>Builds a steel vat with a pipe that leads right into the works.</summary>
    private static void Vat(Site site)
    {
        site.Disc(0, 0, 1, 10, 4.9f, Mix.Layers(1, IronBlock, IronBlock, IronBlock, Plaster.Yellow));
        // The pipe has to end at the works: the vat stands at x 12 and the pipe reaches 11
        // further, to x 23, while the wall of the works is at 24.
        site.Dome(0, 11, 0, 4.9f, 3, IronBlock).Fill(4, 9, 0, 11, 9, 0, Plaster.Orange);
    }

    private static void BoilerHouse(Site site)
    {
        new House(_style, "mm mm mm gg").Entrance(Left, 0, 2).Entrance(Backward, 1).Build(site);
        // The house is 4 rows of 6 cells deep, so the chimney at z 30 with its radius of 4.4
        // stands free behind it.
        Chimney(site.At(6, 0, 30));
    }

    private static void Chimney(Site stack)
    {
        // Inside this method the name means the height, which hides the method of the same name.
        const int Chimney = 38;
        // Two pale bands near the top: rows 30 and 31, then 36 and 37. The first condition keeps
        // the lower rows plain brick.
        new Lathe(Chimney, 4.4f, 3.2f, 2.6f).Build(stack, new Mix((_, y, _) => y > 26 && y % 6 < 2 ? Quartz : Bricks));
        stack.Ball(1, Chimney + 4, 0, 3, 2.4f, 3, Wool.White, 0.2f).Ball(4, Chimney + 10, 2, 5, 3, 4, Wool.White, 0.2f);
    }
}
