namespace Quorvanel;

public sealed class MobChicken() : MobWalker("head", ["rightLeg"], ["leftLeg"])
{
    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        base.setRotationAngles(limbSwing, limbSwingAmount, ageInTicks);
        var flap = Flutter(limbSwing, limbSwingAmount);
        Part("rightWing").Lean(z: flap);
        Part("leftWing").Lean(z: -flap);
    }
}

/// <summary>An ostrich with long, slow strides. Its head nods with each stride instead of looking around.</summary>
public sealed class MobOstriche() : MobWalker("Head", ["LLeg"], ["RLeg"])
{
    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        var stride = MathF.Cos(limbSwing * 0.4f) * 1.1f * limbSwingAmount;
        var spread = MathF.Cos(limbSwing * 0.6f) * 0.2f * limbSwingAmount;
        SwingLegs(stride);
        headBoxes[0].Lean(x: -stride / 20);
        Part("LWing").Lean(x: -stride / 10, y: spread);
        Part("RWing").Lean(x: -stride / 10, y: -spread);
    }
}

/// <summary>A peacock. It holds its head still and moves its wings a little.</summary>
public sealed class MobPeacock() : MobWalker("Head", ["leg1Top"], ["leg2Top"])
{
    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        base.setRotationAngles(limbSwing, limbSwingAmount, ageInTicks);
        var flap = 0.15f * (1 - MathF.Cos(0.15f * ageInTicks)) + Flutter(limbSwing, limbSwingAmount);
        headBoxes[0].Lean();
        Part("Wing1").Lean(z: flap);
        Part("Wing2").Lean(z: -flap);
    }
}

/// <summary>A two-legged creature whose arms swing together with the legs of the same side.</summary>
public sealed class MobHookHorror()
    : MobWalker("Head", ["LeftLeg", "LeftArm", "LeftShoulder"], ["RightLeg", "RightArm", "RightShoulder"])
{
    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks) =>
        SwingLegs(MathF.Sin(limbSwing * 0.5662f) * 1.4f * limbSwingAmount);
}
