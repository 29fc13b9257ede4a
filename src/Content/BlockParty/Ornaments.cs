using static System.MathF;

namespace Quorvanel.Content;

/// <summary>Layers of the dance floor that are made by a rule. Sizes are in cells.</summary>
internal static class Ornaments
{
    private const float Half = FloorDesign.Size / 2f;

    public static readonly FloorLayer Plain = (_, _, _) => 0;

    /// <summary>Two colours in turn, behind an image.</summary>
    public static readonly FloorLayer
        Sunburst = (x, y, _) => Wrap(Turn(x, y) * 16, 2),
        Halo = (x, y, _) => Wrap((float.Hypot(x, y) + 3) / 6, 2),
        Awning = (x, _, _) => Wrap(x / 4 + 0.5f, 2),
        Tablecloth = (x, y, _) => Wrap(Step(x, 6) + Step(y, 6), 2),
        Ripples = (x, y, _) => Wrap((y + 1.6f * Sin(x / 2.2f)) / 4, 2),
        Meadow = (x, y, _) => y > 11 + 2 * Sin(x / 5) ? 1 : 0;

    /// <summary>Dots in staggered rows, each a piece of its own.</summary>
    public static FloorLayer Confetti(float gap) => (x, y, _) =>
    {
        var along = x + Wrap(y / gap, 2) * gap / 2;
        return float.Hypot(Off(along, gap), Off(y, gap)) < 1.6f ? Key(Step(along, gap), Step(y, gap)) : null;
    };

    /// <summary>Tiles along the edge. The floor looks the same when it is turned by half.</summary>
    public static FloorLayer Border(float width, float length) => (x, y, _) => Max(Abs(x), Abs(y)) < Half - width
        ? null
        : Abs(x) > Abs(y) ? Key(0, Step(y * Sign(x), length)) : Key(1, Step(x * Sign(y), length));

    /// <summary>Pennants that point inward from all edges.</summary>
    public static FloorLayer Bunting(float length) => (x, y, _) =>
    {
        var (side, along, depth) = Abs(x) > Abs(y) ? (0, y * Sign(x), Half - Abs(x)) : (1, x * Sign(y), Half - Abs(y));
        return depth < length * 0.7f - 1.3f * Abs(Off(along, length)) ? Key(side, Step(along, length)) : null;
    };

    /// <summary>Dashed lines between squares, as on a quilt.</summary>
    public static FloorLayer Sashes(float size) => (x, y, _) =>
    {
        const float Dash = 4;
        var (u, v) = (x + Half + size / 2, y + Half + size / 2);
        if (Abs(Off(u, size)) < 1)
            return Key(Step(u, size), Step(y + Dash / 2, Dash), 0);
        return Abs(Off(v, size)) < 1 ? Key(Step(v, size), Step(x + Dash / 2, Dash), 1) : null;
    };

    public static FloorLayer Rings(float width) => Bands((x, y) => float.Hypot(x, y) / width);

    public static FloorLayer Diamonds(float width) => Bands((x, y) => (Abs(x) + Abs(y)) / width);

    public static FloorLayer Zigzag(float width) => Bands((x, y) => (y + Abs(Off(x, 12))) / width);

    public static FloorLayer Waves(float width) => Bands((x, y) => (y + x / 3 + 4 * Sin(x / 4)) / width);

    public static FloorLayer Bloom(float width, int petals) =>
        Bands((x, y) => float.Hypot(x, y) * (1 + 0.2f * Cos(Atan2(x, y) * petals)) / width);

    public static FloorLayer Hearts(float width) => Bands((x, y) => float.Hypot(x, 1.15f * (y - 4) + 0.7f * Abs(x)) / width);

    /// <summary>Four sets of rings that meet in the middle.</summary>
    public static FloorLayer Raindrops(float width) => Bands((x, y) => float.Hypot(Off(x, Half), Off(y, Half)) / width);

    /// <summary>An arm for each colour, wound so that all of them pass within so many cells.</summary>
    public static FloorLayer Whirl(float pitch) =>
        (x, y, colors) => Wrap((Turn(x, y) + float.Hypot(x, y) / pitch) * colors, colors);

