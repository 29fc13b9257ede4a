namespace Quorvanel.Server;

/// <summary>
/// Counts the open requests or connections of each account, so that one account can't use up the server's resources.
/// </summary>
internal sealed class AccountCounter(int limit)
{
    private readonly Dictionary<string, int> _counts = [];

    /// <summary>
    /// Adds 1 to an account's count and returns true; <see cref="Remove"/> must follow. Returns false if the account is at
    /// the limit.
    /// </summary>
    public bool TryAdd(string accountId)
    {
        lock (_counts)
        {
            var count = _counts.GetValueOrDefault(accountId);
            if (count < limit)
                _counts[accountId] = count + 1;
            return count < limit;
        }
    }

    public void Remove(string accountId)
    {
        lock (_counts)
        {
            if (--_counts[accountId] == 0)
                _counts.Remove(accountId);
        }
    }
}
