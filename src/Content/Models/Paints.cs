/*
 * Builds the paints for plain surfaces, lamps, wood, metal, cloth and glass. Each factory pairs a
 * base colour with a drawing function that runs when a Patch is made. Those functions use only
 * tones, which Patch derives from the paint's own colour, so one function serves every colour.
 * Steps that need room are skipped or cut off on small patches.
 */
namespace Quorvanel.Content;

/// <summary>The materials of the models.</summary>
internal static class Paints
{
    public static readonly Paint
        Oak = Wood(0xB98B54),
        DarkOak = Wood(0x7A5230),
        Birch = Wood(0xDCC48E),
        Steel = Metal(0xB9C2CC),
        DarkSteel = Metal(0x5B6675),
        Iron = Metal(0x8A939E),
        Brass = Metal(0xE3B23C),
        Copper = Metal(0xC97B4A),
        White = Plain(0xEEF2F5),
        Grey = Plain(0x9AA3AE),
        Dark = Plain(0x39424F),
        Black = Plain(0x22272F),
        Red = Plain(0xD2503F),
        Orange = Plain(0xF08A2C),
        Yellow = Plain(0xF4CE46),
        Green = Plain(0x4FB94A),
        Blue = Plain(0x3C7BD0),
        Cyan = Plain(0x3FC4D6);

    public static int Lighter(int color)
    {
        // Moves a channel a quarter of the way to 255: 0x5B is 91, and 91 + 164 / 4 = 132. The sum
        // is made before the shift and cannot pass 255, so nothing spills into the next channel.
        int Channel(int shift) => (color >> shift & 255) + (255 - (color >> shift & 255)) / 4 << shift;
        return Channel(16) | Channel(8) | Channel(0);
    }

    public static Paint Plain(int color) => new(color, patch => patch.Edge());

    /// <summary>A light that is on: bright in the middle, with its colour at the rim.</summary>
    public static Paint Lamp(int color) => new(color, patch =>
    {
        patch.Fill(1, 1, patch.Width - 2, patch.Height - 2, 1);
        // On a patch of 16 by 16 the bright core covers pixels 5 to 11. Below 4 pixels in width or
        // height it has no area and is not drawn.
        patch.Fill(patch.Width / 4 + 1, patch.Height / 4 + 1, patch.Width / 2 - 1, patch.Height / 2 - 1, 2);
    });

    /// <summary>Boards along the longer side, each with a few strokes of grain.</summary>
    public static Paint Wood(int color) => new(color, patch =>
    {
        const int Board = 8;
        var (length, across) = patch.IsWide ? (patch.Width, patch.Height) : (patch.Height, patch.Width);
        for (var board = 0; board * Board < across; board++)
        {
            var start = board * Board;
            if (board % 2 == 1)
            {
                for (var line = start; line < start + Board; line++)
                    patch.Line(line, 0, length, 1);
            }
            for (var stroke = 0; stroke * 13 < length; stroke++)
                patch.Line(start + 2 + (stroke * 3 + board) % 4, stroke * 13 + board * 5 % 9, 7, -1);
            // Drawn after the lighter tone of odd boards, which would otherwise hide the joint.
            if (start > 0)
                patch.Line(start, 0, length, -2);
        }
        patch.Edge();
    });

    /// <summary>Smooth metal with one diagonal highlight, and rivets where there is room.</summary>
    public static Paint Metal(int color) => new(color, patch =>
    {
        // The highlight moves one pixel left every two rows. Patches of 8 pixels or less in either
        // direction get none.
        for (var y = 0; y < patch.Height && patch.Width > 8 && patch.Height > 8; y++)
            patch.Fill(patch.Width / 2 - y / 2, y, 3, 1, 1);
        patch.Edge();
        if (patch.Width < 14 || patch.Height < 10)
            return;
        // Rivets sit 2 pixels from the edges; at the smallest width of 14 they start at 2 and 10.
        foreach (var x in new[] { 2, patch.Width - 4 })
        {
            foreach (var y in new[] { 2, patch.Height - 4 })
                patch.Fill(x, y, 2, 2, -1);
        }
    });

    /// <summary>Soft cloth with a seam along its edge.</summary>
    public static Paint Cloth(int color) => new(color, patch =>
    {
        patch.Edge();
        for (var x = 2; x < patch.Width - 2 && patch.Height > 8; x += 4)
        {
            patch.Fill(x, 2, 2, 1, 1);
            patch.Fill(x, patch.Height - 3, 2, 1, -1);
        }
    });

    /// <summary>
    /// An opacity below 1 also makes ModelPack put the face on its glass texture.
    /// </summary>
    public static Paint Glass(int color, float opacity = 0.5f) => new(color, patch =>
    {
        for (var y = 0; y < patch.Height; y++)
        {
            patch.Fill(patch.Width / 2 - y / 2, y, 2, 1, 2);
            patch.Fill(patch.Width / 2 - y / 2 + 4, y, 1, 1, 2);
        }
    }, opacity);
}
