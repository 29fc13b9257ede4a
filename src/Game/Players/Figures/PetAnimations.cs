using static System.MathF;
using static Quorvanel.Catalog.PetJoints;

namespace Quorvanel;

/// <summary>The animations of pets, for those with four legs and for birds.</summary>
internal static class PetAnimations
{
    public const string Speed = "Speed_f", Eats = "Eat_b";
    public const float WalkSpeed = 0.5f, RunSpeed = 1;

    /// <summary>The height of the neck in the model. A tall pet bows lower to reach its food.</summary>
    public const string NeckHeight = "NeckHeight";

    private static readonly Moves _beasts = new(
        Idle: Cycle("Idle", 3,
            (Body, angle => Sway(lift: 0.1f * Sin(2 * angle))),
            (Head, angle => Sway(pitch: 3 * Sin(2 * angle), yaw: 20 * Sin(angle), roll: 7 * Sin(angle))),
            (Tail, angle => Sway(yaw: 22 * Sin(5 * angle)))),
        Walk: Cycle("Trot", 0.4f,
        [
            (Body, angle => Sway(roll: 2 * Sin(angle), lift: 0.3f * Cos(2 * angle))),
            (Head, angle => Sway(pitch: 4 * Sin(2 * angle))),
            (Tail, angle => Sway(pitch: 8, yaw: 18 * Sin(angle))),
            Leg(RightFrontLeg, 36, 0), Leg(LeftHindLeg, 36, 0), Leg(LeftFrontLeg, 36, PI), Leg(RightHindLeg, 36, PI),
        ]),
        Run: Cycle("Gallop", 0.36f,
        [
            (Body, angle => Sway(pitch: 6 * Cos(angle), lift: Bound(angle) - 0.3f)),
            (Head, angle => Sway(pitch: 6 - 7 * Cos(angle))),
            (Tail, angle => Sway(pitch: 14 * Sin(angle))),
            Leg(RightFrontLeg, 52, 0, Bound), Leg(LeftFrontLeg, 52, 0.7f, Bound),
            Leg(RightHindLeg, 52, PI, Bound), Leg(LeftHindLeg, 52, PI + 0.7f, Bound),
        ]),
        Eat: new AnimationBlend(NeckHeight, (0.4f, Graze(bow: 4)), (0.9f, Graze(bow: 10))));

    private static readonly Moves _birds = new(
        Idle: Cycle("Idle", 2.4f,
        [
            (Body, angle => Sway(lift: 0.1f * Sin(2 * angle))),
            (Head, angle => Sway(yaw: 30 * Math.Clamp(4 * Sin(angle), -1, 1), roll: 8 * Sin(2 * angle))),
            (Tail, angle => Sway(yaw: 10 * Sin(3 * angle))),
            .. Wings(angle => 3 + 3 * Sin(2 * angle)),
        ]),
        Walk: Cycle("Waddle", 0.3f,
        [
            (Body, angle => Sway(pitch: 5, roll: 8 * Cos(angle))),
            (Head, angle => Sway(pitch: 9 * Sin(2 * angle), roll: -6 * Cos(angle))),
            (Tail, angle => Sway(yaw: 16 * Sin(angle))),
            Leg(RightHindLeg, 42, 0), Leg(LeftHindLeg, 42, PI), .. Wings(_ => 14),
        ]),
        Run: Cycle("Flutter", 0.26f,
        [
            (Body, angle => Sway(pitch: 18, lift: Bound(angle))),
            (Head, _ => Sway(pitch: -10)),
            (Tail, angle => Sway(pitch: 10 * Sin(angle))),
            Leg(RightHindLeg, 55, 0, Bound), Leg(LeftHindLeg, 55, PI, Bound), .. Wings(angle => 70 + 50 * Sin(angle)),
        ]),
        Eat: new AnimationBlend(NeckHeight, (0.35f, Peck(bow: 17)), (0.55f, Peck(bow: 32))));

