namespace Quorvanel;

/// <summary>
/// Creates requests for the objects that the server stores. To send one, wait for its <see cref="ObjectRequest.Send"/>, then look
/// at its <see cref="ObjectRequest.Error"/>.
/// </summary>
public static class VES3
{
    private static ObjectBucket RoomsData => ObjectBucket.RoomsData(Backend.Rooms.Region);

    public static ObjectRequest CreatePutRequest(
        ObjectBucket bucket, string key, byte[] bytes, string content_type = "application/octet-stream") =>
        Backend.Objects.Put(bucket, key, content_type, bytes, RegionOf(bucket));

    public static ObjectRequest CreateGetRequest(ObjectBucket bucket, string key) =>
        Backend.Objects.Get(bucket, key, RegionOf(bucket));

    public static ObjectRequest CreateDeleteRequest(ObjectBucket bucket, string key) =>
        Backend.Objects.Delete(bucket, key, RegionOf(bucket));

    public static ObjectRequest CreatePutRoomData(string path, byte[] bytes) => CreatePutRequest(RoomsData, RoomKey(path), bytes);

    public static ObjectRequest CreateGetRoomData(string path) => CreateGetRequest(RoomsData, RoomKey(path));

    public static ObjectRequest CreatePutVoiceData(string player_id, byte[] bytes) =>
        CreatePutRequest(RoomsData, VoiceKey(player_id), bytes);

    public static ObjectRequest CreateGetVoiceData(string player_id) => CreateGetRequest(RoomsData, VoiceKey(player_id));

    public static string BackupKey(string session_id) => $"players/{session_id}/data.dat";

    private static string RoomKey(string path) => $"{Backend.Rooms.Room?.Name}/{path}";

    private static string VoiceKey(string player_id) => $"voice/{player_id}.dat";

    /// <summary>
    /// Returns the region whose server stores the objects. Those of rooms are in the region that was last connected to.
    /// </summary>
    private static string? RegionOf(ObjectBucket bucket) => bucket == ObjectBucket.PlayerData ? null : Backend.Rooms.Region;
}
