using System.Threading.RateLimiting;

namespace Quorvanel.Server;

internal static class ConcurrencyLimit
{
    /// <summary>Limits how much each owner can have at once. What was acquired is free again when its lease is disposed.</summary>
    public static PartitionedRateLimiter<string> Create(int limit)
    {
        var options = new ConcurrencyLimiterOptions { PermitLimit = limit };
        return PartitionedRateLimiter.Create<string, string>(owner => RateLimitPartition.GetConcurrencyLimiter(owner, _ => options));
    }
}
