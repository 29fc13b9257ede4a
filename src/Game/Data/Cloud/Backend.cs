namespace Quorvanel;

/// <summary>
/// The game's server, with a client for each of its four services. Their methods return .NET tasks, which coroutines can wait
/// for. Messages for the room client are dispatched at the start of each update.
/// </summary>
public static class Backend
{
    /// <summary>The start of the name of the preference with the identity that the game trusts at an address.</summary>
    private const string KnownServerPreference = "known_server";

    /// <summary>
    /// The preference with the identity of this machine's own server. With an address behind it, it is that of the server which was
    /// last met there. It stays when a player deletes the one above, because the server has lost its key.
    /// </summary>
    internal const string LastServerPreference = "last_server";

    /// <summary>The preference with the identity of the server whose other entries have plain names.</summary>
    internal const string OwnServerPreference = "own_server";

    internal const string DeviceKeyPreference = "device_key ";

    private static KnownServer? _server;
    private static string? _identity;
    private static Uri? _chosenAddress;
    private static bool _followsScript;
    private static ServerProcess? _localServer;
    private static Task<ServiceResult<ServerNotice>>? _localStart;

    public static ServerLink Link { get; } = new();
    public static AccountsClient Accounts { get; } = new(Link);
    public static TableClient Table { get; } = new(Link);
    public static FriendsClient Friends { get; } = new(Link);
    public static ObjectsClient Objects { get; } = new(Link);
    public static RoomClient Rooms { get; } = new(Link);

    /// <summary>The unique identity of the server. Offline, it is the one that was last met; null before the first meeting.</summary>
    public static string? Identity => _identity ?? Read(LastServerPreference + Place) ?? Read(KnownServerPreference + Place);

    /// <summary>
    /// The server that the game is connected to. Offline, it is the one that was last met at the chosen address, or this machine's.
    /// </summary>
    public static KnownServer Server => _server ??= Find(Identity ?? Read(LastServerPreference));

    /// <summary>The end of the names of the preferences about the chosen address.</summary>
    private static string Place => _chosenAddress == null ? "" : $" {_chosenAddress.Authority}";

    /// <summary>
    /// The secret that authenticates this device. Each server gets a different one, so that none can use it on another server.
    /// </summary>
    internal static string DeviceKey
    {
        get
        {
            var preference = DeviceKeyPreference + Identity;
            if (Preferences.Get(preference, "") is var stored && AccountRules.IsSecret(stored))
                return stored;
            // Save the secret before it is sent to the server: a guest's account is lost without it.
            Preferences.Set(preference, AccountRules.NewSecret());
            Preferences.SaveNow();
            return Preferences.Get(preference, "");
        }
    }

    /// <summary>Applies the launch options. To be called once, before any other member is used.</summary>
    /// <exception cref="FormatException">The options contain an invalid server address.</exception>
    public static void Configure(LaunchOptions options)
    {
        Choose(options.Server == null ? null : ServerLink.ParseAddress(options.Server));
        _followsScript = options.IsFast;
        Script.Server = new ScriptServer(CreateLocalServer);
        Script.KeepConnections = _followsScript ? Rooms.Synchronize : null;
        Loop.MessageStep += Receive;
    }

    /// <summary>Chooses the server to connect to; null for this machine's own one.</summary>
    public static void Choose(Uri? address)
    {
        _chosenAddress = address;
        _identity = null;
        _server = null;
    }

    /// <summary>
    /// Starts this machine's server in the background, unless another server was chosen. The login waits for it.
    /// </summary>
    public static void StartLocalServer()
    {
        if (_chosenAddress == null)
            _localStart ??= Task.Run((_localServer ??= CreateLocalServer()).StartAsync);
    }

    /// <summary>
    /// Starts this machine's server and connects to it once, because the first secure connection takes a third of a second.
    /// </summary>
    public static void WarmUpLocalServer()
    {
        StartLocalServer();
        if (_localStart is { } start)
            Task.Run(() => GreetAsync(start));

        static async Task GreetAsync(Task<ServiceResult<ServerNotice>> start)
        {
            using var link = new ServerLink();
            if ((await start).Value is { } server)
                await link.OpenAsync(server.Address, server.Fingerprint);
        }
    }

    /// <summary>Connects to the server again. Any login ends.</summary>
    /// <param name="ended">The callback that receives the error; null if the game is connected.</param>
    public static IEnumerator<Wait> Connect(Action<ServiceError?> ended)
    {
        Rooms.Disconnect();
        var (address, known) = (_chosenAddress, Read(KnownServerPreference + Place));
        // Earlier versions have only stored the identity that a player deletes if the server has lost its key.
        Preferences.Set(LastServerPreference + Place, Identity ?? "");
        if (address == null)
        {
            StartLocalServer();
            var start = _localStart!;
            yield return Wait.For(start);
            _localStart = null;
            if (start.Result.Failed)
            {
                ended(start.Result.Error);
                yield break;
            }
            (address, known) = (start.Result.Value.Address, start.Result.Value.Fingerprint);
        }

        var greeting = Link.OpenAsync(address, known);
        yield return Wait.For(greeting);
        if (greeting.Result.Value is { } identity)
            Remember(identity);
        ended(greeting.Result.Error);
    }

    /// <summary>Opens a page in the browser. The server gives its address as a path or in full.</summary>
    public static void OpenPage(string? page)
    {
        if (page != null && Uri.TryCreate(Link.Address, page, out var address) && address.Scheme is "https" or "http")
            Window.Main.OpenAddress(address.AbsoluteUri);
    }

    private static ServerProcess CreateLocalServer() =>
        new(Path.Combine(Folders.Shared, "server"), $"--ScriptedClock={_followsScript}");

    private static void Remember(string identity)
    {
        if (_chosenAddress == null && Read(OwnServerPreference) == null && !new KnownServer(identity).HasPlayers)
            Preferences.Set(OwnServerPreference, identity);
        var server = Find(identity);
        if (!server.HasPlayers && Identity is { } last)
        {
            // A server that has lost its key is a new one with the same players. The last one keeps them too: it may only have moved.
            var former = Find(last);
            foreach (var entry in Authentication.EntriesOf(former))
                server[entry] = former[entry];
        }
        _identity = identity;
        Preferences.Set(LastServerPreference + Place, identity);
        Preferences.Set(KnownServerPreference + Place, identity);
        if (Server == server)
            return;
        _server = server;
        Authentication.ChooseSession();
    }

    private static KnownServer Find(string? identity) => new(identity == Read(OwnServerPreference) ? null : identity);

    private static string? Read(string preference) =>
        Preferences.Get(preference, "") is { Length: > 0 } identity ? identity : null;

    private static void Receive()
    {
        // With the script's clock, time jumps ahead, so the network has to catch up before each update.
        if (_followsScript)
        {
            Link.WaitForResponses();
            Rooms.Synchronize(Time.Real);
        }
        Rooms.Dispatch();
    }

    private sealed class ScriptServer(Func<ServerProcess> create) : IScriptServer
    {
        private ServerProcess? _process;

        public string Start()
        {
            var started = (_process ??= create()).StartAsync().Result;
            return started.Failed ? throw new IOException($"The server did not start: {started.Error.Message}") : started.Value.Address.Authority;
        }

        public void Kill() => _process?.Kill();
    }
}
