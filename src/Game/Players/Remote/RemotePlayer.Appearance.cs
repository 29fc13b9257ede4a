namespace Quorvanel;

/// <content>Updates the figure. Small changes keep the current model, which then does not lose its pose.</content>
public sealed partial class RemotePlayer
{
    /// <summary>The cell of the game's map in which the player stands as a real block, or null.</summary>
    public Vector3i? FilledCell { get; private set; }

    private BlockInformation? StandingBlock => appearance is NetworkMsgPlayerAppearanceStaticBlock { Block: { } block } standing
        ? new BlockInformation(standing.blockPos, block)
        : null;

    /// <summary>Applies a new appearance if it differs from the current one.</summary>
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

    /// <summary>
    /// Adds the block of a disguised player to the map, or shows it as a model if the map does not accept it. When the player is
    /// killed it becomes a model again, which can fall over.
    /// </summary>
    private void RefreshStandingBlock()
    {
        var isInMap = NetworkRoom.logic?.AddBlockChangingAction(this, IsKilled ? null : StandingBlock) == true;
        FilledCell = isInMap ? StandingBlock?.blockPos : null;
        if (StandingBlock != null)
            Disguise.Show(isInMap ? null : appearance);
    }
}
