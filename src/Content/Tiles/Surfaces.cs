namespace Quorvanel.Content;

/// <summary>
/// Draws the structures of materials. All of them continue across the tile's edges and are evenly distributed.
/// </summary>
internal static class Surfaces
{
    private const int Size = Tile.Size;

    /// <summary>Draws short strokes, lighter or darker, one in every square of <paramref name="spacing"/> texels.</summary>
    public static Tile Flecks(this Tile tile, int seed, int spacing, int width, int height, int change)
    {
        var random = new SeededRandom(seed);
        for (var y = 0; y < Size; y += spacing)
        {
            for (var x = 0; x < Size; x += spacing)
            {
                var left = x + random.Below(Math.Max(1, spacing - width / 2));
                var top = y + random.Below(Math.Max(1, spacing - height / 2));
                var length = Math.Max(1, (int)(Math.Max(width, height) * random.Between(0.6f, 1.2f)));
                for (var i = 0; i < (width >= height ? length : width); i++)
                {
                    for (var j = 0; j < (width >= height ? height : length); j++)
                        tile[left + i, top + j] = tile[left + i, top + j].Toned(change);
                }
            }
        }
        return tile;
    }

    /// <summary>
    /// Draws soft patches, lighter or darker, one in every cell of a grid. Together they cover a share of the tile.
    /// </summary>
    public static Tile Patches(this Tile tile, int seed, int columns, int rows, float share, int change)
    {
        var random = new SeededRandom(seed + 1);
        var reach = Size * MathF.Sqrt(share / MathF.PI);
        var (radiusX, radiusY) = (reach / columns, reach / rows);
        foreach (var (x, y) in Scattered(seed, columns, rows))
        {
            var (grow, side) = (random.Between(0.7f, 1.15f), random.Between(-1, 1));
            var bulge = Shape.Oval(x + radiusX * side, y + radiusY * (1 - MathF.Abs(side)), radiusX * 0.6f, radiusY * 0.6f);
            tile.Shade(Shape.Oval(x, y, radiusX * grow, radiusY * grow) + bulge, change);
        }
        return tile;
    }

    /// <summary>Draws moss over the tile, in cushions that touch each other.</summary>
    public static Tile Mossy(this Tile tile, Pigment ink)
    {
        var cushions = Shape.Oval(12, 6, 12, 5) + Shape.Oval(6, 13, 4, 6)
            + Shape.Oval(46, 14, 9, 5) + Shape.Oval(52, 8, 5, 5)
            + Shape.Oval(26, 34, 11, 5) + Shape.Oval(31, 41, 4, 6)
            + Shape.Oval(60, 38, 8, 5) + Shape.Oval(8, 52, 6, 3.5f) + Shape.Oval(42, 58, 8, 4);
        return tile.Tint(cushions, ink, 0.75f);
    }

    /// <summary>
    /// Draws a band from the left edge to the right one that rises and falls <paramref name="waves"/> times.
    /// </summary>
    public static Tile Wave(this Tile tile, float top, int height, int change, float swing, int waves = 1, float shift = 0)
    {
        for (var x = 0; x < Size; x++)
        {
            var rise = MathF.Round(swing * MathF.Sin((x + shift) * waves * MathF.Tau / Size));
            tile.Shade(Shape.Box(x, top + rise, 1, height), change);
        }
        return tile;
    }

    /// <summary>
    /// Returns positions that are evenly distributed, but not in lines: one in every cell of a grid, every other row shifted
    /// by half.
    /// </summary>
    public static IEnumerable<(float X, float Y)> Scattered(int seed, int columns, int rows, float scatter = 0.25f)
    {
        var random = new SeededRandom(seed);
        for (var i = 0; i < columns * rows; i++)
        {
            var (column, row) = (i % columns + i / columns % 2 * 0.5f, i / columns);
            yield return ((column + 0.5f + random.Between(-scatter, scatter)) * Size / columns,
                (row + 0.5f + random.Between(-scatter, scatter)) * Size / rows);
        }
    }

