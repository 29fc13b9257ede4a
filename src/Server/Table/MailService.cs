using System.Data.Common;
using System.Net;

namespace Quorvanel.Server;

/// <summary>
/// The players' mailboxes. A player may write to any other, but only under the own name, and only reads the own mailbox.
/// </summary>
internal sealed class MailService(SqlDatabase database, AttemptLimits limits, TimeProvider time)
{
    public static readonly FormattableString Tables = $"""
        CREATE TABLE mailboxes (player_id TEXT PRIMARY KEY, last_time BIGINT NOT NULL);

        CREATE TABLE mail (
            recipient TEXT NOT NULL,
            time BIGINT NOT NULL,
            sender TEXT NOT NULL,
            id TEXT NOT NULL,
            kind BIGINT NOT NULL,
            account_id TEXT NOT NULL,
            name TEXT,
            message TEXT,
            is_accepted BIGINT NOT NULL,
            PRIMARY KEY (recipient, time),
            UNIQUE (recipient, sender, id));
        """;

    public void Map(CallRoutes calls)
    {
        calls.Map(MailCalls.Send, SendAsync);
        calls.Map(MailCalls.Read, ReadAsync);
    }

    private async Task<Nothing> SendAsync(Ticket caller, IPAddress from, SentMail mail)
    {
        var sender = caller.ClaimedPlayer();
        CallRefusedException.Unless(AccountRules.IsId(mail.Id) && Enum.IsDefined(mail.Kind), "This is no mail.");
        CallRefusedException.Unless(mail.Name is not { Length: > MailCalls.MaxNameLength }, "The name is too long.");
        CallRefusedException.Unless(mail.Message is not { Length: > MailCalls.MaxMessageLength }, "The message is too long.");
        limits.CountMessage(caller.AccountId, from, mail.Name + mail.Message, isRequest: mail.Kind == MailKind.Request);
        if (await database.TextAsync($"SELECT id FROM players WHERE id = {mail.To}") == null)
            throw new CallRefusedException(ServiceErrorCode.NotFound, "There is no such player.");
        if (!await IsKnownAsync(sender, mail.To))
            limits.CountStrangersMessage(from, mail.To);

        await database.InTransactionAsync(async sql =>
        {
            var stamp = await NextTimeAsync(sql, mail.To);
            return await sql.ExecuteAsync($"""
                INSERT INTO mail (recipient, time, sender, id, kind, account_id, name, message, is_accepted)
                VALUES ({mail.To}, {stamp}, {sender}, {mail.Id}, {(long)mail.Kind}, {caller.AccountId},
                    {mail.Name}, {mail.Message}, {(mail.IsAccepted ? 1L : 0L)})
                ON CONFLICT DO NOTHING
                """);
        });
        return Nothing.Value;
    }

    /// <summary>Whether a player has ever written to another, except to decline a request.</summary>
    private async Task<bool> IsKnownAsync(string player, string writer) => await database.TextAsync($"""
        SELECT id FROM mail WHERE recipient = {player} AND sender = {writer}
        AND (kind <> {(long)MailKind.Response} OR is_accepted = 1) LIMIT 1
        """) != null;

    /// <summary>
    /// Returns a time later than that of any mail in the mailbox, whatever the clock says. It also locks the mailbox until
    /// the transaction ends. Otherwise its owner could read a new mail before one with an earlier time is stored, and would
    /// never see that one.
    /// </summary>
    private async Task<long> NextTimeAsync(SqlRunner sql, string recipient) => (await sql.NumberAsync($"""
        INSERT INTO mailboxes (player_id, last_time) VALUES ({recipient}, {time.GetUtcNow().ToUnixTimeMilliseconds()})
        ON CONFLICT (player_id) DO UPDATE SET last_time = CASE
            WHEN excluded.last_time > mailboxes.last_time THEN excluded.last_time ELSE mailboxes.last_time + 1 END
        RETURNING last_time
        """))!.Value;

    private async Task<ReceivedMail[]> ReadAsync(Ticket caller, MailQuery query)
    {
        return [.. await database.ListAsync(
            $"""
            SELECT mail.*, display_name FROM mail JOIN accounts ON accounts.id = mail.account_id
            WHERE recipient = {caller.ClaimedPlayer()} AND time > {ToStamp(query.After)}
            ORDER BY time LIMIT {MailCalls.PageSize}
            """,
            Read)];
    }

    private static long ToStamp(DateTime time) => new DateTimeOffset(time.ToUniversalTime()).ToUnixTimeMilliseconds();

    private static ReceivedMail Read(DbDataReader row) => new(
        DateTimeOffset.FromUnixTimeMilliseconds((long)row["time"]).UtcDateTime,
        (MailKind)(long)row["kind"],
        (string)row["sender"],
        (string)row["account_id"],
        row["display_name"] as string,
        row["name"] as string,
        row["message"] as string,
        (long)row["is_accepted"] != 0);
}
