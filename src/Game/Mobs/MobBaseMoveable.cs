namespace Quorvanel;

/// <summary>
/// A creature that walks and looks around. It never moves itself: its owner sets its position, and calls one of the
/// two update methods each frame.
/// </summary>
public abstract class MobBaseMoveable : MobBase, IMobBody
{
    /// <summary>Converts the phase of the limbs to an angle within one stride.</summary>
    protected const float StrideRate = 0.6662f;

    private readonly TailEmitter _tail = new();

    /// <summary>A node that moves with the head. Its face is along +z, unlike that of the boxes.</summary>
    private Transform? _face;

    /// <summary>The kind of particles that the creature leaves around its head.</summary>
    public ItemTail? equipedTail { get => _tail.Tail; set => _tail.Tail = value; }

    public MobMotor motor { get; private set; } = null!;

    /// <summary>The parts that turn towards where the creature looks. The first one is its head.</summary>
    public MobRenderer[] headBoxes { get; protected set; } = [];

    /// <summary>Whether the creature's position is in the water of the current map.</summary>
    protected bool isSwimming => MapsManager.activedMap?.IsSwimming(position, 1) ?? false;

    protected override void InitVEComponent()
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

    /// <param name="velocity">The speed in blocks a second.</param>
    /// <param name="moveDir">The direction of movement, of any length; zero while the creature stands.</param>
    /// <param name="headDirection">Pitch and yaw in degrees; a positive pitch looks down.</param>
    public virtual void UpdateMobConstrained(float velocity, Vector3 moveDir, Vector2 headDirection)
    {
        motor.SetMoveVelocity(velocity);
        motor.UpdateMotorPoser(moveDir, headDirection);
        motor.UpdateMotorAnimation();
        CreateHeadTail(VECamera.cameraTransform);
    }

    /// <summary>Animates the creature standing or walking on the spot, without turning body or head.</summary>
    public virtual void UpdateMobInPreview(bool needMovement)
    {
        motor.SetMoveVelocity(needMovement ? VEConfiguration.moveSpeed : 0);
        motor.UpdateMotorAnimation();
        CreateHeadTail(PanelsManager.PreviewCamera);
    }

    /// <summary>
    /// Measures how high the middle of the head is above the feet, and the height of the whole creature, in blocks.
    /// </summary>
    public virtual void GetHeightInformation(out float headHeight, out float totalHeight)
    {
        motor.UpdateMotorAnimation();
        // A creature in a preview may be turned or scaled, so the heights are measured in its own space.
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

    public abstract void setRotationAngles(float limbSwing, float limbSwingAmount, float ageInTicks);

    /// <summary>Returns the pitch of a leg in its stride. The opposite leg has the negative value.</summary>
    internal static float Stride(float limbSwing, float limbSwingAmount) =>
        MathF.Cos(limbSwing * StrideRate) * 1.4f * limbSwingAmount;

    /// <summary>Returns the angle by which movement lifts a cape or a wing off the body.</summary>
    protected static float Flutter(float limbSwing, float limbSwingAmount) =>
        0.8f * limbSwingAmount * (1 + MathF.Sin(0.4662f * limbSwing));

    /// <param name="faceTo">The camera that the particles turn to.</param>
    protected void CreateHeadTail(Transform? faceTo)
    {
        if (_face != null)
            _tail.Update(_face, faceTo, 0);
        else
            _tail.Update(Transform, faceTo, TailEmitter.HeadHeight);
    }
}
