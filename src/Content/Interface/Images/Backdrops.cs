/*
 * Paints the same lakeside landscape twice, as a summer day and as a winter night, with other
 * ground, leaves and light. Country builds the blocks, and DrawCountry renders them in perspective
 * over the sky that SkyBackdrop has drawn first. Terrain, water, houses and trees all take their
 * ground level from HeightAt, which keeps them in agreement. The order inside Country matters:
 * houses are cut into finished terrain, and trees come last.
 */
using SkiaSharp;
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>The large images behind the loading and login screens: a village by a lake, below mountains.</summary>
internal static class Backdrops
{
    private const int Width = 960;
    private const int Height = 540;
    private const int Across = 180;
    private const int Deep = 130;
    private const int Shore = 8;

    /// <summary>
    /// X and Z give the left front corner; the floor's height comes from HeightAt. Trees avoid
    /// houses only through IsFree, which keeps x 56 to 138 bare up to z 84, so houses belong inside
    /// that range.
    /// </summary>
    private static readonly (int X, int Z, TimberHouse House)[] _houses =
    [
        (62, 44, new(9, 9, 2) { HasFrontGable = true }),
        (76, 39, new(12, 9, 1)),
        (110, 40, new(9, 9, 2) { HasFrontGable = true, Walls = Plaster.Yellow }),
        (123, 47, new(12, 9, 2)),
    ];

    public static readonly SpriteArt[] All =
    [
        new("Backgrounds/day", Width, Height, canvas =>
        {
            SkyBackdrop.Draw(canvas, Width, Height, Tones.Sky, Tones.Haze, night: false);
            DrawCountry(canvas, Country(Grass, OakLeaves), Lighting.Day);
        }),
        new("Backgrounds/winter", Width, Height, canvas =>
        {
            SkyBackdrop.Draw(canvas, Width, Height, new SKColor(0xFF1B2B52), new SKColor(0xFF7E95C8), night: true);
            DrawCountry(canvas, Country(SnowBlock, SpruceLeaves).Snow(0, 0, Across - 1, Deep - 1, _ => 0), Lighting.Night);
        }),
    ];

    private static void DrawCountry(SKCanvas canvas, Site country, Lighting light)
    {
        const int PixelsWide = Width * SpriteArt.PixelsPerUnit, PixelsHigh = Height * SpriteArt.PixelsPerUnit;
        var view = Views.Perspective(new(92, 30, 4), new(92, 23, 48), 42, PixelsWide, PixelsHigh);
        Rasteriser.Render(SiteFaces.Plain.Of(country), light, view, PixelsWide, PixelsHigh)
            .DrawOn(canvas, new SKRect(0, 0, Width, Height));
    }

    private static Site Country(MapBlock ground, MapBlock leaves)
    {
        var site = new Site(Across, 70, Deep);
        site.Terrain(0, 0, Across - 1, Deep - 1, HeightAt, ground, Dirt);
        for (var z = 0; z < Deep; z++)
        {
            for (var x = 0; x < Across; x++)
            {
                var top = HeightAt(x, z);
                // With top at 5, sand takes cell 5 and water fills 6 to 8; with top at 8 the water
                // range is empty.
                if (top <= Shore)
                    site.Column(x, z, top, top, Sand).Column(x, z, top + 1, Shore, Water);
                else if (top > 17 + Noise.Grain(x, z) * 2)
                    site.Column(x, z, top - 9, top, top > 30 + Noise.Grain(x, z) * 4 ? SnowBlock : Stone);
            }
        }
        foreach (var (x, z, house) in _houses)
        {
            var floor = HeightAt(x + house.Width / 2, z);
            // Frees one cell beside and behind the house and three before it, so that a slope does
            // not bury it. The bricks then reach three cells below the floor to meet falling
            // ground.
            site.Clear(x - 1, floor + 1, z - 3, x + house.Width, floor + 12, z + house.Depth);
            site.Fill(x, floor - 3, z, x + house.Width - 1, floor, z + house.Depth - 1, StoneBricks);
            house.Build(site.At(x, floor, z));
            LightWindows(site, x, floor, z, house);
        }
        for (var z = 24; z < Deep; z += 6)
        {
            for (var x = 2; x < Across; x += 6)
            {
                var (treeX, treeZ) = (x + (int)(Noise.Grain(x, 1, z) * 5), z + (int)(Noise.Grain(x, 2, z) * 5));
                var top = HeightAt(treeX, treeZ);
                if (top > Shore + 1 && top < 18 && Noise.Wave(x, z, 17, 5) > 0.45f && IsFree(treeX, treeZ))
                    site.BroadTree(treeX, top + 1, treeZ, 7 + (int)(Noise.Grain(x, 3, z) * 3), 3, OakWood, leaves);
            }
        }
        return site;
    }

    /// <summary>Returns whether plants may grow in a column. None grow between the viewer and the lake.</summary>
    private static bool IsFree(int x, int z) => z > 84 || x is < 56 or > 138;

    /// <summary>
    /// Runs after the house is built and swaps yellow terracotta for lamps, starting two cells
    /// before the front. That block must therefore mark nothing but windows there.
    /// </summary>
    private static void LightWindows(Site site, int left, int floor, int front, TimberHouse house)
    {
        for (var z = front - 2; z < front + house.Depth; z++)
        {
            for (var x = left; x < left + house.Width; x++)
            {
                for (var y = floor; y < floor + 10; y++)
                {
                    if (site[x, y, z].Block == Terracotta.Yellow)
                        site[x, y, z] = Lamp;
                }
            }
        }
    }

    private static int HeightAt(int x, int z)
    {
        // Dividing x by 1.7 stretches the lake sideways: the column 109, 66 is 17 cells from the
        // middle but counts as 10. The lake lowers the ground by 12 where it is deepest.
        var lake = 1 - Noise.Ramp(8, 24, MathF.Sqrt(MathF.Pow((x - 92) / 1.7f, 2) + MathF.Pow(z - 66, 2)));
        var mountains = Noise.Ramp(80, 112, z) * (8 + 31 * Noise.Ramp(0.3f, 1, Noise.Hills(x, z, 28, 4)));
        return (int)(9 + 7 * Noise.Hills(x, z, 34, 2) - 12 * lake + mountains);
    }
}
