/*
 * Builds the red rock map for the layout named DustIsland and offers it as Plan. Build makes the
 * mesa with its mine, then the diamond islands, and then lets Bases run Claim with a site and a
 * team's wool. Butte shapes both the central rock and the small ones around it, and the mine is
 * carved out of the central one afterwards. Tunnels, small rocks and wagons are described once and
 * repeated for each side of the compass.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Twelve mining claims on red rocks around a mesa with a gold mine in it.</summary>
internal static class DustIslandMap
{
    /// <summary>
    /// Has to precede Plan, which uses it as soon as the class is initialised.
    /// </summary>
    private static readonly BedWarsLayout _layout = MapLayouts.Named<BedWarsLayout>("DustIsland");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = _layout.StartOfFirstTeam(),
        IconView = (new(58, 84, -14), new(94, 60, 80)),
    };

    private static readonly Mix _strata =
        Mix.Layers(2, HardenedClay, Terracotta.Orange, Terracotta.White, Terracotta.Red, HardenedClay, Terracotta.Brown);

    private static readonly Piece[] _gear =
        [Pieces.Barrels, Pieces.Hay, Pieces.Logs, Piece.Row(Cauldron).Under(GoldOre), Piece.Row(Cactus).Under(Cactus)];

    private static void Build(Site site)
    {
        Mesa(site.At(97, 58, 97));
        site.AtGenerators(_layout.Diamonds,
            ground => ground.Island(0, 0, 0, 6, 6, 20, RedSand, _strata).Shrine(2, SpruceWood, BlockSet.Spruce, RoofShape.GableX)
                .Column(4, 1, 1, 3, Cactus));
        // The bushes come last and range over the whole site, so that the claims are included.
        site.Bases(_layout, Claim).Equip(_layout, OakPlanks).Scatter(site.Whole, 0.02f, DeadBush);
    }

    private static void Mesa(Site site)
    {
        site.Island(0, 0, 0, 33, 33, 52, RedSand, _strata);
        Butte(site, 0, 0, 14, 20);
        // The room is cut out of the solid butte, and the ring around it becomes the ore-bearing
        // wall.
        site.Disc(0, 0, 1, 5, 6.5f, Cell.Air).Ring(0, 0, 1, 5, 7.5f, new Mix((HardenedClay, 3), (GoldOre, 1)));
        site.Chandelier(0, 5, 0, 1, OakFence, Glowstone);
        foreach (var quarter in Compass.All.Select(side => site.At(0, 0, 0, side)))
        {
            // The tunnel runs from z 5, inside the room, to z 19, past the rubble at the foot of
            // the rock, so it opens at both ends. It is cleared before the timber goes in.
            quarter.Clear(-2, 1, 5, 2, 4, 19).Floor((-1, 0, 1, 25), 0, Mix.Patches(2, Gravel, SprucePlanks));
            quarter.Place(3, 1, 4, Backward, Pieces.Explosives).Put(4, 6, 4, Glowstone);
            // Frames stand at z 8, 12 and 16. Their posts at x -2 and 2 leave the three cells of
            // the track free, and the lamp replaces the middle of the beam.
            for (var z = 8; z <= 16; z += 4)
            {
                quarter.Column(-2, z, 1, 3, OakWood).Column(2, z, 1, 3, OakWood).Fill(-2, 4, z, 2, 4, z, OakPlanks);
                quarter.Put(0, 4, z, Glowstone);
            }
            Butte(quarter, 19, 18, 3.5f, 12);
            quarter.Column(9, 24, 1, 3, Cactus).Column(23, 7, 1, 2, Cactus).Place(5, 1, 21, Forward, Pieces.Explosives);
            quarter.Place(-7, 1, 23, Forward, Pieces.Ores).Scatter((-18, 18, 18, 29), 0, 6, _gear);
            Wagon(quarter.At(-12, 1, 17));
        }
        // Row 21 is the first above the flat top of the central butte, whose height is 20; the two
        // numbers belong together.
        WaterTower(site.At(2, 21, -2));
    }

    /// <summary>Builds a rock with steep sides, a skirt of rubble and a flat top.</summary>
    private static void Butte(Site site, int x, int z, float radius, int height)
    {
        // The 5 extra cells make room for the rubble and the wavering edge. For a radius of 3.5
        // the plot reaches 3 + 5 = 8 cells.
        foreach (var cell in Plot.Around(x, z, (int)radius + 5).Cells)
        {
            // This is the distance from an edge that the noise pushes in and out. Below 0 the rock
            // has its full height; outside, rubble falls off quickly: 0.4 gives 3 rows, 1.2 gives
            // 2, 2.4 gives 1, and beyond 2.5 the cast yields 0 or less and nothing is built.
            var outside = float.Hypot(cell.X - x, cell.Z - z) - radius + (Noise.Wave(cell.X, cell.Z, 3.5f) - 0.5f) * 4;
            var top = outside < 0 ? height : (int)(3.5f - outside);
            if (top > 0)
                site.Column(cell.X, cell.Z, 1, top, _strata).Put(cell.X, top, cell.Z, RedSand);
        }
    }

    private static void Wagon(Site site)
    {
        foreach (var (x, z) in new Plot(-2, 1, 2, 4).Corners)
            site.Column(x, z, 0, 1, DarkOakWood);
        site.Fill(-1, 1, 0, 1, 1, 5, SprucePlanks).Fill(0, 1, 6, 0, 1, 8, SpruceFence);
        // The barrel is placed through the raised site, so its row 0 is row 2 of the wagon, on top
        // of the planks.
        site.At(0, 2, 0).Vault(2.4f, 3.2f, 5, Wool.White).Put(0, 0, 1, Barrel);
    }

    private static void WaterTower(Site site)
    {
        foreach (var (x, z) in Plot.Around(0, 0, 2).Corners)
            site.Column(x, z, 0, 5, SpruceWood);
        site.Disc(0, 0, 6, 10, 3.6f, Mix.Layers(1, SprucePlanks, Plaster.Gray, SprucePlanks));
        site.Cone(0, 0, 11, 3, 4.4f, DarkOakPlanks);
    }

    /// <summary>
    /// Builds the claim of a team: a shop with a false front, in which the shop keepers and the generator stand.
    /// </summary>
    private static void Claim(Site site, MapBlock wool)
    {
        Plot store = (2, -11, 8, -3);
        site.Island(2, 0, -4, 9, 10, 24, RedSand, _strata).Floor(store, 0, OakPlanks).Floor(store, 5, SprucePlanks);
        // The lamps are let into the ceiling in row 5, so they must follow the floor that makes
        // it.
        site.Put(4, 5, -6, Lamp).Put(6, 5, -9, Lamp);
        // Only the sides at x 8 and z -11 get walls. The other two stay open, and a post carries
        // the free corner.
        site.Fill(8, 1, -11, 8, 4, -3, SprucePlanks).Fill(2, 1, -11, 8, 4, -11, SprucePlanks).Fill(8, 2, -8, 8, 3, -7, GlassPane);
        site.Column(2, -3, 1, 4, OakFence);
        // The front stands one cell before the shop and rises to row 7, two above the real roof,
        // with the wool framed by planks.
        site.Fill(2, 5, -2, 8, 7, -2, BirchPlanks).Fill(3, 6, -2, 7, 6, -2, wool).Fill(4, 8, -2, 6, 8, -2, BirchSlab);
        site.Place(7, 1, -10, Left, Pieces.Barrels);
        site.Flag(-4, 1, -7, 8, wool).Column(-4, -1, 1, 2, Cactus);
    }
}
