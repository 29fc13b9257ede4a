namespace VoxelEngine;

/// <summary>
/// The base of the game's components. The code that adds one calls <see cref="CleanVEComponent"/> when the component is no
/// longer needed.
/// </summary>
public abstract class VEComponent : Component
{
    /// <summary>Whether the component's own object is switched on. The objects above it may still be off.</summary>
    public bool active
    {
        get => GameObject.IsActive;
        set => GameObject.IsActive = value;
    }

    public bool activeInHierarchy => GameObject.IsActiveInHierarchy;

    /// <summary>
    /// The parent object. Setting it moves this object to the parent's origin and gives it the parent's layer.
    /// </summary>
    public Transform? parent
    {
        get => Transform.Parent;
        set
        {
            if (value == null)
                Transform.AttackToParent(null);
            else
                Transform.NormalizeToParent(value);
        }
    }

    public Transform? firstChild => GetChild(0);

    public int childCount => Transform.ChildCount;

    public Vector3 position
    {
        get => Transform.Position;
        set => Transform.Position = value;
    }

    public Vector3 localPosition
    {
        get => Transform.LocalPosition;
        set => Transform.LocalPosition = value;
    }

    public Quaternion rotation
    {
        get => Transform.Rotation;
        set => Transform.Rotation = value;
    }

    public Quaternion localRotation
    {
        get => Transform.LocalRotation;
        set => Transform.LocalRotation = value;
    }

    public Vector3 euler
    {
        get => Transform.Euler;
        set => Transform.Euler = value;
    }

    public Vector3 localEuler
    {
        get => Transform.LocalEuler;
        set => Transform.LocalEuler = value;
    }

    public Vector3 scale
    {
        get => Transform.LocalScale;
        set => Transform.LocalScale = value;
    }

    /// <summary>
    /// The object's forward axis in the world. Setting an axis turns the object; a zero vector changes nothing.
    /// </summary>
    public Vector3 forward
    {
        get => Transform.Forward;
        set
        {
            if (value != Vector3.Zero)
                Transform.Rotation = Rotation.Look(value);
        }
    }

    public Vector3 right => Transform.Right;

    public Vector3 up
    {
        get => Transform.Up;
        set => TurnAxis(Vector3.UnitY, value);
    }

    /// <summary>The render layer. Setting it changes all objects below this one too.</summary>
    public int layer
    {
        get => GameObject.Layer;
        set => Transform.SetLayerForAllChildren(value);
    }

    /// <summary>The widget on the component's own object. Only parts of the interface have one.</summary>
    public Widget widget => field ??= GameObject.GetComponent<Widget>()!;

    public static implicit operator Transform(VEComponent component) => component.Transform;

    protected sealed override void OnAdded() => InitVEComponent();

    /// <summary>
    /// Creates what belongs to the component. It runs once, as soon as the component has its object. The method here
    /// does nothing, so a class that derives directly from this one does not call it.
    /// </summary>
    protected virtual void InitVEComponent() { }

    /// <summary>Releases what the component holds.</summary>
    public virtual void CleanVEComponent() { }

    /// <summary>Returns the child at an index, or null if there is none.</summary>
    public Transform? GetChild(int index) => index >= 0 && index < childCount ? Transform.Children[index] : null;

    public void RotateArroundSelf(Vector3 euler) => Transform.Rotate(euler);

    public Transform CreateChild(string tName) => Transform.CreateChild(tName);

    public T CreateChild<T>(string tName = "C") where T : Component, new() => Transform.CreateChild<T>(tName);

    private void TurnAxis(Vector3 axis, Vector3 direction)
    {
        if (direction != Vector3.Zero)
            Transform.Rotation = Rotation.Between(axis, direction);
    }
}
