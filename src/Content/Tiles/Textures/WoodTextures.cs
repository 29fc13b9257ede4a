/*
 * Builds a table from tile names to painting functions, with planks, bark, cut trunk and leaves
 * for each entry of Woods, and a ladder. Make only stores closures; painting happens when one is
 * invoked with a tile. The position of a wood in Woods seeds its planks and broad leaves, so
 * reordering that list changes those images.
 */
using static Quorvanel.Content.Colors;

namespace Quorvanel.Content;

/// <summary>The tiles of planks, trunks and leaves of the six woods, and of things made of wood.</summary>
internal static class WoodTextures
{
    public static readonly Dictionary<string, Action<Tile>> All = Make();

    private static Dictionary<string, Action<Tile>> Make()
    {
        // With six woods the planks use seeds 3 to 8, so 9 gives the ladder a grain of its own.
        var images = new Dictionary<string, Action<Tile>> { ["ladder_wood"] = tile => tile.Planks("#B98B54", 9) };
        for (var i = 0; i < Woods.Length; i++)
        {
            var (name, plank, bark, leaf) = Woods[i];
            // The lambdas run after the loop and share its one variable i, so without this copy
            // they would all see its final value.
            var seed = i;
            images[$"planks_{name}"] = tile => tile.Planks(plank, seed + 3);
            images[$"log_{name}"] = tile => Bark(tile, bark, name == "birch");
            images[$"log_{name}_top"] = tile => Trunk(tile, plank.Mix("#FFFFFF", 0.08f), bark);
            // The painter is chosen here, while the table is built, not at each painting.
            images[$"leaves_{name}_opaque"] = name == "spruce"
                ? tile => Needles(tile, leaf)
                : tile => Leaves(tile, leaf, seed);
        }
        return images;
    }

    private static Tile Bark(Tile tile, Pigment ink, bool smooth)
    {
        if (smooth)
        {
            tile.Fill(ink.Soft).Flecks(3, 16, 1, 10, -1);
            foreach (var (x, y, length) in new[] { (4, 6, 14), (36, 12, 18), (14, 24, 10), (50, 30, 12), (2, 40, 16),
                (30, 46, 12), (46, 56, 14), (12, 58, 8) })
            {
                // The shorter mark hangs below the first; integer division makes it 4 long for a
                // length of 14.
                tile.Draw(Shape.Box(x, y, length, 3, 1), "#3B3833").Draw(Shape.Box(x + 3, y + 3, length / 3, 2), "#3B3833", 1);
            }
            return tile;
        }

        tile.Fill(ink);
        int[] ridges = [0, 9, 17, 27, 35, 44, 54];
        for (var i = 0; i < ridges.Length; i++)
        {
            // The last ridge has no successor and ends at the tile's edge: 64 - 54 = 10.
            var width = (i + 1 < ridges.Length ? ridges[i + 1] : 64) - ridges[i];
            for (var y = 0; y < 64; y++)
            {
                // The sine repeats after 64 rows, so the bark joins top to bottom. Rounding yields
                // only -1, 0 or 1 and keeps edges on whole texels; at -1 the first ridge wraps to
                // column 63.
                var bend = MathF.Round(MathF.Sin((y + i * 23) / 32f * MathF.PI) * 1.3f);
                tile.Shade(Shape.Box(ridges[i] + bend, y, 2, 1), -2).Shade(Shape.Box(ridges[i] + bend + 2, y, 2, 1), 1);
                if (i % 2 == 0)
                    tile.Shade(Shape.Box(ridges[i] + bend + width - 3, y, 3, 1), -1);
            }
            // The rows come out as 0, 37, 18, 55, 36, 17 and 54, so neighbouring cracks never line
            // up.
            tile.Shade(Shape.Box(ridges[i] + 3, i * 37 % 56, width - 3, 2), -2);
        }
        return tile.Flecks(8, 16, 1, 8, 1);
    }

    private static Tile Trunk(Tile tile, Pigment wood, Pigment bark)
    {
        // An edge of 0 leaves the wood flat, as no depth is below it.
        tile.Fill(bark).Rim(2).Raise(Shape.Box(6, 6, 52, 52, 4), wood, 0);
        for (var ring = 12; ring < 30; ring += 6)
            tile.Draw(Shape.Frame(ring, 2, 4), wood, -1);
        return tile.Draw(Shape.Box(30, 30, 4, 4, 1), wood, -2).Shade(Shape.Line(36, 28, 52, 12, 1.6f), -1);
    }

    /// <summary>Draws broad overlapping leaves, each folded along its rib so that one half catches the light.</summary>
    private static Tile Leaves(Tile tile, Pigment color, int seed)
    {
        var ink = color with { Contrast = 0.7f };
        tile.Fill(ink, -1);
        var random = new SeededRandom(seed + 40);
        // The back layer comes first, shifted by 11, 2 to show between the front leaves.
        foreach (var isInFront in new[] { false, true })
        {
            foreach (var (left, top) in Surfaces.Scattered(seed, 3, 4, 0.15f))
            {
                var (x, y) = isInFront ? (left, top) : (left + 11, top + 2);
                // SinCos returns the sine first. Between 0.22 and 0.78 of a half turn it stays
                // above 0.63, so leaves always point downwards.
                var (down, right) = MathF.SinCos(random.Between(0.22f, 0.78f) * MathF.PI);
                var (reachX, reachY) = (right * 10.5f, down * 10.5f);
                var leaf = Shape.Leaf(x - reachX, y - reachY, x + reachX, y + reachY, 12);
                // The third corner lies square to the rib, always on its left.
                var sunnyHalf = Shape.Corners(x - reachX, y - reachY, x + reachX, y + reachY, x - reachY * 2, y + reachX * 2);
                if (isInFront)
                    tile.Draw(leaf.Moved(1, 2), ink, -2).Draw(leaf, ink).Draw(leaf & sunnyHalf, ink, 1);
                else
                    tile.Draw(leaf, ink);
            }
        }
        return tile;
    }

    /// <summary>Draws twigs that hang in tiers, each a fan of needles.</summary>
    private static Tile Needles(Tile tile, Pigment color)
    {
        var ink = color with { Contrast = 0.7f };
        tile.Fill(ink, -1);
        foreach (var (x, y) in Surfaces.Scattered(1, 2, 4, 0.08f))
        {
            // Both pairs spread from a shared tip; the middle one is narrower and hangs 5 texels
            // lower.
            var fan = Shape.Leaf(x, y - 10, x - 15, y + 4, 7) + Shape.Leaf(x, y - 10, x + 15, y + 4, 7);
            var middle = Shape.Leaf(x, y - 11, x - 6, y + 9, 6) + Shape.Leaf(x, y - 11, x + 6, y + 9, 6);
            // One shadow for the union keeps the middle from darkening the fan.
            tile.Draw((fan + middle).Moved(0, 3), ink, -2).Draw(fan, ink).Draw(middle, ink, 1);
        }
        return tile;
    }
}
