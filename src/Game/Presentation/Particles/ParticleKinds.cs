/*
 * Maps each type of particle to the two delegates and the drawing settings that make it behave as
 * it does. ParticleItem first fills in random defaults for size, life and motion, then calls
 * Setup, which scales or replaces them, and runs the first Step at once, before the particle is
 * drawn. All changing state lives in the item, because one kind serves all particles of its type
 * at the same time. The motion given to Setup is not a speed for every kind: some read it as a
 * colour, a hue, an offset, a surface normal or a progress value.
 */
using static Quorvanel.ParticleItem;

namespace Quorvanel;

/// <summary>
/// The behaviour of a kind of particle: Setup starts a particle with the motion that it was spawned with, Step advances it.
/// </summary>
internal sealed record ParticleKind(Action<ParticleItem, Vector3> Setup, Action<ParticleItem> Step)
{
    /// <summary>Whether a new particle moves roughly in the direction of the given motion.</summary>
    public bool IsThrown { get; init; }

    /// <summary>Whether the particle passes through blocks.</summary>
    public bool NoClip { get; init; }

    /// <summary>Whether the particle is as bright as in the sun, wherever it is.</summary>
    public bool Glows { get; init; }

    /// <summary>The length of an edge, in blocks, of a particle of size 1.</summary>
    public float Unit { get; init; } = 0.2f;

    /// <summary>The factor of the particle's size, as a function of the share of its life that has passed.</summary>
    public Func<float, float>? SizeByAge { get; init; }
}

/// <summary>The behaviour of all kinds of particles. Spawning a type that is missing here shows nothing.</summary>
internal static class ParticleKinds
{
    /// <summary>
    /// These count cells from the upper left corner in rows of sixteen, so 48 starts the fourth
    /// row. Where Fade uses a cell, it is the lowest of eight neighbours: 128 stands for 128 to
    /// 135.
    /// </summary>
    private const int SmokeCell = 0, FlameCell = 48, LavaCell = 49, NoteCell = 64, CritCell = 65, MagicCritCell = 66;
    private const int HeartCell = 80, AngryCell = 81, HappyCell = 82, BloodCell = 115, BulletHoleCell = 163, FirstRuneCell = 225;
    private const int FallingDripCell = 112, HangingDripCell = 113, LandedDripCell = 114, SwirlCell = 128, TwinkleCell = 144;
    /// <summary>
    /// One second at twenty steps a second, out of the 60 steps that SetupDrip gives a drop.
    /// </summary>
    private const int StepsADripHangs = 20;

