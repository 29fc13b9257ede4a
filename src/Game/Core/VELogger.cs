namespace VoxelEngine;

/// <summary>What the game notes for those who look after it.</summary>
public static class VELogger
{
    public static void Log(string message) => Quorvanel.Engine.Log.Info(message);

    /// <summary>Fills the arguments into the places "{0}", "{1}" and so on.</summary>
    public static void Log(string message, params object?[] arguments) => Log(string.Format(message, arguments));
}
