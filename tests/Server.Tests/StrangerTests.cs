/*
 * Checks that limits are counted by network address, so that many accounts at one address can't
 * exhaust what others need. Players from RunningServer share one address, and OtherAddress acts
 * for a player from a different one. The usual path is to start a server with a low limit, let the
 * strangers run into it, and then show that a call from elsewhere still succeeds. Where rooms are
 * listed, ScriptTime moves the clock, so that rates don't depend on the speed of the machine.
 */
using System.Net;
using System.Net.WebSockets;
using static Quorvanel.Services.ObjectBucket;
using static Quorvanel.Services.ServiceErrorCode;

namespace Quorvanel.Server.Tests;

/// <summary>With many accounts at one address, strangers can't use up what the players at other addresses need.</summary>
public sealed class StrangerTests
{
    private const int Megabyte = 1 << 20;

    /// <summary>
    /// The two addresses agree in their first 56 bits: the fourth group is 0 in one and 00ff in the
    /// other. A limit per single address would be useless, as a customer has a great many of them.
    /// </summary>
    [Fact]
    public void AllIpv6AddressesOfACustomerCountAsOne() => Assert.Equal(
        AttemptLimits.NetworkOf(IPAddress.Parse("2001:db8:1::1")), AttemptLimits.NetworkOf(IPAddress.Parse("2001:db8:1:ff::")));

    [Fact]
    public async Task TheyLeaveMemoryForTheMapsOfOthers()
    {
        await using var server = await RunningServer.StartAsync("--Limits:RoomMegabytes=64");
        var uploaded = 0;
        // PutAsync returns null on success and the error's text otherwise, so this counts the maps
        // that were taken.
        for (var i = 0; i < 5; i++)
            uploaded += await PutMapAsync(await server.NewPlayerAsync()) == null ? 1 : 0;
        // Three maps of 8 MB make 24 MB. The fourth would bring the address to 32 MB of the 64 MB
        // and is refused, though each map comes from a new account with its own room.
        Assert.Equal(3, uploaded);

        var honest = await server.NewPlayerAsync();
        using var elsewhere = new OtherAddress(honest);
        var map = $"{await (await honest.EnterLobbyAsync()).OpenRoomAsync()}/server.dat";
        // 12 MB on top of the 24 MB held by the strangers still fits into the 64 MB.
        Assert.Equal(HttpStatusCode.OK, await elsewhere.PutAsync(RoomsData(OnlinePlayer.Region), map, new byte[12 * Megabyte]));

        static async Task<string?> PutMapAsync(OnlinePlayer stranger)
        {
            var room = await (await stranger.EnterLobbyAsync()).OpenRoomAsync();
            return await stranger.PutAsync(RoomsData(OnlinePlayer.Region), $"{room}/server.dat", new byte[8 * Megabyte]);
        }
    }

    [Fact]
    public async Task TheirUnfinishedCallsLeaveMemoryForTheMapsOfOthers()
    {
        await using var server = await RunningServer.StartAsync("--Limits:RoomMegabytes=64");
        var attacks = new List<(ClientWebSocket Socket, Task Sending)>();
        // Twelve calls of 8 MB offer 96 MB, more than the whole limit of 64 MB. The sends are kept
        // as tasks and not awaited here, because they may hang once the server stops reading.
        for (var i = 0; i < 12; i++)
        {
            var socket = await (await server.NewPlayerAsync()).OpenSocketAsync();
            attacks.Add((socket, SendHalfACallAsync(socket)));
        }
        var honest = await (await server.NewPlayerAsync()).EnterLobbyAsync();
        // Without this wait the honest map could arrive before the strangers have taken any
        // memory, and the test would prove nothing.
        await honest.ReceiveUntilAsync(() => server.RoomMemory > 24 * Megabyte);

        using var elsewhere = new OtherAddress(honest);
        var map = $"{await honest.OpenRoomAsync()}/server.dat";
        Assert.Equal(HttpStatusCode.OK, await elsewhere.PutAsync(RoomsData(OnlinePlayer.Region), map, new byte[8 * Megabyte]));

        // Disposing of the sockets ends the sends that still hang. Only then can the tasks be
        // awaited.
        attacks.ForEach(attack => attack.Socket.Dispose());
        await Task.WhenAll(attacks.Select(attack => attack.Sending));

        static async Task SendHalfACallAsync(ClientWebSocket socket)
        {
            var creation = RoomWire.Write(RoomMessage.CreateRoom, new RoomCreation(OnlinePlayer.NewId(), 2, [], []));
            var call = RemoteCall.Write("map", CallTarget.Others, 0, [new byte[8 * Megabyte]]);
            try
            {
                await socket.SendAsync(creation, WebSocketMessageType.Binary, endOfMessage: true, default);
                // With endOfMessage false the server has to hold what has arrived and wait for a
                // rest that never comes.
                await socket.SendAsync(call, WebSocketMessageType.Binary, endOfMessage: false, default);
            }
            catch (Exception problem) when (problem is WebSocketException or ObjectDisposedException or OperationCanceledException)
            {
                // The server reads no more, and the test is over.
            }
        }
    }

