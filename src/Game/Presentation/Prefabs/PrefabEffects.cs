/*
 * Sets up particle emitters, a sound and a line on an object that the caller supplies. The
 * particle effects start from Emit, which adds an emitter with the basic values and starts it; the
 * builders then set what differs, such as colours and forces. BuildSparks holds what the two ends
 * of a laser share, and BuildBeamUp does the same for the coloured beams. No effect is remembered
 * here: its state lives in the added components.
 */
namespace Quorvanel;

/// <summary>Builds effects that play for as long as their object exists. Their particles fly along its forward axis.</summary>
internal static class PrefabEffects
{
    private const int ConfettiColors = 7;

    private static readonly Color _lightBlue = new(0.75f, 0.94f, 1), _blue = new(0.2f, 0.6f, 1);

    public static void BuildFlame(GameObject instance)
    {
        var flame = Emit(instance, rate: 45, life: 0.5f, speed: 1.6f, spread: 14);
        // Negative gravity lifts the flames, while the confetti falls with a positive one.
        flame.Gravity = -1;
        flame.Spin = 200;
        (flame.Size, flame.EndSize) = (0.42f, 0.1f);
        (flame.Color, flame.EndColor) = (new Color(1, 0.85f, 0.3f), new Color(0.9f, 0.25f, 0.1f, 0.3f));
    }

    public static void BuildSparkle(GameObject instance)
    {
        var sparkle = Emit(instance, rate: 9, life: 1.4f, speed: 0.5f, spread: 60);
        sparkle.Material = EffectMaterials.Star;
        (sparkle.Size, sparkle.EndSize) = (0.2f, 0.02f);
        (sparkle.Color, sparkle.EndColor) = (new Color(1, 0.96f, 0.7f), new Color(1, 0.85f, 0.35f, 0.6f));
    }

    /// <summary>Builds snow: square flakes over a wide area around the object, which fall along its own down axis.</summary>
    public static void BuildSnow(GameObject instance)
    {
        // At 75 a second and a life of 11 seconds, about 825 flakes exist at once. Each falls
        // about 13.75, enough to pass the object from a start 12 above it.
        var snow = Emit(instance, rate: 75, life: 11, speed: 1.25f, spread: 0);
        snow.AreaCenter = new Vector3(-9, 12, 3);
        snow.Area = new Vector3(26, 1, 30);
        // A turn from 0 to 1 goes once round a circle, so the drift is spread over all sides: 0.25
        // gives (0.15, -1, 0).
        snow.Pattern = turn => new Vector3(0.15f * MathF.Sin(turn * MathF.Tau), -1, 0.15f * MathF.Cos(turn * MathF.Tau));
        snow.StartsFull = true;
        snow.Sway = 0.22f;
        snow.Spin = 70;
        snow.Size = snow.EndSize = 0.07f;
        snow.Color = Color.White.WithAlpha(0.9f);
        snow.Hold = 0.9f;
    }

    /// <summary>Builds confetti: paper of all colours is thrown forward in two bursts and flutters down.</summary>
    public static void BuildConfetti(GameObject instance)
    {
        for (var i = 0; i < ConfettiColors; i++)
        {
            // The cast keeps the fraction; integer division would give hue 0 for all colours. For
            // i = 2 the hue is about 0.286.
            var color = VEColors.HSL2RGB((float)i / ConfettiColors, 0.95f, 0.6f);
            // The start colour belongs to the emitter, so each colour gets its own, on its own
            // child object.
            var paper = Emit(instance.Transform.CreateChild("Paper").GameObject, rate: 9, life: 3, speed: 3.4f, spread: 26);
            paper.Burst = 12;
            paper.Duration = 0.6f;
            paper.Variation = 0.5f;
            paper.Drag = 1.5f;
            paper.Gravity = 0.9f;
            paper.Spin = 420;
            paper.Sway = 0.03f;
            paper.Size = paper.EndSize = 0.045f;
            (paper.Color, paper.EndColor) = (color, ((Color)color).WithAlpha(0));
            paper.Hold = 0.75f;
        }
    }

    public static void BuildBlueBeamUp(GameObject instance) => BuildBeamUp(instance, new Color(0.15f, 0.55f, 1));

    public static void BuildRedBeamUp(GameObject instance) => BuildBeamUp(instance, new Color(1, 0.2f, 0.16f));

