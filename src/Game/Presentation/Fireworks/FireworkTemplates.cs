/*
 * Builds the emitters and sounds of one burst below an empty root. A builder first calls Shoot,
 * which adds the rising shot and returns the place of the burst above it, and then adds balls of
 * sparks with Sparks or outlines with Figure. Both start from the defaults of Emitter and return
 * the emitter, so that a builder can override single values afterwards. Everything is created at
 * once; only the delays make the burst follow the rise.
 */
namespace Quorvanel;

/// <summary>The kinds of fireworks. Each consists of a rising shot and the sparks of its burst.</summary>
internal static class FireworkTemplates
{
    private const float Height = 16;
    private const float BurstScale = 1.35f;
    /// <summary>
    /// Sets the speed and life of the shot as well as the delays of flash, sparks and bang, so they
    /// stay in step when it changes.
    /// </summary>
    private const float RiseSeconds = 0.8f;

    /// <summary>How fast the air slows sparks down. A spark flies as many blocks as its speed divided by this number.</summary>
    private const float AirDrag = 2.8f;

    private static readonly Color _red = new(1, 0.16f, 0.14f), _gold = new(1, 0.72f, 0.16f), _yellow = new(1, 0.92f, 0.2f);
    private static readonly Color _green = new(0.2f, 1, 0.3f), _aqua = new(0.2f, 0.95f, 1), _blue = new(0.25f, 0.42f, 1);
    private static readonly Color _violet = new(0.72f, 0.28f, 1), _pink = new(1, 0.3f, 0.62f), _silver = new(0.95f, 0.97f, 1);

    /// <summary>All kinds by id. The ids are sent to other players, so they must not change.</summary>
    public static readonly (string Id, Action<Transform> Build)[] All =
    [
        ("Peony", Peony),
        ("Willow", Willow),
        ("Rings", Rings),
        ("Heart", Heart),
        ("Star", Star),
        ("Spiral", Spiral),
        ("Palm", Palm),
        ("Glitter", Glitter),
    ];

    private static void Peony(Transform root)
    {
        var top = Shoot(root, _red);
        Sparks(top, 220, radius: 6, _red).Streak = 0.08f;
        Sparks(top, 60, radius: 2.6f, _silver);
    }

    private static void Willow(Transform root)
    {
        var branches = Sparks(Shoot(root, _gold), 200, radius: 4.5f, _gold);
        // Stronger gravity than the usual 1.6, together with a longer life and long streaks, makes
        // the sparks hang down like branches.
        branches.Gravity = 7;
        branches.Life = 2.6f;
        branches.Streak = 0.8f;
        branches.Size = 0.2f;
        branches.Variation = 0.3f;
    }

    private static void Rings(Transform root)
    {
        var top = Shoot(root, _blue);
        Figure(top, 70, radius: 4, _blue, turn => Circle(turn));
        // The outer ring is tilted out of the plane of the inner one, so the two don't look like
        // concentric circles.
        Figure(top, 90, radius: 7, _aqua, turn => Vector3.Transform(Circle(turn), Rotation.FromEuler(50, 25, 0)));
    }

    private static void Heart(Transform root)
    {
        var top = Shoot(root, _pink);
        Figure(top, 90, radius: 5.5f, _pink, HeartOutline);
        Figure(top, 40, radius: 2.8f, _red, HeartOutline);
    }

    private static void Star(Transform root)
    {
        var top = Shoot(root, _yellow);
        Figure(top, 110, radius: 6, _yellow, StarOutline);
        Figure(top, 40, radius: 2.6f, _silver, StarOutline);
    }

    private static void Spiral(Transform root)
    {
        var top = Shoot(root, _violet);
        // The angle and the distance from the centre grow together: a share of 0.5 lies 0.8 turns
        // round at half the radius. The negated second arm runs exactly opposite the first.
        Figure(top, 80, radius: 6, _violet, share => Circle(share * 1.6f) * share);
        Figure(top, 80, radius: 6, _aqua, share => -Circle(share * 1.6f) * share);
    }

    private static void Palm(Transform root)
    {
        const int Fronds = 7;
        var top = Shoot(root, _green);
        // The count is a multiple of the fronds, 18 sparks for each of the 7.
        Figure(top, Fronds * 18, radius: 7, _green, Frond).Streak = 0.15f;
        Sparks(top, 24, radius: 1, _gold);

        static Vector3 Frond(float share)
        {
            // The whole part selects the frond and the fraction is the way along it: a share of
            // 0.5 gives 3.5, the middle of frond 3.
            var (frond, along) = (MathF.Floor(share * Fronds), share * Fronds % 1);
            // Fronds fan out from a quarter turn left to a quarter turn right, with frond 3
            // upright. The drop grows with the square of the way, so tips bend most: halfway along
            // frond 3 the height is 0.5 - 0.11 = 0.39.
            return Circle((frond / (Fronds - 1) - 0.5f) * 0.5f) * along - Vector3.UnitY * along * along * 0.45f;
        }
    }

    private static void Glitter(Transform root)
    {
        var top = Shoot(root, _silver);
        Sparks(top, 50, radius: 5, _silver).Life = 0.6f;
        foreach (var color in new[] { _silver, _gold })
        {
            // No burst at once: the stars appear over time, 130 a second for 1.3 seconds, about
            // 169 per colour. The radius given here has no effect, because Speed is replaced
            // below.
            var stars = Sparks(top, 0, radius: 0.1f, color);
            stars.Material = EffectMaterials.Star;
            stars.Delay += 0.25f;
            stars.Rate = 130;
            stars.Duration = 1.3f;
            stars.Life = 0.35f;
            stars.Size = 1.1f;
            // Speed and drag are both four times as high, so the stars still fly 5 blocks but get
            // there sooner, which their short life requires.
            stars.Speed = 5 * AirDrag * 4;
            stars.Drag = AirDrag * 4;
            stars.Variation = 0.3f;
        }
    }

