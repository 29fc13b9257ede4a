namespace Quorvanel;

/// <summary>A tail: particles that a figure leaves around its head.</summary>
public abstract class ItemTail(int id) : VEItem
{
    public int id { get; } = id;

    /// <summary>Tails have no preview of their own, because they are always shown on a figure.</summary>
    public override Action? ShowInPreview(Transform camera, Transform container) => null;

    /// <summary>Emits the particles once.</summary>
    /// <param name="faceTo">The camera that the particles face.</param>
    /// <param name="deltaPosY">The height of the real head above <paramref name="head"/>.</param>
    public abstract void CreateTail(Transform head, Transform? faceTo, float deltaPosY);
}
