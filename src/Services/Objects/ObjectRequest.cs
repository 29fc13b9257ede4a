using System.Net;
using System.Net.Http.Headers;
using System.Text.RegularExpressions;

namespace Quorvanel.Services;

/// <summary>One upload, download or deletion of an object. It runs on other threads; its state can be read at any time.</summary>
public sealed partial class ObjectRequest
{
    /// <summary>The maximum size of an object.</summary>
    public const int MaxObjectBytes = 128 << 20;

    // An encrypted piece only arrives as a whole, and the server does not wait long for the first one.
    private const int PieceSize = 4 << 10;

    private readonly ServerLink _link;
    private readonly HttpMethod _method;
    private readonly Uri? _address;
    private readonly string _signingRegion;
    private readonly string _contentType;
    private readonly byte[] _upload;
    private Task? _transfer;

    internal ObjectRequest(
        ServerLink link, HttpMethod method, Uri? address, string signingRegion, string contentType, byte[] upload)
    {
        _link = link;
        _method = method;
        _address = address;
        _signingRegion = signingRegion;
        _contentType = contentType;
        _upload = upload;
    }

    public bool IsDone => _transfer is { IsCompleted: true };

    /// <summary>The progress from 0 to 1.</summary>
    public float Progress { get; private set; }

    /// <summary>The reason why the request failed; null if it did not.</summary>
    public ServiceError? Error { get; private set; }

    /// <summary>Whether the request failed because there is no such object.</summary>
    public bool IsNotFound => Error?.Code == ServiceErrorCode.NotFound;

    /// <summary>Whether the server refused the player, as after the password was reset on another computer.</summary>
    public bool IsDenied => Error?.Code is ServiceErrorCode.NotLoggedIn or ServiceErrorCode.NotAllowed;

    /// <summary>Whether an upload was refused because it would replace a version that it does not name.</summary>
    public bool IsOutdated { get; private set; }

    /// <summary>
    /// The name of the downloaded version; null until the download has ended. The version that an upload creates is named by
    /// the <see cref="RequestSigner.Hash"/> of its bytes, so it is known even if the response is lost.
    /// </summary>
    public string? Version { get; private set; }

    /// <summary>
    /// The versions that an upload may replace. To be set before a backup is sent, which can't replace any other version.
    /// </summary>
    public string[] Replaces { get; set; } = [];

    /// <summary>The downloaded bytes; empty until the download has ended, and after a failure.</summary>
    public byte[] Data { get; private set; } = [];

    /// <summary>
    /// The timeout of a transfer, which only counts while no data moves, so that large objects may take long. What the buffers on the way
    /// hold of an upload counts as sent, and a slow line needs a while for that.
    /// </summary>
    private TimeSpan StallTimeout => TimeSpan.FromSeconds(_method == HttpMethod.Put ? 75 : 30);

    /// <summary>Signs and sends the request, once. The task never throws: see <see cref="Error"/>.</summary>
    public Task Send() => _transfer ??= _link.Track(Task.Run(TransferAsync));

    private async Task TransferAsync()
    {
        if (_link is not { Http: { } http, Credentials: { } credentials } || _address == null)
        {
            Error = _link.Http == null
                ? new ServiceError(ServiceErrorCode.ServerUnreachable, "There is no connection to a server.")
                : new ServiceError(ServiceErrorCode.NotLoggedIn, "Not logged in.");
            return;
        }
        using var stall = new CancellationTokenSource(StallTimeout);
        using var message = new HttpRequestMessage(_method, _address) { Content = new Upload(this, stall) };
        message.Content.Headers.ContentType = MediaTypeHeaderValue.Parse(_contentType);
        // With this header the server can refuse the request before the body is sent. Otherwise the client would only see a
        // broken connection.
        message.Headers.ExpectContinue = _upload.Length > PieceSize;
        foreach (var version in Replaces)
            message.Headers.IfMatch.Add(new EntityTagHeaderValue($"\"{version}\""));
        RequestSigner.Sign(message, RequestSigner.Hash(_upload), _signingRegion, credentials.Keys, _link.Now);
        try
        {
            using var response = await http.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stall.Token);
            IsOutdated = response.StatusCode == HttpStatusCode.PreconditionFailed;
            if (!response.IsSuccessStatusCode)
            {
                var sentence = ErrorMessage().Match(await response.Content.ReadAsStringAsync(stall.Token));
                Error = new ServiceError(
                    ObjectErrors.CodeOf(response.ReasonPhrase),
                    sentence.Success ? sentence.Value : $"{(int)response.StatusCode} {response.ReasonPhrase}");
            }
            else if (_method == HttpMethod.Get)
            {
                Data = await DownloadAsync(response.Content, stall);
                Version = response.Headers.ETag?.Tag.Trim('"');
            }
            Progress = 1;
        }
        catch (Exception problem) when (ServerLink.IsNetworkFailure(problem))
        {
            Error = new ServiceError(ServiceErrorCode.ServerUnreachable, $"{_address.Authority} does not respond.");
        }
    }

    private async Task<byte[]> DownloadAsync(HttpContent content, CancellationTokenSource stall)
    {
        if (content.Headers.ContentLength is not (>= 0 and <= MaxObjectBytes and var length))
            throw new IOException("The object's length is missing or too great.");
        var bytes = new byte[length];
        await using var stream = await content.ReadAsStreamAsync(stall.Token);
        for (var at = 0; at < bytes.Length; at += PieceSize)
        {
            Advance(at, bytes.Length, stall);
            await stream.ReadExactlyAsync(bytes.AsMemory(at, Math.Min(PieceSize, bytes.Length - at)), stall.Token);
        }
        return bytes;
    }

    [GeneratedRegex("(?<=<Message>)[^<]+")]
    private static partial Regex ErrorMessage();

    private void Advance(int done, int total, CancellationTokenSource stall)
    {
        Progress = (float)done / total;
        stall.CancelAfter(StallTimeout);
    }

    private sealed class Upload(ObjectRequest request, CancellationTokenSource stall) : HttpContent
    {
        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context)
        {
            var bytes = request._upload;
            for (var at = 0; at < bytes.Length; at += PieceSize)
            {
                request.Advance(at, bytes.Length, stall);
                await stream.WriteAsync(bytes.AsMemory(at, Math.Min(PieceSize, bytes.Length - at)), stall.Token);
            }
        }

        protected override bool TryComputeLength(out long length)
        {
            length = request._upload.Length;
            return true;
        }
    }
}

/// <summary>The storage's error codes that clients distinguish. They are also the reason phrase of the HTTP status.</summary>
public static class ObjectErrors
{
    public const string NoSuchKey = "NoSuchKey", AccessDenied = "AccessDenied";
    public const string TooLarge = "EntityTooLarge", QuotaExceeded = "QuotaExceeded";

    internal static ServiceErrorCode CodeOf(string? error) => error switch
    {
        NoSuchKey => ServiceErrorCode.NotFound,
        AccessDenied => ServiceErrorCode.NotAllowed,
        TooLarge or QuotaExceeded => ServiceErrorCode.StorageFull,
        _ => ServiceErrorCode.ServerFailed,
    };
}