    /// <summary>
    /// Here the memory goes to answers. Twelve sockets ask 350 times each, 4,200 questions in all,
    /// and read nothing, so the answers pile up on the server's side. The questions name as many
    /// friends as RoomWire.MaxFriends allows.
    /// </summary>
    [Fact]
    public async Task WhatTheyDoNotReadLeavesMemoryForTheMapsOfOthers()
    {
        await using var server = await RunningServer.StartAsync("--Limits:RoomMegabytes=16");
        string[] friends = [.. Enumerable.Range(0, RoomWire.MaxFriends).Select(_ => OnlinePlayer.NewId())];
        var question = RoomWire.Write(RoomMessage.FindFriends, friends);
        var sockets = new List<ClientWebSocket>();
        for (var i = 0; i < 12; i++)
            sockets.Add(await (await server.NewPlayerAsync()).OpenSocketAsync());
        // The sends have to finish before the honest player comes. A socket is done when it has
        // sent its questions or the server has closed it.
        await Task.WhenAll(sockets.Select(AskAsync));

        var honest = await (await server.NewPlayerAsync()).EnterLobbyAsync();
        using var elsewhere = new OtherAddress(honest);
        var map = $"{await honest.OpenRoomAsync()}/server.dat";
        Assert.Equal(HttpStatusCode.OK, await elsewhere.PutAsync(RoomsData(OnlinePlayer.Region), map, new byte[3 * Megabyte]));
        sockets.ForEach(socket => socket.Dispose());

        async Task AskAsync(ClientWebSocket socket)
        {
            try
            {
                for (var asked = 0; asked < 350; asked++)
                    await socket.SendAsync(question, WebSocketMessageType.Binary, endOfMessage: true, default);
            }
            catch (WebSocketException)
            {
                // The server has ended the connection.
            }
        }
    }

    /// <summary>
    /// Makes the list of rooms come to exactly LargePieces.Size bytes, an edge case for code that
    /// handles data in pieces of that size, and then checks that a map still comes back byte for
    /// byte.
    /// </summary>
    [Fact]
    public async Task TheLengthOfTheirListDamagesNoMap()
    {
        await using var server = await RunningServer.StartAsync();
        var listed = new List<RoomListing>();
        for (var i = 0; i < 18; i++)
        {
            var stranger = await server.NewPlayerAsync();
            // Spreads the creation of the rooms over 8.5 s of scripted time.
            stranger.ScriptTime = i / 2.0;
            listed.Add(new RoomListing(OnlinePlayer.NewId(), true, 8, 1, new() { ["NAME"] = "" }));
            // The room is already in the list with an empty NAME, so its own overhead is counted.
            // Each letter then adds one byte. Early rooms take the full 3,700 letters, a later one
            // takes just what is missing, and any after it would make the list too long, which the
            // check after the loop would show.
            var missing = LargePieces.Size - ListMessage().Length;
            listed[^1].Properties["NAME"] = new string('a', Math.Min(missing, 3700));
            // The real room gets the name and properties of the listing, so that the server's list
            // is as long as the one computed here.
            await (await stranger.EnterLobbyAsync()).OpenRoomAsync(properties: listed[^1].Properties!, name: listed[^1].Name);
        }
        Assert.Equal(LargePieces.Size, ListMessage().Length);

        var honest = await (await server.NewPlayerAsync()).EnterLobbyAsync();
        // Goes into and out of a room twenty times, so that the lobby is entered again and again
        // while the list has this length.
        for (var visit = 0; visit < 20; visit++)
        {
            honest.Rooms.CreateRoom(new RoomCreation(OnlinePlayer.NewId(), 2, [], []));
            await honest.ReceiveAsync();
            honest.Rooms.LeaveRoom();
            await honest.ReceiveAsync();
        }
        var map = new byte[Megabyte];
        // Random bytes show damage that a map of zeros could hide. The fixed seed gives the same
        // map on each run.
        new Random(1).NextBytes(map);
        var key = $"{await honest.OpenRoomAsync()}/server.dat";
        Assert.Null(await honest.PutAsync(RoomsData(OnlinePlayer.Region), key, map));
        Assert.Equal(map, (await honest.GetAsync(RoomsData(OnlinePlayer.Region), key)).Data);

        // Reads the list anew at each call, so the length follows the rooms and names added so
        // far.
        byte[] ListMessage() => RoomWire.Write(RoomMessage.EnteredLobby, listed.ToArray());
    }

