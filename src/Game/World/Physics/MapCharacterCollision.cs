namespace VoxelEngine;

/// <summary>Pushes a body out of the blocks that it has moved into.</summary>
public static class MapCharacterCollision
{
    /// <summary>In a corner there are two walls and the floor.</summary>
    private const int Passes = 3;

    /// <summary>What is lower belongs to the floor.</summary>
    private const float LowestStep = 0.05f;

    /// <summary>A foot that gets less far over an edge only touches it, whatever rounding says.</summary>
    private const float LeastFoothold = 0.01f;

    public static void Collision(Map map, CharacterCollider character, float stepOver)
    {
        for (var pass = 0; pass < Passes; pass++)
        {
            if (GetClosestContact(map, character.position, character.radius, character.height) is not { } contact)
                return;
            var normal = contact.normal;
            var step = contact.blockPoint.Y - character.position.Y;
            var depth = GetDepthOfFoot(character, contact.blockPoint);
            if (step <= stepOver && depth > LeastFoothold && (step < LowestStep || HasRoomAbove(map, character, contact.blockPoint)))
                // A push straight up lifts the body onto a step, and never slides it along the floor.
                contact.characterPoint = contact.blockPoint with { Y = character.bottomSphereCenter.Y - depth };
            character.position += contact.delta;
            character.OnCollision(contact.characterPoint, normal);
        }
    }

    /// <summary>How far the rounded foot hangs down below its middle, straight above or below a point.</summary>
    private static float GetDepthOfFoot(CharacterCollider character, Vector3 point)
    {
        var (x, z) = (character.position.X - point.X, character.position.Z - point.Z);
        return MathF.Sqrt(MathF.Max(0, character.radius * character.radius - x * x - z * z));
    }

    /// <summary>Whether the head has room once the body stands on a step. Else it would be pushed up and down without end.</summary>
    private static bool HasRoomAbove(Map map, CharacterCollider character, Vector3 step)
    {
        var headSize = 2 * character.radius;
        var chin = step + new Vector3(0, character.height - headSize, 0);
        return GetClosestContact(map, chin, character.radius, headSize) is not { normal.Y: < 0 };
    }

    private static Contact? GetClosestContact(Map map, Vector3 feet, float radius, float height)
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
                    if (cell.hasValue && BlockCharacterCollision.GetContact(map, cell, new Vector3i(x, y, z), bottom, top) is { } contact)
                        best = best is { } other ? Contact.ClosestToLine(other, contact) : contact;
                }
            }
        }
        return best is { } closest ? Contact.MovePointToCapsuleEdge(radius, closest) : null;
    }
}
