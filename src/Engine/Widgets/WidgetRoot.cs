using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// The ground of one layer of the interface, with a camera for that layer alone. Below it, a unit is a unit of the
/// virtual screen and (0, 0) its centre.
/// </summary>
public sealed class WidgetRoot : Component
{
    public Camera Camera { get; private set; } = null!;

    /// <param name="name">The name of the object.</param>
    /// <param name="layer">The layer of everything on it.</param>
    /// <param name="order">The place of its camera among all; touches reach the highest first.</param>
    /// <param name="parent">What it lives below.</param>
    public static WidgetRoot Create(string name, int layer, float order, Transform? parent = null)
    {
        var root = new GameObject(name, parent) { Layer = layer };
        root.Transform.LocalScale = new Vector3(2 / Screen.VirtualHeight);
        var camera = new GameObject("Camera", root.Transform) { Layer = layer }.AddComponent<Camera>();
        camera.Clear = Clear.Depth;
        camera.LayerMask = 1u << layer;
        camera.IsOrthographic = true;
        camera.OrthographicSize = 1;
        camera.Near = -10;
        camera.Far = 10;
        camera.Order = order;
        var ground = root.AddComponent<WidgetRoot>();
        ground.Camera = camera;
        return ground;
    }

    protected override void OnEnable() => Pointers.Add(this);

    protected override void OnDisable() => Pointers.Remove(this);
}
