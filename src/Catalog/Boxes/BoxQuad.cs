namespace Quorvanel.Catalog;

/// <summary>
/// The corners of one side of a box, clockwise seen from outside. The lower left corner of its texture lies at the first one.
/// </summary>
public readonly record struct BoxQuad(Vector3 LowerLeft, Vector3 UpperLeft, Vector3 UpperRight, Vector3 LowerRight)
{
    private static readonly Vector3[] _normals =
        [Vector3.UnitZ, -Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY];

    public static Vector3 NormalOf(VEBoxSide side) => _normals[(int)side];

    public static BoxQuad Of(Vector3 min, Vector3 max, VEBoxSide side) => side switch
    {
        VEBoxSide.Front => new(max with { Y = min.Y }, max, max with { X = min.X }, min with { Z = max.Z }),
        VEBoxSide.Back => new(min, min with { Y = max.Y }, max with { Z = min.Z }, min with { X = max.X }),
        VEBoxSide.Right => new(min with { X = max.X }, max with { Z = min.Z }, max, max with { Y = min.Y }),
        VEBoxSide.Left => new(min with { Z = max.Z }, max with { X = min.X }, min with { Y = max.Y }, min),
        VEBoxSide.Top => new(min with { Y = max.Y }, max with { X = min.X }, max, max with { Z = min.Z }),
        VEBoxSide.Bottom => new(min with { X = max.X }, max with { Y = min.Y }, min with { Z = max.Z }, min),
        _ => throw new ArgumentOutOfRangeException(nameof(side)),
    };
}
