namespace VoxelEngine;

/// <summary>Pushes a body out of the blocks that it has moved into.</summary>
public static class MapCharacterCollision
{
    /// <summary>In a corner there are two walls and the floor, and in a narrow one they push to and fro.</summary>
    private const int MaxPasses = 6;

    /// <summary>What is lower belongs to the floor.</summary>
    private const float MinStep = 0.05f;

    /// <summary>A foot that gets less far over an edge only touches it, whatever rounding says.</summary>
    private const float MinFoothold = 0.01f;

    /// <summary>So far behind an edge is what lies there, and no longer the edge.</summary>
    private const float Beyond = 0.01f;

    public static void Collision(Map map, CharacterCollider character, float stepOver)
    {
        // Counted once, or one step would lead to the next and up a whole wall of ledges.
        var highestStep = character.position.Y + stepOver;
        for (var pass = 0; pass < MaxPasses; pass++)
        {
            var (bottom, top) = (character.bottomSphereCenter, character.topSphereCenter.Y);
            var found = GetClosestContact(map, bottom, top, character.radius);
            // A door that closed around the body pushes nowhere. It must not hide the floor, or he would fall through it.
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
            // Straight up onto the step; on the floor nothing slides aside.
            contact.characterPoint = contact.blockPoint with { Y = character.bottomSphereCenter.Y - foothold };
        else if (normal.Y > 0 && way != Vector3.Zero)
            // Straight back as from a wall, or the rounded foot would hang on the edge.
            contact.characterPoint = contact.blockPoint - (Vector3.Normalize(way) * radius - way);
        character.position += contact.delta;
        character.OnCollision(contact.characterPoint, normal);
    }

    private static bool CanStepOnto(Map map, CharacterCollider character, Contact step, float highestStep)
    {
        var edge = step.blockPoint;
        if (edge.Y - character.position.Y < MinStep)
            return true;
        // A short body meets a bank and a wall alike at the top of its axis: only where they end tells them apart.
        if (edge.Y <= highestStep && edge.Y == character.topSphereCenter.Y)
            edge = GetClosestContact(map, edge, highestStep + Beyond, Beyond)?.blockPoint ?? edge;
        return edge.Y <= highestStep && HasRoomOnStep(map, character, edge)
            && HasRoomAbove(map, character, edge.Y - character.position.Y, step.delta.Length());
    }

    /// <summary>Whether the body could stand on a step, or whether that is the floor of a gap that is too low.</summary>
    private static bool HasRoomOnStep(Map map, CharacterCollider character, Vector3 step)
    {
        var inward = VEMath.Normalize((step - character.position) with { Y = 0 });
        var room = character.height;
        MapRaycast.Raycast(map, new Ray(step + (inward + Vector3.UnitY) * Beyond, Vector3.UnitY), ref room);
        return room >= character.height;
    }

    /// <summary>Whether the head has room all the way up, so that nobody is lifted into a ceiling or through it.</summary>
    private static bool HasRoomAbove(Map map, CharacterCollider character, float lift, float stepDistance)
    {
        var head = character.topSphereCenter;
        if (GetClosestContact(map, head, head.Y + lift, character.radius) is not { } above)
            return true;
        // A wall that the body leans against is beside it, and no nearer than the step: else it had been met first.
        return above.delta.Y <= 0 && above.delta.Length() > stepDistance - Beyond;
    }

    /// <summary>Where the blocks come nearest to an upright axis; null if none comes within the radius.</summary>
    /// <param name="ignoresInside">Whether blocks that the axis goes through do not count.</param>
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
