namespace Quorvanel.Services;

/// <summary>A bucket of the object storage, and the region that its requests are signed for.</summary>
public sealed record ObjectBucket(string Name, string SigningRegion)
{
    /// <summary>The first part of every object's path; bucket and key follow.</summary>
    public const string PathPrefix = "/objects";

    private static readonly ObjectBucket _otherRoomsData = new("vodadazivo", "us-east-1");

    private static readonly Dictionary<string, ObjectBucket> _roomsData = new()
    {
        ["eu"] = new("zodevivuvi", "eu-central-1"),
        ["ru"] = new("zodevivuvi", "eu-central-1"),
        ["au"] = new("rodividare", "ap-southeast-2"),
        ["jp"] = new("dazidodede", "ap-northeast-1"),
        ["kr"] = new("dezudedava", "ap-northeast-2"),
        ["sa"] = new("divorazedu", "sa-east-1"),
    };

    public static ObjectBucket RoomsIcons { get; } = new("quorvanel", "sfo2");

    /// <summary>The bucket of the players' backups and of the workshop.</summary>
    public static ObjectBucket PlayerData { get; } = new("ruduzivavuvevedorezu", "nyc3");

    /// <summary>Returns the bucket of the maps and voice messages in a region's rooms.</summary>
    public static ObjectBucket RoomsData(string? regionCode) => _roomsData.GetValueOrDefault(regionCode ?? "", _otherRoomsData);

    public static bool IsRoomsData(string name) =>
        name == _otherRoomsData.Name || _roomsData.Values.Any(bucket => bucket.Name == name);

    public Uri AddressOf(Uri server, string key) => new(server, $"{PathPrefix}/{Name}/{RequestSigner.EscapePath(key)}");
}
