namespace Quorvanel;

/// <content>His figure. Small changes are made on it as it stands, so that it does not lose its pose.</content>
public sealed partial class RemotePlayer
{
    /// <summary>The cell of the game's map in which he stands as a real block, if he does.</summary>
    public Vector3i? FilledCell { get; private set; }

    /// <summary>Carts, chairs and the dead have no mount.</summary>
    private bool CanRide => !isOnRail && !IsSitDown && !IsKilled;

    private BlockInformation? StandingBlock => appearance is NetworkMsgPlayerAppearanceStaticBlock { Block: { } block } standing
        ? new BlockInformation(standing.blockPos, block)
        : null;

    /// <summary>Makes him look as he says he does now.</summary>
    public void CompareAppearance(NetworkMsgPlayerAppearanceData newAppearance)
    {
        var old = appearance;
        appearance = newAppearance;
        if (old == null || old.mobPet != newAppearance.mobPet || !TryChangeInPlace(old, newAppearance))
        {
            instantMoveTo |= newAppearance is NetworkMsgPlayerAppearanceStaticBlock;
            RefreshPlayerModel();
            return;
        }
        if (old.tail != newAppearance.tail)
            ShowTail();
        if (old.mobPetSkin != newAppearance.mobPetSkin && Pet.active)
            Pet.RefreshPetModel(newAppearance.mobPet, newAppearance.mobPetSkin, nickName);
        tpvController.RefreshMaterials();
    }

    public override void RefreshPlayerModel()
    {
        var hadPet = Pet.active;
        base.RefreshPlayerModel();
        if (!hadPet)
            Pet.remotePosition = _remotePosition;
        RefreshStandingBlock();
        if (appearance == null)
            return;
        tpvController.RefreshPlayerModel(appearance);
        tpvController.RefreshPlayerModelItem(equipedItem);
        UpdateHUD();
        ShowTail();
        if (IsKilled)
            tpvController.DoPlayDeadAnimation();
    }

    public override void RefreshPlayerModelItem(VEItem? item)
    {
        if (item == equipedItem)
            return;
        equipedItem = item;
        tpvController.RefreshPlayerModelItem(item);
    }

    private void ShowTail() => tpvController.RefreshPlayerModelTail(
        _remoteTail?.id == appearance!.tail ? _remoteTail : ItemTailsManager.GetItemTail(appearance.tail));

    /// <summary>False, with nothing changed, where only a new figure will do.</summary>
    private bool TryChangeInPlace(NetworkMsgPlayerAppearanceData old, NetworkMsgPlayerAppearanceData look) => (old, look) switch
    {
        (NetworkMsgPlayerAppearanceModern from, NetworkMsgPlayerAppearanceModern to) => TryChangeHuman(from, to),
        (NetworkMsgPlayerAppearancePlayer from, NetworkMsgPlayerAppearancePlayer to) => TryChangeFigure(from, to),
        (NetworkMsgPlayerAppearanceHuman from, NetworkMsgPlayerAppearanceHuman to) => TryChangeBiped(from, to),
        (NetworkMsgPlayerAppearanceOthers from, NetworkMsgPlayerAppearanceOthers to) => TryChangeCreature(from, to),
        // A disguise has no parts to change.
        _ => old with { tail = look.tail, mobPetSkin = look.mobPetSkin } == look,
    };

    private bool TryChangeHuman(NetworkMsgPlayerAppearanceModern old, NetworkMsgPlayerAppearanceModern look)
    {
        if (old.modelName != look.modelName || old.mobRiding != look.mobRiding || tpvController.modernMob is not { } human)
            return false;
        if (old.mobRidingSkin != look.mobRidingSkin && CanRide)
            human.SetEquipedRiding(look.mobRiding, look.mobRidingSkin);
        return true;
    }

    private bool TryChangeFigure(NetworkMsgPlayerAppearancePlayer old, NetworkMsgPlayerAppearancePlayer look)
    {
        if (old.mobRiding != look.mobRiding || old.scale != look.scale || tpvController.playerMob is not MobPlayer figure)
            return false;
        if (old.skin != look.skin)
            figure.skinTextureName = look.skin;
        if (old.mobRidingSkin != look.mobRidingSkin && CanRide)
            figure.SetEquipedRiding(look.mobRiding, look.mobRidingSkin);
        if (old.cape != look.cape || old.banner != look.banner)
            tpvController.DressBack(figure, look.cape, look.banner);
        if ((old.helmet, old.chestplate, old.legs, old.boots) != (look.helmet, look.chestplate, look.legs, look.boots))
            tpvController.Wear(figure, look);
        return true;
    }

    private bool TryChangeBiped(NetworkMsgPlayerAppearanceHuman old, NetworkMsgPlayerAppearanceHuman look)
    {
        if (old.mob != look.mob || old.mobRiding != look.mobRiding || tpvController.playerMob is not MobHuman biped)
            return false;
        if (old.skin != look.skin)
            biped.skinTextureName = look.skin;
        if (old.mobRidingSkin != look.mobRidingSkin && CanRide)
            biped.SetEquipedRiding(look.mobRiding, look.mobRidingSkin);
        if (old.cape != look.cape || old.banner != look.banner)
            tpvController.DressBack(biped, look.cape, look.banner);
        return true;
    }

    private bool TryChangeCreature(NetworkMsgPlayerAppearanceOthers old, NetworkMsgPlayerAppearanceOthers look)
    {
        if (old.mob != look.mob)
            return false;
        if (look.mob == NetworkMsgPlayerAppearanceOthers.Deformation)
            return old.skin == look.skin;
        if (tpvController.playerMob is not { } creature)
            return false;
        if (old.skin != look.skin)
            creature.skinTextureName = look.skin;
        return true;
    }

    /// <summary>While he lives the map draws him, if it has taken him in. It is his own model that falls over.</summary>
    private void RefreshStandingBlock()
    {
        var isInMap = NetworkRoom.logic?.AddBlockChangingAction(this, IsKilled ? null : StandingBlock) == true;
        FilledCell = isInMap ? StandingBlock?.blockPos : null;
        if (StandingBlock != null)
            Disguise.Show(isInMap ? null : appearance);
    }
}
