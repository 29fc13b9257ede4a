using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Draws a mesh that bends with its bones. It is posed on the processor, only for cameras that see its layer.</summary>
public sealed class SkinnedMeshRenderer : Renderer
{
    private readonly Mesh _posed = new() { Name = "skinned", KeepsData = true };
    private Matrix4x4[] _placements = [];
    private Vertex[] _vertices = [];
    private int[] _indices = [];

    public SkinnedMesh? Mesh { get; set; }
    public IReadOnlyList<Transform> Bones { get; set; } = [];

    protected internal override Mesh? DrawnMesh => Mesh == null ? null : _posed;

    internal override ref readonly Matrix4x4 World => ref Unmoved;

    /// <summary>Returns the vertices in world space for the current bones.</summary>
    public ReadOnlySpan<Vertex> Pose()
    {
        if (Mesh == null)
            return [];
        Array.Resize(ref _placements, Bones.Count);
        Array.Resize(ref _vertices, Mesh.Vertices.Length);
        for (var bone = 0; bone < _placements.Length; bone++)
            _placements[bone] = Bones[bone].World;
        Mesh.Pose(_placements, _vertices);
        return _vertices;
    }

    protected internal override void Prepare(Camera camera)
    {
        var vertices = Pose();
        if (_indices.Length < vertices.Length)
            _indices = [.. Enumerable.Range(0, vertices.Length)];
        _posed.SetVertices(vertices);
        _posed.AddTriangles(_indices.AsSpan(0, vertices.Length));
    }

    protected override void OnDestroy() => _posed.Destroy();
}
