using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>A component that shows a mesh where its object stands.</summary>
public abstract class Renderer : Component
{
    /// <summary>For meshes whose corners are given in the world.</summary>
    private protected static readonly Matrix4x4 Unmoved = Matrix4x4.Identity;

    private static readonly Material[] _noMaterials = [];
    private Bounds _bounds = Bounds.Empty;
    private (Mesh? Mesh, int MeshVersion, int PlaceVersion) _boundsOf;

    /// <summary>One material for each part of the mesh; a part without one is not drawn.</summary>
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

    /// <summary>Among see-through things, higher ones are drawn later, whatever their distance.</summary>
    public int Order { get; set; }

    /// <summary>Numbers for the shader that hold for this renderer alone.</summary>
    public ShaderValues? Values { get; set; }

    /// <summary>The box around what is drawn, in the world.</summary>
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
                _bounds = mesh.Bounds.Transform(world);
            }
            return _bounds;
        }
    }

    protected internal abstract Mesh? DrawnMesh { get; }

    /// <summary>From the mesh to the world.</summary>
    internal virtual ref readonly Matrix4x4 World => ref Transform.World;

    /// <summary>The place in the list of all running renderers.</summary>
    internal int Slot { get; set; } = -1;

    /// <summary>Before a camera draws this: the moment to build what depends on where it looks from.</summary>
    protected internal virtual void Prepare(Camera camera) { }
}
