/*
 * Keeps one row per player in the presence table, holding the last reported place and the server's
 * time of that report. Map binds the two calls: SetAsync overwrites the caller's row, and GetAsync
 * reads the row of whichever player is asked for. Nothing here deletes a row, so a reader has to
 * judge by the time whether a report is still current.
 */
using System.Data.Common;

namespace Quorvanel.Server;

/// <summary>Stores where players are. Players can only set their own presence, and everybody may read it.</summary>
internal sealed class PresenceService(SqlDatabase database, TimeProvider time)
{
    public static readonly FormattableString Tables = $"""
        CREATE TABLE presence (
            player_id TEXT PRIMARY KEY,
            account_id TEXT NOT NULL,
            time BIGINT NOT NULL,
            region TEXT NOT NULL,
            version TEXT NOT NULL,
            room_id TEXT NOT NULL,
            room_name TEXT NOT NULL,
            game TEXT NOT NULL);
        """;

    public void Map(CallRoutes calls)
    {
        calls.Map(PresenceCalls.Set, SetAsync);
        calls.Map(PresenceCalls.Get, GetAsync);
    }

    private async Task<Nothing> SetAsync(Ticket caller, Presence presence)
    {
        string[] texts = [presence.Region, presence.Version, presence.RoomId, presence.RoomName, presence.Game];
        // The limit applies to the five texts together, so a long room name is fine as long as the
        // others are short.
        CallRefusedException.Unless(texts.Sum(text => text.Length) <= PresenceCalls.MaxTextLength, "The presence is too long.");
        await database.ExecuteAsync($"""
            INSERT INTO presence (player_id, account_id, time, region, version, room_id, room_name, game)
            VALUES ({caller.ClaimedPlayer()}, {caller.AccountId}, {time.GetUtcNow().ToUnixTimeMilliseconds()},
                {presence.Region}, {presence.Version}, {presence.RoomId}, {presence.RoomName}, {presence.Game})
            ON CONFLICT (player_id) DO UPDATE SET
                time = excluded.time, region = excluded.region, version = excluded.version,
                room_id = excluded.room_id, room_name = excluded.room_name, game = excluded.game
            """);
        return Nothing.Value;
    }

    private async Task<PresenceReport> GetAsync(Ticket caller, string playerId)
    {
        // player_id is the primary key, so at most one row comes back. The display name comes from
        // the account at the time of reading, not from the time of the report.
        var found = await database.ListAsync(
            $"""
            SELECT presence.*, display_name FROM presence JOIN accounts ON accounts.id = presence.account_id
            WHERE player_id = {playerId}
            """,
            Read);
        return found.FirstOrDefault()
            ?? throw new CallRefusedException(ServiceErrorCode.NotFound, "This player was never in a room.");
    }

    private static PresenceReport Read(DbDataReader row)
    {
        // The casts to long and string unbox exactly, so the column types must stay as declared;
        // only display_name may be null.
        return new PresenceReport(
            DateTimeOffset.FromUnixTimeMilliseconds((long)row["time"]).UtcDateTime,
            Text("account_id"),
            row["display_name"] as string,
            new Presence(Text("region"), Text("version"), Text("room_id"), Text("room_name"), Text("game")));

        string Text(string column) => (string)row[column];
    }
}
