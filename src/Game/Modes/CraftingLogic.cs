/*
 * Runs a building session as one coroutine. Run hands the crafting map and its metadata to
 * StartCraftingLogic, which sets the player up as a builder, fades in and then loops once per
 * frame. The loop lasts while the player with the room's creatorId can be found; then the room is
 * closed and hidden, and the player leaves it.
 */
namespace Quorvanel;

/// <summary>
/// Lets all members build together in one of the creator's maps. It is
/// saved by the creator, and the room ends when the creator leaves.
/// </summary>
public sealed class CraftingLogic : RoundlessLogic
{
    private const double SaveInterval = 30;

    public override IEnumerator<Wait> Run() =>
        StartCraftingLogic(_craftingMap!, (MapMetaRemoteCraftable)_craftingMap!.meta!);

    private IEnumerator<Wait> StartCraftingLogic(MapManager manager, MapMetaRemoteCraftable meta)
    {
        EnterMap(meta);
        yield return FadeIn();
        var nextSaveTime = Time.Real + SaveInterval;
        while (PlayersManager.GetPlayerById(NetworkRoom.room?.creatorId) != null)
        {
            if (!meta.IsValidPosition(Player.position))
                Player.Teleport(manager.map.spawnPosition);
            if (Time.Real >= nextSaveTime)
            {
                // Counting from now rather than from the missed time gives one save after a long
                // stall, not a burst.
                nextSaveTime = Time.Real + SaveInterval;
                manager.SaveMapDataQuickly();
            }
            yield return Wait.EndOfFrame;
        }
        Backend.Rooms.SetRoomFlags(isOpen: false, isVisible: false);
        OnlineRoomScene.Instance?.LeaveRoomForCraft();
    }

    private void EnterMap(MapMetaRemoteCraftable meta)
    {
        Player.RefreshPlayerProfile();
        SetPlayerStandOnMap(StandOnMapCategory.Crafting);
        BannerModels.Show(_craftingMap!);
        Hud.building.SetCraftingMapMeta(meta);
        EnterRole(PlayerRole.Builder, HUDLayout.BuildingOnline);
    }
}
