using System.Net;
using static Quorvanel.Services.ObjectBucket;
using static Quorvanel.Services.ServiceErrorCode;

namespace Quorvanel.Server.Tests;

/// <summary>With many accounts at one address, strangers can't use up what the players at other addresses need.</summary>
public sealed class StrangerTests
{
    private const int Megabyte = 1 << 20;

    [Fact]
    public async Task TheyLeaveMemoryForTheMapsOfOthers()
    {
        await using var server = await RunningServer.StartAsync("--Limits:RoomMegabytes=32");
        var uploaded = 0;
        for (var i = 0; i < 5; i++)
            uploaded += await PutMapAsync(await server.NewPlayerAsync()) == null ? 1 : 0;
        Assert.Equal(2, uploaded);

        var honest = await server.NewPlayerAsync();
        using var elsewhere = new OtherAddress(honest);
        var map = $"{await (await honest.EnterLobbyAsync()).OpenRoomAsync()}/server.dat";
        Assert.Equal(HttpStatusCode.OK, await elsewhere.PutAsync(RoomsData(OnlinePlayer.Region), map, new byte[12 * Megabyte]));

        static async Task<string?> PutMapAsync(OnlinePlayer stranger)
        {
            var room = await (await stranger.EnterLobbyAsync()).OpenRoomAsync();
            return await stranger.PutAsync(RoomsData(OnlinePlayer.Region), $"{room}/server.dat", new byte[8 * Megabyte]);
        }
    }

    [Fact]
    public async Task TheyLeaveRoomOnTheDisk()
    {
        await using var server = await RunningServer.StartAsync("--Limits:MegabytesPerDay=2");
        var (first, second) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        Assert.Null(await first.PutAsync(PlayerData, first.BackupKey, new byte[Megabyte + 1]));

        Assert.Equal("403 QuotaExceeded", await second.PutAsync(PlayerData, second.BackupKey, new byte[Megabyte]));

        // What replaces something of the same size takes no more room.
        for (byte i = 0; i < 3; i++)
            Assert.Null(await first.PutAsync(PlayerData, first.BackupKey, [.. new byte[Megabyte], i]));
        using var elsewhere = new OtherAddress(second);
        Assert.Equal(HttpStatusCode.OK, await elsewhere.PutAsync(PlayerData, second.BackupKey, new byte[Megabyte]));
    }

    [Fact]
    public async Task TheyDoNotBuryAPlayersMail()
    {
        await using var server = await RunningServer.StartAsync("--Limits:StrangersMessagesPerHour=3");
        var (anna, friend) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        await anna.Friends.SendAsync(Chat(friend)).Succeeds();
        var delivered = 0;
        for (var i = 0; i < 8; i++)
        {
            var stranger = await server.NewPlayerAsync();
            delivered += (await stranger.Friends.SendAsync(Chat(anna) with { Kind = MailKind.Request })).Failed ? 0 : 1;
            // Who is declined is a stranger still.
            await anna.Friends.SendAsync(Chat(stranger) with { Kind = MailKind.Response });
            delivered += (await stranger.Friends.SendAsync(Chat(anna))).Failed ? 0 : 1;
        }
        Assert.Equal(3, delivered);

        for (var i = 0; i < 5; i++)
            await friend.Friends.SendAsync(Chat(anna)).Succeeds();
        using var elsewhere = new OtherAddress(await server.NewPlayerAsync());
        Assert.Equal(HttpStatusCode.OK, await elsewhere.CallAsync(MailCalls.Send, Chat(anna)));
        Assert.Equal(3 + 5 + 1, (await anna.Friends.ReadMailAsync(new MailQuery(default)).Succeeds()).Length);

        static SentMail Chat(OnlinePlayer to) => new(OnlinePlayer.NewId(), to.Identify, MailKind.Chat, Message: "Hi");
    }

    [Fact]
    public async Task TheyCountLittleInTheWorkshop()
    {
        await using var server = await RunningServer.StartAsync("--Limits:DownloadsPerDay=2", "--Limits:PublicationsPerDay=3");
        var author = await server.NewPlayerAsync();
        var document = await WorkshopTests.ShareAsync(author, price: 30);

        for (var i = 0; i < 4; i++)
        {
            var buyer = await server.NewPlayerAsync();
            Assert.Equal(30, (await buyer.Table.Workshop.PurchaseAsync(WorkshopTests.Purchase(document)).Succeeds()).Coins);
            Assert.Equal(0, (await buyer.Table.Workshop.PurchaseAsync(WorkshopTests.Purchase(document)).Succeeds()).Coins);
        }

        Assert.Equal(2, (await author.Table.Workshop.GetAsync(document.Type, document.Id).Succeeds()).Downloads);
        Assert.Equal(new AuthorSummary(0, 2, 60), await author.Table.Workshop.GetSummaryAsync(author.SessionId).Succeeds());

        await WorkshopTests.ShareAsync(author);
        var update = new DocumentPublication(document.Type, document.Id, "Sword", "Author", 30);
        await author.Table.Workshop.UpdateAsync(update).Succeeds();
        await author.Table.Workshop.UpdateAsync(update).FailsWith(TooManyAttempts);
    }
}
