using System.Data.Common;
using System.Text;

namespace Quorvanel.Server;

internal sealed record Account(
    string Id, string SessionId, string? UserName, string? PasswordHash, long PasswordResets, string? Email,
    string? DrawnQrvId, string? QrvId, string? Profile, string? Avatar)
{
    public AccountInfo Info => new(Id, SessionId, UserName, QrvId);

    public Ticket TicketFor(string? playerId) => new(Id, SessionId, playerId, PasswordResets);
}

/// <summary>The accounts in the database. Names and mail addresses are stored in lower case, secrets as hashes.</summary>
internal sealed class AccountStore(SqlDatabase database)
{
    private const int MaxAccountsInOneMail = 20;
    private const int MaxPlayers = 1000;

    public Task<Account?> FindAsync(string id) => OneAsync($"SELECT * FROM accounts WHERE id = {id}");

    public Task<Account?> FindBySessionAsync(string sessionId) =>
        OneAsync($"SELECT * FROM accounts WHERE session_id = {sessionId}");

    public Task<Account?> FindByUserNameAsync(string userName) =>
        OneAsync($"SELECT * FROM accounts WHERE user_name = {userName.ToLowerInvariant()}");

    public Task<Account?> FindByQrvIdAsync(string qrvId) => OneAsync($"SELECT * FROM accounts WHERE display_name = {qrvId}");

    public Task<List<Account>> FindNamedByEmailAsync(string email) => database.ListAsync(
        $"""
        SELECT * FROM accounts WHERE email = {email.ToLowerInvariant()} AND user_name IS NOT NULL
        LIMIT {MaxAccountsInOneMail}
        """,
        Read);

    /// <summary>
    /// Whether a ticket is still valid. A reset of the password invalidates those from before, which may have been stolen.
    /// </summary>
    public async Task<bool> IsLoggedInAsync(Ticket caller) =>
        await database.NumberAsync($"SELECT password_resets FROM accounts WHERE id = {caller.AccountId}") == caller.PasswordResets;

    /// <summary>Returns the account of a caller who is logged in.</summary>
    public async Task<Account> OfAsync(Ticket caller) => (await FindAsync(caller.AccountId))!;

    /// <summary>Creates an account with its first device. Returns false if it exists already.</summary>
    public Task<bool> CreateAsync(string sessionId, string deviceKey) => database.InTransactionAsync(async sql =>
    {
        var id = Guid.NewGuid().ToString();
        var made = await sql.ExecuteAsync(
            $"INSERT INTO accounts (id, session_id) VALUES ({id}, {sessionId}) ON CONFLICT DO NOTHING");
        if (made > 0)
            await InsertDeviceAsync(sql, id, deviceKey);
        return made > 0;
    });

    public async Task<bool> HasDeviceAsync(Account account, string deviceKey) => await database.NumberAsync(
        $"SELECT COUNT(*) FROM devices WHERE account_id = {account.Id} AND key_hash = {Hash(deviceKey)}") > 0;

    /// <summary>Adds a device to an account. Returns false if the password was reset since the account was read.</summary>
    public Task<bool> AddDeviceAsync(Account account, string deviceKey) => database.InTransactionAsync(async sql =>
    {
        // The update locks the row, so that a password reset happens either before or after this transaction.
        var held = await sql.ExecuteAsync(
            $"UPDATE accounts SET id = id WHERE id = {account.Id} AND password_resets = {account.PasswordResets}");
        if (held > 0)
            await InsertDeviceAsync(sql, account.Id, deviceKey);
        return held > 0;
    });

    public async Task<long> CountDevicesAsync(Account account) =>
        await database.NumberAsync($"SELECT COUNT(*) FROM devices WHERE account_id = {account.Id}") ?? 0;

    /// <summary>Assigns a player id to an account, unless it is taken. Returns whether it belongs to the account now.</summary>
    public async Task<bool> ClaimPlayerAsync(Account account, string playerId)
    {
        await database.ExecuteAsync($"""
            INSERT INTO players (id, account_id) SELECT {playerId}, {account.Id}
            WHERE (SELECT COUNT(*) FROM players WHERE account_id = {account.Id}) < {MaxPlayers} ON CONFLICT DO NOTHING
            """);
        return await OwnsPlayerAsync(account, playerId);
    }

