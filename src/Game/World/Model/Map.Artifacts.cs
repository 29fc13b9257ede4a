using Quorvanel;

namespace VoxelEngine;

/// <content>Artifacts: furniture that players crafted. The map contains their data, so that all visitors see them.</content>
public sealed partial class Map
{
    /// <summary>The maximum number of different artifacts. Each can be placed any number of times.</summary>
    public const int MaxArtifacts = 1000;

    /// <summary>
    /// The maximum number of faces of all different artifacts together. Otherwise, a small file could
    /// fill the memory with meshes.
    /// </summary>
    private const int MaxArtifactFaces = 8 * CraftedMesher.MaxFaces;

    /// <summary>
    /// The maximum memory of all voxels and palettes, as <see cref="RecordCheck"/> counts it. It would refuse a map with more.
    /// </summary>
    private const int MaxArtifactBytes = 24 << 20;

    /// <summary>The data of the artifacts by id. The records contain no meshes and are never changed, only replaced.</summary>
    public readonly Dictionary<string, ItemCraftedData> artifacts_data = [];

    /// <summary>The meshes of the artifacts by id. Artifacts without visible voxels have none. Never saved.</summary>
    public readonly Dictionary<string, ItemCraftedMesh> artifacts_mesh = [];

    /// <summary>
    /// Builds the meshes of all artifacts of a map that was just loaded, on the thread pool.
    /// Nothing may use the map meanwhile.
    /// </summary>
    public Task PrepareArtifactMesh()
    {
        artifacts_mesh.Clear();
        foreach (var (id, data) in artifacts_data)
        {
            if (ItemArtifactsManager.GetArtifact(id)?.Artifact.data is { mesh.for_artifact: not null } own && HasSameTime(own, data))
                artifacts_mesh.Add(id, own.mesh);
        }
        var unbaked = artifacts_data.Values.Where(data => !artifacts_mesh.ContainsKey(data.id!)).ToArray();
        return unbaked.Length == 0 ? Task.CompletedTask : Task.Run(() => Array.ForEach(unbaked, UpdateArtifactMesh));
    }

    /// <summary>
    /// Adds the data of an artifact that is about to be placed. Returns false if the map already
    /// contains it or has no room for it.
    /// </summary>
    public bool CheckAndAddArtifactData(ItemCraftedData data) => !artifacts_data.ContainsKey(data.id!) && Store(data);

    /// <summary>Adds or updates the data of an artifact. Its placed copies get the new light and the new mesh.</summary>
    /// <param name="data">The artifact, including its mesh.</param>
    /// <returns>False if the map has no room for it. The map is unchanged then.</returns>
    public bool UpdateArtifactData(ItemCraftedData data)
    {
        if (!Store(data))
            return false;
        using var edit = BeginEdit();
        foreach (var placed in PlacedCopiesOf(data))
        {
            placed.DestroyModels();
            ForEachCellOf(placed, (pos, cell) => ChangeBlock(pos, cell with { upperValue = data.yaw }));
        }
        return true;
    }

    /// <summary>
    /// Updates the artifacts of a hidden map to the player's latest versions, if there is room for them.
    /// Returns whether any has changed.
    /// </summary>
    public bool RefreshArtifacts()
    {
        var hasChanged = false;
        foreach (var data in ItemArtifactsManager.Artifacts.Select(artifact => artifact.Artifact.data))
        {
            var isOutdated = artifacts_data.TryGetValue(data.id!, out var kept) && !HasSameTime(data, kept);
            if (!isOutdated || !FitsPlacedCopies(data) || !HasRoom(data, artifacts_data.Keys))
                continue;
            hasChanged = true;
            artifacts_data[data.id!] = data.Duplicate();
            foreach (var placed in PlacedCopiesOf(data))
                ForEachCellOf(placed, (pos, cell) => SetBlock(pos, cell with { upperValue = data.yaw }));
        }
        return hasChanged;
    }

    /// <summary>Removes the data of artifacts that are not placed anywhere.</summary>
    public void DropUnplacedArtifacts()
    {
        foreach (var id in artifacts_data.Keys.Except(PlacedArtifactIds()).ToArray())
        {
            artifacts_data.Remove(id);
            artifacts_mesh.Remove(id);
        }
    }

    private static int FacesOf(ItemCraftedMesh? mesh) => mesh == null ? 0 : mesh.vertices.Length / 4;

    private static long BytesOf(ItemCraftedData data)
    {
        const int chunkBytes = ItemCraftedData.CHUNK_ARRAY_SIZE * sizeof(int) + 128, colorBytes = 64;
        return data.chunks.Sum(chunk => chunk == null ? sizeof(int) : chunkBytes) + data.colors.Count * colorBytes;
    }

    private static bool HasSameTime(ItemCraftedData first, ItemCraftedData second) =>
        first.updated.ToUniversalTime() == second.updated.ToUniversalTime();

    /// <summary>Whether an update keeps the size in blocks. Editors never change it, so other data is invalid.</summary>
    private bool FitsPlacedCopies(ItemCraftedData data) => artifacts_data[data.id!].Anchor == data.Anchor;

    /// <param name="beside">The ids of the artifacts that have to remain.</param>
    private bool HasRoom(ItemCraftedData data, IEnumerable<string> beside)
    {
        var others = artifacts_data.Keys.Intersect(beside).Where(id => id != data.id).ToArray();
        return others.Length < MaxArtifacts
            && BytesOf(data) + others.Sum(id => BytesOf(artifacts_data[id])) <= MaxArtifactBytes
            && FacesOf(data.mesh) + others.Sum(id => FacesOf(artifacts_mesh.GetValueOrDefault(id))) <= MaxArtifactFaces;
    }

    /// <summary>
    /// Stores the data of an artifact. Unplaced artifacts are only removed if there is no room, because another
    /// player may be about to place one.
    /// </summary>
    private bool Store(ItemCraftedData data)
    {
        if (artifacts_data.ContainsKey(data.id!) && !FitsPlacedCopies(data) || !HasRoom(data, PlacedArtifactIds()))
            return false;
        if (!HasRoom(data, artifacts_data.Keys))
            DropUnplacedArtifacts();
        artifacts_data[data.id!] = data.Duplicate();
        UpdateArtifactMesh(data);
        return true;
    }

    private void UpdateArtifactMesh(ItemCraftedData data)
    {
        artifacts_mesh.Remove(data.id!);
        if (artifacts_mesh.Values.Sum(FacesOf) > MaxArtifactFaces)
            return;
        var mesh = data.mesh is { for_artifact: not null } ? data.mesh : data.CreateItemCraftedMesh(isArtifact: true);
        if (mesh != null)
            artifacts_mesh.Add(data.id!, mesh.Prepared());
    }

    private IEnumerable<string> PlacedArtifactIds() =>
        decorations.Values.OfType<ChunkDecorationArtifact>().Select(placed => placed.id);

    private IEnumerable<ChunkDecorationArtifact> PlacedCopiesOf(ItemCraftedData data) =>
        decorations.Values.OfType<ChunkDecorationArtifact>().Where(placed => placed.id == data.id);

    private void ForEachCellOf(ChunkDecorationArtifact placed, Action<Vector3i, DataBlock> action) =>
        ExecuteForBlocks(placed.blockMin, placed.blockMax, (x, y, z) =>
        {
            if (GetBlock(x, y, z) is { blockID: BlockId.Artifact } cell)
                action(new Vector3i(x, y, z), cell);
        });
}
