namespace Quorvanel;

/// <summary>A cape that a player built from voxels.</summary>
public abstract class ItemCraftedCape(int id) : VEItemPersistent
{
    public static readonly Vector3i Size = new(32, 16, 16);

    public int id { get; } = id;

    /// <summary>The name of the cape where an appearance expects the name of a cape's skin.</summary>
    public string SkinName => ItemCraftedCapesManager.NamePrefix + id;

    /// <summary>The mesh, or null if nothing is visible.</summary>
    protected abstract ItemCraftedMesh? Baked { get; }

    /// <summary>Returns the pose of the model within the node for capes on a figure's back.</summary>
    public static ItemPose PoseOnBack(float voxelSize) => new(new Vector3(0, -7.82f, -0.45f), new Vector3(0, 180, 0), voxelSize);

    /// <summary>Whether the cape does not swing while the player walks.</summary>
    public bool IsCapeStatic() => Baked?.yaw == 1;

    /// <summary>A cape has no preview of its own, because it is always shown on a figure.</summary>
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

/// <summary>A cape that the local player has built.</summary>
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

    public bool IsEmpty => Cape.IsEmpty;

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsCapePurchased(id);

    protected override ItemCraftedMesh? Baked => Cape.data.mesh;

    public void Purchase() => VEPlayerData.Items.PurchaseCape(id);

    public void Disown() => VEPlayerData.Items.RemoveCape(id);
}

/// <summary>A cape that another member of the room has sent.</summary>
public sealed class ItemCraftedCapeRemote(int id, ItemCraftedMesh mesh) : ItemCraftedCape(id)
{
    protected override ItemCraftedMesh Baked => mesh;
}
