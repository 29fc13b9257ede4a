namespace Quorvanel.Engine;

/// <summary>Shows a mesh that others made.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    protected internal override Mesh? DrawnMesh => Mesh;
}
