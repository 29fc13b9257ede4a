namespace Quorvanel.Server;

/// <summary>
/// What one account takes of its address's share. This object outlives the account's connections, so that joining again does
/// not reset the limits.
/// </summary>
internal sealed class RoomAccount(RoomAddress address)
{
    private const long MaxUnreadBytesWhenSpent = 256 << 10;

    private long _unreadBytes;

    public RoomAddress Address => address;

    /// <summary>The memory of all calls and objects that the account has sent, until nobody uses them any more.</summary>
    public ByteBudget Memory { get; } = new(address.Memory);

    /// <summary>When the account was last connected. The hub's lock guards this.</summary>
    public double LastUsed { get; set; }

    /// <summary>
    /// Whether there is memory for a call. Otherwise it must wait until its receivers have read more of the earlier ones.
    /// </summary>
    public bool MaySend(SharedBytes call)
    {
        var unread = Interlocked.Read(ref _unreadBytes);
        return unread == 0 || !Memory.IsSpent || unread + call.Length <= MaxUnreadBytesWhenSpent;
    }

    public void CountSent(SharedBytes call) => Interlocked.Add(ref _unreadBytes, call.Cost);

    public void CountRead(SharedBytes call) => Interlocked.Add(ref _unreadBytes, -call.Cost);
}
