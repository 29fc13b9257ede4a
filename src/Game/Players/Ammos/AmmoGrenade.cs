namespace Quorvanel;

public enum GrenadeCategory
{
    Explorsion = 0,
    Flash = 1,
    Smoke = 2,
}

/// <summary>A grenade. It flies through players, bounces off blocks, and explodes when its time is over.</summary>
public sealed class AmmoGrenade() : AmmoBase(MaxThrowSpeed, damage: 0, life: 3.5f)
{
    private const float MinThrowSpeed = 26.45f, MaxThrowSpeed = 41.23f;
    private const float BlastRadius = 4, BlastDamage = 260;

    /// <summary>
    /// The share of the speed that remains after a bounce, and the share of the spin that remains after a frame.
    /// </summary>
    private const float Bounciness = 0.333f, SpinKept = 0.98f;

    private const float RestingSpeedSquared = 0.5f;

    /// <summary>The distance from the last bounce below which a bounce makes no sound.</summary>
    private const float SilentBounce = 0.1f;

    private static readonly string[] _sounds = ["grenade-1", "grenade-2", "grenade-3"];

    /// <summary>The kind of grenade. Only the explosive one has an effect at the end.</summary>
    public GrenadeCategory category;

    private GameObject? _grenade;
    private Vector3 _rotateVector, _lastCollisionPosition;

    /// <summary>Finds the grenade's model, which must already be its child.</summary>
    protected override void InitVEComponent() => _grenade = Transform.Find("Model")?.GameObject;

    public override void Launch(Vector3 position, Vector3 forward, PlayerBase owner)
    {
        base.Launch(position, forward, owner);
        movementDelta = forward * GameRandom.Shared.Between(MinThrowSpeed, MaxThrowSpeed);
        _lastCollisionPosition = position;
        _rotateVector = new Vector3(160, 90, 160);
        _grenade?.IsActive = false;
    }

    /// <summary>Replaces the random velocity by the one in the thrower's game.</summary>
    public void Throw(Vector3 velocity) => movementDelta = velocity;

    protected override void OnItemUpdated()
    {
        _grenade?.IsActive = true;
        RotateArroundSelf(_rotateVector * Time.Delta);
        _rotateVector *= SpinKept;
    }

    protected override void Collide(Map map, Ray ray, float distance)
    {
        if (MapRaycast.Raycast(map, ray, distance, out var point, out var normal) is { hasValue: true } block)
            OnHitBlock(new HitBlockInformation(block, point, normal), ray.Direction);
    }

    protected override void OnHitBlock(HitBlockInformation hit, Vector3 direction)
    {
        movementDelta = Vector3.Reflect(movementDelta, hit.Normal) * Bounciness;
        // The grenade moves back on its own path, because in a corner any other direction may lead into the next wall.
        position = hit.Position - direction * 0.01f;
        if (Vector3.Distance(position, _lastCollisionPosition) >= SilentBounce)
            VEAudioPlayer.instance?.Play3DSound("thud", hit.Position);
        _lastCollisionPosition = position;
        if (hit.Normal == Vector3.UnitY && movementDelta.LengthSquared() <= RestingSpeedSquared)
            movementDelta = _rotateVector = Vector3.Zero;
    }

    protected override void OnItemDestroyed()
    {
        if (category != GrenadeCategory.Explorsion)
            return;
        var blast = Blast.Show(_sounds, position, Vector3.UnitY);
        for (var i = 0; i < Blast.Clouds; i++)
        {
            var offset = GameRandom.Shared.InsideSphere() * 2;
            blast.AddCloud(position + offset with { Y = MathF.Abs(offset.Y) });
        }
        DamageAround(BlastRadius, BlastDamage);
    }
}
