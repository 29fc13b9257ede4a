namespace VoxelEngine;

/// <summary>Writes messages to the game's log.</summary>
public static class VELogger
{
    public static void Log(string message) => Quorvanel.Engine.Log.Info(message);

    /// <summary>Logs a message with the arguments in place of "{0}", "{1}" and so on.</summary>
    public static void Log(string message, params object?[] arguments) => Log(string.Format(message, arguments));
}
