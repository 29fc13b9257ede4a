/*
 * Renders the sprites of all themes to pixels, packs them into one atlas, and writes the picture,
 * its text list and a contact sheet per theme. Make drives the rest: Render draws and crops a
 * sprite, Place decides the positions and the atlas height, and Describe turns each result into a
 * line. The steps share Picture objects, whose X and Y hold real positions only after Place has
 * run.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Draws all sprites into one picture and lists where they lie. A line of the list reads
/// <c>name x y width height borderLeft borderBottom borderRight borderTop padLeft padBottom padRight padTop</c>,
/// in pixels from the top left corner; the pads are transparent margins that were cut off.
/// </summary>
internal static class SpriteAtlas
{
    public const int PixelsPerUnit = 2;
    private const int Width = 2048;
    private const int MaximumHeight = 4096;
    private const int Gap = 2;

    public static void Make(AssetFolder assets)
    {
        var sprites = InterfaceSprites.Themes.SelectMany(theme => theme.Sprites).ToList();
        var twice = sprites.GroupBy(sprite => sprite.Name).FirstOrDefault(group => group.Count() > 1);
        if (twice != null)
            throw new InvalidOperationException($"the sprite {twice.Key} is drawn twice");

        // Rendering runs in parallel, so pictures arrive in no fixed order. Sorting by height and
        // then by the unique name makes the layout repeatable, and placing tall pictures first
        // leaves fewer holes.
        var pictures = sprites.AsParallel().Select(Render).OrderByDescending(picture => picture.Area.Height)
            .ThenBy(picture => picture.Sprite.Name, StringComparer.Ordinal).ToList();
        var atlas = new Pixels(Width, Place(pictures));
        foreach (var picture in pictures)
            atlas.Paste(picture.Pixels, picture.Area, picture.X, picture.Y);

        assets.Write("Interface/atlas.png", atlas.ToPng());
        assets.Write("Interface/atlas.txt", string.Concat(pictures.OrderBy(picture => picture.Sprite.Name, StringComparer.Ordinal)
            .Select(Describe)));
        foreach (var (theme, members) in InterfaceSprites.Themes)
            assets.Write($"../sheets/interface-{theme}.png", ContactSheet.Draw(members));
    }

    private static Picture Render(Sprite sprite)
    {
        var pixels = Pixels.Draw(sprite.Width * PixelsPerUnit, sprite.Height * PixelsPerUnit, canvas =>
        {
            canvas.Scale(PixelsPerUnit);
            sprite.Draw(canvas);
        });
        // A sprite with a border keeps its transparent margins, because the border is measured
        // from the sprite's edges. One without is cropped to what is visible.
        var whole = new SKRectI(0, 0, pixels.Width, pixels.Height);
        return new Picture(sprite, pixels, sprite.Border == default ? pixels.VisibleArea() : whole);
    }

    /// <summary>Puts each picture as high as those before it allow, and answers the height that takes.</summary>
    private static int Place(List<Picture> pictures)
    {
        const int step = 4;
        // Holds the first free row of each column. A picture 60 wide and 40 high goes first to (1,
        // 1) and raises columns 0 to 61 to row 42; the next finds row 0 again at x = 64.
        var filled = new int[Width];
        foreach (var picture in pictures)
        {
            var (width, best) = (picture.Area.Width + Gap, int.MaxValue);
            for (var x = 0; x + width <= Width; x += step)
            {
                var top = 0;
                // Stops as soon as this x cannot beat the best one. Ties keep the leftmost place.
                for (var column = x; column < x + width && top < best; column++)
                    top = Math.Max(top, filled[column]);
                if (top < best)
                    (picture.X, picture.Y, best) = (x + Gap / 2, top + Gap / 2, top);
            }
            filled.AsSpan(picture.X - Gap / 2, width).Fill(best + picture.Area.Height + Gap);
        }
        var height = filled.Max();
        return height <= MaximumHeight ? height : throw new InvalidOperationException($"the atlas would be {height} pixels high");
    }

    private static string Describe(Picture picture)
    {
        var (area, border, pixels) = (picture.Area, picture.Sprite.Border, picture.Pixels);
        int[] numbers =
        [
            picture.X, picture.Y, area.Width, area.Height,
            border.Left * PixelsPerUnit, border.Bottom * PixelsPerUnit, border.Right * PixelsPerUnit, border.Top * PixelsPerUnit,
            area.Left, pixels.Height - area.Bottom, pixels.Width - area.Right, area.Top,
        ];
        return $"{picture.Sprite.Name} {string.Join(' ', numbers)}\n";
    }

    private sealed record Picture(Sprite Sprite, Pixels Pixels, SKRectI Area)
    {
        public int X { get; set; }
        public int Y { get; set; }
    }
}
