/*
 * Builds a bed wars map for two teams whose bases are ships. Build describes one half of the map
 * in plain coordinates and runs it a second time on a mirrored site, then adds the temple in the
 * middle once. Galleon, Lagoon, Temple and Tentacle work in coordinates of their own, relative to
 * the site they are given. Equip ends the work, because its pads replace ground and clear the
 * cells above.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Two galleons moored at sandbanks in the sky, and between them a temple in the arms of a kraken.</summary>
internal static class SeaMap
{
    private static readonly BedWarsLayout _layout = MapLayouts.Named<BedWarsLayout>("Sea");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = _layout.StartOfFirstTeam(),
        IconView = (new(-14, 50, -6), new(52, 35, 42)),
    };

    private static readonly Mix _reef = Mix.Patches(5, Wool.Pink, Sandstone, Prismarine, Prismarine, DarkPrismarine);

    private static void Build(Site site)
    {
        // The wools must keep the order of the layout's bases: Equip colours beds and pads with
        // Wool.All[team], so swapped halves would give a ship the other team's colour.
        foreach (var (half, wool) in new[] { (site, Wool.All[0]), (site.Mirrored(224), Wool.All[1]) })
        {
            Galleon(half.At(17, 22, 20), wool);
            half.Island(32, 31, 33, 9.5f, 9, 16, Sand, _reef).Palm(37, 32, 28, 8).Palm(30, 32, 39, 6);
            half.Place(31, 32, 26, Forward, Pieces.Treasure);
            half.Fill(23, 31, 29, 23, 31, 34, OakPlanks).Flag(39, 32, 37, 7, wool);
            half.Island(38, 34, 56, 4.5f, 4.5f, 14, MossyCobblestone, _reef);
            half.At(38, 34, 56).Shrine(2, PrismarineWall, BlockSet.Prismarine);
            Lagoon(half.At(68, 29, 30));
        }
        Temple(site.At(111, 30, 33));
        // This map has no call to Bases. The ships stand at fixed coordinates, which have to agree
        // with the spawns, beds and keepers that Equip reads from the layout.
        site.Equip(_layout, OakPlanks);
    }

    private static void Galleon(Site site, MapBlock wool)
    {
        new ShipHull(45, 6, 8)
        {
            // Row 6 is tested first and forms the gun deck: z 8 gives a dispenser, z 9 gold. Of
            // the other rows, 0 to 2 are dark oak and the rest spruce.
            Sides = new Mix((_, y, z) => y == 6 ? z % 4 == 0 ? Dispenser : GoldBlock : y < 3 ? DarkOakPlanks : SprucePlanks),
            Bow = 0.28f
        }.Build(site);
        var cabin = new HouseStyle(SprucePlanks, DarkOakWood)
        {
            Plinth = DarkOakPlanks, Ceiling = BirchPlanks, Deck = OakPlanks, Roofing = BlockSet.DarkOak,
            RoofShape = RoofShape.Battlements, Glazing = StainedPane.Yellow, Door = null,
        };
        var chartRoom = new Furnishing
        {
            Once = [Pieces.Treasure, Pieces.Globe], Walls = [Pieces.Barrels, Pieces.LowBookcase, Pieces.Explosives, Throne],
            HasRug = true,
        };
        new House(cabin, "aa aa").With('a', chartRoom).Entrance(Forward, 0, 1).Build(site.At(-4, 8, 1));
        site.At(0, 9, 13).Mast(27, 6, wool, Wool.Black);
        site.At(0, 9, 27).Mast(22, 5, Mix.Layers(2, Wool.White, wool), wool);
        site.Beam((0, 9, 42), (0, 11, 45), SpruceWood).Put(-4, 9, 20, Barrel).Put(-4, 9, 21, SprucePlanks).Put(4, 9, 26, Barrel);
    }

    /// <summary>Builds a small island with a wreck on it, which lies on the way to the middle.</summary>
    private static void Lagoon(Site site)
    {
        site.Island(0, 0, 0, 11, 13, 18, Sand, _reef).Pond(1, 0, 3, 4.5f, 5.5f, Sand).Palm(-7, 1, 5, 9).Palm(6, 1, -7, 7);
        new ShipHull(13, 2, 3) { Sides = new Mix((DarkOakPlanks, 6), (MossyCobblestone, 1)) }.Build(site.At(-4, 0, -10));
        site.Beam((-4, 4, -5), (-1, 12, -5), SpruceWood).Fill(-2, 7, -4, 1, 10, -4, new Mix((Wool.LightGray, 3), (Cell.Air, 1)));
    }

    private static void Temple(Site site)
    {
        site.Island(0, 0, 0, 19, 27, 28, Sand, _reef).Floor((-2, -20, 3, 20), 0, PrismarineBricks);
        site.Disc(0, 0, 0, 0, 9.5f, PrismarineBricks).Disc(0, 0, 0, 0, 3.5f, Cell.Air);
        // Closes the hole in the floor one layer down, which makes a basin. The lantern rings come
        // after the roof disc, since they replace cells in its lower layer.
        site.Disc(0, 0, -1, -1, 3.5f, DarkPrismarine).Disc(0, 0, 7, 8, 9.5f, DarkPrismarine).Ring(0, 0, 7, 7, 4.5f, SeaLantern);
        site.Ring(0, 0, 7, 7, 7.5f, Mix.Checker(SeaLantern, Prismarine));
        foreach (var quarter in Compass.All.Select(side => site.At(0, 0, 0, side)))
        {
            quarter.Column(3, 8, 1, 6, QuartzPillar).Column(8, 3, 1, 6, QuartzPillar).Place(5, 1, 6, Backward, Pieces.Showcase);
            quarter.Put(2, -1, 2, SeaLantern).Put(3, 0, 5, SeaLantern);
            // Two angles on four sides make eight arms. Within a quarter they are 0.6 radians
            // apart, but about 0.97 across its border, which leaves wider gaps along the axes,
            // where the path and the shrines lie.
            Tentacle(quarter, 0.5f);
            Tentacle(quarter, 1.1f);
        }
        site.Ball(0, 17, 0, 7.5f, 10, 7.5f, new Mix((Plaster.Purple, 9), (Plaster.Magenta, 1)));
        foreach (var face in new[] { Right, Left })
        {
            // The eyes must follow the head. At x 3 and y 15 the head reaches only about 6.7 cells
            // forward, so the layer at z 7 stands out from it and carries the pupil.
            foreach (var x in new[] { -4, 2 })
                site.At(0, 0, 0, face).Fill(x, 14, 6, x + 2, 16, 7, Wool.White).Fill(x + 1, 14, 7, x + 1, 15, 7, CoalBlock);
        }
        site.Boulder(13, 1, 14, 2.4f, _reef).Boulder(-12, 1, -15, 2.4f, _reef).Palm(-11, 1, 17, 6).Palm(11, 1, -18, 6);
        site.At(0, 0, -16).Shrine(3, PrismarineWall, BlockSet.Prismarine, RoofShape.LowHipped);
        site.At(0, 0, 16).Shrine(3, PrismarineWall, BlockSet.Prismarine, RoofShape.LowHipped);
    }

    /// <summary>Builds an arm of the kraken, which hangs over the roof and curls up again.</summary>
    private static void Tentacle(Site site, float angle)
    {
        // Half a cell per step is less than the smallest ball's radius, about 0.9 at the tip, so
        // the balls merge into an unbroken arm.
        for (var reach = 5f; reach < 22; reach += 0.5f)
        {
            // The arm is about 13 high at reach 6, above the roof, and sinks to about 6 near reach
            // 15.5. From 17 on the last term lifts it as well, to about 15 at the tip.
            var (size, y) = (2.5f - reach * 0.075f, 9.5f + 3.5f * MathF.Cos((reach - 6) * 0.33f) + Math.Max(0, reach - 17));
            site.Ball(reach * MathF.Cos(angle), y, reach * MathF.Sin(angle), size, size, size,
                new Mix((Plaster.Purple, 4), (Plaster.Pink, 1)));
        }
    }
}
