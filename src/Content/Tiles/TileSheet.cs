/*
 * Draws a contact sheet of tiles in ordinal order of their names, 18 to a row, each centred in its
 * cell above its caption, and returns it as PNG bytes.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Shows every tile with its name, in the manner of the first pack, for people who draw them.</summary>
internal static class TileSheet
{
    private const int Across = 18;
    private const int Width = 104;
    private const int Height = 86;

    public static ReadOnlySpan<byte> Draw(IReadOnlyDictionary<string, Tile> tiles)
    {
        using var font = new SKFont(Fonts.Bold, 9);
        using var paint = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        // Rounds the rows up, so a partly filled last row keeps its height: 18 tiles give one row,
        // 19 give two.
        return Pixels.Draw(Across * Width, (tiles.Count + Across - 1) / Across * Height, canvas =>
        {
            canvas.Clear(new SKColor(0xA9, 0xCD, 0xE8));
            var place = 0;
            foreach (var (name, tile) in tiles.OrderBy(tile => tile.Key, StringComparer.Ordinal))
            {
                var (left, top) = (place % Across * Width, place / Across * Height);
                using var picture = Manner.Plain.Draw(name, tile, Tile.Size).ToImage();
                canvas.DrawImage(picture, left + (Width - Tile.Size) / 2, top + 6, SKSamplingOptions.Default);
                font.Size = 9;
                // Measures at size 9, since the last name may have shrunk the shared font. A name
                // 150 wide gets size 6 to fit 100.
                font.Size = Math.Min(9, 9 * (Width - 4) / font.MeasureText(name));
                canvas.DrawText(name, left + Width / 2, top + 80, SKTextAlign.Center, font, paint);
                place++;
            }
        }).ToPng();
    }
}
