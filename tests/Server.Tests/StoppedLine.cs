/*
 * Relays TCP connections to a server and can hold back what clients send. Each accepted client
 * gets its own connection to the server: answers are copied freely, while ForwardAsync waits on
 * _moves after each piece. Stop and Resume swap and complete that shared source.
 */
using System.Net;
using System.Net.Sockets;

namespace Quorvanel.Server.Tests;

/// <summary>A line to a server on which nothing moves towards the server while it is stopped.</summary>
internal sealed class StoppedLine : IDisposable
{
    private readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    private readonly Uri _server;
    private TaskCompletionSource _moves = new();

    public StoppedLine(Uri server)
    {
        _server = server;
        // Connections take the size over. Otherwise, the line itself would hold megabytes.
        _listener.Server.ReceiveBufferSize = 8 << 10;
        _listener.Start();
        _ = AcceptAsync();
        Resume();
    }

    public Uri Address => new UriBuilder(_server) { Port = ((IPEndPoint)_listener.LocalEndpoint).Port }.Uri;

    /// <summary>
    /// Stop and Resume have to alternate, beginning with Stop: a second SetResult on the same
    /// source throws.
    /// </summary>
    public void Stop() => _moves = new();

    public void Resume() => _moves.SetResult();

    public void Dispose() => _listener.Dispose();

    private async Task AcceptAsync()
    {
        while (true)
        {
            var client = await _listener.AcceptTcpClientAsync();
            var server = new TcpClient();
            await server.ConnectAsync(_server.Host, _server.Port);
            _ = server.GetStream().CopyToAsync(client.GetStream());
            _ = ForwardAsync(client.GetStream(), server.GetStream());
        }
    }

    private async Task ForwardAsync(NetworkStream client, NetworkStream server)
    {
        var buffer = new byte[8 << 10];
        while (await client.ReadAsync(buffer) is > 0 and var count)
        {
            await server.WriteAsync(buffer.AsMemory(0, count));
            // The wait follows the write, so a read that is pending during Stop still passes on
            // one piece of up to 8 KB. After that nothing is read, and the sender's data backs up.
            await _moves.Task;
        }
    }
}
