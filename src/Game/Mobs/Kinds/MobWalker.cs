namespace Quorvanel;

/// <summary>A creature whose legs swing in two sets, one against the other.</summary>
/// <param name="head">The part that turns to where it looks, if there is one.</param>
/// <param name="leading">The parts that swing with the stride.</param>
/// <param name="following">Those that swing against it.</param>
/// <param name="reach">Of its stride, where 1 is the usual one.</param>
public abstract class MobWalker(string? head, string[] leading, string[] following, float reach = 1) : MobBaseMoveable
{
    private MobRenderer[] _leading = [];
    private MobRenderer[] _following = [];

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks) =>
        SwingLegs(reach * Stride(limbSwing, limbSwingAmount));

    protected override void DoCreateMobRenderers()
    {
        headBoxes = head == null ? [] : Parts(head);
        _leading = Parts(leading);
        _following = Parts(following);
    }

    /// <summary>Pitches the legs away from where they rest.</summary>
    protected void SwingLegs(float pitch)
    {
        foreach (var leg in _leading)
            leg.rotateAngleX = leg.RestAngles.X + pitch;
        foreach (var leg in _following)
            leg.rotateAngleX = leg.RestAngles.X - pitch;
    }
}
