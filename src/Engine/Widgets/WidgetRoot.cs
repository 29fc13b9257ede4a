using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// The root of one layer of the interface, with a camera for that layer alone. Everything below it uses units of the virtual
/// screen, with (0, 0) at the centre.
/// </summary>
public sealed class WidgetRoot : Component
{
    public Camera Camera { get; private set; } = null!;

    /// <param name="name">The name of the new object.</param>
    /// <param name="layer">The layer of all objects below the root.</param>
    /// <param name="order">The camera's place in the drawing order. Touches reach the highest layer first.</param>
    /// <param name="parent">The parent of the new object; null for none.</param>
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
