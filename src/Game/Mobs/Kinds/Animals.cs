/*
 * Poses creatures by setting the angles of their parts from the phase and strength of the limb
 * swing. Most kinds only pass part names to MobWalker, which looks them up at creation, then
 * swings the first list with the stride and the second against it. Some kinds run that first and
 * then lean further parts. The spider and the turtle derive from MobBaseMoveable and fill
 * headBoxes themselves. A name that the kind's shape lacks throws at its lookup.
 */
namespace Quorvanel;

public sealed class MobPig() : MobWalker("head", ["leg1", "leg4"], ["leg2", "leg3"]);

public sealed class MobCow() : MobWalker("head", ["leg1", "leg4"], ["leg2", "leg3"]);

public sealed class MobHorse() : MobWalker("head", ["backLeftLeg", "frontRightLeg"], ["backRightLeg", "frontLeftLeg"]);

public sealed class MobReindeer()
    : MobWalker(head: null, ["leftbacklegtop", "rightfrontlegtop"], ["rightbacklegtop", "leftfrontlegtop"]);

/// <summary>
/// A sleigh behind two deer that gallop: the front legs move together, the hind legs and tails opposite to them.
/// </summary>
public sealed class MobSanta() : MobWalker(
    "head", ["RLeg3", "RLeg4", "RLeg3_2", "RLeg4_2", "RTail", "RTail_2"], ["RLeg1", "RLeg2", "RLeg1_2", "RLeg2_2"]);

/// <summary>A decorated tree. Only the star on its top is animated.</summary>
public sealed class MobTree() : MobWalker("Star", [], []);

public sealed class MobWolf() : MobWalker("wolfHeadMain", ["wolfLeg1", "wolfLeg4"], ["wolfLeg2", "wolfLeg3"])
{
    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        base.setRotationAngles(limbSwing, limbSwingAmount, ageInTicks);
        // The tail keeps time with the legs but swings less: at a walking amount of 0.35 it
        // reaches 0.175 radians, against their 0.49.
        Part("wolfTail").Lean(x: MathF.Cos(limbSwing * StrideRate) * 0.5f * limbSwingAmount);
    }
}

/// <summary>
/// The stride of 1 / 1.4 cancels the factor 1.4 in Stride, so the legs swing by limbSwingAmount
/// itself, 0.35 radians when walking.
/// </summary>
public sealed class MobOcelot() : MobWalker(
    "ocelotHead", ["ocelotBackLeftLeg", "ocelotFrontRightLeg"], ["ocelotBackRightLeg", "ocelotFrontLeftLeg"], stride: 1 / 1.4f)
{
    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        base.setRotationAngles(limbSwing, limbSwingAmount, ageInTicks);
        // Without StrideRate, the tail swings about 1.5 times for each swing of the legs.
        Part("ocelotTail2").Lean(x: MathF.Cos(limbSwing) * MathF.PI / 4 * limbSwingAmount);
    }
}

/// <summary>A hedgehog. It hops, and its head always points forward.</summary>
public sealed class MobHedgehog() : MobWalker("Head", ["LegFrontLeft", "LegFrontRight"], ["LegBackLeft", "LegBackRight"])
{
    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        base.setRotationAngles(limbSwing, limbSwingAmount, ageInTicks);
        headBoxes[0].Lean();
    }
}

/// <summary>A spider. Each pair of legs sweeps back and forth twice while it is lifted once.</summary>
public sealed class MobSpider : MobBaseMoveable
{
    /// <summary>
    /// One phase for each pair of legs. Pairs 0 and 1 lift together, as do 2 and 3, because the
    /// absolute sine repeats after π; at stride 0 the former are down and the latter fully lifted.
    /// </summary>
    private static readonly float[] _phases = [0, MathF.PI, MathF.PI / 2, 1.5f * MathF.PI];

    /// <summary>
    /// The two legs of a pair must be neighbours in the shape's order, and fewer than eight legs
    /// make setRotationAngles throw.
    /// </summary>
    private MobRenderer[] _legs = [];

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        var stride = limbSwing * StrideRate;
        for (var pair = 0; pair < _phases.Length; pair++)
        {
            // Doubling the stride makes one full sweep last as long as one lift, π of stride.
            var sweep = MathF.Cos(2 * stride + _phases[pair]) * -0.4f * limbSwingAmount;
            var lift = MathF.Abs(MathF.Sin(stride + _phases[pair])) * 0.4f * limbSwingAmount;
            _legs[2 * pair].Lean(y: sweep, z: lift);
            _legs[2 * pair + 1].Lean(y: -sweep, z: -lift);
        }
    }

    protected override void DoCreateMobRenderers()
    {
        headBoxes = Parts("spiderHead");
        _legs = PartsNamed("spiderLeg");
    }
}

/// <summary>A turtle. In water it paddles with its front legs, while the hind legs trail behind.</summary>
public sealed class MobTurtle : MobBaseMoveable
{
    private const float Stretched = 1.2f;

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        var wag = MathF.Cos(limbSwing * StrideRate * 0.2f) * 0.7f * limbSwingAmount;
        // Both poses set all four legs and the tail, so none is left out when the turtle enters or
        // leaves the water.
        if (isSwimming)
            Swim(MathF.Cos(limbSwing * 0.1f) * 6 * limbSwingAmount - Stretched);
        else
            Walk(2 * MathF.Cos(limbSwing * 0.4f) * limbSwingAmount, wag);
    }

    protected override void DoCreateMobRenderers() => headBoxes = Parts("Head");

    /// <summary>
    /// With no limb swing the stroke is -1.2, so the front legs stay turned by that angle in
    /// opposite directions.
    /// </summary>
    private void Swim(float stroke)
    {
        Part("Leg1").Lean(x: -Stretched, y: stroke);
        Part("Leg2").Lean(x: -Stretched, y: -stroke);
        Part("Leg3").Lean(x: Stretched);
        Part("Leg4").Lean(x: Stretched);
        Part("Tail").Lean();
    }

    private void Walk(float stride, float wag)
    {
        Part("Leg1").Lean(x: stride);
        Part("Leg2").Lean(x: -stride);
        Part("Leg3").Lean(x: -stride);
        Part("Leg4").Lean(x: stride);
        Part("Tail").Lean(y: wag);
    }
}
