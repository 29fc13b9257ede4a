namespace Quorvanel;

/// <summary>The bow is four weapons: at rest, and drawn further and further. The hand changes between them.</summary>
internal static class BowStages
{
    /// <summary>The id of an item, if it is the bow in any stage.</summary>
    public static int? Of(VEItem? item) =>
        item is ItemWeapon { id: WeaponId.Bow or (>= WeaponId.BowPulling0 and <= WeaponId.BowPulling2) } bow ? bow.id : null;

    public static int? BowStage(this PlayerBase player) => Of(player.equipedItem);

    /// <summary>Changes the stage of the bow, unless he has put it away.</summary>
    public static void HoldBowAt(this LocalPlayer player, int stage)
    {
        if (player.BowStage() is { } held && held != stage)
            player.RefreshPlayerModelItem(ItemWeaponsManager.GetWeapon(stage));
    }
}
