namespace Quorvanel;

/// <summary>
/// Which edit of a cell is the newest, by the clock that the room shares. Two members can change one cell before either has
/// heard of the other. Then the later edit holds on every map, in whatever order the two arrive.
/// </summary>
public sealed class EditOrder
{
    /// <summary>How long a block can stand and still be unknown to somebody who builds in its place.</summary>
    public const double MaxDelay = 3;

    /// <summary>Clocks differ a little. An edit from further ahead counts as made on arrival, or it would hold for ever.</summary>
    private const double MaxClockError = 1;

    private const double MemorySeconds = 60;
    private const int MaxCells = 8192;

    private readonly Dictionary<(StandOnMapCategory Map, Vector3i Cell, string Aspect), Stamp> _latest = [];

    public void Clear() => _latest.Clear();

    /// <summary>Whether nobody has changed one of these cells later.</summary>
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

    /// <summary>Whether the block in a cell was put there so shortly before that the edit's author had not seen it.</summary>
    public bool IsUnseen(ITimedEdit edit, string author, StandOnMapCategory map, Vector3i cell) =>
        _latest.TryGetValue((map, cell, ""), out var latest)
        && latest.Author != author && StampOf(edit, author).Time - latest.Time < MaxDelay;

    /// <summary>The id of the player whose block was the last to be put into a cell; null if that was long ago.</summary>
    public string? FindAuthor(StandOnMapCategory map, Vector3i cell) => _latest.GetValueOrDefault((map, cell, "")).Author;

    public void Note(ITimedEdit edit, string author, StandOnMapCategory map, Vector3i min, Vector3i max)
    {
        if (_latest.Count >= MaxCells)
            Forget(NetworkRoom.ServerTime - MemorySeconds);
        var stamp = StampOf(edit, author);
        Map.ExecuteForBlocks(min, max, (x, y, z) => _latest[(map, new Vector3i(x, y, z), edit.Aspect)] = stamp);
    }

    private static Stamp StampOf(ITimedEdit edit, string author)
    {
        var now = NetworkRoom.ServerTime;
        return new Stamp(edit.roomTime > 0 && edit.roomTime < now + MaxClockError ? edit.roomTime : now, author);
    }

    /// <summary>Of two at the same time, all members must choose the same one.</summary>
    private static bool IsAfter(Stamp first, Stamp second) =>
        first.Time > second.Time || first.Time == second.Time && string.CompareOrdinal(first.Author, second.Author) > 0;

    private void Forget(double before)
    {
        foreach (var (key, stamp) in _latest)
        {
            if (stamp.Time < before)
                _latest.Remove(key);
        }
    }

    private readonly record struct Stamp(double Time, string? Author);
}
