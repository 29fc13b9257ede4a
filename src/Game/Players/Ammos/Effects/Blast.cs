namespace Quorvanel;

/// <summary>The visible and audible effects of an explosion: a sound, a fireball and clouds.</summary>
internal readonly record struct Blast(Vector3 Direction, float Light)
{
    public const int Clouds = 16;

    /// <param name="direction">The direction away from the surface on which the explosion happened.</param>
    public static Blast Show(string[] sounds, Vector3 place, Vector3 direction)
    {
        var light = VELightMap.GetEnvironmentColorNoAdjust(place + direction / 2);
        VEAudioPlayer.instance?.Play3DSound(sounds, place);
        ParticlesManager.instance.SpawnParticle(MapsManager.activedMap, ParticleType.hugeexplosion, place, direction, light);
        return new Blast(direction, light);
    }

    public void AddCloud(Vector3 place) =>
        ParticlesManager.instance.SpawnParticle(MapsManager.activedMap, ParticleType.cloud, place, Direction / 10, Light);
}
