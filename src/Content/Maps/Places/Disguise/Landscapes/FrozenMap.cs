/*
 * Builds the frozen fjord map: Plan hands Build to the map system, and Build shapes the land and
 * then places everything on it. Height works around flat plots (_shore at Fjord, _ledges at Ledge,
 * _court at Plateau), and the later steps put their buildings on those same plots and levels. A
 * step therefore relies on the land under it, and blocks written later replace earlier ones.
 * Harbour, Mountainside and GrandStairs fill the way up, Palace and Spires share one site on the
 * court, and planting, scattering, snow and the enclosure come last.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A palace of ice on a mountain, above a fjord in which a ship and a fishing village are frozen fast.</summary>
internal static class FrozenMap
{
    private const int Fjord = 3, Feet = Fjord + 1, Ledge = 17, Plateau = 33, Middle = 95, FrontZ = 152;

    /// <summary>
    /// Build reads static fields that are initialised after this one, so it must not be called
    /// while Plan is still being constructed.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("Frozen"), Build)
    {
        Decor = Decor.Tub(PackedIce, SpruceLeaves, BlueChair),
        Start = (new(Middle + 0.5f, Feet, 62.5f), new(-22, 0)),
        IconView = (new(84, 34, 34), new(97, 46, 150)),
    };

    /// <summary>
    /// Height levels these plots and the builders reuse them, so moving one moves the ground and
    /// what stands on it together. Both are centred on Middle: (56 + 134) / 2 and (28 + 162) / 2
    /// are 95.
    /// </summary>
    private static readonly Plot _court = (56, 134, 134, 196), _shore = (28, 22, 162, 88);
    private static readonly Plot[] _ledges = [(44, 98, 68, 114), (122, 98, 146, 114)];

    private static readonly HouseStyle
        _palace = new(PackedIce, SnowBlock)
        {
            Bay = 6, Height = 6, HasPosts = true, Windows = WindowShape.Tall, Glazing = StainedGlass.Blue, Door = null,
            Floor = Mix.Checker(SnowBlock, Plaster.Blue, 2), Ceiling = Plaster.Blue,
            InnerWall = new Mix((_, y, _) => y switch { 1 => LapisBlock, < 4 => SnowBlock, _ => StainedGlass.Blue }),
            Plinth = Quartz, Deck = SnowBlock, Light = SeaLantern, Joinery = BlockSet.Quartz, RoofShape = RoofShape.Battlements,
            Roofing = BlockSet.Quartz, Rug = (Carpet.Blue, Carpet.LightBlue),
        },
        _cabin = new(Terracotta.Red, BirchPlanks)
        {
            Ceiling = BirchPlanks, InnerWall = Mix.Panelled(SprucePlanks, Plaster.White), Door = SpruceDoor, Plinth = Cobblestone,
            RoofShape = RoofShape.GableZ, Roofing = BlockSet.Quartz, SlopeCells = 8, HasPaintings = true,
        };

    /// <summary>
    /// Static fields are initialised in textual order, so this has to stay above _gallery and
    /// _throneRoom. Below them it would still be null when they copy it.
    /// </summary>
    private static readonly Piece[] _iceWork =
    [
        Piece.Row(PackedIce, Ice).Under(Ice), Piece.Row(SnowBlock).Under(DiamondBlock),
        Piece.Row(SeaLantern).Under(StainedGlass.LightBlue),
        Piece.Row(PackedIce).Under(Ice).Under(StainedPane.LightBlue), Piece.Row(SnowBlock, SnowBlock), LapisBlock,
    ];

    private static readonly Furnishing
        _gallery = Furnishings.Hall with { Walls = _iceWork, Density = 0.4f },
        _throneRoom = new()
        {
            Once = [Piece.Row(DiamondBlock, Throne, DiamondBlock).Under(Beacon, Cell.Air, Beacon)], Middle = _iceWork, Aisle = 4,
            Walls = [.. _iceWork, Pieces.Treasure],
        };

    /// <summary>
    /// Back turns the two rows to face each other across the ice. Both storeys of a cabin carry ##
    /// in the same two cells, so change them as a pair.
    /// </summary>
    private static readonly (int X, int Z, Side Back, MapBlock Paint, string[] Storeys)[] _cabins =
    [
        (50, 34, Left, Terracotta.Red, ["##k lll lll", "##w hbb hbb"]),
        (46, 56, Left, Terracotta.Cyan, ["##t uuu uuu", "##k lll bbl"]),
        (52, 78, Left, SprucePlanks, ["##k fff fff", "##b hhh BBb"]),
        (142, 36, Right, SprucePlanks, ["##t ggg ggg", "##t ttt ttt"]),
        (146, 58, Right, Terracotta.Red, ["##k ddd lll", "##w hyy bbb"]),
        (138, 80, Right, Terracotta.Orange, ["##t aaa aaa", "##k lll lbb"]),
    ];

    private static readonly (int X, int Z, int Height)[] _icicles =
        [(72, 141, 13), (118, 141, 13), (78, 118, 18), (114, 116, 24), (40, 134, 26), (152, 130, 22), (78, 70, 14)];

    private static readonly (int X, int Z)[] _camps = [(30, 112), (160, 112), (37, 158), (156, 164), (66, 122), (128, 122)];
    private static readonly MapBlock[] _tents = [Wool.Red, Wool.Orange, Wool.Cyan];

    private static void Build(Site site)
    {
        site.Land((x, z) => Height(site, x, z), SnowBlock, Mix.Patches(9, Stone, Andesite, PackedIce, SnowBlock));
        Harbour(site);
        Mountainside(site);
        GrandStairs(site);
        var palace = site.At(Middle, Plateau, FrontZ);
        Palace(palace);
        Spires(palace);
        // Each crystal starts one block below the surface, so its base is sunk into uneven ground
        // instead of resting on it.
        foreach (var (x, z, height) in _icicles)
            site.At(x, site.TopOf(x, z) - 1, z).Crystal(height, StainedGlass.LightBlue, PackedIce);
        // Tents on either side of Middle are turned opposite ways. The remainder walks through the
        // three cloths, so six camps use each colour twice.
        foreach (var (index, camp) in _camps.Index())
            Camp(site.At(camp.X, site.TopOf(camp.X, camp.Z), camp.Z, camp.X < Middle ? Right : Left), _tents[index % 3]);
        // Firs may use the outer three cells of the shore but keep six cells off the court. The
        // margin at the map's edge widens with z: more than 5 cells at z = 40, more than 20 at z =
        // 160. The last condition keeps trunks seven cells clear of the causeway, which reaches 5
        // cells to each side of Middle.
        site.Firs(11, SnowBlock, (x, z) => !_shore.Grown(-3).Contains(x, z) && !_court.Grown(6).Contains(x, z)
            && site.Whole.DepthOf(x, z) > z / 8 && Math.Abs(x - Middle) > 12);
        site.ScatterOutside(_court, Plateau, 70, _iceWork);
        site.ScatterOutside(site.Whole.Grown(-14), Plateau, 200, [.. _iceWork, SpruceWood, Stone]);
        site.Grove(site.Whole.Grown(-8), 5, SnowBlock, Outcrop, (x, z) => IsSlope(x, z) && Noise.Grain(x, z) < 0.6f);
        // Snow follows the buildings and trees so that it meets their blocks too. The callback
        // returns 0 for leaves and 2 for any other block.
        site.Snow(0, 0, site.Whole.X2, site.Whole.Z2, block => block.IsLeaves ? 0 : 2).Enclose(site.Whole);
    }

    private static float Height(Site site, int x, int z)
    {
        var slope = Landscape.Levelled(Fjord, x, z, _court, Plateau, 50);
        // The sine is 0 at Fjord and at Plateau and 1 halfway, at 18, so the hills roughen the
        // slope but leave both flat levels untouched.
        slope += 10 * (Noise.Hills(x, z, 18, 3) - 0.5f) * MathF.Sin(MathF.PI * (slope - Fjord) / (Plateau - Fjord));
        foreach (var ledge in _ledges)
            slope = Landscape.Levelled(slope, x, z, ledge, Ledge, 12);
        // The factor grows with z from 6 towards 68, which keeps the rim low near the fjord and
        // raises high peaks behind the palace.
        var peaks = site.Rim(x, z, 24) * (6 + Noise.Ramp(0, 200, z) * 62) * (0.3f + Noise.Hills(x, z, 30));
        // Levelling the shore comes last so that neither slope nor peaks can lift the ice, on
        // which the harbour is built at exactly Fjord.
        return Landscape.Levelled(slope + peaks, x, z, _shore, Fjord, 8);
    }

    private static bool IsSlope(int x, int z) => !_shore.Contains(x, z) && !_court.Contains(x, z) && Math.Abs(x - Middle) > 8;

    /// <summary>
    /// Puts down one or two blocks as which players can disguise themselves. Unlike scattered things, they need no level
    /// ground.
    /// </summary>
    private static void Outcrop(Site site, float luck)
    {
        // Luck must not be negative, as it picks the array index. A luck of 0.25 gives 25 % 8 = 1,
        // two blocks of PackedIce; 0.5 gives 50 % 8 = 2, a single Ice. SpruceLeaves is listed
        // twice and so comes up more often.
        MapBlock[] kinds = [Stone, PackedIce, Ice, SpruceLeaves, SpruceWood, Cobblestone, SpruceLeaves, CoalOre];
        site.Column(0, 0, 0, luck < 0.3f ? 1 : 0, kinds[(int)(luck * 100) % kinds.Length]);
    }

    /// <summary>Builds a tent, a fire and stores on a terrace that is cut into the slope.</summary>
    private static void Camp(Site site, MapBlock cloth)
    {
        // The snow goes six blocks down to carry the terrace on the downhill side, and the air
        // above then cuts away the uphill side. Only after that can the camp be set up, or the
        // clearing would remove it.
        site.Disc(0, 0, -6, 0, 7.4f, SnowBlock).Disc(0, 0, 1, 14, 7.4f, Cell.Air).Disc(0, 2, 0, 0, 2.4f, Gravel);
        site.Put(0, 0, 2, Netherrack).Put(0, 1, 2, Fire).Floor((-1, -5, 1, -1), 0, SprucePlanks).Put(0, 0, -3, Lamp);
        site.At(0, 1, -5).Vault(2.9f, 3.4f, 5, cloth).Put(1, 0, 1, HayBlock).Put(-1, 0, 3, CraftingTable);
        site.Scatter(Plot.Around(0, 1, 5), 0, 7, [.. Pieces.YardClutter, Ice]);
    }

    private static void Harbour(Site site)
    {
        // The ice is an ellipse around (95, 46), clipped to the shore. FrostedIce appears where
        // the noise is within 0.04 of its middle value, which draws thin winding lines like
        // cracks. This must precede the cabins, whose jetties reach into the ellipse at the same
        // height.
        foreach (var (x, z) in _shore.Cells.Where(cell => float.Hypot((cell.X - Middle) / 38f, (cell.Z - 46) / 26f) < 1))
            site[x, Fjord, z] = Math.Abs(Noise.Wave(x, z, 9) - 0.5f) < 0.04f ? FrostedIce : PackedIce;
        foreach (var (x, z, back, paint, storeys) in _cabins)
        {
            var front = site.At(x, Fjord, z, back).Floor((-3, -16, 3, -1), 0, SprucePlanks);
            front.LampPost(3, 1, -16, 3, SpruceFence, Lamp, SpruceSlab);
            new House(_cabin with { Wall = paint }, storeys).Entrance(Backward, 1).Entrance(Right, 1).BuildCentred(front);
        }
        Ship(site.At(116, 0, 70, Backward));
        site.ScatterOutside(_shore, Fjord, 110, [.. Pieces.YardClutter, Ice, SnowBlock]);
    }

    private static void Ship(Site site)
    {
        // The site passed in has its origin at world height 0, so Deck can be combined directly
        // with Fjord and Feet.
        const int Deck = 7;
        new ShipHull(44, 8, Deck) { Sides = DarkOakPlanks }.Build(site);
        new House(_cabin with { Wall = DarkOakPlanks, RoofShape = RoofShape.Flat, Deck = SnowBlock }, "ooo bbt")
            .Entrance(Forward, 1).BuildCentred(site.At(0, Deck, 3));
        site.At(0, Deck + 1, 18).Mast(26, 6, Mix.Patches(3, Wool.White, Wool.White, Ice), Wool.Blue);
        site.At(0, Deck + 1, 30).Mast(20, 5, Wool.White, Wool.Blue);
        // Four steps rise from Feet (4) to Deck (7), running from x = 12 to x = 9. The clearing at
        // x = 8 then opens the ship's side at the head of the stairs, so the hull has to be built
        // first.
        foreach (var board in new[] { site, site.Mirrored() })
            board.Flight(12, Feet, 20, Deck - Fjord, 3, Left, SpruceStairs, SnowBlock).Clear(8, Deck + 1, 20, 8, Deck + 1, 22);
        site.Scatter((-7, 13, 7, 38), Deck, 12, [.. Pieces.YardClutter, Ice]);
    }

    /// <summary>Builds frozen brooks, and the huts of the ice cutters half way up the mountain.</summary>
    private static void Mountainside(Site site)
    {
        var workshop = Furnishings.Workroom with { Middle = _iceWork };
        // The brooks start 17 cells to each side of Middle and bend by at most 4, so they stay
        // clear of the stairs. They end at z = 66, on the shore.
        foreach (var x in new[] { 78, 112 })
            site.Path(5, Mix.Patches(4, PackedIce, Ice), (x, _court.Z1), (x + 4, 120), (x - 3, 100), (x + 2, 84), (x, 66));
        foreach (var ledge in _ledges)
        {
            new House(_cabin with { Wall = SpruceWood }, "ggkk ggbb").With('g', workshop).Entrance(Backward, 1).Entrance(Left, 1)
                .BuildCentred(site.At(ledge.MiddleX, Ledge, ledge.MiddleZ - 2));
            site.ScatterOutside(ledge, Ledge, 10, [Pieces.Logs, .. _iceWork]);
        }
    }

    /// <summary>Builds flights of stairs between landings, on a causeway from the shore to the court.</summary>
    private static void GrandStairs(Site site)
    {
        // Flights is (33 - 3) / 6 = 5. The climb between Fjord and Plateau has to stay a multiple
        // of Steps, or the top landing would miss the court.
        const int Steps = 6, Run = 9, Flights = (Plateau - Fjord) / Steps;
        for (var flight = 0; flight < Flights; flight++)
        {
            // Counting back from the court puts the feet at z = 84, 93, 102, 111 and 120. The last
            // flight starts at height 28, and its landing, five blocks up and five cells longer,
            // meets the court at height 33.
            var foot = site.At(Middle, Feet + flight * Steps, _court.Z1 - (Flights - flight) * Run - 5);
            var last = flight == Flights - 1 ? Run + 5 : Run - 1;
            // A solid block is laid first, with headroom cut above it. The stair volume is then
            // hollowed out and the steps set into it, so these calls cannot change places.
            foot.Fill((-5, 0, 5, last), -12, Steps - 1, PackedIce).Fill((-5, 0, 5, last), Steps, Steps + 8, Cell.Air);
            foot.Floor((-4, Steps, 4, last), Steps - 1, Quartz).Clear(-4, 0, 0, 4, Steps, Steps - 1);
            foot.Flight(-4, 0, 0, Steps, 9, Forward, QuartzStairs, Quartz);
            foreach (var x in new[] { -5, 5 })
                foot.LampPost(x, Steps, 0, 2, Ice, SeaLantern, QuartzSlab);
        }
    }

    /// <summary>
    /// Each string is a storey, and With ties a letter to its furnishing. Entrances count cells
    /// from 0, so 3, 4 and 5 are the middle three of nine. Keep the ## cells in the same places on
    /// all storeys.
    /// </summary>
    private static void Palace(Site site) => new House(_palace,
        "##kkdyy## hhhhhhhhh lleeeeeff lleeeeeff ttheeehjj ..heeeh..",
        "##bbwBB## hhhhhhhhh bbh^^^hyy BBh^^^hyy __hhhhh__ ..hhhhh..",
        "##hhhhh## __hjjjh__ __heeeh__ ..heeeh.. ..heeeh.. .._____..")
        .With('h', _gallery).With('e', _throneRoom).With('_', _gallery)
        .With('#', _gallery with { HasRug = false, Density = 0.2f })
        .Entrance(Backward, 3, 4, 5).Entrance(Left, 2, 4).Entrance(Right, 2, 4).Entrance(Forward, 4).BuildCentred(site);

    private static void Spires(Site site)
    {
        const int Roof = 24;
        Spire(site.At(0, Roof, 21), 7.4f, 34, 27);
        site.At(0, Roof + 12, 12).Figure(
            """
            ....w....
            .w..w..w.
            ..w.w.w..
            ...www...
            wwwwawwww
            ...www...
            ..w.w.w..
            .w..w..w.
            ....w....
            """, 2, Plaster);
        foreach (var half in new[] { site, site.Mirrored() })
        {
            Spire(half.At(11, Roof, 10), 3.4f, 14, 16);
            Spire(half.At(21, Roof, 33), 4.4f, 20, 20);
            Spire(half.At(32, 0, 4), 4.4f, 26, 18);
        }
    }

    private static void Spire(Site site, float radius, int shaft, int tip)
    {
        // Heights divisible by 9 form snow bands. Between them, remainders 3 to 6 light the cells
        // on the two axes, which shows as four vertical strips on the shaft. This needs x and z
        // measured from the spire's own centre.
        var ice = new Mix((x, y, z) => y % 9 == 0 ? SnowBlock : x * z == 0 && y % 9 is > 2 and < 7 ? SeaLantern : PackedIce);
        site.Disc(0, 0, 0, shaft, radius, ice).Disc(0, 0, shaft, shaft, radius + 1.2f, SnowBlock);
        site.Cone(0, 0, shaft + 1, tip, radius + 0.6f, Mix.Layers(3, Plaster.LightBlue, Plaster.Blue));
    }
}
