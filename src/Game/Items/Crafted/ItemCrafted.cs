namespace Quorvanel;

/// <summary>The voxels of one of the player's own weapons, helmets, capes or artifacts, with its files.</summary>
/// <param name="item">What the rest of the game handles. It gets the icon.</param>
/// <param name="files">Where it is kept.</param>
/// <param name="data">Is edited in place.</param>
public sealed class ItemCrafted(VEItem item, CraftedFiles files, ItemCraftedData data)
{
    public ItemCraftedData data { get; } = data;

    /// <summary>Whether nothing could be seen of it when it was last saved.</summary>
    public bool IsEmpty => data.mesh == null;

    /// <summary>Whether it had voxels when it was last saved, but too many faces to be shown.</summary>
    public bool IsTooDetailed => data.IsTooDetailed;

    /// <summary>A new material for what is held or worn.</summary>
    public static Material ModelMaterialWithTexture(Texture? texture) => new(Shaders.Lit) { Texture = texture };

    /// <summary>A new material for what stands in a map, and gets its light from a <see cref="LightSetter"/>.</summary>
    public static Material FurnitureMaterialWithTexture(Texture? texture) =>
        new(Resources.Shader("AtlasMaterials/Artifact")!) { Texture = texture };

    /// <summary>Bakes it and writes both files.</summary>
    /// <param name="camera">Sees it as the icon is to show it.</param>
    public void SaveToDisk(Camera camera)
    {
        SaveData();
        item.icon = CraftedFiles.TakeIcon(IsEmpty ? null : camera);
        files.WriteIcon(item.icon);
    }

    /// <summary>Bakes it, and writes its record on another thread. The icon stays.</summary>
    public void SaveData()
    {
        data.updated = DateTime.Now;
        data.mesh = data.CreateItemCraftedMesh(item is ItemArtifact);
        // Without the mesh: a large one takes megabytes, and is baked faster than it is read.
        files.WriteDataLater(data.Duplicate());
    }

    /// <summary>The same without baking it: what is shown of it stays as it was.</summary>
    public void SaveDraft()
    {
        var draft = data.Duplicate();
        draft.updated = DateTime.Now;
        files.WriteDataLater(draft);
    }

    /// <summary>Gives a record of an earlier version the id that it needs to be shared.</summary>
    public void CheckAndGenerateID()
    {
        if (!string.IsNullOrEmpty(data.id))
            return;
        data.id = ItemCraftedData.NewId();
        data.updated = DateTime.Now;
        files.WriteData(data);
    }

    /// <summary>The content of its data file.</summary>
    public byte[] GetBytes() => AtomicFile.Read(files.DataPath) ?? Records.EncodeLZ4(data);

    /// <summary>For the stores of the kinds that have no collision boxes.</summary>
    internal static void Bake(ItemCraftedData data, bool anew)
    {
        if (anew || data.mesh == null)
            data.mesh = data.CreateItemCraftedMesh();
    }
}
