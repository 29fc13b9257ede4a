using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Draws an icon on a grid of 64 by 64: silhouettes and strokes with one dark outline around all of them. Paths are
/// written as in SVG. What is drawn later lies on top.
/// </summary>
internal sealed class Sketch
{
    private const float Outline = 2.5f;
    private readonly List<Mark> _marks = [];
    private SKMatrix _place = SKMatrix.Identity;

    /// <summary>An icon of a natural size in units; the grid fills its height and is centred in its width.</summary>
    public static Sprite Icon(string name, Action<Sketch> draw, int width = 64, int height = 64) => new(name, width, height, canvas =>
    {
        var scale = height / 64f;
        canvas.Translate((width - 64 * scale) / 2, 0);
        canvas.Scale(scale);
        var sketch = new Sketch();
        draw(sketch);
        sketch.Paint(canvas);
    });

    /// <summary>A filled silhouette with slightly soft corners.</summary>
    public Sketch Shape(string path, SKColor? color = null) => Add(path, color ?? Tones.White, 1.5f, filled: true);

    /// <summary>A stroke with round ends.</summary>
    public Sketch Line(string path, SKColor? color = null, float width = 4) => Add(path, color ?? Tones.White, width, filled: false);

    public Sketch Disc(float x, float y, float radius, SKColor? color = null) => Shape(Circle(x, y, radius - 0.75f), color);

    public Sketch Ring(float x, float y, float radius, SKColor? color = null, float width = 4) => Line(Circle(x, y, radius), color, width);

    public Sketch Box(float x, float y, float width, float height, SKColor? color = null) =>
        Shape($"M{x + 0.75f} {y + 0.75f}h{width - 1.5f}v{height - 1.5f}h{1.5f - width}z", color);

    /// <summary>Draws something moved, turned by degrees (clockwise) and scaled about the middle of the grid.</summary>
    public Sketch With(Action<Sketch> draw, float x = 0, float y = 0, float angle = 0, float scale = 1, float scaleX = 1)
    {
        var before = _place;
        _place = SKMatrix.CreateTranslation(-32, -32)
            .PostConcat(SKMatrix.CreateScale(scale * scaleX, scale))
            .PostConcat(SKMatrix.CreateRotationDegrees(angle))
            .PostConcat(SKMatrix.CreateTranslation(32 + x, 32 + y))
            .PostConcat(before);
        draw(this);
        _place = before;
        return this;
    }

    private static string Circle(float x, float y, float radius) =>
        $"M{x - radius} {y}a{radius} {radius} 0 1 1 {2 * radius} 0a{radius} {radius} 0 1 1 {-2 * radius} 0z";

    private Sketch Add(string path, SKColor color, float width, bool filled)
    {
        using var parsed = SKPath.ParseSvgPathData(path) ?? throw new FormatException($"not a path: {path}");
        var placed = new SKPath();
        parsed.Transform(_place, placed);
        _marks.Add(new Mark(placed, color, width * MathF.Sqrt(MathF.Abs(_place.ScaleX * _place.ScaleY - _place.SkewX * _place.SkewY)), filled));
        return this;
    }

    private void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        foreach (var mark in _marks)
            Paint(canvas, paint, mark, Tones.Ink, mark.Width + 2 * Outline);
        foreach (var mark in _marks)
        {
            Paint(canvas, paint, mark, mark.Color, mark.Width);
            mark.Path.Dispose();
        }
    }

    private static void Paint(SKCanvas canvas, SKPaint paint, Mark mark, SKColor color, float width)
    {
        paint.Color = color;
        paint.StrokeWidth = width;
        paint.Style = mark.Filled ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke;
        canvas.DrawPath(mark.Path, paint);
    }

    private readonly record struct Mark(SKPath Path, SKColor Color, float Width, bool Filled);
}
