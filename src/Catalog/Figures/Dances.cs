/*
 * Composes the dance emotes as StanceClips. Each method derives its stances from Stand, directly
 * or through a shared base, and passes them to a Routine in playing order; Return ends the chain
 * and gives the clip. Pose angles are in degrees, but Sin and Cos are MathF's and take radians, as
 * the angle in a Circle is. All calls these methods while the class initialises. Static fields are
 * set from the top down, so _ballroom must stay above All, or Waltz would read it too early. The
 * order of All gives the ids, so inserting a dance shifts those after it.
 */
using static System.MathF;
using static Quorvanel.Catalog.ArmPose;
using static Quorvanel.Catalog.Stance;

namespace Quorvanel.Catalog;

/// <summary>The emotes in which the figure dances to a beat.</summary>
internal static class Dances
{
    /// <summary>The stance of a ballroom dancer, who holds an unseen partner.</summary>
    private static readonly Stance _ballroom = Stand.Chest(-6).Head(-6, -25).Arms(Arm(60, 50, 75, -45), Arm(15, 85, 60, 80));

    /// <summary>All dances, in the order of their ids.</summary>
    public static readonly StanceClip[] All =
    [
        SideStep(), Disco(), Robot(), Twist(), Waltz(), Samba(), Tango(), Salsa(), Polka(), Cancan(),
        Ballet(), HipHop(), Breakdance(), Shuffle(), Moonwalk(), ArmWave(), ChickenDance(), Headbang(), Hula(), BellyDance(),
        Flamenco(), Charleston(), Swing(), LineDance(), TapDance(), Conga(), Limbo(), HeelKick(), Snake(), Windmill(),
        Pogo(), SlowDance(), RockAndRoll(), ChaCha(), Rumba(), March(), JellyLegs(), Spin(), Bounce(), ElbowSwing(),
        KickStep(), VictoryDance(),
    ];

    /// <summary>
    /// Foot offsets count outward for either foot, so RightFoot(3) and LeftFoot(-3) move both feet
    /// the same way, along with the hips' 3. That closes the step without leaning the figure off
    /// its feet.
    /// </summary>
    private static StanceClip SideStep()
    {
        var open = Stand.Crouch(1.2f).Feet(3).Chest(0, 0, -6).Arms(Arm(5, 38, 70, 35));
        var closed = Stand.Crouch(0.8f).Hips(3).RightFoot(3).LeftFoot(-3, 1).Chest(4, 12, 8).Head(6, 10, 8)
            .Arms(Hand(-4, -1.5f, 6));
        return new Routine("Side Step").Alternate(8, 0.3, open, closed).Return();
    }

    /// <summary>
    /// The three stances share Feet(2.5f), so the feet stay planted while the hips sway. The
    /// pointing arm goes from 28 degrees across the body to 142 degrees out.
    /// </summary>
    private static StanceClip Disco()
    {
        var up = Stand.Feet(2.5f).Sway(-2).Head(-22, 30).Arms(Arm(10, 142), OnHip);
        var down = Stand.Crouch(1.5f).Feet(2.5f).Sway(2).Chest(14, -25).Head(20, -20).Arms(Arm(42, -28), OnHip);
        // The hands are in front of the body, one 4 above the other. Alternating with the mirrored
        // stance swaps them, which makes the forearms roll around each other.
        var roll = Stand.Crouch(1).Feet(2.5f).Sway(1.5f).Arms(Hand(-4, 0, 6.5f, 4), Hand(-4, -4, 5, 4));
        return new Routine("Disco").Repeat(3, 0.3, down, up).Alternate(6, 0.17, roll)
            .Repeat(3, 0.3, down.Mirrored, up.Mirrored).Hold(0.3).Return();
    }

    private static StanceClip Robot()
    {
        var square = Stand.Feet(1).Arms(Arm(0, 0, 90));
        // Both upper arms are held to the side; a twist of 90 points one forearm up and -90 points
        // the other down, so mirroring swaps them.
        var hinge = Stand.Feet(1).Arms(Arm(0, 90, 90, 90), Arm(0, 90, 90, -90));
        var bent = square.Pelvis(40, 45).Right(Arm(40, 0, 90));
        // Left(default) is an arm with four zeros that hangs straight down. ArmPose.Shoulder
        // handles this case by itself, since a zero axis cannot be normalised.
        return new Routine("Robot")
            .Snap(0.36, square, square.Chest(0, 45), square.Chest(0, 45).Head(0, -90), square.Chest(0, -45).Right(Arm(90, 0, 90)))
            .Snap(0.36, hinge, hinge.Mirrored, hinge.Head(0, 60), hinge.Mirrored.Head(0, -60), bent, bent.Mirrored, square)
            .To(0.2, Stand.Feet(1).Chest(0, 0, 12).Head(0, 0, 25).Right(Arm(0, 100, 90, -90)))
            .Repeat(2, 0.22, Stand.Feet(1).Chest(0, 0, 12).Right(Arm(0, 100, 40, -90)), hinge.Mirrored.Left(default))
            .Snap(0.5, Stand.Pelvis(35).Head(30).Arms(Arm(35, 0))).Return();
    }

    private static StanceClip Twist()
    {
        // The yaws 38, -68 and 28 add up to -2, so hips and chest wring against each other while
        // the face stays to the front.
        var wrung = Stand.Feet(1).Pelvis(10, 38).Chest(4, -68).Head(-8, 28).Arms(Arm(15, 35, 85, -20), Arm(-15, 45, 80));
        // The same stance gets crouches of 1.2, 3, 5, 3 and 1 in turn, so the dancer sinks and
        // comes up again. Crouch replaces the earlier value and does not add to it.
        return new Routine("Twist").Alternate(6, 0.2, wrung.Crouch(1.2f)).Alternate(2, 0.2, wrung.Crouch(3))
            .Alternate(4, 0.2, wrung.Crouch(5)).Alternate(2, 0.2, wrung.Crouch(3))
            .Repeat(4, 0.2, wrung.Crouch(1).RightFoot(1, 3, 4), wrung.Mirrored.Crouch(1).RightFoot(1, 3, 4)).Return();
    }

