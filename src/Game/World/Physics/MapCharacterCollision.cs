namespace VoxelEngine;

/// <summary>Pushes a body out of the blocks that it has moved into.</summary>
public static class MapCharacterCollision
{
    /// <summary>In a corner there are two walls and the floor, and in a narrow one they push to and fro.</summary>
    private const int MostPasses = 6;

    /// <summary>What is lower belongs to the floor.</summary>
    private const float LowestStep = 0.05f;

    /// <summary>A foot that gets less far over an edge only touches it, whatever rounding says.</summary>
    private const float LeastFoothold = 0.01f;

    /// <summary>So far behind an edge is what lies there, and no longer the edge.</summary>
    private const float Beyond = 0.01f;

    public static void Collision(Map map, CharacterCollider character, float stepOver)
    {
        for (var pass = 0; pass < MostPasses; pass++)
        {
            var found = GetClosestContact(map, character.position, character.radius, character.height);
            // A door that closed around the body pushes nowhere. It must not hide the floor, or he would fall through it.
            if (found is { sqrDistance: 0 } inside && !CanStepOnto(map, character, inside.blockPoint, stepOver))
                found = GetClosestContact(map, character.position, character.radius, character.height, ignoresInside: true);
            if (found is not { } contact)
                return;
            var normal = contact.normal;
            var way = (character.position - contact.blockPoint) with { Y = 0 };
            var foothold = MathF.Sqrt(MathF.Max(0, character.radius * character.radius - way.LengthSquared()));
            if (foothold > LeastFoothold && CanStepOnto(map, character, contact.blockPoint, stepOver))
                // Straight up onto the step; on the floor nothing slides aside.
                contact.characterPoint = contact.blockPoint with { Y = character.bottomSphereCenter.Y - foothold };
            else if (normal.Y > 0 && way != Vector3.Zero)
                // Straight back as from a wall, or the rounded foot would hang on the edge.
                contact.characterPoint = contact.blockPoint - (Vector3.Normalize(way) * character.radius - way);
            character.position += contact.delta;
            character.OnCollision(contact.characterPoint, normal);
        }
    }

    private static bool CanStepOnto(Map map, CharacterCollider character, Vector3 step, float stepOver)
    {
        var height = step.Y - character.position.Y;
        return height < LowestStep || height <= stepOver && HasRoomOnStep(map, character, step) && HasRoomAbove(map, character, height);
    }

    /// <summary>Whether the body could stand on a step, or whether that is the floor of a gap that is too low.</summary>
    private static bool HasRoomOnStep(Map map, CharacterCollider character, Vector3 step)
    {
        var inward = VEMath.Normalize((step - character.position) with { Y = 0 });
        var room = character.height;
        MapRaycast.Raycast(map, new Ray(step + (inward + Vector3.UnitY) * Beyond, Vector3.UnitY), ref room);
        return room >= character.height;
    }

    /// <summary>Whether the head has room once the body is lifted. Else it would be pushed up and down without end.</summary>
    private static bool HasRoomAbove(Map map, CharacterCollider character, float lift)
    {
        var headSize = 2 * character.radius;
        var chin = character.position + new Vector3(0, lift + character.height - headSize, 0);
        return GetClosestContact(map, chin, character.radius, headSize) is not { normal.Y: < 0 };
    }

    /// <param name="ignoresInside">Whether blocks that the axis of the body goes through do not count.</param>
    private static Contact? GetClosestContact(Map map, Vector3 feet, float radius, float height, bool ignoresInside = false)
    {
        var first = Vector3i.Floor(feet - new Vector3(radius, 0, radius));
        var last = Vector3i.Ceil(feet + new Vector3(radius, height, radius));
        var bottom = feet + new Vector3(0, radius, 0);
        var top = feet.Y + height - radius;

        Contact? best = null;
        for (var x = first.x; x <= last.x; x++)
        {
            for (var y = first.y; y <= last.y; y++)
            {
                for (var z = first.z; z <= last.z; z++)
                {
                    var cell = map.GetBlock(x, y, z);
                    if (cell.hasValue && BlockCharacterCollision.GetContact(map, cell, new Vector3i(x, y, z), bottom, top) is { } contact
                        && !(ignoresInside && contact.sqrDistance == 0))
                    {
                        best = best is { } other ? Contact.ClosestToLine(other, contact) : contact;
                    }
                }
            }
        }
        return best is { } closest ? Contact.MovePointToCapsuleEdge(radius, closest) : null;
    }
}
