using System.Diagnostics;
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>
/// The real game in a full room of the real server, in real time and without drawing. First it is the master of a crafting
/// room, through whom all states pass; then it joins a waiting room in which 23 stand already.
/// </summary>
internal sealed class CrowdBench : IDisposable
{
    private const int Others = NetworkRoomData.LargestCapacity - 1;
    private const int WarmUpUpdates = 600, MeasuredUpdates = 900, UpdatesAState = 12;

    private readonly Loop _loop = new(new JumpingClock(), new NullWindow(), new NullDevice());
    private readonly Stopwatch _realTime = new();
    private readonly HomeTemplateMapMeta _home;
    private readonly CrowdMember[] _members;

    private CrowdBench(Uri server)
    {
        Startup.Reset();
        Startup.Run();
        NetworksManager.InitNetworksManager();
        Scene.Register(Lobby.SceneName, Lobby.BuildScene);
        Scene.Register(OnlineRoomScene.SceneName, OnlineRoomScene.BuildScene);
        Loop.MessageStep += Backend.Rooms.Dispatch;
        VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData());
        RunUntil(() => VEPlayerData.IsLoaded && ClassesManager.GetHomeTemplates().Length > 0);
        _home = ClassesManager.GetHomeTemplates()[0];
        CrowdMember.LogIn(Backend.Link, Backend.Accounts, server, VEPlayerData.Identify);
        Backend.Rooms.Connect(CrowdMember.Region, NetworksManager.NETWORK_VERSION);
        _members = [.. Enumerable.Range(0, Others).Select(number => new CrowdMember(server, number))];
        RunUntil(() => IsInLobby);
    }

    private static bool IsInLobby => Backend.Rooms.State == RoomClientState.InLobby;

    private static bool IsPlaying => Script.IsShown(nameof(PanelHUD)) && Script.IsGone(nameof(PanelFadeInOut));

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("quorvanel-bench-");
        Folders.Data = Path.Combine(folder.FullName, "player");
        var limit = $"--Limits:NewAccountsPerMinute={Others + 1}";
        using var server = new ServerProcess(Path.Combine(folder.FullName, "server"), limit);
        try
        {
            using var bench = new CrowdBench(server.StartAsync().Result.Value!.Address);
            bench.MeasureBuilding();
            bench.MeasureJoining();
        }
        finally
        {
            server.Kill();
            folder.Delete(recursive: true);
        }
    }

    public void Dispose()
    {
        Array.ForEach(_members, member => member.Dispose());
        Loop.MessageStep -= Backend.Rooms.Dispatch;
        NetworkLobby.Disconnect();
        NetworkRoom.CleanGameRoomData();
        Startup.Reset();
        AtomicFile.Finish();
    }

    private static RoomCreation DescribeRoom(int lobby, string creatorId)
    {
        var properties = new Dictionary<string, string?>
        {
            [RoomKeys.Lobby] = $"{lobby}",
            [RoomKeys.Game] = GameIds.Parkour,
            [RoomKeys.CreatorId] = creatorId,
        };
        return new RoomCreation(Guid.NewGuid().ToString(), NetworkRoomData.LargestCapacity, properties, [.. properties.Keys]);
    }

    private void MeasureBuilding()
    {
        OpenCraftingRoom();
        foreach (var member in _members)
            member.Join(NetworkRoom.room!.id);
        RunUntil(() => PlayersManager.GetRemotePlayersCount() == Others);

        Build(WarmUpUpdates);
        var (time, bytes) = Build(MeasuredUpdates);
        Figure.Print("crowd.update", time.TotalMilliseconds / MeasuredUpdates, "ms");
        Figure.Print("crowd.allocated", (double)bytes / MeasuredUpdates, "bytes");
    }

    private void OpenCraftingRoom()
    {
        NetworkRoom.SetupGameRoomData();
        NetworkRoom.MapsDataCraft = new RoomMapsDataCraft
        {
            name = _home.mapName,
            data = File.ReadAllBytes(_home.DataPath),
            max_block = _home.maxBlock,
            max_block_valid = _home.maxBlock,
            owner_position = -Vector3.UnitY,
        };
        Backend.Rooms.CreateRoom(DescribeRoom(NetworkRoomData.CraftingRoom, VEPlayerData.Identify));
        RunUntil(() => NetworkRoom.room != null);
        Scene.Load(OnlineRoomScene.SceneName);
        RunUntil(() => IsPlaying);
    }

    /// <summary>Answers what the game's own thread has spent. The members' turns are spread evenly over the updates.</summary>
    private (TimeSpan Time, long Bytes) Build(int updates)
    {
        var (time, bytes) = (TimeSpan.Zero, 0L);
        for (var update = 0; update < updates; update++)
        {
            for (var number = update % UpdatesAState; number < Others; number += UpdatesAState)
            {
                _members[number].Rooms.Dispatch();
                _members[number].Act(MapsManager.activedMap!.spawnPosition);
            }
            WaitForNextUpdate();
            var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            _loop.RunFrames();
            time += Stopwatch.GetElapsedTime(start);
            bytes += GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        return (time, bytes);
    }

    private void MeasureJoining()
    {
        Array.ForEach(_members, member => member.Leave());
        RoomScene.Current!.Leave();
        RunUntil(() => Scene.Current == Lobby.SceneName && IsInLobby && Script.IsGone(nameof(PanelFadeInOut)));
        var room = DescribeRoom(NetworkRoomData.GameRoom, _members[0].Id);
        _members[0].Host(room, new RoomMapsDataGame
        {
            home_name = _home.mapName,
            home_data = File.ReadAllBytes(_home.DataPath),
            home_max_block = _home.maxBlock,
        });
        RunUntil(() => NetworkLobby.rooms.Any(listed => listed.id == room.Name));
        foreach (var member in _members[1..])
            member.Join(room.Name);

        var watch = Stopwatch.StartNew();
        NetworkRoom.Join(NetworkLobby.rooms.First(listed => listed.id == room.Name));
        RunUntil(() =>
        {
            Array.ForEach(_members, member => member.Rooms.Dispatch());
            return IsPlaying && PlayersManager.GetRemotePlayersCount() == Others;
        });
        Figure.Print("crowd.join", watch.Elapsed.TotalMilliseconds, "ms");
    }

    private void RunUntil(Func<bool> condition)
    {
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
        var rest = TimeSpan.FromSeconds(1.0 / Time.FramesPerSecond) - _realTime.Elapsed;
        if (rest > TimeSpan.Zero)
            Thread.Sleep(rest);
        _realTime.Restart();
    }
}
