/*
 * Builds the 38 gesture clips of the emote figure from key poses. A builder derives stances from
 * Stand or from a shared pose, then chains them with times on a Routine, whose closing Return
 * yields the StanceClip. Helpers such as Stand and Arm come in through the static imports. All
 * runs each builder once when the class is initialised, and EmoteClips turns a clip's position in
 * that array into its id. The code relies on every pose call giving a new stance, since a pose is
 * often used again after others were derived from it.
 */
using static Quorvanel.Catalog.ArmPose;
using static Quorvanel.Catalog.Stance;

namespace Quorvanel.Catalog;

/// <summary>The emotes that say something, such as waving or nodding, and the acrobatic ones.</summary>
internal static class Gestures
{
    /// <summary>
    /// These poses must stay above All. Static fields are initialised in textual order, and
    /// Backflip, Sit, LieDown, Meditate, Somersault and SpinJump read them while All is being
    /// filled; declared below it, they would still be unset.
    /// </summary>
    private static readonly Stance
        _squat = Stand.Crouch(5).Hips(0, -2).Pelvis(30).Head(-20).Arms(Arm(-45, 10, 10)),
        _tuck = Stand.Crouch(7).Feet(0, 1, 3).Pelvis(20).Chest(25).Head(25).Arms(Arm(55, 5, 60, -30)),
        _seated = Stand.Crouch(10).Hips(0, -4).Feet(1.5f, 1.5f, 6).Pelvis(-18).Head(12).Arms(Arm(-42, 15)),
        _lotus = Stand.Crouch(9).Feet(-2.5f, 1.5f, 4, knee: 80).Arms(Arm(15, 28, 55, 45));

    /// <summary>All gestures, in the order of their ids.</summary>
    public static readonly StanceClip[] All =
    [
        Wave(), Clap(), Nod(), ShakeHead(), Bow(), Point(), Cheer(), Shrug(), Salute(), ThumbsUp(),
        Facepalm(), Cry(), Backflip(), Cartwheel(), Sit(), LieDown(), Think(), Laugh(), Stretch(), Yawn(),
        Stomp(), Beg(), RaiseHand(), BlowAKiss(), Flex(), Handstand(), Meditate(), PushUps(), AirGuitar(), Drumming(),
        JumpingJacks(), Squats(), ShadowBoxing(), Levitate(), KungFu(), Somersault(), Zombie(), SpinJump(),
    ];

    /// <summary>
    /// Its place in All makes its id FirstGesture + 0 = 1, and SpinJump at index 37 gets 38. A
    /// builder inserted before others shifts the ids of those after it, so new ones belong at the
    /// end. Index 99 would give 100, the first dance's id, and the dictionary constructor throws on
    /// a duplicate key.
    /// </summary>
    private static StanceClip Wave()
    {
        // Arms takes the right arm first and the left second; given a single pose, it sets both.
        var near = Stand.Sway(-0.5f).Head(-4, 0, -8).Arms(Arm(15, 128, 50, 85), Loose);
        var far = Stand.Head(-4, 0, 5).Arms(Arm(15, 115, 4, 85), Loose);
        // To has already reached near, so the repeated pair starts with far and ends on near. The
        // other builders order their loops in the same way, which avoids a step without movement.
        return new Routine("Wave").To(0.35, near).Repeat(4, 0.2, far, near).Return();
    }

    private static StanceClip Clap()
    {
        var apart = Stand.Head(-6).Arms(Hand(1, -1, 6.5f));
        // Both arms get the same Hand values, so the first number counts outwards on either side:
        // 1 holds the hands apart and -4.3 brings them together.
        var together = Stand.Crouch(0.2f).Chest(4).Arms(Hand(-4.3f, -0.5f, 6.5f));
        return new Routine("Clap").To(0.3, apart).Repeat(7, 0.14, together, apart).Return();
    }

    private static StanceClip Nod()
    {
        var up = Stand.Chest(-3).Head(-16).Arms(OnHip);
        // Chest(7) and Head(30) replace the -3 and -16 of up, while the arms stay on the hips.
        // Positive values bend forwards and negative ones lean back.
        return new Routine("Nod").To(0.3, up).Repeat(3, 0.24, up.Chest(7).Head(30), up).Return();
    }

