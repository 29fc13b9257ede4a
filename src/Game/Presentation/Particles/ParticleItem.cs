namespace Quorvanel;

/// <summary>
/// One small square in the air. It moves in twenty steps a second, in which all its speeds and ages are counted, and is drawn
/// between its last two places. What it does in a step is up to its <see cref="ParticleKind"/>.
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

    /// <summary>Where its last step took it.</summary>
    public Vector3 Position { get; internal set; }

    public bool IsOnGround { get; private set; }
    public int Age { get; private set; }
    public int Life { get; internal set; }

    /// <summary>What it is drawn with, and the part of that picture.</summary>
    public Material Material { get; internal set; } = null!;
    public Rect Uv { get; private set; }

    /// <summary>What it collides with.</summary>
    internal Map? Map { get; set; }

    /// <summary>What it looks at; without one, whichever camera draws it.</summary>
    internal Transform? FaceTo { get; set; }

    /// <summary>How it lies on a surface, when it looks at nobody.</summary>
    internal Quaternion? FixedRotation { get; set; }

    /// <summary>The brightness of the place where it appeared.</summary>
    internal float Light { get; private set; }

    /// <summary>Where it appeared.</summary>
    internal Vector3 Origin { get; private set; }

    internal float Size { get; set; }

    /// <summary>How much of its life has passed.</summary>
    internal float Progress => (float)Age / Life;

    internal bool IsOver => Age >= Life;

    internal Vector3 DrawnPosition => Vector3.Lerp(_prevPos, Position, (float)(Time.Frame - _stepFrame) / FramesPerStep);

    /// <summary>Its edge in blocks.</summary>
    internal float DrawnSize => Size * _kind.Unit * (_kind.SizeByAge?.Invoke(Progress) ?? 1);

    internal static float Chance => GameRandom.Shared.NextSingle();

    /// <summary>From -1 to 1 on each axis.</summary>
    internal static Vector3 Scatter => new Vector3(Chance, Chance, Chance) * 2 - Vector3.One;

    public void SetParticleColor(Color color) => Color = color;

    /// <summary>Makes it a new particle, which takes its first step at once.</summary>
    internal void SetupParticleForUse(ParticleKind kind, ParticleType type, Vector3 initPos, Vector3 initMotion, float light)
    {
        _kind = kind;
        Type = type;
        Light = light;
        CommonSetup(initPos, kind.IsThrown ? initMotion : Vector3.Zero);
        kind.Setup(this, initMotion);
        UpdateParticle();
    }

    /// <summary>What all kinds begin with.</summary>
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

    /// <summary>One step.</summary>
    internal void UpdateParticle()
    {
        _stepFrame = Time.Frame;
        _prevPos = Position;
        Age++;
        _kind.Step(this);
    }

    /// <summary>Sets it going roughly along a direction, at a random speed and a little upward.</summary>
    internal void Throw(Vector3 direction)
    {
        Motion = VEMath.Normalize(direction + Scatter * 0.4f) * (Chance + Chance + 1) * 0.06f;
        Motion.Y += 0.1f;
    }

    /// <summary>A cell of the sheet, counted from its upper left corner in rows of sixteen.</summary>
    internal void SetTextureIndex(int cell) => Uv = new Rect(cell % 16 / 16f, 1 - (cell / 16 + 1) / 32f, 1 / 16f, 1 / 32f);

    /// <summary>A frame of the explosion, which fills the lower half of the sheet in rows of four.</summary>
    internal void SetExplodeIndex(int frame) => Uv = new Rect(frame % 4 / 4f, 0.5f - (frame / 4 + 1) / 8f, 1 / 4f, 1 / 8f);

    /// <summary>Any quarter of the width and height of a block's picture.</summary>
    internal void SetBlockFaceUvRect(Rect face) => Uv = new Rect(
        face.X + face.Width * 0.75f * Chance, face.Y + face.Height * 0.75f * Chance, face.Width / 4, face.Height / 4);

    /// <summary>Shows eight cells in the course of its life, from the last down to the one given.</summary>
    internal void Fade(int lastCell) => SetTextureIndex(lastCell + Math.Max(0, 7 - 8 * Age / Life));

    /// <summary>Moves on, unless a block is in the way. Then the air slows it, and the ground more.</summary>
    /// <param name="drag">The share of its motion that is left.</param>
    /// <param name="spreads">Whether it goes sideways faster while it can neither rise nor fall, as smoke does.</param>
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
