using System.Text;

namespace Quorvanel.Services;

/// <summary>A call by name from one member of a room to others. Each argument is a byte array, an int or null.</summary>
public sealed record RemoteCall(string Name, IReadOnlyList<object?> Arguments, RoomMember Sender)
{
    private enum ArgumentKind : byte { Null, Integer, Bytes }

    private const int MostArguments = 16;

    /// <summary>Null if the sender gave no such argument, or one of another kind.</summary>
    public byte[]? BytesAt(int index) => Arguments.ElementAtOrDefault(index) as byte[];

    /// <inheritdoc cref="BytesAt"/>
    public int? IntegerAt(int index) => Arguments.ElementAtOrDefault(index) as int?;

    /// <summary>The whole message for the server.</summary>
    /// <exception cref="ArgumentException">An argument is of another kind, or there are too many.</exception>
    public static byte[] Write(string name, CallTarget target, int actorNumber, ReadOnlySpan<object?> arguments)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(arguments.Length, MostArguments);
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        Span<byte> header = stackalloc byte[RoomWire.CallHeaderSize];
        RoomWire.WriteCallHeader(header, target, actorNumber);
        writer.Write(header);
        writer.Write(name);
        foreach (var argument in arguments)
            WriteArgument(writer, argument);
        return stream.ToArray();
    }

    /// <summary>Null if what the sender wrote is no call.</summary>
    public static RemoteCall? Read(byte[] message, RoomMember sender)
    {
        using var stream = new MemoryStream(message, RoomWire.CallHeaderSize, message.Length - RoomWire.CallHeaderSize);
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        try
        {
            var name = Encoding.UTF8.GetString(ReadBytes(reader));
            var arguments = new List<object?>();
            while (stream.Position < stream.Length && arguments.Count < MostArguments)
                arguments.Add(ReadArgument(reader));
            return stream.Position == stream.Length ? new RemoteCall(name, arguments, sender) : null;
        }
        catch (Exception problem) when (problem is IOException or FormatException)
        {
            return null;
        }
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

    private static object? ReadArgument(BinaryReader reader) => (ArgumentKind)reader.ReadByte() switch
    {
        ArgumentKind.Null => null,
        ArgumentKind.Integer => reader.ReadInt32(),
        ArgumentKind.Bytes => ReadBytes(reader),
        _ => throw new FormatException(),
    };

    private static byte[] ReadBytes(BinaryReader reader)
    {
        var length = reader.Read7BitEncodedInt();
        var left = reader.BaseStream.Length - reader.BaseStream.Position;
        return length >= 0 && length <= left ? reader.ReadBytes(length) : throw new EndOfStreamException();
    }
}
