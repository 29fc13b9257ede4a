using System.Buffers;
using System.Runtime.CompilerServices;

namespace Quorvanel.Catalog;

/// <summary>
/// Compresses the bytes written to it into one LZ4 block. The block is a row of sequences: plain bytes ("literals"), then a
/// match, which repeats bytes from up to 64 KB before; the last one has only literals. Long content is compressed piece by
/// piece, so that even the largest map stays in the processor's cache.
/// </summary>
public sealed unsafe class LZ4Writer : IBufferWriter<byte>, IDisposable
{
    private const int MinMatch = 4;
    private const int MaxDistance = 65535;

    // The format requires that the last match begins this far from the end, and that the last bytes are literals.
    private const int LastMatchFromEnd = 12;
    private const int LastLiterals = 5;

    // A length from this one on does not fit its half of the first byte and continues in further bytes.
    private const int LongLength = 15;

    // After 2^6 failed tries the search for matches takes longer steps, so that it passes quickly over data that can't be
    // compressed.
    private const int SkipBits = 6;

    private const int HashBits = 14;
    private const int FirstSize = 4096;
    private const int PieceSize = 1 << 18;

    private readonly int[] _places = ArrayPool<int>.Shared.Rent(1 << HashBits);
    private byte[] _compressed = ArrayPool<byte>.Shared.Rent(FirstSize);
    private int _compressedLength;

    // The latest content: first the bytes that matches may still repeat, then the literals that no match has followed yet.
    private byte[] _window = ArrayPool<byte>.Shared.Rent(FirstSize);
    private int _windowStart;
    private int _literals;
    private int _searched;
    private int _end;

    public LZ4Writer() => Array.Clear(_places);

    /// <summary>The number of bytes that were written to this object.</summary>
    public int Length => _windowStart + _end;

    /// <summary>
    /// The bytes that were written, before compression. They can only be read while all of them are still in the window.
    /// </summary>
    public ReadOnlySpan<byte> Content => _windowStart == 0 ? _window.AsSpan(0, _end) : throw new InvalidOperationException();

    public void Advance(int count) => _end += count;

    public Memory<byte> GetMemory(int sizeHint = 0)
    {
        Reserve(Math.Max(sizeHint, 1));
        return _window.AsMemory(_end);
    }

    public Span<byte> GetSpan(int sizeHint = 0) => GetMemory(sizeHint).Span;

    /// <summary>Returns the compressed block. The given number of free bytes precedes it.</summary>
    public byte[] Finish(int headerSize)
    {
        Compress(isLast: true);
        var block = GC.AllocateUninitializedArray<byte>(headerSize + _compressedLength);
        _compressed.AsSpan(0, _compressedLength).CopyTo(block.AsSpan(headerSize));
        return block;
    }

    public void Dispose()
    {
        ArrayPool<int>.Shared.Return(_places);
        ArrayPool<byte>.Shared.Return(_window);
        ArrayPool<byte>.Shared.Return(_compressed);
    }

    private void Reserve(int count)
    {
        if (_window.Length - _end >= count)
            return;
        if (_end >= PieceSize)
        {
            Compress(isLast: false);
            Drop(Math.Max(0, _literals - MaxDistance));
        }
        // At least half of the window is free after growing, so that bytes are rarely moved.
        if (_window.Length - _end < Math.Max(count, _window.Length / 2))
            Grow(ref _window, _end, count);
    }

    private void Drop(int count)
    {
        _window.AsSpan(count, _end - count).CopyTo(_window);
        _windowStart = checked(_windowStart + count);
        _literals -= count;
        _searched -= count;
        _end -= count;
    }

    private static void Grow(ref byte[] bytes, int length, int count)
    {
        var larger = ArrayPool<byte>.Shared.Rent(checked((length + count) * 2));
        bytes.AsSpan(0, length).CopyTo(larger);
        ArrayPool<byte>.Shared.Return(bytes);
        bytes = larger;
    }

    private void Compress(bool isLast)
    {
        // If nothing can be compressed, the output is all literals, with an extra byte for every 255 of them.
        var length = _end - _literals;
        var maxLength = length + length / 255 + 16;
        if (_compressed.Length - _compressedLength < maxLength)
            Grow(ref _compressed, _compressedLength, maxLength);
        fixed (byte* start = _window, output = &_compressed[_compressedLength])
        {
            var outputEnd = CompressMatches(start, start + _end, output);
            if (isLast)
                outputEnd = WriteLiterals(start + _literals, start + _end, outputEnd);
            _compressedLength += (int)(outputEnd - output);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private byte* CompressMatches(byte* start, byte* end, byte* output)
    {
        var literals = start + _literals;
        var place = start + _searched;
        var lastPlace = end - LastMatchFromEnd;
        var tries = 1 << SkipBits;
        while (end - place >= LastMatchFromEnd)
        {
            // The latest earlier position with the same hash. Its bytes may still differ.
            ref var known = ref _places[Hash(place)];
            var position = _windowStart + (int)(place - start);
            var distance = position - known;
            known = position;
            if (distance is <= 0 or > MaxDistance || *(uint*)(place - distance) != *(uint*)place)
            {
                place += tries++ >> SkipBits;
                continue;
            }

            while (place > literals && place - distance > start && place[-1] == place[-1 - distance])
                place--;
            var length = MinMatch + CommonLength(place + MinMatch, place + MinMatch - distance, end - LastLiterals);
            output = WriteSequence(literals, place, distance, length, output);
            place += length;
            literals = place;
            tries = 1 << SkipBits;
            if (place <= lastPlace)
                _places[Hash(place - 2)] = _windowStart + (int)(place - 2 - start);
        }
        _literals = (int)(literals - start);
        _searched = (int)(place - start);
        return output;
    }

    // The hash covers five bytes. Four are too often the same in records, which repeat their headers.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int Hash(byte* place) => (int)((*(ulong*)place << 24) * 0x9E3779B185EBCA87 >> (64 - HashBits));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static int CommonLength(byte* place, byte* match, byte* end)
    {
        var start = place;
        for (; place <= end - sizeof(ulong); place += sizeof(ulong), match += sizeof(ulong))
        {
            var difference = *(ulong*)place ^ *(ulong*)match;
            if (difference != 0)
                return (int)(place - start) + (BitOperations.TrailingZeroCount(difference) >> 3);
        }
        for (; place < end && *place == *match; place++)
            match++;
        return (int)(place - start);
    }

    private static byte* WriteSequence(byte* literals, byte* literalsEnd, int distance, int matchLength, byte* output)
    {
        var token = output;
        output = WriteLiterals(literals, literalsEnd, output);
        *(ushort*)output = (ushort)distance;
        output += sizeof(ushort);
        matchLength -= MinMatch;
        *token |= (byte)Math.Min(matchLength, LongLength);
        return matchLength < LongLength ? output : WriteLongLength(matchLength - LongLength, output);
    }

    private static byte* WriteLiterals(byte* literals, byte* end, byte* output)
    {
        var length = (int)(end - literals);
        *output++ = (byte)(Math.Min(length, LongLength) << 4);
        if (length >= LongLength)
            output = WriteLongLength(length - LongLength, output);
        Unsafe.CopyBlockUnaligned(output, literals, (uint)length);
        return output + length;
    }

    private static byte* WriteLongLength(int length, byte* output)
    {
        for (; length >= 255; length -= 255)
            *output++ = 255;
        *output++ = (byte)length;
        return output;
    }
}
