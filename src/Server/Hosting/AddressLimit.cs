using System.Net;
using Microsoft.AspNetCore.Connections;

namespace Quorvanel.Server;

/// <summary>Limits the number of connections from one address. The server's own machine has no limit.</summary>
internal sealed class AddressLimit(int maxConnections)
{
    private readonly ConcurrencyLimit _connections = new(maxConnections);

    public async Task ServeAsync(ConnectionContext connection, ConnectionDelegate next)
    {
        if (connection.RemoteEndPoint is not IPEndPoint { Address: var address } || IPAddress.IsLoopback(address))
        {
            await next(connection);
            return;
        }
        var network = AttemptLimits.NetworkOf(address);
        if (!_connections.TryEnter(network))
        {
            connection.Abort();
            return;
        }
        try
        {
            await next(connection);
        }
        finally
        {
            _connections.Leave(network);
        }
    }
}
