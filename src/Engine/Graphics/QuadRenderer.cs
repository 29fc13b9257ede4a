using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvanel.Engine;

/// <summary>Draws many rectangles in one call. A subclass supplies them in world coordinates, anew for each camera.</summary>
public abstract class QuadRenderer : Renderer
{
    private readonly Mesh _mesh = new() { Name = "Quads", KeepsData = true };
    private readonly List<Vertex> _corners = [];

    protected internal sealed override Mesh? DrawnMesh => _mesh;

    internal sealed override ref readonly Matrix4x4 World => ref Unmoved;

    /// <summary>Reserves memory for a number of rectangles, so that drawing them for the first time allocates nothing.</summary>
    public void Reserve(int quads)
    {
        CollectionsMarshal.SetCount(_corners, quads * 4);
        _mesh.SetVertices(CollectionsMarshal.AsSpan(_corners));
        _mesh.AddQuads(0, quads);
        _corners.Clear();
        _mesh.SetVertices([]);
    }

    protected internal sealed override void Prepare(Camera camera)
    {
        _corners.Clear();
        AddQuads(camera);
        if (_corners.Count == 0 && _mesh.VertexCount == 0)
            return;
        _mesh.SetVertices(CollectionsMarshal.AsSpan(_corners));
        if (_corners.Count > 0)
            _mesh.AddQuads(0, _corners.Count / 4);
    }

    protected abstract void AddQuads(Camera camera);

    /// <param name="right">The vector from the centre to the right edge.</param>
    /// <param name="up">The vector from the centre to the upper edge.</param>
    /// <param name="normal">A vector that the shader may use for any purpose.</param>
    protected void AddQuad(Vector3 center, Vector3 right, Vector3 up, in Rect uv, Color32 color, Vector3 normal = default)
    {
        var first = _corners.Count;
        CollectionsMarshal.SetCount(_corners, first + 4);
        var corners = CollectionsMarshal.AsSpan(_corners)[first..];
        corners[0] = new Vertex(center - right - up, normal, new Vector2(uv.X, uv.Y), color);
        corners[1] = new Vertex(center - right + up, normal, new Vector2(uv.X, uv.Top), color);
        corners[2] = new Vertex(center + right + up, normal, new Vector2(uv.Right, uv.Top), color);
        corners[3] = new Vertex(center + right - up, normal, new Vector2(uv.Right, uv.Y), color);
    }

    protected override void OnDestroy() => _mesh.Destroy();
}
