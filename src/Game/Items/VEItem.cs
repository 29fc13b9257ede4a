namespace Quorvanel;

/// <summary>
/// Something that a player can own, hold, wear, place or ride. Each item exists once in its catalogue and is shared
/// by all who hold it. The "Show" methods create the item's model and return a callback that removes it again, or
/// null if there is nothing to show.
/// </summary>
public abstract class VEItem
{
    /// <summary>The texture with the icon, usually an atlas that all items of the same kind share.</summary>
    public virtual Texture? icon { get; set; }

    /// <summary>The part of <see cref="icon"/> that shows this item.</summary>
    public Rect uvRect { get; set; } = Rect.One;

    /// <summary>Like <see cref="uvRect"/>, but without the transparent border; null if that is not known.</summary>
    public Rect? visibleRect { get; set; }

    /// <summary>Shows the item on the turntable of the item panels. It may tilt their camera.</summary>
    public abstract Action? ShowInPreview(Transform camera, Transform container);

    /// <summary>Shows the item in the hand of a figure made of boxes. It may raise the figure's arm.</summary>
    public virtual Action? ShowInHand(Transform container, MobMotor motor) => null;

    /// <summary>Shows the item in the hands of an animated human.</summary>
    public virtual Action? ShowInHandModern(Transform leftHand, Transform rightHand) => null;

    /// <summary>Shows the item in the first-person view.</summary>
    public virtual Action? ShowInHandFpv(Transform container) => null;

    /// <summary>
    /// Creates the item's model with a pooled renderer, which the caller has to release. Returns
    /// null if the item has no model.
    /// </summary>
    public virtual VERenderer? CreateRenderer(Transform container) => null;

    /// <summary>Creates the item's model with the given scale and with its middle at the container.</summary>
    public VERenderer? CreateCenteredRenderer(Transform container, float scale)
    {
        var renderer = CreateRenderer(container);
        renderer?.scale = new Vector3(scale);
        if (renderer?.mesh is { } mesh)
            renderer.localPosition = -mesh.Bounds.Center * scale;
        return renderer;
    }

    /// <summary>Whether the player can aim with the item.</summary>
    public virtual bool SupportAim() => false;

    /// <summary>Shows the model of <see cref="CreateRenderer"/> in a pose.</summary>
    protected Action? Show(Transform container, ItemPose pose) => ShowRenderer(CreateRenderer(container), pose);

    /// <summary>Shows a pooled renderer in a pose, and returns a callback that releases it.</summary>
    protected Action? ShowRenderer(VERenderer? renderer, ItemPose pose)
    {
        if (renderer == null)
            return null;
        Fit(pose, renderer).ApplyTo(renderer);
        return () => VEPool<VERenderer>.instance.Release(renderer);
    }

    /// <summary>Adapts a pose that all items of the same kind share to this item's model.</summary>
    protected virtual ItemPose Fit(ItemPose pose, VERenderer model) => pose;
}
