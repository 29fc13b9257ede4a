namespace VoxelEngine;

/// <summary>The body of a moving character: a vertical capsule, whose position is the point between the feet.</summary>
public sealed class CharacterCollider : VEComponent
{
    /// <summary>
    /// The maximum length of a step, relative to the radius. Longer movements are divided, so that fast characters do not
    /// pass through floors and walls.
    /// </summary>
    private const float MaxPieceLength = 0.8f;

    private const float MinSlopeOfGround = 0.001f;

    public float height = 1.65f;
    public float radius = 0.4f;

    /// <summary>The normal of the ground, or zero while the character is in the air.</summary>
    public Vector3 groundNormal { get; private set; }

    /// <summary>
    /// The distance that the character covered in its last movement. During the movement, the distance that is wanted.
    /// </summary>
    public Vector3 delta { get; private set; }

    public bool isGrounded => groundNormal.Y > 0;

    public Vector3 bottomSphereCenter => position + new Vector3(0, radius, 0);
    public Vector3 topSphereCenter => position + new Vector3(0, height - radius, 0);

    /// <summary>Clears the last movement, so that the character has no speed.</summary>
    public void Stop() => delta = Vector3.Zero;

    /// <summary>
    /// Moves the character until blocks stop it. It climbs steps of up to the height <paramref name="stepOver"/>.
    /// </summary>
    public void Move(Map map, Vector3 delta, float stepOver)
    {
        var start = position;
        this.delta = delta;
        groundNormal = Vector3.Zero;
        var pieces = MathF.Max(1, MathF.Ceiling(delta.Length() / (MaxPieceLength * radius)));
        for (var piece = 0; piece < pieces; piece++)
        {
            position += delta / pieces;
            MapCharacterCollision.Collision(map, this, stepOver);
        }

        // The height of a climbed step does not count as speed, nor does being pushed out of a closing door.
        var moved = position - start;
        var up = VEMath.IsZero(moved.Y) ? 0 : moved.Y > 0 ? MathF.Min(moved.Y, delta.Y) : moved.Y;
        this.delta = VEMath.MoveTowards(Vector3.Zero, moved with { Y = 0 }, (delta with { Y = 0 }).Length()) with { Y = up };
    }

    /// <summary>Keeps a character that walks off an edge on the ground if there is a step below, as on stairs.</summary>
    public void StepDown(Map map, float stepOver)
    {
        var way = stepOver;
        if (MapRaycast.Raycast(map, new Ray(position, -Vector3.UnitY), ref way).isEmpty || way > stepOver)
            return;
        var moved = delta;
        Move(map, new Vector3(0, -way, 0), stepOver);
        // The upper step may still support the heel, which also counts as ground.
        groundNormal = Vector3.UnitY;
        delta = moved with { Y = 0 };
    }

    /// <summary>Updates the ground. The flattest of several contacts is the one that the character stands on.</summary>
    public void OnCollision(Vector3 normal)
    {
        if (delta.Y >= 0 || normal.Y <= MathF.Max(MinSlopeOfGround, groundNormal.Y))
            return;
        groundNormal = normal;
    }
}
