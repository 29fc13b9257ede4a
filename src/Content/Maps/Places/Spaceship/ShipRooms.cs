using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>The furniture and colours of a room of the spaceship.</summary>
/// <param name="Inside">The cells between the walls of the room.</param>
/// <param name="Color">The colour of the room's stripes and door frames, which is similar to that of its marker.</param>
/// <param name="Lamp">The block of the lamps in the ceiling.</param>
/// <param name="IsLit">
/// Returns whether there is a lamp at a distance in cells from the corner of the room, along x and z.
/// </param>
/// <param name="Build">Builds things that are too large for a piece of furniture.</param>
internal sealed record ShipRoom(
    Plot Inside, MapBlock Color, Mix Floor, MapBlock Lamp, Func<int, int, bool> IsLit, Action<Site> Build)
{
    public int Ceiling { get; init; } = ShipRooms.Floor + 6;
    public MapBlock Wall { get; init; } = Quartz;
    public MapBlock Roof { get; init; } = IronBlock;
    public Furnishing Furnishing { get; init; } = new();
}

/// <summary>The rooms of the spaceship, in the order of its layout.</summary>
internal static class ShipRooms
{
    public const int Floor = 98;

    private const int Feet = Floor + 1;

    private static readonly Mix _hazard = Mix.Checker(Plaster.Yellow, Plaster.Black);

    private static readonly Piece
        _canisters = Piece.Row(IronBlock, IronBlock).Under(StainedGlass.Lime, StainedGlass.Orange),
        _boxes = Piece.Row(Plaster.Orange, Plaster.Purple).Under(Plaster.Cyan),
        _medicine = Piece.Row(Counter, WhiteShelf).Under(StainedGlass.Cyan),
        _monitor = Piece.Row(Counter).Under(Computer);