    private static StanceClip Waltz()
    {
        var routine = new Routine("Waltz").To(0.4, _ballroom);
        for (var bar = 0; bar < 4; bar++)
        {
            // Each bar turns by half a circle and ends at turn + 180, which is where the next bar
            // begins. Four bars make 720 degrees, two whole turns.
            var turn = bar * 180;
            // The sideways direction flips with each bar, so the couple does not drift away. The
            // value has to stay even, because side / 2 below divides integers.
            var side = bar % 2 == 0 ? 4 : -4;
            routine.To(0.4,
                _ballroom.Crouch(1.8f).RightFoot(0, 0, 4).LeftFoot(0, 0, -3).Chest(-6, 0, 10).Turn(turn + 50).At(0, side),
                _ballroom.Feet(2.5f).Turn(turn + 125).At(side, side / 2),
                _ballroom.Air(0.5f).Chest(-10, 0, -8).Turn(turn + 180).At(side));
        }
        return routine.Return(0.5);
    }

    private static StanceClip Samba()
    {
        // One foot crosses behind the other: -3 inward and -4 back. The copies with a crouch of
        // 0.5 are the small lift between two falls into the same stance.
        var whisk = Stand.Crouch(1.6f).RightFoot(1).LeftFoot(-3, 0.5f, -4).Pelvis(0, 22).Sway(2).Head(-10, -20)
            .Arms(Arm(0, 135, 20, 90), Folded);
        var rise = Stand.Air(0.6f).Feet(1).Arms(Arm(20, 60, 60));
        var shimmy = Stand.Crouch(1.5f).Feet(2).Pelvis(14).Chest(-6, 16).Head(-12, -16).Arms(Arm(-10, 72, 20));
        return new Routine("Samba").Alternate(4, 0.16, rise, whisk, whisk.Crouch(0.5f).Sway(0.8f), whisk)
            .Alternate(12, 0.1, shimmy).Alternate(2, 0.16, rise, whisk, whisk.Crouch(0.5f).Sway(0.8f), whisk).Return();
    }

    private static StanceClip Tango()
    {
        // The hold is the base of each walking stance, so a change to its arms or head runs
        // through the whole dance up to the dip, which starts from Stand.
        var hold = Stand.Crouch(1.8f).Chest(-8).Head(-10, -70).Arms(Arm(65, 35, 85, -60), Arm(0, 98));
        var reach = hold.Crouch(2.5f).LeftFoot(5).RightFoot(3);
        var dip = Stand.Crouch(3.5f).Hips(-4).LeftFoot(4, knee: 60).RightFoot(6).Pelvis(-12, 0, -20).Chest(-18, 0, -12)
            .Head(-25, -40).Arms(High, Folded);
        // The walk goes to -4, -8 and -11 and back by way of -7 and -3. At comes after Mirrored,
        // so the given place holds whichever side the stance shows.
        return new Routine("Tango").To(0.4, hold).To(0.35, reach.At(-4), hold.RightFoot(-3, 1, 2).At(-8), reach.At(-11))
            .Snap(0.45, reach.Mirrored.At(-11)).To(0.35, hold.Mirrored.LeftFoot(-3, 1, 2).At(-7), reach.Mirrored.At(-3))
            .To(0.35, hold.Mirrored.LeftFoot(0, 6, -5)).Snap(0.3, hold, hold.Mirrored).To(0.35, dip).Hold(0.9).Return(0.5);
    }

    private static StanceClip Salsa()
    {
        var middle = Stand.Crouch(0.7f).Arms(Arm(10, 28, 95));
        var front = middle.LeftFoot(0, 0, 5).Sway(-1.6f, 1.5f).Chest(4, -18, -8).Arms(Arm(45, 25, 90, -30), Arm(-25, 35, 90));
        var back = middle.RightFoot(0, 0, -5).Sway(1.6f, -1.5f).Chest(-4, 22, 8).Arms(Arm(-10, 80, 25), Arm(45, 25, 90, -30));
        // Front and back steps keep taking turns across the spin: the stance before it is front,
        // so the list after it starts with back.
        return new Routine("Salsa").Repeat(2, 0.22, front, middle.Sway(1.3f), middle.Sway(-1), back, middle.Sway(-1.3f), middle)
            .To(0.22, front).Spin(1, 0.7, middle.Arms(OnHip, Arched).RightFoot(0, 2))
            .To(0.22, back, middle.Sway(-1.3f), middle, front, middle.Sway(1.3f), back).Hold(0.3).Return();
    }

    /// <summary>
    /// The first four stances mark time on the spot, and the hops then travel to 5 and back to 2.
    /// The other side does the same in the opposite direction, so the dance stays around its
    /// starting place.
    /// </summary>
    private static StanceClip Polka()
    {
        var proud = Stand.Arms(OnHip).Crouch(0.8f);
        var heel = proud.RightFoot(5, 0.5f, 4).Chest(-4, 0, 12).Head(8, 25);
        var toe = proud.RightFoot(-3, 1.5f, 2, knee: 50).Chest(6, 0, -10);
        var hop = Stand.Arms(OnHip).Air(2.5f).Feet(2.5f);
        return new Routine("Polka").Alternate(4, 0.19, heel, toe, heel, toe, hop.At(3), proud.At(5), hop.At(5), proud.At(2))
            .Return();
    }

