namespace Quorvanel;

/// <summary>A body that a player built of six crafted parts, and can wear in place of a figure.</summary>
public abstract class ItemDeformation(int id, ItemCraftedDataDeformation data) : VEItemPersistent
{
    /// <summary>The number of its files on its maker's machine.</summary>
    public int id { get; } = id;

    public ItemCraftedDataDeformation DeformationData { get; } = data;

    public bool IsHD() => DeformationData.is_hd;

    /// <summary>A model of it as it was last baked, on two legs or on four. The caller destroys its object.</summary>
    public MobDeformation CreateDeformation(Transform container)
    {
        const string name = "deformation";
        MobDeformation mob = DeformationData.is_4_legs
            ? container.CreateChild<MobDeformation4Legs>(name)
            : container.CreateChild<MobDeformation2Legs>(name);
        mob.InitVEComponent();
        mob.CreateMobDeformation(this);
        return mob;
    }

    /// <summary>It walks on the spot.</summary>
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

/// <summary>One that the player at this machine has built.</summary>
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

    /// <summary>They are edited in place.</summary>
    public IReadOnlyDictionary<BodyPartEnum, ItemCraftedData> BodyParts => DeformationData.body_parts;

    public string? RecordId => DeformationData.id;

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsTransformerPurchased(id);

    /// <summary>Whether nothing could be seen of it when it was last saved.</summary>
    public bool IsEmpty => BodyParts.Values.All(part => part.mesh == null);

    public void Purchase() => VEPlayerData.Items.PurchaseTransformer(id);

    /// <summary>Bakes its parts and writes its record. The icon stays.</summary>
    public void SaveToDisk()
    {
        DeformationData.updated = DateTime.Now;
        DeformationData.Bake();
        _files.WriteData(DeformationData);
    }

    /// <param name="camera">Sees it as the icon is to show it.</param>
    public void SaveIcon(Camera camera)
    {
        icon = CraftedFiles.TakeIcon(IsEmpty ? null : camera);
        _files.WriteIcon(icon);
    }

    /// <summary>Gives a record of an earlier version the id that it needs to be shared.</summary>
    public void CheckAndGenerateID()
    {
        if (!string.IsNullOrEmpty(RecordId))
            return;
        DeformationData.id = ItemCraftedData.NewId();
        SaveToDisk();
    }
}

/// <summary>One that another player has sent.</summary>
public sealed class ItemDeformationRemote(int id, ItemCraftedDataDeformation data) : ItemDeformation(id, data);
