namespace Quorvanel.Engine;

/// <summary>Successive widgets of a panel that are drawn in one call, since they use the same texture.</summary>
internal sealed class WidgetBatch : Renderer
{
    private readonly Mesh _mesh = new() { KeepsData = true };

    protected internal override Mesh? DrawnMesh => _mesh.SubMeshCount == 0 ? null : _mesh;

    public void Fill(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty && _mesh.SubMeshCount == 0)
            return;
        _mesh.SetVertices(vertices);
        if (!vertices.IsEmpty)
            _mesh.AddQuads(0, vertices.Length / 4);
    }

    protected override void OnDestroy() => _mesh.Destroy();
}
