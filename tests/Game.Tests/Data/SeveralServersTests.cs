using System.Diagnostics;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>
/// People who share a computer play on two real servers in random order. Whatever happens to a server or the preferences, each of
/// them finds everything again: as a server's guest, or by the name of an account.
/// </summary>
[Collection(GameScene.Name)]
public sealed class SeveralServersTests : IDisposable
{
    private const int Steps = 40;
    private const string Password = "secret_1";

    private readonly GameScene _scene = new();
    private readonly List<Person> _people = [];
    private readonly VisitedServer[] _servers = [new(), new()];
    private readonly List<string> _story = [];
    private VisitedServer _server;
    private int _coins;

    public SeveralServersTests()
    {
        _server = _servers[0];
        Startup.Run();
        Scene.Register(Lobby.SceneName, () =>
        {
            PanelsManager.HideAllUIPanels();
            PanelsManager.fade.DoFadeIn();
        });
        Scene.Register(Authentication.SceneName, Authentication.BuildScene);
    }

    private static bool IsInLobby => Scene.Current == Lobby.SceneName;

    private static bool IsAtChoices => !IsInLobby && ScreenReader.Find(VELocalization.Get("guest"), 1) != null;

    public void Dispose()
    {
        Backend.Choose(null);
        _scene.Dispose();
        Array.ForEach(_servers, server => server.Dispose());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EverybodyFindsEverythingAgain(int seed)
    {
        var random = new Random(seed);
        Action[] actions = [SignUp, LogOut, LogIn, LogIn, Visit, Visit, Reset, ChangeCertificate, DamagePreferences, LosePreferences, Kill];
        Start();
        for (var step = 0; step < Steps; step++)
        {
            var action = actions[random.Next(actions.Length)];
            _story.Add(action.Method.Name);
            action();
        }

        void LogIn()
        {
            var names = _server.Accounts.Keys.ToArray();
            if (names.Length == 0)
                return;
            var name = names[random.Next(names.Length)];
            LeaveForChoices();
            if (_server.LostAccounts.Contains(name))
                SignUpAgain(name);
            else
                EnterByName(name);
        }
    }

    /// <summary>Starts the game on the present server. Who has played there without logging out is in the lobby at once.</summary>
    private void Start()
    {
        Backend.Choose(_server.Start());
        Scene.Load(Authentication.SceneName);
        _scene.Run(0.1);
        RunUntil(() => IsInLobby || IsAtChoices);
        if (IsInLobby)
            Play(_server.Player ?? throw new InvalidOperationException("Nobody was logged in."));
        else
            EnterAsGuest();
    }

    private void EnterAsGuest()
    {
        Tap(VELocalization.Get("guest"));
        RunUntil(() => IsInLobby);
        _server.Player = _server.Unnamed ?? (_server.Guest ??=
            (_server.WasVisited ? null : _people.Where(person => !person.HasLoggedOut).MaxBy(person => person.Coins)) ?? AddPerson());
        Play(_server.Player);
    }

    private void EnterByName(string user)
    {
        Tap(VELocalization.Get("login"));
        Tap("user_name");
        _scene.Type(user);
        Press(Key.Tab);
        _scene.Type(Password);
        Press(Key.Return);
        RunUntil(() => IsInLobby);
        _server.Player = _server.Accounts[user];
        Play(_server.Player);
    }

    /// <summary>Signs up with the name of an account that the server has lost. Whoever was the guest stays the guest.</summary>
    private void SignUpAgain(string user)
    {
        Tap(VELocalization.Get("signup"));
        RunUntil(() => Script.IsShown(nameof(PanelSignup)));
        FillSignup(user);
        RunUntil(() => IsInLobby);
        _server.Player = _server.Accounts[user];
        _server.Guest = _server.Unnamed is { } unnamed && unnamed != _server.Player ? unnamed : _server.Guest;
        _server.Unnamed = null;
        ForgetLostNames(user, _server.Player);
        Play(_server.Player);
    }

    /// <summary>Tests that a person has everything, and earns something.</summary>
    private void Play(Person person)
    {
        Assert.True(person.Coins == VEPlayerData.Coins, $"{VEPlayerData.Coins} instead of {person.Coins} after {string.Join(", ", _story)}");
        VEPlayerData.Coins = person.Coins = ++_coins;
        VEPlayerData.SavePlayerData(force_update: false);
        person.HasLoggedOut = false;
        _server.WasVisited = true;
    }

    private void SignUp()
    {
        if (Authentication.Status != AuthenticationStatus.Guest)
            return;
        var user = $"user{_coins}";
        PanelsManager.ShowUIPanel<PanelSignup>();
        FillSignup(user);
        RunUntil(() => Authentication.UserName == user && Script.IsGone(nameof(PanelProgressSimple)));
        var person = _server.Player!;
        if (_server.Unnamed == person)
            _server.Unnamed = null;
        else
            _server.Guest = null;
        ForgetLostNames(user, person);
    }

    private void FillSignup(string user)
    {
        Tap("user_name");
        _scene.Type(user);
        Press(Key.Tab);
        _scene.Type(Password);
        Press(Key.Tab);
        _scene.Type(Password);
        Tap("term_of_use_box");
        Tap("privacy_policy_box");
        Tap("IconAvailable");
    }

    /// <summary>From now on a person uses one name, and no longer those of accounts that the server has lost.</summary>
    private void ForgetLostNames(string user, Person person)
    {
        foreach (var lost in _server.LostAccounts.Where(name => _server.Accounts[name] == person).ToArray())
        {
            _server.LostAccounts.Remove(lost);
            _server.Accounts.Remove(lost);
        }
        _server.Accounts[user] = person;
    }

    private void LogOut()
    {
        LeaveForChoices();
        EnterAsGuest();
    }

    private void LeaveForChoices()
    {
        var isNamed = Authentication.Status == AuthenticationStatus.Authorized;
        VEPersistent.instance.StartTask(PanelPopupBasic.DoLogoutWithBackup());
        RunUntil(() => IsAtChoices);
        _server.Player!.HasLoggedOut = isNamed;
        if (_server.Guest != null)
            _server.Unnamed = null;
        _server.Player = null;
    }

    private void Visit()
    {
        _server = _servers.Single(other => other != _server);
        Start();
    }

    private void Reset()
    {
        _server.Reset();
        if (Authentication.Status == AuthenticationStatus.Authorized)
            _server.Unnamed = _server.Player;
        Start();
    }

    private void ChangeCertificate()
    {
        _server.ChangeCertificate();
        Start();
    }

    private void DamagePreferences()
    {
        _scene.ExpectError("The preferences are damaged");
        Kill(preferences => File.WriteAllText(preferences, "{ "));
    }

    private void LosePreferences() => Kill(File.Delete);

    private void Kill() => Kill(_ => { });

    private void Kill(Action<string> damage)
    {
        AtomicFile.Finish();
        Startup.Reset();
        Preferences.Forget();
        damage(Path.Combine(Folders.Data, "preferences.json"));
        Startup.Run();
        Start();
    }

    private Person AddPerson()
    {
        _people.Add(new Person());
        return _people[^1];
    }

    /// <summary>Runs the game until a condition holds, and closes all messages.</summary>
    private void RunUntil(Func<bool> condition)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); _scene.Run(0.1))
        {
            Backend.Link.WaitForResponses();
            PanelsManager.HideUIPanel<PanelPopupOk>();
            Assert.True(waited.Elapsed < TimeSpan.FromSeconds(20), $"{ScreenReader.List()} after {string.Join(", ", _story)}");
        }
        PanelsManager.HideUIPanel<PanelPopupOk>();
    }

    private void Tap(string name)
    {
        _scene.Run(0.3);
        var place = ScreenReader.Find(name, 1) ?? throw new InvalidOperationException($"'{name}' can't be tapped.");
        _scene.RunFrame(() => Input.TouchBegan(0, place));
        _scene.RunFrame(() => Input.TouchEnded(0, place));
        _scene.Run(0.1);
    }

    private void Press(Key key)
    {
        _scene.RunFrame(() => Input.KeyDown(key));
        _scene.RunFrame(() => Input.KeyUp(key));
    }

    private sealed class Person
    {
        /// <summary>The coins, by which a person is recognised. Everybody always has a different number.</summary>
        public int Coins { get; set; }

        /// <summary>Whether the person has logged out of a named account, and has not played since.</summary>
        public bool HasLoggedOut { get; set; }
    }

    /// <summary>A real server, and who is expected there.</summary>
    private sealed class VisitedServer : IDisposable
    {
        private readonly string _folder = Directory.CreateTempSubdirectory("quorvanel-server-").FullName;
        private readonly List<string> _settings = ["--ScriptedClock=true", "--Limits:NewAccountsPerMinute=1000", "--Limits:PasswordsPerMinute=1000"];
        private ServerProcess? _process;

        /// <summary>Who plays there or has left without logging out.</summary>
        public Person? Player { get; set; }

        public Person? Guest { get; set; }

        /// <summary>The person of an account whose name the server has lost. It is the guest until the account has a name again.</summary>
        public Person? Unnamed { get; set; }

        public Dictionary<string, Person> Accounts { get; } = [];

        public HashSet<string> LostAccounts { get; } = [];

        public bool WasVisited { get; set; }

        public Uri Start()
        {
            _process ??= new ServerProcess(_folder, [.. _settings]);
            var address = Task.Run(_process.StartAsync).Result.Value?.Address ?? throw new IOException("The server did not start.");
            if (_settings.Count == 3)
                _settings.Add($"--Listen={address.Authority}");
            return address;
        }

        /// <summary>Deletes all accounts with their backups.</summary>
        public void Reset()
        {
            Stop();
            foreach (var file in Directory.GetFiles(_folder, "server.db*"))
                File.Delete(file);
            if (Directory.Exists(Path.Combine(_folder, "objects")))
                Directory.Delete(Path.Combine(_folder, "objects"), recursive: true);
            LostAccounts.UnionWith(Accounts.Keys);
        }

        public void ChangeCertificate()
        {
            Stop();
            using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
            using var certificate = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256)
                .CreateSelfSigned(DateTimeOffset.UtcNow.AddDays(-1), DateTimeOffset.UtcNow.AddDays(9));
            File.WriteAllText(Path.Combine(_folder, "own.pem"), certificate.ExportCertificatePem());
            File.WriteAllText(Path.Combine(_folder, "own.key"), key.ExportPkcs8PrivateKeyPem());
            if (!_settings.Contains("--Certificate:Path=own.pem"))
                _settings.AddRange(["--Certificate:Path=own.pem", "--Certificate:KeyPath=own.key"]);
        }

        public void Dispose()
        {
            Stop();
            Directory.Delete(_folder, recursive: true);
        }

        private void Stop()
        {
            _process?.Kill();
            _process?.Dispose();
            _process = null;
        }
    }
}
