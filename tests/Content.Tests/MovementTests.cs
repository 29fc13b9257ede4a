/*
 * Checks the movements of the human figure on solved poses. A clip gives a stance for a phase from
 * 0 to 1, HumanRig.Solve turns it into joint rotations and a hip position, and HumanRig.Place
 * turns those into one matrix per joint. MaxTurn compares two poses by the absolute dot product of
 * their quaternions, because a quaternion and its negative are the same rotation.
 */
using System.Numerics;

namespace Quorvanel.Content.Tests;

public class MovementTests
{
    private const int FramesPerSecond = 60;

    [Fact]
    public void EmotesBeginAndEndStanding()
    {
        var standing = HumanRig.Solve(Stance.Stand);
        // Emotes from FallBackward onwards are exempt from the rule, so the order of the ids
        // matters.
        foreach (var (_, clip) in EmoteClips.ById.Where(emote => emote.Key < EmoteClips.FallBackward))
        {
            foreach (var pose in new[] { HumanRig.Solve(clip.At(0)), HumanRig.Solve(clip.At(1)) })
                Assert.True(MaxTurn(pose, standing) < 1 && Vector3.Distance(pose.Hips, standing.Hips) < 0.01f, clip.Name);
        }
    }

    [Fact]
    public void NoJointJumpsWithinAFrame()
    {
        StanceClip[] clips = [.. EmoteClips.ById.Values, .. HumanMoves.Idles, .. HumanMoves.Blows, .. HumanMoves.Shots,
            HumanMoves.Climb];
        var jumps = new List<string>();
        foreach (var clip in clips)
        {
            // A clip of n frames needs n + 1 poses, so that the last step ends exactly at phase 1.
            var frames = (int)(clip.Seconds * FramesPerSecond);
            var poses = Enumerable.Range(0, frames + 1).Select(frame => HumanRig.Solve(clip.At((float)frame / frames))).ToList();
            // The negated comparison also counts a NaN angle as a jump, which a plain test for 45
            // or more would let through.
            jumps.AddRange(Enumerable.Range(0, frames)
                .Where(frame => !(MaxTurn(poses[frame], poses[frame + 1]) < 45))
                .Select(frame => $"{clip.Name} at frame {frame}"));
        }
        // All jumps are gathered first, so that one failure names each clip and frame concerned.
        Assert.True(jumps.Count == 0, string.Join(", ", jumps));
    }

    [Theory]
    [InlineData(-4.5f, 3.5f, 5)]
    [InlineData(1, -6, 3)]
    [InlineData(3, 6, -1)]
    public void HandsReachTheirPlacesOnBothSides(float outward, float up, float forward)
    {
        var joints = HumanRig.Place(HumanRig.Solve(Stance.Stand.Arms(ArmPose.Hand(outward, up, forward))));

        // The hand has no joint of its own. It is a point straight below the elbow in the space of
        // the forearm.
        var hand = -Vector3.UnitY * HumanRig.ElbowToHand;
        // Places are measured from the shoulder at (6, 22, 0). The first case thus expects the
        // right hand at (1.5, 25.5, 5) and the left one at (-1.5, 25.5, 5), as one arm pose serves
        // both sides mirrored.
        var expected = new Vector3(6 + outward, 22 + up, forward);
        Assert.Equal(0, Vector3.Distance(expected, Vector3.Transform(hand, joints[(int)HumanJoint.RightForearm])), 0.01f);
        expected.X = -expected.X;
        Assert.Equal(0, Vector3.Distance(expected, Vector3.Transform(hand, joints[(int)HumanJoint.LeftForearm])), 0.01f);
    }

    [Theory]
    [InlineData(false, 3.4f)]
    [InlineData(true, 5)]
    public void PlantedFootGoesBackAsFastAsTheHumanGoesForward(bool runs, float blocksPerSecond)
    {
        // The foot is on the ground between these two phases. Lengths of the rig are scaled to
        // blocks so that the result can be compared with a walking speed.
        const float From = 0.1f, To = 0.27f, BlocksATexel = HumanRig.HumanUnit * 0.6f;
        var gait = runs ? HumanMoves.Run : HumanMoves.Walk;

        // The figure walks on the spot, so the planted sole slides back along z. Its way divided
        // by the time between the phases has to equal the forward speed, or the feet would seem to
        // skate.
        var speed = (Sole(From).Z - Sole(To).Z) * BlocksATexel / ((To - From) * gait.Seconds);

        Assert.Equal(blocksPerSecond, speed, 0.15f);
        Assert.InRange(Sole(From).Y, 0, 0.8f);

        // The sole lies 6 units below the joint of the shin.
        Vector3 Sole(float phase) =>
            Vector3.Transform(-6 * Vector3.UnitY, HumanRig.Place(HumanRig.Solve(gait.At(phase)))[(int)HumanJoint.RightShin]);
    }

    /// <summary>Returns the largest rotation of any joint between two poses, in degrees.</summary>
    private static float MaxTurn(RigPose one, RigPose other) => one.Rotations.Zip(other.Rotations)
        .Max(pair => float.RadiansToDegrees(2 * MathF.Acos(Math.Min(1, Math.Abs(Quaternion.Dot(pair.First, pair.Second))))));
}
