/*
 * Maps tile names to actions that paint them: two for clear glass and seven for each entry in
 * Dyes. Make fills the table once, when the class is initialised, but paints nothing; a tile is
 * drawn when its action is called with one. Each action closes over its own dye and, where the
 * pattern depends on it, over the dye's position in Dyes. The order of Dyes therefore decides the
 * pattern and accent colour of the glazed tiles and the seeds of the stained clay.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>The tiles of blocks in the sixteen dyes: wool, concrete, glass, terracotta and powder.</summary>
internal static class DyedTextures
{
    public static readonly Dictionary<string, Action<Tile>> All = Make();

    private static Dictionary<string, Action<Tile>> Make()
    {
        var images = new Dictionary<string, Action<Tile>>
        {
            ["glass"] = tile => Pane(tile, "#D8EEF5", 0),
            ["glass_pane_top"] = tile => Edge(tile, "#D8EEF5"),
        };
        for (var i = 0; i < Dyes.Length; i++)
        {
            var (name, ink) = Dyes[i];
            // The lambdas run after the loop has ended and would all see the last value of i,
            // which is past the end of Dyes. This copy is new in each pass and keeps the right
            // number.
            var index = i;
            images[$"wool_colored_{name}"] = tile => Knit(tile, ink);
            // Light and dark flecks need different seeds, or the second call would hit the same
            // spots and undo the first.
            images[$"hardened_clay_stained_{name}"] = tile => tile.Fill(ink.Soft).Flecks(index, 16, 2, 2, 1)
                .Flecks(index + 7, 16, 2, 2, -1);
            images[$"glass_{name}"] = tile => Pane(tile, ink, 0.6f);
            images[$"glass_pane_top_{name}"] = tile => Edge(tile, ink);
            images[$"terracotta_{name}"] = tile => StoneTextures.Baked(tile, ink.Mix("#A0674A", 0.45f));
            images[$"glazed_terracotta_{name}"] = tile => Glazed(tile, index, ink);
            images[$"concrete_powder_{name}"] = tile => Powder(tile, ink.Mix("#E8E2D2", 0.12f));
        }
        return images;
    }

    /// <summary>Draws rows of stitches, each made of two strands that meet.</summary>
    private static Tile Knit(Tile tile, Pigment color)
    {
        // Lower contrast keeps the strands from standing out too hard, as the tones -1, 0 and 1
        // are all used here.
        var ink = color with { Contrast = 0.55f };
        tile.Fill(ink, -1);
        for (var y = 0; y < 64; y += 16)
        {
            // Each stitch fills a square of 16 texels. The angles 65 and 115 add up to 180, so the
            // two strands mirror each other.
            for (var x = 0; x < 64; x += 16)
                tile.Draw(Shape.Oval(x + 4, y + 8, 9, 3.4f, 65), ink, 1).Draw(Shape.Oval(x + 12, y + 8, 9, 3.4f, 115), ink);
        }
        return tile;
    }

    /// <summary>
    /// A cover of 0 means clear glass, which gets a lighter frame and fainter streaks than dyed
    /// glass.
    /// </summary>
    private static Tile Pane(Tile tile, Pigment ink, float cover)
    {
        tile.Fill(ink, 0, cover);
        // Cutting the inner box out of the full one leaves a frame 4 texels wide, so the pane
        // inside keeps the cover it was filled with.
        tile.Raise(Shape.Box(0, 0, 64, 64) - Shape.Box(4, 4, 56, 56), ink, 2, cover > 0 ? 0 : 1);
        // Streaks rise at 45 degrees, as x grows by the length that y loses: the first runs from
        // (12, 30) to (30, 12).
        foreach (var (x, y, length) in new[] { (12, 30, 18), (12, 40, 8), (38, 54, 16) })
            tile.Draw(Shape.Line(x, y, x + length, y - length, 4), ink, 2, cover > 0 ? 0.8f : 0.3f);
        return tile;
    }

    /// <summary>Draws the thin upper side of a glass pane, of which only the middle is visible.</summary>
    private static Tile Edge(Tile tile, Pigment ink) => tile.Fill(ink, 0, 0).Draw(Shape.Box(24, 0, 16, 64), ink, 1)
        .Draw(Shape.Box(34, 0, 6, 64), ink);

    /// <summary>
    /// Draws grains as large as a pixel of the smallest packs. Smaller ones would make powder look like concrete there.
    /// </summary>
    private static Tile Powder(Tile tile, Pigment color)
    {
        var ink = color.Soft;
        tile.Fill(ink);
        foreach (var tone in new[] { -1, 2 })
        {
            // The tone is part of the seed, 4 for the dark grains and 7 for the light ones, so
            // that the two sets don't land on each other. Rounding down to multiples of 4 puts
            // each grain on the grid of small pixels: x = 13.7 becomes 12.
            foreach (var (x, y) in Surfaces.Scattered(5 + tone, 4, 4, scatter: 0.45f))
                tile.Draw(Shape.Box(MathF.Floor(x / 4) * 4, MathF.Floor(y / 4) * 4, 4, 4, 1.5f), ink, tone);
        }
        return tile;
    }

    private static Tile Glazed(Tile tile, int index, Pigment ink)
    {
        var light = index is 0 or 8 ? (Pigment)"#4FA3C9" : Paper.Mix(ink, 0.12f);
        // As 5 and 16 share no factor, each of the sixteen dyes gets a different accent, and never
        // itself: 0 takes 3, 1 takes 8.
        var accent = Dyes[(index * 5 + 3) % 16].Pigment.Mix(ink, 0.25f);
        tile.Fill(ink);
        // This has to come before the switch, as gray gets the propeller in place of one of the
        // four patterns.
        if (Dyes[index].Name == "gray")
            return Propeller(tile, ink);
        switch (index % 4)
        {
            case 0:
                // Discs are drawn from large to small, each covering the middle of the one before.
                // The radii 60, 53, 42, 35, 24 and 17 leave bands around the corner, with the
                // middle pair in other colours.
                for (var ring = 0; ring < 3; ring++)
                {
                    tile.Draw(Shape.Disc(0, 64, 60 - ring * 18), ring == 1 ? ink : light)
                        .Draw(Shape.Disc(0, 64, 53 - ring * 18), ring == 1 ? accent : ink);
                }
                tile.Draw(Shape.Disc(48, 16, 8), light).Draw(Shape.Disc(48, 16, 4), accent);
                break;
            case 1:
                tile.Draw(Shape.Corners(0, 32, 32, 0, 64, 32, 32, 64), light)
                    .Draw(Shape.Corners(9, 32, 32, 9, 55, 32, 32, 55), accent)
                    .Draw(Shape.Corners(18, 32, 32, 18, 46, 32, 32, 46), light).Draw(Shape.Box(27, 27, 10, 10), ink);
                break;
            case 2:
                for (var i = 0; i < 4; i++)
                {
                    tile.Draw(Shape.Leaf(8, 8, 32, 32, 14).Turned(i), light).Draw(Shape.Leaf(14, 14, 28, 28, 5).Turned(i), accent)
                        .Draw(Shape.Disc(32, 2, 6).Turned(i), accent);
                }
                tile.Draw(Shape.Disc(32, 32, 5), accent);
                break;
            default:
                // Light strips cross the lower half and accent strips the upper one. The light
                // strip of i = 0 ends at (32, 32), where the accent strip of i = 1 starts, so they
                // join into one diagonal.
                for (var i = -1; i < 3; i++)
                {
                    tile.Draw(Shape.Corners(i * 32, 64, i * 32 + 32, 32, i * 32 + 32, 44, i * 32 + 12, 64), light)
                        .Draw(Shape.Corners(i * 32, 32, i * 32 + 32, 0, i * 32 + 32, 12, i * 32 + 12, 32), accent);
                }
                tile.Draw(Shape.Disc(16, 16, 5), light).Draw(Shape.Disc(48, 48, 5), accent);
                break;
        }
        return tile.Rim(2);
    }

    /// <summary>Draws four blades in a round opening. The fan block shows this tile too and turns it.</summary>
    private static Tile Propeller(Tile tile, Pigment ink)
    {
        tile.Draw(Shape.Disc(32, 32, 29), ink, -2);
        for (var i = 0; i < 4; i++)
        {
            // In C#, + binds tighter than &, so both ovals are joined first and then cut to radius
            // 27. That leaves a dark ring of 2 texels inside the opening of radius 29.
            tile.Raise((Shape.Oval(32, 17, 8, 14) + Shape.Oval(39, 15, 8, 10, 30) & Shape.Disc(32, 32, 27))
                .Turned(i), "#A9B2BA", 2.5f);
        }
        return tile.Ball(Shape.Disc(32, 32, 6), "#E0A33A").Rim(2);
    }
}
