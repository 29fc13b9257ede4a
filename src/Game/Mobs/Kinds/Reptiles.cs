namespace Quorvanel;

/// <summary>A dinosaur on two legs. While it walks, the end of its tail moves from side to side in abrupt steps.</summary>
/// <param name="lashing">The names of the parts at the end of the tail.</param>
public abstract class MobDinosaur(params string[] lashing) : MobWalker("HeadPiece", ["LeftLegPiece"], ["RightLegPiece"])
{
    /// <summary>The yaw of the tail's last three parts in degrees, with a row for each unit of the limbs' phase.</summary>
    private static readonly int[][] _undulationCycle =
    [
        [0, 0, 0],
        [0, 45, 45], [0, 45, 45], [0, 45, 45],
        [-45, 0, 45], [-45, 0, 45], [-45, 0, 45],
        [-45, -45, 0], [-45, -45, 0], [-45, -45, 0],
        [0, -45, -45], [0, -45, -45], [0, -45, -45],
    ];

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        base.setRotationAngles(limbSwing, limbSwingAmount, ageInTicks);
        var yaws = _undulationCycle[(int)limbSwing % _undulationCycle.Length];
        for (var i = 0; i < lashing.Length; i++)
            Part(lashing[i]).rotateAngleY = float.DegreesToRadians(yaws[i]);
    }
}

public sealed class MobBaryonyx() : MobDinosaur("TailPiece4", "TailPiece5", "TailPiece6");

public sealed class MobCitipati() : MobDinosaur("TailPiece4", "TailPiece5");

public sealed class MobMassospondylus : MobDinosaur;

/// <summary>
/// A lizard with sprawling legs and a tail that moves in waves. In water it floats lower and lays its legs back.
/// </summary>
public sealed class MobKomodo : MobBaseMoveable
{
    private const float SwimmingDepth = 4;
    private const float Degree = MathF.PI / 180;

    private MobRenderer[] _sinking = [];
    private MobRenderer[] _tail = [];

    /// <summary>
    /// Side is 1 on the left and -1 on the right. Step is 1 for the diagonal pair that moves first and -1 for the other.
    /// </summary>
    private (MobRenderer Upper, MobRenderer Lower, int Side, int Step)[] _legs = [];

    public override void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks)
    {
        var swims = isSwimming;
        AdjustY(swims ? SwimmingDepth : 0);
        if (swims)
            LayLegsBack();
        else
            Walk(MathF.Cos(limbSwing * 0.84f) * 1.2f * limbSwingAmount);
        Part("Tongue").Lean(x: MathF.Cos(ageInTicks * 1.5f) / 10);

        var lift = MathF.Cos(limbSwing * 0.4f) * 0.2f * limbSwingAmount;
        var rootPitch = (swims ? -_tail[0].RestAngles.X : 0) - lift;
        for (var i = 0; i < _tail.Length; i++)
            _tail[i].Lean(x: i == 0 ? rootPitch : lift, y: MathF.Cos(ageInTicks * 0.15f - 0.6f * i) * 0.35f);
    }

    protected override void DoCreateMobRenderers()
    {
        headBoxes = Parts("Head");
        _tail = Parts("Tail1", "Tail2", "Tail3", "Tail4");
        _legs = [Leg("LegFrontLeft", 1, 1), Leg("LegBackLeft", 1, -1), Leg("LegFrontRight", -1, -1), Leg("LegBackRight", -1, 1)];
        _sinking = [.. Parts("Head", "Chest", "Tail"), .. _legs.Select(leg => leg.Upper)];

        (MobRenderer, MobRenderer, int, int) Leg(string name, int side, int step) =>
            (Part($"{name}1"), Part($"{name}2"), side, step);
    }

    private void AdjustY(float depth)
    {
        foreach (var part in _sinking)
            part.rotationPointY = part.Part.Placement.Point.Y + depth;
    }

    private void Walk(float stride)
    {
        foreach (var (upper, lower, side, step) in _legs)
        {
            upper.Lean(y: side * step * stride);
            lower.Lean(x: -step * stride);
        }
    }

    private void LayLegsBack()
    {
        foreach (var (upper, lower, side, _) in _legs)
        {
            upper.rotateAngles = new Vector3(0, -80 * Degree * side, 0);
            lower.rotateAngleZ = -65 * Degree * side;
        }
    }
}
