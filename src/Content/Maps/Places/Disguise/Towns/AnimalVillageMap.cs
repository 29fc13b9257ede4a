/*
 * Lays out a village in which each house is a Beast, a record that wraps an ordinary two-storey
 * house in a coat, paws, a tail and a face. Build shapes the land, draws the green with its paths
 * and pond, then places the beasts from the village table, the giraffe and the farmyards, and
 * fills the rest with trees and clutter. The giraffe is built by its own method but borrows the
 * beasts' house style. Later steps overwrite earlier ones, so paths may run right up to the
 * houses' positions.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A village whose houses are animals. They lie around a duck pond, and a giraffe looks down on them.</summary>
internal static class AnimalVillageMap
{
    private const int Ground = 3, Feet = Ground + 1, Middle = 66;

    public static readonly MapPlan Plan = new(MapLayouts.Named("AnimalVillage"), Build)
    {
        Decor = Decor.Flowers(Peony, GreenChair),
        Start = (new(Middle + 0.5f, Feet, 42.5f), new(-10, 0)),
        IconView = (new(64, 20, 34), new(67, 13, 90)),
    };

    /// <summary>
    /// Each beast has a coat, a plan for each of its two storeys, and a face whose letters are
    /// looked up in Wool. Plans are three letters by four rows, which has to agree with the body
    /// plot in Beast.Build. Faces are 11 letters wide and 9 rows high, but the elephant's is 17
    /// wide and the rabbit's 11 high. The cat's stripes fall at z 2, 6, 10 and 14. A remainder
    /// below zero is negative in C#, so its front paws at z -5 to -1 stay plain orange.
    /// </summary>
    private static readonly Beast
        _pig = new(Wool.Pink, "##k ddk ddq ddq", "##w hbb hll hll",
            """
            mm.......mm
            mpp.....ppm
            ppppppppppp
            ppwkpppkwpp
            ppwkpppkwpp
            pppMMMMMppp
            pppMKMKMppp
            pppMMMMMppp
            .ppppppppp.
            """),
        _cow = new(Mix.Patches(4, Wool.Black, Wool.White, Wool.White), "##t uuu uuu uuu", "##w hbb hkk hll",
            """
            ..y.....y..
            ..y.....y..
            kkkkwwwwwkk
            .kkkwwwwww.
            .kwkwwwkww.
            .wwwwwwwww.
            .wPPPPPPPw.
            .wPKPPPKPw.
            ..PPPPPPP..
            """),
        _cat = new(new Mix((_, _, z) => z % 4 == 2 ? Wool.Brown : Wool.Orange), "##k aaa aaa aaa", "##w hbb yyy yyy",
            """
            o.........o
            op.......po
            oooototoooo
            ooooooooooo
            oolkoookloo
            oolkoookloo
            wwooWPWooww
            oooWWKWWooo
            .oooWWWooo.
            """),
        _frog = new(Mix.Patches(3, Wool.Green, Wool.Lime, Wool.Lime), "##w nnn nnn nnn", "##w hbb hoo hoo",
            """
            .lll...lll.
            lWWWl.lWWWl
            lWKWl.lWKWl
            lllllllllll
            lllglllglll
            lrlllllllrl
            llrrrrrrrll
            lyyyyyyyyyl
            .yyyyyyyyy.
            """),
        _hen = new(Wool.White, "##t qqq qqq qqq", "##t hbb htt htt",
            """
            ....r.r....
            ...rrrrr...
            ..wwwwwww..
            .wwwwwwwww.
            .wwkwwwkww.
            .wwwOOOwww.
            .wwwOOOwww.
            .wwwwRwwww.
            ..wwwRwww..
            """),
        _dog = new(Mix.Patches(5, Wool.Brown, Terracotta.Orange), "##k zzz zzz zzz", "##w hbb hrr hrr",
            """
            ..ttttttt..
            kkttwwwttkk
            kktttwtttkk
            kkwktwtkwkk
            kkwktwtkwkk
            kktWKKKWtkk
            k.tWWKWWt.k
            ..tWWRWWt..
            ...wwRww...
            """),
        _rabbit = new(Wool.LightGray, "##k iii iii iii", "##w hbb hcc hcc",
            """
            ..ss...ss..
            ..sp...ps..
            ..sp...ps..
            ..sp...ps..
            ..sp...ps..
            .sssssssss.
            sswkssskwss
            sswkssskwss
            ssssWPWssss
            sssWWWWWsss
            .ssssWssss.
            """),
        _elephant = new(Wool.LightBlue, "##k fff fff fff", "##w hbb hee hee",
            """
            .aaa.aaaaaaa.aaa.
            apppaaaaaaaaapppa
            apppawkaaakwapppa
            apppawkaaakwapppa
            apppaaaAAAaaapppa
            .appaaaAAAaaappa.
            ..aa.aWAAAWa.aa..
            ......WAAAW......
            .......AAA.......
            """);

    /// <summary>The houses: the middle of each animal's chest, and the direction of its tail.</summary>
    private static readonly (Beast Beast, int X, int Z, Side Tail)[] _village =
    [
        (_pig, 45, 94, Forward), (_cow, 88, 94, Forward), (_cat, 36, 76, Left), (_frog, 36, 52, Left),
        (_elephant, 97, 76, Right), (_hen, 97, 52, Right), (_dog, 50, 34, Backward), (_rabbit, 83, 34, Backward),
    ];

    /// <summary>
    /// Farmyards fences each plot and scatters its animal inside. The gate, awning and animals are
    /// placed from the plot's edges, so a pen can be moved by its four numbers alone.
    /// </summary>
    private static readonly (Plot Fence, Piece Animal)[] _pens =
    [
        ((14, 14, 36, 36), Piece.Row(BirchFence, BirchFence).Under(Wool.White, Wool.White, Plaster.Black)),
        ((14, 94, 32, 118), Piece.Row(Wool.Pink, Wool.Pink, Plaster.Pink)),
        ((101, 94, 119, 118), Piece.Row(DarkOakFence, DarkOakFence).Under(Wool.Black, Wool.White, Wool.Brown)),
    ];

    private static void Build(Site site)
    {
        site.Land((x, z) => Ground + site.Rim(x, z, 13) * (3 + 7 * Noise.Hills(x, z, 22)), Grass, Dirt);
        Green(site);
        // Turning the site to the tail lets Beast.Build work in one frame, with the tail at +z and
        // the face at -z.
        foreach (var (beast, x, z, tail) in _village)
            beast.Build(site.At(x, Ground, z, tail));
        Giraffe(site.At(Middle, Ground, 98));
        Farmyards(site);
        // Trees grow only within 11 blocks of the edge, which keeps them off the houses and the
        // green.
        site.Woods(8, Landscape.Foliage, (x, z) => site.Whole.DepthOf(x, z) < 11);
        site.ScatterOutside(site.Whole.Grown(-10), Ground, 170,
            [.. Pieces.FarmClutter, Pieces.FlowerBed, RedMushroomBlock, OakLeaves]);
        site.Scatter(site.Whole, 0.07f, Landscape.Meadow).Scatter(site.Whole, 0.01f, Sunflower).Enclose(site.Whole);
    }

    private static void Green(Site site)
    {
        // Paths run to the middle of each chest, and the houses built afterwards cover their ends.
        foreach (var (_, x, z, _) in _village)
            site.Path(3, GrassPath, (Middle, Middle), (x, z));
        // The disc joins the paths into a ring, and the pond is then sunk into it. Swapping the
        // two would pave over the water.
        site.Path(4, GrassPath, (Middle, 14), (Middle, 104)).Disc(Middle, Middle, Ground, Ground, 17, GrassPath);
        site.Pond(Middle, Ground, Middle, 12, 10, Sand);
        var duck = site.At(Middle + 4, Feet, Middle);
        duck.Ball(0, 1, 0, 3.2f, 2.2f, 4.4f, Wool.White).Fill(-1, 2, 4, 1, 3, 5, Wool.White);
        duck.At(0, 3, -4).Figure(".www. wkwkw wOOOw .www.", 4, Wool);
        // The second offset counts from the first stall in its turned frame, where x runs
        // backwards, so -32 leads to x 84 on the map.
        site.At(52, Feet, 48, Backward).Stall(Wool.Orange, 1).At(-32, 0, 0).Stall(Wool.Lime, 0);
    }

    /// <summary>Builds the giraffe. Winding stairs lead up between its legs, into a lookout in its belly.</summary>
    private static void Giraffe(Site site)
    {
        // Back is one storey above Belly, the level where the single-storey house in the belly
        // ends.
        const int Belly = 8, Back = Belly + 5;
        Plot body = (-6, 0, 6, 16);
        // Shifting by one gives patches two blocks wide. Unlike division by 2, it rounds down
        // below zero, so -1 falls in another patch than 0 and 1, and no patch at the axis grows
        // three wide.
        var coat = new Mix((x, y, z) => Noise.Grain(x >> 1, y >> 1, z >> 1) < 0.3f ? Wool.Brown : Wool.Yellow);
        // The house hangs 8 blocks up, so it goes without a foundation.
        new House(Beast.StyleOf(coat) with { HasFoundation = false }, "xxx xxx xxx xxx").BuildCentred(site.At(0, Belly, 0));
        // The legs stand one block in from the body's corners, at x -5 and 5 and z 1 and 15. Each
        // is 3 blocks square and ends under the belly at y 7, with a black hoof at y 1.
        foreach (var (x, z) in body.Grown(-1).Corners)
            site.Fill(Plot.Around(x, z, 1), 2, Belly - 1, coat).Floor(Plot.Around(x, z, 1), 1, Wool.Black);
        // Added after the house, whose floor would otherwise close the top of the stairs.
        site.At(0, 0, body.MiddleZ).WindingStairs(Belly, BlockSet.Acacia);
        site.Furnish(body.Grown(-1), Belly, Furnishings.Library).Brighten(body, 4);
        site.Fill(body, Back, Back + 1, coat);
        for (var y = Back; y < 28; y++)
        {
            // Integer division moves the neck one block forward for every three it rises: z is 2
            // at y 13 and -2 at y 27. The brown mane follows one block behind it.
            var z = 2 - (y - Back) / 3;
            site.Fill(-2, y, z - 2, 2, y, z + 2, coat).Put(0, y, z + 3, Wool.Brown);
        }
        // The head is 7 deep from z -8, enough to overlap the top of the neck, which covers z -4
        // to 0.
        site.At(0, 26, -8).Figure(
            """
            ...t.t...
            ...y.y...
            yyyyyyyyy
            .ywkykwy.
            ..yyyyy..
            ..OOOOO..
            ..OKOKO..
            ..OOOOO..
            """, 7, Wool);
    }

    private static void Farmyards(Site site)
    {
        foreach (var (fence, animal) in _pens)
        {
            // The cleared strip crosses the whole pen, so it opens a gate two blocks wide in both
            // the x1 and the x2 fence. It runs before the awning and the animals, which it would
            // cut through.
            site.Walls(fence, Feet, Feet, OakFence).Clear(fence.X1, Feet, fence.MiddleZ, fence.X2, Feet, fence.MiddleZ + 1);
            site.Awning((fence.X1 + 2, fence.Z2 - 6, fence.X1 + 8, fence.Z2 - 2), Feet, Wool.Red);
            // The animal is listed twice, so it holds two of the four places in the choice.
            site.Scatter(fence.Grown(-2), Ground, 16, animal, animal, Pieces.Hay, Cauldron);
        }
        site.Field((98, 15, 117, 24), Ground, Carrots).Field((98, 28, 117, 37), Ground, Wheat);
    }

    /// <summary>A house of two storeys in the shape of an animal that lies on its paws, with a head above the door.</summary>
    private sealed record Beast(Mix Coat, string Downstairs, string Upstairs, string Face)
    {
        /// <summary>
        /// Level of the back, above two storeys of 5 blocks.
        /// </summary>
        private const int Back = 10;

        /// <summary>
        /// Walls, posts and plinth share the coat, so that the house reads as one hide. The giraffe
        /// uses this style too.
        /// </summary>
        public static HouseStyle StyleOf(Mix coat) => new(coat, coat)
        {
            Plinth = coat, InnerWall = Mix.Panelled(OakPlanks, Terracotta.White), Ceiling = BirchPlanks, HasPaintings = true,
            RoofShape = RoofShape.Flat,
        };

        public void Build(Site chest)
        {
            // Must match the footprint of the house, since the back, paws and tail are all
            // measured from it.
            Plot body = (-6, 0, 6, 16);
            new House(StyleOf(Coat), Downstairs, Upstairs).Entrance(Backward, 1).Entrance(Left, 1).Entrance(Right, 2)
                .BuildCentred(chest);
            // Closes the back with the coat and clears what the roof left one level higher. The
            // next two floors, inset by 1 and by 3, then round the back off, so the clearing has
            // to come first.
            chest.Floor(body, Back, Coat).Floor(body, Back + 1, Cell.Air);
            chest.Floor(body.Grown(-1), Back + 1, Coat).Floor(body.Grown(-3), Back + 2, Coat);
            // Five blocks deep from z -5, so the head ends at z -1, against the front wall at z 0.
            chest.At(0, 5, -5).Figure(Face, 5, Wool);
            // Drawn for one flank and mirrored in x. The paws cover x 4 to 6 on each side, which
            // leaves 7 blocks free for the door between them.
            foreach (var flank in new[] { chest, chest.Mirrored() })
                flank.Fill(4, 1, -5, 6, 2, -1, Coat).Fill(4, 1, -6, 6, 1, -6, Wool.White).Fill(7, 1, 12, 8, 4, 16, Coat);
            // The tail leaves the rear wall at z 17 and turns upwards at z 19.
            chest.Fill(0, 7, 17, 0, 8, 19, Coat).Fill(0, 9, 19, 0, 13, 20, Coat);
        }
    }
}
