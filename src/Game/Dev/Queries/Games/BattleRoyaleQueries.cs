/*
 * Answers a script query with a snapshot of a SkyrendLogic round, read afresh from the room's
 * logic, its item system and the local player. Describe collects the values, and the helpers below
 * it sort items into kinds and turn them into positions. Without that logic or its item system the
 * answer is "none"; within a round, Vector3.Zero stands for a place that was not found.
 */
namespace Quorvanel;

internal static class BattleRoyaleQueries
{
    /// <summary>
    /// Describes the local player's state in the round, the items on the ground, and the nearest one of each important kind.
    /// </summary>
    public static string Describe(string[] words) => NetworkRoom.logic is SkyrendLogic { items_system: { } items } game
        ? Script.Describe(
            words,
            ("phase", Phase),
            ("alive", PlayersManager.GetAllPlayersCountPredicate(player => player.IsAlive && player.teamId > 0)),
            ("kills", PlayersManager.localPlayer.killed),
            ("carried", Enum.GetValues<SlotGroup>().Sum(group => items.slots[group].Count(stack => stack != null))),
            ("ground", items.ground.Items.Count),
            ("crates", items.ground.Items.Count(IsCrate)),
            ("crate", items.ground.Items.FirstOrDefault(IsCrate)?.position ?? Vector3.Zero),
            ("rifle", PlaceOfNearest(items, stack => stack.item is ItemGun { category: ItemGunCategory.Rifle })),
            ("fired", items.ground.Items.Count(item => !item.IsDropping && IsFired(item.item_inventory))),
            ("used", PlaceOfNearest(items, IsFired)),
            ("magazine", PlaceOfNearest(items, stack => stack.item == items.GetCurrency(1)!.item)),
            ("armor", PlaceOfNearest(items, stack => stack.item is ItemArmor)),
            ("plane", game.Plane?.Position ?? Vector3.Zero),
            ("circles", game.Zone.Started.Count()),
            ("circle", game.Zone.Started.FirstOrDefault() is { } circle ? PlaceOf(circle.Center) : Vector3.Zero),
            ("danger", game.IsInDangerArea))
        : "none";

    /// <summary>
    /// The first matching state wins, so an unseen player who is still on a vehicle counts as
    /// "plane", not "watching".
    /// </summary>
    private static string Phase => PlayersManager.localPlayer switch
    {
        { isOnVehicle: true } => "plane",
        { isOnParachute: true } => "parachute",
        { isUnseen: true } => "watching",
        _ => "ground",
    };

    /// <summary>Returns whether the stack is a gun that has been fired: only then the number of its rounds is stored.</summary>
    private static bool IsFired(VEItemInventory stack) => stack is { item: ItemGun, parameters: not null };

    /// <summary>
    /// The kind is read from the start of the item's id, compared ordinally so that the system's
    /// culture has no influence.
    /// </summary>
    private static bool IsCrate(VEItemGround item) => item.id.StartsWith(VEItemGround.SupplyPrefix, StringComparison.Ordinal);

    /// <summary>
    /// The Y of the flat center is the map's Z. A center of (10.7, 20.2) looks up column 10, 20; a
    /// result of 63 there gives (10.7, 64, 20.2).
    /// </summary>
    private static Vector3 PlaceOf(Vector2 center) =>
        new(center.X, MapUtils.GetMaxSeenY(MapsManager.activedMap!, (int)center.X, (int)center.Y) + 1, center.Y);

    /// <summary>
    /// Skips items that are still dropping or already have a picker before it tests the stack.
    /// Squared distances keep the same order as real ones; if nothing matches, MinBy yields null,
    /// which becomes Vector3.Zero.
    /// </summary>
    private static Vector3 PlaceOfNearest(VEItemsSystemManager items, Func<VEItemInventory, bool> isWanted) => items.ground.Items
        .Where(item => item is { picker: null, IsDropping: false } && isWanted(item.item_inventory))
        .MinBy(item => Vector3.DistanceSquared(item.position, PlayersManager.localPlayer.position))?.position ?? Vector3.Zero;
}
