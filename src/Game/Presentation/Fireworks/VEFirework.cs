namespace Quorvanel;

/// <summary>A kind of firework, with a pool of its bursts.</summary>
/// <param name="build">Adds the emitters and sounds of one burst to an empty object.</param>
public sealed class VEFirework(string id, Action<Transform> build)
{
    private readonly List<VEFireworkInstance> _instances = [];

    /// <summary>The id that identifies the kind in messages.</summary>
    public string id { get; } = id;

    public void Spawn(Vector3 position) => FireworksManager.GetFree(_instances, CreateInstance).Spawn(position);

    private VEFireworkInstance CreateInstance()
    {
        var burst = FireworksManager.FireworksContainer.CreateChild(id);
        build(burst);
        return burst.GameObject.AddComponent<VEFireworkInstance>();
    }
}

/// <summary>One burst of a firework. It switches itself off when the last spark is gone.</summary>
public sealed class VEFireworkInstance : VEComponent, IUpdate
{
    private ParticleEmitter[] _particles = [];
    private SoundPlayTime[] _sounds = [];

    protected override void InitVEComponent()
    {
        _particles = [.. GameObject.GetComponentsBelow<ParticleEmitter>()];
        _sounds = [.. GameObject.GetComponentsBelow<SoundPlayTime>()];
    }

    public void Spawn(Vector3 pos)
    {
        position = pos;
        // Hearts and stars are flat, so a burst faces each player's own camera.
        if (VECamera.cameraTransform is { } camera)
            forward = (pos - camera.Position) with { Y = 0 };
        active = true;

        foreach (var sound in _sounds)
        {
            sound.IsEnabled = true;
            sound.Refresh();
        }
    }

    public void Update()
    {
        if (!Array.Exists(_particles, emitter => emitter.IsAlive))
            active = false;
    }
}

/// <summary>The small barrel with a flame from which the bursts of a show rise.</summary>
public sealed class VEFireworkRocket : VEComponent
{
    private static readonly Vector3 _muzzle = new(0, 0.6f, 0);

    private ParticleEmitter _spark = null!;

    public Vector3 Muzzle => position + _muzzle;

    protected override void InitVEComponent()
    {
        var flame = Attach("TorchFireYellow", 0.5f);
        flame.LocalPosition = _muzzle;
        flame.LocalEuler = new Vector3(-90, 0, 0);
        _spark = flame.GameObject.GetComponent<ParticleEmitter>()!;
        Attach("Barrel_03", 0.25f);
    }

    public void Light(Vector3 place)
    {
        position = place;
        active = true;
        _spark.Play();
    }

    private Transform Attach(string template, float size)
    {
        var part = VEPrefabs.SpawnInstance(template)!.Transform;
        part.NormalizeToParent(Transform);
        part.LocalScale = new Vector3(size);
        return part;
    }
}