    public static readonly ShipRoom[] All =
    [
        new((55, 51, 77, 73), Plaster.LightBlue, Bands(66, 62, Plaster.White, Plaster.LightBlue, Plaster.Blue), SeaLantern,
            (x, z) => x is 2 or 20 && z % 3 == 1 || z is 2 or 20 && x % 3 == 1, Meeting)
        {
            Furnishing = new() { Walls = [Piece.Row(PilotChair, PilotChair), Pieces.Shrub], Density = 0.2f },
        },
        new((53, 97, 71, 113), Plaster.Green, Mix.Checker(IronBlock, Plaster.Gray, 2), Glowstone,
            (x, z) => x is 1 or 8 or 9 or 17 && z % 4 == 1, Engine)
        {
            Ceiling = Floor + 9, Wall = Plaster.Gray,
            Furnishing = new() { Walls = [Pieces.Workbench, _canisters, Pieces.Barrels, Furnace, Cauldron], Density = 0.6f },
        },
        new((101, 87, 115, 101), Plaster.Lime, Mix.Patches(4, Plaster.Green, SmoothStone, SmoothStone, Plaster.Brown), Lamp,
            (x, z) => x % 6 == 1 && z % 4 == 2, Trash)
        {
            Wall = Plaster.LightGray,
            Furnishing = new() { Walls = [Cauldron, Pieces.Barrels, Sponge, Slime, Pieces.Hay, Pieces.Crates], Density = 0.7f },
        },
        new((34, 75, 46, 89), Plaster.Yellow, Mix.Stripes(1, Plaster.Black, Plaster.Gray), Glowstone, (x, z) => x == 6 && z % 3 > 0,
            Electrical)
        {
            Wall = Plaster.Gray, Furnishing = new() { Walls = [RedstoneBlock, Pieces.Servers], Density = 0.3f },
        },
        new((83, 77, 97, 89), Plaster.Purple, Mix.Checker(SmoothStone, Plaster.Purple, 3), SeaLantern,
            (x, z) => x % 5 == 2 && z % 5 < 2, Utility)
        {
            Furnishing = new() { Walls = [Pieces.Lockers, _boxes, Pieces.Workbench, Pieces.CrateStack, Pieces.GoodsShelf], Density = 0.9f },
        },
        new((16, 50, 28, 68), Plaster.Orange, Mix.Checker(Quartz, Plaster.Orange, 2), Glowstone, (x, z) => x % 5 == 2 && z % 4 == 1,
            Cafeteria)
        {
            Furnishing = new() { Once = [Pieces.Fridge], Walls = [Pieces.CakeCounter, Pieces.WaterCooler, _monitor], Density = 0.4f },
        },
        new((119, 50, 136, 69), Plaster.Gray, Mix.Checker(Plaster.LightGray, Plaster.Blue, 6), SeaLantern,
            (x, z) => z % 6 == 3 && x % 6 > 1, Workspace)
        {
            Furnishing = new()
            {
                Middle = [Pieces.Workplaces], Walls = [Pieces.Files, Pieces.CopyCorner, Pieces.WaterCooler, Pieces.Shrub], Density = 0.6f,
            },
        },
        new((31, 35, 45, 46), Plaster.Red, Grass, SeaLantern, (x, z) => x is 3 or 11 && z % 4 == 1, Flowers)
        {
            Ceiling = Floor + 9, Roof = Glass,
        },
        new((77, 29, 91, 43), Plaster.LightGray, Quartz, SeaLantern, (x, z) => x % 4 == 3 && z % 4 < 2, Medbay)
        {
            Furnishing = new()
            {
                Once = [Pieces.SickBed], Density = 1,
                Walls = [_medicine, Pieces.LabBench, _monitor, Pieces.KitchenUnit, Pieces.SingleBed, Piece.Row(Counter, Counter)],
            },
        },
        new((123, 34, 137, 45), Plaster.Blue, Mix.Checker(SprucePlanks, OakPlanks, 3), Lamp, (x, z) => x % 5 == 2 && z is 3 or 8,
            Quarters)
        {
            Wall = Plaster.LightBlue,
            Furnishing = new()
            {
                Once = [Pieces.BunkBed, Pieces.BunkBed, Pieces.BunkBed, Pieces.BunkBed, Pieces.Wardrobe],
                Walls = [Pieces.BunkBed, Pieces.Lockers, Pieces.LowBookcase, Pieces.FloorLamp], Density = 0.8f,
            },
        },
        new((31, 16, 43, 25), Plaster.White, Mix.Checker(Quartz, Plaster.LightBlue), SeaLantern, (x, z) => x % 4 == 1 && z is 3 or 6,
            Toilets)
        {
            Furnishing = new() { Walls = [Pieces.Washer, Piece.Row(Sink, Sink), Pieces.Shrub], Density = 0.6f },
        },
        new((51, 18, 65, 32), Plaster.Lime, Mix.Stripes(3, SmoothStone, Plaster.Gray), Lamp, (x, z) => x % 7 == 3 && z % 4 == 2,
            Machines)
        {
            Wall = Plaster.LightGray,
            Furnishing = new() { Walls = [Pieces.Machine, Pieces.Consoles, _canisters, Pieces.Ores], Density = 0.6f },
        },
        new((99, 18, 119, 37), Plaster.Yellow, Bands(109, 28, Plaster.Black, Plaster.Yellow, IronBlock), Glowstone,
            (x, z) => x is 1 or 19 && z % 4 == 2, Reactor)
        {
            Ceiling = Floor + 13, Wall = Plaster.Gray,
            Furnishing = new() { Walls = [_canisters, Pieces.Servers, Pieces.Consoles], Density = 0.35f },
        },
    ];

