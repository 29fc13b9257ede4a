using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Paints one painting, from the back to the front. Positions are percentages of its width and height from the top left, sizes
/// percentages of its shorter side, colours 0xRRGGBB. The random numbers are seeded, so every build paints the same.
/// </summary>
internal sealed class Easel(SKCanvas canvas, int width, int height, int seed)
{
    private readonly Random _chance = new(seed);
    private readonly float _unit = Math.Min(width, height) / 100f;

    public static SKColor Opaque(uint color) => new SKColor(color).WithAlpha(255);

    /// <summary>Covers everything below a height with a gradient from the first colour down to the last.</summary>
    public Easel Wash(float y, params uint[] colors)
    {
        using var shader = SKShader.CreateLinearGradient(
            At(0, y), At(0, 100), [.. colors.Select(Opaque), Opaque(colors[^1])], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(0, At(0, y).Y, width, height, paint);
        return this;
    }

    public Easel Sky(uint[] colors) => Wash(0, colors);

    /// <summary>Paints a plain wall with soft light in its middle.</summary>
    public Easel Wall(uint color) => Wash(0, color).Glow(45, 42, 75, Opaque(color).Lighter(0.35f));

    public Easel Glow(float x, float y, float radius, uint color) => Glow(x, y, radius, Opaque(color));

    public Easel Put(Motif motif, float x, float y, float size, uint? color = null, float turn = 0)
    {
        var (foot, scale) = (At(x, y), MathF.Abs(size) * _unit / 100);
        using var _ = new SKAutoCanvasRestore(canvas);
        canvas.Translate(foot);
        // A negative size mirrors the motif.
        canvas.Scale(MathF.CopySign(scale, size), scale);
        canvas.Translate(-50, -100);
        canvas.RotateDegrees(turn, 50, 50);
        motif.Draw(canvas, color);
        return this;
    }

    /// <summary>Paints a motif with a shadow on the ground.</summary>
    public Easel Stand(Motif motif, float x, float y, float size, uint? color = null)
    {
        var reach = MathF.Abs(size) * _unit;
        using var paint = Brush(Tones.Depth.Faint(0.25f));
        canvas.DrawOval(At(x, y) + new SKPoint(reach * 0.06f, -reach * 0.01f), new SKSize(reach * 0.4f, reach * 0.06f), paint);
        return Put(motif, x, y, size, color);
    }

    /// <summary>
    /// Spreads copies of a motif across the image between two heights. The lower ones are nearer and larger.
    /// </summary>
    public Easel Scatter(Motif motif, int count, float top, float bottom, float size, params uint[] colors)
    {
        var places = Enumerable.Range(0, count).Select(i => (X: (i + Between(0.15f, 0.85f)) * 100 / count, Near: Between(0, 1)));
        foreach (var (i, (x, near)) in places.OrderBy(place => place.Near).Index())
            Put(motif, x, float.Lerp(top, bottom, near), size * (0.7f + 0.3f * near), Pick(colors, i));
        return this;
    }

    /// <summary>Covers the image with rows of a motif. The count is the number of motifs along the shorter side.</summary>
    public Easel Tile(Motif motif, int count, float size, float stagger, params uint[] colors)
    {
        var step = 100 * _unit / count;
        for (var row = -1; row * step <= height; row++)
        {
            for (var column = -1; column * step <= width; column++)
            {
                var x = (column + 0.5f + (row & 1) * stagger) * step;
                var y = (row + 0.5f) * step + size * _unit / 2;
                Put(motif, x * 100 / width, y * 100 / height, size, Pick(colors, row + column + 2));
            }
        }
        return this;
    }

    public Easel Hills(float y, float rise, uint color)
    {
        var (phase, length) = (Between(0, MathF.Tau), Between(14, 24) * _unit);
        float Height(float x) =>
            At(0, y).Y - rise * _unit * (MathF.Sin(phase + x / length) + 0.3f * MathF.Sin(x / length * 2.3f));
        var ridge = Enumerable.Range(0, width + 1).Select(x => new SKPoint(x, Height(x)));
        using var shader = SKShader.CreateLinearGradient(
            At(0, y - rise), At(0, y + 30), [Opaque(color).Lighter(0.12f), Opaque(color).Darker(0.14f)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader, IsAntialias = true };
        FillPolygon(paint, [.. ridge, new(width, height), new(0, height)]);
        return this;
    }

    /// <summary>Paints water with light on its ripples.</summary>
    public Easel Water(float y, uint color, uint light = 0xE4F6FF)
    {
        Wash(y, (uint)Opaque(color).Lighter(0.25f), color, (uint)Opaque(color).Darker(0.2f));
        using var paint = Brush(Opaque(light).Faint(0.5f));
        for (var i = 0; i < width * (100 - y) / 250; i++)
        {
            var near = Between(0.05f, 1);
            canvas.DrawOval(At(Between(0, 100), float.Lerp(y, 100, near)), new SKSize((2 + 5 * near) * _unit, 0.55f), paint);
        }
        return this;
    }

    public Easel Table(float y, uint color) => Wash(y, (uint)Opaque(color).Darker(0.15f), color)
        .Wash(float.Lerp(y, 100, 0.8f), (uint)Opaque(color).Darker(0.35f));

    /// <summary>Paints a white tablecloth with coloured checks.</summary>
    public Easel Cloth(float y, uint color)
    {
        Wash(y, 0xF6F1E6);
        using var paint = Brush(Opaque(color).Faint(0.45f));
        var (top, step) = (At(0, y).Y, MathF.Max(3, MathF.Round(7 * _unit)));
        for (var x = 0f; x < width; x += 2 * step)
            canvas.DrawRect(x, top, step, height, paint);
        for (var row = top; row < height; row += step * 1.4f)
            canvas.DrawRect(0, row, width, step * 0.7f, paint);
        return this;
    }

    public Easel Stars(float bottom = 100)
    {
        for (var i = 0; i < width * height * bottom / 16000; i++)
        {
            using var paint = Brush(Opaque(0xFFF8DC).Faint(Between(0.4f, 1)));
            canvas.DrawCircle(At(Between(0, 100), Between(0, bottom)), Between(0.4f, i % 7 == 0 ? 1.4f : 0.8f), paint);
        }
        return this;
    }

    /// <summary>Paints beams of light that come from a point.</summary>
    public Easel Rays(float x, float y)
    {
        const int Beams = 12;
        var middle = At(x, y);
        SKPoint End(float beam) => middle + new SKPoint(
            MathF.Cos(beam * MathF.Tau / Beams) * (width + height), MathF.Sin(beam * MathF.Tau / Beams) * (width + height));
        using var paint = Brush(Tones.White.Faint(0.13f));
        for (var beam = 0; beam < Beams; beam++)
            FillPolygon(paint, [middle, End(beam), End(beam + 0.5f)]);
        return this;
    }

    /// <summary>Paints a row of towers that stand at a height. Some of their windows are lit.</summary>
    public Easel Skyline(float y, float tallest, uint color, uint window)
    {
        using var light = Brush(Opaque(window));
        for (var left = -2; left < width;)
        {
            var (wide, tall) = (2 + 4 * (int)Between(2, 3 + 2 * _unit), MathF.Round(Between(0.4f, 1) * tallest * height / 100));
            var tower = SKRect.Create(left, MathF.Round(At(0, y).Y) - tall, wide, tall);
            using var wall = Brush(Opaque(color).Darker(Between(0, 0.25f)));
            canvas.DrawRect(tower, wall);
            canvas.DrawRect(tower.MidX - 2, tower.Top - _chance.Next(5), _chance.Next(1, 6), 5, wall);
            DrawWindows(tower, light);
            left += wide;
        }
        return this;
    }

    private static SKPaint Brush(SKColor color) => new() { Color = color, IsAntialias = true };

    private static uint? Pick(uint[] colors, int index) => colors.Length == 0 ? null : colors[index % colors.Length];

    private void DrawWindows(SKRect tower, SKPaint light)
    {
        for (var y = tower.Top + 3; y < tower.Bottom - 2; y += 5)
        {
            for (var x = tower.Left + 2; x < tower.Right - 2; x += 4)
            {
                if (_chance.Next(5) < 3)
                    canvas.DrawRect(x, y, 2, 2, light);
            }
        }
    }

    private Easel Glow(float x, float y, float radius, SKColor color)
    {
        using var shader = SKShader.CreateRadialGradient(
            At(x, y), radius * _unit, [color.Faint(0.85f), color.Faint(0.3f), color.Faint(0)], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawPaint(paint);
        return this;
    }

    private void FillPolygon(SKPaint paint, SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(corners);
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }

    private SKPoint At(float x, float y) => new(x * width / 100, y * height / 100);

    private float Between(float min, float max) => float.Lerp(min, max, _chance.NextSingle());
}
