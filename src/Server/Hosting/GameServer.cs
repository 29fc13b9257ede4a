/*
 * Builds the web host of one server and wires its services to it. StartAsync is the way in: the
 * constructor derives keys and certificates and builds the host, MapServicesAsync adds middleware,
 * the database and the routes, and only then does the host listen. Objects passed to Own are
 * collected in one list, which DisposeAsync works through after the host is gone. With RegionOnly
 * set, no database is opened, and just the region list, rooms and their objects are served.
 */
using System.Net;
using System.Security.Cryptography.X509Certificates;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Https;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;

namespace Quorvanel.Server;

/// <summary>Hosts the four services on one port: accounts, the table, objects and rooms.</summary>
internal sealed class GameServer : IAsyncDisposable
{
    /// <summary>
    /// 65,536 bytes, for both the socket's read buffer and Kestrel's request buffer. Kestrel does
    /// not start if the latter is smaller than its limit for request headers, 32 KB by default.
    /// </summary>
    private const int ConnectionBuffer = 64 << 10;

    private readonly ServerSettings _settings;
    private readonly TimeProvider _time;
    private readonly Uri? _publicAddress;
    private readonly ServerFolder _folder;
    private readonly WebApplication _app;
    private readonly ILogger _log;
    private readonly Tickets _tickets;
    private readonly X509Certificate2 _ownCertificate;
    private readonly string _certificateFingerprint;
    private readonly RegionList _regions;
    /// <summary>
    /// Disposed in the order of adding, not in reverse. The list exists before the constructor's
    /// body runs, so BuildHost can already add to it.
    /// </summary>
    private readonly List<IDisposable> _parts = [];
    /// <summary>
    /// Stays null without a database, or if the start fails before it is made.
    /// </summary>
    private RecoveryService? _recovery;

    private GameServer(ServerSettings settings, TimeProvider time)
    {
        _settings = settings;
        _time = time;
        // The cast comes before the shift, because 2048 megabytes or more would overflow an int.
        // The default of 512 gives 536,870,912 bytes.
        RoomMemory = new ByteBudget((long)settings.Limits.RoomMegabytes << 20);
        _publicAddress = ServerSettings.ParseAddress(settings.PublicAddress);
        // Creates the folder if it is missing. The full path keeps later file access independent
        // of the working directory.
        _folder = new ServerFolder(Directory.CreateDirectory(settings.Folder).FullName);
        // A key in the settings takes precedence over the file, so several servers can share one
        // identity.
        var key = settings.Key != null ? new ServerKey(settings.Key) : ServerKey.FromFile(_folder.PathOf("key"));
        _tickets = new Tickets(key, time, TimeSpan.FromSeconds(settings.Limits.LoginSeconds));

        // Needed even if the operator has a certificate: its fingerprint identifies the server in
        // the region list, and Greet makes proofs with its private key.
        _ownCertificate = ServerCertificate.Make(key);
        var (certificate, chain) = settings.Certificate is { } files ? ServerCertificate.Load(files, _folder) : (_ownCertificate, []);
        // This is the certificate that TLS presents, which may differ from the server's own.
        _certificateFingerprint = ServerTrust.Fingerprint(certificate);
        _regions = new RegionList(settings.ParseRegions(), ServerTrust.Fingerprint(_ownCertificate));
        _app = BuildHost(certificate, chain);
        // The logger comes from the host's services, so the host must be built first.
        _log = _app.Services.GetRequiredService<ILoggerFactory>().CreateLogger("Server");
    }

    /// <summary>The fingerprint of the server's key, by which games recognise it whatever certificate it uses.</summary>
    public string Fingerprint => _regions.Fingerprint;

    public ByteBudget RoomMemory { get; }

    /// <summary>The address for programs on this machine.</summary>
    public Uri LocalAddress => AddressWith(IPAddress.Loopback.ToString());

    /// <summary>The address for everybody else. Links in mails use this, and never the host name that a request claims.</summary>
    public Uri PublicAddress => _publicAddress ?? AddressWith(Dns.GetHostName());

