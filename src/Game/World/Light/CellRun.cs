using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>Sixteen cells above each other as one value, a byte each, the lowest cell first.</summary>
internal static class CellRun
{
    private const MethodImplOptions Inline = MethodImplOptions.AggressiveInlining;

    /// <summary>Every bit becomes a byte of all ones or zeros.</summary>
    [MethodImpl(Inline)]
    public static Vector128<byte> Spread(ushort bits)
    {
        var bytes = Vector128.Shuffle(Vector128.Create(bits).AsByte(), Vector128.Create((byte)0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1));
        var bit = Vector128.Create(0x8040201008040201).AsByte();
        return Vector128.Equals(bytes & bit, bit);
    }

    // The cells moved by a number of places. What comes in at the end is 0.

    [MethodImpl(Inline)]
    public static Vector128<byte> Up1(Vector128<byte> run) =>
        Vector128.Shuffle(run, Vector128.Create((byte)16, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14));

    [MethodImpl(Inline)]
    public static Vector128<byte> Up2(Vector128<byte> run) =>
        Vector128.Shuffle(run, Vector128.Create((byte)16, 16, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13));

    [MethodImpl(Inline)]
    public static Vector128<byte> Up4(Vector128<byte> run) =>
        Vector128.Shuffle(run, Vector128.Create((byte)16, 16, 16, 16, 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11));

    [MethodImpl(Inline)]
    public static Vector128<byte> Up8(Vector128<byte> run) =>
        Vector128.Shuffle(run, Vector128.Create((byte)16, 16, 16, 16, 16, 16, 16, 16, 0, 1, 2, 3, 4, 5, 6, 7));

    [MethodImpl(Inline)]
    public static Vector128<byte> Down1(Vector128<byte> run) =>
        Vector128.Shuffle(run, Vector128.Create((byte)1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16));

    [MethodImpl(Inline)]
    public static Vector128<byte> Down2(Vector128<byte> run) =>
        Vector128.Shuffle(run, Vector128.Create((byte)2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 16));

    [MethodImpl(Inline)]
    public static Vector128<byte> Down4(Vector128<byte> run) =>
        Vector128.Shuffle(run, Vector128.Create((byte)4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 16, 16, 16));

    [MethodImpl(Inline)]
    public static Vector128<byte> Down8(Vector128<byte> run) =>
        Vector128.Shuffle(run, Vector128.Create((byte)8, 9, 10, 11, 12, 13, 14, 15, 16, 16, 16, 16, 16, 16, 16, 16));
}
