/*
 * Turns a map plan into its asset files. Make has Build fill a site, then stores that site as a
 * record with the start position, draws the icon from it, and draws a mini map if the plan has
 * one. All outputs come from the same finished site, so they agree with each other.
 */
using MessagePack;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Builds all built-in maps, and draws an icon of each.</summary>
internal static class MapGenerator
{
    public static void Make(AssetFolder assets, MapPlan plan)
    {
        var site = Build(plan);
        var record = new MapRecord(site, plan.Start.Place, plan.Start.Look);
        // Editable maps are stored in a different format from the rest, so a reader must know
        // which kind it opens.
        var bytes = plan.IsEditable ? CompressedRecord.Encode(record) : LzmaFormat.Compress(MessagePackSerializer.Serialize(record));
        assets.Write($"Maps/{plan.Folder}/data.bin", bytes);
        assets.Write($"Maps/{plan.Folder}/Icon.jpg", Image(site, plan));
        if (plan.MiniMap is { } miniMap)
            assets.Write($"{miniMap.Path}.png", miniMap.Draw(site).ToPng());
    }

    private static byte[] Image(Site site, MapPlan plan)
    {
        const int Width = 480, Height = 270;
        var (eye, target) = plan.IconView;
        var isInSpace = plan.Layout is SpaceshipLayout or { IsAirless: true };
        var view = Views.Perspective(eye, target, 55, Width, Height);
        // The blocks are rendered apart from the sky and laid over it afterwards, so the backdrop
        // must be drawn first.
        var blocks = Rasteriser.Render(SiteFaces.Plain.Of(site), Lighting.Day, view, Width, Height);
        using var image = Pixels.Draw(Width, Height, canvas =>
        {
            if (isInSpace)
                SkyBackdrop.DrawSpace(canvas, Width, Height);
            else
                SkyBackdrop.Draw(canvas, Width, Height, Tones.Sky, Tones.Haze, night: false);
            blocks.DrawOn(canvas, new SKRect(0, 0, Width, Height));
        }).ToImage();
        return image.Encode(SKEncodedImageFormat.Jpeg, 88).ToArray();
    }

    public static Site Build(MapPlan plan)
    {
        // Reaches five cells to each side of the start. It is handed to the site before the plan
        // builds, so that it is known while blocks are placed.
        var aroundStart = Plot.Around((int)plan.Start.Place.X, (int)plan.Start.Place.Z, 5);
        var site = new Site(plan.Size.X, plan.Size.Y, plan.Size.Z) { Clearing = aroundStart, Decor = plan.Decor };
        plan.Build(site);
        return site.Tidy();
    }
}
