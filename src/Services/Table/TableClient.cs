namespace Quorvanel.Services;

/// <summary>What players share outside of rooms. Each call is atomic; the server validates it.</summary>
public sealed class TableClient(ServerLink link)
{
    public WorkshopClient Workshop { get; } = new(link);

    /// <summary>Succeeds when the server has a table of that name and its database responds.</summary>
    public Task<ServiceResult<Nothing>> OpenAsync(string name) => link.CallAsync(TableCalls.Open, name);

    /// <summary>The number by which other players find the account: drawn once, and the same ever after.</summary>
    public Task<ServiceResult<string>> DrawPublicIdAsync() => link.CallAsync(TableCalls.DrawPublicId, Nothing.Value);
}
