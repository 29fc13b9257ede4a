namespace VoxelEngine;

/// <summary>Where a character meets an obstacle: a point on each of them.</summary>
public struct Contact(Vector3 blockPoint, Vector3 characterPoint)
{
    /// <summary>The point of the obstacle that is nearest to the character's axis.</summary>
    public Vector3 blockPoint = blockPoint;

    /// <summary>First a point on the axis, later one on the character's surface.</summary>
    public Vector3 characterPoint = characterPoint;

    /// <summary>What moves the character's point onto the obstacle's.</summary>
    public readonly Vector3 delta => blockPoint - characterPoint;

    public readonly Vector3 normal => VEMath.Normalize(delta);

    public readonly float sqrDistance => delta.LengthSquared();

    /// <summary>
    /// The one nearer to the axis; of two equally near ones the higher, so that somebody who stands on a floor of many
    /// cells always meets the same kind of contact.
    /// </summary>
    public static Contact ClosestToLine(Contact a, Contact b)
    {
        var distanceA = a.sqrDistance;
        var distanceB = b.sqrDistance;
        var tolerance = MathF.Max(1e-6f * MathF.Max(distanceA, distanceB), 8 * float.Epsilon);
        if (MathF.Abs(distanceA - distanceB) < tolerance)
            return a.characterPoint.Y > b.characterPoint.Y ? a : b;
        return distanceA < distanceB ? a : b;
    }

    /// <summary>
    /// Moves the character's point from the axis to the surface of a capsule of that radius: the difference is then what
    /// pushes the character out. Null when the obstacle does not reach inside.
    /// </summary>
    public static Contact? MovePointToCapsuleEdge(float radius, Contact contact)
    {
        if (contact.sqrDistance >= radius * radius)
            return null;
        contact.characterPoint += contact.normal * radius;
        return contact;
    }
}
