using System.Text.Json;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>Packs the icons of a catalogue into one image, in rows, and lists their positions.</summary>
internal static class IconAtlas
{
    /// <summary>The gap around each icon. It prevents that a smoothed icon shows pixels of its neighbours.</summary>
    private const int Gap = 2;

    /// <summary>
    /// Writes "icons/atlas.png" into the folder of a kind of items, with the position of each icon in "icons/uvs.json" and that
    /// of its visible part in "icons/visible.json".
    /// </summary>
    /// <returns>The image, and the rectangle of each icon in pixels from the top left.</returns>
    public static (Pixels Atlas, Dictionary<string, SKRectI> Places) Write(
        AssetFolder assets, string kind, IReadOnlyList<(string Key, Pixels Icon)> icons)
    {
        var places = Arrange(icons);
        var atlas = new Pixels(places.Values.Max(place => place.Right) + Gap, places.Values.Max(place => place.Bottom) + Gap);
        foreach (var (key, icon) in icons)
            atlas.Put(icon, places[key].Left, places[key].Top);
        atlas.SpreadColors();

        assets.Write($"{kind}/icons/atlas.png", atlas.ToPng());
        WriteLayout("uvs", icon => places[icon.Key]);
        WriteLayout("visible", icon =>
        {
            var area = icon.Icon.VisibleArea();
            area.Offset(places[icon.Key].Location);
            return area;
        });
        return (atlas, places);

        void WriteLayout(string name, Func<(string Key, Pixels Icon), SKRectI> placeOf) => assets.Write(
            $"{kind}/icons/{name}.json",
            JsonSerializer.Serialize(icons.ToDictionary(icon => icon.Key, icon => CornersOf(placeOf(icon), atlas))));
    }

    /// <summary>Returns "xmin,ymin,xmax,ymax" of a part of an image, from 0 to 1, with y upward.</summary>
    public static string CornersOf(SKRectI place, Pixels atlas) => string.Join(',',
        (float)place.Left / atlas.Width, 1 - (float)place.Bottom / atlas.Height,
        (float)place.Right / atlas.Width, 1 - (float)place.Top / atlas.Height);

    private static Dictionary<string, SKRectI> Arrange(IReadOnlyList<(string Key, Pixels Icon)> icons)
    {
        var width = Math.Sqrt(icons.Sum(each => (each.Icon.Width + Gap) * (each.Icon.Height + Gap)));
        var places = new Dictionary<string, SKRectI>();
        int left = Gap, top = Gap, bottom = 0;
        foreach (var (key, icon) in icons)
        {
            if (!icon.Any(color => color.Alpha > 0))
                throw new InvalidDataException($"the icon of {key} shows nothing");
            if (left > width)
                (left, top) = (Gap, bottom + Gap);
            places.Add(key, SKRectI.Create(left, top, icon.Width, icon.Height));
            left += icon.Width + Gap;
            bottom = Math.Max(bottom, top + icon.Height);
        }
        return places;
    }
}
