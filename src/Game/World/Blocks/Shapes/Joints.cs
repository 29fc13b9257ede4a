namespace VoxelEngine;

/// <summary>The sides on which a cell is connected to its neighbours, as a bit for each side.</summary>
public readonly record struct Joints(int Bits)
{
    private static readonly BoxSide[] _allSides = Enum.GetValues<BoxSide>();

    public bool this[BoxSide side] => (Bits >> (int)side & 1) != 0;

    public int Count => BitOperations.PopCount((uint)Bits);

    /// <summary>Whether there are exactly two connections, on opposite sides.</summary>
    public bool AreStraight => Count == 2 && (this[BoxSide.Front] == this[BoxSide.Back]);

    public static Joints On(params BoxSide[] sides) => new(sides.Sum(side => 1 << (int)side));

    /// <summary>Creates the shapes of a block for all combinations of connections on its first sides.</summary>
    public static CellShape[] Model(int sides, Func<Joints, CellShape> model) =>
        [.. Enumerable.Range(0, 1 << sides).Select(bits => model(new Joints(bits)))];

    /// <summary>Returns the parts of an arm, which faces the front, for every connected side.</summary>
    public IEnumerable<ShapePart> Arms(params ShapePart[] arm)
    {
        var joints = this;
        return _allSides.Where(side => joints[side]).SelectMany(side => arm.Select(part => part with { Turn = side }));
    }

    /// <summary>
    /// Returns the collision boxes: a beam from back to front and another from left to right, each cut off at the middle on
    /// sides without a connection. Without any connection, only the middle of the beam is left.
    /// </summary>
    public Box[] Cut(Box beam)
    {
        if (Bits == 0)
            return [beam with { min = beam.min with { Z = beam.min.X }, max = beam.max with { Z = beam.max.X } }];
        var boxes = new List<Box>();
        if (this[BoxSide.Back] || this[BoxSide.Front])
            boxes.Add(Cut(beam, this[BoxSide.Back], this[BoxSide.Front]));
        if (this[BoxSide.Left] || this[BoxSide.Right])
            boxes.Add(Cut(beam, this[BoxSide.Left], this[BoxSide.Right]).TransformBox(BoxSide.Right));
        return [.. boxes];
    }

    private static Box Cut(Box beam, bool keepsBack, bool keepsFront) => Box.MinMax(
        keepsBack ? beam.min : beam.min with { Z = 0.5f },
        keepsFront ? beam.max : beam.max with { Z = 0.5f });
}
