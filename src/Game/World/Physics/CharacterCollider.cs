namespace VoxelEngine;

/// <summary>
/// The body of somebody who moves through the world: an upright capsule. Its position is the point between the feet.
/// </summary>
public sealed class CharacterCollider : VEComponent
{
    /// <summary>In radii. Longer ways are gone in pieces, or a fast body would pass through floors and walls.</summary>
    private const float MaxPieceLength = 0.8f;

    private const float MinSlopeOfGround = 0.001f;

    public float height = 1.65f;
    public float radius = 0.4f;

    /// <summary>Where the body stands; only while <see cref="isGrounded"/>.</summary>
    public Vector3 groundPoint { get; private set; }

    /// <summary>Zero while the body is in the air.</summary>
    public Vector3 groundNormal { get; private set; }

    /// <summary>How far the last move should have gone while it runs, then how far it went.</summary>
    public Vector3 delta { get; private set; }

    public bool isGrounded => groundNormal.Y > 0;

    public Vector3 bottomSphereCenter => position + new Vector3(0, radius, 0);
    public Vector3 topSphereCenter => position + new Vector3(0, height - radius, 0);

    /// <summary>As if it had not moved in its last step.</summary>
    public void Stop() => delta = Vector3.Zero;

    /// <summary>Moves as far as the blocks let it, and onto what is not higher than <paramref name="stepOver"/>.</summary>
    public void Move(Map map, Vector3 delta, float stepOver)
    {
        var start = position;
        this.delta = delta;
        groundPoint = groundNormal = Vector3.Zero;
        var pieces = MathF.Max(1, MathF.Ceiling(delta.Length() / (MaxPieceLength * radius)));
        for (var piece = 0; piece < pieces; piece++)
        {
            position += delta / pieces;
            MapCharacterCollision.Collision(map, this, stepOver);
        }

        // Climbing a step is no jump, and being pushed out of a closing door no run: neither counts as speed.
        var moved = position - start;
        var up = VEMath.IsZero(moved.Y) ? 0 : moved.Y > 0 ? MathF.Min(moved.Y, delta.Y) : moved.Y;
        this.delta = VEMath.MoveTowards(Vector3.Zero, moved with { Y = 0 }, (delta with { Y = 0 }).Length()) with { Y = up };
    }

    /// <summary>Keeps whoever walks off an edge on the ground if it goes on right below, as on stairs.</summary>
    public void StepDown(Map map, float stepOver)
    {
        var way = stepOver;
        if (MapRaycast.Raycast(map, new Ray(position, -Vector3.UnitY), ref way).isEmpty || way > stepOver)
            return;
        var moved = delta;
        Move(map, new Vector3(0, -way, 0), stepOver);
        // The upper step may still hold the heel: that is ground, too.
        groundPoint = position;
        groundNormal = Vector3.UnitY;
        delta = moved with { Y = 0 };
    }

    /// <summary>Takes note of the ground. Of several contacts the flattest is what the body stands on.</summary>
    public void OnCollision(Vector3 point, Vector3 normal)
    {
        if (delta.Y >= 0 || normal.Y <= MathF.Max(MinSlopeOfGround, groundNormal.Y))
            return;
        groundPoint = point;
        groundNormal = normal;
    }
}
