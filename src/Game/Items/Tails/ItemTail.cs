namespace Quorvanel;

/// <summary>Particles that a figure leaves around its head.</summary>
public abstract class ItemTail(int id) : VEItem
{
    public int id { get; } = id;

    /// <summary>Tails are shown on a figure, never by themselves.</summary>
    public override Action? ShowInPreview(Transform camera, Transform container) => null;

    /// <summary>Emits it once.</summary>
    /// <param name="faceTo">The camera that sees the particles.</param>
    /// <param name="deltaPosY">How far the head is above <paramref name="head"/>.</param>
    public abstract void CreateTail(Transform head, Transform? faceTo, float deltaPosY);
}
