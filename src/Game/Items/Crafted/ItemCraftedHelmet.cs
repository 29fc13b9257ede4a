namespace Quorvanel;

/// <summary>A helmet that a player built from voxels.</summary>
public abstract class ItemCraftedHelmet(int id) : ItemArmor(id, ArmorPart.Helmet)
{
    public static readonly Vector3i Size = new(24, 16, 24);

    /// <summary>The mesh, or null if nothing is visible.</summary>
    protected abstract ItemCraftedMesh? Baked { get; }

    /// <summary>Returns the pose of the model within the node for armour on a figure's head.</summary>
    public static ItemPose PoseOnHead(float voxelSize) => new(new Vector3(0, 3.75f, 0), Vector3.Zero, 0.9375f * voxelSize);

    public override VERenderer? CreateRenderer(Transform container)
    {
        if (Baked is not { } baked)
            return null;
        var renderer = baked.CreateRenderer(container);
        PoseOnHead(baked.scale).ApplyTo(renderer);
        return renderer;
    }

    protected override ItemPose Fit(ItemPose pose, VERenderer model) => pose with { Scale = pose.Scale * Baked!.scale };
}

/// <summary>A helmet that the local player has built.</summary>
public sealed class ItemCraftedHelmetLocal : ItemCraftedHelmet, IOwnCraftedItem
{
    public ItemCraftedHelmetLocal(int id, Texture icon, ItemCraftedData data) : base(id)
    {
        this.icon = icon;
        price = 160;
        defence = 4;
        Helmet = new ItemCrafted(this, new CraftedFiles(ItemCraftedArmorsManager.PathHelmets, id), data);
    }

    public ItemCrafted Helmet { get; }

    public string? RecordId => Helmet.data.id;

    public bool IsEmpty => Helmet.IsEmpty;

    protected override ItemCraftedMesh? Baked => Helmet.data.mesh;

    public void Disown() => VEPlayerData.Items.RemoveArmor(id);
}

/// <summary>A helmet that another member of the room has sent.</summary>
public sealed class ItemCraftedHelmetRemote(int id, ItemCraftedMesh mesh) : ItemCraftedHelmet(id)
{
    protected override ItemCraftedMesh Baked => mesh;
}
