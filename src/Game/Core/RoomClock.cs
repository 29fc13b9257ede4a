namespace VoxelEngine;

/// <summary>
/// The clock that all players of a room share, so that timed things happen for all of them at the same moment.
/// </summary>
public static class RoomClock
{
    /// <summary>Returns the current time of the room's clock in seconds, or null outside of rooms.</summary>
    public static Func<double?> Shared { get; set; } = static () => null;

    /// <summary>The shared seconds in a room; outside of rooms, the seconds since the program started.</summary>
    public static double Now => Shared() ?? Time.Real;
}
