/*
 * Records where the object has been and turns that path into a strip of quads that faces the
 * camera. After each update, expired points leave the front of the list and the current place may
 * join its end, so the list runs from oldest to newest. Prepare then rebuilds the mesh from it for
 * the given camera, in world coordinates.
 */
using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>Draws a ribbon along the object's latest path, fading and narrowing towards its end.</summary>
public sealed class TrailRenderer : Renderer, IAfterUpdate
{
    private const float MinStep = 0.02f;

    private static readonly Material _plain = new(Shaders.UnlitSeeThroughTwoSided);

    private readonly Mesh _mesh = new() { Name = "Trail", KeepsData = true };
    private readonly List<(Vector3 Place, double Time)> _way = [];

    public TrailRenderer() => Material = _plain;

    /// <summary>How many seconds of game time a piece of the ribbon stays visible.</summary>
    public float Life { get; set; } = 0.3f;

    public float Width { get; set; } = 0.1f;

    public Color Color { get; set; } = Color.White;

    protected internal override Mesh? DrawnMesh => _mesh;

    internal override ref readonly Matrix4x4 World => ref Unmoved;

    public void AfterUpdate()
    {
        var gone = 0;
        // Points are in order of time, so the search can stop at the first that is young enough.
        while (gone < _way.Count && Time.Game - _way[gone].Time > Life)
            gone++;
        _way.RemoveRange(0, gone);

        var place = Transform.Position;
        // An object at rest adds no points, so its ribbon runs out after Life seconds.
        if (_way.Count == 0 || Vector3.DistanceSquared(_way[^1].Place, place) > MinStep * MinStep)
            _way.Add((place, Time.Game));
    }

    protected internal override void Prepare(Camera camera)
    {
        var pieces = Math.Max(0, _way.Count - 1);
        // An empty path still goes on if the mesh has content, so that the old ribbon is replaced
        // by zero vertices.
        if (pieces == 0 && _mesh.SubMeshCount == 0)
            return;
        var bounds = Bounds.Empty;
        foreach (var (place, _) in _way)
            bounds = bounds.Union(place);
        var corners = _mesh.SetVertices(pieces * 4, bounds.Grow(Width / 2));
        if (pieces == 0)
            return;

        var eye = camera.Transform.Position;
        var (lower, upper, share) = CornersAt(0, eye);
        for (var i = 1; i < _way.Count; i++)
        {
            // Neighbouring quads share these two corners, so the ribbon has no gaps where it
            // bends.
            var (nextLower, nextUpper, nextShare) = CornersAt(i, eye);
            var piece = corners.Slice((i - 1) * 4, 4);
            piece[0] = Corner(lower, share, 0);
            piece[1] = Corner(upper, share, 1);
            piece[2] = Corner(nextUpper, nextShare, 1);
            piece[3] = Corner(nextLower, nextShare, 0);
            (lower, upper, share) = (nextLower, nextUpper, nextShare);
        }
        _mesh.AddQuads(0, pieces);
    }

    /// <summary>
    /// Without this, a ribbon could stretch from the old place to the new one after enabling.
    /// </summary>
    protected override void OnDisable() => _way.Clear();

    protected override void OnDestroy() => _mesh.Destroy();

    /// <summary>
    /// Returns both edges of the ribbon at a point of the path, facing the camera, and the fraction of its lifetime that is
    /// left.
    /// </summary>
    private (Vector3 Lower, Vector3 Upper, float Share) CornersAt(int index, Vector3 eye)
    {
        var (place, time) = _way[index];
        // An inner point takes its direction from both neighbours, an end point from its only one.
        var along = _way[Math.Min(index + 1, _way.Count - 1)].Place - _way[Math.Max(index - 1, 0)].Place;
        var across = Vector3.Cross(along, eye - place);
        var share = Math.Clamp(1 - (float)(Time.Game - time) / Life, 0, 1);
        // With Width 0.1 and half the lifetime left, each edge lies 0.025 from the path. The lower
        // limit avoids dividing by zero when the path points straight at the eye.
        across *= Width * share / 2 / MathF.Max(across.Length(), 1e-6f);
        return (place - across, place + across, share);
    }

    private Vertex Corner(Vector3 place, float share, float side) =>
        new(place, Vector3.UnitY, new Vector2(share, side), Color.WithAlpha(Color.A * share));
}
