using System.Numerics;

namespace Quorvanel.Content;

/// <summary>
/// Builds a figure from joints with boxes on them, all measured at rest: y is up and the figure looks along +z. Whatever is
/// added to the right side (+x) is mirrored to the left, unless <see cref="OnOneSide"/> selected the joint.
/// </summary>
/// <param name="unit">The length of one unit of these measures in the finished model.</param>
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

    /// <summary>Adds a joint and selects it. A joint with "Right" in its name gets a twin on the left.</summary>
    public FigureBuilder Joint(string joint, string? parent, double x, double y, double z)
    {
        var pivot = new Vector3((float)x, (float)y, (float)z);
        _joints.Add((joint, parent, pivot));
        if (TwinOf(joint) != joint)
            _joints.Add((TwinOf(joint), parent == null ? null : TwinOf(parent), pivot with { X = -pivot.X }));
        return On(joint);
    }

    /// <summary>
    /// Selects the joints that are painted by the calls after this one. New boxes are fixed to the first of them.
    /// </summary>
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

    public FigureBuilder Box(Fabric fabric, Extent x, Extent y, Extent z)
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

    /// <summary>Adds a ball: three boxes that cross, so that its edges are cut away.</summary>
    public FigureBuilder Ball(Fabric fabric, Extent x, Extent y, Extent z, float cut = 0.75f) =>
        Box(fabric, x, Inset(y, cut), Inset(z, cut)).Box(fabric, Inset(x, cut), y, Inset(z, cut))
            .Box(fabric, Inset(x, cut), Inset(y, cut), z);

    /// <summary>Adds a round horizontal plate about the vertical axis.</summary>
    public FigureBuilder Disc(Fabric fabric, double radius, Extent y) =>
        Box(fabric, radius, y, radius * 0.55).Box(fabric, radius * 0.55, y, radius).Box(fabric, radius * 0.82, y, radius * 0.82);

    /// <summary>
    /// Turns the last box about its middle, in degrees: its top leans forward, its front turns to the right, its top tilts
    /// outward.
    /// </summary>
    public FigureBuilder Turn(float lean, float turn = 0, float tilt = 0)
    {
        var radians = Vector3.DegreesToRadians(new Vector3(lean, turn, tilt));
        _latest[0].Rotation = Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, -radians.Z);
        if (_latest is [_, var twin])
            twin.Rotation = Quaternion.CreateFromYawPitchRoll(-radians.Y, radians.X, radians.Z);
        return this;
    }

    /// <summary>Paints the existing boxes of the selected joints, within a region.</summary>
    public FigureBuilder Dye(Fabric fabric, Extent x, Extent y, Extent z) =>
        Dye(fabric, point => x.Contains(point.X) && y.Contains(point.Y) && z.Contains(point.Z));

    public FigureBuilder Dye(Fabric fabric, Predicate<Vector3> covers)
    {
        var mirrors = _mirrors;
        string[] joints = mirrors ? [.. _chosen, .. _chosen.Select(TwinOf)] : _chosen;
        foreach (var box in _boxes.Where(box => joints.Contains(box.Joint)))
            box.Dye(point => covers(point) || mirrors && covers(point with { X = -point.X }), fabric);
        return this;
    }

    /// <summary>Paints the existing boxes of the selected joints all round, between two heights.</summary>
    public FigureBuilder Band(Fabric fabric, double from, double to) => Dye(fabric, Extent.Whole, (from, to), Extent.Whole);

    private static string TwinOf(string joint) => joint.Replace("Right", "Left");

    private static Extent Inset(Extent reach, float by) => new(reach.From + by, reach.To - by);
}
