/*
 * Draws a PNG sheet of fixed width, on which a grid grows downwards with the number of pictures
 * and each name is shrunk to fit its cell.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Shows pictures of one size in rows, each with its name, for people who draw them.</summary>
internal static class PictureSheet
{
    public static readonly SKColor Background = new(0xA9, 0xCD, 0xE8);

    private const int Width = 1872;
    private const int SmallestCell = 104;
    private const int Caption = 18;
    private const int Space = 4;

    public static ReadOnlySpan<byte> Draw(IEnumerable<(string Name, Pixels Picture)> pictures)
    {
        var all = pictures.ToList();
        // The largest width also serves as the height of a row's pictures. An empty list makes Max
        // throw.
        var size = all.Max(one => one.Picture.Width);
        var (across, down) = (Math.Max(SmallestCell, size + 2 * Space), size + Caption + Space);
        var columns = Width / across;
        using var font = new SKFont(Fonts.Bold, 9);
        using var paint = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        // Rounds the rows up: 19 pictures of 64 pixels in 18 columns take 2 rows, so the height is
        // 2 * 86 + 4 = 176.
        return Pixels.Draw(Width, (all.Count + columns - 1) / columns * down + Space, canvas =>
        {
            canvas.Clear(Background);
            for (var i = 0; i < all.Count; i++)
            {
                var (name, picture) = all[i];
                var (middle, top) = ((i % columns + 0.5f) * across, i / columns * down + Space);
                using var image = picture.ToImage();
                canvas.DrawImage(image, middle - size / 2, top, SKSamplingOptions.Default);
                font.Size = size < SmallestCell ? 9 : 14;
                // Text width grows with font size, so a name 200 wide at size 9 gets 9 * 100 / 200
                // = 4.5 in a cell of 104.
                font.Size = Math.Min(font.Size, font.Size * (across - Space) / font.MeasureText(name));
                canvas.DrawText(name, middle, top + size + Caption - 6, SKTextAlign.Center, font, paint);
            }
        }).ToPng();
    }
}
