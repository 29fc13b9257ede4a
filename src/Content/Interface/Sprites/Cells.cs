/*
 * Lists the sprites of item cells and of the frames around them. Plate supplies the plain ones,
 * Card paints a hollow frame with a text strip, and Lock adds a padlock to a sketch that already
 * holds its red disc.
 */
using SkiaSharp;
using static Quorvanel.Content.Plate;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>Cells that hold an item or an image, and the frames that lie over them.</summary>
internal static class Cells
{
    public static readonly SpriteArt[] All =
    [
        // Slots of the hotbar and the inventory.
        Flat("Panel5", Night.Faint(0.72f), Depth.Faint(0.72f), Steel.Faint(0.9f), 3),
        Flat("Panel5A", Slate.Faint(0.85f), Night.Faint(0.85f), Steel.Faint(0.9f), 3),
        Flat("Panel57A", Night.Faint(0.72f), Depth.Faint(0.72f), Steel.Faint(0.9f), 3),
        Flat("Panel58A", Red.Darker(0.5f).Faint(0.8f), Red.Darker(0.65f).Faint(0.8f), Red, 3),
        Flat("PanelCell3", Blue.Darker(0.45f).Faint(0.85f), Blue.Darker(0.6f).Faint(0.85f), Steel.Faint(0.9f), 3),
        Flat("PanelCell4", Night, Depth, Yellow, 4),
        Frame("PanelCell", Rim, 2, 8),

        // Frames around the selected cell.
        Frame("Panel23", Yellow, 4, 8),
        Frame("Panel60", Yellow, 4, 8),
        Frame("PanelHighlight", Yellow, 4, 8),

        // Frames of images and input fields.
        Flat("PanelFrameThinDark", Depth.Faint(0.35f), Depth.Faint(0.2f), Steel.Darker(0.25f), 2, 6),
        Frame("PanelFrameThinLight", Mist, 2, 4),
        Frame("Panel36", White, 2, 4),

        Card("PanelGunCell", 50),
        Card("PanelHomeTemplateCell", 49),
        Card("PanelWSCell", 92, 44),
        Sketch.Icon("PanelCellLocked", sketch => Lock(sketch.Disc(32, 32, 28, Red)), 46, 46),
    ];

    /// <summary>
    /// Without Over, the lock shares a layer with the disc, whose fill hides the lock's outline.
    /// The bow comes before the body, which covers its two ends at y = 30.
    /// </summary>
    private static void Lock(Sketch sketch) => sketch
        .Line("M24 30V24a8 8 0 0 1 16 0V30", width: 5)
        .Shape("M19 30H45V46H19Z")
        .Line("M32 36V40", Ink);

    /// <summary>A frame around an image, with a strip below it for texts. A line may divide the strip.</summary>
    private static SpriteArt Card(string name, int strip, int line = 0)
    {
        const int above = 10;
        // A strip of 50 gives a height of 72. The borders take 10 at the top and 52 at the bottom,
        // so only 10 units of plain side frame are left to stretch.
        var height = above + 12 + strip;
        return new SpriteArt(name, 32, height, canvas =>
        {
            using var paint = new SKPaint { IsAntialias = true, Color = Night };
            using var outer = new SKRoundRect(new SKRect(0, 0, 32, height), 6);
            using var inner = new SKRoundRect(new SKRect(2, 2, 30, height - 2), 4);
            canvas.Save();
            // Cuts the square corners of the strip to the rounded outer edge. The frame itself
            // follows after Restore and covers the strip's ends.
            canvas.ClipRoundRect(outer, antialias: true);
            canvas.DrawRect(0, height - strip, 32, strip, paint);
            paint.Color = Rim;
            canvas.DrawRect(0, height - strip, 32, 2, paint);
            paint.Color = Rim.Faint(0.5f);
            if (line > 0)
                canvas.DrawRect(6, height - line, 20, 2, paint);
            canvas.Restore();
            paint.Color = Rim;
            canvas.DrawRoundRectDifference(outer, inner, paint);
        })
        { Border = new Border(10, strip + 2, 10, above) };
    }
}
