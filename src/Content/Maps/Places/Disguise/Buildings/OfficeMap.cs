/*
 * Builds an office map in the form of oversized desk objects, through a Build delegate held by
 * MapPlan. Build lays the ground, street and desk top, then passes each object a Site whose origin
 * is that object's place, so its code works in small local coordinates. The screen, mug and server
 * tower contain rooms, whereas the keyboard, mouse and lamp are solid shapes. Within an object the
 * later calls overwrite the earlier ones, and several details depend on that.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>
/// An office building in the shape of a computer: a screen of offices behind a keyboard, a mug for a cafe, and a desk lamp.
/// </summary>
internal static class OfficeMap
{
    private const int Ground = 2, Feet = Ground + 1, Middle = 52, ScreenZ = 68;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Office"), Build)
    {
        Decor = Decor.Tree(Plaster.Orange, JungleLeaves, OfficeChair),
        Start = (new(Middle + 0.5f, Feet, 20.5f), new(-14, 0)),
        IconView = (new(42, 31, 5), new(51, 14, 62)),
    };

    /// <summary>
    /// The keyboard's middle column is 52, the same as Middle, which lines it up with the screen;
    /// change them together.
    /// </summary>
    private static readonly Plot _desk = (6, 17, 97, 98), _keyboard = (27, 34, 77, 54);

    private static readonly HouseStyle _style = new(Plaster.Black, Plaster.Gray)
    {
        Bay = 5, Height = 4, Windows = WindowShape.Full, Glazing = StainedPane.LightBlue, RoofShape = RoofShape.Flat,
        Roofing = BlockSet.Whole(Plaster.Black), Floor = Mix.Checker(Wool.LightGray, Powder.LightGray, 2), Light = SeaLantern,
        InnerWall = Trades.Fronts(5, Plaster.White, Plaster.Lime, Plaster.Orange, Plaster.Cyan), Joinery = BlockSet.Birch,
        Door = BirchDoor, Plinth = Plaster.Gray, Rug = (Carpet.Cyan, Carpet.Gray),
    };

    /// <summary>
    /// Under adds a layer on top and Behind starts a new row in front of what was built so far. An
    /// Under that follows a Behind applies to the newest row: in _cubicle the computer stands on a
    /// table, not on the partition.
    /// </summary>
    private static readonly Piece
        _paper = Row(Quartz, Wool.White).Under(QuartzSlab),
        _binders = Row(Bookshelf, Plaster.Red, Plaster.Blue).Under(Bookshelf, PottedCactus),
        _beanbags = Row(Wool.Orange, Wool.Lime),
        _notes = Row(Wool.Yellow, Wool.Pink).Under(Wool.Yellow),
        _cubicle = Row(Wool.Cyan, Wool.Cyan, Wool.Cyan).Under(GlassPane, GlassPane, GlassPane)
            .Behind(Table, Table, Bookshelf).Under(Computer, PottedFern).Behind(OfficeChair.Facing(Backward), Cell.Air);

    private static readonly Furnishing
        _openPlan = Furnishings.Study with
        {
            Middle = [_cubicle, _cubicle, Pieces.Workplaces],
            Walls = [_binders, _paper, Pieces.Shrub, Pieces.WaterCooler],
        },
        _meeting = new() { Once = [Pieces.Television], Middle = [Pieces.DiningTable], Walls = [_notes, Pieces.Shrub, _binders] },
        _lounge = new() { Middle = [_beanbags, Pieces.Lounge, Pieces.Topiary], Walls = [JukeBox, _beanbags, Pieces.FruitStand] },
        _corridor = new() { Walls = [_paper, _notes, Pieces.CopyCorner, Pieces.Shrub, Pieces.WaterCooler], Density = 0.4f },
        _servers = Furnishings.Machines with { Middle = [Pieces.Servers], Walls = [Pieces.Servers, IronBlock, RedstoneBlock] };

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, SmoothStone, Stone).Roads(Ground, (0, 3, 103, 14));
        site.Neighbours(Ground, BlockSet.Quartz, Plaster.LightGray, Clay, Terracotta.LightBlue, Plaster.White);
        site.Floor(_desk, Ground, Mix.Stripes(4, OakPlanks, JunglePlanks));
        Screen(site.At(Middle, Ground, ScreenZ));
        Keyboard(site);
        Mug(site.At(16, Ground, 50));
        ServerTower(site.At(83, Ground, 64));
        Mouse(site.At(88, Ground, 42));
        DeskLamp(site.At(14, Feet, 82));
        // Row 99 is the first one past the desk, so the cars park on the ground beside it.
        site.At(8, Feet, 99).ParkedCars(17);
        // Runs after the objects are in place, because scattering earlier would leave things where
        // walls are then built.
        site.ScatterOutside(_desk, Ground, 150, _paper, _notes, _beanbags, _binders, Pieces.Shrub, Pieces.Bench, Pieces.Topiary);
        site.Enclose(site.Whole);
    }

    /// <summary>
    /// Builds the offices, then lays a two-block-deep panel across their front and hollows it into
    /// a framed picture. The offices are 10 bays of 5 blocks, and HalfWidth is half of that 50, so
    /// it has to follow the plans and Bay.
    /// </summary>
    private static void Screen(Site site)
    {
        const int HalfWidth = 25;
        var bottom = _style.StoreyHeight;
        var top = 5 * _style.StoreyHeight + 1;
        new House(_style,
            "##wkkttW## hhhhhhhhhh ..llllll.. ..llllll..", "##wccCCt## hhhhhhhhhh oooooooooo oooooooooo",
            "##wyyyvv## hhhhhhhhhh ddddffllll ddddffllll", "##wmmmmm## hhhhhhhhhh ooooccOOOO ooooccOOOO",
            "##_____w## hhhhhhhhhh eeellloocc eeellloocc")
            .With('o', _openPlan).With('c', _meeting).With('l', _lounge).With('m', _servers).With('h', _corridor)
            .Entrance(Backward, 4, 5).Entrance(Forward, 4).Entrance(Left, 2).Entrance(Right, 2).BuildCentred(site);
        // Starts one block below the second storey, which leaves the ground floor and its front
        // entrances free under the screen.
        site.Fill(-HalfWidth - 1, bottom - 1, -2, HalfWidth + 1, top, -1, Plaster.Black);
        // Clears just the front layer and stops two blocks short of each side, so a black frame
        // two blocks wide remains. The next call recolours the layer behind it as the picture's
        // background.
        site.Clear(1 - HalfWidth, bottom + 1, -2, HalfWidth - 1, top - 2, -2);
        site.Fill(1 - HalfWidth, bottom + 1, -1, HalfWidth - 1, top - 2, -1,
            Mix.Layers(1, Plaster.LightGray, Plaster.White, Plaster.White, Plaster.White, Plaster.White));
        // The chart goes into the layer cleared above, so it must be drawn after the Clear call.
        Chart(site.At(4 - HalfWidth, bottom + 1, -2));
    }

    /// <summary>Draws a chart with rising bars on the screen.</summary>
    private static void Chart(Site site)
    {
        (int Height, MapBlock Colour)[] bars =
            [(3, Plaster.Red), (7, Plaster.Orange), (5, Plaster.Yellow), (10, Plaster.Lime), (13, Plaster.Cyan), (20, Wool.Blue)];
        // Each bar is 5 wide in a step of 7, so the last covers local x 36 to 40. Both ends of
        // Fill count: a height of 3 gives 4 blocks.
        foreach (var (index, (height, colour)) in bars.Index())
            site.Fill(index * 7 + 1, 0, 0, index * 7 + 5, height, 0, colour);
        // Height 16 is above the first five bars, the tallest of which reaches 13.
        site.At(0, 16, 0).Letters("SALES", Plaster.Black);
    }

    private static void Keyboard(Site site)
    {
        const int Pitch = 5;
        site.Floor(_keyboard, Ground, Plaster.Gray);
        var keys = site.At(_keyboard.X1 + 1, Feet, _keyboard.Z1 + 1);
        foreach (var (column, row) in new Plot(0, 0, 9, 3).Cells)
        {
            // A key is 3 by 3 in the middle of a 5-block cell, leaving a gap of two between
            // neighbours. The key in column 1 covers local x 6 to 8.
            var key = Plot.Around(column * Pitch + 2, row * Pitch + 2, 1);
            var cap = (column, row) switch { (0, 3) => Plaster.Red, (9, 1 or 2) => Plaster.Lime, _ => Plaster.White };
            keys.Floor(key, 0, cap).Put(key.MiddleX, 0, key.MiddleZ, Plaster.Black);
        }
        // The space bar runs from local x 11 to 38, from the start of key 2 to the end of key 7 in
        // row 0. It is drawn after the loop to cover those keys, their black marks and the gaps.
        keys.Floor((2 * Pitch + 1, 1, 7 * Pitch + 3, 3), 0, Plaster.White);
    }

    private static void Mug(Site site)
    {
        const int Brim = 14;
        // The handle is a ring that reaches into the mug's radius, so it is drawn before the body,
        // which then overwrites the overlap.
        site.At(0, 8, 9, Right).Tube(4.9f, 2, Plaster.Red, bore: 3);
        var glaze = new Mix((_, y, _) => y is 1 or 7 or Brim ? Plaster.White : Plaster.Red);
        new Lathe(Brim, 8.9f, 8.9f) { Lining = Mix.Panelled(Plaster.Brown, Plaster.White) }.Build(site, glaze)
            .Inhabit(site, BirchPlanks, BlockSet.Birch, [Pieces.CafeTable, Pieces.CakeCounter, Cauldron], [_beanbags, Bookshelf]);
        site.Disc(0, 0, Brim, Brim, 6.9f, Plaster.Brown).Ball(1, Brim + 5, 0, 1.4f, 3, 1.4f, StainedGlass.White, 0.3f);
    }

    private static void ServerTower(Site site)
    {
        var style = _style with { Wall = IronBlock, Windows = WindowShape.Small, Glazing = StainedPane.Lime };
        new House(style with { Bay = 4, Height = 3, InnerWall = Plaster.White },
            "##t mmm mmm vvv vvv", "##w mmm mmm ggg ggg", "##t ooo ooo mmm mmm")
            .With('m', _servers).Entrance(Backward, 1).Entrance(Left, 2).Build(site);
        // With Bay at 4 the tower is 12 wide, so x 6 is its middle, and z -1 puts the lit ring
        // just in front of the wall.
        site.At(6, 10, -1).Tube(2.3f, 1, SeaLantern, bore: 1.2f);
    }

    private static void Mouse(Site site)
    {
        // The ball is centred at ground level, so its upper half forms the mouse. && binds before
        // ||, which gives one seam across at z 1 and a second one running forward from it between
        // the buttons.
        site.Ball(0, 0, 0, 5.4f, 5, 8.4f, new Mix((x, _, z) => z == 1 || x == 0 && z > 1 ? Plaster.Gray : Plaster.White));
        // The cable starts at z 9, just past the ball's 8.4 radius, and ends at map row 63, one
        // before the server tower.
        site.Fill(0, 5, 3, 0, 5, 4, Plaster.Red).Fill(0, 1, 9, 0, 1, 21, NetherBrickSlab);
    }

    private static void DeskLamp(Site site)
    {
        site.Disc(0, 0, 0, 1, 4.9f, Plaster.Yellow);
        // The two beams of an arm share the point at height 17, which forms the elbow, and the
        // upper one ends inside the shade.
        foreach (var x in new[] { -1, 1 })
            site.Beam((x, 2, 0), (x, 17, 7), IronBlock).Beam((x, 17, 7), (x, 31, -9), IronBlock);
        // Dome takes x, y, z, while Disc takes x, z and then two heights, so both calls have the
        // same centre. The glowing disc closes the shade's open underside at height 26.
        site.Dome(0, 26, -12, 6.4f, 6, Plaster.Yellow).Disc(0, -12, 26, 26, 4.9f, Glowstone);
    }
}
