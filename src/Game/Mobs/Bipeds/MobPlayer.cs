namespace Quorvanel;

/// <summary>
/// The body of a player. The layout of its skin decides which boxes it has; its parts can be scaled, wear armour and be hit.
/// </summary>
public sealed partial class MobPlayer : MobHuman
{
    /// <summary>The limits for the scale of a part along each axis.</summary>
    public const float MinScale = 0.4f, MaxScale = 1.6f;

    private CreatureShape _shape = PlayerShapes.Wide;

    public override Texture? skinTexture
    {
        set
        {
            base.skinTexture = value;
            var shape = ShapeFor(value);
            if (shape == _shape)
                return;
            _shape = shape;
            foreach (var part in shape.Parts)
                Part(part.Name).ShowBoxesOf(shape);
            WeaponHolder.LocalPosition = HandPosition;
        }
    }

    protected override Vector3 HandPosition => new(_shape == PlayerShapes.Slim ? -0.5f : -1, -8, 0);

    protected override Vector3 CapePosition =>
        new(0, 0, float.Lerp(1.46f, 3.8f, (ScaleB.Z - MinScale) / (MaxScale - MinScale)));

    protected override float ArmLean => IsCrouched ? 0.4f : 0;

    private bool IsCrouched => motor.isSneaking && !motor.isRiding;

    /// <summary>Returns the shape that a skin's layout belongs to.</summary>
    public static CreatureShape ShapeFor(Texture? skin) =>
        skin == null || skin.Width != skin.Height ? PlayerShapes.Classic
        : ItemSkin.IsSlimPlayerSkin(skin) ? PlayerShapes.Slim
        : PlayerShapes.Wide;

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        SetScales(null);
        RemoveArmor();
    }

    public override void GetHeightInformation(out float headHeight, out float totalHeight)
    {
        headHeight = 1.64f;
        totalHeight = 1.75f;
    }

    public override Vector3 GetSitDownAssPosition() => base.GetSitDownAssPosition() * (2 - ScaleB.Y);

    /// <param name="s">The scales of head, body, arms and legs. With fewer than four, all parts get their usual size.</param>
    public void SetScales(Vector3[]? s)
    {
        if (s is [var head, var body, var arms, var legs, ..])
            SetScales(head, body, arms, legs);
        else
            SetScales(Vector3.One, Vector3.One, Vector3.One, Vector3.One);
    }

    /// <summary>
    /// Scales head, body, arms and legs. The values may come from another player, so each is clamped to the limits.
    /// </summary>
    public void SetScales(Vector3 h, Vector3 b, Vector3 a, Vector3 l)
    {
        ScaleH = Limited(h);
        ScaleB = Limited(b);
        ScaleA = Limited(a);
        ScaleL = Limited(l);
        foreach (var head in headBoxes)
            head.container.LocalScale = ScaleH;
        bipedBody.container.LocalScale = ScaleB;

        var shoulder = 4 * ScaleB.X + ScaleA.X;
        ArmDistances = (shoulder, shoulder);
        PlacePair(bipedRightArm, bipedLeftArm, new Vector2(shoulder, 2), ScaleA);
        PlacePair(bipedRightLeg, bipedLeftLeg, new Vector2(1.9f * ScaleB.X, 12 * ScaleB.Y), ScaleL);

        // A held item follows the scaled arm, but keeps its own size.
        WeaponsDummy.LocalScale = ScaleA;
        WeaponHolder.LocalScale = Vector3.One / ScaleA;
        CapeHolder.LocalPosition = CapePosition;
        StandOrMount();
    }

    /// <summary>Attaches a model to the right hand. The caller has to remove it again.</summary>
    /// <param name="node">The model.</param>
    /// <param name="arm_held">How far the arm is raised to hold the model.</param>
    public void AttachItemToHand(Transform node, float arm_held)
    {
        motor.heldItemRight = arm_held;
        motor.isAiming = false;
        node.NormalizeToParent(WeaponHolder);
    }

    protected override void DoCreateMobRenderers()
    {
        base.DoCreateMobRenderers();
        CreateArmorNodes();
    }

    protected override void FinishPose(float ageInTicks)
    {
        var (hipY, hipZ) = IsCrouched ? (11.172425f * ScaleB.Y, 4.379144f * ScaleB.Y) : (12 * ScaleB.Y, 0.1f * ScaleB.Z);
        bipedBody.rotateAngleX = IsCrouched ? 0.5f : 0;
        bipedRightLeg.setRotationPoint(bipedRightLeg.rotationPointX, hipY, hipZ);
        bipedLeftLeg.setRotationPoint(bipedLeftLeg.rotationPointX, hipY, hipZ);
        foreach (var head in headBoxes)
            head.rotationPointY = IsCrouched ? ScaleH.Y : 0;
    }

    private static Vector3 Limited(Vector3 scale) => float.IsFinite(scale.LengthSquared())
        ? Vector3.Clamp(scale, new Vector3(MinScale), new Vector3(MaxScale))
        : Vector3.One;

    private static void PlacePair(MobRenderer right, MobRenderer left, Vector2 leftPoint, Vector3 scale)
    {
        right.setRotationPoint(-leftPoint.X, leftPoint.Y, 0);
        left.setRotationPoint(leftPoint.X, leftPoint.Y, 0);
        right.container.LocalScale = left.container.LocalScale = scale;
    }
}