    public async Task<bool> OwnsPlayerAsync(Account account, string playerId) =>
        await database.TextAsync($"SELECT account_id FROM players WHERE id = {playerId}") == account.Id;

    /// <summary>Gives an account a name and a password. Returns false if it has a name already.</summary>
    /// <exception cref="DbException">Another account has this name: see <see cref="SqlReading.IsDuplicate"/>.</exception>
    public async Task<bool> AddUserNameAsync(Account account, string userName, string passwordHash, string email) =>
        await database.ExecuteAsync($"""
            UPDATE accounts
            SET user_name = {userName.ToLowerInvariant()}, password_hash = {passwordHash}, email = {email.ToLowerInvariant()}
            WHERE id = {account.Id} AND user_name IS NULL
            """) > 0;

    /// <summary>Changes the mail address, and invalidates the links that were sent to the old one.</summary>
    public Task SetEmailAsync(Account account, string email) => database.InTransactionAsync(async sql =>
    {
        await sql.ExecuteAsync($"DELETE FROM reset_links WHERE account_id = {account.Id}");
        return await sql.ExecuteAsync($"UPDATE accounts SET email = {email.ToLowerInvariant()} WHERE id = {account.Id}");
    });

    public Task SetQrvIdAsync(Account account, string qrvId) =>
        database.ExecuteAsync($"UPDATE accounts SET display_name = {qrvId} WHERE id = {account.Id}");

    public Task SetProfileAsync(Account account, PublicProfile profile) => database.ExecuteAsync($"""
        UPDATE accounts SET profile = COALESCE({profile.Profile}, profile), avatar = COALESCE({profile.Avatar}, avatar)
        WHERE id = {account.Id}
        """);

    public async Task AddResetLinkAsync(Account account, string token, DateTimeOffset now, TimeSpan lifetime)
    {
        await database.ExecuteAsync($"DELETE FROM reset_links WHERE expires <= {now.ToUnixTimeSeconds()}");
        await database.ExecuteAsync($"""
            INSERT INTO reset_links (token_hash, account_id, expires)
            VALUES ({Hash(token)}, {account.Id}, {(now + lifetime).ToUnixTimeSeconds()})
            """);
    }

    /// <summary>Returns the account of a reset link; null if the link was used or has expired.</summary>
    public Task<Account?> FindByResetLinkAsync(string token, DateTimeOffset now) => OneAsync($"""
        SELECT accounts.* FROM accounts JOIN reset_links ON account_id = id
        WHERE token_hash = {Hash(token)} AND expires > {now.ToUnixTimeSeconds()}
        """);

    /// <summary>
    /// Sets a new password and removes all devices and links of the account. Returns false if the link was used meanwhile.
    /// </summary>
    public Task<bool> ResetPasswordAsync(Account account, string token, string hash) => database.InTransactionAsync(async sql =>
    {
        if (await sql.ExecuteAsync($"DELETE FROM reset_links WHERE token_hash = {Hash(token)}") == 0)
            return false;
        await sql.ExecuteAsync(
            $"UPDATE accounts SET password_hash = {hash}, password_resets = password_resets + 1 WHERE id = {account.Id}");
        await sql.ExecuteAsync($"DELETE FROM reset_links WHERE account_id = {account.Id}");
        await sql.ExecuteAsync($"DELETE FROM devices WHERE account_id = {account.Id}");
        return true;
    });

    /// <summary>Hashes a device key or token. These are random and long, so they need neither salt nor a slow hash.</summary>
    private static string Hash(string secret) => RequestSigner.Hash(Encoding.UTF8.GetBytes(secret));

    private static Task InsertDeviceAsync(SqlRunner sql, string accountId, string deviceKey) => sql.ExecuteAsync(
        $"INSERT INTO devices (account_id, key_hash) VALUES ({accountId}, {Hash(deviceKey)}) ON CONFLICT DO NOTHING");

    private async Task<Account?> OneAsync(FormattableString query) => (await database.ListAsync(query, Read)).FirstOrDefault();

    private static Account Read(DbDataReader row)
    {
        return new Account(
            Text("id")!, Text("session_id")!, Text("user_name"), Text("password_hash"), (long)row["password_resets"],
            Text("email"), Text("drawn_number"), Text("display_name"), Text("profile"), Text("avatar"));

        string? Text(string column) => row[column] as string;
    }
}
