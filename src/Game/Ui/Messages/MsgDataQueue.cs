namespace Quorvanel;

/// <summary>Messages, the newest first.</summary>
/// <param name="capacity">How many it keeps; 0 for all.</param>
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

    /// <summary>Hands over the entries of two places and those between, each with its distance from the first.</summary>
    public void ForEach(int from, int to, Action<MsgData, int> action)
    {
        foreach (var (row, entry) in _queue.Skip(from).Take(to - from + 1).Index())
            action(entry, row);
    }
}
