/*
 * Puts the Icon.jpg of each planned map into a grid with its folder as caption, and saves the grid
 * as a PNG beside the assets folder. It reads the icons from disk, so they must have been made
 * before, and file times decide whether there is anything to do.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Draws the icons of all maps on one sheet, to check that no two look alike.</summary>
internal static class MapSheet
{
    private const int Columns = 8, Width = 240, Height = 135, Caption = 17;

    /// <summary>Draws the sheet again if a map was built since the last time.</summary>
    public static void Update(string assets)
    {
        var sheet = Path.Combine(assets, "../sheets/maps.png");
        var icons = MapPlans.All
            .Select(plan => (plan.Folder, File: Path.Combine(assets, "Maps", plan.Folder, "Icon.jpg"))).ToList();
        // A missing file reports a time in the year 1601, so a missing sheet is older than any
        // real icon and gets drawn.
        if (icons.All(icon => File.GetLastWriteTimeUtc(icon.File) <= File.GetLastWriteTimeUtc(sheet)))
            return;

        using var font = new SKFont(Fonts.Bold, 12);
        using var paint = new SKPaint { Color = Tones.White, IsAntialias = true };
        // Adding Columns - 1 rounds the rows up: 17 icons give 24 / 8 = 3 rows of 152 pixels.
        var image = Pixels.Draw(Columns * Width, (icons.Count + Columns - 1) / Columns * (Height + Caption), canvas =>
        {
            canvas.Clear(Tones.Slate);
            foreach (var (index, (folder, file)) in icons.Index())
            {
                var area = SKRect.Create(index % Columns * Width, index / Columns * (Height + Caption), Width - 2, Height);
                using var icon = SKImage.FromEncodedData(file);
                canvas.DrawImage(icon, area, new SKSamplingOptions(SKFilterMode.Linear));
                canvas.DrawText(folder, area.Left + 2, area.Bottom + 13, SKTextAlign.Left, font, paint);
            }
        });
        Directory.CreateDirectory(Path.GetDirectoryName(sheet)!);
        File.WriteAllBytes(sheet, image.ToPng());
    }
}
