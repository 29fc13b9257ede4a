/*
 * Lists the sprites of bars and sliders. Plate builds the plain ones, while the divider and the
 * slider filling are painted by hand.
 */
using static Quorvanel.Content.Plate;
using static Quorvanel.Content.Tones;

namespace Quorvanel.Content;

/// <summary>The parts of progress bars and sliders: backgrounds, fillings and frames.</summary>
internal static class Bars
{
    public static readonly SpriteArt[] All =
    [
        Flat("Panel10A", Depth, Night, Rim, 3),
        Flat("Progress1Bg", Depth, Night, Rim, 3),
        Flat("Progress1Fg", Green.Lighter(0.2f), Green.Darker(0.1f), Clear, 0, 5),
        SliderFill("SliderFg"),
        Flat("Progress2_bg", Depth.Faint(0.85f), Depth.Faint(0.85f), Clear, 0, 6),
        Flat("Progress2_pg", Yellow.Lighter(0.2f), Gold, Clear, 0, 6),
        Frame("Progress2_fg", Mist, 3, 6),
        new("Progress2_fg_line", 6, 24, canvas =>
        {
            using var paint = new SkiaSharp.SKPaint { Color = Depth.Faint(0.6f) };
            canvas.DrawRect(0, 0, 6, 24, paint);
            paint.Color = Mist;
            canvas.DrawRect(1.5f, 0, 3, 24, paint);
        }),
        Flat("Line", Depth, Night, Steel, 2, 4),
    ];

    /// <summary>The filling of a slider. Its handle stands at the right end and keeps its width.</summary>
    private static SpriteArt SliderFill(string name)
    {
        // The border keeps 6 units on the left and 20 on the right, which is the handle and 2
        // more, so 44 - 6 - 20 = 18 units are left to stretch. A wider grip needs a larger width
        // too.
        const int width = 44, height = 40, grip = 18;
        return new SpriteArt(name, width, height, canvas =>
        {
            Of(Green.Darker(0.05f), Green.Darker(0.22f), Clear, 0, 5).Draw(canvas, width, height);
            canvas.Translate(width - grip, 0);
            Of(Green.Lighter(0.32f), Green.Lighter(0.08f), Clear, 0, 5).Draw(canvas, grip, height);
            using var paint = new SkiaSharp.SKPaint { Color = Green.Darker(0.5f) };
            // Both grooves run from 12 to 28, just the rows between the lower and upper borders,
            // so they grow with the height.
            canvas.DrawRect(6, 12, 2, height - 24, paint);
            canvas.DrawRect(10, 12, 2, height - 24, paint);
        })
        { Border = new Border(6, 12, grip + 2, 12) };
    }
}
