/*
 * Paints one atlas with a burst and a flame for every variant of every flash category. Draw walks
 * the counts in MuzzleFlashShape, asks it for the cell, and has Burst and Flame make a random
 * outline with its hottest point. DrawLayers then fills that outline three times, shrinking
 * towards the hottest point, and disposes of it. Outlines use the coordinates of a single cell,
 * and nothing clips them, so they must stay within 0 to 64.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Draws the muzzle flashes: a burst as seen from the front, and a flame as seen from the side.</summary>
internal static class FlashTextures
{
    private const int Size = 64;

    /// <summary>
    /// Ordered from large to small, because a later layer covers the earlier ones: orange edge,
    /// yellow middle, pale core.
    /// </summary>
    private static readonly (SKColor Color, float Scale)[] _layers =
        [(new(0xFFF2732A), 1), (new(0xFFFFB52E), 0.78f), (new(0xFFFFF3B8), 0.5f)];

    public static Pixels Draw() =>
        Pixels.Draw(MuzzleFlashShape.Columns * Size, MuzzleFlashShape.Rows * Size, canvas =>
        {
            foreach (var (category, count) in MuzzleFlashShape.Counts)
            {
                for (var number = 0; number < count; number++)
                {
                    var (column, row) = MuzzleFlashShape.CellOf(category, number);
                    // The fixed seed makes repeated runs give the same shapes. Seeds stay distinct
                    // while a category has at most 100 variants.
                    var random = new Random(100 * (int)category + number);
                    DrawLayers(canvas, column, row, Burst(category, random));
                    // The flame takes the cell to the right of the burst, so CellOf must leave
                    // that column free. It continues the same random sequence, so a change to the
                    // draws in Burst alters the flames too.
                    DrawLayers(canvas, column + 1, row, Flame(category, random));
                }
            }
        });

    private static void DrawLayers(SKCanvas canvas, int column, int row, (SKPath Shape, SKPoint Hottest) flash)
    {
        using var shape = flash.Shape;
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (color, scale) in _layers)
        {
            canvas.Save();
            canvas.Translate(column * Size, row * Size);
            // Scaling about the hottest point keeps that point in place: at 0.5, a burst tip 30
            // from the centre moves to 15.
            canvas.Scale(scale, scale, flash.Hottest.X, flash.Hottest.Y);
            paint.Color = color;
            canvas.DrawPath(shape, paint);
            canvas.Restore();
        }
    }

    /// <summary>Returns long and short flames around the muzzle: many for a shotgun, four or five for a rifle.</summary>
    private static (SKPath, SKPoint) Burst(MuzzleFlashCategory category, Random random)
    {
        var tongues = category switch
        {
            MuzzleFlashCategory.Shotguns => 9 + random.Next(3),
            MuzzleFlashCategory.Heavy => 6 + random.Next(2),
            MuzzleFlashCategory.Pistols => 5 + random.Next(2),
            _ => 4 + random.Next(2),
        };
        var start = random.NextSingle() * MathF.Tau;
        var points = new SKPoint[2 * tongues];
        for (var i = 0; i < points.Length; i++)
        {
            // Even points are tips at radius 19 to 31, odd ones notches at 9 to 12. From the
            // centre 32 a tip reaches at most 63, inside the cell.
            var radius = i % 2 == 0 ? 19 + 12 * random.NextSingle() : 9 + 3 * random.NextSingle();
            var (sin, cos) = MathF.SinCos(start + i * MathF.Tau / points.Length);
            points[i] = new SKPoint(32 + radius * cos, 32 + radius * sin);
        }
        return (Polygon(points), new SKPoint(32, 32));
    }

    /// <summary>Returns a flame that comes out of the muzzle in the middle of the left edge.</summary>
    private static (SKPath, SKPoint) Flame(MuzzleFlashCategory category, Random random)
    {
        // At most 62 long and, with the width below, 23 to either side of y 32, so the flame fits
        // its cell.
        var length = (category == MuzzleFlashCategory.Pistols ? 40 : 50) + 12 * random.NextSingle();
        var width = (category == MuzzleFlashCategory.Shotguns ? 19 : 12) + 4 * random.NextSingle();
        var upper = new SKPoint(length * (0.45f + 0.2f * random.NextSingle()), 32 - width);
        var lower = new SKPoint(length * (0.45f + 0.2f * random.NextSingle()), 32 + width);
        SKPoint[] points =
        [
            new(0, 29), new(upper.X * 0.45f, 32 - width * 0.75f), new(upper.X * 0.7f, 32 - width * 0.4f), upper,
            new(length * 0.72f, 28), new(length, 32), new(length * 0.72f, 36), lower, new(lower.X * 0.7f, 32 + width * 0.4f),
            new(lower.X * 0.45f, 32 + width * 0.75f), new(0, 35),
        ];
        return (Polygon(points), new SKPoint(6, 32));
    }

    private static SKPath Polygon(SKPoint[] points)
    {
        using var builder = new SKPathBuilder();
        builder.AddPoly(points, close: true);
        return builder.Detach();
    }
}
