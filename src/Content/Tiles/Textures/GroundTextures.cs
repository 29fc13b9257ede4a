/*
 * Maps the names of ground tiles to actions that paint them. Most chain a fill with the structures
 * from Surfaces, and the private methods add the shapes that those lack. Later calls paint over
 * earlier ones, so the order in a chain matters: soil comes before the layer that grows on it, and
 * the colour for the gaps before the cells. Positions and sizes come from fixed seeds or fixed
 * lists, so a seed has to stay the same for a tile to keep its look.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>The tiles of earth, sand, snow and ice.</summary>
internal static class GroundTextures
{
    private static readonly Pigment _podzol = "#7A5326";
    private static readonly Pigment _mycelium = "#8E7A94";
    private static readonly Pigment _path = "#C7A45A";
    private static readonly Pigment _clay = "#9AA5B4";
    private static readonly Pigment _ice = "#9FCDF5";
    /// <summary>
    /// The last two colours are equal, so that this one turns up twice as often as each other one.
    /// Stepping by 7 through five entries gives 0, 2, 4, 1, 3, which reaches all of them without
    /// repeating their order in the list.
    /// </summary>
    private static readonly Pigment[] _gravel = ["#ADA59E", "#958F8B", "#A39485", "#9F9995", "#9F9995"];

    /// <summary>
    /// Cells leaves the tile visible only in its gaps. What is filled or patched before it thus
    /// becomes the colour of the joints, such as the glowing orange between the dark plates of
    /// magma. The sides of grass, podzol, mycelium and path all start from Earth, so their soil
    /// matches the dirt tile.
    /// </summary>
    public static readonly Dictionary<string, Action<Tile>> All = new()
    {
        ["dirt"] = tile => Earth(tile),
        ["coarse_dirt"] = tile => Pebbles(Earth(tile), seed: 5, across: 4, "#A98C6E"),
        ["grass_top"] = tile => Turf(tile, Grass),
        ["grass_side"] = tile => Overgrown(Earth(tile), Grass),
        ["dirt_podzol_top"] = tile => Litter(tile, _podzol),
        ["dirt_podzol_side"] = tile => Overgrown(Earth(tile), _podzol),
        ["mycelium_top"] = tile => Turf(tile, _mycelium).Flecks(8, 32, 3, 3, 2),
        ["mycelium_side"] = tile => Overgrown(Earth(tile), _mycelium),
        ["grass_path_top"] = tile => Trodden(tile),
        ["grass_path_side"] = tile => Overgrown(Earth(tile), _path),
        ["soul_sand"] = tile => Furrows(tile, "#5D4430"),
        ["sand"] = tile => Ripples(tile, Sand),
        ["red_sand"] = tile => Ripples(tile, "#C9703A"),
        ["gravel"] = tile => tile.Fill("#837D79").Cells(3, 6, 6, 0.7f, i => _gravel[i * 7 % _gravel.Length].Soft, 2.5f),
        ["clay"] = tile => tile.Fill(_clay.Soft).Cells(4, 2, 4, 0, _ => _clay with { Contrast = 0.4f }, 3, 0.5f),
        ["snow"] = tile => Drifts(tile),
        ["ice"] = tile => Frozen(tile, _ice),
        ["ice_packed"] = tile => Frozen(tile, "#7FA9EA").Cells(3, 3, 3, 0.8f, _ => "#86B0EE", 2, 2),
        ["frosted_ice_0"] = tile => Stars(tile.Fill("#B4DBF7").Patches(4, 3, 3, 0.2f, 1)),
        ["netherrack"] = tile => tile.Fill("#5E2325")
            .Cells(8, 5, 6, 0.7f, i => i % 3 == 0 ? "#8F3A39" : "#7E3030", 2.5f, 0.9f, 0.9f),
        ["magma"] = tile => tile.Fill("#FFA32B").Patches(3, 5, 5, 0.3f, 1)
            .Cells(6, 4, 4, 1.7f, i => i % 4 == 0 ? "#6B2C20" : "#4C2420", 2.5f, 0.8f, 0.9f),
        ["end_stone"] = tile => Craters(tile, "#DFDDA4"),
        ["glowstone"] = tile => tile.Fill("#F2A93B").Cells(4, 4, 4, 0.9f, i => i % 3 == 0 ? "#FFF6C4" : "#FFDB6B", 2, 0.6f, 0.5f),
        ["slime"] = tile => tile.Fill("#7CC764").Rim(4).Raise(Shape.Box(14, 14, 36, 36, 5), "#5DAE4B", 4)
            .Draw(Shape.Box(20, 20, 8, 6, 2), "#5DAE4B", 2),
        ["sponge"] = tile => Holes(tile, "#D9C84A"),
        ["sponge_wet"] = tile => Holes(tile, "#9BA04A").Flecks(6, 16, 2, 4, 1),
    };

    /// <summary>Draws clods with little contrast, and a few stones between them.</summary>
    public static Tile Earth(Tile tile)
    {
        var ink = Dirt with { Contrast = 0.5f };
        tile.Fill(ink);
        // Each clod is drawn twice, first dark and moved by (1, 2), then light on top, so that a
        // dark rim remains at its lower right.
        foreach (var (x, y) in Surfaces.Scattered(11, 3, 4))
            tile.Draw(Shape.Oval(x + 1, y + 2, 7, 4.5f), ink, -1).Draw(Shape.Oval(x, y, 7, 4.5f), ink, 1);
        return Pebbles(tile, seed: 3, across: 2, "#A37C55");
    }

    /// <summary>
    /// Draws across * across stones on what is already there: 2 gives four, 4 gives sixteen. Coarse
    /// dirt has both sets, as Earth adds its own four first.
    /// </summary>
    private static Tile Pebbles(Tile tile, int seed, int across, Pigment ink)
    {
        var random = new SeededRandom(seed);
        foreach (var (x, y) in Surfaces.Scattered(seed, across, across))
        {
            var size = random.Between(2.5f, 4.5f);
            var pebble = Shape.Chip(x, y, size, size * 0.75f);
            // The shadow has to come first, so that the pebble covers all but its lower right
            // part.
            tile.Shade(pebble.Moved(1, 2), -2).Draw(pebble, ink);
        }
        return tile;
    }

    /// <summary>Draws an even lawn with tufts of three blades.</summary>
    private static Tile Turf(Tile tile, Pigment color)
    {
        var ink = color with { Contrast = 0.5f };
        tile.Fill(ink);
        // Flips with every tuft, so of the twelve tufts six are light with a shadow and six are
        // only a darker shape. The rows hold three, an odd number, so the light ones also
        // alternate from row to row.
        var isLight = false;
        foreach (var (x, y) in Surfaces.Scattered(7, 3, 4, 0.2f))
        {
            var tuft = Shape.Leaf(x, y + 6, x, y - 6, 4) + Shape.Leaf(x, y + 5, x - 7, y - 3, 3.6f)
                + Shape.Leaf(x, y + 5, x + 7, y - 3, 3.6f);
            isLight = !isLight;
            if (isLight)
                tile.Draw(tuft.Moved(0, 2), ink, -1).Draw(tuft, ink, 2);
            else
                tile.Draw(tuft, ink, -1);
        }
        return tile;
    }

    /// <summary>Draws the edge of the ground's top layer, which hangs down in round tongues and casts a shadow.</summary>
    private static Tile Overgrown(Tile tile, Pigment color)
    {
        var ink = color with { Contrast = 0.7f };
        var cover = Shape.Box(0, 0, 64, 13);
        // The tongues touch without gaps, as their widths 12, 12, 16, 12 and 12 add up to 64. Keep
        // that sum when changing them. Their lengths all exceed the 13 rows of the box, so that
        // the round ends show below it.
        foreach (var (left, width, length) in new[] { (0, 12, 20), (12, 12, 16), (24, 16, 24), (40, 12, 16), (52, 12, 22) })
            cover += Shape.Box(left, 0, width, length, width / 2.2f);
        // First the shadow falls on the soil, 4 texels below the cover. Then the cover is drawn
        // dark, and again in its normal tone 3 texels higher, which leaves a dark hem along the
        // tongues. Cutting the raised copy with the cover stops it from reaching above the upper
        // edge.
        return tile.Shade(cover.Moved(0, 4), -2).Draw(cover, ink, -1).Draw(cover.Moved(0, -3) & cover, ink)
            .Draw(Shape.Box(0, 0, 64, 3), ink, 1);
    }

    /// <summary>Draws low snowdrifts, each with a blue hollow below it.</summary>
    private static Tile Drifts(Tile tile)
    {
        tile.Fill(Snow.Soft);
        // Subtracting an oval that lies 3 texels higher leaves only a thin crescent at the lower
        // side, the hollow. The drift itself is the untouched snow above it.
        foreach (var (x, y) in Surfaces.Scattered(2, 2, 4, 0.2f))
            tile.Draw(Shape.Oval(x, y, 12, 6) - Shape.Oval(x - 1, y - 3, 13, 6), "#D3E2F4");
        return tile;
    }

    private static Tile Litter(Tile tile, Pigment ink)
    {
        tile.Fill(ink).Patches(3, 6, 6, 0.25f, -1);
        var random = new SeededRandom(6);
        for (var i = 0; i < 16; i++)
        {
            // Every leaf has a square of 16 texels to itself, and its centre stays 3 texels away
            // from the sides: i = 6 lies in column 2 and row 1, so x is between 35 and 45. The
            // three random numbers are drawn in this order for each leaf, so another call in
            // between would move all that follow.
            var (x, y, turn) = (i % 4 * 16 + random.Between(3, 13), i / 4 * 16 + random.Between(3, 13), random.Between(0, 180));
            tile.Raise(Shape.Oval(x, y, 5, 2.2f, turn), i % 3 == 0 ? "#B07A35" : "#94652D", 2);
        }
        return tile;
    }

    private static Tile Trodden(Tile tile) =>
        Pebbles(tile.Fill(_path.Soft).Patches(4, 2, 4, 0.2f, 1), seed: 9, across: 2, "#DDC485");

    private static Tile Furrows(Tile tile, Pigment ink)
    {
        tile.Fill(ink);
        for (var top = 0; top < 64; top += 16)
        {
            // The second and third bands touch, as 8 + 3 = 11, and form a slope that gets darker
            // downwards. All three share one shift, so they run parallel, while each furrow is
            // moved 12 texels further than the one above it.
            foreach (var (below, height, change) in new[] { (0, 2, 1), (8, 3, -1), (11, 2, -2) })
                tile.Wave(top + below, height, change, swing: 1.5f, waves: 2, shift: top * 0.75f);
        }
        return tile.Flecks(5, 16, 3, 2, 1).Flecks(6, 16, 3, 2, -1);
    }

    /// <summary>Draws ripples in sand, each with a light and a shaded side.</summary>
    private static Tile Ripples(Tile tile, Pigment ink)
    {
        tile.Fill(ink with { Contrast = 0.4f });
        // The shaded band starts right below the light one, 4 texels down. Both need the same
        // swing and shift, or gaps and overlaps would appear between them.
        foreach (var (top, shift) in new[] { (4, 0), (20, 10), (36, 4), (52, 16) })
            tile.Wave(top, 4, 2, swing: 3, shift: shift).Wave(top + 4, 3, -1, swing: 3, shift: shift);
        return tile.Flecks(4, 32, 2, 2, -2);
    }

    private static Tile Frozen(Tile tile, Pigment ink)
    {
        tile.Fill(ink.Soft);
        // Each streak rises at 45 degrees: (6, 26, 18) runs from (6, 26) to (24, 8).
        foreach (var (x, y, length) in new[] { (6, 26, 18), (12, 27, 9), (38, 56, 20), (44, 57, 10), (44, 20, 12) })
            tile.Draw(Shape.Line(x, y, x + length, y - length, 3), ink, 1);
        return tile;
    }

    private static Tile Stars(Tile tile)
    {
        foreach (var (x, y, size) in new[] { (17, 18, 11), (49, 44, 12), (48, 11, 6), (14, 50, 7) })
        {
            // Three lines suffice for six points, as each passes through the centre to both sides.
            // They are 60 degrees apart: for size 12 and i = 1 the ends lie 6 texels across and
            // about 10.4 down from the centre, and opposite.
            for (var i = 0; i < 3; i++)
            {
                var (dx, dy) = (size * MathF.Cos(i * MathF.PI / 3), size * MathF.Sin(i * MathF.PI / 3));
                tile.Draw(Shape.Line(x - dx, y - dy, x + dx, y + dy, 1.8f), Snow);
            }
        }
        return tile;
    }

    private static Tile Craters(Tile tile, Pigment ink)
    {
        tile.Fill(ink.Soft).Patches(4, 5, 5, 0.2f, -1);
        foreach (var (x, y, size) in new[] { (12, 13, 6), (42, 10, 4), (30, 30, 7), (56, 36, 5), (10, 46, 5), (40, 54, 6),
            (58, 60, 3), (24, 60, 3) })
        {
            // The same oval is darkened and then pressed, so the floor and the sunken edge cover
            // each other exactly. A height of 0.8 times the width makes the crater look seen at an
            // angle.
            tile.Draw(Shape.Oval(x, y, size, size * 0.8f), ink, -1).Press(Shape.Oval(x, y, size, size * 0.8f), 2.2f);
        }
        return tile;
    }

    private static Tile Holes(Tile tile, Pigment ink)
    {
        tile.Fill(ink).Patches(4, 5, 5, 0.2f, 1);
        foreach (var (x, y, size) in new[] { (10, 10, 5), (30, 7, 3), (50, 14, 6), (22, 26, 4), (40, 32, 5), (8, 38, 4),
            (58, 36, 3), (26, 48, 6), (48, 53, 4), (10, 58, 3), (38, 18, 2), (62, 58, 2) })
        {
            // The size is half the width of the hole: 5 gives a box of 10 by 10 with corners of
            // 3.5. The light strip takes the last two rows inside the hole and must follow the
            // dark box, which would otherwise cover it.
            tile.Draw(Shape.Box(x - size, y - size, size * 2, size * 2, size * 0.7f), ink, -2)
                .Shade(Shape.Box(x - size, y + size - 2, size * 2, 2, 1), 1);
        }
        return tile;
    }
}
