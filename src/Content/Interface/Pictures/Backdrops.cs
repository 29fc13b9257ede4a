/*
 * Paints one country of blocks twice, by day and on a winter night. Draw lays the sky down first,
 * sets the diorama from Country over it and, at night, tints the whole picture and adds light at
 * the houses. Ground, trees, houses and glows all take their level from HeightAt, so a change to
 * its formula moves them together. Nothing is random, so the layout is the same on each run.
 */
using SkiaSharp;
using static Quorvanel.Content.Diorama;

namespace Quorvanel.Content;

/// <summary>Large pictures behind the loading and login screens: a country of blocks under the sky.</summary>
internal static class Backdrops
{
    private const int Width = 960;
    private const int Height = 540;
    private const int Cells = 56;
    private const float Size = 26;
    private const float Top = 165;

    private static readonly (int X, int Z, Block Roof)[] _houses =
        [(19, 13, Block.Red), (8, 22, Block.Blue), (25, 27, Block.Yellow)];

    /// <summary>
    /// Measured in fortieths of the area's width, from its top left corner. At 960 pixels a unit is
    /// 24, so the first cloud starts at (72, 72) and is 168 wide.
    /// </summary>
    private static readonly (float X, float Y, float Width)[] _clouds =
        [(3, 3, 7), (5, 2.2f, 3.5f), (14, 1.4f, 5), (22, 4.4f, 6), (24, 3.6f, 3), (35, 6, 6)];

    private static readonly (int X, int Z)[] _trees =
    [
        (2, 16), (5, 20), (16, 3), (20, 6), (8, 27), (27, 9), (32, 13), (14, 33), (30, 30), (35, 27), (24, 36), (38, 36), (12, 8),
        (22, 14), (33, 20), (18, 38), (41, 29),
    ];

    public static readonly Sprite[] All =
    [
        new("Backgrounds/day", Width, Height, canvas =>
            Draw(canvas, new SKColor(0xFF4FA3E8), new SKColor(0xFFDDF1FB), Block.Grass, Block.Leaves, night: false)),
        new("Backgrounds/winter", Width, Height, canvas =>
            Draw(canvas, new SKColor(0xFF1B2B52), new SKColor(0xFF7E95C8), Block.SnowyDirt, Block.SnowyLeaves, night: true)),
    ];

    private static void Draw(SKCanvas canvas, SKColor zenith, SKColor horizon, Block ground, Block leaves, bool night)
    {
        Sky(canvas, new SKRect(0, 0, Width, Height), zenith, horizon, night);
        Country(ground, leaves).Draw(canvas, Width / 2f, Top, Size);
        if (!night)
            return;
        // Multiply dims red most and blue least, which turns sky and land bluish. The glows are
        // added afterwards, or they would be dimmed too.
        using var dusk = new SKPaint { Color = new SKColor(0xFFA4B4E4), BlendMode = SKBlendMode.Multiply };
        canvas.DrawRect(0, 0, Width, Height, dusk);
        using var glow = new SKPaint { BlendMode = SKBlendMode.Plus };
        foreach (var (x, z, _) in _houses)
        {
            // The position, top and size must equal those passed to the country's Draw, and the
            // level must be measured at the same cell as in House. Otherwise the glow drifts away
            // from the windows.
            var window = Diorama.PlaceOf((x + 4, HeightAt(x + 2, z + 2) + 1, z + 6), Width / 2f, Top, Size);
            SKColor[] colors = [new SKColor(0x60FFA030), new SKColor(0x00FFA030)];
            glow.Shader = SKShader.CreateRadialGradient(window, 80, colors, SKShaderTileMode.Clamp);
            canvas.DrawCircle(window, 80, glow);
            glow.Shader.Dispose();
        }
    }

