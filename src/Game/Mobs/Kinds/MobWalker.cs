namespace Quorvanel;

/// <summary>A creature with two sets of legs that swing opposite to each other.</summary>
/// <param name="head">The name of the part that turns to where the creature looks, if there is one.</param>
/// <param name="leading">The names of the parts that swing with the stride.</param>
/// <param name="following">The names of the parts that swing opposite to the stride.</param>
/// <param name="stride">The length of the stride, relative to the usual one.</param>
public abstract class MobWalker(string? head, string[] leading, string[] following, float stride = 1) : MobBaseMoveable
{
    private MobRenderer[] _leading = [];
    private MobRenderer[] _following = [];

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks) =>
        SwingLegs(stride * Stride(limbSwing, limbSwingAmount));

    protected override void DoCreateMobRenderers()
    {
        headBoxes = head == null ? [] : Parts(head);
        _leading = Parts(leading);
        _following = Parts(following);
    }

    /// <summary>Pitches all legs by an angle, relative to their resting pose.</summary>
    protected void SwingLegs(float pitch)
    {
        foreach (var leg in _leading)
            leg.rotateAngleX = leg.RestAngles.X + pitch;
        foreach (var leg in _following)
            leg.rotateAngleX = leg.RestAngles.X - pitch;
    }
}
