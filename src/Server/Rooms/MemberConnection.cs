using System.Buffers;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Quorvanel.Server;

/// <summary>
/// One player's connection. Sending only queues a message, so a slow client never blocks its room. A client that falls silent
/// or stops reading is disconnected; every other one has received each call, in order. If too many of a sender's calls are
/// still unread, the server reads further ones from that sender more slowly.
/// </summary>
internal sealed class MemberConnection(WebSocket socket, Ticket ticket, RoomAccount account, RoomHub hub)
{
    private const int FirstPieceSize = 2048;
    private const int PieceSize = 64 << 10;
    private const int MaxRequestBytes = 64 << 10;

    /// <summary>The maximum number of queued messages from the server itself, since a client can ask for many.</summary>
    private const int MaxQueuedNews = 8192;
    private const long MaxQueuedNewsBytes = 16 << 20;
    private const long MaxQueuedNewsBytesWhenSpent = 64 << 10;

    private const int MessagesPerTurn = 64;

    private const double HeartbeatSeconds = 3;
    private const double MaxMessageSeconds = 180;
    private static readonly TimeSpan _maxWaitForMemory = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan _pause = TimeSpan.FromMilliseconds(20);

    private readonly Channel<SharedBytes> _queue = Channel.CreateUnbounded<SharedBytes>(new() { SingleReader = true });

    private long _queuedNewsBytes;
    private int _queuedMessages, _queuedNews;
    private double _lastHeard = hub.Now;
    private double _lastSent = hub.Now;

    /// <summary>When the message that is being sent was queued.</summary>
    private double _firstQueued = hub.Now;
    private string? _dropReason;

    public string Identify { get; } = ticket.Identify!;
    public string AccountId => ticket.AccountId;
    public RoomAccount Account => account;

    /// <summary>
    /// The budget for calls that others in the room have still to read, as part of that of the address. The players there share it
    /// fairly, so a class can play on while one pupil loads the map over a slow line. Null before the first room.
    /// </summary>
    public ByteBudget? Unread { get; set; }

    /// <summary>
    /// The time of the last call, or of the last part of one that still arrives. Pings don't count: a game that hangs still sends
    /// them.
    /// </summary>
    public double LastCall { get; set; }

    /// <summary>The reason why the server ended the connection; null if it did not.</summary>
    public string? DropReason => _dropReason;

    public void Send(byte[] message)
    {
        using var bytes = new SharedBytes(account.Memory, message);
        Send(bytes);
    }

    public void Send(SharedBytes message)
    {
        var bytes = Interlocked.Add(ref _queuedNewsBytes, message.Length);
        var maxBytes = account.Memory.IsSpent ? MaxQueuedNewsBytesWhenSpent : MaxQueuedNewsBytes;
        if (Interlocked.Increment(ref _queuedNews) > MaxQueuedNews || bytes > maxBytes)
            Drop("too many messages wait to be read");
        else
            Enqueue(message);
    }

    /// <summary>Queues another member's call. <see cref="WaitForReadersAsync"/> limits how many of these can wait.</summary>
    public void Relay(SharedBytes call) => Enqueue(call);

    /// <summary>
    /// Ends the connection. This returns at once and may be called within a lock; the player leaves the room on another
    /// thread.
    /// </summary>
    public void Drop(string reason)
    {
        if (Interlocked.CompareExchange(ref _dropReason, reason, null) != null)
            return;
        _queue.Writer.TryComplete();
        ThreadPool.QueueUserWorkItem(_ => socket.Abort());
    }

    /// <summary>Disconnects a client after a timeout, and sends heartbeats. Called a few times a second.</summary>
    public void Watch(double now)
    {
        if (now - _lastHeard > RoomWire.TimeoutSeconds)
            Drop("the member is silent");
        else if (_queuedMessages > 0 && now - _lastSent > RoomWire.TimeoutSeconds)
            Drop("the member does not read");
        else if (_queuedMessages > 0 && now - _firstQueued > MaxMessageSeconds)
            Drop("the member reads too slowly");
        else if (_queuedMessages == 0 && now - _lastSent > HeartbeatSeconds)
            Send([(byte)RoomMessage.Heartbeat]);
    }

    /// <summary>Sends queued messages until <see cref="StopSending"/> was called and the queue is empty.</summary>
    public async Task SendAllAsync()
    {
        var sent = 0;
        await foreach (var message in _queue.Reader.ReadAllAsync())
        {
            // The queue of a flooded room is never empty, but others need this thread, too.
            if (++sent % MessagesPerTurn == 0)
                await Task.Yield();
            _firstQueued = message.QueuedAt;
            using (message)
                await SendPiecesAsync(message);
            Interlocked.Decrement(ref _queuedMessages);
            if (message.IsCall)
                continue;
            Interlocked.Add(ref _queuedNewsBytes, -message.Length);
            Interlocked.Decrement(ref _queuedNews);
        }
    }

    public void StopSending()
    {
        _queue.Writer.TryComplete();
        socket.Abort();
    }

    /// <summary>
    /// Delays a call while others in the room have still too much to read from the sender's address, or memory is short. If scripts
    /// advance the clock, all games update in step, and none may be delayed.
    /// </summary>
    public async ValueTask WaitForReadersAsync(SharedBytes call)
    {
        while (!hub.FollowsScript && _dropReason == null && !(account.MaySend(call) && call.TryTake(Unread!)))
        {
            // The client is not silent: the server does not read.
            _lastHeard = hub.Now;
            await Task.Delay(_pause);
        }
    }

