namespace Quorvanel.Catalog;

/// <summary>
/// The position of a foot, seen from its hip at rest. Between two such poses a kicking foot swings on an arc.
/// </summary>
/// <param name="Raised">
/// The direction in which the leg is raised (x outward, y forward). Its length is the angle from straight down in radians.
/// </param>
/// <param name="Stretch">How much further the foot is from the hip than at rest.</param>
/// <param name="KneeOut">The degrees by which the knee points outward.</param>
internal readonly record struct FootPose(Vector2 Raised, float Stretch, float KneeOut)
{
    /// <summary>The position of the foot, counted from where it stands at rest. X points away from the other foot.</summary>
    public Vector3 Place
    {
        get
        {
            var (angle, distance) = (Raised.Length(), HumanRig.LegLength + Stretch);
            var level = angle > 0 ? Raised * (distance * MathF.Sin(angle) / angle) : Vector2.Zero;
            return new Vector3(level.X, HumanRig.LegLength - distance * MathF.Cos(angle), level.Y);
        }
    }

    public static FootPose At(float outward, float up, float forward, float kneeOut)
    {
        var (level, drop) = (new Vector2(outward, forward), HumanRig.LegLength - up);
        var raised = level == Vector2.Zero ? level : Vector2.Normalize(level) * MathF.Atan2(level.Length(), drop);
        return new FootPose(raised, float.Hypot(level.Length(), drop) - HumanRig.LegLength, kneeOut);
    }
}

/// <summary>
/// A pose of the <see cref="HumanRig"/>, described as to a dancer: the feet are put in their places and the knees follow.
/// Lengths are texels, angles degrees; leaning is forward, turning and tilting are to the figure's right. Each method returns
/// a changed copy. All fields are floats, so that a <see cref="Routine"/> can interpolate them in one loop.
/// </summary>
public readonly record struct Stance
{
    /// <summary>The pose of a figure that stands upright with hanging arms.</summary>
    public static Stance Stand => default;

    internal Vector3 HipsShift { get; init; }
    internal Vector3 PelvisAngles { get; init; }
    internal Vector3 ChestAngles { get; init; }
    internal Vector3 HeadAngles { get; init; }
    internal ArmPose RightArm { get; init; }
    internal ArmPose LeftArm { get; init; }
    internal FootPose RightStep { get; init; }
    internal FootPose LeftStep { get; init; }
    internal Vector3 BodyAngles { get; init; }

    /// <summary>
    /// The movement of the whole figure over the floor. Its y is the gap between the floor and the lowest part of the body.
    /// </summary>
    internal Vector3 Travel { get; init; }

    internal float MinHipsHeight { get; init; }

    /// <summary>The mirrored pose, with left and right swapped.</summary>
    public Stance Mirrored => this with
    {
        HipsShift = HipsShift with { X = -HipsShift.X },
        PelvisAngles = Mirror(PelvisAngles),
        ChestAngles = Mirror(ChestAngles),
        HeadAngles = Mirror(HeadAngles),
        RightArm = LeftArm,
        LeftArm = RightArm,
        RightStep = LeftStep,
        LeftStep = RightStep,
        BodyAngles = Mirror(BodyAngles),
        Travel = Travel with { X = -Travel.X },
    };

    public Stance Crouch(float depth) => this with { HipsShift = HipsShift with { Y = -depth } };

    /// <summary>Moves the hips, while the feet stay where they are.</summary>
    public Stance Hips(float right, float forward = 0) => this with { HipsShift = new(right, HipsShift.Y, forward) };

    /// <summary>Pushes the hips out, while the shoulders stay over the feet.</summary>
    public Stance Sway(float right, float forward = 0) =>
        Hips(right, forward).Pelvis(-7 * forward, PelvisAngles.Y, -7 * right).Chest(7 * forward, ChestAngles.Y, 7 * right);

    public Stance Pelvis(float lean, float turn = 0, float tilt = 0) => this with { PelvisAngles = new(lean, turn, tilt) };
    public Stance Chest(float lean, float turn = 0, float tilt = 0) => this with { ChestAngles = new(lean, turn, tilt) };
    public Stance Head(float lean, float turn = 0, float tilt = 0) => this with { HeadAngles = new(lean, turn, tilt) };

    public Stance Right(ArmPose arm) => this with { RightArm = arm };
    public Stance Left(ArmPose arm) => this with { LeftArm = arm };
    public Stance Arms(ArmPose both) => Right(both).Left(both);
    public Stance Arms(ArmPose right, ArmPose left) => Right(right).Left(left);

    public Stance RightFoot(float outward, float up = 0, float forward = 0, float knee = 0) =>
        this with { RightStep = FootPose.At(outward, up, forward, knee) };

    public Stance LeftFoot(float outward, float up = 0, float forward = 0, float knee = 0) =>
        this with { LeftStep = FootPose.At(outward, up, forward, knee) };

    public Stance Feet(float outward, float up = 0, float forward = 0, float knee = 0) =>
        RightFoot(outward, up, forward, knee).LeftFoot(outward, up, forward, knee);

    /// <summary>Turns the whole figure, including its feet.</summary>
    public Stance Turn(float right) => this with { BodyAngles = BodyAngles with { Y = right } };

    /// <summary>Tips the whole figure forward: at 90 degrees it lies face down.</summary>
    public Stance Flip(float forward) => this with { BodyAngles = BodyAngles with { X = forward } };

    /// <summary>Tips the whole figure sideways.</summary>
    public Stance Roll(float right) => this with { BodyAngles = BodyAngles with { Z = right } };

    /// <summary>Moves the whole figure over the floor.</summary>
    public Stance At(float right, float forward = 0) => this with { Travel = new(right, Travel.Y, forward) };

    /// <summary>Lifts the lowest part of the body off the floor.</summary>
    public Stance Air(float gap) => this with { Travel = Travel with { Y = gap } };

    /// <summary>Keeps the hips at or above a height, however the figure tumbles about them.</summary>
    public Stance Leap(float height) => this with { MinHipsHeight = height };

    private static Vector3 Mirror(Vector3 angles) => new(angles.X, -angles.Y, -angles.Z);
}