    /// <summary>
    /// Visitors from elsewhere join and leave four rooms over and over, which changes the number of
    /// members each time. The hosts' address must not pay for that.
    /// </summary>
    [Fact]
    public async Task TheirVisitsDoNotKeepOthersFromCreatingRooms()
    {
        await using var server = await RunningServer.StartAsync();
        var properties = new Dictionary<string, string?> { ["NAME"] = new string('a', 3700) };
        var visits = new List<(OnlinePlayer Host, ClientWebSocket Stranger)>();
        for (var i = 0; i < 4; i++)
        {
            var host = await (await server.NewPlayerAsync()).EnterLobbyAsync();
            await host.OpenRoomAsync(properties: properties);
            using var elsewhere = new OtherAddress(await server.NewPlayerAsync());
            visits.Add((host, await elsewhere.OpenSocketAsync()));
        }

        for (var tick = 1; tick <= 40; tick++)
        {
            foreach (var (host, stranger) in visits)
            {
                // Odd ticks join and even ticks leave, so the host sees 2 members after tick 1 and
                // 1 after tick 2. Over 40 ticks each room gets 20 visits.
                var move = tick % 2 == 1
                    ? RoomWire.Write(RoomMessage.JoinRoom, new RoomJoin(host.Rooms.Room!.Name, ""))
                    : [(byte)RoomMessage.LeaveRoom];
                await stranger.SendAsync(move, WebSocketMessageType.Binary, endOfMessage: true, default);
                // Waiting for the host to see each move keeps the moves in step with the scripted
                // clock.
                await host.ReceiveUntilAsync(() => host.Rooms.Room!.Members.Count == 1 + tick % 2);
                // A quarter of a second passes with each tick, 10 s in all.
                host.ScriptTime = tick / 4.0;
            }
        }

        // This player has the same address as the hosts, so the creation would fail if the visits
        // had used up what that address may do.
        await (await (await server.NewPlayerAsync()).EnterLobbyAsync()).OpenRoomAsync();
        visits.ForEach(visit => visit.Stranger.Dispose());
    }

