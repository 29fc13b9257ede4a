/*
 * Builds the human animation clips once, as static data, in one of two ways. Fixed actions chain
 * keyframe stances through Routine, which interpolates between them, while cyclic movements pass a
 * formula to Cycle or Gait that computes a stance for each phase from 0 to 1. Strike and Shot wrap
 * Routine so that their variants share one timing. A stance gives only foot places, angles and
 * height limits; HumanRig.Solve turns it into joint rotations and the final hip height.
 */
using static System.MathF;
using static Quorvanel.Catalog.ArmPose;
using static Quorvanel.Catalog.Stance;

namespace Quorvanel.Catalog;

/// <summary>The movements of a human in the game: standing, walking, swimming, riding, fighting and falling.</summary>
public static class HumanMoves
{
    /// <summary>The seconds in which the arm is drawn back for a strike, and those in which it comes down.</summary>
    public const float StrikeWindUp = 0.12f, StrikeSwing = 0.11f;

    /// <summary>The seconds until the string of the bow is released.</summary>
    public const float ShotWindUp = 0.4f;

    /// <summary>
    /// The stride is the distance in texels that a foot covers while on the ground, which takes
    /// 0.37 of the cycle. The matching ground speed is 13 / (0.37 * 0.56), about 63 texels per
    /// second, so changing either number changes the speed at which the feet do not slide.
    /// </summary>
    private const float WalkStride = 13, WalkSeconds = 0.56f;

    /// <summary>
    /// Static initializers run in textual order, so this must stay above the clips that use it.
    /// Below them it would still be the default stance when read, and they would start with
    /// straight arms without any error.
    /// </summary>
    private static readonly Stance _easy = Stand.Feet(0.4f).Arms(Loose);

    /// <summary>
    /// Return leads back to the first stance, so the clip can repeat every 3.2 seconds without a
    /// jump.
    /// </summary>
    public static readonly StanceClip Breathe = new Routine("Breathe", _easy)
        .To(1.5, _easy.Chest(-3).Head(2).Arms(Arm(0, 11, 12))).Return(1.7);

    /// <summary>The movements of a figure that stands in a preview.</summary>
    public static readonly StanceClip[] Idles =
    [
        new Routine("Look Around", _easy).Hold(0.8)
            .To(0.7, _easy.Sway(0.8f).Chest(0, 14, 5).Head(-4, 35)).Hold(0.8)
            .To(1, _easy.Sway(-0.8f).Chest(0, -14, -5).Head(-4, -35)).Hold(0.8).To(0.6, _easy)
            .Repeat(3, 0.22, _easy.Right(Arm(15, 105, 55, 85)).Head(0, 0, -6), _easy.Right(Arm(15, 100, 15, 85))).Return(0.6),
        new Routine("Tap a Foot", _easy).Hold(0.6).To(0.6, _easy.Sway(-1).Arms(OnHip))
            .Repeat(5, 0.24, _easy.Sway(-1).Arms(OnHip).RightFoot(1, 1.2f, 2),
                _easy.Sway(-1).Arms(OnHip).RightFoot(1, 0, 2).Head(6))
            .To(0.6, _easy.Head(24, -18).Arms(OnHip, Hand(-3, -2, 6, 4))).Hold(1).Return(0.7),
    ];

    /// <summary>The gaits. At the speeds of walking and running, a foot on the ground does not slide.</summary>
    public static readonly StanceClip
        Tread = Gait("Tread", WalkSeconds, stride: 0, heading: 0),
        Walk = Gait("Walk", WalkSeconds, WalkStride, heading: 0),
        Run = Gait("Run", 0.44f, stride: 15, heading: 0, lean: 14),
        WalkBack = Gait("Walk Back", WalkSeconds, WalkStride, heading: 180, lean: -2),
        VeerRight = Gait("Veer Right", WalkSeconds, WalkStride, heading: 45),
        VeerLeft = Gait("Veer Left", WalkSeconds, WalkStride, heading: -45),
        StepRight = Gait("Step Right", WalkSeconds, WalkStride, heading: 100),
        StepLeft = Gait("Step Left", WalkSeconds, WalkStride, heading: -100);

