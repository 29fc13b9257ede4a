namespace Quorvanel;

/// <summary>A sub-type of a block as an item. Building with blocks is free; players only buy disguises as blocks.</summary>
public sealed class ItemBlock(byte id, int subId) : VEItemPersistent
{
    private static readonly ItemPose _inPreview = new(new Vector3(-0.5f), Vector3.Zero, 1);
    private static readonly ItemPose _inHand = new(Vector3.Zero, new Vector3(45, 135, 0), 8);
    private static readonly ItemPose _inModernHand = new(Vector3.Zero, new Vector3(45, 0, 45), 0.5f);
    private static readonly ItemPose _inFirstPerson = new(new Vector3(0, -0.38f, 0.1f), new Vector3(-15, 0, -15), 0.6f);

    public byte id { get; } = id;
    public int subId { get; } = subId;

    public override Texture? icon => BlockIcons.Atlas;

    public Block block => BlocksManager.GetBlock(id, subId)!;

    public string DisplayName => VELocalization.Get($"block_{id}_{subId}");

    /// <summary>The number of disguises as this block that the player owns.</summary>
    public int Count => VEPlayerData.Items.GetBlocksCount(id, subId);

    public bool IsAvailable => Count > 0;

    public void Consume() => VEPlayerData.Items.ChangeBlocksCount(id, subId, -1);

    public void Deposit() => VEPlayerData.Items.ChangeBlocksCount(id, subId, 1);

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        camera.LocalEuler = ItemPose.FromAbove;
        return Show(container, _inPreview);
    }

    public override Action? ShowInHand(Transform container, MobMotor motor)
    {
        motor.heldItemRight = ItemPose.RaisedArm;
        return Carry(container, _inHand);
    }

    public override Action? ShowInHandModern(Transform leftHand, Transform rightHand) => Carry(rightHand, _inModernHand);

    public override Action? ShowInHandFpv(Transform container) => Carry(container, _inFirstPerson);

    /// <summary>Creates the model of the block. The origin is the corner of the block's cell.</summary>
    public override VERenderer? CreateRenderer(Transform container) => Borrow(container, BlockModel.FillInDaylight);

    private Action? Carry(Transform hand, ItemPose pose) => ShowRenderer(Borrow(hand, BlockModel.FillCarried), pose);

    private VERenderer? Borrow(Transform container, Func<VERenderer, Block, bool> fill)
    {
        var renderer = VEPool<VERenderer>.instance.Get(container);
        if (fill(renderer, block))
            return renderer;
        VEPool<VERenderer>.instance.Release(renderer);
        return null;
    }

    /// <summary>
    /// Scales blocks that are larger than a cube, such as doors, to the size of a cube, and places each
    /// at the middle of its bottom.
    /// </summary>
    protected override ItemPose Fit(ItemPose pose, VERenderer model)
    {
        var bounds = model.mesh!.Bounds;
        var scale = pose.Scale / MathF.Max(MathF.Max(1, bounds.Size.X), MathF.Max(bounds.Size.Y, bounds.Size.Z));
        var shift = new Vector3(0.5f, 0, 0.5f) * pose.Scale - (bounds.Center with { Y = bounds.Min.Y }) * scale;
        // In first person, the bottom of the cube is below the edge of the screen, so flat blocks have to be raised.
        if (pose == _inFirstPerson)
            shift.Y += 0.45f * (pose.Scale - bounds.Size.Y * scale);
        return new ItemPose(pose.Position + Vector3.Transform(shift, Rotation.FromEuler(pose.Euler)), pose.Euler, scale);
    }
}
