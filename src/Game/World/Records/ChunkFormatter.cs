using MessagePack;
using MessagePack.Formatters;

namespace VoxelEngine;

/// <summary>Writes a chunk: its place, its cells, and what belongs to them.</summary>
internal sealed class ChunkFormatter : IMessagePackFormatter<Chunk?>
{
    private const int MaxSignLength = 1000;

    public void Serialize(ref MessagePackWriter writer, Chunk? chunk, MessagePackSerializerOptions options)
    {
        if (chunk == null)
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(8);
        MessagePackSerializer.Serialize(ref writer, chunk.position, options);
        CellCoder.Write(ref writer, chunk.blocks);
        // The places of a finished mesh, which takes no longer to build than to read, and of two lists of chests.
        writer.WriteNil();
        writer.WriteNil();
        writer.WriteNil();
        MessagePackSerializer.Serialize(ref writer, chunk.signTexts, options);
        MessagePackSerializer.Serialize(ref writer, chunk.decorationIndexes, options);
        // The place of its light.
        writer.WriteNil();
    }

    public Chunk? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;
        var chunk = new Chunk(ChunkPosition.zero);
        var count = reader.ReadArrayHeader();
        for (var key = 0; key < count; key++)
        {
            switch (key)
            {
                case 0:
                    chunk.position = MessagePackSerializer.Deserialize<ChunkPosition>(ref reader, options);
                    break;
                case 1:
                    CellCoder.Read(ref reader, chunk.blocks);
                    break;
                case 5:
                    ReadSigns(ref reader, chunk.signTexts);
                    break;
                default:
                    // The ids of its decorations too: the map lists them anew.
                    reader.Skip();
                    break;
            }
        }
        return chunk;
    }

    private static void ReadSigns(ref MessagePackReader reader, Dictionary<int, string> signs)
    {
        var count = reader.TryReadNil() ? 0 : reader.ReadMapHeader();
        for (var i = 0; i < count; i++)
        {
            var cell = reader.ReadInt32();
            if (cell is < 0 or >= Chunk.ArraySize)
                throw new InvalidDataException($"A sign stands in cell {cell}.");
            if (reader.ReadString() is { } text)
                signs.Add(cell, text.Length <= MaxSignLength ? text : text[..MaxSignLength]);
        }
    }
}
