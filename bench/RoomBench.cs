/*
 * Runs the whole game against a server process of its own, so that derived benchmarks can measure
 * single updates. The static Run starts the server and passes its address on; the constructor then
 * starts the game, logs in and waits for the lobby. After that a derived class opens a room or
 * starts a round, and calls Update for each measured step. All waiting goes through RunUntil,
 * which keeps the loop running, since the state it waits for changes only while frames run. The
 * game's state is static, so Dispose has to undo what the constructor set up.
 */
using System.Diagnostics;
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>The real game, connected to the real server, in real time and without drawing.</summary>
internal abstract class RoomBench : IDisposable
{
    protected readonly Loop _loop = new(new JumpingClock(), new NullWindow(), new NullDevice());

    /// <summary>
    /// Time since the last update began. It is not running before the first wait, which therefore
    /// lasts a whole period.
    /// </summary>
    private readonly Stopwatch _realTime = new();

    protected RoomBench(Uri server)
    {
        Startup.Reset();
        Startup.Run();
        NetworksManager.InitNetworksManager();
        Scene.Register(Lobby.SceneName, Lobby.BuildScene);
        Scene.Register(OnlineRoomScene.SceneName, OnlineRoomScene.BuildScene);
        // Without this subscription the messages of the room server would not be handed on in the
        // loop, and the waits below for the lobby would time out.
        Loop.MessageStep += Backend.Rooms.Dispatch;
        VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData());
        // The second condition makes the index 0 in the next line valid.
        RunUntil(() => VEPlayerData.IsLoaded && ClassesManager.GetHomeTemplates().Length > 0);
        Home = ClassesManager.GetHomeTemplates()[0];
        RoomGuest.LogIn(Backend.Link, Backend.Accounts, server, VEPlayerData.Identify);
        Backend.Rooms.Connect(RoomGuest.Region, NetworksManager.NETWORK_VERSION);
        RunUntil(() => IsInLobby);
    }

    protected static bool IsInLobby => Backend.Rooms.State == RoomClientState.InLobby;

    /// <summary>
    /// The HUD alone is not enough: the scene counts as entered only when the fade is gone too.
    /// </summary>
    protected static bool IsPlaying => Script.IsShown(nameof(PanelHUD)) && Script.IsGone(nameof(PanelFadeInOut));

    /// <summary>The map of waiting rooms.</summary>
    protected HomeTemplateMapMeta Home { get; }

    /// <summary>
    /// Each access reads the file again and makes a new object, so a caller may change what it
    /// gets.
    /// </summary>
    protected RoomMapsDataGame HomeMaps => new()
    {
        home_name = Home.mapName,
        home_data = File.ReadAllBytes(Home.DataPath),
        home_max_block = Home.maxBlock,
    };

    /// <param name="measure">Runs with the address of a server of its own.</param>
    public static void Run(int members, Action<Uri> measure)
    {
        var folder = Directory.CreateTempSubdirectory("quorvanel-bench-");
        Folders.Data = Path.Combine(folder.FullName, "player");
        // Every member and the game itself log in with new accounts within a short time. The limit
        // is raised to fit them, with one to spare.
        using var server = new ServerProcess(Path.Combine(folder.FullName, "server"), $"--Limits:NewAccountsPerMinute={members + 1}");
        try
        {
            measure(server.StartAsync().Result.Value!.Address);
        }
        finally
        {
            // The server is stopped before its folder is deleted, as it may still hold files open
            // there.
            server.Kill();
            folder.Delete(recursive: true);
        }
    }

    public virtual void Dispose()
    {
        // The event is static: a handler left behind would still be called in the next benchmark.
        Loop.MessageStep -= Backend.Rooms.Dispatch;
        NetworkLobby.Disconnect();
        NetworkRoom.CleanGameRoomData();
        Startup.Reset();
        AtomicFile.Finish();
    }

    protected static RoomCreation DescribeRoom(int lobby, string game, byte capacity, string creatorId)
    {
        var properties = new Dictionary<string, string?>
        {
            [RoomKeys.Lobby] = $"{lobby}",
            [RoomKeys.Game] = game,
            [RoomKeys.CreatorId] = creatorId,
            [RoomKeys.Time] = "10",
        };
        return new RoomCreation(Guid.NewGuid().ToString(), capacity, properties, [.. properties.Keys]);
    }

    protected RoomMapsDataGame MapsOf(MapLayout map)
    {
        var maps = HomeMaps;
        maps.game_id = map.GameId;
        maps.game_name = map.Name;
        return maps;
    }

    /// <summary>Creates a room and enters it.</summary>
    protected void Open(RoomCreation room)
    {
        Backend.Rooms.CreateRoom(room);
        // The room has to exist before its scene is loaded.
        RunUntil(() => NetworkRoom.room != null);
        Scene.Load(OnlineRoomScene.SceneName);
        RunUntil(() => IsPlaying);
    }

    /// <summary>Creates the room of a game, lets the members join and waits until the master stands on the map of the round.</summary>
    protected void StartRound(MapLayout map, RoomCreation room, IReadOnlyCollection<RoomGuest> members)
    {
        NetworkRoom.SetupGameRoomData();
        NetworkRoom.MapsDataGame = MapsOf(map);
        Open(room);
        // The members join by the room's id, which is known only once Open has returned.
        foreach (var member in members)
            member.Join(NetworkRoom.room!.id);
        // The countdown starts only when everyone is present, so that nobody enters a round that
        // is already running.
        RunUntil(() => PlayersManager.GetRemotePlayersCount() == members.Count);
        MsgCountingStart.TriggerNetworkEvent();
        RunUntil(() => NetworkRoom.logic!.status == GameStatus.Playing);
        RunUntil(() => IsPlaying && PlayersManager.localPlayer.standOnMap == StandOnMapCategory.Game);
    }

    /// <summary>Runs one update when it is due, and returns what the game's own thread has spent on it.</summary>
    protected (TimeSpan Time, long Bytes) Update()
    {
        // The wait comes before both readings, so that neither the sleep nor its allocations are
        // counted.
        WaitForNextUpdate();
        var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
        _loop.RunFrames();
        return (Stopwatch.GetElapsedTime(start), GC.GetAllocatedBytesForCurrentThread() - allocated);
    }

    protected void RunUntil(Func<bool> condition)
    {
        // The condition is tested first: if it holds already, no frame runs.
        for (var waited = Stopwatch.StartNew(); !condition(); _loop.RunFrames())
        {
            if (waited.Elapsed > TimeSpan.FromMinutes(1))
                throw new TimeoutException($"The game does not get on in the scene '{Scene.Current}'.");
            WaitForNextUpdate();
        }
    }

    /// <summary>The loop's own clock jumps, so that its waiting is not measured.</summary>
    private void WaitForNextUpdate()
    {
        // At 50 frames a second a period is 20 ms; if 12 ms have gone by since the last update
        // began, 8 ms are slept. A late update is not made up for, because the watch starts anew
        // each time.
        var rest = TimeSpan.FromSeconds(1.0 / Time.FramesPerSecond) - _realTime.Elapsed;
        if (rest > TimeSpan.Zero)
            Thread.Sleep(rest);
        _realTime.Restart();
    }
}
