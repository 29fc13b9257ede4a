/*
 * Paints the lobby's buttons in layers, each from a path, a colour, a block scene and an emblem.
 * Button draws a raised plate, clips to a window inside it for the gradient, the scene and a dark
 * band, and then draws the emblem once the clip is gone. Goods builds the scene of the workshop
 * button, while the other two borrow theirs from GameCards.
 */
using SkiaSharp;
using static Quorvanel.Content.Blocks;

namespace Quorvanel.Content;

/// <summary>The three large buttons of the lobby. The game writes a caption into their lower right corner.</summary>
internal static class LobbyButtons
{
    private const int Width = 300;
    private const int Height = 120;

    public static readonly SpriteArt[] All =
    [
        Button("Interface/btnGame", Tones.Green, GameCards.Beds, s => s
            .With(sword => Things.Sword(sword), scaleX: -1).Over().With(sword => Things.Sword(sword))),
        Button("Interface/btnCraft", Tones.Blue, GameCards.Building, s => s
            .With(hammer => hammer.Shape("M12 6H52V25H12Z", Tones.Mist).Shape("M27 27H37V61H27Z", Tones.Brown), angle: -35)),
        Button("Interface/btnWorkshop", Tones.Purple, Goods, s => s
            .Shape("M10 26H54V57H10Z", Tones.Brown.Lighter(0.2f)).Shape("M5 9H59L62 27H2Z", Tones.Red)
            .Shape("M17 9H28L26 27H13ZM39 9H48L51 27H40Z")
            .Shape("M17 34H33V47H17Z", Tones.Aqua).Shape("M39 34H48V57H39Z", Tones.Ink)),
    ];

    private static SpriteArt Button(string path, SKColor color, Action<Site> scene, Action<Sketch> emblem) =>
        new(path, Width, Height, canvas =>
        {
            Plate.RaisedFace(color).Draw(canvas, Width, Height);
            // The matching Restore ends the clip before the emblem is drawn. The window leaves a
            // rim of the plate visible: 4 pixels at the left, top and right, and 10 at the bottom.
            canvas.Save();
            using (var window = new SKRoundRect(new SKRect(4, 4, Width - 4, Height - 10), 7))
                canvas.ClipRoundRect(window, antialias: true);
            using var paint = new SKPaint { IsAntialias = true };
            using (var air = SKShader.CreateLinearGradient(new SKPoint(0, 0), new SKPoint(Width, 0),
                [color.Darker(0.15f), color.Lighter(0.55f)], SKShaderTileMode.Clamp))
            {
                paint.Shader = air;
                canvas.DrawRect(0, 0, Width, Height, paint);
            }
            // The scene starts at 110, clear of the emblem, which spans 14 to 94. Its area ends at
            // 140, so the window's lower edge at 110 crops it.
            Diorama.Draw(canvas, new SKRect(110, 8, Width - 10, Height + 20), scene);
            var dusk = color.Darker(0.6f);
            // The shade grows from nothing at 62 to 85% at 104 and stays there, so the caption
            // gets a dark ground.
            using (var shade = SKShader.CreateLinearGradient(new SKPoint(0, 62), new SKPoint(0, 104),
                [dusk.Faint(0), dusk.Faint(0.85f)], SKShaderTileMode.Clamp))
            {
                paint.Shader = shade;
                canvas.DrawRect(0, 60, Width, 60, paint);
            }
            canvas.Restore();
            Sketch.Draw(canvas, 14, 16, 80, emblem);
        });

    private static void Goods(Site site)
    {
        // Fill takes two opposite corners, both included: the floor is nine by nine blocks at
        // height 0.
        site.Fill(0, 0, 0, 8, 0, 8, OakPlanks).Fill(1, 1, 1, 1, 3, 5, DarkOakPlanks).Fill(2, 1, 1, 2, 1, 5, Wool.Blue);
        site.Column(2, 2, 2, 2, Wool.Yellow).Column(2, 4, 2, 2, Wool.Red)
            .Fill(4, 1, 1, 7, 1, 1, DarkOakPlanks).Column(4, 1, 2, 2, Wool.Lime);
        site.Column(6, 1, 2, 3, Wool.Purple).Column(7, 1, 2, 2, Lamp)
            .Fill(5, 1, 5, 6, 2, 6, Quartz).Column(5, 5, 3, 3, Wool.LightBlue);
    }
}
