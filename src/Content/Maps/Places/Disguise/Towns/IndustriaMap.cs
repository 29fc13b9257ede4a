/*
 * Builds a steelworks around a blast furnace that catwalks join to a building on either side.
 * Build lays the land and places each plant at a fixed spot, and the ore yard and catwalks follow.
 * Furnace and cooling towers are round shells made by Lathe and then furnished, while foundry and
 * power house are planned houses that share one style. The catwalks have to come after the furnace
 * and the houses because they cut their way into them, and their level is tied to the furnace's
 * storeys.
 */
using static Quorvanel.Content.Blocks;
using static Quorvanel.Content.Piece;

namespace Quorvanel.Content;

/// <summary>A steelworks in rust and soot: a blast furnace, a foundry, cooling towers, gas tanks and heaps of ore.</summary>
internal static class IndustriaMap
{
    /// <summary>
    /// Catwalk is the floor of the furnace's third room, two storeys up. A change to the furnace's
    /// number of rooms has to be matched here.
    /// </summary>
    private const int Ground = 2, Feet = Ground + 1, Middle = 62, Catwalk = Lathe.StoreyHeight * 2;

    public static readonly MapPlan Plan = new(MapLayouts.Named("Industria"), Build)
    {
        Decor = Decor.Tub(Plaster.Yellow, DarkOakLeaves, OfficeChair),
        Start = (new(60.5f, Feet, 16.5f), new(-22, 3)),
        IconView = (new(34, 32, -16), new(66, 20, 60)),
    };

    /// <summary>
    /// The heaps and the crane are placed from this plot, so they move with it along x. The crane's
    /// z values are fixed at 26 to 29.
    /// </summary>
    private static readonly Plot _oreYard = (8, 18, 44, 38);

    private static readonly Mix
        _rust = Mix.Patches(5, Terracotta.Brown, Terracotta.Orange, Terracotta.Red),
        _hazard = Mix.Checker(Plaster.Yellow, Plaster.Black);

    private static readonly HouseStyle _style = new(Mix.Stripes(1, Terracotta.Cyan, DarkPrismarine), Plaster.Black)
    {
        Bay = 5, Height = 4, HasPosts = true, Windows = WindowShape.Wide, Glazing = StainedPane.Orange, Door = null,
        RoofShape = RoofShape.LowHipped, Roofing = BlockSet.Acacia, Floor = PolishedAndesite, Ceiling = SmoothStone,
        InnerWall = Mix.Panelled(Plaster.Yellow, Plaster.LightGray), Joinery = BlockSet.Brick,
    };

    private static readonly Piece
        _ingots = Row(IronBlock, IronBlock, IronBlock).Under(IronBlock, GoldBlock),
        _moulds = Row(NetherBricks, Magma, Magma, NetherBricks),
        _ladle = Row(Cauldron, BurningFurnace).Under(Cell.Air, Magma),
        _drums = Row(Plaster.Blue, Plaster.Yellow).Under(Plaster.Red);

