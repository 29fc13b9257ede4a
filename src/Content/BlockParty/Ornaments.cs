using static System.MathF;

namespace Quorvanel.Content;

/// <summary>Layers of the dance floor with geometric patterns. Sizes are in cells.</summary>
internal static class Ornaments
{
    private const float Half = FloorDesign.Size / 2f;

    public static readonly FloorLayer Plain = (_, _, _) => 0;

    /// <summary>Backgrounds of two alternating colours.</summary>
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

    /// <summary>Tiles along the edge of the floor. They look the same when the floor is turned by 180 degrees.</summary>
    public static FloorLayer Border(float width, float length) => (x, y, _) => Max(Abs(x), Abs(y)) < Half - width
        ? null
        : Abs(x) > Abs(y) ? Key(0, Step(y * Sign(x), length)) : Key(1, Step(x * Sign(y), length));

    /// <summary>Pennants that point inward from all edges of the floor.</summary>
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

    /// <summary>Four sets of concentric rings, one in each quarter of the floor.</summary>
    public static FloorLayer Raindrops(float width) => Bands((x, y) => float.Hypot(Off(x, Half), Off(y, Half)) / width);

    /// <summary>
    /// A spiral with an arm for each colour. The pitch is the distance in cells between two turns of an arm.
    /// </summary>
    public static FloorLayer Whirl(float pitch) =>
        (x, y, colors) => Wrap((Turn(x, y) + float.Hypot(x, y) / pitch) * colors, colors);

    public static FloorLayer Bricks(float height) =>
        (x, y, _) => Key(Step(x + Wrap(y / height, 2) * height, 2 * height), Step(y, height));

    public static FloorLayer Harlequin(float size) => (x, y, _) => Key(Step(x * 1.5f + y, size), Step(x * 1.5f - y, size));

    public static FloorLayer Tiles(float size) => (x, y, _) => Key(Step(x + Half, size), Step(y + Half, size));

    public static FloorLayer Honeycomb(float size) => (x, y, _) => Comb(x, y, size).Cell;

    /// <summary>A honeycomb of cubes, each with three visible sides.</summary>
    public static FloorLayer Cubes(float size) => (x, y, _) =>
    {
        var (cell, u, v) = Comb(x, y, size);
        return cell * 3 + Wrap((Turn(u, v) - 0.25f) * 3, 3);
    };

    /// <summary>Rows of round scales, each lying over the row below.</summary>
    public static FloorLayer Scales(float size) => (x, y, _) =>
    {
        var row = Step(y, size / 2);
        if (float.Hypot(Off(Along(row), size), y - row * size / 2) > size / 2)
            row++;
        return Key(Step(Along(row), size), row);

        float Along(int line) => x + Wrap(line, 2) * size / 2;
    };

    /// <summary>Pieces of a jigsaw, each with two knobs that reach into its neighbours.</summary>
    public static FloorLayer Jigsaw(float size) => (x, y, _) =>
    {
        var (column, row, u, v) = (Step(x, size), Step(y, size), Off(x, size), Off(y, size));
        var isOpenSideways = Wrap(column + row, 2) == 0;
        var (along, across) = isOpenSideways ? (u, v) : (v, u);
        if (float.Hypot(Abs(along) - size * 0.34f, across) > size * 0.21f)
            return Key(column, row);
        return isOpenSideways ? Key(column + Sign(u), row) : Key(column, row + Sign(v));
    };

    /// <summary>Squares of three planks, with the planks of neighbouring squares at right angles.</summary>
    public static FloorLayer Parquet(float width) => (x, y, _) =>
    {
        var (column, row) = (Step(x, 3 * width), Step(y, 3 * width));
        return Key(column, row, Wrap((Wrap(column + row, 2) == 0 ? x : y) / width, 3));
    };

    /// <summary>Discs with a ring around them, placed like the cells of a honeycomb.</summary>
    public static FloorLayer Buttons(float size) => (x, y, _) =>
    {
        var (cell, u, v) = Comb(x, y, size);
        var radius = float.Hypot(u, v) / size;
        return radius < 0.45f ? cell * 2 + (radius < 0.22f ? 1 : 0) : null;
    };

    /// <summary>Combines up to three small numbers into the number of a piece.</summary>
    public static int Key(int a, int b, int c = 0) => a + 100 * b + 10_000 * c;

    /// <summary>Returns the index of the interval that contains a position, if all intervals have the given size.</summary>
    public static int Step(float place, float size) => (int)Floor(place / size);

    /// <summary>Stripes along the contour lines of a height. They show all colours in turn.</summary>
    private static FloorLayer Bands(Func<float, float, float> height) => (x, y, colors) => Wrap(height(x, y), colors);

    /// <summary>Returns the nearest cell of a honeycomb, and the position relative to its middle.</summary>
    private static (int Cell, float X, float Y) Comb(float x, float y, float size)
    {
        var rise = Round(size * 0.87f);
        return new[] { Step(y, rise), Step(y, rise) + 1 }.Select(row =>
        {
            var along = x + Wrap(row, 2) * size / 2;
            return (Cell: Key(Step(along, size), row), X: Off(along, size), Y: y - row * rise);
        }).MinBy(middle => float.Hypot(middle.X, middle.Y));
    }

    /// <summary>Returns the distance of a position from the middle of its interval.</summary>
    private static float Off(float place, float size) => place - (Step(place, size) + 0.5f) * size;

    /// <summary>Returns the direction from the middle of the floor, in whole turns.</summary>
    private static float Turn(float x, float y) => Atan2(y, x) / Tau;

    private static int Wrap(float value, int count) => (Step(value, 1) % count + count) % count;
}
