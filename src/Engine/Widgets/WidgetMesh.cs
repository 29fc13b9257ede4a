using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// The rectangles that a widget draws, relative to its pivot. Its memory is reused each time the widget changes.
/// </summary>
internal sealed class WidgetMesh
{
    private Vertex[] _vertices = new Vertex[4];

    public int Count { get; private set; }

    public ReadOnlySpan<Vertex> Vertices => _vertices.AsSpan(0, Count);

    public void Clear() => Count = 0;

    /// <summary>Adds a rectangle with a vertical colour gradient.</summary>
    public void Add(Rect place, Rect uv, Color32 lower, Color32 upper)
    {
        if (Count + 4 > _vertices.Length)
            Array.Resize(ref _vertices, _vertices.Length * 2);
        var to = _vertices.AsSpan(Count, 4);
        to[0] = Corner(place.X, place.Y, uv.X, uv.Y, lower);
        to[1] = Corner(place.X, place.Top, uv.X, uv.Top, upper);
        to[2] = Corner(place.Right, place.Top, uv.Right, uv.Top, upper);
        to[3] = Corner(place.Right, place.Y, uv.Right, uv.Y, lower);
        Count += 4;
    }

    public void Add(Rect place, Rect uv, Color32 color) => Add(place, uv, color, color);

    /// <summary>Adds a rectangle with a horizontal colour gradient.</summary>
    public void AddAcross(Rect place, Rect uv, Color32 left, Color32 right)
    {
        Add(place, uv, left);
        _vertices[Count - 2].Color = _vertices[Count - 1].Color = right;
    }

    /// <summary>Adds a quadrilateral by its corners, clockwise from the lower left one.</summary>
    public void Add(ReadOnlySpan<Vector2> corners, ReadOnlySpan<Vector2> uvs, Color32 color)
    {
        Add(default(Rect), default, color);
        for (var i = 0; i < 4; i++)
            _vertices[Count - 4 + i] = Corner(corners[i].X, corners[i].Y, uvs[i].X, uvs[i].Y, color);
    }

    private static Vertex Corner(float x, float y, float u, float v, Color32 color) =>
        new(new Vector3(x, y, 0), -Vector3.UnitZ, new Vector2(u, v), color);
}
