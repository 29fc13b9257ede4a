using System.Diagnostics;
using System.Numerics;
using Quorvanel.Services;

namespace Quorvanel.Game.Tests;

/// <summary>The real game, logged in and connected to a region, with as many other members as a test needs.</summary>
internal sealed class OnlineGame : IDisposable
{
    private const double Step = 0.05;

    private static readonly Vector3i _lastCell = new(15, 15, 15);

    private readonly GameScene _scene = new();
    private readonly List<Peer> _peers = [];
    private readonly Uri _server;

    static OnlineGame() => NetworksManager.InitNetworksManager();

    public OnlineGame(TemporaryServer server)
    {
        _server = server.Start().Address;
        Startup.Run();
        Scene.Register(Lobby.SceneName, Lobby.BuildScene);
        Scene.Register(OnlineRoomScene.SceneName, OnlineRoomScene.BuildScene);
        _scene.Finish(VEPlayerData.LoadPlayerData());
        HeadlessMember.LogIn(Backend.Link, Backend.Accounts, _server, VEPlayerData.Identify);
        Backend.Rooms.Connect(HeadlessMember.Region, NetworksManager.NETWORK_VERSION);
        RunUntil(() => NetworkLobby.IsConnected);
    }

    public static bool IsPlaying => Script.IsShown(nameof(PanelHUD)) && Script.IsGone(nameof(PanelFadeInOut));

    public static bool IsInLobby => Scene.Current == Lobby.SceneName && Script.IsGone(nameof(PanelFadeInOut));

    /// <summary>The file of a map with a floor of stone.</summary>
    public static byte[] Floor
    {
        get
        {
            var map = new Map { spawnPosition = new Vector3(8, 2, 8) };
            Map.ExecuteForBlocks(Vector3i.up, _lastCell with { y = 1 }, (x, y, z) =>
                map.SetBlock(new Vector3i(x, y, z), new DataBlock(BlockId.Stone)));
            return Records.EncodeLZ4(map);
        }
    }

    public static RoomMapsDataGame GameMaps => new() { home_name = "floor", home_data = Floor, home_max_block = _lastCell };

    public static RoomMapsDataCraft CraftingMap => new()
    {
        name = "floor", data = Floor, max_block = _lastCell, max_block_valid = _lastCell, owner_position = -Vector3.UnitY,
    };

    public static RoomCreation DescribeRoom(string creatorId, bool isCrafting) => HeadlessMember.DescribeRoom(
        isCrafting ? NetworkRoomData.CraftingRoom : NetworkRoomData.GameRoom, GameIds.Parkour, 8, creatorId);

    /// <inheritdoc cref="GameScene.ExpectError"/>
    public void ExpectError(string text) => _scene.ExpectError(text);

    public Peer NewPeer()
    {
        _peers.Add(new Peer(_server));
        return _peers[^1];
    }

    /// <summary>Creates a game room with these rules, waits until it is ready, and returns its name.</summary>
    public string Host(LogicBase logic, MapLayout? gameMap = null, Map? home = null)
    {
        NetworkRoom.SetupGameRoomData();
        NetworkRoom.MapsDataGame = GameMaps;
        if (home != null)
            NetworkRoom.MapsDataGame.home_data = Records.EncodeLZ4(home);
        NetworkRoom.MapsDataGame.game_id = gameMap?.GameId;
        NetworkRoom.MapsDataGame.game_name = gameMap?.Name;
        Backend.Rooms.CreateRoom(DescribeRoom(VEPlayerData.Identify, isCrafting: false));
        Enter(logic);
        RunUntil(() => IsPlaying);
        return NetworkRoom.room!.id;
    }

    /// <summary>Creates a crafting room on one of the player's maps, and waits until it is ready.</summary>
    public void HostCrafting(ThirdPartyMapMeta map)
    {
        NetworkRoom.SetupGameRoomData();
        NetworkRoom.MapsDataCraft = RoomMapsDataCraft.CreateRoomMapsDataCraft(map);
        Backend.Rooms.CreateRoom(DescribeRoom(VEPlayerData.Identify, isCrafting: true));
        Enter(null);
        RunUntil(() => IsPlaying);
    }

    /// <summary>Begins to join a room. A test can replace the room's game mode.</summary>
    public void Join(string room, LogicBase? logic = null)
    {
        NetworkRoom.SetupGameRoomData();
        Backend.Rooms.JoinRoom(room);
        Enter(logic);
    }

    /// <summary>
    /// Joins a new room that another member has created, and waits until that member has received the handshake.
    /// </summary>
    public Peer JoinPeer(LogicBase? logic = null)
    {
        var master = NewPeer();
        Join(master.Host(isCrafting: false, Records.EncodeLZ4(GameMaps)), logic);
        RunUntil(() => master.HasGot("OnMsgPlayerReady"));
        return master;
    }

    /// <summary>Adds a member who has joined the local player's room and sent the introduction.</summary>
    public Peer Admit()
    {
        var peer = NewPeer().Join(NetworkRoom.room!.id);
        peer.Call("OnMsgPlayerReady", peer.Profile);
        RunUntil(() => peer.HasGot("OnMsgPlayerReadyToo"));
        return peer;
    }

    public void Run(double seconds)
    {
        for (var steps = Math.Round(seconds / Step); steps > 0; steps--)
        {
            _peers.ForEach(peer => peer.Receive());
            Backend.Link.WaitForResponses();
            Backend.Rooms.Synchronize(Time.Real);
            Backend.Rooms.Dispatch();
            _scene.Run(Step);
        }
    }

    /// <summary>Runs the game until a condition holds, and returns the seconds of game time that it took.</summary>
    public double RunUntil(Func<bool> condition)
    {
        var start = Time.Real;
        for (var waited = Stopwatch.StartNew(); !condition(); Run(Step))
            Assert.True(waited.Elapsed < TimeSpan.FromMinutes(1), $"It did not happen in the scene '{Scene.Current}'.");
        return Time.Real - start;
    }

    public void Dispose()
    {
        _peers.ForEach(peer => peer.Dispose());
        NetworkLobby.Disconnect();
        Backend.Rooms.Dispatch();
        NetworkRoom.CleanGameRoomData();
        _scene.Dispose();
    }

    private void Enter(LogicBase? logic)
    {
        RunUntil(() => NetworkRoom.room != null);
        NetworkRoom.logic = logic ?? NetworkRoom.logic;
        Scene.Load(OnlineRoomScene.SceneName);
        Run(Step);
    }
}