    /// <summary>
    /// Adds what all kinds have in common: the rising shot, the flash and the two sounds. Returns the place of the burst.
    /// </summary>
    private static Transform Shoot(Transform root, Color flashColor)
    {
        var shot = Emitter(root, EffectMaterials.Spark, 16, _gold);
        // The upward vector shrinks from 1 to 0.7 as the share grows, which draws the sparks out
        // into a trail. The square keeps more of them near the head.
        shot.Pattern = share => Vector3.UnitY * (1 - 0.3f * share * share);
        shot.Speed = Height / RiseSeconds;
        shot.Life = RiseSeconds;
        shot.Size = shot.EndSize = 0.2f;
        shot.Streak = 0.02f;
        // Replaces the transparent end colour from Emitter, so the shot doesn't fade while rising.
        shot.EndColor = _gold;
        Sound(root, "firework_start").playOnAwake = true;

        var top = root.CreateChild("Burst", new Vector3(0, Height, 0));
        top.LocalScale = new Vector3(BurstScale);
        var flash = Emitter(top, EffectMaterials.Glow, 1, flashColor.WithAlpha(0.7f));
        flash.Delay = RiseSeconds;
        // The flash stays in place and only grows and fades.
        flash.Speed = 0;
        flash.Life = 0.5f;
        flash.Size = 8;
        flash.EndSize = 16;
        Sound(top, "firework_burst").waitTime = RiseSeconds;
        return top;
    }

    /// <summary>Adds a ball of sparks.</summary>
    private static ParticleEmitter Sparks(Transform top, int count, float radius, Color color)
    {
        var sparks = Emitter(top, EffectMaterials.Spark, count, color);
        sparks.Delay = RiseSeconds;
        sparks.Spread = 180;
        // Follows from the rule at AirDrag: a radius of 6 needs a speed of 16.8.
        sparks.Speed = radius * AirDrag;
        sparks.Drag = AirDrag;
        sparks.Gravity = 1.6f;
        sparks.Life = 1.8f;
        sparks.Variation = 0.1f;
        sparks.Hold = 0.6f;
        sparks.Size = 0.42f;
        sparks.EndSize = 0.12f;
        return sparks;
    }

    /// <summary>Adds sparks along a line, which is a function of a number from 0 to 1.</summary>
    private static ParticleEmitter Figure(Transform top, int count, float radius, Color color, Func<float, Vector3> line)
    {
        var sparks = Sparks(top, count, radius, color);
        sparks.Pattern = line;
        // Less variation than in a ball, since scattered sparks would blur the outline.
        sparks.Variation = 0.025f;
        sparks.Size = 0.55f;
        return sparks;
    }

    /// <summary>
    /// Adds an emitter that starts when its object is enabled and fades to transparent in its own
    /// colour. Callers set the delay and motion.
    /// </summary>
    private static ParticleEmitter Emitter(Transform place, Material material, int count, Color color)
    {
        var emitter = place.CreateChild<ParticleEmitter>("Sparks");
        emitter.Material = material;
        emitter.PlaysOnEnable = true;
        emitter.Burst = count;
        emitter.Variation = 0;
        emitter.Color = color;
        emitter.EndColor = color.WithAlpha(0);
        return emitter;
    }

    /// <summary>
    /// Adds a positioned sound. The caller chooses its start on the returned component: playOnAwake
    /// for at once, or waitTime for a delay.
    /// </summary>
    private static SoundPlayTime Sound(Transform place, string clip)
    {
        var source = place.CreateChild<AudioSource>("Sound");
        source.IsPlaced = true;
        source.NearDistance = 16;
        source.FarDistance = 120;
        // Must sit on the object of the audio source, where it looks for the source to play.
        var timing = source.GameObject.AddComponent<SoundPlayTime>();
        timing.sound01 = Resources.Clip($"Sounds/{clip}");
        return timing;
    }

    /// <summary>Returns a point of the unit circle, clockwise from the top.</summary>
    private static Vector3 Circle(float turns) => new(MathF.Sin(turns * MathF.Tau), MathF.Cos(turns * MathF.Tau), 0);

    private static Vector3 HeartOutline(float turns)
    {
        // Dividing by 16 fits the height to the width, which runs from -1 to 1. Turn 0 gives 5 /
        // 16, the notch at the top, and turn 0.5 gives -17 / 16, the tip at the bottom.
        var height = 13 * Circle(turns).Y - 5 * Circle(2 * turns).Y - 2 * Circle(3 * turns).Y - Circle(4 * turns).Y;
        return new Vector3(MathF.Pow(Circle(turns).X, 3), height / 16, 0);
    }

    private static Vector3 StarOutline(float turns)
    {
        // Ten corners alternate between radius 1 and 0.42, joined by straight lines. At 0.25 turns
        // the value 2.5 is halfway from outer corner 2 to inner corner 3. At 1 it is corner 10,
        // which coincides with corner 0 and closes the star.
        var corner = (int)(turns * 10);
        return Vector3.Lerp(Corner(corner), Corner(corner + 1), turns * 10 - corner);

        static Vector3 Corner(int number) => Circle(number / 10f) * (number % 2 == 0 ? 1 : 0.42f);
    }
}
