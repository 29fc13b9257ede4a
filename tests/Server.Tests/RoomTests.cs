/*
 * Tests the rooms and the lobby with real connections: listing, joining, the delivery of calls and
 * the choice of the master. Before each test, InitializeAsync starts a server and brings three
 * players into the lobby of the same region and version. Requests take effect when a player
 * receives, so tests act first and then call ReceiveAsync, ExchangeAsync or PassAsync, which also
 * moves the players' script time. FillRoomAsync puts all three into one room with fixed actor
 * numbers, on which many assertions rely.
 */
using System.Net.WebSockets;
using System.Security.Cryptography;
using static Quorvanel.Server.Tests.OnlinePlayer;

namespace Quorvanel.Server.Tests;

public sealed class RoomTests : IAsyncLifetime
{
    private RunningServer _server = null!;
    private OnlinePlayer _anna = null!, _bob = null!, _cleo = null!;

    public async Task InitializeAsync()
    {
        _server = await RunningServer.StartAsync();
        _anna = await (await _server.NewPlayerAsync()).EnterLobbyAsync();
        _bob = await (await _server.NewPlayerAsync()).EnterLobbyAsync();
        _cleo = await (await _server.NewPlayerAsync()).EnterLobbyAsync();
    }

    public async Task DisposeAsync() => await _server.DisposeAsync();

    [Fact]
    public async Task WhoEntersTheLobbySeesARoomThatWasJustCreated()
    {
        // A fresh server without other players or earlier lists. The single receive within
        // EnterLobbyAsync must already bring the room, without any time passing.
        await using var server = await RunningServer.StartAsync();
        var host = await (await server.NewPlayerAsync()).EnterLobbyAsync();
        var room = await host.OpenRoomAsync();

        var follower = await (await server.NewPlayerAsync()).EnterLobbyAsync();

        Assert.Contains(follower.Listed, listed => listed.Name == room);
    }

    [Fact]
    public async Task TheLobbyListsARoomFromItsShowingToItsEnd()
    {
        var name = NewId();
        // Covers three cases: a lobby key with a value, a lobby key whose value is null, and a
        // property that is not for the lobby.
        var properties = new Dictionary<string, string?> { ["GAME"] = "BW", ["MAP"] = null, ["OWN"] = "x" };
        _anna.Rooms.CreateRoom(new RoomCreation(name, 4, properties, ["GAME", "MAP"]));
        // Changes of the list are looked for after a second has passed. A new room is neither open
        // nor visible, so the list stays empty.
        await PassAsync(1);
        Assert.Empty(_cleo.Listed);
        Assert.Equal("The room is closed.", await _bob.JoinAsync(name));

        _anna.Rooms.SetRoomFlags(isOpen: true, isVisible: true);
        await _anna.ReceiveAsync();
        Assert.Null(await _bob.JoinAsync(name));
        // Bob is not the master, so his flags must have no effect; the listing below is still
        // open.
        _bob.Rooms.SetRoomFlags(isOpen: false, isVisible: false);
        await PassAsync(1);
        // Showing the room and bob's joining fall within the same second and arrive as one listing
        // with two players.
        var listed = Assert.Single(_cleo.Listed);
        // The properties are passed back in because records compare dictionaries by reference;
        // their keys are checked separately.
        Assert.Equal(new RoomListing(name, IsOpen: true, MaxPlayers: 4, PlayerCount: 2, listed.Properties), listed);
        Assert.Equal(["GAME"], listed.Properties.Keys);
        Assert.Equal(["GAME", "OWN"], _bob.Rooms.Room!.Listing.Properties.Keys);

        _bob.Rooms.LeaveRoom();
        await _bob.ReceiveAsync();
        Assert.Equal(RoomClientState.InLobby, _bob.Rooms.State);
        // Listed is not cleared between steps, so this also shows that bob got no listing before
        // he joined.
        Assert.Equal(1, Assert.Single(_bob.Listed).PlayerCount);

        _anna.Rooms.LeaveRoom();
        await PassAsync(1);
        Assert.True(_cleo.Listed[^1].IsRemoved);
    }