    private static StanceClip Cancan()
    {
        var down = Stand.Crouch(1).Arms(Arm(10, 62, 25));
        // Crouch(0) takes back the crouch inherited from the stance before, so that the hop really
        // lifts the figure.
        var knee = down.Crouch(0).Air(1.2f).RightFoot(-0.5f, 8, 3).Head(6);
        // The pelvis tips back by 14 to let the foot reach 21 up, and the wide arms balance it.
        var kick = Stand.Air(1.2f).RightFoot(1, 21, 10).Pelvis(-14).Head(-6).Arms(Arm(0, 100));
        return new Routine("Cancan").Alternate(6, 0.2, down, knee, down, kick).To(0.22, down).Return();
    }

    private static StanceClip Ballet()
    {
        var plie = Stand.Crouch(3).Feet(0.5f, knee: 80).Arms(Arm(25, 22, 50, -70));
        var tall = Stand.Air(0.6f).Feet(-0.7f).Head(-12).Arms(Arched);
        // The pitches 52, -22 and -28 add up to 2, so the trunk leans far forward while the face
        // stays level. The turn of -60 shows the raised leg from the side.
        var arabesque = Stand.LeftFoot(0, 13, -13).Pelvis(52).Chest(-22).Head(-28).Turn(-60).Arms(Arm(135, 5), Arm(-35, 70));
        var curtsy = Stand.Crouch(3).LeftFoot(-4, 1, -5).Chest(18).Head(18).Arms(Arm(0, 58, 15));
        // The plie comes before the spin and on both sides of the leap of 9, so that each starts
        // from bent knees and the leap lands in them.
        return new Routine("Ballet").To(0.55, plie, tall, plie.Arms(Wide))
            .Spin(2, 0.75, tall.RightFoot(-1, 6, 0, knee: 85)).To(0.7, arabesque).Hold(0.9)
            .To(0.45, plie).To(0.3, Stand.Air(9).Feet(12, 10).Arms(High), plie).To(0.5, curtsy).Hold(0.4).Return(0.5);
    }

    private static StanceClip HipHop()
    {
        var low = Stand.Crouch(3).Feet(3.5f, knee: 35).Hips(1.5f).Pelvis(14, 15).Chest(10, 0, 10).Head(12)
            .Arms(Arm(55, 15, 20, -60), Arm(-10, 35, 90, -40));
        // Derived from the low stance, so the feet and the left arm stay put and the bounce comes
        // from the crouch, the trunk and the right arm.
        var high = low.Crouch(1.2f).Pelvis(0, 15).Chest(-8).Head(-10).Right(Arm(95, 45, 85, -50));
        var knee = Stand.Hips(-1).RightFoot(3, 6, 2, knee: 45).Chest(12, 20).Arms(Arm(-20, 50, 90), Folded);
        var pose = Stand.Crouch(1).Feet(3).Pelvis(-10, 30).Head(-6, -30, -14).Arms(Folded);
        return new Routine("Hip-Hop").Alternate(4, 0.2, high, low, high, low)
            .Alternate(4, 0.22, knee, low.Arms(Arm(0, 55, 30))).Snap(0.8, pose).Return();
    }

    private static StanceClip Breakdance()
    {
        var rock = Stand.Crouch(2).RightFoot(-4, 0, 4).LeftFoot(1, 0, -2).Chest(12, 25).Arms(Arm(-15, 65, 15));
        var floor = Stand.Crouch(7).Flip(-35).Roll(20).RightFoot(6, 4, 11).LeftFoot(1, 0, 4).Head(25).Arms(Arm(-35, 35), Guard);
        var headspin = Stand.Flip(180).Feet(9, 3).Arms(Wide);
        var freeze = Stand.Roll(130).Crouch(3).RightFoot(3, 0, 5).LeftFoot(5, 3, -3).Arms(Arm(0, 130), OnHip);
        // The body goes round one way: the flip runs from -35 to -110 and on to 180, which is the
        // same as -180, then through 100 back to upright. The stances in between keep those turns
        // short; without them the direction would be open.
        return new Routine("Breakdance").Alternate(4, 0.18, Stand.Air(1).Arms(Folded), rock).To(0.3, floor).Spin(2, 0.65, floor)
            .To(0.25, headspin.Flip(-110).Crouch(5), headspin).Spin(3, 0.45, headspin)
            .To(0.2, headspin.Flip(100).Crouch(6), Stand.Crouch(6).Pelvis(30)).To(0.35, freeze).Hold(0.7)
            .To(0.35, Stand.Crouch(5).Feet(2).Arms(Folded)).Return();
    }

    /// <summary>
    /// The tapping passage travels to 2, 4 and 6 and back to 2, so its mirrored round begins near
    /// the middle again.
    /// </summary>
    private static StanceClip Shuffle()
    {
        var knee = Stand.Air(0.5f).RightFoot(0, 6.5f, 2).Chest(8).Arms(Arm(-20, 15, 105));
        var split = Stand.Crouch(1.6f).RightFoot(0, 0, 5).LeftFoot(0, 0, -5).Chest(12).Head(10).Arms(Arm(45, 8, 35));
        var tap = Stand.Crouch(1).RightFoot(6, 1, 0).LeftFoot(0, knee: 40).Chest(6, 0, -8).Head(18, 25).Arms(Low, Guard);
        // Knee and split make up the running step before and after the taps; the split puts the
        // feet 5 ahead and 5 behind, and the lifted knee draws them together.
        return new Routine("Shuffle").Alternate(8, 0.16, knee, split)
            .Alternate(2, 0.14, tap, knee.At(2), tap.At(4), knee.At(6), tap.At(4), knee.At(2)).Alternate(4, 0.16, knee, split)
            .Return();
    }

