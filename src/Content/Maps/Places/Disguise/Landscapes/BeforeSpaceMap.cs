/*
 * Builds a desert launch site around a tower with stairs and a rocket with cabins. Build shapes
 * the mesas, lays roads and the pad, then hands each structure a Site moved to its own origin,
 * except FuelFarm, which works in map coordinates. Rocket and Tower must agree: both step through
 * their height by Stage and Stages, and the distance from TowerX to RocketX sets the length of the
 * bridges. Clutter, cacti and the enclosure come last, once the structures stand.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A launch site in the red desert: a rocket at its tower, mission control, a hangar and the fuel farm.</summary>
internal static class BeforeSpaceMap
{
    private const int Ground = 2, Feet = Ground + 1, RocketX = 72, RocketZ = 74, TowerX = RocketX - 19;

    /// <summary>
    /// The number of rows between two platforms of the tower, each of which has a cabin of the rocket beside it, and their
    /// number.
    /// </summary>
    private const int Stage = 12, Stages = 4;

    public static readonly MapPlan Plan = new(MapLayouts.Named("BeforeSpace"), Build)
    {
        Decor = Decor.Tub(IronBlock, JungleLeaves, PilotChair),
        Start = (new(64.5f, Feet, 16.5f), new(-24, 4)),
        IconView = (new(42, 22, -30), new(54, 33, 70)),
    };

    private static readonly Plot _pad = (44, 56, 90, 92), _crawlerway = (59, 8, 69, 56), _ringRoad = (9, 40, 117, 50);

    private static readonly HouseStyle _style = new(Plaster.White, Plaster.Blue)
    {
        Bay = 5, Height = 4, Windows = WindowShape.Wide, Glazing = StainedPane.LightBlue, Floor = PolishedDiorite, Door = null,
        Ceiling = IronBlock,
        InnerWall = Mix.Panelled(Plaster.Blue, Plaster.LightGray), Light = SeaLantern, Joinery = BlockSet.Quartz,
        RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz, Rug = (Carpet.Blue, Carpet.Gray), HasPaintings = true,
    };

    private static readonly Piece
        _spaceSuit = Piece.Row(Wool.White).Under(StainedGlass.Orange),
        _satellite = Piece.Row(LapisBlock, GoldBlock, LapisBlock).Under(Cell.Air, IronBars),
        _fuel = Piece.Row(Plaster.Red, Plaster.White).Under(Plaster.Red);

    private static readonly Furnishing _controlRoom = new()
    {
        Middle = [Pieces.Workplaces, Pieces.Consoles], Walls = [Pieces.Servers, OrangeConsole, RedstoneBlock, Pieces.WaterCooler],
        Floor = Wool.Gray,
    };

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + site.Rim(x, z, 8) * MesaHeight(x, z),
            RedSand, Mix.Layers(2, HardenedClay, Terracotta.Orange, Terracotta.White, Terracotta.Red));
        site.Roads(Ground, _crawlerway, _ringRoad);
        site.Floor(_pad, Ground, Mix.Checker(SmoothStone, PolishedAndesite, 4));
        // A wall one row high at ground level, so it recolours the outermost cells of the pad
        // instead of rising above them.
        site.Walls(_pad, Ground, Ground, Mix.Checker(Plaster.Yellow, Plaster.Black, 2));
        Rocket(site.At(RocketX, Ground, RocketZ));
        Tower(site.At(TowerX, Ground, RocketZ));
        MissionControl(site.At(33, Ground, 14));
        Hangar(site.At(24, Ground, 56));
        Quarters(site.At(95, Ground, 14));
        FuelFarm(site);
        site.At(74, Feet, 46, Right).Lorry(12, Plaster.White, Plaster.Red);
        site.ScatterOutside(_pad, Ground, 36, [_fuel, _satellite, .. Pieces.WorksClutter]);
        site.ScatterOutside(site.Whole.Grown(-7), Ground, 110, _fuel, Pieces.Crates, HardenedClay, Sandstone, Pieces.Ores);
        site.Grove(site.Whole.Grown(-2), 9, RedSand, (cactus, luck) => cactus.Column(0, 0, 0, 1 + (int)(luck * 3), Cactus));
        site.Scatter(site.Whole, 0.015f, DeadBush).Enclose(site.Whole);
    }

    /// <summary>
    /// Gives 2 where either ramp is 0 and 17 where both are 1. Land multiplies this by the rim
    /// factor, so a rim of 0 keeps the ground flat.
    /// </summary>
    private static float MesaHeight(int x, int z) => 2 + 15 * Noise.Ramp(0.3f, 0.6f, Noise.Wave(x, z, 17)) * Noise.Ramp(0, 40, z);

    private static void Rocket(Site site)
    {
        const float Radius = 6.4f;
        const int Nozzle = 6, Shoulder = 58;
        // Here y counts from the rocket's base. Black fills rows 21 to 23 and 45 to 47 in two
        // opposite quarters, where x > 0 and z > 0 are both true or both false; red bands lie at
        // rows 6, 30 and 54, and the rest is white.
        var skin = new Mix((x, y, z) => y % Stage > 8 && y / Stage % 2 == 1 && x > 0 == z > 0 ? Plaster.Black
            : y % (2 * Stage) == 6 ? Plaster.Red : Plaster.White);
        site.Cone(0, 0, 3, 9, 5, CoalBlock).Disc(0, 0, Nozzle, Shoulder, Radius, skin);
        site.Dome(0, Shoulder + 1, 0, Radius, 16, Plaster.Red).Column(0, 0, Shoulder + 17, Shoulder + 22, IronBlock);
        // The boosters on the tower side stand at z = -7 and 7, which leaves the bridges, z -2 to
        // 2, a free way to the hull.
        foreach (var flank in new[] { site.At(8, 0, -6), site.At(8, 0, 6), site.At(-7, 0, -7), site.At(-7, 0, 7) })
        {
            flank.Cone(0, 0, 1, 6, 3.4f, Plaster.Gray);
            flank.Disc(0, 0, 4, 28, 2.9f, Mix.Layers(6, Plaster.Orange, Plaster.Orange, Plaster.White));
            flank.Cone(0, 0, 29, 7, 2.9f, Plaster.White);
        }
        var instruments = new Mix((OrangeConsole, 2), (GreenConsole, 1), (IronBlock, 2), (LapisBlock, 1), (Cell.Air, 3));
        for (var floor = Stage; floor <= Stages * Stage; floor += Stage)
        {
            // The hull is solid, so each cabin is carved out of it: four rows of air over an iron
            // floor. The instruments ring the wall first, and the clearing at x -6 to -5 then cuts
            // the doorway through ring and hull; in the other order instruments could block it.
            site.Disc(0, 0, floor + 1, floor + 4, Radius - 1.2f, Cell.Air).Disc(0, 0, floor, floor, Radius - 1.2f, IronBlock);
            site.Ring(0, 0, floor + 1, floor + 1, Radius - 1.2f, instruments);
            site.Disc(0, 0, floor + 5, floor + 5, 2, SeaLantern).Clear(-6, floor + 1, -1, -5, floor + 3, 1);
            site.Fill(-1, floor + 2, -6, 1, floor + 3, -6, StainedGlass.LightBlue).Brighten(Plot.Around(0, 0, 3), floor + 4);
            site.Scatter(Plot.Around(0, 0, 4), floor, 6, _spaceSuit, PilotChair, OrangeConsole, _satellite, GoldBlock, Terminal);
        }
    }

    private static void Tower(Site site)
    {
        const int Top = Stages * Stage;
        var frame = Plot.Around(0, 0, 6);
        // Ends at local x = 72 - 53 - 7 = 12, one cell before the cabin door, which starts six
        // cells left of the rocket's centre (19 - 6 = 13). It begins on the frame itself so that
        // the clearing for the walkway also opens the railing.
        Plot bridge = (frame.X2, -2, RocketX - TowerX - 7, 2);
        site.Lattice(frame, 0, Top + Stage, Plaster.Red).Floor(frame, Top + Stage, Plaster.Red);
        site.Column(0, 0, Top + Stage, Top + Stage + 10, IronBars).Put(0, Top + Stage + 11, 0, RedstoneBlock);
        for (var floor = Stage; floor <= Top; floor += Stage)
        {
            site.Floor(frame.Grown(-1), floor, SmoothStone).Walls(frame, floor + 1, floor + 1, IronBars);
            site.Floor(bridge, floor, IronBlock).Floor(bridge, floor + 1, IronBars);
            // Clears the middle, z -1 to 1, of the bars just laid, so that those at z = -2 and 2
            // remain as rails.
            site.Fill(bridge with { Z1 = -1, Z2 = 1 }, floor + 1, floor + 3, Cell.Air);
        }
        site.WindingStairs(Top, BlockSet.StoneBrick);
        // Starts at 0, not at Stage, to dress and light the ground level too.
        for (var floor = 0; floor <= Top; floor += Stage)
            site.Scatter(frame, floor, 4, IronBlock, NoteBlock, Tnt, Plaster.Red).Brighten(frame.Grown(-1), floor + 4);
    }

    private static void MissionControl(Site site)
    {
        new House(_style, "##ovvvmm hhhhhhhh wcccccoo eccccckk", "##oooyyy hhhhhhhh o^^^^^ff _^^^^^__")
            .With('c', _controlRoom).Entrance(Backward, 0, 3).Entrance(Right, 2).Entrance(Forward, 4).Entrance(Left, 2)
            .BuildCentred(site);
        // The chain stays at row 13, so the clutter at -1 lands on row 12, the same row that
        // Quarters uses for its two storeys.
        site.At(0, 13, 1).Sign("LAUNCH", Plaster.White, Plaster.Blue).Scatter((-18, 4, 18, 18), -1, 10, Pieces.RoofClutter);
        site.Dome(13, 13, 15, 4.4f, 6, Mix.Checker(Plaster.White, Quartz));
    }

    /// <summary>Builds the hangar, in which the first stage of the next rocket lies on trestles.</summary>
    private static void Hangar(Site site)
    {
        const int Length = 38;
        Plot floor = (-12, 1, 12, Length - 2);
        site.Floor(floor.Grown(2), 0, SmoothStone);
        site.At(0, 1, 0).Vault(14.4f, 17, Length, Structures.Ribbed(6, Plaster.Blue, IronBlock), Mix.Layers(4, IronBlock, Glass));
        site.Clear(-6, 1, 0, 6, 9, 0).Clear(-2, 1, Length - 1, 2, 4, Length - 1).Clear(13, 1, 16, 14, 3, 19);
        // The tube's lowest row is 7 - 3 = 4, so the trestles end at row 3. The coal core is laid
        // second and is three cells longer, which replaces the heart of the stage and lets a
        // nozzle stick out at the far end.
        site.At(0, 7, 8).Tube(3.4f, 22, new Mix((_, _, z) => z % 7 == 0 ? Plaster.Red : Plaster.White)).Tube(2.3f, 25, CoalBlock);
        site.Fill(-2, 1, 11, 2, 3, 11, Plaster.Yellow).Fill(-2, 1, 26, 2, 3, 26, Plaster.Yellow);
        site.Scatter(floor, 0, 40, Pieces.Workbench, Pieces.Machine, _satellite, _spaceSuit, Pieces.Crates, IronBlock,
            SeaLantern);
        site.Brighten(floor, 3).Brighten(floor.Grown(-3), 11);
    }

    private static void Quarters(Site site)
    {
        var dressing = new Furnishing { Walls = [_spaceSuit, Pieces.Lockers], Middle = [Pieces.Bench, _spaceSuit] };
        new House(_style with { Trim = Plaster.Orange }, "##kkddd hhhhhhh ppphaaa ppphaaa", "##wbbBB hhhhhhh lllh___ lllh___")
            .With('a', dressing).Entrance(Backward, 3).Entrance(Left, 2).Entrance(Forward, 5).BuildCentred(site);
        site.Scatter((-16, 2, 16, 18), 12, 8, Pieces.RoofClutter).At(-22, 1, 2, Right).Mirrored().ParkedCars(3);
    }

    private static void FuelFarm(Site site)
    {
        const int TankX = 106, Equator = Feet + 10;
        foreach (var z in new[] { 60, 76, 92 })
        {
            site.Lattice(Plot.Around(TankX, z, 4), Feet, Feet + 7, IronBlock);
            // This Site isn't moved, so y is a map row and matches Equator = 13. The corner posts
            // stand about 5.7 cells from the centre, where the ball's underside lies some three
            // rows below the equator, so their last row, 10, just reaches it.
            site.Ball(TankX, Equator, z, 6.4f, 6.4f, 6.4f, new Mix((_, y, _) => y == Equator ? Plaster.Green : Plaster.White));
            site.Beam((_pad.X2 - 2, Feet + 5, z), (TankX - 4, Feet + 5, z), Plaster.Yellow);
            site.Column(_pad.X2 - 2, z, Feet, Feet + 4, Plaster.Yellow);
        }
    }
}
