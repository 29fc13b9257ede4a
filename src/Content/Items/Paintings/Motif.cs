using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// An object for paintings, drawn in a square of 100 with y downward. It stands on the middle of the lower edge. Paths are
/// written as in SVG, colours as 0xRRGGBB. Each call returns a new motif with one more shape on top.
/// </summary>
/// <param name="usualColor">The colour that replaces <see cref="Own"/>, unless a painting chooses another.</param>
internal sealed class Motif(uint usualColor)
{
    public const uint White = 0xFFFFFF, Ink = 0x2A2733;

    /// <summary>
    /// Placeholders for colours: the motif's own colour, and shades that darken or lighten the shapes below.
    /// </summary>
    public const uint Own = 0x1000000, Shade = 0x2000000, Shine = 0x3000000;

    private Mark[] _marks = [];

    /// <summary>Returns the motif with another colour of its own.</summary>
    public Motif In(uint color) => new(color) { _marks = _marks };

    public Motif Fill(uint color, string path) => Line(color, 0, path);

    public Motif Line(uint color, float width, string path) => new(usualColor) { _marks = [.. _marks, new(path, color, width)] };

    public Motif Disc(uint color, float x, float y, float radius) => Oval(color, x, y, radius, radius);

    public Motif Oval(uint color, float x, float y, float width, float height) =>
        Fill(color, $"M{x - width} {y}a{width} {height} 0 1 1 {2 * width} 0a{width} {height} 0 1 1 {-2 * width} 0z");

    public Motif Box(uint color, float x, float y, float width, float height) =>
        Fill(color, $"M{x} {y}h{width}v{height}h{-width}z");

    /// <summary>Mirrors all existing shapes to the other side of the middle.</summary>
    public Motif Mirrored() => new(usualColor) { _marks = [.. _marks.Select(mark => mark with { IsMirrored = true })] };

    /// <summary>Repeats all existing shapes in a ring around a point.</summary>
    public Motif Around(int times, float x, float y) =>
        new(usualColor) { _marks = [.. _marks.Select(mark => mark with { Times = times, Middle = new(x, y) })] };

    public void Draw(SKCanvas canvas, uint? own)
    {
        using var paint = new SKPaint { IsAntialias = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        canvas.SaveLayer(new SKRect(-25, -25, 125, 125), null);
        foreach (var mark in _marks)
        {
            paint.BlendMode = mark.Color is Shade or Shine ? SKBlendMode.SrcATop : SKBlendMode.SrcOver;
            paint.Color = mark.Color switch
            {
                Shade => Tones.Depth.Faint(0.24f),
                Shine => Tones.White.Faint(0.4f),
                _ => Easel.Opaque(mark.Color == Own ? own ?? usualColor : mark.Color),
            };
            mark.Draw(canvas, paint);
        }
        LightFromAboveLeft(canvas);
        canvas.Restore();
    }

    /// <summary>Draws the motif with hard edges and without light, so that only the colours of its shapes appear.</summary>
    public void DrawFlat(SKCanvas canvas)
    {
        using var paint = new SKPaint { StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        foreach (var mark in _marks.Where(mark => mark.Color is not (Shade or Shine)))
        {
            paint.Color = Easel.Opaque(mark.Color == Own ? usualColor : mark.Color);
            mark.Draw(canvas, paint);
        }
    }

    private static void LightFromAboveLeft(SKCanvas canvas)
    {
        SKColor[] colors = [Tones.White.Faint(0.16f), Tones.White.Faint(0), Tones.Depth.Faint(0), Tones.Depth.Faint(0.2f)];
        using var light = SKShader.CreateLinearGradient(new(15, 10), new(85, 95), colors, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, BlendMode = SKBlendMode.SrcATop };
        canvas.DrawPaint(paint);
    }

    private sealed record Mark(
        string Path, uint Color, float Width, bool IsMirrored = false, int Times = 1, SKPoint Middle = default)
    {
        public void Draw(SKCanvas canvas, SKPaint paint)
        {
            using var path = SKPath.ParseSvgPathData(Path) ?? throw new FormatException($"not a path: {Path}");
            paint.Style = Width > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill;
            paint.StrokeWidth = Width;
            for (var i = 0; i < Times; i++)
            {
                using var _ = new SKAutoCanvasRestore(canvas);
                canvas.RotateDegrees(360f * i / Times, Middle.X, Middle.Y);
                canvas.DrawPath(path, paint);
                if (!IsMirrored)
                    continue;
                canvas.Scale(-1, 1, 50, 0);
                canvas.DrawPath(path, paint);
            }
        }
    }
}