    private static StanceClip ShakeHead()
    {
        var cross = Stand.Chest(-4).Head(6).Arms(Arm(45, 0, 85, -80));
        // Only the turn to one side, 42, is written out, because Alternate is relied on for the
        // other side. The arms are repeated here since this pose starts again from Stand, not from
        // cross.
        return new Routine("Shake Head").To(0.3, cross)
            .Alternate(6, 0.22, Stand.Head(6, 42).Chest(-4, 6).Arms(Arm(45, 0, 85, -80)))
            .To(0.2, cross).Hold(0.3).Return();
    }

    private static StanceClip Bow()
    {
        var ready = Stand.Chest(-5).Head(-8).Arms(Arm(20, 75, 20), Behind);
        // The left arm is Behind in both poses, so only the right one sweeps during the bow.
        var low = Stand.Hips(0, -2).Pelvis(48).Chest(22).Head(15).Arms(Hand(-5, -5, 3.5f, 2), Behind);
        return new Routine("Bow").To(0.4, ready).To(0.6, low).Hold(0.9).Return(0.65);
    }

    private static StanceClip Point()
    {
        var back = Stand.Chest(-5, -12).Head(0, 20).Arms(Arm(65, 20, 115, -30), OnHip);
        var there = Stand.Hips(1.5f, 1).RightFoot(2.5f, 0, 2.5f).Chest(3, 10, 4).Head(-10, 42).Arms(Arm(60, 82), OnHip);
        // Right replaces one arm only, so the left hand stays on the hip while the pointing arm is
        // drawn back and thrust out twice.
        return new Routine("Point").To(0.35, back).To(0.18, there).Hold(0.5)
            .Repeat(2, 0.14, there.Hips(0.8f, 0.5f).Right(Arm(40, 72, 55, 20)), there).Hold(0.6).Return();
    }

    private static StanceClip Cheer()
    {
        var down = Stand.Crouch(2.5f).Feet(1).Chest(10).Arms(Arm(25, 45, 115, 40));
        var up = Stand.Air(5).Feet(2.5f).Chest(-10).Head(-22).Arms(High);
        // Air(0) sets the height and does not add to the 5 of up, so the last pose keeps the
        // raised arms but stands on the ground.
        return new Routine("Cheer").Repeat(3, 0.26, down, up).To(0.2, up.Air(0).Feet(1)).Hold(0.5).Return();
    }

    private static StanceClip Shrug()
    {
        var open = Stand.Chest(-6).Head(4, 0, 16).Arms(Arm(5, 42, 100, 68));
        // The pose between the two shrugs lowers the arms and levels the head, so that the
        // mirrored shrug reads as a second one and not as a mere tilt to the other side.
        return new Routine("Shrug").To(0.25, Stand.Crouch(0.4f).Arms(Jogging)).To(0.25, open).Hold(0.6)
            .To(0.25, open.Head(4).Arms(Arm(5, 20, 90, 60))).To(0.25, open.Mirrored).Hold(0.6).Return();
    }

    private static StanceClip Salute()
    {
        var attention = Stand.Chest(-7).Head(-2);
        // The first pose lifts the right foot, and attention, which sets no foot, puts it down
        // again in about half the time, as a heel click.
        return new Routine("Salute").To(0.25, attention.RightFoot(0, 5, 2)).To(0.12, attention)
            .To(0.25, attention.Right(Arm(62, 105, 88, 18))).Hold(1.3).To(0.14, attention.Right(Arm(60, 100, 10, 18)))
            .Hold(0.15).Return(0.25);
    }

    private static StanceClip ThumbsUp()
    {
        var drawn = Stand.Crouch(0.6f).Chest(6).Arms(Arm(-15, 15, 110), OnHip);
        var shown = Stand.Sway(-1).Head(-4, 0, -12).Arms(Arm(50, 58, 92, 42), OnHip);
        var both = Stand.Feet(1).Chest(-6).Head(-6).Arms(Arm(55, 45, 92, 35));
        // The first thumb goes up with the left hand on the hip. The second drawn pose passes a
        // single arm to Arms, which frees the left hand as well for the double thumbs up.
        return new Routine("Thumbs Up").To(0.3, drawn).To(0.18, shown).Hold(0.4)
            .Repeat(2, 0.17, shown.Head(14, 0, -12).Right(Arm(35, 42, 92, 35)), shown).Hold(0.3)
            .To(0.25, drawn.Arms(Arm(-15, 15, 110))).To(0.18, both).Hold(0.7).Return();
    }

