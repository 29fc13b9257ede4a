/*
 * Paints a sheet of 256 by 512 that EffectTextures writes out as an image. Draw is the way in: it
 * fills cells from the table of fixed outlines, then computes the cells and explosion frames that
 * form series. Every drawing goes through At, which moves the canvas to its place, so the helpers
 * work in local coordinates, 0 to 16 in a cell and 0 to 64 in a frame. They share one paint and
 * may change it freely, because At sets its colour and style back before the next drawing.
 */
using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>
/// Draws the sheet of small particles: numbered cells, sixteen in a row, and below them the frames of an explosion, four in a
/// row. Most are white and grey, since the game tints them.
/// </summary>
internal static class ParticleSheet
{
    /// <summary>
    /// Cells 0 to 255 fill the upper half and the sixteen frames the lower half, so a cell numbered
    /// 256 or more would land on the explosion.
    /// </summary>
    public const int Width = 16 * CellSize, Height = 32 * CellSize;

    private const int CellSize = 16;
    private const int FrameSize = 64;
    private const string Heart = "M8 14.5L2 8.2Q0 5 2.4 2.8Q5.4 1 8 4.2Q10.6 1 13.6 2.8Q16 5 14 8.2Z";
    private const string Sparkle = "M8 1Q8.8 7.2 15 8Q8.8 8.8 8 15Q7.2 8.8 1 8Q7.2 7.2 8 1Z";
    private const string Flame = "M8 1Q8.5 4 11.5 6.5Q14.5 11 11 14Q8 15.8 5 14Q1.8 11 4.4 7L5.8 8.4Q5.4 4 8 1Z";

    /// <summary>
    /// These must stay above the table of shapes: static fields are initialised in the order they
    /// are written, and the table copies both colours.
    /// </summary>
    private static readonly SKColor _grey = new(0xFFC4C8D0), _pale = new(0xFFE4E6EA);

    /// <summary>The shapes of each cell, one on top of the other, on a grid of 16 by 16.</summary>
    private static readonly Dictionary<int, (string Path, SKColor Color)[]> _shapes = new()
    {
        [48] = [(Flame, new(0xFFF2621C)), ("M8 6.5Q12 10.5 10.2 13Q8 14.6 5.8 13Q4.4 10.5 8 6.5Z", Yellow),
            ("M8 10Q10 12.5 8 13.8Q6 12.5 8 10Z", new(0xFFFFF6C8))],
        [49] = [("M4 3h8l1 1v8l-1 1H4l-1-1V4Z", new(0xFFD8401A)), ("M4 4h7v7H4Z", new(0xFFFF9A26)),
            ("M5 5h3.5v3.5H5Z", new(0xFFFFE88A))],
        [64] = [("M7 1.5h2Q9.5 4 13 5Q14.5 8 12 10Q12.5 7 9 6.5V12Q8.5 15 5 14.8Q2 14 3 11.5Q4.5 9.5 7 10Z", White)],
        [65] = [("M8 1L9.5 5L13.5 2.5L11 6.5L15 8L11 9.5L13.5 13.5L9.5 11L8 15L6.5 11L2.5 13.5L5 9.5L1 8"
            + "L5 6.5L2.5 2.5L6.5 5Z", _pale), ("M8 5L11 8L8 11L5 8Z", White)],
        [66] = [("M2 2L8 6L14 2L10 8L14 14L8 10L2 14L6 8Z", _grey), (Sparkle, White)],
        [80] = [(Heart, new(0xFFB01E36)), ("M8 12.6L3 7.4Q1.6 5 3.4 3.7Q5.6 2.6 8 6Q10.4 2.6 12.6 3.7Q14.4 5 13 7.4Z",
            new(0xFFFF4560)), ("M3.6 5.4L5 4.2L6 5.2L4.6 6.6Z", new(0xFFFFD6DC))],
        [81] = [("M4 9Q0.5 8.5 1.2 5.5Q2 3.6 4.4 4Q5.5 0.8 9 1.3Q11.4 1.8 11.8 4Q15.4 4.2 15 7Q14.5 9 12 9Z",
            new(0xFF565C70)), ("M7.5 6h3.5L9 9.5h2.5L5.5 15.5L7 11H4.8Z", Yellow)],
        [82] = [(Sparkle, new(0xFF4FE05A)), ("M8 5L11 8L8 11L5 8Z", new(0xFFD6FFC8))],
        [112] = [("M8 3Q12 9 10.5 11.5Q8 14 5.5 11.5Q4 9 8 3Z", White)],
        [113] = [("M4 5h8Q10.5 6 10.5 8.5Q8 12.5 5.5 8.5Q5.5 6 4 5Z", White)],
        [114] = [("M2 10Q8 6 14 10Q8 12.5 2 10ZM3 6h1.5v1.5H3ZM11.5 5h1.5v1.5h-1.5Z", White)],
        [115] = [("M5 5h6v6H5ZM11.5 2.5h2v2h-2ZM2.5 11h2v2h-2Z", _grey), ("M5 5h4.5v4.5H5Z", White)],
        [163] = [("M8 1L9.4 5L14 3.5L11.2 7.4L15 10L10.6 10.4L10.5 15L7.6 11.2L3.5 13.5L5 9.2L1 7L5.4 6Z",
            White.Faint(0.6f)), ("M8 4.5a3.5 3.5 0 1 0 0.01 0Z", _grey)],
    };

