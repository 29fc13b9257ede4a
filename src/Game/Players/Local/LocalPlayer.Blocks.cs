/*
 * Lets a block's controller, which receives the player from ClickSeenBlock, act on the world
 * through this player. Operating a block and turning a rail go through RoomEdits, while codes,
 * regions and signs open a panel. Sitting down and riding change the local player first and then
 * queue a message for the room.
 */
namespace Quorvanel;

/// <content>The panels and actions of blocks that the player uses.</content>
public partial class LocalPlayer : IBlockUser
{
    private const float NoticeSeconds = 4;

    bool IBlockUser.CanBuild => canCraft;

    bool IBlockUser.IsRiding => isOnRail;

    bool IBlockUser.Operate(Vector3i pos, string operation, string? content) => RoomEdits.Do(
        new NetworkMsgPlayerAdvancedOperation { position = pos, action_id = operation, action_content = content });

    /// <summary>
    /// The parameters are the block id and the direction's number, joined by a comma; the result of
    /// Craft is dropped.
    /// </summary>
    void IBlockUser.Turn(Vector3i pos, DataBlock rail) =>
        Craft(ActionCraftType.ChangeDirection, pos, $"{rail.blockID},{(int)rail.direction}");

    void IBlockUser.AskForCode(DoorGuardData guard) =>
        PanelPopupBlock.Open<PanelPopupDoorGuard>(dialog => dialog.GuardData = guard);

    void IBlockUser.ChooseRegion(RegionVisibleBlocksData region) =>
        PanelPopupBlock.Open<PanelPopupRegionVisible>(dialog => dialog.RegionData = region);

    bool IBlockUser.WriteSign(Vector3i pos) => PanelPopupBlock.Open<PanelPopupSignText>(dialog => dialog.sign_pos = pos);

    void IBlockUser.SitDown(Vector3i chair)
    {
        // These cases end silently; only a failed CanSitDown shows a notice.
        if (IsSitDown || isOnRail || PlayersManager.IsSeatTaken(chair))
            return;
        if (!CanSitDown)
        {
            Hud.shortcuts.ShowLabel(VELocalization.Get("cannot_sit"), NoticeSeconds);
            return;
        }
        // Must be read before the position is overwritten, because the message carries it.
        var stoodAt = position;
        IsSitDown = true;
        // The middle of the cell at floor height: chair (3, 10, 7) gives (3.5, 10, 7.5).
        position = chair + new Vector3(0.5f, 0, 0.5f);
        if (MapsManager.activedMap?.GetBlock(chair) is { } seat)
            headDirection = new Vector2(0, Rotation.ToEuler(Rotation.Look(seat.direction.ToVector3i())).Y);
        RefreshPlayerModel();
        AddNetworkMsgAction(new NetworkMsgPlayerAdvancedOperation
        {
            position = chair,
            action_id = BlockOperations.SitDown,
            action_content = FormattableString.Invariant($"{stoodAt.X},{stoodAt.Y},{stoodAt.Z}"),
        });
    }

    void IBlockUser.Ride(Vector3i rail, BlockDirection direction)
    {
        VEAudioPlayer.instance?.Play3DSound("door_open", rail);
        var cart = ItemCartsManager.ChosenCart.id;
        VEPlayerData.Cart = cart;
        PutOnRailCart(cart, rail, direction);
        AddNetworkMsgAction(new NetworkMsgPlayerStartDrive { cart = cart, block_pos = rail, direction = direction });
    }
}
