namespace VoxelEngine;

/// <summary>
/// A list that shows its storage and keeps it when cleared: for streams of vertices that are filled and read many
/// times a frame. Slots from <see cref="count"/> on hold old items.
/// </summary>
public sealed class FastList<T>(int capacity)
{
    public int count;
    public T[] buffer = new T[capacity];

    public ReadOnlySpan<T> Items => buffer.AsSpan(0, count);

    public void Add(T item)
    {
        if (count == buffer.Length)
            Grow(1);
        buffer[count++] = item;
    }

    /// <summary>Makes room for more items at the end, which the caller writes.</summary>
    public Span<T> Append(int length)
    {
        if (count + length > buffer.Length)
            Grow(length);
        count += length;
        return buffer.AsSpan(count - length, length);
    }

    public void Clear() => count = 0;

    private void Grow(int length) => Array.Resize(ref buffer, Math.Max(buffer.Length * 2, count + length));
}
