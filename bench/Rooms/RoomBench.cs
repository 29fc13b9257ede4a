using System.Diagnostics;
using Quorvanel.Game.Tests;
using Quorvanel.Services;

namespace Quorvanel.Bench;

/// <summary>The real game and other members, connected to the real server, in real time and without drawing.</summary>
internal abstract class RoomBench<TMember> : IDisposable where TMember : RoomGuest
{
    protected readonly TMember[] _members;

    /// <summary>The updates between two states of a member.</summary>
    private const int UpdatesAState = 12;

    private readonly Loop _loop = new(new JumpingClock(), new NullWindow(), new NullDevice());
    private readonly Stopwatch _realTime = new();

    protected RoomBench(Uri server, int others, Func<Uri, int, TMember> create)
    {
        Startup.Reset();
        Startup.Run();
        NetworksManager.InitNetworksManager();
        Scene.Register(Lobby.SceneName, Lobby.BuildScene);
        Scene.Register(OnlineRoomScene.SceneName, OnlineRoomScene.BuildScene);
        Loop.MessageStep += Backend.Rooms.Dispatch;
        VEPersistent.instance.StartTask(VEPlayerData.LoadPlayerData());
        RunUntil(() => VEPlayerData.IsLoaded && ClassesManager.GetHomeTemplates().Length > 0);
        Home = ClassesManager.GetHomeTemplates()[0];
        HeadlessMember.LogIn(Backend.Link, Backend.Accounts, server, VEPlayerData.Identify);
        Backend.Rooms.Connect(HeadlessMember.Region, NetworksManager.NETWORK_VERSION);
        RunUntil(() => IsInLobby);
        _members = [.. Enumerable.Range(0, others).Select(number => create(server, number))];
    }

    protected static bool IsInLobby => Backend.Rooms.State == RoomClientState.InLobby;

    protected static bool IsPlaying => Script.IsShown(nameof(PanelHUD)) && Script.IsGone(nameof(PanelFadeInOut));

    /// <summary>The map of waiting rooms.</summary>
    protected HomeTemplateMapMeta Home { get; }

    protected RoomMapsDataGame HomeMaps => new()
    {
        home_name = Home.mapName,
        home_data = File.ReadAllBytes(Home.DataPath),
        home_max_block = Home.maxBlock,
    };

    /// <param name="measure">Runs with the address of a server of its own.</param>
    public static void Run(int members, Action<Uri> measure)
    {
        using var server = new TemporaryServer($"--Limits:NewAccountsPerMinute={members + 1}");
        Folders.Data = Path.Combine(server.Folder, "player");
        measure(server.Start().Address);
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

    protected RoomMapsDataGame MapsOf(MapLayout map)
    {
        var maps = HomeMaps;
        maps.game_id = map.GameId;
        maps.game_name = map.Name;
        return maps;
    }

    /// <summary>Creates a room, enters it and lets the members join.</summary>
    protected void Open(RoomCreation room)
    {
        Backend.Rooms.CreateRoom(room);
        RunUntil(() => NetworkRoom.room != null);
        Scene.Load(OnlineRoomScene.SceneName);
        RunUntil(() => IsPlaying);
        foreach (var member in _members)
            member.Join(NetworkRoom.room!.id);
        RunUntil(() => PlayersManager.GetRemotePlayersCount() == _members.Length);
    }

    /// <summary>Creates the room of a game, and waits until all stand on the map of the round.</summary>
    protected void StartRound(MapLayout map, RoomCreation room)
    {
        NetworkRoom.SetupGameRoomData();
        NetworkRoom.MapsDataGame = MapsOf(map);
        Open(room);
        MsgCountingStart.TriggerNetworkEvent();
        RunUntil(() => NetworkRoom.logic!.status == GameStatus.Playing);
        RunUntil(() => IsPlaying && PlayersManager.localPlayer.standOnMap == StandOnMapCategory.Game);
    }

    /// <summary>Runs updates, over which the members' turns are spread evenly.</summary>
    /// <param name="act">The turn of a member, with its number.</param>
    /// <param name="begin">Called before each update, with its number.</param>
    /// <returns>What the game's own thread has spent on all updates, and the time of the longest.</returns>
    protected (TimeSpan Time, long Bytes, TimeSpan Worst) Play(int updates, Action<TMember, int> act, Action<int>? begin = null)
    {
        var (time, bytes, worst) = (TimeSpan.Zero, 0L, TimeSpan.Zero);
        for (var update = 0; update < updates; update++)
        {
            for (var number = update % UpdatesAState; number < _members.Length; number += UpdatesAState)
            {
                _members[number].Rooms.Dispatch();
                act(_members[number], number);
            }
            begin?.Invoke(update);
            WaitForNextUpdate();
            var (start, allocated) = (Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            _loop.RunFrames();
            var spent = Stopwatch.GetElapsedTime(start);
            bytes += GC.GetAllocatedBytesForCurrentThread() - allocated;
            time += spent;
            worst = spent > worst ? spent : worst;
        }
        return (time, bytes, worst);
    }

    /// <summary>
    /// Leaves the room, lets the members open another, and joins it. Returns the time from the click on the room until the player
    /// has arrived.
    /// </summary>
    protected TimeSpan MeasureJoining(RoomCreation room, RoomMapsDataGame maps, Func<bool> hasArrived)
    {
        Array.ForEach(_members, member => member.Leave());
        RoomScene.Current!.Leave();
        RunUntil(() => Scene.Current == Lobby.SceneName && IsInLobby && Script.IsGone(nameof(PanelFadeInOut)));
        _members[0].Host(room, maps);
        RunUntil(() => NetworkLobby.rooms.Any(listed => listed.id == room.Name));
        foreach (var member in _members[1..])
            member.Join(room.Name);

        var watch = Stopwatch.StartNew();
        NetworkRoom.Join(NetworkLobby.rooms.First(listed => listed.id == room.Name));
        RunUntil(() =>
        {
            Array.ForEach(_members, member => member.Rooms.Dispatch());
            return IsPlaying && hasArrived();
        });
        return watch.Elapsed;
    }

    protected void RunUntil(Func<bool> condition)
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