    private static StanceClip Moonwalk()
    {
        // The figure is turned by 90 degrees, so a sideways change of At moves it along its own
        // line of sight, here backward.
        var glide = Stand.Turn(90).Pelvis(6).Head(16).Arms(Arm(-20, 8, 30), Hand(-3, 6, 6));
        var first = glide.RightFoot(0, 2, 1).LeftFoot(0, 0, -5);
        var second = glide.LeftFoot(0, 2, 1).RightFoot(0, 0, -5).Head(8).Right(Arm(20, 8, 40));
        var routine = new Routine("Moonwalk").To(0.22, Stand.Turn(90).RightFoot(0, 1, 4).At(5), second.At(13));
        // The stance before the loop is the second one, so odd steps take the first and the feet
        // keep changing. The glide runs from 13 - 4.3 = 8.7 at step 1 to -12.8 at step 6; the spin
        // afterwards brings it back toward the middle.
        for (var step = 1; step <= 6; step++)
            routine.To(0.42, (step % 2 == 1 ? first : second).At(13 - 4.3f * step));
        return routine.To(0.15, Stand.At(-11).Arms(Folded)).Spin(1, 0.5, Stand.At(-4).Arms(Folded))
            .Snap(0.9, Stand.Crouch(2.5f).Hips(0, 2).Pelvis(-8).Head(25).Arms(Arm(0, 115), Hand(-3, 5, 6.5f))).Return();
    }

    private static StanceClip ArmWave()
    {
        // The second arm is half a circle behind the first, so one rises as the other falls, and
        // the wave seems to pass through the chest.
        return new Routine("Arm Wave").To(0.4, Stand.Feet(2).Arms(Arm(0, 90, 0, -90)))
            .Circle(4, 1.1, angle => Stand.Crouch(0.8f).Feet(2).Hips(1.5f * Sin(angle)).Chest(0, 0, -14 * Cos(angle))
                .Head(0, 35 * Sin(angle), 12 * Cos(angle)).Arms(Ripple(angle), Ripple(angle + PI)))
            .Return(0.45);

        // The upper arm swings between 54 and 126 degrees. The added 0.9 shifts the elbow against
        // the shoulder, and this offset is what makes the arm ripple instead of flap. The bend may
        // be negative, down to -75.
        static ArmPose Ripple(float angle) => Arm(0, 90 + 36 * Sin(angle), 75 * Sin(angle + 0.9f), -90);
    }

    private static StanceClip ChickenDance()
    {
        var wings = Stand.Feet(1).Arms(Arm(-20, 28, 115, -55));
        // Bending the elbows from 100 to 50 and back opens and closes the beak, with the upper
        // arms still.
        var beak = Stand.Arms(Arm(45, 55, 100, 40));
        var tail = wings.Crouch(4).Pelvis(30, 22).Hips(1.2f, -2).Head(-30, -22);
        // The flapping changes just how far the upper arms are out, from 28 to 108. In the clap
        // each hand stops at -4.3, a little short of the body's middle at -6.
        return new Routine("Chicken Dance").To(0.25, beak).Repeat(4, 0.15, beak.Arms(Arm(45, 55, 50, 40)).Chest(8), beak)
            .Repeat(4, 0.15, wings.Crouch(1).Head(14), wings.Arms(Arm(-20, 108, 115, -55)).Head(-10))
            .Alternate(8, 0.15, tail).Repeat(4, 0.15, Stand.Arms(Hand(0, 0, 6.5f)), Stand.Arms(Hand(-4.3f, 0, 6.5f))).Return();
    }

    private static StanceClip Headbang()
    {
        var up = Stand.Crouch(1).RightFoot(3, 0, 3).LeftFoot(3, 0, -3).Chest(-8).Head(-28).Arms(Arm(135, 45, 35), Jogging);
        // Keeps the feet and the left arm of the upper stance, so the beat comes from the trunk,
        // the head and the raised right arm.
        var down = up.Crouch(2.2f).Pelvis(22).Chest(24).Head(38).Right(Arm(150, 55, 10));
        // In the circle, pitch follows the cosine and roll the sine, so the head rolls around
        // instead of nodding.
        return new Routine("Headbang").To(0.3, up).Repeat(6, 0.18, down, up)
            .Circle(4, 0.5, angle => down.Pelvis(30).Arms(Arm(25, 20, 30)).Chest(12 + 12 * Cos(angle), 0, 14 * Sin(angle))
                .Head(28 * Cos(angle), 0, 30 * Sin(angle)))
            .To(0.3, up.Left(Arm(135, 45, 35))).Hold(0.4).Return();
    }

    private static StanceClip Hula()
    {
        var soft = Stand.Crouch(1.6f).Feet(0.5f, knee: 20).Head(0, 45);
        // The bend of the side arm changes sign between the two stances, 35 and then -35, while
        // the upper arm goes from 102 to 68, so shoulder and hand move in opposite ways like a
        // wave.
        var crest = soft.Sway(2.2f).Arms(Arm(10, 102, 35, -90), Hand(-6, -1, 4.5f, 6));
        var trough = soft.Sway(-2.2f).Arms(Arm(10, 68, -35, -90), Hand(-6, -3, 4.5f, 6));
        return new Routine("Hula").Alternate(4, 0.36, crest.At(1), trough.At(2), crest.At(3), trough.At(2)).Return(0.45);
    }

    private static StanceClip BellyDance()
    {
        var temple = Stand.Crouch(1.2f).Arms(Arm(10, 150, 50, 90));
        var drop = temple.RightFoot(1, 1, 3).Head(12, 30).Arms(Arm(0, 65, 20), Arched);
        // The sine for sideways and the cosine for forward carry the hips around an ellipse of 2.4
        // by 2. The last shimmy gets its speed from the short 0.08 and its small sway of 0.9.
        return new Routine("Belly Dance").To(0.45, temple)
            .Circle(3, 0.8, angle => temple.Sway(2.4f * Sin(angle), 2 * Cos(angle)).Head(0, 0, -8 * Sin(angle)))
            .Alternate(2, 0.17, drop.Sway(2.2f), drop, drop.Sway(2.2f), drop, drop.Sway(2.2f), drop)
            .Alternate(10, 0.08, temple.Sway(0.9f).Arms(Arm(10, 70, 30, 60))).Return(0.45);
    }

