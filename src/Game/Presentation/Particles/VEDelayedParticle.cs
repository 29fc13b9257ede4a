namespace Quorvanel;

/// <summary>A particle that is spawned later by <see cref="ParticlesManager.DelayedParticles"/>.</summary>
public sealed class VEDelayedParticle
{
    /// <summary>Seconds until the particle is spawned.</summary>
    public float DeltaTime;

    public ParticleType Type;
    public Vector3 Position;
    public Vector3 Direction;
    public float EnvironmentLight;

    public void Play() =>
        ParticlesManager.instance.SpawnParticle(MapsManager.activedMap, Type, Position, Direction, EnvironmentLight);
}
