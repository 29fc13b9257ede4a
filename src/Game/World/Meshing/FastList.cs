namespace VoxelEngine;

/// <summary>
/// A list that shows its storage and keeps it when cleared: for streams of vertices that are filled and read many
/// times a frame. Slots from <see cref="count"/> on hold old items.
/// </summary>
public sealed class FastList<T>(int capacity)
{
    private const int SmallestCapacity = 256;

    public int count;
    public T[] buffer = new T[Math.Max(capacity, SmallestCapacity)];

    public void Add(T item)
    {
        CheckCapacity();
        buffer[count++] = item;
    }

    /// <summary>Adds without a test: room has been made by <see cref="CheckCapacity(int)"/>.</summary>
    public void UnsafeAdd(T item) => buffer[count++] = item;

    public void AddRange(T[] items)
    {
        CheckCapacity(items.Length);
        items.CopyTo(buffer, count);
        count += items.Length;
    }

    /// <summary>Makes room for a number of items and one more.</summary>
    public void CheckCapacity(int free)
    {
        while (count + free >= buffer.Length)
            AllocateMore();
    }

    public void CheckCapacity()
    {
        if (count >= buffer.Length)
            AllocateMore();
    }

    public void AllocateMore() => Array.Resize(ref buffer, buffer.Length * 2);

    public void Clear() => count = 0;

    public T[] ToArray() => buffer.AsSpan(0, count).ToArray();

    public T? Get(int index) => index < buffer.Length ? buffer[index] : default;
}
