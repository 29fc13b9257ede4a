using System.Diagnostics;

namespace Quorvanel.Game.Tests;

/// <summary>
/// People play on three computers and two real servers in random order, while servers and computers lose what they have. All disks
/// are read whenever somebody arrives in the lobby: nothing that was made may vanish, or give way to something older without a
/// question. This is one walk. A hundred take half an hour:
/// <code>WALKS=1-100 dotnet test artifacts/bin/Game.Tests/release/Game.Tests.dll --filter SeveralServersTests</code>
/// </summary>
[Collection(GameScene.Name)]
public sealed class SeveralServersTests : IDisposable
{
    private const int Steps = 30;
    private const int MaxDiskChanges = 12;

    /// <summary>Whoever plays on a computer without an account.</summary>
    private static readonly Person _guest = new("guest", "");

    private readonly GameScene _scene = new();
    private readonly Computer[] _computers = [new("Europe/Berlin"), new("Europe/London"), new("Asia/Tokyo")];
    private readonly VisitedServer[] _servers = [new(), new()];
    private readonly List<Person> _people = [];
    private readonly List<string> _story = [];

    /// <summary>What people saw when they arrived in the lobby.</summary>
    private readonly List<HashSet<string>> _seen = [];

    /// <summary>What only the other version had when somebody chose one of two.</summary>
    private readonly HashSet<string> _dismissed = [];

    private Random _random = new(0);
    private Computer _computer;
    private VisitedServer _server;
    private StoredThings[] _stored = [];
    private Person _player = _guest;
    private Person? _asked;

    /// <summary>Who was signing up when the game was killed.</summary>
    private Person? _interrupted;

    private int _thingsMade;

    /// <summary>After so many changes of the computer's files the game is killed; 0 for never.</summary>
    private int _changesUntilKill;

    private string _files = "";

    public SeveralServersTests()
    {
        _computer = _computers[0];
        _server = _servers[0];
        Startup.Run();
        Scene.Register(Lobby.SceneName, () =>
        {
            PanelsManager.HideAllUIPanels();
            PanelsManager.fade.DoFadeIn();
        });
        Scene.Register(Authentication.SceneName, Authentication.BuildScene);
        Array.ForEach(["The preferences are damaged", "was refused"], _scene.AllowError);
    }

    public static TheoryData<int> Walks
    {
        get
        {
            var seeds = (Environment.GetEnvironmentVariable("WALKS") ?? "1").Split('-').Select(int.Parse).ToArray();
            return [.. Enumerable.Range(seeds[0], seeds[^1] - seeds[0] + 1)];
        }
    }

    private static bool IsInLobby => Scene.Current == Lobby.SceneName;

    private static bool IsAtChoices => !IsInLobby && ScreenReader.Find(VELocalization.Get("guest"), 1) != null;

    public void Dispose()
    {
        Backend.Choose(null);
        _scene.Dispose();
        Array.ForEach(_servers, server => server.Dispose());
        Array.ForEach(_computers, computer => computer.Dispose());
    }

    [Theory]
    [MemberData(nameof(Walks))]
    public void NothingIsLost(int seed)
    {
        _random = new Random(seed);
        Action[] actions =
        [
            SignUp, SignUp, SignUp, LogOut, LogOut, LogIn, LogIn, LogIn, LogIn, LogIn, LogIn, LogIn, LogIn,
            Visit, Visit, Move, Move, Move, Move, Move, Restart, EraseBackup, EraseBackup,
            LoseAccounts, LoseKey, BackUpServer, RestoreServer, RestoreServer, ChangeCertificate,
            DamagePreferences, LosePreferences, LoseAllPreferences, DamageRecord, LoseRecord, LoseComputer,
        ];
        Start(_computer, _server);
        for (var step = 0; step < Steps; step++)
        {
            var action = Pick(actions);
            _changesUntilKill = _random.Next(4) == 0 ? _random.Next(1, MaxDiskChanges) : 0;
            Try(action.Method.Name, action);
        }
        VisitEverybody();
    }

