/*
 * Renders a small scene of blocks in the style and resolution of a pack and returns it as a PNG.
 * The scene is built once and shared by the icons, which BlockAtlases draws in parallel, so it
 * must not change after Build.
 */
using System.Numerics;
using SkiaSharp;
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>Draws the icon of a texture pack: a corner of a world in its style.</summary>
internal static class PackIcon
{
    private const int Width = 344;
    private const int Height = 252;

    private static readonly Site _corner = Build();

    public static byte[] Draw(Pack pack)
    {
        var faces = new SiteFaces(pack.PackStyle, pack.Resolution).Of(_corner);
        var blocks = Rasteriser.Portrait(faces, new Vector3(1, 0.75f, 1), Width, Height, margin: 4);
        return Pixels.Draw(Width, Height, canvas =>
        {
            // The sky comes first, as the blocks are painted over it.
            DrawSky(canvas, pack.PackStyle);
            blocks.DrawOn(canvas, new SKRect(0, 0, Width, Height));
        }).ToPng();
    }

    private static Site Build()
    {
        var site = new Site(5, 3, 5);
        // The larger areas are filled first; single cells set afterwards replace parts of them,
        // such as the water at 2, 0, 2 in the grass.
        site.Fill(1, 0, 1, 3, 0, 3, Grass).Fill(0, 2, 0, 1, 2, 1, OakLeaves);
        site[1, 1, 1] = OakWood;
        site[1, 0, 3] = Sand;
        site[1, 1, 3] = Bricks;
        site[1, 0, 4] = Wool.LightBlue;
        site[2, 0, 2] = Water;
        site[2, 1, 3] = Poppy;
        site[3, 1, 1] = OakPlanks;
        site[3, 0, 1] = StoneBricks;
        site[4, 0, 1] = DiamondOre;
        site[3, 0, 2] = Cobblestone;
        site[3, 1, 3] = OxeyeDaisy;
        return site;
    }

    private static void DrawSky(SKCanvas canvas, PackStyle style)
    {
        using var paint = new SKPaint();
        // Both colours pass through the pack's Base, so the sky shifts with its materials, from
        // blue at the top to pale at the bottom.
        SKColor[] colors = [style.Base(new(0.43f, 0.71f, 0.93f)).ToColor(), style.Base(new(0.82f, 0.93f, 0.98f)).ToColor()];
        paint.Shader = SKShader.CreateLinearGradient(default, new SKPoint(0, Height), colors, SKShaderTileMode.Clamp);
        canvas.DrawPaint(paint);
    }
}
