using System.Numerics;

namespace Quorvanel.Content;

/// <summary>How a shape is shaded, and how its thickness runs.</summary>
internal enum Profile
{
    /// <summary>Even, with a light upper left edge and a dark lower right one.</summary>
    Slab,

    /// <summary>Thickest in the middle, shaded like a ball.</summary>
    Dome,

    /// <summary>Sharp at the edges, with a light left half.</summary>
    Blade,

    /// <summary>Only colours what is there already.</summary>
    Inlay,

    /// <summary>Takes away what is there.</summary>
    Hole,
}

internal sealed record DrawnShape(SignedDistance Distance, PixelPaint Paint, Profile Profile, int Thickness)
{
    /// <summary>The part of the thing that moves by itself and has this shape; empty for its body.</summary>
    public string Part { get; init; } = "";

    /// <summary>The width of a slot along the middle, in pixels.</summary>
    public int Slot { get; init; }
}

/// <summary>
/// The side view of a thing, as shapes that lie on each other; y is up. A <see cref="Relief"/> turns it into shaded pixels.
/// Points are written "x,y x,y", several polygons or lines with semicolons between them. Thicknesses are pixels and count
/// only for solid models. Every call returns the drawing, so a thing reads as a list of its parts.
/// </summary>
internal sealed class PixelDrawing
{
    private const int Usual = 3;

    private readonly List<DrawnShape> _shapes = [];
    private readonly Dictionary<string, Vector2> _marks = [];
    private readonly Dictionary<string, (Vector2 Point, float Aside)> _pivots = [];
    private string _part = "";

    public IReadOnlyList<DrawnShape> Shapes => _shapes;

    public IEnumerable<string> Parts => _shapes.Select(shape => shape.Part).Distinct();

    public bool Moves => _shapes.Any(shape => shape.Paint.Moves);

    public PixelDrawing Box(PixelPaint paint, float left, float bottom, float right, float top, int thickness = Usual) =>
        Add(Outlines.Box(new(left, bottom), new(right, top)), paint, thickness);

    public PixelDrawing Shape(PixelPaint paint, string corners, int thickness = Usual) =>
        Add(Outlines.Polygons(Outlines.Parse(corners)), paint, thickness);

    /// <summary>A polygon of which only the right half is given.</summary>
    public PixelDrawing Mirror(PixelPaint paint, string half, int thickness = Usual)
    {
        var right = Outlines.Parse(half)[0];
        Vector2[] whole = [.. right, .. right.Reverse().Select(Mirrored)];
        return Add(Outlines.Polygons(whole), paint, thickness);
    }

    /// <summary>A blade with two edges, of which only the right one is given.</summary>
    public PixelDrawing Blade(PixelPaint paint, string half, int thickness = Usual) =>
        Mirror(paint, half, thickness).As(Profile.Blade);

    public PixelDrawing Line(PixelPaint paint, float width, string points, int thickness = Usual) =>
        Add(Outlines.Lines(width, Outlines.Parse(points)), paint, thickness);

    /// <summary>A line that is as thick as it is wide, and round.</summary>
    public PixelDrawing Rod(PixelPaint paint, int width, string points) => Line(paint, width, points, width).Domed();

    /// <summary>A part of a circle, counter-clockwise between two angles in degrees from the right.</summary>
    public PixelDrawing Arc(PixelPaint paint, float width, float x, float y, float radius, float from = 0, float to = 360) =>
        Add(Outlines.Lines(width, Outlines.Around(new(x, y), from, to, steps: 16, _ => radius)), paint, Usual);

    public PixelDrawing Disc(PixelPaint paint, float x, float y, float radius, int thickness = Usual) =>
        Oval(paint, x, y, radius, radius, thickness);

    public PixelDrawing Oval(PixelPaint paint, float x, float y, float radiusX, float radiusY, int thickness = Usual) =>
        Add(Outlines.Oval(new(x, y), new(radiusX, radiusY)), paint, thickness);

    public PixelDrawing Ball(PixelPaint paint, float x, float y, float radius) => Ball(paint, x, y, radius, radius);

    public PixelDrawing Ball(PixelPaint paint, float x, float y, float radiusX, float radiusY) =>
        Oval(paint, x, y, radiusX, radiusY, (int)(2 * Math.Min(radiusX, radiusY)) + 1).Domed();

