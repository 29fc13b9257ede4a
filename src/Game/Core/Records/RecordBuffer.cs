using System.Buffers;

namespace VoxelEngine;

/// <summary>Bytes in one piece that grow as they are written.</summary>
internal sealed class RecordBuffer : IBufferWriter<byte>
{
    private const int FirstSize = 4096;

    private byte[] _bytes = [];
    private int _length;

    public ReadOnlySpan<byte> Written => _bytes.AsSpan(0, _length);

    public void Advance(int count) => _length += count;

    public Memory<byte> GetMemory(int sizeHint = 0)
    {
        Reserve(sizeHint);
        return _bytes.AsMemory(_length);
    }

    public Span<byte> GetSpan(int sizeHint = 0)
    {
        Reserve(sizeHint);
        return _bytes.AsSpan(_length);
    }

    private void Reserve(int count)
    {
        if (_bytes.Length - _length >= Math.Max(count, 1))
            return;
        var larger = GC.AllocateUninitializedArray<byte>(Math.Max(FirstSize, checked((_length + count) * 2)));
        Written.CopyTo(larger);
        _bytes = larger;
    }
}
