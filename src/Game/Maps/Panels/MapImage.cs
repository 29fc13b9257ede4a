namespace Quorvanel;

/// <summary>The picture of a map, with a stand-in while that is being read.</summary>
public sealed class MapImage : VEComponent
{
    private Image _image = null!;
    private MapMetaLocal? _meta;

    public static MapImage Create(Widget parent, int depth, Rect rect)
    {
        var image = parent.CreateTexture(depth, rect);
        var created = image.GameObject.AddComponent<MapImage>();
        created._image = image;
        return created;
    }

    public void Show(MapMetaLocal meta)
    {
        _meta = meta;
        _image.Texture = meta.icon ?? ClassesManager.IconMapLoading;
        // The reading goes on if the picture is hidden meanwhile.
        if (meta.icon == null)
            VEPersistent.instance.StartTask(Load(meta));
    }

    private IEnumerator<Wait> Load(MapMetaLocal meta)
    {
        yield return VEPersistent.instance.StartTask(meta.DoLoadIcon());
        if (_meta == meta)
            _image.Texture = meta.icon ?? ClassesManager.IconMapEmpty;
    }
}
