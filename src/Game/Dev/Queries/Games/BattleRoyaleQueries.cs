namespace Quorvanel;

internal static class BattleRoyaleQueries
{
    /// <summary>Where the local player is in the round, what lies on the ground and where the nearest of it is.</summary>
    public static string Describe(string[] words) => NetworkRoom.logic is SkyrendLogic { items_system: { } items } game
        ? Script.Describe(
            words,
            ("phase", Phase),
            ("alive", PlayersManager.GetAllPlayersCountPredicate(player => player.IsAlive && player.teamId > 0)),
            ("carried", Enum.GetValues<SlotGroup>().Sum(group => items.slots[group].Count(stack => stack != null))),
            ("ground", items.ground.Items.Count),
            ("loot", Nearest(items)?.position ?? Vector3.Zero),
            ("gun", Nearest(items, stack => stack.item is ItemGun { category: not ItemGunCategory.Others })?.position ?? Vector3.Zero),
            ("plane", game.Plane?.Position ?? Vector3.Zero),
            ("circles", game.Zone.Started.Count()),
            ("danger", game.IsInDangerArea))
        : "none";

    private static string Phase => PlayersManager.localPlayer switch
    {
        { isOnVehicle: true } => "plane",
        { isOnParachute: true } => "parachute",
        { isUnseen: true } => "watching",
        _ => "ground",
    };

    private static VEItemGround? Nearest(VEItemsSystemManager items, Func<VEItemInventory, bool>? isWanted = null) => items.ground.Items
        .Where(item => item is { picker: null, IsDropping: false } && isWanted?.Invoke(item.item_inventory) != false)
        .MinBy(item => Vector3.DistanceSquared(item.position, PlayersManager.localPlayer.position));
}
