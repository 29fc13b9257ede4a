using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// A model made of painted boxes. Lengths are sixteenths of a block, measured from the corner of the block's cell; y is up and
/// the front looks along +z. Every call adds to the model and returns it, so a model reads as a list of its parts.
/// </summary>
internal sealed class BoxModel
{
    public const float UnitsPerBlock = 16;

    /// <summary>The cells of a model that is two cells wide. Its block is in the one with the higher x.</summary>
    public static readonly (Vector3 Min, Vector3 Max) TwoWide = (-Vector3.UnitX, Vector3.Zero);

    /// <summary>The cells of a model that may reach into the cell above its block.</summary>
    public static readonly (Vector3 Min, Vector3 Max) Tall = (Vector3.Zero, Vector3.UnitY);

    private static readonly (float From, float To, float Width)[] _roundSlabs
        = [(-1, -0.8f, 0.45f), (-0.8f, -0.45f, 0.8f), (-0.45f, 0.45f, 1), (0.45f, 0.8f, 0.8f), (0.8f, 1, 0.45f)];

    private readonly List<ModelBox> _boxes = [];

    /// <summary>
    /// The cells that the model may fill, as offsets from its block; null for a model that is no block and may stand anywhere.
    /// </summary>
    public (Vector3 Min, Vector3 Max)? Cells { get; init; } = (Vector3.Zero, Vector3.Zero);

    public BoxModel Box(Paint paint, (float From, float To) x, (float From, float To) y, (float From, float To) z)
    {
        _boxes.Add(new ModelBox(new Vector3(x.From, y.From, z.From), new Vector3(x.To, y.To, z.To), paint));
        return this;
    }

    /// <summary>Replaces the paint on one side of the last box.</summary>
    public BoxModel On(BoxFace side, Paint paint)
    {
        _boxes[^1].Paints[(int)side] = paint;
        return this;
    }

    /// <summary>Turns the last boxes about a point, counter-clockwise when one looks against the axis.</summary>
    public BoxModel Turn(Vector3 axis, float degrees, Vector3 about, int boxes = 1)
    {
        foreach (var box in _boxes.TakeLast(boxes))
            box.Turn(axis, degrees, about);
        return this;
    }

    /// <summary>Adds the same boxes several times, each time moved by a distance.</summary>
    public BoxModel Repeat(int times, Vector3 distance, Action<BoxModel> step)
    {
        for (var i = 0; i < times; i++)
        {
            var first = _boxes.Count;
            step(this);
            for (var box = first; box < _boxes.Count; box++)
                _boxes[box].Move(distance * i);
        }
        return this;
    }

    /// <summary>Adds four legs below the corners of a rectangle.</summary>
    public BoxModel Legs(Paint paint, (float From, float To) x, (float From, float To) z, float height, float thickness)
    {
        foreach (var left in new[] { x.From, x.To - thickness })
        {
            foreach (var back in new[] { z.From, z.To - thickness })
                Box(paint, (left, left + thickness), (0, height), (back, back + thickness));
        }
        return this;
    }

    /// <summary>Adds a vertical cylinder, made of five slabs side by side.</summary>
    public BoxModel Round(Paint paint, float x, float z, float radius, (float From, float To) y)
    {
        foreach (var (from, to, width) in _roundSlabs)
            Box(paint, (x - width * radius, x + width * radius), y, (z + from * radius, z + to * radius));
        return this;
    }

    /// <summary>Adds a soft cushion: a slab with a smaller one on top.</summary>
    public BoxModel Cushion(Paint paint, (float From, float To) x, (float From, float To) y, (float From, float To) z)
    {
        var rim = Math.Min(0.8f, (y.To - y.From) / 3);
        return Box(paint, x, (y.From, y.To - rim), z)
            .Box(paint, (x.From + 0.7f, x.To - 0.7f), (y.To - rim, y.To), (z.From + 0.7f, z.To - 0.7f));
    }

    /// <summary>Adds the front of a drawer or door, which stands out a little, with its handle.</summary>
    public BoxModel Drawer(Paint paint, Paint handle, (float From, float To) x, (float From, float To) y, float z)
    {
        var (middle, top) = ((x.From + x.To) / 2, y.To - 1.2f);
        return Box(paint, x, y, (z, z + 0.5f))
            .Box(handle, (middle - 1.25f, middle + 1.25f), (top - 0.7f, top), (z + 0.5f, z + 1.1f));
    }

    /// <summary>
    /// Returns the visible sides of the boxes. Throws if two sides would flicker, or if a part stands in the cell of another
    /// block.
    /// </summary>
    public List<ModelFace> Faces()
    {
        var all = _boxes.SelectMany(box => BoxFaces.All.Select(side => ModelFace.Of(box, side))).ToList();
        var seen = all.Where(face => !all.Any(face.IsCoveredBy)).ToList();
        for (var i = 0; i < seen.Count; i++)
        {
            for (var other = 0; other < i; other++)
            {
                if (seen[i].FlickersWith(seen[other]))
                    throw new InvalidDataException($"two faces flicker at {seen[i].Extent()} and {seen[other].Extent()}");
            }
        }

        if (Cells is { } cells)
            CheckExtent(ModelFace.ExtentOf(seen), cells);
        return seen;
    }

    private static void CheckExtent((Vector3 Min, Vector3 Max) extent, (Vector3 Min, Vector3 Max) cells)
    {
        const float Slack = 0.01f;
        var (min, max) = extent;
        var (first, last) = (cells.Min * UnitsPerBlock, (cells.Max + Vector3.One) * UnitsPerBlock);
        if (Vector3.Min(min + new Vector3(Slack), first) != first || Vector3.Max(max - new Vector3(Slack), last) != last)
            throw new InvalidDataException($"reaches from {min} to {max}, out of its cells");

        // The game's collision box of a model that reaches beyond its own cell lies around the middle of all its cells.
        var isLarge = cells.Min.X < 0 && cells.Max.X > 0 || cells.Min.Z < 0 && cells.Max.Z > 0;
        if (isLarge && Vector3.Distance(min + max, first + last) > Slack)
            throw new InvalidDataException($"reaches from {min} to {max}, not around the middle of its cells");
    }
}
