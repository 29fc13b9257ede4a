namespace Quorvanel.Catalog;

/// <summary>The joints that a <see cref="Stance"/> turns, each listed after its parent.</summary>
public enum HumanJoint
{
    Hips, Chest, Head, RightUpperArm, RightForearm, LeftUpperArm, LeftForearm, RightThigh, RightShin, LeftThigh, LeftShin,
}

/// <summary>The position of the hips, and the rotation of each joint within its parent.</summary>
public sealed record RigPose(Vector3 Hips, Quaternion[] Rotations)
{
    public Quaternion this[HumanJoint joint] => Rotations[(int)joint];
}

/// <summary>
/// The skeleton of the humans and of the emote figure, measured in texels of a player's skin. At rest it stands on the
/// origin with hanging arms and looks along +z.
/// </summary>
public static class HumanRig
{
    public const float LegLength = 12, UpperArmLength = 4, ElbowToHand = 5;

    /// <summary>The length of a texel in the models of the humans, which are shown at 0.6 of their size.</summary>
    public const float HumanUnit = 0.09f;

    public const string RightHand = "Hand_Right_jnt", LeftHand = "Hand_Left_jnt";

    /// <summary>The parent and the position at rest of each joint, in the order of <see cref="HumanJoint"/>.</summary>
    public static readonly IReadOnlyList<(HumanJoint? Parent, Vector3 Pivot)> Joints =
    [
        (null, new(0, 12, 0)),
        (HumanJoint.Hips, new(0, 18, 0)),
        (HumanJoint.Chest, new(0, 24, 0)),
        (HumanJoint.Chest, new(6, 22, 0)),
        (HumanJoint.RightUpperArm, new(6, 18, 0)),
        (HumanJoint.Chest, new(-6, 22, 0)),
        (HumanJoint.LeftUpperArm, new(-6, 18, 0)),
        (HumanJoint.Hips, new(2, 12, 0)),
        (HumanJoint.RightThigh, new(2, 6, 0)),
        (HumanJoint.Hips, new(-2, 12, 0)),
        (HumanJoint.LeftThigh, new(-2, 6, 0)),
    ];

    /// <summary>The balls on which a fallen body can rest: each lies the given distance above its joint.</summary>
    private static readonly (HumanJoint Joint, float Above, float Radius)[] _supports =
    [
        (HumanJoint.Hips, 0, 2), (HumanJoint.Chest, 0, 2.3f), (HumanJoint.Head, 4, 4),
        (HumanJoint.RightUpperArm, 0, 2), (HumanJoint.RightForearm, 0, 2), (HumanJoint.RightForearm, -4, 2),
        (HumanJoint.LeftUpperArm, 0, 2), (HumanJoint.LeftForearm, 0, 2), (HumanJoint.LeftForearm, -4, 2),
        (HumanJoint.RightShin, 0, 2), (HumanJoint.RightShin, -4, 2), (HumanJoint.LeftShin, 0, 2), (HumanJoint.LeftShin, -4, 2),
    ];

    /// <summary>
    /// Bends the legs so that the feet reach their positions, and lowers the body until its lowest point touches the ground.
    /// </summary>
    public static RigPose Solve(in Stance stance)
    {
        var pelvis = Turn(stance.PelvisAngles);
        var hips = new Vector3(0, LegLength, 0) + stance.HipsShift;
        var right = SolveLeg(stance.RightStep, hips, pelvis);
        var left = SolveLeg(stance.LeftStep, hips with { X = -hips.X }, Mirror(pelvis));
        Quaternion[] rotations =
        [
            Turn(stance.BodyAngles) * pelvis, Turn(stance.ChestAngles), Turn(stance.HeadAngles),
            stance.RightArm.Shoulder, stance.RightArm.Elbow, Mirror(stance.LeftArm.Shoulder), stance.LeftArm.Elbow,
            right.Thigh, right.Knee, Mirror(left.Thigh), left.Knee,
        ];

        var yaw = Turn(new Vector3(0, stance.BodyAngles.Y, 0));
        var place = Vector3.Transform(hips, yaw) + stance.Travel;
        place.Y = Math.Max(stance.Travel.Y - LowestPoint(new RigPose(Vector3.Zero, rotations)), stance.MinHipsHeight);
        return new RigPose(place, rotations);
    }

    /// <summary>Returns the matrix of each joint, from its own space to the figure's.</summary>
    public static Matrix4x4[] Place(RigPose pose)
    {
        var placements = new Matrix4x4[Joints.Count];
        for (var joint = 0; joint < placements.Length; joint++)
        {
            var local = Matrix4x4.CreateFromQuaternion(pose.Rotations[joint]);
            var (parent, pivot) = Joints[joint];
            local.Translation = parent == null ? pose.Hips : pivot - Joints[(int)parent].Pivot;
            placements[joint] = parent == null ? local : local * placements[(int)parent];
        }
        return placements;
    }

    /// <summary>Returns the rotation for angles in degrees: leaning forward, turning right, tilting to the right.</summary>
    internal static Quaternion Turn(Vector3 angles)
    {
        var radians = Vector3.DegreesToRadians(angles);
        return Quaternion.CreateFromYawPitchRoll(radians.Y, radians.X, -radians.Z);
    }

    /// <summary>Returns the shortest rotation that turns a hanging limb into a direction.</summary>
    internal static Quaternion SwingTo(Vector3 direction) =>
        Quaternion.Normalize(new Quaternion(Vector3.Cross(-Vector3.UnitY, direction), direction.Length() - direction.Y + 1e-5f));

    private static Quaternion Mirror(Quaternion rotation) => new(rotation.X, -rotation.Y, -rotation.Z, rotation.W);

    /// <summary>Returns the rotations of the right leg. The left leg is its mirror image.</summary>
    private static (Quaternion Thigh, Quaternion Knee) SolveLeg(FootPose foot, Vector3 hips, Quaternion pelvis)
    {
        var beside = Joints[(int)HumanJoint.RightThigh].Pivot with { Y = 0 };
        var toFoot = Vector3.Transform(beside + foot.Place - hips, Quaternion.Inverse(pelvis)) - beside;
        var bend = 2 * float.RadiansToDegrees(MathF.Acos(Math.Min(1, toFoot.Length() / LegLength)));
        return (SwingTo(toFoot) * Turn(new Vector3(-bend / 2, foot.KneeOut, 0)), Turn(new Vector3(bend, 0, 0)));
    }

    private static float LowestPoint(RigPose pose)
    {
        var placements = Place(pose);
        return _supports.Min(ball => Vector3.Transform(Vector3.UnitY * ball.Above, placements[(int)ball.Joint]).Y - ball.Radius);
    }
}