    /// <summary>Furnishes all rooms, and leaves space around the vents and the game's own furniture.</summary>
    public static void Furnish(Site site, SpaceshipLayout layout, (int X, int Z)[] vents)
    {
        foreach (var room in All)
            room.Build(site);
        // Invisible blocks keep the space around levers and vents free until all furniture is placed.
        var reserved = layout.Rooms.Select(room => Plot.Around(room.Device.X, room.Device.Z, 2))
            .Concat(vents.Select(vent => Plot.Around(vent.X, vent.Z, 1))).SelectMany(plot => plot.Cells)
            .Where(cell => site[cell.X, Feet + 1, cell.Z].IsAir).Distinct().ToList();
        reserved.ForEach(cell => site[cell.X, Feet + 1, cell.Z] = Blocks.Barrier);
        foreach (var room in All)
            site.Furnish(room.Inside, Floor, room.Furnishing);
        reserved.ForEach(cell => site[cell.X, Feet + 1, cell.Z] = Cell.Air);
    }

    /// <summary>Returns a material of rings around a position, each three cells wide.</summary>
    private static Mix Bands(int x, int z, params MapBlock[] blocks) =>
        new((cellX, _, cellZ) => blocks[(int)(float.Hypot(cellX - x, cellZ - z) / 3) % blocks.Length]);

    /// <summary>Builds a dome of glass over the meeting table.</summary>
    private static void Meeting(Site site)
    {
        var table = site.At(66, Floor, 62);
        var dome = new Mix((x, y, z) => y < 1 || x == 0 || z == 0 ? IronBlock : Glass);
        table.Dome(0, 7, 0, 9.4f, 6.4f, dome, isHollow: true).Disc(0, 0, 6, 7, 8, Cell.Air);
        foreach (var corner in Compass.All.Select(side => table.At(0, 0, 0, side)))
            corner.Column(8, 8, 1, 5, new Mix((_, y, _) => y % 2 == 0 ? SeaLantern : QuartzPillar));
    }

    /// <summary>Builds two turbines with fire behind their windows.</summary>
    private static void Engine(Site site)
    {
        var turbine = new Mix((x, y, z) => float.Hypot(x, y) switch
        {
            _ when z == 0 => float.Hypot(x, y) < 2 ? Fan : Plaster.Orange,
            < 1.5f => Magma,
            _ => (z % 5) switch { 0 => Plaster.Orange, 1 or 4 => IronBlock, _ => StainedGlass.Orange },
        });
        foreach (var x in new[] { 58, 65 })
        {
            site.At(x, Feet + 2, 101).Tube(2.6f, 11, turbine);
            site.Fill(x - 1, Feet, 112, x + 1, Feet + 3, 113, Plaster.Gray).Fill(x, Feet + 5, 103, x, Floor + 8, 103, IronBars);
        }
    }

    /// <summary>Builds a bin full of rubbish, and the chute from which it falls.</summary>
    private static void Trash(Site site)
    {
        var bin = new Plot(106, 90, 112, 96);
        var rubbish = new Mix((Slime, 2), (Sponge, 2), (CoalBlock, 1), (HayBlock, 1), (Melon, 1), (Cobblestone, 2), (Wool.Brown, 1));
        site.Walls(bin, Feet, Feet, _hazard).Walls(bin, Feet + 1, Feet + 1, IronBars);
        foreach (var (x, z) in bin.Grown(-1).Cells)
            site.Column(x, z, Feet, Feet + bin.DepthOf(x, z) - (Noise.Grain(x, z) < 0.3f ? 1 : 0), rubbish);
        site.Disc(109, 93, Floor + 5, Floor + 5, 2.4f, Plaster.Lime).Disc(109, 93, Floor + 5, Floor + 5, 1.4f, CoalBlock);
    }

    /// <summary>Builds racks with cables overhead, and a coil between them.</summary>
    private static void Electrical(Site site)
    {
        foreach (var (x, side) in new[] { (37, Left), (38, Right), (43, Left), (44, Right) })
            site.Fill(x, Feet, 78, x, Feet + 1, 86, ServerRack.Facing(side));
        foreach (var (index, cable) in new[] { Plaster.Red, Plaster.Yellow, Plaster.Blue }.Index())
            site.Fill(36, Floor + 5, 78 + 3 * index, 45, Floor + 5, 78 + 3 * index, cable);
        site.Column(41, 82, Feet, Floor + 5, new Mix((_, y, _) => y == Feet ? RedstoneBlock : y % 2 == 0 ? Glowstone : Plaster.Orange));
    }

