/*
 * Shows a weapon's 3D model under a hand or a preview container. The Show methods pass a container
 * and a pose to ShowOnHolder, which has CreateRenderer equip a pooled renderer with mesh and
 * materials, then poses the holder node above it. They return the action that undoes this, or null
 * if the model can't be loaded; the caller has to run that action to give the renderer back.
 */
namespace Quorvanel;

/// <summary>A built-in weapon with a 3D model, whose texture can be animated.</summary>
public sealed class ItemDefault3D : ItemWeapon
{
    /// <summary>
    /// The name of the node between the hand and the renderer. It has the pose, while the renderer
    /// has the model's own transform.
    /// </summary>
    private const string Holder = "Root3D";

    /// <summary>
    /// A null result is kept as well, so a model that failed to load is not tried again by this
    /// instance.
    /// </summary>
    private readonly Lazy<Model3D?> _modelDefinition;
    private Mesh? _mesh;

    public ItemDefault3D(SolidWeapon entry)
        : base(entry)
    {
        _modelDefinition = new Lazy<Model3D?>(() => LoadModel(entry.ModelPath));
        icon = Resources.Texture(entry.IconPath);
        icon?.Filter = TextureFilter.Smooth;
    }

    /// <summary>Returns the mesh, which all holders share, or null if a file of the model is missing or damaged.</summary>
    public Mesh? LoadMesh() => _mesh ??= _modelDefinition.Value?.CreateMesh();

    public override VERenderer? CreateRenderer(Transform container)
    {
        if (LoadMesh() is not { } mesh)
            return null;
        // The release action leaves this node in place, so the next call finds it by name instead
        // of adding another.
        var holder = container.Find(Holder) ?? container.CreateChild(Holder);
        holder.NormalizeToParent(container);
        var renderer = VEPool<VERenderer>.instance.Get(holder);
        renderer.sharedMesh = mesh;
        renderer.sharedMaterials = ItemDefault3DsManager.GetMaterials(renderer, _modelDefinition.Value!.textures);
        VELightMap.LightMapModels(renderer, Rendering.Ambient.R);
        if (_modelDefinition.Value.Get3DDisplay() is { } display)
        {
            renderer.localPosition = display.position;
            renderer.localEuler = display.rotation;
            renderer.scale = display.scale;
        }
        return renderer;
    }

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        camera.LocalEuler = ItemPose.FromAbove;
        return ShowOnHolder(container, ItemPose.Identity);
    }

    public override Action? ShowInHand(Transform container, MobMotor motor)
    {
        motor.heldItemRight = ItemPose.RaisedArm;
        return ShowOnHolder(container, WeaponPoses.Handle.InHand);
    }

    public override Action? ShowInHandModern(Transform leftHand, Transform rightHand) =>
        ShowOnHolder(rightHand, WeaponPoses.Handle.InHandModern);

    public override Action? ShowInHandFpv(Transform container) => ShowOnHolder(container, WeaponPoses.Handle.InHandFpv);

    private static Model3D? LoadModel(string path)
    {
        var model = BakedMesh.LoadRecord<Model3D>(path);
        // A single missing texture rejects the whole model. If the record itself is null, so is
        // this, and null is returned without the warning below.
        var missing = model?.textures.FirstOrDefault(texture => Resources.Texture(texture.ResourcePath) == null);
        if (missing == null)
            return model;
        Log.Warning($"{path} lacks its texture {missing.ResourcePath}.");
        return null;
    }

    private Action? ShowOnHolder(Transform container, ItemPose pose)
    {
        if (CreateRenderer(container) is not { } renderer)
            return null;
        pose.ApplyTo(renderer.parent!);
        return () =>
        {
            // Materials are looked up by renderer, so they go first, while the renderer still
            // belongs to this holder and not to the pool.
            ItemDefault3DsManager.DestroyMaterials(renderer);
            VEPool<VERenderer>.instance.Release(renderer);
        };
    }
}
