namespace Quorvanel;

/// <summary>The bow is four weapons: at rest, and drawn further and further. The hand changes between them.</summary>
internal static class BowStages
{
    /// <summary>The id of what he holds, if it is the bow in any stage.</summary>
    public static int? BowStage(this PlayerBase player) =>
        player.equipedItem is ItemWeapon { id: WeaponId.Bow or (>= WeaponId.BowPulling0 and <= WeaponId.BowPulling2) } bow
            ? bow.id
            : null;

    /// <summary>Changes the stage of the bow, unless he has put it away.</summary>
    public static void HoldBowAt(this LocalPlayer player, int stage)
    {
        if (player.BowStage() is { } held && held != stage)
            player.RefreshPlayerModelItem(ItemWeaponsManager.GetWeapon(stage));
    }
}
