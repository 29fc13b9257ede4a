using System.Collections.Concurrent;
using System.Net;
using System.Net.Http.Headers;
using System.Net.Security;
using System.Net.Sockets;
using System.Text.Json;

namespace Quorvanel.Services;

/// <summary>The connection to one server, which all clients share: its address, its certificate and the current login.</summary>
public sealed class ServerLink : IDisposable
{
    public const int DefaultPort = 7460;

    private const int MaxResponseBytes = 8 << 20;

    /// <summary>
    /// The maximum number of bytes that the system accepts before it can send them. Otherwise it accepts megabytes, and on a slow line
    /// an upload then shows no progress for minutes.
    /// </summary>
    private const int MaxUnsentBytes = 64 << 10;

    /// <summary>The number of that option in Linux: TCP_NOTSENT_LOWAT. A fixed send buffer would also slow down fast lines.</summary>
    private const int UnsentBytesOption = 25;

    private static readonly TimeSpan _connectTimeout = TimeSpan.FromSeconds(10);
    private static readonly TimeSpan _callTimeout = TimeSpan.FromSeconds(20);

    private readonly ConcurrentDictionary<Task, bool> _pending = [];
    private bool _refusedCertificate;
    private TimeSpan _clockDifference;

    /// <summary>The server's address; null until <see cref="OpenAsync"/> was called.</summary>
    public Uri? Address { get; private set; }

    /// <summary>The address of each region by its code.</summary>
    public IReadOnlyDictionary<string, Uri> Regions { get; private set; } = new Dictionary<string, Uri>();

    /// <summary>The proof of the current login; null while nobody is logged in.</summary>
    public Credentials? Credentials { get; private set; }

    /// <summary>The server's time. A player's own clock may be wrong by more than a signature allows.</summary>
    public DateTimeOffset Now => DateTimeOffset.UtcNow + _clockDifference;

    /// <summary>Sends requests to the server and its regions; null while there is no connection.</summary>
    public HttpClient? Http { get; private set; }

    /// <summary>Reads "host", "host:port" or "https://host:port".</summary>
    /// <exception cref="FormatException">The text is no valid address.</exception>
    public static Uri ParseAddress(string text)
    {
        var hasScheme = text.Contains("://");
        if (!Uri.TryCreate(hasScheme ? text : $"https://{text}", UriKind.Absolute, out var address)
            || address.Scheme != Uri.UriSchemeHttps || address.PathAndQuery != "/")
        {
            throw new FormatException($"'{text}' is no address of a server, such as example.org:{DefaultPort}.");
        }
        var namesPort = hasScheme || text.TrimEnd('/').EndsWith($":{address.Port}", StringComparison.Ordinal);
        return namesPort ? address : new UriBuilder(address) { Port = DefaultPort }.Uri;
    }

    /// <summary>Connects to a server and returns its <see cref="ServerTrust.Identity"/>. Any current login ends.</summary>
    /// <param name="address">The server's address.</param>
    /// <param name="knownIdentity">
    /// The identity that an earlier connection to this address returned. Any other server is refused.
    /// </param>
    public async Task<ServiceResult<string>> OpenAsync(Uri address, string? knownIdentity)
    {
        var trust = new ServerTrust(address.IdnHost, knownIdentity);
        Dispose();
        Address = address;
        var http = Http = CreateHttp(address, trust);

        var path = $"{RegionList.Path}?{RegionList.ChallengeParameter}={trust.Challenge}";
        var response = await Track(ExchangeAsync<RegionList>(new HttpRequestMessage(HttpMethod.Get, path)));
        if (response.Failed || !trust.Identify(response.Value))
        {
            // No secret may be sent to a server that has not proved its identity.
            if (Http == http)
                Dispose();
            return response.Error ?? CertificateChanged();
        }
        Regions = response.Value.Addresses.ToDictionary(region => region.Key, region => region.Value ?? address);
        return trust.Identity!;
    }

    /// <summary>Makes a call in the name of the current login.</summary>
    public Task<ServiceResult<TResponse>> CallAsync<TRequest, TResponse>(ServiceCall<TRequest, TResponse> call, TRequest request)
        where TResponse : class
    {
        var message = new HttpRequestMessage(HttpMethod.Post, call.Path)
        {
            Content = new ByteArrayContent(ServiceJson.Write(request)) { Headers = { ContentType = new("application/json") } },
        };
        if (Credentials is { } credentials)
            message.Headers.Authorization = new AuthenticationHeaderValue("Bearer", credentials.Token);
        return Track(ExchangeAsync<TResponse>(message));
    }