    [Theory]
    [InlineData("us", OnlinePlayer.Version)]
    [InlineData(Region, "7.9")]
    public async Task OtherRegionsAndVersionsAreApart(string region, string version)
    {
        var room = await _anna.OpenRoomAsync();

        await _bob.EnterLobbyAsync(region, version);

        Assert.Empty(_bob.Listed);
        Assert.Equal("The room does not exist.", await _bob.JoinAsync(room));
    }

    /// <summary>
    /// Many empty keys and one long key must both be refused, so neither the number nor the length
    /// alone is enough to measure.
    /// </summary>
    [Theory]
    [InlineData(5000, 0)]
    [InlineData(1, 5000)]
    public async Task ARoomKeepsNoEndlessLobbyKeys(int count, int length)
    {
        _bob.Rooms.CreateRoom(new RoomCreation(NewId(), 2, [], [.. Enumerable.Repeat(new string('k', length), count)]));
        await _bob.ReceiveAsync();

        Assert.Equal(["The room's description is too long."], _bob.Events);
    }

    [Fact]
    public async Task TheServerKeepsTheRulesOfJoining()
    {
        // Bob names anna as the creator, which the server must check against his login.
        _bob.Rooms.CreateRoom(new RoomCreation(NewId(), 2, new() { [RoomCreation.CreatorKey] = _anna.Identify }, []));
        await _bob.ReceiveAsync();
        Assert.Equal(["You are not the room's creator."], _bob.Events);

        var room = await _anna.OpenRoomAsync(2, new() { [RoomCreation.PasswordKey] = RoomPassword.CreateVerifier("Sesam ö") });
        Assert.Equal("The password is wrong.", await _bob.JoinAsync(room));
        // The stored verifier must not work as a password, or whoever has seen the properties
        // could join with it.
        Assert.Equal("The password is wrong.", await _bob.JoinAsync(room, _anna.Rooms.Room!.Listing.Properties["PASSWORD"]));

        var twin = await _server.NewDeviceAsync();
        // A second connection with anna's session and device key, thus of the same account.
        await twin.Accounts.LoginWithDeviceAsync(_anna.SessionId, _anna.DeviceKey).Succeeds();
        twin.Rooms.Connect(Region, OnlinePlayer.Version);
        // A login alone does not open the rooms. The player id has to be claimed first, which the
        // next line does.
        await twin.ReceiveUntilAsync(() => twin.Events.Contains("NotLoggedIn"));
        await twin.Accounts.ClaimPlayerAsync(_anna.Identify).Succeeds();
        await twin.EnterLobbyAsync();
        // Tried with the right password while a place is still free, so that neither can be the
        // reason for the refusal.
        Assert.Equal("You are in this room already.", await twin.JoinAsync(room, "Sesam ö"));

        Assert.Null(await _bob.JoinAsync(room, "Sesam ö"));
        Assert.Equal("The room is full.", await _cleo.JoinAsync(room, "Sesam ö"));
    }

    [Fact]
    public async Task ARandomRoomHasTheWantedPropertiesAndFriendsAreFoundInIt()
    {
        var room = await _anna.OpenRoomAsync(properties: new() { ["GAME"] = "RP", ["PASSWORD"] = "" });
        _bob.Rooms.JoinRandomRoom(new() { ["GAME"] = "BW" });
        _cleo.Rooms.JoinRandomRoom(new() { ["GAME"] = "RP", ["PASSWORD"] = "" });
        await ExchangeAsync(_bob, _cleo);
        Assert.Equal(["No matching room was found."], _bob.Events);
        Assert.Equal(room, _cleo.Rooms.Room?.Name);

        var absent = NewId();
        IReadOnlyList<FriendState> friends = [];
        _bob.Rooms.FriendListUpdated += found => friends = found;
        _bob.Rooms.FindFriends([_cleo.Identify, _bob.Identify, absent]);
        await _bob.ReceiveAsync();
        // The answers keep the order of the question: cleo is online in a room, bob online in
        // none, and the last id is not online.
        Assert.Equal([new(_cleo.Identify, true, room), new(_bob.Identify, true, ""), new(absent, false, "")], friends);
    }

