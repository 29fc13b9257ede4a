namespace Quorvanel.Server;

/// <summary>Data that players share outside of rooms. Each call is one transaction.</summary>
internal sealed class TableService(SqlDatabase database)
{
    private const string QrvIdCounter = "qrv_id";
    private const long QrvIdBase = 101001;

    public void Map(CallRoutes calls)
    {
        calls.Map(TableCalls.Open, OpenAsync);
        calls.Map(TableCalls.DrawQrvId, DrawQrvIdAsync);
    }

    private async Task<Nothing> OpenAsync(Ticket caller, string name)
    {
        if (name != TableCalls.TableName)
            throw new CallRefusedException(ServiceErrorCode.NotFound, "There is no such table.");
        await database.NumberAsync($"SELECT COUNT(*) FROM counters");
        return Nothing.Value;
    }

    private Task<string> DrawQrvIdAsync(Ticket caller, Nothing request) => database.InTransactionAsync(async sql =>
    {
        // The update locks the account's row, so that two simultaneous calls can't both draw a number.
        if (await sql.TextAsync($"UPDATE accounts SET id = id WHERE id = {caller.AccountId} RETURNING drawn_number") is { } drawn)
            return drawn;
        var count = await sql.NumberAsync($"""
            INSERT INTO counters (name, value) VALUES ({QrvIdCounter}, 1)
            ON CONFLICT (name) DO UPDATE SET value = counters.value + 1 RETURNING value
            """);
        var number = $"{QrvIdBase + count}";
        await sql.ExecuteAsync($"UPDATE accounts SET drawn_number = {number} WHERE id = {caller.AccountId}");
        return number;
    });
}
