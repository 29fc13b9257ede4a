using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>Unpacks LZ4 blocks, whatever they hold: nothing is read or written outside the spans.</summary>
public static unsafe class LZ4Reader
{
    private const int MinMatch = 4;
    private const int LongLength = 15;

    /// <summary>By length: which byte of a short pattern stands in each place of a vector.</summary>
    private static readonly Vector128<byte>[] _patternOrders =
        [.. Enumerable.Range(0, 16).Select(distance => Vector128.Create<byte>(
            [.. Enumerable.Range(0, 16).Select(i => (byte)(distance == 0 ? 0 : i % distance))]))];

    /// <summary>Unpacks a block that must fill the span exactly; false when it does not, or is damaged.</summary>
    public static bool Unpack(ReadOnlySpan<byte> packed, Span<byte> content)
    {
        fixed (byte* input = packed, start = content)
            return Unpack(input, input + packed.Length, start, start + content.Length);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static bool Unpack(byte* input, byte* inputEnd, byte* start, byte* end)
    {
        var output = start;
        while (input < inputEnd)
        {
            int token = *input++;

            var length = token >> 4;
            if (length == LongLength && !ReadLongLength(ref input, inputEnd, ref length))
                return false;
            if (length > inputEnd - input || length > end - output)
                return false;
            Copy(output, input, length, end, inputEnd);
            input += length;
            output += length;
            if (input == inputEnd)
                return output == end;

            if (inputEnd - input < sizeof(ushort))
                return false;
            int distance = *(ushort*)input;
            input += sizeof(ushort);
            length = token & 15;
            if (length == LongLength && !ReadLongLength(ref input, inputEnd, ref length))
                return false;
            length += MinMatch;
            if (distance == 0 || distance > output - start || length > end - output)
                return false;
            if (distance >= Vector128<byte>.Count)
                Copy(output, output - distance, length, end, end);
            else
                Repeat(output, distance, length, end);
            output += length;
        }
        return false;
    }

    private static bool ReadLongLength(ref byte* input, byte* inputEnd, ref int length)
    {
        int more;
        do
        {
            if (input == inputEnd || length > int.MaxValue - 255 - MinMatch)
                return false;
            more = *input++;
            length += more;
        }
        while (more == 255);
        return true;
    }

    // Where there is room behind both ends, whole vectors are copied; what they write too much is overwritten later.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void Copy(byte* to, byte* from, int length, byte* toEnd, byte* fromEnd)
    {
        var vector = Vector128<byte>.Count;
        if (toEnd - to >= length + vector && fromEnd - from >= length + vector)
        {
            for (var i = 0; i < length; i += vector)
                Vector128.Load(from + i).Store(to + i);
        }
        else
        {
            for (var i = 0; i < length; i++)
                to[i] = from[i];
        }
    }

    // A match that reaches into what it writes repeats a short pattern: one vector of it is stored again and again,
    // each time a whole number of patterns further on.
    private static void Repeat(byte* to, int distance, int length, byte* end)
    {
        var vector = Vector128<byte>.Count;
        if (end - to < length + vector)
        {
            for (var i = 0; i < length; i++)
                to[i] = to[i - distance];
            return;
        }
        var pattern = Vector128.Shuffle(Vector128.Load(to - distance), _patternOrders[distance]);
        var step = vector - vector % distance;
        for (var i = 0; i < length; i += step)
            pattern.Store(to + i);
    }
}
