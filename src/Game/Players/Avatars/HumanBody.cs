/*
 * Translates a player's state and attacks into calls on an animated human model. Follow reports
 * sitting, swimming and climbing first and updates the pose last. Attack only starts an animation,
 * while DelayHit times its hit and tells the caller how long to wait. Release hands the model back
 * to its manager, so the body must not be used afterwards.
 */
namespace Quorvanel;

/// <summary>The body of an animated human, whose attacks hit a moment after they start.</summary>
internal sealed class HumanBody(ItemHuman kind, HumanAnimatorController model) : AvatarBody
{
    /// <summary>The seconds between the start of an attack and its hit.</summary>
    public const float BlowDelay = 0.8f, ThrowDelay = 0.4f, ShotDelay = 0.8f;

    public override VEComponent Model => model;

    public override float Height => VEConfiguration.humanPlayerHeight;

    protected override ItemMob? Mount => model.Mount;

    /// <summary>
    /// Derived from the animator, so no separate attack state has to be kept in step with it.
    /// </summary>
    public override bool IsAttacking => !model.CanPlayAnimation();

    /// <summary>
    /// Longer than the longest hit delay of 0.8, so a caller that waits this long starts the next
    /// attack only after the hit.
    /// </summary>
    public override float AttackInterval => 1.2f;

    public override bool TryDress(NetworkMsgPlayerAppearanceData look, ICraftedWear crafted, bool canRide)
    {
        // Another model name means another figure, so the caller has to rebuild it. Within the
        // same model only the mount can change.
        if (look is not NetworkMsgPlayerAppearanceModern human || human.modelName != kind.name)
            return false;
        Ride(canRide ? human.mobRiding : null, human.mobRidingSkin);
        return true;
    }

    public override void Hold(VEItem? item) => model.SetEquipedItem(item);

    public override void SetTail(ItemTail? tail) => model.equipedTail = tail;

    public override void Ride(string? mount, string? skin) => model.SetEquipedRiding(mount, skin);

    public override void Attack(ActionAnimationType type)
    {
        // Types without a case here play nothing.
        switch (type)
        {
            case ActionAnimationType.AttackUnarmed:
                model.PlayAttackAnimationUnArmed();
                break;
            case ActionAnimationType.AttackArmed:
                model.PlayAttackAnimationArmed();
                break;
            case ActionAnimationType.AttackThrow:
                model.PlayAttackAnimationThrow();
                break;
            case ActionAnimationType.AttackBow:
                model.PlayAttackAnimationBow();
                break;
            case ActionAnimationType.Operation:
                model.PlayBuildAnimation();
                break;
        }
    }

    public override float DelayHit(ActionAnimationType type)
    {
        var isShot = type == ActionAnimationType.AttackBow;
        // A throw hits after 0.4 seconds. Everything that is neither a shot nor a throw, including
        // Operation, counts as a blow and takes 0.8.
        var delay = isShot ? ShotDelay : type == ActionAnimationType.AttackThrow ? ThrowDelay : BlowDelay;
        model.HitAfter(delay, isShot);
        return delay;
    }

    public override void Flinch() => model.PlayBeHittedAnimation();

    public override bool TryDie()
    {
        // The mount goes first, so that the figure doesn't play its death while riding.
        Ride(null, null);
        model.PlayDeadAnimation();
        return true;
    }

    /// <summary>
    /// Uses only the yaw, in Y; the downward angle in X has no effect here.
    /// </summary>
    public override void Face(Vector2 headDirection) =>
        model.forward = Vector3.Transform(Vector3.UnitZ, Rotation.About(Vector3.UnitY, headDirection.Y));

    public override void Follow(PlayerBase player)
    {
        var heading = HeadingOf(player);
        if (player.isOnRail)
            model.SetIsSitting();
        model.SetIsSwimming(player.isSwimming);
        // The swimming speed is a share of the running speed, so 1 means as fast as a run. It is 0
        // without horizontal movement, even while the player rises or sinks.
        if (player.isSwimming)
            model.SetSwimmingProperties(heading == Vector3.Zero ? 0 : player.velocity / VEConfiguration.runSpeed);
        model.SetIsLaddering(player.isLaddering);
        // The vertical part of the direction tells climbing up from climbing down. A player at
        // rest passes 0, whatever direction is still set.
        if (player.isLaddering)
            model.SetLadderingProperties(player.ladderDirection, VEMath.IsZero(player.velocity) ? 0 : player.velocityDirection.Y);
        model.UpdateHumanPoser(player.velocity, heading, player.headDirection);
    }

    public override void Idle(bool walks) => model.UpdateHumanInPreview(walks);

    public override void Release() => ItemHumansManager.ReleaseHuman(model);
}
