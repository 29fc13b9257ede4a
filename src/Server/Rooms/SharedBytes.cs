namespace Quorvanel.Server;

/// <summary>
/// Limits the number of bytes that some messages or objects may take together. A part of a larger budget may take as much as it
/// leaves to the others. So one greedy part gets half, two get a third each, and there is always something left for one more.
/// </summary>
internal sealed class ByteBudget
{
    private readonly ByteBudget? _whole;
    private readonly long _limit;
    private long _used;

    public ByteBudget(long limit) => _limit = limit;

    public ByteBudget(ByteBudget whole) => _whole = whole;

    public long Used => Interlocked.Read(ref _used);

    public bool IsSpent => Left <= 0;

    public long Left => (_whole?.Left ?? _limit) - Used;

    public void Add(long bytes)
    {
        Interlocked.Add(ref _used, bytes);
        _whole?.Add(bytes);
    }
}

/// <summary>
/// The bytes of a message or an object. Many connections can share them: they are stored once, and count against the memory
/// budget until the last holder has disposed of them.
/// </summary>
internal sealed class SharedBytes : IDisposable
{
    /// <summary>What the smallest message or object takes. It counts, so that the budget also limits their number.</summary>
    private const int Overhead = 1024;

    private readonly ByteBudget _budget;
    private readonly List<ArraySegment<byte>> _pieces = new(1);

    /// <summary>An array that others may still use. Whatever its length, it is none of <see cref="LargePieces"/>.</summary>
    private readonly byte[]? _givenPiece;

    private readonly DateTime _written = DateTime.UtcNow;
    private int _holders = 1;
    private bool _isReplaced;
    private RoomAccount? _sender;
    private ByteBudget? _unread;

    /// <param name="budget">The memory budget against which the bytes count.</param>
    public SharedBytes(ByteBudget budget)
    {
        _budget = budget;
        budget.Add(Cost);
    }

    /// <inheritdoc cref="SharedBytes(ByteBudget)"/>
    /// <param name="firstPiece">The first bytes. This array is not copied, so it must not change any more.</param>
    public SharedBytes(ByteBudget budget, byte[] firstPiece) : this(budget)
    {
        _givenPiece = firstPiece;
        Add(firstPiece, firstPiece.Length);
    }

    public IReadOnlyList<ArraySegment<byte>> Pieces => _pieces;

    public int Length { get; private set; }

    /// <summary>The number of bytes that this takes in memory.</summary>
    public long Cost { get; private set; } = Overhead;

    /// <summary>Whether this is a call from one member to others.</summary>
    public bool IsCall => _sender != null;

    /// <summary>When the message was queued for its receivers, by the hub's clock.</summary>
    public double QueuedAt { get; set; }

    /// <summary>Adds bytes even when the budget is spent, for small messages and those of the server itself.</summary>
    /// <param name="piece">At most <see cref="LargePieces.Size"/> bytes, which are copied.</param>
    public void Append(ReadOnlySpan<byte> piece)
    {
        var isLarge = piece.Length > LargePieces.Size / 2;
        var copy = isLarge ? LargePieces.Rent() : new byte[piece.Length];
        piece.CopyTo(copy);
        Add(copy, piece.Length);
    }

    /// <summary>Adds bytes and returns true, or returns false if the budget is spent.</summary>
    public bool TryAppend(ReadOnlySpan<byte> piece)
    {
        if (_budget.IsSpent)
            return false;
        Append(piece);
        return true;
    }

    /// <summary>Takes a part of a budget until all receivers have read this. Returns false if too little is left.</summary>
    public bool TryTake(ByteBudget unread)
    {
        unread.Add(Cost);
        if (unread.Left >= 0)
        {
            _unread = unread;
            return true;
        }
        unread.Add(-Cost);
        return false;
    }

    /// <summary>Marks this as a call that its receivers have not yet read.</summary>
    public void SendFor(RoomAccount sender)
    {
        _sender = sender;
        sender.CountSent(this);
    }

    /// <summary>
    /// Disposes of an object that was replaced by a new one. While memory is short, downloads of the old one are aborted.
    /// </summary>
    public void Replace()
    {
        _isReplaced = true;
        Dispose();
    }

    /// <summary>Adds a holder, who must also call <see cref="Dispose"/>.</summary>
    public SharedBytes Share()
    {
        Interlocked.Increment(ref _holders);
        return this;
    }

    public byte[] ToArray() => _pieces is [var only] ? only.ToArray() : [.. _pieces.SelectMany(piece => piece)];

    /// <summary>Opens the bytes for reading. They are kept until the returned object is disposed.</summary>
    public OpenObject Open() => new(Length, _written, CopyToAsync, Share());

    public void Dispose()
    {
        if (Interlocked.Decrement(ref _holders) > 0)
            return;
        _budget.Add(-Cost);
        _sender?.CountRead(this);
        _unread?.Add(-Cost);
        foreach (var piece in _pieces)
        {
            if (piece.Array!.Length == LargePieces.Size && piece.Array != _givenPiece)
                LargePieces.Return(piece.Array);
        }
    }

    private void Add(byte[] piece, int length)
    {
        _pieces.Add(new ArraySegment<byte>(piece, 0, length));
        Length += length;
        Cost += piece.Length;
        _budget.Add(piece.Length);
    }

    private async Task CopyToAsync(Stream target, CancellationToken cancel)
    {
        foreach (var piece in _pieces)
        {
            if (_isReplaced && _budget.IsSpent)
                throw new IOException("a replaced object is still read while memory is short");
            await target.WriteAsync(piece, cancel);
        }
    }
}
