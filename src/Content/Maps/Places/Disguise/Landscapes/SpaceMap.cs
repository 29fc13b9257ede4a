/*
 * Builds one fixed map: Plan hands Build to the map system, and Build fills the site it is given.
 * Build raises the cratered ground first, sets the garden at the centre with four modules around
 * it, then adds the saucer, dish, ringed planet and rovers, and plants the wilds last. The crater
 * table is shared by Height, which digs the bowls, and Wilderness, which plants crystals in them.
 * Each helper counts its coordinates from the site it receives, so a turned site turns the whole
 * structure.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>
/// An outpost on a violet planet: a garden under glass, four modules, a flying saucer, and a ringed planet in the sky.
/// </summary>
internal static class SpaceMap
{
    private const int Ground = 7, Feet = Ground + 1, Middle = 80, DomeRadius = 21, ModuleDistance = 33;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Space"), Build)
    {
        Decor = Decor.Tub(Quartz, JungleLeaves, PilotChair),
        Start = (new(52.5f, Feet, 52.5f), new(-16, 42)),
        IconView = (new(34, 34, 20), new(88, 24, 90)),
    };

    /// <summary>
    /// Height digs a bowl for each entry and Wilderness grows a crystal of size Radius + 3 at its
    /// centre, so a new entry gets both.
    /// </summary>
    private static readonly (int X, int Z, int Radius)[] _craters = [(120, 38, 18), (30, 34, 11), (56, 138, 8), (140, 102, 7)];

    private static readonly HouseStyle _style = new(Mix.Panelled(Plaster.Orange, Plaster.White), IronBlock)
    {
        Bay = 5, Height = 4, Floor = SmoothStone, InnerWall = Mix.Panelled(Plaster.Cyan, Quartz), Ceiling = IronBlock,
        Light = SeaLantern, Door = null, Windows = WindowShape.Wide, Glazing = StainedGlass.Cyan, Joinery = BlockSet.Quartz,
        RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz, Deck = Plaster.LightGray, Rug = (Carpet.Cyan, Carpet.White),
    };

    private static readonly Piece
        _tanks = Piece.Row(IronBlock, IronBlock).Under(StainedGlass.LightBlue, StainedGlass.Lime),
        _samples = Piece.Row(DiamondOre, EndStone).Under(Glass),
        _supplies = Piece.Row(Plaster.Orange, Plaster.White).Under(IronBlock),
        _alien = Piece.Row(Plaster.Lime).Under(EmeraldBlock).Under(EndRod);

    private static readonly Furnishing
        _laboratory = new() { Middle = [Pieces.LabBench, _samples], Walls = [_tanks, _samples, Pieces.Consoles, Beacon] },
        _cabin = Furnishings.Bedroom with { Once = [Pieces.BunkBed, Pieces.Desk], Walls = [Pieces.Lockers, _supplies] },
        _airlock = new() { Walls = [_tanks, _supplies, Pieces.Lockers, OrangeConsole], Density = 0.4f },
        _stores = Furnishings.Storeroom with { Middle = [_supplies, _tanks], Walls = Pieces.WorksClutter };

    /// <summary>
    /// Build pairs these with the compass sides by Zip, which stops at the shorter list, so a
    /// module with no side left would be dropped without an error. Each entry holds two storeys,
    /// and Module relies on that number when it places the roof clutter.
    /// </summary>
    private static readonly string[][] _modules =
    [
        ["##hoo mmhoo mmhvv mmhvv", "##hhh ooooo _ooo_ _____"],
        ["##hkk ddhkk ddhnn ddhnn", "##hbb bbhBB BBhww __h__"],
        ["##htt ggggg tthtt tthtt", "##h__ mmh__ mmh__ _____"],
        ["##hpp eehpp eehee eehee", "##hee __hee __hyy __hyy"],
    ];

    private static void Build(Site site)
    {
        var plain = Mix.Patches(11, Terracotta.Magenta, Mycelium, Mycelium, Terracotta.Purple);
        var slopes = Mix.Patches(6, Terracotta.Magenta, Terracotta.Purple, Terracotta.Blue);
        // Mycelium shows only at level Ground. Land above or below it takes the bare slope
        // colours, which sets hills and bowls apart from the plain.
        var dust = new Mix((x, y, z) => (y == Ground ? plain : slopes).At(x, y, z));
        site.Land((x, z) => Height(site, x, z), dust, Mix.Layers(2, Terracotta.Blue, Terracotta.Purple, Obsidian));
        var centre = site.At(Middle, Ground, Middle);
        Garden(centre);
        // One piece of code builds each module, in a frame turned to its side. The modules follow
        // the garden because their tubes cut into its finished dome.
        foreach (var (side, storeys) in Compass.All.Zip(_modules))
            Module(centre.At(0, 0, 0, side), storeys);
        Saucer(site.At(122, Ground, 122));
        Dish(site.At(36, Feet, 122));
        RingedWorld(site.At(112, 58, 134));
        Rover(site.At(58, Feet, 44, Right));
        Rover(site.At(104, Feet, 60));
        Wilderness(site);
        site.Enclose(site.Whole);
    }

    /// <summary>
    /// Adds up the plain, the hills scaled by Rim, and a lip and a bowl for each crater. Craters
    /// that overlap therefore stack.
    /// </summary>
    private static float Height(Site site, int x, int z)
    {
        // Squaring holds middling hills down and leaves peaks high: before the Rim factor, a Hills
        // value of 0.5 adds 2 + 26 * 0.25 = 8.5 and a value of 1 adds 28.
        var height = Ground + site.Rim(x, z, 17) * (2 + 26 * MathF.Pow(Noise.Hills(x, z, 16), 2));
        foreach (var crater in _craters)
        {
            var share = float.Hypot(x - crater.X, z - crater.Z) / crater.Radius;
            // The lip grows from 1.35 radii in to the edge, and the bowl from the edge in to 0.35
            // radii. The 2 in the bowl's depth cancels the lip, so the centre ends Radius / 4
            // below the land around it: for radius 18, 2 - 6.5 = -4.5 blocks.
            height += 2 * Noise.Ramp(1.35f, 1, share) - (2 + crater.Radius / 4f) * Noise.Ramp(1, 0.35f, share);
        }
        return height;
    }

    private static void Garden(Site site)
    {
        // Quartz ribs run where x or z is 0 and along both diagonals, with a hoop at each eighth
        // level and a solid foot below y 2. This works only with coordinates counted from the
        // dome's centre.
        var shell = new Mix((x, y, z) => y < 2 || y % 8 == 0 || x == 0 || z == 0 || Math.Abs(x) == Math.Abs(z) ? Quartz : Glass);
        site.Disc(0, 0, 0, 0, DomeRadius + 2, SmoothStone).Disc(0, 0, 0, 0, DomeRadius - 3, Grass);
        foreach (var quarter in Compass.All.Select(side => site.At(0, 0, 0, side)))
        {
            quarter.Floor((-1, 0, 1, DomeRadius), 0, SmoothStone).Field((4, 10, 8, 15), 0, Mix.Stripes(3, Wheat, Potatoes));
            quarter.BroadTree(11, 1, 6, 9, 3, BirchWood, BirchLeaves);
        }
        // Laid after the four paths, so that the quartz covers their crossing.
        site.Disc(0, 0, 0, 0, 6, Quartz).At(0, 1, 0).Crystal(15, StainedGlass.Cyan, DiamondBlock);
        site.Scatter(Plot.Around(0, 0, 14), 0, 26, Melon, Pumpkin, HayBlock, OakLeaves, _tanks, Pieces.Bench);
        site.Dome(0, 1, 0, DomeRadius + 0.4f, DomeRadius, shell, isHollow: true).Brighten(Plot.Around(0, 0, 14), 4);
    }

    /// <summary>Builds a module, and the tube that leads to it from the garden.</summary>
    private static void Module(Site site, string[] storeys)
    {
        // The tube starts at z 19, 2 blocks inside the dome's radius, so that it passes through
        // the shell instead of stopping at it.
        const int TubeStart = DomeRadius - 2, Gap = DomeRadius + 5;
        site.Floor((-4, TubeStart, 4, ModuleDistance), 0, SmoothStone);
        site.At(0, 1, TubeStart).Vault(4.4f, 5.4f, ModuleDistance - TubeStart, Structures.Ribbed(4, Plaster.Orange, Glass));
        // Clears z 25 and 26, between the dome and the module's front at z 33. It must follow the
        // vault, which would fill the gap again.
        site.Clear(-4, 1, Gap - 1, 4, 3, Gap).Brighten((-1, TubeStart, 1, ModuleDistance), 4);
        new House(_style, storeys).With('e', _laboratory).With('b', _cabin).With('h', _airlock).With('t', _stores)
            .With('_', _airlock).Entrance(Backward, 2).Entrance(Forward, 2).Entrance(Left, 1).Entrance(Right, 1)
            .BuildCentred(site.At(0, 0, ModuleDistance));
        // The clutter lies two storeys up, over the 20 blocks of depth that four plan rows make at
        // 5 blocks a bay.
        site.Scatter((-11, ModuleDistance, 11, ModuleDistance + 20), 2 * _style.StoreyHeight, 9, Pieces.RoofClutter);
    }

    private static void Saucer(Site site)
    {
        const int Deck = 8, Cabin = 10;
        foreach (var leg in Compass.All.Select(side => site.At(0, 0, 0, side)))
            leg.Beam((8, 1, 8), (6, Deck - 2, 6), IronBlock).Floor(Plot.Around(8, 8, 1), 0, SeaLantern);
        site.Disc(0, 0, Deck - 1, Deck - 1, 12.4f, Plaster.Gray).Disc(0, 0, Deck, Deck, 16.4f, IronBlock);
        site.Ring(0, 0, Deck, Deck, 17.4f, Mix.Checker(Glowstone, Plaster.Lime, 2));
        // The dark cabin floor replaces the middle of the iron deck at the same level, so it has
        // to come after the deck.
        site.Ring(0, 0, Deck + 1, Deck + 1, 16.4f, StoneSlab).Disc(0, 0, Deck, Deck, Cabin - 1, DarkPrismarine);
        site.Dome(0, Deck + 1, 0, Cabin + 0.4f, 8, StainedGlass.Lime, isHollow: true);
        // Cuts a passage 3 high and 2 wide through both sides of the cabin dome. The stairs follow
        // the discs, which would otherwise cover their top.
        site.Clear(-Cabin, Deck + 1, 0, Cabin, Deck + 3, 1).WindingStairs(Deck, BlockSet.Purpur);
        site.Scatter(Plot.Around(0, 0, 14), Deck, 28, _alien, PurpleConsole, Pieces.Consoles, PilotChair, EmeraldBlock, _samples);
        site.Brighten(Plot.Around(0, 0, 6), Deck + 4);
        site.Brighten(Plot.Around(0, 0, 10), 4).Scatter(Plot.Around(0, 0, 12), 0, 8, _alien);
    }

    /// <summary>Builds a dish antenna on a mast, tilted to the middle of the map.</summary>
    private static void Dish(Site site)
    {
        const int Radius = 11, Mast = 17;
        site.Lattice(Plot.Around(0, 0, 3), 0, Mast - 2, Plaster.Orange).Fill(-1, Mast - 2, -1, 1, Mast, 1, IronBlock);
        foreach (var (x, z) in Plot.Around(0, 0, Radius).Cells.Where(cell => float.Hypot(cell.X, cell.Z) <= Radius))
        {
            // A bowl plus a slope along z: y is 17 at the centre, 14 at z -9 and 25 at z 9, so the
            // dish faces -z. The columns are two high to keep the steep edge closed: z 10 fills 26
            // to 27 and z 11 fills 28 to 29.
            var y = Mast + (int)MathF.Round((x * x + z * z) / 30f + z * 0.6f);
            site.Column(x, z, y, y + 1, float.Hypot(x, z) > Radius - 1 ? Plaster.Orange : Plaster.White);
        }
        site.Beam((0, Mast, 0), (0, Mast + 9, -5), IronBlock).Put(0, Mast + 10, -5, RedstoneBlock);
    }

    private static void RingedWorld(Site site)
    {
        var clouds = Mix.Layers(2, Plaster.Orange, SmoothSandstone, Plaster.Yellow, Terracotta.Orange);
        site.Ball(0, 0, 0, 11.4f, 11.4f, 11.4f, clouds);
        // The ring starts at 15, clear of the ball's 11.4, and tilts with x and z: x 20 lies 6
        // above the middle and x -20 lies 6 below.
        foreach (var (x, z) in Plot.Around(0, 0, 22).Cells.Where(cell => float.Hypot(cell.X, cell.Z) is > 15 and < 22))
            site[x, (int)MathF.Round(x * 0.3f + z * 0.1f), z] = float.Hypot(x, z) < 19 ? Plaster.White : Plaster.LightBlue;
        site.Ball(-58, 4, 8, 4.4f, 4.4f, 4.4f, Mix.Patches(3, Clay, EndStone, EndStone));
    }

    private static void Rover(Site site)
    {
        site.Fill(0, 1, 0, 3, 1, 7, IronBlock).Fill(0, 2, 4, 3, 3, 6, StainedGlass.Orange).Floor((0, 0, 3, 2), 2, SolarPanel);
        foreach (var z in new[] { 0, 3, 6 })
            site.Fill(-1, 0, z, -1, 1, z + 1, CoalBlock).Fill(4, 0, z, 4, 1, z + 1, CoalBlock);
    }

    private static void Wilderness(Site site)
    {
        MapBlock[] caps = [Plaster.Cyan, Plaster.Lime, Plaster.Pink];
        // TopOf reads the finished land, so the crystal stands on the floor of the bowl and not at
        // plain level.
        foreach (var (x, z, radius) in _craters)
            site.At(x, site.TopOf(x, z) + 1, z).Crystal(radius + 3, StainedGlass.Magenta, Purpur);
        // Toadstools keep more than 62 from the middle, out of the saucer's corner and more than
        // 16 from the dish. One luck value sets size and colour, and the factor 30 stops the
        // colour from following the size: 0.5 gives sizes 9 and 4.4 with cap 15 % 3 = 0, cyan.
        site.Grove(site.Whole.Grown(-10), 10, Mycelium,
            (stem, luck) => stem.Toadstool(0, 0, 0, 6 + (int)(luck * 6), 3.4f + luck * 2, caps[(int)(luck * 30) % caps.Length]),
            (x, z) => float.Hypot(x - Middle, z - Middle) > 62 && (x < 100 || z < 100) && float.Hypot(x - 36, z - 122) > 16);
        site.ScatterOutside(Plot.Around(Middle, Middle, 48), Ground, 90, _supplies, _tanks, SeaLantern, Pieces.SolarPanels);
        site.ScatterOutside(site.Whole.Grown(-8), Ground + 2, 170, EndStone, Obsidian, DiamondOre, GoldOre, EmeraldOre, Glowstone,
            Pieces.Ores, Piece.Row(Obsidian, LapisBlock).Under(StainedGlass.Cyan));
    }
}
