using MessagePack;
using MessagePack.Formatters;

namespace VoxelEngine;

/// <summary>Writes a single cell. Those of a chunk go through <see cref="CellCoder"/>.</summary>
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
        if (reader.TryReadNil())
            throw new InvalidDataException("typecode is null, struct not supported");
        var count = reader.ReadArrayHeader();
        var cell = new DataBlock(count > 0 ? reader.ReadByte() : 0, count > 1 ? reader.ReadByte() : (byte)0);
        for (var i = 2; i < count; i++)
            reader.Skip();
        return cell;
    }
}
