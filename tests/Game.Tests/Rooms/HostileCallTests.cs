/*
 * Lets a Peer make calls that it has no right to make, or whose contents are damaged or excessive,
 * and checks that the game keeps its round, players, points and files. The peer is the master when
 * _game joins its room through JoinPeer, and an ordinary member when Admit lets it in. After the
 * calls, Run gives the game time to handle them, and the test then reads _logic and the static
 * managers. For random calls, Samples supplies records and MakeArgument damages copies of them.
 */
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

/// <summary>A member, or even the master, sends arbitrary calls.</summary>
[Collection(GameScene.Name)]
public sealed class HostileCallTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    private readonly OnlineGame _game = new(server);
    /// <summary>
    /// Handed to JoinPeer or Host, so the round that the game runs can be inspected here.
    /// </summary>
    private readonly PlainRounds _logic = new();
    /// <summary>
    /// The fixed seed gives the same stream of numbers in every run, though the peers' ids inside
    /// the samples differ.
    /// </summary>
    private readonly Random _random = new(5);

    /// <summary>
    /// Builds a new object at each reading, so a test that changes the prize must first keep it in
    /// a variable.
    /// </summary>
    private static NetworkMsgFinish Prize => new()
    {
        groups = [new() { players = [new() { id = VEPlayerData.Identify, points = 1000 }] }],
    };

    public void Dispose() => _game.Dispose();

    [Fact]
    public void OnlyTheMasterControlsTheRound()
    {
        var master = _game.JoinPeer(_logic);
        master.Welcome();
        _game.RunUntil(() => IsPlaying);
        var liar = _game.Admit();

        liar.Call("OnMsgCounting", 1);
        liar.Call("OnMsgStart", new byte[] { 9 });
        liar.Call("OnMsgCountingStart");
        // The handshake is over, so not even the master can start the round with another response.
        // The status must still be Idle.
        master.Welcome(GameStatus.Playing);
        _game.Run(0.2);
        Assert.Equal(GameStatus.Idle, _logic.status);

        // A genuine start must work. Otherwise the checks would also pass in a game that ignores
        // all calls.
        master.Call("OnMsgStart");
        _game.Run(0.2);
        liar.Call("OnMsgGameFinished", Records.Encode(Prize));
        _game.Run(0.2);
        Assert.Equal((GameStatus.Playing, null), (_logic.status, _logic.paramFinishGame));
    }

    [Fact]
    public void AMembersIdIsTheServersAndItsRequestsAreLimited()
    {
        _game.Host(_logic);
        var (honest, liar) = (_game.Admit(), _game.Admit());
        var player = PlayersManager.GetRemotePlayer(liar.Id)!;
        // Marks the liar as killed, to show that sending a profile again does not revive it.
        player.killedBy = honest.Id;

        // The name may be taken over, but the identity must remain the liar's own. The honest
        // member's entry must not change.
        var stolen = new NetworkMsgPlayerData { identify = honest.Id, nickName = "Liar" };
        var oversized = new NetworkMsgPlayerData { nickName = "Big", avatar = new byte[1 << 20] };
        for (var i = 0; i < 100; i++)
            liar.Call("OnMsgPlayerReady", Records.EncodeLZ4(stolen));
        liar.Call("OnMsgPlayerRefresh", Records.EncodeLZ4(oversized));
        _game.Run(0.2);

        Assert.Equal("Peer", PlayersManager.GetRemotePlayer(honest.Id)!.nickName);
        Assert.Equal((liar.Id, "Liar", true), (player.identify, player.nickName, player.IsKilled));
        // A hundred requests may bring at most ten answers, but at least one, since the first
        // requests are legitimate.
        Assert.InRange(liar.Calls.Count(call => call.Name == "OnMsgPlayerReadyToo"), 1, 10);
    }

    [Fact]
    public void AMasterCannotHandOutAFortune()
    {
        var master = _game.JoinPeer(_logic);
        master.Welcome(GameStatus.Playing);
        var prize = Prize;
        prize.groups[0].players[0].points = int.MaxValue;

        master.Call("OnMsgGameFinished", Records.Encode(prize));
        _game.RunUntil(() => _logic.HasFinishParameters);

        // The result is accepted, with its points cut down to the maximum.
        Assert.Equal(NetworkMsgFinishPlayer.MaxPoints, _logic.paramFinishGame!.groups[0].players[0].points);
    }

    [Fact]
    public void RejoiningDoesNotResetAMembersLimits()
    {
        var room = _game.Host(_logic);
        var liar = _game.NewPeer();

        // Fifteen visits with one request each, all within a time of about 3. At most six may be
        // answered, so the count has to outlive a visit. The peer's Calls also span the visits.
        for (var visit = 0; visit < 15; visit++)
        {
            liar.Join(room).Call("OnMsgMapsData");
            _game.Run(0.15);
            liar.Rooms.LeaveRoom();
            _game.Run(0.05);
        }

        Assert.InRange(liar.Calls.Count(call => call.Name == "OnMsgMapsDataResponse"), 1, 6);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void DamagedCallsHarmNothing(bool isMaster)
    {
        var liar = isMaster ? _game.JoinPeer(_logic) : null;
        liar?.Welcome();
        if (liar == null)
            _game.Host(_logic);
        _game.RunUntil(() => IsPlaying);
        liar ??= _game.Admit();
        // Taken before the first damaged call, for comparison at the end.
        var (files, points, samples) = (ListFiles(), VEPlayerData.Points, Samples(liar));

        for (var round = 0; round < 150; round++)
        {
            // Resets the limit on the number of calls, since the game would ignore calls beyond it.
            RoomSession.Current.Traffic.CountsEnd = 0;
            // Goes through every known call in each round, with zero to two arguments, whether or
            // not that number fits the call.
            foreach (var rule in RoomCalls.All)
                liar.Call(rule.Name, [.. Enumerable.Range(0, _random.Next(3)).Select(_ => MakeArgument(samples))]);
            _game.Run(0.05);
        }

        Assert.Equal((OnlineRoomScene.SceneName, points), (Scene.Current, VEPlayerData.Points));
        // The liar itself must still be listed, and no invented players beside it.
        Assert.Equal([liar.Id], PlayersManager.remotePlayers.Keys);
        Assert.Equal(files, ListFiles());
    }

    /// <summary>
    /// Sorted because GetFiles promises no order, and the two lists are compared item by item.
    /// </summary>
    private static string[] ListFiles()
    {
        AtomicFile.Finish();
        return [.. Directory.GetFiles(Folders.Data, "*", SearchOption.AllDirectories).Order()];
    }

    /// <summary>
    /// Starting points for damage: valid records, and some that are bad already, such as a skin
    /// name that climbs out of its folder, a null painting, and an avatar of 5 MiB of zeros that
    /// LZ4 packs into very little.
    /// </summary>
    private static byte[][] Samples(Peer liar)
    {
        var image = Images.EncodePng(ItemSkinsManager.GetDefaultSkin(ItemSkin.PlayerKind)!.skin);
        var item = new NetworkMsgWeapon { id = 1000, bytes = [1, 2, 3] };
        return
        [
            liar.Profile,
            Records.Encode(new NetworkMsgPlayerData { weaponCustomized = item, helmetCustomized = item, capeCustomized = item }),
            Records.Encode(new NetworkMsgPlayerData { tailCustomized = new() { id = 1000, content = "0,0.5,1,17,2,40" } }),
            Records.Encode(new NetworkMsgPlayerData
            {
                avatar = image,
                skinsCustomized = [new() { mob = ItemSkin.PlayerKind, name = "../../skin", bytes = image }],
            }),
            Records.Encode<NetworkMsgPlayerAppearanceData>(new NetworkMsgPlayerAppearancePlayer { skin = "x", helmet = 3 }),
            Records.Encode(new NetworkMsgResponseData { status = GameStatus.Playing, paintings = [null] }),
            Records.Encode(Prize),
            Records.EncodeLZ4(CraftingMap),
            Records.EncodeLZ4(new NetworkMsgPlayerData { avatar = new byte[5 << 20] }),
            [0xC0],
        ];
    }

    /// <summary>
    /// One time in eight the result is null or a plain number. Otherwise it is a copy of a sample,
    /// so that the samples survive for later rounds, with up to two bytes overwritten and, one time
    /// in eight, its end cut off.
    /// </summary>
    private object? MakeArgument(byte[][] samples)
    {
        if (_random.Next(8) == 0)
            return _random.GetItems<object?>([null, -1, 1, 10, int.MaxValue], 1)[0];
        var bytes = samples[_random.Next(samples.Length)].ToArray();
        // Keeps the changes within the first 80 bytes, since in a large sample they would
        // otherwise mostly hit bulk data. For the sample of one byte the index can only be 0.
        for (var changes = _random.Next(3); changes > 0; changes--)
            bytes[_random.Next(Math.Min(bytes.Length, 80))] = (byte)_random.Next(256);
        return _random.Next(8) == 0 ? bytes[.._random.Next(bytes.Length)] : bytes;
    }
}
