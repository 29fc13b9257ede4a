/*
 * Stores a cell as an array of two numbers, blockID and then data. Deserialize only forwards to
 * the static Read, which needs neither an instance nor options.
 */
using MessagePack;
using MessagePack.Formatters;

namespace VoxelEngine;

/// <summary>Serializes a single cell. The cells of a chunk are serialized by <see cref="CellCoder"/>.</summary>
internal sealed class DataBlockFormatter : IMessagePackFormatter<DataBlock>
{
    public void Serialize(ref MessagePackWriter writer, DataBlock cell, MessagePackSerializerOptions options)
    {
        writer.WriteArrayHeader(2);
        writer.Write(cell.blockID);
        writer.Write(cell.data);
    }

    public DataBlock Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) => Read(ref reader);

    public static DataBlock Read(ref MessagePackReader reader)
    {
        // The order must be that of Serialize: blockID at index 0, data at index 1.
        Span<byte> members = stackalloc byte[2];
        reader.ReadByteMembers(members);
        return new DataBlock(members[0], members[1]);
    }
}