    [Fact]
    public async Task TheirRoomsLeaveTheListToOthers()
    {
        await using var server = await RunningServer.StartAsync();
        var watcher = await (await server.NewPlayerAsync()).EnterLobbyAsync();
        var strangers = new List<OnlinePlayer>();
        for (var i = 0; i < 10; i++)
            strangers.Add(await (await server.NewPlayerAsync()).EnterLobbyAsync());

        // In 15 s each room is opened and closed, or ended and created anew, four times a second.
        var properties = new Dictionary<string, string?> { ["NAME"] = new string('\u0001', 500) };
        // Strangers with even numbers replace their room at each tick, and those with odd numbers
        // keep the first one and only switch it between open and closed.
        for (var tick = 0; tick < 60; tick++)
        {
            foreach (var (number, stranger) in strangers.Index())
            {
                if (number % 2 == 0)
                    stranger.Rooms.LeaveRoom();
                if (number % 2 == 0 || tick == 0)
                    stranger.Rooms.CreateRoom(new RoomCreation(OnlinePlayer.NewId(), 2, properties, ["NAME"]));
                stranger.Rooms.SetRoomFlags(isOpen: tick % 2 == 0, isVisible: true);
                await stranger.ReceiveAsync();
            }
            watcher.ScriptTime += 0.25;
            await watcher.ReceiveAsync();
        }
        // JSON writes the control character as six characters, so each listing has a little over
        // 3,000. The 600 flag changes would come to about 1.8 million if each were announced. The
        // lower bound shows that the strangers were heard at all, the upper one that they were
        // held back.
        Assert.InRange(watcher.Listed.Sum(room => ServiceJson.Write(new[] { room }).Length), 100_000, 500_000);

        using var elsewhere = new OtherAddress(await server.NewPlayerAsync());
        using var socket = await elsewhere.OpenSocketAsync();
        var honest = new RoomCreation(OnlinePlayer.NewId(), 2, [], []);
        // This room is created over a bare socket, because the connection itself has to come from
        // the other address.
        await socket.SendAsync(RoomWire.Write(RoomMessage.CreateRoom, honest), WebSocketMessageType.Binary, true, default);
        var flags = new RoomFlags(IsOpen: true, IsVisible: true);
        await socket.SendAsync(RoomWire.Write(RoomMessage.SetRoomFlags, flags), WebSocketMessageType.Binary, true, default);
        // A visit from their address must not make the announcement of the room wait.
        strangers[1].Rooms.LeaveRoom();
        // The join is repeated within the condition, as the server may not have handled the
        // creation of the room when the first attempt arrives.
        await strangers[1].ReceiveUntilAsync(() =>
        {
            strangers[1].Rooms.JoinRoom(honest.Name);
            return strangers[1].Rooms.Room?.Name == honest.Name;
        });
        var end = watcher.ScriptTime + 0.3;
        // The condition also moves the clock: each look adds 0.01 s. The room has to be listed
        // within 0.3 s of scripted time, after about 30 looks, or the range check fails the test.
        await watcher.ReceiveUntilAsync(() =>
        {
            Assert.InRange(watcher.ScriptTime += 0.01, 0, end);
            return watcher.Listed.Exists(room => room.Name == honest.Name);
        });
    }

    [Fact]
    public async Task TheyLeaveRoomOnTheDisk()
    {
        await using var server = await RunningServer.StartAsync("--Limits:MegabytesPerDay=2");
        var (first, second) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        // One byte more than half of the 2 MB, so that another megabyte from the same address is
        // one byte too many.
        Assert.Null(await first.PutAsync(PlayerData, first.BackupKey, new byte[Megabyte + 1]));

        // A second account doesn't help, as the day's bytes are counted for the address.
        // UploadAsync is used here to compare the whole error and not just its text.
        var refused = await second.UploadAsync(PlayerData, second.BackupKey, new byte[Megabyte]);
        Assert.Equal(
            new ServiceError(ServiceErrorCode.ServerFailed, "The players at this address have stored too much today."), refused.Error);

        // What replaces something of the same size takes no more room.
        for (byte i = 0; i < 3; i++)
            Assert.Null(await first.PutAsync(PlayerData, first.BackupKey, [.. new byte[Megabyte], i]));
        using var elsewhere = new OtherAddress(second);
        // The same player and the same backup are accepted from elsewhere, so the refusal depended
        // on the address and not on the account.
        Assert.Equal(HttpStatusCode.OK, await elsewhere.PutAsync(PlayerData, second.BackupKey, new byte[Megabyte]));
    }

