using System.Buffers.Binary;
using System.Text;

namespace Quorvanel.Services;

/// <summary>A remote procedure call from one member of a room to others.</summary>
/// <param name="Name">The name of the handler.</param>
/// <param name="Arguments">Byte arrays, ints and nulls.</param>
/// <param name="Sender">The member who called, as the server knows it.</param>
/// <param name="IsFromMaster">Whether the sender was the room's master when the call arrived.</param>
/// <param name="Target">The members who got the call.</param>
/// <param name="Time">
/// The shared time at which the server sent the call on, which is the same for all receivers, however late they read it.
/// </param>
public sealed record RemoteCall(
    string Name, IReadOnlyList<object?> Arguments, RoomMember Sender, bool IsFromMaster, CallTarget Target, double Time)
{
    private enum ArgumentKind : byte { Null, Integer, Bytes }

    private const int MaxArguments = 16;

    /// <summary>The number of bits that hold the length of an argument. That is enough for the largest message.</summary>
    private const int LengthBits = 28;

    private static string _lastName = "";

    /// <summary>Returns an argument; null if the sender passed no such argument, or one of another type.</summary>
    public byte[]? BytesAt(int index) => Arguments.ElementAtOrDefault(index) as byte[];

    /// <inheritdoc cref="BytesAt"/>
    public int? IntegerAt(int index) => Arguments.ElementAtOrDefault(index) as int?;

    /// <summary>Serializes a call to the whole message for the server.</summary>
    /// <exception cref="ArgumentException">An argument has another type, or there are too many.</exception>
    public static byte[] Write(string name, CallTarget target, int actorNumber, ReadOnlySpan<object?> arguments)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(arguments.Length, MaxArguments);
        using var stream = new MemoryStream(MeasureSize(name, arguments));
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        Span<byte> header = stackalloc byte[RoomWire.CallHeaderSize];
        RoomWire.WriteCallHeader(header, new CallHeader(target, actorNumber));
        writer.Write(header);
        writer.Write(name);
        foreach (var argument in arguments)
            WriteArgument(writer, argument);
        return stream.GetBuffer();
    }

    /// <summary>Parses a message; returns null if it is no valid call.</summary>
    public static RemoteCall? Read(byte[] message, RoomMember sender, bool isFromMaster)
    {
        ReadOnlySpan<byte> rest = message.AsSpan(RoomWire.CallHeaderSize);
        object?[] arguments = [];
        try
        {
            var name = ReadName(TakeBytes(ref rest));
            while (!rest.IsEmpty && arguments.Length < MaxArguments)
                arguments = [.. arguments, TakeArgument(ref rest)];
            var header = RoomWire.ReadCallHeader(message);
            return rest.IsEmpty ? new RemoteCall(name, arguments, sender, isFromMaster, header.Target, header.Time) : null;
        }
        catch (FormatException)
        {
            return null;
        }
    }

    /// <summary>Returns the exact number of bytes, so that the stream's own buffer can be used as the message.</summary>
    private static int MeasureSize(string name, ReadOnlySpan<object?> arguments)
    {
        var size = RoomWire.CallHeaderSize + WithLength(Encoding.UTF8.GetByteCount(name));
        foreach (var argument in arguments)
        {
            size += sizeof(ArgumentKind) + argument switch
            {
                int => sizeof(int),
                byte[] bytes => WithLength(bytes.Length),
                _ => 0,
            };
        }
        return size;

        static int WithLength(int count) => count + int.Log2(count) / 7 + 1;
    }

    private static void WriteArgument(BinaryWriter writer, object? argument)
    {
        switch (argument)
        {
            case null:
                writer.Write((byte)ArgumentKind.Null);
                break;
            case int number:
                writer.Write((byte)ArgumentKind.Integer);
                writer.Write(number);
                break;
            case byte[] bytes:
                writer.Write((byte)ArgumentKind.Bytes);
                writer.Write7BitEncodedInt(bytes.Length);
                writer.Write(bytes);
                break;
            default:
                throw new ArgumentException($"A {argument.GetType().Name} can't be the argument of a remote call.");
        }
    }

    /// <summary>
    /// Returns the name of the call. Nearly every call has the same name as the previous one, whose string is reused.
    /// </summary>
    private static string ReadName(ReadOnlySpan<byte> bytes)
    {
        var last = _lastName;
        return Ascii.Equals(bytes, last) ? last : _lastName = Encoding.UTF8.GetString(bytes);
    }

    private static object? TakeArgument(ref ReadOnlySpan<byte> rest) => (ArgumentKind)Take(ref rest, 1)[0] switch
    {
        ArgumentKind.Null => null,
        ArgumentKind.Integer => BinaryPrimitives.ReadInt32LittleEndian(Take(ref rest, sizeof(int))),
        ArgumentKind.Bytes => TakeBytes(ref rest).ToArray(),
        _ => throw new FormatException(),
    };

    /// <summary>
    /// Reads a byte array. Its length comes first, in groups of seven bits from the lowest; the eighth bit says that more
    /// follow.
    /// </summary>
    private static ReadOnlySpan<byte> TakeBytes(scoped ref ReadOnlySpan<byte> rest)
    {
        var length = 0;
        for (var shift = 0; shift < LengthBits; shift += 7)
        {
            var digit = Take(ref rest, 1)[0];
            length |= (digit & 0x7F) << shift;
            if (digit < 0x80)
                return Take(ref rest, length);
        }
        throw new FormatException();
    }

    private static ReadOnlySpan<byte> Take(scoped ref ReadOnlySpan<byte> rest, int count)
    {
        var taken = count <= rest.Length ? rest[..count] : throw new FormatException();
        rest = rest[count..];
        return taken;
    }
}
