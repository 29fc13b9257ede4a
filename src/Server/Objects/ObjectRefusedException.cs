namespace Quorvanel.Server;

/// <summary>Ends a request for an object with one of the error codes that S3 clients know.</summary>
internal sealed class ObjectRefusedException(int status, string code, string message) : Exception(message)
{
    public int Status => status;
    public string Code => code;

    public static ObjectRefusedException Denied() => new(403, ObjectErrors.AccessDenied, "This login has no access to it.");

    public static ObjectRefusedException Missing() => new(404, ObjectErrors.NoSuchKey, "There is no such object.");

    public static ObjectRefusedException Full(string message) => new(403, ObjectErrors.QuotaExceeded, message);

    public static ObjectRefusedException Busy(string message = "The server has no room for it now.") => new(503, "SlowDown", message);
}
