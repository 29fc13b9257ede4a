namespace Quorvanel.Server;

/// <summary>Counts what each account has under way, so that one account can't take all that the server has.</summary>
internal sealed class AccountCounter(int limit)
{
    private readonly Dictionary<string, int> _counts = [];

    /// <summary>False if the account is at the limit. Else <see cref="Remove"/> must follow.</summary>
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
