namespace VoxelEngine;

/// <summary>The contact of a character with an obstacle, as a point on each of them.</summary>
public struct Contact(Vector3 blockPoint, Vector3 characterPoint)
{
    /// <summary>The point of the obstacle that is nearest to the character's axis.</summary>
    public Vector3 blockPoint = blockPoint;

    /// <summary>
    /// The point of the character: first on its axis, and after <see cref="MovePointToCapsuleEdge"/> on its surface.
    /// </summary>
    public Vector3 characterPoint = characterPoint;

    /// <summary>The vector from the character's point to that of the obstacle.</summary>
    public readonly Vector3 delta => blockPoint - characterPoint;

    public readonly Vector3 normal => VEMath.Normalize(delta);

    public readonly float sqrDistance => delta.LengthSquared();

    /// <summary>
    /// Returns the contact that is nearer to the character's axis. Of two equally near ones, the higher is used, so that a
    /// character on a floor of many cells always gets the same kind of contact.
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
    /// Moves the character's point from the axis to the surface of a capsule with the given radius. <see cref="delta"/> is
    /// then the movement that separates the two. Returns null when the obstacle does not reach into the capsule.
    /// </summary>
    public static Contact? MovePointToCapsuleEdge(float radius, Contact contact)
    {
        if (contact.sqrDistance >= radius * radius)
            return null;
        contact.characterPoint += contact.normal * radius;
        return contact;
    }
}
