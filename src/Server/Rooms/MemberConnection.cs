using System.Buffers;
using System.Diagnostics;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Quorvanel.Server;

/// <summary>
/// One player's socket. Sending only queues, so the room never waits for a slow reader. Who falls silent or stops reading is
/// dropped; whoever stays has received every call, in order. A sender with much that is still unread is read more slowly.
/// </summary>
internal sealed class MemberConnection(WebSocket socket, Ticket ticket, RoomHub hub)
{
    private const int FirstPieceSize = 2048;
    private const int PieceSize = 64 << 10;
    private const int MaxRequestBytes = 64 << 10;

    /// <summary>Of the server's own messages, many of which a member can ask for.</summary>
    private const int MaxQueuedNews = 8192;
    private const long MaxQueuedNewsBytes = 16 << 20;

    private const long MaxQueuedBytesWhenSpent = 256 << 10;
    private const double HeartbeatSeconds = 3;
    private const double MaxMessageSeconds = 180;
    private static readonly TimeSpan _maxWaitForMemory = TimeSpan.FromSeconds(30);
    private static readonly TimeSpan _pause = TimeSpan.FromMilliseconds(20);

    private readonly Channel<SharedBytes> _queue = Channel.CreateUnbounded<SharedBytes>(new() { SingleReader = true });

    private long _queuedBytes, _queuedNewsBytes;
    private int _queuedMessages, _queuedNews;
    private double _lastHeard = hub.Now;
    private double _lastSent = hub.Now;

    /// <summary>When the message that is being sent was queued.</summary>
    private double _firstQueued = hub.Now;
    private string? _dropReason;

    public string PlayerId { get; } = ticket.PlayerId!;
    public string AccountId => ticket.AccountId;
    public RoomAccount Account { get; } = hub.AccountOf(ticket.AccountId);

    /// <summary>Why the server ended the connection; null if it did not.</summary>
    public string? DropReason => _dropReason;

    public void Send(byte[] message)
    {
        using var bytes = new SharedBytes(hub.Memory, message);
        Send(bytes);
    }

    public void Send(SharedBytes message)
    {
        var bytes = Interlocked.Add(ref _queuedNewsBytes, message.Length);
        if (Interlocked.Increment(ref _queuedNews) > MaxQueuedNews || bytes > MaxQueuedNewsBytes)
            Drop("too many messages wait to be read");
        else
            Enqueue(message);
    }

    /// <summary>Sends another member's call. How much of these can wait is up to their senders' <see cref="RoomAccount"/>.</summary>
    public void Relay(SharedBytes call) => Enqueue(call);

    /// <summary>Returns at once, and may be called under a lock: the connection's own task does the leaving.</summary>
    public void Drop(string reason)
    {
        if (Interlocked.CompareExchange(ref _dropReason, reason, null) != null)
            return;
        _queue.Writer.TryComplete();
        ThreadPool.QueueUserWorkItem(_ => socket.Abort());
    }

    /// <summary>Called a few times a second.</summary>
    public void Watch(double now)
    {
        if (now - _lastHeard > RoomWire.SilenceLimit)
            Drop("the member is silent");
        else if (_queuedMessages > 0 && now - _lastSent > RoomWire.SilenceLimit)
            Drop("the member does not read");
        else if (_queuedBytes > MaxQueuedBytesWhenSpent && hub.Memory.IsSpent && now - _lastSent > 1)
            Drop("the member does not read while memory is short");
        else if (_queuedMessages > 0 && now - _firstQueued > MaxMessageSeconds)
            Drop("the member reads too slowly");
        else if (_queuedMessages == 0 && now - _lastSent > HeartbeatSeconds)
            Send([(byte)RoomMessage.Heartbeat]);
    }

    /// <summary>Ends after <see cref="StopSending"/>, when all that waited is sent or thrown away.</summary>
    public async Task SendAllAsync()
    {
        while (await _queue.Reader.WaitToReadAsync())
        {
            while (_queue.Reader.TryRead(out var message))
            {
                _firstQueued = message.QueuedAt;
                using (message)
                    await SendPiecesAsync(message);
                Interlocked.Add(ref _queuedBytes, -message.Length);
                Interlocked.Decrement(ref _queuedMessages);
                if (message.IsCall)
                    continue;
                Interlocked.Add(ref _queuedNewsBytes, -message.Length);
                Interlocked.Decrement(ref _queuedNews);
            }
        }
    }

    public void StopSending()
    {
        _queue.Writer.TryComplete();
        socket.Abort();
    }

    /// <summary>
    /// Holds a call back while too much of what its account sent before is unread. Games on a script's clock go in step: there
    /// nobody can be held.
    /// </summary>
    public async ValueTask WaitForReadersAsync(SharedBytes call)
    {
        while (!hub.FollowsScript && _dropReason == null && !Account.MaySend(call))
        {
            // It is the server that does not listen.
            _lastHeard = hub.Now;
            await Task.Delay(_pause);
        }
    }

    /// <summary>The next whole message, which the caller disposes; null when the member has said goodbye.</summary>
    /// <param name="mayCall">Only calls may be large, and only those of one who is in a room.</param>
    /// <exception cref="InvalidDataException">The message breaks a limit.</exception>
    public async ValueTask<SharedBytes?> ReceiveAsync(bool mayCall)
    {
        // Waits without a buffer, which each of thousands of silent members would hold.
        var start = await socket.ReceiveAsync(Memory<byte>.Empty, CancellationToken.None);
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
                ? (new SharedBytes(Account.Memory, buffer[..count]), isWhole)
                : throw new InvalidDataException("a message is empty");
        }
        finally
        {
            ArrayPool<byte>.Shared.Return(buffer);
        }
    }

    private void Enqueue(SharedBytes message)
    {
        Interlocked.Add(ref _queuedBytes, message.Length);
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
            var piece = buffer.Memory[..count];
            if (message.Length + count > largest)
                throw new InvalidDataException("a message is too large");
            // The ordinary traffic of rooms goes on even when somebody has spent the budget.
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
            // TLS keeps buffers as large as its largest write: the list of rooms, which all get, is not to leave large ones.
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