    /// <summary>A gradient with a square sun or moon, flat clouds, and stars at night.</summary>
    public static void Sky(SKCanvas canvas, SKRect area, SKColor zenith, SKColor horizon, bool night)
    {
        using var paint = new SKPaint { IsAntialias = true };
        // The gradient ends halfway down the area, and Clamp keeps the horizon colour below that.
        using (var air = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Top + area.Height * 0.5f),
            [zenith, horizon], SKShaderTileMode.Clamp))
        {
            paint.Shader = air;
            canvas.DrawRect(area, paint);
            // A shader takes the place of the paint's colour, so it has to go before the stars and
            // clouds are drawn.
            paint.Shader = null;
        }

        var unit = area.Width / 40;
        if (night)
        {
            for (var star = 0; star < 70; star++)
            {
                paint.Color = Tones.White.Faint(0.35f + star % 5 * 0.13f);
                // Multiplying and taking the remainder scatters the stars in a fixed pattern
                // within the upper 40% of the area. Star 1 lies at 0.397 of the width and 0.233 of
                // the height.
                var (x, y) = (star * 397 % 1000 / 1000f, star * 233 % 400 / 1000f);
                canvas.DrawRect(area.Left + x * area.Width, area.Top + y * area.Height, unit / 9, unit / 9, paint);
            }
        }
        // A faint square of 3.8 units surrounds a solid one of 2.8, which is set in by half a unit
        // on each side.
        paint.Color = (night ? Tones.White : Tones.Yellow).Faint(0.25f);
        canvas.DrawRect(area.Left + 31 * unit, area.Top + 1.6f * unit, 3.8f * unit, 3.8f * unit, paint);
        paint.Color = night ? new SKColor(0xFFE8EEF8) : new SKColor(0xFFFFF3B0);
        canvas.DrawRect(area.Left + 31.5f * unit, area.Top + 2.1f * unit, 2.8f * unit, 2.8f * unit, paint);

        paint.Color = Tones.White.Faint(night ? 0.16f : 0.75f);
        foreach (var (x, y, width) in _clouds)
            canvas.DrawRect(area.Left + x * unit, area.Top + y * unit, width * unit, 0.8f * unit, paint);
    }

    private static Diorama Country(Block ground, Block leaves)
    {
        var country = new Diorama();
        for (var x = -8; x < Cells; x++)
        {
            for (var z = -8; z < Cells; z++)
            {
                if (Math.Abs(x - z) > 42)
                    continue;
                var height = HeightAt(x, z);
                // Sand lies up to level 1, ground from 2 to 6, stone at 7 and 8, and snow from 9.
                // The three blocks beneath close the side of a column where its neighbour is
                // lower.
                var surface = height <= 1 ? Block.Sand : height >= 9 ? Block.Snow : height >= 7 ? Block.Stone : ground;
                country.Fill(x, height - 3, z, x, height - 1, z, height >= 7 ? Block.Stone : Block.Dirt)
                    .Put(x, height, z, surface);
                // Water stands at level 0. A column of height -1 has sand at -1 and water at 0; at
                // height 0 the last Put replaces the sand with water.
                if (height < 1)
                    country.Put(x, height, z, Block.Sand).Fill(x, height + 1, z, x, 0, z, Block.Water).Put(x, 0, z, Block.Water);
            }
        }

        foreach (var (x, z) in _trees)
        {
            var height = HeightAt(x, z);
            // Level 2 is the lowest with a ground surface, so no tree is planted on sand or in
            // water.
            if (height >= 2)
                country.Tree(x, height + 1, z, 4 + (x + z) % 2, leaves);
        }
        // Houses follow the trees because House clears its plot first: the tree at (8, 27) stands
        // inside the plot of the house at (8, 22).
        foreach (var (x, z, roof) in _houses)
            House(country, x, z, roof);
        return country;
    }

    private static int HeightAt(int x, int z)
    {
        var hills = 2.6f + 1.7f * MathF.Sin(x * 0.21f + 0.5f) + 1.5f * MathF.Cos(z * 0.19f + x * 0.05f);
        // A ridge along x + z = 0, up to 7.7 high, that fades to under 0.01 once x + z reaches 20.
        // The hills alone stay between -0.6 and 5.8.
        var mountains = 7 * MathF.Exp(-(x + z) * (x + z) / 60f) * (0.7f + 0.4f * MathF.Sin(x * 0.55f - z * 0.45f));
        // Floor also rounds down below zero: -0.2 becomes -1, where a plain cast would give 0.
        return (int)MathF.Floor(hills + mountains);
    }

    private static void House(Diorama country, int x, int z, Block roof)
    {
        // One level serves the whole house, so it stands straight on a slope. The walls are a
        // solid block of planks, in which the later fills replace single blocks with windows and a
        // door.
        var floor = HeightAt(x + 2, z + 2);
        country.Clear(x - 1, floor + 1, z - 1, x + 6, floor + 12, z + 6)
            .Fill(x, floor - 3, z, x + 5, floor, z + 5, Block.Stone)
            .Fill(x, floor + 1, z, x + 5, floor + 3, z + 5, Block.Planks)
            .Fill(x + 2, floor + 2, z + 5, x + 3, floor + 2, z + 5, Block.Glow)
            .Fill(x + 5, floor + 2, z + 3, x + 5, floor + 2, z + 4, Block.Glow)
            .Fill(x + 5, floor + 1, z + 1, x + 5, floor + 2, z + 1, Block.Log);
        // Each layer loses one row at both z sides, going from 8 rows to 6, 4 and 2, while the
        // length along x stays the same.
        for (var step = 0; step < 4; step++)
            country.Fill(x - 1, floor + 4 + step, z - 1 + step, x + 6, floor + 4 + step, z + 6 - step, roof);
    }
}
