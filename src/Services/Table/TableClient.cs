namespace Quorvanel.Services;

/// <summary>Data that players share outside of rooms. Each call is atomic, and the server validates it.</summary>
public sealed class TableClient(ServerLink link)
{
    public WorkshopClient Workshop { get; } = new(link);

    /// <summary>Tests the connection. Succeeds if the server has a table of that name and its database responds.</summary>
    public Task<ServiceResult<Nothing>> OpenAsync(string name) => link.CallAsync(TableCalls.Open, name);

    /// <summary>
    /// Returns the account's public number, by which other players find it. It is drawn at the first call and never changes.
    /// </summary>
    public Task<ServiceResult<string>> DrawQrvIdAsync() => link.CallAsync(TableCalls.DrawQrvId, Nothing.Value);
}
