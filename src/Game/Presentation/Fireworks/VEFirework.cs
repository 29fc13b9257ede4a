namespace Quorvanel;

/// <summary>A kind of firework, and the bursts of it that were made so far.</summary>
/// <param name="build">Gives an empty object the emitters and sounds of one burst.</param>
public sealed class VEFirework(string id, Action<Transform> build)
{
    private readonly List<VEFireworkInstance> _instances = [];

    /// <summary>Names the kind in the records of shows.</summary>
    public string id { get; } = id;

    public void Spawn(Vector3 position) => FireworksManager.TakeFree(_instances, CreateInstance).Spawn(position);

    private VEFireworkInstance CreateInstance()
    {
        var instance = FireworksManager.FireworksContainer.CreateChild<VEFireworkInstance>(id);
        build(instance);
        return instance;
    }
}

/// <summary>One burst. It switches itself off when its last spark is gone.</summary>
public sealed class VEFireworkInstance : VEComponent, IUpdate
{
    private ParticleEmitter[] _particles = [];
    private SoundPlayTime[] _sounds = [];

    public override void InitVEComponent()
    {
        _particles = [.. GameObject.GetComponentsBelow<ParticleEmitter>()];
        _sounds = [.. GameObject.GetComponentsBelow<SoundPlayTime>()];
    }

    public void Spawn(Vector3 pos)
    {
        position = pos;
        // Hearts and stars are flat: everybody sees them from the front.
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

/// <summary>The small barrel with a flame from which the bursts of a show go up.</summary>
public sealed class VEFireworkRocket : VEComponent
{
    private static readonly Vector3 _muzzle = new(0, 0.6f, 0);

    private ParticleEmitter _spark = null!;

    public Vector3 Muzzle => position + _muzzle;

    public override void InitVEComponent()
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
