namespace Quorvanel;

/// <summary>A piece of armour for one part of the body.</summary>
public abstract class ItemArmor(int id, ArmorPart part) : VEItemPersistent
{
    private const float MaxReduction = 0.5f;

    private static readonly ItemPose _inHand = new(new Vector3(0, 0, -7.6f), new Vector3(0, 90, -45), 1);
    private static readonly ItemPose _inFirstPerson = new(new Vector3(0, 0.35f, 0), new Vector3(0, -90, 45), 1f / 16);

    /// <summary>The id, which is unique across all parts of the body.</summary>
    public int id { get; } = id;

    public ArmorPart part { get; } = part;

    /// <summary>The damage that this piece absorbs, in percent.</summary>
    public float defence { get; init; }

    public bool IsAvailable => IsFree || VEPlayerData.Items.IsArmorPurchased(id);

    /// <summary>Returns the share of the damage that all worn pieces absorb together.</summary>
    public static float ReductionOf(IEnumerable<ItemArmor?> worn) =>
        Math.Clamp(worn.Sum(piece => piece?.defence ?? 0) / 100, 0, MaxReduction);

    public void Purchase() => VEPlayerData.Items.PurchaseAromor(id);

    /// <summary>Armour has no preview of its own, because it is always shown on a figure.</summary>
    public override Action? ShowInPreview(Transform camera, Transform container) => null;

    public override Action? ShowInHand(Transform container, MobMotor motor)
    {
        motor.heldItemRight = ItemPose.RaisedArm;
        return Show(container, _inHand);
    }

    public override Action? ShowInHandFpv(Transform container) => Show(container, _inFirstPerson);
}