    private static StanceClip Flamenco()
    {
        var proud = Stand.Crouch(0.6f).Pelvis(0, 25).Chest(-14).Head(-6, -50).Arms(Arched, Arm(35, 20, 85, -75));
        var clap = proud.Head(0, 30).Arms(Hand(-6, 3, 6), Hand(-2, 4, 6));
        // Each stamp lifts a foot and then drops it with the plain stance, and the doubled plain
        // stance at the end is a rest. A round stamps right, left, right, so the mirrored one
        // starts with left and the feet keep changing. In the clapping, just the left hand moves.
        return new Routine("Flamenco").To(0.5, proud)
            .Alternate(2, 0.13, proud.RightFoot(0, 4, -3), proud, proud.LeftFoot(0, 4, -3), proud, proud.RightFoot(0, 4, -3),
                proud, proud)
            .Repeat(4, 0.13, clap.Left(Hand(2, 4, 5)).RightFoot(0, 3, -2), clap).Spin(1, 0.9, proud.Left(Behind))
            .To(0.2, proud.RightFoot(0, 6, 1)).Snap(0.9, proud.RightFoot(2, 0, 4).Head(-24, 30).Arms(High, OnHip)).Return();
    }

    private static StanceClip Charleston()
    {
        // The negative knee values turn the knees inward, as in the flick.
        var pass = Stand.Crouch(1.2f).Feet(1, knee: -30).Arms(Arm(0, 30, 40));
        var flick = Stand.Crouch(0.8f).RightFoot(5.5f, 5, -3, knee: -55).Chest(6, 0, 12).Head(0, 25)
            .Arms(Arm(0, 55, 75, 80), Arm(45, -10, 85, -45));
        var knees = Stand.Crouch(3.5f).Hips(0, -1).Pelvis(32).Head(-30);
        // In the middle part the knees go between 50 outward and -28 inward while the arms go from
        // 22 outward to 32 across the body, which gives the crossing of hands over knees.
        return new Routine("Charleston").Alternate(8, 0.17, pass, flick)
            .Repeat(4, 0.19, knees.Feet(1.5f, knee: 50).Arms(Arm(35, 22)), knees.Feet(1.5f, knee: -28).Arms(Arm(40, -32)))
            .Alternate(4, 0.17, pass, flick).Return();
    }

    private static StanceClip Swing()
    {
        var low = Stand.Crouch(2).Pelvis(20).Head(-20).Arms(Arm(55, 10, 40), Arm(-25, 45, 20));
        var rock = Stand.Crouch(1).Hips(0, -2).LeftFoot(0, 0, -6).Pelvis(-6, -35).Head(-10, 20).Arms(Arm(75, 40), Arm(-20, 130));
        var wag = Stand.Crouch(1.5f).Sway(1.5f).RightFoot(1, 2, 2).Arms(Arm(25, 70, 95, 70), OnHip);
        // Feet(0) clears the foot offset that the wagging stance brings along, so the foot comes
        // down while the forearm goes from a bend of 95 to 55.
        return new Routine("Swing")
            .Alternate(4, 0.19, rock, low, low.RightFoot(3).Hips(2), low.Crouch(0.8f).Hips(1), low.LeftFoot(0, 3, 8))
            .Repeat(4, 0.19, wag, wag.Sway(-1.5f).Feet(0).Right(Arm(25, 70, 55, 70))).Return();
    }

    private static StanceClip LineDance()
    {
        var belt = Stand.Crouch(0.7f).Arms(Arm(-5, 30, 70, -55));
        var routine = new Routine("Line Dance");
        for (var wall = 0; wall < 4; wall++)
        {
            // Each pass faces the next wall, at 0, 90, 180 and 270 degrees.
            var facing = belt.Turn(90 * wall);
            var lasso = facing.Feet(2, knee: 35).Crouch(1.6f);
            // The raised arm pitches 20, 0 and -20 to draw a circle overhead, and the hop repeats
            // the first pose to close it. Turn replaces the heading, so the hop has to add 90 *
            // wall again to its 50, which takes it over halfway to the next wall.
            routine.To(0.21, facing, facing.RightFoot(1, 1, 6).Chest(-6), facing, facing.LeftFoot(1, 1, 6).Chest(-6))
                .To(0.14, lasso.Right(Arm(20, 140, 50, 0)), lasso.Right(Arm(0, 150, 50, 90)), lasso.Right(Arm(-20, 140, 20, 90)))
                .To(0.2, facing.Turn(90 * wall + 50).Air(1).LeftFoot(0, 5, 2).Right(Arm(20, 140, 50, 0)));
        }
        return routine.Return();
    }

    private static StanceClip TapDance()
    {
        var light = Stand.Crouch(0.7f).Chest(6).Head(10).Arms(Arm(25, 35, 20), Arm(-25, 40, 20));
        var finish = Stand.Crouch(2).Hips(2, 1).RightFoot(3, 0, 3).LeftFoot(3, 0, -3).Head(-14, 0, 10)
            .Arms(Arm(20, 60), Arm(0, 125));
        // The foot is up at 2.5 and 2 and down at 0 after each, which gives two taps as it goes
        // from behind to the front. The small hop at the end frees the other foot for the mirrored
        // round.
        return new Routine("Tap Dance").To(0.2, light)
            .Alternate(6, 0.09, light.RightFoot(1, 2.5f, -3), light.RightFoot(1, 0, 1), light.RightFoot(1, 2, 5),
                light.RightFoot(0, 0, 1), light.Air(1))
            .Repeat(3, 0.15, Stand.Air(2).Feet(5, 1).Arms(Arm(0, 110)), light.Arms(Arm(45, 0, 30, -60)))
            .Spin(1, 0.6, light.RightFoot(0, 2).Arms(Low)).Snap(0.9, finish).Return();
    }