    public static void Draw(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        foreach (var (cell, shapes) in _shapes)
            InCell(cell, () => Fill(canvas, paint, shapes));
        // The eight steps grow from 1/8 to 1, so that each series ends at full size in its last
        // cell.
        for (var step = 0; step < 8; step++)
        {
            var size = (step + 1) / 8f;
            InCell(step, () => Puff(canvas, paint, size));
            InCell(128 + step, () => Swirl(canvas, paint, size));
            InCell(144 + step, () => Twinkle(canvas, paint, size));
        }
        // This repeats the full-sized puff of cell 7.
        InCell(8, () => Puff(canvas, paint, 1));
        // The cell number is the seed, so a letter keeps its form from run to run and differs from
        // its neighbours by its seed alone.
        for (var cell = 225; cell <= 251; cell++)
            InCell(cell, () => Rune(canvas, paint, new Random(cell)));
        // Dividing by 15 makes the ages run from exactly 0 to exactly 1. Frame 5, for example,
        // lands at x 64 and y 320.
        for (var frame = 0; frame < 16; frame++)
            At(frame % 4 * FrameSize, Height / 2 + frame / 4 * FrameSize, () => Explosion(canvas, paint, frame / 15f));

        // Cell 163 is in column 3 of row 10, so its corner is at x 48 and y 160.
        void InCell(int cell, Action draw) => At(cell % 16 * CellSize, cell / 16 * CellSize, draw);

        // Nothing clips a drawing to its place, so one that reaches too far spills into its
        // neighbours.
        void At(int x, int y, Action draw)
        {
            canvas.Save();
            canvas.Translate(x, y);
            paint.Color = White;
            paint.IsStroke = false;
            // The drawing runs at once, so lambdas that capture the loop variables cell and frame
            // still see the current values.
            draw();
            // This also undoes any scaling or turning done by the drawing.
            canvas.Restore();
        }
    }

    private static void Fill(SKCanvas canvas, SKPaint paint, params (string Path, SKColor Color)[] shapes)
    {
        foreach (var (outline, color) in shapes)
        {
            using var path = SKPath.ParseSvgPathData(outline);
            paint.Color = color;
            canvas.DrawPath(path, paint);
        }
    }

    /// <summary>Draws a small cloud of round lumps, lit from above left.</summary>
    private static void Puff(SKCanvas canvas, SKPaint paint, float size)
    {
        canvas.Scale(0.25f + 0.75f * size, 0.25f + 0.75f * size, 8, 8);
        (float X, float Y, float Radius)[] lumps = [(7.5f, 6, 4.8f), (11, 9, 4), (4.8f, 9.5f, 3.9f), (8, 11, 3.9f)];
        // All grey lumps come before the white ones, or the rim of one lump would cut across the
        // next. The white circle is 0.7 smaller and moved by 0.7 up and to the left, so the two
        // touch there and the grey shows up to 1.4 wide at the lower right.
        foreach (var (color, inset) in new[] { (_grey, 0), (White, 0.7f) })
        {
            paint.Color = color;
            foreach (var (x, y, radius) in lumps)
                canvas.DrawCircle(x - inset * 0.6f, y - inset * 0.8f, radius - inset, paint);
        }
    }

