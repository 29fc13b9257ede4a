namespace Quorvanel.Server;

/// <summary>How many bytes some messages and objects may take together.</summary>
/// <param name="limit">In bytes.</param>
/// <param name="whole">The budget of which this one is a part.</param>
internal sealed class MemoryBudget(long limit, MemoryBudget? whole = null)
{
    private long _used;

    public long Used => Interlocked.Read(ref _used);

    public bool IsSpent => Used >= limit || whole is { IsSpent: true };

    public void Add(long bytes)
    {
        Interlocked.Add(ref _used, bytes);
        whole?.Add(bytes);
    }
}

/// <summary>
/// A message or an object, in pieces. However many hold it, it is in memory once, and counts against the budget until the
/// last of them has disposed it.
/// </summary>
internal sealed class SharedBytes(MemoryBudget budget) : IDisposable
{
    private readonly List<ArraySegment<byte>> _pieces = new(1);
    private readonly DateTime _written = DateTime.UtcNow;
    private int _holders = 1;
    private bool _isReplaced;
    private RoomAccount? _sender;

    /// <summary>The bytes of memory that the pieces take.</summary>
    private long _cost;

    /// <param name="budget">Against which it counts.</param>
    /// <param name="firstPiece">Is kept, and must not change any more.</param>
    public SharedBytes(MemoryBudget budget, byte[] firstPiece) : this(budget) => Add(firstPiece, firstPiece.Length);

    public IReadOnlyList<ArraySegment<byte>> Pieces => _pieces;

    public int Length { get; private set; }

    /// <summary>Whether a member has sent it to others.</summary>
    public bool IsCall => _sender != null;

    /// <summary>When it was put into the queues of its receivers, by the hub's clock.</summary>
    public double QueuedAt { get; set; }

    /// <summary>For what is small, or the server's own: it is taken even when the budget is spent.</summary>
    /// <param name="piece">At most <see cref="LargePieces.Size"/> bytes, which are copied.</param>
    public void Append(ReadOnlySpan<byte> piece)
    {
        var isLarge = piece.Length > LargePieces.Size / 2;
        var copy = isLarge ? LargePieces.Rent() : new byte[piece.Length];
        piece.CopyTo(copy);
        Add(copy, piece.Length);
    }

    /// <summary>False when the budget is spent.</summary>
    public bool TryAppend(ReadOnlySpan<byte> piece)
    {
        if (budget.IsSpent)
            return false;
        Append(piece);
        return true;
    }

    /// <summary>From now on it is a call that its receivers have yet to read.</summary>
    public void SendFor(RoomAccount sender)
    {
        _sender = sender;
        sender.CountSent(this);
    }

    /// <summary>Ends the share of the room that kept it as an object. While memory is short, those who still read it are cut off.</summary>
    public void Replace()
    {
        _isReplaced = true;
        Dispose();
    }

    /// <summary>Adds a holder, who must dispose it too.</summary>
    public SharedBytes Share()
    {
        Interlocked.Increment(ref _holders);
        return this;
    }

    public byte[] ToArray() => _pieces is [var only] ? only.ToArray() : [.. _pieces.SelectMany(piece => piece)];

    /// <summary>Holds it until the reading is disposed.</summary>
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
