namespace VoxelEngine;

/// <summary>Where a body meets a box.</summary>
public static class BoxCharacterCollision
{
    /// <summary>Whoever leans against a wall does not reach into it, whatever rounding says.</summary>
    private const float MinOverlap = 0.001f;

    /// <summary>The contact with a whole cell, or null when the body does not reach into it.</summary>
    public static Contact? GetContact(Vector3i blockPos, CharacterCollider collider) =>
        GetContact(blockPos, blockPos + Vector3i.one, collider);

    /// <summary>The contact with a box, or null when the body does not reach into it.</summary>
    public static Contact? GetContact(Vector3 min, Vector3 max, CharacterCollider collider)
    {
        var contact = GetContact(Box.MinMax(min, max), collider.bottomSphereCenter, collider.topSphereCenter.Y);
        return Contact.MovePointToCapsuleEdge(collider.radius - MinOverlap, contact);
    }

    /// <summary>Where a box is nearest to the axis of a body, at the height of the box's top.</summary>
    /// <param name="bottom">The lower end of the axis.</param>
    /// <param name="top">The height of its upper end.</param>
    public static Contact GetContact(in Box box, Vector3 bottom, float top)
    {
        var onAxis = bottom with { Y = Math.Clamp(box.max.Y, bottom.Y, MathF.Max(bottom.Y, top)) };
        return new Contact(Vector3.Max(Vector3.Min(onAxis, box.max), box.min), onAxis);
    }
}