    /// <summary>
    /// Small database rows count towards the daily limit too. Claims of players use up the 1 MB,
    /// and then other kinds of writes from that address have to fail as well.
    /// </summary>
    [Fact]
    public async Task TheirRowsLeaveRoomOnTheDisk()
    {
        await using var server = await RunningServer.StartAsync("--Limits:MegabytesPerDay=1");
        var (author, stranger) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        var document = await WorkshopTests.ShareAsync(author);
        // The purchase is made while there is still room. The same call is refused further down.
        await stranger.Table.Workshop.PurchaseAsync(WorkshopTests.Purchase(document)).Succeeds();

        var claims = 0;
        // Counts the claims until one fails. The check within the loop ends the test if no limit
        // ever applies.
        for (; !(await stranger.Accounts.ClaimPlayerAsync(OnlinePlayer.NewId())).Failed; claims++)
            Assert.InRange(claims, 0, 400);
        // Fewer than 100 claims would mean that the limit hinders ordinary use. The bounds allow a
        // claim to count for roughly 2.5 to 10 KB of the 1 MB.
        Assert.InRange(claims, 100, 400);

        // A little may be left for the first of these calls.
        for (var i = 0; i < 2; i++)
            await author.Table.Workshop.WithdrawAsync(new EarningsWithdrawal(OnlinePlayer.NewId(), 1));
        // The rest was too small for another claim but may hold a smaller row, so two withdrawals
        // go unchecked and only the third must fail.
        await author.Table.Workshop.WithdrawAsync(new EarningsWithdrawal(OnlinePlayer.NewId(), 1)).FailsWith(TooManyAttempts);
        var chat = new SentMail(OnlinePlayer.NewId(), author.Identify, MailKind.Chat, Message: new string('\u4e2d', 500));
        await stranger.Friends.SendAsync(chat).FailsWith(TooManyAttempts);
        await stranger.Accounts.SetProfileAsync(new PublicProfile(null, new string('a', 9000))).FailsWith(TooManyAttempts);
        await stranger.Table.Workshop.PurchaseAsync(WorkshopTests.Purchase(document)).FailsWith(TooManyAttempts);
        await stranger.Table.Workshop.FollowAsync(author.SessionId).FailsWith(TooManyAttempts);

        // Everybody can still log in and play, and write from elsewhere.
        await author.LogInAsync();
        await (await author.EnterLobbyAsync()).OpenRoomAsync();
        using var elsewhere = new OtherAddress(author);
        // The refused chat goes through from the other address, now sent by the author to the
        // stranger.
        Assert.Equal(HttpStatusCode.OK, await elsewhere.CallAsync(MailCalls.Send, chat with { To = stranger.Identify }));
    }

    /// <summary>
    /// A body that has been announced but not sent must already count. Otherwise many open uploads
    /// could together exceed the limit.
    /// </summary>
    [Fact]
    public async Task TheirUnfinishedBackupsLeaveRoomOnTheDisk()
    {
        await using var server = await RunningServer.StartAsync("--Limits:MegabytesPerDay=2");
        var (first, second) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        using var request = new HttpRequestMessage(HttpMethod.Put, PlayerData.AddressOf(server.Address, first.BackupKey));
        request.Content = new UnfinishedContent(Megabyte + 1);
        // The signature covers the hash of an empty body, though the announced length is over 1
        // MB. The body never reaches its end, so the upload stays open.
        RequestSigner.Sign(request, RequestSigner.Hash([]), PlayerData.SigningRegion, first.Link.Credentials!.Keys, first.Link.Now);
        using var end = new CancellationTokenSource();
        var sending = first.Link.Http!.SendAsync(request, end.Token);
        // The file in the incoming folder shows that the server has begun the upload. Before that,
        // the second player's backup might be accepted.
        await first.ReceiveUntilAsync(() => Directory.GetFiles(Path.Combine(server.Folder, "incoming")).Length > 0);

        // Both bodies together are one byte over 2 MB. The text differs from that for a used-up
        // day, as here the room is only taken for now.
        Assert.Equal("The server has no room for it now.", await second.PutAsync(PlayerData, second.BackupKey, new byte[Megabyte]));

        using var elsewhere = new OtherAddress(second);
        Assert.Equal(HttpStatusCode.OK, await elsewhere.PutAsync(PlayerData, second.BackupKey, new byte[Megabyte]));
        // The request can't finish by itself, so it is cancelled, and its exception is awaited to
        // leave no task behind.
        end.Cancel();
        await Assert.ThrowsAnyAsync<OperationCanceledException>(() => sending);
    }

