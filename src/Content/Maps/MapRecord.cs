/*
 * Turns a finished site, with its start position and first view, into MessagePack arrays. The
 * attribute on the record leads the serializer to Formatter, which writes the start, the view and
 * then a fixed grid of chunks, for each of which WriteChunk copies cells out of the site or writes
 * nil. Nothing carries a name, so the order of the writes is the format itself. Deserialize
 * throws, as data goes one way only.
 */
using System.Numerics;
using MessagePack;
using MessagePack.Formatters;

namespace Quorvanel.Content;

/// <summary>A finished map in the game's file format.</summary>
[MessagePackFormatter(typeof(Formatter))]
internal sealed record MapRecord(Site Site, Vector3 Start, Vector2 Look)
{
    private const int ChunkSize = 16;

    /// <summary>The number of chunks of the largest map, along each axis. The file has an entry for each of them.</summary>
    private const int MaxChunks = 16;

    /// <summary>
    /// These lengths are announced before the values, so they must equal the number of values
    /// written after them. A position counts as one field because it is a nested array: place,
    /// view, chunks and five empty fields make the 8 of a map.
    /// </summary>
    private const int MapFields = 8, ChunkFields = 8, CellFields = 2;

    internal sealed class Formatter : IMessagePackFormatter<MapRecord?>
    {
        public void Serialize(ref MessagePackWriter writer, MapRecord? map, MessagePackSerializerOptions options)
        {
            ArgumentNullException.ThrowIfNull(map);
            writer.WriteArrayHeader(MapFields);
            Write(ref writer, map.Start.X, map.Start.Y, map.Start.Z);
            Write(ref writer, map.Look.X, map.Look.Y);
            // The header promises 4096 entries, so absent chunks need a nil to hold their place.
            // With y running fastest, chunk (1, 2, 3) is entry (3 * 16 + 1) * 16 + 2 = 786.
            writer.WriteArrayHeader(MaxChunks * MaxChunks * MaxChunks);
            for (var z = 0; z < MaxChunks; z++)
            {
                for (var x = 0; x < MaxChunks; x++)
                {
                    for (var y = 0; y < MaxChunks; y++)
                        WriteChunk(ref writer, map.Site, x, y, z);
                }
            }
            writer.WriteMapHeader(0); // no decorations
            writer.WriteNil(); // no crafted artifacts
            writer.WriteArrayHeader(0); // no guarded doors
            writer.WriteArrayHeader(0); // no sources of power
            writer.WriteArrayHeader(0); // no hidden regions
        }

        public MapRecord Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
            throw new NotSupportedException("Maps are only written here.");

        private static void WriteChunk(ref MessagePackWriter writer, Site site, int chunkX, int chunkY, int chunkZ)
        {
            // The test looks at the first cell of the chunk. On a site 40 cells wide, chunk 2
            // starts at 32 and is read, including cells 40 to 47 beyond the edge, while chunk 3
            // starts at 48 and becomes nil.
            if (chunkX * ChunkSize >= site.Size.X || chunkY * ChunkSize >= site.Size.Y || chunkZ * ChunkSize >= site.Size.Z)
            {
                writer.WriteNil();
                return;
            }
            var cells = new Cell[ChunkSize * ChunkSize * ChunkSize];
            for (var z = 0; z < ChunkSize; z++)
            {
                for (var x = 0; x < ChunkSize; x++)
                {
                    for (var y = 0; y < ChunkSize; y++)
                    {
                        // Cells follow the same order as chunks, y fastest: local cell (2, 3, 4)
                        // lands at (4 * 16 + 2) * 16 + 3 = 1059.
                        cells[(z * ChunkSize + x) * ChunkSize + y] =
                            site[chunkX * ChunkSize + x, chunkY * ChunkSize + y, chunkZ * ChunkSize + z];
                    }
                }
            }
            // A chunk of nothing but air is written just like one outside the site, which saves
            // 4096 pairs of numbers.
            if (cells.All(cell => cell.IsAir))
            {
                writer.WriteNil();
                return;
            }
            writer.WriteArrayHeader(ChunkFields);
            Write(ref writer, chunkX, chunkY, chunkZ);
            writer.WriteArrayHeader(cells.Length);
            foreach (var cell in cells)
            {
                writer.WriteArrayHeader(CellFields);
                writer.Write(cell.Id);
                writer.Write(cell.Data);
            }
            writer.WriteNil(); // no finished mesh
            writer.WriteArrayHeader(0); // no chests
            writer.WriteArrayHeader(0); // no ender chests
            writer.WriteMapHeader(0); // no texts of signs
            writer.WriteArrayHeader(0); // no decorations
            writer.WriteNil(); // no light
        }

        private static void Write(ref MessagePackWriter writer, params ReadOnlySpan<int> numbers)
        {
            writer.WriteArrayHeader(numbers.Length);
            foreach (var number in numbers)
                writer.Write(number);
        }

        private static void Write(ref MessagePackWriter writer, params ReadOnlySpan<float> numbers)
        {
            writer.WriteArrayHeader(numbers.Length);
            foreach (var number in numbers)
                writer.Write(number);
        }
    }
}
