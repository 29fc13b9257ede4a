namespace Quorvanel;

/// <content>His figure. Small changes are made on it as it stands, so that it does not lose its pose.</content>
public sealed partial class RemotePlayer
{
    /// <summary>The cell of the game's map in which he stands as a real block, if he does.</summary>
    public Vector3i? FilledCell { get; private set; }

    private BlockInformation? StandingBlock => appearance is NetworkMsgPlayerAppearanceStaticBlock { Block: { } block } standing
        ? new BlockInformation(standing.blockPos, block)
        : null;

    /// <summary>Makes him look as he says he does now.</summary>
    public void CompareAppearance(NetworkMsgPlayerAppearanceData newAppearance)
    {
        var old = appearance;
        if (newAppearance == old)
            return;
        appearance = newAppearance;
        if (old == null || old.mobPet != newAppearance.mobPet || !tpvController.TryChangeModel(newAppearance))
        {
            instantMoveTo |= newAppearance is NetworkMsgPlayerAppearanceStaticBlock;
            RefreshPlayerModel();
            return;
        }
        if (old.tail != newAppearance.tail)
            ShowTail();
        if (old.mobPetSkin != newAppearance.mobPetSkin && Pet.active)
            Pet.RefreshPetModel(newAppearance.mobPet, newAppearance.mobPetSkin, nickName);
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

    /// <summary>While he lives the map draws him, if it has taken him in. It is his own model that falls over.</summary>
    private void RefreshStandingBlock()
    {
        var isInMap = NetworkRoom.logic?.AddBlockChangingAction(this, IsKilled ? null : StandingBlock) == true;
        FilledCell = isInMap ? StandingBlock?.blockPos : null;
        if (StandingBlock != null)
            Disguise.Show(isInMap ? null : appearance);
    }
}
