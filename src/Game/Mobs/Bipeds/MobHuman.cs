namespace Quorvanel;

/// <summary>
/// A creature with a head, two arms and two legs. This file contains its pose, the other one its equipment and mount.
/// </summary>
public abstract partial class MobHuman : MobBaseMoveable
{
    private const float RidingLegPitch = -0.4f * MathF.PI;
    private const float RidingLegYaw = 0.1f * MathF.PI;
    private const float RidingArmPitch = -0.2f * MathF.PI;
    private const float HeldItemPitch = -0.1f * MathF.PI;

    public MobRenderer bipedHead { get; private set; } = null!;
    public MobRenderer? bipedHeadwear { get; private set; }
    public MobRenderer bipedBody { get; private set; } = null!;
    public MobRenderer bipedRightArm { get; private set; } = null!;
    public MobRenderer bipedLeftArm { get; private set; } = null!;
    public MobRenderer bipedRightLeg { get; private set; } = null!;
    public MobRenderer bipedLeftLeg { get; private set; } = null!;

    /// <summary>The distance of each shoulder from the middle of the body, in skin pixels.</summary>
    protected (float Right, float Left) ArmDistances { get; set; }

    /// <summary>An angle that is added to the pitch of both arms.</summary>
    protected virtual float ArmLean => 0;

    /// <summary>Returns the point that touches a seat, relative to the feet, in blocks.</summary>
    public virtual Vector3 GetSitDownAssPosition() => new(0, 0.539f, 0);

    public sealed override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        var stride = Stride(limbSwing, limbSwingAmount);
        PoseLegs(stride);
        var twist = Twist(motor.onGround);
        TwistShoulders(twist);
        var (right, left) = motor.isAiming ? AimingArms() : FreeArms(stride / 1.4f, twist);
        var sway = Sway(ageInTicks);
        bipedRightArm.rotateAngles = right + sway + new Vector3(0, 0, bipedRightArm.RestAngles.Z);
        bipedLeftArm.rotateAngles = left - sway + new Vector3(0, 0, bipedLeftArm.RestAngles.Z);
        FinishPose(ageInTicks);
        PoseEquipment(limbSwing, limbSwingAmount);
    }

    protected override void DoCreateMobRenderers()
    {
        headBoxes = PartsNamed("bipedHead");
        bipedHead = headBoxes[0];
        bipedHeadwear = headBoxes.ElementAtOrDefault(1);
        bipedBody = Part(nameof(bipedBody));
        bipedRightArm = Part(nameof(bipedRightArm));
        bipedLeftArm = Part(nameof(bipedLeftArm));
        bipedRightLeg = Part(nameof(bipedRightLeg));
        bipedLeftLeg = Part(nameof(bipedLeftLeg));
        ArmDistances = (-bipedRightArm.rotationPointX, bipedLeftArm.rotationPointX);
        CreateHolders();
    }

    /// <summary>Adjusts the common pose for a particular kind of creature.</summary>
    protected virtual void FinishPose(float ageInTicks) { }

    /// <summary>Returns the slow breathing movement of the right arm. The left arm has the negative value.</summary>
    internal static Vector3 Sway(float ageInTicks) =>
        new(0.05f * MathF.Sin(0.067f * ageInTicks), 0, 0.05f * MathF.Cos(0.09f * ageInTicks) + 0.05f);

    /// <summary>Returns the angle of the shoulders at a given progress of an attack, from 0 to 1.</summary>
    internal static float Twist(float progress) => 0.2f * MathF.Sin(MathF.Tau * MathF.Sqrt(progress));

    /// <summary>Returns what an attack adds to the angles of the right arm, at a progress from 0 to 1.</summary>
    internal static Vector3 Blow(float progress)
    {
        var blow = MathF.Sin(MathF.PI * progress);
        var lift = 1.2f * MathF.Sin(MathF.PI * (1 - MathF.Pow(1 - progress, 4))) + 0.525f * blow;
        return new Vector3(-lift, 3 * Twist(progress), -0.4f * blow);
    }

    private void PoseLegs(float stride)
    {
        bipedRightLeg.rotateAngles = motor.isRiding ? new Vector3(RidingLegPitch, RidingLegYaw, 0) : new Vector3(stride, 0, 0);
        bipedLeftLeg.rotateAngles = motor.isRiding ? new Vector3(RidingLegPitch, -RidingLegYaw, 0) : new Vector3(-stride, 0, 0);
    }

    private void TwistShoulders(float twist)
    {
        var (sin, cos) = MathF.SinCos(twist);
        bipedBody.rotateAngleY = twist;
        bipedRightArm.setRotationPoint(-cos * ArmDistances.Right, bipedRightArm.rotationPointY, sin * ArmDistances.Right);
        bipedLeftArm.setRotationPoint(cos * ArmDistances.Left, bipedLeftArm.rotationPointY, -sin * ArmDistances.Left);
    }

    private (Vector3 Right, Vector3 Left) FreeArms(float swing, float twist)
    {
        var rest = motor.isRiding ? RidingArmPitch : 0;
        var right = rest - swing;
        if (motor.heldItemRight != 0)
            right = right / 2 + HeldItemPitch * motor.heldItemRight;
        return (new Vector3(right + ArmLean, 0, 0) + Blow(motor.onGround), new Vector3(rest + swing + twist + ArmLean, twist, 0));
    }

    /// <summary>Returns the angles of both arms when they aim in the direction of the view.</summary>
    private (Vector3 Right, Vector3 Left) AimingArms()
    {
        var lookingUp = float.DegreesToRadians(bipedHead.container.Euler.X);
        var pitch = -MathF.IEEERemainder(lookingUp, MathF.Tau) - MathF.PI / 2;
        return (new Vector3(pitch, -0.1f, 0), new Vector3(pitch, 0.5f, 0));
    }
}
