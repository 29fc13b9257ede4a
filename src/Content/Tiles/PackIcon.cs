using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A texture pack's icon: a corner of a world in its manner.</summary>
internal static class PackIcon
{
    private const int Width = 344;
    private const int Height = 252;
    private const float Across = 38;
    private const float Down = 17;
    private const float Up = 36;

    /// <summary>The furthest corner of the ground.</summary>
    private static readonly Vector2 _origin = new(Width / 2f, 110);

    /// <summary>Blocks from the back to the front: their place to the right, to the left and up, and their tiles.</summary>
    private static readonly (int X, int Z, int Y, string Top, string Side)[] _blocks =
    [
        (-1, -1, 2, "leaves_oak_opaque", "leaves_oak_opaque"), (0, -1, 2, "leaves_oak_opaque", "leaves_oak_opaque"),
        (-1, 0, 2, "leaves_oak_opaque", "leaves_oak_opaque"),
        (0, 0, 0, "grass_top", "grass_side"), (0, 0, 1, "log_oak", "log_oak"), (0, 0, 2, "leaves_oak_opaque", "leaves_oak_opaque"),
        (1, 0, 0, "grass_top", "grass_side"), (2, 0, 0, "sand", "sand"), (2, 0, 1, "brick", "brick"),
        (0, 1, 0, "grass_top", "grass_side"), (1, 1, 0, "grass_top", "grass_side"), (2, 1, 0, "sand", "sand"),
        (2, 1, 0, "water_flow", "sand"),
        (0, 2, 0, "diamond_ore", "diamond_ore"), (0, 2, 1, "planks_oak", "planks_oak"), (1, 2, 0, "cobblestone", "cobblestone"),
        (2, 2, 0, "grass_top", "grass_side"),
    ];

    private static readonly (int X, int Z, string Tile)[] _plants = [(1, 1, "flower_rose"), (2, 2, "oxeye_daisy")];

    public static ReadOnlySpan<byte> Draw(Pack pack, IReadOnlyDictionary<string, Tile> tiles)
    {
        var pictures = _blocks.SelectMany(block => new[] { block.Top, block.Side }).Concat(_plants.Select(plant => plant.Tile))
            .Distinct()
            .ToDictionary(name => name, name => pack.Manner.Draw(name, tiles[name], pack.Resolution).ToImage());
        return Pixels.Draw(Width, Height, canvas =>
        {
            DrawSky(canvas, pack.Manner);
            foreach (var (x, z, y, top, side) in _blocks)
            {
                var corner = _origin + new Vector2((x - z) * Across, (x + z) * Down - y * Up);
                DrawFace(canvas, pictures[top], corner, new(Across, Down), new(-Across, Down), 1);
                DrawFace(canvas, pictures[side], corner + new Vector2(-Across, Down), new(Across, Down), new(0, Up), 0.86f);
                DrawFace(canvas, pictures[side], corner + new Vector2(0, 2 * Down), new(Across, -Down), new(0, Up), 0.7f);
            }
            foreach (var (x, z, tile) in _plants)
                DrawFace(canvas, pictures[tile], _origin + new Vector2((x - z) * Across - Up / 2, (x + z + 1) * Down - Up),
                    new(Up, 0), new(0, Up), 1);
        }).ToPng();
    }

    private static void DrawSky(SKCanvas canvas, Manner manner)
    {
        SKColor Tint(float r, float g, float b)
        {
            var colour = Vector3.Clamp(manner.Base(new Vector3(r, g, b)), Vector3.Zero, Vector3.One) * 255;
            return new SKColor((byte)colour.X, (byte)colour.Y, (byte)colour.Z);
        }
        using var paint = new SKPaint();
        paint.Shader = SKShader.CreateLinearGradient(default, new SKPoint(0, Height),
            [Tint(0.43f, 0.71f, 0.93f), Tint(0.82f, 0.93f, 0.98f)], SKShaderTileMode.Clamp);
        canvas.DrawPaint(paint);
    }

    /// <summary>Lays a picture on a slanted face, given by its upper left corner and the way to the next ones.</summary>
    private static void DrawFace(SKCanvas canvas, SKImage picture, Vector2 corner, Vector2 right, Vector2 down, float light)
    {
        var shade = (byte)(light * 255);
        using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(new SKColor(shade, shade, shade),
            SKBlendMode.Modulate) };
        canvas.Save();
        // A little larger than it is, so that no sky shows through between two faces.
        canvas.SetMatrix(new SKMatrix(right.X, down.X, corner.X, right.Y, down.Y, corner.Y, 0, 0, 1));
        var sampling = picture.Width > 32
            ? new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
            : SKSamplingOptions.Default;
        canvas.DrawImage(picture, new SKRect(-0.01f, -0.01f, 1.01f, 1.01f), sampling, paint);
        canvas.Restore();
    }
}
