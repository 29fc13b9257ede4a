using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// Small pictures that fly out of an object along its forward axis, face the camera, and change until they are gone:
/// smoke, sparks, flames. Lengths are those of the object: a smaller one makes a smaller effect.
/// </summary>
public sealed class ParticleEmitter : Renderer, IUpdate
{
    private static readonly Material _plain = new(Shaders.UnlitSeeThroughTwoSided);

    private readonly Mesh _mesh = new() { Name = "Particles", KeepsData = true };
    private readonly List<Particle> _particles = [];
    private float _due;

    public ParticleEmitter() => Material = _plain;

    /// <summary>How many fly out at each <see cref="Play"/>.</summary>
    public int Burst { get; set; }

    /// <summary>How many fly out a second until <see cref="Stop"/>.</summary>
    public float Rate { get; set; }

    /// <summary>In seconds; each lives a little longer or shorter.</summary>
    public float Life { get; set; } = 1;

    public float Speed { get; set; } = 1;

    /// <summary>How far they leave the forward axis, in degrees.</summary>
    public float Spread { get; set; } = 15;

    /// <summary>Downward, in units a second each second; smoke rises with less than 0.</summary>
    public float Gravity { get; set; }

    /// <summary>Seconds of its way that a particle is drawn long: sparks and tracers are streaks.</summary>
    public float Streak { get; set; }

    public float Size { get; set; } = 0.1f;
    public float EndSize { get; set; } = 0.1f;
    public Color Color { get; set; } = Color.White;
    public Color EndColor { get; set; } = Color.White.WithAlpha(0);

    public bool IsPlaying { get; private set; }

    protected internal override Mesh? DrawnMesh => _mesh;

    internal override ref readonly Matrix4x4 World => ref Unmoved;

    public void Play()
    {
        IsPlaying = Rate > 0;
        for (var i = 0; i < Burst; i++)
            Emit();
    }

    /// <summary>Lets no more out; those in the air stay until they are gone.</summary>
    public void Stop() => IsPlaying = false;

    public void Update()
    {
        _due = IsPlaying ? _due + Rate * Time.Delta : 0;
        for (; _due >= 1; _due--)
            Emit();

        var (left, fall) = (0, Gravity * Transform.WorldScale.Y * Time.Delta);
        for (var i = 0; i < _particles.Count; i++)
        {
            var particle = _particles[i];
            particle.Age += Time.Delta / particle.Life;
            if (particle.Age >= 1)
                continue;
            particle.Velocity.Y -= fall;
            particle.Place += particle.Velocity * Time.Delta;
            _particles[left++] = particle;
        }
        _particles.RemoveRange(left, _particles.Count - left);
    }

    protected internal override void Prepare(Camera camera)
    {
        if (_particles.Count == 0 && _mesh.SubMeshCount == 0)
            return;
        var bounds = Bounds.Empty;
        foreach (var particle in _particles)
            bounds = bounds.Union(particle.Place);
        var corners = _mesh.SetVertices(_particles.Count * 4, bounds.Grow(MathF.Max(Size, EndSize) * Transform.WorldScale.X));
        if (_particles.Count == 0)
            return;

        var (right, up, eye) = (camera.Transform.Right, camera.Transform.Up, camera.Transform.Position);
        var scale = Transform.WorldScale.X;
        for (var i = 0; i < _particles.Count; i++)
        {
            var particle = _particles[i];
            var half = float.Lerp(Size, EndSize, particle.Age) * scale / 2;
            var (across, along) = (right * half, up * half);
            if (Streak > 0)
            {
                along = particle.Velocity * Streak / 2;
                across = Vector3.Cross(along, eye - particle.Place);
                across *= half / MathF.Max(across.Length(), 1e-6f);
            }
            Color32 color = Color.Mix(Color, EndColor, particle.Age);
            corners[i * 4] = new Vertex(particle.Place - across - along, Vector3.UnitY, new Vector2(0, 0), color);
            corners[i * 4 + 1] = new Vertex(particle.Place - across + along, Vector3.UnitY, new Vector2(0, 1), color);
            corners[i * 4 + 2] = new Vertex(particle.Place + across + along, Vector3.UnitY, new Vector2(1, 1), color);
            corners[i * 4 + 3] = new Vertex(particle.Place + across - along, Vector3.UnitY, new Vector2(1, 0), color);
        }
        _mesh.AddQuads(0, _particles.Count);
    }

    protected override void OnDisable()
    {
        IsPlaying = false;
        _particles.Clear();
    }

    protected override void OnDestroy() => _mesh.Destroy();

    private void Emit()
    {
        var turn = GameRandom.Shared.NextSingle() * MathF.Tau;
        var away = MathF.Tan(MathF.Min(Spread, 89) * MathF.PI / 180) * MathF.Sqrt(GameRandom.Shared.NextSingle());
        var direction = Vector3.Normalize(new Vector3(MathF.Cos(turn) * away, MathF.Sin(turn) * away, 1));
        _particles.Add(new Particle
        {
            Place = Transform.Position,
            Velocity = Vector3.Transform(direction, Transform.Rotation) * Speed * Transform.WorldScale.X * Vary(),
            Life = MathF.Max(Life * Vary(), Time.RealDelta),
        });

        static float Vary() => 0.75f + GameRandom.Shared.NextSingle() / 2;
    }

    private struct Particle
    {
        public Vector3 Place;
        public Vector3 Velocity;
        public float Life;

        /// <summary>From 0 to 1, when it is gone.</summary>
        public float Age;
    }
}