    [Fact]
    public async Task CallsReachTheirTargetsInOrderWithTheirSender()
    {
        await FillRoomAsync();
        var map = RandomNumberGenerator.GetBytes(3_000_000);

        _bob.Rooms.Call("all", CallTarget.All, 5);
        // A call to All reaches its own sender at once, before anything is exchanged with the
        // server.
        Assert.Equal(5, Assert.Single(_bob.Calls).IntegerAt(0));
        _bob.Rooms.Call("others", CallTarget.Others);
        _bob.Rooms.Call("master", CallTarget.Master);
        // Actor numbers follow the order of joining, so 3 is cleo. The null and the negative
        // number must arrive as they are.
        _bob.Rooms.Call("one", _bob.Rooms.Room!.Find(3)!, map, null, -1);
        _bob.Rooms.Call("last", CallTarget.Others);
        // The arguments alone fill the largest message, so nothing remains for the rest of the
        // call. It is refused on the spot and must not disturb the calls around it.
        Assert.False(_bob.Rooms.Call("too large", CallTarget.All, new byte[RoomWire.MaxMessageBytes]));
        _anna.Rooms.Call("own", CallTarget.Master);
        await ExchangeAsync(_bob, _anna, _cleo);

        // Anna is the master, so her own call reaches her locally, ahead of those from bob that
        // she has yet to receive.
        Assert.Equal(["own", "all", "others", "master", "last"], _anna.Calls.Select(call => call.Name));
        Assert.Equal(["all"], _bob.Calls.Select(call => call.Name));
        Assert.Equal(["all", "others", "one", "last"], _cleo.Calls.Select(call => call.Name));
        Assert.All(_cleo.Calls, call => Assert.Equal(new RoomMember(2, _bob.Identify), call.Sender));
        Assert.True(map.AsSpan().SequenceEqual(_cleo.Calls[2].BytesAt(0)));
        Assert.Equal([null, -1], _cleo.Calls[2].Arguments.Skip(1));
    }

    [Fact]
    public async Task AllMembersGetOrderedCallsInOneOrderWithOneTime()
    {
        await FillRoomAsync();
        OnlinePlayer[] members = [_anna, _bob, _cleo];
        for (var i = 0; i < 60; i++)
            members[i % 3].Rooms.Call("edit", CallTarget.Ordered, i);
        // Unlike calls to All, ordered ones do not reach their sender directly; their place is
        // known only when the server returns them.
        Assert.Empty(_bob.Calls);
        await ExchangeAsync(members);

        (int?, double)[] order = [.. _anna.Calls.Select(call => (call.IntegerAt(0), call.Time))];
        Assert.Equal(60, order.Length);
        // The times may repeat but must not go back.
        Assert.Equal(order.Select(call => call.Item2).Order(), order.Select(call => call.Item2));
        Assert.All(members, member => Assert.Equal(order, member.Calls.Select(call => (call.IntegerAt(0), call.Time))));
    }

    [Fact]
    public async Task APausedClientLosesNothingAndLearnsOfTheNewMasterInTurn()
    {
        await FillRoomAsync();
        var sentByMaster = new List<bool>();
        // Evaluated while each call is handled. Both values are true only if the change of the
        // master is handled between anna's call and bob's.
        _cleo.Rooms.CallReceived += call => sentByMaster.Add(call.Sender == _cleo.Rooms.Room!.Master);
        _cleo.Rooms.IsPaused = true;

        _anna.Rooms.Call("goodbye", CallTarget.Others);
        _anna.Rooms.Disconnect();
        // The server notices the cut connection a little later, so bob waits until he is the
        // master before he calls.
        await _bob.ReceiveUntilAsync(() => _bob.Rooms.Room!.IsMaster);
        _bob.Rooms.Call("hello", CallTarget.Others);
        await ExchangeAsync(_bob, _cleo, _anna);
        // While paused, cleo still receives messages but does not handle them.
        Assert.Empty(_cleo.Calls);

        _cleo.Rooms.IsPaused = false;
        _cleo.Rooms.Dispatch();
        Assert.Equal([true, true], sentByMaster);
        Assert.Equal(["1 left", "2 is master"], _cleo.Events);
        Assert.Equal(["left", "DisconnectByClientLogic"], _anna.Events[^2..]);
    }