    /// <summary>
    /// Blocks until all requests have ended. Games with a jumping clock need this, since their time would run on meanwhile.
    /// </summary>
    public void WaitForResponses()
    {
        while (!_pending.IsEmpty)
        {
            foreach (var request in _pending.Keys)
            {
                Task.WaitAny(request);
                _pending.TryRemove(request, out _);
            }
        }
    }

    public void Dispose()
    {
        Http?.Dispose();
        Http = null;
        Credentials = null;
    }

    internal void Adopt(Credentials? credentials)
    {
        Credentials = credentials;
        if (credentials != null)
            _clockDifference = credentials.Issued - DateTimeOffset.UtcNow;
    }

    internal T Track<T>(T request) where T : Task
    {
        _pending[request] = true;
        request.ContinueWith(done => _pending.TryRemove(done, out _), TaskScheduler.Default);
        return request;
    }

    /// <summary>Whether an exception is one that a network or a server can cause.</summary>
    internal static bool IsNetworkFailure(Exception problem) =>
        problem is HttpRequestException or IOException or OperationCanceledException or ObjectDisposedException;

    private ServiceError CertificateChanged() => new(
        ServiceErrorCode.CertificateChanged,
        $"The certificate of {Address?.Authority} has changed: somebody may pretend to be that server.");

    private HttpClient CreateHttp(Uri address, ServerTrust trust)
    {
        _refusedCertificate = false;
        var handler = new SocketsHttpHandler
        {
            ConnectTimeout = _connectTimeout,
            AllowAutoRedirect = false,
            UseCookies = false,
            UseProxy = !address.IsLoopback,
            ConnectCallback = async (target, cancel) => await ConnectAsync(target.DnsEndPoint, cancel),
        };
        handler.SslOptions.RemoteCertificateValidationCallback = (stream, certificate, _, errors) =>
        {
            var isAccepted = trust.Accepts(((SslStream)stream).TargetHostName, certificate, errors);
            _refusedCertificate = !isAccepted;
            return isAccepted;
        };
        return new HttpClient(handler)
        {
            BaseAddress = address,
            Timeout = Timeout.InfiniteTimeSpan,
            MaxResponseContentBufferSize = MaxResponseBytes,
        };
    }

    private static async Task<Stream> ConnectAsync(EndPoint server, CancellationToken cancel)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            await socket.ConnectAsync(server, cancel);
            // Before, this would keep .NET from trying the other addresses of a host.
            LimitUnsentBytes(socket);
            return new NetworkStream(socket, ownsSocket: true);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
    }

    private static void LimitUnsentBytes(Socket socket)
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            socket.SetRawSocketOption((int)SocketOptionLevel.Tcp, UnsentBytesOption, BitConverter.GetBytes(MaxUnsentBytes));
        }
        catch (SocketException)
        {
            // Some sandboxes don't know the option. Uploads work without it, except on slow lines.
        }
    }

    private async Task<ServiceResult<T>> ExchangeAsync<T>(HttpRequestMessage message) where T : class
    {
        if (Http is not { } http)
            return new ServiceError(ServiceErrorCode.ServerUnreachable, "There is no connection to a server.");
        try
        {
            using var limit = new CancellationTokenSource(_callTimeout);
            using var response = await http.SendAsync(message, limit.Token).ConfigureAwait(false);
            var body = await response.Content.ReadAsByteArrayAsync(limit.Token).ConfigureAwait(false);
            return response.IsSuccessStatusCode ? ServiceJson.Read<T>(body) : ServiceJson.Read<ServiceError>(body);
        }
        catch (JsonException)
        {
            return new ServiceError(ServiceErrorCode.ServerFailed, "The server's response can't be read.");
        }
        catch (Exception problem) when (IsNetworkFailure(problem))
        {
            return _refusedCertificate
                ? CertificateChanged()
                : new ServiceError(ServiceErrorCode.ServerUnreachable, $"{Address?.Authority} does not respond.");
        }
        finally
        {
            message.Dispose();
        }
    }
}
