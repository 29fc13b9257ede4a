using System.Net;
using System.Net.Sockets;
using System.Text;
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
    private const int MaxAccountBytes = 2 << 10;

    // Strangers at one address can write to so many players as much as they can write to one.
    private const int PlayersOfStrangers = 20;

    private static readonly TimeSpan _minute = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan _hour = TimeSpan.FromHours(1);
    private static readonly TimeSpan _day = TimeSpan.FromDays(1);

    private readonly PartitionedRateLimiter<string> _newAccounts = Limit(settings.NewAccountsPerMinute, _minute);
    private readonly PartitionedRateLimiter<string> _signups = Limit(settings.NewAccountsPerMinute, _minute);
    private readonly PartitionedRateLimiter<string> _passwords = Limit(settings.PasswordsPerMinute, _minute);
    private readonly PartitionedRateLimiter<string> _allPasswords = Limit(settings.PasswordsPerMinute * PlayersAtOneAddress, _minute);
    private readonly PartitionedRateLimiter<string> _mailsByReceiver = Limit(MailsAnHour, _hour);
    private readonly PartitionedRateLimiter<string> _mailsByAddress = Limit(MailsAnHour * PlayersAtOneAddress, _hour);
    private readonly PartitionedRateLimiter<string> _messages = Limit(settings.MessagesPerMinute, _minute);
    private readonly PartitionedRateLimiter<string> _friendRequests = Limit(settings.FriendRequestsPerHour, _hour);

    private readonly PartitionedRateLimiter<string> _strangersByReceiver = Limit(settings.StrangersMessagesPerHour, _hour);
    private readonly PartitionedRateLimiter<string> _strangersByAddress =
        Limit(settings.StrangersMessagesPerHour * PlayersOfStrangers, _hour);
    private readonly PartitionedRateLimiter<string> _publications = Limit(settings.PublicationsPerDay, _day);
    private readonly PartitionedRateLimiter<string> _downloads = Limit(settings.DownloadsPerDay, _day);
    private readonly PartitionedRateLimiter<string> _storedKilobytes = Limit(ToKilobytes(settings.MegabytesPerDay), _day);

    private readonly PartitionedRateLimiter<string> _incomingKilobytes = ConcurrencyLimit.Create(ToKilobytes(settings.MegabytesPerDay));

    public void CountNewAccount(IPAddress from)
    {
        Count(_newAccounts, NetworkOf(from));
        CountRow(from, MaxAccountBytes);
    }

    public void CountSignup(IPAddress from) => Count(_signups, NetworkOf(from));

    /// <summary>Counts an attempt to log in. Those from one address don't keep the account's owner out at another one.</summary>
    public void CountPassword(IPAddress from, string userName)
    {
        var name = userName.ToLowerInvariant();
        Count(_allPasswords, NetworkOf(from));
        Count(_passwords, $"{NetworkOf(from)} {name}");
        // With the prefix, no name is the same as a network.
        Count(_allPasswords, $"name {name}");
    }

    public void CountMail(IPAddress from, string email)
    {
        Count(_mailsByAddress, NetworkOf(from));
        Count(_mailsByReceiver, email.ToLowerInvariant());
    }

    /// <summary>Counts a message from one player to another. Friend requests have a stricter limit than other mail.</summary>
    /// <param name="accountId">The sender's account.</param>
    /// <param name="from">The sender's address.</param>
    /// <param name="text">All texts of the message.</param>
    /// <param name="isRequest">Whether it is a friend request.</param>
    public void CountMessage(string accountId, IPAddress from, string text, bool isRequest = false)
    {
        Count(isRequest ? _friendRequests : _messages, accountId);
        CountRow(from, Encoding.UTF8.GetByteCount(text) + 1);
    }

    /// <summary>
    /// Counts a message to a player who has never written to its sender, or a comment on a document. The limit is for all players
    /// at one address together, so that none can bury the messages of others with many accounts.
    /// </summary>
    /// <param name="from">The sender's address.</param>
    /// <param name="receiver">The id of the player or document.</param>
    public void CountStrangersMessage(IPAddress from, string receiver)
    {
        Count(_strangersByReceiver, $"{NetworkOf(from)} {receiver}");
        Count(_strangersByAddress, NetworkOf(from));
    }

    /// <summary>Counts a document that was shared or updated, and moves to the top of the latest ones.</summary>
    public void CountPublication(IPAddress from) => Count(_publications, NetworkOf(from));

    /// <summary>Whether a download makes a document more popular. That of too many accounts at one address does not.</summary>
    public bool MayCountDownload(IPAddress from, string documentId) => TryCount(_downloads, $"{NetworkOf(from)} {documentId}");

    /// <summary>Counts a new or longer row of the database. Otherwise, strangers could fill the disk with small ones.</summary>
    /// <param name="from">The address of the player who causes it.</param>
    /// <param name="bytes">The size of its texts. It is rounded up to a kilobyte, which includes ids and indexes.</param>
    public void CountRow(IPAddress from, long bytes = 1)
    {
        if (!MayStore(from, bytes))
            throw TooMany();
    }

    /// <summary>Whether the players at an address may store so many more bytes.</summary>
    public bool MayStore(IPAddress from, long bytes) =>
        bytes <= 0 || TryCount(_storedKilobytes, NetworkOf(from), CountKilobytes(bytes));

    /// <summary>Reserves place for an upload that has only been announced. It is free again when the lease is disposed.</summary>
    public RateLimitLease ReserveIncoming(IPAddress from, long bytes) =>
        _incomingKilobytes.AttemptAcquire(NetworkOf(from), CountKilobytes(bytes));

    public void Dispose()
    {
        IDisposable[] all =
        [
            _newAccounts, _signups, _passwords, _allPasswords, _mailsByReceiver, _mailsByAddress, _messages, _friendRequests,
            _strangersByReceiver, _strangersByAddress, _publications, _downloads, _storedKilobytes, _incomingKilobytes,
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

    /// <summary>Returns the size of an object in kilobytes. One that is larger than the limit can be stored, but is the only one.</summary>
    private int CountKilobytes(long bytes) => (int)Math.Min((bytes >> 10) + 1, ToKilobytes(settings.MegabytesPerDay));

    private static int ToKilobytes(int megabytes) => int.CreateSaturating(megabytes * 1024L);

    private static void Count(PartitionedRateLimiter<string> limit, string key)
    {
        if (!TryCount(limit, key))
            throw TooMany();
    }

    private static CallRefusedException TooMany() =>
        new(ServiceErrorCode.TooManyAttempts, "Too many attempts. Please try again later.");

    private static bool TryCount(PartitionedRateLimiter<string> limit, string key, int count = 1)
    {
        using var attempt = limit.AttemptAcquire(key, count);
        return attempt.IsAcquired;
    }

    /// <summary>
    /// Returns the network of an address. Providers usually give a customer 2^72 IPv6 addresses, which share their first 7 bytes.
    /// </summary>
    public static string NetworkOf(IPAddress address) =>
        address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
            ? Convert.ToHexString(address.GetAddressBytes(), 0, 7)
            : address.MapToIPv4().ToString();
}
