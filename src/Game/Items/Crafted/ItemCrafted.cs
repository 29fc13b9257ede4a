namespace Quorvanel;

/// <summary>The voxels and the files of a weapon, helmet, cape or artifact that the player crafted.</summary>
/// <param name="item">The item that the rest of the game uses. Its icon is updated.</param>
/// <param name="files">The files in which the voxels and the icon are stored.</param>
/// <param name="data">The voxels, which editors change directly.</param>
public sealed class ItemCrafted(VEItem item, CraftedFiles files, ItemCraftedData data)
{
    public ItemCraftedData data { get; } = data;

    /// <summary>Whether the item was invisible when it was last saved.</summary>
    public bool IsEmpty => data.mesh == null;

    /// <summary>Whether the item is visible, but its icon was never rendered.</summary>
    public bool IsIconMissing => !IsEmpty && CraftedFiles.IsNewIcon(item.icon);

    /// <summary>Whether the item had too many faces to be shown when it was last saved.</summary>
    public bool IsTooDetailed => data.IsTooDetailed;

    /// <summary>Creates a material for an item that is held or worn.</summary>
    public static Material ModelMaterialWithTexture(Texture? texture) => new(Shaders.Lit) { Texture = texture };

    /// <summary>Creates a material for an item in a map, which gets its light from a <see cref="LightSetter"/>.</summary>
    public static Material FurnitureMaterialWithTexture(Texture? texture) =>
        new(Resources.Shader("AtlasMaterials/Artifact")!) { Texture = texture };

    /// <summary>Builds the mesh, renders the icon, and writes both files.</summary>
    /// <param name="camera">A camera that sees the item as the icon should show it.</param>
    public void SaveToDisk(Camera camera)
    {
        SaveData();
        item.icon = CraftedFiles.TakeIcon(IsEmpty ? null : camera);
        files.WriteIcon(item.icon);
    }

    /// <summary>Renders the icon of a visible item without its editor.</summary>
    public void DrawIcon()
    {
        var model = data.mesh!.CreateRenderer(VEIconGenerator.instance.Transform);
        item.icon = CraftedFiles.RenderIcon(model.Transform);
        VEPool<VERenderer>.instance.Release(model);
        files.WriteIcon(item.icon);
    }

    /// <summary>Builds the mesh, and writes the record on another thread. The icon is not changed.</summary>
    public void SaveData()
    {
        data.updated = DateTime.Now;
        data.mesh = data.CreateItemCraftedMesh(item is ItemArtifact);
        files.WriteDataLater(data.Duplicate());
    }

    /// <summary>Writes the record without building the mesh, so the item's look does not change.</summary>
    public void SaveDraft()
    {
        var draft = data.Duplicate();
        draft.updated = DateTime.Now;
        files.WriteDataLater(draft);
    }

    /// <summary>Gives an id to a record that has none. Sharing the item requires one.</summary>
    public void CheckAndGenerateID()
    {
        if (!string.IsNullOrEmpty(data.id))
            return;
        data.id = ItemCraftedData.NewId();
        data.updated = DateTime.Now;
        files.WriteData(data);
    }

    /// <summary>Builds the mesh for kinds of items without collision boxes.</summary>
    internal static void Bake(ItemCraftedData data, bool anew)
    {
        if (anew || data.mesh == null)
            data.mesh = data.CreateItemCraftedMesh();
    }
}
