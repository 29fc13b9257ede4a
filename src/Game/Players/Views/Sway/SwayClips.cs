namespace Quorvanel;

/// <summary>The looped animations of camera and hand. Each moves the node of its animator.</summary>
internal static class SwayClips
{
    public const string Idle = "IdleAnimation", Breath = "Breath2", Walk = "WalkAnimation", CameraRun = "CameraRun";

    /// <summary>The animator's parameter for the speed of the walking animation.</summary>
    public const string Speed = "Speed";

    private static readonly AnimationClip _idle = Loop(Idle, 1, _ => NodePose.Rest);

    public static readonly AnimationController OfBreath = BesideIdle(new(Loop(Breath, 3.6f, turn =>
        new NodePose(new Vector3(0, 0.0009f * MathF.Sin(turn), 0), new Vector3(0.35f * MathF.Cos(turn), 0, 0)))));

    /// <summary>The animation for two steps, in which the hand swings from side to side, and moves down with each step.</summary>
    public static readonly AnimationController OfWalk = BesideIdle(new(Loop(Walk, 0.62f, turn => new NodePose(
        new Vector3(0.005f * MathF.Sin(turn), -0.002f * (1 + MathF.Cos(2 * turn)), 0),
        new Vector3(0, 0, 1.2f * MathF.Sin(turn)))))
    { SpeedParameter = Speed });

    public static readonly AnimationController OfCamera = BesideIdle(new(Loop(CameraRun, 0.5f, turn =>
        new NodePose(new Vector3(0, 0.02f * MathF.Sin(turn), 0), new Vector3(0, 0, 0.12f * MathF.Cos(turn))))));

    /// <param name="poseAt">Returns the pose for an angle from 0 to 2π.</param>
    private static AnimationClip Loop(string name, float seconds, Func<float, NodePose> poseAt) =>
        new(name, seconds, new AnimationTrack("", phase => poseAt(phase * MathF.Tau))) { Loops = true };

    private static AnimationController BesideIdle(AnimationState state) => new([Speed], new AnimationLayer([new(_idle), state]));
}
