/*
 * Defines paints whose details are computed from the size of the patch they are drawn on. Each
 * drawing function runs when a Patch is constructed, after the base colour has been filled in.
 * Positions, lengths and colours vary by remainders of a counter or coordinate instead of random
 * numbers, so a given size gives the same image every time. Patch.Fill cuts off what lies outside
 * the patch, so shapes may run over its edge.
 */
namespace Quorvanel.Content;

/// <summary>Paints with an image on them, such as screens, keys, labels and openings.</summary>
internal static class ModelTextures
{
    private const int Glow = 0x3FC4D6;
    private const int Amber = 0xF4CE46;
    private const int Alarm = 0xD2503F;

    public static readonly Paint
        Text = Screen(0x17324A, patch =>
        {
            for (var line = 0; line * 3 + 4 < patch.Height; line++)
            {
                // Lines take 3, 4, 5 and 6 sixths of the room in turn: on a patch 30 wide they are
                // 12, 16, 20 and 24 pixels long.
                var length = (patch.Width - 6) * (3 + line * 5 % 4) / 6;
                patch.Fill(3, line * 3 + 3, length, 1, line == 0 ? Amber : Glow, line % 3 == 1 ? -1 : 1);
            }
        }),
        Chart = Screen(0x17324A, patch =>
        {
            const int Bar = 3;
            for (var x = 3; x + Bar < patch.Width; x += Bar + 1)
            {
                // The bars at x = 3, 7, 11, 15 and 19 get 3, 6, 4, 2 and 5 sixths of the room,
                // then the pattern repeats. The tallest one starts at row 4, clear of the frame.
                var height = (patch.Height - 7) * (2 + x * 7 % 5) / 6;
                patch.Fill(x, patch.Height - 3 - height, Bar, height, x % 3 == 0 ? Amber : Glow, 0);
            }
        }),
        Curve = Screen(0x14382C, patch =>
        {
            for (var x = 3; x < patch.Width - 3; x++)
            {
                // The product of two sines stays within -1 and 1, so the curve keeps to the
                // middle: at a height of 24 it swings at most 8 pixels around row 12.
                var height = (int)((patch.Height / 2 - 4) * Math.Sin(x * 0.5) * Math.Sin(x * 0.13 + 0.6));
                patch.Fill(x, patch.Height / 2 - height, 1, 2, 0x6FE37C, 0);
            }
        }),
        Radar = Screen(0x14382C, patch =>
        {
            var (middleX, middleY, radius) = (patch.Width / 2, patch.Height / 2, Math.Min(patch.Width, patch.Height) / 2 - 3);
            for (var step = 0; step < 120; step++)
            {
                foreach (var ring in new[] { radius, radius / 2 })
                {
                    // The angle grows by a whole radian per step, so the 120 dots go round about
                    // 19 times and land in different places each time, which closes the ring.
                    var (x, y) = ((int)Math.Round(ring * Math.Cos(step)), (int)Math.Round(ring * Math.Sin(step)));
                    patch.Fill(middleX + x, middleY + y, 1, 1, 0x4FB94A, 0);
                }
            }
            // Each step moves two thirds of a pixel both ways, so the diagonal hand ends just
            // inside the outer ring.
            for (var step = 0; step < radius; step++)
                patch.Fill(middleX + step * 2 / 3, middleY - step * 2 / 3, 1, 1, 0x9CF5A5, 1);
            patch.Fill(middleX - radius / 2, middleY - 2, 2, 2, Alarm, 1);
            patch.Fill(middleX + radius / 3, middleY + radius / 3, 2, 2, Amber, 1);
        }),
        Stars = Screen(0x10182C, patch =>
        {
            for (var star = 0; star < patch.Width * patch.Height / 50; star++)
            {
                // The lower limit of 1 prevents a division by zero on patches up to 4 pixels wide
                // or high. On a patch of 20 by 20, star 3 gets 111 % 16 = 15 and 69 % 16 = 5.
                var (x, y) = (star * 37 % Math.Max(1, patch.Width - 4), star * 23 % Math.Max(1, patch.Height - 4));
                patch.Fill(2 + x, 2 + y, 1, 1, 0xEEF2F5, star % 3 - 1);
            }
        }),

