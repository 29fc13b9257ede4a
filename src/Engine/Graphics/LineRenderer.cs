using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Draws lines that face every camera. The material's texture covers a line once, or as often as the material's texture scale
/// says.
/// </summary>
public sealed class LineRenderer : Renderer
{
    private static readonly ShaderValue _widthValue = "Width";
    private static readonly ShaderValue _worldWidthValue = "WorldWidth";
    private static readonly Material _plain = new(Shaders.Line);

    private readonly Mesh _mesh = new() { Name = "Lines", KeepsData = true };
    private Vertex[] _corners = [];
    private int _count;

    public LineRenderer()
    {
        Material = _plain;
        Values = new ShaderValues();
        Width = 2;
    }

    /// <summary>The width of the lines in pixels, whatever their distance.</summary>
    public float Width
    {
        set
        {
            Values!.Set(_widthValue, value);
            Values.Set(_worldWidthValue, 0);
        }
    }

    /// <summary>The width in units of the world, in place of <see cref="Width"/>. Such a line looks thinner from afar.</summary>
    public float WorldWidth { set => Values!.Set(_worldWidthValue, value); }

    protected internal override Mesh? DrawnMesh => _mesh;

    /// <summary>Draws one white line through all points.</summary>
    public void SetPoints(ReadOnlySpan<Vector3> points)
    {
        var length = 0f;
        for (var i = 1; i < points.Length; i++)
            length += Vector3.Distance(points[i - 1], points[i]);

        Begin(Math.Max(points.Length - 1, 0));
        var from = 0f;
        for (var i = 1; i < points.Length; i++)
        {
            var to = from + Vector3.Distance(points[i - 1], points[i]) / MathF.Max(length, float.Epsilon);
            Add(points[i - 1], points[i], from, to, Color32.White);
            from = to;
        }
        Finish();
    }

    /// <summary>Draws separate lines, each between two successive points.</summary>
    public void SetLines(ReadOnlySpan<Vector3> ends, ReadOnlySpan<Color32> colors = default)
    {
        Begin(ends.Length / 2);
        for (var i = 0; i < ends.Length / 2; i++)
            Add(ends[i * 2], ends[i * 2 + 1], 0, 1, colors.IsEmpty ? Color32.White : colors[i]);
        Finish();
    }

    protected override void OnDestroy() => _mesh.Destroy();

    private void Begin(int lines)
    {
        _count = 0;
        if (_corners.Length < lines * 4)
            _corners = new Vertex[lines * 4];
    }

    /// <summary>
    /// Adds the vertices of one segment. Each also holds the other end, from which the shader computes the line's direction
    /// on the screen.
    /// </summary>
    private void Add(Vector3 start, Vector3 end, float from, float to, Color32 color)
    {
        _corners[_count++] = new Vertex(start, end, new Vector2(from, 0), color);
        _corners[_count++] = new Vertex(start, end, new Vector2(from, 1), color);
        _corners[_count++] = new Vertex(end, start, new Vector2(to, 3), color);
        _corners[_count++] = new Vertex(end, start, new Vector2(to, 2), color);
    }

    private void Finish()
    {
        _mesh.SetVertices(_corners.AsSpan(0, _count));
        if (_count > 0)
            _mesh.AddQuads(0, _count / 4);
    }
}
