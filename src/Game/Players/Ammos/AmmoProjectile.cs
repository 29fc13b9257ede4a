namespace Quorvanel;

/// <summary>A rocket. It explodes when it hits something, or without a visible explosion after two seconds.</summary>
public sealed class AmmoProjectile() : AmmoBase(speed: 120, damage: 0, life: 2)
{
    private const float BlastRadius = 6, BlastDamage = 260;

    private static readonly string[] _sounds = ["explosion-1", "explosion-2", "explosion-3", "explosion-4"];

    private MeshRenderer? _projectile;
    private Vector3 _prevPosition;

    /// <summary>Finds the rocket's model, which must already be its child.</summary>
    protected override void InitVEComponent() => _projectile = GameObject.GetComponentsBelow<MeshRenderer>().FirstOrDefault();

    public override void Launch(Vector3 position, Vector3 forward, PlayerBase owner)
    {
        base.Launch(position, forward, owner);
        _prevPosition = position;
        // The model is hidden for the first frame, in which it would fill the view.
        _projectile?.IsVisible = false;
    }

    protected override void OnItemUpdated()
    {
        if (!IsFlying)
            return;
        _projectile?.IsVisible = true;
        forward = position - _prevPosition;
        Trail(ParticleType.largesmoke, (_prevPosition + position) / 2);
        Trail(ParticleType.largesmoke, position);
        Trail(ParticleType.dripLava, position);
        _prevPosition = position;
    }

    protected override void OnItemDestroyed() => DamageAround(BlastRadius, BlastDamage);

    /// <summary>Explodes at a block. Each cloud appears near the previous one, and outside the wall.</summary>
    protected override void OnHitBlock(HitBlockInformation hit, Vector3 direction)
    {
        EndIn(0);
        var blast = Blast.Show(_sounds, hit.Position, hit.Normal);
        var min = 2 * (Vector3.Max(hit.Normal, Vector3.Zero) - Vector3.One);
        var max = 2 * (Vector3.Min(hit.Normal, Vector3.Zero) + Vector3.One);
        var place = hit.Position;
        for (var i = 0; i < Blast.Clouds; i++)
        {
            place += GameRandom.Shared.InsideBox(min, max);
            blast.AddCloud(place);
        }
    }

    protected override void OnHitPlayer(HitPlayerInformation hit)
    {
        var blast = Blast.Show(_sounds, hit.hitPosition, Vector3.UnitY);
        for (var i = 0; i < Blast.Clouds; i++)
            blast.AddCloud(hit.hitPosition + GameRandom.Shared.InsideBox(new(-2, 1.5f, -2), new(2, 2.8f, 2)));
    }

    private static void Trail(ParticleType type, Vector3 place) =>
        ParticlesManager.instance.SpawnParticle(MapsManager.activedMap, type, place, Vector3.Zero);
}
