namespace Quorvanel;

/// <summary>Assigns icons from a shared atlas to the items of a catalogue, and displays them.</summary>
public static class ItemIcons
{
    /// <param name="kind">The name of the catalogue's folder, whose atlas is in the folder "icons" there.</param>
    /// <param name="keyOf">Returns the key of an item in the layout file.</param>
    public static void Attach<T>(
        string kind, IEnumerable<T> items, Func<T, string> keyOf, TextureFilter filter = TextureFilter.Smooth) where T : VEItem
    {
        var atlas = Resources.Texture($"{kind}/icons/atlas")!;
        atlas.Filter = filter;
        var places = VEResources.ReadAtlasLayout($"{kind}/icons/uvs.json");
        var visible = VEResources.ReadAtlasLayout($"{kind}/icons/visible.json");
        foreach (var item in items)
        {
            item.icon = atlas;
            item.uvRect = places[keyOf(item)];
            item.visibleRect = visible[keyOf(item)];
        }
    }

    /// <summary>Shows the icon of an item with its own aspect ratio. The size is that of the longer side.</summary>
    public static void ShowIcon(this Image image, VEItem item, float size) => image.ShowIcon(item.icon, item.uvRect, size);

    /// <summary>Shows the icon of an item without its transparent border, which is large for small items.</summary>
    public static void ShowTrimmedIcon(this Image image, VEItem item, float size) =>
        image.ShowIcon(item.icon, item.visibleRect ?? item.uvRect, size);

    private static void ShowIcon(this Image image, Texture? icon, Rect part, float size)
    {
        image.Texture = icon;
        image.Uv = part;
        if (icon != null)
            image.ResizeSimpleTexture(size, part.Width * icon.Width, part.Height * icon.Height);
    }
}
