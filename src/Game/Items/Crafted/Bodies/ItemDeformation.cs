namespace Quorvanel;

/// <summary>A custom body that a player built from six parts. It can be worn instead of a figure.</summary>
public abstract class ItemDeformation(int id, ItemCraftedDataDeformation data) : VEItemPersistent
{
    /// <summary>The number in the names of the files, on the machine of the player who built the body.</summary>
    public int id { get; } = id;

    public ItemCraftedDataDeformation DeformationData { get; } = data;

    public bool IsHD() => DeformationData.is_hd;

    /// <summary>
    /// Creates a model of the body with its latest meshes, on two or four legs. The caller has to destroy it.
    /// </summary>
    public MobDeformation CreateDeformation(Transform container)
    {
        const string name = "deformation";
        MobDeformation mob = DeformationData.is_4_legs
            ? container.CreateChild<MobDeformation4Legs>(name)
            : container.CreateChild<MobDeformation2Legs>(name);
        mob.CreateMobDeformation(this);
        return mob;
    }

    /// <summary>Shows the body walking on the spot.</summary>
    public override Action ShowInPreview(Transform camera, Transform container)
    {
        var mob = CreateDeformation(container);
        mob.StartTask(DoUpdateMobInPreview(mob));
        return mob.Remove;
    }

    private static IEnumerator<Wait> DoUpdateMobInPreview(MobDeformation mob)
    {
        while (true)
        {
            mob.UpdateMobInPreview(needMovement: true);
            yield return Wait.Frame;
        }
    }
}

/// <summary>A custom body that the local player has built.</summary>
public sealed class ItemDeformationLocal : ItemDeformation, IOwnCraftedItem
{
    private readonly CraftedFiles _files;

    public ItemDeformationLocal(int id, Texture icon, ItemCraftedDataDeformation data) : base(id, data)
    {
        this.icon = icon;
        price = 160;
        data.int_id = id;
        _files = new CraftedFiles(ItemDeformationsManager.PathDeformations, id);
    }

    /// <summary>The voxels of the parts, which editors change directly.</summary>
    public IReadOnlyDictionary<BodyPartEnum, ItemCraftedData> BodyParts => DeformationData.body_parts;

    public string? RecordId => DeformationData.id;

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsTransformerPurchased(id);

    public bool IsEmpty => BodyParts.Values.All(part => part.mesh == null);

    /// <summary>Whether the body is visible, but its icon was never rendered.</summary>
    public bool IsIconMissing => !IsEmpty && CraftedFiles.IsNewIcon(icon);

    public void Purchase() => VEPlayerData.Items.PurchaseTransformer(id);

    public void Disown() => VEPlayerData.Items.RemoveTransformer(id);

    /// <summary>Builds the meshes, and writes the record on another thread. The icon is not changed.</summary>
    public void SaveToDisk()
    {
        DeformationData.updated = DateTime.Now;
        DeformationData.Bake();
        _files.WriteDataLater(DeformationData.Duplicate());
    }

    /// <param name="camera">A camera that sees the body as the icon should show it.</param>
    public void SaveIcon(Camera camera)
    {
        icon = CraftedFiles.TakeIcon(IsEmpty ? null : camera);
        _files.WriteIcon(icon);
    }

    /// <summary>Renders the icon of a visible body without its editor.</summary>
    public void DrawIcon()
    {
        var model = CreateDeformation(VEIconGenerator.instance.Transform);
        icon = CraftedFiles.RenderIcon(model.Transform);
        model.Remove();
        _files.WriteIcon(icon);
    }

    /// <summary>Gives an id to a record that has none. Sharing the body requires one.</summary>
    public void CheckAndGenerateID()
    {
        if (!string.IsNullOrEmpty(RecordId))
            return;
        DeformationData.id = ItemCraftedData.NewId();
        SaveToDisk();
    }
}

/// <summary>A custom body that another player has sent.</summary>
public sealed class ItemDeformationRemote(int id, ItemCraftedDataDeformation data) : ItemDeformation(id, data);