    private static StanceClip Facepalm()
    {
        var covered = Stand.Chest(14).Head(26).Arms(Hand(-4.5f, 3.5f, 7), OnHip);
        return new Routine("Facepalm").To(0.4, Stand.Chest(-6).Head(-24).Right(Arm(85, 25, 60))).Hold(0.15)
            .To(0.16, covered).Hold(0.5).Repeat(2, 0.32, covered.Chest(16, 12), covered.Chest(16, -12)).Return(0.6);
    }

    private static StanceClip Cry()
    {
        var sob = Stand.Crouch(0.8f).Feet(0.5f, knee: -25).Chest(20).Head(22).Arms(Hand(-3.5f, 3.5f, 6.5f, 2));
        // Derived from sob, so the bent-in knees and the feet stay as they are and only the upper
        // body and the hands shake.
        var gasp = sob.Crouch(0.3f).Chest(11).Head(14).Arms(Hand(-3, 4.5f, 6, 2));
        return new Routine("Cry").To(0.45, sob).Repeat(4, 0.14, gasp, sob)
            .To(0.35, Stand.Chest(-14).Head(-35).Arms(Arm(-15, 28))).Hold(0.5)
            .To(0.3, sob).Repeat(4, 0.14, gasp.Chest(11, 8), sob.Chest(20, -8)).Return(0.6);
    }

    /// <summary>
    /// The flip runs through -25, -125, -225 and -320 and ends at 0, which is the same as -360. No
    /// step exceeds 100, so the shorter way between neighbouring poses keeps going backwards; with
    /// fewer poses it could turn the wrong way.
    /// </summary>
    private static StanceClip Backflip() => new Routine("Backflip")
        .To(0.25, Stand.Arms(Arm(100, 10))).To(0.3, _squat)
        .To(0.16, Stand.Flip(-25).Leap(18).Chest(-15).Head(-20).Arms(Arm(165, 10)))
        .To(0.15, _tuck.Flip(-125).Leap(27), _tuck.Flip(-225).Leap(28), Stand.Crouch(2).Flip(-320).Leap(19).Arms(Wide))
        .To(0.15, _squat.Arms(Arm(70, 30))).To(0.35, Stand.Chest(-8).Arms(High)).Hold(0.4).Return();

    private static StanceClip Cartwheel()
    {
        var star = Stand.Feet(7).Arms(Arm(0, 158));
        // The figure first steps aside to -18, so that the wheel crosses the origin and ends at
        // 16, then walks back by way of 12 and 4. The rolls of -18, 65, 135, 215, 295 and finally
        // 0 are at most 83 apart, which keeps the turn in one direction.
        return new Routine("Cartwheel")
            .To(0.25, Stand.LeftFoot(6, 2).At(-4), Stand.RightFoot(3, 2).At(-12).Arms(Wide), star.Roll(-18).At(-18))
            .To(0.22, star.Roll(65).At(-10), star.Roll(135).At(-3), star.Roll(215).At(4), star.Roll(295).At(11))
            .To(0.22, star.Feet(4).At(16)).Hold(0.35)
            .To(0.22, Stand.LeftFoot(6, 2).At(12).Arms(Wide), Stand.RightFoot(4, 2).At(4)).Return(0.2);
    }

    /// <summary>
    /// Crouch(7) on the shared squat lies between its own 5 and the 10 of _seated, so the figure
    /// passes through a deeper squat on the way down and again on the way up.
    /// </summary>
    private static StanceClip Sit() => new Routine("Sit")
        .To(0.45, _squat.Crouch(7).Arms(Arm(50, 10)), _seated).Hold(0.5)
        .Alternate(4, 0.8, _seated.Head(5, 28).RightFoot(1.5f, 1.5f, 3.5f)).To(0.5, _seated)
        .To(0.45, _squat.Crouch(7).Arms(Arm(70, 10))).Return(0.45);

    private static StanceClip LieDown()
    {
        var lying = Stand.Flip(-90).At(0, -2).Head(14).Arms(Arm(0, 135, 85, 100)).RightFoot(0, 4, 0);
        return new Routine("Lie Down").To(0.4, _squat.Crouch(7).Arms(Arm(50, 10)), _seated).To(0.6, lying)
            .Repeat(2, 0.8, lying.Chest(-4).Head(18, 15), lying).To(0.5, _seated, _squat.Crouch(7)).Return(0.45);
    }

