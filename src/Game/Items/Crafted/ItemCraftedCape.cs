namespace Quorvanel;

/// <summary>A cape that a player built of small cubes.</summary>
public abstract class ItemCraftedCape(int id) : VEItemPersistent
{
    public static readonly Vector3i Size = new(32, 16, 16);

    public int id { get; } = id;

    /// <summary>What stands for it where an appearance names the skin of a cape.</summary>
    public string SkinName => ItemCraftedCapesManager.NamePrefix + id;

    /// <summary>Null if there is nothing to see.</summary>
    protected abstract ItemCraftedMesh? Baked { get; }

    /// <summary>Where its model lies in the node that a back has for capes.</summary>
    public static ItemPose PoseOnBack(float voxelSize) => new(new Vector3(0, -7.82f, -0.45f), new Vector3(0, 180, 0), voxelSize);

    /// <summary>Whether it keeps still while its wearer walks.</summary>
    public bool IsCapeStatic() => Baked?.yaw == 1;

    /// <summary>A cape is shown on a figure, never by itself.</summary>
    public override Action? ShowInPreview(Transform camera, Transform container) => null;

    public override VERenderer? CreateRenderer(Transform container)
    {
        if (Baked is not { } baked)
            return null;
        var renderer = baked.CreateRenderer(container);
        PoseOnBack(baked.scale).ApplyTo(renderer);
        return renderer;
    }
}

/// <summary>One that the player at this machine has built.</summary>
public sealed class ItemCraftedCapeLocal : ItemCraftedCape, IOwnCraftedItem
{
    public ItemCraftedCapeLocal(int id, Texture icon, ItemCraftedData data) : base(id)
    {
        this.icon = icon;
        price = 160;
        Cape = new ItemCrafted(this, new CraftedFiles(ItemCraftedCapesManager.PathCapes, id), data);
    }

    public ItemCrafted Cape { get; }

    public string? RecordId => Cape.data.id;

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsCapePurchased(id);

    protected override ItemCraftedMesh? Baked => Cape.data.mesh;

    public void Purchase() => VEPlayerData.Items.PurchaseCape(id);
}

/// <summary>One that another member of the room has sent.</summary>
public sealed class ItemCraftedCapeRemote(int id, ItemCraftedMesh mesh) : ItemCraftedCape(id)
{
    protected override ItemCraftedMesh Baked => mesh;
}
