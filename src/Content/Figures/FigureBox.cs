using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content;

/// <summary>A range along one axis. A single number means a range that reaches that far to both sides of zero.</summary>
internal readonly record struct Extent(float From, float To)
{
    public static readonly Extent Whole = 99;

    public Extent Mirrored => new(-To, -From);

    public static implicit operator Extent(double half) => new((float)-half, (float)half);
    public static implicit operator Extent((double From, double To) ends) => new((float)ends.From, (float)ends.To);

    public bool Contains(float place) => place >= From - 0.001f && place <= To + 0.001f;
}

/// <summary>A painted box of a figure, measured while the figure is at rest.</summary>
internal sealed class FigureBox(string joint, Fabric fabric, Extent x, Extent y, Extent z)
{
    /// <summary>
    /// How much larger a box is made than an earlier one, if their sides lie in one plane and would flicker.
    /// </summary>
    private const float Clearance = 0.04f;

    private readonly List<(Predicate<Vector3> Covers, Fabric Fabric)> _dyes = [];

    public string Joint => joint;
    public Vector3 Min { get; } = new(x.From, y.From, z.From);
    public Vector3 Max { get; } = new(x.To, y.To, z.To);
    public float Growth { get; private set; }

    /// <summary>The rotation of the box about its middle.</summary>
    public Quaternion Rotation { get; set; } = Quaternion.Identity;

    public void Dye(Predicate<Vector3> covers, Fabric dye) => _dyes.Add((covers, dye));

    public SKColor ColorAt(Vector3 point)
    {
        var last = _dyes.FindLastIndex(dye => dye.Covers(point));
        return (last < 0 ? fabric : _dyes[last].Fabric).At(point);
    }

    public void StandClearOf(FigureBox earlier)
    {
        var overlap = Vector3.Min(Max, earlier.Max) - Vector3.Max(Min, earlier.Min);
        var sharesSide = Vector3.EqualsAny(Min, earlier.Min) || Vector3.EqualsAny(Max, earlier.Max);
        if (sharesSide && Vector3.GreaterThanAll(overlap, Vector3.Zero))
            Growth = Math.Max(Growth, earlier.Growth + Clearance);
    }
}