    /// <summary>
    /// Leap sets a lower limit for the hips; without it, Solve would lower the body to the floor as
    /// the legs tuck up. The feet circle half a turn apart, each between 0.5 and 4.5 texels high.
    /// </summary>
    public static readonly StanceClip TreadWater = Cycle("Tread Water", 1.4f, angle => Stand.Leap(12 + 0.6f * Sin(angle))
        .Pelvis(8).Head(-10).Arms(Arm(25 + 30 * Sin(angle), 62, 25))
        .RightFoot(1, 2.5f + 2 * Sin(angle), 2 * Cos(angle)).LeftFoot(1, 2.5f - 2 * Sin(angle), -2 * Cos(angle)));

    /// <summary>
    /// The head bends back 52 of the 68 degrees by which the body is tipped. Doubling the angle
    /// gives two leg kicks for each arm stroke.
    /// </summary>
    public static readonly StanceClip Swim = Cycle("Swim", 1.1f, angle => Stand.Flip(68).Leap(17).Head(-52)
        .Arms(Arm(55 + 45 * Cos(angle), 75 + 50 * Sin(angle), 45 - 40 * Sin(angle + 0.8f), -20))
        .RightFoot(0, 0.5f, 3 * Sin(2 * angle)).LeftFoot(0, 0.5f, -3 * Sin(2 * angle)));

    /// <summary>
    /// Opposite limbs rise together: at a quarter of the cycle the right hand is at its highest and
    /// the right foot at 0, while the left foot is at 6.
    /// </summary>
    public static readonly StanceClip Climb = Cycle("Climb", 0.7f, angle => Stand.Leap(12).Head(-14).Chest(0, 0, -4 * Sin(angle))
        .Arms(Hand(0, 3.5f + 4 * Sin(angle), 5.5f + Cos(angle)), Hand(0, 3.5f - 4 * Sin(angle), 5.5f - Cos(angle)))
        .RightFoot(0, 3 - 3 * Sin(angle), 3 + Cos(angle)).LeftFoot(0, 3 + 3 * Sin(angle), 3 - Cos(angle)));

    /// <summary>The pose of a rider. The seat is at the origin, so the feet hang below it.</summary>
    public static readonly StanceClip Ride = Cycle("Ride", 3, angle => Stand.Air(-HumanRig.LegLength).Leap(2.5f)
        .Crouch(5.5f).Feet(6, 0, 4.5f, knee: 55).Chest(3 + 2 * Sin(angle)).Arms(Arm(28, 4, 50, -25)));

    /// <summary>
    /// The hips sink to 2 texels, and the feet lie 8 ahead of them. That leaves about 8 of the
    /// leg's 12 texels between hip and foot, so SolveLeg bends the knees by about 96 degrees.
    /// </summary>
    public static readonly StanceClip Sit = Cycle("Sit", 3, angle => Stand.Crouch(10).Hips(0, -3).Feet(0.5f, 1.5f, 5)
        .Chest(2 * Sin(angle)).Arms(Arm(35, 6, 40, -15)));

    /// <summary>
    /// Each pair is the drawn-back stance and the stance of the hit. The chest turns through the
    /// blow, from 25 to -35 degrees for the right fist. A head angle set here would be lost,
    /// because Strike replaces it.
    /// </summary>
    public static readonly StanceClip[] Punches =
    [
        Strike("Right", Stand.Chest(0, 25).Arms(Arm(-20, 20, 115), Guard), Stand.Chest(8, -35).Arms(Arm(88, 42), Guard)),
        Strike("Left", Stand.Chest(0, -25).Arms(Guard, Arm(0, 70, 90)), Stand.Chest(8, 40).Arms(Guard, Arm(85, 35, 35, -70))),
    ];

