/*
 * Builds the albums and finds them and their paintings by id. Until InitItemAlbumsManager has run,
 * Albums is empty, so album lookups return null and IsHungProperly rejects every painting.
 */
namespace Quorvanel;

/// <summary>The catalogue of paintings.</summary>
public static class ItemAlbumsManager
{
    /// <summary>
    /// GetItemPaintingMeta uses the painting id as an index into this array, so the order of
    /// PaintingPlace.All matters.
    /// </summary>
    private static readonly ItemPaintingMeta[] _itemPaintingMetas =
        [.. PaintingPlace.All.Select(place => new ItemPaintingMeta(place))];

    public static IReadOnlyList<ItemAlbum> Albums { get; private set; } = [];

    public static Material FrameMaterial => MapsManager.GetFurnitureMaterial(Resources.Texture("albums/frame")!);

    public static void InitItemAlbumsManager()
    {
        FrameMaterial.Texture!.MipmapLevels = 2;
        Albums = [.. Album.All.Select(album => new ItemAlbum(album, Resources.Texture($"albums/arts/album_{album.Id}")!))];
    }

    public static ItemAlbum? GetItemAlbum(int id) => Albums.FirstOrDefault(album => album.id == id);

    public static ItemPaintingMeta? GetItemPaintingMeta(int id) => _itemPaintingMetas.ElementAtOrDefault(id);

    public static ItemPainting? GetItemPainting(int albumId, int albumSubId) =>
        GetItemAlbum(albumId)?.paintings.GetValueOrDefault(albumSubId);

    /// <summary>
    /// Whether a painting is valid: it is in the catalogue, hangs on a vertical wall, and covers the right number of cells.
    /// </summary>
    public static bool IsHungProperly(ChunkDecorationPainting painting)
    {
        if (GetItemPainting(painting.albumId, painting.paintingId)?.itemPaintingMeta is not { } meta)
            return false;
        // Both corners are inclusive, hence the added one: cells 3 to 4 give a size of 2.
        var size = painting.blockMax - painting.blockMin + Vector3i.one;
        var facing = Vector3.Abs(painting.forward);
        // The width runs along x for a painting that faces z, and along z for one that faces x.
        return facing == Vector3.UnitZ && size == new Vector3i(meta.blockWidth, meta.blockHeight, 1)
            || facing == Vector3.UnitX && size == new Vector3i(1, meta.blockHeight, meta.blockWidth);
    }
}
