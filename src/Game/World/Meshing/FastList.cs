namespace VoxelEngine;

/// <summary>
/// A list with a public buffer, which is kept when the list is cleared. It is made for vertex data that is filled and read
/// many times per frame. Items from <see cref="count"/> on are outdated.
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

    /// <summary>Adds items to the end, and returns their part of the buffer for the caller to fill.</summary>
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
