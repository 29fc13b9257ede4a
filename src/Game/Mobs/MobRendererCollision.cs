namespace Quorvanel;

/// <summary>A part of a creature that can be hit, in the volume of its first box.</summary>
public sealed class MobRendererCollision(Transform parent, CreatureShape shape, CreaturePart part)
    : MobRenderer(parent, shape, part)
{
    private readonly Bounds _localBox = new(part.Boxes[0].Min, part.Boxes[0].Max);

    /// <summary>The box that can be hit, in world space, as of the last pose.</summary>
    public OrientedBox box { get; private set; }

    public void UpdateCollisionBox() => box = new OrientedBox(
        container.ToWorld(_localBox.Center), _localBox.Size / 2 * container.WorldScale, container.Rotation);
}
