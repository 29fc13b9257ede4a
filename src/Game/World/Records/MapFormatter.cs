/*
 * Writes a map as a MessagePack array of eight values and rebuilds it from one, with the same keys
 * 0 to 7 on both sides. Deserialize starts from a new Map and hands the chunks, decorations,
 * artifacts and lists to helpers, which check what they read before it enters the map. A broken
 * rule throws InvalidDataException, which ends the reading of the whole map. RepairDecorations
 * comes last, once the chunks and decorations are loaded.
 */
using MessagePack;
using MessagePack.Formatters;
using Quorvanel;

namespace VoxelEngine;

/// <summary>Serializes a map: the start of the players, the chunks, the decorations and the electric parts.</summary>
internal sealed class MapFormatter : IMessagePackFormatter<Map?>
{
    /// <summary>
    /// The maximum number of decorations, and of each kind of electric part. It is far above <see cref="Map.MaxOfOneKind"/>.
    /// </summary>
    private const int MaxEntries = 100_000;

    // The size is limited, because every chunk that a decoration overlaps is created and lists it.
    private static readonly Vector3i _maxDecorationSize = new(32, 32, 32);

    public void Serialize(ref MessagePackWriter writer, Map? map, MessagePackSerializerOptions options)
    {
        if (map == null)
        {
            writer.WriteNil();
            return;
        }
        // The order of the calls below sets the keys that Deserialize switches on, so moving one
        // changes the format.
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
        // Keys that a shorter array lacks leave their members as the Map constructor set them.
        for (var key = 0; key < count; key++)
        {
            switch (key)
            {
                case 0:
                    // The limits come from SizeX on all three axes, height included, so a y below
                    // -SizeX is raised to -SizeX.
                    map.spawnPosition = ClampToWorld(MessagePackSerializer.Deserialize<Vector3>(ref reader, options));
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
        // This must follow the loop, because it needs the decorations in place, and the chunk
        // formatter skips the decoration ids that each chunk was written with.
        map.RepairDecorations();
        return map;
    }

    // A player may have left the world by flying or falling. The position is limited to a distance at
    // which cells can still be counted.
    private static Vector3 ClampToWorld(Vector3 position) =>
        Vector3.Clamp(position, new Vector3(-Map.SizeX), new Vector3(2 * Map.SizeX));

    /// <summary>
    /// Fills the given array in place. A nil instead of the list leaves the array as it was.
    /// </summary>
    private static void ReadChunks(ref MessagePackReader reader, Chunk?[] chunks, MessagePackSerializerOptions options)
    {
        if (reader.TryReadNil())
            return;
        // A chunk's index decides where it stands, so a list of any other length can't be placed
        // and is refused.
        if (reader.ReadArrayHeader() != chunks.Length)
            throw new InvalidDataException($"A map has {chunks.Length} chunks.");
        var formatter = options.Resolver.GetFormatterWithVerify<Chunk?>();
        for (var i = 0; i < chunks.Length; i++)
        {
            // A nil stands for a chunk that does not exist. It still takes up its index, so the
            // chunks after it keep their places.
            if (formatter.Deserialize(ref reader, options) is not { } chunk)
                continue;
            // The index overrides the position that was stored with the chunk, so the array and
            // its chunks can't disagree.
            chunk.position = ChunkIndex.ToPosition(i);
            chunks[i] = chunk;
        }
    }

    // Kinds of decorations that this version does not know are read as null.
    private static void ReadDecorations(
        ref MessagePackReader reader, Dictionary<int, ChunkDecoration> decorations, MessagePackSerializerOptions options)
    {
        CheckCount(reader);
        var read = MessagePackSerializer.Deserialize<Dictionary<int, ChunkDecoration?>?>(ref reader, options) ?? [];
        foreach (var (index, decoration) in read)
        {
            if (decoration == null)
                continue;
            // The box is cut to the world before it is measured, so only the part inside counts: a
            // minimum x of -3 becomes 0, and a maximum beyond the masks is lowered to them.
            decoration.blockMin = Vector3i.Max(decoration.blockMin, Vector3i.zero);
            decoration.blockMax = Vector3i.Min(decoration.blockMax, new Vector3i(Map.MaskX, Map.MaskY, Map.MaskZ));
            // A difference of 31 on each axis passes, and one of 32 on each is refused.
            if (!(decoration.blockMax - decoration.blockMin < _maxDecorationSize))
                throw new InvalidDataException($"Decoration {index} is larger than any there is.");
            decorations.Add(index, decoration);
        }
    }

    private static void ReadArtifacts(
        ref MessagePackReader reader, Dictionary<string, ItemCraftedData> artifacts, MessagePackSerializerOptions options)
    {
        // Artifacts have a limit of their own, which replaces the default of MaxEntries.
        CheckCount(reader, Map.MaxArtifacts);
        var read = MessagePackSerializer.Deserialize<Dictionary<string, ItemCraftedData?>?>(ref reader, options) ?? [];
        foreach (var (id, data) in read)
        {
            // A null entry fails here too, since its id is then null and a key can't be. Past this
            // check, data is set and its key equals its id.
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
        // A nil list has become an empty one. Null entries can only occur where T is a class; for
        // a plain value type the comparison is false.
        return list.Exists(entry => entry == null) ? throw new InvalidDataException("An entry is missing.") : list;
    }

    // The reader is passed by value, so the caller's position does not change.
    private static void CheckCount(MessagePackReader reader, int maxCount = MaxEntries)
    {
        // Nil has no header to read. The callers turn it into an empty collection.
        if (reader.IsNil)
            return;
        // Dictionaries start with a map header, lists with an array header. With the default
        // limit, 100,000 entries pass and 100,001 are refused before a collection is built for
        // them.
        var count = reader.NextMessagePackType == MessagePackType.Map ? reader.ReadMapHeader() : reader.ReadArrayHeader();
        if (count > maxCount)
            throw new InvalidDataException($"No map has {count} things of one kind.");
    }
}