    public static readonly StanceClip[] Blows =
    [
        Strike("Chop", Stand.Chest(-10, 15).Arms(Arm(150, 25, 50), Low), Stand.Chest(16, -20).Arms(Arm(32, 5, 5), Jogging)),
        Strike("Slash", Stand.Chest(0, 40).Arms(Arm(10, 90, 40, 70), Guard), Stand.Chest(8, -40).Arms(Arm(55, -15, 5, -70), Low)),
        Strike("Backhand", Stand.Chest(0, -40).Arms(Arm(85, -25, 80, -70), Low),
            Stand.Chest(6, 30).Arms(Arm(35, 55, 5, -30), Low)),
        Strike("Thrust", Stand.Chest(-4, 30).Arms(Arm(-55, 15, 70), Guard), Stand.Chest(18, -35).Arms(Arm(35, 15), Arm(-35, 25))),
        Strike("Uppercut", Stand.Chest(16, 25).Arms(Arm(-45, 25), Guard), Stand.Chest(-10, -25).Arms(Arm(105, 10, 20), Low)),
        Strike("Cleave", Stand.Chest(-16).Arms(Arm(150, -25, 45)), Stand.Chest(24).Arms(Arm(42, -26, 5))),
    ];

    /// <summary>
    /// The numbers are the lean and tilt of the chest in degrees; a negative lean bends backward,
    /// as for the lobbed shot.
    /// </summary>
    public static readonly StanceClip[] Shots =
    [
        Shot("Level", 0, 0), Shot("High", -10, 0), Shot("Low", 8, 0), Shot("Canted", 0, 12), Shot("Leaning", 4, -10),
        Shot("Lobbed", -16, 8),
    ];

    public static readonly StanceClip Throw =
        Strike("Throw", Stand.Chest(-10, 40).Arms(Arm(-20, 115, 80, 90), Ahead), Stand.Chest(16, -35).Arms(Arm(85, 25, 10), Low));

    public static readonly StanceClip Build = new Routine("Build", _easy)
        .To(0.08, _easy.Right(Arm(60, 10, 70))).To(0.1, _easy.Chest(8, -14).Head(0, 14).Right(Arm(58, 8, 5))).Return(0.16);

    /// <summary>
    /// The reactions to a hit. They begin and end with an unchanged pose, because they are added to the current movement.
    /// </summary>
    public static readonly StanceClip[] Flinches =
    [
        new Routine("Flinch Back").To(0.07, Stand.Chest(-20).Head(-18).Arms(Arm(25, 25, 25))).Return(0.28),
        new Routine("Double Up").To(0.07, Stand.Chest(22, 15).Head(14).Arms(Arm(15, 12, 40))).Return(0.28),
    ];

    /// <summary>
    /// These finish with End instead of Return, so the last keyframe is the lying pose and phase 1
    /// stays there. Falling backward tips to -92 degrees and settles at -90. Falling forward first
    /// passes through a kneeling pose, with the feet 6 texels behind and the knees bent by about 90
    /// degrees.
    /// </summary>
    public static readonly StanceClip[] Deaths =
    [
        new Routine("Fall Backward").To(0.18, Stand.Chest(-18).Head(-25).Arms(Arm(60, 40, 30)))
            .To(0.25, Stand.Flip(-35).At(0, -4).RightFoot(0, 3, 5).Head(15).Arms(Arm(100, 50)))
            .To(0.18, Stand.Flip(-92).At(0, -8).Feet(2, 2, 6).Head(20).Arms(Arm(40, 80)))
            .To(0.25, Stand.Flip(-90).At(0, -8).Feet(3).Head(22, 30).Arms(Arm(0, 105), Arm(0, 60))).End(),
        new Routine("Fall Forward").To(0.2, Stand.Chest(18).Head(15).Arms(Hand(-4, -5, 3.5f, 3)))
            .To(0.3, Stand.Crouch(4).Feet(0.5f, 2, -6).Head(-22).Arms(Loose)).Hold(0.15)
            .To(0.3, Stand.Flip(88).At(0, 5).Feet(1, 5, -5).Head(-25).Arms(Arm(0, 120, 30, 90), Arm(0, 25)))
            .To(0.25, Stand.Flip(90).At(0, 5).Feet(2).Head(-22, 50).Arms(Arm(0, 130, 40, 90), Arm(0, 25))).End(),
    ];

