namespace Quorvanel;

/// <summary>Sets off the model of an explosion: the emitters below it, a flash of light and one of its sounds.</summary>
public sealed class ExplosionScript : VEComponent
{
    /// <summary>In seconds: until it switches itself off, and how long its light burns.</summary>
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
