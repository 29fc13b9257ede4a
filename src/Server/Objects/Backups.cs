using System.Security.Cryptography;

namespace Quorvanel.Server;

/// <summary>
/// Stores the players' backups. An upload can only replace the version that it names. Otherwise, two computers with one account
/// would overwrite each other's progress.
/// </summary>
internal sealed class Backups(IObjectStore store, SqlDatabase database)
{
    public static readonly FormattableString Tables =
        $"CREATE TABLE backups (account_id TEXT PRIMARY KEY, version TEXT NOT NULL);";

    /// <summary>Opens an account's backup; returns null if there is none.</summary>
    public Task<OpenObject?> OpenAsync(string accountId, string key) => OpenAsync(database, accountId, key);

    /// <summary>Refuses an upload that names another version, before its body is sent.</summary>
    public Task CheckAsync(string accountId, string key, ObjectUpload upload) => CheckAsync(database, accountId, key, upload);

    public Task ReplaceAsync(string accountId, string key, ObjectUpload upload, Stream content) => AloneAsync(key, async sql =>
    {
        await CheckAsync(sql, accountId, key, upload);
        await store.PutAsync(key, content, upload.Hash);
        await sql.ExecuteAsync($"""
            INSERT INTO backups (account_id, version) VALUES ({accountId}, {upload.Hash})
            ON CONFLICT (account_id) DO UPDATE SET version = excluded.version
            """);
    });

    public Task DeleteAsync(string accountId, string key) => AloneAsync(key, async sql =>
    {
        await store.DeleteAsync(key);
        await sql.ExecuteAsync($"DELETE FROM backups WHERE account_id = {accountId}");
    });

    private async Task<OpenObject?> OpenAsync(SqlRunner sql, string accountId, string key)
    {
        // The version is read first: if the backup is replaced meanwhile, its reader must not be able to replace it unseen.
        var version = await sql.TextAsync($"SELECT version FROM backups WHERE account_id = {accountId}") ?? await HashAsync(key);
        var backup = await store.GetAsync(key);
        backup?.Version = version ?? backup.Version;
        return backup;
    }

    /// <summary>
    /// Returns the version of a backup that is not in the database, because an older server has stored it, or the database was lost.
    /// </summary>
    private async Task<string?> HashAsync(string key)
    {
        using var backup = await store.GetAsync(key);
        if (backup == null)
            return null;
        using var sha256 = SHA256.Create();
        await using (var hashing = new CryptoStream(Stream.Null, sha256, CryptoStreamMode.Write))
            await backup.CopyToAsync(hashing, CancellationToken.None);
        return Convert.ToHexStringLower(sha256.Hash!);
    }

    private async Task CheckAsync(SqlRunner sql, string accountId, string key, ObjectUpload upload)
    {
        using var current = await OpenAsync(sql, accountId, key);
        if (current != null && !upload.MayReplace(current.Version))
            throw new ObjectRefusedException(412, "PreconditionFailed", "There is a backup that this one does not know.");
    }

    private async Task AloneAsync(string key, Func<SqlRunner, Task> change)
    {
        if (!await database.TryAloneAsync(key, change))
            throw new ObjectRefusedException(409, "OperationAborted", "The backup is being changed by another request.");
    }
}
