using Quorvanel;

namespace VoxelEngine;

/// <content>The crafted furniture that a map carries along, so that it stands there for everybody.</content>
public sealed partial class Map
{
    /// <summary>Different ones, however often each is placed.</summary>
    public const int MostArtifacts = 1000;

    /// <summary>Of all different artifacts together. A small file could otherwise fill the memory with meshes.</summary>
    private const int MostArtifactFaces = 8 * CraftedMesher.MostFaces;

    /// <summary>Of all their voxels and palettes, as a record's reader counts them. With more he could refuse the map.</summary>
    private const int MostArtifactBytes = 24 << 20;

    /// <summary>By their ids. The records have no meshes and are never changed, only replaced.</summary>
    public readonly Dictionary<string, ItemCraftedData> artifacts_data = [];

    /// <summary>By the same ids; missing for what has nothing to show. Never saved.</summary>
    public readonly Dictionary<string, ItemCraftedMesh> artifacts_mesh = [];

    /// <summary>Bakes the artifacts of a map that was just read, on the thread pool. Nothing may use the map meanwhile.</summary>
    public Task PrepareArtifactMesh()
    {
        artifacts_mesh.Clear();
        foreach (var (id, data) in artifacts_data)
        {
            if (ItemArtifactsManager.GetArtifact(id)?.Artifact.data is { mesh.for_artifact: not null } own && IsAsOld(own, data))
                artifacts_mesh.Add(id, own.mesh);
        }
        var unbaked = artifacts_data.Values.Where(data => !artifacts_mesh.ContainsKey(data.id!)).ToArray();
        return unbaked.Length == 0 ? Task.CompletedTask : Task.Run(() => Array.ForEach(unbaked, UpdateArtifactMesh));
    }

    /// <summary>Takes in an artifact that is about to be placed. Answers whether it is new to the map.</summary>
    public bool CheckAndAddArtifactData(ItemCraftedData data) => !artifacts_data.ContainsKey(data.id!) && Store(data);

    /// <summary>Takes in a new or changed artifact. Its placed copies get the new glow, and are shown anew.</summary>
    /// <param name="data">With its mesh, or it is baked here.</param>
    public void UpdateArtifactData(ItemCraftedData data)
    {
        if (!Store(data))
            return;
        foreach (var placed in PlacedCopiesOf(data))
        {
            placed.DestroyModels();
            ForEachCellOf(placed, (pos, cell) => ChangeBlock(pos, cell with { upperValue = data.yaw }));
        }
    }

    /// <summary>
    /// Brings the artifacts of a map that is not shown up to what the player has made of them since. Answers whether one had
    /// changed.
    /// </summary>
    public bool RefreshArtifacts()
    {
        var changed = ItemArtifactsManager.Artifacts.Select(artifact => artifact.Artifact.data)
            .Where(own => artifacts_data.TryGetValue(own.id!, out var kept) && !IsAsOld(own, kept) && FitsPlacedCopies(own))
            .ToArray();
        foreach (var data in changed)
        {
            artifacts_data[data.id!] = data.Duplicate();
            foreach (var placed in PlacedCopiesOf(data))
                ForEachCellOf(placed, (pos, cell) => SetBlock(pos, cell with { upperValue = data.yaw }));
        }
        return changed.Length > 0;
    }

    /// <summary>Forgets the artifacts that stand nowhere, in a copy that is about to be saved.</summary>
    public void DropUnplacedArtifacts()
    {
        var placed = decorations.Values.OfType<ChunkDecorationArtifact>().Select(artifact => artifact.id);
        foreach (var id in artifacts_data.Keys.Except(placed).ToArray())
            artifacts_data.Remove(id);
    }

    private static long BytesOf(ItemCraftedData data)
    {
        const int chunkBytes = ItemCraftedData.CHUNK_ARRAY_SIZE * sizeof(int) + 128, colorBytes = 64;
        return data.chunks.Sum(chunk => chunk == null ? sizeof(int) : chunkBytes) + data.colors.Count * colorBytes;
    }

    private static bool IsAsOld(ItemCraftedData first, ItemCraftedData second) =>
        first.updated.ToUniversalTime() == second.updated.ToUniversalTime();

    /// <summary>No editor changes how many blocks an artifact takes up.</summary>
    private bool FitsPlacedCopies(ItemCraftedData data) => artifacts_data[data.id!].Anchor == data.Anchor;

    private bool Store(ItemCraftedData data)
    {
        if (artifacts_data.ContainsKey(data.id!) ? !FitsPlacedCopies(data) : artifacts_data.Count >= MostArtifacts)
            return false;
        if (artifacts_data.Values.Where(other => other.id != data.id).Append(data).Sum(BytesOf) > MostArtifactBytes)
            return false;
        artifacts_data[data.id!] = data.Duplicate();
        UpdateArtifactMesh(data);
        return true;
    }

    private void UpdateArtifactMesh(ItemCraftedData data)
    {
        artifacts_mesh.Remove(data.id!);
        if (artifacts_mesh.Values.Sum(other => other.vertices.Length / 4) > MostArtifactFaces)
            return;
        var mesh = data.mesh is { for_artifact: not null } ? data.mesh : data.CreateItemCraftedMesh(isArtifact: true);
        if (mesh != null)
            artifacts_mesh.Add(data.id!, mesh.Prepared());
    }

    private IEnumerable<ChunkDecorationArtifact> PlacedCopiesOf(ItemCraftedData data) =>
        decorations.Values.OfType<ChunkDecorationArtifact>().Where(placed => placed.id == data.id);

    private void ForEachCellOf(ChunkDecorationArtifact placed, Action<Vector3i, DataBlock> action) =>
        ExecuteForBlocks(placed.blockMin, placed.blockMax, (x, y, z) =>
        {
            if (GetBlock(x, y, z) is { blockID: BlockId.Artifact } cell)
                action(new Vector3i(x, y, z), cell);
        });
}