    private static StanceClip Think()
    {
        var ponder = Stand.Sway(-0.8f).Head(-14, -16, 10).Arms(Hand(-4.5f, 1, 5.2f, 0.1f), Arm(32, 0, 82, -70));
        // The two poses differ only in the height of the right foot, 1 and 0, which makes the foot
        // tap while the rest keeps still.
        return new Routine("Think").To(0.5, ponder).Repeat(3, 0.2, ponder.RightFoot(0.5f, 1, 2), ponder.RightFoot(0.5f, 0, 2))
            .To(0.6, ponder.Head(12, 16, -6)).Hold(0.6)
            .To(0.18, Stand.Chest(-7).Head(-14).Arms(Arm(30, 105, 70, 70), OnHip)).Hold(0.6).Return();
    }

    private static StanceClip Laugh()
    {
        var back = Stand.Feet(1).Hips(0, 1).Pelvis(-10).Chest(-16).Head(-28).Arms(Hand(-3, -6, 3.5f, 3));
        var bent = back.Crouch(1.5f).Hips(0, -2).Pelvis(32).Chest(16).Head(-5).Right(Arm(35, 10, 10));
        return new Routine("Laugh").To(0.35, back).Repeat(5, 0.1, back.Crouch(0.3f).Chest(-8).Head(-18), back)
            .To(0.35, bent).Repeat(3, 0.16, bent.Chest(6).Right(Arm(60, 45, 70)), bent).Return(0.5);
    }

    private static StanceClip Stretch()
    {
        var tall = Stand.Feet(2).Chest(-8).Head(-15).Arms(Overhead);
        var side = Stand.Feet(2).Hips(-1.5f).Pelvis(0, 0, 14).Chest(0, 0, 26).Arms(OnHip, Arm(0, 165, 35, 90));
        // The change to the mirrored side takes 0.9 instead of 0.6, because the body swings across
        // from one side to the other and not just out from the middle.
        return new Routine("Stretch").To(0.6, tall).Hold(0.4).To(0.6, side).Hold(0.5).To(0.9, side.Mirrored).Hold(0.5)
            .To(0.5, tall).To(0.7, Stand.Feet(2).Hips(0, -3).Pelvis(85).Chest(35).Arms(Arm(115, 0))).Hold(0.5).Return(0.7);
    }

    private static StanceClip Yawn()
    {
        var gape = Stand.Chest(-12).Head(-26).Arms(Hand(-4.5f, 5, 5.5f), Arm(-10, 110, 90, 90));
        var wide = gape.Chest(-16, 0, 6).Left(Arm(-15, 140, 10, 90));
        return new Routine("Yawn").To(0.7, gape).Repeat(3, 0.2, wide.Right(Hand(-4, 4, 6.8f)), wide)
            .To(0.8, Stand.Crouch(0.5f).Chest(16).Head(32, 0, 10).Arms(Arm(14, 0))).Hold(0.7).Return(0.3);
    }

    private static StanceClip Stomp()
    {
        var raised = Stand.Hips(-1).Feet(1).RightFoot(2, 6, 2, knee: 20).Chest(4, 0, -8).Arms(Arm(5, 35, 105));
        var down = Stand.Crouch(1.2f).Feet(1.5f).Chest(16).Head(10, 14).Arms(Arm(-18, 22));
        // The leg rises in 0.3 or more but comes down in 0.1, which gives the stomp its weight.
        // One slow stomp per side comes before the quick ones.
        return new Routine("Stomp").To(0.35, raised).To(0.1, down).Hold(0.3).To(0.3, raised.Mirrored).To(0.1, down.Mirrored)
            .Hold(0.2).Alternate(4, 0.13, raised, down).Hold(0.4).Return();
    }

    private static StanceClip Beg()
    {
        var kneel = Stand.Crouch(4).Feet(0, 2, -6).Chest(6).Head(-26).Arms(Hand(-4.5f, -0.5f, 6));
        // The figure goes down on one knee before both, and the same one-knee pose brings it up
        // again.
        return new Routine("Beg").To(0.35, Stand.Crouch(3).RightFoot(0, 1, -5).Chest(12), kneel)
            .Repeat(4, 0.22, kneel.Pelvis(10).Head(-34, 0, 10).Arms(Hand(-4.5f, 2, 7)), kneel).Hold(0.4)
            .To(0.35, Stand.Crouch(3).RightFoot(0, 1, -5).Chest(12)).Return();
    }

