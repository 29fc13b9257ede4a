/*
 * Builds the impostors' ship from tables of coordinates when the delegate that Plan holds is
 * called. Build works on one shared Site, and its steps read or overwrite what earlier ones left
 * there: hull, solid shells, hollow insides, portholes, furniture, and last the meeting place
 * under its dome. No table lists the doorways; they arise where a corridor's plot covers cells of
 * a room's wall. The tables must therefore fit each other and the layout, which supplies the
 * bounds, the devices and the meeting table.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Side;

namespace Quorvanel.Content;

/// <summary>
/// The ship of the impostors' game: thirteen rooms and the corridors between them, on a flat hull with three engines.
/// </summary>
internal static class SpaceshipMap
{
    /// <summary>
    /// These are the rows of the floor and ceiling blocks themselves. A room is open from 99 to
    /// 103, while a corridor has its ceiling at 103 and is open from 99 to 102; Portholes relies on
    /// that row.
    /// </summary>
    private const int Floor = 98, Ceiling = 104;

    /// <summary>
    /// Static fields are set from top to bottom, so this must stay above Plan, whose initializer
    /// reads it.
    /// </summary>
    private static readonly SpaceshipLayout _layout = MapLayouts.Spaceship;

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        // The rooms are higher than the bounds say.
        Size = _layout.Max with { X = _layout.Max.X + 1, Y = Ceiling + 9, Z = _layout.Max.Z + 1 },
        Start = (new(66.5f, Floor + 1, 55.5f), new(-4, 0)),
        Picture = (new(-4, 146, 150), new(68, 86, 82)),
    };

    /// <summary>
    /// These must stay above _rooms, whose initializer copies them into its lists; further down
    /// they would still be unset at that moment.
    /// </summary>
    private static readonly Piece
        _tank = Piece.Row(IronBlock).Under(StainedGlass.Lime).Under(IronBlock),
        _panels = Piece.Row(Terminal, ServerRack, Terminal).Under(Cell.Air, MonitorPanel),
        _switches = Piece.Row(Plaster.Gray, Plaster.Yellow, Plaster.Gray).Under(SwitchPanel, PipePanel, SwitchPanel),
        _cargo = Piece.Row(Plaster.Orange, IronBlock).Under(Cage, Cell.Air).Behind(Dispenser, Plaster.Cyan),
        _planter = Piece.Row(Grass, Grass, Grass).Under(Poppy, BlueOrchid, Allium).Behind(Grass, Grass, Grass)
            .Under(Fern, OrangeTulip, Dandelion),
        _rods = Piece.Row(Plaster.Black, Plaster.Yellow).Under(Beacon, Beacon).Under(StainedGlass.Cyan, StainedGlass.Cyan)
            .Behind(Plaster.Yellow, Plaster.Black).Under(Beacon, Beacon).Under(StainedGlass.Cyan, StainedGlass.Cyan),
        _turbine = Piece.Row(Fan, Magma, Fan).Under(Fan, BurningFurnace, Fan).Behind(IronBlock, IronBlock, IronBlock)
            .Under(PipePanel, Cell.Air, PipePanel),
        _mess = Piece.Row(OfficeChair.Facing(Right), QuartzSlab.Upper, OfficeChair.Facing(Left)).Under(Cell.Air, PottedFern);

    /// <summary>
    /// In the order of the layout's rooms: the cells between the walls, the colour of the stripes, and the furniture.
    /// </summary>
    private static readonly (Plot Inside, MapBlock Color, Furnishing Furnishing)[] _rooms =
    [
        ((55, 51, 77, 73), Plaster.LightBlue,
            new() { Walls = [Piece.Row(PilotChair, PilotChair), Pieces.Shrub, Terminal], Density = 0.45f }),
        ((53, 97, 71, 113), Plaster.Green, new() { Middle = [_turbine], Aisle = 4, Walls = [_switches, Pieces.Machine, _tank] }),
        ((101, 87, 115, 101), Plaster.Lime,
            new() { Middle = [_cargo, Cauldron, Slime], Aisle = 3,
                Walls = [Cauldron, Pieces.Barrels, _cargo, Sponge, Pieces.Washer] }),
        ((34, 75, 46, 89), Plaster.Yellow,
            new() { Middle = [Pieces.Servers], Aisle = 3, Walls = [_switches, Pieces.Servers, RedstoneBlock], Density = 0.8f }),
        ((83, 77, 97, 89), Plaster.Purple,
            new() { Middle = [_cargo], Aisle = 3, Walls = [_cargo, _tank, Pieces.Lockers, Pieces.Workbench] }),
        ((16, 50, 28, 68), Plaster.Orange,
            new() { Once = [Pieces.KitchenUnit, Pieces.Stove], Middle = [_mess],
                Walls = [Pieces.CakeCounter, Pieces.WaterCooler, Pieces.Fridge] }),
        ((119, 50, 136, 69), Plaster.Gray,
            new() { Middle = [Pieces.Workplaces], Aisle = 3, Walls = [_panels, Pieces.Files, Pieces.CopyCorner] }),
        ((31, 35, 45, 46), Plaster.Red,
            new() { Middle = [_planter], Walls = [Pieces.Topiary, Pieces.FlowerBed, Melon, Pieces.Shrub], Density = 0.8f }),
        ((77, 29, 91, 43), Plaster.LightGray, Furnishings.Ward with { Middle = [_tank, Pieces.LabBench], Aisle = 4 }),
        ((123, 34, 137, 45), Plaster.Blue,
            new() { Walls = [Pieces.BunkBed, Pieces.BunkBed, Pieces.Lockers, WhiteShelf], Middle = [_mess], Aisle = 5,
                Density = 0.8f }),
        ((31, 16, 43, 25), Plaster.White,
            Furnishings.Washroom with { Density = 0.9f, Middle = [Piece.Row(Sink, Sink)], Aisle = 6 }),
        ((51, 18, 65, 32), Plaster.Lime,
            new() { Middle = [Pieces.Machine], Aisle = 4, Walls = [Pieces.Consoles, _switches, Pieces.Ores] }),
        ((99, 18, 119, 37), Plaster.Yellow, new() { Middle = [_rods], Aisle = 5, Walls = [_panels, _tank, _switches] }),
    ];

    /// <summary>
    /// Both bounds are inclusive, and the ends lie in the walls of the rooms. The first corridor
    /// runs from x = 29, the wall beside the room that ends at 28, to x = 54, the wall before the
    /// room that starts at 55. An end that is one cell short leaves the doorway shut.
    /// </summary>
    private static readonly Plot[] _corridors =
    [
        (29, 60, 54, 63), (78, 60, 118, 63), (62, 33, 65, 50), (64, 74, 67, 96), (40, 47, 43, 74), (36, 26, 39, 34),
        (44, 19, 50, 22), (66, 29, 76, 32),
        (84, 44, 87, 76), (92, 31, 98, 34), (120, 34, 122, 37), (129, 46, 132, 49), (108, 38, 111, 86), (47, 81, 82, 84),
        (72, 97, 100, 100), (26, 39, 28, 49), (26, 39, 30, 42),
    ];

    /// <summary>Where the game's larger machines stand.</summary>
    private static readonly Plot[] _keptFree = [(20, 66, 25, 68), (21, 51, 25, 58), (120, 50, 127, 60)];

    private static void Build(Site site)
    {
        Body(site);
        Plot[] inside = [.. _corridors, .. _rooms.Select(room => room.Inside)];
        // A shell is solid, inside too, so all shells must stand before anything is hollowed; a
        // later one would fill up its neighbour. Rooms come after corridors so that their walls
        // win where both overlap.
        foreach (var corridor in _corridors)
            Shell(site, corridor, Plaster.Cyan, Ceiling - 1);
        foreach (var (plot, color, _) in _rooms)
            Shell(site, plot, color, Ceiling);
        // Clearing a corridor also clears the wall cells at its ends, which opens the doorways.
        foreach (var corridor in _corridors)
            Hollow(site, corridor, Plaster.Cyan, Ceiling - 1);
        foreach (var (plot, color, _) in _rooms)
            Hollow(site, plot, color, Ceiling);
        Portholes(site, inside);
        Furnish(site);

        // The origin is on the floor row, so row 0 repaints the floor that Hollow has laid; done
        // earlier, this would be painted over.
        var meeting = site.At(_layout.Table.X, Floor, _layout.Table.Z);
        meeting.Disc(0, 0, 0, 0, 7.5f, Plaster.Blue).Ring(0, 0, 0, 0, 7.5f, SeaLantern).Disc(0, 0, 0, 0, 2.9f, Quartz);
        meeting.Dome(0, Ceiling - Floor + 1, 0, 8.5f, 6, StainedGlass.LightBlue, isHollow: true);
        // Opens the ceiling at 104 and the roof at 105, so that the room reaches up into the
        // hollow dome.
        meeting.Disc(0, 0, Ceiling - Floor, Ceiling - Floor + 1, 7, Cell.Air);
    }

    /// <summary>A plate that is thickest in the middle, with two wings at the stern and the engines between them.</summary>
    private static void Body(Site site)
    {
        foreach (var (x, z) in new Plot(_layout.Min.X, _layout.Min.Z, _layout.Max.X, _layout.Max.Z).Cells)
        {
            // Distances from the centre (77, 62) as fractions of the hull's half width and half
            // length.
            var (across, along) = (Math.Abs(x - 77) / 65.5f, Math.Abs(z - 62) / 58.5f);
            // This is 1 at the centre, 0 on the rim and negative outside. The power of 3.6 gives
            // an outline between an ellipse and a rectangle.
            var inside = 1 - MathF.Pow(across, 3.6f) - MathF.Pow(along, 3.6f);
            // The inner edge of a wing moves outwards towards the stern. At z = 100 a wing covers
            // distances of 33 to 60 cells from the middle line, and at z = 120 it starts at 46.
            var isWing = z > 80 && across < 0.92f && across > 0.5f + (z - 100) * 0.0098f;
            if (inside < 0 && !isWing)
                continue;
            // The plate reaches down to 87 at the centre and to 97 at the rim. Wing cells can have
            // a negative value, which Math.Max turns into 0; otherwise the lower end would rise
            // above the floor.
            site.Column(x, z, Floor - 1 - (int)(Math.Max(inside, 0) * 10), Floor, Mix.Layers(2, Plaster.Gray, IronBlock));
            // Red marks the rim and the outer edges of the wings. The grey lines repeat every 8
            // cells and pass through the centre, as 77 % 8 is 5 and 62 % 8 is 6.
            site[x, Floor, z] = inside is > 0 and < 0.12f || isWing && across > 0.85f ? Plaster.Red : x % 8 == 5 || z % 8 == 6
                ? Plaster.Gray : Plaster.LightGray;
        }
        foreach (var x in new[] { 57, 77, 97 })
        {
            for (var z = 115; z <= 141; z++)
            {
                // Each step adds one thin upright slice. The radius stays at 6.4 up to z = 132,
                // then shrinks from 4.95 at 133 to 0.55 at 141, which forms the glowing tail.
                site.Ball(x, Floor - 2, z, z < 133 ? 6.4f : (142 - z) * 0.55f, z < 133 ? 6.4f : (142 - z) * 0.55f, 0.5f,
                    z >= 133 ? SeaLantern : z % 6 == 0 ? Plaster.Red : IronBlock);
            }
        }
    }

    private static void Shell(Site site, Plot inside, MapBlock color, int ceiling) => site
        .Fill(inside.Grown(1), Floor, ceiling,
            new Mix((x, y, z) => (x + z) % 5 == 0 ? IronBlock : y == Floor + 1 || y == ceiling - 1 ? color : Quartz))
        .Floor(inside.Grown(1), ceiling + 1, color).Floor(inside.Grown(-1), ceiling + 1, Mix.Checker(Quartz, IronBlock, 4));

    private static void Hollow(Site site, Plot inside, MapBlock color, int ceiling)
    {
        // Only the inside is cleared, so the walls of the shell, one cell further out, remain.
        site.Fill(inside, Floor + 1, ceiling - 1, Cell.Air);
        foreach (var (x, z) in inside.Cells)
        {
            // Lamps repeat every 4 cells, starting one cell from the corner: 56, 60, 64 and so on
            // for a room that starts at 55.
            var isLit = (x - inside.X1) % 4 == 1 && (z - inside.Z1) % 4 == 1;
            // The coloured ring needs a plot at least five cells wide. The corridors are narrower,
            // so theirs is plain stone between grey edges.
            site[x, Floor, z] = inside.DepthOf(x, z) == 0 ? Plaster.Gray : inside.DepthOf(x, z) == 2 ? color : SmoothStone;
            site[x, ceiling, z] = isLit ? SeaLantern : IronBlock;
            if (isLit)
                site[x, Floor + 4, z] = Torch;
        }
    }

    /// <summary>Glass in the walls that have the open deck behind them.</summary>
    private static void Portholes(Site site, Plot[] inside)
    {
        foreach (var wall in inside.SelectMany(plot =>
            Compass.All.Select(side => (Site: site.Along(plot, Floor, side), Length: plot.LengthOf(side)))))
        {
            // With a wall of 23 cells, panes start at 3, 11 and 19. The condition keeps two cells
            // of wall after the last pane, and the short ends of corridors get none.
            for (var x = 3; x + 3 < wall.Length; x += 8)
            {
                if (IsOuter(wall.Site, x) && IsOuter(wall.Site, x + 1))
                    wall.Site.Fill(x, 2, -1, x + 1, 3, -1, StainedGlass.Blue);
            }
        }

        // Row 5 tells the open deck from a corridor: both have air in row 2, but the corridor's
        // ceiling fills row 5. The last test leaves doorways open.
        static bool IsOuter(Site wall, int x) => wall[x, 2, -2].IsAir && wall[x, 5, -2].IsAir && !wall[x, 2, -1].IsAir;
    }

    /// <summary>Unseen blocks keep the furniture off what belongs to the game, until all of it stands.</summary>
    private static void Furnish(Site site)
    {
        Plot[] reserved = [.. _keptFree, .. _layout.Rooms.Select(room => Plot.Around(room.Device.X, room.Device.Z, 2))];
        // Cells with something solid above the floor, such as walls, are left out, or the cleanup
        // would knock holes into them. The list is fixed here so that the cleanup visits the same
        // cells, even if furniture has changed the answer since.
        var cells = reserved.SelectMany(plot => plot.Cells).Where(cell => site[cell.X, Floor + 1, cell.Z].IsAir).ToList();
        cells.ForEach(cell => site[cell.X, Floor + 2, cell.Z] = Blocks.Barrier);
        foreach (var (plot, _, furnishing) in _rooms)
            site.Furnish(plot, Floor, furnishing);
        cells.ForEach(cell => site[cell.X, Floor + 2, cell.Z] = Cell.Air);
        foreach (var corridor in _corridors.Where(plot => Math.Max(plot.Width, plot.Depth) > 15))
        {
            site.Furnish(corridor, Floor,
                new Furnishing { Walls = [ServerRack, Terminal, Pieces.Shrub, Plaster.Orange], Density = 0.1f });
        }
    }
}
