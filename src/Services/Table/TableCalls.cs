namespace Quorvanel.Services;

/// <summary>The paths of the table that friends and the workshop share; <see cref="TableClient"/> describes its calls.</summary>
public static class TableCalls
{
    public const string TableName = "qrv_tbl";

    public static readonly ServiceCall<string, Nothing> Open = new("/table/open");
    public static readonly ServiceCall<Nothing, string> DrawQrvId = new("/table/draw-public-id");
}