    /// <summary>
    /// Returns the next whole message, which the caller must dispose; null when the client has closed the connection.
    /// </summary>
    /// <param name="mayCall">Whether the client is in a room and may send calls. Only these may be large.</param>
    /// <exception cref="InvalidDataException">The message breaks a limit.</exception>
    public async ValueTask<SharedBytes?> ReceiveAsync(bool mayCall)
    {
        // Waiting with an empty buffer saves memory, since thousands of silent clients wait here.
        var waiting = socket.ReceiveAsync(Memory<byte>.Empty, CancellationToken.None);
        // A client whose next message is always there must not keep this thread from the others.
        if (waiting.IsCompleted)
            await Task.Yield();
        var start = await waiting;
        if (start.MessageType == WebSocketMessageType.Close)
            return null;
        _lastHeard = hub.Now;
        if (start.EndOfMessage || start.MessageType != WebSocketMessageType.Binary)
            throw new InvalidDataException("a message is empty, or a text");

        var (message, isWhole) = await ReceiveFirstPieceAsync(_lastHeard);
        using (message)
        {
            var mayBeLarge = mayCall && message.Pieces[0][0] == (byte)RoomMessage.Call;
            if (!isWhole)
                await ReceiveRestAsync(message, mayBeLarge ? RoomWire.MaxMessageBytes : MaxRequestBytes);
            return message.Share();
        }
    }

    private async ValueTask<(SharedBytes Message, bool IsWhole)> ReceiveFirstPieceAsync(double since)
    {
        var buffer = ArrayPool<byte>.Shared.Rent(FirstPieceSize);
        try
        {
            var (count, isWhole) = await FillAsync(buffer.AsMemory(0, FirstPieceSize), since);
            return count > 0
                ? (new SharedBytes(account.Memory, buffer[..count]), isWhole)
                : throw new InvalidDataException("a message is empty");
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    private void Enqueue(SharedBytes message)
    {
        var now = hub.Now;
        if (Interlocked.Increment(ref _queuedMessages) == 1)
            _lastSent = _firstQueued = now;
        message.QueuedAt = now;
        if (!_queue.Writer.TryWrite(message.Share()))
            message.Dispose();
    }

    private async Task ReceiveRestAsync(SharedBytes message, int largest)
    {
        var since = hub.Now;
        using var buffer = MemoryPool<byte>.Shared.Rent(PieceSize);
        for (var isWhole = false; !isWhole;)
        {
            (var count, isWhole) = await FillAsync(buffer.Memory, since);
            LastCall = _lastHeard;
            var piece = buffer.Memory[..count];
            if (message.Length + count > largest)
                throw new InvalidDataException("a message is too large");
            // Small messages are accepted even when the memory budget is spent, so that rooms continue to work.
            if (message.Length + count <= MaxRequestBytes)
                message.Append(piece.Span);
            else
                await AppendAsync(message, piece);
        }
    }

    private async ValueTask AppendAsync(SharedBytes message, ReadOnlyMemory<byte> piece)
    {
        for (var waited = Stopwatch.StartNew(); !message.TryAppend(piece.Span); await Task.Delay(_pause))
        {
            _lastHeard = hub.Now;
            if (waited.Elapsed > _maxWaitForMemory)
                throw new InvalidDataException("there is no memory for a message");
        }
    }

    /// <summary>Reads until the buffer is full or the message has ended.</summary>
    private async ValueTask<(int Count, bool IsWhole)> FillAsync(Memory<byte> buffer, double since)
    {
        var count = 0;
        while (count < buffer.Length)
        {
            var read = await socket.ReceiveAsync(buffer[count..], CancellationToken.None);
            if (read.MessageType == WebSocketMessageType.Close || hub.Now - since > MaxMessageSeconds)
                throw new InvalidDataException("a message does not end");
            if (read.Count > 0)
                _lastHeard = hub.Now;
            count += read.Count;
            if (read.EndOfMessage)
                return (count, true);
        }
        return (count, false);
    }

    private async ValueTask SendPiecesAsync(SharedBytes message)
    {
        try
        {
            // TLS keeps a buffer as large as its largest write. Small slices keep the buffers small for clients that only get
            // lists of rooms.
            var sliceSize = message.Length <= PieceSize ? FirstPieceSize : PieceSize;
            var left = message.Length;
            for (var i = 0; i < message.Pieces.Count; i++)
            {
                var piece = message.Pieces[i];
                for (var at = 0; at < piece.Count && socket.State == WebSocketState.Open; at += sliceSize)
                {
                    var slice = piece.AsMemory(at, Math.Min(sliceSize, piece.Count - at));
                    left -= slice.Length;
                    await socket.SendAsync(slice, WebSocketMessageType.Binary, left == 0, CancellationToken.None);
                    _lastSent = hub.Now;
                }
            }
        }
        catch (Exception problem) when (IsBroken(problem))
        {
            StopSending();
        }
    }

    public static bool IsBroken(Exception problem) =>
        problem is WebSocketException or IOException or OperationCanceledException or ObjectDisposedException;
}
