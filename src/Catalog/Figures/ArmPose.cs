namespace Quorvanel.Catalog;

/// <summary>The pose of an arm, in degrees. The same numbers give a left arm that mirrors the right one.</summary>
/// <param name="Forward">How far the upper arm is raised to the front; 180 is overhead.</param>
/// <param name="Out">How far the upper arm is raised to its side.</param>
/// <param name="Twist">Turns the bent forearm: outward from a hanging arm, upward from one held to the side.</param>
public readonly record struct ArmPose(float Forward, float Out, float Bend, float Twist)
{
    public static readonly ArmPose
        Loose = Arm(3, 8, 15),
        Wide = Arm(0, 90),
        Low = Arm(0, 40),
        High = Arm(0, 145),
        Overhead = Arm(0, 170),
        Ahead = Arm(90, 0),
        Jogging = Arm(0, 12, 90),
        OnHip = Arm(-8, 48, 88, -80),
        Flexed = Arm(0, 92, 95, 90),
        Arched = Arm(15, 140, 55, 90),
        Behind = Arm(-35, 12, 60, -110),
        Folded = Arm(62, 0, 85, -80),
        Guard = Arm(50, 0, 105, -18);

    internal Quaternion Shoulder
    {
        get
        {
            var axis = new Vector3(-Forward, 0, Out);
            var swing = axis == Vector3.Zero
                ? Quaternion.Identity
                : Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), float.DegreesToRadians(axis.Length()));
            return swing * HumanRig.Turn(new Vector3(0, Twist, 0));
        }
    }

    internal Quaternion Elbow => HumanRig.Turn(new Vector3(-Bend, 0, 0));

    public static ArmPose Arm(float forward, float outward, float bend = 0, float twist = 0) =>
        new(forward, outward, bend, twist);

    /// <summary>
    /// Returns the pose of an arm whose hand is at the given position, in texels from the shoulder. The middle of the body is
    /// 6 inward, the face 4 forward, the mouth 3 up and the eyes 6 up.
    /// </summary>
    /// <param name="flare">How far the elbow points outward; at 0 it points straight down.</param>
    public static ArmPose Hand(float outward, float up, float forward, float flare = 0.6f)
    {
        const float Upper = HumanRig.UpperArmLength, Lower = HumanRig.ElbowToHand;
        var target = new Vector3(outward, up, forward);
        var direction = Vector3.Normalize(target);
        var distance = Math.Min(target.Length(), Upper + Lower - 0.01f);
        var along = (Upper * Upper - Lower * Lower + distance * distance) / (2 * distance);
        var hint = new Vector3(flare, -1, -0.2f);
        var aside = Vector3.Normalize(hint - direction * Vector3.Dot(hint, direction));
        var upperArm = (direction * along + aside * MathF.Sqrt(Upper * Upper - along * along)) / Upper;

        var forearm = Vector3.Normalize(direction * distance - upperArm * Upper);
        forearm = Vector3.Transform(forearm, Quaternion.Inverse(HumanRig.SwingTo(upperArm)));
        var raised = Vector2.Normalize(new Vector2(upperArm.Z, upperArm.X)) * float.RadiansToDegrees(MathF.Acos(-upperArm.Y));
        var bend = float.RadiansToDegrees(MathF.Acos(-forearm.Y));
        return new ArmPose(raised.X, raised.Y, bend, float.RadiansToDegrees(MathF.Atan2(forearm.X, forearm.Z)));
    }
}
