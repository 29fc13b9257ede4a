namespace Quorvanel;

/// <summary>Gives the items of a catalogue their icons out of the atlas that they share, and shows them.</summary>
public static class ItemIcons
{
    /// <param name="kind">The catalogue's folder, with "icons/atlas.png" and "icons/uvs.json" in it.</param>
    /// <param name="keyOf">What the layout calls an item.</param>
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

    /// <summary>Shows the icon of an item in its own shape, with its longer side so long.</summary>
    public static void ShowIcon(this Image image, VEItem item, float size)
    {
        image.Texture = item.icon;
        image.Uv = item.uvRect;
        if (item.icon is { } icon)
            image.ResizeSimpleTexture(size, item.uvRect.Width * icon.Width, item.uvRect.Height * icon.Height);
    }
}
