using System.Numerics;
using MessagePack;
using MessagePack.Formatters;

namespace Quorvanel.Content;

/// <summary>A finished map as the game reads it.</summary>
[MessagePackFormatter(typeof(Formatter))]
internal sealed record MapRecord(Site Site, Vector3 Start, Vector2 Look)
{
    private const int ChunkSize = 16;

    /// <summary>The largest map is so many chunks wide, high and deep.</summary>
    private const int Chunks = 16;

    internal sealed class Formatter : IMessagePackFormatter<MapRecord?>
    {
        public void Serialize(ref MessagePackWriter writer, MapRecord? map, MessagePackSerializerOptions options)
        {
            ArgumentNullException.ThrowIfNull(map);
            writer.WriteArrayHeader(8);
            Write(ref writer, map.Start.X, map.Start.Y, map.Start.Z);
            Write(ref writer, map.Look.X, map.Look.Y);
            writer.WriteArrayHeader(Chunks * Chunks * Chunks);
            for (var z = 0; z < Chunks; z++)
            {
                for (var x = 0; x < Chunks; x++)
                {
                    for (var y = 0; y < Chunks; y++)
                        WriteChunk(ref writer, map.Site, x, y, z);
                }
            }
            // Decorations, crafted artifacts, guarded doors, sources of power, hidden regions.
            writer.WriteMapHeader(0);
            writer.WriteNil();
            writer.WriteArrayHeader(0);
            writer.WriteArrayHeader(0);
            writer.WriteArrayHeader(0);
        }

        public MapRecord Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options) =>
            throw new NotSupportedException("Maps are only written here.");

        private static void WriteChunk(ref MessagePackWriter writer, Site site, int chunkX, int chunkY, int chunkZ)
        {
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
                        cells[y | x << 4 | z << 8] = site[chunkX * ChunkSize + x, chunkY * ChunkSize + y, chunkZ * ChunkSize + z];
                }
            }
            if (cells.All(cell => cell.IsAir))
            {
                writer.WriteNil();
                return;
            }
            writer.WriteArrayHeader(8);
            writer.WriteArrayHeader(3);
            writer.Write(chunkX);
            writer.Write(chunkY);
            writer.Write(chunkZ);
            writer.WriteArrayHeader(cells.Length);
            foreach (var cell in cells)
            {
                writer.WriteArrayHeader(2);
                writer.Write(cell.Id);
                writer.Write(cell.Data);
            }
            // A finished mesh, chests, ender chests, texts of signs, decorations, light.
            writer.WriteNil();
            writer.WriteArrayHeader(0);
            writer.WriteArrayHeader(0);
            writer.WriteMapHeader(0);
            writer.WriteArrayHeader(0);
            writer.WriteNil();
        }

        private static void Write(ref MessagePackWriter writer, params ReadOnlySpan<float> numbers)
        {
            writer.WriteArrayHeader(numbers.Length);
            foreach (var number in numbers)
                writer.Write(number);
        }
    }
}
