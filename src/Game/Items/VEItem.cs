namespace Quorvanel;

/// <summary>
/// Something a player can own, hold, wear, place or ride. Catalogues make each item once and all holders share it. The
/// "Show" methods build its model below a node and answer what takes it away again, or null if there is nothing to show.
/// </summary>
public abstract class VEItem
{
    /// <summary>What cells and lists show: usually an atlas that all items of a kind share.</summary>
    public virtual Texture? icon { get; set; }

    /// <summary>The item's part of <see cref="icon"/>.</summary>
    public Rect uvRect { get; set; } = Rect.One;

    /// <summary>Shows it on the turntable of the item panels, whose camera it may tilt.</summary>
    public abstract Action? ShowInPreview(Transform camera, Transform container);

    /// <summary>Shows it in the hand of a figure made of boxes, whose arm it may raise.</summary>
    public virtual Action? ShowInHand(Transform container, MobMotor motor) => null;

    /// <summary>Shows it in the hands of an animated human.</summary>
    public virtual Action? ShowInHandModern(Transform leftHand, Transform rightHand) => null;

    /// <summary>Shows it in the first-person view.</summary>
    public virtual Action? ShowInHandFpv(Transform container) => null;

    /// <summary>Its model on a renderer from the pool, which the caller gives back; null if it has none.</summary>
    public virtual VERenderer? CreateRenderer(Transform container) => null;

    /// <summary>The same in another size, with the middle of the model at the container.</summary>
    public VERenderer? CreateCenteredRenderer(Transform container, float scale)
    {
        var renderer = CreateRenderer(container);
        renderer?.scale = new Vector3(scale);
        if (renderer?.mesh is { } mesh)
            renderer.localPosition = -mesh.Bounds.Center * scale;
        return renderer;
    }

    /// <summary>Whether the player can aim with it.</summary>
    public virtual bool SupportAim() => false;

    /// <summary>Shows the model of <see cref="CreateRenderer"/> in a pose.</summary>
    protected Action? Show(Transform container, ItemPose pose) => ShowRenderer(CreateRenderer(container), pose);

    /// <summary>Poses a renderer from the pool, and answers what gives it back.</summary>
    protected Action? ShowRenderer(VERenderer? renderer, ItemPose pose)
    {
        if (renderer == null)
            return null;
        Fit(pose, renderer).ApplyTo(renderer);
        return () => VEPool<VERenderer>.instance.Release(renderer);
    }

    /// <summary>Adapts a pose that all items of a kind share to the model of this one.</summary>
    protected virtual ItemPose Fit(ItemPose pose, VERenderer model) => pose;
}
