namespace Quorvanel;

/// <summary>A weapon that a player built from voxels. The player also chose how it is held.</summary>
public abstract class ItemCraftedWeapon(int id) : ItemWeapon(id)
{
    public static readonly Vector3i Size = new(16, 16, 32);

    private static readonly ItemPose _inHandModern = new(Vector3.Zero, new Vector3(0, 180, -90), 0.0714f);
    private static readonly ItemPose _inFirstPerson = new(new Vector3(-0.04f, -0.15f, 0), new Vector3(90, 180, 0), 0.0625f);

    public override bool IsThrust => Baked?.yaw == 1;

    /// <summary>The mesh, or null if nothing is visible.</summary>
    protected abstract ItemCraftedMesh? Baked { get; }

    /// <summary>
    /// Sets the grip of a new weapon. Without this rotation, a weapon that was drawn vertically would be inside the arm.
    /// </summary>
    public static void ResetGrip(ItemCraftedData data)
    {
        data.pitch = -90;
        data.roll = 0;
        data.Anchor = new Vector3i(0, 0, -4);
    }

    /// <summary>Places a voxel model in a hand with the chosen grip.</summary>
    public static void Place(Transform model, Vector3i anchor, int pitch, float voxelSize)
    {
        model.LocalPosition = anchor;
        model.LocalEuler = new Vector3(pitch, 0, 0);
        model.LocalScale = new Vector3(-voxelSize, voxelSize, -voxelSize);
    }

    public override VERenderer? CreateRenderer(Transform container)
    {
        if (Baked is not { } baked)
            return null;
        var renderer = baked.CreateRenderer(container);
        Place(renderer, new Vector3i(baked.anchor_x, baked.anchor_y, baked.anchor_z), baked.pitch, baked.scale);
        return renderer;
    }

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        camera.LocalEuler = ItemPose.FromAbove;
        return ShowAsChosen(container);
    }

    public override Action? ShowInHand(Transform container, MobMotor motor)
    {
        motor.heldItemRight = ItemPose.RaisedArm;
        if (Baked is { } baked && !VEMath.IsZero(baked.arm_held))
        {
            motor.isAiming = baked.yaw == 1;
            motor.heldItemRight = baked.arm_held;
        }
        return ShowAsChosen(container);
    }

    public override Action? ShowInHandModern(Transform leftHand, Transform rightHand) => ShowBelowRoot(rightHand, _inHandModern);

    public override Action? ShowInHandFpv(Transform container) => ShowBelowRoot(container, _inFirstPerson);

    private Action? ShowAsChosen(Transform container) =>
        CreateRenderer(container) is { } renderer ? () => VEPool<VERenderer>.instance.Release(renderer) : null;

    /// <summary>Shows the weapon below a node that converts the holder's coordinates to those of a box figure's hand.</summary>
    private Action? ShowBelowRoot(Transform holder, ItemPose pose)
    {
        const string name = "RootCrafted";
        var root = holder.Children.FirstOrDefault(child => child.GameObject.Name == name) ?? holder.CreateChild(name);
        root.NormalizeToParent(holder);
        pose.ApplyTo(root);
        return ShowAsChosen(root);
    }
}

/// <summary>A weapon that the local player has built.</summary>
public sealed class ItemCraftedWeaponLocal : ItemCraftedWeapon, IOwnCraftedItem
{
    public ItemCraftedWeaponLocal(int id, Texture icon, ItemCraftedData data) : base(id)
    {
        this.icon = icon;
        price = 100;
        Weapon = new ItemCrafted(this, new CraftedFiles(ItemWeaponsManager.PathWeapons, id), data);
    }

    public ItemCrafted Weapon { get; }

    public string? RecordId => Weapon.data.id;

    public bool IsEmpty => Weapon.IsEmpty;

    protected override ItemCraftedMesh? Baked => Weapon.data.mesh;

    public void Disown() => Consume(Count);
}

/// <summary>A weapon that another member of the room has sent.</summary>
public sealed class ItemCraftedWeaponRemote(int id, ItemCraftedMesh mesh) : ItemCraftedWeapon(id)
{
    protected override ItemCraftedMesh Baked => mesh;
}
