/*
 * Tests how player states travel in a room: directly to the others in a small one, and through the
 * master, who sends them on in batches, in a large one. The game under test plays either the host
 * or a guest, and peers made by OnlineGame play the rest and record the calls they receive. The
 * server is shared by the tests of the class, while each test has its own OnlineGame. Actor
 * numbers follow the order of joining, so the first master is 1.
 */
using System.Numerics;
using Quorvanel.Services;
using static Quorvanel.Game.Tests.OnlineGame;

namespace Quorvanel.Game.Tests;

/// <summary>
/// States are sent through the real server. Only the master or the room's creator may use some of their members.
/// </summary>
[Collection(GameScene.Name)]
public sealed class RelayTests(LocalServer server) : IClassFixture<LocalServer>, IDisposable
{
    /// <summary>
    /// Names of the remote calls: a state for immediate use, a state for the master to send on, and
    /// the master's batch of such states.
    /// </summary>
    private const string Now = "OnMsgUpdatePlayerNow", Later = "OnMsgUpdatePlayerLater", Batch = "OnMsgUpdatePlayers";

    private static readonly Vector3i _chair = new(5, 2, 5);

    private readonly OnlineGame _game = new(server);

    private static LocalPlayer Me => PlayersManager.localPlayer;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheMasterOfALargeRoomPassesOnAllStatesButTheBadOnes()
    {
        _game.Host(new PlainRounds());
        var (honest, liar) = (_game.Admit(), _game.Admit());
        _game.Run(2);
        // In a small room the guest gets about five states per second directly from the host, and
        // no batch.
        Assert.InRange(honest.Calls.Count(call => call.Name == Now), 9, 12);
        Assert.False(honest.HasGot(Batch));

        // A capacity of 11 is enough to make the room count as large; it need not have that many
        // members. The recorded calls are cleared so that only what follows is examined.
        NetworkRoom.room!.capacity = 11;
        honest.Calls.Clear();
        // 0x91 announces one element that never comes, and 0x05 in the next call is a bare number.
        // Neither can be read as a state.
        liar.Rooms.Call(Later, CallTarget.Master, new byte[] { 0x91 });
        liar.Rooms.Call(Later, CallTarget.Master, new byte[] { 0x05 });
        honest.Rooms.Call(Later, CallTarget.Master, State(new NetworkMsgPlayerUpdateStatistics { ping = 33 }));
        _game.Run(1);

        var senders = honest.Calls.Where(call => call.Name == Batch)
            .SelectMany(call => Records.Decode<NetworkMsgPlayerMessages>(call.BytesAt(0)).messages!)
            .Where(sent => sent.Value!.Exists(relayed => relayed.State != null)).Select(sent => sent.Key);
        // 1 is the host and 2 the honest guest. The liar, 3, must be missing, and its messages
        // must not stop the others.
        Assert.Equal([1, 2], senders.Distinct().Order());
        Assert.Equal(33, PlayersManager.GetRemotePlayer(honest.Id)!.ping);
    }

    [Fact]
    public void WhatAMasterHasNotSentOnIsSentAgainOnce()
    {
        var master = _game.JoinPeer(new PlainRounds());
        master.Welcome();
        _game.RunUntil(() => IsPlaying);
        NetworkRoom.room!.capacity = 11;
        var guest = _game.Admit();
        Me.AddChatMessage("Lost");
        _game.Run(1);
        var sentOn = new NetworkMsgPlayerMessages();
        // Only the first state is confirmed by a batch. The game has to keep the later ones until
        // it sees them sent on.
        sentOn.AddMessage(2, StatesSentTo(master)[0]);
        master.Rooms.Call(Batch, CallTarget.Ordered, Records.EncodeLZ4(sentOn));
        _game.Run(0.1);

        // Taken before the master leaves, so it holds exactly the states that reached the old
        // master but no one else.
        var lost = StatesSentTo(master)[1..];
        master.Rooms.Disconnect();
        _game.RunUntil(() => guest.HasGot(Batch));
        _game.Run(1);
        // The game under test joined second, so its states have the number 2, and after the master
        // left it also sends the batches itself.
        var arrived = guest.Calls.Where(call => call.Name == Batch && call.Sender.ActorNumber == 2)
            .SelectMany(call => Records.Decode<NetworkMsgPlayerMessages>(call.BytesAt(0)).messages!.GetValueOrDefault(2) ?? [])
            .Select(relayed => Records.Encode(relayed.State)).ToList();
        // The lost states must come first and in their old order. The next check finds any state
        // that was sent twice, by comparing bytes.
        Assert.Equal(lost, arrived.Take(lost.Count));
        Assert.Equal(arrived.Count, arrived.DistinctBy(Convert.ToHexString).Count());
    }

    [Fact]
    public void AMasterWhoWasReplacedDuringAHangSendsNothingOn()
    {
        _game.Host(new PlainRounds());
        var guest = _game.Admit();
        NetworkRoom.room!.capacity = 11;
        _game.Run(1);
        guest.Calls.Clear();
        // Imitates a hang without waiting: the times passed on run ahead of the clock to almost
        // twice the timeout, while no frame of the game runs. The guest handles its messages in
        // every turn and so learns that it is the new master.
        for (var seconds = 1; seconds < 2 * RoomWire.TimeoutSeconds; seconds++)
        {
            Backend.Rooms.Synchronize(Time.Real + seconds);
            guest.Rooms.Synchronize(Time.Real + seconds);
            guest.Rooms.Call(Later, CallTarget.Master, State(new NetworkMsgPlayerUpdateStatistics()));
            guest.Rooms.Dispatch();
        }
        Assert.Equal(guest.Rooms.Room!.Self, guest.Rooms.Room.Master);

        _game.Run(1);
        // The states that the guest sent during the hang must be dropped. As an ordinary member
        // again, the game sends its own state to the new master.
        Assert.False(guest.HasGot(Batch));
        Assert.True(guest.HasGot(Later));
    }

