namespace Quorvanel.Server;

/// <summary>
/// The resources of a region that one account uses. This object outlives the account's connections, so that joining again
/// does not reset the limits.
/// </summary>
internal sealed class RoomAccount(MemoryBudget regionMemory)
{
    /// <summary>The maximum size of all unread calls: one message of the maximum size and some ordinary ones.</summary>
    private const long MaxUnreadBytes = RoomWire.MaxMessageBytes + (2 << 20);

    private const long MaxUnreadBytesWhenSpent = 256 << 10;

    /// <summary>The maximum memory: twice the largest map, since a new one replaces the old, and some messages.</summary>
    private const long MaxBytes = 96 << 20;

    /// <summary>The minimum size that a call counts as, because a small one takes more memory than its bytes.</summary>
    private const int MinCallCost = 4 << 10;

    /// <summary>
    /// Unused accounts are forgotten after so many seconds. This is longer than an upload can take to its first piece.
    /// </summary>
    private const double RetentionSeconds = 600;

    private long _unreadBytes;

    /// <summary>The memory of all calls and objects that the account has sent, until nobody uses them any more.</summary>
    public MemoryBudget Memory { get; } = new(MaxBytes, regionMemory);

    /// <summary>The number of open connections. The hub's lock guards this and <see cref="LastUsed"/>.</summary>
    public int Connections { get; set; }

    public double LastUsed { get; set; }

    public bool IsIdle(double now) => Connections == 0 && Memory.Used == 0 && now - LastUsed > RetentionSeconds;

    /// <summary>
    /// Whether a call may be sent now. Otherwise it must wait until its receivers have read more of the earlier ones.
    /// </summary>
    public bool MaySend(SharedBytes call)
    {
        var unread = Interlocked.Read(ref _unreadBytes);
        return unread == 0 || unread + call.Length <= (regionMemory.IsSpent ? MaxUnreadBytesWhenSpent : MaxUnreadBytes);
    }

    public void CountSent(SharedBytes call) => Interlocked.Add(ref _unreadBytes, CostOf(call));

    public void CountRead(SharedBytes call) => Interlocked.Add(ref _unreadBytes, -CostOf(call));

    private static int CostOf(SharedBytes call) => Math.Max(call.Length, MinCallCost);
}
