using System.Collections.Concurrent;

namespace Quorvanel.Server;

/// <summary>
/// A pool of pinned arrays for large messages and objects. The garbage collector would copy ordinary arrays twice and leave
/// gaps, so that the process would take two or three times the memory budget.
/// </summary>
internal static class LargePieces
{
    public const int Size = 64 << 10;

    private static readonly ConcurrentBag<byte[]> _free = [];

    /// <returns>An array of <see cref="Size"/> bytes with arbitrary content.</returns>
    public static byte[] Rent() =>
        _free.TryTake(out var piece) ? piece : GC.AllocateUninitializedArray<byte>(Size, pinned: true);

    public static void Return(byte[] piece) => _free.Add(piece);
}
