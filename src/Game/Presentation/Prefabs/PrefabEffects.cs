namespace Quorvanel;

/// <summary>Effects that run by themselves for as long as their object lives. They fly along its forward axis.</summary>
internal static class PrefabEffects
{
    private static readonly Color _lightBlue = new(0.75f, 0.94f, 1), _blue = new(0.2f, 0.6f, 1);

    private static readonly Lazy<Material> _star = new(() => Picture(Shaders.UnlitSeeThroughTwoSided, "star"));

    /// <summary>One for all beams, which run along together.</summary>
    private static readonly Lazy<Material> _beam = new(() => Picture(Shaders.Line, "beam"));

    public static void BuildFlame(GameObject instance)
    {
        var flame = instance.AddComponent<ParticleEmitter>();
        (flame.Rate, flame.Life, flame.Speed, flame.Spread, flame.Gravity) = (45, 0.5f, 1.6f, 14, -1);
        (flame.Size, flame.EndSize) = (0.42f, 0.1f);
        (flame.Color, flame.EndColor) = (new Color(1, 0.85f, 0.3f), new Color(0.9f, 0.25f, 0.1f, 0.3f));
        flame.Play();
    }

    public static void BuildSparkle(GameObject instance)
    {
        var sparkle = instance.AddComponent<ParticleEmitter>();
        sparkle.Material = _star.Value;
        (sparkle.Rate, sparkle.Life, sparkle.Speed, sparkle.Spread) = (9, 1.4f, 0.5f, 60);
        (sparkle.Size, sparkle.EndSize) = (0.2f, 0.02f);
        (sparkle.Color, sparkle.EndColor) = (new Color(1, 0.96f, 0.7f), new Color(1, 0.85f, 0.35f, 0.6f));
        sparkle.Play();
    }

    public static void BuildLaserStart(GameObject instance)
    {
        BuildSparks(instance, rate: 24, speed: 1);
        var hum = instance.AddComponent<AudioSource>();
        (hum.Clip, hum.Loops, hum.IsPlaced, hum.FarDistance) = (Resources.Clip("Sounds/laser"), true, true, 12);
        hum.Play();
    }

    public static void BuildLaserEnd(GameObject instance) => BuildSparks(instance, rate: 50, speed: 3);

    /// <summary>Its line is set by who owns the laser.</summary>
    public static void BuildLaserBeam(GameObject instance)
    {
        var beam = instance.AddComponent<LineRenderer>();
        (beam.Material, beam.WorldWidth) = (_beam.Value, 0.2f);
    }

    private static void BuildSparks(GameObject instance, float rate, float speed)
    {
        var sparks = instance.AddComponent<ParticleEmitter>();
        (sparks.Rate, sparks.Life, sparks.Speed, sparks.Spread) = (rate, 0.3f, speed, 70);
        (sparks.Size, sparks.EndSize) = (0.35f, 0.05f);
        (sparks.Color, sparks.EndColor) = (_lightBlue, _blue.WithAlpha(0.2f));
        sparks.Play();
    }

    private static Material Picture(Shader shader, string name)
    {
        var texture = Resources.Texture($"Effects/{name}");
        if (texture != null)
            (texture.Filter, texture.Wrap) = (TextureFilter.Smooth, TextureWrap.Repeat);
        return new Material(shader) { Name = name, Texture = texture };
    }
}