        Keys = new(0x39424F, patch =>
        {
            // The limits admit only whole keys: 2 pixels each, with a gap of 1.
            for (var y = 1; y + 2 <= patch.Height; y += 3)
            {
                for (var x = 1; x + 2 <= patch.Width; x += 3)
                    patch.Fill(x, y, 2, 2, 0xDDE3E9, (x + y) % 5 == 0 ? -1 : 0);
            }
        }),
        Switches = new(0x39424F, patch =>
        {
            int[] colors = [Alarm, Amber, 0x4FB94A, Glow];
            for (var y = 2; y + 3 <= patch.Height; y += 5)
            {
                // The colour moves on by three places per column and by one per row, so neighbours
                // differ. The first row starts amber, red, cyan, green.
                for (var x = 2; x + 3 <= patch.Width; x += 5)
                    patch.Fill(x, y, 3, 3, colors[(x * 3 + y) / 5 % colors.Length], (x + y) % 3 == 0 ? -2 : 0);
            }
        }),
        Vent = new(0x5B6675, patch =>
        {
            patch.Edge();
            // Slots start below the light line of Edge and stop above its dark one.
            for (var y = 2; y + 2 < patch.Height; y += 4)
                patch.Fill(2, y, patch.Width - 4, 2, -2);
        }),
        Hazard = new(0xF4CE46, patch =>
        {
            for (var y = 0; y < patch.Height; y++)
            {
                for (var x = 0; x < patch.Width; x++)
                {
                    // Pixels with the same x + y form a diagonal, so this gives slanted stripes, 6
                    // pixels dark and 6 yellow.
                    if ((x + y) % 12 < 6)
                        patch.Fill(x, y, 1, 1, 0x22272F, 0);
                }
            }
        }),
        Embers = new(0xC0391B, patch =>
        {
            for (var ember = 0; ember < patch.Width * patch.Height / 12; ember++)
            {
                var color = ember % 3 == 0 ? 0xF4CE46 : 0xF2731C;
                patch.Fill(ember * 29 % patch.Width, ember * 17 % patch.Height, 3, 2, color, ember % 2);
            }
        }),
        Books = new(0x4A3220, patch =>
        {
            int[] colors = [0xD2503F, 0x3C7BD0, 0x4FB94A, 0xF4CE46, 0x8E59C9, 0xEEF2F5, 0xF08A2C];
            // x advances before book does, so the step fits the book just drawn: its width of 2 or
            // 3 and a gap of 1. Books start at 0, 3, 7, 10 and 14.
            for (int x = 0, book = 0; x < patch.Width; x += 3 + book % 2, book++)
            {
                // Heights drop by 0 to 3 pixels in turn. Steps of 3 through 7 colours use each
                // colour once before any returns.
                var (height, color) = (patch.Height - 1 - book * 5 % 4, colors[book * 3 % colors.Length]);
                patch.Fill(x, patch.Height - height, 2 + book % 2, height, color, 0);
                patch.Fill(x, patch.Height - height + 3, 2 + book % 2, 1, color, 2);
                patch.Fill(x, patch.Height - height, 1, height, color, -1);
            }
        }),
        Paper = new(0xFAFBFC, patch =>
        {
            for (var y = 2; y + 1 < patch.Height; y += 3)
                patch.Fill(2, y, (patch.Width - 4) * (2 + y % 3) / 4, 1, 0x8A939E, 0);
        });

    /// <summary>Returns the paint of a screen: an image in a dark frame.</summary>
    private static Paint Screen(int color, Action<Patch> image) => new(color, patch =>
    {
        // The frame comes last, so that it covers whatever the image draws along the edge.
        image(patch);
        patch.Fill(0, 0, patch.Width, 1, 0x22272F, 0);
        patch.Fill(0, patch.Height - 1, patch.Width, 1, 0x22272F, 0);
        patch.Fill(0, 0, 1, patch.Height, 0x22272F, 0);
        patch.Fill(patch.Width - 1, 0, 1, patch.Height, 0x22272F, 0);
    });
}
