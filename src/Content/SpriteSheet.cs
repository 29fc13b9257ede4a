/*
 * Lays out sprites in rows with their names below and returns the sheet as a PNG. Draw works in
 * two passes: the first only chooses places, because the height of the image must be known before
 * it can be created, and the second paints. Columns and HeightOf reserve the room that the second
 * pass fills, so they must change together with it.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Draws a sheet of all sprites for people who work on them: as large as on a screen of 768 lines, icons at half size too, and
/// plates stretched.
/// </summary>
internal static class SpriteSheet
{
    private const int Width = 1500;
    private const int Space = 14;
    private const int Caption = 16;
    private const int Stretched = 150;

    public static byte[] Draw(IEnumerable<SpriteArt> sprites, SKColor? background = null)
    {
        using var font = new SKFont(Fonts.Bold, 10);
        var places = new List<(SpriteArt Sprite, int X, int Y)>();
        int x = Space, y = Space, row = 0;
        foreach (var sprite in sprites)
        {
            // A name can be wider than its sprite; the 1 makes up for the fraction that the cast
            // cuts off.
            var width = Math.Max(Columns(sprite), (int)font.MeasureText(sprite.Name) + 1);
            // The next row starts below the tallest sprite of this one: a height of 60 moves it
            // down by 60 + 16 + 14 = 90.
            if (x + width + Space > Width)
                (x, y, row) = (Space, y + row + Caption + Space, 0);
            places.Add((sprite, x, y));
            x += width + Space;
            row = Math.Max(row, HeightOf(sprite));
        }

        using var paint = new SKPaint { Color = Tones.White, IsAntialias = true };
        return Pixels.Draw(Width, y + row + Caption + Space, canvas =>
        {
            canvas.Clear(background ?? Tones.Slate);
            foreach (var (sprite, left, top) in places)
            {
                canvas.DrawText(sprite.Name, left, top + HeightOf(sprite) + 12, SKTextAlign.Left, font, paint);
                DrawAt(canvas, sprite, left, top, 1);
                if (sprite.Border != default)
                    DrawStretched(canvas, sprite, left + sprite.Width + 4, top);
                else if (IsIcon(sprite))
                    DrawAt(canvas, sprite, left + sprite.Width + 4, top, 0.5f);
            }
        }).ToPng();
    }

    private static bool IsIcon(SpriteArt sprite) => sprite.Name.StartsWith("Icon");

    /// <summary>
    /// An icon 64 wide needs 64 + 4 + 32 = 100, for itself, the gap and its half-size copy.
    /// </summary>
    private static int Columns(SpriteArt sprite) =>
        sprite.Border != default ? sprite.Width + 4 + Stretched : IsIcon(sprite) ? sprite.Width * 3 / 2 + 4 : sprite.Width;

    private static int HeightOf(SpriteArt sprite) => sprite.Border != default ? Math.Max(sprite.Height, 60) : sprite.Height;

    private static void DrawStretched(SKCanvas canvas, SpriteArt sprite, float left, float top)
    {
        // Nine-patch drawing needs an image, so the sprite is first rendered at one pixel per
        // unit.
        using var surface = SKSurface.Create(new SKImageInfo(sprite.Width, sprite.Height));
        sprite.Draw(surface.Canvas);
        using var image = surface.Snapshot();
        var border = sprite.Border;
        // Only this middle part stretches in both directions; corners keep their size.
        var middle = new SKRectI(border.Left, border.Top, sprite.Width - border.Right, sprite.Height - border.Bottom);
        var area = new SKRect(left, top, left + Stretched, top + HeightOf(sprite));
        canvas.DrawImageNinePatch(image, middle, area, SKFilterMode.Linear);
    }

    private static void DrawAt(SKCanvas canvas, SpriteArt sprite, float left, float top, float scale)
    {
        canvas.Save();
        // Moving before scaling keeps left and top in units of the sheet.
        canvas.Translate(left, top);
        canvas.Scale(scale);
        // Keeps a drawing that exceeds its size off its neighbours and caption.
        canvas.ClipRect(new SKRect(0, 0, sprite.Width, sprite.Height));
        sprite.Draw(canvas);
        canvas.Restore();
    }
}