    /// <summary>Draws stones, leaves or grains side by side. The tile stays visible in the gaps between them.</summary>
    /// <param name="round">The roundness of the corners: 0.3 for pebbles, 2 for sharp ones.</param>
    public static Tile Cells(this Tile tile, int seed, int columns, int rows, float gap, Func<int, Pigment> ink, float edge = 3,
        float round = 0.6f, float scatter = 0.6f)
    {
        var random = new SeededRandom(seed);
        var (width, height) = ((float)Size / columns, (float)Size / rows);
        var seeds = new (float X, float Y)[columns * rows];
        for (var i = 0; i < seeds.Length; i++)
        {
            var row = i / columns;
            seeds[i] = ((i % columns + 0.5f + (row % 2 == 1 ? 0.5f : 0) + random.Between(-0.5f, 0.5f) * scatter) * width,
                (row + 0.5f + random.Between(-0.5f, 0.5f) * scatter) * height);
        }
        round *= MathF.Max(columns, rows) / 5f;
        var inks = Enumerable.Range(0, seeds.Length).Select(ink).ToArray();
        return tile.Each((x, y, texel) =>
        {
            var (nearest, best, nearX, nearY) = (0, float.MaxValue, 0f, 0f);
            for (var i = 0; i < seeds.Length; i++)
            {
                var (dx, dy) = (Wrapped(x + 0.5f - seeds[i].X), Wrapped(y + 0.5f - seeds[i].Y));
                if (dx * dx + dy * dy < best)
                    (nearest, best, nearX, nearY) = (i, dx * dx + dy * dy, dx, dy);
            }
            var (sum, pushX, pushY) = (0f, 0f, 0f);
            for (var i = 0; i < seeds.Length; i++)
            {
                if (i == nearest)
                    continue;
                var (awayX, awayY) = (Wrapped(seeds[i].X - seeds[nearest].X), Wrapped(seeds[i].Y - seeds[nearest].Y));
                var length = MathF.Sqrt(awayX * awayX + awayY * awayY);
                (awayX, awayY) = (awayX / length, awayY / length);
                var weight = MathF.Exp(-round * (length / 2 - nearX * awayX - nearY * awayY));
                (sum, pushX, pushY) = (sum + weight, pushX + weight * awayX, pushY + weight * awayY);
            }
            var depth = -MathF.Log(sum) / round - gap;
            if (depth < 0)
                return texel;
            var light = -(pushX * 0.6f + pushY * 0.8f) / sum;
            return new Texel(inks[nearest], depth >= edge ? 0 : light > 0.3f ? 1 : light < -0.3f ? -1 : 0);
        });
    }

    /// <summary>Draws rows of bricks on the tile, which shows between them as mortar.</summary>
    /// <remarks>
    /// The joints lie right of and below each brick, so that they become single pixels in packs of a low resolution.
    /// </remarks>
    public static Tile Bricks(this Tile tile, Pigment ink, int width, int height, int edge = 2, Func<int, int>? tone = null)
    {
        const int Gap = 3;
        for (var row = 0; row < Size / height; row++)
        {
            for (var column = 0; column < Size / width; column++)
            {
                var left = column * width + (row % 2 == 1 ? width / 2 : 0);
                var brick = Shape.Box(left, row * height, width - Gap, height - Gap, 1);
                tile.Raise(brick, ink, edge, tone?.Invoke(row * (Size / width) + column) ?? 0);
            }
        }
        return tile;
    }

    /// <summary>Draws four boards, one above the other, each with a joint.</summary>
    public static Tile Planks(this Tile tile, Pigment ink, int seed = 1)
    {
        tile.Fill(ink, -2);
        var random = new SeededRandom(seed);
        for (var board = 0; board < 4; board++)
        {
            var joint = (board * 40 + 12) % Size;
            tile.Raise(Shape.Box(joint, board * 16, Size - 2, 14), ink, 1.2f);
            for (var line = 0; line < 3; line++)
            {
                var (start, length) = (joint + random.Between(4, 34), random.Between(12, 24));
                tile.Shade(Shape.Box((int)start, board * 16 + 3 + line * 4, (int)length, 1), line == 1 ? 1 : -1);
            }
            tile.Shade(Shape.Box(joint + 3, board * 16 + 6, 2, 2), -2);
            tile.Shade(Shape.Box(joint + Size - 7, board * 16 + 6, 2, 2), -2);
        }
        return tile;
    }

    /// <summary>Draws vertical boards, as in doors and crates.</summary>
    public static Tile Boards(this Tile tile, Pigment ink, int left, int top, int width, int height, int board, int seed = 1)
    {
        var random = new SeededRandom(seed);
        tile.Draw(Shape.Box(left, top, width, height), ink, -2);
        for (var x = left; x < left + width; x += board)
        {
            var breadth = Math.Min(board, left + width - x) - (x + board < left + width ? 2 : 0);
            tile.Raise(Shape.Box(x, top, breadth, height), ink, 1.2f);
            for (var line = 0; line < 2; line++)
            {
                var (grainX, grainY) = (x + (int)random.Between(2, breadth - 2), top + (int)random.Between(2, height / 2f));
                tile.Shade(Shape.Box(grainX, grainY, 1, (int)random.Between(height / 4f, height / 2f)), -1);
            }
        }
        return tile;
    }

    /// <summary>Draws a crack along the given points.</summary>
    public static Tile Crack(this Tile tile, float width, params float[] points)
    {
        for (var i = 0; i + 3 < points.Length; i += 2)
        {
            var line = Shape.Line(points[i], points[i + 1], points[i + 2], points[i + 3], width);
            tile.Shade(line.Moved(1, 1), 1).Shade(line, -2);
        }
        return tile;
    }

    /// <summary>Draws a frame of the given width around the tile, and makes the area inside look sunken.</summary>
    public static Tile Framed(this Tile tile, Pigment ink, int width) =>
        tile.Draw(Shape.Frame(0, width), ink).Rim(2).Shade(Shape.Frame(width, 2), -1);

    private static float Wrapped(float distance) => distance - Size * MathF.Round(distance / Size);
}