    [Fact]
    public void ANewMasterWhoIsStillJoiningSendsStatesOnLater()
    {
        var master = _game.JoinPeer(new PlainRounds());
        NetworkRoom.room!.capacity = 11;
        var guest = _game.NewPeer().Join(NetworkRoom.room.id);
        guest.Call("OnMsgPlayerReady", guest.Profile);
        _game.Run(0.2);

        // The old master leaves without having welcomed the game, which thus becomes master while
        // it is still joining. The loop waits until the guest has noticed, since its next call
        // goes to whoever it takes for the master.
        master.Rooms.Disconnect();
        while (guest.Rooms.Room!.Members.Count > 2)
            guest.Receive();
        guest.Rooms.Call(Later, CallTarget.Master, State(new NetworkMsgPlayerUpdateStatistics { ping = 33 }));
        _game.RunUntil(() => guest.HasGot("OnMsgPlayerReady"));
        _game.Run(0.2);
        guest.Welcome();
        _game.RunUntil(() => IsPlaying);
        _game.Run(1);
        // The guest's own number in a batch shows that its state was kept during the joining and
        // sent on afterwards.
        Assert.Contains(guest.Calls, call => call.Name == Batch
            && Records.Decode<NetworkMsgPlayerMessages>(call.BytesAt(0)).messages!.ContainsKey(guest.Rooms.Room!.Self.ActorNumber));
    }

    [Fact]
    public void OnlyTheMastersStateIsTrustedAndOnlyTheCreatorRemovesPlayers()
    {
        var logic = new PlainRounds();
        var master = _game.JoinPeer(logic);
        master.Welcome();
        _game.RunUntil(() => IsPlaying);
        var liar = _game.Admit();
        var kick = new NetworkMsgPlayerKickPlayer { be_kicked_player = Me.identify };
        var forged = new NetworkMsgPlayerMessages();
        // The liar wraps the kick as if it came from player 1, the master.
        forged.AddMessage(1, State(kick));
        SitDown();

        liar.Call(Batch, Records.EncodeLZ4(forged));
        liar.Call(Now, State(kick, Refusal(Me.identify!), status: GameStatus.Counting));
        _game.Run(1);
        // Nothing may have changed: the liar is neither master nor creator, so kick, refusal and
        // status are all ignored.
        Assert.Equal((true, true, GameStatus.Idle), (IsPlaying, Me.IsSitDown, logic.status));

        master.Call(Now, State(Refusal(Me.identify!), status: GameStatus.Counting));
        _game.Run(1);
        // The same refusal and status take effect when the master sends them. 3.5 is the x that
        // the refusal's text gives as the place to stand.
        Assert.Equal((false, 3.5f, GameStatus.Counting), (Me.IsSitDown, Me.position.X, logic.status));
        // Must be the last step, because the kick ends the player's stay in the room.
        master.Call(Now, State(kick));
        _game.RunUntil(() => Script.IsShown(nameof(PanelDisconnected)));
    }

    [Fact]
    public void TheMasterSendsBackWhoTakesAChairThatIsTaken()
    {
        _game.Host(new PlainRounds());
        var second = _game.Admit();
        SitDown();
        second.Call(Now, State(FarPlayer.Operate(_chair, BlockOperations.SitDown, "3.5,2,3.5")));
        _game.Run(1);

        // The host already sits on the chair, so the last operation that the guest receives must
        // be the refusal with its own identifier.
        Assert.Equal(Refusal(second.Id).action_content, second.ActionsReceived<NetworkMsgPlayerAdvancedOperation>()[^1].action_content);
        Assert.False(PlayersManager.GetRemotePlayer(second.Id)!.IsSitDown);
    }

    /// <summary>
    /// Puts a chair into the active map and clicks it as the local player. The block has to be
    /// there before its controller is called.
    /// </summary>
    private static void SitDown()
    {
        var chair = ItemBlocksManager.Blocks.First(item => item.block is ChairBlock).block;
        MapsManager.activedMap!.SetBlock(_chair, chair);
        Me.appearance = new NetworkMsgPlayerAppearancePlayer();
        chair.controller.OnClick(MapsManager.activedMap, _chair, Me);
    }

    /// <summary>
    /// The text names the player who is refused, followed by the x, y and z of the place where that
    /// player is put.
    /// </summary>
    private static NetworkMsgPlayerAdvancedOperation Refusal(string id) =>
        FarPlayer.Operate(_chair, BlockOperations.RefuseSeat, $"{id},3.5,2,3.5");

    /// <summary>
    /// Encodes a state with one or two actions. It stands near the chair and on the same map as the
    /// local player.
    /// </summary>
    private static byte[] State(
        NetworkMsgPlayerAction action, NetworkMsgPlayerAction? next = null, GameStatus status = GameStatus.Idle)
    {
        var state = new NetworkMsgPlayerRegularData
        {
            position = new Vector3(4, 2, 4),
            appearance = new NetworkMsgPlayerAppearancePlayer(),
            actions = next == null ? [action] : [action, next],
        };
        state.SetByteValues(status, Me.standOnMap, BlockDirection.Forward);
        return Records.Encode(state);
    }

    /// <summary>
    /// Returns the encoded states in the order in which the master received them, as a new list
    /// that later calls do not change.
    /// </summary>
    private static List<byte[]> StatesSentTo(Peer master) =>
        [.. master.Calls.Where(call => call.Name == Later).Select(call => call.BytesAt(0)!)];
}
