namespace Quorvanel;

/// <summary>
/// Plays the effects of an explosion: the particle emitters below this node, a flash of light, and a random sound.
/// </summary>
public sealed class ExplosionScript : VEComponent
{
    /// <summary>The seconds until the explosion is deactivated, and the duration of its light.</summary>
    public float despawnTime = 10, lightDuration = 0.02f;

    public Light? lightFlash;
    public AudioClip[] explosionSounds = [];
    public AudioSource? audioSource;

    public void Explosion()
    {
        GameObject.GetComponentsBelow<ParticleEmitter>().ExecuteForEach(emitter => emitter.Play());
        StartTask(FlashAndDespawn());
        if (audioSource == null || explosionSounds.Length == 0)
            return;
        audioSource.Clip = explosionSounds.GetRandomItem();
        audioSource.Play();
    }

    private IEnumerator<Wait> FlashAndDespawn()
    {
        lightFlash?.IsEnabled = true;
        yield return Wait.Seconds(lightDuration);
        lightFlash?.IsEnabled = false;
        yield return Wait.Seconds(despawnTime - lightDuration);
        active = false;
    }
}
