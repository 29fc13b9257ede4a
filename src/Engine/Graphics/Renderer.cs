using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A component that draws a mesh at its object's position.</summary>
public abstract class Renderer : Component
{
    /// <summary>The matrix of meshes whose vertices are in world coordinates.</summary>
    private protected static readonly Matrix4x4 Unmoved = Matrix4x4.Identity;

    private static readonly Material[] _noMaterials = [];
    private (Mesh? Mesh, int MeshVersion, int PlaceVersion) _boundsOf;

    /// <summary>The materials of the mesh's parts, in order. A part without one is not drawn.</summary>
    public Material[] Materials { get; set; } = _noMaterials;

    public Material? Material
    {
        get => Materials.Length > 0 ? Materials[0] : null;
        set
        {
            if (value == null)
                Materials = _noMaterials;
            else if (Materials is not [var only] || only != value)
                Materials = [value];
        }
    }

    public bool IsVisible { get; set; } = true;

    /// <summary>The drawing order among see-through things: higher ones are drawn later, whatever their distance.</summary>
    public int Order { get; set; }

    /// <summary>Shader values that hold for this renderer alone.</summary>
    public ShaderValues? Values { get; set; }

    /// <summary>The box in the world around everything that this renderer draws.</summary>
    public Bounds Bounds
    {
        get
        {
            if (DrawnMesh is not { } mesh)
                return Bounds.Empty;
            ref readonly var world = ref World;
            if (_boundsOf != (mesh, mesh.Version, Transform.Version))
            {
                _boundsOf = (mesh, mesh.Version, Transform.Version);
                field = mesh.Bounds.Transform(world);
            }
            return field;
        }
    } = Bounds.Empty;

    protected internal abstract Mesh? DrawnMesh { get; }

    /// <summary>The matrix from the mesh's space to the world.</summary>
    internal virtual ref readonly Matrix4x4 World => ref Transform.World;

    /// <summary>The index in the list of all running renderers; -1 while it is not in the list.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>
    /// Called before each camera draws this renderer, so that it can build what depends on the camera's position.
    /// </summary>
    protected internal virtual void Prepare(Camera camera) { }
}
