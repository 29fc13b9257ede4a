namespace Quorvanel;

/// <summary>Assigns icons from a shared atlas to the items of a catalogue, and displays them.</summary>
public static class ItemIcons
{
    /// <param name="kind">The name of the catalogue's folder, which contains "icons/atlas.png" and "icons/uvs.json".</param>
    /// <param name="keyOf">Returns the key of an item in the layout file.</param>
    public static void Attach<T>(
        string kind, IEnumerable<T> items, Func<T, string> keyOf, TextureFilter filter = TextureFilter.Smooth) where T : VEItem
    {
        var atlas = Resources.Texture($"{kind}/icons/atlas")!;
        atlas.Filter = filter;
        var places = VEResources.ReadAtlasLayout($"{kind}/icons/uvs.json");
        foreach (var item in items)
        {
            item.icon = atlas;
            item.uvRect = places[keyOf(item)];
        }
    }

    /// <summary>Shows the icon of an item with its own aspect ratio. The size is that of the longer side.</summary>
    public static void ShowIcon(this Image image, VEItem item, float size)
    {
        image.Texture = item.icon;
        image.Uv = item.uvRect;
        if (item.icon is { } icon)
            image.ResizeSimpleTexture(size, item.uvRect.Width * icon.Width, item.uvRect.Height * icon.Height);
    }

    /// <summary>Shows the icon of an item without its transparent border, which is large for small items.</summary>
    public static void ShowTrimmedIcon(this Image image, VEItem item, float size)
    {
        image.Texture = item.icon;
        if (item.icon is not { } icon)
            return;
        var seen = FindOpaque(icon, item.uvRect);
        image.Uv = new Rect(seen.X / icon.Width, seen.Y / icon.Height, seen.Width / icon.Width, seen.Height / icon.Height);
        image.ResizeSimpleTexture(size, seen.Width, seen.Height);
    }

    /// <summary>Returns the smallest rectangle, in pixels, that contains all visible pixels of a part of a texture.</summary>
    private static Rect FindOpaque(Texture texture, Rect uv)
    {
        var (left, bottom) = ((int)(uv.X * texture.Width), (int)(uv.Y * texture.Height));
        var right = Math.Min(texture.Width, left + (int)MathF.Ceiling(uv.Width * texture.Width));
        var top = Math.Min(texture.Height, bottom + (int)MathF.Ceiling(uv.Height * texture.Height));
        var (minX, minY, maxX, maxY) = (right, top, left, bottom);
        for (var y = bottom; y < top; y++)
        {
            var row = texture.Pixels.Slice(y * texture.Width, texture.Width);
            for (var x = left; x < right; x++)
            {
                if (row[x].A == 0)
                    continue;
                (minX, maxX) = (Math.Min(minX, x), Math.Max(maxX, x + 1));
                (minY, maxY) = (Math.Min(minY, y), Math.Max(maxY, y + 1));
            }
        }
        return maxX > minX ? new Rect(minX, minY, maxX - minX, maxY - minY) : new Rect(left, bottom, right - left, top - bottom);
    }
}
