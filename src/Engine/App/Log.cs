namespace Quorvanel.Engine;

/// <summary>What the program tells about itself, line by line on standard error.</summary>
public static class Log
{
    private static int _errors;

    /// <summary>How many errors were logged since the start.</summary>
    public static int Errors => Volatile.Read(ref _errors);

    public static void Info(string message) => Console.Error.WriteLine(message);

    public static void Warning(string message) => Console.Error.WriteLine("warning: " + message);

    public static void Error(string message)
    {
        Interlocked.Increment(ref _errors);
        Console.Error.WriteLine("error: " + message);
    }
}
