/*
 * Builds a mall that is symmetrical about x 0 of its own site, which lets roofs, nave and gardens
 * be described for one half and mirrored. Arcade sets up the two-storey house, GlassRoofs opens
 * its roof over the nave and covers the gap with a dome and two vaults, and Nave fills the ground
 * floor below. That order matters, because each step cuts into or builds on the one before.
 * Gardens and scattered pieces follow.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A long arcade of white ribs and blue glass, with an amethyst as tall as a tower below its dome.</summary>
internal static class CrystalMallMap
{
    /// <summary>
    /// The sizes follow from the plan in Arcade and must change with it. Its 35 columns of 5 cells
    /// are 175 long, half of which is 87; its 9 rows are 45 deep, with the middle at 22. RoofRow is
    /// two storeys of 6 cells.
    /// </summary>
    private const int Ground = 2, Feet = Ground + 1, Middle = 100, FrontZ = 19, RoofRow = 12, NaveZ = 22, HalfLength = 87;

    public static readonly MapPlan Plan = new(MapLayouts.Named("CrystalMall"), Build)
    {
        Decor = Decor.Tree(PurpurPillar, BirchLeaves, FancyChair),
        Start = (new(Middle - 30.5f, Feet, FrontZ + NaveZ + 0.5f), new(-7, 90)),
        IconView = (new(66, 22, -16), new(100, 14, 38)),
    };

    private static readonly HouseStyle _style = new(Quartz, QuartzPillar)
    {
        Bay = 5, Height = 4, HasPosts = true, Windows = WindowShape.Full, Glazing = StainedGlass.LightBlue, Door = null,
        Floor = Mix.Checker(Quartz, PrismarineBricks, 5), Deck = PackedIce, Light = SeaLantern, Plinth = Quartz,
        Ceiling = Plaster.White,
        InnerWall = Trades.Fronts(5, QuartzPillar, Purpur, DiamondBlock, Quartz), Joinery = BlockSet.Quartz,
        RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz, HasPaintings = true,
    };

    private static readonly Piece
        _amethyst = Piece.Row(SeaLantern, StainedGlass.Purple).Under(StainedGlass.Magenta),
        _aquamarine = Piece.Row(DiamondBlock).Under(StainedGlass.Cyan),
        _planter = Piece.Row(Prismarine, Prismarine).Under(JungleLeaves, BirchLeaves);

    /// <summary>
    /// Has to stay below the three pieces it lists, as static fields are initialised in the order
    /// of the text.
    /// </summary>
    private static readonly Piece[] _ornaments = [_amethyst, _aquamarine, _planter, Pieces.Bench, Beacon, LapisBlock];

    private static void Build(Site site)
    {
        site.Land((_, _) => Ground, Grass, Dirt).Floor(site.Whole.Grown(-4), Ground, Mix.Checker(Quartz, PolishedDiorite, 2));
        var mall = site.At(Middle, Ground, FrontZ);
        Arcade(mall);
        GlassRoofs(mall);
        Nave(mall.At(0, 0, NaveZ));
        foreach (var half in new[] { mall, mall.Mirrored() })
            WaterGarden(half);
        site.Walls(site.Whole, Feet, Feet + 1, Mix.Layers(1, StainedPane.LightBlue, Quartz));
        site.ScatterOutside(site.Whole, Ground, 110, _ornaments).Scatter(site.Whole, 0.2f, new Mix((Allium, 1), (BlueOrchid, 1)));
        site.Enclose(site.Whole);
    }

    /// <summary>
    /// Both storeys need 9 rows of 35 letters. The last row is the front, so the entrances on the
    /// Backward side are the bays marked h in it: 6 and 7, 16 to 18, 27 and 28. BuildCentred puts
    /// the middle of the house at x 0, on which the mirrored halves rely.
    /// </summary>
    private static void Arcade(Site site) => new House(_style,
        """
        ##tuuuuuqqq##wwwfffffwww##nnnyyyt##
        hhtuuuuuqqqhhwwwfffffwwwhhnnnyyythh
        hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
        hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
        hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
        hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
        hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
        iiiaaahhzzzjjjJJhhhJJjjjvvvhhaaarrr
        iiiaaahhzzzjjjJJhhhJJjjjvvvhhaaarrr
        """,
        """
        ##ooolllbbb##kkkdddddyyy##eeeezzz##
        hhooolllbbbhhkkkdddddyyyhheeeezzzhh
        hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
        h^^^^^^h^^^^^^^^^^^^^^^^^^^h^^^^^^h
        h^^^^^^h^^^^^^^^^^^^^^^^^^^h^^^^^^h
        h^^^^^^h^^^^^^^^^^^^^^^^^^^h^^^^^^h
        hhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhhh
        ___nnn__aaa__rrrfffvvv__iii__jjj___
        ___nnn__aaa__rrrfffvvv__iii__jjj___
        """)
        .With('h', new() { Walls = _ornaments, Density = 0.3f }).With('_', Furnishings.Terrace with { Walls = _ornaments })
        .Entrance(Backward, 6, 7, 16, 17, 18, 27, 28).Entrance(Left, 3, 4, 5).Entrance(Right, 3, 4, 5)
        .Entrance(Forward, 2, 18, 32)
        .BuildCentred(site);

    private static void GlassRoofs(Site site)
    {
        const int DomeRadius = 13;
        var ribs = Structures.Ribbed(5, Quartz, StainedGlass.LightBlue);
        // Quartz falls on both axes, both diagonals and layer 0, which gives eight ribs on a ring:
        // (5, 3, -5) is quartz, (5, 3, 2) pink glass.
        var dome = new Mix((x, y, z) => x == 0 || z == 0 || Math.Abs(x) == Math.Abs(z) || y == 0 ? Quartz : StainedGlass.Pink);
        // The three middle rows of the plan take z 15 to 30. The opening runs from 16 to 29 and so
        // spares the walls on both sides.
        site.OpenRoof((1 - HalfLength, NaveZ - 6, HalfLength, NaveZ + 7), RoofRow);
        site.Dome(0, RoofRow + 1, NaveZ, DomeRadius + 0.4f, 17, dome, isHollow: true);
        foreach (var half in new[] { site, site.Mirrored() })
        {
            // A vault runs along its site's z, hence the turn to the right. It begins at x 10,
            // three cells inside the dome's radius, so that no gap opens between them, and ends at
            // x 88.
            var wing = half.At(DomeRadius - 3, RoofRow + 1, NaveZ, Right).Vault(8.4f, 9, HalfLength - DomeRadius + 5, ribs);
            // Closes the far end with glass: these are the last two of the wing's 79 cells, at 77
            // and 78.
            wing.At(0, 0, HalfLength - DomeRadius + 3).Vault(8.4f, 9, 2, Quartz, StainedGlass.Magenta);
            foreach (var x in new[] { 17, 40, 65 })
                half.At(x, RoofRow + 1, 4).Crystal(8, StainedGlass.Cyan, DiamondBlock);
        }
        // Frees the space under the dome from the upper floor to the roof. The dome and vaults
        // start one row higher and stay whole. Nave has to run later, because its crystal of 25
        // rises through this space and would be cut.
        site.Clear(-10, 6, NaveZ - 6, 10, RoofRow, NaveZ + 7);
    }

    private static void Nave(Site site)
    {
        site.Pool(Plot.Around(0, 0, 7), 0, Purpur);
        site.At(0, 0, 0).Crystal(25, StainedGlass.Magenta, Purpur);
        foreach (var half in new[] { site, site.Mirrored() })
        {
            half.Pool((36, -2, 46, 2), 0, Prismarine).Palm(60, 1, 2, 8).Palm(74, 1, -2, 9);
            // Starts at x 9, since the pool round the crystal reaches 7.
            half.Scatter((9, -8, HalfLength - 3, 8), 0, 40, [Pieces.CafeTable, Trades.SweetJars, .. _ornaments]);
        }
    }

    private static void WaterGarden(Site site)
    {
        site.Pool((8, -14, 42, -6), 0, Prismarine).Pool((56, -14, 84, -6), 0, Prismarine);
        site.At(12, 0, -10).Crystal(16, StainedGlass.Purple, Purpur);
        site.At(36, 0, -10).Crystal(9, StainedGlass.Pink, Quartz);
        site.At(70, 0, -10).Crystal(13, StainedGlass.Blue, LapisBlock);
        for (var z = -10; z < 50; z += 14)
            site.SlimTree(HalfLength + 10, 1, z, 10, 2.2f, BirchWood, BirchLeaves);
    }
}
