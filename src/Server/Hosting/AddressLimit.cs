using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.Connections;

namespace Quorvanel.Server;

/// <summary>Limits the number of connections from one address. The server's own machine has no limit.</summary>
internal sealed class AddressLimit(int maxConnections) : IDisposable
{
    private readonly PartitionedRateLimiter<string> _connections = ConcurrencyLimit.Create(maxConnections);

    public async Task ServeAsync(ConnectionContext connection, ConnectionDelegate next)
    {
        var from = (connection.RemoteEndPoint as IPEndPoint)?.Address ?? IPAddress.Loopback;
        using var place = IPAddress.IsLoopback(from) ? null : _connections.AttemptAcquire(AttemptLimits.NetworkOf(from));
        if (place is { IsAcquired: false })
            connection.Abort();
        else
            await next(connection);
    }

    public void Dispose() => _connections.Dispose();
}
