using System.Collections.Concurrent;

namespace Quorvanel.Server;

/// <summary>
/// The memory of large messages and objects. The garbage collector would move it twice before it lets it lie, and keep the
/// places that it left: a budget that is spent would take two or three times its size. So these arrays stay where they are,
/// and are used again.
/// </summary>
internal static class LargePieces
{
    public const int Size = 64 << 10;

    private static readonly ConcurrentBag<byte[]> _free = [];

    /// <returns>An array of <see cref="Size"/> bytes, with whatever was in it.</returns>
    public static byte[] Rent() =>
        _free.TryTake(out var piece) ? piece : GC.AllocateUninitializedArray<byte>(Size, pinned: true);

    public static void Return(byte[] piece) => _free.Add(piece);
}
