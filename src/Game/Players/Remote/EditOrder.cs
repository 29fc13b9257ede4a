namespace Quorvanel;

/// <summary>
/// Finds the newest change of a cell, by the clock that the room shares. Two members can change the same cell before they receive
/// each other's change. The later change then wins on all maps, regardless of the order in which they arrive.
/// </summary>
public sealed class EditOrder
{
    /// <summary>
    /// The maximum seconds for which a new block can still be unknown to another player who builds in its place.
    /// </summary>
    public const double MaxDelay = 3;

    /// <summary>
    /// The tolerance for differing clocks. Changes with a later time get the time of their arrival, because they would otherwise
    /// win forever.
    /// </summary>
    private const double MaxClockError = 1;

    private const double MemorySeconds = 60;
    private const int MaxCells = 8192;

    private readonly Dictionary<(StandOnMapCategory Map, Vector3i Cell, string Aspect), Stamp> _latest = [];

    public void Clear() => _latest.Clear();

    /// <summary>Returns whether a change is newer than all others in its cells.</summary>
    public bool IsNewest(ITimedEdit edit, string author, StandOnMapCategory map, Vector3i min, Vector3i max)
    {
        var stamp = StampOf(edit, author);
        var isNewest = true;
        Map.ExecuteForBlocks(min, max, (x, y, z) =>
        {
            var cell = new Vector3i(x, y, z);
            isNewest &= !IsAfter(_latest.GetValueOrDefault((map, cell, "")), stamp)
                && !IsAfter(_latest.GetValueOrDefault((map, cell, edit.Aspect)), stamp);
        });
        return isNewest;
    }

    /// <summary>Returns whether the block in a cell is so new that the author of a change could not have seen it.</summary>
    public bool IsUnseen(ITimedEdit edit, string author, StandOnMapCategory map, Vector3i cell) =>
        _latest.TryGetValue((map, cell, ""), out var latest)
        && latest.Author != author && StampOf(edit, author).Time - latest.Time < MaxDelay;

    /// <summary>Returns the id of the player who last placed a block in a cell, or null if that was long ago.</summary>
    public string? FindAuthor(StandOnMapCategory map, Vector3i cell) => _latest.GetValueOrDefault((map, cell, "")).Author;

    public void Note(ITimedEdit edit, string author, StandOnMapCategory map, Vector3i min, Vector3i max)
    {
        if (_latest.Count >= MaxCells)
            RemoveOlderThan(NetworkRoom.ServerTime - MemorySeconds);
        var stamp = StampOf(edit, author);
        Map.ExecuteForBlocks(min, max, (x, y, z) => _latest[(map, new Vector3i(x, y, z), edit.Aspect)] = stamp);
    }

    private static Stamp StampOf(ITimedEdit edit, string author)
    {
        var now = NetworkRoom.ServerTime;
        return new Stamp(edit.roomTime > 0 && edit.roomTime < now + MaxClockError ? edit.roomTime : now, author);
    }

    /// <summary>
    /// Compares two changes. If they have the same time, the author's id decides, so that all members get the same result.
    /// </summary>
    private static bool IsAfter(Stamp first, Stamp second) =>
        first.Time > second.Time || first.Time == second.Time && string.CompareOrdinal(first.Author, second.Author) > 0;

    private void RemoveOlderThan(double time)
    {
        foreach (var (key, stamp) in _latest)
        {
            if (stamp.Time < time)
                _latest.Remove(key);
        }
    }

    private readonly record struct Stamp(double Time, string? Author);
}