    /// <summary>Builds stacks of containers, and a gantry that carries a crate over the marked lane.</summary>
    private static void Utility(Site site)
    {
        const int Height = 2;
        site.Fill(86, Floor, 84, 93, Floor, 86, _hazard);
        Container((94, 82, 96, 87), Feet, Plaster.Purple, Powder.Purple);
        Container((94, 82, 96, 87), Feet + Height, Plaster.Cyan, Powder.Cyan);
        Container((86, 80, 89, 82), Feet, Plaster.Orange, Powder.Orange);
        Container((87, 80, 89, 82), Feet + Height, Plaster.Yellow, Powder.Yellow);

        site.Fill(84, Floor + 5, 85, 96, Floor + 5, 85, Plaster.Yellow).Fill(90, Floor + 5, 84, 91, Floor + 5, 86, Plaster.Black);
        site.Column(90, 85, Feet + 3, Feet + 3, IronBars).Fill(90, Feet + 2, 85, 91, Feet + 2, 86, SprucePlanks);

        void Container(Plot box, int bottom, MapBlock paint, MapBlock groove)
        {
            // The container's sheet metal has grooves, and its corners are of iron.
            site.Fill(box, bottom, bottom + Height - 1, new Mix((x, _, z) => (x + z) % 2 == 0 ? paint : groove));
            foreach (var (x, z) in box.Corners)
                site.Column(x, z, bottom, bottom + Height - 1, IronBlock);
        }
    }

    /// <summary>Builds two long tables.</summary>
    private static void Cafeteria(Site site)
    {
        for (var x = 19; x <= 24; x++)
        {
            foreach (var z in new[] { 61, 65 })
            {
                site.Put(x, Feet, z, QuartzSlab.Upper);
                if (x % 2 == 0)
                    site.Put(x, Feet, z - 1, OfficeChair).Put(x, Feet, z + 1, OfficeChair.Facing(Backward));
                if (x == 21)
                    site.Put(x, Feet + 1, z, Cake);
            }
        }
    }

    /// <summary>Builds a globe behind the fence that the game puts there.</summary>
    private static void Workspace(Site site) => site
        .Put(125, Feet, 58, Beacon)
        .Ball(125, Feet + 2, 58, 1.8f, 1.8f, 1.8f, new Mix((EmeraldBlock, 2), (LapisBlock, 3), (SnowBlock, 1)));

    /// <summary>Builds beds with flowers and trees between two paths, and a pond.</summary>
    private static void Flowers(Site site)
    {
        var flowers = new Mix((Poppy, 2), (RedTulip, 3), (OrangeTulip, 1), (Allium, 1), (OxeyeDaisy, 1), (Dandelion, 1), (Fern, 2));
        site.Floor((39, 35, 42, 46), Floor, OakPlanks).Floor((31, 40, 45, 42), Floor, OakPlanks);
        site.Floor((32, 36, 35, 38), Floor, Water).Put(33, Feet, 37, LilyPad).Put(35, Feet, 36, LilyPad);
        site.SlimTree(37, Feet, 37, 6, 1.8f, BirchWood, BirchLeaves).SlimTree(32, Feet, 45, 6, 1.6f, OakWood, OakLeaves);
        site.SlimTree(44, Feet, 46, 5, 1.3f, AcaciaWood, AcaciaLeaves);
        var lever = Plot.Around(36, 46, 1);
        foreach (var (x, z) in new Plot(31, 35, 45, 46).Cells.Where(cell => Noise.Grain(cell.X, cell.Z) < 0.45f))
        {
            if (!lever.Contains(x, z))
                site.Plant(x, Feet, z, flowers.At(x, Feet, z));
        }
    }

