namespace Quorvanel;

/// <summary>Shows a map's icon, or a placeholder while that is loading.</summary>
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
        // The loading continues if the icon is hidden meanwhile.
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
