namespace VoxelEngine;

/// <summary>The clock by which everybody in a room sees the same thing at the same moment.</summary>
public static class RoomClock
{
    /// <summary>Returns the seconds of the clock that the room shares; null outside of rooms.</summary>
    public static Func<double?> Shared { get; set; } = static () => null;

    /// <summary>The shared seconds, or those since the start.</summary>
    public static double Now => Shared() ?? Time.Real;
}