    /// <summary>
    /// The formula must repeat after a full turn, so use only whole multiples of the angle;
    /// otherwise phases 0 and 1 differ and the loop jumps.
    /// </summary>
    private static StanceClip Cycle(string name, float seconds, Func<float, Stance> stanceAt) =>
        new(name, seconds, phase => stanceAt(phase * Tau));

    /// <param name="heading">The direction of the steps, in degrees to the right of where the body faces.</param>
    private static StanceClip Gait(string name, float seconds, float stride, float heading, float lean = 4) =>
        new(name, seconds, phase => InStride(phase, stride, heading, lean));

    private static Stance InStride(float phase, float stride, float heading, float lean)
    {
        var (across, along) = SinCos(float.DegreesToRadians(heading));
        // The left foot runs half a cycle behind the right, and the remainder keeps its phase
        // below 1.
        var (right, left) = (Footfall(phase, stride), Footfall((phase + 0.5f) % 1, stride));
        // Zero for purely sideways steps and reversed when walking backward, so the arms and chest
        // follow only the forward part of the steps.
        var swing = Cos(phase * Tau) * stride * along;
        // The body dips twice per cycle, once for each step: between 0.39 and 1.43 texels at a
        // stride of 13. The same height goes to Leap below, which keeps the hips up while both
        // feet are in the air.
        var crouch = stride * (0.07f + 0.04f * Sin(phase * 2 * Tau));
        return Stand.Crouch(crouch).Leap(HumanRig.LegLength - crouch).Pelvis(lean).Chest(0, 0.6f * swing)
            .Head(-lean, -0.6f * swing)
            .RightFoot(right.X * across, right.Y, right.X * along).LeftFoot(-left.X * across, left.Y, left.X * along)
            .Arms(Arm(-3 * swing, 8, 25 + 4 * lean), Arm(3 * swing, 8, 25 + 4 * lean));
    }

    /// <summary>
    /// Returns how far ahead and how high a foot is. It goes back evenly on the ground, then forward through the air.
    /// </summary>
    private static Vector2 Footfall(float phase, float stride)
    {
        // Below one half, so there are moments without ground contact, at phases 0.37 to 0.5 and
        // 0.87 to 1.
        const float Planted = 0.37f;
        if (phase < Planted)
            return new Vector2(stride * (0.5f - phase / Planted), 0);
        var flight = (phase - Planted) / (1 - Planted);
        // Starts at -0.5 and ends at 0.5 of the stride, both at height 0, which joins the ground
        // part without a jump. With a stride of 0 the foot still lifts by 1 texel, so treading on
        // the spot stays visible.
        return new Vector2(-0.5f * stride * Cos(flight * PI), (1 + stride / 4) * Sin(flight * PI));
    }

    /// <summary>
    /// The hit lands after 0.12 + 0.11 = 0.23 seconds, and the whole clip takes 0.45.
    /// </summary>
    private static StanceClip Strike(string name, Stance ready, Stance hit) =>
        new Routine(name, _easy).To(StrikeWindUp, EyesAhead(ready)).To(StrikeSwing, EyesAhead(hit)).Hold(0.05).Return(0.17);

    private static StanceClip Shot(string name, float lean, float tilt)
    {
        // The chest turns 55 degrees to the right, and the left arm keeps its pose until the
        // string is released.
        var aim = EyesAhead(Stand.Chest(lean, 55, tilt).Left(Arm(52, 74, 0, 55)));
        // The two draws share ShotWindUp as 0.14 and 0.26 seconds, so the release starts at 0.4
        // however the split is changed, as long as the shares add up to 1.
        return new Routine(name, _easy).To(0.35 * ShotWindUp, aim.Right(Hand(-7, 0, 5, 4)))
            .To(0.65 * ShotWindUp, aim.Right(Hand(-2, 1, 3, 6))).To(0.08, aim.Right(Arm(0, 85, 95))).Return(0.22);
    }

    /// <summary>
    /// Undoes the whole turn of the chest and half of its lean: a chest at (16, -20) gives a head
    /// at (-8, 20). Call it after the chest is set, since it reads those angles and overwrites the
    /// head.
    /// </summary>
    private static Stance EyesAhead(Stance stance) => stance.Head(-stance.ChestAngles.X / 2, -stance.ChestAngles.Y);
}
