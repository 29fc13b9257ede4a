using MessagePack;

namespace VoxelEngine;

/// <summary>
/// Helpers for formatters of structs. A serialized struct may have more or fewer members than ours, but is never null.
/// </summary>
internal static class ValueReading
{
    /// <summary>Reads the number of members that follow.</summary>
    public static int ReadValueHeader(this ref MessagePackReader reader) =>
        reader.IsNil ? throw new InvalidDataException("typecode is null, struct not supported") : reader.ReadArrayHeader();

    public static void SkipMembers(this ref MessagePackReader reader, int count)
    {
        for (var i = 0; i < count; i++)
            reader.Skip();
    }

    /// <summary>Reads a struct whose members are all bytes.</summary>
    public static void ReadByteMembers(this ref MessagePackReader reader, scoped Span<byte> members)
    {
        var count = reader.ReadValueHeader();
        for (var i = 0; i < members.Length; i++)
            members[i] = i < count ? reader.ReadByte() : (byte)0;
        reader.SkipMembers(count - members.Length);
    }
}
