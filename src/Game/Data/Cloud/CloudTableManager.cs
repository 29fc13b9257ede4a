namespace Quorvanel;

/// <summary>The table that friends and the workshop share.</summary>
public static class CloudTableManager
{
    public const string TableName = TableCalls.TableName;

    private static Task<ServiceResult<Nothing>>? _load;

    public static TableClient Client => Backend.Table;

    /// <summary>Null until the server has said that the table is there. Asking for it tries again after a failure.</summary>
    public static TableClient? Table
    {
        get
        {
            LoadTable();
            return _load is { IsCompleted: true, Result.Failed: false } ? Client : null;
        }
    }

    /// <summary>Begins anew, after a login.</summary>
    public static void InitCloudTable()
    {
        _load = null;
        LoadTable();
    }

    /// <summary>Does nothing while a load is on its way, or after one has succeeded.</summary>
    public static void LoadTable()
    {
        if (_load is null or { IsCompleted: true, Result.Failed: true })
            _load = Client.OpenAsync(TableName);
    }
}
