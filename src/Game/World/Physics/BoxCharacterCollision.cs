namespace VoxelEngine;

/// <summary>Calculates the contact between a character and a box.</summary>
public static class BoxCharacterCollision
{
    /// <summary>
    /// The minimum overlap, which keeps rounding errors from reporting a contact when a character leans against a wall.
    /// </summary>
    private const float MinOverlap = 0.001f;

    /// <summary>Returns the contact with a whole cell, or null when the character does not overlap it.</summary>
    public static Contact? GetContact(Vector3i blockPos, CharacterCollider collider) =>
        GetContact(blockPos, blockPos + Vector3i.one, collider);

    /// <summary>Returns the contact with a box, or null when the character does not overlap it.</summary>
    public static Contact? GetContact(Vector3 min, Vector3 max, CharacterCollider collider)
    {
        var contact = GetContact(Box.MinMax(min, max), collider.bottomSphereCenter, collider.topSphereCenter.Y);
        return Contact.MovePointToCapsuleEdge(collider.radius - MinOverlap, contact);
    }

    /// <summary>Returns the point of a box that is nearest to a character's axis, at the height of the box's top.</summary>
    /// <param name="bottom">The lower end of the character's axis.</param>
    /// <param name="top">The height of the axis's upper end.</param>
    public static Contact GetContact(in Box box, Vector3 bottom, float top)
    {
        var onAxis = bottom with { Y = Math.Clamp(box.max.Y, bottom.Y, MathF.Max(bottom.Y, top)) };
        return new Contact(Vector3.Max(Vector3.Min(onAxis, box.max), box.min), onAxis);
    }
}