    private static StanceClip Conga()
    {
        var held = Stand.Crouch(0.8f).Arms(Arm(62, 0, 25));
        var step = held.Sway(-1.3f).RightFoot(0, 2.5f, 2);
        var kick = Stand.Hips(-2).RightFoot(9, 4).Pelvis(0, 0, -16).Head(-14, 35).Arms(Arm(20, 135), Arm(62, 0, 25));
        // The steps go forward to 3 and the kicks come back to 1, where the next round starts, so
        // the dancer stays in place overall. At is set last, after Mirrored, to keep these
        // distances plain.
        return new Routine("Conga")
            .Alternate(4, 0.2, step.At(0, 1), step.Mirrored.At(0, 2), step.At(0, 3), held.At(0, 3), kick.At(0, 2), kick.At(0, 1))
            .Return();
    }

    private static StanceClip Limbo()
    {
        // Pelvis and chest lean back by 52 and 22 while the head comes forward by 22, and the hips
        // shift to keep the figure over its feet.
        var under = Stand.Crouch(4.5f).Hips(0, 3).Feet(3, knee: 25).Pelvis(-52).Chest(-22).Head(22).Arms(Arm(10, 75, 25));
        var routine = new Routine("Limbo").Alternate(2, 0.25, Stand.Sway(1.5f).Feet(2).At(0, -5).Arms(Jogging))
            .To(0.6, under.At(0, -6));
        for (var hop = 0; hop < 6; hop++)
        {
            // Each hop covers 2: the first one steps to -5 and settles at -4, the last one steps
            // to 5 and settles at 6. Mirrored may follow At here because just the forward distance
            // is set.
            var step = under.RightFoot(3, 1.2f, 1, 25).Chest(-22, 12).At(0, 2 * hop - 5);
            routine.To(0.22, hop % 2 == 0 ? step : step.Mirrored, under.At(0, 2 * hop - 4));
        }
        return routine.To(0.6, Stand.Feet(2).At(0, 5).Arms(High)).Hold(0.3).Return();
    }

    private static StanceClip HeelKick()
    {
        var step = Stand.Crouch(2).RightFoot(-2, 0, 2).Chest(8).Arms(Jogging);
        var open = Stand.Air(4).RightFoot(7, 3, knee: 60).Roll(-16).At(2).Head(0, 25).Arms(Low, High);
        // Right foot outward and left foot inward send both heels to the same side, where they
        // meet. This is the top of the jump, at 7 between the 4 and the 2 of the open stances.
        var click = open.Air(7).RightFoot(3, 3, knee: 70).LeftFoot(-4, 3, knee: 70).Roll(-26);
        return new Routine("Heel Kick")
            .Alternate(4, 0.19, step.Mirrored.Crouch(0.6f), step, open, click, open.Air(2), step.Feet(1))
            .Return();
    }

    private static StanceClip Snake()
    {
        var crouched = Stand.Crouch(6).Pelvis(45).Head(-30).Arms(Arm(60, 5));
        // A flip of 88 lays the figure almost flat on its front, so a negative pitch of pelvis,
        // chest and head lifts the upper body off the ground.
        var cobra = Stand.Flip(88).Pelvis(-28).Chest(-38).Head(-16).Arms(Arm(20, 8));
        // The crouched stance leads down to the floor and up again. In the second circle, the Head
        // call after Slither replaces the head's roll and keeps the face lifted by 45.
        return new Routine("Snake")
            .Circle(2, 0.9, angle => Slither(Stand.Crouch(1.2f).Hips(2.5f * Sin(angle)), angle))
            .To(0.3, crouched, Stand.Flip(88).Head(-45))
            .Circle(3, 0.8, angle => Slither(Stand.Flip(88).At(2 * Sin(angle)), angle).Head(-45, 0, 15 * Sin(angle)))
            .To(0.4, cobra).Alternate(2, 0.35, cobra.Chest(-38, 0, 18)).To(0.35, crouched).Return();

        // Head, pelvis and chest follow the same sine at offsets of 0, 2.2 and 4.4, so they bend
        // one after another and not as a block. It sets the pitch of all three to 0, so any pitch
        // has to be set afterwards.
        static Stance Slither(Stance stance, float angle) =>
            stance.Pelvis(0, 0, 24 * Sin(angle + 2.2f)).Chest(0, 0, 36 * Sin(angle + 4.4f)).Head(0, 0, 22 * Sin(angle));
    }

    private static StanceClip Windmill()
    {
        var wide = Stand.Feet(4).Crouch(1).Arms(Wide);
        // The deep bow and the chest's yaw of 75 bring one hand toward the opposite foot; the
        // mirrored round takes the other hand.
        var toe = wide.Hips(0, -2).Pelvis(65, 0).Chest(10, 75);
        var sail = Stand.Feet(3).Crouch(1.2f);
        // Both arms circle around the sideways position at 90 with opposite signs: at angle 0 they
        // are at 25 and 155, and a quarter later one is 65 forward and the other 65 back. They
        // thus stay opposite, like sails.
        return new Routine("Windmill").To(0.3, wide)
            .Circle(4, 0.6, angle => sail.Sway(1.5f * Sin(angle)).Arms(
                Arm(65 * Sin(angle), 90 - 65 * Cos(angle)), Arm(-65 * Sin(angle), 90 + 65 * Cos(angle))))
            .Alternate(4, 0.3, wide.Pelvis(25), toe).To(0.3, wide).Return();
    }

