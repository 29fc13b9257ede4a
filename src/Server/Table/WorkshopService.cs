/*
 * Publishes, lists and sells documents, and keeps the authors' followers, comments and earnings.
 * Authors are identified by their session id, while buyers, followers and orders are stored under
 * the account id. Publishing passes through CheckAsync, which also looks for the uploaded content
 * in the object store. Purchases and withdrawals both run inside OrderAsync, which makes a
 * repeated order harmless. Coins collect in workshop_authors when a purchase is counted, and leave
 * it through a withdrawal. The paged lists fetch one row too many and leave it to ToPage to cut
 * the page and set the mark for the next.
 */
using System.Data.Common;
using System.Globalization;
using System.Net;

namespace Quorvanel.Server;

/// <summary>
/// The documents that players share and sell. A document can only be changed by its author, and an author only earns coins
/// through the price of a listed document.
/// </summary>
internal sealed class WorkshopService(
    SqlDatabase database, IObjectStore store, AttemptLimits limits, TimeProvider time, ILogger log)
{
    /// <summary>
    /// The tables of the workshop. A document that is no longer listed keeps its row, so that nobody else can use its id.
    /// </summary>
    public static readonly FormattableString Tables = $"""
        CREATE TABLE workshop_documents (
            id TEXT PRIMARY KEY,
            type TEXT NOT NULL,
            owner_id TEXT NOT NULL,
            owner_name TEXT NOT NULL,
            name TEXT NOT NULL,
            price BIGINT NOT NULL,
            version BIGINT NOT NULL,
            downloads BIGINT NOT NULL,
            updated BIGINT NOT NULL,
            is_listed BIGINT NOT NULL);
        CREATE INDEX workshop_popular ON workshop_documents (type, downloads, id) WHERE is_listed = 1;
        CREATE INDEX workshop_latest ON workshop_documents (type, updated, id) WHERE is_listed = 1;

        CREATE TABLE workshop_authors (
            id TEXT PRIMARY KEY,
            followers BIGINT NOT NULL DEFAULT 0,
            downloads BIGINT NOT NULL DEFAULT 0,
            coins BIGINT NOT NULL DEFAULT 0);

        CREATE TABLE workshop_followers (author_id TEXT NOT NULL, account_id TEXT NOT NULL, PRIMARY KEY (author_id, account_id));

        CREATE TABLE workshop_orders (id TEXT PRIMARY KEY, account_id TEXT NOT NULL, coins BIGINT NOT NULL);

        CREATE TABLE workshop_comments (
            document_id TEXT NOT NULL,
            posted BIGINT NOT NULL,
            user_name TEXT NOT NULL,
            comment TEXT NOT NULL,
            PRIMARY KEY (document_id, posted));
        """;

    /// <summary>The documents that each account has bought. Buying one again is free, and counts for nobody.</summary>
    public static readonly FormattableString PurchasesTable = $"""
        CREATE TABLE workshop_purchases (account_id TEXT NOT NULL, document_id TEXT NOT NULL, PRIMARY KEY (account_id, document_id));
        """;

    /// <summary>The index by which an author's own documents are found.</summary>
    public static readonly FormattableString AuthorIndex =
        $"CREATE INDEX workshop_by_author ON workshop_documents (owner_id) WHERE is_listed = 1";

    /// <summary>
    /// ListOwnAsync returns everything in one page without a mark, so this bounds the size of its
    /// response.
    /// </summary>
    private const int MaxOwnDocuments = 10_000;

    /// <summary>
    /// Stands in for a missing mark. The lists run downwards and take what is smaller than the
    /// mark, and no stored time or download count exceeds this value, so they start at the top.
    /// </summary>
    private static readonly PageMark _beginning = new(long.MaxValue, "");

    public void Map(CallRoutes calls)
    {
        calls.Map(WorkshopCalls.Share, ShareAsync);
        calls.Map(WorkshopCalls.Update, UpdateAsync);
        calls.Map(WorkshopCalls.Unshare, UnshareAsync);
        calls.Map(WorkshopCalls.Get, GetAsync);
        calls.Map(WorkshopCalls.List, ListAsync);
        calls.Map(WorkshopCalls.ListOwn, ListOwnAsync);
        calls.Map(WorkshopCalls.Purchase, PurchaseAsync);
        calls.Map(WorkshopCalls.ListPurchases, ListPurchasesAsync);
        calls.Map(WorkshopCalls.GetSummary, GetSummaryAsync);
        calls.Map(WorkshopCalls.Withdraw, WithdrawAsync);
        calls.Map(WorkshopCalls.Follow, FollowAsync);
        calls.Map(WorkshopCalls.Unfollow, UnfollowAsync);
        calls.Map(WorkshopCalls.Comment, CommentAsync);
        calls.Map(WorkshopCalls.ListComments, ListCommentsAsync);
    }

    /// <summary>
    /// Lists a new document, or lists the author's own again under the same id. For example, a new
    /// document has version 1, an update makes it 2, taking it back leaves it at 2, and sharing it
    /// again makes it 3.
    /// </summary>
    private async Task<WorkshopItem> ShareAsync(Ticket caller, IPAddress from, DocumentPublication document)
    {
        await CheckAsync(caller, document);
        // Comes after the checks, so a publication that they refuse isn't counted.
        limits.CountPublication(from);
        // The version also rises when a document is listed again, since buyers only learn of updates by its number.
        var listed = await database.ListAsync($"""
            INSERT INTO workshop_documents (id, type, owner_id, owner_name, name, price, version, downloads, updated, is_listed)
            VALUES ({document.Id}, {document.Type}, {caller.SessionId}, {document.Owner}, {document.Name}, {document.Price},
                1, 0, {Now()}, 1)
            ON CONFLICT (id) DO UPDATE SET owner_name = excluded.owner_name, name = excluded.name, price = excluded.price,
                version = workshop_documents.version + 1, updated = excluded.updated, is_listed = 1
            WHERE workshop_documents.owner_id = excluded.owner_id AND workshop_documents.type = excluded.type
            RETURNING type, id, updated, downloads, name, owner_name, owner_id, price, version
            """, ReadDocument);
        // On a conflict, the WHERE clause lets the update through only for the same owner and
        // type. Otherwise the statement returns no row, which is how a foreign id is noticed
        // without a separate query.
        return listed.FirstOrDefault()
            ?? throw new CallRefusedException(ServiceErrorCode.NotAllowed, "Another document has this id.");
    }

    /// <summary>
    /// Changes a document that is listed already; unlike ShareAsync, it never creates or relists
    /// one. The download count is left alone.
    /// </summary>
    private async Task<WorkshopItem> UpdateAsync(Ticket caller, IPAddress from, DocumentPublication document)
    {
        await CheckAsync(caller, document);
        limits.CountPublication(from);
        // Owner, type and listing are tested in the same statement that writes, so nothing can
        // change in between. If any of them doesn't match, no row returns and the caller learns
        // only that the document is not listed.
        var updated = await database.ListAsync($"""
            UPDATE workshop_documents SET owner_name = {document.Owner}, name = {document.Name}, price = {document.Price},
                version = version + 1, updated = {Now()}
            WHERE id = {document.Id} AND type = {document.Type} AND owner_id = {caller.SessionId} AND is_listed = 1
            RETURNING type, id, updated, downloads, name, owner_name, owner_id, price, version
            """, ReadDocument);
        return updated.FirstOrDefault() ?? throw NotListed();
    }

    /// <summary>
    /// Takes a document off the lists but keeps its row. An unknown id, or a document that is
    /// already unlisted, counts as success, so the call can be repeated.
    /// </summary>
    private async Task<Nothing> UnshareAsync(Ticket caller, DocumentKey document)
    {
        // This query only serves to give other accounts a clear refusal; the update below tests
        // the owner again by itself.
        var owner = await database.TextAsync($"SELECT owner_id FROM workshop_documents WHERE id = {document.Id}");
        if (owner != null && owner != caller.SessionId)
            throw new CallRefusedException(ServiceErrorCode.NotAllowed, "Only its author can take a document back.");
        // A document that is listed again starts with no downloads. The author's total in
        // workshop_authors and the rows in workshop_purchases stay, so earlier buyers still get it
        // for free.
        await database.ExecuteAsync($"""
            UPDATE workshop_documents SET is_listed = 0, downloads = 0
            WHERE id = {document.Id} AND type = {document.Type} AND owner_id = {caller.SessionId}
            """);
        return Nothing.Value;
    }

    private async Task<WorkshopItem> GetAsync(Ticket caller, DocumentKey document)
    {
        var found = await database.ListAsync($"""
            SELECT type, id, updated, downloads, name, owner_name, owner_id, price, version FROM workshop_documents
            WHERE id = {document.Id} AND type = {document.Type} AND is_listed = 1
            """, ReadDocument);
        return found.FirstOrDefault() ?? throw NotListed();
    }

    private async Task<WorkshopPage<WorkshopItem>> ListAsync(Ticket caller, DocumentsQuery query)
    {
        CheckCount(query.Count);
        // Pages continue from the last row seen rather than from an offset. The pair is compared
        // value first, then id: after the mark (5, "b") comes (5, "a"), and then the rows with 4
        // downloads. Without the id, documents with equal values could be skipped at the edge of a
        // page.
        var after = query.After ?? _beginning;
        // One additional row shows whether there is another page.
        var rows = query.Order == WorkshopOrder.Popular
            ? await database.ListAsync($"""
                SELECT type, id, updated, downloads, name, owner_name, owner_id, price, version FROM workshop_documents
                WHERE type = {query.Type} AND is_listed = 1 AND (downloads, id) < ({after.Value}, {after.Id})
                ORDER BY downloads DESC, id DESC LIMIT {query.Count + 1}
                """, ReadDocument)
            : await database.ListAsync($"""
                SELECT type, id, updated, downloads, name, owner_name, owner_id, price, version FROM workshop_documents
                WHERE type = {query.Type} AND is_listed = 1 AND (updated, id) < ({after.Value}, {after.Id})
                ORDER BY updated DESC, id DESC LIMIT {query.Count + 1}
                """, ReadDocument);
        // The mark must hold the column by which the query has sorted. The update time is only
        // available as text here, so it is parsed back, and the time format has to keep whole
        // milliseconds for the mark to match the stored value.
        return ToPage(rows, query.Count, row => new PageMark(
            query.Order == WorkshopOrder.Popular ? row.Downloads : ParseTime(row.UpdatedAt), row.Id));
    }

    private async Task<WorkshopPage<WorkshopItem>> ListOwnAsync(Ticket caller, Nothing request)
    {
        var rows = await database.ListAsync($"""
            SELECT type, id, updated, downloads, name, owner_name, owner_id, price, version FROM workshop_documents
            WHERE owner_id = {caller.SessionId} AND is_listed = 1 ORDER BY updated LIMIT {MaxOwnDocuments}
            """, ReadDocument);
        return new WorkshopPage<WorkshopItem>([.. rows], null);
    }

    /// <summary>
    /// Returns the price that the buyer has to pay, or 0 if the account already owns the document.
    /// OrderAsync runs this in its transaction and records the result.
    /// </summary>
    private Task<CoinReceipt> PurchaseAsync(Ticket caller, IPAddress from, DocumentPurchase purchase) =>
        OrderAsync(caller, from, purchase.OrderId, async sql =>
        {
            // The author's id comes from the request, but a false one gets no further than the
            // next statement, which compares it with the document's owner.
            CallRefusedException.Unless(purchase.AuthorId != caller.SessionId, "You can't buy your own document.");
            // The update locks the document's row, so that nothing changes until the purchase is complete.
            var isListed = await sql.ExecuteAsync($"""
                UPDATE workshop_documents SET id = id
                WHERE id = {purchase.Id} AND type = {purchase.Type} AND is_listed = 1
                    AND owner_id = {purchase.AuthorId} AND price = {purchase.Price} AND version = {purchase.Version}
                """) > 0;
            // Price and version must be those that the buyer has seen, so a change made in the
            // meantime refuses the purchase instead of charging another price.
            if (!isListed)
                throw new CallRefusedException(ServiceErrorCode.NotFound, "The document has changed or is no longer listed.");
            var isFirst = await sql.ExecuteAsync($"""
                INSERT INTO workshop_purchases (account_id, document_id) VALUES ({caller.AccountId}, {purchase.Id})
                ON CONFLICT (account_id, document_id) DO NOTHING
                """) > 0;
            // The limit is only asked about a first purchase. At a price of 30, a counted purchase
            // adds 1 download and 30 coins for the author; a first purchase that isn't counted
            // adds neither, though the buyer's receipt still says 30.
            var counted = isFirst && limits.MayCountDownload(from, purchase.Id) ? 1 : 0;
            await sql.ExecuteAsync($"UPDATE workshop_documents SET downloads = downloads + {counted} WHERE id = {purchase.Id}");
            // An author has no row here until the first purchase or follower, so the numbers are
            // inserted or, if the row exists, added to it.
            await sql.ExecuteAsync($"""
                INSERT INTO workshop_authors (id, downloads, coins)
                VALUES ({purchase.AuthorId}, {counted}, {counted * purchase.Price})
                ON CONFLICT (id) DO UPDATE SET downloads = workshop_authors.downloads + excluded.downloads,
                    coins = workshop_authors.coins + excluded.coins
                """);
            return isFirst ? purchase.Price : 0;
        });

    /// <summary>
    /// Includes documents that are no longer listed, since the purchase outlives the listing.
    /// </summary>
    private async Task<string[]> ListPurchasesAsync(Ticket caller, Nothing request) => [.. await database.ListAsync(
        $"SELECT document_id FROM workshop_purchases WHERE account_id = {caller.AccountId}", row => row.GetString(0))];

    /// <summary>
    /// Followers and downloads are public, but anyone except the author sees 0 coins. An author
    /// without a row gets zeros rather than a refusal.
    /// </summary>
    private async Task<AuthorSummary> GetSummaryAsync(Ticket caller, string authorId)
    {
        var found = await database.ListAsync(
            $"SELECT followers, downloads, coins FROM workshop_authors WHERE id = {authorId}",
            row => new AuthorSummary(Number(row, 0), Number(row, 1), authorId == caller.SessionId ? Number(row, 2) : 0));
        return found.FirstOrDefault() ?? new AuthorSummary(0, 0, 0);
    }

    private Task<CoinReceipt> WithdrawAsync(Ticket caller, IPAddress from, EarningsWithdrawal withdrawal) =>
        OrderAsync(caller, from, withdrawal.OrderId, async sql =>
        {
            // A negative number would pass the condition below and add coins: subtracting -5
            // raises the balance by 5.
            CallRefusedException.Unless(withdrawal.Coins > 0, "There is nothing to withdraw.");
            // The balance is tested and reduced in one statement, so two withdrawals can't spend
            // the same coins. With 50 coins and two orders of 40, the second finds 10 and changes
            // no row.
            var taken = await sql.ExecuteAsync($"""
                UPDATE workshop_authors SET coins = coins - {withdrawal.Coins}
                WHERE id = {caller.SessionId} AND coins >= {withdrawal.Coins}
                """);
            // Also reached by an author who has no row yet, and therefore no coins.
            if (taken == 0)
                throw new CallRefusedException(ServiceErrorCode.NotFound, "There are fewer coins than that.");
            return withdrawal.Coins;
        });

    /// <summary>
    /// Adds the follower and raises the author's count in one transaction, so that the count agrees
    /// with the rows of workshop_followers.
    /// </summary>
    private Task<Nothing> FollowAsync(Ticket caller, IPAddress from, string authorId) => database.InTransactionAsync(async sql =>
    {
        if (await sql.NumberAsync($"SELECT COUNT(*) FROM accounts WHERE session_id = {authorId}") == 0)
            throw new CallRefusedException(ServiceErrorCode.NotFound, "There is no such author.");
        // The result is 1 for a new follower and 0 for one who follows already. It is added to the
        // count below as it is, so following twice changes nothing.
        var isNew = await sql.ExecuteAsync($"""
            INSERT INTO workshop_followers (author_id, account_id) VALUES ({authorId}, {caller.AccountId})
            ON CONFLICT (author_id, account_id) DO NOTHING
            """);
        if (isNew > 0)
            limits.CountRow(from);
        await sql.ExecuteAsync($"""
            INSERT INTO workshop_authors (id, followers) VALUES ({authorId}, {isNew})
            ON CONFLICT (id) DO UPDATE SET followers = workshop_authors.followers + excluded.followers
            """);
        return Nothing.Value;
    });

    /// <summary>
    /// Subtracts the number of deleted rows, 1 or 0. A caller who didn't follow an author with
    /// other followers therefore succeeds without effect.
    /// </summary>
    private Task<Nothing> UnfollowAsync(Ticket caller, string authorId) => database.InTransactionAsync(async sql =>
    {
        var removed = await sql.ExecuteAsync(
            $"DELETE FROM workshop_followers WHERE author_id = {authorId} AND account_id = {caller.AccountId}");
        // The condition sees the count before the subtraction: the last follower takes it from 1
        // to 0 and still succeeds. It also keeps the count from falling below zero.
        var found = await sql.ExecuteAsync(
            $"UPDATE workshop_authors SET followers = followers - {removed} WHERE id = {authorId} AND followers > 0");
        return found > 0
            ? Nothing.Value
            : throw new CallRefusedException(ServiceErrorCode.NotFound, "Nobody follows this author.");
    });

    /// <summary>
    /// Stores a comment under the name that the request gives, and returns it in the form in which
    /// ListCommentsAsync shows it.
    /// </summary>
    private async Task<WorkshopRemark> CommentAsync(Ticket caller, IPAddress from, CommentPosting comment)
    {
        CallRefusedException.Unless(WorkshopRules.IsDocumentId(comment.DocumentId), "There is no such document.");
        CheckText(comment.UserName, WorkshopRules.MaxAuthorLength);
        CheckText(comment.Text, WorkshopRules.MaxCommentLength);
        CallRefusedException.Unless(comment.Text.Trim() != "", "The comment is empty.");
        limits.CountMessage(caller.AccountId, from, comment.UserName + comment.Text);
        if (await database.NumberAsync($"SELECT COUNT(*) FROM workshop_documents WHERE id = {comment.DocumentId}") == 0)
            throw NotListed();
        // Comes after the document was found, so comments on unknown ids don't count towards this
        // limit.
        limits.CountStrangersMessage(from, comment.DocumentId);
        // The time is part of the primary key, so two comments on a document can't share a
        // millisecond. If 1000 is taken, the next attempt uses 1001, and the response carries the
        // time that was stored.
        for (var posted = Now(); ; posted++)
        {
            var isKept = await database.ExecuteAsync($"""
                INSERT INTO workshop_comments (document_id, posted, user_name, comment)
                VALUES ({comment.DocumentId}, {posted}, {comment.UserName}, {comment.Text})
                ON CONFLICT (document_id, posted) DO NOTHING
                """);
            if (isKept > 0)
                return new(WorkshopRules.CommentsPrefix + comment.DocumentId, FormatTime(posted), comment.UserName, comment.Text);
        }
    }

    /// <summary>
    /// Shows the newest comments first. A document without comments, or an unknown one, gives an
    /// empty page.
    /// </summary>
    private async Task<WorkshopPage<WorkshopRemark>> ListCommentsAsync(Ticket caller, CommentsQuery query)
    {
        CheckCount(query.Count);
        var rows = await database.ListAsync($"""
            SELECT posted, user_name, comment FROM workshop_comments
            WHERE document_id = {query.DocumentId} AND posted < {(query.After ?? _beginning).Value}
            ORDER BY posted DESC LIMIT {query.Count + 1}
            """, row => new WorkshopRemark(
                WorkshopRules.CommentsPrefix + query.DocumentId, FormatTime(row.GetInt64(0)), row.GetString(1), row.GetString(2)));
        // Times are unique within a document, so the mark needs no id to break ties.
        return ToPage(rows, query.Count, row => new PageMark(ParseTime(row.PostedAt), ""));
    }

    /// <summary>Moves coins in one transaction, unless the same order has done so before.</summary>
    /// <param name="caller">The account that has given the order.</param>
    /// <param name="from">The caller's address.</param>
    /// <param name="orderId">The id that the caller has created for the order.</param>
    /// <param name="move">Moves the coins and returns their number.</param>
    private async Task<CoinReceipt> OrderAsync(Ticket caller, IPAddress from, string orderId, Func<SqlRunner, Task<int>> move)
    {
        // The id is the table's key across all accounts, so its form is checked before anything is
        // stored under it.
        CallRefusedException.Unless(AccountRules.IsId(orderId), "The order has no valid id.");
        return await database.InTransactionAsync(async sql =>
        {
            // A second request with the same order waits here until the first is committed.
            var isNew = await sql.ExecuteAsync($"""
                INSERT INTO workshop_orders (id, account_id, coins) VALUES ({orderId}, {caller.AccountId}, 0)
                ON CONFLICT (id) DO NOTHING
                """) > 0;
            // Only the request that has inserted the row moves coins. The row starts with 0
            // because the number is known only after the move, while the id has to be taken before
            // it.
            if (isNew)
            {
                limits.CountRow(from);
                var coins = await move(sql);
                await sql.ExecuteAsync($"UPDATE workshop_orders SET coins = {coins} WHERE id = {orderId}");
                return new CoinReceipt(coins);
            }
            // A repeated order gets the recorded number back and moves nothing: if the first
            // request cost 30, the receipt says 30 again. Only the order's id is compared, not the
            // rest of the request, so each new purchase or withdrawal needs a new id.
            var moved = await sql.NumberAsync(
                $"SELECT coins FROM workshop_orders WHERE id = {orderId} AND account_id = {caller.AccountId}");
            // The id exists, or the insert would have succeeded, so finding no row here means that
            // it belongs to another account.
            CallRefusedException.Unless(moved != null, "The order is somebody else's.");
            return new CoinReceipt((int)moved!.Value);
        });
    }

    /// <summary>
    /// Refuses a publication by throwing; returning means that it may be stored. The object store
    /// is asked last, when the id and type that form the folder's name have passed.
    /// </summary>
    private async Task CheckAsync(Ticket caller, DocumentPublication document)
    {
        CallRefusedException.Unless(WorkshopRules.IsType(document.Type), "There is no such type of document.");
        CallRefusedException.Unless(WorkshopRules.IsDocumentId(document.Id), "The document's id is not allowed.");
        CallRefusedException.Unless(
            document.Price is >= WorkshopRules.MinPrice and <= WorkshopRules.MaxPrice, "The price is not allowed.");
        CheckText(document.Name, WorkshopRules.MaxNameLength);
        CheckText(document.Owner, WorkshopRules.MaxAuthorLength);
        CallRefusedException.Unless(document.Name.Trim() != "", "The document has no name.");

        CallRefusedException.Unless(await HasContentAsync(caller, document), "The document's content has not been uploaded.");
    }

    /// <summary>
    /// Looks in the folder that belongs to the caller's own session id, so content uploaded by
    /// another author doesn't count. A skin needs only the icon file; other types need the data
    /// file too.
    /// </summary>
    private async Task<bool> HasContentAsync(Ticket caller, DocumentPublication document)
    {
        var folder = WorkshopRules.FolderOf(caller.SessionId, document.Type, document.Id);
        try
        {
            return await store.ExistsAsync($"{folder}/{WorkshopRules.IconFile}")
                && (document.Type == WorkshopRules.SkinType || await store.ExistsAsync($"{folder}/{WorkshopRules.DataFile}"));
        }
        catch (IOException problem)
        {
            // The reason goes to the log only, and the caller gets a general message. Exceptions
            // other than IOException pass through unchanged.
            log.LogError("The storage of objects failed: {Reason}", problem.Message);
            throw new CallRefusedException(ServiceErrorCode.ServerFailed, "The storage has failed.");
        }
    }

    private static void CheckText(string text, int maxLength) =>
        CallRefusedException.Unless(text.Length <= maxLength, "A text is too long.");

    /// <summary>
    /// ToPage relies on the lower bound: with a count of 0 it would read the mark from row -1.
    /// </summary>
    private static void CheckCount(int count) =>
        CallRefusedException.Unless(count is > 0 and <= WorkshopRules.MaxPageRows, "No page has so many rows.");

    private static CallRefusedException NotListed() => new(ServiceErrorCode.NotFound, "The document is not listed.");

    /// <summary>
    /// Expects up to count + 1 rows. With a count of 20 and 21 rows, it returns the first 20 and a
    /// mark made from the 20th; the 21st is dropped and opens the next page, as the queries take
    /// only what lies beyond the mark. With 20 rows or fewer the mark is null, which ends the list.
    /// </summary>
    private static WorkshopPage<T> ToPage<T>(List<T> rows, int count, Func<T, PageMark> markOf) => rows.Count > count
        ? new WorkshopPage<T>([.. rows.Take(count)], markOf(rows[count - 1]))
        : new WorkshopPage<T>([.. rows], null);

    /// <summary>
    /// Reads by position, so each query that uses it must name its columns in this same order, from
    /// type to version.
    /// </summary>
    private static WorkshopItem ReadDocument(DbDataReader row) => new(
        row.GetString(0), row.GetString(1), FormatTime(row.GetInt64(2)), Number(row, 3),
        new WorkshopListing(row.GetString(4), row.GetString(5), row.GetString(6), row.GetInt64(7), Number(row, 8)));

    /// <summary>
    /// The database counts in 64 bits, the responses in 32. A larger number is capped instead of
    /// wrapping around: 3,000,000,000 becomes 2,147,483,647.
    /// </summary>
    private static int Number(DbDataReader row, int column) => int.CreateSaturating(row.GetInt64(column));

    private long Now() => time.GetUtcNow().ToUnixTimeMilliseconds();

    /// <summary>
    /// The reverse of ParseTime. Both use the same format and the invariant culture, so that a mark
    /// doesn't depend on the server's settings.
    /// </summary>
    private static string FormatTime(long milliseconds) => DateTimeOffset.FromUnixTimeMilliseconds(milliseconds)
        .ToString(WorkshopRules.TimeFormat, CultureInfo.InvariantCulture);

    /// <summary>
    /// A text without an offset is taken as UTC; read as local time, it would shift the marks by
    /// the server's time zone.
    /// </summary>
    private static long ParseTime(string text) => DateTimeOffset.ParseExact(
        text, WorkshopRules.TimeFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).ToUnixTimeMilliseconds();
}
