/*
 * Reads and writes objects over HTTP in one bucket. OpenAsync makes sure that the bucket exists
 * and should run before the other calls. Each operation builds its request through SendAsync,
 * which signs it and turns connection failures into an IOException. The operations then judge the
 * status themselves, because 404 can be an ordinary answer, and leave the remaining statuses to
 * Check or Failure.
 */
using System.Net;

namespace Quorvanel.Server;

/// <summary>Stores objects in one bucket of an S3-compatible service, addressed by path.</summary>
internal sealed class S3ObjectStore(S3Settings settings) : IObjectStore, IDisposable
{
    /// <summary>
    /// Signed as the content hash of requests without a body, which are all but the upload of an
    /// object.
    /// </summary>
    private static readonly string _emptyHash = RequestSigner.Hash([]);

    private readonly KeyPair _keys = new(settings.AccessKey, settings.SecretKey);
    /// <summary>
    /// A service on this machine is reached without a proxy. Connections are renewed after five
    /// minutes, so that a changed DNS entry is noticed.
    /// </summary>
    private readonly HttpClient _http = new(new SocketsHttpHandler
    {
        UseProxy = !settings.Address.IsLoopback,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    });

    public string Name => $"the bucket {settings.Bucket} at {settings.Address.Authority}";

    /// <summary>Tests the connection, and creates the bucket if it does not exist.</summary>
    /// <exception cref="IOException">The service does not respond, or refuses the key pair.</exception>
    public async Task OpenAsync()
    {
        // The empty path addresses the bucket itself.
        using var found = await SendAsync(HttpMethod.Head, "");
        if (found.StatusCode != HttpStatusCode.NotFound)
        {
            // A status such as 403 ends here with an exception, and no attempt is made to create
            // the bucket.
            Check(found);
            return;
        }
        using var made = await SendAsync(HttpMethod.Put, "");
        // Another server may have created the bucket at the same time.
        if (made.StatusCode != HttpStatusCode.Conflict)
            Check(made);
    }

    public async Task PutAsync(string key, Stream content, string sha256)
    {
        // The caller supplies the hash, so the stream is read only once, while it is sent.
        var body = new StreamContent(content) { Headers = { ContentType = new("application/octet-stream") } };
        using var response = await SendAsync(HttpMethod.Put, $"/{key}", body, sha256);
        Check(response);
    }

    public async Task<OpenObject?> GetAsync(string key)
    {
        // There is no using here: on success the returned object owns the content stream, and
        // disposing of it frees the connection. A success without a Content-Length goes on to the
        // failure branch, as OpenObject needs the length.
        var response = await SendAsync(HttpMethod.Get, $"/{key}");
        if (response is { IsSuccessStatusCode: true, Content.Headers.ContentLength: { } length })
        {
            var written = response.Content.Headers.LastModified ?? DateTimeOffset.UtcNow;
            return new OpenObject(await response.Content.ReadAsStreamAsync(), length, written);
        }
        using (response)
        {
            // A missing bucket is an error, and must not look as if the player had no backup.
            var isMissing = response.StatusCode == HttpStatusCode.NotFound
                && (await response.Content.ReadAsStringAsync()).Contains(ObjectErrors.NoSuchKey);
            return isMissing ? null : throw Failure(response);
        }
    }

    public async Task<bool> ExistsAsync(string key)
    {
        using var response = await SendAsync(HttpMethod.Head, $"/{key}");
        // The answer to HEAD has no body, so the status alone decides.
        if (response.StatusCode == HttpStatusCode.NotFound)
            return false;
        Check(response);
        return true;
    }

    public async Task DeleteAsync(string key)
    {
        using var response = await SendAsync(HttpMethod.Delete, $"/{key}");
        // Deleting an object that does not exist counts as done, as in FolderObjectStore.
        if (response.StatusCode != HttpStatusCode.NotFound)
            Check(response);
    }

    public void Dispose() => _http.Dispose();

    private async Task<HttpResponseMessage> SendAsync(
        HttpMethod method, string path, HttpContent? body = null, string? hash = null)
    {
        // Trimming avoids a double slash: bucket b and path /x/y end the address in /b/x/y,
        // whether or not the setting ends in a slash.
        var address = $"{settings.Address.AbsoluteUri.TrimEnd('/')}/{settings.Bucket}{RequestSigner.EscapePath(path)}";
        var request = new HttpRequestMessage(method, address) { Content = body };
        RequestSigner.Sign(request, hash ?? _emptyHash, settings.Region, _keys, DateTimeOffset.UtcNow);
        try
        {
            // Returns once the headers have arrived, so that a large object is streamed and not
            // held in memory. Errors while its body is read therefore occur outside this try.
            return await _http.SendAsync(request, HttpCompletionOption.ResponseHeadersRead);
        }
        catch (Exception problem) when (problem is HttpRequestException or TaskCanceledException)
        {
            // No cancellation token is passed, so a TaskCanceledException means that the client's
            // timeout has passed.
            throw new IOException($"The S3 store does not respond: {problem.Message}", problem);
        }
    }

    private static void Check(HttpResponseMessage response)
    {
        if (!response.IsSuccessStatusCode)
            throw Failure(response);
    }

    private static IOException Failure(HttpResponseMessage response) =>
        new($"The S3 store responds with {(int)response.StatusCode} {response.ReasonPhrase}.");
}
