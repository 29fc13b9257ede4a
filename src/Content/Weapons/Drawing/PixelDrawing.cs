using System.Numerics;

namespace Quorvanel.Content;

/// <summary>The shading and the thickness of a shape.</summary>
internal enum Profile
{
    /// <summary>A flat shape with a light upper left edge and a dark lower right one.</summary>
    Slab,

    /// <summary>A shape that is thickest in the middle and shaded like a ball.</summary>
    Dome,

    /// <summary>A blade: sharp at the edges, with a light left half.</summary>
    Blade,

    /// <summary>A shape that only colours the existing pixels.</summary>
    Inlay,

    /// <summary>A hole, which removes the existing pixels.</summary>
    Hole,
}

internal sealed record DrawnShape(SignedDistance Distance, PixelPaint Paint, Profile Profile, int Thickness)
{
    /// <summary>The name of the movable part to which the shape belongs; empty for the body.</summary>
    public string Part { get; init; } = "";

    /// <summary>The width of a slot along the middle, in pixels.</summary>
    public int Slot { get; init; }
}

/// <summary>
/// The side view of a weapon, made of shapes that lie on each other; y is up. A <see cref="Relief"/> converts it to shaded
/// pixels. Points are written "x,y x,y", several polygons or lines with semicolons between them. Thicknesses are pixels and
/// only matter for solid models. Every call returns the drawing, so it reads as a list of its parts.
/// </summary>
internal sealed class PixelDrawing
{
    private const int DefaultThickness = 3;

    private readonly List<DrawnShape> _shapes = [];
    private readonly Dictionary<string, Vector2> _marks = [];
    private readonly Dictionary<string, (Vector2 Point, float Aside)> _pivots = [];
    private string _part = "";

    public IReadOnlyList<DrawnShape> Shapes => _shapes;

    public IEnumerable<string> Parts => _shapes.Select(shape => shape.Part).Distinct();

    public bool Moves => _shapes.Any(shape => shape.Paint.Moves);

    public PixelDrawing Box(
        PixelPaint paint, float left, float bottom, float right, float top, int thickness = DefaultThickness) =>
        Add(Outlines.Box(new(left, bottom), new(right, top)), paint, thickness);

    public PixelDrawing Shape(PixelPaint paint, string corners, int thickness = DefaultThickness) =>
        Add(Outlines.Polygons(Outlines.Parse(corners)), paint, thickness);

    /// <summary>Adds a symmetric polygon, of which only the right half is given.</summary>
    public PixelDrawing Mirror(PixelPaint paint, string half, int thickness = DefaultThickness)
    {
        var right = Outlines.Parse(half)[0];
        Vector2[] whole = [.. right, .. right.Reverse().Select(Mirrored)];
        return Add(Outlines.Polygons(whole), paint, thickness);
    }

    /// <summary>Adds a blade with two edges, of which only the right one is given.</summary>
    public PixelDrawing Blade(PixelPaint paint, string half, int thickness = DefaultThickness) =>
        Mirror(paint, half, thickness).As(Profile.Blade);

    public PixelDrawing Line(PixelPaint paint, float width, string points, int thickness = DefaultThickness) =>
        Add(Outlines.Lines(width, Outlines.Parse(points)), paint, thickness);

    /// <summary>Adds a round rod, which is as thick as it is wide.</summary>
    public PixelDrawing Rod(PixelPaint paint, int width, string points) => Line(paint, width, points, width).Domed();

    /// <summary>Adds an arc, counter-clockwise between two angles in degrees from the right.</summary>
    public PixelDrawing Arc(PixelPaint paint, float width, float x, float y, float radius, float from = 0, float to = 360) =>
        Add(Outlines.Lines(width, Outlines.Around(new(x, y), from, to, steps: 16, _ => radius)), paint, DefaultThickness);

    public PixelDrawing Disc(PixelPaint paint, float x, float y, float radius, int thickness = DefaultThickness) =>
        Oval(paint, x, y, radius, radius, thickness);

