/*
 * Collects written bytes in a pooled array: a writer asks for room, fills it, then calls Advance
 * to make it count as written. Growth and Dispose return the array to the pool, so spans and
 * memory obtained earlier must not be used afterwards.
 */
using System.Buffers;

namespace VoxelEngine;

/// <summary>Bytes in one piece that grow as they are written.</summary>
internal sealed class RecordBuffer : IBufferWriter<byte>, IDisposable
{
    private const int FirstSize = 4096;

    private byte[] _bytes = ArrayPool<byte>.Shared.Rent(FirstSize);
    private int _length;

    public ReadOnlySpan<byte> Written => _bytes.AsSpan(0, _length);

    public void Advance(int count) => _length += count;

    public Memory<byte> GetMemory(int sizeHint = 0)
    {
        Reserve(Math.Max(sizeHint, 1));
        return _bytes.AsMemory(_length);
    }

    public Span<byte> GetSpan(int sizeHint = 0) => GetMemory(sizeHint).Span;

    public void Dispose() => ArrayPool<byte>.Shared.Return(_bytes);

    private void Reserve(int count)
    {
        if (_bytes.Length - _length >= count)
            return;
        // With 4000 bytes written, a request for 200 rents at least 8400.
        var larger = ArrayPool<byte>.Shared.Rent(checked((_length + count) * 2));
        Written.CopyTo(larger);
        ArrayPool<byte>.Shared.Return(_bytes);
        _bytes = larger;
    }
}