    private static StanceClip RaiseHand()
    {
        var up = Stand.Pelvis(0, 0, -5).Chest(-3, 0, -14).Head(-10, 0, -6).Arms(Arm(40, 152), Loose);
        return new Routine("Raise Hand").To(0.25, Stand.Right(Guard)).To(0.2, up).Hold(0.7)
            .Repeat(3, 0.16, up.Air(1.2f).Chest(-3, 0, -22).LeftFoot(1, 2, -2), up).Hold(0.6).Return(0.45);
    }

    private static StanceClip BlowAKiss()
    {
        var kiss = Stand.Chest(-5).Head(6, 0, 8).Arms(Hand(-5, 3, 5.8f), Behind);
        var blown = Stand.Pelvis(14).Chest(6).Head(-24, 0, -8).LeftFoot(0.5f, 6, -6).Arms(Arm(78, 82, 12, 40), Arm(-30, 35));
        return new Routine("Blow a Kiss").To(0.45, kiss).Hold(0.55).To(0.35, blown).Hold(0.8).Return(0.5);
    }

    private static StanceClip Flex()
    {
        var both = Stand.Crouch(1).Feet(3, knee: 30).Chest(-7).Arms(Flexed);
        var archer = both.Hips(-2).Chest(-5, 0, -12).Head(-15, 50).Arms(Arm(0, 118), Flexed);
        var crab = both.Crouch(2).Pelvis(14).Chest(14).Head(-28).Arms(Arm(25, 50, 85, -70));
        return new Routine("Flex").To(0.35, both.Arms(Wide), both.Head(0, 45)).Hold(0.4).To(0.3, both.Head(0, -45)).Hold(0.4)
            .To(0.35, crab).Hold(0.6).To(0.4, archer).Hold(0.7).Return();
    }

    private static StanceClip Handstand()
    {
        // The arms are raised by the same 176 as the body is flipped, so they point straight down
        // at the ground. Change both values together.
        var up = Stand.Flip(176).At(0, 5).Head(-42).Arms(Arm(176, 0));
        var tipping = up.Flip(105).At(0, 1).Head(-30).Arms(Arm(125, 0)).RightFoot(0, 11, 12);
        return new Routine("Handstand").To(0.4, Stand.RightFoot(0, 2, 5).Arms(Arm(170, 0)), tipping, up)
            .Alternate(2, 0.45, up.Roll(4).RightFoot(0, 0, 4).LeftFoot(0, 1, -4)).To(0.4, up.Feet(10, 3)).Hold(0.5).To(0.35, up)
            .To(0.35, tipping, Stand.Crouch(1).Arms(High)).Return();
    }

    private static StanceClip Meditate() => new Routine("Meditate")
        .To(0.5, _squat.Crouch(6).Arms(Low), _lotus)
        .Repeat(2, 1, _lotus.Chest(-6).Head(-8), _lotus.Chest(4).Head(10))
        .To(0.6, _lotus.Head(16).Arms(Hand(-4.5f, -1.5f, 4.5f, 2))).Hold(0.8).To(0.5, _squat.Crouch(6).Arms(Low)).Return(0.4);

    private static StanceClip PushUps()
    {
        // The arms' 68 nearly cancels the flip of 66, which leaves them almost upright under the
        // shoulders. In the crouched pose, 75 does the same against a pelvis and chest of 55 + 15
        // = 70.
        var top = Stand.Flip(66).At(0, -2).Head(-30).Arms(Arm(68, 6));
        var bottom = Stand.Flip(80).At(0, -1).Head(-35).Arms(Arm(-8, 62, 88, -8));
        var crouched = Stand.Crouch(7).Pelvis(55).Chest(15).Head(-30).Arms(Arm(75, 6));
        return new Routine("Push-Ups").To(0.4, crouched, top).Repeat(4, 0.4, bottom, top).To(0.35, crouched).Return(0.4);
    }

