namespace Quorvanel;

/// <summary>
/// The icons of rooms on players' own maps. The room's creator uploads the icon, and all who list the room download it.
/// </summary>
public sealed class NetworkRoomsIcons : VEComponent
{
    // The sizes range from a screenshot of 320 by 180 to the image of a template, which a new map has until its first screenshot.
    private const int MinWidth = 318, MinHeight = 178, MaxWidth = 480, MaxHeight = 270;

    /// <summary>An icon takes 230 KB, and the list shows only a few rooms at once.</summary>
    private const int MaxIcons = 16;

    /// <summary>The icons by the ids of their rooms, the oldest first.</summary>
    private readonly OrderedDictionary<string, Texture?> _icons = [];
    private readonly HashSet<string> _requests = [];

    public static NetworkRoomsIcons Instance => VEPersistent.GetManager(ref field);

    /// <summary>Uploads the icon of a room in the background. If the map's icon is not loaded, this does nothing.</summary>
    public void UploadRoomIcon(string room_id, MapMetaLocal? meta)
    {
        if (meta?.icon == null || OrPlaceholder(meta.icon) is not { } icon)
            return;
        Cache(room_id, icon);
        VES3.CreatePutRequest(ObjectBucket.RoomsIcons, KeyOf(room_id), Images.EncodeJpeg(icon), "image/jpeg").Send();
    }

    /// <summary>Returns the icon of a room, or null until it is downloaded.</summary>
    public Texture? GetRoomIcon(string room_id) => _icons.GetValueOrDefault(room_id);

    /// <summary>Downloads the icon of a room. If there is none, an empty one is cached.</summary>
    public void DownloadRoomIcon(string room_id)
    {
        if (!_icons.ContainsKey(room_id) && _requests.Add(room_id))
            StartTask(DoDownloading(room_id));
    }

    private static string KeyOf(string room_id) => $"rooms/{room_id}/icon.jpg";

    private static Texture? OrPlaceholder(Texture? icon) =>
        icon is { Width: >= MinWidth and <= MaxWidth, Height: >= MinHeight and <= MaxHeight }
            ? icon
            : ClassesManager.IconMapEmpty;

    private IEnumerator<Wait> DoDownloading(string room_id)
    {
        var request = VES3.CreateGetRequest(ObjectBucket.RoomsIcons, KeyOf(room_id));
        yield return Wait.For(request.Send());
        var icon = request.Data.Length == 0 ? null : Images.Decode(request.Data, "RoomIcon", MaxWidth);
        icon?.Filter = TextureFilter.Smooth;
        Cache(room_id, OrPlaceholder(icon));
        _requests.Remove(room_id);
    }

    private void Cache(string room_id, Texture? icon)
    {
        _icons[room_id] = icon;
        if (_icons.Count > MaxIcons)
            _icons.RemoveAt(0);
    }
}
