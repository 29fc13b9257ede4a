using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.WebSockets;
using System.Text.Json;
using System.Threading.Channels;

namespace Quorvanel.Services;

public enum DisconnectCause
{
    /// <summary>The client has disconnected on purpose.</summary>
    DisconnectByClientLogic,
    ServerUnreachable,
    NotLoggedIn,
    ConnectionLost,
    ServerTimeout,
}

/// <summary>
/// One connection to a region. On its own threads it sends and receives whole messages, sends pings even while a frame of the
/// game takes long, and keeps the shared clock.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "The connection disposes of its socket when it ends.")]
public sealed class RoomSocket
{
    private const int PieceSize = 4096;
    private static readonly TimeSpan _pingInterval = TimeSpan.FromSeconds(2);
    private static readonly TimeSpan _timeout = TimeSpan.FromSeconds(RoomWire.TimeoutSeconds);

    private readonly Channel<byte[]> _outgoing = Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });
    private readonly ClientWebSocket _socket = new();
    private readonly SharedClock _clock = new();
    private readonly Action<byte[]> _received;
    private readonly object _pongs = new();
    private double _lastPongStamp = -1;
    private double _lastHeard;
    private bool _hasEnded;
    private DisconnectCause? _cause;

    /// <summary>Connects at once; messages that are sent meanwhile wait.</summary>
    /// <param name="link">
    /// The connection to the main server, which holds the region's address and the player's credentials.
    /// </param>
    /// <param name="region">The region's code.</param>
    /// <param name="version">The version of the game. Only players with the same version see each other's rooms.</param>
    /// <param name="received">Called with each message in order, on a thread of the pool.</param>
    public RoomSocket(ServerLink link, string region, string version, Action<byte[]> received)
    {
        _received = received;
        Ended = Task.Run(() => RunAsync(link, region, version));
    }

    /// <summary>A task that completes after the last message was received.</summary>
    public Task<DisconnectCause> Ended { get; }

    /// <summary>The shared clock, in seconds since the server's start.</summary>
    public double ServerTime => _clock.Now;

    /// <summary>The average round-trip time in seconds.</summary>
    public double RoundTrip => _clock.RoundTrip;

    public void Send(byte[] message) => _outgoing.Writer.TryWrite(message);

    /// <summary>Sends all waiting messages, then closes the connection.</summary>
    public void Close()
    {
        _cause ??= DisconnectCause.DisconnectByClientLogic;
        _outgoing.Writer.TryComplete();
    }

    /// <summary>Closes the connection at once.</summary>
    public void Abort(DisconnectCause cause)
    {
        _cause ??= cause;
        _socket.Abort();
    }

    /// <summary>
    /// Blocks until the server has forwarded all messages sent so far, and all its messages for this client have arrived. If
    /// the server's clock follows scripts, it advances by the same time as the given one.
    /// </summary>
    public void Synchronize(double scriptTime)
    {
        lock (_pongs)
        {
            // The first pong comes after the server's welcome message, which sets the clock.
            if (_lastPongStamp < 0)
                WaitForPong(0);
            _clock.Follow(scriptTime);
            WaitForPong(Ping());
        }
    }

    private void WaitForPong(double stamp)
    {
        while (_lastPongStamp < stamp && !_hasEnded)
        {
            if (!Monitor.Wait(_pongs, 3 * _timeout))
                Abort(DisconnectCause.ServerTimeout);
        }
    }

    private double Ping()
    {
        var stamp = _clock.Local;
        Send(RoomWire.WriteTimes(RoomMessage.Ping, stamp, _clock.Now));
        return stamp;
    }

    private async Task<DisconnectCause> RunAsync(ServerLink link, string region, string version)
    {
        try
        {
            if (await ConnectAsync(link, region, version) is { } failure)
                return _cause ?? failure;
            _lastHeard = _clock.Local;
            await using var heartbeat = new Timer(_ => Beat(), null, _pingInterval, _pingInterval);
            _ = SendAllAsync();
            await ReceiveAllAsync();
            return _cause ?? DisconnectCause.ConnectionLost;
        }
        finally
        {
            _outgoing.Writer.TryComplete();
            _socket.Dispose();
            lock (_pongs)
            {
                _hasEnded = true;
                Monitor.PulseAll(_pongs);
            }
        }
    }

    /// <returns>The reason why connecting failed; null if it succeeded.</returns>
    private async Task<DisconnectCause?> ConnectAsync(ServerLink link, string region, string version)
    {
        if (link is not { Http: { } http, Credentials: { } credentials })
            return DisconnectCause.NotLoggedIn;
        if (!link.Regions.TryGetValue(region, out var server))
            return DisconnectCause.ServerUnreachable;
        var address = new Uri($"wss://{server.Authority}{RoomWire.PathPrefix}{region}?version={Uri.EscapeDataString(version)}");
        try
        {
            _socket.Options.SetRequestHeader("Authorization", $"Bearer {credentials.Token}");
            _socket.Options.KeepAliveInterval = TimeSpan.Zero;
            _socket.Options.CollectHttpResponseDetails = true;
            using var limit = new CancellationTokenSource(2 * _timeout);
            await _socket.ConnectAsync(address, http, limit.Token);
            return null;
        }
        catch (Exception problem) when (IsBrokenConnection(problem))
        {
            var isRefused = _socket.HttpStatusCode == HttpStatusCode.Unauthorized;
            return isRefused ? DisconnectCause.NotLoggedIn : DisconnectCause.ServerUnreachable;
        }
    }

    private void Beat()
    {
        // If scripts advance the clock, a game that its script has suspended must fall silent, so the timer sends no pings.
        if (_clock.FollowsScript)
            return;
        if (_clock.Local - _lastHeard > RoomWire.TimeoutSeconds)
            Abort(DisconnectCause.ServerTimeout);
        Ping();
    }

    private async Task SendAllAsync()
    {
        try
        {
            await foreach (var message in _outgoing.Reader.ReadAllAsync())
                await _socket.SendAsync(message.AsMemory(), WebSocketMessageType.Binary, true, CancellationToken.None);
            await _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, CancellationToken.None);
        }
        catch (Exception problem) when (IsBrokenConnection(problem))
        {
            Abort(DisconnectCause.ConnectionLost);
        }
    }

    private async Task ReceiveAllAsync()
    {
        var buffer = new ArrayBufferWriter<byte>(PieceSize);
        try
        {
            while (true)
            {
                var piece = await _socket.ReceiveAsync(buffer.GetMemory(PieceSize), CancellationToken.None);
                buffer.Advance(piece.Count);
                _lastHeard = _clock.Local;
                if (piece.MessageType == WebSocketMessageType.Close || buffer.WrittenCount > RoomWire.MaxMessageBytes)
                    return;
                if (!piece.EndOfMessage || buffer.WrittenCount == 0)
                    continue;
                Receive(buffer.WrittenSpan);
                buffer.ResetWrittenCount();
                if (buffer.Capacity > 16 * PieceSize)
                    buffer = new ArrayBufferWriter<byte>(PieceSize);
            }
        }
        catch (Exception problem) when (IsBrokenConnection(problem) || problem is JsonException or InvalidDataException)
        {
            Abort(DisconnectCause.ConnectionLost);
        }
    }

    private void Receive(ReadOnlySpan<byte> message)
    {
        switch ((RoomMessage)message[0])
        {
            case RoomMessage.Welcome:
                _clock.Start(RoomWire.Read<RoomWelcome>(message));
                Ping();
                break;
            case RoomMessage.Pong:
                ReceivePong(message);
                break;
            case not RoomMessage.Heartbeat:
                _received(message.ToArray());
                break;
        }
    }

    private void ReceivePong(ReadOnlySpan<byte> message)
    {
        var (stamp, time) = RoomWire.ReadTimes(message);
        _clock.AddSample(stamp, time);
        lock (_pongs)
        {
            _lastPongStamp = Math.Max(_lastPongStamp, stamp);
            Monitor.PulseAll(_pongs);
        }
    }

    private static bool IsBrokenConnection(Exception problem) =>
        problem is WebSocketException or InvalidOperationException || ServerLink.IsNetworkFailure(problem);
}