    private static StanceClip Pogo()
    {
        var landed = Stand.Crouch(2).Head(16).Arms(Arm(20, 0, 70, -45));
        var stiff = Stand.Air(9).Roll(7).Head(-14, 0, 14).Arms(Arm(10, 0, 45, -45));
        // The figure turns by 90 with each jump and each landing. The next landing has no turn,
        // which completes the circle after 270.
        return new Routine("Pogo").Alternate(6, 0.21, landed, stiff)
            .To(0.21, landed, stiff.Turn(90).Air(12), landed.Turn(180), stiff.Turn(270).Air(12))
            .Alternate(2, 0.23, landed, stiff.Air(13).Right(Overhead)).To(0.23, landed).Return(0.25);
    }

    private static StanceClip SlowDance()
    {
        var embrace = Stand.Crouch(0.3f).Head(12, 0, 18).Arms(Arm(80, 15, 65, -70), Arm(45, 15, 65, -70));
        // The foot that is lifted is the one opposite the hips' shift, so the standing leg carries
        // the weight.
        var right = embrace.Feet(1).Hips(1.5f).Chest(0, 0, 8).LeftFoot(0, 0.7f);
        var left = embrace.Feet(1).Hips(-1.5f).Chest(0, 0, -8).RightFoot(0, 0.7f);
        // Right and left keep taking turns while the heading grows by 40, then 60 at a time, and
        // by 55 to 335. The plain stance at the end closes the last 25 degrees.
        return new Routine("Slow Dance")
            .To(0.8, right, left.Turn(40), right.Turn(100), left.Turn(160), right.Turn(220), left.Turn(280), right.Turn(335),
                left)
            .Return(0.6);
    }

    private static StanceClip RockAndRoll()
    {
        var knee = Stand.Crouch(1.6f).Feet(3).Sway(-1.5f).Head(14, -20).Arms(Arm(-10, 105, 15), Hand(-4, 2, 6));
        var duck = Stand.Crouch(4.5f).Turn(70).Pelvis(14).Arms(Hand(-3, -6, 4, 3), Arm(35, 55, 60, 70));
        // The knee swivels between -55 and 45 with the foot in one place, and the plain stance
        // closes the round before the sides change. The kicks use Repeat, as the figure is turned
        // by 70 and keeps to one leg.
        return new Routine("Rock ’n’ Roll")
            .Alternate(2, 0.16, knee.RightFoot(3, 1, 0, -55), knee.RightFoot(3, 1, 0, 45), knee.RightFoot(3, 1, 0, -55),
                knee.RightFoot(3, 1, 0, 45), knee)
            .Repeat(5, 0.18, duck.RightFoot(0, 1, 8).Head(8), duck.Air(1.2f).RightFoot(0, 5, 11).Head(-20))
            .To(0.22, Stand.Crouch(2), Stand.Air(7).Feet(10, 6, 3).Arms(High), knee.Crouch(3).Right(High)).Hold(0.6).Return();
    }

    private static StanceClip ChaCha()
    {
        var small = Stand.Crouch(0.6f).Arms(Arm(15, 50, 70));
        var check = Stand.Crouch(0.8f).Turn(65).At(4).LeftFoot(0, 0, 4).RightFoot(0, 0.5f, -3).Chest(-8).Head(-8, -35)
            .Arms(Arm(-25, 135), Arm(70, 10));
        // A round moves from -1 to 4 and ends at 3; mirrored, the next begins at 1 and goes on to
        // -4, so the dancer crosses the floor. Listing the check twice holds it for a beat.
        return new Routine("Cha-Cha").Alternate(5, 0.17,
            small.Feet(2).Sway(1.6f).At(-1), small.Sway(-1.6f).At(1), small.Feet(2).Sway(1.6f)
                .At(3), check, check, small.At(3)).Return();
    }

    private static StanceClip Rumba()
    {
        // The foot is drawn in with the knee turned inward, so that the next stance can unfold the
        // leg and the arm to the side in one movement.
        var gather = Stand.Crouch(1).Sway(-2).RightFoot(0, 1, 1, knee: -20).Head(14, -20).Arms(Hand(-6, -1, 4, 3), OnHip);
        var unfold = Stand.Crouch(2.2f).Sway(-2.5f).RightFoot(7).Head(-12, 45).Arms(Arm(-10, 118, 12, 90), Hand(-4, -6, 3.5f, 3));
        return new Routine("Rumba").Alternate(4, 0.5, gather, unfold, Stand.Feet(2).Sway(2.4f).Arms(Arm(0, 150, 110, 100), Low))
            .Return(0.5);
    }

    private static StanceClip March()
    {
        // The right knee goes up with the left arm, raised to 80, while the right arm swings back
        // by 45, as in walking.
        var step = Stand.RightFoot(0, 6.5f, 5).Chest(-6).Head(-6).Arms(Arm(-45, 4), Arm(80, 0));
        var down = Stand.Chest(-6);
        // Each stance turns 45 degrees further, and the last one has no turn because 360 faces the
        // front again. Mirrored comes before Turn, so that the heading is not mirrored too.
        return new Routine("March").Alternate(6, 0.22, step, down)
            .To(0.22, step.Turn(45), down.Turn(90), step.Mirrored.Turn(135), down.Turn(180))
            .To(0.22, step.Turn(225), down.Turn(270), step.Mirrored.Turn(315), down).Alternate(2, 0.22, step, down).Return(0.2);
    }

