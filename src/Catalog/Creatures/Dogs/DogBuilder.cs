namespace Quorvanel.Catalog;

/// <summary>
/// Builds the shape of a breed of dogs. Boxes are given where they are on the standing dog, and are fixed to the last part so
/// that they follow it into the other poses.
/// </summary>
internal sealed class DogBuilder(CreatureBuilder shape, IReadOnlyDictionary<string, PartPlacement> standing, TailChain? chain)
{
    private const double NeckPitch = 22;

    private PartPlacement _part;
    private int _boxCount;
    private (double Top, double Front, BoxSize Size) _head;
    private double _shoulders;

    /// <summary>
    /// The growth of the next box: each is slightly thinner than the last, so that no two faces lie in one plane and flicker.
    /// </summary>
    private double NextGrowth => -0.003 * _boxCount++;

    /// <summary>Begins a part of the dog, to which boxes can be added in the part's own space.</summary>
    public CreatureBuilder Part(string name, string? on = null)
    {
        _part = standing[name];
        return shape.Part(name, _part, on);
    }

    public DogBuilder Chest(double top, double front, BoxSize size)
    {
        _shoulders = top;
        Part("mane");
        return Block("chest", top, front, size);
    }

    public DogBuilder Body(double top, double front, BoxSize size)
    {
        Part("body");
        return Block("body", top, front, size);
    }

    /// <summary>Adds the skull, a neck that leads to the chest, and a collar around the neck.</summary>
    public DogBuilder Head(double top, double front, BoxSize size)
    {
        _head = (top, front, size);
        var (width, depth) = (size.Width - 1, size.Depth);
        var (y, z) = (top + 1.5, front + size.Depth / 2.0 + 0.2);
        Part("nape");
        Hanging("neck", (0, y, z), (width, (int)Math.Ceiling(_shoulders - y) + 4, depth), NeckPitch);

        var toChin = size.Height - 1.5;
        var collar = (0, y + toChin, z + toChin * Math.Tan(double.DegreesToRadians(NeckPitch)));
        Part("collar");
        Hanging("collar", collar, (width + 1, 1, depth + 1), NeckPitch);
        Fix("tag", collar, (-0.5, 0.6, -depth / 2.0 - 1), (1, 1, 1), (NeckPitch, 0, 0));
        Part("head");
        return Block("head", top, front, size);
    }

    /// <summary>Adds a snout in front of the skull, level with the chin or higher by the lift.</summary>
    public DogBuilder Snout(BoxSize size, double lift = 0) =>
        Block("snout", _head.Top + _head.Size.Height - size.Height - lift, _head.Front - size.Depth + 1, size);

    /// <summary>Adds lips that hang at both sides of a snout of the given width.</summary>
    public DogBuilder Jowls(BoxSize size, double snoutWidth, double drop = 1) => Hanging(
        "jowl", (snoutWidth / 2 + 0.1, _head.Top + _head.Size.Height + drop - size.Height, _head.Front - size.Depth / 2.0 + 0.6),
            size);

    /// <summary>Adds ears that hang beside the skull.</summary>
    public DogBuilder DropEars(BoxSize size, double splay = 10, double lower = 0.3) =>
        Hanging("ear", (_head.Size.Width / 2.0 + 0.3, _head.Top + lower, _head.Front + _head.Size.Depth / 2.0 + 0.3), size,
            splay: splay);

    /// <summary>Adds ears that stand on the skull: at least two pixels wide, with a narrower tip.</summary>
    public DogBuilder PrickEars(int width, int height, int tip, double splay = 8)
    {
        var root = ((_head.Size.Width - width) / 2.0 + 0.1, _head.Top + 0.6, _head.Front + _head.Size.Depth - 1.5);
        Fix("ear", root, (-width / 2.0, -height, -0.5), (width, height, 1), (0, 0, splay));
        return Fix("earTip", root, ((1 - width) / 2.0, -height - tip, -0.5), (width - 1, tip, 1), (0, 0, splay));
    }

