using MessagePack;
using MessagePack.Formatters;
using Quorvanel;

namespace VoxelEngine;

/// <summary>Writes a map: its start, its chunks, what stands in it, and its electric parts.</summary>
internal sealed class MapFormatter : IMessagePackFormatter<Map?>
{
    /// <summary>Of decorations, and of each kind of electric parts: far more than <see cref="Map.MaxOfOneKind"/>.</summary>
    private const int MaxEntries = 100_000;

    // Each chunk that a decoration reaches into is made and remembers it.
    private static readonly Vector3i _maxDecorationSize = new(32, 32, 32);

    public void Serialize(ref MessagePackWriter writer, Map? map, MessagePackSerializerOptions options)
    {
        if (map == null)
        {
            writer.WriteNil();
            return;
        }
        writer.WriteArrayHeader(8);
        MessagePackSerializer.Serialize(ref writer, map.spawnPosition, options);
        MessagePackSerializer.Serialize(ref writer, map.spawnForward, options);
        MessagePackSerializer.Serialize(ref writer, map.chunks, options);
        MessagePackSerializer.Serialize(ref writer, map.decorations, options);
        MessagePackSerializer.Serialize(ref writer, map.artifacts_data, options);
        MessagePackSerializer.Serialize(ref writer, map.actived_doorguards, options);
        MessagePackSerializer.Serialize(ref writer, map.actived_electric_switches, options);
        MessagePackSerializer.Serialize(ref writer, map.actived_regions, options);
    }

    public Map? Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return null;
        var map = new Map();
        var count = reader.ReadArrayHeader();
        for (var key = 0; key < count; key++)
        {
            switch (key)
            {
                case 0:
                    map.spawnPosition = NearTheWorld(MessagePackSerializer.Deserialize<Vector3>(ref reader, options));
                    break;
                case 1:
                    map.spawnForward = MessagePackSerializer.Deserialize<Vector2>(ref reader, options);
                    break;
                case 2:
                    ReadChunks(ref reader, map.chunks, options);
                    break;
                case 3:
                    ReadDecorations(ref reader, map.decorations, options);
                    break;
                case 4:
                    ReadArtifacts(ref reader, map.artifacts_data, options);
                    break;
                case 5:
                    map.actived_doorguards = ReadList<DoorGuardData>(ref reader, options);
                    break;
                case 6:
                    map.actived_electric_switches = ReadList<Vector3i>(ref reader, options);
                    break;
                case 7:
                    map.actived_regions = ReadList<RegionVisibleBlocksData>(ref reader, options);
                    break;
                default:
                    reader.Skip();
                    break;
            }
        }
        map.RepairDecorations();
        return map;
    }

    // A player may have flown or fallen out of the world, but not so far that cells can no longer be counted there.
    private static Vector3 NearTheWorld(Vector3 position) =>
        Vector3.Clamp(position, new Vector3(-Map.SizeX), new Vector3(2 * Map.SizeX));

    private static void ReadChunks(ref MessagePackReader reader, Chunk?[] chunks, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return;
        if (reader.ReadArrayHeader() != chunks.Length)
            throw new InvalidDataException($"A map has {chunks.Length} chunks.");
        var formatter = options.Resolver.GetFormatterWithVerify<Chunk?>();
        for (var i = 0; i < chunks.Length; i++)
        {
            if (formatter.Deserialize(ref reader, options) is not { } chunk)
                continue;
            chunk.position = ChunkIndex.ToPosition(i);
            chunks[i] = chunk;
        }
    }

    // Kinds of decorations that this program does not know come as null.
    private static void ReadDecorations(
        ref MessagePackReader reader, Dictionary<int, ChunkDecoration> decorations, MessagePackSerializerOptions options)
    {
        CheckCount(reader);
        var read = MessagePackSerializer.Deserialize<Dictionary<int, ChunkDecoration?>?>(ref reader, options) ?? [];
        foreach (var (index, decoration) in read)
        {
            if (decoration == null)
                continue;
            decoration.blockMin = Vector3i.Max(decoration.blockMin, Vector3i.zero);
            decoration.blockMax = Vector3i.Min(decoration.blockMax, new Vector3i(Map.MaskX, Map.MaskY, Map.MaskZ));
            if (!(decoration.blockMax - decoration.blockMin < _maxDecorationSize))
                throw new InvalidDataException($"Decoration {index} is larger than any there is.");
            decorations.Add(index, decoration);
        }
    }

    private static void ReadArtifacts(
        ref MessagePackReader reader, Dictionary<string, ItemCraftedData> artifacts, MessagePackSerializerOptions options)
    {
        CheckCount(reader, Map.MaxArtifacts);
        var read = MessagePackSerializer.Deserialize<Dictionary<string, ItemCraftedData?>?>(ref reader, options) ?? [];
        foreach (var (id, data) in read)
        {
            if (data?.id != id || !ItemArtifact.IsArtifact(data))
                throw new InvalidDataException("What should be an artifact is none.");
            data.mesh = null;
            artifacts.Add(id, data);
        }
    }

    private static List<T> ReadList<T>(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        CheckCount(reader);
        var list = MessagePackSerializer.Deserialize<List<T>?>(ref reader, options) ?? [];
        return list.Exists(entry => entry == null) ? throw new InvalidDataException("An entry is missing.") : list;
    }

    // Looks ahead with a copy of the reader.
    private static void CheckCount(MessagePackReader reader, int most = MaxEntries)
    {
        if (reader.IsNil)
            return;
        var count = reader.NextMessagePackType == MessagePackType.Map ? reader.ReadMapHeader() : reader.ReadArrayHeader();
        if (count > most)
            throw new InvalidDataException($"No map has {count} things of one kind.");
    }
}
