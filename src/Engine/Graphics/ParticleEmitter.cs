using System.Numerics;
using System.Runtime.InteropServices;

namespace Quorvanel.Engine;

/// <summary>
/// Emits small textures that fly along the object's forward axis, face the camera and change until they vanish: smoke,
/// sparks, flames, snow. Distances are scaled with the object, so a smaller object has a smaller effect.
/// </summary>
public sealed class ParticleEmitter : QuadRenderer, IUpdate
{
    private static readonly Material _plain = new(Shaders.UnlitSeeThroughTwoSided);

    private readonly List<Particle> _particles = [];
    private bool _isBurstDue;
    private float _playedSeconds;
    private float _due;

    public ParticleEmitter() => Material = _plain;

    /// <summary>Seconds from <see cref="Play"/> until the first particle is emitted.</summary>
    public float Delay { get; set; }

    /// <summary>The number of particles emitted at once at the start.</summary>
    public int Burst { get; set; }

    /// <summary>The number of particles emitted each second after that.</summary>
    public float Rate { get; set; }

    /// <summary>The number of seconds in which particles are emitted; without a value it goes on.</summary>
    public float Duration { get; set; } = float.PositiveInfinity;

    /// <summary>Whether the effect plays by itself each time its object is activated.</summary>
    public bool PlaysOnEnable { get; set; }

    /// <summary>Whether the effect looks from its first frame on as if it had been playing for long.</summary>
    public bool StartsFull { get; set; }

    /// <summary>The size of the box in which particles appear.</summary>
    public Vector3 Area { get; set; }

    /// <summary>The centre of the box in which particles appear, relative to the object.</summary>
    public Vector3 AreaCenter { get; set; }

    /// <summary>The average lifetime of a particle in seconds.</summary>
    public float Life { get; set; } = 1;

    public float Speed { get; set; } = 1;

    /// <summary>By which fraction the lifetime and speed of each particle may differ from the average.</summary>
    public float Variation { get; set; } = 0.25f;

    /// <summary>
    /// The largest angle in degrees between a particle's direction and the forward axis; 180 means all directions.
    /// </summary>
    public float Spread { get; set; } = 15;

    /// <summary>
    /// Returns the velocity of a particle in place of the spread. The argument is its place in the burst, from 0 to 1, or
    /// random.
    /// </summary>
    public Func<float, Vector3>? Pattern { get; set; }

    /// <summary>
    /// The downward acceleration of the particles in units per second squared. Smoke rises with a negative value.
    /// </summary>
    public float Gravity { get; set; }

    /// <summary>How fast the air slows the particles: the fraction of their speed lost each second.</summary>
    public float Drag { get; set; }

    /// <summary>How far the particles swing from side to side, as snowflakes do.</summary>
    public float Sway { get; set; }

    /// <summary>The maximum rotation speed of a particle in degrees a second, in either direction.</summary>
    public float Spin { get; set; }

    /// <summary>Draws each particle as a streak as long as its path in so many seconds, for sparks and tracers.</summary>
    public float Streak { get; set; }

    /// <summary>The frames of the particle's animation, as parts of the material's texture.</summary>
    public Rect[] Frames { get; set; } = [Rect.One];

