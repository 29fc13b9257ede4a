namespace Quorvanel.Engine;

/// <summary>Draws a given mesh.</summary>
public sealed class MeshRenderer : Renderer
{
    public Mesh? Mesh { get; set; }

    protected internal override Mesh? DrawnMesh => Mesh;
}
