namespace Quorvanel;

/// <summary>The furniture that the local player has built.</summary>
public static class ItemArtifactsManager
{
    /// <summary>The number of voxels along the edge of a block.</summary>
    public const int ARTIFACT_NON_HD_SIZE = 16, ARTIFACT_HD_SIZE = 32;

    internal static readonly CraftedStore<ItemArtifact, ItemCraftedData> Store =
        new("artifacts", numberBase: 0, ItemArtifact.IsArtifact, Bake, (id, icon, data) => new(id, icon, data));

    public static IReadOnlyList<ItemArtifact> Artifacts => Store.Items;

    public static string PathArtifacts => Store.Folder;

    /// <summary>Creates an empty artifact with a size in blocks.</summary>
    public static ItemArtifact CreateArtifact(int x_blocks, int y_blocks, int z_blocks)
    {
        var blocks = new Vector3i(x_blocks, y_blocks, z_blocks);
        var data = ItemCraftedData.CreateNew(blocks * ARTIFACT_NON_HD_SIZE);
        data.Anchor = blocks;
        return Store.Create(data);
    }

    public static void DeleteArtifact(ItemArtifact artifact) => Store.Delete(artifact);

    /// <summary>Returns the artifact with a record id, or null.</summary>
    public static ItemArtifact? GetArtifact(string? id) => Store.Find(id);

    /// <summary>Returns the artifact with a file number, or null.</summary>
    public static ItemArtifact? GetArtifact(int id) => Store.Find(id);

    private static void Bake(ItemCraftedData data, bool anew)
    {
        if (anew || data.mesh?.for_artifact?.dimension != data.Anchor)
            data.mesh = data.CreateItemCraftedMesh(isArtifact: true);
    }
}
