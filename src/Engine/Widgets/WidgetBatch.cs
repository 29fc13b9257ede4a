namespace Quorvanel.Engine;

/// <summary>Successive widgets of a panel that are drawn in one call, since they use the same texture.</summary>
internal sealed class WidgetBatch : Renderer
{
    /// <summary>A mesh is replaced when it has had more vertices than this, and now needs less than an eighth of them.</summary>
    private const int MaxSpare = 4096;

    private Mesh _mesh = CreateMesh();
    private int _longest;

    protected internal override Mesh? DrawnMesh => _mesh.SubMeshCount == 0 ? null : _mesh;

    public void Fill(ReadOnlySpan<Vertex> vertices)
    {
        if (vertices.IsEmpty && _mesh.SubMeshCount == 0)
            return;
        // A list that is shown with ever other contents would otherwise leave each of its batches as large as the largest.
        if (_longest > MaxSpare && vertices.Length < _longest / 8)
        {
            _mesh.Destroy();
            _mesh = CreateMesh();
            _longest = 0;
        }
        _longest = Math.Max(_longest, vertices.Length);
        _mesh.SetVertices(vertices);
        if (!vertices.IsEmpty)
            _mesh.AddQuads(0, vertices.Length / 4);
    }

    protected override void OnDestroy() => _mesh.Destroy();

    private static Mesh CreateMesh() => new() { KeepsData = true };
}
