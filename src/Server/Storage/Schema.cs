/*
 * Brings a database up to date at any starting point, from an empty one to one that needs nothing.
 * UpdateAsync counts the rows of schema_steps and runs the steps from that index on, in one
 * transaction. The position in the list is thus a step's only identity, and moving one would make
 * existing databases skip or repeat it.
 */
namespace Quorvanel.Server;

/// <summary>
/// The tables, as a list of update steps. A database stores how many it has had: add new ones at the end, and change none.
/// </summary>
internal static class Schema
{
    // The id of the database lock for updates: an arbitrary number, but the same for all servers.
    private const long UpdateLock = 7460;

    private static readonly FormattableString[] _steps =
    [
        $"""
        CREATE TABLE accounts (
            id TEXT PRIMARY KEY,
            session_id TEXT NOT NULL UNIQUE,
            user_name TEXT UNIQUE,
            password_hash TEXT,
            password_resets BIGINT NOT NULL DEFAULT 0,
            email TEXT,
            drawn_number TEXT UNIQUE,
            display_name TEXT UNIQUE,
            profile TEXT,
            avatar TEXT);
        CREATE INDEX accounts_by_email ON accounts (email);

        CREATE TABLE devices (account_id TEXT NOT NULL, key_hash TEXT NOT NULL, PRIMARY KEY (account_id, key_hash));

        CREATE TABLE players (id TEXT PRIMARY KEY, account_id TEXT NOT NULL);
        CREATE INDEX players_by_account ON players (account_id);

        CREATE TABLE reset_links (token_hash TEXT PRIMARY KEY, account_id TEXT NOT NULL, expires BIGINT NOT NULL);

        CREATE TABLE object_sizes (
            account_id TEXT NOT NULL,
            object_key TEXT NOT NULL,
            size BIGINT NOT NULL,
            PRIMARY KEY (account_id, object_key));

        CREATE TABLE counters (name TEXT PRIMARY KEY, value BIGINT NOT NULL);
        """,
        WorkshopService.Tables,
        MailService.Tables,
        PresenceService.Tables,
        Backups.Tables,
        WorkshopService.PurchasesTable,
        WorkshopService.AuthorIndex,
    ];

    /// <summary>
    /// If a step fails, the whole update is rolled back, including the rows that record earlier
    /// steps of this run.
    /// </summary>
    public static Task UpdateAsync(SqlDatabase database) => database.InTransactionAsync(async sql =>
    {
        // Comes before anything is read: a second server waits here until the first commits, then
        // counts the finished steps and runs none again. SQLite lacks this function, and
        // SqlDatabase lets one transaction run at a time.
        if (!database.IsSqlite)
            await sql.ExecuteAsync($"SELECT pg_advisory_xact_lock({UpdateLock})");
        await sql.ExecuteAsync($"CREATE TABLE IF NOT EXISTS schema_steps (step BIGINT PRIMARY KEY)");
        var done = await sql.NumberAsync($"SELECT COUNT(*) FROM schema_steps") ?? 0;
        if (done > _steps.Length)
            throw new SettingException("The database is that of a newer server.");
        // Rows are numbered from 0, so their count is the next index. With 5 rows and 7 steps,
        // steps 5 and 6 run.
        for (var step = done; step < _steps.Length; step++)
        {
            await sql.ExecuteAsync(_steps[step]);
            await sql.ExecuteAsync($"INSERT INTO schema_steps (step) VALUES ({step})");
        }
        // InTransactionAsync needs some result, but callers see a plain Task.
        return done;
    });
}
