namespace Quorvanel.Engine;

/// <summary>The program's log, written line by line to standard error.</summary>
public static class Log
{
    private static int _errors;
    private static TextWriter? _file;

    /// <summary>The number of errors logged since the start.</summary>
    public static int Errors => Volatile.Read(ref _errors);

    /// <summary>Called with the text of each error, on the thread that logs it.</summary>
    public static event Action<string>? ErrorLogged;

    public static void Info(string message) => Write(message);

    public static void Warning(string message) => Write("warning: " + message);

    public static void Error(string message)
    {
        Interlocked.Increment(ref _errors);
        Write("error: " + message);
        ErrorLogged?.Invoke(message);
    }

    /// <summary>Also writes all further lines to a file, for games that were not started from a terminal.</summary>
    public static void OpenFile(string path)
    {
        try
        {
            _file = TextWriter.Synchronized(new StreamWriter(path) { AutoFlush = true });
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException)
        {
            Warning($"There is no log file: {problem.Message}");
        }
    }

    private static void Write(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
            _file?.WriteLine($"{DateTime.Now:HH:mm:ss} {line}");
        }
        catch (IOException)
        {
            // The disk is full. The game goes on without these lines.
        }
    }
}