    /// <summary>Adds four legs that reach the ground, each with a paw.</summary>
    /// <param name="more">Adds boxes to a right leg. It is called with the distance from the hip down to the ground.</param>
    public DogBuilder Legs(int thickness = 2, Action<CreatureBuilder, double>? more = null)
    {
        (string Right, string Left, string Box)[] pairs = [("legRF", "legLF", "frontLeg"), ("legRR", "legLR", "hindLeg")];
        foreach (var (right, left, box) in pairs)
        {
            var reach = CreatureShape.Ground - standing[right].Point.Y;
            var length = (int)Math.Ceiling(reach) + 1;
            var half = thickness / 2.0;
            Part(right)
                .Box(box, (-half, reach - length, -half), (thickness, length, thickness), grow: NextGrowth)
                .Box("paw", (-half, reach - 1, -half - 0.7), (thickness, 1, 1), grow: NextGrowth);
            more?.Invoke(shape, reach);
            shape.Opposite(left);
        }
        return this;
    }

    /// <summary>Adds the breed's tail of several joints.</summary>
    public DogBuilder JointedTail()
    {
        var (width, half) = (chain!.Width, chain.Width / 2.0);
        foreach (var (joint, length) in chain.Lengths.Index())
        {
            var name = joint == chain.Lengths.Length - 1 ? "tailTip" : "tail";
            Part(TailChain.PartName(joint), on: joint == 0 ? null : TailChain.PartName(joint - 1));
            if (length > 0)
                shape.Box(name, (-half, -half, 0), (width, width, length), grow: NextGrowth);
            else
                shape.Box(name, (-half, 0, -half), (width, -length, width), grow: NextGrowth);
        }
        return this;
    }

    /// <summary>Adds a stiff tail, which keeps its form in all poses.</summary>
    /// <param name="pieces">The length of each piece, and its pitch on the standing dog: 90 points back, 180 up.</param>
    public DogBuilder Tail(int width, params (int Length, double Pitch)[] pieces)
    {
        Part("tail");
        return Curl((0, _part.Point.Y, _part.Point.Z), width, pieces);
    }

    /// <summary>Adds a stiff tail to the last part. It begins at the root.</summary>
    public DogBuilder Curl(Xyz root, int width, params (int Length, double Pitch)[] pieces)
    {
        foreach (var (index, (length, pitch)) in pieces.Index())
        {
            Hanging(index == pieces.Length - 1 ? "tailTip" : "tail", root, (width, length, width), pitch);
            var (sin, cos) = Math.SinCos(double.DegreesToRadians(pitch));
            var step = length - 0.3 * width;
            root = (0, root.Y + cos * step, root.Z + sin * step);
        }
        return this;
    }

    /// <summary>Adds a level box in the middle of the dog.</summary>
    public DogBuilder Block(string name, double top, double front, BoxSize size)
    {
        if (_part.Angles != Vector3.Zero)
            return Fix(name, (0, top, front), (-size.Width / 2.0, 0, 0), size, default);
        shape.Box(name, (-size.Width / 2.0, top - _part.Point.Y, front - _part.Point.Z), size, grow: NextGrowth);
        return this;
    }

    /// <summary>
    /// Adds a box that hangs from the middle of its top. If it is not in the middle of the dog, its mirror image is added too.
    /// </summary>
    public DogBuilder Hanging(string name, Xyz from, BoxSize size, double pitch = 0, double splay = 0) =>
        Fix(name, from, (-size.Width / 2.0, 0, -size.Depth / 2.0), size, (pitch, 0, -splay));

    private DogBuilder Fix(string name, Xyz pivot, Xyz corner, BoxSize size, Xyz turn)
    {
        Matrix4x4.Invert(_part.Matrix, out var toPart);
        var at = Vector3.Transform(new Vector3((float)pivot.X, (float)-pivot.Y, (float)pivot.Z), toPart);
        turn.X -= _part.Angles.X;
        if (pivot.X == 0)
            shape.Box(name, corner, size, at: (at.X, -at.Y, at.Z), turn: turn, grow: NextGrowth);
        else
            shape.Pair(name, corner, size, at: (at.X, -at.Y, at.Z), turn: turn, grow: NextGrowth);
        return this;
    }
}
