using static Quorvanel.Services.ServiceErrorCode;

namespace Quorvanel.Server.Tests;

public sealed class FriendTests
{
    private static readonly string[] _manyMessages = ["--Limits:MessagesPerMinute=1000", "--Limits:StrangersMessagesPerHour=1000"];

    [Fact]
    public async Task MailIsDeliveredOnceAndInOrderWhateverTheServersClockSays()
    {
        await using var server = await RunningServer.StartAsync(_manyMessages);
        var (anna, bob) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        for (var i = 0; i < 110; i++)
        {
            if (i == 60)
                server.PassTime(TimeSpan.FromMinutes(-30));
            var mail = Chat(bob, $"{i}");
            await anna.Friends.SendAsync(mail).Succeeds();
            if (i % 10 == 0)
                await anna.Friends.SendAsync(mail).Succeeds();
        }

        var received = await ReadAllAsync(bob);

        Assert.Equal(Enumerable.Range(0, 110).Select(i => $"{i}"), received.Select(mail => mail.Message));
        Assert.Empty(await ReadAllAsync(bob, received[^1].Time));
        Assert.Equal(["108", "109"], (await ReadAllAsync(bob, received[^3].Time)).Select(mail => mail.Message));
        Assert.Empty(await ReadAllAsync(anna));
    }

    [Fact]
    public async Task NoMailIsMissedWhileOthersAreWriting()
    {
        await using var server = await RunningServer.StartAsync(_manyMessages);
        var reader = await server.NewPlayerAsync();
        var writers = new OnlinePlayer[6];
        for (var i = 0; i < writers.Length; i++)
            writers[i] = await server.NewPlayerAsync();
        var writing = Task.WhenAll(writers.Select(async writer =>
        {
            for (var i = 0; i < 30; i++)
                await writer.Friends.SendAsync(Chat(reader, $"{i}")).Succeeds();
        }));

        var received = new List<ReceivedMail>();
        for (var isLast = false; !isLast;)
        {
            isLast = writing.IsCompleted;
            received.AddRange(await ReadAllAsync(reader, received.LastOrDefault()?.Time ?? default));
        }

        await writing;
        Assert.All(writers, writer => Assert.Equal(
            Enumerable.Range(0, 30).Select(i => $"{i}"),
            received.Where(mail => mail.From == writer.Identify).Select(mail => mail.Message)));
    }

    [Fact]
    public async Task TheServerNamesTheSender()
    {
        await using var server = await RunningServer.StartAsync();
        var (anna, bob) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        await anna.Friends.SendAsync(new SentMail(OnlinePlayer.NewId(), bob.Identify, MailKind.Request, "'); --", "")).Succeeds();
        await anna.Accounts.SetQrvIdAsync(await anna.Table.DrawQrvIdAsync().Succeeds()).Succeeds();

        var request = Assert.Single(await ReadAllAsync(bob));

        Assert.Equal((anna.Identify, anna.Account.AccountId, "101002"), (request.From, request.AccountId, request.QrvId));
        Assert.Equal((MailKind.Request, "'); --", ""), (request.Kind, request.Name, request.Message));
    }

    [Fact]
    public async Task InvalidMailIsRefused()
    {
        await using var server = await RunningServer.StartAsync();
        var (anna, bob) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        var stranger = await server.NewDeviceAsync();

        await anna.Friends.SendAsync(Chat(stranger, "")).FailsWith(NotFound);
        await stranger.Friends.SendAsync(Chat(bob, "")).FailsWith(NotLoggedIn);
        await stranger.Accounts.LoginWithDeviceAsync(stranger.SessionId, stranger.DeviceKey).Succeeds();
        await stranger.Friends.SendAsync(Chat(bob, "")).FailsWith(NotAllowed);
        await stranger.Friends.ReadMailAsync(new MailQuery(default)).FailsWith(NotAllowed);
        await anna.Friends.SendAsync(Chat(bob, "") with { Id = "1" }).FailsWith(InvalidRequest);
        await anna.Friends.SendAsync(Chat(bob, "a\0b")).FailsWith(InvalidRequest);
        await anna.Friends.SendAsync(Chat(bob, new string('a', MailCalls.MaxMessageLength + 1))).FailsWith(InvalidRequest);
        Assert.Empty(await ReadAllAsync(bob));
    }

    [Fact]
    public async Task AFloodOfRequestsEndsAndAFriendIsStillHeard()
    {
        await using var server = await RunningServer.StartAsync("--Limits:FriendRequestsPerHour=3");
        var (anna, bob, flooder) = (await server.NewPlayerAsync(), await server.NewPlayerAsync(), await server.NewPlayerAsync());
        for (var i = 0; i < 3; i++)
            await flooder.Friends.SendAsync(Chat(anna, "") with { Kind = MailKind.Request }).Succeeds();
        await flooder.Friends.SendAsync(Chat(anna, "") with { Kind = MailKind.Request }).FailsWith(TooManyAttempts);

        await bob.Friends.SendAsync(Chat(anna, "Hi")).Succeeds();

        Assert.Equal("Hi", (await ReadAllAsync(anna))[^1].Message);
    }

    [Fact]
    public async Task PlayersSetOnlyTheirOwnPresence()
    {
        await using var server = await RunningServer.StartAsync();
        var (anna, bob) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        await bob.Friends.GetPresenceAsync(anna.Identify).FailsWith(NotFound);
        var inRoom = new Presence("eu", "7.8", OnlinePlayer.NewId(), "Änna's room", "TR");
        await anna.Friends.SetPresenceAsync(inRoom with { RoomName = "" }).Succeeds();
        await anna.Friends.SetPresenceAsync(inRoom).Succeeds();
        await bob.Friends.SetPresenceAsync(inRoom with { Region = "us" }).Succeeds();

        var report = await bob.Friends.GetPresenceAsync(anna.Identify).Succeeds();

        Assert.Equal((inRoom, anna.Account.AccountId), (report.Presence, report.AccountId));
        Assert.InRange(report.Time, DateTime.UtcNow.AddMinutes(-5), DateTime.UtcNow.AddMinutes(5));
        await anna.Friends.SetPresenceAsync(inRoom with { Game = new string('a', 999) }).FailsWith(InvalidRequest);
    }

    private static SentMail Chat(OnlinePlayer to, string text) =>
        new(OnlinePlayer.NewId(), to.Identify, MailKind.Chat, Message: text);

    /// <summary>Returns all mail received after a time, oldest first.</summary>
    private static async Task<List<ReceivedMail>> ReadAllAsync(OnlinePlayer player, DateTime after = default)
    {
        var mails = new List<ReceivedMail>();
        for (var count = MailCalls.PageSize; count == MailCalls.PageSize;)
        {
            var page = await player.Friends.ReadMailAsync(new MailQuery(mails.LastOrDefault()?.Time ?? after)).Succeeds();
            mails.AddRange(page);
            count = page.Length;
        }
        return mails;
    }
}