    [Fact]
    public async Task TheyDoNotBuryAPlayersMail()
    {
        await using var server = await RunningServer.StartAsync("--Limits:StrangersMessagesPerHour=3");
        var (anna, friend) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        // Anna writes to the friend first, which is why the friend's messages are later not
        // counted as a stranger's.
        await anna.Friends.SendAsync(Chat(friend)).Succeeds();
        var delivered = 0;
        for (var i = 0; i < 8; i++)
        {
            var stranger = await server.NewPlayerAsync();
            delivered += (await stranger.Friends.SendAsync(Chat(anna) with { Kind = MailKind.Request })).Failed ? 0 : 1;
            // Who is declined is a stranger still.
            await anna.Friends.SendAsync(Chat(stranger) with { Kind = MailKind.Response });
            // Each of the 8 strangers tries a request and a chat. Of these 16 messages only 3
            // arrive, as new accounts at one address share the hourly limit.
            delivered += (await stranger.Friends.SendAsync(Chat(anna))).Failed ? 0 : 1;
        }
        Assert.Equal(3, delivered);

        // The strangers have used up the limit of their address, and the friend shares it, yet
        // these five messages arrive.
        for (var i = 0; i < 5; i++)
            await friend.Friends.SendAsync(Chat(anna)).Succeeds();
        using var elsewhere = new OtherAddress(await server.NewPlayerAsync());
        Assert.Equal(HttpStatusCode.OK, await elsewhere.CallAsync(MailCalls.Send, Chat(anna)));
        // 3 from strangers, 5 from the friend and 1 from elsewhere. The mailbox has to agree with
        // what the senders were told.
        Assert.Equal(3 + 5 + 1, (await anna.Friends.ReadMailAsync(new MailQuery(default)).Succeeds()).Length);

        static SentMail Chat(OnlinePlayer to) => new(OnlinePlayer.NewId(), to.Identify, MailKind.Chat, Message: "Hi");
    }

    [Fact]
    public async Task TheyCountLittleInTheWorkshop()
    {
        await using var server = await RunningServer.StartAsync("--Limits:DownloadsPerDay=2", "--Limits:PublicationsPerDay=3");
        var author = await server.NewPlayerAsync();
        var document = await WorkshopTests.ShareAsync(author, price: 30);

        // Each of the four buyers pays 30 coins once, and buying the same document again costs
        // nothing.
        for (var i = 0; i < 4; i++)
        {
            var buyer = await server.NewPlayerAsync();
            Assert.Equal(30, (await buyer.Table.Workshop.PurchaseAsync(WorkshopTests.Purchase(document)).Succeeds()).Coins);
            Assert.Equal(0, (await buyer.Table.Workshop.PurchaseAsync(WorkshopTests.Purchase(document)).Succeeds()).Coins);
        }

        Assert.Equal(2, (await author.Table.Workshop.GetAsync(document.Type, document.Id).Succeeds()).Downloads);
        // Only two of the four purchases count for the author, which gives 2 downloads and 2 × 30
        // = 60 coins. Extra accounts at one address can't raise this further.
        Assert.Equal(new AuthorSummary(0, 2, 60), await author.Table.Workshop.GetSummaryAsync(author.SessionId).Succeeds());

        await WorkshopTests.ShareAsync(author);
        var update = new DocumentPublication(document.Type, document.Id, "Sword", "Author", 30);
        await author.Table.Workshop.UpdateAsync(update).Succeeds();
        // Updates count as publications: two documents and one update make the 3 allowed per day,
        // so the second update is refused.
        await author.Table.Workshop.UpdateAsync(update).FailsWith(TooManyAttempts);
    }

    /// <summary>A body of which only the length is sent.</summary>
    private sealed class UnfinishedContent(int length) : HttpContent
    {
        protected override async Task SerializeToStreamAsync(Stream stream, TransportContext? context, CancellationToken cancel)
        {
            // Flushing sends the headers out, so that the server learns of the upload although no
            // byte of the body follows.
            await stream.FlushAsync(cancel);
            // Ends only by cancellation, which keeps the request open for as long as the test
            // needs it.
            await Task.Delay(Timeout.Infinite, cancel);
        }

        protected override Task SerializeToStreamAsync(Stream stream, TransportContext? context) =>
            SerializeToStreamAsync(stream, context, default);

        protected override bool TryComputeLength(out long result)
        {
            // A known length is sent as the Content-Length header. Without it the server could not
            // tell how much room the upload will take.
            result = length;
            return true;
        }
    }
}