    /// <summary>
    /// Without a given time, the system's clock is used. If a step after construction fails, what
    /// was built is disposed and the exception goes on to the caller.
    /// </summary>
    public static async Task<GameServer> StartAsync(ServerSettings settings, TimeProvider? time = null)
    {
        var server = new GameServer(settings, time ?? TimeProvider.System);
        try
        {
            // Everything is mapped before the port opens, so no request meets a server without its
            // routes or with an old database schema.
            await server.MapServicesAsync();
            await server._app.StartAsync();
            return server;
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
    }

    /// <summary>Closes all rooms, and gives running requests some seconds to end.</summary>
    public Task StopAsync() => _app.StopAsync();

    public async ValueTask DisposeAsync()
    {
        // The host goes first, because its requests use the parts that are disposed below.
        await _app.DisposeAsync();
        if (_recovery != null)
            await _recovery.DisposeAsync();
        _parts.ForEach(part => part.Dispose());
    }

    private Uri AddressWith(string hostForAny)
    {
        var listening = new Uri(_app.Urls.First());
        var isAny = _settings.ParseListen().Address is not { } address || address.GetAddressBytes().All(part => part == 0);
        return isAny ? new UriBuilder(listening) { Host = hostForAny }.Uri : listening;
    }

    private async Task MapServicesAsync()
    {
        // Comes before the other middleware and the endpoints, so that they see one form of a
        // client's address.
        _app.Use((context, next) =>
        {
            // On a socket for both IPv4 and IPv6, the former look like ::ffff:192.0.2.1.
            if (context.Connection.RemoteIpAddress is { IsIPv4MappedToIPv6: true } address)
                context.Connection.RemoteIpAddress = address.MapToIPv4();
            return next(context);
        });
        // Zero turns off the keep-alive frames that ASP.NET would send by itself.
        _app.UseWebSockets(new WebSocketOptions { KeepAliveInterval = TimeSpan.Zero });
        _app.MapGet(RegionList.Path, context => CallRoutes.WriteAsync(context, Greet(context.Request)));

        // Null from here on means a server for rooms only, without accounts of its own.
        var database = _settings.RegionOnly ? null : await OpenDatabaseAsync();
        var hub = Own(new RoomHub(RoomMemory, _settings.ScriptedClock, _log));
        var accounts = database == null ? null : new AccountStore(database);
        // The token is cancelled as soon as the host begins to stop, before it waits for running
        // requests.
        new RoomGate(hub, _tickets, accounts, _log, _app.Lifetime.ApplicationStopping).Map(_app);
        var objects = new ObjectGate(_tickets, _time, _log);
        objects.Add(new RoomObjects(hub));
        objects.Map(_app);
        if (database != null)
            objects.Add(await MapLastingServicesAsync(database));
    }

    /// <summary>
    /// Answers with the shared list, and adds a proof only if the request brings a well-formed
    /// challenge. The proof covers the fingerprint of the certificate in use, so a game can link an
    /// operator's certificate to the server's own key. The copy made by "with" leaves the shared
    /// list unchanged for other requests.
    /// </summary>
    private RegionList Greet(HttpRequest request)
    {
        var challenge = request.Query[RegionList.ChallengeParameter].ToString();
        if (!AccountRules.IsSecret(challenge))
            return _regions;
        // Never null, because ServerCertificate.Make creates an ECDSA key pair. Each call returns
        // a new object, which the caller must dispose.
        using var key = _ownCertificate.GetECDsaPrivateKey()!;
        return _regions with { Proof = KeyProof.Create(key, challenge, _certificateFingerprint) };
    }

    private async Task<SqlDatabase> OpenDatabaseAsync()
    {
        // Owned before the schema is updated, so a failed update still gets the database disposed.
        var database = Own(_settings.Database is { } postgres
            ? SqlDatabase.Postgres(postgres)
            : SqlDatabase.Sqlite(_folder.PathOf(SqlDatabase.FileName)));
        await Schema.UpdateAsync(database);
        return database;
    }

    /// <summary>Maps the services that need a database.</summary>
    private async Task<PlayerObjects> MapLastingServicesAsync(SqlDatabase database)
    {
        var accounts = new AccountStore(database);
        var limits = Own(new AttemptLimits(_settings.Limits));
        var mailer = new Mailer(_settings.Mail, _folder.PathOf("outbox"), _log);
        var calls = new CallRoutes(_app, _tickets, accounts, _log);
        new LoginService(accounts, _tickets, limits, TitleData(), _log).Map(calls);
        new AccountService(accounts, limits, _log).Map(calls);
        // The address is passed as a function, because the port may be known only once the server
        // listens.
        _recovery = new RecoveryService(accounts, limits, mailer, () => PublicAddress, _time, _log);
        _recovery.Map(calls, _app);
        new LegalPages(accounts, _tickets).Map(calls, _app);
        new TableService(database).Map(calls);
        new MailService(database, limits, _time).Map(calls);
        new PresenceService(database, _time).Map(calls);

        // One instance serves both the folder store and the players' objects.
        var incoming = new IncomingFiles(_folder.PathOf("incoming"));
        var store = await OpenStoreAsync(incoming);
        new WorkshopService(database, store, limits, _time, _log).Map(calls);
        _log.LogInformation("Rows lie in {Database}, objects in {Store}.", database.Name, store.Name);
        return new PlayerObjects(store, database, accounts, limits, incoming, (long)_settings.Limits.QuotaMegabytes << 20);
    }

    /// <summary>
    /// Objects lie in the server's folder unless S3 is set. The S3 store is owned before it is
    /// opened, so that it is disposed if opening fails.
    /// </summary>
    private async Task<IObjectStore> OpenStoreAsync(IncomingFiles incoming)
    {
        if (_settings.S3 == null)
            return new FolderObjectStore(_folder.PathOf("objects"), incoming);
        var store = Own(new S3ObjectStore(_settings.S3));
        await store.OpenAsync();
        return store;
    }

    /// <summary>
    /// Fills a copy, so the settings stay as they were read. TryAdd keeps what the operator has
    /// set; otherwise the version is the assembly's first two numbers, such as 8.0 for 8.0.3.0.
    /// </summary>
    private Dictionary<string, string> TitleData()
    {
        var data = new Dictionary<string, string>(_settings.Title);
        // A game and its server are published together.
        data.TryAdd(AccountCalls.LatestVersionKey, typeof(GameServer).Assembly.GetName().Version!.ToString(2));
        data.TryAdd(AccountCalls.TermsOfUseKey, LegalPages.TermsPath);
        data.TryAdd(AccountCalls.PrivacyPolicyKey, LegalPages.PrivacyPath);
        return data;
    }

    /// <summary>
    /// Returns the same object, so that it can wrap a constructor call. Register a part before any
    /// step that may fail.
    /// </summary>
    private T Own<T>(T part) where T : IDisposable
    {
        _parts.Add(part);
        return part;
    }

    private WebApplication BuildHost(X509Certificate2 certificate, X509Certificate2Collection chain)
    {
        // The empty builder brings no logging providers, routing or server, so all that is needed
        // must be added here.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions { ContentRootPath = AppContext.BaseDirectory });
        var addresses = Own(new AddressLimit(_settings.Limits));
        // Only the filter with the longest matching category applies to a message. That is why the
        // one for "Microsoft" has to ask MayLog again.
        builder.Logging.AddFilter(level => level >= LogLevel.Information && addresses.MayLog());
        // Below the level of a warning, ASP.NET logs whole addresses, some of which contain a token.
        builder.Logging.AddFilter("Microsoft", level => level >= LogLevel.Warning && addresses.MayLog());
        builder.Logging.AddFilter("Microsoft.Extensions.Hosting", LogLevel.None);
        // This category logs nothing useful, but would keep a scope and an activity for each connected player.
        builder.Logging.AddFilter("Microsoft.AspNetCore.Hosting.Diagnostics", LogLevel.None);
        builder.Logging.AddSimpleConsole(console =>
        {
            console.SingleLine = true;
            console.UseUtcTimestamp = true;
            console.TimestampFormat = "yyyy-MM-dd HH:mm:ss ";
        });
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, NoSignals>();
        // This is how long StopAsync waits for running requests before they are cut off.
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(5));

        var https = new HttpsConnectionAdapterOptions { ServerCertificate = certificate, ServerCertificateChain = chain };
        var listen = _settings.ParseListen();
        builder.WebHost.UseKestrelCore().UseSockets(sockets =>
        {
            sockets.MaxReadBufferSize = ConnectionBuffer;
            // Passing a small message to another thread takes longer than relaying it on this one.
            sockets.UnsafePreferInlineScheduling = true;
        });
        builder.WebHost.ConfigureKestrel(kestrel =>
        {
            SetLimits(kestrel);
            // The defaults apply only to endpoints added afterwards, so this must precede the
            // Listen calls.
            kestrel.ConfigureEndpointDefaults(endpoint => endpoint.Protocols = HttpProtocols.Http1);
            if (listen.Address == null)
                kestrel.ListenAnyIP(listen.Port, Serve);
            else
                kestrel.Listen(listen.Address, listen.Port, Serve);
        });
        return builder.Build();

        void Serve(ListenOptions endpoint)
        {
            // Added before TLS, so the limit sees a connection before its handshake and surrounds
            // it until it ends.
            endpoint.Use(next => connection => addresses.ServeAsync(connection, next));
            endpoint.UseHttps(https);
        }
    }

    private void SetLimits(KestrelServerOptions kestrel)
    {
        kestrel.AddServerHeader = false;
        // Kestrel stops counting a connection here once it is upgraded to a WebSocket, and counts
        // it against the next limit instead. With 5000 for each, up to 10,000 can be open
        // together.
        kestrel.Limits.MaxConcurrentConnections = _settings.Limits.Connections;
        kestrel.Limits.MaxConcurrentUpgradedConnections = _settings.Limits.Connections;
        kestrel.Limits.MaxRequestBufferSize = ConnectionBuffer;
        kestrel.Limits.MaxRequestBodySize = CallRoutes.MaxRequestBytes;
        kestrel.Limits.RequestHeadersTimeout = TimeSpan.FromSeconds(10);
        // Applies to a connection that is idle between two requests, not to a WebSocket.
        kestrel.Limits.KeepAliveTimeout = TimeSpan.FromSeconds(70);
    }

    /// <summary>Keeps ASP.NET from handling signals, which <see cref="ServerLifetime"/> does.</summary>
    private sealed class NoSignals : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
