using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Draws the sprites into a few atlases and lists their positions. A line of the list reads <c>name atlas x y width height
/// borderLeft borderBottom borderRight borderTop padLeft padBottom padRight padTop</c>, in pixels from the top left corner; the
/// pads are transparent margins that were cut off.
/// </summary>
internal static class InterfaceAtlas
{
    private const int Scale = SpriteArt.PixelsPerUnit;
    private const string SharedName = "atlas";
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

        var table = new List<string>();
        foreach (var group in InterfaceSprites.Themes.GroupBy(theme => AtlasOf(theme.Theme)))
        {
            var images = group.SelectMany(theme => theme.Sprites).ToList().SelectParallel(Render)
                .OrderByDescending(image => image.Area.Height).ThenBy(image => image.Sprite.Name, StringComparer.Ordinal).ToList();
            assets.Write($"Interface/{group.Key}.png", Draw(images).ToPng());
            table.AddRange(images.Select(image => Describe(image, group.Key)));
        }
        assets.Write("Interface/sprites.txt", string.Concat(table.Order(StringComparer.Ordinal)));
        foreach (var (theme, members) in InterfaceSprites.Themes)
            assets.Write($"../sheets/interface-{theme}.png", SpriteSheet.Draw(members));
    }

    private static string AtlasOf(string theme) => InterfaceSprites.SeldomThemes.Contains(theme) ? theme : SharedName;

    private static Pixels Draw(List<Image> images)
    {
        var area = images.Sum(image => Around(image.Area.Width) * Around(image.Area.Height));
        var width = (int)BitOperations.RoundUpToPowerOf2((uint)Math.Sqrt(area));
        var atlas = new Pixels(width, Place(images, width));
        foreach (var image in images)
            atlas.Paste(image.Pixels, image.Area, image.X, image.Y, Edge);
        return atlas;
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
    private static int Place(List<Image> images, int atlasWidth)
    {
        var filled = new int[atlasWidth];
        foreach (var image in images)
        {
            var (width, height, best) = (Around(image.Area.Width), Around(image.Area.Height), int.MaxValue);
            for (var x = 0; x + width <= atlasWidth; x += Edge)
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
    }

    /// <summary>Returns a length with the edges around it, rounded up to the grid.</summary>
    private static int Around(int length) => (length + 3 * Edge - 1) / Edge * Edge;

    private static string Describe(Image image, string atlas)
    {
        var (area, border, pixels) = (image.Area, image.Sprite.Border, image.Pixels);
        int[] numbers =
        [
            image.X, image.Y, area.Width, area.Height,
            border.Left * Scale, border.Bottom * Scale, border.Right * Scale, border.Top * Scale,
            area.Left, pixels.Height - area.Bottom, pixels.Width - area.Right, area.Top,
        ];
        return $"{image.Sprite.Name} {atlas} {string.Join(' ', numbers)}\n";
    }

    private sealed record Image(SpriteArt Sprite, Pixels Pixels, SKRectI Area)
    {
        public int X { get; set; }
        public int Y { get; set; }
    }
}
