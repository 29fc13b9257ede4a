using SkiaSharp;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Draws the textures of the sky and of the effects in the world. White ones are tinted by the game.</summary>
internal static class EffectTextures
{
    private static readonly SpriteArt[] _all =
    [
        new("Particles/Particles", ParticleSheet.Width, ParticleSheet.Height, ParticleSheet.Draw),
        new("SkyBoxes/Circle/Sun", 128, 128, SkyTextures.Sun),
        new("SkyBoxes/Circle/Moon", 128, 128, SkyTextures.Moon),
        new("SkyBoxes/Circle/Planet", 192, 192, SkyTextures.Planet),
        new("Effects/flare", 64, 32, SkyTextures.Flare),
        new("Effects/glow", 32, 32, Glow),
        new("Effects/spark", 16, 16, Spark),
        new("Effects/star", 16, 16, Star),
        new("Effects/beam", 32, 8, Beam),
        new("Shadow/BlobShadow", 32, 32, Blob),
    ];

    public static void Make(AssetFolder assets)
    {
        foreach (var image in _all)
            assets.Write($"{image.Name}.png", image.ToPixels().ToPng());
        assets.Write("Clouds/Clouds.png", SkyTextures.Clouds().ToPng());
        assets.Write("../sheets/effects.png", SpriteSheet.Draw(_all));
    }

    /// <summary>
    /// Draws light that fades outwards from a point: the given opacities follow each other at even steps up to the radius.
    /// </summary>
    public static void Radiate(SKCanvas canvas, float x, float y, float radius, SKColor color, params float[] opacities)
    {
        using var light = SKShader.CreateRadialGradient(
            new SKPoint(x, y), radius, Array.ConvertAll(opacities, opacity => color.Faint(opacity)), SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(x - radius, y - radius, 2 * radius, 2 * radius, paint);
    }

    private static void Glow(SKCanvas canvas) => Radiate(canvas, 16, 16, 16, White, 1, 0.72f, 0.38f, 0.16f, 0.05f, 0);

    private static void Spark(SKCanvas canvas) => Radiate(canvas, 8, 8, 8, White, 1, 1, 1, 0.55f, 0.15f, 0);

    private static void Star(SKCanvas canvas)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = White };
        using var star = SKPath.ParseSvgPathData("M8 0L9.6 6.4L16 8L9.6 9.6L8 16L6.4 9.6L0 8L6.4 6.4Z");
        canvas.DrawPath(star, paint);
    }

    /// <summary>Draws a glowing line whose light comes in pulses.</summary>
    private static void Beam(SKCanvas canvas)
    {
        // A dark blue rim keeps the beam visible against sunlit grass and sky.
        var deepBlue = new SKColor(0, 30, 255);
        using var paint = new SKPaint();
        for (var x = 0; x < 32; x++)
        {
            var pulse = 0.5f + 0.5f * MathF.Cos(x / 32f * MathF.Tau);
            for (var y = 0; y < 8; y++)
            {
                var core = 1 - MathF.Abs(y - 3.5f) / 4;
                var cover = MathF.Min(1, 2.4f * core) * (0.8f + 0.2f * pulse);
                paint.Color = deepBlue.Lerp(Aqua, core * core).Lerp(White, MathF.Pow(core, 4) * pulse).Faint(cover);
                canvas.DrawRect(x, y, 1, 1, paint);
            }
        }
    }

    private static void Blob(SKCanvas canvas) => Radiate(canvas, 16, 16, 16, Depth, 0.55f, 0.52f, 0.45f, 0.25f, 0);
}
