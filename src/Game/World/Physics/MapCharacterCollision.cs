namespace VoxelEngine;

/// <summary>Pushes a character out of the blocks that it overlaps.</summary>
public static class MapCharacterCollision
{
    /// <summary>
    /// The maximum number of corrections per step. A corner has two walls and a floor, and in a narrow
    /// one they push back and forth.
    /// </summary>
    private const int MaxPasses = 6;

    /// <summary>The minimum height of a step. Everything lower counts as the floor.</summary>
    private const float MinStep = 0.05f;

    /// <summary>
    /// The minimum overlap of a foot and an edge that the character can step on. Less may be a rounding error.
    /// </summary>
    private const float MinFoothold = 0.01f;

    /// <summary>The distance from an edge at which the space behind it is tested.</summary>
    private const float Beyond = 0.01f;

    public static void Collision(Map map, CharacterCollider character, float stepOver)
    {
        // The limit is calculated once. Otherwise, each step would lead to the next, up a whole wall of ledges.
        var highestStep = character.position.Y + stepOver;
        for (var pass = 0; pass < MaxPasses; pass++)
        {
            var (bottom, top) = (character.bottomSphereCenter, character.topSphereCenter.Y);
            var found = GetClosestContact(map, bottom, top, character.radius);
            // A door that has closed around the character has no direction to push in. It is ignored, so that the floor is
            // found and the character does not fall through it.
            if (found is { sqrDistance: 0 } inside && !CanStepOnto(map, character, inside, highestStep))
                found = GetClosestContact(map, bottom, top, character.radius, ignoresInside: true);
            if (found is not { } closest)
                return;
            PushOut(map, character, closest, highestStep);
        }
    }

    private static void PushOut(Map map, CharacterCollider character, Contact closest, float highestStep)
    {
        var radius = character.radius;
        var contact = Contact.MovePointToCapsuleEdge(radius, closest)!.Value;
        var normal = contact.normal;
        var way = (character.position - contact.blockPoint) with { Y = 0 };
        var foothold = MathF.Sqrt(MathF.Max(0, radius * radius - way.LengthSquared()));
        if (foothold > MinFoothold && CanStepOnto(map, character, closest, highestStep))
            // Lift the character vertically onto the step. On the floor, this also prevents sliding.
            contact.characterPoint = contact.blockPoint with { Y = character.bottomSphereCenter.Y - foothold };
        else if (normal.Y > 0 && way != Vector3.Zero)
            // Push the character back horizontally, as from a wall. Otherwise, the rounded foot would get stuck on the edge.
            contact.characterPoint = contact.blockPoint - (Vector3.Normalize(way) * radius - way);
        character.position += contact.delta;
        character.OnCollision(normal);
    }

    private static bool CanStepOnto(Map map, CharacterCollider character, Contact step, float highestStep)
    {
        var edge = step.blockPoint;
        if (edge.Y - character.position.Y < MinStep)
            return true;
        // For a short character, the nearest point of a step and that of a wall are both at the top of its axis. Only the
        // height of the obstacle distinguishes them.
        if (edge.Y <= highestStep && edge.Y == character.topSphereCenter.Y)
            edge = GetClosestContact(map, edge, highestStep + Beyond, Beyond)?.blockPoint ?? edge;
        return edge.Y <= highestStep && HasRoomOnStep(map, character, edge)
            && HasRoomAbove(map, character, edge.Y - character.position.Y, step.delta.Length());
    }

    /// <summary>Whether the character can stand on a step. False if the space above is too low.</summary>
    private static bool HasRoomOnStep(Map map, CharacterCollider character, Vector3 step)
    {
        var inward = VEMath.Normalize((step - character.position) with { Y = 0 });
        var room = character.height;
        MapRaycast.Raycast(map, new Ray(step + (inward + Vector3.UnitY) * Beyond, Vector3.UnitY), ref room);
        return room >= character.height;
    }

    /// <summary>
    /// Whether there is room for the head on the whole way up, so that the character is not lifted into a ceiling.
    /// </summary>
    private static bool HasRoomAbove(Map map, CharacterCollider character, float lift, float stepDistance)
    {
        var head = character.topSphereCenter;
        if (GetClosestContact(map, head, head.Y + lift, character.radius) is not { } above)
            return true;
        // A wall beside the character does not count. It can't be nearer than the step, or it would have been found first.
        return above.delta.Y <= 0 && above.delta.Length() > stepDistance - Beyond;
    }

    /// <summary>
    /// Returns the contact of all blocks that is nearest to a vertical axis, or null if there is none within the radius.
    /// </summary>
    /// <param name="ignoresInside">Whether to ignore blocks that contain a part of the axis.</param>
    private static Contact? GetClosestContact(Map map, Vector3 bottom, float top, float radius, bool ignoresInside = false)
    {
        var first = Vector3i.Floor(bottom - new Vector3(radius));
        var last = Vector3i.Ceil(bottom with { Y = top } + new Vector3(radius));

        Contact? best = null;
        for (var x = first.x; x <= last.x; x++)
        {
            for (var y = first.y; y <= last.y; y++)
            {
                for (var z = first.z; z <= last.z; z++)
                {
                    var cell = map.GetBlock(x, y, z);
                    if (cell.isEmpty)
                        continue;
                    var found = BlockCharacterCollision.GetContact(map, cell, new Vector3i(x, y, z), bottom, top);
                    if (found is { } contact && (!ignoresInside || contact.sqrDistance > 0))
                        best = best is { } other ? Contact.ClosestToLine(other, contact) : contact;
                }
            }
        }
        return best?.sqrDistance < radius * radius ? best : null;
    }
}
