namespace Quorvanel;

/// <summary>One sub-type of a block as an item. Building with it is free; what is owned and paid for are disguises.</summary>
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

    /// <summary>How many disguises of it the player has.</summary>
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

    /// <summary>The block in its cell, whose corner is the origin.</summary>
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

    /// <summary>Poses are made for a cube. Doors and furniture shrink into one, and stand on the middle of its floor.</summary>
    protected override ItemPose Fit(ItemPose pose, VERenderer model)
    {
        var bounds = model.mesh!.Bounds;
        var scale = pose.Scale / MathF.Max(MathF.Max(1, bounds.Size.X), MathF.Max(bounds.Size.Y, bounds.Size.Z));
        var shift = new Vector3(0.5f, 0, 0.5f) * pose.Scale - (bounds.Center with { Y = bounds.Min.Y }) * scale;
        // In first person that floor is below the picture's edge, and a rail or a carpet would be with it.
        if (pose == _inFirstPerson)
            shift.Y += 0.45f * (pose.Scale - bounds.Size.Y * scale);
        return new ItemPose(pose.Position + Vector3.Transform(shift, Rotation.FromEuler(pose.Euler)), pose.Euler, scale);
    }
}
