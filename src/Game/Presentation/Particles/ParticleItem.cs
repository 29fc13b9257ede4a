namespace Quorvanel;

/// <summary>
/// A small square that moves through the air. It is simulated in twenty steps a second, the unit of all its speeds and ages,
/// and drawn between its last two positions. Its <see cref="ParticleKind"/> decides what happens in a step.
/// </summary>
public sealed class ParticleItem
{
    private const int FramesPerStep = Time.FramesPerSecond / 20;
    private const float GroundFriction = 0.7f;
    private const float RestingHeight = 0.03f;

    internal Vector3 Motion;
    internal Color Color;

    private ParticleKind _kind = null!;
    private Vector3 _prevPos;
    private long _stepFrame;

    public ParticleType Type { get; private set; }

    /// <summary>The position after the last step.</summary>
    public Vector3 Position { get; internal set; }

    public bool IsOnGround { get; private set; }
    public int Age { get; private set; }
    public int Life { get; internal set; }

    /// <summary>The material that the particle is drawn with.</summary>
    public Material Material { get; internal set; } = null!;
    public Rect Uv { get; private set; }

    /// <summary>The map whose blocks the particle collides with.</summary>
    internal Map? Map { get; set; }

    /// <summary>The object that the particle faces. If null, it faces each camera that draws it.</summary>
    internal Transform? FaceTo { get; set; }

    /// <summary>The rotation of a particle that lies on a surface instead of facing a camera.</summary>
    internal Quaternion? FixedRotation { get; set; }

    /// <summary>The brightness of the place where the particle was spawned, or the particle's own.</summary>
    internal float Light { get; private set; }

    /// <summary>The place where the particle was spawned.</summary>
    internal Vector3 Origin { get; private set; }

    internal float Size { get; set; }

    /// <summary>The share of the particle's life that has passed, from 0 to 1.</summary>
    internal float Progress => (float)Age / Life;

    internal bool IsOver => Age >= Life;

    internal Vector3 DrawnPosition => Vector3.Lerp(_prevPos, Position, (float)(Time.Frame - _stepFrame) / FramesPerStep);

    /// <summary>The length of an edge in blocks.</summary>
    internal float DrawnSize => Size * _kind.Unit * (_kind.SizeByAge?.Invoke(Progress) ?? 1);

    internal static float Chance => GameRandom.Shared.NextSingle();

    /// <summary>Returns a random vector, from -1 to 1 on each axis.</summary>
    internal static Vector3 Scatter => new Vector3(Chance, Chance, Chance) * 2 - Vector3.One;

    public void SetParticleColor(Color color) => Color = color;

    /// <summary>Turns a pooled particle into a new one, and simulates its first step at once.</summary>
    internal void SetupParticleForUse(ParticleKind kind, ParticleType type, Vector3 initPos, Vector3 initMotion, float light)
    {
        _kind = kind;
        Type = type;
        Light = kind.Glows ? 1 : light;
        CommonSetup(initPos, kind.IsThrown ? initMotion : Vector3.Zero);
        kind.Setup(this, initMotion);
        UpdateParticle();
    }

    /// <summary>Sets the initial values that all kinds of particles share.</summary>
    private void CommonSetup(Vector3 initPos, Vector3 initMotion)
    {
        Origin = Position = initPos;
        Color = new Color(0.5f, 0.5f, 0.5f);
        Size = 1 + Chance;
        Life = (int)(4 / (0.9f * Chance + 0.1f));
        Age = 0;
        IsOnGround = false;
        FixedRotation = null;
        Throw(initMotion);
    }

    internal void Update()
    {
        if (Time.Frame - _stepFrame >= FramesPerStep)
            UpdateParticle();
    }

    /// <summary>Simulates one step.</summary>
    internal void UpdateParticle()
    {
        _stepFrame = Time.Frame;
        _prevPos = Position;
        Age++;
        _kind.Step(this);
    }

    /// <summary>Sets a random speed, roughly in a direction and a little upward.</summary>
    internal void Throw(Vector3 direction)
    {
        Motion = VEMath.Normalize(direction + Scatter * 0.4f) * (Chance + Chance + 1) * 0.06f;
        Motion.Y += 0.1f;
    }

    /// <summary>Selects a cell of the texture, counted from the upper left corner in rows of sixteen.</summary>
    internal void SetTextureIndex(int cell) => Uv = new Rect(cell % 16 / 16f, 1 - (cell / 16 + 1) / 32f, 1 / 16f, 1 / 32f);

    /// <summary>Selects a frame of the explosion. The frames fill the lower half of the texture in rows of four.</summary>
    internal void SetExplodeIndex(int frame) => Uv = new Rect(frame % 4 / 4f, 0.5f - (frame / 4 + 1) / 8f, 1 / 4f, 1 / 8f);

    /// <summary>Selects a random part of a block's texture, with a quarter of its width and height.</summary>
    internal void SetBlockFaceUvRect(Rect face) => Uv = new Rect(
        face.X + face.Width * 0.75f * Chance, face.Y + face.Height * 0.75f * Chance, face.Width / 4, face.Height / 4);

    /// <summary>
    /// Animates through eight cells of the texture over the particle's life, from the highest down to the given one.
    /// </summary>
    internal void Fade(int lastCell) => SetTextureIndex(lastCell + Math.Max(0, 7 - 8 * Age / Life));

    /// <summary>Moves the particle, unless a block is in the way. Then air and ground slow it down.</summary>
    /// <param name="drag">The share of the speed that is left after the step.</param>
    /// <param name="spreads">Whether the particle speeds up sideways while it can neither rise nor fall, as smoke does.</param>
    internal void MoveEntity(float drag, bool spreads = false)
    {
        var target = _prevPos + Motion;
        var (from, to) = (Vector3i.Floor(_prevPos), Vector3i.Floor(target));
        if (from == to || _kind.NoClip || Map?.GetBlock(to).block?.controller.CanBlockParticle() != true)
            Position = target;
        else
            Collide(to - from);

        var sideways = (spreads && Position.Y == _prevPos.Y ? 1.1f : 1) * (IsOnGround ? GroundFriction : 1);
        Motion *= new Vector3(sideways, 1, sideways) * drag;
    }

    private void Collide(Vector3i step)
    {
        if (step.y < 0)
        {
            IsOnGround = true;
            Position = Position with { Y = MathF.Floor(Position.Y) + RestingHeight };
        }
        if (step.y != 0)
            Motion.Y = 0;
        if (step.x != 0)
            Motion.X = 0;
        if (step.z != 0)
            Motion.Z = 0;
    }
}