    /// <summary>
    /// The delegates capture only the arguments of their factory methods, so particles cannot
    /// disturb one another through them. The Unit of 0 makes a huge explosion invisible itself; it
    /// exists to spawn large ones. An entry without SizeByAge keeps its size for life.
    /// </summary>
    private static readonly Dictionary<ParticleType, ParticleKind> _table = new()
    {
        [ParticleType.hugeexplosion] = new(SetupHugeExplosion, ScatterExplosions) { Unit = 0 },
        [ParticleType.largeexplode] = new(SetupLargeExplosion, PlayExplosion) { Unit = 1, Glows = true },
        [ParticleType.depthsuspend] = new(SetupMote, Drift) { IsThrown = true, NoClip = true },
        [ParticleType.townaura] = new(SetupMote, Drift) { IsThrown = true, NoClip = true },
        [ParticleType.happyVillager] = new(SetupHappy, Drift) { IsThrown = true, NoClip = true },
        [ParticleType.crit] = Crit(CritCell, Color.White),
        [ParticleType.magicCrit] = Crit(MagicCritCell, new Color(0.3f, 0.8f, 1)),
        [ParticleType.smoke] = Smoke(1),
        [ParticleType.largesmoke] = Smoke(2.5f),
        [ParticleType.mobSpell] = Spell(SwirlCell, motion => new Color(motion.X, motion.Y, motion.Z)),
        [ParticleType.mobSpellAmbient] = Spell(SwirlCell, motion => new Color(motion.X, motion.Y, motion.Z, 0.15f)),
        [ParticleType.spell] = Spell(SwirlCell, _ => Grey(0.5f)),
        [ParticleType.instantSpell] = Spell(TwinkleCell, _ => Grey(0.5f)),
        [ParticleType.witchMagic] = Spell(TwinkleCell, _ => new Color(1, 0, 1) * Grey(Between(0.35f, 0.85f))),
        [ParticleType.note] = new(SetupNote, item => item.MoveEntity(0.66f, spreads: true)) { SizeByAge = PopUp },
        [ParticleType.heart] = Mood(HeartCell, Grey(0.5f), size: 0.825f, lift: 0),
        [ParticleType.angryVillager] = Mood(AngryCell, Color.White, size: 0.75f, lift: 0.5f),
        [ParticleType.portal] = new(SetupPortal, SwingOutAndBack) { SizeByAge = age => 1 - (1 - age) * (1 - age) },
        [ParticleType.enchantmenttable] = new(SetupRune, FallIntoOrigin) { SizeByAge = PopUp },
        [ParticleType.explode] = new(SetupBlastSmoke, Dwindle(lift: 0.004f, drag: 0.9f)),
        [ParticleType.cloud] = new(SetupCloud, Dwindle(lift: 0, drag: 0.96f)) { SizeByAge = PopUp },
        [ParticleType.reddust] = new(SetupRedDust, Dwindle(lift: 0, drag: 0.96f, spreads: true)) { SizeByAge = PopUp },
        [ParticleType.snowshovel] = new(SetupSnow, Dwindle(lift: -0.03f, drag: 0.99f)) { IsThrown = true, SizeByAge = PopUp },
        [ParticleType.flame] = new(SetupFlame, item => item.MoveEntity(0.96f))
        {
            IsThrown = true, NoClip = true, Glows = true, SizeByAge = age => 1 - 0.5f * age * age,
        },
        [ParticleType.lava] = new(SetupLava, FlySmoking) { Glows = true, SizeByAge = age => 1 - age * age },
        [ParticleType.dripWater] = new(SetupDrip, item => Drip(item, new Color(0.2f, 0.3f, 1))) { NoClip = true },
        [ParticleType.dripLava] = new(SetupDrip, DripLava) { NoClip = true, Glows = true },
        [ParticleType.bulletHole] = new(SetupBulletHole, FadeBulletHole) { SizeByAge = PopUp },
        [ParticleType.blockCrack] = Crumb(size: 0.5f),
        [ParticleType.blockDust] = Crumb(size: 0.32f),
        [ParticleType.blood] = new(SetupBlood, Fall) { IsThrown = true },
    };

    /// <summary>
    /// Gives null instead of throwing for a type without an entry, so the caller has to check.
    /// </summary>
    public static ParticleKind? Of(ParticleType type) => _table.GetValueOrDefault(type);

    private static float Between(float min, float max) => GameRandom.Shared.Between(min, max);

    private static Color Grey(float level) => new(level, level, level);

    /// <summary>
    /// Returns a random life of at least so many steps: usually little more, rarely up to five times as many.
    /// </summary>
    private static int LifeFrom(int min) => (int)(min / Between(0.2f, 1));

    /// <summary>
    /// Full size is reached after 1/32 of the life. With a life of 80, the first three steps give
    /// 0.4, 0.8 and 1; with 32 or less, the particle is full-sized from its first step.
    /// </summary>
    private static float PopUp(float age) => MathF.Min(32 * age, 1);

    /// <summary>
    /// Creates the step of everything that looks like smoke: it rises, slows down and fades through the cells of its texture.
    /// </summary>
    private static Action<ParticleItem> Dwindle(float lift, float drag, bool spreads = false, int cell = SmokeCell) => item =>
    {
        // Age has already been raised for this step. With a life of 8, the first step shows cell +
        // 6, and the seventh and eighth show the cell itself.
        item.Fade(cell);
        // Adding lift before the drag makes the climb level off at lift / (1 - drag): 0.004 with a
        // drag of 0.96 tends to 0.1 blocks per step.
        item.Motion.Y += lift;
        item.MoveEntity(drag, spreads);
    };