    private void Try(string name, Action action)
    {
        Tell($"\n{name}:");
        _files = _computer.ListFiles();
        try
        {
            action();
        }
        catch (KilledException)
        {
            Tell("killed");
            _interrupted = _player;
            // Nobody has seen the home that was being created.
            _dismissed.UnionWith(ReadDisks().SelectMany(copy => copy.Things).Except(_stored.SelectMany(copy => copy.Things)));
            Start(_computer, _server);
        }
        _changesUntilKill = 0;
    }

    /// <summary>Tests that whatever lies in players' folders and backups can be seen by somebody.</summary>
    private void VisitEverybody()
    {
        var stored = _stored.Where(copy => !copy.IsPutAside).ToArray();
        _seen.Clear();
        foreach (var server in _servers)
        {
            foreach (var computer in _computers)
            {
                Try("Visit everybody", () => Start(computer, server));
                // Those whose computer is gone log in at the first one.
                var people = _people.Where(person => computer.Folders.ContainsKey((server, person))
                    || (computer == _computers[0] && server.Sessions.ContainsKey(person)));
                foreach (var person in people.ToArray())
                    Try("Log in", () => LogIn(person));
                // A player who has nothing else has a home.
                for (Try("Log out", LogOut); _seen[^1].Count > 1; Try("Log out", LogOut))
                    Try("Sign up", SignUp);
            }
        }
        foreach (var copy in stored)
            Check(_seen.Exists(things => things.IsSupersetOf(copy.Things.Except(_dismissed))), $"Nobody sees {copy}");
    }

    private void SignUp()
    {
        if (Authentication.Status != AuthenticationStatus.Guest)
            return;
        // Somebody else may take a name that the server has lost.
        SignUp(AddPerson(_people.Count > 0 && _random.Next(4) == 0 ? Pick(_people).User : null));
        Arrive();
    }

    private void SignUp(Person person)
    {
        while (true)
        {
            Tell($"as {person.User}");
            _player = person;
            PanelsManager.HideUIPanel<PanelSignup>();
            PanelsManager.ShowUIPanel<PanelSignup>();
            Fill("user_name", person.User, person.Password, person.Password);
            Tap("term_of_use_box");
            Tap("privacy_policy_box");
            Tap("IconAvailable");
            var isTaken = false;
            RunUntil(
                () => isTaken || (IsInLobby && Authentication.UserName == person.User && Script.IsGone(nameof(PanelProgressSimple))),
                message => isTaken |= message.Contains(VELocalization.Get("service_error_UsernameNotAvailable")));
            if (!isTaken)
                return;
            var renamed = AddPerson(null);
            // The other computers don't know that the lost account has another name now.
            foreach (var computer in _computers)
            {
                if (computer.Folders.Remove((_server, person), out var folder))
                    computer.Folders[(_server, computer == _computer ? renamed : person with { User = "" })] = folder;
            }
            person = renamed;
        }
    }

    private void LogIn()
    {
        if (_people.Count > 0)
            LogIn(Pick(_people));
    }

    /// <summary>Logs in, or signs up again if the server has lost the account.</summary>
    private void LogIn(Person person)
    {
        LeaveForChoices();
        Tell($"as {person.User}");
        _player = person;
        Tap(VELocalization.Get("login"));
        Fill("user_name", person.User, person.Password);
        Press(Key.Return);
        var isRefused = false;
        RunUntil(
            () => isRefused || IsInLobby,
            message => isRefused |= message.Contains(VELocalization.Get("service_error_InvalidUsernameOrPassword")));
        if (isRefused)
        {
            _player = _guest;
            RunUntil(() => IsAtChoices);
            Tap(VELocalization.Get("signup"));
            RunUntil(() => Script.IsShown(nameof(PanelSignup)));
            SignUp(person);
        }
        Arrive();
    }

    private void LogOut()
    {
        LeaveForChoices();
        EnterAsGuest();
    }

    private void LeaveForChoices()
    {
        VEPersistent.instance.StartTask(PanelPopupBasic.DoLogoutWithBackup());
        RunUntil(() => IsAtChoices);
    }

    private void EnterAsGuest()
    {
        _player = _guest;
        Tap(VELocalization.Get("guest"));
        RunUntil(() => IsInLobby);
        Arrive();
    }

