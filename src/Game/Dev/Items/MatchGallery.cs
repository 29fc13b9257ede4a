/*
 * Fills the inventory of a match and shows it in a HUD, with a MatchGallery as the logic in place
 * of a joined room. Build starts Enter as a task, which waits for the map, creates an item system
 * with four currencies and stores it in NetworkRoom.logic. The trader's hand and the HUD's
 * shortcut both read it from that static field, so it must be set before the HUD is shown.
 */
namespace Quorvanel;

/// <summary>The scene "match": shows the inventory of a match with items of every kind, over a map and without a room.</summary>
internal sealed class MatchGallery : RoundlessLogic
{
    /// <summary>
    /// Looks up the held item on each call, so the role can be created before there is any logic,
    /// and gives null until then.
    /// </summary>
    private static readonly PlayerRole _trader = new() { Hand = static () => NetworkRoom.logic?.items_system?.HeldItem };

    public static void Build() => VEPersistent.instance.StartTask(Enter());

    private static IEnumerator<Wait> Enter()
    {
        yield return VEPersistent.instance.StartTask(HudGallery.EnterMap());
        var items = VEItemsSystemManager.Create(
            new VECurrency(0, WeaponId.Iron, VEColors.green), new VECurrency(1, WeaponId.Gold, VEColors.yellow),
            new VECurrency(2, WeaponId.Diamond, VEColors.aqua), new VECurrency(3, WeaponId.Crystal, VEColors.darkYellow));
        NetworkRoom.logic = new MatchGallery { items_system = items };
        Fill(items);
        Hud.ShowLayout(new HUDLayout { Parts = hud => [hud.GetPart<GalleryMatchHud>()] });
        Player.TakeRole(_trader);
        PanelsManager.ShowUIPanel<PanelHUD>();
    }

    private static void Fill(VEItemsSystemManager items)
    {
        (VEItem Item, int Amount)[] things =
        [
            (ItemWeaponsManager.GetWeapon(2016), 1), (ItemBlocksManager.GetBlock(BlockId.Wool, 14)!, 48),
            (ItemWeaponsManager.GetWeapon(WeaponId.Bow), 1), (ItemWeaponsManager.GetWeapon(WeaponId.Arrow), 16),
            (ItemGunsManager.GetItemGun("R1")!, 1), (ItemWeaponsManager.GetWeapon(WeaponId.Iron), 120),
            (ItemWeaponsManager.GetWeapon(WeaponId.Gold), 24), (ItemWeaponsManager.GetWeapon(WeaponId.Crystal), 3),
            (ItemWeaponsManager.GetWeapon(919), 1), (ItemWeaponsManager.GetWeapon(WeaponId.GrenadeBullet), 4),
            .. ItemArmorsManager.PvpArmors.Take(6).Select(id => ((VEItem)ItemArmorsManager.GetItemArmor(id)!, 1)),
        ];
        foreach (var (item, amount) in things)
            items.AddItemIntoInventory(new VEItemInventory(item, amount, amount > 1));
    }
}

/// <summary>The HUD of an invented game with an economy.</summary>
internal sealed class GalleryMatchHud : HUDBaseWithProgress
{
    /// <summary>
    /// Relies on Enter having set the logic and its item system, since neither is checked for null
    /// here.
    /// </summary>
    public override void OnPanelHUDActivated()
    {
        base.OnPanelHUDActivated();
        CreateShortcutActionAtIndex(Shortcuts.ShowInventory(NetworkRoom.logic!.items_system!, extraCells: 1));
    }
}