    private static readonly Furnishing
        _casting = new() { Middle = [_moulds, _ladle, _ingots], Walls = [_ladle, Pieces.Ores, Pieces.Machine, Sand] },
        _gangway = new() { Walls = [Pieces.Consoles, _drums, Pieces.Lockers, IronBlock], Density = 0.5f },
        _roof = new() { Middle = [_drums, Pieces.Machine, Pieces.Crates, .. Pieces.RoofClutter], Walls = [_drums, Cauldron] };

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + site.Rim(x, z, 6) * (2 + 7 * Noise.Hills(x, z, 9)),
            Mix.Patches(10, CoarseDirt, Gravel, Andesite, Powder.Gray), CoalOre);
        Railway(site.At(8, Feet, 11, Right));
        BlastFurnace(site.At(Middle, Ground, 54));
        Foundry(site.At(80, Ground, 24));
        PowerHouse(site.At(9, Ground, 44));
        CoolingTower(site.At(26, Ground, 80));
        CoolingTower(site.At(100, Ground, 79));
        foreach (var x in new[] { 52, 63, 74 })
            Stove(site.At(x, Ground, 84));
        OreYard(site);
        Catwalks(site);
        site.ScatterOutside(site.Whole.Grown(-6), Ground, 150, [_ingots, _drums, .. Pieces.WorksClutter]).Enclose(site.Whole);
    }

    private static void Railway(Site site)
    {
        site.Track(112);
        var load = new Furnishing { Walls = [CoalBlock, IronOre, Pieces.Ores] };
        // Two wagons fill the slots from z 62, and the locomotive takes the slot after them.
        for (var wagon = 0; wagon < 2; wagon++)
            site.At(0, 0, 62 + wagon * Transport.CarriageLength).Carriage(Terracotta.Brown, load);
        site.At(0, 0, 62 + 2 * Transport.CarriageLength).Locomotive(Plaster.Orange);
    }

    private static void BlastFurnace(Site site)
    {
        const int Top = 38;
        // Glowing bands with a black line above them repeat every 9 levels, at y 7 and 8, 16 and
        // 17, and so on. The rest is rust.
        var shell = new Mix((x, y, z) => y % 9 == 7 ? Magma : y % 9 == 8 ? Plaster.Black : _rust.At(x, y, z));
        // The three lists furnish three rooms from the bottom up. The catwalks lead into the
        // third.
        new Lathe(Top, 9.4f, 9.9f, 9.9f, 8.9f, 7, 5.4f, 4.4f).Build(site, shell).Inhabit(site, NetherBricks, BlockSet.NetherBrick,
            [_ladle, Magma, Cauldron], [Pieces.Ores, CoalBlock], [GreenConsole, OrangeConsole, _drums]);
        // Four posts rise at the corners to y 30 and then lean in to the top: x / 3 brings 9 to 3.
        // The hazard band below ties them together where they bend.
        foreach (var (x, z) in Plot.Around(0, 0, 9).Corners)
            site.Column(x, z, 1, Top - 8, Plaster.Black).Beam((x, Top - 8, z), (x / 3, Top, z / 3), Plaster.Black);
        site.Walls(Plot.Around(0, 0, 9), Top - 8, Top - 8, _hazard).Disc(0, 0, Top, Top + 8, 2.3f, IronBlock);
        // The flue ends at y 46, so the flame starts at 47, right on top of it.
        new Lathe(9, 1.9f, 2.9f, 2, 0.5f).Build(site.At(0, Top + 9, 0), new Mix((Glowstone, 2), (Magma, 1), (Wool.Orange, 2)));
        // A sloping duct 3 wide and 2 thick, made of parallel beams. It ends 30 blocks along z,
        // which is the row of stoves at z 84, at the height of their domes.
        foreach (var x in new[] { -1, 0, 1 })
            site.Beam((x, Top + 3, 2), (x, Top - 8, 30), IronBlock).Beam((x, Top + 2, 2), (x, Top - 9, 30), IronBlock);
    }

    /// <summary>
    /// All three plans must keep seven letters by six rows, since they stack. The gangway cells on
    /// the second storey surround the open-marked cells above the casting hall, and the third plan
    /// furnishes the roof.
    /// </summary>
    private static void Foundry(Site site) => new House(_style,
        "##ttggg aaaaaaa aaaaaaa aaaaaaa aaaaaaa mmmww##", "##hhhhh h^^^^^h h^^^^^h h^^^^^h hhhhhhh ooodd##",
        "##_____ _______ _______ _______ _______ _____##")
        .With('a', _casting).With('h', _gangway).With('_', _roof)
        .Entrance(Backward, 1).Entrance(Left, 2, 4).Entrance(Right, 3).Entrance(Forward, 4).Build(site);

    /// <summary>
    /// Its six columns of 5 blocks run from x 9 to 39, where the first catwalk begins.
    /// </summary>
    private static void PowerHouse(Site site) => new House(_style with { Wall = RedNetherBricks },
        "##mmmm ggmmmm ggtttw", "##kddd hhhhhh ooOOcc", "##____ ______ ______")
        .With('h', _gangway).With('_', _roof)
        .Entrance(Backward, 0, 3).Entrance(Right, 1).Entrance(Forward, 4).Build(site);

    private static void CoolingTower(Site site)
    {
        const int Height = 42;
        // Only the top three levels carry the red and white diagonal stripes. Adding 40 keeps the
        // sum positive, because division rounds towards zero: -1 and 3 would both give 0 and make
        // one stripe too wide, whereas 39 / 4 = 9 and 40 / 4 = 10 fall in different stripes.
        var concrete = new Mix((x, y, z) => y < Height - 3 ? Powder.LightGray : (x + z + 40) / 4 % 2 == 0 ? Plaster.Red : Quartz);
        new Lathe(Height, 14.4f, 12.2f, 10.2f, 8.8f, 8.4f, 9.4f) { Lining = _style.InnerWall }.Build(site, concrete)
            .Inhabit(site, SmoothStone, BlockSet.Brick,
                [Pieces.Machine, Cauldron, _drums, Sponge], [Row(IronBlock, Fan), Pieces.Consoles, Pieces.Crates]);
        // The steam disc of radius 7.9 fits inside the rim of 9.4, and the puffs rise from it, the
        // upper one off to the side.
        site.Disc(0, 0, Height, Height, 7.9f, Wool.White).Ball(0, Height + 3, 0, 6.5f, 5, 6.5f, Wool.White, 0.15f);
        site.Ball(3, Height + 15, 2, 6, 3.5f, 5, Wool.White, 0.15f);
    }

    /// <summary>
    /// Black bands fall at y 7, 14 and 21. The pipe leaves the wall towards the furnace at y 6 to
    /// 7, and its post stops at y 5 to carry it.
    /// </summary>
    private static void Stove(Site site) => site
        .Disc(0, 0, 1, 27, 4.4f, new Mix((_, y, _) => y % 7 == 0 ? Plaster.Black : IronBlock))
        .Dome(0, 28, 0, 4.4f, 4, Terracotta.Orange)
        .Fill(0, 6, -14, 0, 7, -4, Plaster.Yellow).Column(0, -14, 1, 5, Plaster.Yellow);

    private static void OreYard(Site site)
    {
        // Heaps stand 12 apart with a radius of 6, so they meet at the foot without merging.
        foreach (var (x, ore) in new[] { (15, CoalBlock), (27, IronOre), (39, RedSand) })
            site.Cone(x, _oreYard.MiddleZ, Feet, 6, 6, ore);
        // The two legs cover x 7 to 10 and 45 to 48, and the girder above spans exactly 7 to 48.
        // Change the offsets together or the girder will overhang or fall short.
        foreach (var x in new[] { _oreYard.X1, _oreYard.X2 + 2 })
            site.Lattice((x - 1, 26, x + 2, 29), Feet, Ground + 15, Plaster.Yellow);
        site.Fill(_oreYard.X1 - 1, Ground + 16, 26, _oreYard.X2 + 4, Ground + 16, 29, _hazard);
        // The grab hangs over the middle heap at y 11 to 12, above the heap's top.
        site.Column(27, 28, Ground + 11, Ground + 15, IronBars).Fill(26, Ground + 9, 27, 28, Ground + 10, 29, Plaster.Red);
        site.At(70, Feet, 26).Forklift(IronBlock);
    }

    /// <summary>Builds catwalks from the top room of the furnace to the roofs on both sides.</summary>
    private static void Catwalks(Site site)
    {
        const int Row = Ground + Catwalk;
        // Each walk ends 6 blocks from the furnace's axis, inside its shell, and at a house wall
        // on the other side.
        foreach (var walk in new Plot[] { (39, 50, Middle - 6, 52), (Middle + 6, 48, 80, 50) })
        {
            // Clearing three levels of air opens the doorways through shell and wall, and the
            // floor then closes the way underfoot.
            site.Fill(walk, Row + 1, Row + 3, Cell.Air).Floor(walk, Row, IronBlock);
            // The rails stand one block outside the floor, which leaves its full width to walk on,
            // and stop 3 blocks short of each end to keep out of the doorways.
            site.Fill(walk.X1 + 3, Row + 1, walk.Z1 - 1, walk.X2 - 3, Row + 1, walk.Z1 - 1, IronBars);
            site.Fill(walk.X1 + 3, Row + 1, walk.Z2 + 1, walk.X2 - 3, Row + 1, walk.Z2 + 1, IronBars);
        }
    }
}
