namespace Quorvanel;

/// <summary>The picture of a map, with a stand-in while that is being read.</summary>
public sealed class MapPicture : VEComponent
{
    private Picture _picture = null!;
    private MapMetaLocal? _meta;

    public static MapPicture Create(Widget parent, int depth, Rect rect)
    {
        var picture = parent.CreateTexture(depth, rect);
        var created = picture.GameObject.AddComponent<MapPicture>();
        created._picture = picture;
        return created;
    }

    public void Show(MapMetaLocal meta)
    {
        _meta = meta;
        _picture.Texture = meta.icon ?? ClassesManager.IconMapLoading;
        // The reading goes on if the picture is hidden meanwhile.
        if (meta.icon == null)
            VEPersistent.instance.StartTask(Load(meta));
    }

    private IEnumerator<Wait> Load(MapMetaLocal meta)
    {
        yield return VEPersistent.instance.StartTask(meta.DoLoadIcon());
        if (_meta == meta)
            _picture.Texture = meta.icon ?? ClassesManager.IconMapEmpty;
    }
}