    public static void BuildLaserStart(GameObject instance)
    {
        BuildSparks(instance, rate: 24, speed: 1);
        var hum = instance.AddComponent<AudioSource>();
        hum.Clip = Resources.Clip("Sounds/laser");
        hum.Loops = hum.IsPlaced = true;
        hum.FarDistance = 12;
        hum.Play();
    }

    /// <summary>
    /// Sparks live 0.3 seconds, so they get about 0.9 far here but only 0.3 at the start of the
    /// laser.
    /// </summary>
    public static void BuildLaserEnd(GameObject instance) => BuildSparks(instance, rate: 50, speed: 3);

    /// <summary>Builds a laser beam. The owner of the laser sets the line's end points.</summary>
    public static void BuildLaserBeam(GameObject instance)
    {
        var beam = instance.AddComponent<LineRenderer>();
        beam.Material = EffectMaterials.Smooth(Shaders.Line, "Effects/beam", TextureWrap.Repeat);
        beam.WorldWidth = 0.2f;
    }

    private static void BuildSparks(GameObject instance, float rate, float speed)
    {
        var sparks = Emit(instance, rate, life: 0.3f, speed, spread: 70);
        (sparks.Size, sparks.EndSize) = (0.35f, 0.05f);
        (sparks.Color, sparks.EndColor) = (_lightBlue, _blue.WithAlpha(0.2f));
    }

    /// <summary>Builds a column of light that is as wide as a player and disappears after two seconds.</summary>
    private static void BuildBeamUp(GameObject instance, Color color)
    {
        var pale = Color.Mix(color, Color.White, 0.7f);
        var rays = Rise(EffectMaterials.Spark, rate: 110, speed: 4.2f, width: 0.95f, color);
        rays.Streak = 0.16f;
        (rays.Size, rays.EndSize) = (0.1f, 0.03f);

        var glow = Rise(EffectMaterials.Glow, rate: 22, speed: 3, width: 0.1f, color.WithAlpha(0.55f));
        (glow.Size, glow.EndSize) = (1.9f, 1.2f);

        var stars = Rise(EffectMaterials.Star, rate: 34, speed: 2.6f, width: 1.2f, pale);
        stars.Spin = 180;
        (stars.Size, stars.EndSize) = (0.3f, 0.08f);

        // With a rate of 0 there is no steady flow, and the ring consists of its burst alone.
        var ring = Rise(EffectMaterials.Spark, rate: 0, speed: 4, width: 0, pale);
        ring.Burst = 48;
        // The sideways parts form a unit circle with only 0.1 forward, so the ring opens almost
        // flat: a turn of 0.25 gives (0, 1, 0.1).
        ring.Pattern = turn => new Vector3(MathF.Cos(turn * MathF.Tau), MathF.Sin(turn * MathF.Tau), 0.1f);
        ring.Drag = 3.5f;
        // Without variation the particles stay level with each other, which keeps the ring round.
        ring.Variation = 0;
        // Replaces the end colour from Rise, so the ring fades from the pale tint to the beam's
        // own colour.
        ring.EndColor = color.WithAlpha(0);
        ring.Size = 0.2f;

        // Adds one layer of the beam to the same object. Emission for 1.15 seconds and a life of
        // 0.7 end at 1.85, within the two seconds of the whole effect.
        ParticleEmitter Rise(Material material, float rate, float speed, float width, Color tint)
        {
            var emitter = Emit(instance, rate, life: 0.7f, speed, spread: 0);
            emitter.Material = material;
            emitter.Duration = 1.15f;
            emitter.Area = new Vector3(width, width, 0.1f);
            emitter.Hold = 0.4f;
            (emitter.Color, emitter.EndColor) = (tint, tint.WithAlpha(0));
            return emitter;
        }
    }

    private static ParticleEmitter Emit(GameObject instance, float rate, float life, float speed, float spread)
    {
        var emitter = instance.AddComponent<ParticleEmitter>();
        emitter.Rate = rate;
        emitter.Life = life;
        emitter.Speed = speed;
        emitter.Spread = spread;
        emitter.PlaysOnEnable = true;
        // Starts the emitter at once, before the callers set the remaining values; PlaysOnEnable
        // serves later activations of the object.
        emitter.Play();
        return emitter;
    }
}
