namespace Quorvanel;

/// <summary>A body that a player has built.</summary>
internal sealed class CustomBody(ItemDeformation item, MobDeformation model) : AvatarBody
{
    private readonly DateTime _version = item.DeformationData.updated;

    public override VEComponent Model => model;

    public override float Height => model.GetTotalHeight();

    public override bool IsAttacking => model.motor.IsMidSwing;

    /// <summary>
    /// Returns whether the appearance still has this body, which its owner may have rebuilt. It has no clothes to change.
    /// </summary>
    public override bool TryDress(NetworkMsgPlayerAppearanceData look, ICraftedWear crafted, bool canRide) =>
        look is NetworkMsgPlayerAppearanceOthers { mob: NetworkMsgPlayerAppearanceOthers.Deformation } other
        && crafted.FindBody(other.skin) == item
        && item.DeformationData.updated == _version;

    public override void Attack(ActionAnimationType type) => model.motor.Attack();

    public override void Face(Vector2 headDirection) => model.motor.SetHeadDirectionImmediately(headDirection);

    public override void Follow(PlayerBase player) =>
        model.UpdateMobConstrained(player.velocity, HeadingOf(player), player.headDirection);

    public override void Idle(bool walks) => model.UpdateMobInPreview(walks);

    public override void Release() => model.Remove();
}
