namespace Quorvanel;

/// <summary>A set of paintings that are bought together.</summary>
public sealed class ItemAlbum : VEItemPersistent
{
    public ItemAlbum(Album album, Texture sheet)
    {
        id = album.Id;
        price = album.Price;
        texture = sheet;
        texture.Filter = TextureFilter.Smooth;
        texture.MipmapLevels = 2;
        material = MapsManager.GetFurnitureMaterial(texture);
        foreach (var paintingId in album.Paintings)
            paintings.Add(paintingId, new ItemPainting(this, ItemAlbumsManager.GetItemPaintingMeta(paintingId)!));
    }

    public byte id { get; }

    /// <summary>The texture that contains all paintings of the album.</summary>
    public Texture texture { get; }

    public Material material { get; }

    /// <summary>The paintings by id, in the order of the list.</summary>
    public OrderedDictionary<int, ItemPainting> paintings { get; } = [];

    /// <summary>Whether the player has collapsed the album in the list.</summary>
    public bool isCollapsed { get; set; }

    public string AlbumName => VELocalization.Get($"album_{id}");

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsAlbumPurchased(id);

    public override Action? ShowInPreview(Transform camera, Transform container) => null;
}