    public float Size { get; set; } = 0.1f;
    public float EndSize { get; set; } = 0.1f;
    public Color Color { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White.WithAlpha(0);

    /// <summary>The fraction of its lifetime for which a particle keeps its first size and colour.</summary>
    public float Hold { get; set; }

    /// <summary>Whether more particles are still to be emitted.</summary>
    public bool IsPlaying { get; private set; }

    /// <summary>Whether any particles are visible or still to be emitted.</summary>
    public bool IsAlive => IsPlaying || _particles.Count > 0;

    public int Count => _particles.Count;

    private static float RandomFraction => GameRandom.Shared.NextSingle();

    /// <summary>Starts the effect with the next update, from the object's position at that time.</summary>
    public void Play()
    {
        IsPlaying = _isBurstDue = true;
        _playedSeconds = _due = 0;
    }

    public void Update()
    {
        if (IsPlaying)
            EmitDue();

        var particles = CollectionsMarshal.AsSpan(_particles);
        var fall = Gravity * Transform.WorldScale.Y * Time.Delta;
        var slowing = MathF.Exp(-Drag * Time.Delta);
        var left = 0;
        foreach (ref var particle in particles)
        {
            particle.Seconds += Time.Delta;
            if (particle.Seconds >= particle.Life)
                continue;
            particle.Velocity.Y -= fall;
            particle.Velocity *= slowing;
            particle.Place += particle.Velocity * Time.Delta;
            particles[left++] = particle;
        }
        CollectionsMarshal.SetCount(_particles, left);
    }

    protected override void AddQuads(Camera camera)
    {
        var (right, up, eye) = (camera.Transform.Right, camera.Transform.Up, camera.Transform.Position);
        var scale = Transform.WorldScale.X;
        foreach (ref readonly var particle in CollectionsMarshal.AsSpan(_particles))
        {
            var age = particle.Seconds / particle.Life;
            var change = MathF.Max(age - Hold, 0) / (1 - Hold);
            var half = float.Lerp(Size, EndSize, change) * scale / 2;
            var (across, along) = Streak > 0 ? StreakOf(particle, half, eye) : Turn(particle, right * half, up * half);
            var frame = Frames[Math.Min((int)(age * Frames.Length), Frames.Length - 1)];
            AddQuad(particle.Place + SwayOf(particle) * scale, across, along, frame, Color.Mix(Color, EndColor, change));
        }
    }

    protected override void OnEnable()
    {
        if (PlaysOnEnable)
            Play();
    }

    protected override void OnDisable()
    {
        IsPlaying = false;
        _particles.Clear();
    }

    private (Vector3 Across, Vector3 Along) StreakOf(in Particle particle, float half, Vector3 eye)
    {
        var along = particle.Velocity * (Streak / 2 + half / MathF.Max(particle.Velocity.Length(), 1e-6f));
        var across = Vector3.Cross(eye - particle.Place, along);
        return (across * half / MathF.Max(across.Length(), 1e-6f), along);
    }

    private (Vector3 Across, Vector3 Along) Turn(in Particle particle, Vector3 right, Vector3 up)
    {
        if (Spin == 0)
            return (right, up);
        var (sine, cosine) = MathF.SinCos(particle.Randomness * (MathF.PI + float.DegreesToRadians(Spin) * particle.Seconds));
        return (right * cosine + up * sine, up * cosine - right * sine);
    }

    private Vector3 SwayOf(in Particle particle)
    {
        if (Sway == 0)
            return Vector3.Zero;
        var (sine, cosine) = MathF.SinCos(particle.Randomness * 20 + particle.Seconds * (1.2f + particle.Randomness / 2));
        return new Vector3(sine, 0, cosine) * Sway;
    }

    private void EmitDue()
    {
        _playedSeconds += Time.Delta;
        if (_playedSeconds < Delay)
            return;
        if (_isBurstDue)
            EmitBurst();
        for (_due += Rate * Time.Delta; _due >= 1; _due--)
            _particles.Add(NewParticle(RandomFraction));
        IsPlaying = Rate > 0 && _playedSeconds < Delay + Duration;
    }

    private void EmitBurst()
    {
        _isBurstDue = false;
        for (var i = 0; i < Burst; i++)
            _particles.Add(NewParticle((float)i / Burst));
        for (var i = 0; StartsFull && i < Rate * Life; i++)
        {
            var particle = NewParticle(RandomFraction);
            particle.Seconds = particle.Life * RandomFraction;
            particle.Place += particle.Velocity * particle.Seconds;
            _particles.Add(particle);
        }
    }

    private Particle NewParticle(float placeInPattern)
    {
        var scale = Transform.WorldScale.X;
        var offset = AreaCenter + (new Vector3(RandomFraction, RandomFraction, RandomFraction) - new Vector3(0.5f)) * Area;
        var way = Pattern?.Invoke(placeInPattern) ?? DirectionInSpread();
        return new Particle
        {
            Place = Transform.Position + Vector3.Transform(offset * scale, Transform.Rotation),
            Velocity = Vector3.Transform(way, Transform.Rotation) * Vary(Speed * scale),
            Life = MathF.Max(Vary(Life), Time.RealDelta),
            Randomness = RandomFraction * 2 - 1,
        };
    }

    private float Vary(float value) => value * (1 + Variation * (RandomFraction * 2 - 1));

    private Vector3 DirectionInSpread()
    {
        var forward = float.Lerp(1, MathF.Cos(float.DegreesToRadians(Spread)), RandomFraction);
        var away = MathF.Sqrt(MathF.Max(1 - forward * forward, 0));
        var (sine, cosine) = MathF.SinCos(RandomFraction * MathF.Tau);
        return new Vector3(cosine * away, sine * away, forward);
    }

    private struct Particle
    {
        public Vector3 Place;
        public Vector3 Velocity;
        public float Life;
        public float Seconds;

        /// <summary>A random number from -1 to 1 that makes each particle turn and sway differently.</summary>
        public float Randomness;
    }
}
