namespace VoxelEngine;

/// <content>
/// What stands in the map without being made of cells. The room's master gives out the lasting ids, counted up from 1. Until
/// he has answered, a player uses ids of his own, counted down from the largest number.
/// </content>
public sealed partial class Map
{
    /// <summary>How many decorations can be placed, and as many sources of power, door guards and region blocks.</summary>
    public const int MaxOfOneKind = 20_000;

    private const int FirstLocalIndex = int.MaxValue - 1;
    private const int LastLocalIndex = int.MaxValue / 2;

    /// <summary>A higher id would leave too little room to count on from it.</summary>
    private const int MaxSavedIndex = LastLocalIndex / 2;

    private readonly List<int> _reservedDecorations = [];
    private int _nextLocalDecoration = FirstLocalIndex;

    public readonly Dictionary<int, ChunkDecoration> decorations = [];

    public bool HasRoomForDecoration => decorations.Count + _reservedDecorations.Count < MaxOfOneKind;

    /// <summary>The next lasting id.</summary>
    public int GetDecorationIndex()
    {
        var highest = 0;
        foreach (var index in decorations.Keys)
        {
            if (index < LastLocalIndex)
                highest = Math.Max(highest, index);
        }
        foreach (var index in _reservedDecorations)
            highest = Math.Max(highest, index);
        return highest + 1;
    }

    /// <summary>The next lasting id, kept free for a decoration that is added later.</summary>
    public int GetDecorationIndexDelayed()
    {
        var index = GetDecorationIndex();
        _reservedDecorations.Add(index);
        return index;
    }

    /// <summary>An id to use until the master has given a lasting one.</summary>
    public int GetDecorationIndexLocal() => _nextLocalDecoration--;

    /// <summary>False when the id is taken. Without an id the decoration gets the next one.</summary>
    public bool AddDecoration(ChunkDecoration decoration)
    {
        _reservedDecorations.Remove(decoration.index);
        if (decorations.ContainsKey(decoration.index))
            return false;
        if (decoration.index == 0)
            decoration.index = GetDecorationIndex();

        decorations.Add(decoration.index, decoration);
        foreach (var chunk in GetChunksOf(decoration))
            chunk.decorationIndexes.Add(decoration.index);
        return true;
    }

    /// <summary>Forgets a decoration; its models are the caller's.</summary>
    public void RemoveDecoration(ChunkDecoration decoration)
    {
        foreach (var chunk in GetChunksOf(decoration))
            chunk.decorationIndexes.Remove(decoration.index);
        decorations.Remove(decoration.index);
    }

    /// <summary>Gives a decoration its lasting id. Nothing happens when another one has it already.</summary>
    public void UpdateDecorationId(int oldIndex, int newIndex)
    {
        if (!decorations.TryGetValue(oldIndex, out var decoration) || decorations.ContainsKey(newIndex))
            return;
        RemoveDecoration(decoration);
        decoration.index = newIndex;
        AddDecoration(decoration);
    }

    /// <summary>
    /// Puts in order what a saved map brings along: ids that were never confirmed become lasting ones, and every chunk
    /// lists what reaches into it.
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

    /// <summary>The paintings and the like that cover a cell.</summary>
    public List<ChunkDecoration> GetDecorations(Vector3i pos) =>
        GetAllDecorations(pos).Where(decoration => decoration is not ChunkDecorationArtifact).ToList();

    /// <summary>Of the decorations that cover a cell, the one whose middle is nearest.</summary>
    public ChunkDecoration? GetDecoration(Vector3i pos)
    {
        var center = pos + new Vector3(0.5f);
        return GetDecorations(pos).MinBy(decoration => Vector3.DistanceSquared(decoration.position, center));
    }

    /// <summary>Asked at each step of everybody who touches an artifact.</summary>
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

    private IEnumerable<ChunkDecoration> GetAllDecorations(Vector3i pos)
    {
        var indexes = GetChunk(WorldPosition.ToChunkPosition(pos))?.decorationIndexes ?? [];
        foreach (var index in indexes)
        {
            if (decorations.TryGetValue(index, out var decoration) && decoration.Covers(pos))
                yield return decoration;
        }
    }

    /// <summary>The chunks a decoration reaches into. Missing ones are made, or it would not be found there.</summary>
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
