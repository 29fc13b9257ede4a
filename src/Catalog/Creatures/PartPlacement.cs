namespace Quorvanel.Catalog;

/// <summary>
/// Where a part of a creature stands in its parent. Creatures are measured in pixels of their skin: y grows downward, the
/// ground is at y 24, the face looks along -z, and the right side lies at -x.
/// </summary>
/// <param name="Point">The point about which the part turns.</param>
/// <param name="Angles">
/// The degrees by which the part turns about z, then x, then y. A positive x lowers what lies in front.
/// </param>
public readonly record struct PartPlacement(Vector3 Point, Vector3 Angles)
{
    /// <summary>The matrix from the part's space to its parent's, both with y upward, as in meshes.</summary>
    public Matrix4x4 Matrix =>
        Matrix4x4.CreateFromYawPitchRoll(
            float.DegreesToRadians(Angles.Y), float.DegreesToRadians(-Angles.X), float.DegreesToRadians(-Angles.Z))
        * Matrix4x4.CreateTranslation(Point.X, -Point.Y, Point.Z);

    /// <summary>The mirrored placement, on the other side of the body.</summary>
    public PartPlacement Mirrored => new(Point with { X = -Point.X }, new Vector3(Angles.X, -Angles.Y, -Angles.Z));

    // The text of a record contains all its properties: the mirrored placement, that one's mirrored placement, and so on.
    public override string ToString() => $"{Point} {Angles}";
}