    /// <summary>A cut stone that stands on its corner.</summary>
    public PixelDrawing Gem(PixelPaint paint, float x, float y, float radius, int thickness = 7) =>
        Add(Outlines.Polygons(Outlines.Around(new(x, y), 0, 360, steps: 4, _ => radius)), paint, thickness);

    public PixelDrawing Star(PixelPaint paint, float x, float y, float outer, float inner, int tips, int thickness = Usual)
    {
        var corners = Outlines.Around(new(x, y), 90, 450, 2 * tips, step => step % 2 == 0 ? outer : inner);
        return Add(Outlines.Polygons(corners), paint, thickness);
    }

    /// <summary>Lines, or dots where a run has one point, painted on what is there.</summary>
    public PixelDrawing Trim(PixelPaint paint, string points, float width = 1) => Line(paint, width, points).Inlaid();

    /// <summary>Polygons painted on what is there.</summary>
    public PixelDrawing Stain(PixelPaint paint, string corners) => Shape(paint, corners).Inlaid();

    public PixelDrawing Cut(string corners) => Shape(Swatches.Black, corners).As(Profile.Hole);

    public PixelDrawing Hole(float x, float y, float radius) => Disc(Swatches.Black, x, y, radius).As(Profile.Hole);

    /// <summary>
    /// Lets the shapes that follow belong to a part that moves by itself and turns about a point; to the body again without a
    /// name.
    /// </summary>
    /// <param name="name">Of the part.</param>
    /// <param name="x">Of the point.</param>
    /// <param name="y">Of the point.</param>
    /// <param name="aside">How far the part lies to the right of the middle.</param>
    public PixelDrawing Part(string name = "", float x = 0, float y = 0, float aside = 0)
    {
        _part = name;
        _pivots.TryAdd(name, (new Vector2(x, y), aside));
        return this;
    }

    public (Vector2 Point, float Aside) PivotOf(string part) => _pivots.GetValueOrDefault(part);

    /// <summary>A drawing of one part.</summary>
    public PixelDrawing Only(string part)
    {
        var drawing = new PixelDrawing();
        drawing._shapes.AddRange(_shapes.Where(shape => shape.Part == part));
        return drawing;
    }

    /// <summary>Names a point of the thing for whoever builds it.</summary>
    public PixelDrawing Mark(string name, float x, float y)
    {
        _marks[name] = new Vector2(x, y);
        return this;
    }

    public Vector2? MarkAt(string name) => _marks.TryGetValue(name, out var mark) ? mark : null;

    /// <summary>Splits the last shape lengthwise, as a rear sight is.</summary>
    public PixelDrawing Slotted(int width)
    {
        _shapes[^1] = _shapes[^1] with { Slot = width };
        return this;
    }

    /// <summary>Makes the last shape round.</summary>
    public PixelDrawing Domed() => As(Profile.Dome);

    /// <summary>Lets the last shape only colour what is there.</summary>
    public PixelDrawing Inlaid() => As(Profile.Inlay);

    /// <summary>Repeats the last shape on the other side of x = 0.</summary>
    public PixelDrawing Paired()
    {
        var last = _shapes[^1];
        _shapes[^1] = last with { Distance = point => Math.Min(last.Distance(point), last.Distance(Mirrored(point))) };
        return this;
    }

    /// <summary>Lays another drawing on this one, moved by a distance. Its body joins the part that is being drawn.</summary>
    public PixelDrawing With(PixelDrawing other, float x = 0, float y = 0)
    {
        var distance = new Vector2(x, y);
        _shapes.AddRange(other._shapes.Select(shape => shape with
        {
            Distance = point => shape.Distance(point - distance),
            Part = shape.Part.Length > 0 ? shape.Part : _part,
        }));
        foreach (var (part, (point, aside)) in other._pivots)
            _pivots.TryAdd(part, (point + distance, aside));
        foreach (var (name, point) in other._marks)
            _marks[name] = point + distance;
        return this;
    }

    private static Vector2 Mirrored(Vector2 point) => point with { X = -point.X };

    private PixelDrawing As(Profile profile)
    {
        _shapes[^1] = _shapes[^1] with { Profile = profile };
        return this;
    }

    private PixelDrawing Add(SignedDistance distance, PixelPaint paint, int thickness)
    {
        _shapes.Add(new DrawnShape(distance, paint, Profile.Slab, thickness) { Part = _part });
        return this;
    }
}
