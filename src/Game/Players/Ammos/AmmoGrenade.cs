namespace Quorvanel;

public enum GrenadeCategory
{
    Explorsion = 0,
    Flash = 1,
    Smoke = 2,
}

/// <summary>It flies through players, bounces off blocks, and goes off wherever it is when its time is up.</summary>
public sealed class AmmoGrenade() : AmmoBase(FastestThrow, damage: 0, life: 3.5f)
{
    private const float SlowestThrow = 26.45f, FastestThrow = 41.23f;
    private const float BlastRadius = 4, BlastDamage = 260;

    /// <summary>The share of its speed that a bounce leaves, and of its spin that a frame leaves.</summary>
    private const float Bounciness = 0.333f, SpinKept = 0.98f;

    private const float RestingSpeedSquared = 0.5f;

    /// <summary>A bounce this near to the last one makes no sound.</summary>
    private const float SilentBounce = 0.1f;

    private static readonly string[] _sounds = ["grenade-1", "grenade-2", "grenade-3"];

    /// <summary>Only one that explodes does anything in the end.</summary>
    public GrenadeCategory category;

    private GameObject? _grenade;
    private Vector3 _rotateVector, _lastCollisionPosition;

    /// <summary>Its model must hang below it by now.</summary>
    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _grenade = Transform.Find("Model")?.GameObject;
    }

    public override void Launch(Vector3 position, Vector3 forward, PlayerBase owner)
    {
        base.Launch(position, forward, owner);
        movementDelta = forward * GameRandom.Shared.Between(SlowestThrow, FastestThrow);
        _lastCollisionPosition = position;
        _rotateVector = new Vector3(160, 90, 160);
        _grenade?.IsActive = false;
    }

    /// <summary>Gives it the velocity with which its thrower has seen it fly, in place of one by chance.</summary>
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
        // Back along the way that it came: in a corner, any other way may lead into the next wall.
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
        HurtAround(BlastRadius, BlastDamage);
    }
}
