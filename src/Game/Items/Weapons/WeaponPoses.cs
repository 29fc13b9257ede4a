namespace Quorvanel;

/// <summary>
/// The poses of a built-in weapon: in the hand of a box figure, in that of an animated human, and in first person.
/// </summary>
internal sealed record WeaponPoses(ItemPose InHand, ItemPose InHandModern, ItemPose InHandFpv)
{
    public static readonly WeaponPoses Handle = new(
        InHand: new(new(0, 0, -5.5f), new(0, 90, -45), 13),
        InHandModern: new(new(0.26f, 0, 0.57f), new(90, -35, 0), 1.3f),
        InHandFpv: new(new(0, 0.2f, 0), new(0, -90, 45), 0.8f));

    private static readonly WeaponPoses _palm = new(
        InHand: new(new(0, -2, -3.2f), new(0, 90, -36), 9),
        InHandModern: new(new(0.2f, 0, 0.34f), new(90, -90, 0), 0.7f),
        InHandFpv: new(new(0, 0.1f, 0), new(0, 12, 0), 0.55f));

    private static readonly WeaponPoses _bow = new(
        InHand: new(Vector3.Zero, new(0, 90, -45), 18),
        InHandModern: new(new(0.05f, 0, 0), new(90, -45, 0), 1.6f),
        InHandFpv: Handle.InHandFpv);

    public static WeaponPoses Of(ItemGrip grip) => grip switch
    {
        ItemGrip.Palm => _palm,
        ItemGrip.Bow => _bow,
        _ => Handle,
    };
}
