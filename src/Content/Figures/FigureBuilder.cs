using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Writes a figure as joints with boxes on them, all measured where they are at rest: y is up and the figure looks along +z.
/// What is done to the right side (+x) is done to the left as well, unless <see cref="OnOneSide"/> chose the joint.
/// </summary>
/// <param name="unit">How long one step of the measures is in the finished model.</param>
internal sealed class FigureBuilder(string name, float unit)
{
    private readonly List<(string Name, string? Parent, Vector3 Pivot)> _joints = [];
    private readonly List<FigureBox> _boxes = [];
    private FigureBox[] _latest = [];
    private string[] _chosen = [];
    private bool _mirrors;

    public string Name => name;
    public float Unit => unit;
    public IReadOnlyList<(string Name, string? Parent, Vector3 Pivot)> Joints => _joints;
    public IReadOnlyList<FigureBox> Boxes => _boxes;

    /// <summary>Adds a joint and chooses it. One with "Right" in its name gets a left twin.</summary>
    public FigureBuilder Joint(string joint, string? parent, double x, double y, double z)
    {
        var pivot = new Vector3((float)x, (float)y, (float)z);
        _joints.Add((joint, parent, pivot));
        if (TwinOf(joint) != joint)
            _joints.Add((TwinOf(joint), parent == null ? null : TwinOf(parent), pivot with { X = -pivot.X }));
        return On(joint);
    }

    /// <summary>Chooses the joints whose boxes are dyed from now on. New boxes go on the first.</summary>
    public FigureBuilder On(params string[] joints)
    {
        _chosen = joints;
        _mirrors = true;
        return this;
    }

    public FigureBuilder OnOneSide(params string[] joints)
    {
        _chosen = joints;
        _mirrors = false;
        return this;
    }

    public FigureBuilder Box(Fabric fabric, Reach x, Reach y, Reach z)
    {
        var box = new FigureBox(_chosen[0], fabric, x, y, z);
        _latest = _mirrors && x != x.Mirrored ? [box, new(TwinOf(box.Joint), fabric, x.Mirrored, y, z)] : [box];
        foreach (var added in _latest)
        {
            _boxes.ForEach(added.StandClearOf);
            _boxes.Add(added);
        }
        return this;
    }

    /// <summary>A box with its edges cut away: three that cross.</summary>
    public FigureBuilder Ball(Fabric fabric, Reach x, Reach y, Reach z, float cut = 0.75f) =>
        Box(fabric, x, Inset(y, cut), Inset(z, cut)).Box(fabric, Inset(x, cut), y, Inset(z, cut))
            .Box(fabric, Inset(x, cut), Inset(y, cut), z);

    /// <summary>A level slab about the upright axis, with its corners cut away.</summary>
    public FigureBuilder Disc(Fabric fabric, double radius, Reach y) =>
        Box(fabric, radius, y, radius * 0.55).Box(fabric, radius * 0.55, y, radius).Box(fabric, radius * 0.82, y, radius * 0.82);

    /// <summary>Turns the last box about its middle: its top forward, its front to the right, its top outward.</summary>
    public FigureBuilder Turn(float lean, float turn = 0, float tilt = 0)
    {
        var radians = Vector3.DegreesToRadians(new Vector3(lean, turn, tilt));
        _latest[0].Rotation = Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, -radians.Z);
        if (_latest is [_, var twin])
            twin.Rotation = Quaternion.CreateFromYawPitchRoll(-radians.Y, radians.X, radians.Z);
        return this;
    }

    /// <summary>Paints over what the chosen joints have so far, within a region.</summary>
    public FigureBuilder Dye(Fabric fabric, Reach x, Reach y, Reach z) =>
        Dye(fabric, point => x.Holds(point.X) && y.Holds(point.Y) && z.Holds(point.Z));

    public FigureBuilder Dye(Fabric fabric, Predicate<Vector3> covers)
    {
        var mirrors = _mirrors;
        string[] joints = mirrors ? [.. _chosen, .. _chosen.Select(TwinOf)] : _chosen;
        foreach (var box in _boxes.Where(box => joints.Contains(box.Joint)))
            box.Dye(point => covers(point) || mirrors && covers(point with { X = -point.X }), fabric);
        return this;
    }

    /// <summary>Paints all round, between two heights.</summary>
    public FigureBuilder Band(Fabric fabric, double from, double to) => Dye(fabric, Reach.Whole, (from, to), Reach.Whole);

    private static string TwinOf(string joint) => joint.Replace("Right", "Left");

    private static Reach Inset(Reach reach, float by) => new(reach.From + by, reach.To - by);
}
