/*
 * Exercises the workshop through running servers, using only the calls a player's client can make.
 * A test starts a server, creates players on it, lets an author upload and share a document, and
 * then acts on it as a buyer, reader or thief. ShareAsync, Publish and Purchase build requests
 * that are valid as they stand, so a test that expects a refusal changes one thing and names the
 * error code. Coins, downloads and followers are read back from the server afterwards, so what is
 * checked is the stored state as well as the responses.
 */
using static Quorvanel.Services.ServiceErrorCode;

namespace Quorvanel.Server.Tests;

public sealed class WorkshopTests
{
    /// <summary>
    /// Upload folder, publication and list query must name the same type, or a shared document
    /// would not be found again.
    /// </summary>
    private const string Type = "Weapon";

    [Fact]
    public async Task TwoHundredBuyersAtOnceLeaveTheExactFigures()
    {
        const int buyers = 200, price = 30;
        // Both servers get the same storage and key, so a document shared through the first can be
        // bought through the second. The test creates 201 accounts and sends 400 purchase
        // requests, hence the raised limits.
        var (storage, key) = (Engines.NewStorage(), $"--Key={AccountRules.NewSecret()}");
        string[] options = [key, "--Limits:NewAccountsPerMinute=1000", "--Limits:DownloadsPerDay=1000"];
        await using var first = await RunningServer.StartOnAsync(storage, options);
        // SQLite only serves one process, so a second server is only tested with the engines.
        await using var second = Engines.AreThere ? await RunningServer.StartOnAsync(storage, options) : null;
        var author = await first.NewPlayerAsync();
        var document = await ShareAsync(author, price: price);

        await Task.WhenAll(Enumerable.Range(0, buyers).Select(async number =>
        {
            var buyer = await (number % 2 == 0 ? first : second ?? first).NewPlayerAsync();
            // Built once per buyer, because each call to Purchase makes a new id, and two ids
            // would be two purchases instead of one repeated.
            var purchase = Purchase(document);
            // The second request is a repetition, as by a game that was stopped before the first response arrived.
            var receipts = await Task.WhenAll(
                buyer.Table.Workshop.PurchaseAsync(purchase).Succeeds(), buyer.Table.Workshop.PurchaseAsync(purchase).Succeeds());
            Assert.All(receipts, receipt => Assert.Equal(price, receipt.Coins));
        }));

        Assert.Equal(buyers, (await author.Table.Workshop.GetAsync(Type, document.Id).Succeeds()).Downloads);
        // 200 purchases at 30 make 6000 coins. Counting the repeated requests as well would give
        // 400 downloads and 12000 coins.
        Assert.Equal(new AuthorSummary(0, buyers, buyers * price), await SummaryAsync(author));

        // Eight different ids each ask for the whole 6000, so these are rivals and not
        // repetitions. Exactly one may be paid, and the balance must end at 0, not below.
        var withdrawals = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => author.Table.Workshop.WithdrawAsync(
            new EarningsWithdrawal(OnlinePlayer.NewId(), buyers * price))));
        Assert.Single(withdrawals, withdrawal => !withdrawal.Failed);
        Assert.Equal(0, (await SummaryAsync(author)).Coins);
    }

    [Fact]
    public async Task AWithdrawalThatIsRepeatedPaysOnce()
    {
        await using var server = await RunningServer.StartAsync();
        var (author, buyer) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        var document = await ShareAsync(author);
        await buyer.Table.Workshop.PurchaseAsync(Purchase(document)).Succeeds();
        var order = new EarningsWithdrawal(OnlinePlayer.NewId(), 60);

        // The same id is sent three times and gets the same receipt each time, while the balance
        // falls only once, from 100 to 40.
        for (var i = 0; i < 3; i++)
            Assert.Equal(60, (await author.Table.Workshop.WithdrawAsync(order).Succeeds()).Coins);

        Assert.Equal(40, (await SummaryAsync(author)).Coins);
        // An id the author has already used must not hand the author's receipt to another player.
        await buyer.Table.Workshop.WithdrawAsync(order).FailsWith(InvalidRequest);
        var negative = new EarningsWithdrawal(OnlinePlayer.NewId(), -1);
        await author.Table.Workshop.WithdrawAsync(negative).FailsWith(InvalidRequest);
    }

    [Fact]
    public async Task NobodyTouchesAnothersDocumentOrCoins()
    {
        await using var server = await RunningServer.StartAsync();
        var (author, thief) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        var document = await ShareAsync(author);
        var publication = Publish(document.Id) with { Name = "Stolen" };
        // The thief's files lie under the thief's own session id, so the author's stay untouched.
        // With files in place, the refusal to share comes from the id being taken and not from
        // missing content.
        await UploadAsync(thief, document.Id);

        await thief.Table.Workshop.ShareAsync(publication).FailsWith(NotAllowed);
        await thief.Table.Workshop.UpdateAsync(publication).FailsWith(NotFound);
        await thief.Table.Workshop.UnshareAsync(Type, document.Id).FailsWith(NotAllowed);
        await author.Table.Workshop.PurchaseAsync(Purchase(document)).FailsWith(InvalidRequest);
        await thief.Table.Workshop.PurchaseAsync(Purchase(document) with { Price = 10 }).FailsWith(NotFound);
        await thief.Table.Workshop.PurchaseAsync(Purchase(document) with { AuthorId = thief.SessionId }).FailsWith(InvalidRequest);
        // Compares the whole item with the one returned on sharing, so the refused calls must have
        // left price, version and download count alone.
        Assert.Equal(document, await thief.Table.Workshop.GetAsync(Type, document.Id).Succeeds());

        await author.Table.Workshop.UnshareAsync(Type, document.Id).Succeeds();
        await thief.Table.Workshop.PurchaseAsync(Purchase(document)).FailsWith(NotFound);
        // Unsharing does not free the id for others. Only its author can share it again, and the
        // version then goes on to 2, which a purchase has to name.
        await thief.Table.Workshop.ShareAsync(publication).FailsWith(NotAllowed);
        Assert.Equal(2, (await author.Table.Workshop.ShareAsync(Publish(document.Id)).Succeeds()).Public.Version);
        await thief.Table.Workshop.PurchaseAsync(Purchase(document) with { Version = 2 }).Succeeds();
        // Another player sees 0 coins in the author's summary, although the author sees the 100
        // just earned.
        Assert.Equal(0, (await SummaryAsync(thief, author.SessionId)).Coins);
        Assert.Equal(100, (await SummaryAsync(author)).Coins);
    }

    [Theory]
    [InlineData("id", "../x")]
    [InlineData("id", "a/b")]
    [InlineData("id", "nul.png")]
    [InlineData("id", "")]
    [InlineData("type", "summary")]
    [InlineData("price", "-50")]
    [InlineData("price", "1001")]
    [InlineData("name", "")]
    [InlineData("name", "65")]
    [InlineData("content", "")]
    public async Task ADocumentThatBreaksARuleIsNotListed(string broken, string value)
    {
        await using var server = await RunningServer.StartAsync();
        var author = await server.NewPlayerAsync();
        var id = OnlinePlayer.NewId();
        if (broken != "content")
            await UploadAsync(author, id);
        // For a name the value is a length: "65" becomes 65 letters. The empty value is handled
        // apart because int.Parse would throw on it.
        var document = broken switch
        {
            "id" => Publish(value),
            "type" => Publish(id) with { Type = value },
            "price" => Publish(id) with { Price = int.Parse(value) },
            "name" => Publish(id) with { Name = new string('n', value == "" ? 0 : int.Parse(value)) },
            _ => Publish(id),
        };

        await author.Table.Workshop.ShareAsync(document).FailsWith(InvalidRequest);

        Assert.Empty((await ListAsync(author, WorkshopOrder.Latest, 100, null)).Rows);
    }

    [Theory]
    [InlineData(WorkshopOrder.Popular)]
    [InlineData(WorkshopOrder.Latest)]
    public async Task PagesHoldEachDocumentOnceAndInOrder(WorkshopOrder order)
    {
        await using var server = await RunningServer.StartAsync();
        var (author, buyer) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        for (var i = 0; i < 12; i++)
        {
            var document = await ShareAsync(author);
            // Downloads run 0, 1, 2, 0, 1, 2 and so on, four documents for each figure, so the
            // popular order differs from the order of sharing and contains ties.
            for (var bought = 0; bought < i % 3; bought++)
                await buyer.Table.Workshop.PurchaseAsync(Purchase(document)).Succeeds();
        }

        List<WorkshopItem> listed = [];
        PageMark? next = null;
        do
        {
            var page = await ListAsync(buyer, order, 4, next);
            // Twelve documents fill three pages exactly. The third must have no next mark, since a
            // fourth, empty page would fail here.
            Assert.Equal(4, page.Rows.Length);
            listed.AddRange(page.Rows);
            next = page.Next;
        }
        while (next != null);

        Assert.Equal(12, listed.Select(document => document.Id).Distinct().Count());
        // OrderByDescending is stable, so documents with equal values keep their listed order and
        // ties cannot fail the comparison. Times are strings compared character by character.
        var sorted = order == WorkshopOrder.Popular
            ? listed.OrderByDescending(document => document.Downloads)
            : listed.OrderByDescending(document => document.UpdatedAt, StringComparer.Ordinal);
        Assert.Equal(sorted, listed);
    }

    [Fact]
    public async Task FollowersCountOnceAndCommentsReplaceNothing()
    {
        await using var server = await RunningServer.StartAsync();
        var (author, reader) = (await server.NewPlayerAsync(), await server.NewPlayerAsync());
        var document = await ShareAsync(author);
        await reader.Table.Workshop.FollowAsync(author.SessionId).Succeeds();
        // Following again succeeds without counting twice, whereas unfollowing again below is an
        // error.
        await reader.Table.Workshop.FollowAsync(author.SessionId).Succeeds();
        Assert.Equal(1, (await SummaryAsync(reader, author.SessionId)).Followers);
        await reader.Table.Workshop.UnfollowAsync(author.SessionId).Succeeds();
        await reader.Table.Workshop.UnfollowAsync(author.SessionId).FailsWith(NotFound);

        await Task.WhenAll(Enumerable.Range(0, 20).Select(number =>
            reader.Table.Workshop.CommentAsync(new CommentPosting(document.Id, "Reader", $"{number}")).Succeeds()));
        await reader.Table.Workshop.CommentAsync(new CommentPosting(document.Id, "Reader", " ")).FailsWith(InvalidRequest);
        await reader.Table.Workshop.CommentAsync(new CommentPosting(OnlinePlayer.NewId(), "Reader", "?")).FailsWith(NotFound);

        var first = await author.Table.Workshop.ListCommentsAsync(new CommentsQuery(document.Id, 15, null)).Succeeds();
        var second = await author.Table.Workshop.ListCommentsAsync(new CommentsQuery(document.Id, 15, first.Next)).Succeeds();
        Assert.Null(second.Next);
        var times = first.Rows.Concat(second.Rows).Select(comment => comment.PostedAt).ToArray();
        // Fewer than 20 different times would mean that a comment was lost, appeared on both
        // pages, or shared its time with another posted at the same moment.
        Assert.Equal(20, times.Distinct().Count());
        Assert.Equal(times.OrderDescending(StringComparer.Ordinal), times);
    }

    /// <summary>
    /// Uploads first, because sharing a document without its files is refused.
    /// </summary>
    internal static async Task<WorkshopItem> ShareAsync(OnlinePlayer author, int price = 100)
    {
        var id = OnlinePlayer.NewId();
        await UploadAsync(author, id);
        return await author.Table.Workshop.ShareAsync(Publish(id) with { Price = price }).Succeeds();
    }

    private static async Task UploadAsync(OnlinePlayer author, string id)
    {
        var folder = WorkshopRules.FolderOf(author.SessionId, Type, id);
        // PutAsync returns null when the upload succeeded; one byte per file is enough for
        // sharing.
        Assert.Null(await author.PutAsync(ObjectBucket.PlayerData, $"{folder}/{WorkshopRules.IconFile}", [1]));
        Assert.Null(await author.PutAsync(ObjectBucket.PlayerData, $"{folder}/{WorkshopRules.DataFile}", [2]));
    }

    private static DocumentPublication Publish(string id) => new(Type, id, "Sword", "Author", 100);

    /// <summary>
    /// Takes price, author and version from the item given, so an item read before the document was
    /// shared again yields an outdated order.
    /// </summary>
    internal static DocumentPurchase Purchase(WorkshopItem document) => new(
        OnlinePlayer.NewId(), document.Type, document.Id, document.Public.AuthorId, (int)document.Public.Price,
        document.Public.Version);

    private static Task<AuthorSummary> SummaryAsync(OnlinePlayer reader, string? author = null) =>
        reader.Table.Workshop.GetSummaryAsync(author ?? reader.SessionId).Succeeds();

    private static Task<WorkshopPage<WorkshopItem>> ListAsync(
        OnlinePlayer reader, WorkshopOrder order, int count, PageMark? after) =>
        reader.Table.Workshop.ListAsync(new DocumentsQuery(Type, order, count, after)).Succeeds();
}