    /// <summary>Builds a red cross on the floor and one on the wall, and beds with curtains between them.</summary>
    private static void Medbay(Site site)
    {
        foreach (var x in new[] { 86, 90 })
            site.Place(x, Feet, 43, Backward, Pieces.SickBed).Fill(x - 3, Feet, 42, x - 3, Feet + 1, 43, StainedPane.LightBlue);
        site.Fill(83, Floor, 33, 85, Floor, 39, Plaster.Red).Fill(81, Floor, 35, 87, Floor, 37, Plaster.Red);
        site.Column(88, 28, Feet + 1, Feet + 3, Plaster.Red).Fill(87, Feet + 2, 28, 89, Feet + 2, 28, Plaster.Red);
    }

    private static void Quarters(Site site) => site.Rug(127, Feet, 37, 132, 42, Carpet.Blue, Carpet.LightBlue);

    /// <summary>Builds two rows of toilets between panes, basins with mirrors, and a bath in the floor.</summary>
    private static void Toilets(Site site)
    {
        foreach (var row in new[] { site.At(43, Feet, 25, Backward), site.At(31, Feet, 23, Right) })
        {
            for (var x = 0; x < 6; x += 2)
                row.Put(x, 0, 0, QuartzStairs).Fill(x + 1, 0, 0, x + 1, 1, 1, StainedPane.LightBlue);
        }
        foreach (var x in new[] { 32, 33, 34, 35, 41, 42, 43 })
            site.Put(x, Feet, 16, Sink).Fill(x, Feet + 1, 15, x, Feet + 2, 15, StainedGlass.LightBlue);
        site.Floor((35, 19, 40, 22), Floor, Plaster.Blue).Floor((36, 20, 39, 21), Floor, Water);
    }

    /// <summary>Builds a conveyor belt with three presses, and a gear on the wall.</summary>
    private static void Machines(Site site)
    {
        site.Fill(54, Feet, 22, 62, Feet, 23, Mix.Stripes(1, Plaster.Black, Plaster.Gray));
        foreach (var (x, ware) in new[] { (54, IronOre), (56, IronOre), (57, IronBlock), (59, IronBlock), (60, Dispenser), (62, Dispenser) })
            site.Put(x, Feet + 1, 22 + x % 2, ware);
        foreach (var x in new[] { 55, 58, 61 })
        {
            site.Fill(x, Feet, 21, x, Floor + 5, 21, Plaster.Lime).Fill(x, Feet, 24, x, Floor + 5, 24, Plaster.Lime);
            site.Fill(x, Floor + 5, 21, x, Floor + 5, 24, Plaster.Lime).Fill(x, Floor + 4, 22, x, Floor + 4, 23, DiamondBlock);
        }
        site.At(54, Feet + 2, 32).Tube(2.3f, 1, new Mix((x, y, _) => (x, y) == (0, 0) ? IronBlock : Plaster.Yellow));
    }

    /// <summary>Builds a glowing core in a cylinder of glass, as high as the room.</summary>
    private static void Reactor(Site site)
    {
        const int Top = Floor + 12;
        var core = site.At(109, 0, 28);
        core.Disc(0, 0, Floor, Floor, 5.4f, _hazard);
        core.Ring(0, 0, Feet, Top, 3.4f, new Mix((_, y, _) => y % 5 == Feet % 5 ? IronBlock : StainedGlass.Cyan));
        core.Disc(0, 0, Feet, Top, 1.5f, new Mix((_, y, _) => y % 5 == Feet % 5 ? DiamondBlock : SeaLantern));
        foreach (var arm in Compass.All.Select(side => core.At(0, 0, 0, side)))
            arm.Fill(0, Floor + 8, 4, 0, Floor + 8, 8, Plaster.Orange);
    }
}
