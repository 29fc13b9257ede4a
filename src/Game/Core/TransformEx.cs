namespace VoxelEngine;

/// <summary>
/// Extensions that attach one object to another: a child is placed at its parent's origin and takes over its layer.
/// </summary>
public static class TransformEx
{
    public static void SetLayerForAllChildren(this Transform transform, int layer) => transform.GameObject.SetLayerBelow(layer);

    public static void Normalize(this Transform transform)
    {
        transform.LocalPosition = Vector3.Zero;
        transform.LocalRotation = Quaternion.Identity;
        transform.LocalScale = Vector3.One;
    }

    /// <summary>Moves an object to the origin of a parent, or of the world if there is none.</summary>
    public static void AttackToParent(this Transform transform, Transform? parent)
    {
        transform.SetParent(parent);
        transform.Normalize();
    }

    /// <summary>
    /// Moves an object to the origin of a parent, and gives the parent's layer to the object and everything below it.
    /// </summary>
    public static void NormalizeToParent(this Transform transform, Transform parent)
    {
        transform.AttackToParent(parent);
        transform.SetLayerForAllChildren(parent.GameObject.Layer);
    }

    /// <summary>
    /// Eases the forward axis of an object towards a direction, which may have any length. A zero vector changes nothing.
    /// </summary>
    /// <param name="rate">
    /// The share of the remaining angle that is turned in a second, at the speed of the first moment.
    /// </param>
    public static void TurnTowards(this Transform transform, Vector3 direction, float rate)
    {
        if (!VEMath.IsZero(direction.LengthSquared()))
            transform.Rotation = Quaternion.Slerp(transform.Rotation, Rotation.Look(direction), MathF.Min(1, rate * Time.Delta));
    }

    public static Transform CreateChild(this Transform transform, string name) =>
        new GameObject(name, transform) { Layer = transform.GameObject.Layer }.Transform;

    public static Transform CreateChild(this Transform transform, string name, Vector3 localPos)
    {
        var child = transform.CreateChild(name);
        child.LocalPosition = localPos;
        return child;
    }

    public static T CreateChild<T>(this Transform transform, string name) where T : Component, new() =>
        transform.CreateChild(name).GameObject.AddComponent<T>();

    public static T CreateChild<T>(this Transform transform, string name, Vector3 localPos) where T : Component, new() =>
        transform.CreateChild(name, localPos).GameObject.AddComponent<T>();
}
