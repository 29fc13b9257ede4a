/*
 * Drives the box-built models of creatures, with one class for each level of ability. CreatureBody
 * copies a player's state into the model's motor and then updates the pose. BipedBody adds a
 * mount, a held item, something on the back and sitting on blocks, and FigureBody adds armour and
 * scales. TryDress checks the appearance before it touches the model, so a refusal leaves the
 * figure as it was and tells the caller to build another one.
 */
namespace Quorvanel;

/// <summary>The body of a creature that is built of boxes.</summary>
internal class CreatureBody(MobBaseMoveable model) : AvatarBody
{
    public override MobBaseMoveable Model => model;

    public override float Height => model.meta.totalHeight;

    public override bool IsAttacking => model.motor.IsMidSwing;

    public override bool TryDress(NetworkMsgPlayerAppearanceData look, ICraftedWear crafted, bool canRide)
    {
        // The kind of creature must match too, because the model is built for one kind and can
        // only change its skin.
        if (look is not NetworkMsgPlayerAppearanceOthers creature || creature.mob != model.meta.mobName)
            return false;
        model.Wear(crafted.FindSkin(creature.mob, creature.skin));
        return true;
    }

    public override void SetTail(ItemTail? tail) => model.equipedTail = tail;

    public override void Attack(ActionAnimationType type) => model.motor.Attack();

    public override void Face(Vector2 headDirection) => model.motor.SetHeadDirectionImmediately(headDirection);

    public override void Follow(PlayerBase player)
    {
        model.motor.isSneaking = player.isSneaking;
        model.motor.isRunning = player.isRunning;
        // Under a parachute the figure takes the riding pose, and the speed of 0 below keeps its
        // legs from walking in the air.
        model.motor.isRiding = Mount != null || player.isOnParachute;
        model.UpdateMobConstrained(player.isOnParachute ? 0 : player.velocity, HeadingOf(player), player.headDirection);
    }

    public override void Idle(bool walks) => model.UpdateMobInPreview(walks);

    public override void Release() => ItemMobsManager.Release(model);
}

/// <summary>The body of a creature with two arms and two legs, which can sit, ride, and hold items.</summary>
internal class BipedBody(MobHuman biped) : CreatureBody(biped)
{
    /// <summary>The maximum angle in degrees between the head of a seated figure and its chair.</summary>
    private const float SeatedTwist = 45;

    /// <summary>
    /// The cast holds because the constructor accepts only a MobHuman and passes it to the base.
    /// FigureBody relies on the same rule.
    /// </summary>
    public override MobHuman Model => (MobHuman)base.Model;

    protected override ItemMob? Mount => Model.Mount;

    public override bool TryDress(NetworkMsgPlayerAppearanceData look, ICraftedWear crafted, bool canRide)
    {
        // This doesn't call the base method, which accepts another type of appearance and would
        // refuse this one.
        if (look is not NetworkMsgPlayerAppearanceHuman worn || worn.mob != Model.meta.mobName)
            return false;
        Model.Wear(crafted.FindSkin(worn.mob, worn.skin));
        DressBack(worn.cape, worn.banner, crafted);
        Ride(canRide ? worn.mobRiding : null, worn.mobRidingSkin);
        return true;
    }

    public override void Hold(VEItem? item) => Model.SetEquipedWeapon(item);

    public override void Ride(string? mount, string? skin) => Model.SetEquipedRiding(mount, skin);

    public override void Follow(PlayerBase player)
    {
        // Without an active map there is no seat to look up, so a seated player is then posed like
        // any other.
        if (player.IsSitDown && MapsManager.activedMap?.GetBlock(player.FeetCell) is { } seat)
            Sit(seat, player.headDirection);
        else
            base.Follow(player);
    }

    /// <summary>
    /// Shows a cape or a banner on the back. There is room for only one, and the banner takes precedence: it may be a stolen flag.
    /// </summary>
    protected void DressBack(string? cape, string? banner, ICraftedWear crafted)
    {
        if (!string.IsNullOrEmpty(banner))
            cape = null;
        // The prefix marks a cape that a player crafted, which has to be looked up. Any other
        // name, and null for no cape, goes to the model directly.
        if (cape?.StartsWith(ItemCraftedCapesManager.NamePrefix, StringComparison.Ordinal) == true)
            Model.SetEquipedRemoteCape(crafted.FindCape(cape));
        else
            Model.SetEquipedCape(cape);
        Model.SetEquipedBanner(banner);
    }

    private void Sit(DataBlock seat, Vector2 headDirection)
    {
        // Shifts the model so that its sitting point, not its feet, is at the height of the
        // chair's seat. Other blocks leave the position alone.
        if (seat.block is ChairBlock chair)
            Model.localPosition = new Vector3(0, chair.DeltaHeight, 0) - Model.GetSitDownAssPosition();
        Model.motor.isRiding = true;
        // The body must face the way of the seat before its yaw is read below, since the head is
        // limited relative to it.
        Model.forward = seat.direction.ToVector3i();
        var bodyYaw = Model.euler.Y;
        // The remainder gives the shortest turn, between -180 and 180. With the head at 350 and
        // the body at 10, 340 becomes -20, which is allowed; with the head at 100, 90 is cut to
        // 45.
        var twist = Math.Clamp(MathF.IEEERemainder(headDirection.Y - bodyYaw, 360), -SeatedTwist, SeatedTwist);
        Model.UpdateMobConstrained(0, Vector3.Zero, headDirection with { Y = bodyYaw + twist });
    }
}

/// <summary>The body of the classic figure, which wears armour, and whose proportions the player can change.</summary>
internal sealed class FigureBody(MobPlayer figure) : BipedBody(figure)
{
    private const float HeadLength = 8 * MobBase.PixelSize;

    public override MobPlayer Model => (MobPlayer)base.Model;

    /// <summary>
    /// Scales of 1 leave the base height unchanged, hence the 2 taken off the sum of two scales. If
    /// ScaleB.Y is 1.5 and the others are 1, the figure grows by half a LimbLength.
    /// </summary>
    public override float Height =>
        base.Height + (Model.ScaleB.Y + Model.ScaleL.Y - 2) * MobHuman.LimbLength + (Model.ScaleH.Y - 1) * HeadLength;

    public override bool TryDress(NetworkMsgPlayerAppearanceData look, ICraftedWear crafted, bool canRide)
    {
        // The type alone decides here, as this figure can take on any look of that type.
        if (look is not NetworkMsgPlayerAppearancePlayer worn)
            return false;
        Model.Wear(crafted.FindSkin(ItemSkin.PlayerKind, worn.skin));
        Model.SetScales(VEPlayerData.Profile.GetScalesAsArray(worn.scale));
        Model.SetEquipedArmor(ArmorPart.Helmet, crafted.FindHelmet(worn.helmet));
        Model.SetEquipedArmor(ArmorPart.Chestplate, worn.chestplate);
        Model.SetEquipedArmor(ArmorPart.Legs, worn.legs);
        Model.SetEquipedArmor(ArmorPart.Boots, worn.boots);
        DressBack(worn.cape, worn.banner, crafted);
        Ride(canRide ? worn.mobRiding : null, worn.mobRidingSkin);
        return true;
    }
}
