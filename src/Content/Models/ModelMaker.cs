/*
 * Writes the files of the model packs and one picture sheet that covers them. Make runs the packs
 * in the order of their list, which writes their files as a side effect, then adds the pictures of
 * the tile models. Sheet lays the pictures out in a grid and encodes it as PNG.
 */
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Writes all block models, and a sheet that shows each with its name for whoever works on them.</summary>
internal static class ModelMaker
{
    private const int Columns = 7;
    private const int Caption = 22;

    private static readonly ModelPack[] _packs =
    [
        new("Furniture-1.10.2", FurnitureModels.All),
        new("Furniture-6.3.1", HouseModels.All),
        new("ZivuvIdaziviri", SpaceshipModels.All),
        new("Common", PowerModels.Levers),
        new("Furture", PowerModels.Gadgets),
        new("Things", ThingModels.All),
    ];

    public static void Make(AssetFolder assets)
        => assets.Write("../sheets/models.png", Sheet([.. _packs.SelectMany(pack => pack.Make(assets)), .. TileModels.Make(assets)]));

    private static byte[] Sheet(List<(string Name, SKBitmap Picture)> models)
    {
        // Rounds up, so that a last row that is only partly filled still gets its space: 15 models
        // give (15 + 6) / 7 = 3 rows.
        var rows = (models.Count + Columns - 1) / Columns;
        using var surface = SKSurface.Create(new SKImageInfo(Columns * ModelCamera.Size, rows * (ModelCamera.Size + Caption)));
        using var font = new SKFont(SKTypeface.Default, 15);
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        surface.Canvas.Clear(new SKColor(0x1E, 0x28, 0x36));
        for (var i = 0; i < models.Count; i++)
        {
            // The grid fills row by row: model 9 lands in column 2 of row 1, both counted from 0.
            var (x, y) = (i % Columns * ModelCamera.Size, i / Columns * (ModelCamera.Size + Caption));
            surface.Canvas.DrawBitmap(models[i].Picture, x, y, SKSamplingOptions.Default);
            surface.Canvas.DrawText(models[i].Name, x + 6, y + ModelCamera.Size + 16, SKTextAlign.Left, font, ink);
        }
        using var image = surface.Snapshot();
        return image.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }
}
