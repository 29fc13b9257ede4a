namespace Quorvanel;

/// <summary>The database table on the server that friends and the workshop share.</summary>
public static class CloudTableManager
{
    private static Task<ServiceResult<Nothing>>? _load;

    /// <summary>
    /// The client for the table; null until the server has confirmed that
    /// the table exists. Reading this property retries after a failure.
    /// </summary>
    public static TableClient? Table
    {
        get
        {
            LoadTable();
            return _load is { IsCompleted: true, Result.Failed: false } ? Backend.Table : null;
        }
    }

    /// <summary>Discards the client and loads the table again. Called after each login.</summary>
    public static void InitCloudTable()
    {
        _load = null;
        LoadTable();
    }

    /// <summary>Loads the table, unless it is loaded or being loaded already.</summary>
    public static void LoadTable()
    {
        if (_load is null or { IsCompleted: true, Result.Failed: true })
            _load = Backend.Table.OpenAsync(TableCalls.TableName);
    }
}