    public PixelDrawing Oval(
        PixelPaint paint, float x, float y, float radiusX, float radiusY, int thickness = DefaultThickness) =>
        Add(Outlines.Oval(new(x, y), new(radiusX, radiusY)), paint, thickness);

    public PixelDrawing Ball(PixelPaint paint, float x, float y, float radius) => Ball(paint, x, y, radius, radius);

    public PixelDrawing Ball(PixelPaint paint, float x, float y, float radiusX, float radiusY) =>
        Oval(paint, x, y, radiusX, radiusY, (int)(2 * Math.Min(radiusX, radiusY)) + 1).Domed();

    /// <summary>Adds a gem that stands on its corner.</summary>
    public PixelDrawing Gem(PixelPaint paint, float x, float y, float radius, int thickness = 7) =>
        Add(Outlines.Polygons(Outlines.Around(new(x, y), 0, 360, steps: 4, _ => radius)), paint, thickness);

    public PixelDrawing Star(
        PixelPaint paint, float x, float y, float outer, float inner, int tips, int thickness = DefaultThickness)
    {
        var corners = Outlines.Around(new(x, y), 90, 450, 2 * tips, step => step % 2 == 0 ? outer : inner);
        return Add(Outlines.Polygons(corners), paint, thickness);
    }

    /// <summary>Paints lines on the existing shapes, or dots where a list has only one point.</summary>
    public PixelDrawing Trim(PixelPaint paint, string points, float width = 1) => Line(paint, width, points).Inlaid();

    /// <summary>Paints polygons on the existing shapes.</summary>
    public PixelDrawing Stain(PixelPaint paint, string corners) => Shape(paint, corners).Inlaid();

    public PixelDrawing Cut(string corners) => Shape(Swatches.Black, corners).As(Profile.Hole);

    public PixelDrawing Hole(float x, float y, float radius) => Disc(Swatches.Black, x, y, radius).As(Profile.Hole);

    /// <summary>
    /// Starts a movable part, which turns about a point. The shapes after it belong to that part. Without a name, they belong
    /// to the body again.
    /// </summary>
    /// <param name="name">The name of the part.</param>
    /// <param name="x">The x coordinate of the point.</param>
    /// <param name="y">The y coordinate of the point.</param>
    /// <param name="aside">The distance of the part to the right of the middle.</param>
    public PixelDrawing Part(string name = "", float x = 0, float y = 0, float aside = 0)
    {
        _part = name;
        _pivots.TryAdd(name, (new Vector2(x, y), aside));
        return this;
    }

    public (Vector2 Point, float Aside) PivotOf(string part) => _pivots.GetValueOrDefault(part);

    /// <summary>Returns a drawing of one part alone.</summary>
    public PixelDrawing Only(string part)
    {
        var drawing = new PixelDrawing();
        drawing._shapes.AddRange(_shapes.Where(shape => shape.Part == part));
        return drawing;
    }

    /// <summary>Names a point of the drawing, for the code that builds the model.</summary>
    public PixelDrawing Mark(string name, float x, float y)
    {
        _marks[name] = new Vector2(x, y);
        return this;
    }

    public Vector2? MarkAt(string name) => _marks.TryGetValue(name, out var mark) ? mark : null;

    /// <summary>Splits the last shape lengthwise, like a rear sight.</summary>
    public PixelDrawing Slotted(int width)
    {
        _shapes[^1] = _shapes[^1] with { Slot = width };
        return this;
    }

    /// <summary>Makes the last shape round.</summary>
    public PixelDrawing Domed() => As(Profile.Dome);

    /// <summary>Lets the last shape only colour the existing pixels.</summary>
    public PixelDrawing Inlaid() => As(Profile.Inlay);

    /// <summary>Repeats the last shape on the other side of x = 0.</summary>
    public PixelDrawing Paired()
    {
        var last = _shapes[^1];
        _shapes[^1] = last with { Distance = point => Math.Min(last.Distance(point), last.Distance(Mirrored(point))) };
        return this;
    }

    /// <summary>Adds another drawing on top of this one, moved by a distance. Its body joins the current part.</summary>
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