    private void EraseBackup()
    {
        if (Authentication.Status != AuthenticationStatus.Authorized)
            return;
        PanelsManager.ShowUIPanel<PanelPrivacy>();
        Tap(VELocalization.Get("erase_text"));
        Tap("IconAvailable");
        var erased = FindBackup(Authentication.SessionId);
        RunUntil(() => IsAtChoices);
        _stored = [.. _stored.Where(copy => copy != erased)];
        EnterAsGuest();
    }

    private void Visit() => Start(_computer, _servers.Single(other => other != _server));

    private void Move() => Start(Pick(_computers), _server);

    private void Restart() => Start(_computer, _server);

    private void LoseAccounts() => Harm(_server.LoseAccounts);

    private void LoseKey() => Harm(() =>
    {
        _server.LoseKey();
        Array.ForEach(_computers, computer => computer.TrustNewKeys());
    });

    private void BackUpServer() => Harm(_server.BackUp);

    private void RestoreServer() => Harm(_server.Restore);

    private void ChangeCertificate() => Harm(_server.ChangeCertificate);

    private void DamagePreferences() => Harm(() => Damage(Path.Combine(_computer.Folder, "preferences.json")));

    private void LosePreferences() => Harm(() => File.Delete(Path.Combine(_computer.Folder, "preferences.json")));

    private void LoseAllPreferences() => Harm(() => Array.ForEach(Directory.GetFiles(_computer.Folder, "preferences.json*"), File.Delete));

    private void DamageRecord() => HarmRecord(Damage);

    private void LoseRecord() => HarmRecord(File.Delete);

    private void LoseComputer() => Harm(() =>
    {
        _dismissed.UnionWith(_stored.Where(copy => copy.IsPutAside && copy.Path.StartsWith(_computer.Folder)).SelectMany(copy => copy.Things));
        _computer.Lose();
    });

    /// <summary>Harms the record of somebody who has played on this computer, and in half of all cases also its spare copy.</summary>
    private void HarmRecord(Action<string> harm) => Harm(() =>
    {
        var record = Path.Combine(Pick(_computer.Folders.Values.Append(_computer.LastFolder).ToArray()), "data.dat");
        if (!File.Exists(record))
            return;
        harm(record);
        if (_random.Next(2) == 0)
            harm(record + ".spare");
    });

    private static void Damage(string file) => File.WriteAllText(file, "{ ");

    /// <summary>Changes something while the game is not running.</summary>
    private void Harm(Action harm)
    {
        Stop();
        harm();
        _stored = ReadDisks();
        Start(_computer, _server);
    }

    private static void Stop()
    {
        AtomicFile.Finish();
        Startup.Reset();
        Preferences.Forget();
    }

    /// <summary>Starts the game. Who has played there without logging out is in the lobby at once.</summary>
    private void Start(Computer computer, VisitedServer server)
    {
        Stop();
        (_computer, _server, _player) = (computer, server, _guest);
        Tell($"computer {Array.IndexOf(_computers, computer)}, server {Array.IndexOf(_servers, server)}");
        computer.TurnOn();
        Startup.Run();
        Backend.Choose(server.Start());
        Scene.Load(Authentication.SceneName);
        _scene.Run(0.1);
        RunUntil(() => IsInLobby || IsAtChoices);
        if (IsInLobby)
            Arrive();
        else
            EnterAsGuest();
    }

    /// <summary>Tests that the player in the lobby has everything, and makes something new.</summary>
    private void Arrive()
    {
        _changesUntilKill = 0;
        AtomicFile.Finish();
        var (seen, stored, folder) = (SeeThings(), ReadDisks(), VEPlayerData.SessionPath);
        _player = FindPlayer(folder);
        Tell($"-> {_player.User} sees {StoredThings.List(seen)} in {Path.GetFileName(folder)[..4]}");
        CheckNothingVanished(stored);
        CheckSeen(stored.Single(copy => copy.Path == folder), "is not listed");
        // On a server that is new to a computer, people continue with what was played last.
        if (!_computer.Folders.Keys.Any(door => door.Server == _server) && _player == _guest)
            CheckSeen(FindStored(_computer.LastFolder), "was played last");
        if (_asked != _player && _computer.Folders.TryGetValue((_server, _player), out var known))
            CheckSeen(FindStored(known), "was here");
        if (_asked != _player && FindBackup(Authentication.SessionId) is { } backup && backup.Things.IsSupersetOf(seen))
            CheckSeen(backup, "is newer");

        _asked = _interrupted = null;
        _seen.Add(seen);
        RememberFolder(folder);
        MakeThing();
        _stored = ReadDisks();

        void CheckSeen(StoredThings? copy, string reason) => Check(
            copy == null || seen.IsSupersetOf(copy.Things.Except(_dismissed)), $"{copy} {reason}, but can't be seen");
    }