    /// <summary>
    /// The hips and chest use half the angle and so need two circles to come round; the crouch uses
    /// a fifth and needs five. Ten circles suit both, and another count could stop them in the
    /// middle of a swing.
    /// </summary>
    private static StanceClip JellyLegs() => new Routine("Jelly Legs")
        .To(0.25, Stand.Crouch(2).Feet(2.5f).Arms(Low))
        .Circle(10, 0.44, angle => Stand.Crouch(3 + Sin(angle / 5)).Feet(2.5f, knee: 10 + 50 * Sin(angle))
            .Hips(1.5f * Sin(angle / 2)).Chest(0, 0, 12 * Cos(angle / 2)).Head(0, 0, -16 * Sin(angle / 2))
            .Arms(Arm(0, 45 + 18 * Cos(angle), 35 * Sin(angle), 90)))
        .Return();

    private static StanceClip Spin()
    {
        var dizzy = Stand.Crouch(1).Feet(2).Arms(Low);
        // The chest first winds up by 45 against the turn. The second spin gets less time, 0.38
        // after 0.75, as the arms go from wide to overhead.
        return new Routine("Spin").To(0.4, Stand.Crouch(1.5f).Chest(0, -45).Arms(Folded, Wide))
            .Spin(2, 0.75, Stand.Head(-18).RightFoot(1, 2, -2).Arms(Wide)).Spin(4, 0.38, Stand.RightFoot(-1, 3).Arms(Overhead))
            .To(0.2, dizzy)
            .Circle(2, 0.75, angle => dizzy.Pelvis(9 * Cos(angle), 0, 9 * Sin(angle)).Head(16 * Sin(angle), 0, 16 * Cos(angle)))
            .Return();
    }

    private static StanceClip Bounce()
    {
        var down = Stand.Crouch(3.2f).Feet(2, knee: 30).Pelvis(8, 15).Head(16).Arms(Arm(20, 85, 100, 75));
        // Feet, knees and the forearm's twist are taken over from the lower stance, so they stay
        // the same through the bounce. Listing both stances twice gives two bounces per side.
        var up = down.Crouch(0.2f).Pelvis(-4, 15).Head(-14).Arms(Arm(20, 140, 35, 75));
        return new Routine("Bounce").Alternate(6, 0.2, down, up, down, up).Return();
    }

    private static StanceClip ElbowSwing()
    {
        var hooked = Stand.Arms(Arm(0, 78, 105, -35), Arm(0, 150, 15, 90)).Chest(0, 0, 8).Head(-6, 35);
        var routine = new Routine("Elbow Swing");
        foreach (var isClockwise in new[] { true, false })
        {
            // Six skips of 60 degrees close the circle, with the hop at the halfway point of each:
            // 30 and 60 for the first, 330 and 360 for the last.
            for (var skip = 1; skip <= 6; skip++)
            {
                var hop = (skip % 2 == 0 ? hooked.RightFoot(0, 5, 3) : hooked.LeftFoot(0, 5, 3)).Air(1.8f);
                Stance[] steps = [Around(hop, 60 * skip - 30), Around(hooked.Crouch(1), 60 * skip)];
                // The second time round, the finished steps are mirrored as a whole, place and
                // heading included, which reverses the direction of the circle.
                routine.To(0.2, isClockwise ? steps : Array.ConvertAll(steps, step => step.Mirrored));
            }
        }
        return routine.Return();

        // The circle has a radius of 5 and its centre 5 to the side, so it passes through the
        // starting place: 0 degrees gives (0, 0), 90 gives (5, 5) and 180 gives (10, 0). The
        // heading turns along with it.
        static Stance Around(Stance stance, float degrees) =>
            stance.Turn(degrees).At(5 - 5 * Cos(float.DegreesToRadians(degrees)), 5 * Sin(float.DegreesToRadians(degrees)));
    }

    private static StanceClip KickStep()
    {
        var squat = Stand.Crouch(6.5f).Feet(0.5f, knee: 25).Arms(Arm(85, 0, 90, -90));
        // Rises by just 1 from the squat, and the slight lift off the ground lets the legs change
        // places between kicks.
        var kick = squat.Crouch(5.5f).RightFoot(1, 5, 12).Head(-8, 12).Air(0.5f);
        return new Routine("Kick Step").To(0.35, squat).Alternate(8, 0.19, kick, squat)
            .Repeat(2, 0.3, Stand.Feet(6, 0, 2).Head(-15).Arms(Arm(0, 125)), squat).Return();
    }

    private static StanceClip VictoryDance()
    {
        var stir = Stand.Crouch(1.5f).Feet(2.5f);
        var pump = Stand.RightFoot(0, 6, 2).Chest(16, 15).Head(10).Arms(Arm(-25, 12, 120), Low);
        var sky = Stand.Air(1.5f).Chest(-8).Head(-22).Arms(Arm(20, 160), Jogging);
        // Hand measures outward for either arm, so the opposite signs of the sine move both hands
        // to the same side. They keep 6 apart, as if holding one ladle: at the right extreme the
        // right hand is at 0, before its shoulder, and the left at -6, the middle. The hips sway
        // against them.
        return new Routine("Victory Dance").To(0.25, stir.Arms(Guard))
            .Circle(3, 0.65, angle => stir.Sway(-1.8f * Sin(angle), -1.2f * Cos(angle))
                .Arms(Hand(-3 + 3 * Sin(angle), -1, 5.5f + 2 * Cos(angle), 3),
                    Hand(-3 - 3 * Sin(angle), -1, 5.5f + 2 * Cos(angle), 3)))
            .Alternate(2, 0.2, sky, pump, sky, pump).To(0.25, stir.Crouch(3), Stand.Air(8).Feet(2, 5, -5).Arms(High))
            .To(0.25, Stand.Feet(2.5f).Chest(-12).Head(-20).Arms(High)).Hold(0.6).Return();
    }
}
