namespace Quorvanel;

/// <summary>
/// A creature that walks and looks around. It never moves itself: its owner places it, and calls one of the two updates
/// each frame.
/// </summary>
public abstract class MobBaseMoveable : MobBase, IMobBody
{
    /// <summary>From the phase of the limbs to the angle within one stride.</summary>
    protected const float StrideRate = 0.6662f;

    private readonly TailEmitter _tail = new();

    /// <summary>Moves with the head, and unlike the boxes has the face along +z.</summary>
    private Transform? _face;

    /// <summary>The particles that it leaves around its head.</summary>
    public ItemTail? equipedTail { get => _tail.Tail; set => _tail.Tail = value; }

    public MobMotor motor { get; private set; } = null!;

    /// <summary>The parts that turn to where it looks. The first one is its head.</summary>
    public MobRenderer[] headBoxes { get; protected set; } = [];

    /// <summary>Whether it swims where it stands in the world that is shown.</summary>
    protected bool isSwimming => MapsManager.activedMap?.IsSwimming(position, 1) ?? false;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        motor = new MobMotor(this);
        _face = headBoxes.FirstOrDefault()?.container.CreateChild("Face");
        _face?.LocalEuler = new Vector3(0, 180, 0);
        setRotationAngles(0, 0, 0);
    }

    public override void CleanVEComponent()
    {
        base.CleanVEComponent();
        motor.Reset();
        _tail.Clear();
        foreach (var head in headBoxes)
            head.container.LocalRotation = Quaternion.Identity;
    }

    /// <param name="velocity">In blocks a second.</param>
    /// <param name="moveDir">Of any length; zero while it stands.</param>
    /// <param name="headDirection">Downward and around, in degrees.</param>
    public virtual void UpdateMobConstrained(float velocity, Vector3 moveDir, Vector2 headDirection)
    {
        motor.SetMoveVelocity(velocity);
        motor.UpdateMotorPoser(moveDir, headDirection);
        motor.UpdateMotorAnimation();
        CreateHeadTail(VECamera.cameraTransform);
    }

    /// <summary>Stands or walks on the spot, and turns neither body nor head.</summary>
    public virtual void UpdateMobInPreview(bool needMovement)
    {
        motor.SetMoveVelocity(needMovement ? VEConfiguration.moveSpeed : 0);
        motor.UpdateMotorAnimation();
        CreateHeadTail(PanelsManager.PreviewCamera);
    }

    /// <summary>Measures the middle of its head above its feet, and its whole height, in blocks.</summary>
    public virtual void GetHeightInformation(out float headHeight, out float totalHeight)
    {
        motor.UpdateMotorAnimation();
        // Whoever borrowed it first may show it turned or at another size.
        Matrix4x4.Invert(Transform.World, out var toOwnSpace);
        totalHeight = meta.Shape.Parts.Select(part => Measure(Part(part.Name), part.Boxes))
            .Aggregate(Bounds.Empty, (all, bounds) => all.Union(bounds)).Size.Y;
        var head = headBoxes is [var first, ..]
            ? Measure(first, first.Part.Boxes.Where(box => box.Placement == default))
            : Bounds.Empty;
        headHeight = head.IsEmpty ? VEConfiguration.humanPlayerEyeHeight : head.Center.Y;

        Bounds Measure(MobRenderer part, IEnumerable<CreatureBox> boxes) => boxes
            .Select(box => new Bounds(box.Min, box.Max).Transform(box.Placement.Matrix * part.container.World * toOwnSpace))
            .Aggregate(Bounds.Empty, (all, bounds) => all.Union(bounds));
    }

    public void SetHeadDirection(Quaternion rotation)
    {
        foreach (var head in headBoxes)
            head.container.Rotation = rotation;
    }

    public virtual void UpdateCollisionBoxes() { }

    public abstract void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks);

    /// <summary>The pitch of a leg in its stride. The leg that moves against it has the negative.</summary>
    internal static float Stride(float limbSwing, float limbSwingAmount) =>
        MathF.Cos(limbSwing * StrideRate) * 1.4f * limbSwingAmount;

    /// <summary>How far a cape or a wing is blown away from the body.</summary>
    protected static float Flutter(float limbSwing, float limbSwingAmount) =>
        0.8f * limbSwingAmount * (1 + MathF.Sin(0.4662f * limbSwing));

    /// <param name="faceTo">The camera that sees it.</param>
    protected void CreateHeadTail(Transform? faceTo)
    {
        if (_face != null)
            _tail.Update(_face, faceTo, 0);
        else
            _tail.Update(Transform, faceTo, TailEmitter.HeadHeight);
    }
}
