namespace Quorvanel;

/// <summary>The stages of drawing the bow. Each is an item of its own, and the player's held item changes between them.</summary>
internal static class BowStages
{
    /// <summary>Returns the id of the bow's stage, or null if the item is no bow.</summary>
    public static int? Of(VEItem? item) =>
        item is ItemWeapon { id: WeaponId.Bow or (>= WeaponId.BowPulling0 and <= WeaponId.BowPulling2) } bow ? bow.id : null;

    public static int? BowStage(this PlayerBase player) => Of(player.equipedItem);

    /// <summary>Changes the stage of the bow, unless the player no longer holds it.</summary>
    public static void HoldBowAt(this LocalPlayer player, int stage)
    {
        if (player.BowStage() is { } held && held != stage)
            player.RefreshPlayerModelItem(ItemWeaponsManager.GetWeapon(stage));
    }
}