    private static void Swirl(SKCanvas canvas, SKPaint paint, float size)
    {
        using var line = new SKPathBuilder();
        line.MoveTo(8, 8);
        for (var share = 0f; share <= 1; share += 0.02f)
        {
            // The spiral makes 0.7 + size turns, and its start turns with size as well, so the
            // steps appear to spin while they grow.
            var (sine, cosine) = MathF.SinCos((share * (0.7f + size) + size) * MathF.Tau);
            // At full size the end is 6.3 from the centre; with half the line's width that is 7.2,
            // which stays inside the cell.
            var reach = share * (1.5f + 4.8f * size);
            line.LineTo(8 + cosine * reach, 8 + sine * reach);
        }
        paint.IsStroke = true;
        paint.StrokeWidth = 1.8f;
        using var path = line.Detach();
        canvas.DrawPath(path, paint);
    }

    private static void Twinkle(SKCanvas canvas, SKPaint paint, float size)
    {
        canvas.Scale(0.3f + 0.7f * size, 0.3f + 0.7f * size, 8, 8);
        // The star turns from 78.75 degrees in the first step to upright in the last.
        canvas.RotateDegrees((1 - size) * 90, 8, 8);
        Fill(canvas, paint, ("M3.5 3.5L8 6.5L12.5 3.5L9.5 8L12.5 12.5L8 9.5L3.5 12.5L6.5 8Z", _pale), (Sparkle, White));
    }

    /// <summary>Draws a letter of an invented alphabet: a stem, and strokes between the points of a small grid.</summary>
    private static void Rune(SKCanvas canvas, SKPaint paint, Random random)
    {
        paint.IsStroke = true;
        paint.StrokeWidth = 1.8f;
        var stem = random.Next(3);
        canvas.DrawLine(Point(stem, 0), Point(stem, 3), paint);
        for (var stroke = 0; stroke < 3; stroke++)
        {
            var row = random.Next(4);
            // Adding 1 or 2 modulo 3 picks a column other than the stem's, so a stroke never lies
            // on the stem. The row moves by one at most and is held within the grid.
            var end = Point((stem + random.Next(1, 3)) % 3, Math.Clamp(row + random.Next(-1, 2), 0, 3));
            canvas.DrawLine(Point(stem, row), end, paint);
        }

        static SKPoint Point(int column, int row) => new(4 + column * 4, 2.6f + row * 3.6f);
    }

    /// <summary>Draws a ball of fire that swells, turns to smoke from the outside in, and falls apart.</summary>
    private static void Explosion(SKCanvas canvas, SKPaint paint, float age)
    {
        const int Lumps = 17;
        // Growth is fast at first: a third of the way through, the ball has already swollen by 70
        // percent.
        var swell = 1 - MathF.Pow(1 - age, 3);
        // The fire keeps its colours up to frame 5, and from frame 8 on it is all smoke.
        var smoke = Math.Clamp(age * 8 - 2.9f, 0, 1);
        (SKColor Color, float Size)[] layers =
        [
            (new SKColor(0xFFE8501C).Lerp(new(0xFF5E6068), smoke), 1),
            (new SKColor(0xFFFF9E2C).Lerp(new(0xFF9C9EA6), smoke), 0.8f),
        ];
        foreach (var (color, size) in layers)
        {
            // Both layers restart from the same seed, so each inner lump gets the radius of the
            // outer lump it lies on.
            var random = new Random(3);
            paint.Color = color;
            for (var lump = 0; lump < Lumps; lump++)
            {
                // A turn of 2.4 radians, close to the golden angle, together with the square root
                // below spreads the lumps evenly over a disc.
                var (sine, cosine) = MathF.SinCos(lump * 2.4f);
                var outward = MathF.Sqrt((float)lump / Lumps);
                var reach = outward * (6 + 15 * swell + 4 * age);
                // Lumps near the middle shrink sooner: the central one is gone by frame 11, while
                // the outermost still has about a seventh of its radius in the last frame.
                var left = Math.Clamp((1.08f - age) * 2.2f - (1 - outward) * age * 1.2f, 0, 1);
                var radius = (5 + 4.5f * swell) * (0.8f + 0.35f * random.NextSingle()) * left;
                var shift = radius * (1 - size) * 0.4f;
                canvas.DrawCircle(32 + cosine * reach - shift, 32 + sine * reach - shift, radius * size, paint);
            }
        }

        var core = (8 + 14 * swell) * Math.Clamp(1.5f - age * 2.6f, 0, 1);
        var heat = new SKColor(0xFFFFF8C0).Lerp(new(0xFFFFC428), MathF.Min(age * 1.7f, 1));
        // The flash has shrunk to nothing from frame 9 on, and a gradient needs a radius above
        // zero.
        if (core > 0)
            EffectTextures.Radiate(canvas, 32, 32, core, heat, 1, 1, 0.85f, 0);
    }
}
