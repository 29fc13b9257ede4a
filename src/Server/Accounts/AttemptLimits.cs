using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;

namespace Quorvanel.Server;

/// <summary>
/// Limits how often calls that can be abused may be tried. Each method counts one attempt, and throws if it is one too many.
/// </summary>
internal sealed class AttemptLimits(LimitSettings settings) : IDisposable
{
    // The limits for an address allow for several players, since a school or a family shares one.
    private const int PlayersAtOneAddress = 6;
    private const int MailsAnHour = 5;

    private static readonly TimeSpan _minute = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan _hour = TimeSpan.FromHours(1);

    private readonly PartitionedRateLimiter<string> _newAccounts = Limit(settings.NewAccountsPerMinute, _minute);
    private readonly PartitionedRateLimiter<string> _passwordsByName = Limit(settings.PasswordsPerMinute, _minute);
    private readonly PartitionedRateLimiter<string> _passwordsByAddress =
        Limit(settings.PasswordsPerMinute * PlayersAtOneAddress, _minute);
    private readonly PartitionedRateLimiter<string> _signups = Limit(2 * settings.PasswordsPerMinute, _minute);
    private readonly PartitionedRateLimiter<string> _mailsByReceiver = Limit(MailsAnHour, _hour);
    private readonly PartitionedRateLimiter<string> _mailsByAddress = Limit(MailsAnHour * PlayersAtOneAddress, _hour);
    private readonly PartitionedRateLimiter<string> _messages = Limit(settings.MessagesPerMinute, _minute);
    private readonly PartitionedRateLimiter<string> _friendRequests = Limit(settings.FriendRequestsPerHour, _hour);

    public void CountNewAccount(IPAddress from) => Count(_newAccounts, NetworkOf(from));

    public void CountSignup(Account account) => Count(_signups, account.Id);

    public void CountPassword(IPAddress from, string userName)
    {
        Count(_passwordsByAddress, NetworkOf(from));
        Count(_passwordsByName, userName.ToLowerInvariant());
    }

    public void CountMail(IPAddress from, string email)
    {
        Count(_mailsByAddress, NetworkOf(from));
        Count(_mailsByReceiver, email.ToLowerInvariant());
    }

    /// <summary>Counts a message from one player to another. Friend requests have a stricter limit than other mail.</summary>
    public void CountMessage(string accountId, bool isRequest) =>
        Count(isRequest ? _friendRequests : _messages, accountId);

    public void Dispose()
    {
        IDisposable[] all =
        [
            _newAccounts, _passwordsByName, _passwordsByAddress, _signups, _mailsByReceiver, _mailsByAddress, _messages, _friendRequests,
        ];
        foreach (var limit in all)
            limit.Dispose();
    }

    /// <summary>
    /// Creates a rate limiter. All attempts can be used at once; over the period they become available again one by one.
    /// </summary>
    private static PartitionedRateLimiter<string> Limit(int attempts, TimeSpan period)
    {
        var options = new TokenBucketRateLimiterOptions
        {
            TokenLimit = attempts,
            TokensPerPeriod = 1,
            ReplenishmentPeriod = period / attempts,
            AutoReplenishment = false,
        };
        return PartitionedRateLimiter.Create<string, string>(key => RateLimitPartition.GetTokenBucketLimiter(key, _ => options));
    }

    private static void Count(PartitionedRateLimiter<string> limit, string key)
    {
        using var attempt = limit.AttemptAcquire(key);
        if (!attempt.IsAcquired)
            throw new CallRefusedException(ServiceErrorCode.TooManyAttempts, "Too many attempts. Please try again later.");
    }

    /// <summary>
    /// Returns the network of an address. The owner of an IPv6 address can use all addresses that share its first half.
    /// </summary>
    public static string NetworkOf(IPAddress address) =>
        address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
            ? Convert.ToHexString(address.GetAddressBytes(), 0, 8)
            : address.MapToIPv4().ToString();
}
