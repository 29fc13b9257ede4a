using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Draws all sprites into one image and lists their positions. A line of the list reads <c>name x y width height borderLeft
/// borderBottom borderRight borderTop padLeft padBottom padRight padTop</c>, in pixels from the top left corner; the pads are
/// transparent margins that were cut off.
/// </summary>
internal static class InterfaceAtlas
{
    private const int Scale = SpriteArt.PixelsPerUnit;
    private const int Width = 2048;
    private const int MaxHeight = 4096;

    /// <summary>
    /// The grid on which images start, and the width of the edge colours around them. With these, the atlas can be halved
    /// twice for sprites that are shown small.
    /// </summary>
    private const int Edge = 4;

    public static void Make(AssetFolder assets)
    {
        var sprites = InterfaceSprites.Themes.SelectMany(theme => theme.Sprites).ToList();
        var twice = sprites.GroupBy(sprite => sprite.Name).FirstOrDefault(group => group.Count() > 1);
        if (twice != null)
            throw new InvalidOperationException($"the sprite {twice.Key} is drawn twice");

        var images = sprites.SelectParallel(Render).OrderByDescending(image => image.Area.Height)
            .ThenBy(image => image.Sprite.Name, StringComparer.Ordinal).ToList();
        var atlas = new Pixels(Width, Place(images));
        foreach (var image in images)
            atlas.Paste(image.Pixels, image.Area, image.X, image.Y, Edge);

        assets.Write("Interface/atlas.png", atlas.ToPng());
        assets.Write("Interface/atlas.txt", string.Concat(images.OrderBy(image => image.Sprite.Name, StringComparer.Ordinal)
            .Select(Describe)));
        foreach (var (theme, members) in InterfaceSprites.Themes)
            assets.Write($"../sheets/interface-{theme}.png", SpriteSheet.Draw(members));
    }

    private static Image Render(SpriteArt sprite)
    {
        var pixels = sprite.ToPixels();
        var whole = new SKRectI(0, 0, pixels.Width, pixels.Height);
        if (sprite.Border != default)
            return new Image(sprite, pixels, whole);
        var visible = pixels.VisibleArea();
        // A transparent border keeps the edges smooth.
        visible.Inflate(2, 2);
        return new Image(sprite, pixels, SKRectI.Intersect(visible, whole));
    }

    /// <summary>Places each image as high as those before it allow, and returns the height of the atlas.</summary>
    private static int Place(List<Image> images)
    {
        var filled = new int[Width];
        foreach (var image in images)
        {
            var (width, height, best) = (Around(image.Area.Width), Around(image.Area.Height), int.MaxValue);
            for (var x = 0; x + width <= Width; x += Edge)
            {
                var top = 0;
                for (var column = x; column < x + width && top < best; column += Edge)
                    top = Math.Max(top, filled[column]);
                if (top < best)
                    (image.X, image.Y, best) = (x + Edge, top + Edge, top);
            }
            filled.AsSpan(image.X - Edge, width).Fill(best + height);
        }
        var all = filled.Max();
        return all <= MaxHeight ? all : throw new InvalidOperationException($"the atlas would be {all} pixels high");

        static int Around(int length) => (length + 3 * Edge - 1) / Edge * Edge;
    }

    private static string Describe(Image image)
    {
        var (area, border, pixels) = (image.Area, image.Sprite.Border, image.Pixels);
        int[] numbers =
        [
            image.X, image.Y, area.Width, area.Height,
            border.Left * Scale, border.Bottom * Scale, border.Right * Scale, border.Top * Scale,
            area.Left, pixels.Height - area.Bottom, pixels.Width - area.Right, area.Top,
        ];
        return $"{image.Sprite.Name} {string.Join(' ', numbers)}\n";
    }

    private sealed record Image(SpriteArt Sprite, Pixels Pixels, SKRectI Area)
    {
        public int X { get; set; }
        public int Y { get; set; }
    }
}
