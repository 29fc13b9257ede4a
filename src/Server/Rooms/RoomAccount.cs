namespace Quorvanel.Server;

/// <summary>
/// What an account takes of its region. It outlives the account's connections, so that leaving and joining again renews
/// nothing.
/// </summary>
internal sealed class RoomAccount(MemoryBudget regionMemory)
{
    /// <summary>One message of the maximum size with ordinary traffic beside it.</summary>
    private const long MaxUnreadBytes = RoomWire.MaxMessageBytes + (2 << 20);

    private const long MaxUnreadBytesWhenSpent = 256 << 10;

    /// <summary>The largest map twice, as a new one replaces the old, and some messages.</summary>
    private const long MaxBytes = 96 << 20;

    /// <summary>A small call costs more memory than its bytes.</summary>
    private const int MinCallCost = 4 << 10;

    /// <summary>Longer than an upload can take to its first piece.</summary>
    private const double RetentionSeconds = 600;

    private long _unreadBytes;

    /// <summary>All that the account has sent, calls and objects, as long as anybody holds it.</summary>
    public MemoryBudget Memory { get; } = new(MaxBytes, regionMemory);

    /// <summary>The hub's lock guards it, and <see cref="LastUsed"/>.</summary>
    public int Connections { get; set; }

    public double LastUsed { get; set; }

    public bool IsIdle(double now) => Connections == 0 && Memory.Used == 0 && now - LastUsed > RetentionSeconds;

    /// <summary>Whether a call may go to its receivers, or must wait until they have read more of the earlier ones.</summary>
    public bool MaySend(SharedBytes call)
    {
        var unread = Interlocked.Read(ref _unreadBytes);
        return unread == 0 || unread + call.Length <= (regionMemory.IsSpent ? MaxUnreadBytesWhenSpent : MaxUnreadBytes);
    }

    public void CountSent(SharedBytes call) => Interlocked.Add(ref _unreadBytes, CostOf(call));

    public void CountRead(SharedBytes call) => Interlocked.Add(ref _unreadBytes, -CostOf(call));

    private static int CostOf(SharedBytes call) => Math.Max(call.Length, MinCallCost);
}
