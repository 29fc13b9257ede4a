using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>An object's position, rotation and scale relative to its parent, and its children in order.</summary>
public sealed class Transform
{
    private readonly List<Transform> _children = [];
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private Quaternion _rotation = Quaternion.Identity;

    // Whether the world matrix is out of date. Then the same is true for all objects below, so that marking a branch again
    // takes no time.
    private bool _moved = true;

    internal Transform(GameObject gameObject) => GameObject = gameObject;

    public GameObject GameObject { get; }
    public Transform? Parent { get; private set; }
    public IReadOnlyList<Transform> Children => _children;
    public int ChildCount => _children.Count;
    public string Name => GameObject.Name;

    /// <summary>The topmost object above this one, or this one itself.</summary>
    public Transform Root => Parent?.Root ?? this;

    /// <summary>A number that changes each time the position in the world may have changed.</summary>
    internal int Version { get; private set; }

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            if (_localPosition == value)
                return;
            _localPosition = value;
            Moved();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            Moved();
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            Moved();
        }
    }

    public Vector3 LocalEuler
    {
        get => Engine.Rotation.ToEuler(_localRotation);
        set => LocalRotation = Engine.Rotation.FromEuler(value);
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Parent.ToLocal(value);
    }

    public Quaternion Rotation
    {
        get
        {
            Place();
            return _rotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    public Vector3 Euler
    {
        get => Engine.Rotation.ToEuler(Rotation);
        set => Rotation = Engine.Rotation.FromEuler(value);
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>The matrix from this object's space to the world's.</summary>
    public ref readonly Matrix4x4 World
    {
        get
        {
            Place();
            return ref _world;
        }
    }

    /// <summary>The scale in the world. It is only exact if no parent is both rotated and unevenly scaled.</summary>
    public Vector3 WorldScale => Parent == null ? _localScale : _localScale * Parent.WorldScale;

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);

    public Vector3 ToLocal(Vector3 point) =>
        Matrix4x4.Invert(World, out var inverse) ? Vector3.Transform(point, inverse) : Vector3.Zero;

    /// <summary>
    /// Moves the object below another one, or to the top of the scene. It keeps its position relative to the parent, or with
    /// <paramref name="keepWorld"/> its position in the world.
    /// </summary>
    public void SetParent(Transform? parent, bool keepWorld = false)
    {
        if (parent == Parent || GameObject.IsDestroyed)
            return;
        for (var above = parent; above != null; above = above.Parent)
        {
            if (above == this)
                throw new InvalidOperationException($"'{Name}' can't stand below itself.");
        }

        var (position, rotation, scale) = keepWorld ? (Position, Rotation, WorldScale) : default;
        Detach();
        Parent = parent;
        if (parent != null)
            parent._children.Add(this);
        else
            Scene.AddRoot(GameObject);
        _moved = false;
        Moved();

        if (keepWorld)
        {
            Position = position;
            Rotation = rotation;
            LocalScale = parent == null ? scale : scale / parent.WorldScale;
        }
        GameObject.RefreshActive();
        GameObject.ParentChanged();
    }

    /// <summary>
    /// Returns the direct child with a name, or one further down by a path with slashes; null if there is none.
    /// </summary>
    public Transform? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/'))
        {
            at = at._children.Find(child => child.Name == name);
            if (at == null)
                return null;
        }
        return at;
    }

    /// <summary>Returns the first object with a name anywhere below; null if there is none.</summary>
    public Transform? FindBelow(string name)
    {
        foreach (var child in _children)
        {
            if ((child.Name == name ? child : child.FindBelow(name)) is { } found)
                return found;
        }
        return null;
    }

    public void LookAt(Vector3 point) => Rotation = Engine.Rotation.Look(point - Position);

    /// <summary>Rotates the object about its own axes by angles in degrees.</summary>
    public void Rotate(Vector3 euler) => LocalRotation = Quaternion.Normalize(_localRotation * Engine.Rotation.FromEuler(euler));

    internal void Detach()
    {
        if (Parent != null)
            Parent._children.Remove(this);
        else
            Scene.RemoveRoot(GameObject);
        Parent = null;
    }

    private void Moved()
    {
        if (_moved)
            return;
        _moved = true;
        Version++;
        foreach (var child in _children)
            child.Moved();
    }

    private void Place()
    {
        if (!_moved)
            return;
        var local = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation);
        local.Translation = _localPosition;
        if (Parent == null)
        {
            _world = local;
            _rotation = _localRotation;
        }
        else
        {
            _world = local * Parent.World;
            _rotation = Quaternion.Normalize(Parent.Rotation * _localRotation);
        }
        _moved = false;
    }
}
