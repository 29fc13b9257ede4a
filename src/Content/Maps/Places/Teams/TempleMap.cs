/*
 * Lays out a jungle arena for two teams around a step pyramid. Build works on one site in a fixed
 * order: land and stream, pyramid, the two bases, the wall of the clearing, and last the trees and
 * plants. Ruins draws the blue half alone; Halves passes it the site once as it is and once turned
 * by half a circle, which yields the red half. What is built once, such as the pyramid's body,
 * therefore has to be symmetrical about the middle between the bases.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A step pyramid, halls and stone heads, overgrown by the jungle at the foot of a hill.</summary>
internal static class TempleMap
{
    private const int Ground = 14;

    private static readonly TeamLayout _layout = MapLayouts.Named<TeamLayout>("Temple");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = MapPlan.StartAt(_layout.Blue, _layout.Red),
        IconView = (new(28, 36, 52), new(54, 20, 98)),
    };

    /// <summary>
    /// Both plots, given as X1, Z1, X2, Z2, have their middle at x 52.5 and z 96, as have the
    /// chamber and the shrine. Moving one alone would make the map unequal for the teams.
    /// </summary>
    private static readonly Plot _clearing = (4, 40, 101, 152), _pyramid = (37, 81, 68, 111);
    private static readonly Mix _stone =
        Mix.Patches(4, JungleLeaves, MossyCobblestone, MossyStoneBricks, StoneBricks, CrackedStoneBricks, MossyStoneBricks);

    private static readonly HouseStyle _hall = new(new Mix((MossyStoneBricks, 1), (StoneBricks, 1)), ChiseledStoneBricks)
    {
        Bay = 5, Height = 4, HasPosts = true, Door = null, Glazing = Cell.Air, Windows = WindowShape.Tall,
        Plinth = MossyCobblestone, Floor = Mix.Checker(PolishedDiorite, PrismarineBricks), InnerWall = SmoothSandstone,
        Ceiling = PolishedDiorite, Deck = MossyCobblestone, Light = Glowstone, Joinery = BlockSet.StoneBrick,
        Roofing = BlockSet.Cobble, RoofShape = RoofShape.Battlements,
    };

    private static readonly Piece _brazier = Piece.Row(Netherrack).Under(Fire),
        _idol = Piece.Row(ChiseledStoneBricks).Under(EmeraldBlock);

    private static readonly Furnishing _sanctum = new()
    {
        Once = [Pieces.Treasure], Walls = [_brazier, _idol, Cauldron, JungleLeaves, MossyCobblestone, Chest],
        Middle = [_idol, Pieces.Showcase], Aisle = 5, Density = 0.45f,
    };

    private static void Build(Site site)
    {
        site.Land(HeightAt, Mix.Patches(6, Podzol, Grass, Grass, Grass), Landscape.Rock);
        // Turns the topmost solid cell of the strip into water, by looking for air above it, and
        // gives back other cells as they are. The gully rises to Ground + 11 at most, so the range
        // takes in the whole stream.
        site.Fill((49, 12, 55, 39), Ground, Ground + 12,
            new Mix((x, y, z) => site[x, y + 1, z].IsAir && !site[x, y, z].IsAir ? Water : site[x, y, z]));
        StepPyramid(site);
        foreach (var (half, wool) in site.Halves(_layout))
            Ruins(half, wool);
        site.Walls(_clearing, Ground + 1, Ground + 4, _stone).Enclose(_clearing);
        // Trees stay out of the clearing and at least 7 cells from x = 52, so the stream stays
        // open.
        site.Grove(site.Whole, 7, Grass, JungleTree, where: (x, z) => _clearing.DistanceTo(x, z) > 0 && Math.Abs(x - 52) > 6);
        site.Scatter(site.Whole, 0.2f, new Mix((Fern, 6), (TallGrass, 4), (BlueOrchid, 1), (OrangeTulip, 1)));
    }

    /// <summary>
    /// The ramp goes from 0 at z = 38 to 1 at z = 22, so the clearing, which begins at z = 40, is
    /// flat. On the hill the noise gives 6 to 18 cells of height, but the gully at x 48 to 56 takes
    /// a fixed 11, which gives the stream an even bed.
    /// </summary>
    private static float HeightAt(int x, int z) =>
        Ground + Noise.Ramp(38, 22, z) * (Math.Abs(x - 52) < 5 ? 11 : 6 + 12 * Noise.Hills(x, z, 18));

    private static void JungleTree(Site site, float luck) =>
        site.BroadTree(0, 0, 0, 10 + (int)(luck * 6), 4.4f, JungleWood, new Mix((JungleLeaves, 4), (DarkOakLeaves, 1)));

    /// <summary>Builds a step pyramid. Stairs lead up on two sides, and tunnels from the other two to a chamber.</summary>
    private static void StepPyramid(Site site)
    {
        const int Tiers = 4, Top = Ground + 3 * Tiers;
        for (var tier = 0; tier < Tiers; tier++)
        {
            // Each tier starts at the ground again, 3 cells further in and 3 higher than the last:
            // tier 2 spans x 43 to 62 and ends at Ground + 9.
            site.Fill(_pyramid.Grown(-3 * tier), Ground + 1, Ground + 3 * tier + 3, _stone);
            site.Walls(_pyramid.Grown(-3 * tier), Ground + 3 * tier + 2, Ground + 3 * tier + 2,
                Mix.Checker(ChiseledStoneBricks, DarkPrismarine));
        }
        Plot chamber = (45, 90, 60, 102), shrine = (49, 93, 56, 99);
        // Hollows out the solid tiers, so it has to follow the loop. The cut at z 95 to 97 runs
        // through the full width and makes both tunnels at once.
        site.Fill(chamber, Ground + 1, Ground + 5, Cell.Air).Clear(_pyramid.X1, Ground + 1, 95, _pyramid.X2, Ground + 3, 97);
        site.Floor(chamber, Ground, Mix.Checker(GoldBlock, DarkPrismarine));
        site.Walls(shrine, Top + 1, Top + 4, ChiseledStoneBricks).Clear(51, Top + 1, 93, 54, Top + 3, 99);
        site.Clear(49, Top + 1, 95, 56, Top + 3, 97).Roof(shrine, Top + 5, RoofShape.LowHipped, BlockSet.Prismarine);
        site.Floor(shrine, Top + 5, GoldBlock);
        site.Fill(52, Top + 1, 96, 53, Top + 2, 96, EmeraldBlock);
        foreach (var (half, _) in site.Halves(_layout))
        {
            // Twelve steps from z = 78 end at z = 89, right before the top tier, whose edge lies
            // at 81 + 9 = 90. The turned half adds the opposite stairs.
            half.Flight(50, Ground + 1, _pyramid.Z1 - 3, 3 * Tiers, 6, Forward, StoneBrickStairs, _stone);
            half.Put(50, Top + 4, 94, Glowstone);
            half.Place(49, Ground + 1, 77, Backward, _brazier).Place(56, Ground + 1, 77, Backward, _brazier);
            half.Put(39, Ground + 3, 94, Glowstone).Put(43, Ground + 3, 98, Glowstone);
            half.Chandelier(49, Ground + 5, 93, 2, JungleFence, Glowstone);
            half.Chandelier(56, Ground + 5, 93, 2, JungleFence, Glowstone);
        }
        site.Furnish(chamber, Ground, _sanctum);
    }

    /// <summary>Builds the half of the map with the blue base.</summary>
    private static void Ruins(Site site, MapBlock wool)
    {
        site.Path(4, Landscape.Paving, (21, 114), (22, 96), (36, 96));
        site.Path(4, Landscape.Paving, (21, 114), (36, 124), (52, 124), (52, 115));
        site.Path(3, Landscape.Paving, (52, 124), (88, 126), (90, 100));
        site.At(_layout.Blue.X, Ground, _layout.Blue.Z).MarkBase(wool, BlockSet.StoneBrick);
        new House(_hall, "a##A aaaA aaaA", "_##_ _aa_ ____").With('a', _sanctum).Entrance(Backward, 1).Entrance(Right, 0)
            .Entrance(Left, 1).Build(site.At(12, Ground, 132));
        new House(_hall, "aaAAA aaAAA").With('a', _sanctum).Entrance(Backward, 0, 3).Entrance(Left, 1).Entrance(Right, 0)
            .Build(site.At(68, Ground, 135));
        site.Pond(50, Ground, 140, 9, 6, MossyCobblestone).At(49, Ground + 1, 131).Footbridge(2, 19, BlockSet.Jungle);
        Head(site.At(78, Ground + 1, 116, Backward));
        Head(site.At(10, Ground + 1, 101, Right));
        for (var z = 99; z < 124; z += 5)
        {
            site.Column(31, z, Ground + 1, Ground + 3 + z % 4, ChiseledStoneBricks);
            site.Column(92 + z % 3, z + 2, Ground + 1, Ground + 2 + z % 5, _stone);
        }
        // The height left standing depends on x and z alone, so no stone hangs over a gap. A wave
        // of 0.5 gives 1 + 2 = 3 rows out of 4.
        var crumbled = new Mix((x, y, z) => y - Ground <= 1 + 4 * Noise.Wave(x, z, 2.5f) ? _stone.At(x, y, z) : Cell.Air);
        Plot[] ruins =
        [
            (16, 104, 19, 104), (26, 103, 30, 103), (38, 118, 45, 118), (58, 120, 58, 128), (36, 128, 36, 133),
            (71, 104, 77, 104), (83, 120, 88, 120), (64, 116, 69, 116),
        ];
        foreach (var (x1, z1, x2, z2) in ruins)
            site.Fill(x1, Ground + 1, z1, x2, Ground + 4, z2, crumbled);
        (int, int)[] trees =
        [
            (8, 124), (37, 146), (63, 148), (64, 129), (97, 131), (85, 108), (42, 128), (7, 109), (97, 148), (72, 123),
        ];
        // The luck comes from the half's own x and z, so a tree and its turned twin grow equally
        // high.
        foreach (var (x, z) in trees)
            JungleTree(site.At(x, Ground + 1, z), Noise.Grain(x, z));
    }

    /// <summary>Builds a stone head that looks forward.</summary>
    private static void Head(Site site) => site
        .Fill(-2, 0, -2, 2, 6, 2, _stone).Fill(-3, 7, -3, 3, 7, 3, ChiseledStoneBricks).Fill(-2, 8, -2, 2, 8, 2, JungleLeaves)
        .Fill(-3, 3, 0, 3, 5, 0, GoldBlock)
        .Column(0, 3, 3, 5, PolishedAndesite).Put(-1, 5, 2, EmeraldBlock).Put(1, 5, 2, EmeraldBlock)
        .Fill(-1, 1, 2, 1, 1, 2, Obsidian);
}
