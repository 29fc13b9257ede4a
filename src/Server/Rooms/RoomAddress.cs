namespace Quorvanel.Server;

/// <summary>
/// What the players at one address occupy on this server: memory, and the list of rooms. Strangers can have any number of accounts,
/// but few addresses, so these limits leave something for everybody else.
/// </summary>
internal sealed class RoomAddress(ByteBudget serverMemory, ByteBudget allDescriptions)
{
    private const double ListBytesPerSecond = 16 << 10;

    /// <summary>An address that was quiet may make the list send so many seconds' bytes at once.</summary>
    private const double ListBurstSeconds = 10;

    /// <summary>Unused accounts are forgotten after so many seconds. By then, all announcements are paid for.</summary>
    private const double RetentionSeconds = 60;

    private readonly Dictionary<string, RoomAccount> _accounts = [];

    /// <summary>The memory of everything that players at this address have sent or still have to read.</summary>
    public ByteBudget Memory { get; } = new(serverMemory);

    /// <summary>The descriptions of the rooms that were created here.</summary>
    public ByteBudget Descriptions { get; } = new(allDescriptions);

    /// <summary>The time at which the address has paid for all that the list has sent because of it.</summary>
    public double ListPaidAt { get; private set; }

    /// <summary>Whether a room or an account is left.</summary>
    public bool IsUsed => _accounts.Count > 0 || Descriptions.Used > 0;

    /// <summary>Returns an account whose player is at this address.</summary>
    public RoomAccount AccountOf(string accountId, double now)
    {
        if (!_accounts.TryGetValue(accountId, out var account))
            _accounts.Add(accountId, account = new RoomAccount(this));
        account.LastUsed = now;
        return account;
    }

    /// <summary>
    /// Whether so many bytes may be sent to everybody who looks at the list of rooms. If not, they must wait.
    /// </summary>
    public bool TryAnnounce(int bytes, double now)
    {
        if (ListPaidAt > now + ListBurstSeconds)
            return false;
        ListPaidAt = Math.Max(ListPaidAt, now) + bytes / ListBytesPerSecond;
        return true;
    }

    public void ForgetIdleAccounts(double now)
    {
        foreach (var (id, account) in _accounts)
        {
            if (account.Memory.Used == 0 && now - account.LastUsed > RetentionSeconds)
                _accounts.Remove(id);
        }
    }
}
