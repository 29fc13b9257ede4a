namespace Quorvanel;

/// <summary>The furniture that the player at this machine has built.</summary>
public static class ItemArtifactsManager
{
    /// <summary>Voxels along a block.</summary>
    public const int ARTIFACT_NON_HD_SIZE = 16, ARTIFACT_HD_SIZE = 32;

    internal static readonly CraftedStore<ItemArtifact, ItemCraftedData> Store =
        new("artifacts", numberBase: 0, ItemArtifact.IsArtifact, Bake, (id, icon, data) => new(id, icon, data));

    public static IReadOnlyList<ItemArtifact> Artifacts => Store.Items;

    public static string PathArtifacts => Store.Folder;

    /// <summary>An empty one of so many blocks.</summary>
    public static ItemArtifact CreateArtifact(int x_blocks, int y_blocks, int z_blocks)
    {
        var blocks = new Vector3i(x_blocks, y_blocks, z_blocks);
        var data = ItemCraftedData.CreateNew(blocks * ARTIFACT_NON_HD_SIZE);
        data.Anchor = blocks;
        return Store.Create(data);
    }

    /// <summary>Gives the player somebody else's. Null if the record is no artifact.</summary>
    public static ItemArtifact? AddArtifact(Texture icon, ItemCraftedData data) => Store.Add(icon, data);

    public static void DeleteArtifact(ItemArtifact artifact) => Store.Delete(artifact);

    /// <summary>By the id of its record.</summary>
    public static ItemArtifact? GetArtifact(string? id) => Store.Find(id);

    /// <summary>By its number.</summary>
    public static ItemArtifact? GetArtifact(int id) => Store.Find(id);

    private static void Bake(ItemCraftedData data, bool anew)
    {
        if (anew || data.mesh?.for_artifact?.dimension != data.Anchor)
            data.mesh = data.CreateItemCraftedMesh(isArtifact: true);
    }
}
