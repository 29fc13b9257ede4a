namespace VoxelEngine;

/// <content>
/// Decorations: objects in the map that do not consist of cells. The room's master assigns permanent ids, which count up from
/// 1. Until the master has answered, other players use temporary ids, which count down from the largest number.
/// </content>
public sealed partial class Map
{
    /// <summary>The maximum number of decorations, and likewise of power sources, door guards and region blocks.</summary>
    public const int MaxOfOneKind = 20_000;

    private const int FirstLocalIndex = int.MaxValue - 1;
    private const int LastLocalIndex = int.MaxValue / 2;

    /// <summary>The highest id that is accepted from a saved map. Above it, too few ids would be left.</summary>
    private const int MaxSavedIndex = LastLocalIndex / 2;

    private int _lastReservedDecoration;
    private int _nextLocalDecoration = FirstLocalIndex;

    public readonly Dictionary<int, ChunkDecoration> decorations = [];

    public bool HasRoomForDecoration => decorations.Count < MaxOfOneKind;

    /// <summary>Returns the next permanent id.</summary>
    public int GetDecorationIndex()
    {
        var highest = _lastReservedDecoration;
        foreach (var index in decorations.Keys)
        {
            if (index < LastLocalIndex)
                highest = Math.Max(highest, index);
        }
        return highest + 1;
    }

    /// <summary>Returns the next permanent id, and reserves it for a decoration that is added later.</summary>
    public int GetDecorationIndexDelayed() => _lastReservedDecoration = GetDecorationIndex();

    /// <summary>Returns a temporary id, for use until the master has assigned a permanent one.</summary>
    public int GetDecorationIndexLocal() => _nextLocalDecoration--;

    /// <summary>Whether the master has not assigned an id to a decoration yet. The other players don't know it then.</summary>
    public static bool IsTemporary(ChunkDecoration decoration) => decoration.index >= LastLocalIndex;

    /// <summary>Adds a decoration, and assigns the next id if it has none. Returns false if the id is taken.</summary>
    public bool AddDecoration(ChunkDecoration decoration)
    {
        if (decorations.ContainsKey(decoration.index))
            return false;
        if (decoration.index == 0)
            decoration.index = GetDecorationIndex();

        decorations.Add(decoration.index, decoration);
        foreach (var chunk in GetChunksOf(decoration))
            chunk.decorationIndexes.Add(decoration.index);
        return true;
    }

    /// <summary>Removes a decoration. The caller has to destroy its models.</summary>
    public void RemoveDecoration(ChunkDecoration decoration)
    {
        foreach (var chunk in GetChunksOf(decoration))
            chunk.decorationIndexes.Remove(decoration.index);
        decorations.Remove(decoration.index);
    }

    /// <summary>
    /// Repairs the decorations of a loaded map: temporary ids become permanent, and every chunk lists the
    /// decorations that overlap it.
    /// </summary>
    public void RepairDecorations()
    {
        foreach (var chunk in chunks)
            chunk?.decorationIndexes.Clear();

        var saved = decorations.ToArray();
        decorations.Clear();
        var highest = saved.Select(pair => pair.Key).Where(IsKept).DefaultIfEmpty().Max();
        foreach (var (index, decoration) in saved.OrderBy(pair => pair.Key))
        {
            decoration.index = IsKept(index) ? index : ++highest;
            AddDecoration(decoration);
        }

        static bool IsKept(int index) => index is > 0 and <= MaxSavedIndex;
    }

    public ChunkDecoration? GetDecoration(int index) => decorations.GetValueOrDefault(index);

    /// <summary>Returns the decorations that cover a cell, except artifacts.</summary>
    public List<ChunkDecoration> GetDecorations(Vector3i pos)
    {
        var indexes = GetChunk(WorldPosition.ToChunkPosition(pos))?.decorationIndexes ?? [];
        return [.. indexes.Select(GetDecoration).OfType<ChunkDecoration>()
            .Where(decoration => decoration is not ChunkDecorationArtifact && decoration.Covers(pos))];
    }

    /// <summary>Returns the decoration whose middle is nearest, among those that cover a cell.</summary>
    public ChunkDecoration? GetDecoration(Vector3i pos)
    {
        var center = pos + new Vector3(0.5f);
        return GetDecorations(pos).MinBy(decoration => Vector3.DistanceSquared(decoration.position, center));
    }

    /// <summary>
    /// Returns the artifact in a cell. Fast, because every step of a character that touches an artifact calls this.
    /// </summary>
    public ChunkDecorationArtifact? GetArtifact(Vector3i pos)
    {
        if (GetChunk(WorldPosition.ToChunkPosition(pos)) is not { } chunk)
            return null;
        foreach (var index in chunk.decorationIndexes)
        {
            if (GetDecoration(index) is ChunkDecorationArtifact artifact && artifact.Covers(pos))
                return artifact;
        }
        return null;
    }

    /// <summary>
    /// Returns the chunks that a decoration overlaps, and creates missing ones, so that the decoration is found there.
    /// </summary>
    private IEnumerable<Chunk> GetChunksOf(ChunkDecoration decoration)
    {
        var first = Vector3i.Max(decoration.blockMin >> Chunk.BitsX, Vector3i.zero);
        var last = Vector3i.Min(decoration.blockMax >> Chunk.BitsX, Chunk.max);
        for (var x = first.x; x <= last.x; x++)
        {
            for (var y = first.y; y <= last.y; y++)
            {
                for (var z = first.z; z <= last.z; z++)
                    yield return UnsafeGetChunkInstance(ChunkPosition.ToIndex(x, y, z));
            }
        }
    }
}
