namespace Quorvanel.Server;

/// <summary>Limits the number of bytes that some messages and objects may take together.</summary>
/// <param name="limit">The limit in bytes.</param>
/// <param name="wholes">The larger budgets that contain this one.</param>
internal sealed class MemoryBudget(long limit, params MemoryBudget[] wholes)
{
    private long _used;

    public long Limit => limit;

    public long Used => Interlocked.Read(ref _used);

    public bool IsSpent => Used >= limit || Array.Exists(wholes, whole => whole.IsSpent);

    public void Add(long bytes)
    {
        Interlocked.Add(ref _used, bytes);
        foreach (var whole in wholes)
            whole.Add(bytes);
    }
}

/// <summary>
/// The bytes of a message or an object. Many connections can share them: they are stored once, and count against the memory
/// budget until the last holder has disposed of them.
/// </summary>
internal sealed class SharedBytes(MemoryBudget budget) : IDisposable
{
    private readonly List<ArraySegment<byte>> _pieces = new(1);
    private readonly DateTime _written = DateTime.UtcNow;
    private int _holders = 1;
    private bool _isReplaced;
    private RoomAccount? _sender;

    /// <summary>The number of bytes that the pieces take in memory.</summary>
    private long _cost;

    /// <param name="budget">The memory budget against which the bytes count.</param>
    /// <param name="firstPiece">The first bytes. This array is not copied, so it must not change any more.</param>
    public SharedBytes(MemoryBudget budget, byte[] firstPiece) : this(budget) => Add(firstPiece, firstPiece.Length);

    public IReadOnlyList<ArraySegment<byte>> Pieces => _pieces;

    public int Length { get; private set; }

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
        if (budget.IsSpent)
            return false;
        Append(piece);
        return true;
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
        budget.Add(-_cost);
        _sender?.CountRead(this);
        foreach (var piece in _pieces)
        {
            if (piece.Array!.Length == LargePieces.Size)
                LargePieces.Return(piece.Array);
        }
    }

    private void Add(byte[] piece, int length)
    {
        _pieces.Add(new ArraySegment<byte>(piece, 0, length));
        Length += length;
        _cost += piece.Length;
        budget.Add(piece.Length);
    }

    private async Task CopyToAsync(Stream target, CancellationToken cancel)
    {
        foreach (var piece in _pieces)
        {
            if (_isReplaced && budget.IsSpent)
                throw new IOException("a replaced object is still read while memory is short");
            await target.WriteAsync(piece, cancel);
        }
    }
}