    private static StanceClip AirGuitar()
    {
        var up = Stand.Crouch(1.5f).Feet(3.5f, knee: 25).Chest(-6, -12).Head(4, -25)
            .Arms(Hand(-3, -3, 5, 3), Arm(30, 55, 65, 70));
        var down = up.Crouch(2.2f).Head(26, -25).Right(Hand(-3, -7.5f, 3.5f, 3));
        // Left changes only the fretting arm, so the right hand of up carries over and the fast
        // strumming below moves between that and a lower position.
        var solo = up.Crouch(4).Feet(2, 2, -6).Pelvis(-18).Chest(-18, -12).Head(-25).Left(Arm(30, 95, 40, 70));
        return new Routine("Air Guitar").To(0.35, up).Repeat(5, 0.15, down, up)
            .To(0.2, up.Right(Wide), up.Right(Overhead).Head(-20)).To(0.18, down).To(0.35, solo)
            .Repeat(6, 0.09, solo.Right(Hand(-3, -6.5f, 4, 3)), solo).To(0.4, up).Return();
    }

    private static StanceClip Drumming()
    {
        var stool = Stand.Crouch(3.5f).Hips(0, -3).Feet(2.5f, knee: 25).Chest(10);
        var beat = stool.Head(14).Arms(Arm(28, 14, 45, -15), Arm(42, 22, 115));
        var raised = stool.Chest(-8).Head(-18).Arms(Arm(125, 45, 55));
        // In the repeated pairs Chest comes after Mirrored, so both strokes face the same side,
        // first -35 and then 35. Mirroring last would flip the turn and swing the body with each
        // stroke.
        return new Routine("Drumming").To(0.35, raised).Alternate(8, 0.17, beat.LeftFoot(2.5f, 1.5f, 0, 25))
            .Repeat(2, 0.1, beat.Chest(10, -35), beat.Mirrored.Chest(10, -35)).Alternate(4, 0.1, beat)
            .Repeat(2, 0.1, beat.Chest(10, 35), beat.Mirrored.Chest(10, 35))
            .To(0.3, raised).To(0.12, stool.Head(24).Arms(Arm(65, 60, 10))).Hold(0.5).Return();
    }

    private static StanceClip JumpingJacks()
    {
        var flying = Stand.Air(2.5f).Feet(2.5f).Arms(Wide);
        var open = Stand.Crouch(1.2f).Feet(5, knee: 20).Arms(Arm(0, 165));
        var closed = Stand.Crouch(0.6f).Arms(Arm(0, 6));
        // The flying pose appears twice per round, since the figure leaves the ground both when
        // the legs open and when they close.
        return new Routine("Jumping Jacks").To(0.2, closed).Repeat(5, 0.17, flying, open, flying, closed).Return(0.2);
    }

    private static StanceClip Squats()
    {
        var up = Stand.Feet(1.5f, knee: 15).Arms(Ahead);
        // The body leans forward by 28, so the arms are raised to 118 to stay level: 118 - 28 =
        // 90.
        var down = up.Crouch(6).Hips(0, -3.5f).Pelvis(28).Head(-24).Arms(Arm(118, 0));
        return new Routine("Squats").To(0.35, up).Repeat(4, 0.48, down, up).Return();
    }

    private static StanceClip ShadowBoxing()
    {
        // The head turns back by as much as pelvis and chest turn, which keeps the face on the
        // opponent: 15 against -15 here, 15 + 20 against -35 in the jab, and -12 - 25 against 37
        // in the cross. A changed turn needs its counterpart changed too.
        var guard = Stand.Crouch(1.2f).LeftFoot(1, 0, 3).RightFoot(1, 0, -3).Pelvis(4, 15).Head(8, -15).Arms(Guard);
        var jab = guard.Hips(0, 1).Chest(6, 20).Head(4, -35).Left(Arm(85, 45));
        var cross = guard.Hips(0, 2).Pelvis(8, -12).Chest(6, -25).Head(0, 37).Right(Arm(92, 40));
        var duck = guard.Crouch(4).Chest(24, 0, 18);
        return new Routine("Shadow Boxing").To(0.3, guard).Repeat(2, 0.16, guard.Crouch(0.6f).Air(1), guard)
            .To(0.13, jab, guard, jab, cross).Hold(0.12).To(0.22, guard, duck.Hips(2), duck.Hips(-2).Chest(24, 0, -18), guard)
            .To(0.13, jab, cross, jab).To(0.2, duck.Right(Jogging))
            .To(0.15, cross.Crouch(0).Chest(-10, -25).Right(Arm(120, 15, 55))).Hold(0.35).To(0.25, guard).Return();
    }

