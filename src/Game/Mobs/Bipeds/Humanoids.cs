/*
 * Turns the common two-armed figure into particular creatures by overriding its hooks. The
 * inherited setRotationAngles sets the shared pose, calls FinishPose, and only then poses the cape
 * and the weapon, so what FinishPose assigns to the right arm also moves the held item. The other
 * overrides supply fixed offsets for cape, hand and seat. The villager derives from MobWalker
 * instead and has none of these hooks.
 */
namespace Quorvanel;

/// <summary>A zombie. It holds both arms straight out, and lowers them to attack.</summary>
public class MobZombie : MobHuman
{
    protected override void FinishPose(float ageInTicks)
    {
        // Halfway through a swing blow is 1 and left is 0.5, so pitch is -1.57 - 1.2 + 0.28, about
        // -2.49, and yaw is -0.5. At progress 0 and 1 they are -1.57 and 0.1.
        var left = 1 - motor.swingProgress;
        var blow = MathF.Sin(MathF.PI * motor.swingProgress);
        var pitch = -MathF.PI / 2 - 1.2f * blow + 0.4f * MathF.Sin(MathF.PI * (1 - left * left));
        var yaw = 0.1f - 0.6f * blow;
        // These assignments replace the riding, aiming and held-item angles of the common pose, so
        // Sway has to be added again.
        bipedRightArm.rotateAngles = new Vector3(pitch, -yaw, 0) + Sway(ageInTicks);
        bipedLeftArm.rotateAngles = new Vector3(pitch, yaw, 0) - Sway(ageInTicks);
    }
}

public sealed class MobZombieVillager : MobZombie;

public sealed class MobSkeleton : MobZombie
{
    protected override Vector3 HandPosition => new(0, -8, 0);
}

public sealed class MobSantaMan : MobHuman
{
    protected override Vector3 CapePosition => new(0, 0.69f, 2.95f);
    protected override Vector3 HandPosition => new(-2, -8, 0);

    public override Vector3 GetSitDownAssPosition() => new(0, 0.259f, 0);
}

public sealed class MobElf : MobHuman
{
    protected override Vector3 CapePosition => new(0, -3.92f, 2.08f);
    protected override Vector3 HandPosition => new(-1.5f, -5.8f, 0);

    public override Vector3 GetSitDownAssPosition() => new(0, 0.327f, 0);
}

public sealed class MobIronGolem : MobHuman
{
    protected override Vector3 CapePosition => new(0, 9.1f, 5.46f);
    protected override Vector3 HandPosition => new(0, -24, 0);

    public override Vector3 GetSitDownAssPosition() => new(0, 0.644f, 0);
}

/// <summary>A creature whose long limbs move only a little, and whose head lifts off its jaw in an attack.</summary>
public sealed class MobEnderman : MobHuman
{
    private const float MaxSwing = 0.4f;
    private const float HeadLift = 5;

    protected override Vector3 CapePosition => new(0, 13.35f, 2.56f);
    protected override Vector3 HandPosition => new(0, -25, 0);

    public override Vector3 GetSitDownAssPosition() => new(0, 1.27f, 0);

    protected override void DoCreateMobRenderers()
    {
        // The base method creates WeaponHolder, so it has to run first.
        base.DoCreateMobRenderers();
        WeaponHolder.LocalEuler = new Vector3(18, 0, 0);
    }

    protected override void FinishPose(float ageInTicks)
    {
        foreach (var limb in (ReadOnlySpan<MobRenderer>)[bipedRightArm, bipedLeftArm, bipedRightLeg, bipedLeftLeg])
        {
            // A pitch of 0.6 becomes 0.3, while 1.0 is halved to 0.5 and then cut to 0.4.
            limb.rotateAngleX = Math.Clamp(limb.rotateAngleX / 2, -MaxSwing, MaxSwing);
            // Undoes the shift along z that TwistShoulders gave the arms.
            limb.rotationPointZ = 0;
        }
        if (motor.isSneaking)
        {
            bipedRightArm.rotateAngles = new Vector3(-0.5f, bipedRightArm.rotateAngleY, 0.05f);
            bipedLeftArm.rotateAngles = new Vector3(-0.5f, bipedLeftArm.rotateAngleY, -0.05f);
        }
        // Measured from the headwear, which stays in place, so the lift does not add up over
        // repeated calls. The model must have a second head box. Y points down here, so
        // subtracting raises the head.
        bipedHead.rotationPointY = bipedHeadwear!.rotationPointY - (motor.isSwinging ? HeadLift : 0);
    }
}

/// <summary>A villager. The arms stay folded, so a villager can't hold, wear or ride anything.</summary>
public sealed class MobVillager() : MobWalker("villagerHead", ["rightVillagerLeg"], ["leftVillagerLeg"], stride: 0.5f);