    public static FloorLayer Bricks(float height) =>
        (x, y, _) => Key(Step(x + Wrap(y / height, 2) * height, 2 * height), Step(y, height));

    public static FloorLayer Harlequin(float size) => (x, y, _) => Key(Step(x * 1.5f + y, size), Step(x * 1.5f - y, size));

    public static FloorLayer Tiles(float size) => (x, y, _) => Key(Step(x + Half, size), Step(y + Half, size));

    public static FloorLayer Honeycomb(float size) => (x, y, _) => Comb(x, y, size).Cell;

    /// <summary>Piled cubes, each with its three sides.</summary>
    public static FloorLayer Cubes(float size) => (x, y, _) =>
    {
        var (cell, u, v) = Comb(x, y, size);
        return cell * 3 + Wrap((Turn(u, v) - 0.25f) * 3, 3);
    };

    /// <summary>Round scales, each row lying over the one below.</summary>
    public static FloorLayer Scales(float size) => (x, y, _) =>
    {
        var row = Step(y, size / 2);
        if (float.Hypot(Off(Along(row), size), y - row * size / 2) > size / 2)
            row++;
        return Key(Step(Along(row), size), row);

        float Along(int line) => x + Wrap(line, 2) * size / 2;
    };

    /// <summary>Each piece reaches with two knobs into its neighbours.</summary>
    public static FloorLayer Jigsaw(float size) => (x, y, _) =>
    {
        var (column, row, u, v) = (Step(x, size), Step(y, size), Off(x, size), Off(y, size));
        var isOpenSideways = Wrap(column + row, 2) == 0;
        var (along, across) = isOpenSideways ? (u, v) : (v, u);
        if (float.Hypot(Abs(along) - size * 0.34f, across) > size * 0.21f)
            return Key(column, row);
        return isOpenSideways ? Key(column + Sign(u), row) : Key(column, row + Sign(v));
    };

    /// <summary>Squares of three planks, which lie across each other.</summary>
    public static FloorLayer Parquet(float width) => (x, y, _) =>
    {
        var (column, row) = (Step(x, 3 * width), Step(y, 3 * width));
        return Key(column, row, Wrap((Wrap(column + row, 2) == 0 ? x : y) / width, 3));
    };

    /// <summary>Targets of two rings, in a honeycomb's places.</summary>
    public static FloorLayer Buttons(float size) => (x, y, _) =>
    {
        var (cell, u, v) = Comb(x, y, size);
        var radius = float.Hypot(u, v) / size;
        return radius < 0.45f ? cell * 2 + (radius < 0.22f ? 1 : 0) : null;
    };

    /// <summary>One number for a piece that is known by several small ones.</summary>
    public static int Key(int a, int b, int c = 0) => a + 100 * b + 10_000 * c;

    /// <summary>In which stretch of a size a place lies.</summary>
    public static int Step(float place, float size) => (int)Floor(place / size);

    /// <summary>Stripes in all colours in turn, one for each whole number of a height.</summary>
    private static FloorLayer Bands(Func<float, float, float> height) => (x, y, colors) => Wrap(height(x, y), colors);

    /// <summary>The nearest middle of a honeycomb, and the way from there.</summary>
    private static (int Cell, float X, float Y) Comb(float x, float y, float size)
    {
        var rise = Round(size * 0.87f);
        return new[] { Step(y, rise), Step(y, rise) + 1 }.Select(row =>
        {
            var along = x + Wrap(row, 2) * size / 2;
            return (Cell: Key(Step(along, size), row), X: Off(along, size), Y: y - row * rise);
        }).MinBy(middle => float.Hypot(middle.X, middle.Y));
    }

    /// <summary>How far a place is from the middle of its stretch.</summary>
    private static float Off(float place, float size) => place - (Step(place, size) + 0.5f) * size;

    /// <summary>The direction from the middle, in whole turns.</summary>
    private static float Turn(float x, float y) => Atan2(y, x) / Tau;

    private static int Wrap(float value, int count) => (Step(value, 1) % count + count) % count;
}
