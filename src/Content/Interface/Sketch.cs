using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Draws an icon on a grid of 64 by 64: silhouettes and strokes with one dark outline around all of them. Paths are written as
/// in SVG. Later shapes lie on top; transparent ones only shade what they cover.
/// </summary>
internal sealed class Sketch
{
    private const float Outline = 2.5f;
    private readonly List<Mark> _marks = [];
    private readonly List<int> _layers = [0];
    private SKMatrix _place = SKMatrix.Identity;

    /// <summary>Returns an icon of a natural size in units. The grid fills its height and is centred in its width.</summary>
    public static SpriteArt Icon(string name, Action<Sketch> draw, int width = 64, int height = 64) =>
        new(name, width, height, canvas => Draw(canvas, (width - height) / 2f, 0, height, draw));

    /// <summary>Draws a sketch into a square of an image.</summary>
    public static void Draw(SKCanvas canvas, float x, float y, float size, Action<Sketch> draw)
    {
        var sketch = new Sketch();
        draw(sketch);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size / 64);
        sketch.Paint(canvas);
        canvas.Restore();
    }

    /// <summary>Adds a filled silhouette with slightly soft corners.</summary>
    public Sketch Shape(string path, SKColor? color = null) => Add(path, color ?? Tones.White, 1.5f, filled: true);

    /// <summary>Adds a stroke with round ends.</summary>
    public Sketch Line(string path, SKColor? color = null, float width = 4) =>
        Add(path, color ?? Tones.White, width, filled: false);

    public Sketch Disc(float x, float y, float radius, SKColor? color = null) => Shape(Circle(x, y, radius - 0.75f), color);

    public Sketch Ring(float x, float y, float radius, SKColor? color = null, float width = 4) =>
        Line(Circle(x, y, radius), color, width);

    public Sketch Box(float x, float y, float width, float height, SKColor? color = null) =>
        Shape($"M{x + 0.75f} {y + 0.75f}h{width - 1.5f}v{height - 1.5f}h{1.5f - width}z", color);

    /// <summary>Adds bold letters, centred at a position.</summary>
    public Sketch Letters(string text, float x, float y, float size, SKColor? color = null)
    {
        using var font = new SKFont(Fonts.Bold, size);
        using var letters = font.GetTextPath(text);
        var area = letters.TightBounds;
        var path = new SKPath();
        letters.Transform(SKMatrix.CreateTranslation(x - area.MidX, y - area.MidY), path);
        return Add(path, color ?? Tones.White, 0.5f, filled: true);
    }

    /// <summary>Starts a new layer: later shapes lie on top of the earlier ones, with an outline of their own.</summary>
    public Sketch Over()
    {
        _layers.Add(_marks.Count);
        return this;
    }

    /// <summary>Draws shapes that are moved, turned by degrees (clockwise) and scaled about the middle of the grid.</summary>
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

    private Sketch Add(string path, SKColor color, float width, bool filled) =>
        Add(SKPath.ParseSvgPathData(path) ?? throw new FormatException($"not a path: {path}"), color, width, filled);

    private Sketch Add(SKPath path, SKColor color, float width, bool filled)
    {
        var placed = new SKPath();
        path.Transform(_place, placed);
        path.Dispose();
        var scale = MathF.Sqrt(MathF.Abs(_place.ScaleX * _place.ScaleY - _place.SkewX * _place.SkewY));
        _marks.Add(new Mark(placed, color, width * scale, filled));
        return this;
    }

    private void Paint(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        _layers.Add(_marks.Count);
        foreach (var (start, end) in _layers.Zip(_layers.Skip(1)))
        {
            foreach (var mark in _marks[start..end].Where(mark => mark.Color.Alpha == 255))
                Paint(canvas, paint, mark, Tones.Ink, mark.Width + 2 * Outline);
            foreach (var mark in _marks[start..end])
                Paint(canvas, paint, mark, mark.Color, mark.Width);
        }
        _marks.ForEach(mark => mark.Path.Dispose());
    }

    private static void Paint(SKCanvas canvas, SKPaint paint, Mark mark, SKColor color, float width)
    {
        paint.Color = color;
        paint.StrokeWidth = width;
        paint.Style = mark.Filled ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke;
        canvas.DrawPath(mark.Path, paint);
        if (!mark.Filled || color.Alpha < 255)
            return;
        // Where the outlines of one path run in opposite directions, stroke and fill cancel each other.
        paint.Style = SKPaintStyle.Fill;
        canvas.DrawPath(mark.Path, paint);
    }

    private readonly record struct Mark(SKPath Path, SKColor Color, float Width, bool Filled);
}
