namespace Quorvanel.Server;

/// <summary>
/// Limits how many requests or connections an account or an address can have open at once, so that none can use up the
/// server's resources.
/// </summary>
internal sealed class ConcurrencyLimit(int limit)
{
    private readonly Dictionary<string, int> _counts = [];

    /// <summary>
    /// Counts a new request and returns true; <see cref="Leave"/> must follow. Returns false if its owner is at the limit.
    /// </summary>
    public bool TryEnter(string owner)
    {
        lock (_counts)
        {
            var count = _counts.GetValueOrDefault(owner);
            if (count < limit)
                _counts[owner] = count + 1;
            return count < limit;
        }
    }

    public void Leave(string owner)
    {
        lock (_counts)
        {
            if (--_counts[owner] == 0)
                _counts.Remove(owner);
        }
    }
}
