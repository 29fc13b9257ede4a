/*
 * Turns a chunk into a MessagePack array of eight values and back, where a value's place in the
 * array is its key. Both directions must agree on these keys: position at 0, cells at 1, sign
 * texts at 5. Reading takes only these three and skips the rest, so the decoration ids are written
 * but not restored here. A null chunk is a single nil.
 */
using MessagePack;
using MessagePack.Formatters;

namespace VoxelEngine;

/// <summary>Serializes a chunk: its position, cells, signs and decorations.</summary>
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
        // The header must match the number of values written below, nils included. Otherwise a
        // reader would lose its place in whatever follows the chunk.
        writer.WriteArrayHeader(8);
        MessagePackSerializer.Serialize(ref writer, chunk.position, options);
        CellCoder.Write(ref writer, chunk.blocks);
        // Unused fields of the file format: a finished mesh and two lists of chests.
        writer.WriteNil();
        writer.WriteNil();
        writer.WriteNil();
        MessagePackSerializer.Serialize(ref writer, chunk.signTexts, options);
        MessagePackSerializer.Serialize(ref writer, chunk.decorationIndexes, options);
        // An unused field for the light.
        writer.WriteNil();
    }

    public Chunk? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;
        var chunk = new Chunk(ChunkPosition.zero);
        var count = reader.ReadArrayHeader();
        // The count comes from the data. A shorter array leaves the later members as the
        // constructor set them, and values past the known keys are skipped.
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
                    // This also skips the ids of the decorations, which the map lists again.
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
            // A nil text adds no sign. A text of 1200 characters keeps its first 1000, and a cell
            // that is listed twice makes Add throw.
            if (reader.ReadString() is { } text)
                signs.Add(cell, text.Length <= MaxSignLength ? text : text[..MaxSignLength]);
        }
    }
}