    private static void SetupHugeExplosion(ParticleItem item, Vector3 motion)
    {
        // Kept as a direction, not a speed: the step does not move the particle, so the value
        // stays as it was given.
        item.Motion = motion;
        item.Life = 8;
    }

    private static void ScatterExplosions(ParticleItem item)
    {
        // Six in each of the 8 steps makes 48 explosions. The first six are spawned while
        // SetupParticleForUse is still running for this particle.
        for (var i = 0; i < 6; i++)
        {
            var offset = new Vector3(Along(item.Motion.X), Along(item.Motion.Y), Along(item.Motion.Z));
            // The motion carries the progress to SetupLargeExplosion, which makes later explosions
            // smaller.
            SpawnFrom(item, ParticleType.largeexplode, item.Position + offset, new Vector3(item.Progress, 0, 0));
        }

        // An explosion with a direction spreads to that side only.
        static float Along(float motion)
        {
            // The difference of two random numbers lies between -4 and 4 blocks and favours values
            // near 0, so explosions crowd around the centre. Only the sign of the motion matters
            // below, not its length.
            var distance = (Chance - Chance) * 4;
            return motion == 0 ? distance : MathF.CopySign(distance, motion);
        }
    }

    /// <summary>
    /// The new particle inherits map, facing and light. As lava glows, its Light is 1, and its
    /// smoke is handed that value too.
    /// </summary>
    private static void SpawnFrom(ParticleItem item, ParticleType type, Vector3 pos, Vector3 motion) =>
        ParticlesManager.instance.SpawnParticle(item.Map, type, pos, motion, item.FaceTo, item.Light);

    private static void SetupLargeExplosion(ParticleItem item, Vector3 motion)
    {
        item.Life = GameRandom.Shared.Next(6, 10);
        item.Color = Grey(Between(0.4f, 1));
        // Here motion.X is the progress of the huge explosion: 0.125 in its first step gives 3.75
        // blocks, 1 in its last gives 2.
        item.Size = (1 - 0.5f * motion.X) * 4;
    }

    /// <summary>
    /// Runs through frames 0 to 15 at a pace set by the life. With a life of 6, the first step
    /// shows frame 2 and the sixth frame 15.
    /// </summary>
    private static void PlayExplosion(ParticleItem item) => item.SetExplodeIndex((int)(15 * item.Progress));

    private static void SetupMote(ParticleItem item, Vector3 motion) =>
        SetupDrifting(item, SmokeCell, Grey(Between(0.2f, 0.3f)), Between(0.5f, 1.1f));

    private static void SetupHappy(ParticleItem item, Vector3 motion) =>
        SetupDrifting(item, HappyCell, Color.White, Between(0.4f, 1));

    /// <summary>
    /// The setups that call this ignore their motion argument, because their kinds are thrown and
    /// CommonSetup has already worked it into item.Motion. Here that is cut to a fiftieth, so that
    /// the particle only hovers.
    /// </summary>
    private static void SetupDrifting(ParticleItem item, int cell, Color color, float size)
    {
        item.SetTextureIndex(cell);
        item.Color = color;
        item.Size *= size;
        item.Motion *= 0.02f;
        item.Life = LifeFrom(20);
    }

    private static void Drift(ParticleItem item) => item.MoveEntity(0.99f);

