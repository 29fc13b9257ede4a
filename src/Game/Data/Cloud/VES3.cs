namespace Quorvanel;

public enum VES3Target
{
    RoomsIcons,

    /// <summary>Maps and voice messages of rooms.</summary>
    RoomsData,

    /// <summary>Backups and the files of the workshop.</summary>
    PlayerData,
}

/// <summary>
/// Creates requests for the objects that the server stores. To send one, wait for its <see cref="ObjectRequest.Send"/>, then look
/// at its <see cref="ObjectRequest.Error"/>.
/// </summary>
public static class VES3
{
    public const string MIME_BYTES = "application/octet-stream";

    public static ObjectRequest CreatePutRequest(VES3Target target, string key, string content_type, byte[] bytes) =>
        Backend.Objects.Put(BucketOf(target), key, content_type, bytes, RegionOf(target));

    public static ObjectRequest CreateGetRequest(VES3Target target, string key) =>
        Backend.Objects.Get(BucketOf(target), key, RegionOf(target));

    public static ObjectRequest CreateDeleteRequest(VES3Target target, string key) =>
        Backend.Objects.Delete(BucketOf(target), key, RegionOf(target));

    public static ObjectRequest CreatePutRoomData(string path, byte[] bytes) =>
        CreatePutRequest(VES3Target.RoomsData, RoomKey(path), MIME_BYTES, bytes);

    public static ObjectRequest CreateGetRoomData(string path) => CreateGetRequest(VES3Target.RoomsData, RoomKey(path));

    public static ObjectRequest CreatePutVoiceData(string player_id, byte[] bytes) =>
        CreatePutRequest(VES3Target.RoomsData, VoiceKey(player_id), MIME_BYTES, bytes);

    public static ObjectRequest CreateGetVoiceData(string player_id) =>
        CreateGetRequest(VES3Target.RoomsData, VoiceKey(player_id));

    public static string BackupKey(string session_id) => $"players/{session_id}/data.dat";

    private static string RoomKey(string path) => $"{Backend.Rooms.Room?.Name}/{path}";

    private static string VoiceKey(string player_id) => $"voice/{player_id}.dat";

    private static ObjectBucket BucketOf(VES3Target target) => target switch
    {
        VES3Target.RoomsIcons => ObjectBucket.RoomsIcons,
        VES3Target.RoomsData => ObjectBucket.RoomsData(Backend.Rooms.Region),
        VES3Target.PlayerData => ObjectBucket.PlayerData,
        _ => throw new ArgumentOutOfRangeException(nameof(target)),
    };

    /// <summary>
    /// Returns the region whose server stores the objects. Those of rooms are in the region that was last connected to.
    /// </summary>
    private static string? RegionOf(VES3Target target) => target == VES3Target.PlayerData ? null : Backend.Rooms.Region;
}
