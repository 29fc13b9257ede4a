/*
 * Keeps a list of instances for each effect name and reuses the inactive ones; being inactive is
 * what marks an instance as free. SpawnParticles places and activates one, starts its emitters and
 * queues it in DelayedDisableGameObjects with its life. AddInstances makes more when all instances
 * of a name are in use.
 */
using Quorvanel;

namespace VoxelEngine;

/// <summary>Plays effects of <see cref="VEPrefabs"/> by name, and pools them.</summary>
public sealed class VEParticlesManager : VEComponent
{
    private const int MadeAtOnce = 2;

    private readonly Dictionary<string, List<GameObject>> _particles = [];

    public static VEParticlesManager instance => VEPersistent.GetManager(ref field);

    /// <summary>Shows an effect, pointing up, for some seconds. An unknown name shows nothing.</summary>
    public void SpawnParticles(string particleName, Vector3 position, float life)
    {
        if (!_particles.TryGetValue(particleName, out var instances))
            _particles[particleName] = instances = [];
        // This is also true for an empty list, so the first call for a name fills it.
        if (instances.TrueForAll(effect => effect.IsActive))
            AddInstances(particleName, instances);
        if (instances.Find(effect => !effect.IsActive) is not { } free)
            return;

        free.Transform.Position = position;
        free.IsActive = true;
        foreach (var emitter in free.GetComponentsBelow<ParticleEmitter>())
            emitter.Play();
        VEPersistent.instance.DelayedDisableGameObjects.Add(new() { Target = free, Life = life });
    }

    private void AddInstances(string name, List<GameObject> instances)
    {
        for (var i = 0; i < MadeAtOnce && VEPrefabs.SpawnInstance(name) is { } effect; i++)
        {
            effect.Transform.NormalizeToParent(Transform);
            effect.Transform.LocalEuler = new Vector3(-90, 0, 0);
            // It must start inactive, or the search for a free instance would pass over it.
            effect.IsActive = false;
            instances.Add(effect);
        }
    }
}
