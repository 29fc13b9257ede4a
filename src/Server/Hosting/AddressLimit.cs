using System.Collections.Concurrent;
using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Quorvanel.Server;

/// <summary>
/// Limits the connections from one address, and what they cause in the log. Otherwise, strangers could fill the disk with it. The
/// server's own machine can have any number of connections.
/// </summary>
internal sealed class AddressLimit(LimitSettings settings) : IDisposable
{
    private const int LogLinesPerMegabyte = 50;
    private const int MillisecondsPerDay = 24 * 60 * 60 * 1000;

    private readonly PartitionedRateLimiter<string> _connections = ConcurrencyLimit.Create(settings.ConnectionsPerAddress);

    /// <summary>The network that the current task serves; null for what the server does by itself.</summary>
    private readonly AsyncLocal<string?> _network = new();

    private readonly ConcurrentDictionary<string, long> _logLines = [];
    private long _dayOfLogLines;

    public async Task ServeAsync(ConnectionContext connection, ConnectionDelegate next)
    {
        var from = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.Loopback;
        _network.Value = AttemptLimits.NetworkOf(from);
        using var place = IPAddress.IsLoopback(from) ? null : _connections.AttemptAcquire(_network.Value);
        if (place is { IsAcquired: false })
            connection.Abort();
        else
            await next(connection);
    }

    /// <summary>Counts a line of the log. Returns false if the network that the current task serves has caused too many today.</summary>
    public bool MayLog()
    {
        var day = Environment.TickCount64 / MillisecondsPerDay;
        if (Interlocked.Exchange(ref _dayOfLogLines, day) != day)
            _logLines.Clear();
        var lines = _logLines.AddOrUpdate(_network.Value ?? "", 1, (_, count) => count + 1);
        return lines <= (long)settings.MegabytesPerDay * LogLinesPerMegabyte;
    }

    public void Dispose() => _connections.Dispose();
}
