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
/// A message or an object, in pieces that are small enough for the ordinary heap. However many hold it, it is in memory
/// once, and counts against the budget until the last of them has disposed it.
/// </summary>
internal sealed class SharedBytes(MemoryBudget budget) : IDisposable
{
    private readonly List<byte[]> _pieces = new(1);
    private readonly DateTime _written = DateTime.UtcNow;
    private int _holders = 1;
    private bool _isReplaced;
    private RoomAccount? _sender;

    public SharedBytes(MemoryBudget budget, byte[] firstPiece) : this(budget) => Append(firstPiece);

    public IReadOnlyList<byte[]> Pieces => _pieces;

    public int Length { get; private set; }

    /// <summary>Whether a member has sent it to others.</summary>
    public bool IsCall => _sender != null;

    /// <summary>When it was put into the queues of its receivers, by the hub's clock.</summary>
    public double QueuedAt { get; set; }

    /// <summary>For what is small, or the server's own: it is taken even when the budget is spent.</summary>
    public void Append(byte[] piece)
    {
        _pieces.Add(piece);
        Length += piece.Length;
        budget.Add(piece.Length);
    }

    /// <summary>False when the budget is spent.</summary>
    public bool TryAppend(ReadOnlySpan<byte> piece)
    {
        if (budget.IsSpent)
            return false;
        Append(piece.ToArray());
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

    public byte[] ToArray() => _pieces is [var only] ? only : [.. _pieces.SelectMany(piece => piece)];

    /// <summary>Holds it until the reading is disposed.</summary>
    public OpenObject Open() => new(Length, _written, CopyToAsync, Share());

    public void Dispose()
    {
        if (Interlocked.Decrement(ref _holders) > 0)
            return;
        budget.Add(-Length);
        _sender?.CountRead(this);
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
