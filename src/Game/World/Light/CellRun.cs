using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace VoxelEngine;

/// <summary>
/// Operations on a run: sixteen cells above each other in one vector, with a byte for each cell, the lowest first.
/// </summary>
internal static class CellRun
{
    /// <summary>Shuffles that move the cells of a run by 1, 2, 4 and 8 places.</summary>
    private static readonly Vector128<byte>[] _up = [Move(1), Move(2), Move(4), Move(8)];
    private static readonly Vector128<byte>[] _down = [Move(-1), Move(-2), Move(-4), Move(-8)];

    /// <summary>Converts each bit to a byte whose bits are all one or all zero.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<byte> Spread(ushort bits)
    {
        var halves = Vector128.Create((byte)0, 0, 0, 0, 0, 0, 0, 0, 1, 1, 1, 1, 1, 1, 1, 1);
        var bytes = Vector128.Shuffle(Vector128.Create(bits).AsByte(), halves);
        var bit = Vector128.Create(0x8040201008040201).AsByte();
        return Vector128.Equals(bytes & bit, bit);
    }

    /// <summary>
    /// Spreads light through a run, up and down. The distances double, so four steps cover all sixteen cells.
    /// </summary>
    /// <param name="loss">How much light each cell absorbs.</param>
    public static Vector128<byte> Flow(Vector128<byte> light, Vector128<byte> loss)
    {
        var (rising, sinking) = (light, light);
        var (lossBelow, lossAbove) = (loss, loss);
        for (var step = 0; step < _up.Length; step++)
        {
            var (up, down) = (_up[step], _down[step]);
            rising = Vector128.Max(rising, Vector128.SubtractSaturate(Vector128.ShuffleNative(rising, up), lossBelow));
            lossBelow = Vector128.AddSaturate(lossBelow, Vector128.ShuffleNative(lossBelow, up));
            sinking = Vector128.Max(sinking, Vector128.SubtractSaturate(Vector128.ShuffleNative(sinking, down), lossAbove));
            lossAbove = Vector128.AddSaturate(lossAbove, Vector128.ShuffleNative(lossAbove, down));
        }
        return Vector128.Max(rising, sinking);
    }

    /// <summary>Returns the higher level of each cell's two neighbours.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Vector128<byte> Beside(Vector128<byte> run) =>
        Vector128.Max(Vector128.ShuffleNative(run, _up[0]), Vector128.ShuffleNative(run, _down[0]));

    /// <summary>Creates a shuffle that moves each cell by some places. Cells without a source become zero.</summary>
    private static Vector128<byte> Move(int cells) =>
        Vector128.Create([.. Enumerable.Range(-cells, 16).Select(source => (byte)(source is >= 0 and < 16 ? source : 0xFF))]);
}