    private static ParticleKind Crit(int cell, Color tint)
    {
        return new(Setup, Step) { SizeByAge = PopUp };

        void Setup(ParticleItem item, Vector3 motion)
        {
            // The kind is not thrown, so item.Motion is a purely random throw; a tenth of it
            // scatters sparks around the given direction.
            item.Motion = item.Motion * 0.1f + motion * 0.4f;
            item.Color = tint * Grey(Between(0.6f, 0.9f));
            item.Size *= 0.75f;
            // Needs the size from the line above, as larger sparks live longer. The factors are at
            // least 0.75 and 4, so the life is at least 3 and Progress does not divide by zero.
            item.Life = (int)(item.Size * (int)(6 / Between(0.6f, 1.4f)));
            item.SetTextureIndex(cell);
            // Runs an extra step, so a new spark is already at Age 2 when it is first drawn. It
            // has to come last, since the step uses the motion and colour set above.
            item.UpdateParticle();
        }

        static void Step(ParticleItem item)
        {
            item.MoveEntity(0.7f);
            // Blue fades faster than green and red stays, so white sparks turn orange: after ten
            // steps about 0.66 of the green and 0.35 of the blue are left.
            item.Color *= new Color(1, 0.96f, 0.9f);
            item.Motion.Y -= 0.02f;
        }
    }

    private static ParticleKind Smoke(float scale)
    {
        return new(Setup, Dwindle(lift: 0.004f, drag: 0.96f, spreads: true)) { SizeByAge = PopUp };

        void Setup(ParticleItem item, Vector3 motion)
        {
            item.Motion = item.Motion * 0.1f + motion;
            item.Size *= 0.75f * scale;
            item.Color = Grey(Between(0, 0.3f));
            // Scale lengthens the life as well as the size: 8 to 40 steps for small smoke, 20 to
            // 100 for large.
            item.Life = (int)(LifeFrom(8) * scale);
        }
    }

    private static ParticleKind Spell(int cell, Func<Vector3, Color> colorOf)
    {
        return new(Setup, Dwindle(lift: 0.004f, drag: 0.96f, spreads: true, cell));

        void Setup(ParticleItem item, Vector3 motion)
        {
            // Replaces the throw made by CommonSetup. For the mobSpell kinds, motion.Y is also the
            // green share of the colour.
            item.Throw(new Vector3(0.5f - Chance, motion.Y, 0.5f - Chance));
            // Without any sideways motion, the swirls rise in a narrow column.
            var sideways = motion is { X: 0, Z: 0 } ? 0.1f : 1;
            item.Motion *= new Vector3(sideways, 0.2f, sideways);
            item.Color = colorOf(motion);
            item.Size *= 0.75f;
            item.Life = LifeFrom(8);
        }
    }

    /// <summary>Sets up a musical note. The first number of the motion is its hue.</summary>
    private static void SetupNote(ParticleItem item, Vector3 motion)
    {
        // The given motion is left out because it holds the hue. With a drag of 0.66, the push of
        // 0.2 lifts the note about half a block in its 6 steps.
        item.Motion = item.Motion * 0.01f + new Vector3(0, 0.2f, 0);
        item.Color = new Color(Channel(0), Channel(0.33f), Channel(0.67f));
        item.Life = 6;
        item.Size *= 1.5f;
        item.SetTextureIndex(NoteCell);

        // The channels follow one sine wave, about a third of a turn apart, so hues 0 and 1 give
        // the same colour. Red peaks at a hue of 0.25.
        float Channel(float shift) => 0.35f + 0.65f * MathF.Sin(MathF.Tau * (motion.X + shift));
    }

    private static ParticleKind Mood(int cell, Color color, float size, float lift)
    {
        return new(Setup, item => item.MoveEntity(0.86f, spreads: true)) { SizeByAge = PopUp };

        void Setup(ParticleItem item, Vector3 motion)
        {
            // Done before the first step, which copies Position as the start of the drawn
            // movement, so the lift appears as a higher starting place and not as a jump.
            item.Position += new Vector3(0, lift, 0);
            item.Motion = item.Motion * 0.01f + new Vector3(0, 0.1f, 0);
            item.Color = color;
            item.Life = 16;
            item.Size *= size;
            item.SetTextureIndex(cell);
        }
    }

    private static void SetupPortal(ParticleItem item, Vector3 motion)
    {
        // An offset from Origin, not a speed. SwingOutAndBack multiplies it afresh in each step,
        // so it must stay unchanged.
        item.Motion = motion;
        item.Size = Between(0.5f, 0.7f);
        item.Color = new Color(0.9f, 0.3f, 1) * Grey(Between(0.4f, 1));
        item.Life = GameRandom.Shared.Next(40, 50);
        item.SetTextureIndex(SmokeCell + GameRandom.Shared.Next(8));
    }

