namespace Quorvanel.Services;

/// <summary>Builds the signed requests for objects, in the name of whoever is logged in.</summary>
public sealed class ObjectsClient(ServerLink link)
{
    private const string TypeWithoutBody = "text/plain";

    /// <param name="bucket">Where the object lies.</param>
    /// <param name="key">Its name there.</param>
    /// <param name="regionCode">For the objects of rooms, which are kept by the region's server; null for others.</param>
    /// <returns>Null while there is no server.</returns>
    public Uri? AddressOf(ObjectBucket bucket, string key, string? regionCode = null) =>
        link.Regions.GetValueOrDefault(regionCode ?? "", link.Address!) is { } server ? bucket.AddressOf(server, key) : null;

    public ObjectRequest Put(ObjectBucket bucket, string key, string contentType, byte[] bytes, string? regionCode = null) =>
        new(link, HttpMethod.Put, AddressOf(bucket, key, regionCode), bucket.SigningRegion, contentType, bytes);

    public ObjectRequest Get(ObjectBucket bucket, string key, string? regionCode = null) =>
        new(link, HttpMethod.Get, AddressOf(bucket, key, regionCode), bucket.SigningRegion, TypeWithoutBody, []);

    public ObjectRequest Delete(ObjectBucket bucket, string key, string? regionCode = null) =>
        new(link, HttpMethod.Delete, AddressOf(bucket, key, regionCode), bucket.SigningRegion, TypeWithoutBody, []);
}
