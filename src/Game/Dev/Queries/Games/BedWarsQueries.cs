namespace Quorvanel;

internal static class BedWarsQueries
{
    private static readonly Vector3 _onFloor = new(0.5f, 0.1f, 0.5f);

    /// <summary>
    /// Describes the local player's team and base, the bed of the next team, and which teams still have one. The positions of
    /// keepers and bed are two cells in front of them, as seen from the player's direction.
    /// </summary>
    public static string Describe(string[] words)
    {
        if (NetworkRoom.logic is not BedWarsLogic { Ground: { } ground } logic
            || logic.GetMap(StandOnMapCategory.Game)?.meta is not BedWarsMapMeta meta)
        {
            return "none";
        }
        var team = Math.Max(0, logic.OwnTeam);
        var (own, enemy) = (meta.teams_meta[team], meta.teams_meta[(team + 1) % Math.Max(2, logic.TeamCount)]);
        var bed = meta.FromRaw(enemy.bed_position_1);
        var keepers = meta.npc_metas.Skip(2 * team).Take(2).Select(keeper => meta.FromRaw(keeper.position)).ToArray();
        return Script.Describe(
            words,
            ("team", logic.OwnTeam), ("teams", logic.TeamCount),
            ("base", ground.GetSpawnPosition(team)), ("generator", meta.FromRaw(own.summoner.ingot_position) + _onFloor),
            ("keeper", PlaceBefore(keepers[0])), ("upgrades", PlaceBefore(keepers[1])),
            ("enemy", PlaceBefore(bed)), ("bed", $"{bed.x} {bed.y} {bed.z}"),
            ("beds", string.Join(' ', Enumerable.Range(0, logic.TeamCount).Where(ground.HasBed))),
            ("levels", string.Join(
                ' ', Enumerable.Range(0, BedWarsUpgrades.Slots).Select(slot => logic.GetSummonerLevel(team, slot)))));
    }

    /// <summary>Returns the player's currencies and the items in each part of the inventory.</summary>
    public static string DescribeItems(string[] words)
    {
        if (NetworkRoom.logic?.items_system is not { } items)
            return "none";
        return Script.Describe(
            words,
            ("money", string.Join(' ', items.Currencies.Select(currency => items.GetCurrencyAmount(currency.currency_id)))),
            ("bar", DescribeSlots(items, SlotGroup.Shortcuts)), ("bag", DescribeSlots(items, SlotGroup.Inventory)),
            ("armor", DescribeSlots(items, SlotGroup.Armors)), ("ground", items.ground.Items.Count));
    }

    private static Vector3 PlaceBefore(Vector3i cell) =>
        cell + _onFloor - 2 * PlayersManager.localPlayer.rotationYaw.Forward;

    private static string DescribeSlots(VEItemsSystemManager items, SlotGroup group)
    {
        return string.Join(' ', items.slots[group].Select(Describe));

        static string Describe(VEItemInventory? stack) =>
            stack == null ? "-" : $"{ItemsManager.ItemToStringId(stack.item)}*{stack.amount}";
    }
}