    private static void SwingOutAndBack(ParticleItem item)
    {
        var age = item.Progress;
        // The factor is 1 at first, peaks at 1.125 after a quarter of the life and ends at 0,
        // while the extra height shrinks from one block to none. The particle thus ends at Origin,
        // whatever blocks are in between.
        item.Position = item.Origin + item.Motion * (1 + age - 2 * age * age) + new Vector3(0, 1 - age, 0);
    }

    private static void SetupRune(ParticleItem item, Vector3 motion)
    {
        item.Motion = motion;
        // Starts the particle at the far end of its path; otherwise its first movement would be
        // drawn from Origin outwards.
        item.Position += motion;
        item.Size = Between(0.2f, 0.7f);
        item.Color = new Color(0.9f, 0.9f, 1) * Grey(Between(0.4f, 1));
        item.Life = GameRandom.Shared.Next(30, 40);
        item.SetTextureIndex(FirstRuneCell + GameRandom.Shared.Next(26));
    }

    /// <summary>
    /// The drop grows with the fourth power of the progress: 0.075 blocks at half the life, 1.2 at
    /// the end. The path is thus nearly straight at first and finishes 1.2 blocks below Origin.
    /// </summary>
    private static void FallIntoOrigin(ParticleItem item) =>
        item.Position = item.Origin + item.Motion * (1 - item.Progress) - new Vector3(0, 1.2f * MathF.Pow(item.Progress, 4), 0);

    private static void SetupBlastSmoke(ParticleItem item, Vector3 motion)
    {
        item.Motion = motion + Scatter * 0.05f;
        item.Color = Grey(Between(0.7f, 1));
        // Squaring the chance favours sizes near 1 over those near 1.6.
        item.Size = 1 + 0.6f * Chance * Chance;
        item.Life = LifeFrom(16) + 2;
    }

    private static void SetupCloud(ParticleItem item, Vector3 motion)
    {
        item.Motion = item.Motion * 0.1f + motion;
        item.Color = Grey(Between(0.7f, 1));
        item.Size *= 1.875f;
        // The inner cast yields whole numbers from 7 to 26, so the life lies between 17 and 65
        // steps.
        item.Life = (int)((int)(8 / Between(0.3f, 1.1f)) * 2.5f);
    }

    /// <summary>Sets up coloured dust. The motion is its colour, in which a red share of 0 counts as 1.</summary>
    private static void SetupRedDust(ParticleItem item, Vector3 motion)
    {
        // One level for all three channels varies the brightness but keeps the hue; Channel then
        // shifts each by up to a fifth.
        var level = Between(0.6f, 1);
        item.Motion *= 0.1f;
        // A motion of zero therefore gives red dust. A colour without red needs a tiny share
        // instead of 0.
        item.Color = new Color(Channel(motion.X == 0 ? 1 : motion.X), Channel(motion.Y), Channel(motion.Z));
        item.Size *= 0.75f;
        item.Life = LifeFrom(8);

        float Channel(float share) => level * share * Between(0.8f, 1);
    }

    private static void SetupSnow(ParticleItem item, Vector3 motion)
    {
        item.Motion = item.Motion * 0.1f + motion;
        item.Size *= 0.75f;
        item.Color = Grey(Between(0.7f, 1));
        item.Life = LifeFrom(8);
    }

    private static void SetupFlame(ParticleItem item, Vector3 motion)
    {
        item.Motion = item.Motion * 0.01f + motion;
        item.Color = Color.White;
        item.Life = LifeFrom(8) + 4;
        item.SetTextureIndex(FlameCell);
    }

