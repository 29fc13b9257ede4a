/*
 * Keeps players' backups and workshop content in the object store, and records in object_sizes
 * what each account uses. An upload passes the checks of owner and login, goes to a temporary file
 * while its hash is verified, is charged to the account, and only then reaches the store. Classify
 * decides from the key alone who owns an object and whether it is a backup, and refuses other
 * keys. Backups take their own path through Backups, but share the same accounting.
 */
using System.Net;

namespace Quorvanel.Server;

/// <summary>
/// Stores the objects that outlive a room. A backup can only be read by its owner. Workshop content can be read by everybody,
/// and remains available to those who have bought it.
/// </summary>
internal sealed class PlayerObjects(
    IObjectStore store, SqlDatabase database, AccountStore accounts, AttemptLimits limits, IncomingFiles incoming, long quota)
    : IObjectKeeper
{
    private const int MaxWorkshopObjectBytes = 32 << 20;
    private const int MaxWorkshopNames = 4;

    // Each object counts as at least this many bytes, so that the quota also limits their number.
    private const long MinCharge = 64 << 10;

    private readonly Backups _backups = new(store, database);

    public bool Keeps(string bucket) => bucket == ObjectBucket.PlayerData.Name;

    public async Task PutAsync(Ticket caller, string bucket, string key, ObjectUpload upload)
    {
        var (owner, isBackup) = Classify(key);
        if (owner != caller.SessionId)
            throw ObjectRefusedException.Denied();
        await CheckLoginAsync(caller);
        if (isBackup)
            await _backups.CheckAsync(caller.AccountId, key, upload);
        // The reservation for the address lasts until the object is stored or refused, as it is
        // disposed at the end of the method.
        using var place = limits.ReserveIncoming(upload.From, upload.Length);
        if (!place.IsAcquired)
            throw ObjectRefusedException.Busy();
        // The store must not see a body whose hash may still turn out wrong, so the pieces are
        // collected here first.
        await using var file = incoming.NewTemporary();
        var maxBytes = isBackup ? ObjectRequest.MaxObjectBytes
            : key.EndsWith($"/{WorkshopRules.DataFile}") ? MaxWorkshopObjectBytes : WorkshopRules.MaxListedBytes;
        await upload.ReadAsync(maxBytes, piece => file.WriteAsync(piece));
        // Charged after the body is verified and before it is stored, so a wrong body costs
        // nothing and an object beyond the quota never reaches the store. An object of 1,000 bytes
        // counts as 65,536.
        await ChargeAsync(caller, upload.From, key, Math.Max(file.Length, MinCharge));
        // Writing left the position at the end; the store has to read from the start.
        file.Position = 0;
        if (isBackup)
            await _backups.ReplaceAsync(caller.AccountId, key, upload, file);
        else
            await store.PutAsync(key, file, upload.Hash);
    }

    public async Task<OpenObject> GetAsync(Ticket caller, string bucket, string key)
    {
        var (owner, isBackup) = Classify(key);
        // Workshop content needs neither ownership nor a login check here.
        if (!isBackup)
            return await store.GetAsync(key) ?? throw ObjectRefusedException.Missing();
        if (owner != caller.SessionId)
            throw ObjectRefusedException.Denied();
        await CheckLoginAsync(caller);
        return await _backups.OpenAsync(caller.AccountId, key) ?? throw ObjectRefusedException.Missing();
    }

    public async Task DeleteAsync(Ticket caller, string bucket, string key)
    {
        // Compares owner and kind at once, so workshop content can't be deleted even by its owner.
        if (Classify(key) != (caller.SessionId, IsBackup: true))
            throw ObjectRefusedException.Denied();
        await CheckLoginAsync(caller);
        await _backups.DeleteAsync(caller.AccountId, key);
        // Gives the room back to the quota only after the backup is gone; if its deletion throws,
        // it still counts.
        await database.ExecuteAsync($"DELETE FROM object_sizes WHERE account_id = {caller.AccountId} AND object_key = {key}");
    }

    /// <summary>
    /// With a valid id as ID, "players/ID/data.dat" is a backup, and "players/ID/workshop/a/b" is
    /// workshop content with the names a and b. One to four names may follow "workshop", so that
    /// folder itself is no valid key.
    /// </summary>
    private static (string Owner, bool IsBackup) Classify(string key) => key.Split('/') switch
    {
        ["players", var owner, "data.dat"] when AccountRules.IsId(owner) => (owner, true),
        ["players", var owner, "workshop", .. { Length: > 0 and <= MaxWorkshopNames } names]
            when AccountRules.IsId(owner) && names.All(FileNames.IsKeyPart) => (owner, false),
        _ => throw ObjectRefusedException.Denied(),
    };

    private async Task CheckLoginAsync(Ticket caller)
    {
        if (!await accounts.IsLoggedInAsync(caller))
            throw ObjectRefusedException.Denied();
    }

    private Task ChargeAsync(Ticket caller, IPAddress from, string key, long size) => database.InTransactionAsync(async sql =>
    {
        // The update locks the account's row, so that simultaneous uploads are counted one after the other.
        await sql.ExecuteAsync($"UPDATE accounts SET id = id WHERE id = {caller.AccountId}");
        // In a folder store, one name can't be both a file and a folder, and all stores must have the same rules.
        var below = key + "/";
        // The first condition finds objects below the new key, the second those above it. So "x/a"
        // collides with "x/a/b" in either order, but not with "x/ab", because the slash is
        // compared too.
        var collisions = await sql.NumberAsync($"""
            SELECT COUNT(*) FROM object_sizes WHERE account_id = {caller.AccountId}
            AND (SUBSTR(object_key, 1, {below.Length}) = {below} OR SUBSTR({key}, 1, LENGTH(object_key) + 1) = object_key || '/')
            """);
        if (collisions > 0)
            throw new ObjectRefusedException(409, "InvalidObjectState", "This key lies below that of another object, or above it.");
        // Leaves out the key itself, so that replacing an object doesn't count it twice: with 90
        // in others and a quota of 100, a 10 may replace a 10. SUM is null without rows, which
        // counts as 0 below.
        var others = await sql.NumberAsync(
            $"SELECT CAST(SUM(size) AS BIGINT) FROM object_sizes WHERE account_id = {caller.AccountId} AND object_key <> {key}");
        if ((others ?? 0) + size > quota)
            throw ObjectRefusedException.Full("This account has no more room on the server.");
        var replaced = await sql.NumberAsync(
            $"SELECT size FROM object_sizes WHERE account_id = {caller.AccountId} AND object_key = {key}");
        // Only the growth counts against the address: replacing 1 MiB by 3 MiB counts as 2 MiB,
        // and a smaller object gives a negative number.
        if (!limits.MayStore(from, size - (replaced ?? 0)))
            throw ObjectRefusedException.Busy("The players at this address have stored too much today.");
        return await sql.ExecuteAsync($"""
            INSERT INTO object_sizes (account_id, object_key, size) VALUES ({caller.AccountId}, {key}, {size})
            ON CONFLICT (account_id, object_key) DO UPDATE SET size = excluded.size
            """);
    });
}