    /// <param name="bow">The angle by which the body is tilted forward, in degrees.</param>
    private static AnimationClip Graze(float bow) => Cycle("Graze", 1,
        (Body, _ => Sway(pitch: bow)),
        (Head, angle => Sway(pitch: 5 * bow + 4 * Sin(3 * angle), yaw: 7 * Sin(angle))),
        (Tail, angle => Sway(pitch: 10, yaw: 30 * Sin(3 * angle))),
        (RightFrontLeg, _ => Sway(pitch: -1.5f * bow)),
        (LeftFrontLeg, _ => Sway(pitch: -1.5f * bow)));

    private static AnimationClip Peck(float bow) => Cycle("Peck", 0.5f,
        (Body, angle => Sway(pitch: bow + 10 * Sin(angle))),
        (Head, angle => Sway(pitch: bow + 16 * Sin(angle))),
        (Tail, angle => Sway(pitch: 8 * Sin(angle))));

    /// <summary>Creates the animations of a pet, which makes a sound whenever it stops.</summary>
    /// <param name="voice">The name of the sound.</param>
    public static AnimationController Create(bool isBird, string voice)
    {
        var moves = isBird ? _birds : _beasts;
        // The steps reach their full length at a low speed, so that a pet does not slide when it starts to walk.
        var gaits = new AnimationBlend(
            Speed, (0, moves.Idle), (WalkSpeed / 2, moves.Walk), (WalkSpeed, moves.Walk), (RunSpeed, moves.Run));
        return new AnimationController([Speed, Eats, NeckHeight], new AnimationLayer(
            [
                new("Rest", moves.Idle),
                new("Move", gaits),
                new("Call", moves.Idle) { Entered = new PlaySoundScript(voice).OnStateEnter },
                new("Eat", moves.Eat),
            ],
            new("Rest", "Move") { When = IsMoving },
            new("Call", "Move") { When = IsMoving },
            new("Move", "Call") { When = animator => !IsMoving(animator) },
            new(null, "Eat") { When = animator => animator.GetBool(Eats), Fade = 0.35f },
            new("Eat", "Rest") { When = animator => !animator.GetBool(Eats), Fade = 0.25f }));
    }

    private static bool IsMoving(Animator animator) => animator.GetFloat(Speed) > 0;

    /// <summary>Creates a loop whose joints are functions of an angle, which goes from 0 to 2π.</summary>
    private static AnimationClip Cycle(
        string name, float seconds, params (string Joint, Func<float, NodePose> PoseAt)[] joints) =>
        new(name, seconds, Array.ConvertAll(joints, joint => new AnimationTrack(joint.Joint, phase => joint.PoseAt(phase * Tau))))
        {
            Loops = true,
        };

    /// <param name="lift">The height in sixteenths of a block, the unit of the pets' models.</param>
    private static NodePose Sway(float pitch = 0, float yaw = 0, float roll = 0, float lift = 0) =>
        new(Vector3.UnitY * lift * Unit, new Vector3(pitch, yaw, roll));

    /// <summary>Returns the height of a running pet above the ground.</summary>
    private static float Bound(float angle) => 0.8f - 0.8f * Sin(angle);

    /// <summary>Returns the animation of a leg, which is lifted while it moves forward.</summary>
    private static (string, Func<float, NodePose>) Leg(
        string joint, float degrees, float lead, Func<float, float>? bound = null) =>
        (joint, angle => Sway(degrees * Sin(angle + lead), lift: bound?.Invoke(angle) ?? Max(0, -0.6f * Cos(angle + lead))));

    private static (string, Func<float, NodePose>)[] Wings(Func<float, float> spread) =>
        [(RightWing, angle => Sway(roll: spread(angle))), (LeftWing, angle => Sway(roll: -spread(angle)))];

    private sealed record Moves(AnimationClip Idle, AnimationClip Walk, AnimationClip Run, AnimationMotion Eat);
}
