/*
 * Shapes an islet in a lagoon, then sets a lighthouse, a hut, a jetty and a boat on it. Build
 * first makes land and water, because later steps replace or read those cells, and finally
 * encloses the plot. The tower is built in a turned frame of its own: Lighthouse works relative to
 * its centre and hands Lantern a frame that begins above the tower.
 */
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>A lighthouse and its keeper's hut on an islet.</summary>
internal static class Home8
{
    private const int Lawn = HomeGround.Lawn, Ground = Lawn + 1;

    public static readonly MapPlan Plan = new(MapLayouts.Named(nameof(Home8)), Build)
    {
        Start = (new(19.5f, 3, 4.5f), new(-22, -50)),
        IconView = (new(24, 13, -15), new(12, 11, 11)),
    };

    /// <summary>
    /// Shared by the tower, the shelves inside it and the lantern room on top, which thus move
    /// together.
    /// </summary>
    private const int TowerHeight = 13;

    private static readonly HouseStyle _style = new(Plaster.White, Cobblestone)
    {
        Plinth = Cobblestone, Floor = SprucePlanks, Ceiling = BirchPlanks, Roofing = BlockSet.Prismarine,
        RoofShape = RoofShape.GableX, HasShutters = true, Door = SpruceDoor, Rug = (Carpet.Blue, Carpet.White),
        InnerWall = Mix.Panelled(Plaster.LightBlue, Plaster.White), HasPaintings = true,
    };

    private static void Build(Site site)
    {
        // The height is 2.4 around (13, 11) and sinks to -0.2 as the distance, measured in an
        // ellipse, grows from 0.75 to 1.1.
        site.Land((x, z) =>
            3.2f - 2.6f * Noise.Ramp(0.75f, 1.1f, float.Hypot((x - 13) / 12.5f, (z - 11) / 9.5f)) - 0.8f, Grass, Sand);
        // Must follow the land: cells of this row that are still air become water, the others
        // grass or sand.
        site.Fill(site.Whole, Lawn, Lawn, new Mix((x, y, z) => site[x, y, z].IsAir ? Water : Shore(x, z)));
        site.Floor(site.Whole, 1, Sand);
        Lighthouse(site.At(7, Lawn, 12, Right));
        new House(_style, "bk ll").Entrance(Backward, 0).Build(site.At(13, Ground, 9));
        site.Column(20, 15, 8, 14, Bricks);
        site.Path(1.6f, Gravel, (13, 4), (14, 7)).Path(1.6f, Gravel, (13, 5), (7, 7));
        site.Floor((13, 0, 14, 3), Lawn, SprucePlanks).Column(12, 1, Lawn, Ground, SpruceWood);
        site.Column(15, 1, Lawn, Ground, SpruceWood);
        site.Put(12, Ground + 1, 1, Lamp).Put(17, Ground, 7, Barrel).Put(19, Ground, 8, ParkBench.Facing(Backward));
        // Cells outside the reef are written back unchanged. With a wave of 0.5 the rock reaches
        // row 3 on three sides, but only row 2 at z = 0, where the factor is smaller.
        site.Walls(site.Whole, 0, Lawn + 2, new Mix((x, y, z) => IsReef(x, y, z) ? Landscape.Rock.At(x, y, z) : site[x, y, z]));
        site.Boulder(1, Lawn, 4, 1.8f, Landscape.Rock).Boulder(24, Lawn, 17, 2.4f, Landscape.Rock);
        site.Boulder(1, Lawn, 18, 2.6f, Landscape.Rock);
        new ShipHull(7, 1, 1) { Sides = Plaster.Red, Rail = BirchSlab }.Build(site.At(17, 1, 1, Right));
        site.Scatter(site.Whole, 0.12f, new Mix((TallGrass, 4), (AzureBluet, 1), (Allium, 1))).EncloseHome(Plan.Layout);
    }

    /// <summary>
    /// This ellipse is smaller than the land and leaves a beach around the grass: at z = 11, x = 22
    /// is still grass (9 / 9.5) and x = 23 is sand.
    /// </summary>
    private static Cell Shore(int x, int z) => float.Hypot((x - 13) / 9.5f, (z - 11) / 6.8f) < 1 ? Grass : Sand;

    /// <summary>
    /// Returns whether a cell belongs to the reef, which surrounds the lagoon and is lowest in front of the jetty.
    /// </summary>
    private static bool IsReef(int x, int y, int z) => y <= Lawn + Noise.Wave(x, z, 2.5f) * (z == 0 ? 1.4f : 2.8f);

    private static void Lighthouse(Site site)
    {
        site.RoundTower(4.2f, TowerHeight, Mix.Layers(3, Plaster.Red, Plaster.White), BlockSet.Birch);
        // Repeats the same two columns in four turned frames, so shelves and lamps line the tower
        // on every side.
        foreach (var quarter in Compass.All.Select(side => site.At(0, 0, 0, side)))
        {
            quarter.Column(1, 3, 1, TowerHeight - 1, Mix.Layers(1, Lamp, Bookshelf, Bookshelf, Glazed.Cyan));
            quarter.Column(-1, 3, 1, TowerHeight - 1, Mix.Layers(1, Bookshelf, SprucePlanks, Lamp, Bookshelf));
        }
        // The door to the path is where the stairs begin.
        site.Clear(3, 1, 0, 4, 2, 0).Put(4, 3, 0, Lamp);
        Lantern(site.At(0, TowerHeight + 1, 0));
    }

    /// <summary>Builds the lantern room: walls of glass around the light, and a door to the gallery on two sides.</summary>
    private static void Lantern(Site site)
    {
        // The glass ring is closed first, then two doorways, two rows high, are cut on opposite
        // sides.
        site.Ring(0, 0, 0, 2, 3.7f, Glass).Clear(-4, 0, 0, -3, 1, 0).Clear(3, 0, 0, 4, 1, 0).Column(0, 0, 0, 2, SeaLantern);
        site.Disc(0, 0, 3, 3, 4.3f, Plaster.Red).Disc(0, 0, 3, 3, 2.9f, Quartz).Disc(0, 0, 4, 5, 2.3f, StainedGlass.Yellow);
        // The glowing core replaces the middle of the discs, so it has to be set after them.
        site.Column(0, 0, 3, 5, Glowstone).Cone(0, 0, 6, 2, 3, Plaster.Red);
    }
}
