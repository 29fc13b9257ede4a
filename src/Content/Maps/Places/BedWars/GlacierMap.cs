/*
 * Builds the ice map for the layout named Glacier and offers it as Plan. Build shapes the glacier
 * and hollows its dome, adds spires, penguins and camps for each side of the compass, and then
 * turns to the generators. At the end Bases calls Iceberg with a site and the wool of a team.
 * Solid shapes come first, and caves, entrances and lamps are cut or set into them.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Eight icebergs with igloos around a glacier that has a cave of ice in it.</summary>
internal static class GlacierMap
{
    /// <summary>
    /// Keep this above Plan, which needs it during static initialisation.
    /// </summary>
    private static readonly BedWarsLayout _layout = MapLayouts.Named<BedWarsLayout>("Glacier");

    public static readonly MapPlan Plan = new(_layout, Build)
    {
        Start = _layout.StartOfFirstTeam(),
        IconView = (new(62, 44, 36), new(88, 27, 86)),
    };

    private static readonly Mix _ice = Mix.Patches(6, Plaster.LightBlue, PackedIce, PackedIce, Ice, FrostedIce);

    private static readonly Piece[] _floes =
    [
        Piece.Row(PackedIce, PackedIce, Ice).Under(SnowBlock, PackedIce), Piece.Row(Ice).Under(Ice),
        Piece.Row(SnowBlock, PackedIce).Under(Cell.Air, SeaLantern), Piece.Row(Barrel, PackedIce).Under(Cell.Air, Powder.Orange),
    ];

    private static void Build(Site site)
    {
        var middle = site.At(90, 23, 90);
        middle.Island(0, 0, 0, 35, 35, 21, Mix.Patches(9, Ice, SnowBlock, SnowBlock, SnowBlock), _ice);
        // The dome of air inside the dome of ice leaves a shell about 3 thick at the foot and 5 at
        // the top. Swapped, the ice would fill the cave.
        middle.Dome(0, 1, 0, 14.5f, 13, _ice).Dome(0, 1, 0, 11.5f, 8, Cell.Air).Cone(0, 0, 11, 10, 6, SnowBlock);
        // The lantern lies directly under the pool, one cell deep, and lights it from below.
        middle.Disc(0, 0, 0, 0, 3.5f, Water).Put(0, -1, 0, SeaLantern);
        foreach (var quarter in Compass.All.Select(side => middle.At(0, 0, 0, side)))
        {
            // The archway starts inside the cave, at z 9, and leads out through the shell; x -2
            // centres its width of 5.
            quarter.At(-2, 1, 9).Arch(5, 4, 7, QuartzStairs);
            // The lantern goes into the core of the glass cone, so the cone must be built before
            // it.
            quarter.Cone(6, 6, 1, 6, 2, StainedGlass.LightBlue).Column(6, 6, 1, 2, SeaLantern).Column(2, 3, 5, 8, EndRod);
            quarter.Put(0, 0, 8, SeaLantern);
            quarter.Cone(12, 9, 1, 19, 5, _ice).Cone(8, 26, 1, 11, 3.5f, _ice).Cone(27, 7, 1, 8, 3, _ice);
            quarter.Cone(16, 2, 5, 9, 3, SnowBlock);
            Penguin(quarter.At(-4, 1, 26));
            Camp(quarter.At(-13, 1, 24));
            quarter.At(14, 0, 27).Crystal(7, StainedGlass.Blue, PackedIce);
            quarter.Disc(2, 21, 0, 0, 2.3f, Water).Scatter((-16, 15, 16, 31), 0, 7, _floes);
        }
        // Crystal generators get only a shrine on the ground that is there, while the diamonds
        // below get islands of their own.
        site.AtGenerators(_layout.Crystals, ground => ground.Shrine(2, PackedIce, BlockSet.Diorite, RoofShape.LowHipped));
        site.AtGenerators(_layout.Diamonds, ground =>
            ground.Island(0, 0, 0, 5.5f, 5.5f, 16, PackedIce, _ice).Cone(3, 3, 1, 8, 1.9f, Ice).Cone(-3, -3, 1, 6, 1.9f, Ice));
        site.Bases(_layout, Iceberg).Equip(_layout, SprucePlanks);
    }

    private static void Iceberg(Site site, MapBlock wool)
    {
        site.Island(0, 0, -10, 11, 15.5f, 22, SnowBlock, _ice).Island(0, 0, -1, 7, 5, 8, SnowBlock, _ice);
        site.Island(0, 0, -20, 6, 5, 8, SnowBlock, _ice).Floor((-1, -17, 1, -2), 0, PackedIce);
        // Row 1 is where the dome starts, so its lowest course shows the team's colour and the
        // rest is quartz. If the dome moves up or down, the test must move with it.
        site.Dome(0, 1, -20, 5.4f, 6, new Mix((_, y, _) => y == 1 ? wool : Quartz), isHollow: true);
        // The porch is a solid block that covers the front of the igloo, and the arch is then cut
        // through both.
        site.Fill(-2, 1, -15, 2, 4, -14, Quartz).At(-1, 1, -16).Arch(3, 3, 3, QuartzStairs);
        site.Put(0, 6, -20, SeaLantern).Put(-2, 1, -23, SeaLantern).Put(2, 1, -23, SeaLantern);
        site.Put(-3, 1, -20, Chest.Facing(Right)).Put(3, 1, -20, BurningFurnace.Facing(Left)).Put(3, 1, -21, Barrel);
        site.Put(-3, 1, -19, Wool.Brown);
        foreach (var half in new[] { site, site.Mirrored() })
            half.Awning((6, -18, 9, -14), 2, wool).Floor((6, -18, 9, -14), 1, SprucePlanks).Cone(8, -8, 1, 7, 2.2f, Ice);
        site.Flag(-5, 1, -10, 9, wool);
    }

    /// <summary>Builds the tent of an expedition, open at both ends.</summary>
    private static void Camp(Site site)
    {
        // The camp's origin is one row above the ice, so row -1 puts the planks and the lamp into
        // the ground instead of on it.
        site.Vault(2.9f, 3.4f, 5, Wool.Orange).Floor((-1, 0, 1, 4), -1, SprucePlanks);
        site.Put(1, 0, 3, Chest.Facing(Left)).Put(0, -1, 2, Lamp).Flag(3, 0, 4, 6, Wool.Red);
    }

    /// <summary>
    /// The overlapping fills depend on their order: the eyes replace cells of the black head, while
    /// beak and feet stick out one cell further, at z 2.
    /// </summary>
    private static void Penguin(Site site) => site
        .Fill(-1, 0, -1, 1, 4, 0, Wool.Black).Fill(-1, 0, 1, 1, 2, 1, Wool.White).Fill(-1, 3, 1, 1, 4, 1, Wool.Black)
        .Fill(-2, 1, 0, 2, 2, 0, Wool.Black)
        .Put(-1, 4, 1, Quartz).Put(1, 4, 1, Quartz).Put(0, 3, 2, Plaster.Orange).Put(-1, 0, 2, AcaciaSlab)
        .Put(1, 0, 2, AcaciaSlab);
}
