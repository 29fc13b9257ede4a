using System.Buffers;
using System.Net.WebSockets;
using System.Threading.Channels;

namespace Quorvanel.Server;

/// <summary>
/// One player's socket. Sending to him only queues, so nobody ever waits for him; when he falls silent, stops reading or
/// lets too much pile up, he is dropped.
/// </summary>
internal sealed class MemberConnection(WebSocket socket, Ticket ticket, RoomHub hub)
{
    private const int FirstPieceSize = 2048;
    private const int PieceSize = 64 << 10;
    private const int LargestRequest = 64 << 10;
    private const int MostQueuedMessages = 8192;
    private const long MostQueuedBytes = 2L * RoomWire.LargestMessage + (1 << 20);
    private const long MostQueuedBytesWhenShort = 256 << 10;

    // With more than this in his queue he is behind. Then a sender has only a share of it, in which a call has a least size.
    private const int BytesWhenBehind = 256 << 10, MessagesWhenBehind = 256;
    private const int ShareOfSender = RoomWire.LargestMessage + (2 << 20), LeastCallSize = 4 << 10;

    private const double HeartbeatSeconds = 3;
    private const double LongestMessageSeconds = 180;

    private readonly Channel<SharedBytes> _queue = Channel.CreateUnbounded<SharedBytes>(new() { SingleReader = true });
    private readonly byte[] _firstPiece = new byte[FirstPieceSize];

    /// <summary>What each sender has put into the queue since it was last short.</summary>
    private readonly Dictionary<int, long> _shares = [];

    private long _queuedBytes;
    private int _queuedMessages;
    private double _lastHeard = hub.Now;
    private double _lastSent = hub.Now;
    private string? _dropReason;

    public string PlayerId { get; } = ticket.PlayerId!;
    public string AccountId => ticket.AccountId;

    /// <summary>Why the server ended the connection; null if it did not.</summary>
    public string? DropReason => _dropReason;

    public void Send(byte[] message)
    {
        using var bytes = new SharedBytes(hub.Memory, message);
        Send(bytes);
    }

    public void Send(SharedBytes message)
    {
        var bytesBefore = Interlocked.Add(ref _queuedBytes, message.Length) - message.Length;
        var count = Interlocked.Increment(ref _queuedMessages);
        if (count == 1)
            _lastSent = hub.Now;
        var isTooMuch = count > MostQueuedMessages || bytesBefore + message.Length > MostQueuedBytes
            || (bytesBefore > MostQueuedBytesWhenShort && hub.Memory.IsSpent && hub.Now - _lastSent > 1);
        if (isTooMuch)
            Drop("too much waits for him");
        else if (!_queue.Writer.TryWrite(message.Share()))
            message.Dispose();
    }

    /// <summary>
    /// Sends another member's call, under the lock of their room. A call beyond the sender's share is lost, so that his flood
    /// does not get the receiver dropped.
    /// </summary>
    public void Relay(int senderNumber, SharedBytes call)
    {
        var isBehind = _queuedBytes > BytesWhenBehind || _queuedMessages > MessagesWhenBehind;
        if (!isBehind)
            _shares.Clear();
        if (isBehind || call.Length > BytesWhenBehind)
        {
            var share = _shares.GetValueOrDefault(senderNumber) + Math.Max(call.Length, LeastCallSize);
            if (share > ShareOfSender)
                return;
            _shares[senderNumber] = share;
        }
        Send(call);
    }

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
            Drop("he is silent");
        else if (_queuedMessages > 0 && now - _lastSent > RoomWire.SilenceLimit)
            Drop("he does not read");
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
                using (message)
                    await SendPiecesAsync(message);
                Interlocked.Add(ref _queuedBytes, -message.Length);
                Interlocked.Decrement(ref _queuedMessages);
            }
        }
    }

    public void StopSending()
    {
        _queue.Writer.TryComplete();
        socket.Abort();
    }

    /// <summary>The next whole message, which the caller disposes; null when the member has said goodbye.</summary>
    /// <param name="mayCall">Only calls may be large, and only those of one who is in a room.</param>
    /// <exception cref="InvalidDataException">The message breaks a limit.</exception>
    public async ValueTask<SharedBytes?> ReceiveAsync(bool mayCall)
    {
        var first = await socket.ReceiveAsync(_firstPiece.AsMemory(), CancellationToken.None);
        if (first.MessageType == WebSocketMessageType.Close)
            return null;
        _lastHeard = hub.Now;
        var count = first.Count;
        var isWhole = first.EndOfMessage;
        if (!isWhole)
            (count, isWhole) = await FillAsync(_firstPiece, count, _lastHeard);
        if (count == 0 || first.MessageType != WebSocketMessageType.Binary)
            throw new InvalidDataException("a message is empty, or a text");

        using var message = new SharedBytes(hub.Memory, _firstPiece[..count]);
        var mayBeLarge = mayCall && _firstPiece[0] == (byte)RoomMessage.Call;
        if (!isWhole)
            await ReceiveRestAsync(message, mayBeLarge ? RoomWire.LargestMessage : LargestRequest);
        return message.Share();
    }

    private async Task ReceiveRestAsync(SharedBytes message, int largest)
    {
        var since = hub.Now;
        using var buffer = MemoryPool<byte>.Shared.Rent(PieceSize);
        for (var isWhole = false; !isWhole;)
        {
            (var count, isWhole) = await FillAsync(buffer.Memory, 0, since);
            var piece = buffer.Memory[..count];
            if (message.Length + count > largest)
                throw new InvalidDataException("a message is too large");
            // The ordinary traffic of rooms goes on even when somebody has spent the budget.
            if (message.Length + count <= LargestRequest)
                message.Append(piece.ToArray());
            else if (!message.TryAppend(piece.Span))
                throw new InvalidDataException("there is no memory for his message");
        }
    }

    /// <summary>Reads until the buffer is full or the message has ended.</summary>
    private async ValueTask<(int Count, bool IsWhole)> FillAsync(Memory<byte> buffer, int count, double since)
    {
        while (count < buffer.Length)
        {
            var read = await socket.ReceiveAsync(buffer[count..], CancellationToken.None);
            if (read.MessageType == WebSocketMessageType.Close || hub.Now - since > LongestMessageSeconds)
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
                for (var at = 0; at < piece.Length && socket.State == WebSocketState.Open; at += sliceSize)
                {
                    var slice = piece.AsMemory(at, Math.Min(sliceSize, piece.Length - at));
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
