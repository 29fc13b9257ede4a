/*
 * Builds a hillside villa map: MapPlan receives Build as a delegate, and Build writes blocks into
 * the Site it is given. The land is shaped and flooded first, then one helper for each terrace
 * places a wing and its grounds, and stairs, trees and loose things follow, once terraces and
 * houses stand. Height and the helpers take their levels from the same constants and plots, so the
 * ground and the buildings on it move together. Smaller helpers draw around the origin of the Site
 * passed to them, which lets callers move or turn them.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A house of white slabs and glass that steps down an autumn hillside, from its helicopter to its lake.</summary>
internal static class HillVillaMap
{
    /// <summary>
    /// The height of a storey, and the rows of the terraces. Each terrace is a storey higher than the last, so the upper floor
    /// of a wing opens onto the next terrace.
    /// </summary>
    private const int Storey = 6, Low = 3, Mid = Low + Storey, High = Mid + Storey, MidZ = 58, HighZ = 88;

    /// <summary>
    /// Static fields are set in textual order, so the plots, style and pieces below are still unset
    /// while this one is built. Build is handed over as a delegate and reads them when it runs, so
    /// it must not be called during construction.
    /// </summary>
    public static readonly MapPlan Plan = new(MapLayouts.Named("HillVilla"), Build)
    {
        Decor = Decor.Tub(Plaster.Gray, BirchLeaves, GreenChair),
        Start = (new(76.5f, Low + 1, 30.5f), new(-14, 0)),
        IconView = (new(30, 30, 4), new(58, 12, 68)),
    };

    private static readonly Plot _estate = (16, 22, 96, 116), _drive = (20, 26, 42, 37), _jetty = (60, 6, 64, 52);
    /// <summary>
    /// The hanging pool crosses MidZ: its rows 52 to 57 stick out above the low terrace, and rows
    /// 58 to 62 lie in the middle one.
    /// </summary>
    private static readonly Plot _pool = (24, 62, 48, 74), _hangingPool = (67, 52, 86, 62), _eaves = (52, 64, 94, 67);

    /// <summary>
    /// Storey is a separate number and does not follow Height here, so a change to Height needs a
    /// matching change there, or upper floors miss the next terrace.
    /// </summary>
    private static readonly HouseStyle _style = new(Mix.Stripes(5, Plaster.White, Plaster.White, AcaciaPlanks), AcaciaPlanks)
    {
        Bay = 5, Height = 4, Windows = WindowShape.Full, Floor = BirchPlanks, Deck = JunglePlanks, Door = BirchDoor,
        Ceiling = OakPlanks,
        InnerWall = Mix.Stripes(10, Plaster.White, Plaster.LightGray), Plinth = Plaster.Gray, Light = SeaLantern,
        Joinery = BlockSet.Quartz, RoofShape = RoofShape.Flat, Roofing = BlockSet.Quartz, Rug = (Carpet.Gray, Carpet.White),
        HasPaintings = true,
    };

    private static readonly Piece
        _sculpture = Piece.Row(Plaster.Black).Under(Plaster.Red).Under(StainedGlass.Yellow),
        _weights = Piece.Row(CoalBlock, IronBars, CoalBlock),
        _cushions = Piece.Row(Wool.White, Wool.Orange, Wool.White),
        _boxHedge = Piece.Row(SpruceLeaves, SpruceLeaves);

    /// <summary>
    /// This array copies references to the pieces above, so it has to stay below them in the class.
    /// </summary>
    private static readonly Piece[] _gardenThings =
        [_sculpture, _cushions, _boxHedge, Pieces.Deckchair, Pieces.Shrub, SeaLantern];

    private static void Build(Site site)
    {
        site.Land(Height, Grass, Mix.Patches(5, Cobblestone, Stone, Andesite));
        // The water fills the dip that Height leaves below Low, so the land must exist first. The
        // plot ends at row 21, one row short of the estate.
        site.Flood((0, 0, 112, _estate.Z1 - 1), Low, Sand);
        Lakeside(site);
        PoolTerrace(site);
        Hilltop(site);
        // Each flight starts Storey rows before the edge it climbs to. The first goes from height
        // 4 at row 52 to height 9, which is Mid, at row 57.
        foreach (var (x, y, z) in new[] { (60, Low, MidZ), (90, Low, MidZ), (20, Mid, HighZ), (46, Mid, HighZ) })
            site.Flight(x, y + 1, z - Storey, Storey, 4, Forward, QuartzStairs, Quartz);
        MapBlock[] autumn = [Wool.Orange, Wool.Red, Wool.Yellow, AcaciaLeaves];
        // The colour uses a finer part of luck than the trunk height does, so trees of equal
        // height still differ: 0.30 and 0.33 both give height 10, but 12 % 4 picks orange and 13 %
        // 4 picks red. A negative luck would index outside the array.
        site.Grove(site.Whole.Grown(-3), 7, Grass,
            (tree, luck) => tree.SlimTree(0, 0, 0, 9 + (int)(luck * 4), 2.8f, BirchWood, autumn[(int)(luck * 40) % 4]),
            (x, z) => _estate.DistanceTo(x, z) > 2);
        site.ScatterOutside(_estate, Low, 30, _gardenThings).ScatterOutside(_estate with { Z1 = MidZ }, High, 70, _gardenThings);
        site.ScatterOutside(site.Whole, High + 2, 60, Pumpkin, Pieces.Logs, MossyCobblestone, RedMushroomBlock);
        site.Scatter(site.Whole, 0.07f, Landscape.Meadow).Enclose(site.Whole);
    }

    /// <summary>
    /// Returns flat terrace levels inside the estate and a natural slope outside it. The slope
    /// climbs from Low at row 30 to High at row 108; halfway, at row 69, it adds 6 to 3 and so
    /// equals Mid.
    /// </summary>
    private static float Height(int x, int z)
    {
        if (_estate.Contains(x, z))
            return z >= HighZ ? High : z >= MidZ ? Mid : Low;
        // The ramp runs downwards from 20 to 12, so the dip is deepest at small z, and the wave
        // shifts the shoreline with x to keep it from being straight.
        var lake = 3 * Noise.Ramp(20, 12, z + 8 * Noise.Wave(x, 0, 14) - 4);
        // The ramp is 0 at the estate's edge, so knolls fade out there, and the factor z makes
        // them taller uphill.
        var knolls = Noise.Ramp(0, 12, _estate.DistanceTo(x, z)) * z / 11 * Noise.Hills(x, z, 15);
        return Low - lake + (High - Low) * Noise.Ramp(30, 108, z) + knolls;
    }

    private static void Lakeside(Site site)
    {
        var gym = new Furnishing { Middle = [_weights, Wool.Blue], Walls = [_weights, Trades.Speakers, Sponge] };
        // A string is one storey, and its words are rows of bays from back to front. Four rows of
        // 5-block bays are 20 deep, so starting at MidZ - 20 sets the back against the middle
        // terrace, where EntranceOn opens the upper floor.
        new House(_style, "##ttwmm gggeeee gggeeee gggeeee", "##hhhww bbhBBll bb_BBll _______")
            .With('e', gym).Entrance(Backward, 1, 4).Entrance(Right, 1).EntranceOn(1, Forward, 3)
            .Build(site.At(20, Low, MidZ - 20));
        site.Floor(_drive, Low, SmoothStone).At(22, Low + 1, 28).ParkedCars(3);
        TennisCourt(site.At(78, Low, 36));
        site.Floor(_jetty, Low, JunglePlanks).Floor((91, 31, 96, 37), Low, JunglePlanks);
        var boat = site.At(68, 1, 15, Right);
        new ShipHull(17, 3, 3) { Sides = Plaster.White, Deck = JunglePlanks, Rail = Cell.Air, Bow = 0.5f }.Build(boat);
        // Coordinates from here on are in the boat's own turned frame: the mast stands at local z
        // 9, and the sail is turned once more relative to the hull.
        boat.Column(0, 9, 4, 18, BirchFence);
        boat.At(0, 6, 5, Right).Figure(
            """
            w......
            ww.....
            ww.....
            www....
            rrrr...
            wwww...
            wwwww..
            wwwwww.
            wwwwwww
            """, 1, Wool);
    }

    private static void TennisCourt(Site site)
    {
        Plot court = (-6, -11, 6, 11);
        // Each layer overwrites the one before: the green surround, then the blue court, then its
        // white outline. Another order would hide the smaller shapes.
        site.Floor(court.Grown(2), 0, Plaster.Green).Floor(court, 0, Plaster.Blue).Walls(court, 0, 0, Plaster.White);
        site.Walls((-6, -5, 0, 5), 0, 0, Plaster.White);
        site.Walls((0, -5, 6, 5), 0, 0, Plaster.White).Fill(-7, 1, 0, 7, 1, 0, IronBars);
    }

    private static void PoolTerrace(Site site)
    {
        site.Floor((18, MidZ + 1, 94, HighZ - 1), Mid, Mix.Checker(Quartz, PolishedDiorite, 3));
        new House(_style, "kkkww## dddhhhh dddllll dddllll", "yyyhh## yyyhhoo ff^^^oo ffhhhhh")
            .Entrance(Backward, 1, 4).Entrance(Left, 1).EntranceOn(1, Forward, 3).Build(site.At(56, Mid, HighZ - 20));
        // The eaves cover rows 64 to 67, just in front of the house at row 68, at the height of
        // its roof two storeys up. The single column below carries their front left corner.
        site.Floor(_eaves, Mid + 2 * Storey, Quartz);
        site.Column(_eaves.X1 + 1, _eaves.Z1 + 1, Mid + 1, Mid + 2 * Storey, Plaster.Gray);
        site.Pool(_pool, Mid, Quartz).Pool(_hangingPool, Mid, Quartz);
        // The glass replaces the pool's sides one block below its rim, so it has to follow the
        // Pool call.
        site.Walls(_hangingPool, Mid - 1, Mid - 1, StainedGlass.LightBlue);
        site.SlimTree(65, Mid + 1, 62, 14, 3.4f, BirchWood, Wool.Red).SlimTree(88, Mid + 1, 63, 14, 3.4f, BirchWood, Wool.Orange);
        // Shrinking by 2 and then cutting Z2 gives x 69 to 84 and z 54 to 58, a block of planks
        // beneath the overhanging part that reaches back to the terrace face.
        site.Fill(_hangingPool.Grown(-2) with { Z2 = MidZ }, Low + 1, Mid - 3, AcaciaPlanks);
        for (var x = 27; x < 46; x += 8)
            site.Parasol(x, Mid + 1, MidZ + 20, Wool.Orange);
    }

    private static void Hilltop(Site site)
    {
        new House(_style, "##wwbbee hhhhhhee llllffee llllffee", "##wBBbb_ hhhhhbb_ __lll___ __lll___")
            .Entrance(Backward, 1, 6).Entrance(Right, 1).Entrance(Forward, 6).Build(site.At(20, High, HighZ + 5));
        // The plot repeats the footprint of the house above, 8 bays by 4, so the two must be moved
        // together.
        site.Scatter((20, HighZ + 5, 60, HighZ + 25), High + 2 * Storey, 8, Pieces.SolarPanels);
        var pad = site.At(80, High, 103).Disc(0, 0, 0, 0, 10.4f, Powder.Gray).Ring(0, 0, 0, 0, 9.4f, Plaster.Yellow);
        Helicopter(pad.At(0, 1, 0, Right));
    }

    private static void Helicopter(Site site)
    {
        // The nose points to negative z, where the upper front of the ball becomes glass; the tail
        // runs the other way, to z 11.
        site.Ball(0, 3, 0, 2.4f, 2.4f, 4.4f, new Mix((_, y, z) => z < -1 && y > 2 ? StainedGlass.LightBlue : Plaster.Red));
        site.Fill(0, 4, 4, 0, 4, 11, Plaster.Red).Column(0, 11, 3, 7, Plaster.White).Put(0, 6, 0, IronBlock);
        site.Fill(-8, 7, 0, 8, 7, 0, StoneSlab).Fill(0, 7, -8, 0, 7, 8, StoneSlab);
        // The iron strut is written after the skid and replaces its middle slab, rising one block
        // to meet the body.
        foreach (var x in new[] { -2, 2 })
            site.Fill(x, 0, -3, x, 0, 3, StoneSlab).Column(x, 0, 0, 1, IronBlock);
    }
}
