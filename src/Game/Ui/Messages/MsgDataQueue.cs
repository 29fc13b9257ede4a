namespace Quorvanel;

/// <summary>A queue of messages, the newest first.</summary>
/// <param name="capacity">The maximum number of messages; 0 for no limit.</param>
public sealed class MsgDataQueue(int capacity)
{
    private readonly LinkedList<MsgData> _queue = [];

    public int count => _queue.Count;

    public void Append(MsgData entry)
    {
        _queue.AddFirst(entry);
        if (capacity > 0 && _queue.Count > capacity)
            _queue.RemoveLast();
    }

    public void Clear() => _queue.Clear();

    /// <summary>Runs an action for each message of a range, with its distance from the first one.</summary>
    public void ForEach(int from, int to, Action<MsgData, int> action)
    {
        foreach (var (row, entry) in _queue.Skip(from).Take(to - from + 1).Index())
            action(entry, row);
    }
}
