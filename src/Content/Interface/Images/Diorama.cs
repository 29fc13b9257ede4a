using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>
/// Renders a small world of blocks, seen from above one corner: x runs to the lower right, z to the lower left.
/// </summary>
internal static class Diorama
{
    private const int Room = 8;

    /// <summary>Draws what is built around the corner of a site, as large as fits into an area.</summary>
    public static void Draw(SKCanvas canvas, SKRect area, Action<Site> build)
    {
        var size = 4 * Room;
        var site = new Site(size, size, size);
        build(site.At(Room, Room, Room, Side.Right).Mirrored());
        var scale = SpriteArt.PixelsPerUnit;
        Rasteriser.Portrait(SiteFaces.Plain.Of(site), new Vector3(1, 0.8f, 1), (int)area.Width * scale, (int)area.Height * scale)
            .DrawOn(canvas, area);
    }
}
