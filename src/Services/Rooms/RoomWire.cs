using System.Buffers.Binary;

namespace Quorvanel.Services;

/// <summary>
/// The type of a message on a room connection, which is its first byte. The rest is JSON, unless stated otherwise.
/// </summary>
public enum RoomMessage : byte
{
    /// <summary>
    /// A remote procedure call, in both directions: a <see cref="CallHeader"/>, and the payload, which the server does not
    /// read.
    /// </summary>
    Call = 1,

    /// <summary>A ping of the client: a timestamp and the time that its script has reached, as two doubles.</summary>
    Ping,
    CreateRoom,
    JoinRoom,
    JoinRandomRoom,
    SetRoomFlags,
    LeaveRoom,
    FindFriends,

    Welcome = 64,

    /// <summary>The server's response to a ping: the ping's timestamp and the shared clock, as two doubles.</summary>
    Pong,

    /// <summary>An empty message of the server, which shows that it still runs.</summary>
    Heartbeat,

    /// <summary>The player is in the lobby, after connecting or leaving a room. The message lists all its rooms.</summary>
    EnteredLobby,
    RoomsChanged,
    Friends,
    Joined,
    Refused,
    RoomFlagsChanged,
    MemberJoined,
    MemberLeft,

    /// <summary>The master has called nobody for too long, and the next in line is the new one. This message is empty.</summary>
    MasterReplaced,

    /// <summary>The player has left the room. This message is empty.</summary>
    Left,
}

public enum CallTarget : byte
{
    /// <summary>All members. The caller's own handler runs at once.</summary>
    All,
    Others,
    Master,
    Member,

    /// <summary>All members, who handle such calls in the same order. The caller's own call comes back from the server.</summary>
    Ordered,
}

/// <summary>The beginning of a call: the target as a byte, the number as int32, and the time as a double.</summary>
/// <param name="Target">The members whom the server sends the call to.</param>
/// <param name="ActorNumber">
/// From the client the number of the receiver, if that is a single member; from the server the number of the sender.
/// </param>
/// <param name="Time">The shared time at which the server sent the call on. The client leaves it out.</param>
public readonly record struct CallHeader(CallTarget Target, int ActorNumber, double Time = 0);

/// <summary>Serializes the messages of a room connection, and holds the limits that both ends know.</summary>
public static class RoomWire
{
    /// <summary>The path of a room connection; the region's code follows.</summary>
    public const string PathPrefix = "/rooms/";

    public const int MaxMessageBytes = 16 << 20;
    public const int CallHeaderSize = 6 + sizeof(double);
    public const int MaxFriends = 512;

    /// <summary>
    /// The timeout in seconds after which a silent connection counts as lost, and a master who calls nobody is replaced.
    /// </summary>
    public const double TimeoutSeconds = 10;

    private const int TimesSize = 1 + 2 * sizeof(double);

    public static byte[] Write<T>(RoomMessage kind, T body) => [(byte)kind, .. ServiceJson.Write(body)];

    /// <exception cref="System.Text.Json.JsonException">The message holds no JSON value of this type.</exception>
    public static T Read<T>(ReadOnlySpan<byte> message) => ServiceJson.Read<T>(message[1..]);

    public static byte[] WriteTimes(RoomMessage kind, double stamp, double time)
    {
        var message = new byte[TimesSize];
        message[0] = (byte)kind;
        BinaryPrimitives.WriteDoubleLittleEndian(message.AsSpan(1), stamp);
        BinaryPrimitives.WriteDoubleLittleEndian(message.AsSpan(1 + sizeof(double)), time);
        return message;
    }

    /// <exception cref="InvalidDataException">The message is no ping or pong.</exception>
    public static (double Stamp, double Time) ReadTimes(ReadOnlySpan<byte> message)
    {
        if (message.Length != TimesSize)
            throw new InvalidDataException("A ping or pong has the wrong length.");
        var stamp = BinaryPrimitives.ReadDoubleLittleEndian(message[1..]);
        var time = BinaryPrimitives.ReadDoubleLittleEndian(message[(1 + sizeof(double))..]);
        return double.IsFinite(stamp) && double.IsFinite(time)
            ? (stamp, time)
            : throw new InvalidDataException("A time is no number.");
    }

    public static void WriteCallHeader(Span<byte> message, CallHeader header)
    {
        message[0] = (byte)RoomMessage.Call;
        message[1] = (byte)header.Target;
        BinaryPrimitives.WriteInt32LittleEndian(message[2..], header.ActorNumber);
        BinaryPrimitives.WriteDoubleLittleEndian(message[6..], header.Time);
    }

    /// <exception cref="InvalidDataException">The message is no call.</exception>
    public static CallHeader ReadCallHeader(ReadOnlySpan<byte> message)
    {
        if (message.Length < CallHeaderSize || message[1] > (byte)CallTarget.Ordered)
            throw new InvalidDataException("A call has no target.");
        var number = BinaryPrimitives.ReadInt32LittleEndian(message[2..]);
        return new CallHeader((CallTarget)message[1], number, BinaryPrimitives.ReadDoubleLittleEndian(message[6..]));
    }
}
