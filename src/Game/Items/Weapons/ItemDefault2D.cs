namespace Quorvanel;

/// <summary>A built-in weapon or item whose model is an extruded image.</summary>
public sealed class ItemDefault2D(FlatWeapon entry) : ItemWeapon(entry)
{
    private readonly ItemGrip _grip = entry.Grip;
    private Mesh? _mesh;
    private Mesh? _mesh2D;

    /// <summary>Whether the item is only used by game modes, and does not appear in lists or as a prize.</summary>
    public bool isHidden { get; } = entry.IsHidden;

    private WeaponPoses Poses => WeaponPoses.Of(_grip);

    /// <summary>Returns the extruded mesh, which all holders share, or null if its file is missing.</summary>
    public Mesh? LoadMesh() => _mesh ??= ItemDefault2DsManager.GetMesh(id);

    /// <summary>Returns a flat square with the image, for thrown items.</summary>
    public Mesh LoadMesh2D() => _mesh2D ??= ItemDefault2DsManager.GetMesh2D(uvRect);

    /// <summary>Shows the item with a renderer, which gets its own material.</summary>
    public void FillRendererModel(VERenderer? model)
    {
        if (model == null)
            return;
        model.sharedMesh = LoadMesh();
        model.sharedMaterial = ItemSkinsManager.SkinMaterialWithTexture(ItemDefault2DsManager.MainTexture);
        model.EnvironmentLight = Rendering.Ambient.R;
    }

    public override VERenderer CreateRenderer(Transform container)
    {
        var renderer = VEPool<VERenderer>.instance.Get(container);
        FillRendererModel(renderer);
        return renderer;
    }

    /// <summary>Shows the flat square with a pooled renderer, which the caller has to release.</summary>
    public VERenderer CreateRenderer2D(Transform container)
    {
        var renderer = VEPool<VERenderer>.instance.Get(container);
        renderer.sharedMesh = LoadMesh2D();
        renderer.sharedMaterial = ItemDefault2DsManager.MainMaterial;
        return renderer;
    }

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        camera.LocalEuler = ItemPose.FromAbove;
        return Show(container, ItemPose.Identity);
    }

    public override Action? ShowInHand(Transform container, MobMotor motor)
    {
        if (_grip == ItemGrip.Bow)
            motor.isAiming = true;
        else
            motor.heldItemRight = ItemPose.RaisedArm;
        return Show(container, Poses.InHand);
    }

    public override Action? ShowInHandModern(Transform leftHand, Transform rightHand) =>
        Show(_grip == ItemGrip.Bow ? leftHand : rightHand, Poses.InHandModern);

    public override Action? ShowInHandFpv(Transform container) => Show(container, Poses.InHandFpv);
}