    private static void SetupLava(ParticleItem item, Vector3 motion)
    {
        // The height of the leap is random and replaces the upward part of the throw; the given
        // motion has no influence.
        item.Motion = (item.Motion * 0.8f) with { Y = Between(0.05f, 0.45f) };
        item.Color = Color.White;
        item.Size *= Between(0.2f, 2.2f);
        item.Life = LifeFrom(16);
        item.SetTextureIndex(LavaCell);
    }

    private static void FlySmoking(ParticleItem item)
    {
        // The first step, which runs during setup, emits no smoke. Later the odds fall as the lava
        // ages: half the steps at half its life, none at the end.
        if (item.Age > 1 && Chance > item.Progress)
            SpawnFrom(item, ParticleType.smoke, item.Position, item.Motion);
        item.Motion.Y -= 0.03f;
        item.MoveEntity(0.999f);
    }

    private static void SetupDrip(ParticleItem item, Vector3 motion)
    {
        // Cancels the random throw of CommonSetup, so that the drop hangs still and then falls
        // straight down.
        item.Motion = Vector3.Zero;
        item.Life = 60;
    }

    private static void Drip(ParticleItem item, Color color)
    {
        var isHanging = item.Age <= StepsADripHangs;
        // Set in each step because the colour of lava depends on its age: green falls from about
        // 0.44 at Age 1 to 0.17 at Age 60.
        item.Color = color;
        item.Motion.Y -= 0.06f;
        // While the drop hangs, this leaves about 0.0012 blocks of downward motion per step, a
        // slow creep of roughly 0.024 blocks in all. Afterwards gravity adds up.
        item.Motion *= isHanging ? 0.02f : 1;
        item.MoveEntity(0.98f);
        item.SetTextureIndex(isHanging ? HangingDripCell : item.IsOnGround ? LandedDripCell : FallingDripCell);
    }

    /// <summary>Turns a drop of lava from orange to red while it cools.</summary>
    private static void DripLava(ParticleItem item) => Drip(item, new Color(1, 16f / (35 + item.Age), 4f / (27 + item.Age)));

    /// <summary>Sets up a bullet hole. The motion is the normal of the surface that was hit.</summary>
    private static void SetupBulletHole(ParticleItem item, Vector3 motion)
    {
        // A zero vector has no direction to look along, so it gets no rotation.
        var facing = motion == Vector3.Zero ? Quaternion.Identity : Rotation.Look(motion);
        // The random turn about the normal keeps neighbouring holes from looking alike.
        item.FixedRotation = facing * Rotation.About(Vector3.UnitZ, Between(0, 360));
        item.Size *= 0.75f;
        item.Life = GameRandom.Shared.Next(80, 121);
        item.Color = new Color(0.1f, 0.1f, 0.1f, 0.8f);
        item.SetTextureIndex(BulletHoleCell);
    }

    /// <summary>
    /// Opacity stays at 0.8 for the first 70 percent of the life, then falls evenly and reaches 0
    /// at 94 percent.
    /// </summary>
    private static void FadeBulletHole(ParticleItem item) =>
        item.Color = item.Color.WithAlpha(0.8f - MathF.Max(item.Progress - 0.7f, 0) / 0.3f);

    private static ParticleKind Crumb(float size)
    {
        return new(Setup, Fall) { IsThrown = true };

        // Sets no texture cell; the spawning code has to choose the Uv, for which
        // SetBlockFaceUvRect exists. The life remains that of CommonSetup, 4 to 40 steps.
        void Setup(ParticleItem item, Vector3 motion)
        {
            item.Color = Grey(0.6f);
            item.Size *= size;
        }
    }

    private static void SetupBlood(ParticleItem item, Vector3 motion)
    {
        item.Color = new Color(0.85f, 0, 0);
        item.Size *= 1.3f;
        item.SetTextureIndex(BloodCell);
    }

    private static void Fall(ParticleItem item)
    {
        // This pull exceeds the 0.03 blocks at which a particle rests above the ground, so a lying
        // one hits the block again in the next step. Collide then clears Motion.Y, and no falling
        // speed builds up.
        item.Motion.Y -= 0.04f;
        item.MoveEntity(0.98f);
    }
}