    /// <summary>Returns who plays, by the name on the account page.</summary>
    private Person FindPlayer(string folder)
    {
        // Somebody who was logged in when the server lost its data has no name now, but the same things.
        if (Authentication.Status != AuthenticationStatus.Authorized)
            return _computer.Folders.FirstOrDefault(door => door.Key.Server == _server && door.Value == folder).Key.Player ?? _guest;
        // If several people have had this name, the others are those who have lost it.
        return _player.User == Authentication.UserName ? _player
            : _people.OrderBy(person => person == _interrupted)
                .ThenBy(person => _computer.Folders.GetValueOrDefault((_server, person)) == folder)
                .ThenBy(person => _server.Sessions.GetValueOrDefault(person) == Authentication.SessionId)
                .Last(person => person.User == Authentication.UserName);
    }

    private void CheckNothingVanished(StoredThings[] now)
    {
        foreach (var copy in _stored)
        {
            Check(now.Any(other => other.Things.IsSupersetOf(copy.Things)), $"{copy} has vanished");
            Check(
                copy.IsPutAside || now.Any(other => !other.IsPutAside && other.Things.IsSupersetOf(copy.Things.Except(_dismissed))),
                $"{copy} was put aside without a question");
        }
    }

    private void RememberFolder(string folder)
    {
        // Who signs up takes the present things along. A name that a server has lost leads to whoever used it last.
        foreach (var (door, known) in _computer.Folders)
        {
            if (door.Server == _server && (door.Player.User == _player.User || known == folder))
                _computer.Folders.Remove(door);
        }
        _computer.Folders[(_server, _player)] = folder;
        _computer.LastFolder = folder;
        if (Authentication.Status == AuthenticationStatus.Authorized)
            _server.Sessions[_player] = Authentication.SessionId;
    }

    /// <summary>Buys an armour, which is stored in the record, and makes something that has a file of its own.</summary>
    private void MakeThing()
    {
        var number = ++_thingsMade;
        Tell($"and makes {number}");
        VEPlayerData.Items.PurchaseAromor(number);
        switch (number % 4)
        {
            case 0:
                Assert.NotNull(ThirdPartyMapsManager.CreateMap(1, GameIds.Home, 8, 8, $"{number}"));
                break;
            case 1:
                Assert.NotNull(ItemSkinsManager.AddSkinCustomized(ItemSkin.PlayerKind, PanelCraftSkinUtils.CreateBlankSkin(), $"skin{number}"));
                break;
            case 2:
                ItemArtifactsManager.CreateArtifact(1, 1, 1);
                break;
        }
        VEPlayerData.SavePlayerData(force_update: false);
        AtomicFile.Finish();
    }

    /// <summary>Returns what the game's screens show to the player, with the names that <see cref="StoredThings"/> has.</summary>
    private HashSet<string> SeeThings() =>
    [
        .. Enumerable.Range(1, _thingsMade).Where(VEPlayerData.Items.IsArmorPurchased).Select(number => $"{number}"),
        .. (ThirdPartyMapsManager.GetMaps(GameIds.Home, sort: false) ?? []).Select(map => map.data.id),
        .. ItemSkinsManager.GetAllLocalSkins(ItemSkin.PlayerKind).OfType<ItemSkinCustomized>().Select(skin => skin.name),
        .. ItemArtifactsManager.Artifacts.Select(artifact => artifact.Artifact.data.id!),
    ];

