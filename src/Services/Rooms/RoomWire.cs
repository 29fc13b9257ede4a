using System.Buffers.Binary;

namespace Quorvanel.Services;

/// <summary>The first byte of every message of a room connection. The rest is JSON, unless it is said otherwise.</summary>
public enum RoomMessage : byte
{
    /// <summary>
    /// Both ways: the target as a byte, an actor number as int32, and a payload that the server does not read. To the
    /// server the number is the receiver's, if the target is one member; from the server it is the sender's.
    /// </summary>
    Call = 1,

    /// <summary>Two doubles: a stamp, and the time that a script has reached.</summary>
    Ping,
    CreateRoom,
    JoinRoom,
    JoinRandomRoom,
    SetRoomFlags,
    LeaveRoom,
    FindFriends,

    Welcome = 64,

    /// <summary>Two doubles: the ping's stamp, and the shared clock.</summary>
    Pong,

    /// <summary>Empty: the server is still there.</summary>
    Heartbeat,

    /// <summary>The member is in the lobby, after connecting or leaving a room, and these are all its rooms.</summary>
    EnteredLobby,
    RoomsChanged,
    Friends,
    Joined,
    Refused,
    RoomFlagsChanged,
    MemberJoined,
    MemberLeft,

    /// <summary>Empty: the member has left the room.</summary>
    Left,
}

public enum CallTarget : byte { All, Others, Master, Member }

/// <summary>How client and server write the messages of a room connection, and the limits that both know.</summary>
public static class RoomWire
{
    /// <summary>The region's code follows.</summary>
    public const string PathPrefix = "/rooms/";

    public const int MaxMessageBytes = 16 << 20;
    public const int CallHeaderSize = 6;
    public const int MaxFriends = 512;

    /// <summary>Who has sent nothing for so many seconds is gone.</summary>
    public const double SilenceLimit = 10;

    private const int TimesSize = 1 + 2 * sizeof(double);

    public static byte[] Write<T>(RoomMessage kind, T body) => [(byte)kind, .. ServiceJson.Write(body)];

    /// <exception cref="System.Text.Json.JsonException">The message holds no such value.</exception>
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

    public static void WriteCallHeader(Span<byte> message, CallTarget target, int actorNumber)
    {
        message[0] = (byte)RoomMessage.Call;
        message[1] = (byte)target;
        BinaryPrimitives.WriteInt32LittleEndian(message[2..], actorNumber);
    }

    /// <exception cref="InvalidDataException">The message is no call.</exception>
    public static (CallTarget Target, int ActorNumber) ReadCallHeader(ReadOnlySpan<byte> message) =>
        message.Length >= CallHeaderSize && message[1] <= (byte)CallTarget.Member
            ? ((CallTarget)message[1], BinaryPrimitives.ReadInt32LittleEndian(message[2..]))
            : throw new InvalidDataException("A call has no target.");
}
