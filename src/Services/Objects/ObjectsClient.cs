namespace Quorvanel.Services;

/// <summary>Creates the signed requests for objects, in the name of the current login.</summary>
public sealed class ObjectsClient(ServerLink link)
{
    private const string TypeWithoutBody = "text/plain";

    /// <param name="bucket">The bucket of the object.</param>
    /// <param name="key">The object's key within the bucket.</param>
    /// <param name="regionCode">The region, for the objects of rooms, which the region's server stores; null for others.</param>
    /// <returns>The address; null while the game is not connected to a server.</returns>
    public Uri? AddressOf(ObjectBucket bucket, string key, string? regionCode = null) =>
        link.Regions.GetValueOrDefault(regionCode ?? "", link.Address!) is { } server ? bucket.AddressOf(server, key) : null;

    public ObjectRequest Put(ObjectBucket bucket, string key, string contentType, byte[] bytes, string? regionCode = null) =>
        new(link, HttpMethod.Put, AddressOf(bucket, key, regionCode), bucket.SigningRegion, contentType, bytes);

    public ObjectRequest Get(ObjectBucket bucket, string key, string? regionCode = null) =>
        new(link, HttpMethod.Get, AddressOf(bucket, key, regionCode), bucket.SigningRegion, TypeWithoutBody, []);

    public ObjectRequest Delete(ObjectBucket bucket, string key, string? regionCode = null) =>
        new(link, HttpMethod.Delete, AddressOf(bucket, key, regionCode), bucket.SigningRegion, TypeWithoutBody, []);
}