    private static StanceClip Levitate()
    {
        var floating = Stand.Air(13).RightFoot(0, 3.5f, -2).Chest(-10).Head(-16).Arms(Arm(0, 62, 15, 60));
        // The turn goes through 120 and 240 to a pose without a turn, which equals 360. Equal
        // steps of 120 keep the spin in one direction.
        return new Routine("Levitate").To(0.5, Stand.Crouch(1).Head(20).Arms(Hand(-4.5f, -1.5f, 4.5f, 2))).To(1.2, floating)
            .To(0.9, floating.Air(10).Turn(120).Arms(Low), floating.Air(15).Turn(240), floating.Air(11))
            .To(1, Stand.Crouch(1).Arms(Low)).Return();
    }

    private static StanceClip KungFu()
    {
        var horse = Stand.Crouch(3.5f).Feet(4.5f, knee: 50).Arms(Arm(-35, 8, 110));
        var punch = horse.Chest(0, -22).Head(0, 22).Right(Arm(88, 15));
        var crane = Stand.Hips(-1.5f).RightFoot(0, 7, 3).Arms(Arm(0, 128, 55, -90));
        var kick = Stand.Hips(-2).RightFoot(12, 15).Pelvis(0, 0, -38).Head(0, 55, 15).Arms(Jogging, Guard);
        return new Routine("Kung Fu").To(0.4, horse).Snap(0.36, punch, punch.Mirrored).To(0.45, crane).Hold(0.6)
            .To(0.16, kick).Hold(0.45).To(0.2, crane.Arms(Guard), horse.Hips(-2).Head(0, 60).Arms(Arm(0, 80, 35, 90), Arched))
            .Hold(0.5).To(0.35, Stand.Pelvis(18).Head(12).Arms(Hand(-4.5f, -2, 5.5f, 3))).Hold(0.4).Return();
    }

    /// <summary>
    /// The figure steps back to -12 first, so that the roll from -11 to 11 is centred on the
    /// origin, and steps forward home at the end. The flips of 25, 110, 200, 285 and 0 stay within
    /// 90 of each other and so keep rolling forwards.
    /// </summary>
    private static StanceClip Somersault() => new Routine("Somersault")
        .To(0.25, Stand.RightFoot(0, 1, -4).At(0, -5), Stand.At(0, -12).Arms(Arm(160, 10)))
        .To(0.35, _tuck.Flip(25).At(0, -11).Arms(Ahead))
        .To(0.22, _tuck.Flip(110).At(0, -6), _tuck.Flip(200).At(0, 4), _tuck.Flip(285).At(0, 10), _tuck.At(0, 11).Arms(Ahead))
        .To(0.35, Stand.At(0, 12).Chest(-8).Arms(High)).Hold(0.35).To(0.25, Stand.RightFoot(0, 1, -4).At(0, 6)).Return(0.25);

    private static StanceClip Zombie()
    {
        var lurch = Stand.Crouch(0.8f).Pelvis(6, 0, 7).Chest(6, -8).Head(8, 0, 26).Arms(Arm(92, 0), Arm(76, 0));
        var drag = lurch.Pelvis(2, 0, -8).Head(-12, 0, 14).Arms(Arm(78, 0), Arm(94, 0));
        // Chest and arms both have 28 in the opening pose, so the arms hang straight down from the
        // slumped body.
        return new Routine("Zombie").To(0.4, Stand.Chest(28).Head(35).Arms(Arm(28, 0))).Hold(0.3)
            .Repeat(3, 0.36, drag.RightFoot(1, 1.5f, 1, -25), lurch.RightFoot(1, 0, 3).LeftFoot(1, 0, -3, -30), drag)
            .Return(0.5);
    }

    private static StanceClip SpinJump()
    {
        var flying = Stand.LeftFoot(-1, 2, 1).Arms(Folded);
        // The body winds up to -45 and then spins twice: 100, 230, 360 as the pose without a turn,
        // 130, 260 and 360 again on landing. Steps of at most 130 keep the direction, while the
        // height climbs from 6 to 14 and falls to 7 before the landing.
        return new Routine("Spin Jump").To(0.45, _squat.Chest(0, -45).Arms(Arm(65, 0, 60, -80), Arm(-30, 60)))
            .To(0.11, flying.Turn(100).Air(6), flying.Turn(230).Air(11), flying.Air(14), flying.Turn(130).Air(12))
            .To(0.11, flying.Turn(260).Air(7))
            .To(0.16, Stand.Crouch(2.5f).Pelvis(22).Head(-24).LeftFoot(0, 5, -10).Arms(Wide)).Hold(0.6).Return(0.45);
    }
}