    private StoredThings[] ReadDisks() =>
        [.. _computers.SelectMany(computer => StoredThings.OnComputer(computer.Folder)), .. _servers.SelectMany(server => server.Backups)];

    private StoredThings? FindStored(string path) => Array.Find(_stored, copy => copy.Path == path);

    private StoredThings? FindBackup(string? session) => Array.Find(_stored, copy => copy.Path.Contains($"/{session}/"));

    /// <summary>Runs the game until a condition holds, closes all messages, and answers questions.</summary>
    private void RunUntil(Func<bool> condition, Action<string>? read = null)
    {
        for (var waited = Stopwatch.StartNew(); !condition(); _scene.Run(_changesUntilKill > 0 ? 0.02 : 0.1))
        {
            KillInTime();
            Backend.Link.WaitForResponses();
            CloseMessage(read);
            if (Script.IsShown(nameof(PanelPopupOptions)))
                Answer();
            // The dialog opens by itself if the server no longer accepts this computer.
            if (_player == _guest && Script.IsShown(nameof(PanelLogin)))
                Press(Key.Escape);
            Check(waited.Elapsed < TimeSpan.FromSeconds(60), $"The game hangs in {Scene.Current}:\n{ScreenReader.List()}");
        }
        CloseMessage(read);
    }

    private static void CloseMessage(Action<string>? read)
    {
        if (PanelsManager.GetUIPanel<PanelPopupOk>() is not { active: true } message)
            return;
        read?.Invoke(message.parameters![0]);
        PanelsManager.HideUIPanel<PanelPopupOk>();
    }

    /// <summary>Chooses one of two versions. The game may only ask if each has something that the other lacks.</summary>
    private void Answer()
    {
        _stored = ReadDisks();
        _asked = _player;
        var session = _server.Sessions[_player];
        var (here, there) = (FindStored(VEPlayerData.GetSessionPath(session))?.Things ?? [], FindBackup(session)?.Things ?? []);
        var (onlyHere, onlyThere) = (here.Except(there), there.Except(here));
        var isKept = _random.Next(2) == 0;
        Tell($"(asked for {StoredThings.List(onlyHere)} or {StoredThings.List(onlyThere)}, keeps the {(isKept ? "first" : "second")})");
        Check(onlyHere.Any() && onlyThere.Any(), "This question was not necessary");
        _dismissed.UnionWith(isKept ? onlyThere : onlyHere);
        Tap(VELocalization.Get(isKept ? "backup_here" : "backup_there"));
    }

    /// <summary>Ends the game once its files have changed a number of times. The disk stays as it is at that moment.</summary>
    private void KillInTime()
    {
        if (_changesUntilKill == 0 || _computer.ListFiles() is var files && files == _files)
            return;
        _files = files;
        if (--_changesUntilKill > 0)
            return;
        _computer.Freeze(Stop);
        throw new KilledException();
    }

    /// <summary>Types texts into an input and those after it.</summary>
    private void Fill(string input, string first, params string[] others)
    {
        Tap(input);
        _scene.Type(first);
        foreach (var text in others)
        {
            Press(Key.Tab);
            _scene.Type(text);
        }
    }

    private void Tap(string name)
    {
        _scene.Run(0.3);
        var place = ScreenReader.Find(name, 1);
        Check(place != null, $"'{name}' can't be tapped:\n{ScreenReader.List()}");
        _scene.RunFrame(() => Input.TouchBegan(0, place!.Value));
        _scene.RunFrame(() => Input.TouchEnded(0, place!.Value));
        _scene.Run(0.1);
    }

    private void Press(Key key)
    {
        _scene.RunFrame(() => Input.KeyDown(key));
        _scene.RunFrame(() => Input.KeyUp(key));
    }

    private Person AddPerson(string? user)
    {
        _people.Add(new Person(user ?? $"user{_people.Count}", $"secret{_people.Count}"));
        return _people[^1];
    }

    private T Pick<T>(IReadOnlyList<T> choices) => choices[_random.Next(choices.Count)];

    private void Tell(string text) => _story.Add(text);

    private void Check(bool condition, string problem) => Assert.True(condition, $"{problem}. The story:{string.Join(' ', _story)}");

    private sealed class KilledException : Exception;
}
