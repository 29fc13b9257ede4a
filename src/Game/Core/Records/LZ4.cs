using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// The LZ4 block format: sequences of plain bytes ("literals"), each followed by a match, which repeats bytes from up to
/// 64 KB before. A block ends with literals.
/// </summary>
public static unsafe class LZ4
{
    private const int MinMatch = 4;
    private const int MaxDistance = 65535;

    // The format wants the last match to begin this far from the end, and the last bytes to be literals.
    private const int LastMatchFromEnd = 12;
    private const int LastLiterals = 5;

    // A length that does not fit its half of the first byte goes on in further bytes.
    private const int LongLength = 15;

    private const int HashBits = 14;

    // After so many failed tries (as a power of two) the search takes longer steps: what does not shrink passes quickly.
    private const int PatienceBits = 6;

    /// <summary>How long a packed block can become at worst.</summary>
    public static int MaxPackedLength(int length) => checked(length + length / 255 + 16);

    /// <summary>Packs into a span of at least <see cref="MaxPackedLength"/> and answers how much of it was filled.</summary>
    public static int Pack(ReadOnlySpan<byte> content, Span<byte> packed)
    {
        if (packed.Length < MaxPackedLength(content.Length))
            throw new ArgumentException("The span is too short for what packing may make.", nameof(packed));
        Span<int> places = stackalloc int[1 << HashBits];
        places.Clear();
        fixed (byte* start = content, output = packed)
        fixed (int* table = places)
            return (int)(Pack(start, start + content.Length, output, table) - output);
    }

    private static byte* Pack(byte* start, byte* end, byte* output, int* places)
    {
        var literals = start;
        if (end - start <= LastMatchFromEnd)
            return WriteLiterals(literals, end, output);
        var lastSearch = end - LastMatchFromEnd;
        var matchEnd = end - LastLiterals;
        for (var place = start + 1; place <= lastSearch;)
        {
            // Looks for an earlier place with the same four bytes.
            byte* match;
            var tries = 1 << PatienceBits;
            while (true)
            {
                ref var known = ref places[Hash(place)];
                match = start + known;
                known = (int)(place - start);
                if (*(uint*)match == *(uint*)place && place - match <= MaxDistance)
                    break;
                place += tries++ >> PatienceBits;
                if (place > lastSearch)
                    return WriteLiterals(literals, end, output);
            }

            while (place > literals && match > start && place[-1] == match[-1])
            {
                place--;
                match--;
            }
            var length = MinMatch + CommonLength(place + MinMatch, match + MinMatch, matchEnd);
            output = WriteSequence(literals, place, (int)(place - match), length, output);
            place += length;
            literals = place;
            if (place <= lastSearch)
                places[Hash(place - 2)] = (int)(place - 2 - start);
        }
        return WriteLiterals(literals, end, output);
    }

    // Of five bytes: four alone are too often the same in records, which repeat their headers.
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

    /// <summary>Unpacks a block that must fill the span exactly; false when it does not, or is damaged.</summary>
    public static bool Unpack(ReadOnlySpan<byte> packed, Span<byte> content)
    {
        fixed (byte* input = packed, start = content)
            return Unpack(input, input + packed.Length, start, start + content.Length);
    }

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
        var pattern = Vector128.Shuffle(Vector128.Load(to - distance), PatternOrders[distance]);
        var step = vector - vector % distance;
        for (var i = 0; i < length; i += step)
            pattern.Store(to + i);
    }

    private static readonly Vector128<byte>[] PatternOrders =
        [.. Enumerable.Range(0, 16).Select(distance => Vector128.Create<byte>(
            [.. Enumerable.Range(0, 16).Select(i => (byte)(distance == 0 ? 0 : i % distance))]))];
}