    [Fact]
    public async Task ASilentMemberIsDisconnectedAfterATimeoutOfTenSeconds()
    {
        await FillRoomAsync();

        // Cleo is left out and so sends nothing. After nine seconds she must still be a member;
        // two more make eleven, beyond the timeout.
        for (var second = 0; second < 9; second++)
            await PassAsync(1, _anna, _bob);
        Assert.Equal(3, _anna.Rooms.Room!.Members.Count);
        Assert.Equal(9, _anna.Rooms.ServerTime);

        await PassAsync(2, _anna, _bob);
        await _anna.ReceiveUntilAsync(() => _anna.Events.Contains("3 left"));
        await _cleo.ReceiveUntilAsync(() => _cleo.Events.Contains("ConnectionLost"));
    }

    [Fact]
    public async Task AMasterWhoOnlySendsPingsIsReplacedByTheNextWhoPlays()
    {
        await FillRoomAsync();
        for (var second = 0; second < 12; second++)
        {
            _cleo.Rooms.Call("state", CallTarget.Others);
            await PassAsync(1);
        }
        // Bob sends no calls either, so he takes over first and loses the role again to cleo.
        Assert.All([_anna, _bob, _cleo], player => Assert.Equal(["2 is master", "3 is master"], player.Events[^2..]));
        // A replaced master goes to the end: 1, 2, 3 becomes 2, 3, 1 and then 3, 1, 2.
        Assert.Equal([3, 1, 2], _anna.Rooms.Room!.Members.Select(member => member.ActorNumber));

        _anna.Rooms.Call("awake", CallTarget.Master);
        await ExchangeAsync(_anna, _cleo);
        Assert.Equal("awake", _cleo.Calls[^1].Name);
    }

    [Fact]
    public async Task AMasterWhoseLargeCallStillArrivesStaysTheMaster()
    {
        var room = NewId();
        // A bare socket, because the test has to split one message into parts, which RoomClient
        // offers no way to do here.
        using var master = await (await _server.NewPlayerAsync()).OpenSocketAsync();
        await SendAsync(RoomWire.Write(RoomMessage.CreateRoom, new RoomCreation(room, 8, [], [])));
        await SendAsync(RoomWire.Write(RoomMessage.SetRoomFlags, new RoomFlags(IsOpen: true, IsVisible: true)));
        // The server may not have handled the creation yet, so joining is repeated and the
        // refusals are removed from the events.
        while (await _bob.JoinAsync(room) != null)
            _bob.Events.Clear();

        var call = RemoteCall.Write("profile", CallTarget.Others, 0, [new byte[1 << 20]]);
        foreach (var part in call.Chunk(call.Length / 4))
        {
            await SendAsync(part, isWhole: false);
            // Five seconds pass after each part, at least twenty in all, while a master who only
            // pings is replaced within twelve. Bob keeps playing, so he would be the next.
            for (var second = 0; second < 5; second++)
            {
                _bob.Rooms.Call("state", CallTarget.Others);
                await PassAsync(1, _bob);
            }
        }
        // An empty last part ends the message.
        await SendAsync([]);
        await _bob.ReceiveUntilAsync(() => _bob.Calls.Exists(received => received.Name == "profile"));
        Assert.DoesNotContain("2 is master", _bob.Events);

        Task SendAsync(byte[] bytes, bool isWhole = true) =>
            master.SendAsync(bytes, WebSocketMessageType.Binary, isWhole, default);
    }

    /// <summary>
    /// Joining in this order gives anna the number 1 and the role of master, bob 2 and cleo 3. The
    /// exchange at the end tells the earlier ones who came after them.
    /// </summary>
    private async Task FillRoomAsync()
    {
        var room = await _anna.OpenRoomAsync();
        await _bob.JoinAsync(room);
        await _cleo.JoinAsync(room);
        await ExchangeAsync(_anna, _bob, _cleo);
    }

    /// <summary>
    /// Without players it means all three. The first exchange handles what is pending at the old
    /// time, and the second tells the server the new one. For players who are left out, no time
    /// passes and nothing is sent.
    /// </summary>
    private async Task PassAsync(double seconds, params OnlinePlayer[] players)
    {
        players = players is [] ? [_anna, _bob, _cleo] : players;
        await ExchangeAsync(players);
        foreach (var player in players)
            player.ScriptTime += seconds;
        await ExchangeAsync(players);
    }
}
